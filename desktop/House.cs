namespace MirelQuorin.Desktop;

/// <summary>Where the screens and the drawn content lie, and whether the artist has something to do.</summary>
public static class House
{
    public static string Root => GameFolder.Root;
    public static string Screens => Path.Combine(Root, "screens");
    public static string Content => Path.Combine(Root, "out", "content");

    /// <summary>Everything is drawn, and nothing has changed since then that the artist is built from or reads. It knows best what that means.</summary>
    public static bool IsDrawn
    {
        get
        {
            var drawn = File.GetLastWriteTimeUtc(Mark);
            return In(AppContext.BaseDirectory, "*.dll").Concat(In(GameFolder.Tables, "*.txt")).Concat(In(Path.Combine(Root, "artist"), "*.txt"))
                .Append(new FileInfo(Path.Combine(Screens, "theme.xml"))).All(file => drawn > file.LastWriteTimeUtc);
        }
    }

    /// <summary>With the folders, which change when something is moved or removed.</summary>
    static IEnumerable<FileSystemInfo> In(string folder, string files)
    {
        var root = new DirectoryInfo(folder);
        return [root, .. root.EnumerateDirectories("*", SearchOption.AllDirectories), .. root.EnumerateFiles(files, SearchOption.AllDirectories)];
    }

    /// <summary>The commands of this folder leave the same mark.</summary>
    static string Mark => Path.Combine(Content, ".drawn");

    /// <param name="since">When the artist began: what changed after that is still to be drawn.</param>
    public static void MarkDrawn(DateTime since)
    {
        File.WriteAllText(Mark, "");
        File.SetLastWriteTimeUtc(Mark, since);
    }
}
