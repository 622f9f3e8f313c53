using System.Buffers.Binary;

namespace Engine;

/// <summary>Finds fonts with Japanese letters on this machine.</summary>
public static class FontFiles
{
    /// <summary>The fonts for which the screens were designed, at the paths where their packages install them: these are tried before any search.</summary>
    const string Usual = "/usr/share/fonts/opentype/mplus/Mplus1-{0}.otf", UsualFallback = "/usr/share/fonts/truetype/migmix/migmix-1p-{0}.ttf";

    static readonly string[] folders =
    [
        "/usr/share/fonts", "/usr/local/share/fonts",
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".local/share/fonts"),
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
    ];

    /// <summary>Other Japanese fonts: file names by weight, the best font first.</summary>
    static readonly (int Weight, string File)[][] others =
    [
        Named("NotoSansJP-{0}.otf"), Named("NotoSansJP-{0}.ttf"), Named("NotoSansCJK-{0}.ttc"), [(400, "ipaexg.ttf")], [(400, "ipag.ttf")],
    ];

    static readonly (int Weight, string File)[][] families = [Named("Mplus1-{0}.otf"), Named("MPLUS1-{0}.ttf"), .. others];
    static readonly (int Weight, string File)[][] fallbacks = [[(400, "migmix-1p-regular.ttf"), (700, "migmix-1p-bold.ttf")], .. others];

    static (int, string)[] Named(string name) =>
        [.. Enum.GetValues<FontWeight>().Select(weight => ((int)weight, string.Format(name, weight)))];

    /// <summary>Returns the font of this weight, or of the nearest one available.</summary>
    public static byte[] Read(FontWeight weight)
    {
        var usual = string.Format(Usual, weight);
        return File.Exists(usual) ? File.ReadAllBytes(usual) : Read(weight, folders);
    }

    internal static byte[] Read(FontWeight weight, IEnumerable<string> folders) => Search(families, weight, folders) ?? throw new NoFontException();

    /// <summary>Returns a font for characters that the game's font lacks, or null if there is none.</summary>
    internal static byte[]? ReadFallback(bool bold)
    {
        var usual = string.Format(UsualFallback, bold ? "bold" : "regular");
        return File.Exists(usual) ? File.ReadAllBytes(usual) : ReadFallback(bold, folders);
    }

    internal static byte[]? ReadFallback(bool bold, IEnumerable<string> folders) =>
        Search(fallbacks, bold ? FontWeight.Bold : FontWeight.Regular, folders);

    static byte[]? Search((int Weight, string File)[][] families, FontWeight weight, IEnumerable<string> folders)
    {
        var files = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (var folder in folders.Where(Directory.Exists))
            foreach (var path in Directory.EnumerateFiles(folder, "*.?t?", options))
                files.TryAdd(Path.GetFileName(path), path);
        foreach (var family in families)
            foreach (var (_, name) in family.OrderBy(file => Math.Abs(file.Weight - (int)weight)))
                if (files.TryGetValue(name, out var path))
                    return Single(File.ReadAllBytes(path));
        return null;
    }

    /// <summary>Extracts the first font of a collection: most systems use collections, but the font reader doesn't support them.</summary>
    static byte[] Single(byte[] file)
    {
        if (!file.AsSpan().StartsWith("ttcf"u8))
            return file;
        var head = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(12));
        var tables = BinaryPrimitives.ReadUInt16BigEndian(file.AsSpan(head + 4));
        var face = new MemoryStream();
        face.Write(file, head, 12 + 16 * tables);
        for (var i = 0; i < tables; i++)
        {
            var record = 12 + 16 * i;
            var at = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(head + record + 8));
            var length = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(head + record + 12));
            BinaryPrimitives.WriteInt32BigEndian(face.GetBuffer().AsSpan(record + 8), (int)face.Length);
            face.Write(file, at, length);
            face.SetLength(face.Length + 3 & ~3);
            face.Position = face.Length;
        }
        return face.ToArray();
    }
}
