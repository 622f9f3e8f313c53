namespace Engine;

/// <summary>Writes files so that a reader finds the old one or the whole new one, never a half, whenever the program ends.</summary>
public static class WholeFile
{
    public static void Write(string path, byte[] content) => Write(path, stream => stream.Write(content));

    public static void Write(string path, Action<Stream> write)
    {
        path = Path.GetFullPath(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var aside = Aside(path);
        try
        {
            using (var stream = File.Create(aside))
            {
                write(stream);
                stream.Flush(true);
            }
            File.Move(aside, path, true);
        }
        catch
        {
            File.Delete(aside);
            throw;
        }
    }

    /// <summary>A new name beside the file, so that two writers don't meet.</summary>
    internal static string Aside(string path) => $"{path}.{Guid.NewGuid():N}~";
}
