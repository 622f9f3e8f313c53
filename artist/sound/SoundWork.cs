/*
 * Turns the music table, the effects and thirteen characters' voices into works, one for each cue
 * sheet or character. Score texts and the characters' lines are loaded while All is enumerated;
 * rendering music and effects waits until a work runs with its folder. CueSheets writes the music
 * and effects, Lines the voices.
 */
namespace MirelQuorin.Artist;

/// <summary>All sounds: music, effects and voices. Each cue sheet is a work of its own.</summary>
static class SoundWork
{
    static readonly (string Sheet, (int Cue, string Score)[] Pieces)[] music =
    [
        ("CS-BGM-Main", [(1001, "theme"), (2001, "journey")]),
        ("CS-BGM-Gacha", [(3001, "roles")]),
        ("CS-BGM-Battle01", [(4001, "battle")]),
        ("CS-BGM-Battle02", [(4001, "duel")]),
        ("CS-BGM-Battle03", [(4001, "curtain")]),
        ("CS-BGM-BattleClear", [(4010, "victory")]),
        ("CS-BGM-Story", [(5001, "story"), (5002, "mischief"), (5003, "riddle"), (5004, "lullaby")]),
        ("CS-BGM-StoryEvent", [(5001, "fair")]),
        ("CS-BGM-PV", [(9001, "overture")]),
    ];

    /// <summary>
    /// Compares sheet and number together, since numbers repeat: 4001 is in three sheets. Voices
    /// aren't searched.
    /// </summary>
    public static bool Has(string sheet, int cue) =>
        music.Any(known => known.Sheet == sheet && known.Pieces.Any(piece => piece.Cue == cue))
        || Effects.ByCueSheet.TryGetValue(sheet, out var effects) && effects.Any(effect => effect.Cue == cue);

    /// <summary>
    /// Hexadecimal with two digits: 1 becomes "01" and 13 becomes "0D".
    /// </summary>
    static IEnumerable<string> Characters => Enumerable.Range(1, 13).Select(i => i.ToString("X2"));

    public static IEnumerable<Work> All()
    {
        foreach (var (sheet, pieces) in music)
            yield return Music(sheet, [.. pieces.Select(piece => (piece.Cue, piece.Score, Sources.Text(PathOf(piece.Score))))]);
        foreach (var (sheet, effects) in Effects.ByCueSheet)
            yield return new("sound/" + sheet, folder => CueSheets.Write(folder, sheet, effects.Select(CueSheets.Effect)), 6);
        foreach (var character in Characters)
            yield return Voice(character);
    }

    /// <summary>
    /// Renders the pieces in parallel, while AsOrdered keeps the cues in the order of the table.
    /// The query runs only when CueSheets.Write collects it.
    /// </summary>
    static Work Music(string sheet, (int Cue, string Name, string Notes)[] pieces) => new("sound/" + sheet, folder => CueSheets.Write(folder, sheet,
        pieces.AsParallel().AsOrdered().Select(piece => CueSheets.Music(piece.Cue, ScoreReader.Read(piece.Name, piece.Notes)))), 10 * pieces.Length);

    static Work Voice(string character)
    {
        var name = "sound/voice " + character;
        try
        {
            var lines = new Lines(character);
            return new(name, lines.Write, 4);
        }
        catch (Exception fault) when (fault is KeyNotFoundException or InvalidOperationException or IndexOutOfRangeException)
        {
            // A Style has no words or skills in the tables. The game reports that, and the other characters still get their voices.
            var message = $"the tables of {character}: {fault.Message}";
            // Only the three kinds of exception named above are put off until the work runs; any
            // other leaves this method and ends the listing in All.
            return new(name, _ => throw new FormatException(message));
        }
    }

    internal static IEnumerable<string> Scores => music.SelectMany(sheet => sheet.Pieces).Select(piece => piece.Score);

    static string PathOf(string score) => $"sound/music/scores/{score}.txt";
    internal static Score Read(string score) => ScoreReader.Read(score, Sources.Text(PathOf(score)));
}
