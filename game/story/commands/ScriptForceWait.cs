/*
 * Hands the waiting time to the story view and removes itself.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptForceWait : ScriptControl<ForceWaitData>
{
    public override void Init(ForceWaitData data)
    {
        Story.SetForceWait(data._waitTime);
        Done();
    }
}
