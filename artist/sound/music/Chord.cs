namespace MirelQuorin.Artist;

/// <summary>A chord by its name: "Am7", "D/F#", "F#m7b5", "D7sus".</summary>
public sealed class Chord
{
    const int LowestBass = 28;
    const int LowestVoice = 55, HighestVoice = 76, Widest = 14;
    const float Middle = 64, OffMiddle = .35f, Parallel = 4, LowSecond = 1.5f;

    // Half steps above the root for the three upper voices. A seventh chord leaves out its root, which the bass plays.
    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [4, 7, 10], ["m7"] = [3, 7, 10], ["maj7"] = [4, 7, 11], ["6"] = [4, 7, 9], ["m6"] = [3, 7, 9],
        ["add9"] = [2, 4, 7], ["madd9"] = [2, 3, 7], ["sus"] = [0, 5, 7], ["7sus"] = [5, 7, 10], ["m7b5"] = [3, 6, 10], ["dim"] = [0, 3, 6],
        ["dim7"] = [3, 6, 9], ["7no3"] = [0, 7, 10], ["no3"] = [0, 7], ["aug"] = [0, 4, 8], ["9"] = [2, 4, 10], ["maj9"] = [2, 4, 11], ["m9"] = [2, 3, 10],
    };

    readonly int[] tones;

    public Chord(string name)
    {
        Name = name;
        var slash = name.IndexOf('/');
        var (root, kind) = Root(slash < 0 ? name : name[..slash]);
        if (!kinds.TryGetValue(kind, out var steps)) throw new FormatException($"\"{name}\" isn't a chord");
        tones = [.. steps.Select(step => (root + step) % 12)];
        var bass = slash < 0 ? root : Root(name[(slash + 1)..]).Tone;
        Bass = LowestBass + (bass - LowestBass % 12 + 12) % 12;
        var fifth = LowestBass + (root + (kind.Contains("b5") || kind.StartsWith("dim") ? 6 : 7) - LowestBass % 12 + 12) % 12;
        Fifth = fifth == Bass ? LowestBass + (root - LowestBass % 12 + 12) % 12 : fifth;
        PitchClasses = [.. tones, root, bass];
    }

    public string Name { get; }

    /// <summary>The key of the bass, from the low E to the D sharp above.</summary>
    public int Bass { get; }
    public int Fifth { get; }

    /// <summary>The notes of the chord without their octaves.</summary>
    public HashSet<int> PitchClasses { get; }

    /// <summary>
    /// Returns the three upper voices from low to high: the voicing that moves least from the previous chord, stays
    /// in the middle range and doesn't move in parallel with the bass.
    /// </summary>
    public int[] ChooseVoicing(int[]? before, int bassBefore)
    {
        int[]? best = null;
        var least = float.MaxValue;
        for (var low = LowestVoice; low <= HighestVoice; low++)
            for (var middle = low + 1; middle <= Math.Min(HighestVoice, low + Widest); middle++)
                for (var high = middle + 1; high <= Math.Min(HighestVoice, low + Widest); high++)
                {
                    int[] voices = [low, middle, high];
                    if (!tones.All(tone => voices.Any(voice => voice % 12 == tone)) || !voices.All(voice => tones.Contains(voice % 12))) continue;
                    var cost = Math.Abs((low + middle + high) / 3f - Middle) * OffMiddle + (middle - low <= 2 ? LowSecond : 0);
                    for (var i = 0; i < 3 && before != null; i++)
                    {
                        cost += Math.Abs(voices[i] - before[i]);
                        var apart = (voices[i] - Bass) % 12;
                        if (apart is 0 or 7 && apart == (before[i] - bassBefore) % 12 && voices[i] != before[i]) cost += Parallel;
                    }
                    if (cost < least) (least, best) = (cost, voices);
                }
        return best!;
    }

    static (int Tone, string Kind) Root(string name)
    {
        var tone = name == "" || name[0] == ' ' ? -1 : "C D EF G A B".IndexOf(name[0]);
        if (tone < 0) throw new FormatException($"\"{name}\" isn't a chord");
        var sign = name.Length > 1 ? name[1] : ' ';
        return ((tone + (sign == '#' ? 1 : sign == 'b' ? 11 : 0)) % 12, sign is '#' or 'b' ? name[2..] : name[1..]);
    }
}
