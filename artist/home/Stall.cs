/*
 * Paints the stall in two layers with room for a figure between them: Back lays down sky, hill,
 * trees, strings of lots and lanterns, and Front adds the counter and a gold frame. Back must
 * therefore be drawn first. Sun and Round are pictures of their own, with centres at 400, 400 and
 * 240, 240, and don't use the stall's measures.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Stages.Theatre;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The stall of ユエナ, in pictures behind and in front of her. Unlucky lots are tied to the strings.</summary>
static class Stall
{
    /// <summary>
    /// The frame follows these two values, but the strings, counter and sparks use fixed numbers
    /// that fit a width of 1520.
    /// </summary>
    public const int Width = 1520, Height = 940;
    /// <summary>
    /// Upper edge of the counter board. The cloth below, its sparks and the fan of lots are placed
    /// relative to it.
    /// </summary>
    const float Counter = 790;

    public static void Back(Paper paper)
    {
        var whole = new SKRect(-60, -20, 1600, 980);
        Sky(paper, whole, 500, 360, 238, Hex("7c9c9a"), Hex("243844"), .3f);
        using (var hill = Hill(whole, 716, 16, 2)) paper.Lay(hill, Hex("3d5a62"), Hex("324c56"), 1, 1.6f);
        foreach (var (x, h) in new[] { (70f, 190f), (150, 130), (1010, 170), (1090, 120) }) Cypress(paper, x, 770, h, Hex("2c434e"));
        var dice = new Dice(8);
        foreach (var y in new[] { 92f, 176, 262 }) Lots(paper, y, dice);
        foreach (var x in new[] { 66f, 960 })
        {
            using var cord = new SKPaint { IsAntialias = true, Color = Hex("1d2830"), StrokeWidth = 3 };
            paper.Canvas.DrawLine(x, -10, x, 400, cord);
            paper.Glow(x, 446, 190, Hex("ff9a78"), .35f);
            Lantern(paper, x, 446, 42, Hex("e0705e"));
        }
    }

    /// <summary>Draws the counter and the frame of the window in front of her.</summary>
    public static void Front(Paper paper)
    {
        using (var front = Box(-10, Counter + 26, 1560, 180)) paper.Cut(front, new Sheet(Hex("84444a"), Hex("6b353c")) { Height = 1.6f }, () =>
        {
            // Integer division splits 42 sparks into two rows of 21, the second set half a step
            // right and 54 lower. For i = 23 the spark is at x 20 + 152 + 38 = 210.
            for (var i = 0; i < 42; i++)
            {
                using var spark = Spark(20 + i % 21 * 76 + i / 21 * 38, Counter + 66 + i / 21 * 54, 13);
                paper.Flat(spark, Hex("c98f74").Fade(.6f));
            }
        });
        using (var board = Box(-10, Counter, 1560, 32, 3)) paper.Lay(board, Hex("c58a52"), Hex("a56c3c"), 1.8f, 1.8f);
        // Eight lots share one centre and turn from -24 to 20.8 degrees in steps of 6.4, which
        // spreads them as a fan.
        for (var i = 0; i < 8; i++)
            paper.At(790, Counter + 2, () =>
            {
                using var lot = Box(-84, -26, 168, 24, 2);
                paper.Lay(lot, Hex("efe7da"), .5f, 1.3f);
            }, -24 + i * 6.4f);
        using var whole = Box(0, 0, Width, Height);
        using var ticket = Ticket(0, 0, Width, Height, 28);
        // What the ticket shape leaves of the full rectangle is painted dark; the ticket less a
        // copy 7 smaller on each side is the gold border.
        using (var corners = whole.Without(ticket)) paper.Flat(corners, Hex("1b1320"));
        using var inner = Ticket(7, 7, Width - 14, Height - 14, 28);
        using var frame = ticket.Without(inner);
        paper.Cut(frame, new Sheet(Palette.Gold, Hex("b98440")) { Height = 1, EdgeWidth = 1.2f });
    }

    /// <summary>Draws the rosette behind a drawn lot: white, gold, or gold and red for the best.</summary>
    public static void Sun(Paper paper, int lot)
    {
        SKColor white = Hex("f0e8da"), gold = Hex("e6b65c"), red = Hex("b8343c");
        // A value other than 1 or 2 gets the best rosette, 0 and negative numbers included.
        var (outer, inner) = lot switch { 1 => (white, white), 2 => (gold, Hex("f4d798")), _ => (gold, red) };
        paper.Pleats(400, 400, 250, 378, 0, 360, 40, outer.Lighter(.05f), outer.Darker(.12f), 1.6f, .05f);
        // Forty pleats are 9 degrees each, so starting at 4.5 puts this ring's folds between those
        // of the outer one, which stays visible from radius 326 to 378.
        paper.Pleats(400, 400, 200, 326, 4.5f, 364.5f, 40, inner.Lighter(.04f), inner.Darker(.12f), 1.2f, .05f);
    }

    /// <summary>Draws the disc on a slip on which the prize lies.</summary>
    public static void Round(Paper paper)
    {
        paper.Pleats(240, 240, 130, 226, 0, 360, 40, Hex("f0cb80"), Hex("e2b564"), 1.2f, .05f);
        using var disc = Disc(240, 240, 172);
        paper.Lay(disc, Hex("fff8e6"), Hex("f6e6c2"), 1.2f, 1.8f);
    }

    static void Lots(Paper paper, float y, Dice dice)
    {
        using var line = Svg($"M-10 {y} Q765 {y + 96} 1540 {y - 20}");
        paper.Line(line, Hex("c08a52"), 4);
        for (var x = 20f; x < Width; x += 66)
        {
            // Leaves space for her hair.
            if (x is > 330 and < 640) continue;
            var u = (x + 10) / 1550;
            // Height of the string at x, from the formula of the quadratic curve drawn above. The
            // control point's x, 765, lies midway between the ends, so x grows evenly with u and u
            // follows directly from x. At u = .5 the result is y + 43.
            var on = (1 - u) * (1 - u) * y + 2 * u * (1 - u) * (y + 96) + u * u * (y - 20);
            paper.At(x, on, () =>
            {
                using var slip = Box(-8, 4, 16, 48, 2);
                paper.Lay(slip, Hex("ddd6cc"), .7f, 1.2f);
                using var knot = Box(-12, -8, 24, 17, 5);
                paper.Lay(knot, Hex("f1ece2"), .6f, 1.3f);
            }, dice.Between(-14, 14));
        }
    }
}
