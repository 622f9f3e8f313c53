namespace Engine;

/// <summary>A bar that shows a value. After a loss the lost part stays visible for a moment in a pale colour.</summary>
public sealed class Gauge : Component, IFilled, ITinted
{
    const float Rest = .2f, Fall = .3f, Rise = .4f;

    float fill = 1, shown = -1, lost = 1;
    double since;

    public Picture? Bar { get; set; }
    public Rgba Color { get; set; } = Rgba.White;
    public Rgba Pale { get; set; } = Rgba.White.Fade(.6f);
    /// <summary>Distance between the edge and the bar.</summary>
    public float Inset { get; set; } = 3;
    /// <summary>Shows a new value without animation, as for a download.</summary>
    public bool AtOnce { get; set; }

    public float Fill
    {
        get => fill;
        set
        {
            value = float.IsFinite(value) ? Math.Clamp(value, 0, 1) : 0;
            if (fill == value) return;
            // Only a loss restarts the delay: otherwise a value that keeps rising and falling would never let the pale part shrink.
            if (value < fill) since = Frame.RealTime;
            fill = value;
            if (shown < 0 || AtOnce) shown = lost = value;
        }
    }

    protected internal override void OnAnimate()
    {
        if (shown < 0) shown = lost = fill;
        shown = shown < fill ? Math.Min(fill, shown + Frame.RealDelta / Rise) : fill;
        if (lost < shown) lost = shown;
        else if (Frame.RealTime - since > Rest) lost = Math.Max(shown, lost - Frame.RealDelta / Fall);
    }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (lost > shown) Strip(batch, place, lost, Pale.Premultiplied(alpha));
        Strip(batch, place, shown < 0 ? fill : shown, Color.Premultiplied(alpha));
    }

    void Strip(Batch batch, in Matrix3x2 place, float part, Color tint)
    {
        if (part <= 0) return;
        var area = Object.Area;
        var low = area.Min + new Vector2(Inset);
        var high = area.Max - new Vector2(Inset);
        var width = Math.Max((high.X - low.X) * part, Math.Min(high.Y - low.Y, high.X - low.X));
        var strip = new Area(low, new(low.X + width, high.Y));
        if (Bar != null) Bar.Draw(batch, place, strip, tint);
        else batch.Fill(place, strip, tint);
    }
}
