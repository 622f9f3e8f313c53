using System.Globalization;

namespace Engine;

/// <summary>A colour as screen files and code write it: a name of the theme, or <c>#rrggbb</c>, <c>#rrggbbaa</c>.</summary>
public readonly record struct Rgba(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Rgba White = new(255, 255, 255);

    public static Rgba Parse(string text)
    {
        if (!text.StartsWith('#')) return Theme.Colors.TryGetValue(text, out var known) ? known : throw new FormatException($"no colour {text}");
        if (text.Length is not (7 or 9)) throw new FormatException($"a colour is #rrggbb, not {text}");
        var bits = uint.Parse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        if (text.Length == 7) bits = bits << 8 | 255;
        return new((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
    }

    /// <summary>The form that <see cref="Parse"/> and the tags in texts read.</summary>
    public override string ToString() => $"#{R:x2}{G:x2}{B:x2}{A:x2}";

    public Rgba Fade(float alpha) => this with { A = (byte)Math.Clamp(A * alpha, 0, 255) };

    /// <summary>The batch takes premultiplied colours; everywhere else they are plain.</summary>
    public Color Premultiplied(float alpha = 1) => Color.FromNonPremultiplied(R, G, B, 255) * (A / 255f * alpha);

    public static implicit operator Color(Rgba ink) => new(ink.R, ink.G, ink.B, ink.A);
    public static implicit operator Rgba(Color color) => new(color.R, color.G, color.B, color.A);
}
