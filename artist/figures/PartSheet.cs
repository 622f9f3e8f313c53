using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Collects the parts of a rig, each drawn alone with a thin dark rim, and packs them into its texture.</summary>
sealed class PartSheet(float scale, int frame = 1100, float offset = 50) : IDisposable
{
    readonly List<(RigSlot Slot, string Name, SKBitmap Picture, SKPointI At)> parts = [];
    readonly SKBitmap desk = Bitmaps.CreateEmpty((int)(frame * scale), (int)(frame * scale));
    uint seed;

    /// <summary>Draws a part and returns its bounds in the frame.</summary>
    public SKRect Add(RigSlot slot, string name, Action<Paper> draw, bool rim = true)
    {
        desk.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(desk))
        {
            canvas.Scale(scale);
            canvas.Translate(offset, offset);
            draw(new Paper(canvas, ++seed) { ShadowOnPaper = true });
        }
        var box = desk.ContentBounds();
        if (box.IsEmpty) return SKRect.Empty;
        var picture = rim ? Rimmed(ref box) : desk.Crop(box);
        parts.Add((slot, name, picture, box.Location));
        slot.Pic ??= name;
        return new SKRect(box.Left / scale - offset, box.Top / scale - offset, box.Right / scale - offset, box.Bottom / scale - offset);
    }

    // Includes the shadow that the part casts on those behind it. Outside the figure it looks like the thickness of the paper.
    SKBitmap Rimmed(ref SKRectI box)
    {
        using var part = desk.Crop(box);
        using var image = SKImage.FromBitmap(part);
        var margin = (int)MathF.Ceiling(7 * scale);
        box.Inflate(margin, margin);
        var whole = Bitmaps.CreateEmpty(box.Width, box.Height);
        using var canvas = new SKCanvas(whole);
        using var shadow = SKImageFilter.CreateDropShadow(0, 3.5f * scale, 2 * scale, 2 * scale, Tint.Shadow.Fade(.4f));
        using var paint = new SKPaint { ImageFilter = shadow };
        canvas.DrawImage(image, margin, margin, new SKSamplingOptions(), paint);
        return whole;
    }

    /// <summary>Returns the left and right ends of the last part's paper in evenly spaced rows from top to foot.</summary>
    public unsafe List<float> Edges(int rows)
    {
        var (_, _, picture, at) = parts[^1];
        var edges = new List<float>();
        for (var row = 0; row < rows; row++)
        {
            // Not at the very top and foot, where there is only shadow.
            var y = (int)Math.Clamp(picture.Height * row / (rows - 1f), 10 * scale, picture.Height - 14 * scale);
            var line = new ReadOnlySpan<uint>((uint*)picture.GetPixels() + (long)y * picture.Width, picture.Width);
            int left = 0, right = line.Length - 1;
            while (left < right && line[left] >> 24 < 200) left++;
            while (right > left && line[right] >> 24 < 200) right--;
            edges.Add((at.X + left) / scale - offset);
            edges.Add((at.X + right) / scale - offset);
        }
        return edges;
    }

    /// <summary>Packs all parts into the texture and stores their places in the slots.</summary>
    public SKBitmap Pack()
    {
        var (places, width, height) = TexturePacker.Pack([.. parts.Select(part => new SKSizeI(part.Picture.Width, part.Picture.Height))]);
        var texture = Bitmaps.CreateEmpty(width, height);
        using var canvas = new SKCanvas(texture);
        for (var i = 0; i < parts.Count; i++)
        {
            var (slot, name, picture, at) = parts[i];
            canvas.DrawBitmap(picture, places[i].X, places[i].Y, new SKSamplingOptions());
            slot.Pics[name] = new RigPic(places[i].X, places[i].Y, picture.Width, picture.Height, at.X / scale - offset, at.Y / scale - offset);
        }
        return texture;
    }

    public void Dispose()
    {
        desk.Dispose();
        foreach (var part in parts) part.Picture.Dispose();
    }
}
