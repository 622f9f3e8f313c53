using System.Collections.Concurrent;

namespace MirelQuorin.Artist;

/// <summary>The texts that the artist draws, sings and speaks from. They are read in place: a changed one needs no build.</summary>
public static class Sources
{
    static readonly SortedDictionary<string, string> files = new(In(Path.Combine(GameFolder.Root, "artist"), "")
        .Concat(In(GameFolder.Tables, "data")).ToDictionary(), StringComparer.Ordinal);
    static readonly ConcurrentDictionary<string, string> texts = new(), meant = new();

    /// <summary>A text file by its path below artist/, or one of the game's tables: "data/quests.txt".</summary>
    public static string Text(string path) => texts.GetOrAdd(path, path => File.ReadAllText(files[path]));

    /// <summary>The path of a text by its name, wherever it lies in a folder.</summary>
    public static string? Find(string folder, string name) =>
        files.Keys.FirstOrDefault(path => path.StartsWith(folder, StringComparison.Ordinal) && Path.GetFileNameWithoutExtension(path) == name);

    /// <summary>A story as the game's editor saves it, wherever it lies among the others.</summary>
    public static byte[]? Script(string story) =>
        Directory.EnumerateFiles(Path.Combine(GameFolder.Root, "artist", "stories"), story + FileConstants.EXTENTION_BIN, SearchOption.AllDirectories)
            .FirstOrDefault() is { } path ? File.ReadAllBytes(path) : null;

    /// <summary>The rows of one of the game's tables ("data/quests.txt"), each with its cells by the names of their columns.</summary>
    public static IEnumerable<Dictionary<string, string>> Rows(string path)
    {
        string[]? names = null;
        foreach (var line in Text(path).Split('\n'))
        {
            if (line.StartsWith('#') || !line.Contains('|')) continue;
            var cells = line.Split('|', StringSplitOptions.TrimEntries);
            if (names == null) names = cells;
            // The game leaves such a row out, and says so.
            else if (cells.Length == names.Length) yield return names.Zip(cells).ToDictionary(cell => cell.First, cell => cell.Second);
        }
    }

    /// <summary>The text with the rules of the game that it names: "{vote_count}".</summary>
    public static string WithRules(string text) =>
        Blanks.Fill(text, Rows("data/rules.txt").ToDictionary(row => row["rule"], row => row["value"]).GetValueOrDefault);

    /// <summary>
    /// All that a word in the code may stand for: a colour of the theme ("#gold"), a text ("things/signs.txt"), or each whose path begins so
    /// ("sound/voices/lines/").
    /// </summary>
    internal static string Meant(string word) => !word.Contains('/') ? ThemeColors.All.GetValueOrDefault(word, "") : meant.GetOrAdd(word, word =>
        string.Concat(files.Keys.Where(path => path.StartsWith(word, StringComparison.Ordinal)).Select(path => $"{path}\n{Text(path)}\n")));

    static IEnumerable<KeyValuePair<string, string>> In(string folder, string name) =>
        Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories)
            .Select(file => KeyValuePair.Create(Path.Combine(name, Path.GetRelativePath(folder, file)).Replace('\\', '/'), file));
}
