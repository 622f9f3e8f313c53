using System.Text.Json;
using Engine;

namespace MirelQuorin.Artist;

/// <summary>What the thirteen say outside of stories, and the sheets that hold it: two for each of their Styles.</summary>
static class Lines
{
    const int FirstOfFight = 16, LevelUp = 9, Day = 45, Night = 67;
    const int Craft = 24, CraftOfHelp = 28;

    public static void Write(string folder, string character)
    {
        var speaker = Speaker.Find(character)!;
        var lines = Read($"sound/voices/lines/{character}.txt");
        var crafts = Read("sound/voices/crafts.txt");
        var said = lines.AsParallel().ToDictionary(line => int.Parse(line.Key), line => Sheets.Voice(int.Parse(line.Key), line.Value, Sheets.Say(speaker, line.Value)));
        Wave[] Of(params int[] cues) => [.. cues.SelectMany(cue => said[cue].Waves)];

        foreach (var (style, craft) in crafts.Where(craft => craft.Key.StartsWith(character)))
        {
            var called = Sheets.Say(speaker, craft);
            Sheets.Write(folder, "CS-SE-Unit-" + style, [.. said.Values.Where(cue => cue.Id < FirstOfFight).OrderBy(cue => cue.Id),
                Sheets.Voice(Day, "", Of(4, 5)), Sheets.Voice(Night, "", Of(6, 7))]);
            Sheets.Write(folder, "CS-SE-UnitBattle-" + style, [said[LevelUp], .. said.Values.Where(cue => cue.Id >= FirstOfFight)
                .Append(Sheets.Voice(Craft, craft, called)).Append(Sheets.Voice(CraftOfHelp, craft, called)).OrderBy(cue => cue.Id)]);
        }

        // The game server shows the same words that are heard.
        var texts = Path.Combine(folder, "voices", character + ".json");
        Directory.CreateDirectory(Path.GetDirectoryName(texts)!);
        File.WriteAllText(texts, JsonSerializer.Serialize(lines, new JsonSerializerOptions { WriteIndented = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping }));
    }

    static Dictionary<string, string> Read(string path) => Sources.Text(path).Split('\n').Select(line => line.Trim())
        .Where(line => line != "" && line[0] != '#').ToDictionary(line => line.Split(' ')[0], line => line[(line.IndexOf(' ') + 1)..]);
}
