/*
 * Paints a forest clearing in layers, from a moonlit sky through trunks, leaves and floor to great
 * trees at the sides and a closing vignette. CreateLayers yields the layers in that order, and
 * their callbacks call the helpers below to draw trunks, canopy, bushes and plants. Battle changes
 * the floor and the great trees and drops two front layers, while Up raises the scenery by a
 * different share in different layers. Leaves and canopy both take their lower edge from RoofEdge,
 * so they follow the same kind of curve.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;

namespace MirelQuorin.Artist.Stages;

/// <summary>星を編む森: trunks before a green light, a moss floor, great trees with windows at the sides.</summary>
sealed class Forest : PaintedStage
{
    static readonly SKColor Near = Hex("2c574c"), Bright = Hex("6f9678");

    /// <summary>
    /// Battle is read in two places: here, to decide during enumeration whether a layer exists, and
    /// inside callbacks when they paint. It must hold the same value at both times for the layers
    /// to fit together.
    /// </summary>
    public override IEnumerable<StageLayer> CreateLayers()
    {
        yield return new("sky", 0, paper =>
        {
            Openings(paper, Whole, SKRect.Create(702, 150 - Up * .25f, 530, 476), Hex("c9d6a2"), Hex("6b9074"), Hex("2f5a5c"),
                (hole, i) => Opening(Whole, hole.MidX, hole.MidY, hole.Width / 2, hole.Height / 2, .08f, 12 + i));
            // The glow, the moon and the rays in the bank layer share the centre 960, 320 - Up *
            // .25. Change them together, or the rays no longer come from the moon.
            paper.Glow(960, 320 - Up * .25f, 420, Hex("fff2c0"), .3f);
            Moon(paper, 960, 320 - Up * .25f, 118);
        });
        yield return new("trunks_far", .2f, paper =>
        {
            foreach (var (x, w) in new[] { (238f, 26f), (372, 18), (498, 20), (602, 15), (690, 12), (1222, 12), (1306, 18),
                (1416, 22), (1676, 30) })
                Trunk(paper, x, 780 - Up, w, Bright.Mix(Hex("20484a"), .42f + MathF.Abs(x - 960) * .0004f));
        });
        yield return new("bank", .3f, paper =>
        {
            using var bank = Hill(Whole, 738 - Up, 20, 1.1f);
            paper.Lay(bank, Hex("50806b"), Hex("37615a"), 1.4f, 1.8f);
            Rays(paper, new(960, 320 - Up * .25f), 150, 846 - Up, [(-57, 10), (-41, 8), (-27, 9), (-13, 7), (0, 6.5f), (13, 8),
                (27, 8), (41, 9), (56, 11)], Hex("fff0c0"), .25f);
        });
        yield return new("trunks", .42f, paper =>
        {
            // Each tuple is a branch: its side (1 right, -1 left), height, reach and rise, where a
            // negative rise goes up. Up moves only the foot of the trunk, not its branches.
            Trunk(paper, 132, 800 - Up, 62, Near.Lighter(.05f), (1, 305, 130, -120), (-1, 370, 70, -60));
            Trunk(paper, 410, 800 - Up, 46, Near.Lighter(.09f), (1, 270, 90, -100), (-1, 350, 70, -110));
            Trunk(paper, 1512, 800 - Up, 50, Near.Lighter(.09f), (-1, 360, 90, -130), (1, 300, 80, -90));
            Trunk(paper, 1770, 800 - Up, 66, Near.Lighter(.05f), (-1, 380, 130, -70));
        });
        yield return new("leaves", .5f, paper =>
        {
            paper.Canvas.Translate(0, -Up * .2f);
            // Each pass sits 36 higher than the one before and is darker, so the earlier, brighter
            // leaves show below its edge.
            Clumps(paper, 232, Hex("4f805c"), 8);
            Clumps(paper, 196, Hex("42745a"), 5);
            Clumps(paper, 160, Hex("356352"), 8);
        });
        foreach (var (x, y, r, time) in new[] { (450f, 300f, 15f, 5.2f), (590, 390, 10, 4.4f), (1350, 360, 10, 6.1f),
            (1480, 280, 15, 5.6f) })
            yield return new($"spark_{x}", .6f, paper => HangingSpark(paper, x, y, r), new(x, -10, 2, time));
        yield return new("bushes", .75f, paper =>
        {
            Bush(paper, 190, 850 - Up, 80, 112, Hex("3f7263"), 3);
            Bush(paper, 262, 850 - Up, 92, 96, Hex("376659"), 4);
            Bush(paper, 412, 850 - Up, 108, 122, Hex("305c53"), 5);
            Bush(paper, 1530, 850 - Up, 108, 92, Hex("376659"), 6);
            Bush(paper, 1680, 850 - Up, 96, 112, Hex("3f7263"), 7);
            Bush(paper, 1780, 850 - Up, 100, 130, Hex("34625a"), 8);
        });
        yield return new("floor", 1, paper =>
        {
            using var floor = Hill(Whole, 846 - Up, 9, .4f, 2.2f);
            paper.Lay(floor, Hex("87a265"), Battle ? Hex("3c5f48") : Hex("547a4c"), 1.6f, 2.4f, .4f);
            var dice = new Dice(3);
            using var paint = new SKPaint { IsAntialias = true, Color = Hex("c4d28a").Fade(.2f) };
            // In battle there are 60 blots spread over a depth of 330; otherwise 26 within a strip
            // of 36.
            for (var i = 0; i < (Battle ? 60 : 26); i++)
            {
                float x = 160 + dice.Next() * 1600, y = 872 - Up + dice.Next() * (Battle ? 330 : 36), w = 18 + dice.Next() * 24;
                using var blot = Oval(x, y, w, w * .13f);
                paper.Canvas.DrawPath(blot, paint);
                paper.Line(blot, Hex("dbe3a4").Fade(.3f), 1);
            }
            paper.Glow(300, 846 - Up, 190, Hex("ffe9a0"), .22f);
            paper.Glow(1640, 846 - Up, 190, Hex("ffe9a0"), .22f);
            Mushroom(paper, 250, 883 - Up, 102, Hex("c83d3f"), Hex("dcc6c2"));
            Mushroom(paper, 318, 896 - Up, 67, Hex("cf9040"), Hex("dcc6c2"));
            Mushroom(paper, 1566, 896 - Up, 56, Hex("c83d3f"), Hex("dcc6c2"));
            Mushroom(paper, 1631, 885 - Up, 111, Hex("c83d3f"), Hex("dcc6c2"));
            Mushroom(paper, 1713, 899 - Up, 78, Hex("cf9040"), Hex("dcc6c2"));
        });
        if (!Battle)
        {
            yield return new("front", 1.1f, paper =>
            {
                using var a = Hill(Whole, 926, 11, 2.2f);
                paper.Lay(a, Hex("47745a"), Hex("365c50"), 1.3f, 1.8f);
                using var b = Hill(Whole, 1012, 12, 5.2f);
                paper.Lay(b, Hex("36625a"), Hex("28494b"), 1.5f, 1.8f);
            });
        }
        yield return new("great_trees", 1.3f, paper =>
        {
            // GreatTree draws only at the left edge, and Plants does the same further down; both
            // rely on OnBothSides for the right.
            paper.OnBothSides(() => GreatTree(paper));
            if (Battle) return;
            // Ends beside the head of a figure at the right.
            using var branch = Tube((2000, 366, 74), (1880, 318, 58), (1790, 268, 42), (1720, 214, 24), (1668, 146, 4));
            paper.Lay(branch, Hex("26333d"), Hex("1f2a35"), 1.4f, 1.8f);
        });
        yield return new("top", 1.4f, paper =>
        {
            paper.Canvas.Translate(0, -Up * .2f);
            Roof(paper, 130, Hex("223d43"), 8);
            // The canvas is already moved by .2 of Up and each firefly subtracts another .5, so
            // they rise by .7 in all: 70 when Up is 100.
            foreach (var (x, y) in new[] { (170f, 482f), (236, 442), (510, 460), (380, 620), (405, 667), (101, 721), (228, 746),
                (1408, 533), (1492, 506), (1484, 522), (1562, 448), (1771, 548), (1882, 445), (1383, 733), (1422, 729), (1466, 724),
                (1838, 755) })
                Firefly(paper, x, y - Up * .5f, Hex("ffe69a"));
        });
        if (!Battle)
            yield return new("plants", 1.6f, paper => paper.OnBothSides(() => Plants(paper)));
        yield return new("vignette", 0, paper => Vignette(paper, .4f), Scale: .25f);
    }

    /// <summary>
    /// Branches are drawn first so that the trunk covers their roots; with none given, the loop
    /// does nothing. The trunk starts at -20, above the picture, and widens to 1.75 times its half
    /// width at the foot.
    /// </summary>
    static void Trunk(Paper paper, float x, float foot, float width, SKColor color, params ReadOnlySpan<(int Side, float Y, float Reach, float Rise)> branches)
    {
        foreach (var (side, y, reach, rise) in branches)
        {
            // Three points, each with a thickness, taper the branch. For the trunk at 132 with
            // width 62, the branch (1, 305, 130, -120) starts near 138, 331 with thickness 26 and
            // ends at 293, 185 with thickness 3.
            using var branch = Tube((x + side * width * .1f, y + 26, width * .42f),
                (x + side * (width * .5f + reach * .35f), y + rise * .32f, width * .26f), (x + side * (width * .5f + reach), y + rise, 3));
            paper.Lay(branch, color, .8f, 1.5f);
        }
        var w = width / 2;
        using var trunk = Svg($"M{x - w} -20 L{x + w} -20 Q{x + w * 1.05f} {foot * .6f} {x + w * 1.75f} {foot} L{x - w * 1.75f} {foot} " +
            $"Q{x - w * 1.05f} {foot * .6f} {x - w} -20 Z");
        paper.DropShadow(trunk, 4, 7, .4f);
        paper.Fill(trunk, color.Lighter(.02f), color.Darker(.1f));
        paper.Rim(trunk, color.Lighter(.36f), 1.6f);
    }

    /// <summary>Draws the canopy, higher in the middle: a dark sheet with a scalloped edge.</summary>
    static void Roof(Paper paper, float low, SKColor color, int seed)
    {
        var dice = new Dice((uint)seed);
        var cusps = new List<SKPoint>();
        // The cusps lie 2 to 18 above RoofEdge at uneven distances of 62 to 104. The seed serves
        // both the dice and the wave of the edge, so changing it alters both.
        for (var x = -80f; x < 2010; x += dice.Between(62, 104)) cusps.Add(new(x, RoofEdge(x, low, seed) - 18 + dice.Next() * 16));
        // The loop stops at some point before 2010, so this last cusp carries the sheet past the
        // right side.
        cusps.Add(new(2060, low));
        using var sheet = Scallops(cusps.ToArray(), .3f, Whole);
        paper.DropShadow(sheet, 6, 9, .5f);
        paper.Fill(sheet, color.Darker(.2f), color.Lighter(.02f));
        paper.Rim(sheet, color.Lighter(.32f), 1.7f);
    }

    /// <summary>Draws clumps of leaves of all sizes side by side.</summary>
    static void Clumps(Paper paper, float low, SKColor color, int seed)
    {
        // All sizes, places and tints come from this one run of rolls, so adding or moving a roll
        // changes the clumps that follow.
        var dice = new Dice((uint)seed);
        for (var x = -90f; x < 2010; x += dice.Between(44, 96))
        {
            float r = dice.Between(34, 60), y = RoofEdge(x, low, seed) - r * .6f + dice.Between(-34, 18);
            var tone = color.Mix(Hex("5f8c66"), dice.Next() * .4f);
            for (var k = 0; k < 4; k++)
            {
                var leafAngle = dice.Between(20, 160);
                // The leaf roots lie at .86 r, inside the clump. The clump is drawn after the
                // leaves and hides their bases.
                var root = Polar(x, y, r * .86f, leafAngle);
                Leaf(paper, root.X, root.Y, dice.Between(24, 44), dice.Between(11, 16), leafAngle + 90 + dice.Between(-34, 34), tone.Lighter(.08f));
            }
            using var clump = Wavy(x, y, r, 2.4f, 4, dice.Next() * 90);
            paper.Lay(clump, tone.Darker(.06f), tone.Lighter(.03f), .9f, 1.5f);
        }
    }

    /// <summary>
    /// Returns a height that is smaller, and so further up, in the middle. With low at 130 it is 54
    /// at the centre and 138 at x 0, before a wave of up to 26 either way whose phase is set by the
    /// seed.
    /// </summary>
    static float RoofEdge(float x, float low, int seed)
    {
        var side = MathF.Abs(x - 960) / 960;
        return low - 76 + 84 * side * side - 26 * MathF.Cos(x * .006f + seed);
    }

    /// <summary>
    /// The leaves sit on an ellipse at .74 of the bush's radii. Their angles run from 200 to at
    /// most 354 degrees, where the sine is negative, so they stay above the foot.
    /// </summary>
    static void Bush(Paper paper, float x, float foot, float rx, float ry, SKColor color, int seed)
    {
        using var bush = Clump(x, foot, rx, ry, 7, seed, 180, 360);
        paper.Lay(bush, color, 1, 1.7f);
        var dice = new Dice((uint)seed);
        for (var i = 0; i < 5; i++)
        {
            var angle = (200 + i * 35 + dice.Next() * 14) * MathF.PI / 180;
            Leaf(paper, x + MathF.Cos(angle) * rx * .74f, foot + MathF.Sin(angle) * ry * .74f, 26, 12, 160 + dice.Next() * 60, color.Lighter(.1f));
        }
    }

    void GreatTree(Paper paper)
    {
        // The trunk's outline is built from shares of foot, so this one number stretches or
        // shortens the whole tree, bark lines included.
        var foot = Battle ? 760 - Up * .6f : 960;
        using var trunk = Svg($"M-140 -20 L96 -20 C86 {foot * .35f} 96 {foot * .62f} 130 {foot * .8f} Q160 {foot * .93f} 236 " +
            $"{foot + 6} Q170 {foot - 12} 116 {foot + 4} Q60 {foot + 24} 10 {foot + 4} L-140 {foot + 14} Z");
        paper.Lay(trunk, Hex("2b3540"), Hex("1d2531"), 2, 2, .2f);
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = Hex("8a98a0").Fade(.24f), StrokeWidth = 1.3f,
            Style = SKPaintStyle.Stroke
        };
        foreach (var x in new[] { 8f, 24, 48, 66, 82 })
        {
            // The lines end at x * 1.3 + 4, so they fan out as the trunk widens: 8 goes to about
            // 14 and 82 to about 111.
            using var line = Svg($"M{x} 0 C{x - 6} {foot * .35f} {x} {foot * .6f} {x * 1.3f + 4} {foot}");
            paper.Canvas.DrawPath(line, paint);
        }
        // Painted before the canvas is moved, so it subtracts the lift itself. The window below
        // gets the same .8 of Up from the translation, and the two must agree.
        paper.Glow(66, 560 - Up * .8f, 190, Hex("ffc46a"), .34f);
        paper.Canvas.Save();
        paper.Canvas.Translate(0, -Up * .8f);
        using var frame = Oval(66, 560, 32, 43);
        using var pane = Oval(66, 560, 25, 36);
        paper.Lay(frame, Hex("1b222d"), .8f, 1.5f);
        paper.Fill(pane, Hex("ffd98c"), Hex("e9ac58"));
        using var bar = new SKPaint { IsAntialias = true, Color = Hex("1b222d"), StrokeWidth = 4 };
        // The bars span the pane exactly: 560 plus or minus 36 and 66 plus or minus 25. Resizing
        // the pane means changing these ends too.
        paper.Canvas.DrawLine(66, 524, 66, 596, bar);
        paper.Canvas.DrawLine(41, 560, 91, 560, bar);
        using var roof = Svg("M23 528 Q34 500 66 500 Q98 500 109 528 Q66 502 23 528 Z");
        paper.Lay(roof, Hex("b8453f"), .9f, 1.5f);
        using var sill = Box(24, 604, 84, 13, 5);
        paper.Lay(sill, Hex("8a4f44"), .8f, 1.5f);
        paper.Canvas.Restore();
    }

    /// <summary>
    /// The leaves are rooted at 1090 to 1130 and do not follow Up. Their width is .3 of their
    /// length, and later entries overlap earlier ones. The last number of each entry is how much
    /// the shared green is darkened, with 0 for none.
    /// </summary>
    static void Plants(Paper paper)
    {
        var color = Hex("1f5145");
        foreach (var (x, y, length, angle, tone) in new[]
        {
            (-20f, 1090f, 300f, -8f, .3f), (40, 1090, 260, -4, .2f), (130, 1100, 240, 2, .24f), (250, 1110, 230, -22, .16f), (310, 1110, 170, -6, .2f),
            (30, 1110, 260, 26, .08f), (110, 1110, 240, 34, .05f), (190, 1110, 250, 16, .0f), (200, 1120, 230, 46, .06f),
                (300, 1110, 210, 0, .02f), (300, 1120, 200, 32, .0f), (300, 1130, 190, 52, .1f), (90, 1130, 200, 62, .02f),
                (-10, 1120, 240, 44, .0f)
        })
            Leaf(paper, x, y, length, length * .3f, angle, color.Darker(tone));
    }
}
