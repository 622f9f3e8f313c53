using Engine;

namespace MirelQuorin.Desktop;

/// <summary>The folders of the screens and of the generated content, and whether the content is up to date.</summary>
public static class Installation
{
    public static string Root => GameFolder.Root;
    public static string Screens => Path.Combine(Root, "screens");
    public static string Content => Path.Combine(Root, "out", "content");

    /// <summary>Whether everything is generated, and nothing that the artist is built from or reads has changed since then.</summary>
    public static bool IsUpToDate => IsNew(Mark);

    /// <summary>The artist's progress when the game was closed; null if it is unknown or something has changed since then.</summary>
    public static Progress? SavedProgress => IsNew(HalfMark) ? Progress.Parse(File.ReadAllText(HalfMark)) : null;

    /// <summary>True if the artist has never run.</summary>
    public static bool IsEmpty => !File.Exists(Mark) && !File.Exists(HalfMark);

    static bool IsNew(string mark)
    {
        var drawn = File.GetLastWriteTimeUtc(mark);
        return In(AppContext.BaseDirectory, "*.dll").Concat(In(GameFolder.Tables, "*.txt"))
            .Concat(In(Path.Combine(Root, "artist"), "*.txt")).Concat(In(Path.Combine(Root, "artist", "stories"), "*.bin"))
            .Append(new FileInfo(Path.Combine(Screens, "theme.xml"))).All(file => drawn > file.LastWriteTimeUtc);
    }

    /// <summary>Returns the files and also the folders, because their time changes when a file is moved or removed.</summary>
    static IEnumerable<FileSystemInfo> In(string folder, string files)
    {
        var root = new DirectoryInfo(folder);
        return [root, .. root.EnumerateDirectories("*", SearchOption.AllDirectories), .. root.EnumerateFiles(files, SearchOption.AllDirectories)];
    }

    /// <summary>File whose time is the start of the artist's last complete run. <c>.ci/prepare</c> writes it, too.</summary>
    static string Mark => Path.Combine(Content, ".drawn");
    static string HalfMark => Path.Combine(Content, ".drawing");

    /// <param name="since">When the artist began: later changes aren't included yet.</param>
    public static void MarkUpToDate(DateTime since) => WriteMark(Mark, "", since);
    public static void SaveProgress(Progress progress, DateTime since) => WriteMark(HalfMark, $"{progress}", since);

    static void WriteMark(string mark, string text, DateTime since)
    {
        try
        {
            File.WriteAllText(mark, text);
            File.SetLastWriteTimeUtc(mark, since);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Without the mark the artist checks everything again at the next start.
            Log.Warn($"{mark}: {fault.Message}");
        }
    }
}
