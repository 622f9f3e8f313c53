using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Sets up a scene: its characters, its background and the kind of its message windows.</summary>
public sealed class SceneStateData : ScriptData<SceneStateData, ScriptSceneState>
{
    public List<SceneStateScriptChara> _List = [];

    public override SCRIPT_ID Kind => SCRIPT_ID.SCENE_STATE;

    protected override void SerializeFields(ScriptSerializer serializer) => serializer.List(_List, chara => chara.SerializeFields(serializer));
    protected override void CopyLists() => _List = _List.ConvertAll(chara => chara.Copy());
}
