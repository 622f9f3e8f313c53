/*
 * Supplies the pictures from which the dressing table is put together. All yields descriptions
 * with a painting callback each, and the list is walked by the code that writes the sheet. Both
 * backgrounds are made for the same three colours and derive their tones from the colour they are
 * given, so a new colour needs just one more entry. Frame and Board are made for stretching, so
 * their details must stay inside the borders that keep their size.
 */
using SkiaSharp;
using MirelQuorin.Artist.Stages;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The dressing table: the mirror, its background, and the boards with the character's name.</summary>
static class Mirrors
{
    static readonly SKColor wood = Hex("a8743f");

    public static IEnumerable<ThemePicture> All()
    {
        // The border of 72 has to hold the whole corner. The opening starts at 43 and is rounded
        // by 14, so its curve ends at 57 and only straight edges are stretched.
        yield return ThemePicture.Sliced("dressing_mirror", 72, 1.8f, Frame) with { Shaded = false };
        yield return ThemePicture.Fixed("dressing_lamp", 34, 34, .8f, paper =>
        {
            using var bulb = Disc(17, 17, 16);
            paper.Lay(bulb, Hex("fff4d4"), Hex("f6d090"), .8f, 1.6f);
        });
        // The colour's name ends the picture's name, as in glass_red and moonlight_red, and each
        // colour needs both.
        foreach (var (name, color) in new[] { ("red", Hex("a2685e")), ("blue", Hex("51659c")), ("green", Hex("587f66")) })
        {
            yield return Glass(name, color);
            yield return Moonlight(name, color);
        }
        yield return Board("board_cream", 112, 44, Hex("efe4d4"));
        yield return Board("board_wine", 66, 26, Hex("7a3f42"));
        yield return ThemePicture.Fixed("dressing_table", 1160, 190, 1.6f, paper =>
        {
            // The body starts at 20 and the top, drawn after it, ends at 30. This overlap of 10
            // hides the body's upper edge and its rounded corners.
            using var body = Box(0, 20, 1160, 180, 4);
            paper.Lay(body, Hex("6d4540"), Hex("4e3032"), 1.6f, 1.6f);
            using var top = Box(-6, 0, 1172, 30, 8);
            paper.Lay(top, Hex("b8824c"), Hex("94643a"), 1.2f, 1.8f);
        });
        yield return ThemePicture.Fixed("drawer_knob", 28, 28, .9f, paper =>
        {
            using var knob = Disc(14, 14, 13);
            paper.Lay(knob, Hex("f4d59a"), Hex("c58d45"), .9f, 1.6f);
            using var shine = Oval(11, 9, 5, 3.4f);
            paper.Flat(shine, Hex("fff6e0").Fade(.6f));
        });
    }

    static void Frame(Paper paper, float width, float height)
    {
        // The inner shape is taken out of the wood, so what lies behind the mirror shows through.
        // Each inset is subtracted twice from the size, 43 as 86 and 37 as 74, which keeps the
        // frame equally wide on all sides.
        using var outer = Ticket(0, 0, width, height, 24);
        using var inner = Box(43, 43, width - 86, height - 86, 14);
        using var frame = outer.Without(inner);
        paper.Cut(frame, new Sheet(wood, wood.Darker(.08f)) { Height = 1.8f, EdgeFade = 30 });
        using var line = Box(37, 37, width - 74, height - 74, 18);
        paper.Line(line, wood.Darker(.36f), 3);
        using var light = Ticket(7, 7, width - 14, height - 14, 22);
        paper.Line(light, wood.Lighter(.34f).Fade(.6f), 1.6f);
    }

    /// <summary>The background in the mirror: the moon in sheets of the Style's colour.</summary>
    static ThemePicture Glass(string name, SKColor color) => ThemePicture.Fixed("glass_" + name, 612, 862, 0, paper =>
    {
        // Reaches 30 beyond the picture on all sides, so the outer edges of the sheets with their
        // rims and shadows stay out of view.
        var sheet = new SKRect(-30, -30, 642, 892);
        using (var back = Box(0, 0, 612, 862)) paper.Fill(back, color.Lighter(.2f), color.Lighter(.12f));
        using (var moon = Disc(306, 330, 194)) paper.Lay(moon, color.Lighter(.56f), color.Lighter(.44f), 1.6f, 2);
        // The sheets go from back to front. Each opening is larger than the one before, 250, 294
        // and 338 across the first measure, so a strip of every earlier sheet stays visible inside
        // it. In the opposite order the first sheet would cover the others' edges.
        for (var i = 0; i < 3; i++)
        {
            using var hole = Scenery.Opening(sheet, 306, 380 + i * 14, 250 + i * 44, 330 + i * 62, .06f, 17 + i);
            var tone = color.Darker(i * .16f);
            paper.DropShadow(hole, 4, 10, .36f);
            paper.Fill(hole, tone.Lighter(.03f), tone.Darker(.08f));
            paper.Rim(hole, tone.Lighter(.26f), 1.5f);
        }
        // Only the top of this oval is seen: it rises to 872 - 184 = 688, while the picture ends
        // at 862. The pool of light at 722 lies on it and has to come later.
        using (var ground = Oval(306, 872, 460, 184)) paper.Lay(ground, color.Darker(.3f), color.Darker(.46f), 1.8f, 1.8f, .3f);
        paper.LightPool(306, 722, 190, 26, Lighting.Moon, .14f);
        foreach (var (x, y, r) in new[] { (62f, 196f, 11f), (120, 92, 8), (500, 120, 12), (556, 250, 9) })
            Scenery.HangingSpark(paper, x, y, r);
    }) with
    { Margin = default };

    /// <summary>The background of a close-up: a large moon beside the face, and sheets in the Style's colour that fill the window.</summary>
    static ThemePicture Moonlight(string name, SKColor color) => ThemePicture.Fixed("moonlight_" + name, 444, 624, 0, paper =>
    {
        var sheet = new SKRect(-40, -40, 484, 664);
        // The sheets and clouds below are mixed towards this tone, not towards one fixed dark
        // colour, so each keeps a hue of its own Style.
        var night = color.Mix(Hex("1f1a3c"), .34f);
        using (var back = Box(0, 0, 444, 624)) paper.Fill(back, color.Lighter(.16f), color.Lighter(.04f));
        paper.Glow(258, 236, 420, Hex("ffe6b0"), .46f);
        using (var moon = Disc(258, 236, 168)) paper.Lay(moon, Hex("f8e8c0"), Hex("edd198"), 1.8f, 2.2f, .5f);
        // Nothing clips the craters to the moon, so their places must do it. The one that reaches
        // farthest, at 300, 340, ends about 112 + 22 = 134 from the centre, within the radius of
        // 168.
        foreach (var (x, y, r) in new[] { (330f, 170f, 26f), (368, 262, 18), (196, 138, 15), (300, 340, 22) })
        {
            using var crater = Disc(x, y, r);
            paper.Flat(crater, Hex("cfae74").Fade(.36f));
        }
        for (var i = 0; i < 2; i++)
        {
            using var hole = Scenery.Opening(sheet, 236, 286 + i * 10, 214 + i * 46, 300 + i * 58, .07f, 23 + i);
            var tone = color.Mix(night, .4f + i * .5f);
            paper.DropShadow(hole, 5, 11, .42f);
            paper.Fill(hole, tone.Lighter(.04f), tone.Darker(.1f));
            paper.Rim(hole, tone.Lighter(.3f), 1.6f);
        }
        // The lower cloud is nearer and darker, and is drawn second so that it lies over the
        // first.
        foreach (var (y, phase, dark) in new[] { (500f, 1f, .3f), (566, 3, .7f) })
        {
            using var cloud = Scenery.Hill(sheet, y, 20, phase, 4);
            var tone = color.Mix(night, dark);
            paper.Lay(cloud, tone.Lighter(.06f), tone.Darker(.12f), 1.6f, 1.7f, .3f);
        }
        Scenery.HangingSpark(paper, 64, 150, 11);
        Scenery.HangingSpark(paper, 112, 62, 8);
    }) with
    { Margin = default };

    /// <summary>A name board that hangs on a thread. Its width is fixed, its length depends on the name.</summary>
    static ThemePicture Board(string name, float width, float slope, SKColor color)
    {
        // The borders keep 50 + slope at the top and 46 at the bottom, which leaves 60 in the
        // middle to stretch for longer names. For the cream board that is 94 + 60 + 46 = 200.
        var high = 60 + slope + 96;
        return new(name, width, high, paper =>
        {
            using var board = Polygon(new(width / 2, 0), new(width, slope), new(width, high), new(0, high), new(0, slope));
            paper.Cut(board, new Sheet(color, color) { Height = 1.3f, EdgeFade = 40 });
            // The hole for the thread sits at 44 * .56 + 4, about 29, on the cream board. That is
            // inside the upper border, so it stays round at any length.
            using var eye = Disc(width / 2, slope * .56f + 4, 6);
            paper.Flat(eye, Hex("2a1f29").Fade(.8f));
        })
        { Margin = ThemePicture.ShadowMargin(1.3f), Border = new(0, 50 + slope, 0, 46), GrainSize = 32 };
    }
}
