using Matrix3x2 = System.Numerics.Matrix3x2;

namespace MirelQuorin.Stories.Editor;

/// <summary>A line of dashes round its object.</summary>
public sealed class DashedLine : Component
{
    const float Thick = 2.5f, Dash = 12, Gap = 7;

    public Rgba Color { get; set; } = Rgba.White;

    protected override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        var (area, ink) = (Object.Area, Color.Premultiplied(alpha));
        // The author may type any size, but there must not be more dashes than a screen has room for.
        var (width, height) = (Math.Min(area.Size.X, 4 * Canvas.Width), Math.Min(area.Size.Y, 4 * Canvas.Height));
        for (var x = 0f; x < width; x += Dash + Gap)
            foreach (var y in new[] { area.Min.Y, area.Max.Y })
                batch.Fill(place, new(new(area.Min.X + x, y - Thick / 2), new(area.Min.X + Math.Min(x + Dash, width), y + Thick / 2)), ink);
        for (var y = 0f; y < height; y += Dash + Gap)
            foreach (var x in new[] { area.Min.X, area.Max.X })
                batch.Fill(place, new(new(x - Thick / 2, area.Min.Y + y), new(x + Thick / 2, area.Min.Y + Math.Min(y + Dash, height))), ink);
    }
}
