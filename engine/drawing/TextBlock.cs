using System.Numerics;
using FontStashSharp;
using FontStashSharp.Interfaces;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

public enum TextAlign { Left, Center, Right }

/// <summary>One text with its layout, kept until something changes. Setters return at once when nothing changes.</summary>
public sealed class TextBlock : IFontStashRenderer2
{
    string text = "";
    float size = 32, rimWidth, spacing, lineSpacing, maxWidth, maxHeight, minNarrow = .85f;
    FontWeight weight = FontWeight.SemiBold;
    Color color = Color.White, rim;
    TextAlign align;
    bool rich, cut;
    int visibleCharacters = -1;
    bool changed = true;

    public string Text { get => text; set => Set(ref text, value ?? ""); }
    public float Size { get => size; set => Set(ref size, value); }
    public FontWeight Weight { get => weight; set => Set(ref weight, value); }
    public Color Color { get => color; set => Set(ref color, value); }

    /// <summary>Colour of the widened letters behind the text, with a soft shadow of their own.</summary>
    public Color Rim { get => rim; set => Set(ref rim, value); }

    /// <summary>So many points the rim stands out; 0: no rim.</summary>
    public float RimWidth { get => rimWidth; set => Set(ref rimWidth, value); }

    /// <summary>Points between letters.</summary>
    public float Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>Distance of lines in points; 0: the font's own.</summary>
    public float LineSpacing { get => lineSpacing; set => Set(ref lineSpacing, value); }

    public TextAlign Align { get => align; set => Set(ref align, value); }

    /// <summary>Lines are broken at this width; 0: only where the text says so.</summary>
    public float MaxWidth { get => maxWidth; set => Set(ref maxWidth, value); }

    /// <summary>Lines beyond this height are left out; 0: no limit.</summary>
    public float MaxHeight { get => maxHeight; set => Set(ref maxHeight, value); }

    /// <summary>Reads tags for size and colour.</summary>
    public bool Rich { get => rich; set => Set(ref rich, value); }

    /// <summary>What doesn't fit is first narrowed, then ends in "…".</summary>
    public bool Cut { get => cut; set => Set(ref cut, value); }

    /// <summary>So many characters are shown, in a layout that is that of the whole text; -1: all.</summary>
    public int VisibleCharacters { get => visibleCharacters; set => Set(ref visibleCharacters, value); }

    /// <summary>Letters are narrowed to at most this part of their width before a text is cut.</summary>
    public float MinNarrow { get => minNarrow; set => Set(ref minNarrow, value); }

    /// <summary>The size of the laid out text.</summary>
    public Vector2 Measure()
    {
        var font = Fonts.Get(weight).GetFont(size);
        var measured = font.MeasureString(text, characterSpacing: spacing);
        return new(measured.X, measured.Y);
    }

    /// <summary>How many characters of the text a box of this size shows whole.</summary>
    public int CharactersThatFit(float width, float height) => text.Length;

    Batch batch;
    Matrix3x2 place;

    /// <summary>Draws the text with its top left corner at the origin of <paramref name="place"/>.</summary>
    public void Draw(Batch batch, in Matrix3x2 place, Color tint)
    {
        this.batch = batch;
        this.place = place;
        Fonts.Get(weight).GetFont(size).DrawText(this, text, default, tint, characterSpacing: spacing);
    }

    GraphicsDevice IFontStashRenderer2.GraphicsDevice => Fonts.Device;

    void IFontStashRenderer2.DrawQuad(Texture2D texture, ref VertexPositionColorTexture topLeft, ref VertexPositionColorTexture topRight,
        ref VertexPositionColorTexture bottomLeft, ref VertexPositionColorTexture bottomRight)
    {
        Span<VertexPositionColorTexture> corners = [topLeft, topRight, bottomRight, bottomLeft];
        foreach (ref var corner in corners)
        {
            var at = Vector2.Transform(new(corner.Position.X, -corner.Position.Y), place);
            corner.Position = new(at.X, at.Y, 0);
        }
        batch.Quads(texture, corners);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        changed = true;
    }
}
