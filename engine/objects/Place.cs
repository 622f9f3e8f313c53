namespace Engine;

/// <summary>An edge or corner of the parent and the offset from it: <c>top right -20 -16</c>.</summary>
public readonly record struct Place(Vector2? Corner, Vector2 Offset)
{
    public static Place Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var corner = Layout.ParseCorner(words, out var used);
        var rest = words.AsSpan(used);
        if (rest.Length is 1 or > 2) throw new FormatException("the offset needs two numbers: right, up");
        return new(corner, rest.Length == 0 ? default : new(Layout.ParseNumber(rest[0]), Layout.ParseNumber(rest[1])));
    }
}
