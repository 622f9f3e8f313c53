namespace Engine;

/// <summary>The game has one font; a typeface is one of its weights.</summary>
public sealed record Typeface(FontWeight Weight)
{
    /// <summary>Reads the weight from the last part of a font's name: "Font/Mplus1-Bold". Without one, returns the regular weight.</summary>
    public static Typeface Named(string name) =>
        new(Enum.TryParse<FontWeight>(Path.GetFileNameWithoutExtension(name).Split('-')[^1], out var weight) && Enum.IsDefined(weight)
            ? weight : FontWeight.Regular);
}
