using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>The picture of a letter on one of the font's pages. Left and top count from the letter's place on the baseline, downwards.</summary>
sealed record Glyph(Texture2D Page, int X, int Y, int Width, int Height)
{
    public int Left, Top;

    /// <summary>By how much it has to be enlarged.</summary>
    public float Scale = 1;
}
