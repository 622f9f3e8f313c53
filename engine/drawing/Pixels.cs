using System.Buffers;

namespace Engine;

/// <summary>
/// A decoded picture with its smaller levels, premultiplied, ready for the graphics card. Small ones get their edges repeated around them:
/// they share a page with others, and smoothing looks a little beyond the edge.
/// </summary>
sealed class Pixels : IDisposable
{
    /// <summary>Longer pictures get a texture of their own.</summary>
    const int MostShared = 400;

    /// <summary>Shown much smaller than drawn, a picture on a shared page would mix with its neighbours.</summary>
    public const int SharedLevels = 3;

    const int Repeated = 1 << SharedLevels - 1;

    readonly byte[] data;
    readonly int around;

    public Pixels(int width, int height)
    {
        (Width, Height) = (width, height);
        Shared = Math.Max(width, height) <= MostShared;
        around = Shared ? Repeated : 0;
        (FullWidth, FullHeight) = Shared ? (Round(width), Round(height)) : (width, height);
        Levels = Shared ? SharedLevels : 1 + int.Log2(Math.Max(width, height));
        data = ArrayPool<byte>.Shared.Rent(Start(Levels));
    }

    static int Round(int length) => length + 3 * Repeated - 1 & -Repeated;

    public int Width { get; }
    public int Height { get; }
    public bool Shared { get; }
    public int Levels { get; }

    /// <summary>With the repeated edges.</summary>
    public int FullWidth { get; }
    public int FullHeight { get; }

    /// <summary>Where the picture itself begins in the whole.</summary>
    public int Edge => around;

    public byte[] Data => data;

    public (int Width, int Height) Size(int level) => (Math.Max(1, FullWidth >> level), Math.Max(1, FullHeight >> level));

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

    /// <summary>Takes one line of the picture, not yet premultiplied: red, green, blue and, with four colours, alpha.</summary>
    public void Write(int y, ReadOnlySpan<byte> line, int colors)
    {
        var to = data.AsSpan(((y + around) * FullWidth + around) * 4, Width * 4);
        for (int i = 0, j = 0; i < to.Length; i += 4, j += colors)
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

    /// <summary>All lines are written: repeats the edges and makes the smaller levels.</summary>
    public void Finish()
    {
        if (Shared)
            RepeatEdges();
        for (var level = 1; level < Levels; level++)
            Halve(level);
    }

    void RepeatEdges()
    {
        var line = FullWidth * 4;
        for (var y = around; y < around + Height; y++)
        {
            var row = data.AsSpan(y * line, line);
            var last = (around + Width - 1) * 4;
            for (var i = 0; i < around * 4; i += 4)
                row.Slice(around * 4, 4).CopyTo(row[i..]);
            for (var i = last + 4; i < line; i += 4)
                row.Slice(last, 4).CopyTo(row[i..]);
        }
        for (var y = 0; y < around; y++)
            Array.Copy(data, around * line, data, y * line, line);
        for (var y = around + Height; y < FullHeight; y++)
            Array.Copy(data, (around + Height - 1) * line, data, y * line, line);
    }

    void Halve(int level)
    {
        var (width, height) = Size(level);
        var (above, aboveHeight) = Size(level - 1);
        var from = data.AsSpan(Start(level - 1), above * aboveHeight * 4);
        var to = data.AsSpan(Start(level), width * height * 4);
        var right = above > 1 ? 4 : 0;
        var below = aboveHeight > 1 ? above * 4 : 0;
        for (var y = 0; y < height; y++)
        {
            var line = from[(y * 2 * above * 4)..];
            for (var x = 0; x < width; x++)
                for (var i = 0; i < 4; i++)
                {
                    var at = x * 8 + i;
                    to[(y * width + x) * 4 + i] = (byte)(line[at] + line[at + right] + line[at + below] + line[at + below + right] + 2 >> 2);
                }
        }
    }

    public void Dispose() => ArrayPool<byte>.Shared.Return(data);
}
