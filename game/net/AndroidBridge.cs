using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin;

/// <summary>Stands in for the Android platform: provides a permanent device id and a folder for files.</summary>
public sealed class AndroidBridge
{
    const int IdLength = 16;

    /// <summary>The ids that were already read, by file: an id stays known even if its file is lost while the game runs.</summary>
    readonly Dictionary<string, string> known = [];

    /// <summary>The application's running activity.</summary>
    public AndroidBridge currentActivity => this;

    public string getFilesDir() => PlayerFolder.Of("files");

    /// <summary>
    /// Returns a secure setting of the platform. The only one is "android_id", a random number. The player's account depends on it, so it is kept in
    /// three files, which restore each other.
    /// </summary>
    public string getString(string name)
    {
        var file = Path.Combine(PlayerFolder.Path, name);
        if (known.TryGetValue(file, out var id)) return id;
        string[] files = [file, file + AtomicFile.BackupSuffix, file + AtomicFile.BackupSuffix + AtomicFile.BackupSuffix];
        var kept = Array.ConvertAll(files, Read);
        // A file with a wrong digit still looks valid, so the majority of the three files decides.
        id = kept.Where(IsId).GroupBy(text => text).MaxBy(same => same.Count())?.Key ?? (kept.Contains(null)
            ? throw new IOException($"{file} can't be read.")
            : RandomNumberGenerator.GetHexString(IdLength, true));
        if (kept[0] != id) AtomicFile.Write(file, Encoding.ASCII.GetBytes(id));
        for (var copy = 1; copy < files.Length; copy++)
            if (kept[copy] != id) AtomicFile.WriteBackup(files[copy - 1]);
        return known[file] = id;
    }

    static bool IsId(string? text) => text?.Length == IdLength && text.All(char.IsAsciiHexDigitLower);

    /// <summary>Returns "" if there is no file, and null if it can't be read: such an id must not be treated as lost.</summary>
    static string? Read(string file)
    {
        try
        {
            return System.IO.File.Exists(file) ? System.IO.File.ReadAllText(file) : "";
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error(fault.Message);
            return null;
        }
    }
}
