using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Writes files so that a reader finds the old one or the whole new one, never a half, whenever the program ends.</summary>
public static partial class WholeFile
{
    /// <summary>Programs in two containers may have the same number.</summary>
    static readonly string program = Guid.NewGuid().ToString("N")[..12];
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

    /// <summary>What the name of a file's copy ends with.</summary>
    public const string Copy = ".copy";

    /// <summary>
    /// Lays a copy beside a file that nobody may lose: a disk that damages one of them leaves the other. It may fail, or be damaged itself, as
    /// the file stands.
    /// </summary>
    public static void KeepCopy(string path)
    {
        try
        {
            File.Copy(path, path + Copy, true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} has no copy: {fault.Message}");
        }
    }

    /// <summary>
    /// A name beside the file, in a folder that exists. Two writers never have the same one, nor do two programs.
    /// </summary>
    internal static string Aside(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        return $"{path}.{program}-{Interlocked.Increment(ref writers)}~";
    }

    [GeneratedRegex(@"\.[0-9a-f]{12}-\d+~$")]
    private static partial Regex Left();

    /// <summary>
    /// Removes what programs that were killed have left half written, and nothing that merely looks like it. To be called by the only one that
    /// uses the folder.
    /// </summary>
    public static void Tidy(string folder)
    {
        try
        {
            foreach (var file in Directory.EnumerateFiles(folder, "*~", SearchOption.AllDirectories))
                if (!file.Contains(program) && Left().IsMatch(file)) File.Delete(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"can't tidy {folder}: {fault.Message}");
        }
    }
}
