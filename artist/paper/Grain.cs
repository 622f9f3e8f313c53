using System.Collections.Concurrent;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The fibres of the paper: one grey tile that covers every sheet, each at a different offset.</summary>
static class Grain
{
    static readonly ConcurrentDictionary<int, Lazy<float[]>> reliefs = new();
    static readonly ConcurrentDictionary<(int, int), Lazy<SKImage>> tiles = new();

    /// <summary>
    /// Returns the tile at a strength from 0 to 1, for the blend mode overlay. Around middle grey, less contrast has the same effect as less opacity, and an
    /// opaque tile blends faster and without a fringe.
    /// The grain repeats after <paramref name="size"/>, a power of two: usually 512, less on sheets that the game tiles.
    /// </summary>
    public static SKShader Shader(float strength, SKMatrix place, int size = 512) =>
        tiles.GetOrAdd(((int)MathF.Round(strength * 20), size), key => new(() => Tile(key.Item1, key.Item2))).Value
            .ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear), place);

    static unsafe SKImage Tile(int twentieths, int size)
    {
        var dice = new Dice(7);
        var relief = reliefs.GetOrAdd(size, key => new(() => Relief(key))).Value;
        using var bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var pixels = (uint*)bitmap.GetPixels();
        for (var i = 0; i < size * size; i++)
        {
            var grey = (uint)Math.Clamp(127.5f + relief[i] * twentieths / 20f + dice.Next(), 0, 255);
            pixels[i] = 0xff000000 | grey << 16 | grey << 8 | grey;
        }
        return SKImage.FromBitmap(bitmap);
    }

    static float[] Relief(int size)
    {
        var dice = new Dice(3);
        var map = new float[size * size];
        var share = size * size / (512f * 512);
        for (var i = 0; i < map.Length; i++) map[i] = (dice.Next() + dice.Next() + dice.Next() - 1.5f) * 15;
        for (var i = 0; i < 900 * share; i++)
            Blotch(map, size, dice.Below(size), dice.Below(size), dice.Between(8, 30), dice.Between(-4.5f, 4.5f));
        for (var i = 0; i < 700 * share; i++) Fibre(map, size, dice, i % 2 == 0 ? 17 : -15);
        return map;
    }

    static void Blotch(float[] map, int size, int x, int y, float radius, float height)
    {
        var r = (int)radius;
        for (var dy = -r; dy <= r; dy++)
            for (var dx = -r; dx <= r; dx++)
            {
                var near = 1 - (dx * dx + dy * dy) / (radius * radius);
                if (near > 0) map[At(size, x + dx, y + dy)] += height * near * near;
            }
    }

    static void Fibre(float[] map, int size, Dice dice, float height)
    {
        float x = dice.Below(size), y = dice.Below(size), angle = dice.Between(0, MathF.Tau), bend = dice.Between(-.04f, .04f);
        var length = dice.Between(8, 34);
        for (var i = 0f; i < length; i++)
        {
            // Spread over the nearest four pixels, since the fibre would otherwise have steps.
            int left = (int)MathF.Floor(x), top = (int)MathF.Floor(y);
            float u = x - left, v = y - top, strength = height * MathF.Min(1, MathF.Min(i + 1, length - i) / 4);
            map[At(size, left, top)] += strength * (1 - u) * (1 - v);
            map[At(size, left + 1, top)] += strength * u * (1 - v);
            map[At(size, left, top + 1)] += strength * (1 - u) * v;
            map[At(size, left + 1, top + 1)] += strength * u * v;
            x += MathF.Cos(angle);
            y += MathF.Sin(angle);
            angle += bend;
        }
    }

    static int At(int size, int x, int y) => (y & size - 1) * size + (x & size - 1);
}
