using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin;

/// <summary>
/// Encrypts requests and the names of content files. The initialisation vector is always zero, so that a name always has the same encrypted form,
/// by which its file is found.
/// </summary>
public static class AES256Cipher
{
    static readonly byte[] NoVector = new byte[16];

    public static string AES_encrypt(string Input, string key)
    {
        using var aes = Engine(key);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(Input), NoVector, PaddingMode.PKCS7));
    }

    public static string AES_decrypt(string Input, string key)
    {
        using var aes = Engine(key);
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(Input), NoVector, PaddingMode.PKCS7));
    }

    static Aes Engine(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return aes;
    }
}
