/*
 * Draws a wagon from simple shapes around an origin in the middle of the ground line. Draw first
 * moves and scales the canvas, then paints shadow, box, windows, fringe and roof from back to
 * front, adds two wheels through Wheel if they are wanted, and restores the canvas for the caller.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>月見号, the wagon in which the troupe travels.</summary>
static class Wagon
{
    /// <summary>Draws the wagon. x: its middle, y: the ground below the wheels, width: of the roof.</summary>
    public static void Draw(Paper paper, float x, float y, float width, bool wheels = true)
    {
        paper.Canvas.Save();
        paper.Canvas.Translate(x, y);
        // The roof is 192 units wide, from -96 to 96, so a width of 384 doubles everything. Scale
        // has to follow Translate, or x and y would be scaled too.
        paper.Canvas.Scale(width / 192);
        paper.Glow(0, -60, 150, Hex("ffc46a"), .26f);
        paper.FloorShadow(0, 2, 210, .5f);
        using var box = Polygon(new(-83, -96), new(83, -96), new(73, -34), new(-73, -34));
        paper.Lay(box, Hex("9a3c40"), Hex("742a36"), 1.3f, 1.6f);
        using var seam = new SKPaint { IsAntialias = true, Color = Hex("2a0f18").Fade(.45f), StrokeWidth = 1.6f };
        for (var i = -3; i <= 3; i++) paper.Canvas.DrawLine(i * 22, -94, i * 19.5f, -36, seam);
        foreach (var side in new[] { -41f, 26 })
        {
            using var frame = Box(side - 8, -78, 32, 28, 5);
            paper.Lay(frame, Hex("4c1f2a"), .5f, 1.3f);
            using var pane = Box(side - 5, -75, 26, 22, 3);
            paper.Fill(pane, Hex("ffe8b0"), Hex("f4c878"));
            using var bar = new SKPaint { IsAntialias = true, Color = Hex("4c1f2a"), StrokeWidth = 2.4f };
            paper.Canvas.DrawLine(side + 8, -75, side + 8, -53, bar);
        }
        for (var i = 0; i < 8; i++)
        {
            // Eight scallops of 23.5 run from -94 to 94. Their tops at -100 vanish under the roof,
            // whose lower edge is at -98 and which is therefore drawn later.
            var left = -94 + i * 23.5f;
            using var scallop = Svg($"M{left} -100 L{left + 23.5f} -100 L{left + 23.5f} -92 A11.75 10 0 0 1 {left} -92 Z");
            paper.Lay(scallop, i % 2 == 0 ? Hex("f2e6d6") : Hex("a8444a"), .7f, 1.2f);
        }
        using var roof = Svg("M-96 -98 Q-98 -108 -84 -116 Q-44 -140 0 -140 Q44 -140 84 -116 Q98 -108 96 -98 Z");
        paper.Lay(roof, Hex("d59a48"), Hex("b87a38"), 1.4f, 1.8f);
        foreach (var side in wheels ? new[] { -50f, 50 } : []) Wheel(paper, side, -22, 24);
        paper.Canvas.Restore();
    }

    public static void Wheel(Paper paper, float x, float y, float r)
    {
        using var disc = Oval(x, y, r, r);
        paper.Lay(disc, Hex("d9a256"), Hex("b87c3a"), 1.1f, 1.6f);
        using var inner = Oval(x, y, r * .76f, r * .76f);
        paper.Fill(inner, Hex("4c2430"), Hex("5c2f38"));
        using var spoke = new SKPaint { IsAntialias = true, Color = Hex("cf9650"), StrokeWidth = r * .13f };
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4 + .2f);
            // The spokes reach .8 * r, past the inner disc of .76 * r, so they meet the rim
            // without a gap.
            paper.Canvas.DrawLine(x, y, x + r * .8f * sin, y + r * .8f * cos, spoke);
        }
        using var hub = Oval(x, y, r * .24f, r * .24f);
        paper.Lay(hub, Hex("f0cf92"), .5f, 1.2f);
    }
}
