using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// Goes with each texture. The framework frees a texture that nobody holds any more when the garbage collector finds it;
/// this tells the collector how heavy it is, or it would see no reason to look.
/// </summary>
sealed class TextureMemory
{
    readonly long bytes;

    TextureMemory(long bytes) => GC.AddMemoryPressure(this.bytes = bytes);

    ~TextureMemory() => GC.RemoveMemoryPressure(bytes);

    public static Texture2D New(int width, int height, bool levels) =>
        new(Pictures.Device, width, height, levels, SurfaceFormat.Color)
        {
            Tag = new TextureMemory(width * height * (levels ? 16L : 12L) / 3),
        };

    public static Texture2D New(Pixels pixels)
    {
        var texture = New(pixels.Width, pixels.Height, true);
        for (var level = 0; level < pixels.Levels; level++)
            {
            var (width, height) = pixels.Size(level);
            texture.SetData(level, new Rectangle(0, 0, width, height), pixels.Data, pixels.Start(level), width * height * 4);
        }
        return texture;
    }
}
