using FontStashSharp;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>A texture full of letters. New ones wait here until the frame is drawn, as one upload costs as much as a hundred.</summary>
sealed class GlyphPage : IDisposable
{
    readonly int side;
    readonly FontAtlas places;
    readonly Texture2D texture;
    readonly uint[] pixels;
    int top, bottom;

    public GlyphPage(int side)
    {
        this.side = top = side;
        places = new(side, side, 256, null);
        texture = new(Pictures.Device, side, side);
        pixels = new uint[side * side];
    }

    /// <summary>Null: the page is full.</summary>
    public Glyph? Add(int width, int height, ReadOnlySpan<byte> coverage)
    {
        int x = 0, y = 0;
        // A clear line between letters, or the smoothing of one would show its neighbour.
        if (!places.AddRect(width + 1, height + 1, ref x, ref y))
            return null;
        for (var row = 0; row < height; row++)
        {
            var to = pixels.AsSpan((y + row) * side + x, width);
            for (var i = 0; i < width; i++)
                to[i] = coverage[row * width + i] * 0x01010101u;
        }
        top = Math.Min(top, y);
        bottom = Math.Max(bottom, y + height);
        return new(texture, x, y, width, height);
    }

    public void Upload()
    {
        if (bottom <= top)
            return;
        texture.SetData(0, new Rectangle(0, top, side, bottom - top), pixels, top * side, (bottom - top) * side);
        (top, bottom) = (side, 0);
    }

    public void Dispose() => texture.Dispose();
}
