namespace Engine;

/// <summary>A rectangle, y upwards: on the canvas, or within an object.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Max)
{
    public Area(float left, float bottom, float right, float top) : this(new(left, bottom), new(right, top)) { }

    public Vector2 Size => Max - Min;
    public Vector2 Middle => (Min + Max) / 2;
    public bool Empty => !(Max.X > Min.X && Max.Y > Min.Y);

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X < Max.X && point.Y >= Min.Y && point.Y < Max.Y;

    /// <summary>What this one shares with another.</summary>
    public Area Cut(in Area other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    /// <summary>Grown from its middle until no side is shorter.</summary>
    public Area AtLeast(float side)
    {
        var more = Vector2.Max(default, new Vector2(side) - Size) / 2;
        return new(Min - more, Max + more);
    }

    /// <summary>The largest rectangle of a picture's shape in the middle of this one.</summary>
    public Area Fit(Vector2 picture)
    {
        var half = picture * MathF.Min(Size.X / picture.X, Size.Y / picture.Y) / 2;
        return new(Middle - half, Middle + half);
    }

    /// <summary>The smallest upright rectangle around this one after it was placed.</summary>
    public Area Around(in Matrix3x2 place)
    {
        var a = Vector2.Transform(Min, place);
        var b = Vector2.Transform(new(Min.X, Max.Y), place);
        var c = Vector2.Transform(Max, place);
        var d = Vector2.Transform(new(Max.X, Min.Y), place);
        return new(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
