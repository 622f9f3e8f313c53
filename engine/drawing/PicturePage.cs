using FontStashSharp;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>A texture that small pictures share: the fewer textures, the fewer draw calls. It lives as long as one of its pictures.</summary>
sealed class PicturePage
{
    const int Side = 2048;

    static readonly SamplerState sampler = new() { Name = "shared page", AddressU = TextureAddressMode.Clamp, AddressV = TextureAddressMode.Clamp,
        MaxMipLevel = Pixels.SharedLevels - 1 };

    readonly FontAtlas places = new(Side, Side, 256, null);
    readonly Texture2D texture = TextureMemory.New(Side, Side, true, sampler);

    /// <summary>False: the page is full.</summary>
    public bool Add(Picture picture, Pixels pixels)
    {
        int x = 0, y = 0;
        if (!places.AddRect(pixels.FullWidth, pixels.FullHeight, ref x, ref y))
            return false;
        for (var level = 0; level < pixels.Levels; level++)
        {
            var (width, height) = pixels.Size(level);
            texture.SetData(level, new Rectangle(x >> level, y >> level, width, height), pixels.Data, pixels.Start(level), width * height * 4);
        }
        picture.Lie(texture, x + pixels.Edge, y + pixels.Edge, pixels.Width, pixels.Height);
        return true;
    }
}
