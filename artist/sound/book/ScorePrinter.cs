/*
 * Lays out the performed notes of a score as text, in blocks of up to four bars with the chords
 * above the players. Print takes the times from ScorePerformance, ByBar turns each row into one
 * string per bar, and Steps writes the notes and rests of a bar.
 */
using System.Text;

namespace MirelQuorin.Artist;

/// <summary>Prints a score as it sounds, bar by bar. In a written score many notes are relative to the chord, so their pitch isn't visible.</summary>
static class ScorePrinter
{
    const int Across = 4;

    public static string Print(Score score)
    {
        var (performance, text) = (new ScorePerformance(score), new StringBuilder());
        // A section that is played again is printed once, with the notes of its first time.
        foreach (var (section, start) in performance.Parts.DistinctBy(part => part.Section))
        {
            List<(string Name, string[] Bars)> rows =
                [("", ByBar(section, bar => section.Chords.Where(chord => IsIn(chord.At, bar)).Select(chord => chord.Chord.Name)))];
            foreach (var player in score.Players.Values)
            {
                // Times become relative to the section, and notes with exactly the same start form
                // one step.
                var steps = performance.NotesOf(player).Where(tone => tone.At >= start && tone.At < start + section.BarCount * score.Bar)
                    .GroupBy(tone => tone.At - start).OrderBy(step => step.Key).ToList();
                if (steps.Count > 0) rows.Add((player.Name, ByBar(section, bar => Steps(player, bar * score.Bar, steps.Where(step => IsIn(step.Key, bar))))));
            }
            for (var from = 0; from < section.BarCount; from += Across)
            {
                text.AppendLine(from == 0 ? $"\n{score.Name} {section.Name}" : "");
                var shown = Enumerable.Range(from, Math.Min(Across, section.BarCount - from)).ToList();
                // A row is left out of a block if its bars there are all empty, which ByBar marks
                // with "".
                foreach (var (name, bars) in rows.Where(row => shown.Exists(bar => row.Bars[bar] != "")))
                    text.AppendLine($"{name,-11} {string.Join(" | ", shown.Select(bar => bars[bar].PadRight(rows.Max(row => row.Bars[bar].Length))))}");
            }
        }
        return text.ToString();

        // The end is exclusive: a note on a bar line belongs to the bar that begins there.
        bool IsIn(double at, int bar) => at >= bar * score.Bar && at < (bar + 1) * score.Bar;
    }

    static string[] ByBar(Section section, Func<int, IEnumerable<string>> what) =>
        [.. Enumerable.Range(0, section.BarCount).Select(bar => string.Join(" ", what(bar)))];

    // Each note with its length in units, "z" for a rest: "E4:3 z:1 G4+B4:4".
    static IEnumerable<string> Steps(Player player, double at, IEnumerable<IGrouping<double,
        (double At, double Length, int Key, int Velocity, bool Accent, int Order)>> steps)
    {
        // Here "at" is where the previous step ended. After E4 at 0 with length 3, a step at 4
        // first gives "z:1". A step that overlaps the previous one gets no rest, and none is
        // written after the last.
        foreach (var step in steps)
        {
            if (step.Key > at) yield return $"z:{step.Key - at:0.#}";
            yield return $"{(player.Drum > 0 ? "x" : string.Join("+", step.Select(tone => SoundAnalysis.KeyName(tone.Key))))}:{step.First().Length:0.#}";
            at = step.Key + step.First().Length;
        }
    }
}
