namespace Engine;

/// <summary>The game has one font; a typeface is one of its weights.</summary>
public sealed record Typeface(FontWeight Weight)
{
    /// <summary>By the last word of its name: "Font/Mplus1-Bold". Without one that is a weight it is the regular one.</summary>
    public static Typeface Named(string name) =>
        new(Enum.TryParse<FontWeight>(Path.GetFileNameWithoutExtension(name).Split('-')[^1], out var weight) && Enum.IsDefined(weight)
            ? weight : FontWeight.Regular);
}
