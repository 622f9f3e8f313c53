using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin;

/// <summary>Encrypts texts in files. The key is in a folder that only this user can open.</summary>
public sealed class SecretBox(string folder)
{
    const int NonceSize = 12, TagSize = 16, KeySize = 32;

    public string Folder => PrivateFolder.Make(folder);

    AesGcm Cipher()
    {
        var file = Path.Combine(Folder, "key");
        var key = System.IO.File.Exists(file) ? System.IO.File.ReadAllBytes(file) : [];
        if (key.Length != KeySize)
        {
            // Texts that were encrypted with the old key are lost. Later ones must be readable again.
            if (key.Length > 0) Log.Error($"the key {file} is damaged: there is a new one");
            AtomicFile.Write(file, key = RandomNumberGenerator.GetBytes(KeySize));
        }
        return new(key, TagSize);
    }

    /// <param name="name">Identifies the secret, which can't be decrypted with another name.</param>
    public byte[] Encrypt(string name, string secret)
    {
        var text = Encoding.UTF8.GetBytes(secret);
        var closed = new byte[NonceSize + TagSize + text.Length];
        RandomNumberGenerator.Fill(closed.AsSpan(0, NonceSize));
        using var cipher = Cipher();
        cipher.Encrypt(closed.AsSpan(0, NonceSize), text, closed.AsSpan(NonceSize + TagSize), closed.AsSpan(NonceSize, TagSize), Encoding.UTF8.GetBytes(name));
        return closed;
    }

    /// <summary>Returns "" if the text can't be decrypted, which is logged.</summary>
    public string Decrypt(string name, ReadOnlySpan<byte> closed)
    {
        try
        {
            var text = new byte[closed.Length - NonceSize - TagSize];
            using var cipher = Cipher();
            cipher.Decrypt(closed[..NonceSize], closed[(NonceSize + TagSize)..], closed.Slice(NonceSize, TagSize), text, Encoding.UTF8.GetBytes(name));
            return Encoding.UTF8.GetString(text);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or CryptographicException or ArgumentException or OverflowException)
        {
            Log.Error($"can't read {name}: {fault.Message}");
            return "";
        }
    }
}
