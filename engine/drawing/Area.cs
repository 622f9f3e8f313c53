namespace Engine;

/// <summary>A rectangle on the canvas or within an object, y upwards.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Max)
{
    public Area(float left, float bottom, float right, float top) : this(new(left, bottom), new(right, top)) { }

    public Vector2 Size => Max - Min;
    public Vector2 Middle => (Min + Max) / 2;
    public bool Empty => !(Max.X > Min.X && Max.Y > Min.Y);

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X < Max.X && point.Y >= Min.Y && point.Y < Max.Y;

    /// <summary>Returns the part that this rectangle shares with another one.</summary>
    public Area Intersect(in Area other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    /// <summary>Enlarges the rectangle around its centre until no side is shorter than <paramref name="side"/>.</summary>
    public Area AtLeast(float side)
    {
        var more = Vector2.Max(default, new Vector2(side) - Size) / 2;
        return new(Min - more, Max + more);
    }

    /// <summary>Returns the largest rectangle with the aspect ratio of a picture, centred in this one.</summary>
    public Area Fit(Vector2 picture)
    {
        var half = picture * MathF.Min(Size.X / picture.X, Size.Y / picture.Y) / 2;
        return new(Middle - half, Middle + half);
    }

    /// <summary>Returns the bounding box of this rectangle after a transformation.</summary>
    public Area Transform(in Matrix3x2 place)
    {
        var a = Vector2.Transform(Min, place);
        var b = Vector2.Transform(new(Min.X, Max.Y), place);
        var c = Vector2.Transform(Max, place);
        var d = Vector2.Transform(new(Max.X, Min.Y), place);
        return new(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
