/*
 * Paints the night sky, hills, wagon and houses from far to near, then a circle of guests round a
 * steaming pot. Draw controls the order: guests in table order, the pot over them, and LateGuests
 * in front of the pot. Positions are fixed scene coordinates, with the pot's x of 960 as the axis
 * on which guests are mirrored.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Stages.Theatre;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>The end of every book: everybody eats soup together.</summary>
static class Supper
{
    static readonly SKRect whole = new(-80, -20, 2000, 1100);

    /// <summary>The guests from back to front. All look at the pot.</summary>
    static readonly (string Id, float X, float Y)[] guests =
    [
        ("09000010", 440, 756), ("0A000020", 606, 744), ("03000030", 768, 738), ("01000010", 950, 734), ("08000010", 1136, 738),
        ("0B000030", 1300, 744), ("06000020", 1470, 756),
        ("07000030", 330, 892), ("0D000020", 506, 900), ("02000020", 690, 906), ("05000030", 1222, 906), ("04000010", 1402, 900),
        ("0C000010", 1586, 892),
    ];

    public static void Draw(Paper paper)
    {
        Sky(paper, whole, 960, 330, 262, Hex("806084"), Hex("1f1a2e"), .5f);
        Cloud(paper, 560, 210, 240, Hex("75597c"));
        Cloud(paper, 1400, 160, 210, Hex("6d5376"));
        foreach (var (x, y, r) in new[] { (300f, 250f, 13f), (420, 130, 18), (1540, 270, 12), (1650, 150, 17) }) HangingSpark(paper, x, y, r);
        using (var far = Hill(whole, 610, 24, 2.6f)) paper.Lay(far, Hex("63486a"), Hex("4a3554"), 1.2f, 1.8f);
        Wagon.Draw(paper, 296, 676, 300);
        foreach (var (x, s) in new[] { (1640f, 1f), (1720, .86f) }) House(paper, x, 640, s, Hex("5c4460"));
        using (var near = Hill(whole, 668, 20, 5.1f)) paper.Lay(near, Hex("4c3652"), Hex("33243f"), 1.6f, 2);
        paper.Glow(960, 800, 760, Hex("ffb766"), .42f);
        foreach (var (id, x, y) in guests)
        {
            // Nearer guests are larger: y 734 gives .3 and y 906 gives .386. The shadow is drawn
            // before the canvas is scaled, so its width is multiplied by size here.
            var size = .3f + (y - 734) * .0005f;
            paper.FloorShadow(x, y, 320 * size);
            paper.Canvas.Save();
            paper.Canvas.Translate(x, y);
            // A negative x scale mirrors guests left of the pot, so both sides face it; the one at
            // 950 is mirrored too. The Translate after it puts the doll's middle and floor on the
            // origin, so scaling and mirroring leave the feet at x, y.
            paper.Canvas.Scale(x < 960 ? -size : size, size);
            paper.Canvas.Translate(-Doll.MiddleX, -Doll.Floor);
            // The new Paper shares the canvas and so keeps the transform, while ShadowOnPaper is
            // set for this doll alone.
            Cast.Styles[id]().Draw(new Paper(paper.Canvas) { ShadowOnPaper = true });
            paper.Canvas.Restore();
        }
        Pot(paper, 960, 884);
        LateGuests(paper);
        Vignette(paper, .3f, 0);
    }

    /// <summary>Draws the rooster and the rabbit.</summary>
    static void LateGuests(Paper paper)
    {
        // Each shadow lies about 90 right of and 170 below the origin given to At, so move both
        // together.
        foreach (var x in new[] { 812f, 1106 }) paper.FloorShadow(x, 922, 110);
        paper.At(724, 752, () => Monsters.Rooster.Draw(paper), 0, .18f);
        paper.At(1016, 752, () => Animals.Rabbit(paper), 0, .18f);
    }

    /// <summary>
    /// y is the ground line: flames start there and overlap the pot's underside at y - 28, and the
    /// rim sits at y - 178.
    /// </summary>
    static void Pot(Paper paper, float x, float y)
    {
        paper.FloorShadow(x, y + 4, 300);
        using (var body = Svg($"M{x - 138} {y - 176} Q{x - 176} {y - 34} {x - 76} {y - 28} H{x + 76} Q{x + 176} {y - 34} {x + 138} {y - 176} Z"))
            paper.Lay(body, Hex("5d5470"), Hex("373049"), 2, 2.4f);
        using (var rim = Oval(x, y - 178, 156, 34)) paper.Lay(rim, Hex("776c8c"), Hex("564c6a"), 1.4f, 2);
        using (var soup = Oval(x, y - 178, 132, 24)) paper.Fill(soup, Hex("f8d88e"), Hex("e8ab55"));
        foreach (var (dx, dy, r, color) in new[] { (-70f, -4f, 13f, "e98a4a"), (-14, 7, 12, "8fb36a"), (44, -5, 13, "e98a4a"), (88, 4, 10, "8fb36a") })
        {
            using var piece = Oval(x + dx, y - 178 + dy, r, r * .5f);
            paper.Fill(piece, Hex(color));
        }
        foreach (var (dx, h) in new[] { (-84f, 40f), (-46, 62), (0, 74), (44, 58), (80, 42) })
        {
            using var flame = Svg($"M{x + dx - 24} {y} Q{x + dx - 20} {y - h * .5f} {x + dx} {y - h} Q{x + dx + 24} {y - h * .4f} {x + dx + 22} {y} Z");
            paper.Lay(flame, Hex("f6b04e"), Hex("e0703c"), .6f, 1.4f);
        }
        using var steam = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 13, StrokeCap = SKStrokeCap.Round, Color = Hex("fff2dc").Fade(.34f),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5),
        };
        // Wisps start at y - 206, just above the soup's far edge at y - 202, and rise 132 in two
        // bends.
        foreach (var dx in new[] { -62f, 4, 66 })
        {
            using var wisp = Svg($"M{x + dx} {y - 206} q-26 -34 0 -66 q26 -32 0 -66");
            paper.Canvas.DrawPath(wisp, steam);
        }
    }
}
