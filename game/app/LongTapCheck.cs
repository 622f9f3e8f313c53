namespace MirelQuorin;

/// <summary>Makes the button of the same object count: once when it is pressed, and steadily while it is held.</summary>
public sealed class LongTapCheck : Component
{
    public delegate void LongTapDelegate(float num);

    const float Wait = .25f;

    /// <summary>Receives the amount to count.</summary>
    public LongTapDelegate? _longTapDelegate;

    /// <summary>The amount per second while the button is held.</summary>
    public float _deltaValue;
    public float _deltaOneTapValue;

    /// <summary>
    /// The largest amount that can be chosen. If it is set, the button counts faster the longer it is held: that reaches thousands within ten seconds, while
    /// small amounts can still be chosen exactly.
    /// </summary>
    public int Most { get; set; }

    /// <summary>The button's state in the last frame. Other code may call <see cref="PointerDown"/> without it.</summary>
    bool wasPressed;
    bool _isPressDown;

    /// <summary>Seconds until the held button begins to count. Below 0: how long it has been counting.</summary>
    float _pressWaitTime = Wait;

    float Speed => _deltaValue + MathF.CopySign(Most * _pressWaitTime / 20, _deltaValue);

    public void PointerDown()
    {
        _isPressDown = true;
        _longTapDelegate?.Invoke(_deltaOneTapValue);
    }

    public void PointerUp()
    {
        _isPressDown = false;
        _pressWaitTime = Wait;
    }

    protected override void OnUpdate()
    {
        if (Get<Button>() is { } button && button.Pressed != wasPressed)
        {
            wasPressed = button.Pressed;
            if (wasPressed) PointerDown();
            else PointerUp();
            return;
        }
        if (!_isPressDown) return;
        if (_pressWaitTime <= 0) _longTapDelegate?.Invoke(Speed * Frame.RealDelta);
        _pressWaitTime -= Frame.RealDelta;
    }

    protected override void OnHide()
    {
        wasPressed = false;
        PointerUp();
    }
}
