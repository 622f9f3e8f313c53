using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Changes the animation of a figure.</summary>
public sealed class RigChangeAnimationData : ScriptData<RigChangeAnimationData, ScriptRigAnimationChange>
{
    public string _changeObjectName = "", _changeAnimationName = "";

    public override SCRIPT_ID Kind => SCRIPT_ID.RIG_CHANGE_ANIMATION;

    protected override void Fields(ScriptForm form)
    {
        form.Name(ref _changeObjectName);
        form.Name(ref _changeAnimationName);
    }
}
