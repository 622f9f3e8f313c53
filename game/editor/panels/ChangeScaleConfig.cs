/*
 * Binds the name, delay, duration and the two scale factors of a ChangeScaleData; each call names
 * an input and its field, so one method serves both reading and showing.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for scaling an object.</summary>
public sealed class ChangeScaleConfig : BaseConfig<ChangeScaleData>
{
    Input _changeObjectNameInput, _delayInput, _durationInput, _scalexInput, _scaleyInput;

    protected override void BindFields(ChangeScaleData data)
    {
        form.Text(_changeObjectNameInput, ref data._changeObjectName);
        form.Float(_delayInput, ref data._delay);
        form.Float(_durationInput, ref data._duration);
        form.Float(_scalexInput, ref data._scalex);
        form.Float(_scaleyInput, ref data._scaley);
    }
}
