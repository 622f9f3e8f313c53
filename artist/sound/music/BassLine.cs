namespace MirelQuorin.Artist;

/// <summary>
/// Chooses the octaves of a bass. E, F, F# and G exist twice in its range: of all possible lines, the one with the smallest leaps is taken, since
/// a leap of a seventh sounds like a mistake where a step is possible.
/// </summary>
static class BassLine
{
    const int Highest = 43;

    /// <param name="Leaps">Sum of the squared leaps from here to the end.</param>
    sealed record Candidate(int Key, int Leaps, Candidate? Next);

    /// <summary>Returns a key for each of the chords.</summary>
    public static List<int> ChooseKeys(IEnumerable<Chord> chords)
    {
        Candidate[] candidates = [];
        foreach (var chord in chords.Reverse())
            candidates = [.. Octaves(chord.Bass).Select(key => candidates.Length == 0 ? new Candidate(key, 0, null)
                : candidates.Select(next => new Candidate(key, next.Leaps + (next.Key - key) * (next.Key - key), next)).MinBy(candidate => candidate.Leaps)!)];
        var line = new List<int>();
        for (var candidate = candidates.MinBy(candidate => candidate.Leaps); candidate != null; candidate = candidate.Next) line.Add(candidate.Key);
        return line;
    }

    /// <summary>Returns a note in the octave that fits best between two others.</summary>
    public static int ClosestOctave(int from, int tone, int next) => Octaves(tone).MinBy(key => Math.Abs(key - from) + Math.Abs(key - next));

    static IEnumerable<int> Octaves(int low) => low + 12 <= Highest ? [low, low + 12] : [low];
}
