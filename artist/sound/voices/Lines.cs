using System.Security.Cryptography;
using System.Text;
using Engine;

namespace MirelQuorin.Artist;

/// <summary>
/// What one of the thirteen says outside of stories, and the sheets that hold it: two for each of their Styles. Whatever the game
/// shows while it is heard comes from the game's own data: the lines of the home screen, first words, names of skills.
/// </summary>
sealed class Lines
{
    const int FirstWords = 2, FirstOfFight = 16, LevelUp = 9, Day = 45, Night = 67;
    static readonly int[] own = [24, 28], learned = [25, 27];

    readonly string character;
    readonly SortedDictionary<int, string> always = [];
    readonly SortedDictionary<string, SortedDictionary<int, string>> ofStyles = new(StringComparer.Ordinal);

    public Lines(string character)
    {
        this.character = character;
        foreach (var line in Rows($"sound/voices/lines/{character}.txt", ' ', 2)) always[int.Parse(line[0])] = line[1];
        foreach (var line in Rows("data/lines.txt", '|', 4).Where(line => line[1] == character)) always[int.Parse(line[2])] = line[3].Replace("\\n", "");

        var skills = Rows("data/skills.txt", '|', 3).ToDictionary(skill => skill[0], skill => skill[1] + "！");
        var words = Sources.Text("data/texts/styles.txt").Split("=== ");
        foreach (var style in Rows("data/styles.txt", '|', 20).Where(style => style[2] == character))
        {
            var lines = ofStyles[style[0]] = [];
            lines[FirstWords] = words.First(part => part.StartsWith(style[0])).Split("--- first_text\n")[1].Split("\n\n")[0].Replace("\n", "");
            var called = style[^1].Split(',', StringSplitOptions.TrimEntries);
            foreach (var cue in own) lines[cue] = skills[called[0]];
            foreach (var cue in learned) lines[cue] = skills[called[1]];
        }
    }

    /// <summary>Changes with the words, not with the other figures that stand beside them.</summary>
    public string Fingerprint => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n',
        ofStyles.SelectMany(style => style.Value.Select(line => (style.Key, line))).Concat(always.Select(line => ("", line)))))));

    public void Write(string folder)
    {
        var speaker = Speaker.Find(character)!;
        var waves = always.Values.Concat(ofStyles.Values.SelectMany(style => style.Values)).Distinct().AsParallel().ToDictionary(text => text, text => Sheets.Say(speaker, text));
        foreach (var (style, lines) in ofStyles)
        {
            var cues = always.Concat(lines).OrderBy(line => line.Key).Select(line => Sheets.Voice(line.Key, line.Value, waves[line.Value])).ToList();
            Sheets.Write(folder, "CS-SE-Unit-" + style, [.. cues.Where(cue => cue.Id < FirstOfFight), Any(Day, 4, 5), Any(Night, 6, 7)]);
            Sheets.Write(folder, "CS-SE-UnitBattle-" + style, cues.Where(cue => cue.Id is LevelUp or >= FirstOfFight));
        }

        Cue Any(int cue, params int[] lines) => Sheets.Voice(cue, "", [.. lines.Select(line => waves[always[line]])]);
    }

    static IEnumerable<string[]> Rows(string path, char between, int cells) => Sources.Text(path).Split('\n')
        .Where(line => line.Trim() != "" && line[0] != '#').Select(line => line.Split(between, cells, StringSplitOptions.TrimEntries));
}
