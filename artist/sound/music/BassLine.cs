namespace MirelQuorin.Artist;

/// <summary>
/// Where a bass lies. E, F, F# and G are twice under the player's hand: of all ways through a piece, the one with the smallest leaps
/// is taken. A seventh would sound like a slip where a step will do.
/// </summary>
static class BassLine
{
    const int Highest = 43;

    /// <param name="Leaps">All that are still to come.</param>
    sealed record Way(int Key, int Leaps, Way? Next);

    /// <summary>A key for each of the chords.</summary>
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

    /// <summary>A tone in the octave that lies best on the way from one to the next.</summary>
    public static int Between(int from, int tone, int next) => Octaves(tone).MinBy(key => Math.Abs(key - from) + Math.Abs(key - next));

    static IEnumerable<int> Octaves(int low) => low + 12 <= Highest ? [low, low + 12] : [low];
}
