/*
 * Produces the pictures for the props room, the trunk and the house. All yields one work for each
 * of the three backgrounds, then a last one that writes the small pictures of Tools, Trunk and
 * Auditorium into a single sheet. The backgrounds are drawn only when the callback of their work
 * receives a folder. Wall paints the background of the room itself, and Tools lists what lies in
 * it, with Label for the four kinds of shelf label.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The props room: shelves for the equipment, the table on which it is altered, and the tools.</summary>
static class PropsRoom
{
    public static IEnumerable<Work> All()
    {
        foreach (var (name, draw) in new (string, Action<Paper>)[] { ("props_wall", Wall), ("trunk", Trunk.Open), ("house", Auditorium.Draw) })
            yield return new($"props/{name}", folder =>
            {
                using var picture = Bitmaps.Draw(1920, 1080, draw);
                picture.SaveJpeg($"{folder}/files/40/style/{name}.png");
            });
        yield return new("props/tools", folder => SheetWork.Write($"{folder}/ui/props.aba", [.. Tools(), .. Trunk.All(), .. Auditorium.All()]));
    }

    static void Wall(Paper paper)
    {
        // Thirteen planks cover the width, the last one from 1776 to 1924.
        for (var x = 0f; x < 1920; x += 148)
        {
            using var plank = Box(x, -10, 148, 1100);
            // The remainder goes 0, 1, 2, 3, 4 from plank to plank, since 148 * 7 = 1036 leaves 1
            // when divided by 5. The shares of the second colour are thus 0, .2, .4, .6 and .8,
            // then begin again, and the wall looks the same on each run. As x is a float, the last
            // division keeps its fraction.
            var color = Hex("46344a").Mix(Hex("3c2c42"), (x * 7 % 5) / 5);
            paper.Lay(plank, color, color.Darker(.26f), .5f, 1.3f, .12f);
        }
        paper.Glow(640, 380, 900, Hex("ffdca8"), .14f);
        Scenery.Vignette(paper, .4f, 0);
    }

    static IEnumerable<ThemePicture> Tools()
    {
        // Cells side by side look like one long board.
        yield return new ThemePicture("shelf_part", 256, 42, paper =>
        {
            var wood = Hex("835547");
            // Both boards run from -40 to 296 in a cell of 256, so their side edges fall outside
            // it and draw no seam between neighbours.
            using (var top = Box(-40, 0, 336, 14)) paper.Cut(top, new Sheet(wood.Lighter(.12f)) { Height = 1, EdgeWidth = 1.2f });
            using var front = Box(-40, 14, 336, 26);
            paper.Cut(front, new Sheet(wood, wood.Darker(.22f)) { Height = 1.2f, EdgeWidth = 1.4f });
        })
        { Margin = new(0, 0, 0, 12), GrainSize = 256 };
        yield return Label("shelf_label", Hex("efe5d8"), null);
        yield return Label("shelf_label_on", Palette.LightGold, null);
        yield return Label("shelf_label_night", Hex("2c2028"), null);
        yield return Label("shelf_label_night_on", Hex("2c2028"), Palette.LightGold);
        yield return ThemePicture.Sliced("mat", 46, 2, (paper, width, height) =>
        {
            var green = Hex("35604f");
            using (var sheet = Box(0, 0, width, height, 22)) paper.Cut(sheet, Buttons.Flat(green, 2, 46, .3f));
            using var lines = new SKPaint { Color = green.Lighter(.5f).Fade(.16f), StrokeWidth = 1.4f };
            // Lines stand at 46, 110, 174 and so on while they fit. They stop 14 from the edges,
            // just inside the rim, which lies at 12.
            for (var at = 46f; at < width; at += 64) paper.Canvas.DrawLine(at, 14, at, height - 14, lines);
            for (var at = 46f; at < height; at += 64) paper.Canvas.DrawLine(14, at, width - 14, at, lines);
            using var rim = Box(12, 12, width - 24, height - 24, 14);
            paper.Line(rim, green.Lighter(.6f).Fade(.4f), 1.6f);
        }, 128);
        yield return ThemePicture.Fixed("ruler", 470, 46, .5f, paper =>
        {
            using (var tape = Box(0, 0, 470, 46, 3)) paper.Cut(tape, new Sheet(Hex("f0dfbc")) { Height = .5f, Grain = .4f });
            using (var seam = Box(0, 39, 470, 7)) paper.Flat(seam, Hex("b0474a"));
            using var tick = new SKPaint { Color = Hex("4a3430"), StrokeWidth = 2 };
            // Ticks are 10 apart, from 10 to 460, with none at the ends of the tape. Tens are
            // tested before fives, because a multiple of ten is also one of five and would
            // otherwise get a length of 14 instead of 18.
            for (var i = 1; i < 47; i++) paper.Canvas.DrawLine(i * 10, 0, i * 10, i % 10 == 0 ? 18 : i % 5 == 0 ? 14 : 9, tick);
            for (var i = 1; i < 5; i++) Letters.Write(paper.Canvas, $"{i * 10}", i * 94, 36, 18, Hex("b0474a"), "ExtraBold", .5f);
        });
        yield return ThemePicture.Fixed("ruler_case", 162, 176, 1.6f, paper =>
        {
            // The mouth goes first, so that the round case covers its inner end.
            using (var mouth = Box(138, 110, 32, 56, 4)) paper.Lay(mouth, Hex("a8474c"), Hex("7c3038"), 1, 1.4f);
            using (var rim = Disc(81, 81, 81)) paper.Lay(rim, Hex("b04a4e"), Hex("86343c"), 1.6f, 2);
            using (var ring = Disc(81, 81, 64)) paper.Lay(ring, Palette.LightGold, Palette.Gold, .5f, 1.4f);
            using var face = Disc(81, 81, 57);
            paper.Lay(face, Hex("33262f"), Hex("241a22"), 0, 1.6f);
        });
        yield return ThemePicture.Fixed("moon", 240, 240, 0, paper => Scenery.Moon(paper, 120, 120, 118));
        yield return new("moon_shade", 256, 256, paper =>
        {
            using var shade = Disc(128, 128, 126);
            paper.Flat(shade, Hex("231a38"));
        });
    }

    /// <summary>A label that hangs from the edge of a shelf.</summary>
    static ThemePicture Label(string name, SKColor color, SKColor? line) => ThemePicture.Strip(name, 18, 58, .8f, (paper, width) =>
    {
        using (var sheet = Polygon(new(14, 0), new(width - 14, 0), new(width, 14), new(width, 58), new(0, 58), new(0, 14)))
            paper.Cut(sheet, new Sheet(color) { Height = .8f, Grain = .4f, EdgeWidth = 1.4f });
        if (line is not { } gold) return;
        // The line is 3 wide, so its path lies 1.5 inside the label and its outer side just meets
        // the straight edges.
        using var inner = Polygon(new(15, 1.5f), new(width - 15, 1.5f), new(width - 1.5f, 15), new(width - 1.5f, 56.5f), new(1.5f, 56.5f), new(1.5f, 15));
        paper.Line(inner, gold, 3);
    }, 96);
}
