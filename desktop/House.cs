using Engine;

namespace MirelQuorin.Desktop;

/// <summary>Where the screens and the drawn content lie, and whether the artist has something to do.</summary>
public static class House
{
    public static string Root => GameFolder.Root;
    public static string Screens => Path.Combine(Root, "screens");
    public static string Content => Path.Combine(Root, "out", "content");

    /// <summary>Everything is drawn, and nothing has changed since then that the artist is built from or reads. It knows best what that means.</summary>
    public static bool IsDrawn => IsNew(Mark);

    /// <summary>How far the artist had come when the game was closed. Null: nobody knows, or something has changed since then.</summary>
    public static Progress? Halfway => IsNew(HalfMark) ? Progress.Parse(File.ReadAllText(HalfMark)) : null;

    /// <summary>The artist has never been here.</summary>
    public static bool IsEmpty => !File.Exists(Mark) && !File.Exists(HalfMark);

    static bool IsNew(string mark)
    {
        var drawn = File.GetLastWriteTimeUtc(mark);
        return In(AppContext.BaseDirectory, "*.dll").Concat(In(GameFolder.Tables, "*.txt"))
            .Concat(In(Path.Combine(Root, "artist"), "*.txt")).Concat(In(Path.Combine(Root, "artist", "stories"), "*.bin"))
            .Append(new FileInfo(Path.Combine(Screens, "theme.xml"))).All(file => drawn > file.LastWriteTimeUtc);
    }

    /// <summary>With the folders, which change when something is moved or removed.</summary>
    static IEnumerable<FileSystemInfo> In(string folder, string files)
    {
        var root = new DirectoryInfo(folder);
        return [root, .. root.EnumerateDirectories("*", SearchOption.AllDirectories), .. root.EnumerateFiles(files, SearchOption.AllDirectories)];
    }

    /// <summary>The commands of this folder leave the same mark.</summary>
    static string Mark => Path.Combine(Content, ".drawn");
    static string HalfMark => Path.Combine(Content, ".drawing");

    /// <param name="since">When the artist began: what changed after that is still to be drawn.</param>
    public static void MarkDrawn(DateTime since) => Leave(Mark, "", since);
    public static void MarkHalfway(Progress progress, DateTime since) => Leave(HalfMark, $"{progress}", since);

    static void Leave(string mark, string text, DateTime since)
    {
        try
        {
            File.WriteAllText(mark, text);
            File.SetLastWriteTimeUtc(mark, since);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Without a mark the artist looks again next time.
            Log.Warn($"{mark}: {fault.Message}");
        }
    }
}
