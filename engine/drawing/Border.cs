namespace Engine;

/// <summary>Distances from the four edges of a rectangle, in points.</summary>
public readonly record struct Border(float Left, float Top, float Right, float Bottom)
{
    public bool None => this == default;
}
