namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for the end of a label.</summary>
public sealed class LabelEndConfig : BaseConfig<LabelEndData>
{
    Input _labelName;

    protected override void BindFields(LabelEndData data)
    {
        form.Text(_labelName, ref data._labelName);
    }
}
