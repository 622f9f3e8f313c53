using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Who takes part in the scene, where it is, and which windows show what is said.</summary>
public sealed class SceneStateData : ScriptData<SceneStateData, ScriptSceneState>
{
    public List<SceneStateScriptChara> _List = [];

    public override SCRIPT_ID Kind => SCRIPT_ID.SCENE_STATE;

    protected override void Fields(ScriptForm form) => form.List(_List, chara => chara.Fields(form));
}
