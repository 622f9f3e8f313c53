using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>A point of an outline, which is either smooth or a corner.</summary>
public readonly record struct PathPoint(float X, float Y, bool Sharp = false)
{
    public static implicit operator PathPoint((float X, float Y) at) => new(at.X, at.Y);
    public static PathPoint Corner(float x, float y) => new(x, y, true);
    public SKPoint Point => new(X, Y);
}

/// <summary>Outlines of sheets. Angles in degrees: 0 points right, 90 down.</summary>
public static partial class Shapes
{
    /// <summary>Parses a path in SVG notation.</summary>
    public static SKPath Svg(string data) => SKPath.ParseSvgPathData(data);

    /// <summary>Parses points: "10,20 30,40 ^50,60", where ^ marks a corner.</summary>
    public static PathPoint[] ParsePoints(string text) => [.. text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(word =>
    {
        var parts = word.TrimStart('^').Split(',');
        return new PathPoint(float.Parse(parts[0]), float.Parse(parts[1]), word[0] == '^');
    })];

    /// <summary>Returns a closed outline that is smooth at all points except corners.</summary>
    public static SKPath Closed(string points) => Closed(ParsePoints(points));

    public static SKPath Closed(params ReadOnlySpan<PathPoint> points)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(points[0].Point);
        for (var i = 0; i < points.Length; i++) CurveTo(path, points, i, true);
        path.Close();
        return path.Detach();
    }

    /// <summary>Returns an open line through the points, for strokes.</summary>
    public static SKPath Open(string points) => Open(ParsePoints(points));

    public static SKPath Open(params ReadOnlySpan<PathPoint> points)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(points[0].Point);
        for (var i = 0; i < points.Length - 1; i++) CurveTo(path, points, i, false);
        return path.Detach();
    }

    // The tangent at a smooth point is parallel to the line between its neighbours.
    static void CurveTo(SKPathBuilder path, ReadOnlySpan<PathPoint> points, int i, bool closed)
    {
        var n = points.Length;
        PathPoint a = points[i], b = points[(i + 1) % n];
        var length = .36f * SKPoint.Distance(a.Point, b.Point);
        var leave = Tangent(points, i, closed);
        var arrive = Tangent(points, (i + 1) % n, closed);
        path.CubicTo(a.X + leave.X * length, a.Y + leave.Y * length, b.X - arrive.X * length, b.Y - arrive.Y * length, b.X, b.Y);
    }

    static SKPoint Tangent(ReadOnlySpan<PathPoint> points, int i, bool closed)
    {
        var n = points.Length;
        if (points[i].Sharp || !closed && (i == 0 || i == n - 1)) return default;
        var chord = points[(i + 1) % n].Point - points[(i + n - 1) % n].Point;
        return chord.Length < .001f ? default : new SKPoint(chord.X / chord.Length, chord.Y / chord.Length);
    }

    public static SKPath Disc(float x, float y, float radius) => Oval(x, y, radius, radius);

    public static SKPath Oval(float x, float y, float rx, float ry)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(x - rx, y - ry, x + rx, y + ry));
        return path.Detach();
    }

    public static SKPath Box(float x, float y, float width, float height, float round = 0)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(SKRect.Create(x, y, width, height), round, round);
        return path.Detach();
    }

    public static SKPath Polygon(params ReadOnlySpan<SKPoint> points)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(points, true);
        return path.Detach();
    }

    /// <summary>Returns the shape of tickets and panels: a rectangle whose corners are cut out as quarter circles.</summary>
    public static SKPath Ticket(float x, float y, float width, float height, float k)
    {
        float right = x + width, foot = y + height;
        using var path = new SKPathBuilder();
        path.MoveTo(x + k, y);
        path.LineTo(right - k, y);
        path.ArcTo(k, k, 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, right, y + k);
        path.LineTo(right, foot - k);
        path.ArcTo(k, k, 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, right - k, foot);
        path.LineTo(x + k, foot);
        path.ArcTo(k, k, 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, x, foot - k);
        path.LineTo(x, y + k);
        path.ArcTo(k, k, 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, x + k, y);
        path.Close();
        return path.Detach();
    }

    /// <summary>Returns a star with four points and curved sides, 2r high and 1.56r wide.</summary>
    public static SKPath Spark(float x, float y, float r)
    {
        float w = .78f * r, near = .15f * r;
        using var path = new SKPathBuilder();
        path.MoveTo(x, y - r);
        path.QuadTo(x + near, y - near, x + w, y);
        path.QuadTo(x + near, y + near, x, y + r);
        path.QuadTo(x - near, y + near, x - w, y);
        path.QuadTo(x - near, y - near, x, y - r);
        path.Close();
        return path.Detach();
    }

    /// <summary>Returns a star with straight sides. Its first point shows upwards, turned by <paramref name="turn"/>.</summary>
    public static SKPath Star(float x, float y, float outer, float inner, int points, float turn = 0)
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i < points * 2; i++)
        {
            var at = Polar(x, y, i % 2 == 0 ? outer : inner, turn - 90 + 180f * i / points);
            if (i == 0) path.MoveTo(at);
            else path.LineTo(at);
        }
        path.Close();
        return path.Detach();
    }

    /// <summary>Returns a circle with a wavy edge: for scallops, clouds and openings of light.</summary>
    public static SKPath Wavy(float x, float y, float radius, float wave, int waves, float turn = 0)
    {
        using var path = new SKPathBuilder();
        var steps = Math.Max(48, waves * 12);
        for (var i = 0; i < steps; i++)
        {
            var angle = 360f * i / steps;
            var at = Polar(x, y, radius + wave * MathF.Cos((angle - turn) * waves * MathF.PI / 180), angle);
            if (i == 0) path.MoveTo(at);
            else path.LineTo(at);
        }
        path.Close();
        return path.Detach();
    }

    /// <summary>Returns the point at a distance and an angle from another one.</summary>
    public static SKPoint Polar(float x, float y, float radius, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return new SKPoint(x + radius * cos, y + radius * sin);
    }

    /// <summary>Returns the outline moved, scaled and turned round its own origin.</summary>
    public static SKPath Placed(this SKPath path, float x, float y, float scale = 1, float turn = 0, bool flip = false)
    {
        var matrix = SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotationDegrees(turn))
            .PreConcat(SKMatrix.CreateScale(flip ? -scale : scale, scale));
        var copy = new SKPath();
        path.Transform(matrix, copy);
        return copy;
    }

    /// <summary>Returns the outline grown by a distance, or shrunk if that is negative.</summary>
    public static SKPath Grown(this SKPath path, float by)
    {
        using var paint = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = Math.Abs(by) * 2, StrokeJoin = SKStrokeJoin.Round };
        using var line = new SKPathBuilder();
        paint.GetFillPath(path, line);
        using var rim = line.Detach();
        return path.Op(rim, by > 0 ? SKPathOp.Union : SKPathOp.Difference);
    }

    public static SKPath Intersect(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Intersect);
    public static SKPath Without(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Difference);
    public static SKPath Union(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Union);
}
