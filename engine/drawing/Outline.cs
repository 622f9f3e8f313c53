namespace Engine;

/// <summary>Makes rims and shadows from the coverage of a drawn letter.</summary>
static class Outline
{
    /// <summary>Widens a shape on all sides, with smooth edges.</summary>
    public static void Widen(Span<byte> shape, int width, float by)
    {
        const int Far = 10_000;
        var height = shape.Length / width;
        var reach = (int)MathF.Ceiling(by) + 1;

        // First finds the nearest covered row in the column of each pixel, so that only the columns within reach have to be searched.
        var rows = new int[shape.Length];
        for (var x = 0; x < width; x++)
        {
            var last = -Far;
            for (var at = x; at < shape.Length; at += width)
                rows[at] = last = shape[at] > 0 ? at / width : last;
            last = Far;
            for (var at = shape.Length - width + x; at >= 0; at -= width)
            {
                last = shape[at] > 0 ? at / width : last;
                if (last - at / width < at / width - rows[at])
                    rows[at] = last;
            }
        }
        var from = shape.ToArray();
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var nearest = (float)Far;
                var end = Math.Min(width - 1, x + reach);
                for (var column = Math.Max(0, x - reach); column <= end; column++)
                {
                    var row = rows[y * width + column];
                    if (Math.Abs(row - y) > reach)
                        continue;
                    // The edge runs through pixels that are only partly covered.
                    var edge = .5f - from[row * width + column] / 255f;
                    nearest = MathF.Min(nearest, MathF.Sqrt((column - x) * (column - x) + (row - y) * (row - y)) + edge);
                }
                shape[y * width + x] = (byte)(Math.Clamp(by + .5f - nearest, 0, 1) * 255);
            }
    }

    /// <summary>Blurs a shape.</summary>
    public static void Soften(Span<byte> shape, int width, float sigma)
    {
        var reach = (int)MathF.Ceiling(sigma * 3);
        var weights = new float[reach + 1];
        for (var i = 0; i <= reach; i++)
            weights[i] = MathF.Exp(-i * i / (2 * sigma * sigma));
        var sum = weights.Sum() * 2 - weights[0];
        var lines = new float[shape.Length];
        var height = shape.Length / width;
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                for (var i = Math.Max(-reach, -x); i <= Math.Min(reach, width - 1 - x); i++)
                    lines[y * width + x] += shape[y * width + x + i] * weights[Math.Abs(i)];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var value = 0f;
                for (var i = Math.Max(-reach, -y); i <= Math.Min(reach, height - 1 - y); i++)
                    value += lines[(y + i) * width + x] * weights[Math.Abs(i)];
                shape[y * width + x] = (byte)(value / (sum * sum));
            }
    }
}
