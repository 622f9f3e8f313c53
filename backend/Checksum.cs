using System.Security.Cryptography;
using System.Text;
using Engine;

namespace MirelQuorin.Backend;

/// <summary>The first line of a file is a checksum of the rest, so that any damage is noticed.</summary>
static class Checksum
{
    /// <summary>Writes a file with these parts after its checksum.</summary>
    public static void Write(string path, params IReadOnlyList<byte[]> parts)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var part in parts) hash.AppendData(part);
        var line = Line(hash.GetHashAndReset());
        AtomicFile.Write(path, stream =>
        {
            foreach (var part in parts.Prepend(line)) stream.Write(part);
        });
    }

    /// <summary>Returns what follows the checksum. Throws an <see cref="InvalidDataException"/> if the file is damaged.</summary>
    public static ReadOnlySpan<byte> RemoveFrom(ReadOnlySpan<byte> file)
    {
        var content = file[(file.IndexOf((byte)'\n') + 1)..];
        return file.StartsWith(Line(SHA256.HashData(content))) ? content : throw new InvalidDataException("the checksum is wrong");
    }

    static byte[] Line(byte[] hash) => Encoding.ASCII.GetBytes(Convert.ToHexString(hash) + "\n");
}
