namespace Engine;

/// <summary>Width or height of an object: in points, filling what the parent leaves, or fitting the object's content.</summary>
public readonly record struct Extent(Extent.Kind By, float Value)
{
    public enum Kind { Natural, Points, Fill, Fit }

    // A record's generated comparison is JIT-compiled at each start; this one isn't.
    public bool Equals(Extent other) => By == other.By && Value == other.Value;
    public override int GetHashCode() => HashCode.Combine((int)By, Value);

    public static Extent Parse(string word) =>
        word == "fit" ? new(Kind.Fit, 0)
        : word.StartsWith("fill", StringComparison.Ordinal) ? new(Kind.Fill, word.Length > 4 ? Layout.ParseNumber(word[4..]) : 0)
        : new(Kind.Points, Layout.ParseNumber(word));
}

/// <summary>Width and height as screen files write them: <c>900 420</c>, <c>fill 120</c>, <c>fill-40 fit</c>.</summary>
public readonly record struct Extents(Extent Width, Extent Height)
{
    public bool Equals(Extents other) => Width.Equals(other.Width) && Height.Equals(other.Height);
    public override int GetHashCode() => HashCode.Combine(Width.GetHashCode(), Height.GetHashCode());

    public static Extents Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length is 0 or > 2) throw new FormatException("a size is one or two measures");
        return new(Extent.Parse(words[0]), Extent.Parse(words[^1]));
    }

    public static Extents Of(Vector2 size) => new(new(Extent.Kind.Points, size.X), new(Extent.Kind.Points, size.Y));
}
