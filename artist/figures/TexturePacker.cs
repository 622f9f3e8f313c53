using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Packs pictures into one sheet: the tallest first, each as high up as those already placed allow.</summary>
static class TexturePacker
{
    const int Gap = 4;

    /// <summary>Returns the place of each picture, and the size of the sheet, whose width and height are multiples of 4.</summary>
    public static (SKPointI[] Places, int Width, int Height) Pack(IReadOnlyList<SKSizeI> sizes)
    {
        var area = sizes.Sum(size => (long)(size.Width + Gap) * (size.Height + Gap));
        var least = sizes.Max(size => size.Width) + 2 * Gap;
        (SKPointI[], int Width, int Height) best = default;
        // Tries several widths, since some fit much better than others.
        for (var part = .86; part < 1.5; part += .08)
        {
            var width = (Math.Max(least, (int)(Math.Sqrt(area) * part)) + 3) / 4 * 4;
            var (places, height) = Pack(sizes, width);
            if (best.Height == 0 || (long)width * height < (long)best.Width * best.Height) best = (places, width, height);
        }
        return best;
    }

    static (SKPointI[], int) Pack(IReadOnlyList<SKSizeI> sizes, int width)
    {
        var sky = new int[width];
        Array.Fill(sky, Gap);
        var places = new SKPointI[sizes.Count];
        foreach (var i in Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width))
        {
            int wide = sizes[i].Width + Gap, left = Gap, top = int.MaxValue;
            for (var x = Gap; x + wide <= width; x += 2)
            {
                var y = 0;
                for (var k = x; k < x + wide && y < top; k++) y = Math.Max(y, sky[k]);
                if (y < top) (left, top) = (x, y);
            }
            places[i] = new SKPointI(left, top);
            Array.Fill(sky, top + sizes[i].Height + Gap, left, wide);
        }
        return (places, (sky.Max() + 3) / 4 * 4);
    }
}
