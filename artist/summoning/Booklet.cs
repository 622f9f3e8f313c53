/*
 * Supplies the pictures of a booklet: two pages, a stub and a ribbon for each rarity from 3 to 6,
 * and three windows in the colours of the attributes. All yields one ThemePicture after another
 * and gives each a callback that draws on the Paper it receives. The drawing methods keep no state
 * between calls, and Stub and Ribbon share Stars for their row. The sizes given in All have to
 * match the numbers inside those methods.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The booklet with the possible roles: a list on the left page, details about one of them on the right.</summary>
static class Booklet
{
    const float Wide = 882, High = 1000;

    static readonly SKColor cream = Hex("ece2d5"), thread = Palette.Gold;

    public static IEnumerable<ThemePicture> All()
    {
        yield return ThemePicture.Fixed("book_left", Wide, High, 2.4f, Page);
        // Page draws the left page, with its seam at the right end. Mirroring it about x 441, the
        // middle of the width, puts the seam on the left, so a change to Page reaches both pages.
        yield return ThemePicture.Fixed("book_right", Wide, High, 2.4f, paper => paper.Mirrored(() => Page(paper), Wide / 2));
        (int Stars, string Color)[] stubs = [(3, "7d7384"), (4, "8d6c47"), (5, "b5822f"), (6, "a5383f")];
        foreach (var (stars, color) in stubs)
        {
            yield return ThemePicture.Fixed($"rate_stub_{stars}", 190, 106, .9f, paper => Stub(paper, Hex(color), stars));
            // Each star adds 24 to the width, as in Ribbon: 112 for three stars, 184 for six.
            // Change both together.
            yield return ThemePicture.Fixed($"rate_ribbon_{stars}", 40 + 24 * stars, 44, .6f, paper => Ribbon(paper, Hex(color), stars));
        }
        for (var i = 0; i < 3; i++)
        {
            var color = Palette.Attributes[i].Color;
            yield return ThemePicture.Fixed($"book_window_{i + 1}", 384, 600, .8f, paper => Window(paper, color));
        }
    }

    /// <summary>Draws a page with several sheets at the outer edge and a seam at the inner one.</summary>
    static void Page(Paper paper)
    {
        for (var i = 3; i > 0; i--)
        {
            // The lowest sheet comes first, so that the others overlap it. Its left edge is at
            // -10, the next ones follow at -5 and 0, and each is a little lighter than the one
            // below.
            using var below = Ticket(i * -5 + 5, i * 4 + 4, Wide - 4, High - i * 2 - 4, 22);
            paper.Cut(below, new Sheet(cream.Darker(.05f * i)) { Height = i == 3 ? 2.2f : .4f, EdgeWidth = 1.4f });
        }
        using var sheet = Svg($"M28 0 H{Wide} V{High} H28 A22 22 0 0 0 6 {High - 22} V22 A22 22 0 0 0 28 0 Z");
        paper.Cut(sheet, new Sheet(cream, cream.Darker(.03f)) { Height = .6f, EdgeWidth = 1.6f }, () =>
        {
            using var shade = SKShader.CreateLinearGradient(new(Wide - 70, 0), new(Wide, 0),
                [Hex("4a2c30").Fade(0), Hex("4a2c30").Fade(.34f)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shade };
            paper.Canvas.DrawRect(Wide - 70, 0, 70, High, paint);
        });
        // The line stays open at the seam and runs 13 inside the outer edge: x 19 against 6 for
        // the sheet.
        using var line = Svg($"M{Wide - 22} 13 H40 A22 22 0 0 1 19 34 V{High - 34} A22 22 0 0 1 40 {High - 13} H{Wide - 22}");
        paper.Line(line, thread.Fade(.8f), 1.8f);
        for (var y = 54f; y < High - 60; y += 56)
        {
            using var stitch = Box(Wide - 5, y, 9, 30, 4);
            paper.Lay(stitch, thread, thread.Darker(.2f), .4f, 1);
        }
    }

    static void Stub(Paper paper, SKColor color, int stars)
    {
        // Discs centred on the side edges take half a circle out of each. Their height, 46, is
        // that of the row of holes below, so the notches end the perforated line.
        using (var sheet = Ticket(0, 0, 190, 106, 10))
        using (var left = Disc(0, 46, 8))
        using (var right = Disc(190, 46, 8))
        using (var notched = sheet.Without(left))
        using (var stub = notched.Without(right)) paper.Cut(stub, new Sheet(color) { Height = .9f });
        for (var x = 14f; x < 180; x += 9)
        {
            using var hole = Disc(x, 46, 1.7f);
            paper.Flat(hole, color.Darker(.5f));
        }
        Stars(paper, 95, 25, stars);
    }

    static void Ribbon(Paper paper, SKColor color, int stars)
    {
        using (var sheet = Ticket(0, 0, 40 + 24 * stars, 44, 9)) paper.Cut(sheet, new Sheet(color) { Height = .6f });
        Stars(paper, 20 + 12 * stars, 22, stars);
    }

    static void Stars(Paper paper, float x, float y, int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Offsets are counted from the middle of the row: -24, 0 and 24 for three stars, -36,
            // -12, 12 and 36 for four.
            using var star = Star(x + (i - (count - 1) / 2f) * 24, y + 1, 12.5f, 6, 5);
            paper.Cut(star, new Sheet(Palette.Spark) { Height = .3f, Grain = .3f, EdgeWidth = 1 });
        }
    }

    /// <summary>Draws a small stage in the colour of the role.</summary>
    static void Window(Paper paper, SKColor color)
    {
        var ground = Hex("3a2a3c").Mix(color, .62f);
        using (var frame = Ticket(0, 0, 384, 600, 18)) paper.Cut(frame, new Sheet(Palette.Gold) { Height = .8f });
        using var sheet = Ticket(4, 4, 376, 592, 17);
        paper.Cut(sheet, new Sheet(ground, ground.Darker(.14f)) { Height = 0 }, () =>
        {
            // Radii 236, 188 and 140: the largest disc goes first, and the smaller, lighter ones
            // lie on it.
            for (var i = 0; i < 3; i++)
            {
                using var disc = Wavy(192, 268, 236 - i * 48, 7, 11, i * 13);
                paper.Cut(disc, new Sheet(ground.Lighter(.06f + .08f * i)) { Height = 1.1f, EdgeWidth = 1.4f });
            }
            foreach (var (x, y, r) in new[] { (42f, 128f, 11f), (70, 60, 8), (318, 92, 9), (346, 190, 12) }) Scenery.HangingSpark(paper, x, y, r);
            using (var floor = Box(-4, 486, 400, 130)) paper.Cut(floor, new Sheet(Hex("6a4544"), Hex("4a3036")) { Height = 1, EdgeWidth = 1.4f });
            Theatre.Podium(paper, 192, 522, 300, Hex("8a4f4c"));
            using var strip = Box(-4, 552, 400, 60);
            paper.Cut(strip, new Sheet(Hex("2c2028")) { Height = .6f, EdgeWidth = 1.2f });
        });
    }
}
