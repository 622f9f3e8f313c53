using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;

namespace MirelQuorin;

/// <summary>
/// Writes printable ASCII as it is, and everything else as \uXXXX. The encoders of the framework either also escape quotes, plus signs and angle
/// brackets, or leave Japanese as it is; other programs and stored lists do neither.
/// </summary>
sealed class PlainAsciiEncoder : JavaScriptEncoder
{
    static readonly char[] Letters = [.. Enumerable.Range(' ', '~' - ' ' + 1).Select(c => (char)c).Except("\"\\")];
    static readonly SearchValues<char> Plain = SearchValues.Create(Letters);
    static readonly SearchValues<byte> PlainBytes = SearchValues.Create([.. Letters.Select(c => (byte)c)]);

    // A character outside the basic plane needs two escapes.
    public override int MaxOutputCharactersPerInputCharacter => 12;

    public override bool WillEncode(int unicodeScalar) => unicodeScalar is < ' ' or > '~' or '"' or '\\';

    public override unsafe int FindFirstCharacterToEncode(char* text, int textLength) =>
        new ReadOnlySpan<char>(text, textLength).IndexOfAnyExcept(Plain);

    public override int FindFirstCharacterToEncodeUtf8(ReadOnlySpan<byte> utf8Text) => utf8Text.IndexOfAnyExcept(PlainBytes);

    public override unsafe bool TryEncodeUnicodeScalar(int unicodeScalar, char* buffer, int bufferLength, out int numberOfCharactersWritten)
    {
        var output = new Span<char>(buffer, bufferLength);
        if (!WillEncode(unicodeScalar)) return Write([(char)unicodeScalar], output, out numberOfCharactersWritten);
        var letter = unicodeScalar switch
        {
            '"' => '"',
            '\\' => '\\',
            '\n' => 'n',
            '\r' => 'r',
            '\t' => 't',
            '\f' => 'f',
            '\b' => 'b',
            _ => '\0',
        };
        if (letter != '\0') return Write(['\\', letter], output, out numberOfCharactersWritten);

        Span<char> units = stackalloc char[2];
        units = units[..new Rune(unicodeScalar).EncodeToUtf16(units)];
        Span<char> escaped = stackalloc char[12];
        for (var i = 0; i < units.Length; i++)
        {
            escaped[i * 6] = '\\';
            escaped[i * 6 + 1] = 'u';
            ((int)units[i]).TryFormat(escaped[(i * 6 + 2)..], out _, "X4");
        }
        return Write(escaped[..(units.Length * 6)], output, out numberOfCharactersWritten);
    }

    static bool Write(ReadOnlySpan<char> text, Span<char> output, out int written)
    {
        written = text.TryCopyTo(output) ? text.Length : 0;
        return written > 0;
    }
}
