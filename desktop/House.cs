namespace MirelQuorin.Desktop;

/// <summary>Where the screens and the drawn content lie, and whether the artist has something to do.</summary>
public static class House
{
    public static string Root => GameFolder.Root;
    public static string Screens => Path.Combine(Root, "screens");
    public static string Content => Path.Combine(Root, "out", "content");

    /// <summary>Everything is drawn, and since then neither the artist's skill nor what it draws and says has changed.</summary>
    public static bool IsDrawn
    {
        get
        {
            var drawn = File.GetLastWriteTimeUtc(Mark);
            return drawn > File.GetLastWriteTimeUtc(Path.Combine(AppContext.BaseDirectory, "MirelQuorin.Artist.dll"))
                && new[] { GameFolder.Tables, Path.Combine(Root, "artist") }
                    .SelectMany(folder => new DirectoryInfo(folder).EnumerateFiles("*.txt", SearchOption.AllDirectories))
                    .All(file => drawn > file.LastWriteTimeUtc);
        }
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
