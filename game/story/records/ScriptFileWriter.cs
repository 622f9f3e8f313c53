/*
 * Appends each field to the stream in call order, with no names or tags, so the bytes only make
 * sense to a reader that asks for the same fields in the same order. Numbers take four
 * little-endian bytes, and both kinds of text go through Encoded, which puts a byte count first.
 */
using System.Buffers.Binary;
using System.Text;

namespace MirelQuorin.Stories;

/// <summary>Writes commands in the format of a story's file.</summary>
sealed class ScriptFileWriter(MemoryStream file) : ScriptSerializer
{
    protected override bool IsReading => false;

    public override void Int(ref int value)
    {
        Span<byte> bytes = stackalloc byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, value);
        file.Write(bytes);
    }

    public override void Float(ref float value)
    {
        Span<byte> bytes = stackalloc byte[4];
        BinaryPrimitives.WriteSingleLittleEndian(bytes, value);
        file.Write(bytes);
    }

    public override void Utf16Text(ref string value, bool breaks = false) => Encoded(value, Encoding.Unicode);
    public override void Utf8Text(ref string value, bool breaks = false) => Encoded(value, Encoding.UTF8);

    void Encoded(string text, Encoding encoding)
    {
        // Counts bytes, not letters: "ab" gives 4 in UTF-16 and 2 in UTF-8.
        var length = encoding.GetByteCount(text);
        // The reader would refuse it.
        if (length > LongestText) throw new InvalidDataException($"a text is too long: \"{text[..20]}…\"");
        TextLength = length;
        Int(ref length);
        // The check above keeps this stack buffer within LongestText bytes.
        Span<byte> bytes = stackalloc byte[length];
        encoding.GetBytes(text, bytes);
        file.Write(bytes);
    }
}
