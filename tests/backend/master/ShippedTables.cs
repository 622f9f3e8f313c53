namespace MirelQuorin.Tests.Backend;

static class ShippedTables
{
    /// <summary>There they can be changed.</summary>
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
