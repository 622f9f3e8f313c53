/*
 * Paints the trunk screen in two ways. Open draws the whole backdrop straight onto the paper it is
 * given: a dark room, two lined halves, and the hinges that join them. All instead yields named
 * pictures one by one, each holding a drawing action, for the loose parts laid on that backdrop:
 * pocket, tags, balance and heaps of coins. Half, Coins and Tag each draw one shape from a few
 * parameters, so a change in them alters every picture built on them. The three static colours tie
 * the parts together, and within a picture later calls cover earlier ones.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>An open travelling trunk with pockets at the left. In its lid there is a balance for payments.</summary>
static class Trunk
{
    static readonly SKColor leather = Hex("94583f"), brass = Hex("e6b25e"), cloth = Hex("6d3a42");

    public static void Open(Paper paper)
    {
        using (var room = Box(-10, -10, 1940, 1100)) paper.Fill(room, Hex("33263a"), Hex("1d1622"));
        Half(paper, 22, 128, 1198, 938, Hex("46324f"), true);
        Half(paper, 1232, 128, 666, 938, Hex("342631"), false);
        // The left half ends at 22 + 1198 = 1220 and the right one begins at 1232. A hinge covers
        // 1216 to 1236, so it laps 4 over each rim and must be drawn after both.
        foreach (var y in new[] { 328f, 864 })
        {
            using var hinge = Box(1216, y - 36, 20, 72, 9);
            paper.Lay(hinge, brass.Lighter(.3f), brass.Darker(.1f), 1, 1.4f);
        }
        Scenery.Vignette(paper, .34f, 0);
    }

    /// <summary>
    /// Works inwards from the rim: the seam lies 13 inside it and the lining 32 at the sides and 30
    /// above and below. The brass corners come last because they cover the rim and the ends of the
    /// seam.
    /// </summary>
    static void Half(Paper paper, float x, float y, float width, float height, SKColor lining, bool quilted)
    {
        using (var rim = Box(x, y, width, height, 12)) paper.Lay(rim, leather.Lighter(.08f), leather.Darker(.2f), 2.4f, 2);
        using (var seam = Box(x + 13, y + 13, width - 26, height - 26, 8))
        using (var sewn = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.6f,
            Color = Hex("f0d3a4").Fade(.7f), PathEffect = SKPathEffect.CreateDash([12, 8], 0),
        }) paper.Canvas.DrawPath(seam, sewn);
        using (var inside = Box(x + 32, y + 30, width - 64, height - 60, 6))
            paper.Cut(inside, new Sheet(lining.Lighter(.03f), lining.Darker(.3f)) { Height = 0, EdgeWidth = 2, Edge = lining.Darker(.6f) }, () =>
            {
                if (!quilted) return;
                using var line = new SKPaint { IsAntialias = true, Color = lining.Lighter(.4f).Fade(.16f), StrokeWidth = 1.6f };
                // The diagonals fall by the full height and move sideways as far, so they start
                // one height before the left edge and go on to one height past the right edge.
                // Otherwise two corners of the lining would stay bare. They overshoot the lining
                // and count on Cut to confine them.
                for (var at = -height; at < width + height; at += 74)
                {
                    paper.Canvas.DrawLine(x + at, y, x + at + height, y + height, line);
                    paper.Canvas.DrawLine(x + at, y, x + at - height, y + height, line);
                }
            });
        foreach (var (right, low) in new[] { (false, false), (true, false), (false, true), (true, true) })
        {
            paper.Canvas.Save();
            // The origin moves to the corner first and is mirrored there afterwards, so one
            // drawing serves all four corners. For the lower right corner of the left half the
            // origin is 1220, 1066, and the nail at 12, 12 lands on 1208, 1054.
            paper.Canvas.Translate(right ? x + width : x, low ? y + height : y);
            paper.Canvas.Scale(right ? -1 : 1, low ? -1 : 1);
            using (var corner = Svg("M-4 4 Q-4 -4 4 -4 H60 Q52 30 26 34 Q30 54 -4 60 Z")) paper.Lay(corner, brass.Lighter(.1f), brass.Darker(.24f), 1, 1.5f);
            foreach (var (px, py) in new[] { (12f, 12f), (42, 8), (8, 42) })
                using (var nail = Disc(px, py, 3.6f)) paper.Flat(nail, brass.Lighter(.5f));
            paper.Canvas.Restore();
        }
    }

    public static IEnumerable<ThemePicture> All()
    {
        yield return ThemePicture.Fixed("trunk_pocket", 283, 80, 1.2f, paper =>
        {
            // The middle of the curve lies at 8 / 4 - 8 / 2 + 8 / 4 = 0, so the edge just touches
            // the top of the picture. The seam below uses the same bend, 11 lower.
            using (var shape = Svg("M0 8 Q141 -8 283 8 V80 H0 Z"))
                paper.Cut(shape, new Sheet(cloth.Lighter(.05f), cloth.Darker(.12f)) { Height = 1.2f, Grain = .65f });
            using var sewn = new SKPaint
            {
                IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2,
                Color = Hex("f0d3a4").Fade(.6f), PathEffect = SKPathEffect.CreateDash([9, 6], 0),
            };
            using (var top = Svg("M4 19 Q141 3 279 19")) paper.Canvas.DrawPath(top, sewn);
            paper.Canvas.DrawLine(281, 12, 281, 78, sewn);
        });
        yield return Tag("trunk_tag", Palette.Cream, Palette.Gold);
        yield return Tag("trunk_tag_on", Hex("a0303a"), Palette.LightGold);
        yield return ThemePicture.Fixed("balance_post", 152, 270, 1, paper =>
        {
            using (var foot = Svg("M2 270 Q10 240 52 240 H100 Q142 240 150 270 Z")) paper.Lay(foot, brass, brass.Darker(.3f), 1, 1.6f);
            // The post ends at 244, 4 below the top of the foot, and is drawn after it so that no
            // gap shows between them.
            using (var post = Polygon(new(68, 20), new(84, 20), new(88, 244), new(64, 244))) paper.Lay(post, brass.Lighter(.1f), brass.Darker(.26f), 1, 1.5f);
        });
        yield return ThemePicture.Fixed("balance_beam", 300, 48, 1, paper =>
        {
            using (var beam = Svg("M8 26 Q150 10 292 26 V38 Q150 24 8 38 Z")) paper.Lay(beam, brass.Lighter(.14f), brass.Darker(.2f), 1, 1.5f);
            using (var knob = Disc(150, 24, 24)) paper.Lay(knob, Hex("fbeccb"), Hex("e8cd98"), 1, 1.6f);
            using var spark = Spark(150, 24, 14);
            paper.Flat(spark, Hex("a8682e"));
        });
        yield return ThemePicture.Fixed("balance_pan", 204, 216, 1, paper =>
        {
            using var thread = new SKPaint { IsAntialias = true, Color = Hex("f0d9ae").Fade(.85f), StrokeWidth = 2.6f };
            // Both threads start at the middle of the upper edge, 102 of 204, which is the point
            // the pan hangs from.
            paper.Canvas.DrawLine(102, 0, 14, 176, thread);
            paper.Canvas.DrawLine(102, 0, 190, 176, thread);
            using var pan = Svg("M2 174 H202 Q188 216 102 216 Q16 216 2 174 Z");
            paper.Lay(pan, brass.Lighter(.1f), brass.Darker(.28f), 1.2f, 1.8f);
        });
        yield return Coins("trunk_coins_1", 2, 3, 1);
        yield return Coins("trunk_coins_2", 3, 7, 5, 2);
        yield return Coins("trunk_coins_3", 4, 8, 11, 7, 3);
    }

    /// <summary>
    /// Each number in heaps is the count of coins in one pile, from left to right.
    /// </summary>
    static ThemePicture Coins(string name, params int[] heaps) => ThemePicture.Fixed(name, 170, 110, .8f, paper =>
    {
        // Five heaps need the narrower step: their centres run from 27 to 143, and with 22 to each
        // side they fill 5 to 165 of the 170 pixels. A step of 34 would begin at -5.
        var step = heaps.Length == 5 ? 29 : 34f;
        // Neighbouring coins overlap, as they are 44 wide and at most 34 apart. Drawing the
        // tallest heap first puts the lower ones in front: 2, 3, 1 is drawn as 3, 2, 1.
        foreach (var i in Enumerable.Range(0, heaps.Length).OrderBy(i => -heaps[i]))
            for (var coin = 0; coin < heaps[i]; coin++)
            {
                // The eleventh coin lies at 99 - 84 = 15 and reaches up to 6. A twelfth would pass
                // the top of the picture, so 11 is the highest count that fits.
                using var disc = Coin(85 + (i - (heaps.Length - 1) / 2f) * step, 99 - coin * 8.4f);
                paper.Lay(disc, brass.Lighter(.16f), brass.Darker(.2f), .4f, 1.2f);
            }
    });

    /// <summary>
    /// The ellipse is made of two half arcs, since an SVG arc that ends where it starts draws
    /// nothing.
    /// </summary>
    static SKPath Coin(float x, float y) => Svg($"M{x - 22} {y} A22 9 0 0 1 {x + 22} {y} A22 9 0 0 1 {x - 22} {y} Z");

    static ThemePicture Tag(string name, SKColor color, SKColor line) => ThemePicture.Fixed(name, 212, 82, 1, paper =>
    {
        using (var sheet = Polygon(new(26, 0), new(186, 0), new(212, 22), new(212, 82), new(0, 82), new(0, 22)))
            paper.Cut(sheet, new Sheet(color) { Height = 1 });
        using (var inner = Polygon(new(28, 7), new(184, 7), new(205, 25), new(205, 75), new(7, 75), new(7, 25))) paper.Line(inner, line.Fade(.7f), 1.7f);
        using (var eye = Disc(106, 15, 9)) paper.Lay(eye, brass, brass.Darker(.2f), .3f, 1);
        // The hole is a dark disc painted on the eye, not an opening in the tag.
        using var hole = Disc(106, 15, 4.5f);
        paper.Flat(hole, Hex("2c2028"));
    });
}
