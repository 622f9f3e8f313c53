namespace MirelQuorin.Artist;

/// <summary>Finds probable wrong notes in scores.</summary>
static class ScoreCheck
{
    /// <summary>
    /// Finds probable wrong notes: notes a half step apart that sound together for more than an eighth and aren't both in the chord, and notes
    /// of the melody that are on a beat and outside the chord, and don't resolve by step.
    /// </summary>
    public static IEnumerable<string> FindWrongNotes(Score score)
    {
        var performance = new ScorePerformance(score);
        var tones = score.Players.Values.Where(player => player.Drum == 0 && player.Program is not (47 or 115 or 116))
            .SelectMany(player => performance.NotesOf(player).Select(tone => (Player: player, tone.At, tone.Length, tone.Key)))
            .OrderBy(tone => tone.At).ToList();
        for (var i = 0; i < tones.Count; i++)
            for (var j = i + 1; j < tones.Count && tones[j].At < tones[i].At + tones[i].Length; j++)
            {
                var together = Math.Min(tones[i].At + tones[i].Length, tones[j].At + tones[j].Length) - tones[j].At;
                if (together <= 1 || Math.Abs(tones[i].Key - tones[j].Key) % 12 is not (1 or 11)) continue;
                var chord = performance.ChordAt(tones[j].At);

                // The note is in the chord, or it is short and the next note is a step away.
                bool IsMeant((Player Player, double At, double Length, int Key) tone) => chord.PitchClasses.Contains(tone.Key % 12) || tone.Length <= score.Beat
                    && tones.Exists(next => next.Player == tone.Player
                        && Math.Abs(next.At - tone.At - tone.Length) < 1e-6 && Math.Abs(next.Key - tone.Key) is 1 or 2);

                if (IsMeant(tones[i]) && IsMeant(tones[j])) continue;
                yield return $"{performance.DescribePosition(tones[j].At)}: {tones[i].Player.Name} {KeyName(tones[i].Key)} against {tones[j].Player.Name} {KeyName(tones[j].Key)} ({chord.Name})";
            }

        foreach (var (section, start) in performance.Parts)
        {
            if (section.Lines.Count == 0) continue;
            var tune = section.Lines[0].Players[0];
            var line = performance.NotesOf(tune).Where(tone => tone.At >= start && tone.At < start + section.BarCount * score.Bar && tone.Order == 0).ToList();
            for (var i = 0; i + 1 < line.Count; i++)
            {
                var chord = performance.ChordAt(line[i].At);
                // The game's motif, B A e, a step down and then a leap up, may stand over any chord.
                if (i > 0 && line[i - 1].Key - line[i].Key is 1 or 2 && line[i + 1].Key - line[i].Key is >= 4 and <= 8) continue;
                if (line[i].At % score.Beat == 0 && !chord.PitchClasses.Contains(line[i].Key % 12) && Math.Abs(line[i + 1].Key - line[i].Key) > 2)
                    yield return $"{performance.DescribePosition(line[i].At)}: {tune.Name} {KeyName(line[i].Key)} leaps out of {chord.Name}";
            }
        }
    }

    public static string KeyName(int key) => new[] { "C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B" }[key % 12] + (key / 12 - 1);
}
