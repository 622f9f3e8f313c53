namespace MirelQuorin.Stories;

/// <summary>Does nothing: the command only marks a place in the script.</summary>
public sealed class ScriptLabelEnd : ScriptControl<LabelEndData>
{
    public override void Init(LabelEndData data) => Done();
}
