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

    /// <summary>Returns a secure setting of the platform. The only one is "android_id", a random number by which the server knows the player.</summary>
    public string getString(string name)
    {
        var file = Path.Combine(PlayerFolder.Path, name);
        if (known.TryGetValue(file, out var id)) return id;
        id = SafeFile.Read(file, Parse) ?? RandomNumberGenerator.GetHexString(IdLength, true);
        // At every start, because the first players' files have no checksum yet.
        SafeFile.Write(file, Encoding.ASCII.GetBytes(id));
        return known[file] = id;
    }

    /// <summary>The first players' files contain the number without a checksum, once or twice.</summary>
    static string? Parse(byte[] content)
    {
        var text = Encoding.ASCII.GetString(content);
        return text.Length is IdLength or 2 * IdLength && text.All(char.IsAsciiHexDigitLower) && text.EndsWith(text[..IdLength], StringComparison.Ordinal)
            ? text[..IdLength] : null;
    }
}
