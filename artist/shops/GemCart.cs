/*
 * Draws the vending cart as one large picture, and a display strip and two goods cards as pictures
 * of their own. All yields them by name, each with its size and a callback that paints on the
 * paper it receives. Cart and Window paint from back to front, so the order of their calls decides
 * what covers what.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>ネジカ's cart: a vending machine with springs behind its windows.</summary>
static class GemCart
{
    static readonly SKColor teal = Hex("2f6467"), gold = Palette.Gold, cream = Hex("e9ddcb");

    public static IEnumerable<ThemePicture> All()
    {
        yield return ThemePicture.Fixed("gem_cart", 1880, 1050, 0, paper =>
        {
            // Cart's coordinates begin away from the corner of the picture. The shift moves its
            // left edge from 28 to 8 and the top of the highest gear from 92 - 60 = 32 to 8.
            paper.Canvas.Translate(-20, -24);
            Cart(paper);
        });
        yield return ThemePicture.Fixed("goods_display", 632, 92, 0, paper =>
        {
            using (var rim = Box(0, 0, 632, 92, 16)) paper.Cut(rim, new Sheet(gold) { Height = 0 });
            using var glass = Box(4, 4, 624, 84, 13);
            paper.Cut(glass, new Sheet(Hex("1d1426"), Hex("2c1f38")) { Height = 0, EdgeWidth = 1 });
        });
        // The width is given twice and must agree: as the size of the picture, and for Window,
        // which derives its right edge from it.
        yield return ThemePicture.Fixed("goods_gems", 301, 596, 1, paper => Window(paper, 301, Hex("5e4a78")));
        yield return ThemePicture.Fixed("goods_pass", 625, 596, 1, paper => Window(paper, 625, Hex("4a4a86")));
    }

    static void Cart(Paper paper)
    {
        // The gears come before the machine, whose top at 96 then hides about their lower halves,
        // so they seem to stick out from behind it.
        foreach (var (x, y, r) in new[] { (715f, 96f, 46f), (1560, 98, 34), (1652, 92, 60) }) Gear(paper, x, y, r);
        using (var bed = Polygon(new(66, 956), new(1852, 956), new(1886, 984), new(28, 984)))
            paper.Lay(bed, Hex("b37a62"), Hex("9a6450"), 1.4f, 1.6f);
        using (var front = Box(28, 984, 1858, 32, 3)) paper.Lay(front, Hex("8f5b47"), Hex("74463a"), 1.6f, 1.6f);
        foreach (var x in new[] { 190f, 758, 1300, 1730 }) Wagon.Wheel(paper, x, 1030, 39);

        using var machine = Box(500, 96, 1364, 884, 32);
        paper.Cut(machine, new Sheet(teal.Lighter(.04f), teal.Darker(.22f)) { Height = 2.4f, EdgeWidth = 2 });
        // Both lines keep an even distance from the machine's outline: here 500 + 13 = 513 and
        // 1364 - 2 * 13 = 1338, and 25 for the next. If the machine changes its size, these
        // numbers must follow, and so must the rivets, which sit 34 from its edges.
        using (var line = Box(513, 109, 1338, 858, 22)) paper.Line(line, gold, 3.4f);
        using (var line = Box(525, 121, 1314, 834, 16)) paper.Line(line, teal.Darker(.45f), 1.8f);
        foreach (var x in new[] { 534f, 1830 })
            foreach (var y in new[] { 130f, 946 })
            {
                using var rivet = Disc(x, y, 9);
                paper.Lay(rivet, Palette.LightGold, gold, .6f, 1.2f);
            }
    }

    static void Gear(Paper paper, float x, float y, float r)
    {
        using var wheel = Star(x, y, r, r * .84f, 18);
        using var hole = Disc(x, y, r * .42f);
        using var gear = wheel.Without(hole);
        paper.Lay(gear, Hex("e0a95c"), Hex("b87c3a"), 1.2f, 1.6f);
    }

    /// <summary>Draws a card with an arched window and springs, in front of which the goods are shown.</summary>
    static void Window(Paper paper, float wide, SKColor color)
    {
        using (var card = Box(0, 0, wide, 596, 18)) paper.Cut(card, new Sheet(cream, cream.Darker(.05f)) { Height = .9f, EdgeWidth = 1.6f });
        var right = wide - 14;
        using var pane = Svg($"M14 326 V58 Q14 14 58 14 H{right - 44} Q{right} 14 {right} 58 V326 Z");
        paper.Cut(pane, new Sheet(color, color.Darker(.2f)) { Height = 0, Edge = gold, EdgeWidth = 4 }, () =>
        {
            paper.Glow(wide / 2, 180, 190, Hex("d9b8e8"), .3f);
            foreach (var (r, turn) in new[] { (176f, 0f), (122, 9) })
            {
                using var ring = Wavy(wide / 2, 180, r, 7, 12, turn);
                paper.Line(ring, color.Lighter(.4f).Fade(.5f), 1.6f);
            }
            foreach (var (x, y, r) in new[] { (.1f, 84f, 9f), (.9f, 66, 11), (.86f, 210, 8), (.13f, 232, 7) })
            {
                using var spark = Spark(wide * x, y, r);
                paper.Flat(spark, Hex("f4e3c0"));
            }
            // Coils stand 31 apart as long as they start left of wide - 24: 8 of them at width 301
            // (the last at 247), 19 at 625 (the last at 588).
            for (var x = 30f; x < wide - 24; x += 31)
            {
                using var coil = Oval(x, 300, 12, 24);
                paper.Line(coil, Hex("c9b8a6"), 4);
                using var light = Oval(x + 15, 300, 12, 24);
                paper.Line(light, Hex("efe2cf").Fade(.75f), 3);
            }
        });
        // The outline is drawn once more on top, since the callback has painted after the pane's
        // own edge was asked for and its large ring is wider than the narrow card.
        using var rim = Svg($"M14 326 V58 Q14 14 58 14 H{right - 44} Q{right} 14 {right} 58 V326 Z");
        paper.Line(rim, gold, 4);
    }
}
