using System.Globalization;

namespace Engine;

/// <summary>
/// Sizes and places are worked out when somebody asks, and kept until anything that could move them changes.
/// One count for the whole stage is enough: a new round for a thousand objects costs a twentieth of a millisecond.
/// </summary>
public static class Layout
{
    public static int Version { get; private set; } = 1;
    public static void Change() => Version++;

    public static float Number(string word) => float.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture);

    internal static Vector2? Corner(ReadOnlySpan<string> words, out int used)
    {
        var corner = new Vector2(.5f, .5f);
        for (used = 0; used < words.Length; used++)
            switch (words[used])
            {
                case "left": corner.X = 0; break;
                case "right": corner.X = 1; break;
                case "bottom": corner.Y = 0; break;
                case "top": corner.Y = 1; break;
                case "center": break;
                default: return used == 0 ? null : corner;
            }
        return used == 0 ? null : corner;
    }
}

/// <summary>One measure of an object: points, what the parent leaves, or what the object holds.</summary>
public readonly record struct Extent(Extent.Kind By, float Value)
{
    public enum Kind { Natural, Points, Fill, Fit }

    public static Extent Parse(string word) =>
        word == "fit" ? new(Kind.Fit, 0)
        : word.StartsWith("fill", StringComparison.Ordinal) ? new(Kind.Fill, word.Length > 4 ? Layout.Number(word[4..]) : 0)
        : new(Kind.Points, Layout.Number(word));
}

/// <summary>Width and height as the screens write them: <c>900 420</c>, <c>fill 120</c>, <c>fill-40 fit</c>.</summary>
public readonly record struct Extents(Extent Width, Extent Height)
{
    public static Extents Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length is 0 or > 2) throw new FormatException("a size is one or two measures");
        return new(Extent.Parse(words[0]), Extent.Parse(words[^1]));
    }

    public static Extents Of(Vector2 size) => new(new(Extent.Kind.Points, size.X), new(Extent.Kind.Points, size.Y));
}

/// <summary>Edge or corner of the parent, then the way from there: <c>top right -20 -16</c>.</summary>
public readonly record struct Place(Vector2? Corner, Vector2 Offset)
{
    public static Place Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var corner = Layout.Corner(words, out var used);
        var rest = words.AsSpan(used);
        if (rest.Length is 1 or > 2) throw new FormatException("after the corner stand two numbers: right, up");
        return new(corner, rest.Length == 0 ? default : new(Layout.Number(rest[0]), Layout.Number(rest[1])));
    }
}

/// <summary>A point of the object itself: a corner's name, or two numbers from 0 to 1.</summary>
public readonly record struct Pivot(Vector2 Point)
{
    public static Pivot Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return new(Layout.Corner(words, out _) ?? new(Layout.Number(words[0]), Layout.Number(words[^1])));
    }
}

/// <summary>A component that places the children of its object: column, row, grid, scroll.</summary>
public interface ILayout
{
    /// <summary>Lower left corner of the child's place in the container, counted from the container's lower left corner.</summary>
    void Arrange();
    /// <summary>The length that a child gets which fills what the others leave.</summary>
    float Fill(SceneObject child, bool across);
}
