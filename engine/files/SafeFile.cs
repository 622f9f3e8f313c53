using System.Text.Json;

namespace Engine;

/// <summary>
/// A file that players must not lose. It has a checksum and a copy, which takes its place if it is lost or damaged. Damaged files are kept under another name,
/// in case they can be repaired by hand.
/// </summary>
public static class SafeFile
{
    public const string CopySuffix = ".copy";

    public static void Write(string path, params IReadOnlyList<byte[]> parts)
    {
        Checksum.Write(path, parts);
        WriteCopy(path);
    }

    public static T? Read<T>(string path, Func<byte[], T?> parse) where T : class => Read(path, parse, out _);

    /// <summary>
    /// Returns the parsed content, or null if there is no intact file. Throws an <see cref="IOException"/> if a file can't be read now: it must not be treated
    /// as lost.
    /// </summary>
    /// <param name="parse">Throws an <see cref="InvalidDataException"/> or a <see cref="JsonException"/>, or returns null, if the content is damaged.</param>
    /// <param name="damaged">The new name of a damaged file; otherwise null.</param>
    public static T? Read<T>(string path, Func<byte[], T?> parse, out string? damaged) where T : class
    {
        var copyPath = path + CopySuffix;
        byte[]? own = Load(path), copy = Load(copyPath);
        var intact = Parse(path, own, parse);
        var result = intact ?? Parse(copyPath, copy, parse);
        if (result == null && (own == null || copy == null)) throw new IOException($"{path} can't be read.");
        damaged = intact == null && File.Exists(path) ? SetAside(path) : null;
        // Otherwise the next file of this name would overwrite it.
        if (result == null && File.Exists(copyPath)) SetAside(copyPath);
        if (result == null) return null;
        if (intact == null) AtomicFile.Write(path, copy!);
        else if (!own.AsSpan().SequenceEqual(copy)) WriteCopy(path);
        return result;
    }

    /// <summary>Returns an empty array if the file is missing, and null if it can't be read.</summary>
    static byte[]? Load(string path)
    {
        try
        {
            // File.Exists would also return false for a file in a folder that may not be entered.
            return File.ReadAllBytes(path);
        }
        catch (Exception fault) when (fault is FileNotFoundException or DirectoryNotFoundException)
        {
            return [];
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error(fault.Message);
            return null;
        }
    }

    /// <summary>Returns null if the file is missing or damaged.</summary>
    static T? Parse<T>(string path, byte[]? content, Func<byte[], T?> parse) where T : class
    {
        if (content is null or []) return null;
        try
        {
            return parse(Checksum.RemoveFrom(content)) ?? throw new InvalidDataException("the content is wrong");
        }
        catch (Exception fault) when (fault is InvalidDataException or JsonException)
        {
            Log.Error($"{path} is damaged: {fault.Message}");
            return null;
        }
    }

    /// <summary>If this fails, it is only logged: the file itself is intact.</summary>
    static void WriteCopy(string path)
    {
        try
        {
            // If the game was once started with sudo, the old copy belongs to root: it can be deleted, but not overwritten.
            File.Delete(path + CopySuffix);
            File.Copy(path, path + CopySuffix);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} has no copy: {fault.Message}");
        }
    }

    static string SetAside(string path)
    {
        var number = 1;
        while (File.Exists($"{path}.damaged-{number}")) number++;
        var aside = $"{path}.damaged-{number}";
        File.Move(path, aside);
        Log.Error($"the damaged file is kept as {aside}");
        return aside;
    }
}
