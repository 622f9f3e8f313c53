/*
 * Turns short lines of text into locks and draws them as paper sheets, along with the highlight on
 * the crown. Swelling makes a walk from the points: a list of positions, each with a sideways
 * direction and a width. Lock draws a walk as a strip with a crease and, if wanted, a shine.
 * Fringe first bends the walk onto the skull with OnCrown and rounds it with Smoothed, while Locks
 * draws it as it comes.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Hair made of locks: each widens from its root and ends in a sharp tip. Same origin as the face.</summary>
static partial class Hair
{
    /// <summary>Draws one lock: its greatest width and the points of its centre line from root to tip.</summary>
    public static void Lock(this Paper paper, SKColor color, float width, string line, float height = .45f, bool shine = false,
        float fullest = .42f) =>
        Lock(paper, color, Swelling(width, line, fullest), height, shine);

    static void Lock(Paper paper, SKColor color, List<(SKPoint At, SKPoint Side, float Width)> walk, float height, bool shine) =>
        paper.Sheet(Shapes.Strip(walk, true), color, () =>
        {
            paper.Line(Along(walk, .34f, .84f, .1f), color.Darker(.28f), 1.15f);
            if (!shine) return;
            // GetRange copies the entries, so the shine can be reshaped without changing the lock.
            // It starts an eighth of the way along and covers half of the samples.
            var strip = walk.GetRange(walk.Count / 8, walk.Count / 2);
            for (var i = 0; i < strip.Count; i++)
            {
                var (at, side, full) = strip[i];
                // Shifts the shine sideways by .26 of the lock's width. The sine brings its own
                // width to zero at both ends.
                strip[i] = (new(at.X + side.X * full * .26f, at.Y + side.Y * full * .26f), side, full * .17f * MathF.Sin(MathF.PI * i / (strip.Count - 1)));
            }
            paper.Flat(Shapes.Strip(strip), color.Lighter(.34f));
        }, height, .1f);

    /// <summary>Draws several locks, one per line: tone (.03 lighter, -.05 darker), width, then the points.</summary>
    public static void Locks(this Paper paper, SKColor color, string locks, float height = .45f, bool shine = false, float fullest = .42f)
    {
        foreach (var (shade, walk) in Read(color, locks, fullest)) Lock(paper, shade, walk, height, shine);
    }

    /// <summary>Draws locks that follow the curve of the crown.</summary>
    public static void Fringe(this Paper paper, SKColor color, string locks)
    {
        foreach (var (shade, walk) in Read(color, locks, .42f))
        {
            // Passing half the width keeps the lock's edge on the skull, not just its centre line.
            // The sideways directions are out of date after this, until Smoothed renews them.
            for (var i = 0; i < walk.Count; i++) walk[i] = (OnCrown(walk[i].At, walk[i].Width / 2), walk[i].Side, walk[i].Width);
            Lock(paper, shade, Smoothed(walk), .45f, false);
        }
    }

    // Removes the corner where a lock leaves the crown.
    static List<(SKPoint At, SKPoint Side, float Width)> Smoothed(List<(SKPoint At, SKPoint Side, float Width)> walk)
    {
        // Each round moves a point to a quarter of each neighbour plus half of itself: heights 0,
        // 8, 0 give 4 in the middle. Root and tip stay where they are.
        for (var round = 0; round < 14; round++)
        {
            var before = walk[0].At;
            for (var i = 1; i < walk.Count - 1; i++)
            {
                var (at, side, width) = walk[i];
                var next = walk[i + 1].At;
                walk[i] = (new((before.X + 2 * at.X + next.X) / 4, (before.Y + 2 * at.Y + next.Y) / 4), side, width);
                // Keeps the position from before this round, so that the next point isn't averaged
                // with one already moved.
                before = at;
            }
        }
        for (var i = 1; i < walk.Count - 1; i++)
        {
            // The line between the two neighbours gives the direction, and a quarter turn of it
            // the side. The lower limit on the length prevents a division by zero where the
            // neighbours coincide.
            var direction = walk[i + 1].At - walk[i - 1].At;
            var length = MathF.Max(direction.Length, .001f);
            walk[i] = (walk[i].At, new(direction.Y / length, -direction.X / length), walk[i].Width);
        }
        return walk;
    }

    // Moves a point back onto the skull. Below the temples hair may stand off.
    static SKPoint OnCrown(SKPoint at, float half)
    {
        const float x = 13, y = -62;
        float dx = at.X - x, dy = at.Y - y, wide = 116 - half;
        // Below the centre only x is limited, and the limit grows by .9 for each unit down. With
        // half = 10 and dy = 20 it is 106 + 18 = 124.
        if (dy >= 0) return new SKPoint(x + Math.Clamp(dx, -wide - dy * .9f, wide + dy * .9f), at.Y);
        // Above 1 the point lies outside the ellipse, and dividing by this value puts it on the
        // edge. With half = 16, the point 13,-276 gives 214 / 107 = 2 and lands on 13,-169.
        var far = MathF.Sqrt(dx * dx / (wide * wide) + dy * dy / ((123 - half) * (123 - half)));
        return far <= 1 ? at : new SKPoint(x + dx / far, y + dy / far);
    }

    static IEnumerable<(SKColor, List<(SKPoint At, SKPoint Side, float Width)>)> Read(SKColor color, string locks, float fullest)
    {
        foreach (var line in locks.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            // The limit of three keeps the points together in the last part, spaces included.
            var parts = line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries);
            var tone = float.Parse(parts[0]);
            yield return (tone < 0 ? color.Darker(-tone) : color.Lighter(tone), Swelling(float.Parse(parts[1]), parts[2], fullest));
        }
    }

    /// <summary>Draws the highlight on the crown: a toothed band with one gap.</summary>
    public static void Shine(this Paper paper, SKColor color, float x = 12, float y = -34, float rx = 102, float ry = 98, float strength = .24f)
    {
        var light = color.Lighter(.5f).Fade(strength + .12f);
        paper.Flat(ShineBand(x, y, rx, ry, 200, 274), light);
        paper.Flat(ShineBand(x, y, rx, ry, 285, 318), light);
    }

    /// <summary>
    /// Goes along the outer edge from one angle to the other and comes back along the teeth. Angles
    /// are in degrees with y pointing down, so 270 is the top of the head.
    /// </summary>
    static SKPath ShineBand(float x, float y, float rx, float ry, float from, float to)
    {
        SKPoint At(float angle, float inwards)
        {
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            return new(x + (rx - inwards) * cos, y + (ry - inwards) * sin);
        }
        using var path = new SKPathBuilder();
        // Rounds down to whole teeth: 13 for the band from 200 to 274, and 6 for the one from 285
        // to 318.
        var teeth = (int)((to - from) / 5.4f);
        path.MoveTo(At(from, 4));
        for (var i = 1; i <= teeth; i++) path.LineTo(At(from + (to - from) * i / teeth, i % 3 == 0 ? 1 : -2));
        for (var i = teeth; i > 0; i--)
        {
            // The last factor shortens the three teeth at either end to 1/3, 2/3 and full depth,
            // so the band thins out.
            float a = from + (to - from) * i / teeth, b = from + (to - from) * (i - 1) / teeth, ends = MathF.Min(1, MathF.Min(i, teeth - i + 1) / 3f);
            path.LineTo(At(a - (a - b) * .3f, (i % 2 == 0 ? 18 : 14) * ends + 4));
            path.QuadTo(At((a + b) / 2, 4), At(b, 8));
        }
        path.Close();
        return path.Detach();
    }

    static List<(SKPoint At, SKPoint Side, float Width)> Swelling(float width, string line, float fullest)
    {
        var points = Shapes.ParsePoints(line);
        var walk = Shapes.Sample([.. points.Select(point => (point.X, point.Y, 1f))]);
        float all = 0, gone = 0;
        for (var i = 1; i < walk.Count; i++) all += SKPoint.Distance(walk[i - 1].At, walk[i].At);
        for (var i = 0; i < walk.Count; i++)
        {
            if (i > 0) gone += SKPoint.Distance(walk[i - 1].At, walk[i].At);
            // Measures by length, not by sample number, so the widest place doesn't depend on how
            // the samples are spaced.
            var t = gone / all;
            var u = t < fullest ? 1 - t / fullest : (t - fullest) / (1 - fullest);
            // The width starts at .38 of the full one, reaches it at fullest and falls to zero at
            // the tip. For width 20 that is 7.6 at the root and 20 at .42 of the length.
            walk[i] = (walk[i].At, walk[i].Side, width * (t < fullest ? 1 - .62f * u * u : 1 - MathF.Pow(u, 1.55f)));
        }
        return walk;
    }

    static SKPath Along(List<(SKPoint At, SKPoint Side, float Width)> walk, float from, float to, float side)
    {
        using var path = new SKPathBuilder();
        var begun = false;
        for (var i = (int)(walk.Count * from); i < walk.Count * to; i++)
        {
            // The side is a fraction of the local width, so the line moves closer to the centre as
            // the lock narrows.
            var at = new SKPoint(walk[i].At.X + walk[i].Side.X * walk[i].Width * side, walk[i].At.Y
                + walk[i].Side.Y * walk[i].Width * side);
            if (begun) path.LineTo(at);
            else path.MoveTo(at);
            begun = true;
        }
        return path.Detach();
    }
}
