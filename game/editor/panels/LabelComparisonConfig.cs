namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for comparing a label with a value.</summary>
public sealed class LabelComparisonConfig : BaseConfig<LabelComparisonData>
{
    Input _labelName, _labelComparison, _labelValue;

    protected override void BindFields(LabelComparisonData data)
    {
        form.Text(_labelName, ref data._labelName);
        form.Int(_labelComparison, ref data._labelComparison);
        form.Int(_labelValue, ref data._labelValue);
    }
}
