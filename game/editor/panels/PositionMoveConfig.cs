namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for moving an object or changing its depth.</summary>
public sealed class PositionMoveConfig : BaseConfig<PositionMoveData>
{
    Input _changeObjectNameInput, _delayInput, _durationInput, _movexInput, _moveyInput, _depthInput;
    Toggle _depthChange;

    protected override void Fields(PositionMoveData data)
    {
        form.Text(_changeObjectNameInput, ref data._changeObjectName);
        form.Number(_delayInput, ref data._delay);
        form.Number(_durationInput, ref data._duration);
        form.Number(_movexInput, ref data._movex);
        form.Number(_moveyInput, ref data._movey);
        form.Whole(_depthInput, ref data._depth);
        form.Flag(_depthChange, ref data._depthChange);
    }

    protected override void OnUpdate() => Offer(_depthInput, _depthChange.On);
}
