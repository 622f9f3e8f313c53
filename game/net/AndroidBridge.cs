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
    /// Returns a secure setting of the platform. The only one is "android_id", a random number. The player's account depends on it, so its file has a
    /// backup copy, and contains the number twice, which shows a wrong digit.
    /// </summary>
    public string getString(string name)
    {
        var file = Path.Combine(PlayerFolder.Path, name);
        if (known.TryGetValue(file, out var id)) return id;
        string?[] saved = [Read(file), Read(file + AtomicFile.BackupSuffix)];
        id = Array.Find(saved, IsIntact)?[..IdLength] ?? (saved.Contains(null)
            ? throw new IOException($"{file} can't be read.")
            : RandomNumberGenerator.GetHexString(IdLength, true));
        var text = id + id;
        if (saved[0] != text) AtomicFile.Write(file, Encoding.ASCII.GetBytes(text));
        if (saved[1] != text) AtomicFile.WriteBackup(file);
        return known[file] = id;
    }

    /// <summary>The first players' files contain the number only once, until the next start.</summary>
    static bool IsIntact(string? text) =>
        text?.Length is IdLength or 2 * IdLength && text.All(char.IsAsciiHexDigitLower) && text.EndsWith(text[..IdLength], StringComparison.Ordinal);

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
