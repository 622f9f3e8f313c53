/*
 * Parses the text notation of a piece line by line, the first word choosing what a line means.
 * Settings go straight into the Score, while chord and note lines fill the section opened last.
 * Values are used as soon as they are read, so order matters: bar length and key signature before
 * the notes, players before their lines, sections before the form. A section's chords must precede
 * its note lines, since they alone set its number of bars.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace MirelQuorin.Artist;

/// <summary>Reads a score. The exception for a mistake names its section and line.</summary>
public static partial class ScoreReader
{
    /// <summary>
    /// Parallel to velocities: the index of a name here is the index of its velocity there.
    /// </summary>
    static readonly string[] dynamics = ["ppp", "pp", "p", "mp", "mf", "f", "ff"];
    static readonly int[] velocities = [28, 38, 50, 62, 75, 90, 106];

    /// <summary>
    /// \G ties each match to the place where the last one ended, so unreadable text makes the match
    /// fail instead of being skipped. A length is digits, a slash that halves, or both: "c3/" lasts
    /// 1.5 units, "c/" half a unit.
    /// </summary>
    [GeneratedRegex(@"\G\s*(?<accent>!?)(?:(?<z>z)|(?<tie>-)|\[(?<many>[^\]]+)\]|(?<one>[\^_=]?[A-Ga-gijkrsnx][',]*))(?<length>\d*)(?<half>/?)")]
    private static partial Regex StepForm();

    [GeneratedRegex(@"\G\s*(?<sign>[\^_=]?)(?<letter>[A-Ga-gijkrsnx])(?<octaves>[',]*)")]
    private static partial Regex ToneForm();

    // In chords "#" is a sharp, after a space it starts a comment.
    [GeneratedRegex(@"(^|\s)#.*")]
    private static partial Regex Comment();

    public static Score Read(string name, string text)
    {
        var score = new Score { Name = name };
        Section? section = null;
        foreach (var line in text.Split('\n').Select(line => Comment().Replace(line, "")))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try
            {
                switch (words[0])
                {
                    case "bar": score.Bar = int.Parse(words[1]); break;
                    case "tempo": (score.Tempo, score.Beat) = (float.Parse(words[1]), int.Parse(words[2])); break;
                    case "rest": score.Ritardando = float.Parse(words[1]); break;
                    case "loudness": score.Loudness = float.Parse(words[1]); break;
                    case "bright": score.Bright = float.Parse(words[1]); break;
                    case "sharp": foreach (var letter in words[1..]) score.KeySignature[letter[0]] = 1; break;
                    case "flat": foreach (var letter in words[1..]) score.KeySignature[letter[0]] = -1; break;
                    case "play": ReadPlayer(score, words); break;
                    case "section": score.Sections[words[1]] = section = new() { Name = words[1] }; break;
                    case "chords": ReadChords(score, section!, line.Trim()["chords".Length..]); break;
                    case "form": ReadForm(score, words[1..]); break;
                    // Any other first word is taken as player names joined by "+", so a misspelt
                    // keyword is reported as an unknown player.
                    default: ReadLine(score, section!, words[0], words[1], line.Trim()[words[0].Length..].Trim()[words[1].Length..]); break;
                }
            }
            catch (Exception fault) when (fault is FormatException or KeyNotFoundException or IndexOutOfRangeException or NullReferenceException)
            {
                throw new FormatException($"{name}, section {section?.Name}, \"{line.Trim()}\": {fault.Message}", fault);
            }
        }
        return score;
    }

    static void ReadPlayer(Score score, string[] words)
    {
        var player = new Player { Name = words[1] };
        foreach (var word in words[2..])
        {
            var (field, value) = (word.Split('=')[0], word.Split('=')[1]);
            // Words like "pan=0.3" set the property of that name, so renaming a property of Player
            // breaks the scores that use it.
            var property = typeof(Player).GetProperty(field, BindingFlags.IgnoreCase | BindingFlags.Public | BindingFlags.Instance)
                ?? throw new FormatException($"players have no {field}");
            property.SetValue(player, Convert.ChangeType(value, property.PropertyType));
        }
        score.Players[words[1]] = player;
    }

    static void ReadChords(Score score, Section section, string text)
    {
        foreach (var bar in text.Split('|'))
        {
            var names = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // Chords share their bar evenly: with 8 units, two chords in the third bar start at 16
            // and 20. An empty bar still counts, and the previous chord goes on sounding.
            for (var i = 0; i < names.Length; i++)
                section.Chords.Add((section.BarCount * score.Bar + (double)i * score.Bar / names.Length, new Chord(names[i])));
            section.BarCount++;
        }
    }

    static void ReadForm(Score score, string[] names)
    {
        foreach (var name in names)
        {
            // "A ( B C )" gives LoopFrom 1, the index of B. The closing bracket needs no action,
            // as the loop runs to the end of the form.
            if (name == "(") score.LoopFrom = score.Form.Count;
            else if (name != ")") score.Form.Add(score.Sections[name]);
        }
    }

    static void ReadLine(Score score, Section section, string names, string loudness, string text)
    {
        Player[] players = [.. names.Split('+').Select(name => score.Players[name])];
        // "p>f" goes from 50 to 90 over the section; a single "mf" is both start and end.
        var (from, to) = (Velocity(loudness.Split('>')[0]), Velocity(loudness.Split('>')[^1]));
        var bars = text.Split('|');
        var steps = new List<Step>();
        // Too few written bars are repeated in turn: two bars fill a section of eight four times.
        for (var i = 0; i < section.BarCount; i++) ReadBar(score, bars[i % bars.Length], i, steps);
        // ScoreCheck takes the first player of a section's first line as its melody.
        section.Lines.Add(new(players, from, to, steps));
    }

    static int Velocity(string text) =>
        Array.IndexOf(dynamics, text) is var i and >= 0 ? velocities[i] : throw new FormatException($"\"{text}\" isn't a loudness");

    static void ReadBar(Score score, string text, int number, List<Step> steps)
    {
        double at = 0;
        var place = 0;
        text = text.TrimEnd();
        while (place < text.Length)
        {
            var match = StepForm().Match(text, place);
            if (!match.Success || match.Length == 0) throw new FormatException($"bar {number + 1}: \"{text[place..]}\" is unclear");
            place += match.Length;
            var length = match.Groups["length"].Length > 0 ? int.Parse(match.Groups["length"].Value) : 1.0;
            if (match.Groups["half"].Length > 0) length /= 2;
            var tones = match.Groups["many"].Success ? match.Groups["many"].Value : match.Groups["one"].Value;
            // A tie lengthens the last step, even one from the bar before, because all bars share
            // the list. A rest has no tones and only moves the time on.
            if (match.Groups["tie"].Success && steps.Count > 0) steps[^1] = steps[^1] with { Length = steps[^1].Length + length };
            else if (tones != "") steps.Add(new(number * score.Bar + at, length, ReadTones(score, tones), match.Groups["accent"].Length > 0));
            at += length;
        }
        // Exact comparison works because lengths are whole or half units.
        if (at != score.Bar) throw new FormatException($"bar {number + 1} (\"{text.Trim()}\") has {at} units, not {score.Bar}");
    }

    static WrittenTone[] ReadTones(Score score, string text) => [.. ToneForm().Matches(text).Select(match =>
    {
        var letter = match.Groups["letter"].Value[0];
        var octaves = match.Groups["octaves"].Value.Sum(c => c == '\'' ? 1 : -1);
        // Tones that depend on the chord keep only their octave shift; ScorePerformance finds
        // their key later.
        if ("ijkrsnx".Contains(letter)) return new WrittenTone(letter, octaves);
        var sign = match.Groups["sign"].Value switch { "^" => 1, "_" => -1, "=" => 0, _ => score.KeySignature.GetValueOrDefault(char.ToLowerInvariant(letter)) };
        // The position in the string is the number of half steps above C. "C" is 60, "c" 72, and
        // "^f'" is 5 + 1 + 60 + 24 = 90.
        return new WrittenTone('C', "C D EF G A B".IndexOf(char.ToUpperInvariant(letter)) + sign + 60 + 12 * (octaves + (char.IsLower(letter) ? 1 : 0)));
    })];
}
