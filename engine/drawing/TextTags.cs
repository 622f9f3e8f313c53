using System.Globalization;
using FontStashSharp.RichText;

namespace Engine;

/// <summary>Reads the tags for the size and colour of letters: <c>&lt;size=30&gt;</c>, <c>&lt;color="#d99f54"&gt;</c>.</summary>
sealed class TextTags
{
    const float Largest = 600;
    readonly Stack<float> sizes;
    readonly Stack<Color> colors;

    public TextTags(float size, Color color) => (sizes, colors) = (new([size]), new([color]));

    public float Size => sizes.Peek();
    public Color Color => colors.Peek();

    /// <summary>Reads the tag at the beginning of the text and returns its length; 0 if it isn't a tag but text to show.</summary>
    public int Read(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf('>');
        if (end < 0)
            return 0;
        var tag = text[1..end];
        var equals = tag.IndexOf('=');
        var name = equals < 0 ? tag : tag[..equals];
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim(" \"'");
        var known = name switch
        {
            "size" => AddSize(value),
            "color" => AddColor(value),
            "/size" => End(sizes),
            "/color" => End(colors),
            _ => false,
        };
        return known ? end + 1 : 0;
    }

    bool AddSize(ReadOnlySpan<char> value)
    {
        if (!float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) || !(size > 0))
            return false;
        sizes.Push(MathF.Min(size, Largest));
        return true;
    }

    bool AddColor(ReadOnlySpan<char> value)
    {
        if (!value.StartsWith("#"))
        {
            if (ColorStorage.FromName(value.ToString()) is not { } named)
                return false;
            colors.Push(named);
            return true;
        }
        if (value.Length is not (7 or 9) || !uint.TryParse(value[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var bits))
            return false;
        if (value.Length == 7)
            bits = bits << 8 | 255;
        colors.Push(new((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits));
        return true;
    }

    // The first entry is the value of the text itself.
    static bool End<T>(Stack<T> values) => values.Count <= 1 || values.TryPop(out _);
}
