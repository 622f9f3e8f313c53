using System.Numerics;

namespace Engine;

/// <summary>A rectangle, y upwards: on the canvas, or within an object.</summary>
public readonly record struct Area(float Left, float Bottom, float Right, float Top)
{
    public float Width => Right - Left;
    public float Height => Top - Bottom;
    public bool Empty => Right <= Left || Top <= Bottom;

    /// <summary>The rectangle of an object whose pivot (0 0: bottom left, 1 1: top right) is its origin.</summary>
    public static Area Of(Vector2 size, Vector2 pivot) =>
        new(-size.X * pivot.X, -size.Y * pivot.Y, size.X * (1 - pivot.X), size.Y * (1 - pivot.Y));

    public bool Contains(Vector2 point) => point.X >= Left && point.X < Right && point.Y >= Bottom && point.Y < Top;

    public Area Cut(in Area other) => new(MathF.Max(Left, other.Left), MathF.Max(Bottom, other.Bottom),
        MathF.Min(Right, other.Right), MathF.Min(Top, other.Top));

    /// <summary>The smallest upright rectangle around this one after it was placed.</summary>
    public Area Placed(in Matrix3x2 place)
    {
        var a = Vector2.Transform(new(Left, Top), place);
        var b = Vector2.Transform(new(Right, Top), place);
        var c = Vector2.Transform(new(Right, Bottom), place);
        var d = Vector2.Transform(new(Left, Bottom), place);
        var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return new(min.X, min.Y, max.X, max.Y);
    }
}
