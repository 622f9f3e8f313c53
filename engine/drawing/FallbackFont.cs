namespace Engine;

/// <summary>
/// A second font for characters that the game's font lacks, such as ★ and →: MigMix 1P, whose letters have the same design, or whatever is installed.
/// </summary>
static class FallbackFont
{
    static readonly Lazy<Face?> regular = new(() => Read(false)), bold = new(() => Read(true));

    public static Face? Get(FontWeight weight) => (weight >= FontWeight.SemiBold ? bold : regular).Value;

    static Face? Read(bool bold) => FontFiles.ReadFallback(bold) is { } file ? new(Fonts.Open(file)) : null;
}
