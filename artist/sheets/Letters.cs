/*
 * Turns strings into glyph outlines and paints them on a canvas. Write fills the path from Outline
 * and shifts it left by its share of Width; both get their font from Font with the same size and
 * weight, so measure and outline fit together. Typefaces stay in a concurrent cache, one for each
 * weight, while fonts, paints and paths are disposed after use.
 */
using System.Collections.Concurrent;
using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Words in pictures, in the game's fonts.</summary>
static class Letters
{
    static readonly ConcurrentDictionary<string, SKTypeface> faces = new();

    /// <summary>Writes on a base line. <paramref name="align"/>: 0 starts at x, .5 is centred, 1 ends there.</summary>
    public static void Write(SKCanvas canvas, string text, float x, float y, float size, SKColor color, string weight = "Bold",
        float align = 0, float spacing = 0)
    {
        using var path = Outline(text, size, weight, spacing);
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.Save();
        canvas.Translate(x - align * Width(text, size, weight, spacing), y);
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }

    public static float Width(string text, float size, string weight = "Bold", float spacing = 0)
    {
        using var font = Font(size, weight);
        // Spacing stands between letters and not after the last, so three letters with spacing 2
        // add 4. Max keeps an empty text from getting a negative width.
        return font.MeasureText(text) + spacing * Math.Max(0, text.Length - 1);
    }

    /// <summary>Returns the letters as an outline that stands on y 0.</summary>
    public static SKPath Outline(string text, float size, string weight = "Bold", float spacing = 0)
    {
        using var font = Font(size, weight);
        if (spacing == 0) return font.GetTextPath(text, new SKPoint());
        using var all = new SKPathBuilder();
        var x = 0f;
        // Runes keep surrogate pairs whole, which single chars would tear apart.
        foreach (var letter in text.EnumerateRunes().Select(rune => rune.ToString()))
        {
            using var path = font.GetTextPath(letter, new SKPoint(x, 0));
            all.AddPath(path);
            x += font.MeasureText(letter) + spacing;
        }
        return all.Detach();
    }

    static SKFont Font(float size, string weight) => new(faces.GetOrAdd(weight, Face), size) { Edging = SKFontEdging.Antialias };

    /// <summary>
    /// Runs when a weight is first needed; a name that FontWeight lacks makes Enum.Parse throw.
    /// </summary>
    static SKTypeface Face(string weight) => SKTypeface.FromData(SKData.CreateCopy(FontFiles.Read(Enum.Parse<FontWeight>(weight))));
}
