/*
 * Draws the house and its places. Draw paints the still background for a picture of 1920 by 1080:
 * a stepped floor at the left, a wall at the right and a gilt post over the joint. All yields the
 * small pictures of seats and theatre boxes in three states each, for which Seat and TheatreBox
 * keep one outline and change colours and parts. PropsRoom uses both, the background as a picture
 * of its own and the small ones in its sheet.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The auditorium, whose seats hold the orbs: rows of seats, and two boxes above them.</summary>
static class Auditorium
{
    static readonly SKColor gilt = Hex("a9773d"), plush = Hex("93323f");

    public static void Draw(Paper paper)
    {
        using (var room = Box(-10, -10, 1940, 1100)) paper.Fill(room, Hex("4b363c"), Hex("32242c"));
        for (var row = 0; row < 4; row++)
        {
            // Each step is filled down to 1100, so the rows must go from back to front, each
            // covering the lower part of the one before. They start from 112, 410, 708 and 1006,
            // and the curve rises by 22 towards the middle, from y + 26 to y + 4.
            var y = 112 + row * 298f;
            using var step = Svg($"M-20 {y + 26} Q610 {y - 18} 1240 {y + 26} V1100 H-20 Z");
            var color = Hex("54404a").Mix(Hex("3b2b35"), row * .25f);
            paper.Lay(step, color, color.Darker(.2f), 1.6f, 2, .3f);
        }
        paper.Glow(610, 300, 760, Hex("ffdca8"), .2f);
        // The wall begins 4 before the steps end and comes after the glow, which it covers. The
        // post from 1222 to 1238 then hides the seam.
        using (var wall = Box(1236, -10, 720, 1100)) paper.Lay(wall, Hex("5d2f38"), Hex("3f2029"), 2, 1.5f);
        // The remainder gives one of eight columns and the whole division one of five rows, from
        // 150 down to 910.
        for (var i = 0; i < 40; i++)
            using (var spark = Spark(1270 + i % 8 * 86, 150 + i / 8 * 190, 11)) paper.Flat(spark, Palette.Gold.Fade(.13f));
        using (var post = Box(1222, -10, 16, 1100)) paper.Lay(post, Palette.Gold, Hex("8f5f2c"), 1.6f, 1.6f);
        Scenery.Vignette(paper, .34f, 0);
    }

    public static IEnumerable<ThemePicture> All()
    {
        yield return Seat("seat", gilt, plush, false);
        yield return Seat("seat_on", Hex("f0c987"), Hex("b63a48"), false);
        yield return Seat("seat_up", gilt.Darker(.3f), Hex("51404a"), true);
        yield return TheatreBox("theatre_box", gilt, false);
        yield return TheatreBox("theatre_box_on", Palette.LightGold, false);
        yield return TheatreBox("theatre_box_closed", gilt.Darker(.1f), true);
    }

    static ThemePicture Seat(string name, SKColor frame, SKColor cloth, bool up) => ThemePicture.Fixed(name, 176, 218, 1.4f, paper =>
    {
        using (var back = Svg("M2 214 V46 Q6 20 40 20 Q88 -18 136 20 Q170 20 174 46 V214 Z"))
            paper.Lay(back, frame.Lighter(.06f), frame.Darker(.2f), 1.4f, 1.8f);
        using (var cushion = Svg("M14 214 V52 Q18 34 48 33 Q88 4 128 33 Q158 34 162 52 V214 Z"))
            paper.Cut(cushion, new Sheet(cloth, cloth.Darker(.26f)) { Height = .4f, Grain = .65f }, () =>
            {
                using var line = new SKPaint { IsAntialias = true, Color = cloth.Darker(.5f).Fade(.5f), StrokeWidth = 1.8f };
                // The starting points run from -180 to 324, far beyond the cushion, because a line
                // at 45 degrees moves 220 sideways on its way down. With fewer of them the lower
                // corners would lack quilting.
                for (var i = -5; i < 10; i++)
                {
                    paper.Canvas.DrawLine(i * 36, 0, i * 36 + 220, 220, line);
                    paper.Canvas.DrawLine(i * 36, 0, i * 36 - 220, 220, line);
                }
            });
        // Folded up, the seat hides the back from 96 to 212, and the sign of 64 sits in its
        // middle, at 88 and 154.
        using var seat = up ? Box(14, 96, 148, 116, 14) : Box(2, 180, 172, 38, 12);
        paper.Lay(seat, cloth.Lighter(.16f), cloth.Lighter(.02f), 1.2f, 1.6f);
        if (up) Icons.Draw(paper, "close", 56, 122, 64, new(Hex("c8b8ac"), Hex("c8b8ac")), .3f);
    });

    /// <summary>A theatre box with its curtains open at both sides, or closed.</summary>
    static ThemePicture TheatreBox(string name, SKColor frame, bool closed) => ThemePicture.Fixed(name, 644, 204, 1.6f, paper =>
    {
        using (var arch = Svg("M12 200 V40 Q14 2 54 2 H590 Q630 2 632 40 V200 Z")) paper.Lay(arch, frame.Lighter(.08f), frame.Darker(.2f), 1.6f, 2);
        using (var dark = Svg("M26 200 V44 Q28 16 60 16 H584 Q616 16 618 44 V200 Z"))
            paper.Cut(dark, new Sheet(Hex("2b2040"), Hex("1f1830")) { Height = 0, EdgeWidth = 0 }, () =>
            {
                paper.Glow(120, 120, 210, Hex("ffdca8"), .2f);
                for (var i = 0; i < (closed ? 16 : 3); i++)
                    foreach (var side in closed ? new[] { 0 } : [0, 1])
                    {
                        // Closed, 16 folds stand 38 apart but are 44 wide at the top and 40 at the
                        // bottom, so no gap opens. Open, three folds at each side leave the middle
                        // free.
                        var x = closed ? 20 + i * 38 : side == 0 ? 20 + i * 15 : 610 - i * 15;
                        using var fold = Polygon(new(x - 4, 10), new(x + (closed ? 40 : 20), 10), new(x + (closed ? 36 : 8), 210), new(x - 4, 210));
                        paper.Lay(fold, i % 2 == 0 ? Hex("8c3440") : Hex("74293a"), .5f, 1.2f);
                    }
                for (var i = 0; i < 7; i++)
                {
                    // Seven swags of 84.6 span the opening from 26 to 618 and cover the upper ends
                    // of the folds, so they come after them.
                    var x = 26 + i * 84.6f;
                    using var swag = Svg($"M{x} 12 H{x + 84.6f} Q{x + 42} 62 {x} 12 Z");
                    paper.Lay(swag, Hex("a03c46"), .8f, 1.3f);
                    paper.Line(swag, Palette.LightGold.Fade(.7f), 2);
                }
            });
        using var sill = Box(0, 184, 644, 24, 6);
        paper.Lay(sill, frame.Lighter(.2f), frame.Darker(.1f), 1.4f, 1.6f);
    });
}
