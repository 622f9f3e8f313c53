using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// Goes with each texture of a picture. The framework frees a texture that nobody holds any more when the garbage collector finds it;
/// this tells the collector how heavy it is, or it would see no reason to look.
/// </summary>
sealed class TextureMemory
{
    readonly long bytes;

    TextureMemory(long bytes, SamplerState? sampler)
    {
        this.bytes = bytes;
        Sampler = sampler;
        GC.AddMemoryPressure(bytes);
    }

    ~TextureMemory() => GC.RemoveMemoryPressure(bytes);

    SamplerState? Sampler { get; }

    public static Texture2D New(int width, int height, bool levels, SamplerState? sampler = null) =>
        new(Pictures.Device, width, height, levels, SurfaceFormat.Color) { Tag = new TextureMemory(width * height * (levels ? 16L : 12L) / 3, sampler) };

    public static Texture2D New(Pixels pixels)
    {
        var texture = New(pixels.Width, pixels.Height, true);
        for (var level = 0; level < pixels.Levels; level++)
            texture.SetData(level, null, pixels.Data, pixels.Start(level), pixels.Start(level + 1) - pixels.Start(level));
        return texture;
    }

    /// <summary>How a texture wants to be read.</summary>
    public static SamplerState SamplerOf(Texture2D texture) => (texture.Tag as TextureMemory)?.Sampler ?? SamplerState.LinearClamp;
}
