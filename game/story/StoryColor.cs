/*
 * Builds, multiplies and parses colours with channels of one byte, rounding to the nearest step
 * rather than cutting off.
 */
using FontStashSharp.RichText;

namespace MirelQuorin.Stories;

/// <summary>Colours as scripts write them.</summary>
static class StoryColor
{
    /// <summary>Channels from 0 to 1.</summary>
    public static Rgba Of(float red, float green, float blue, float alpha) => new(Byte(red), Byte(green), Byte(blue), Byte(alpha));

    /// <summary>
    /// Clamps to 0 to 1 first; NaN fails the comparison and gives 0. A part of .5 becomes 128.
    /// </summary>
    static byte Byte(float part) => part > 0 ? (byte)(Math.Min(part, 1) * 255 + .5f) : (byte)0;

    public static Rgba Times(this Rgba a, Rgba b) => new(Byte(a.R, b.R), Byte(a.G, b.G), Byte(a.B, b.B), Byte(a.A, b.A));

    /// <summary>
    /// Adding 127 rounds the division, and 255 leaves the other factor unchanged: 255 times 128
    /// gives 128.
    /// </summary>
    static byte Byte(byte a, byte b) => (byte)((a * b + 127) / 255);

    /// <summary>"#rgb", "#rgba", "#rrggbb", "#rrggbbaa" or a name.</summary>
    public static bool TryParse(string text, out Rgba color)
    {
        color = default;
        if (text == "") return false;
        if (text[0] != '#')
        {
            if (ColorStorage.FromName(text) is not { } named) return false;
            color = named;
            return true;
        }
        // Doubles each digit of the short forms, so "#f80" becomes "#ff8800".
        if (text.Length is 4 or 5) text = "#" + string.Concat(text.Skip(1).Select(digit => new string(digit, 2)));
        if (text.Length is not (7 or 9) || !text.Skip(1).All(char.IsAsciiHexDigit)) return false;
        color = Rgba.Parse(text);
        return true;
    }
}
