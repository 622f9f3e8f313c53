namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for a waiting time.</summary>
public sealed class ForceWaitConfig : BaseConfig<ForceWaitData>
{
    Input _waitTime;

    protected override void BindFields(ForceWaitData data)
    {
        form.Float(_waitTime, ref data._waitTime);
    }
}
