namespace MirelQuorin.Stories;

// What the commands have put on the stage, and whom the scene knows by name.
public sealed partial class StoryViewManager
{
    /// <summary>Below the surface: pictures, figures, movies.</summary>
    public SceneObject _scriptContolTransform;

    /// <summary>In the order in which they came. A place whose object went by itself stays empty.</summary>
    readonly List<SceneObject?> _scriptSceneObjectList = [];
    readonly List<SceneStateScriptChara> _sceneStateConfig = [];

    /// <summary>What the running command brought last.</summary>
    SceneObject? _newest;

    internal void Register(SceneObject thing) => _scriptSceneObjectList.Add(_newest = thing);

    IEnumerable<SceneObject> Living => _scriptSceneObjectList.Where(thing => thing)!;

    public SceneObject? SeachNameObject(string object_name) => Living.FirstOrDefault(thing => thing.Name == object_name);

    /// <summary>Whether somebody or something is still on the stage, for whoever holds it and not its name.</summary>
    public SceneObject? SeachObject(SceneObject delete_object) => Living.FirstOrDefault(thing => thing == delete_object);

    public List<SceneObject> SearchNameContainsObjectList(string search_name) =>
        [.. Living.Where(thing => thing.Name.Contains(search_name, StringComparison.Ordinal))];

    public void SeachNameObjectAndDelete(string object_name)
    {
        if (SeachNameObject(object_name) is { } thing) SeachObjectAndDelete(thing);
    }

    public void SeachObjectAndDelete(SceneObject delete_object)
    {
        _scriptSceneObjectList.Remove(delete_object);
        delete_object.Destroy();
    }

    void DeleteSceneObject()
    {
        if (_scriptSceneObjectList.IndexOf(_beforeSceneObject) is not (>= 0 and var place)) return;
        _scriptSceneObjectList[place] = null;
        _beforeSceneObject!.Destroy();
    }

    public void AddSceneCharacter(SceneStateScriptChara chara_data) => _sceneStateConfig.Add(chara_data);
    /// <summary>All who take part, for panels that list them.</summary>
    public List<SceneStateScriptChara> GetSceneStateList() => _sceneStateConfig;
    public SceneStateScriptChara? GetSceneCharacterData(string character_name) =>
        _sceneStateConfig.Find(chara => chara._characterName == character_name);
    public SceneStateScriptChara? GetSceneTypeIDObject(SCENE_STATE_TYPE_ID id) => _sceneStateConfig.Find(chara => chara._typeID == (int)id);
    public List<SceneStateScriptChara> GetSceneTypeIDObjectList(SCENE_STATE_TYPE_ID id) =>
        _sceneStateConfig.FindAll(chara => chara._typeID == (int)id);
}
