using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>A bow. Its grip is the origin, it is held upright, and the archer stands to the right of it.</summary>
sealed record Bow(SKColor Wood, SKColor Rings)
{
    static readonly SKPoint top = new(54, -138), foot = new(54, 138);

    /// <param name="hand">The point where the string is held, or null.</param>
    public void DrawWood(Paper paper, SKPoint? hand)
    {
        var held = hand ?? new SKPoint(top.X, 0);
        paper.Line(Shapes.Open($"^{top.X},{top.Y} ^{held.X},{held.Y} ^{foot.X},{foot.Y}"), Tint.Hex("f3ead8"), 3);
        paper.Sheet(Shapes.Tube([(top.X, top.Y, 9), (18, -98, 14), (-4, -40, 16), (-12, 4, 17), (-4, 44, 16), (18, 98, 14), (foot.X, foot.Y, 9)]),
            Wood, null, .6f, .1f);
        paper.Sheet(Shapes.Closed("^-22,-28 ^-2,-28 ^-4,32 ^-24,30"), Tint.Hex("d8c8a6"), null, .4f);
        foreach (var y in new[] { -96f, 82 }) paper.Sheet(Shapes.Box(4, y, 18, 14, 3), Rings, null, .4f);
    }

    /// <summary>Draws the arrow. It starts where the string is held, and points to the left.</summary>
    public void DrawArrow(Paper paper, float length)
    {
        paper.Sheet(Shapes.Box(-length, -3.5f, length, 7, 2), Tint.Hex("d9b98a"), null, .6f);
        foreach (var side in new[] { -1, 1 }) paper.Sheet(Shapes.Closed($"^-14,0 ^-2,{side * 15} ^-46,{side * 15} ^-62,0"), Rings.Lighter(.3f), null, .4f);
        paper.Sheet(Shapes.Polygon(new(-length - 28, 0), new(-length + 6, -14), new(-length - 2, 0), new(-length + 6, 14)), Tint.Hex("cfd6de"), null, .5f);
    }
}
