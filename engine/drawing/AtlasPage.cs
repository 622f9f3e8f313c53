using FontStashSharp;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>A rectangle in a texture.</summary>
readonly record struct AtlasRegion(Texture2D Texture, int X, int Y, int Width, int Height)
{
    public AtlasRegion Inside(int edge) => new(Texture, X + edge, Y + edge, Width - 2 * edge, Height - 2 * edge);
}

/// <summary>A texture, or some rows of one, that many small pictures share to save draw calls.</summary>
sealed class AtlasPage(Texture2D texture, int top, int height)
{
    public const int Side = 2048;

    readonly FontAtlas places = new(texture.Width, height, 256, null);

    public AtlasPage() : this(TextureMemory.New(Side, Side, false), 0, Side) { }

    /// <summary>Adds a picture; returns null if the page is full. The data must include an extra edge, since smoothing reads beyond the picture.</summary>
    public AtlasRegion? Add(int width, int height, byte[] data, int start = 0)
    {
        int x = 0, y = 0;
        if (!places.AddRect(width, height, ref x, ref y))
            return null;
        texture.SetData(0, new Rectangle(x, top + y, width, height), data, start, width * height * 4);
        return new(texture, x, top + y, width, height);
    }

    public void Clear() => places.Reset(texture.Width, height);
}
