using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Writes files atomically: a reader finds either the old file or the complete new one, even if the process was killed.</summary>
public static partial class AtomicFile
{
    /// <summary>Identifies this process in file names. Process ids wouldn't do: two containers may have the same ones.</summary>
    static readonly string program = Guid.NewGuid().ToString("N")[..12];
    static int writers;

    public static void Write(string path, byte[] content) => Write(path, stream => stream.Write(content));

    public static void Write(string path, Action<Stream> write)
    {
        var tempPath = TempPath(path);
        try
        {
            using (var stream = File.Create(tempPath))
            {
                write(stream);
                // Without this, a power cut could leave an empty file under the new name.
                stream.Flush(true);
            }
            File.Move(tempPath, path, true);
        }
        catch
        {
            File.Delete(tempPath);
            throw;
        }
    }

    /// <summary>Whether the error means that the disk is full (ENOSPC).</summary>
    public static bool IsDiskFull(Exception fault) => fault is IOException { HResult: 28 };

    /// <summary>Returns a temporary name beside the file and creates the folder if necessary. The name is unique across threads and processes.</summary>
    internal static string TempPath(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        return $"{path}.{program}-{Interlocked.Increment(ref writers)}~";
    }

    [GeneratedRegex(@"\.[0-9a-f]{12}-\d+~$")]
    private static partial Regex TempFileName();

    /// <summary>Deletes the temporary files that killed processes have left. Must be called only by the process that has locked the folder.</summary>
    public static void DeleteTempFiles(string folder)
    {
        try
        {
            foreach (var file in Directory.EnumerateFiles(folder, "*~", SearchOption.AllDirectories))
                if (!file.Contains(program) && TempFileName().IsMatch(file)) File.Delete(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"can't tidy {folder}: {fault.Message}");
        }
    }
}
