using System.Collections.Concurrent;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The fibres of the paper: one grey tile, laid over every sheet at another place.</summary>
static class Grain
{
    const int Size = 512;
    static readonly Lazy<float[]> relief = new(Relief);
    static readonly ConcurrentDictionary<int, SKImage> tiles = new();

    /// <summary>
    /// The tile at a strength from 0 to 1, to be blended as overlay. Around middle grey, less contrast
    /// is the same as less opacity, and an opaque tile blends faster and without a fringe.
    /// </summary>
    public static SKShader Shader(float strength, SKMatrix place) =>
        tiles.GetOrAdd((int)MathF.Round(strength * 20), Tile).ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat,
            new SKSamplingOptions(SKFilterMode.Linear), place);

    static unsafe SKImage Tile(int twentieths)
    {
        var dice = new Dice(7);
        using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var pixels = (uint*)bitmap.GetPixels();
        for (var i = 0; i < Size * Size; i++)
        {
            var grey = (uint)Math.Clamp(127.5f + relief.Value[i] * twentieths / 20f + dice.Next(), 0, 255);
            pixels[i] = 0xff000000 | grey << 16 | grey << 8 | grey;
        }
        return SKImage.FromBitmap(bitmap);
    }

    static float[] Relief()
    {
        var dice = new Dice(3);
        var map = new float[Size * Size];
        for (var i = 0; i < map.Length; i++) map[i] = (dice.Next() + dice.Next() + dice.Next() - 1.5f) * 15;
        for (var i = 0; i < 900; i++) Blotch(map, dice.Below(Size), dice.Below(Size), dice.Between(8, 30), dice.Between(-4.5f, 4.5f));
        for (var i = 0; i < 700; i++) Fibre(map, dice, i % 2 == 0 ? 17 : -15);
        return map;
    }

    static void Blotch(float[] map, int x, int y, float radius, float height)
    {
        var r = (int)radius;
        for (var dy = -r; dy <= r; dy++)
            for (var dx = -r; dx <= r; dx++)
            {
                var near = 1 - (dx * dx + dy * dy) / (radius * radius);
                if (near > 0) map[At(x + dx, y + dy)] += height * near * near;
            }
    }

    static void Fibre(float[] map, Dice dice, float height)
    {
        float x = dice.Below(Size), y = dice.Below(Size), angle = dice.Between(0, MathF.Tau), bend = dice.Between(-.04f, .04f);
        var length = dice.Between(8, 34);
        for (var i = 0f; i < length; i++)
        {
            // Spread over the nearest four points, or the fibre would climb in steps.
            int left = (int)MathF.Floor(x), top = (int)MathF.Floor(y);
            float u = x - left, v = y - top, strength = height * MathF.Min(1, MathF.Min(i + 1, length - i) / 4);
            map[At(left, top)] += strength * (1 - u) * (1 - v);
            map[At(left + 1, top)] += strength * u * (1 - v);
            map[At(left, top + 1)] += strength * (1 - u) * v;
            map[At(left + 1, top + 1)] += strength * u * v;
            x += MathF.Cos(angle);
            y += MathF.Sin(angle);
            angle += bend;
        }
    }

    static int At(int x, int y) => (y & Size - 1) * Size + (x & Size - 1);
}
