namespace MirelQuorin.Artist;

/// <summary>
/// Chooses the octaves of a bass. E, F, F# and G exist twice in its range: of all possible lines, the one with the smallest leaps is taken, since
/// a leap of a seventh sounds like a mistake where a step is possible.
/// </summary>
static class BassLine
{
    const int Highest = 43;

    /// <param name="Leaps">Sum of the squared leaps from here to the end.</param>
    sealed record Way(int Key, int Leaps, Way? Next);

    /// <summary>Returns a key for each of the chords.</summary>
    public static List<int> Through(IEnumerable<Chord> chords)
    {
        Way[] ways = [];
        foreach (var chord in chords.Reverse())
            ways = [.. Octaves(chord.Bass).Select(key => ways.Length == 0 ? new Way(key, 0, null)
                : ways.Select(next => new Way(key, next.Leaps + (next.Key - key) * (next.Key - key), next)).MinBy(way => way.Leaps)!)];
        var line = new List<int>();
        for (var way = ways.MinBy(way => way.Leaps); way != null; way = way.Next) line.Add(way.Key);
        return line;
    }

    /// <summary>Returns a note in the octave that fits best between two others.</summary>
    public static int Between(int from, int tone, int next) => Octaves(tone).MinBy(key => Math.Abs(key - from) + Math.Abs(key - next));

    static IEnumerable<int> Octaves(int low) => low + 12 <= Highest ? [low, low + 12] : [low];
}
