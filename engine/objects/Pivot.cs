namespace Engine;

/// <summary>A point of the object itself: the name of a corner, or two numbers from 0 to 1.</summary>
public readonly record struct Pivot(Vector2 Point)
{
    public static Pivot Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return new(Layout.ParseCorner(words, out _) ?? new(Layout.ParseNumber(words[0]), Layout.ParseNumber(words[^1])));
    }
}
