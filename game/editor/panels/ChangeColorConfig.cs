namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for changing the colour of an object.</summary>
public sealed class ChangeColorConfig : BaseConfig<ChangeColorData>
{
    Input _changeObjectNameInput, _delayInput, _durationInput, _redInput, _greenInput,
        _blueInput, _alphaInput, _redInputTo, _greenInputTo, _blueInputTo, _alphaInputTo;
    Toggle _nowOrFrom;

    protected override void Fields(ChangeColorData data)
    {
        form.Text(_changeObjectNameInput, ref data._changeObjectName);
        form.Number(_delayInput, ref data._delay);
        form.Number(_durationInput, ref data._duration);
        form.Number(_redInput, ref data._red);
        form.Number(_greenInput, ref data._green);
        form.Number(_blueInput, ref data._blue);
        form.Number(_alphaInput, ref data._alpha);
        form.Number(_redInputTo, ref data._redTo);
        form.Number(_greenInputTo, ref data._greenTo);
        form.Number(_blueInputTo, ref data._blueTo);
        form.Number(_alphaInputTo, ref data._alphaTo);
        form.Flag(_nowOrFrom, ref data._nowOrFrom);
    }

    protected override void OnUpdate()
    {
        foreach (var input in new[] { _redInput, _greenInput, _blueInput, _alphaInput }) Offer(input, _nowOrFrom.On);
    }
}
