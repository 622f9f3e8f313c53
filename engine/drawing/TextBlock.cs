using Microsoft.Xna.Framework.Graphics;

namespace Engine;

public enum TextAlign { Left, Center, Right }

/// <summary>A text and its layout, which is kept until a property changes.</summary>
public sealed partial class TextBlock
{
    /// <summary>Shadow of a rim: its distance downwards and its blur.</summary>
    const float ShadowDrop = 4, ShadowSoftness = 2.5f;
    static readonly Color shadowColor = Color.FromNonPremultiplied(0x0e, 0x07, 0x11, 150);

    string text = "";
    float size = 32, rimWidth, spacing, lineSpacing, maxWidth, maxHeight, minWidthScale = .85f;
    FontWeight weight = FontWeight.SemiBold;
    Color color = Color.White, rim = Canvas.BackgroundColor;
    Color? foot;
    TextAlign align;
    bool rich, cut;
    int visibleCharacters = -1;

    struct Run
    {
        public Texture2D Page;
        public int Corners;
    }

    bool layoutValid;
    int drawnVersion;
    VertexPositionColorTexture[] corners = [], placed = [];
    int cornerCount, firstPlain;
    readonly FastList<Run> runs = new(2);
    Matrix3x2 lastPlace;
    Color lastTint;
    bool moving;

    public string Text { get => text; set { if (text != value) { text = value ?? ""; layoutValid = false; } } }

    /// <summary>Width and height of a kanji in points. To let a text grow, scale its object instead, since letters are drawn anew for each size.</summary>
    public float Size { get => size; set { if (size != value) { size = value; layoutValid = false; } } }

    public FontWeight Weight { get => weight; set { if (weight != value) { weight = value; layoutValid = false; } } }

    /// <summary>Not premultiplied, like all colours of this class.</summary>
    public Color Color { get => color; set { if (color != value) { color = value; layoutValid = false; } } }

    /// <summary>Second colour of a gradient, at the lower edge of the letters; null: no gradient.</summary>
    public Color? Foot { get => foot; set { if (foot != value) { foot = value; layoutValid = false; } } }

    /// <summary>Colour of the rim: widened letters behind the text, which also cast a soft shadow.</summary>
    public Color Rim { get => rim; set { if (rim != value) { rim = value; layoutValid = false; } } }

    /// <summary>Width of the rim in points; 0: no rim.</summary>
    public float RimWidth { get => rimWidth; set { if (rimWidth != value) { rimWidth = value; layoutValid = false; } } }

    /// <summary>Additional space between letters in points.</summary>
    public float Spacing { get => spacing; set { if (spacing != value) { spacing = value; layoutValid = false; } } }

    /// <summary>Distance between lines in points; 0: the default for the font size.</summary>
    public float LineSpacing { get => lineSpacing; set { if (lineSpacing != value) { lineSpacing = value; layoutValid = false; } } }

    /// <summary>Alignment of the shorter lines relative to the widest one.</summary>
    public TextAlign Align { get => align; set { if (align != value) { align = value; layoutValid = false; } } }

    /// <summary>The width at which lines are broken; 0: only at line breaks in the text.</summary>
    public float MaxWidth { get => maxWidth; set { if (maxWidth != value) { maxWidth = value; layoutValid = false; } } }

    /// <summary>Lines beyond this height are left out, unless narrower letters make them fit; 0: no limit.</summary>
    public float MaxHeight { get => maxHeight; set { if (maxHeight != value) { maxHeight = value; layoutValid = false; } } }

    /// <summary>Whether the tags <c>size</c> and <c>color</c> are read.</summary>
    public bool Rich { get => rich; set { if (rich != value) { rich = value; layoutValid = false; } } }

    /// <summary>
    /// Ends a text that is too long in "…" if narrower letters don't help; a number is drawn smaller. Lines are only broken if <see cref="MaxHeight"/> is set.
    /// </summary>
    public bool Cut { get => cut; set { if (cut != value) { cut = value; layoutValid = false; } } }

    /// <summary>Number of characters that are shown, without tags, at their places in the whole text; -1: all.</summary>
    public int VisibleCharacters
    {
        get => visibleCharacters;
        set { if (visibleCharacters != value) { visibleCharacters = value; layoutValid = false; } }
    }

    /// <summary>How far letters may be narrowed, as a fraction of their width.</summary>
    public float MinWidthScale { get => minWidthScale; set { if (minWidthScale != value) { minWidthScale = value; layoutValid = false; } } }

    /// <summary>Returns the size of the whole text as it will be drawn.</summary>
    public Vector2 Measure()
    {
        UpdateLayout();
        return extent;
    }

    /// <summary>Draws the text with its top left corner at the origin of <paramref name="place"/>; the tint is premultiplied.</summary>
    public void Draw(Batch batch, in Matrix3x2 place, Color tint)
    {
        if (!layoutValid || drawnVersion != Fonts.Version)
        {
            UpdateLayout();
            drawnVersion = Fonts.Version;
            DrawLetters();
            Place(place, tint);
        }
        else if (moving || place != lastPlace || tint != lastTint)
        {
            // Letters are sharp on whole pixels, but a slowly moving text would tremble there.
            moving = place != lastPlace;
            Place(place, tint);
        }
        var from = 0;
        var before = batch.Legibility == null ? 0 : batch.Drawn.IndexCount;
        for (var i = 0; i < runs.Count; i++)
        {
            batch.Quads(runs[i].Page, placed.AsSpan(from, runs[i].Corners));
            from += runs[i].Corners;
        }
        batch.Legibility?.Add(this, placed.AsSpan(firstPlain, cornerCount - firstPlain), batch.VisibleArea, before, batch.Drawn.IndexCount);
    }

    void Place(in Matrix3x2 place, Color tint)
    {
        (lastPlace, lastTint) = (place, tint);
        var to = place;
        if (!moving && place is { M11: 1, M12: 0, M21: 0, M22: 1 })
            to.Translation = Fonts.WholePixel(place.Translation);
        if (placed.Length < cornerCount)
            placed = new VertexPositionColorTexture[corners.Length];
        var plain = tint == Color.White;
        for (var i = 0; i < cornerCount; i++)
        {
            ref readonly var corner = ref corners[i];
            var at = Vector2.Transform(new(corner.Position.X, corner.Position.Y), to);
            placed[i] = new(new(at.X, at.Y, 0), plain ? corner.Color : Times(corner.Color, tint), corner.TextureCoordinate);
        }
    }

    static Color Times(Color a, Color b) =>
        new((byte)(a.R * b.R / 255), (byte)(a.G * b.G / 255), (byte)(a.B * b.B / 255), (byte)(a.A * b.A / 255));

    /// <summary>Writes the vertices of all letters, relative to the top left corner of the text.</summary>
    void DrawLetters()
    {
        cornerCount = 0;
        runs.Clear();
        if (rimWidth > 0 && rim.A > 0)
        {
            DrawLetters(rimWidth, ShadowSoftness, shadowColor * (rim.A / 255f));
            DrawLetters(rimWidth, 0, Premultiplied(rim));
        }
        firstPlain = cornerCount;
        DrawLetters(0, 0, null);
    }

    void DrawLetters(float rim, float blur, Color? color)
    {
        var face = Fonts.Get(weight);
        var scale = Fonts.Scale;
        var top = 0f;
        for (var n = 0; n < lines.Count; n++)
        {
            var line = lines[n];
            var baseline = MathF.Round((top + line.Baseline) * scale) + (blur > 0 ? ShadowDrop * scale : 0);
            var left = align switch { TextAlign.Left => 0, TextAlign.Center => (extent.X - line.Width) / 2, _ => extent.X - line.Width };
            top += line.Height;
            for (var i = line.Start; i < line.End; i++)
            {
                var letter = letters[i];
                if (visibleCharacters >= 0 && letter.Shown >= visibleCharacters)
                    return;
                var glyph = face.Draw(letter.Code, letter.Size * scale, rim * scale, blur * scale);
                if (glyph.Region.Width > 0)
                    Add(glyph, MathF.Round((left + letter.X) * scale), baseline,
                        color ?? Premultiplied(letter.Color), color ?? Premultiplied(foot ?? letter.Color));
            }
        }
    }

    void Add(Glyph glyph, float x, float y, Color color, Color foot)
    {
        var scale = glyph.Scale / Fonts.Scale;
        var region = glyph.Region;
        var left = x / Fonts.Scale + glyph.Left * scale * widthScale;
        var right = left + region.Width * scale * widthScale;
        var top = -(y / Fonts.Scale + glyph.Top * scale);
        var bottom = top - region.Height * scale;
        float wide = region.Texture.Width, high = region.Texture.Height;
        float u0 = region.X / wide, v0 = region.Y / high, u1 = (region.X + region.Width) / wide, v1 = (region.Y + region.Height) / high;

        if (corners.Length < cornerCount + 4)
            Enlarge();
        corners[cornerCount++] = new(new(left, top, 0), color, new(u0, v0));
        corners[cornerCount++] = new(new(right, top, 0), color, new(u1, v0));
        corners[cornerCount++] = new(new(right, bottom, 0), foot, new(u1, v1));
        corners[cornerCount++] = new(new(left, bottom, 0), foot, new(u0, v1));
        if (runs.Count == 0 || runs.Last.Page != region.Texture)
            runs.Add(new() { Page = region.Texture });
        runs.Last.Corners += 4;
    }

    void Enlarge()
    {
        var more = new VertexPositionColorTexture[Math.Max(letters.Count * 4, corners.Length * 2)];
        Array.Copy(corners, more, cornerCount);
        corners = more;
    }

    static Color Premultiplied(Color color) => color.A == 255 ? color : Color.FromNonPremultiplied(color.R, color.G, color.B, color.A);
}
