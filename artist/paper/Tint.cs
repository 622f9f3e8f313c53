using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Colours of paper: lighter ones tend towards candle light, darker ones towards a plum night, never to pure white or black.</summary>
public static class Tint
{
    public static readonly SKColor Light = Hex("fff4e4"), Night = Hex("150d18"), Shadow = Hex("0e0711");

    /// <summary>Parses "f6ecdc", also with a leading "#" and two more digits for the opacity, or a colour of the theme: "#gold".</summary>
    public static SKColor Hex(string text)
    {
        text = ThemeColors.All.GetValueOrDefault(text, text).TrimStart('#');
        var value = Convert.ToUInt32(text, 16);
        return text.Length == 8 ? new SKColor(value >> 8 | value << 24) : new SKColor(value | 0xff000000);
    }

    public static SKColor Lighter(this SKColor color, float by) => color.Mix(Light, by);
    public static SKColor Darker(this SKColor color, float by) => color.Mix(Night, by);

    /// <summary>Mixes this colour with another one and keeps its own opacity.</summary>
    public static SKColor Mix(this SKColor color, SKColor other, float by) => new(
        Byte(color.Red + (other.Red - color.Red) * by),
        Byte(color.Green + (other.Green - color.Green) * by),
        Byte(color.Blue + (other.Blue - color.Blue) * by),
        color.Alpha);

    public static SKColor Fade(this SKColor color, float opacity) => color.WithAlpha(Byte(opacity * 255));

    static byte Byte(float value) => (byte)Math.Clamp(MathF.Round(value), 0, 255);
}
