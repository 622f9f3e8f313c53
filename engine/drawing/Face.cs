using System.Runtime.InteropServices;
using FontStashSharp.Interfaces;

namespace Engine;

/// <summary>One weight of the font: the widths of its letters and the pictures of those drawn so far.</summary>
sealed class Face(IFontSource source, Func<Face?>? fallback = null)
{
    /// <summary>Larger letters are drawn in this size and then enlarged.</summary>
    const float MostPixels = 256;

    /// <summary>How far "…" is raised, relative to the font size: Japanese has the dots in the middle of the line, not on the baseline.</summary>
    const float Raised = .31f;

    // The font reader rounds widths to whole pixels, so they are read in a very large size.
    const int MeasuringSize = 10_000;

    sealed class Letter(Face face, int id, float width)
    {
        public readonly Face Face = face;
        public readonly int Id = id;
        public readonly float Width = width;
        public Glyph? Glyphs;
    }

    readonly float em = Em(source);
    readonly Dictionary<int, Letter> letters = [];
    byte[] coverage = [], drawn = [];

    /// <summary>Factor from our font size (the width of a kanji, as in drawing programs) to that of the font reader (the height of a line).</summary>
    static float Em(IFontSource source)
    {
        source.GetGlyphMetrics(source.GetGlyphId('一') ?? 0, MeasuringSize, out var width, out _, out _, out _, out _);
        return (float)MeasuringSize / width;
    }

    public bool Has(int code) => Get(code).Id != 0;

    /// <summary>The width of a letter at font size 1.</summary>
    public float Width(int code) => Get(code).Width;

    Letter Get(int code)
    {
        if (letters.TryGetValue(code, out var letter))
            return letter;
        var id = source.GetGlyphId(code) ?? 0;
        if (id == 0 && fallback?.Invoke() is { } other)
            return letters[code] = other.Get(code);
        source.GetGlyphMetrics(id, MeasuringSize, out var width, out _, out _, out _, out _);
        return letters[code] = new(this, id, width * em / MeasuringSize);
    }

    /// <summary>Returns the picture of a letter, optionally widened by a rim and blurred. All sizes are in window pixels.</summary>
    public Glyph Draw(int code, float pixels, float rim, float blur)
    {
        var letter = Get(code);
        for (var glyph = letter.Glyphs; glyph != null; glyph = glyph.Next)
            if (glyph.Pixels == pixels && glyph.Rim == rim && glyph.Blur == blur)
                return glyph;
        var smaller = MathF.Min(1, MostPixels / pixels);
        var made = letter.Face.Make(letter.Id, pixels * smaller, rim * smaller, blur * smaller);
        if (code == '…')
            made.Top -= (int)MathF.Round(pixels * smaller * Raised);
        (made.Pixels, made.Rim, made.Blur, made.Scale, made.Next) = (pixels, rim, blur, 1 / smaller, letter.Glyphs);
        return letter.Glyphs = made;
    }

    Glyph Make(int id, float pixels, float rim, float blur)
    {
        source.GetGlyphMetrics(id, pixels * em, out _, out var left, out var top, out var right, out var bottom);
        if (right <= left || bottom <= top)
            return new();
        // A transparent edge keeps the smoothing away from the neighbours on the page.
        var around = 1 + (rim > 0 ? (int)MathF.Ceiling(rim + blur * 3) : 0);
        int width = right - left, height = bottom - top, wide = width + 2 * around, high = height + 2 * around;
        if (coverage.Length < wide * high)
            (coverage, drawn) = (new byte[wide * high * 2], new byte[wide * high * 8]);
        var shape = coverage.AsSpan(0, wide * high);
        shape.Clear();
        source.RasterizeGlyphBitmap(id, pixels * em, coverage, around * wide + around, width, height, wide);
        if (rim > 0)
            Outline.Widen(shape, wide, rim);
        if (blur > 0)
            Outline.Soften(shape, wide, blur);
        var colors = MemoryMarshal.Cast<byte, uint>(drawn.AsSpan());
        for (var i = 0; i < shape.Length; i++)
            colors[i] = shape[i] * 0x01010101u;
        return new() { Region = TextureAtlas.AddLetter(wide, high, drawn).Inside(1), Left = left - around + 1, Top = top - around + 1 };
    }

    public void Forget()
    {
        foreach (var letter in letters.Values)
            letter.Glyphs = null;
    }
}
