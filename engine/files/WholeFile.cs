namespace Engine;

/// <summary>Writes files so that a reader finds the old one or the whole new one, never a half, whenever the program ends.</summary>
public static class WholeFile
{
    static int writers;

    public static void Write(string path, byte[] content) => Write(path, stream => stream.Write(content));

    public static void Write(string path, Action<Stream> write)
    {
        var aside = Aside(path);
        try
        {
            using (var stream = File.Create(aside))
            {
                write(stream);
                // Else a power cut could leave the new name with nothing behind it.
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

    /// <summary>
    /// A name beside the file, in a folder that exists. Two writers never have the same one, and a program that was killed
    /// leaves few behind, since the next run uses them again.
    /// </summary>
    internal static string Aside(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        return $"{path}.{Interlocked.Increment(ref writers)}~";
    }
}
