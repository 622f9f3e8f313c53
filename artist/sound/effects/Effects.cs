namespace MirelQuorin.Artist;

/// <summary>The effects, by cue sheet and cue. Frequent ones have several variants, which the game plays in turn.</summary>
static partial class Effects
{
    // Program numbers of instruments.
    const int Celesta = 8, Glockenspiel = 9, Marimba = 12, Bells = 14, Accordion = 21, Bandoneon = 23, Pizzicato = 45, Harp = 46,
        Timpani = 47, Strings = 48, SoftStrings = 49, Choir = 53, Trumpet = 56, Horns = 60, Kalimba = 108, Woodblock = 115, Taiko = 116;

    /// <param name="Make">Makes one variant by its number.</param>
    public sealed record Effect(int Cue, string Name, Func<int, Sound> Make, int Variants = 1);

    public static IReadOnlyDictionary<string, Effect[]> ByCueSheet { get; } = new Dictionary<string, Effect[]>
    {
        ["CS-SE-System"] = system,
        ["CS-SE-StyleEQ"] = growing,
        ["CS-SE-Gacha"] = summoning,
        ["CS-SE-Battle"] = [.. fights, .. attacks],
        [SoundConstants.CUESHEET_STAGE] = stage,
    };

    /// <summary>Returns the pitch of a variant: alternately higher and lower, each further away.</summary>
    static float Pitch(int variant) => 1 + (variant % 2 == 1 ? .05f : -.05f) * ((variant + 1) / 2);
}
