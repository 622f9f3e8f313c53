using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin;

/// <summary>
/// What the game asks of the Android platform, answered by this machine: an id that stays the same and a folder for its files.
/// </summary>
public sealed class AndroidBridge
{
    const int IdLength = 16;

    /// <summary>The ids that were asked for, by the files that keep them. One that gets lost while the game runs is still known.</summary>
    readonly Dictionary<string, string> known = [];

    /// <summary>The application's running activity.</summary>
    public AndroidBridge currentActivity => this;

    public string getFilesDir() => PlayerFolder.Of("files");

    /// <summary>
    /// A secure setting of the platform. The only one is "android_id": a random number, drawn once. The player's troupe hangs on it, so there
    /// are copies, and each file brings the others back.
    /// </summary>
    public string getString(string name)
    {
        var file = Path.Combine(PlayerFolder.Path, name);
        if (known.TryGetValue(file, out var id)) return id;
        string[] files = [file, file + WholeFile.Copy, file + WholeFile.Copy + WholeFile.Copy];
        var kept = Array.ConvertAll(files, Read);
        // A wrong digit makes another id of it: two of three tell which is right.
        id = kept.Where(IsId).GroupBy(text => text).MaxBy(same => same.Count())?.Key ?? (kept.Contains(null)
            ? throw new IOException($"{file} can't be read.")
            : RandomNumberGenerator.GetHexString(IdLength, true));
        if (kept[0] != id) WholeFile.Write(file, Encoding.ASCII.GetBytes(id));
        for (var copy = 1; copy < files.Length; copy++)
            if (kept[copy] != id) WholeFile.KeepCopy(files[copy - 1]);
        return known[file] = id;
    }

    static bool IsId(string? text) => text?.Length == IdLength && text.All(char.IsAsciiHexDigitLower);

    /// <summary>"": there is none. Null: there is one, but nobody may read it. It mustn't be taken for lost.</summary>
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
