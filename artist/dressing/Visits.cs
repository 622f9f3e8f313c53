/*
 * Yields the pictures for a visit and draws them with one method each, apart from the three gift
 * tags, which share Tag and differ only in name and colour. All is an iterator, and the drawing
 * sits in callbacks that receive a Paper. Garland relies on Sag to place its flags on the cord,
 * and Table calls Cup for each cup. Within a picture, later shapes cover earlier ones, so the
 * order of the calls matters.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>A visit with presents: bunting, the tea table, and the shelf with its tags.</summary>
static class Visits
{
    static readonly SKColor shelf = Hex("a8743f");

    public static IEnumerable<ThemePicture> All()
    {
        yield return ThemePicture.Fixed("garland", 1920, 130, .8f, Garland) with { Margin = new(0, 0, 0, 12) };
        yield return ThemePicture.Fixed("tea_table", 880, 250, 1.6f, Table);
        yield return ThemePicture.Fixed("gift_shelf", 1000, 650, 1.8f, Shelf);
        yield return Tag("gift_tag", Hex("e2d3bf"));
        yield return Tag("gift_tag_on", Hex("fbe3b0"));
        yield return Tag("gift_tag_off", Hex("8d7c78"));
    }

    static void Garland(Paper paper)
    {
        SKColor[] colors = [Hex("b0474c"), Hex("d9a04c"), Hex("4f7aa8"), Hex("5b8f66")];
        for (var k = 0; k < 3; k++)
        {
            // Three arcs of 640 fill the width of 1920, each starting where the one before ended.
            float x0 = k * 640;
            using var cord = Svg($"M{x0} 16 Q{x0 + 320} 100 {x0 + 640} 16");
            paper.Line(cord, Hex("e8d3b0"), 3);
            for (var i = 0; i < 9; i++)
            {
                // Each flag takes the middle 76 percent of its ninth of the cord, which makes it
                // about 54 wide with gaps of about 17. Its tip hangs 56 below the cord; the
                // lowest, at the middle, reaches 58 + 56 = 114 of 130.
                float a = (i + .12f) / 9, b = (i + .88f) / 9, m = (a + b) / 2;
                using var flag = Polygon(new(x0 + a * 640, Sag(a)), new(x0 + b * 640, Sag(b)), new(x0 + m * 640, Sag(m) + 56));
                // Counting on across cords keeps the colours in turn: the first cord ends with
                // index 8 % 4 = 0 and the second starts with 9 % 4 = 1.
                paper.Lay(flag, colors[(k * 9 + i) % 4], .8f, 1.5f);
            }
        }
    }

    /// <summary>
    /// Gives the cord's height at a share from 0 to 1 of its length. It is the curve from Garland
    /// written out: ends at 16, control point at 100, so 168 = 2 * (100 - 16). At .5 it gives 16 +
    /// 42 = 58. Change both together or the flags leave the cord.
    /// </summary>
    static float Sag(float along) => 16 + 168 * along * (1 - along);

    static void Table(Paper paper)
    {
        using var lace = new SKPathBuilder();
        lace.MoveTo(0, 70);
        lace.LineTo(880, 70);
        lace.LineTo(880, 120);
        // Works from right to left in 11 scallops of 80, ending at x = 0. With a radius of 40
        // across, each arc is exactly half an oval, and clockwise from right to left makes it hang
        // down, to y = 150.
        for (var i = 0; i < 11; i++) lace.ArcTo(new SKPoint(40, 30), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, new(880 - (i + 1) * 80, 120));
        lace.Close();
        // Painted from back to front: the skirt, the lace over it, then the oval top, which hides
        // the straight upper edge of the lace.
        using (var skirt = Box(16, 84, 848, 180)) paper.Lay(skirt, Hex("7f4a44"), Hex("5a3234"), 1.4f, 1.6f);
        using (var cloth = lace.Detach()) paper.Lay(cloth, Hex("ecdcc4"), Hex("d8c2a6"), 1.2f, 1.6f);
        using (var top = Oval(440, 72, 440, 30)) paper.Lay(top, Hex("f2e4cc"), Hex("e4d2b6"), .9f, 1.8f);
        Cup(paper, 176, 72);
        Cup(paper, 640, 78);
        // The third dumpling comes last because it rests on the two others.
        foreach (var (x, y) in new[] { (742f, 60f), (774, 60), (758, 38) })
        {
            using var dumpling = Disc(x, y, 18);
            paper.Lay(dumpling, Hex("fbf4ea"), Hex("e2d4ca"), .6f, 1.3f);
        }
    }

    /// <summary>
    /// The point given is the middle of the saucer; the cup stands on it and its rim is 42 higher.
    /// The handle is drawn before the cup, so that the wall covers its upper end.
    /// </summary>
    static void Cup(Paper paper, float x, float y)
    {
        using var saucer = Oval(x, y, 52, 11);
        paper.Lay(saucer, Hex("d9c0a4"), .7f, 1.3f);
        using var cup = Svg($"M{x - 32} {y - 42} L{x + 32} {y - 42} Q{x + 29} {y - 4} {x} {y - 2} Q{x - 29} {y - 4} {x - 32} {y - 42} Z");
        using var handle = Svg($"M{x + 30} {y - 34} q22 0 14 16 q-6 9 -20 8");
        paper.Line(handle, Hex("d8c6b8"), 6);
        paper.Lay(cup, Hex("f6ece0"), Hex("d8c6b8"), .7f, 1.4f);
        using var tea = Oval(x, y - 42, 31, 6);
        paper.Lay(tea, Hex("b06a3c"), 0, 1.2f);
    }

    /// <summary>Draws three shelf boards. Presents stand on them, their tags hang below.</summary>
    static void Shelf(Paper paper)
    {
        using (var outer = Box(0, 0, 1000, 650, 12)) paper.Lay(outer, shelf, shelf.Darker(.2f), 1.8f, 2);
        using (var back = Box(16, 16, 968, 618, 5))
            paper.Cut(back, new Sheet(Hex("3a2a33"), Hex("2c2029")) { Height = 0, EdgeWidth = 4, Edge = Hex("1c1218") });
        for (var i = 0; i < 3; i++)
        {
            // Boards come every 198, at 166, 364 and 562, and overlap the frame by 2 at each side
            // so no gap shows. Below the last one, 54 remain before the back ends at 634, enough
            // for a tag 44 high.
            using var board = Box(14, 166 + i * 198, 972, 18, 3);
            paper.Lay(board, shelf.Lighter(.06f), shelf.Darker(.14f), 1, 1.6f);
        }
    }

    /// <summary>
    /// Only the width varies, the height is always 44. The upper corners are cut by 8, so a width
    /// has to be more than 16 to leave an upper edge.
    /// </summary>
    static ThemePicture Tag(string name, SKColor color) => ThemePicture.Strip(name, 20, 44, .7f, (paper, width) =>
    {
        using var tag = Polygon(new(8, 0), new(width - 8, 0), new(width, 8), new(width, 44), new(0, 44), new(0, 8));
        paper.Cut(tag, new Sheet(color) { Height = .7f, EdgeWidth = 1.3f });
    }, 64);
}
