namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for a waiting time.</summary>
public sealed class ForceWaitConfig : BaseConfig<ForceWaitData>
{
    Input _waitTime;

    protected override void Fields(ForceWaitData data)
    {
        form.Number(_waitTime, ref data._waitTime);
    }
}
