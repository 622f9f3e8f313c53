using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// Attached to each texture, to tell the garbage collector how much memory it takes: the framework frees unused textures only when the collector
/// finds them, and it would otherwise see no reason to run.
/// </summary>
sealed class TextureMemory
{
    /// <summary>A buffer for uploads, since the framework only takes arrays.</summary>
    static readonly byte[] strip = new byte[1 << 19];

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
            var most = Math.Max(1, strip.Length / (width * 4));
            for (var y = 0; y < height; y += most)
            {
                var lines = Math.Min(most, height - y);
                var bytes = lines * width * 4;
                pixels.All.Slice(pixels.Start(level) + y * width * 4, bytes).CopyTo(strip);
                texture.SetData(level, new Rectangle(0, y, width, lines), strip, 0, bytes);
            }
        }
        return texture;
    }
}
