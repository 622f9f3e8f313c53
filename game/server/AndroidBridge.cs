using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin;

/// <summary>
/// What the game asks of the Android platform, answered by this machine: an id that stays the same and a folder for its files.
/// </summary>
sealed class AndroidBridge
{
    /// <summary>The application's running activity.</summary>
    public AndroidBridge currentActivity => this;

    public string getFilesDir() => PlayerFolder.Of("files");

    /// <summary>A secure setting of the platform. The only one is "android_id": a random number, drawn once.</summary>
    public string getString(string name)
    {
        var file = Path.Combine(PlayerFolder.Path, name);
        if (!System.IO.File.Exists(file)) WholeFile.Write(file, Encoding.ASCII.GetBytes(RandomNumberGenerator.GetHexString(16, true)));
        return System.IO.File.ReadAllText(file);
    }
}
