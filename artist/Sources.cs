using System.Collections.Concurrent;

namespace MirelQuorin.Artist;

/// <summary>The text files from which pictures, music and voices are made. They are read at run time, so a changed one needs no build.</summary>
public static class Sources
{
    static readonly SortedDictionary<string, string> files = new(TextFiles(Path.Combine(GameFolder.Root, "artist"), "")
        .Concat(TextFiles(GameFolder.Tables, "data")).ToDictionary(), StringComparer.Ordinal);
    static readonly ConcurrentDictionary<string, string> texts = new(), contents = new();

    /// <summary>Returns the content of a text file by its path below artist/, or of one of the game's tables: "data/quests.txt".</summary>
    public static string Text(string path) => texts.GetOrAdd(path, path => File.ReadAllText(files[path]));

    /// <summary>Returns the path of a text by its file name, in the folder or any subfolder.</summary>
    public static string? Find(string folder, string name) =>
        files.Keys.FirstOrDefault(path => path.StartsWith(folder, StringComparison.Ordinal) && Path.GetFileNameWithoutExtension(path) == name);

    /// <summary>Returns a story that was saved by the game's editor, from any subfolder of artist/stories, or null.</summary>
    public static byte[]? Script(string story) =>
        Directory.EnumerateFiles(Path.Combine(GameFolder.Root, "artist", "stories"), story + FileConstants.EXTENTION_BIN, SearchOption.AllDirectories)
            .FirstOrDefault() is { } path ? File.ReadAllBytes(path) : null;

    /// <summary>Returns the rows of one of the game's tables ("data/quests.txt"), each with its cells by column name.</summary>
    public static IEnumerable<Dictionary<string, string>> Rows(string path)
    {
        string[]? names = null;
        foreach (var line in Text(path).Split('\n'))
        {
            if (line.StartsWith('#') || !line.Contains('|')) continue;
            var cells = line.Split('|', StringSplitOptions.TrimEntries);
            if (names == null) names = cells;
            // The game reports rows with a wrong number of cells, and waits until they are corrected.
            else if (cells.Length == names.Length) yield return names.Zip(cells).ToDictionary(cell => cell.First, cell => cell.Second);
        }
    }

    /// <summary>Replaces names of the game's rules, such as "{vote_count}", with their values.</summary>
    public static string WithRules(string text) =>
        Placeholders.Fill(text, Rows("data/rules.txt").ToDictionary(row => row["rule"], row => row["value"]).GetValueOrDefault);

    /// <summary>
    /// Returns everything that a string in the code may refer to: a theme colour ("#gold"), a text file ("things/signs.txt"), or all text files whose paths
    /// begin with it ("sound/voices/lines/").
    /// </summary>
    internal static string ReferencedContent(string word) => !word.Contains('/') ? ThemeColors.All.GetValueOrDefault(word, "") : contents.GetOrAdd(word, word =>
        string.Concat(files.Keys.Where(path => path.StartsWith(word, StringComparison.Ordinal)).Select(path => $"{path}\n{Text(path)}\n")));

    static IEnumerable<KeyValuePair<string, string>> TextFiles(string folder, string name) =>
        Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories)
            .Select(file => KeyValuePair.Create(Path.Combine(name, Path.GetRelativePath(folder, file)).Replace('\\', '/'), file));
}
