using System.Security.Cryptography;

namespace MirelQuorin;

/// <summary>What the player would have to type at each start, kept encrypted.</summary>
static class Credentials
{
    static SecretBox Box => new(Path.Combine(PlayerFolder.Path, "credentials"));

    /// <summary>"" if there is none, or none that can be read.</summary>
    public static string Get(string name)
    {
        try
        {
            var file = Path.Combine(Box.Folder, name);
            return System.IO.File.Exists(file) ? Box.Open(name, System.IO.File.ReadAllBytes(file)) : "";
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"can't read {name}: {fault.Message}");
            return "";
        }
    }

    public static void Set(string name, string value)
    {
        try
        {
            WholeFile.Write(Path.Combine(Box.Folder, name), Box.Close(name, value));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or CryptographicException)
        {
            Log.Error($"can't keep {name}: {fault.Message}");
        }
    }
}
