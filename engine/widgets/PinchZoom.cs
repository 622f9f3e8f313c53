/*
 * Turns the change in finger distance between two frames, or else the wheel, into a step that
 * AddScale adds to both axes of the target, between 1 and _maxScale.
 */
namespace Engine;

/// <summary>Scales an object with two fingers or the mouse wheel.</summary>
public sealed class PinchZoom : Component
{
    [XmlName("target")] public SceneObject? _targetObject;
    public float _maxScale = 2;
    public float orthoZoomSpeed = .1f;
    public int nativeCalc = -1;
    bool _isPinching;

    public bool IsPinching => Active && _isPinching;

    public void AddScale(float value)
    {
        if (_targetObject is not { Alive: true } target) return;
        target.Scale = Vector2.Clamp(target.Scale + new Vector2(value), Vector2.One, new(_maxScale));
    }

    public void Reset()
    {
        if (_targetObject is { Alive: true } target) target.Scale = Vector2.One;
    }

    protected internal override void OnUpdate()
    {
        // Cleared first, so it is true only after a frame with a gesture.
        _isPinching = false;
        if (Pointer.Now is { Down: true, Second: { } second } now && Pointer.Before is { Down: true, Second: { } secondBefore } before)
        {
            // Spreading the fingers gives a negative change, which nativeCalc turns round: from
            // 100 to 110 is −10 * .1 * −1 = 1.
            var change = Vector2.Distance(before.Position, secondBefore) - Vector2.Distance(now.Position, second);
            AddScale(change * orthoZoomSpeed * nativeCalc);
            _isPinching = true;
        }
        else if (Pointer.Now.Wheel != 0)
        {
            AddScale(-Pointer.Now.Wheel * orthoZoomSpeed);
            _isPinching = true;
        }
    }
}
