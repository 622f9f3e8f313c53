/*
 * Turns a press or a mostly sideways drag into a value from 0 to 1 and draws groove, bar and knob
 * from it. Press and drag both go through SetFromPoint, and OnDraw does the reverse mapping, so
 * the two must use the same margins or the knob would not sit under the finger.
 */
namespace Engine;

/// <summary>A slider with a knob that the player moves.</summary>
public sealed class Slider : Component, ITouch, IDrag
{
    float value;

    /// <summary>Raised when the player moves the knob, not when code sets <see cref="Value"/>.</summary>
    [XmlName("change")] public event Action<float>? Changed;

    public Picture? Groove { get; set; }
    public Picture? Bar { get; set; }
    public Picture? Knob { get; set; }
    public float Thickness { get; set; } = 16;

    public float Value { get => value; set => this.value = Math.Clamp(value, 0, 1); }

    /// <summary>
    /// Half the knob's width is kept free at both ends, so that the knob stays inside the area at 0
    /// and 1.
    /// </summary>
    float Margin => (Knob?.Size.X ?? 0) / 2;

    void SetFromPoint(Vector2 canvas)
    {
        var area = Object.Area;
        // In an area 200 wide with a knob 20 wide, a point 55 from the left gives (55 - 10) / 180
        // = 0.25. Max keeps the divisor positive in a very narrow area.
        var place = (Object.ToLocal(canvas).X - area.Min.X - Margin) / Math.Max(1, area.Size.X - 2 * Margin);
        var now = Math.Clamp(place, 0, 1);
        if (now == value) return;
        value = now;
        Changed?.Invoke(value);
    }

    void ITouch.Press(Vector2 canvas) => SetFromPoint(canvas);
    void ITouch.Release(bool tapped) { }
    bool IDrag.CanDrag(Vector2 delta) => Math.Abs(delta.X) > Math.Abs(delta.Y);
    void IDrag.BeginDrag(Vector2 canvas) { }
    void IDrag.Drag(Vector2 canvas, Vector2 delta) => SetFromPoint(canvas);
    void IDrag.EndDrag() { }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        var area = Object.Area;
        var tint = Color.White * alpha;
        var middle = (area.Min.Y + area.Max.Y) / 2;
        var knob = area.Min.X + Margin + value * (area.Size.X - 2 * Margin);
        var low = new Vector2(area.Min.X, middle - Thickness / 2);
        Groove?.Draw(batch, place, new(low, new(area.Max.X, middle + Thickness / 2)), tint);
        if (value > 0) Bar?.Draw(batch, place, new(low, new(knob, middle + Thickness / 2)), tint);
        if (Knob == null) return;
        var half = Knob.Size / 2;
        Knob.Draw(batch, place, new(new Vector2(knob, middle) - half, new Vector2(knob, middle) + half), tint);
    }
}
