using MirelQuorin.Stories;

namespace MirelQuorin.Artist.Stories;

/// <summary>
/// Reads a scene as its author wrote it (how-to-write.md) and creates the commands that the game
/// plays. The commands for the stage are in the other files of this class.
/// </summary>
public sealed partial class StoryText
{
    const char WideSpace = '　';

    /// <summary>Commands that can come before the scene opens. All others open it first, even "if", since the lines after that may be skipped.</summary>
    static readonly string[] early = ["place", "faces", "music", "sound", "note", "add"];

    readonly string story;
    readonly List<string> faults = [];
    readonly Dictionary<string, Action<Arguments>> handlers;
    int line;

    StoryText(string story)
    {
        this.story = story;
        handlers = new()
        {
            ["place"] = Place, ["faces"] = Faces, ["window"] = _ => Window(), ["enter"] = Enter, ["exit"] = Exit,
            ["mood"] = Mood, ["turn"] = Turn, ["light"] = Light, ["move"] = Move, ["zoom"] = Zoom, ["tint"] = Tint, ["dark"] = Dark,
            ["bright"] = Bright, ["flash"] = Flash, ["picture"] = Picture, ["change"] = Change, ["sway"] = Sway, ["movie"] = Movie,
            ["remove"] = Remove, ["toy"] = Toy, ["play"] = Play,
            ["wait"] = Wait, ["tap"] = _ => Tap(), ["text"] = Text, ["retext"] = Retext, ["music"] = Music, ["sound"] = Sound,
            ["voice"] = VoiceNumber, ["choice"] = Choice, ["note"] = Note, ["add"] = Add, ["if"] = If, ["end"] = _ => End(),
        };
    }

    public List<ScriptBaseData> Commands { get; } = [];

    /// <summary>All lines with a voice, in the order in which the commands count them.</summary>
    public List<(string Speaker, string Text)> Voices { get; } = [];

    /// <summary>Reads a story. All mistakes are reported at once, each with its line.</summary>
    public static StoryText Read(string story, string text)
    {
        var reader = new StoryText(story);
        foreach (var (number, entry) in JoinLines(text))
        {
            reader.line = number;
            try
            {
                reader.Interpret(entry);
            }
            catch (FormatException fault)
            {
                reader.Fault(fault.Message);
            }
        }
        if (reader.blocks.Count > 0) reader.Fault($"the end of \"if {reader.blocks.Peek().Label}\" is missing");
        return reader.faults.Count == 0 ? reader : throw new FormatException(string.Join('\n', reader.faults));
    }

    void Fault(string what) => faults.Add($"{story}.txt:{line}: {what}");

    /// <summary>Joins lines that begin with a space to the line before them, and keeps the line breaks.</summary>
    static IEnumerable<(int Number, string Words)> JoinLines(string text)
    {
        var (first, all) = (0, "");
        var number = 0;
        foreach (var line in text.ReplaceLineEndings("\n").Split('\n'))
        {
            number++;
            var content = line.TrimEnd(' ', WideSpace);
            if (content == "" || content[0] == '#') continue;
            if (content[0] is ' ' or WideSpace && first > 0)
            {
                all += "\n" + content.Trim(' ', WideSpace);
                continue;
            }
            if (first > 0) yield return (first, all);
            (first, all) = (number, content);
        }
        if (first > 0) yield return (first, all);
    }

    void Interpret(string entry)
    {
        // A wide space comes before the text of a line. Before it are the speaker and the mood, or a command.
        var parts = entry.Split(WideSpace, 2);
        var command = parts[0].Split((char[])[' ', '\n'], 2)[0];
        if (!sceneOpen && !early.Contains(command)) Window();
        if (handlers.TryGetValue(command, out var handler))
        {
            var args = new Arguments(entry[command.Length..]);
            handler(args);
            if (args.Unused is { } left) throw new FormatException($"{command} doesn't know what to do with \"{left}\"");
        }
        else if (parts.Length == 2) AddLine(parts[0], parts[1]);
        else throw new FormatException($"there is no word {command}");
    }

    T AddCommand<T>(T command, string name = "", bool waits = false) where T : ScriptBaseData
    {
        (command._clickFlag, command._objectName) = (waits ? 1 : 0, name);
        Commands.Add(command);
        return command;
    }

    /// <summary>The arguments of a command: plain ones in order, "key=value" in any order, and a text after a wide space or in further lines.</summary>
    sealed class Arguments
    {
        readonly List<string> positional = [];
        readonly Dictionary<string, string> named = [];

        public Arguments(string all)
        {
            var head = all.IndexOfAny([WideSpace, '\n']) is var end and >= 0 ? all[..end] : all;
            Text = all[head.Length..].Trim(' ', WideSpace, '\n');
            foreach (var word in head.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                if (word.IndexOf('=') is var at and > 0) named[word[..at]] = word[(at + 1)..];
                else positional.Add(word);
        }

        public string Text { get; }

        public string? Peek => positional.FirstOrDefault();

        public string? Unused => positional.FirstOrDefault() ?? named.Keys.FirstOrDefault();

        public string Next(string what) => NextOrNull() ?? throw new FormatException($"{what} is missing");

        public string? NextOrNull()
        {
            if (positional.Count == 0) return null;
            var word = positional[0];
            positional.RemoveAt(0);
            return word;
        }

        /// <summary>Takes the next argument only if it is a number.</summary>
        public float NextNumber(float otherwise) =>
            positional.Count > 0 && float.TryParse(positional[0], out _) ? Parse(NextOrNull()!) : otherwise;

        public float TakeNamed(string key, float otherwise) => named.Remove(key, out var value) ? Parse(value) : otherwise;
        public string TakeNamed(string key, string otherwise) => named.Remove(key, out var value) ? value : otherwise;

        public bool TakeFlag(string word) => positional.Remove(word);

        static float Parse(string word) => float.TryParse(word, out var number)
            ? number : throw new FormatException($"{word} isn't a number");
    }
}
