using Engine;

namespace MirelQuorin.Artist;

/// <summary>
/// The lines of one of the thirteen characters outside of stories, and the cue sheets with them: two for each Style. Texts that the game shows with them come
/// from its own data: the lines of the home screen, first words, names of skills.
/// In its great skill each Style says the word at which its play once broke off.
/// </summary>
sealed class Lines
{
    const int FirstWords = 2, FirstOfFight = 16, LevelUp = 9, GreatMoment = 29, Day = 45, Night = 67;
    static readonly int[] firstSkillCues = [24, 28], secondSkillCues = [25, 27];

    // Separates the takes of a line that is often heard in fights. Repeated words get another melody.
    const string TakeSeparator = " / ";

    readonly string character;
    readonly SortedDictionary<int, string> commonLines = [];
    readonly SortedDictionary<string, SortedDictionary<int, string>> linesByStyle = new(StringComparer.Ordinal);

    public Lines(string character)
    {
        this.character = character;
        // Each line of the file begins with the number of its cue, or with the id of the Style that says it.
        var own = new Dictionary<string, string>();
        foreach (var line in Sources.Text($"sound/voices/lines/{character}.txt").Split('\n').Where(line => line != "" && line[0] != '#'))
        {
            var (key, text) = (line[..line.IndexOf(' ')], line[(line.IndexOf(' ') + 1)..]);
            if (key.StartsWith(character)) own[key] = text;
            else commonLines[int.Parse(key)] = text;
        }
        foreach (var line in Sources.Rows("data/lines.txt").Where(line => line["chara_id"] == character))
            commonLines[int.Parse(line["cue_id"])] = line["voice_text"].Replace("\\n", "");

        var skills = Sources.Rows("data/skills.txt").ToDictionary(skill => skill["skill_id"], skill => skill["skill_name"] + "！");
        var words = Sources.Text("data/texts/styles.txt").Split("=== ");
        foreach (var style in Sources.Rows("data/styles.txt").Where(style => style["chara_id"] == character))
        {
            var lines = linesByStyle[style["style_id"]] = [];
            lines[FirstWords] = words.FirstOrDefault(part => part.StartsWith(style["style_id"]))?.Split("--- first_text\n")[1].Split("\n\n")[0].Replace("\n", "")
                ?? throw new KeyNotFoundException($"data/texts/styles.txt has no first words of {style["style_id"]}");
            lines[GreatMoment] = own.GetValueOrDefault(style["style_id"])
                ?? throw new KeyNotFoundException($"sound/voices/lines/{character}.txt has no word for the great moment of {style["style_id"]}");
            var called = style["skill_ids"].Split(',', StringSplitOptions.TrimEntries);
            foreach (var cue in firstSkillCues) lines[cue] = skills[called[0]] + TakeSeparator + skills[called[0]];
            foreach (var cue in secondSkillCues) lines[cue] = skills[called[1]] + TakeSeparator + skills[called[1]];
        }
    }

    public void Write(string folder)
    {
        var speaker = Speaker.Find(character)!;
        var waves = commonLines.Values.Concat(linesByStyle.Values.SelectMany(style => style.Values))
            .SelectMany(Takes).Distinct().AsParallel().ToDictionary(take => take, take => CueSheets.Speak(speaker, take.Text, take: take.Number));
        foreach (var (style, lines) in linesByStyle)
        {
            var cues = commonLines.Concat(lines).OrderBy(line => line.Key).Select(line =>
                CueSheets.Voice(line.Key, line.Value, [.. Takes(line.Value).Select(take => waves[take])])).ToList();
            CueSheets.Write(folder, "CS-SE-Unit-" + style, [.. cues.Where(cue => cue.Id < FirstOfFight), Any(Day, 4, 5), Any(Night, 6, 7)]);
            CueSheets.Write(folder, "CS-SE-UnitBattle-" + style, cues.Where(cue => cue.Id is LevelUp or >= FirstOfFight));
        }

        static IEnumerable<(string Text, int Number)> Takes(string text) =>
            text.Split(TakeSeparator).GroupBy(words => words).SelectMany(same => same.Select((words, number) => (words, number)));

        Cue Any(int cue, params int[] lines) => CueSheets.Voice(cue, "", [.. lines.Select(line => waves[(commonLines[line], 0)])]);
    }
}
