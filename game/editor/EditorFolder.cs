using System.Text;

namespace MirelQuorin.Stories.Editor;

/// <summary>The folder with the scripts, tables and templates of the editor.</summary>
static class EditorFolder
{
    const long Largest = 64 << 20;

    public static string Root => PlayerFolder.Of(DataTemplateConstants.BINARY_DATA_PATH);

    /// <summary>Returns the path of a file, whether it exists or not. Returns null if the name is invalid or leads out of the folder.</summary>
    public static string? Find(string name)
    {
        if (Path.GetFileNameWithoutExtension(name).Trim() != "" && TypedText.Seen(name) == name && ContentPath.IsSafePath(name)) return Path.Combine(Root, name);
        Log.Warn($"「{name}」という名前のファイルは使えません");
        return null;
    }

    /// <summary>Reads a file. Returns null if it doesn't exist or can't be read, and logs why.</summary>
    public static byte[]? Read(string name)
    {
        if (Find(name) is not { } path) return null;
        try
        {
            if (new FileInfo(path).Length > Largest) throw new IOException("大きすぎます");
            return System.IO.File.ReadAllBytes(path);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error(fault is FileNotFoundException ? $"{name}がありません" : $"{name}を読めません：{fault.Message}");
            return null;
        }
    }

    public static List<string>? ReadLines(string name)
    {
        if (Read(name) is not { } content) return null;
        using var text = new StreamReader(new MemoryStream(content), Encoding.UTF8);
        var lines = new List<string>();
        while (text.ReadLine() is { } line) lines.Add(line);
        return lines;
    }

    /// <summary>The names of all files with this extension, also in subfolders, as <see cref="Find"/> takes them.</summary>
    public static IEnumerable<string> All(string extension) =>
        Directory.GetFiles(Root, "*" + extension, SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(Root, path).Replace('\\', '/')).Order(StringComparer.Ordinal);

    /// <summary>Returns a name that no file has yet, such as <c>Unsaved.bin</c> or <c>Unsaved2.bin</c>.</summary>
    public static string FindUnusedName(string name, string extension)
    {
        var unused = name + extension;
        for (var i = 2; System.IO.File.Exists(Path.Combine(Root, unused)); i++) unused = $"{name}{i}{extension}";
        return unused;
    }

    /// <summary>Writes a file. Incomplete (<paramref name="whole"/> is false) or empty content doesn't replace a file that isn't empty.</summary>
    public static bool Write(string name, ReadOnlyMemory<byte> content, bool whole = true)
    {
        if (Find(name) is not { } path) return false;
        if ((!whole || content.Length == 0) && Holds(path))
        {
            Log.Warn($"{name}は、いまの台本より多くを持っているので、前のまま残しました");
            return false;
        }
        try
        {
            AtomicFile.Write(path, stream => stream.Write(content.Span));
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{name}を書けません：{fault.Message}");
            return false;
        }
    }

    /// <summary>
    /// Whether a converted file is newer than its source. Then it may have been edited by hand, and stays. If a new conversion would change it, a warning
    /// says so, because a source that was copied here can be older, too.
    /// </summary>
    /// <param name="content">The result of the new conversion.</param>
    public static bool IsNewer(string made, string source, ReadOnlyMemory<byte> content)
    {
        var (there, from) = (new FileInfo(Path.Combine(Root, made)), new FileInfo(Path.Combine(Root, source)));
        if (!there.Exists || there.LastWriteTimeUtc <= from.LastWriteTimeUtc) return false;
        if (!content.Span.SequenceEqual(Read(made))) Log.Warn($"{made}は{source}より新しいので、そのままです");
        return true;
    }

    static bool Holds(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };
}
