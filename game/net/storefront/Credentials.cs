using System.Security.Cryptography;

namespace MirelQuorin;

/// <summary>Stores the player's login encrypted, so that it needn't be typed at each start.</summary>
static class Credentials
{
    static SecretBox Box => new(Path.Combine(PlayerFolder.Path, "credentials"));

    /// <summary>Returns "" if there is no value or it can't be read.</summary>
    public static string Get(string name)
    {
        try
        {
            var file = Path.Combine(Box.Folder, name);
            return System.IO.File.Exists(file) ? Box.Decrypt(name, System.IO.File.ReadAllBytes(file)) : "";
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
            AtomicFile.Write(Path.Combine(Box.Folder, name), Box.Encrypt(name, value));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or CryptographicException)
        {
            Log.Error($"can't save {name}: {fault.Message}");
        }
    }
}
