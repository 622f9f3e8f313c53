/*
 * Reads little-endian numbers and length-prefixed texts from one position onwards. Everything goes
 * through Take, which moves Index, so the caller finds the next command there. Damage raises
 * InvalidDataException, at which ScriptFile.Read stops.
 */
using System.Buffers.Binary;
using System.Text;

namespace MirelQuorin.Stories;

/// <summary>Reads commands from a story's file. The file comes from the network, so every length in it is checked.</summary>
sealed class ScriptFileReader(byte[] data, int index) : ScriptSerializer
{
    public int Index { get; private set; } = index;

    protected override bool IsReading => true;

    public override void Int(ref int value) => value = BinaryPrimitives.ReadInt32LittleEndian(Take(4));
    public override void Float(ref float value) => value = BinaryPrimitives.ReadSingleLittleEndian(Take(4));
    public override void Utf16Text(ref string value, bool breaks = false) => value = Decoded(Encoding.Unicode);
    public override void Utf8Text(ref string value, bool breaks = false) => value = Decoded(Encoding.UTF8);

    string Decoded(Encoding encoding)
    {
        var length = 0;
        Int(ref length);
        // A negative length passes here and is refused by Take. The length counts bytes, not
        // letters: "ab" in UTF-16 has 4.
        if (length > LongestText) throw new InvalidDataException($"the text at byte {Index} has an invalid length: {length}");
        TextLength = length;
        return encoding.GetString(Take(length));
    }

    ReadOnlySpan<byte> Take(int length)
    {
        var left = data.Length - Index;
        // Comparing with the rest avoids a sum that could overflow. With 2 bytes left, an Int
        // fails before Index moves.
        if (length < 0 || length > left) throw new InvalidDataException($"{length} bytes are needed at byte {Index}, but only {left} are left");
        Index += length;
        return data.AsSpan(Index - length, length);
    }
}
