namespace MirelQuorin.Stories;

/// <summary>Only marks a place.</summary>
public sealed class ScriptLabelEnd : ScriptControl<LabelEndData>
{
    public override void Init(LabelEndData data) => Done();
}
