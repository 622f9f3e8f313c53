namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for scaling an object.</summary>
public sealed class ChangeScaleConfig : BaseConfig<ChangeScaleData>
{
    Input _changeObjectNameInput, _delayInput, _durationInput, _scalexInput, _scaleyInput;

    protected override void Fields(ChangeScaleData data)
    {
        form.Text(_changeObjectNameInput, ref data._changeObjectName);
        form.Number(_delayInput, ref data._delay);
        form.Number(_durationInput, ref data._duration);
        form.Number(_scalexInput, ref data._scalex);
        form.Number(_scaleyInput, ref data._scaley);
    }
}
