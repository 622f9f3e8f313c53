namespace MirelQuorin.Desktop;

/// <summary>Where the screens and the drawn content lie, seen from the program.</summary>
public static class House
{
    public static string Root { get; } = Find();
    public static string Screens => Path.Combine(Root, "screens");
    public static string Content => Path.Combine(Root, "out", "content");

    /// <summary>The artist has drawn everything, and hasn't learned anything new since.</summary>
    public static bool IsDrawn => File.GetLastWriteTimeUtc(Mark) > File.GetLastWriteTimeUtc(Artist);

    static string Artist => Path.Combine(AppContext.BaseDirectory, "MirelQuorin.Artist.dll");

    /// <summary>The commands of this folder leave the same mark.</summary>
    static string Mark => Path.Combine(Content, ".drawn");

    public static void MarkDrawn() => File.WriteAllText(Mark, "");

    static string Find()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "screens", "theme.xml"))) return folder;
        throw new DirectoryNotFoundException("The folder \"screens\" isn't beside the program or above it.");
    }
}
