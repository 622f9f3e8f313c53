namespace Engine;

/// <summary>A second font for characters that the game's font lacks, such as ★ and →. Its letters have the same design.</summary>
static class FallbackFont
{
    const string Usual = "/usr/share/fonts/truetype/migmix/migmix-1p-{0}.ttf";

    static readonly Lazy<Face?> regular = new(() => Read("regular")), bold = new(() => Read("bold"));

    public static Face? Get(FontWeight weight) => (weight >= FontWeight.SemiBold ? bold : regular).Value;

    static Face? Read(string name)
    {
        var path = string.Format(Usual, name);
        return File.Exists(path) ? new(Fonts.Open(File.ReadAllBytes(path))) : null;
    }
}
