namespace MirelQuorin;

/// <summary>Finds the folder of the game, which contains the screens, tables, texts and drawn content.</summary>
public static class GameFolder
{
    public static string Root { get; } = Find();

    /// <summary>The master data. They are read from this folder, so a changed table needs no build.</summary>
    public static string Tables { get; } = Path.Combine(Root, "backend", "data");

    static string Find()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (System.IO.File.Exists(Path.Combine(folder, "screens", "theme.xml"))) return folder;
        throw new DirectoryNotFoundException("The folder \"screens\" isn't beside the program or above it.");
    }
}
