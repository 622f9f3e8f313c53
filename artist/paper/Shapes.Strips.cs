using SkiaSharp;

namespace MirelQuorin.Artist;

// Long shapes: strips round a centre line, leaves, fans.
public static partial class Shapes
{
    /// <summary>Returns a strip round a smooth line with a width at each point: for limbs, locks, branches and cords. Width 0 makes a tip.</summary>
    public static SKPath Tube(params ReadOnlySpan<(float X, float Y, float Width)> line) => Tube(line, false);

    /// <summary>Parses "10,20,8 30,40,12 …": x, y and width of each point.</summary>
    public static SKPath Tube(string line, bool round = false) => Tube([.. line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
        .Select(word => word.Split(',')).Select(parts => (float.Parse(parts[0]), float.Parse(parts[1]), float.Parse(parts[2])))], round);

    public static SKPath Tube(ReadOnlySpan<(float X, float Y, float Width)> line, bool round) => Strip(Sample(line), round, round);

    /// <summary>Returns a strip along points that each have a direction to their left side and a width.</summary>
    public static SKPath Strip(List<(SKPoint At, SKPoint Side, float Width)> middle, bool roundStart = false, bool roundEnd = false)
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i < middle.Count; i++)
        {
            var (at, side, width) = middle[i];
            if (i == 0) path.MoveTo(at.X + side.X * width / 2, at.Y + side.Y * width / 2);
            else path.LineTo(at.X + side.X * width / 2, at.Y + side.Y * width / 2);
        }
        if (roundEnd) Cap(path, middle[^1], 1);
        for (var i = middle.Count - 1; i >= 0; i--)
        {
            var (at, side, width) = middle[i];
            path.LineTo(at.X - side.X * width / 2, at.Y - side.Y * width / 2);
        }
        if (roundStart) Cap(path, middle[0], -1);
        path.Close();
        return path.Detach();
    }

    static void Cap(SKPathBuilder path, (SKPoint At, SKPoint Side, float Width) end, float sign)
    {
        var r = end.Width / 2;
        for (var i = 1; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 8);
            float x = end.Side.X * cos - end.Side.Y * sin, y = end.Side.Y * cos + end.Side.X * sin;
            path.LineTo(end.At.X + sign * x * r, end.At.Y + sign * y * r);
        }
    }

    /// <summary>
    /// Returns points every few units along the smooth line, each with the direction to its left
    /// side and its width. The width changes evenly from point to point.
    /// </summary>
    public static List<(SKPoint At, SKPoint Side, float Width)> Sample(ReadOnlySpan<(float X, float Y, float Width)> line)
    {
        var points = new PathPoint[line.Length];
        for (var i = 0; i < points.Length; i++) points[i] = new PathPoint(line[i].X, line[i].Y);
        var steps = new List<(SKPoint, SKPoint, float)>();
        for (var i = 0; i + 1 < points.Length; i++)
        {
            SKPoint a = points[i].Point, b = points[i + 1].Point;
            var length = SKPoint.Distance(a, b);
            if (length < .001f) continue;
            SKPoint leave = Tangent(points, i, false), arrive = Tangent(points, i + 1, false);
            var c1 = new SKPoint(a.X + leave.X * length * .36f, a.Y + leave.Y * length * .36f);
            var c2 = new SKPoint(b.X - arrive.X * length * .36f, b.Y - arrive.Y * length * .36f);
            var count = Math.Clamp((int)(length / 5), 4, 40);
            for (var k = steps.Count == 0 ? 0 : 1; k <= count; k++)
            {
                // Not exactly at the ends, where a handle of length 0 has no direction.
                float t = (float)k / count, s = Math.Clamp(t, .001f, .999f), r = 1 - s;
                var at = Bezier(a, c1, c2, b, t);
                var along = new SKPoint(
                    r * r * (c1.X - a.X) + 2 * r * s * (c2.X - c1.X) + s * s * (b.X - c2.X),
                    r * r * (c1.Y - a.Y) + 2 * r * s * (c2.Y - c1.Y) + s * s * (b.Y - c2.Y));
                var size = MathF.Max(along.Length, 1e-6f);
                steps.Add((at, new SKPoint(along.Y / size, -along.X / size), WidthAt(line, i, t)));
            }
        }
        return steps;
    }

    static SKPoint Bezier(SKPoint a, SKPoint b, SKPoint c, SKPoint d, float t)
    {
        var r = 1 - t;
        float wa = r * r * r, wb = 3 * r * r * t, wc = 3 * r * t * t, wd = t * t * t;
        return new SKPoint(wa * a.X + wb * b.X + wc * c.X + wd * d.X, wa * a.Y + wb * b.Y + wc * c.Y + wd * d.Y);
    }

    // Interpolates the widths with a cubic that never exceeds them.
    static float WidthAt(ReadOnlySpan<(float X, float Y, float Width)> line, int i, float t)
    {
        float Slope(ReadOnlySpan<(float X, float Y, float Width)> line, int k)
        {
            if (k == 0) return line[1].Width - line[0].Width;
            if (k == line.Length - 1) return line[k].Width - line[k - 1].Width;
            float before = line[k].Width - line[k - 1].Width, after = line[k + 1].Width - line[k].Width;
            return before * after <= 0 ? 0 : 2 * before * after / (before + after);
        }
        float a = line[i].Width, b = line[i + 1].Width, u = t * t, v = u * t;
        return MathF.Max(0, (2 * v - 3 * u + 1) * a + (v - 2 * u + t) * Slope(line, i) + (3 * u - 2 * v) * b
            + (v - u) * Slope(line, i + 1));
    }

    /// <summary>Returns the two halves of a leaf from stem to tip. <paramref name="bend"/> moves the middle sideways.</summary>
    public static (SKPath Left, SKPath Right) LeafHalves(float x1, float y1, float x2, float y2, float width, float bend = 0)
    {
        float dx = x2 - x1, dy = y2 - y1, length = MathF.Max(MathF.Sqrt(dx * dx + dy * dy), .001f), sx = dy / length, sy = -dx / length;
        SKPoint At(float along, float side) => new(x1 + dx * along + sx * side, y1 + dy * along + sy * side);
        SKPath Half(float sign)
        {
            using var path = new SKPathBuilder();
            path.MoveTo(x1, y1);
            path.CubicTo(At(.2f, bend + sign * width * .62f), At(.62f, bend + sign * width * .66f), new SKPoint(x2, y2));
            path.CubicTo(At(.62f, bend), At(.25f, bend), new SKPoint(x1, y1));
            path.Close();
            return path.Detach();
        }
        return (Half(1), Half(-1));
    }

    /// <summary>Returns the outline of pleated paper round a point.</summary>
    public static SKPath Fan(float x, float y, float inner, float outer, float from, float to, int folds, float longer = .06f)
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i <= folds; i++)
        {
            var at = Polar(x, y, outer * (i % 2 == 0 ? 1 : 1 + longer), from + (to - from) * i / folds);
            if (i == 0) path.MoveTo(at);
            else path.LineTo(at);
        }
        if (inner <= 0) path.LineTo(x, y);
        else for (var i = folds; i >= 0; i--) path.LineTo(Polar(x, y, inner, from + (to - from) * i / folds));
        path.Close();
        return path.Detach();
    }

    /// <summary>Returns one fold of a <see cref="Fan"/>.</summary>
    public static SKPath Fold(float x, float y, float inner, float outer, float from, float to, int folds, int index, float longer = .06f)
    {
        float a = from + (to - from) * index / folds, b = from + (to - from) * (index + 1) / folds;
        float ra = outer * (index % 2 == 0 ? 1 : 1 + longer), rb = outer * (index % 2 == 1 ? 1 : 1 + longer);
        return Polygon(Polar(x, y, inner, a), Polar(x, y, ra, a), Polar(x, y, rb, b), Polar(x, y, inner, b));
    }
}
