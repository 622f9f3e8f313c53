using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Draws pictures on bitmaps, scales them down, and writes them as PNG.</summary>
public static class Bitmaps
{
    /// <summary>Draws on a transparent picture of the given size in pixels. <paramref name="scale"/> enlarges only what is drawn.</summary>
    public static SKBitmap Draw(int width, int height, Action<Paper> draw, float scale = 1, uint seed = 1, bool shadowOnPaper = false)
    {
        var bitmap = CreateEmpty(width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(scale);
        draw(new Paper(canvas, seed) { ShadowOnPaper = shadowOnPaper });
        return bitmap;
    }

    public static SKBitmap CreateEmpty(int width, int height)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        return bitmap;
    }

    /// <summary>Returns a smaller copy with smooth edges.</summary>
    public static SKBitmap Resized(this SKBitmap bitmap, int width, int height)
    {
        var small = CreateEmpty(width, height);
        using var image = SKImage.FromPixels(bitmap.PeekPixels());
        using var canvas = new SKCanvas(small);
        canvas.DrawImage(image, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return small;
    }

    /// <summary>Returns the smallest rectangle that contains everything drawn.</summary>
    public static unsafe SKRectI ContentBounds(this SKBitmap bitmap)
    {
        int width = bitmap.Width, height = bitmap.Height, left = width, right = -1, top = -1, bottom = -1;
        var pixels = (uint*)bitmap.GetPixels();
        for (var y = 0; y < height; y++)
        {
            var row = new ReadOnlySpan<uint>(pixels + (long)y * width, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            if (top < 0) top = y;
            bottom = y;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u));
        }
        return top < 0 ? SKRectI.Empty : new SKRectI(left, top, right + 1, bottom + 1);
    }

    /// <summary>Whether every pixel is opaque.</summary>
    public static unsafe bool IsOpaque(this SKBitmap bitmap)
    {
        foreach (var pixel in new ReadOnlySpan<uint>((void*)bitmap.GetPixels(), bitmap.Width * bitmap.Height))
            if (pixel >> 24 != 255) return false;
        return true;
    }

    public static SKBitmap Crop(this SKBitmap bitmap, SKRectI place)
    {
        var part = CreateEmpty(place.Width, place.Height);
        using var canvas = new SKCanvas(part);
        canvas.DrawBitmap(bitmap, -place.Left, -place.Top, SKSamplingOptions.Default);
        return part;
    }

    public static byte[] Png(this SKBitmap bitmap)
    {
        using var copy = bitmap.Copy();
        Coarsen(copy);
        // PNG filters help smooth pictures but not grainy ones: without them these are a fifth smaller and faster to read.
        using var data = copy.PeekPixels().Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.None, 6));
        return data!.ToArray();
    }

    // Grain is noise, which doesn't compress. Rounding colours to steps of four is invisible in grain and makes a picture a third smaller.
    static unsafe void Coarsen(SKBitmap bitmap)
    {
        foreach (ref var pixel in new Span<uint>((void*)bitmap.GetPixels(), bitmap.Width * bitmap.Height))
            if (pixel >> 24 == 255) pixel = pixel & 0xfffcfcfc | 0x00020202;
    }

    /// <summary>
    /// Encodes an opaque picture as JPEG, which takes a fifth of the space of a PNG. The file names still end in .png; readers check the first bytes.
    /// </summary>
    public static byte[] Jpeg(this SKBitmap bitmap)
    {
        using var data = bitmap.PeekPixels().Encode(new SKJpegEncoderOptions(87, SKJpegEncoderDownsample.Downsample444, SKJpegEncoderAlphaOption.Ignore));
        return data!.ToArray();
    }

    public static void SaveJpeg(this SKBitmap bitmap, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, bitmap.Jpeg());
    }

    /// <summary>Writes a PNG and creates its folders.</summary>
    public static void Save(this SKBitmap bitmap, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, bitmap.Png());
    }
}
