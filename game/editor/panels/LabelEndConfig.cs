namespace MirelQuorin.Stories.Editor;

/// <summary>Here ends what a label decided on.</summary>
public sealed class LabelEndConfig : BaseConfig<LabelEndData>
{
    Input _labelName;

    protected override void Fields(LabelEndData data)
    {
        form.Text(_labelName, ref data._labelName);
    }
}
