using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Finished pictures: drawn on a bitmap, made smaller, written as PNG.</summary>
public static class Picture
{
    /// <summary>Draws at <paramref name="scale"/> on a clear picture of the given size in points.</summary>
    public static SKBitmap Draw(int width, int height, Action<Paper> draw, float scale = 1, uint seed = 1, bool shadowOnPaper = false)
    {
        var bitmap = Clear(width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(scale);
        draw(new Paper(canvas, seed) { ShadowOnPaper = shadowOnPaper });
        return bitmap;
    }

    public static SKBitmap Clear(int width, int height)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        return bitmap;
    }

    /// <summary>A smaller copy without steps at its edges.</summary>
    public static SKBitmap Resized(this SKBitmap bitmap, int width, int height)
    {
        var small = Clear(width, height);
        using var image = SKImage.FromPixels(bitmap.PeekPixels());
        using var canvas = new SKCanvas(small);
        canvas.DrawImage(image, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return small;
    }

    public static byte[] Png(this SKBitmap bitmap)
    {
        using var data = bitmap.PeekPixels().Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub | SKPngEncoderFilterFlags.Up, 4));
        return data!.ToArray();
    }

    /// <summary>Writes a PNG and makes the folders above it.</summary>
    public static void Save(this SKBitmap bitmap, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, bitmap.Png());
    }
}
