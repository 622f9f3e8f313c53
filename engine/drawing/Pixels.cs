using System.Buffers;

namespace Engine;

/// <summary>
/// A decoded picture, premultiplied, and the same at half the size, a quarter and so on. A small one, which will share a page with others,
/// repeats its edges, as smoothing looks a little beyond them.
/// </summary>
sealed class Pixels : IDisposable
{
    /// <summary>Longer pictures get a texture of their own.</summary>
    const int MostShared = 400;

    readonly byte[] data;

    public Pixels(int width, int height)
    {
        (Width, Height) = (width, height);
        Shared = Math.Max(width, height) <= MostShared;
        Levels = Shared ? Math.Clamp(int.Log2(Math.Min(width, height)) - 2, 1, 3) : 1 + int.Log2(Math.Max(width, height));
        data = ArrayPool<byte>.Shared.Rent(Start(Levels));
    }

    public int Width { get; }
    public int Height { get; }
    public bool Shared { get; }
    public int Levels { get; }
    public byte[] Data => data;
    public int Edge => Shared ? 1 : 0;

    /// <summary>Size of a level with its edges.</summary>
    public (int Width, int Height) Size(int level) => (Math.Max(1, Width >> level) + 2 * Edge, Math.Max(1, Height >> level) + 2 * Edge);

    /// <summary>Where a level begins in the data.</summary>
    public int Start(int level)
    {
        var start = 0;
        for (var i = 0; i < level; i++)
        {
            var (width, height) = Size(i);
            start += width * height * 4;
        }
        return start;
    }

    Span<byte> Line(int level, int y)
    {
        var width = Size(level).Width * 4;
        return data.AsSpan(Start(level) + (y + Edge) * width, width);
    }

    /// <summary>Takes one line of the picture, not yet premultiplied: red, green, blue and, with four colours, alpha.</summary>
    public void Write(int y, ReadOnlySpan<byte> line, int colors)
    {
        var to = Line(0, y)[(Edge * 4)..];
        for (int i = 0, j = 0; i < Width * 4; i += 4, j += colors)
        {
            int alpha = colors == 4 ? line[j + 3] : 255;
            to[i] = Times(line[j], alpha);
            to[i + 1] = Times(line[j + 1], alpha);
            to[i + 2] = Times(line[j + 2], alpha);
            to[i + 3] = (byte)alpha;
        }
    }

    static byte Times(int color, int alpha)
    {
        var product = color * alpha + 128;
        return (byte)(product + (product >> 8) >> 8);
    }

    /// <summary>All lines are written: makes the smaller levels and the edges.</summary>
    public void Finish()
    {
        for (var level = 1; level < Levels; level++)
            Halve(level);
        for (var level = 0; Shared && level < Levels; level++)
            RepeatEdges(level);
    }

    void Halve(int level)
    {
        var (width, height) = (Math.Max(1, Width >> level), Math.Max(1, Height >> level));
        var right = Width >> level - 1 > 1 ? 4 : 0;
        var below = Height >> level - 1 > 1 ? 1 : 0;
        for (var y = 0; y < height; y++)
        {
            var one = Line(level - 1, y * 2)[(Edge * 4)..];
            var two = Line(level - 1, y * 2 + below)[(Edge * 4)..];
            var to = Line(level, y)[(Edge * 4)..];
            for (var x = 0; x < width; x++)
                for (var i = 0; i < 4; i++)
                {
                    var at = x * 8 + i;
                    to[x * 4 + i] = (byte)(one[at] + one[at + right] + two[at] + two[at + right] + 2 >> 2);
                }
        }
    }

    void RepeatEdges(int level)
    {
        var height = Size(level).Height - 2;
        for (var y = 0; y < height; y++)
        {
            var line = Line(level, y);
            line[4..8].CopyTo(line);
            line[^8..^4].CopyTo(line[^4..]);
        }
        Line(level, 0).CopyTo(Line(level, -1));
        Line(level, height - 1).CopyTo(Line(level, height));
    }

    public void Dispose() => ArrayPool<byte>.Shared.Return(data);
}
