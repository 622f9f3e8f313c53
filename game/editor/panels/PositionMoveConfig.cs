/*
 * Binds the target, timing, movement and depth of a PositionMoveData, and shows the depth input
 * only while the depth toggle is on.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for moving an object or changing its depth.</summary>
public sealed class PositionMoveConfig : BaseConfig<PositionMoveData>
{
    Input _changeObjectNameInput, _delayInput, _durationInput, _movexInput, _moveyInput, _depthInput;
    Toggle _depthChange;

    protected override void BindFields(PositionMoveData data)
    {
        form.Text(_changeObjectNameInput, ref data._changeObjectName);
        form.Float(_delayInput, ref data._delay);
        form.Float(_durationInput, ref data._duration);
        form.Float(_movexInput, ref data._movex);
        form.Float(_moveyInput, ref data._movey);
        form.Int(_depthInput, ref data._depth);
        form.Flag(_depthChange, ref data._depthChange);
    }

    /// <summary>
    /// Hiding the input doesn't take it out of BindFields: _depth is bound even with the toggle
    /// off, and _depthChange is stored beside it.
    /// </summary>
    protected override void OnUpdate() => SetInputVisible(_depthInput, _depthChange.On);
}
