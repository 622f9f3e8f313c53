/*
 * Binds the object's name, the timing and two sets of four colour numbers to a ChangeColorData.
 * The set without "To" is shown only while _nowOrFrom is on, which OnUpdate applies again at each
 * call.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for changing the colour of an object.</summary>
public sealed class ChangeColorConfig : BaseConfig<ChangeColorData>
{
    Input _changeObjectNameInput, _delayInput, _durationInput, _redInput, _greenInput,
        _blueInput, _alphaInput, _redInputTo, _greenInputTo, _blueInputTo, _alphaInputTo;
    Toggle _nowOrFrom;

    protected override void BindFields(ChangeColorData data)
    {
        form.Text(_changeObjectNameInput, ref data._changeObjectName);
        form.Float(_delayInput, ref data._delay);
        form.Float(_durationInput, ref data._duration);
        form.Float(_redInput, ref data._red);
        form.Float(_greenInput, ref data._green);
        form.Float(_blueInput, ref data._blue);
        form.Float(_alphaInput, ref data._alpha);
        form.Float(_redInputTo, ref data._redTo);
        form.Float(_greenInputTo, ref data._greenTo);
        form.Float(_blueInputTo, ref data._blueTo);
        form.Float(_alphaInputTo, ref data._alphaTo);
        form.Flag(_nowOrFrom, ref data._nowOrFrom);
    }

    protected override void OnUpdate()
    {
        // Only the visibility changes here. BindFields passes all eight colour inputs to the form
        // whatever the toggle says, so a hidden input still takes part in reading and showing.
        foreach (var input in new[] { _redInput, _greenInput, _blueInput, _alphaInput }) SetInputVisible(input, _nowOrFrom.On);
    }
}
