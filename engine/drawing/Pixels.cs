using System.Buffers;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A decoded picture with premultiplied colours, and its smaller levels: half the size, a quarter and so on. Small pictures, which share a page, also
/// get an edge of repeated pixels, since smoothing reads a little beyond them.
/// </summary>
sealed class Pixels : IDisposable
{
    /// <summary>Pictures with a longer side get a texture of their own.</summary>
    public const int MostShared = 400;

    /// <summary>Selects every second colour of a pixel.</summary>
    const uint Pair = 0xff00ff;

    readonly int length;
    readonly byte[]? small;

    /// <summary>Unmanaged memory for a large picture. It is needed only briefly, but a pool or the garbage collector would keep it.</summary>
    nint large;

    public Pixels(int width, int height)
    {
        (Width, Height) = (width, height);
        Shared = Math.Max(width, height) <= MostShared;
        Levels = Shared ? Math.Clamp(int.Log2(Math.Min(width, height)) - 2, 1, 3) : 1 + int.Log2(Math.Max(width, height));
        length = Start(Levels);
        if (Shared) small = ArrayPool<byte>.Shared.Rent(length);
        else large = Marshal.AllocHGlobal(length);
    }

    public int Width { get; }
    public int Height { get; }
    public bool Shared { get; }
    public int Levels { get; }

    /// <summary>The data of a small picture, which will share a page.</summary>
    public byte[] Data => small!;

    public unsafe Span<byte> All => small != null ? small.AsSpan(0, length) : new((void*)large, length);
    public int Edge => Shared ? 1 : 0;

    /// <summary>The size of a level including its edges.</summary>
    public (int Width, int Height) Size(int level) => (Math.Max(1, Width >> level) + 2 * Edge, Math.Max(1, Height >> level) + 2 * Edge);

    /// <summary>The offset of a level in the data.</summary>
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
        return All.Slice(Start(level) + (y + Edge) * width, width);
    }

    /// <summary>A row without its edges.</summary>
    Span<uint> Inside(int level, int y) => MemoryMarshal.Cast<byte, uint>(Line(level, y)).Slice(Edge, Math.Max(1, Width >> level));

    /// <summary>Writes one row of the picture, not premultiplied yet: red, green, blue and, with four colours, alpha.</summary>
    public void Write(int y, ReadOnlySpan<byte> line, int colors)
    {
        var to = Inside(0, y);
        if (colors == 3)
            for (int x = 0, at = 0; x < to.Length; x++, at += 3)
                to[x] = line[at] | (uint)line[at + 1] << 8 | (uint)line[at + 2] << 16 | 0xff000000;
        else
        {
            var from = MemoryMarshal.Cast<byte, uint>(line);
            for (var x = 0; x < to.Length; x++)
                to[x] = Premultiply(from[x]);
        }
    }

    static uint Premultiply(uint color)
    {
        var alpha = color >> 24;
        if (alpha == 255)
            return color;
        // Two colours at once, with sixteen bits for each.
        var redBlue = (color & Pair) * alpha + 0x800080;
        var green = (color >> 8 & 0xff) * alpha + 0x80;
        redBlue = redBlue + (redBlue >> 8 & Pair) >> 8 & Pair;
        green = green + (green >> 8) & 0xff00;
        return redBlue | green | alpha << 24;
    }

    /// <summary>Must be called after all rows are written: creates the smaller levels and the edges.</summary>
    public void Finish()
    {
        for (var level = 1; level < Levels; level++)
            Halve(level);
        for (var level = 0; Shared && level < Levels; level++)
            RepeatEdges(level);
    }

    void Halve(int level)
    {
        var right = Width >> level - 1 > 1 ? 1 : 0;
        var below = Height >> level - 1 > 1 ? 1 : 0;
        for (var y = 0; y < Math.Max(1, Height >> level); y++)
        {
            Span<uint> one = Inside(level - 1, y * 2), two = Inside(level - 1, y * 2 + below), to = Inside(level, y);
            for (var x = 0; x < to.Length; x++)
                to[x] = Average(one[x * 2], one[x * 2 + right], two[x * 2], two[x * 2 + right]);
        }
    }

    static uint Average(uint a, uint b, uint c, uint d)
    {
        var even = (a & Pair) + (b & Pair) + (c & Pair) + (d & Pair) + 0x20002;
        var odd = (a >> 8 & Pair) + (b >> 8 & Pair) + (c >> 8 & Pair) + (d >> 8 & Pair) + 0x20002;
        return even >> 2 & Pair | (odd >> 2 & Pair) << 8;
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

    public void Dispose()
    {
        if (small != null) ArrayPool<byte>.Shared.Return(small);
        Marshal.FreeHGlobal(large);
        large = 0;
        GC.SuppressFinalize(this);
    }

    ~Pixels() => Marshal.FreeHGlobal(large);
}
