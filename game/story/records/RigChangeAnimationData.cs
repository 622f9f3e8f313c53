/*
 * Names a figure and the animation it changes to, for ScriptRigAnimationChange.
 */
using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Changes the animation of a figure.</summary>
public sealed class RigChangeAnimationData : ScriptData<RigChangeAnimationData, ScriptRigAnimationChange>
{
    public string _changeObjectName = "", _changeAnimationName = "";

    public override SCRIPT_ID Kind => SCRIPT_ID.RIG_CHANGE_ANIMATION;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        // Both fields are texts, so reading them in the wrong order would raise no error, only
        // swap target and animation.
        serializer.Utf16Text(ref _changeObjectName);
        serializer.Utf16Text(ref _changeAnimationName);
    }
}
