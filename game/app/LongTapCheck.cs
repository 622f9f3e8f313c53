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

    /// <summary>The largest amount that can be chosen. Holding the button reaches it within ten seconds, even if it is in the thousands.</summary>
    public int Most { get; set; }

    float Speed => MathF.CopySign(Math.Max(MathF.Abs(_deltaValue), Most / 10f), _deltaValue);

    /// <summary>The button's state in the last frame. Other code may call <see cref="PointerDown"/> without it.</summary>
    bool wasPressed;
    bool _isPressDown;
    float _pressWaitTime = Wait;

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
        if (_pressWaitTime > 0) _pressWaitTime -= Frame.RealDelta;
        else _longTapDelegate?.Invoke(Speed * Frame.RealDelta);
    }

    protected override void OnHide()
    {
        wasPressed = false;
        PointerUp();
    }
}
