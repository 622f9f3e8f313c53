namespace MirelQuorin.Stories;

// The objects that commands have put on the stage, and the characters of the scene.
public sealed partial class StoryViewManager
{
    /// <summary>The layer of pictures, figures and movies, below the UI.</summary>
    public SceneObject _scriptContolTransform;

    /// <summary>In the order in which they were added. An object that was removed because of _selfDelete leaves a null.</summary>
    readonly List<SceneObject?> _scriptSceneObjectList = [];
    readonly List<SceneStateScriptChara> _sceneStateConfig = [];

    /// <summary>The last object that the running command has added.</summary>
    SceneObject? _newest;

    internal void Register(SceneObject thing) => _scriptSceneObjectList.Add(_newest = thing);

    IEnumerable<SceneObject> LiveObjects => _scriptSceneObjectList.Where(thing => thing)!;

    public SceneObject? SeachNameObject(string object_name) => LiveObjects.FirstOrDefault(thing => thing.Name == object_name);

    /// <summary>Returns the object if it is still on the stage; otherwise null.</summary>
    public SceneObject? SeachObject(SceneObject delete_object) => LiveObjects.FirstOrDefault(thing => thing == delete_object);

    public List<SceneObject> SearchNameContainsObjectList(string search_name) =>
        [.. LiveObjects.Where(thing => thing.Name.Contains(search_name, StringComparison.Ordinal))];

    public void SeachNameObjectAndDelete(string object_name)
    {
        if (SeachNameObject(object_name) is { } thing) SeachObjectAndDelete(thing);
    }

    public void SeachObjectAndDelete(SceneObject delete_object)
    {
        _scriptSceneObjectList.Remove(delete_object);
        delete_object.Destroy();
    }

    public void DeleteSceneObject()
    {
        if (_beforeSceneObject is not { } before || _scriptSceneObjectList.IndexOf(before) is not (>= 0 and var place)) return;
        _scriptSceneObjectList[place] = null;
        before.Destroy();
    }

    public void AddSceneCharacter(SceneStateScriptChara chara_data) => _sceneStateConfig.Add(chara_data);
    /// <summary>All characters of the scene, for panels that list them.</summary>
    public List<SceneStateScriptChara> GetSceneStateList() => _sceneStateConfig;
    public SceneStateScriptChara? GetSceneCharacterData(string character_name) =>
        _sceneStateConfig.Find(chara => chara._characterName == character_name);
    public SceneStateScriptChara? GetSceneTypeIDObject(SCENE_STATE_TYPE_ID id) => _sceneStateConfig.Find(chara => chara._typeID == (int)id);
    public List<SceneStateScriptChara> GetSceneTypeIDObjectList(SCENE_STATE_TYPE_ID id) =>
        _sceneStateConfig.FindAll(chara => chara._typeID == (int)id);
}
