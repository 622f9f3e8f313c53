namespace MirelQuorin.Tests.Backend;

static class ShippedTables
{
    /// <summary>Copies the game's tables into a folder, where a test can change them.</summary>
    public static void CopyTo(string folder)
    {
        foreach (var file in Directory.GetFiles(GameFolder.Tables, "*.txt", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(GameFolder.Tables, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
