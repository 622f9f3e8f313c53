namespace MirelQuorin.Desktop;

/// <summary>Where the screens and the drawn content lie, seen from the program.</summary>
public static class House
{
    public static string Root { get; } = Find();
    public static string Screens => Path.Combine(Root, "screens");
    public static string Content => Path.Combine(Root, "out", "content");

    static string Find()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "screens", "theme.xml"))) return folder;
        throw new DirectoryNotFoundException("The folder \"screens\" isn't beside the program or above it.");
    }
}
