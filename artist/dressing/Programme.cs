/*
 * Supplies the pictures for the stage with the characters and for the booklet about them. Shell
 * draws the footlight both unlit and lit, and Board draws the idea board in three colours. The
 * booklet is the one picture with a hole: it is painted in two passes with opposite clips, first
 * all but the window and then the window alone.
 */
using SkiaSharp;
using MirelQuorin.Artist.Stages;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The thirteen characters on their stage, and the booklet with details about each.</summary>
static class Programme
{
    public static IEnumerable<ThemePicture> All()
    {
        // The lit shell below is larger, with a radius of 72 instead of 58, so its picture is
        // larger too and the two can't be swapped without moving them.
        yield return ThemePicture.Fixed("footlight", 126, 72, .8f, paper => Shell(paper, 63, 68, 58, Hex("b98443"), Hex("96652f")));
        yield return ThemePicture.Fixed("footlight_on", 152, 88, 1, paper => Shell(paper, 76, 84, 72, Hex("f6cf86"), Hex("dda54e")));
        yield return ThemePicture.Fixed("podium", 606, 100, 1, paper => Theatre.Podium(paper, 303, 38, 590, Hex("7d4c4c")));
        yield return ThemePicture.Fixed("light_cone", 640, 760, 0, paper => paper.Beam(320, 0, 70, 320, 704, 300, 36, Lighting.Moon, .2f));
        foreach (var (name, color) in new[] { ("red", Hex("8f3f46")), ("blue", Hex("3f5f94")), ("green", Hex("4b7455")) })
            yield return ThemePicture.Fixed("idea_board_" + name, 490, 176, 1.5f, paper => Board(paper, color));
        yield return ThemePicture.Fixed("booklet", 1660, 930, 2.6f, Booklet);
    }

    static void Shell(Paper paper, float x, float y, float r, SKColor one, SKColor two)
    {
        // With y pointing down, 180 to 360 degrees is the upper half, so the pleats open upwards.
        // The foot is drawn later and hides where they end.
        paper.Pleats(x, y, r * .3f, r, 180, 360, 12, one, two, .8f, .08f);
        using var foot = Box(x - r * 1.04f, y - 5, r * 2.08f, 8, 3);
        paper.Lay(foot, one.Lighter(.1f), two, .6f, 1.2f);
    }

    /// <summary>Draws a board on two threads with a disc behind the face.</summary>
    static void Board(Paper paper, SKColor color)
    {
        using var board = Ticket(0, 0, 490, 176, 16);
        paper.Cut(board, new Sheet(color.Lighter(.03f), color.Darker(.14f)) { Height = 1.5f }, () =>
        {
            // The discs go from large and dim to small and bright; the other way round the largest
            // would hide the rest. It reaches x 516 and y 250, beyond the board, so they are drawn
            // inside the cut.
            foreach (var (r, light) in new[] { (150f, .07f), (112, .16f), (78, .28f) })
            {
                using var disc = Disc(366, 100, r);
                paper.Lay(disc, color.Lighter(light), .5f, 1.3f);
            }
        });
        using var rim = Ticket(7, 7, 476, 162, 15);
        paper.Line(rim, color.Lighter(.42f).Fade(.7f), 1.8f);
        foreach (var x in new[] { 66f, 424 })
        {
            using var eye = Disc(x, 17, 5);
            paper.Flat(eye, Hex("17101b").Fade(.8f));
        }
    }

    /// <summary>Draws the booklet. Its left page has a window at 64, 60 with 706 × 808 pixels, through which the picture behind it shows.</summary>
    static void Booklet(Paper paper)
    {
        using var window = Ticket(64, 60, 706, 808, 24);
        paper.Canvas.Save();
        // Keeps the cover, the pages and the shade of the fold out of the window, which stays
        // transparent.
        paper.Canvas.ClipPath(window, SKClipOperation.Difference, true);
        using (var cover = Box(0, 0, 1660, 930, 14)) paper.Lay(cover, Hex("7a3a42"), Hex("57272f"), 2.6f, 2);
        foreach (var right in new[] { false, true })
        {
            // The lowest page comes first. Each sticks out 5 farther than the one above it, to x
            // 14 on the left and 1646 on the right, while all meet at the fold at 830.
            for (var i = 2; i >= 0; i--)
            {
                using var page = right ? Box(830, 16 + i, 806 + i * 5, 898, 4) : Box(24 - i * 5, 16 + i, 806 + i * 5, 898, 4);
                paper.Lay(page, Hex("efe5d8").Darker(i * .06f), Hex("e4d8c8").Darker(i * .06f), .4f, 1.2f);
            }
        }
        // The shade is centred on the fold and fades out at 740 and 920. Its ends use the same
        // colour with no opacity, so only the strength changes.
        using var shade = SKShader.CreateLinearGradient(new(740, 0), new(920, 0),
            [Hex("5a3a30").Fade(0), Hex("5a3a30").Fade(.34f), Hex("5a3a30").Fade(0)], [0, .5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade, IsDither = true };
        paper.Canvas.DrawRect(740, 16, 180, 898, paint);
        paper.Canvas.Restore();

        // The shadow of the page on the picture behind it.
        paper.Canvas.Save();
        // A new clip can only narrow the current one. Without the Restore above, nothing would be
        // left of the window and the shadow would vanish.
        paper.Canvas.ClipPath(window, SKClipOperation.Intersect, true);
        using var around = Box(0, 0, 830, 930).Without(window);
        paper.DropShadow(around, 5, 7, .5f);
        paper.Canvas.Restore();
        // Drawn without a clip, because the line lies half inside and half outside the window's
        // edge.
        paper.Line(window, Palette.Gold, 4);
    }
}
