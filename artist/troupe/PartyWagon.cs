/*
 * Paints the open wagon in fixed pixels from back to front: legs, wall, floor, front edge, roof.
 * The order matters, since the floor covers the foot of the wall, and the front edge covers the
 * tops of the legs and the foot of the floor. The ground colour passed to Draw tints the picture
 * on the wall and nothing else.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>月見号 with its side open and its floor folded out. A picture on its wall shows the place where the troupe will play.</summary>
static class PartyWagon
{
    public const int Width = 1196, Height = 850;

    /// <summary>The boards on which the screens place the figures.</summary>
    public static readonly BattleFloor Floor = new(612, 568, 264, 112, 98);

    public static readonly SKColor Wood = Hex("87603f"), LitWood = Hex("bb8f60");

    static readonly SKColor wine = Hex("8c3f44"), gold = Palette.Gold;

    public static SKBitmap Draw(SKColor ground) => Bitmaps.Draw(Width, Height, paper =>
    {
        foreach (var x in new[] { 388f, 566, 800, 1086 }) Leg(paper, x);
        Wall(paper, ground);
        Floor.Draw(paper, Wood, Hex("6d3538"));
        Front(paper);
        Roof(paper);
    });

    static void Wall(Paper paper, SKColor ground)
    {
        using (var back = Box(24, 40, 1074, 410)) paper.Lay(back, wine, wine.Darker(.3f), 2, 2);
        foreach (var x in new[] { 46f, 1050 })
        {
            using var groove = Box(x, 110, 26, 330, 4);
            paper.Lay(groove, wine.Darker(.12f), wine.Darker(.34f), 0, 1.4f);
        }
        using (var frame = Box(82, 100, 950, 350)) paper.Lay(frame, gold.Lighter(.1f), gold.Darker(.2f), .8f, 1.4f);
        // The window leaves 10 units of frame at the sides and 8 above, but none below, where both
        // end at y 450.
        using var window = Box(92, 108, 930, 342);
        paper.Cut(window, new Sheet(ground.Lighter(.1f), ground.Darker(.1f)) { Height = 0, EdgeWidth = 0 }, () =>
        {
            // Counts down so that smaller discs lie on larger ones: the radii are 394, 302 and
            // 210, with .085, .17 and .255 of the light colour mixed in.
            for (var i = 3; i > 0; i--)
            {
                using var disc = Wavy(557, 300, 118 + i * 92, 9, 14, i * 9);
                paper.Lay(disc, ground.Mix(Hex("f0e6c8"), .34f - i * .085f), .8f, 1.5f);
            }
            using (var light = Wavy(557, 300, 116, 7, 14)) paper.Lay(light, ground.Mix(Hex("f4ead0"), .44f), .8f, 1.6f);
            using (var hill = Svg("M80 420 Q260 372 440 408 T820 396 T1040 412 L1040 470 L80 470 Z")) paper.Lay(hill, ground.Darker(.22f), .7f, 1.5f);
            foreach (var (x, h) in new[] { (120f, 196f), (176, 240), (226, 168), (886, 190), (944, 252), (1000, 184) })
                Theatre.Cypress(paper, x, 470, h, ground.Darker(.38f));
            foreach (var (x, y, r) in new[] { (250f, 196f, 9f), (402, 178, 8), (712, 190, 9), (852, 206, 8) })
                Scenery.HangingSpark(paper, x, y, r, 60);
            paper.Glow(557, 290, 420, Hex("ffe6b4"), .16f);
        });
    }

    static void Front(Paper paper)
    {
        // The front edge hangs below the last lane.
        const float x = 354, y = 735;
        // These numbers follow Floor: its foot reaches y 737 and runs from about x 361 to 1159, so
        // the apron, from 352 to 1164, overlaps it by 2 units. Move both together.
        using (var apron = Box(x - 2, y, 812, 40)) paper.Lay(apron, wine, wine.Darker(.3f), 1.6f, 1.8f);
        using (var line = Ticket(x + 6, y + 6, 796, 28, 6)) paper.Line(line, gold.Fade(.75f), 1.8f);
        for (var i = 0; i < 13; i++)
        {
            // An even i gives a large spark, so the row of 13 begins and ends with one.
            using var spark = Spark(x + 26 + i * 63, y + 20, i % 2 == 0 ? 10 : 5);
            paper.Flat(spark, Hex("f0cf92"));
        }
    }

    static void Leg(Paper paper, float x)
    {
        using var leg = Polygon(new(x - 18, 770), new(x + 18, 770), new(x + 11, 826), new(x - 11, 826));
        paper.Lay(leg, Hex("a06b3c"), Hex("6f4628"), 1, 1.5f);
    }

    static void Roof(Paper paper)
    {
        const int scallops = 14;
        const float left = 6, wide = 1108f / scallops;
        for (var i = 0; i < scallops; i++)
        {
            var x = left + i * wide;
            using var scallop = Svg($"M{x} 30 H{x + wide} V66 A{wide / 2} {wide * .46f} 0 0 1 {x} 66 Z");
            var color = i % 2 == 0 ? Hex("f0e4d4") : Hex("a9444a");
            paper.Lay(scallop, color, color.Darker(.1f), 1.1f, 1.6f);
        }
        // Comes last to hide the straight tops of the scallops, which start at y 30 while the roof
        // reaches down to 40.
        using var roof = Svg("M4 34 L16 14 Q22 8 34 8 L1086 8 Q1098 8 1104 14 L1116 34 Q1118 40 1110 40 L10 40 Q2 40 4 34 Z");
        paper.Lay(roof, Hex("dda554"), Hex("a86f34"), 1.8f, 2);
    }
}
