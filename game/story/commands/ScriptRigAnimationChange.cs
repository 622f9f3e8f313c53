/*
 * Switches the named figure to another looping animation; objects without a ScriptRig are ignored.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptRigAnimationChange : ScriptControl<RigChangeAnimationData>
{
    public override void Init(RigChangeAnimationData data)
    {
        Story.SeachNameObject(data._changeObjectName)?.Get<ScriptRig>()?.Play(data._changeAnimationName);
        Done();
    }
}
