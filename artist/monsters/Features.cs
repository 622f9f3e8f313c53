/*
 * Draws small pieces that monster drawings have in common onto the Paper a caller passes in, and
 * keeps no state of its own. A method builds its outlines with the helpers of Shapes and derives
 * its tones from the given colours. It then paints from back to front, so the order of the calls
 * decides what covers what. Details that belong on a sheet are drawn in the callback given to Cut,
 * after the sheet's own outline is made. Eye and the private Lid work as a pair, and ShutEye
 * covers an eye drawn earlier at the same centre and radius.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Monsters;

/// <summary>Elements that several monsters share: eyes, cords, tassels, cards, gold.</summary>
static class Features
{
    /// <summary>The look of an eye: the height of its lid (0 open, 1 closed), its tilt in degrees, and how far it looks ahead.</summary>
    public readonly record struct Gaze(float Lid = .36f, float Tilt = 5, float Ahead = .24f, float Down = 0, float Iris = 1)
    {
        /// <summary>Without this constructor <c>new()</c> would set everything to 0, an eye without an iris.</summary>
        public Gaze() : this(.36f) { }
    }

    /// <summary>
    /// Paints from the socket outwards to the lid: socket 1.1 r, ball r, then iris and pupil, and
    /// last the lid at 1.13 r, wide enough to cover the socket's edge. A Lid of 0 or less leaves
    /// the eye without a lid or its shadow.
    /// </summary>
    public static void Eye(Paper paper, float x, float y, float r, SKColor skin, SKColor iris, Gaze gaze)
    {
        using var socket = Disc(x, y, r * 1.1f);
        paper.Lay(socket, skin.Darker(.26f), .5f, 1.4f);
        using var ball = Disc(x, y, r);
        paper.Cut(ball, new Sheet(Hex("fffaef"), Hex("ecdccb")) { Height = 0, Grain = .3f, EdgeWidth = 0 }, () =>
        {
            // The offset is taken before r is scaled, so Ahead and Down count in ball radii
            // whatever the size of the iris. With Ahead .27 and Iris 1.08 the rim reaches .27 +
            // .66 * 1.08 = .98 r, just inside the ball.
            float ix = x + gaze.Ahead * r, iy = y + gaze.Down * r, whole = r;
            r *= gaze.Iris;
            using var rim = Disc(ix, iy, r * .66f);
            paper.Lay(rim, iris.Darker(.6f), .3f, 0);
            using var colour = Disc(ix, iy, r * .57f);
            paper.Lay(colour, iris.Lighter(.08f), iris.Darker(.1f), 0, 1);
            // Fourteen wedges 25.7 degrees apart make 359.8, a full ring. Their bases at .36 r
            // vanish under the pupil of .37 r, which is why the pupil comes later.
            for (var i = 0; i < 14; i++)
            {
                using var ray = Polygon(Polar(ix, iy, r * .36f, i * 25.7f - 9), Polar(ix, iy, r * .53f, i * 25.7f), Polar(ix, iy, r * .36f, i * 25.7f + 9));
                paper.Flat(ray, iris.Lighter(.36f).Fade(.75f));
            }
            using var pupil = Disc(ix, iy, r * .37f);
            paper.Flat(pupil, Hex("1d1220"));
            using var light = Disc(ix + r * .24f, iy - r * .2f, r * .16f);
            paper.Flat(light, Hex("fffdf6"));
            using var small = Disc(ix - r * .24f, iy + r * .26f, r * .085f);
            paper.Flat(small, Hex("fffdf6").Fade(.85f));
            // The callback and the method share the one variable r, so the ball's radius must be
            // back before the early return; otherwise both lids would take the size of the iris.
            r = whole;
            if (gaze.Lid <= 0) return;
            // The lid's shape, .1 r lower and dark, leaves a narrow shadow on the ball once the
            // real lid is painted above it.
            using var strip = Lid(x, y + r * .1f, r, gaze);
            paper.Flat(strip, skin.Darker(.62f).Fade(.9f));
        });
        if (gaze.Lid <= 0) return;
        using var lid = Lid(x, y, r, gaze);
        paper.Lay(lid, skin.Lighter(.05f), skin.Darker(.05f), .5f, 1.6f);
    }

    /// <summary>
    /// Needs the centre and radius of the Eye it closes: its disc of 1.13 r then hides ball, socket
    /// and lid, and only the sagging line shows.
    /// </summary>
    public static void ShutEye(Paper paper, float x, float y, float r, SKColor skin)
    {
        using var lid = Disc(x, y, r * 1.13f);
        paper.Lay(lid, skin.Lighter(.05f), skin.Darker(.06f), .5f, 1.6f);
        using var line = Open((x - r * .86f, y + r * .2f), (x, y + r * .56f), (x + r * .86f, y + r * .2f));
        paper.Line(line, skin.Darker(.62f), r * .13f);
    }

    static SKPath Lid(float x, float y, float r, Gaze gaze)
    {
        // Maps Lid from 0..1 to the height of the lid's lower edge, -1.13 r to 1.13 r from the
        // centre. A Lid of .36 gives -.28 * 1.13 = -.32 r, a little above the middle; .5 cuts
        // straight through it.
        var low = (gaze.Lid * 2 - 1) * r * 1.13f;
        using var disc = Disc(x, y, r * 1.13f);
        // Built around the origin so that the tilt turns about the eye's centre. The sides at 2 r
        // and the top at 3 r stay clear of the disc at every tilt, so only the low edge cuts it.
        using var above = Polygon(new(-2 * r, -3 * r), new(2 * r, -3 * r), new(2 * r, low), new(-2 * r, low)).Placed(x, y, 1, gaze.Tilt);
        return disc.Intersect(above);
    }

    /// <summary>Draws stacked sheets, each smaller and lighter, which make a body look round.</summary>
    public static void Stacked(Paper paper, SKPath shape, SKColor low, SKColor high, int sheets, float step)
    {
        paper.Cut(shape, new Sheet(low.Lighter(.04f), low.Darker(.06f)) { Height = 1 }, () =>
        {
            for (var i = 1; i <= sheets; i++)
            {
                // Each sheet shrinks by one more step but shifts only about .29 step up and left,
                // so it stays within the one below and shows a wider rim at the lower right. With
                // 4 sheets the mix runs .25, .5, .75, 1.
                using var smaller = shape.Grown(-step * i);
                using var moved = smaller.Placed(-step * .16f * i, -step * .24f * i);
                var color = low.Mix(high, i / (float)sheets);
                paper.Lay(moved, color.Lighter(.03f), color.Darker(.05f), .6f, 1.5f);
            }
        });
    }

    /// <summary>Draws a gold rope along a line, with slanting strokes.</summary>
    public static void Cord(Paper paper, string line, float width, SKColor? colour = null)
    {
        var gold = colour ?? Hex("d59a4a");
        var points = ParsePoints(line);
        using var rope = Tube([.. points.Select(point => (point.X, point.Y, width))], true);
        paper.Lay(rope, gold.Lighter(.1f), gold.Darker(.06f), .8f, 1.4f);
        var steps = Sample([.. points.Select(point => (point.X, point.Y, width))]);
        var walked = 0f;
        for (var i = 1; i < steps.Count; i++)
        {
            walked += SKPoint.Distance(steps[i].At, steps[i - 1].At);
            // Strokes fall on sampled points, so .55 of the width is the least gap between them;
            // the distance walked beyond it is dropped.
            if (walked < width * .55f) continue;
            walked = 0;
            var (at, side, _) = steps[i];
            SKPoint along = new(-side.Y, side.X);
            float w = width * .4f, lean = width * .24f;
            using var stroke = Open((at.X - side.X * w - along.X * lean, at.Y - side.Y * w - along.Y * lean),
                (at.X + side.X * w + along.X * lean, at.Y + side.Y * w + along.Y * lean));
            paper.Line(stroke, gold.Darker(.5f).Fade(.75f), MathF.Max(1.4f, width * .13f));
        }
    }

    public static void Tassel(Paper paper, float x, float y, float width, float length, SKColor gold)
    {
        using var skirt = new SKPathBuilder();
        skirt.MoveTo(x - width * .3f, y);
        skirt.LineTo(x + width * .3f, y);
        const int teeth = 7;
        // The top edge ran left to right, so the hem runs back from right to left and the outline
        // doesn't cross itself. Even points reach the full length, odd ones .94 of it.
        for (var i = 0; i <= teeth * 2; i++)
            skirt.LineTo(x + width * (.5f - i / (teeth * 2f)), y + length * (i % 2 == 0 ? 1 : .94f));
        skirt.Close();
        using var hair = skirt.Detach();
        paper.Cut(hair, new Sheet(gold.Lighter(.04f), gold.Darker(.26f)) { Height = .6f, EdgeWidth = 1.2f }, () =>
        {
            for (var i = -3; i <= 3; i++)
            {
                using var line = Open((x + i * width * .09f, y), (x + i * width * .145f, y + length));
                paper.Line(line, gold.Darker(.5f).Fade(.45f), width * .035f);
            }
        });
    }

    /// <summary>Draws a strip of cloth with a torn end and a darker lower half.</summary>
    public static void Torn(Paper paper, float x, float y, float width, float length, float angle, SKColor colour, float wave = .06f)
    {
        // The strip is built along the x axis from its fixed end, so an angle of 0 points right
        // and 90 hangs straight down.
        paper.Canvas.Save();
        paper.Canvas.Translate(x, y);
        paper.Canvas.RotateDegrees(angle);
        float w = width / 2, l = length;
        // Both long edges shift the same way, by 3 * wave of the half width: a wave of .06 moves
        // them .18 up at .35 of the length and .18 down at .7. The strip sways without changing
        // its width there.
        using var strip = Closed(PathPoint.Corner(0, -w * .8f), (l * .35f, -w * (1 + wave * 3)), (l * .7f, -w * (1 - wave * 3)),
            PathPoint.Corner(l, -w * 1.04f), PathPoint.Corner(l * .94f, -w * .6f), PathPoint.Corner(l * 1.02f, -w * .24f),
            PathPoint.Corner(l * .94f, w * .16f), PathPoint.Corner(l * 1.01f, w * .5f), PathPoint.Corner(l * .95f, w * .92f),
                (l * .7f, w * (1 + wave * 3)), (l * .35f, w * (1 - wave * 3)), PathPoint.Corner(0, w * .8f));
        paper.Cut(strip, new Sheet(colour.Lighter(.06f), colour.Darker(.06f)) { Height = .7f, EdgeWidth = 1.4f }, () =>
        {
            using var fold = Closed(PathPoint.Corner(-10, 0), (l * .35f, -w * wave * 2), (l * .7f, w * wave * 2), PathPoint.Corner(l * 1.1f, 0),
                PathPoint.Corner(l * 1.1f, w * 2), PathPoint.Corner(-10, w * 2));
            paper.Flat(fold, colour.Darker(.5f).Fade(.3f));
        });
        paper.Canvas.Restore();
    }

    /// <summary>Draws a branch, a horn or a plume: a tube folded lengthwise, with one half darker.</summary>
    public static void Folded(Paper paper, SKColor colour, bool shadeLeft, params ReadOnlySpan<(float X, float Y, float Width)> line)
    {
        using var whole = Tube(line, true);
        // Sampled out here because a lambda can't capture a span. The line must yield at least one
        // sample, since the shading starts at steps[0].
        var steps = Sample(line);
        paper.Cut(whole, new Sheet(colour.Lighter(.05f), colour.Darker(.04f)) { Height = .8f, EdgeWidth = 1.5f }, () =>
        {
            var sign = shadeLeft ? 1 : -1;
            using var half = new SKPathBuilder();
            half.MoveTo(steps[0].At);
            foreach (var step in steps) half.LineTo(step.At);
            // Returns from tip to root along one side, closing the half that went out along the
            // middle.
            for (var i = steps.Count - 1; i >= 0; i--)
            {
                var (at, side, width) = steps[i];
                half.LineTo(at.X + sign * side.X * width, at.Y + sign * side.Y * width);
            }
            half.Close();
            using var shade = half.Detach();
            paper.Flat(shade, colour.Darker(.6f).Fade(.3f));
        });
    }

    /// <summary>Draws open lines for fingers, seams or smiles, each given as points.</summary>
    public static void Lines(Paper paper, SKColor color, float width, params ReadOnlySpan<string> lines)
    {
        foreach (var line in lines)
        {
            using var path = Open(line);
            paper.Line(path, color, width);
        }
    }
}
