/*
 * Keeps small secrets as files, one for each name, encrypted with AES-GCM. Set writes the nonce,
 * then the tag, then the encrypted text, and Get takes the file apart in the same order, so both
 * must change together. They share one random key, which lies in the same folder and is made when
 * a cipher is first needed. File and decryption faults are logged, not thrown: Get then returns an
 * empty string, and Set leaves the value unsaved.
 */
using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin;

/// <summary>What the player would have to type at each start: kept encrypted, in a folder that nobody else may open.</summary>
static class Credentials
{
    const int NonceSize = 12, TagSize = 16, KeySize = 32;

    static string Folder
    {
        get
        {
            var path = Path.Combine(PlayerFolder.Path, "credentials");
            // The overload that takes a Unix file mode throws on Windows, so the platform is
            // checked first.
            if (OperatingSystem.IsWindows()) return Directory.CreateDirectory(path).FullName;
            return Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute).FullName;
        }
    }

    static AesGcm Cipher()
    {
        var file = Path.Combine(Folder, "key");
        // Made only if missing: with another key, nothing that was kept earlier could be
        // decrypted.
        if (!System.IO.File.Exists(file)) WholeFile.Write(file, RandomNumberGenerator.GetBytes(KeySize));
        return new(System.IO.File.ReadAllBytes(file), TagSize);
    }

    /// <summary>"" if there is none, or none that can be read.</summary>
    public static string Get(string name)
    {
        try
        {
            var file = Path.Combine(Folder, name);
            if (!System.IO.File.Exists(file)) return "";
            var kept = System.IO.File.ReadAllBytes(file).AsSpan();
            // A file of fewer than 28 bytes makes this length negative; the OverflowException is
            // caught below.
            var text = new byte[kept.Length - NonceSize - TagSize];
            using var cipher = Cipher();
            // The name is authenticated too, so a file renamed to another credential's name fails
            // to decrypt.
            cipher.Decrypt(kept[..NonceSize], kept[(NonceSize + TagSize)..], kept.Slice(NonceSize, TagSize), text,
                Encoding.UTF8.GetBytes(name));
            return Encoding.UTF8.GetString(text);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or CryptographicException
            or ArgumentException or OverflowException)
        {
            Log.Error($"can't read {name}: {fault.Message}");
            return "";
        }
    }

    public static void Set(string name, string value)
    {
        try
        {
            var text = Encoding.UTF8.GetBytes(value);
            var kept = new byte[NonceSize + TagSize + text.Length];
            // GCM needs a fresh nonce for each encryption under the same key.
            RandomNumberGenerator.Fill(kept.AsSpan(0, NonceSize));
            using var cipher = Cipher();
            cipher.Encrypt(kept.AsSpan(0, NonceSize), text, kept.AsSpan(NonceSize + TagSize), kept.AsSpan(NonceSize, TagSize),
                Encoding.UTF8.GetBytes(name));
            WholeFile.Write(Path.Combine(Folder, name), kept);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or CryptographicException)
        {
            Log.Error($"can't keep {name}: {fault.Message}");
        }
    }
}
