using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The space behind the curtain, where all roles hang on a rail. A character who has just taken hers stands in the light.</summary>
static class Wings
{
    /// <summary>Size of a costume's picture. The hook is at the middle of the upper edge.</summary>
    public const int Width = 460, Height = 640;

    static readonly SKColor gold = Palette.Gold, wood = Hex("c08a52");

    public static void Room(Paper paper)
    {
        const float x = 452, y = 420;
        Rooms.Wall(paper, Hex("3a2a44"), 900);
        foreach (var (r, color) in new[] { (446f, "5e4460"), (372, "8a6268"), (292, "e8c084") })
        {
            using var light = Disc(x, y, r);
            using var wall = Box(-40, -40, 2000, 940);
            using var shown = light.Union(light).Op(wall, SKPathOp.Intersect);
            paper.Lay(shown, Hex(color).Lighter(.03f), Hex(color).Darker(.05f), 1.4f, 1.8f, .3f);
        }
        paper.FloorShadow(x, 1022, 460);
        using (var rail = Box(-20, 74, 1960, 16, 6)) paper.Lay(rail, gold, Hex("a8743c"), 1.4f, 1.6f);
        foreach (var cord in new[] { 1110f, 1876 })
        {
            using var pole = Box(cord - 4, -20, 8, 100, 2);
            paper.Lay(pole, gold, Hex("a8743c"), .8f, 1.4f);
        }
        Theatre.Curtain(paper, 62, 30, 44, 700, 3, true, .1f);
        Scenery.Vignette(paper, .36f, 0);
    }

    /// <summary>Draws a costume that isn't in use, half in the dark.</summary>
    public static void Costume(Paper paper, string style)
    {
        using var dark = SKColorFilter.CreateBlendMode(Hex("9a86a0"), SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = dark };
        paper.Canvas.SaveLayer(paint);
        Hanger(paper, Width / 2);
        var doll = Actors.Get(style);
        // Small costumes hang at the same height as the others.
        paper.Canvas.Translate(Width / 2 - Doll.MiddleX - 8, 72 - Doll.Floor + (Doll.Floor - Doll.NeckY) * doll.Size);
        doll.DrawCostume(paper);
        paper.Canvas.Restore();
    }

    /// <summary>Draws a hanger. The top of its hook is at the upper edge.</summary>
    public static void Hanger(Paper paper, float x)
    {
        using (var hook = Svg($"M{x} 66 V52 Q{x + 24} 40 {x + 15} 18 Q{x + 2} 2 {x - 14} 18 L{x - 16} 26"))
            paper.Line(hook, Hex("e8c084"), 7);
        using var bar = Svg($"M{x} 60 Q{x + 12} 62 {x + 106} 122 L{x + 98} 138 Q{x + 20} 88 {x} 86 Q{x - 20} 88 {x - 98} 138 L{x - 106} 122 Q{x - 12} 62 {x} 60 Z");
        paper.Lay(bar, wood, wood.Darker(.12f), 1, 1.6f);
    }

    /// <summary>Draws the tail of a speech bubble.</summary>
    public static void Tail(Paper paper)
    {
        using var tail = Svg("M6 6 Q70 130 190 170 L130 236 Q60 150 6 6 Z");
        paper.Lay(tail, Hex("f1e7d8"), Palette.Cream, 1.4f, 1.6f);
    }
}
