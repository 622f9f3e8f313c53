using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin.Artist;

/// <summary>
/// What the artist draws with: its own code, which it carries inside the program, and its texts, which are read in place, so that a changed
/// one needs no build. By them it knows what is to be drawn anew.
/// </summary>
public static class Sources
{
    const string Tables = "data/";
    static readonly string folder = Path.Combine(GameFolder.Root, "artist");
    static readonly SortedSet<string> names = new(typeof(Sources).Assembly.GetManifestResourceNames().Where(name => name.StartsWith("source/"))
        .Concat(Texts(folder, "")).Concat(Texts(GameFolder.Tables, Tables)), StringComparer.Ordinal);
    static readonly ConcurrentDictionary<string, string> hashes = new();

    /// <summary>
    /// One text for everything that begins with the given paths ("figures/", "sheets/Icons") or lies in a folder itself ("figures/*").
    /// The paper toolkit always counts too.
    /// </summary>
    public static string Fingerprint(params string[] paths) => FingerprintOf([.. paths.Prepend("paper/").Distinct()]);

    /// <summary>The same for works that use no paper, or little of it.</summary>
    public static string FingerprintOf(params string[] paths) =>
        Hash(Encoding.UTF8.GetBytes(string.Concat(paths.Select(path => hashes.GetOrAdd(path, OfPath)))));

    public static bool Has(string path) => names.Contains("source/" + path);

    /// <summary>One text for what a work shows of the game's tables. Their other cells may change without it.</summary>
    public static string FingerprintOfShown<T>(IEnumerable<T> shown) => Hash(Encoding.UTF8.GetBytes(string.Join('\n', shown)));

    /// <summary>A text file by its path below artist/, or one of the game's tables: "data/quests.txt".</summary>
    public static string Text(string path)
    {
        using var reader = new StreamReader(Open("source/" + path));
        return reader.ReadToEnd();
    }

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

    static string OfPath(string path)
    {
        var start = "source/" + path.TrimEnd('*');
        var files = names.Where(name => name.StartsWith(start, StringComparison.Ordinal)
            && (path[^1] != '*' || !name[start.Length..].Contains('/'))).ToList();
        if (files.Count == 0) throw new ArgumentException($"Nothing of the artist lies at {path}.");
        using var all = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var name in files)
        {
            using var stream = Open(name);
            var bytes = new byte[stream.Length];
            stream.ReadExactly(bytes);
            all.AppendData(Encoding.UTF8.GetBytes(name));
            all.AppendData(bytes);
        }
        return Convert.ToHexString(all.GetHashAndReset());
    }

    static IEnumerable<string> Texts(string folder, string start) => Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories)
        .Select(file => $"source/{start}{Path.GetRelativePath(folder, file).Replace('\\', '/')}");

    static Stream Open(string name)
    {
        var path = name["source/".Length..];
        return typeof(Sources).Assembly.GetManifestResourceStream(name) ?? File.OpenRead(path.StartsWith(Tables)
            ? Path.Combine(GameFolder.Tables, path[Tables.Length..]) : Path.Combine(folder, path));
    }

    static string Hash(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes))[..32];
}
