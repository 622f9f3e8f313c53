using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>The first line of a file is a checksum of the rest, so that any damage is noticed.</summary>
public static class Checksum
{
    const int LineLength = 2 * SHA256.HashSizeInBytes + 1;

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

    /// <summary>
    /// Returns what follows the checksum. Throws an <see cref="InvalidDataException"/> if the file is damaged. Files of the first players, and those written by
    /// hand, may have no checksum: they begin with a bracket, or are shorter than a checksum.
    /// </summary>
    public static byte[] RemoveFrom(byte[] file)
    {
        if (file.Length < LineLength || file[0] is (byte)'{' or (byte)'[') return file;
        var content = file[LineLength..];
        return file.AsSpan().StartsWith(Line(SHA256.HashData(content))) ? content : throw new InvalidDataException("the checksum is wrong");
    }

    static byte[] Line(byte[] hash) => Encoding.ASCII.GetBytes(Convert.ToHexString(hash) + "\n");
}
