using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin.Artist;

/// <summary>
/// The artist carries its own code and data inside the program, so that it knows what it drew with,
/// wherever it runs.
/// </summary>
public static class Sources
{
    static readonly SortedSet<string> names = new(typeof(Sources).Assembly.GetManifestResourceNames().Where(n => n.StartsWith("source/")),
        StringComparer.Ordinal);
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

    /// <summary>A text file of the artist by its path below artist/.</summary>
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
            else yield return names.Zip(cells).ToDictionary(cell => cell.First, cell => cell.Second);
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

    static Stream Open(string name) =>
        typeof(Sources).Assembly.GetManifestResourceStream(name) ?? throw new FileNotFoundException($"The artist has no {name}.");

    static string Hash(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes))[..32];
}
