/*
 * Turns the bytes of a PNG file into Pixels. Read needs the width and height from the file's
 * header, which Size fetches, and joins the compressed IDAT chunks into one stream. ReadLines
 * takes one row at a time from it, Unfilter restores the row with help from the row above, and
 * Pixels stores the result. Unsupported kinds are still decompressed once, to check their length,
 * before Read returns null. Damaged data ends in an exception.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// Reads the usual kinds of PNG: 8 bits per colour, not interlaced. The reader of StbImageSharp takes three times as long,
/// and doesn't limit how much memory a hostile file takes.
/// </summary>
static class PngReader
{
    public static ReadOnlySpan<byte> Signature => [137, 80, 78, 71, 13, 10, 26, 10];

    /// <summary>
    /// The signature takes 8 bytes and the IHDR chunk 25, hence 33. Read relies on this check too,
    /// since it indexes the same header up to byte 28.
    /// </summary>
    public static (int Width, int Height) Size(byte[] file) => file.Length < 33 ? throw new InvalidDataException("it ends too early")
        : (BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(20)));

    /// <summary>Returns null for other kinds of PNG, which StbImageSharp reads.</summary>
    public static Pixels? Read(byte[] file, int width, int height)
    {
        int bits = file[24], colorType = file[25], interlaced = file[28];
        var packed = new MemoryStream();
        var channels = colorType == 6 ? 4 : 3;
        var supported = bits == 8 && colorType is 2 or 6 && interlaced == 0;
        for (var at = Signature.Length; ;)
        {
            // A chunk is a length, a name of four letters, the data and a checksum: 12 bytes more
            // than its data. Only IEND ends the loop normally.
            var length = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(at));
            // The subtraction is on the right because at + length could overflow with a huge
            // length.
            if (length < 0 || length > file.Length - at - 12)
                throw new InvalidDataException("it ends too early");
            var name = file.AsSpan(at + 4, 4);
            if (name.SequenceEqual("IEND"u8))
                break;
            if (name.SequenceEqual("IDAT"u8))
                packed.Write(file, at + 8, length);
            supported &= !name.SequenceEqual("tRNS"u8);
            at += length + 12;
        }
        packed.Position = 0;
        using var lines = new ZLibStream(packed, CompressionMode.Decompress);
        if (!supported)
        {
            // PNG uses at most 8 bytes per pixel; the additions leave room for filter bytes and
            // the rows of interlacing. For 100 by 50 pixels the limit is 808 * 58 = 46864 bytes.
            // Supported files need no limit, since ReadLines stops after the last row.
            CheckLength(lines, (width * 8L + 8) * (height + 8));
            return null;
        }
        var pixels = new Pixels(width, height);
        try
        {
            ReadLines(lines, pixels, channels);
            pixels.Finish();
            return pixels;
        }
        catch
        {
            // Pixels holds rented or unmanaged memory, so a failure gives it back at once. After a
            // success the caller must dispose it.
            pixels.Dispose();
            throw;
        }
    }

    static void CheckLength(Stream lines, long most)
    {
        var some = new byte[65536];
        for (int read; (read = lines.Read(some)) > 0;)
            if ((most -= read) < 0)
                throw new InvalidDataException("it contains more data than its size allows");
    }

    static void ReadLines(Stream from, Pixels pixels, int channels)
    {
        // An empty pixel before each row saves a special case for the first one.
        var length = pixels.Width * channels;
        byte[] line = new byte[channels + length], above = new byte[channels + length];
        for (var y = 0; y < pixels.Height; y++)
        {
            // At the end of the data this is -1, but ReadExactly then throws before the filter is
            // looked at.
            var filter = from.ReadByte();
            from.ReadExactly(line, channels, length);
            Unfilter(filter, line, above, channels);
            // Write premultiplies only its own copy. The line must keep the stored colours, since
            // it is the row above for the next one.
            pixels.Write(y, line.AsSpan(channels), channels);
            (line, above) = (above, line);
        }
    }

    /// <summary>Each row is stored as the difference from a prediction: 0 none, 1 the left pixel, 2 the one above, 3 their average, 4 Paeth.</summary>
    static void Unfilter(int filter, byte[] line, byte[] above, int channels)
    {
        switch (filter)
        {
            case 0: break;
            case 1:
                // Runs from left to right, so the left pixel is already restored. Bytes wrap
                // around as PNG requires: 200 + 100 gives 44.
                for (var i = channels; i < line.Length; i++)
                    line[i] += line[i - channels];
                break;
            case 2:
                for (var i = channels; i < line.Length; i++)
                    line[i] += above[i];
                break;
            case 3:
                // The sum is an int, so it keeps its ninth bit until it is halved.
                for (var i = channels; i < line.Length; i++)
                    line[i] += (byte)(line[i - channels] + above[i] >> 1);
                break;
            case 4 when channels == 4:
                UnfilterPaeth(MemoryMarshal.Cast<byte, uint>(line.AsSpan()), MemoryMarshal.Cast<byte, uint>(above.AsSpan()));
                break;
            case 4:
                for (var i = channels; i < line.Length; i++)
                {
                    int left = line[i - channels], up = above[i], corner = above[i - channels];
                    // Distances of left + up - corner from each neighbour. With left 100, up 50
                    // and corner 60 they are 10, 40 and 30, so left is chosen. Ties must go to
                    // left, then up.
                    int toLeft = Math.Abs(up - corner), toUp = Math.Abs(left - corner), toCorner = Math.Abs(left + up - 2 * corner);
                    line[i] += (byte)(toLeft <= toUp && toLeft <= toCorner ? left : toUp <= toCorner ? up : corner);
                }
                break;
            default: throw new InvalidDataException($"filter {filter} is unknown");
        }
    }

    /// <summary>Undoes the Paeth filter for all four channels of a pixel at once. Most rows of most pictures use it.</summary>
    static void UnfilterPaeth(Span<uint> line, Span<uint> above)
    {
        // Shorts, because the differences are signed and reach 510. Both start as the empty pixel
        // before the row.
        Vector128<short> left = default, corner = default;
        for (var i = 1; i < line.Length; i++)
        {
            var up = Wide(above[i]);
            Vector128<short> toLeft = up - corner, toUp = left - corner;
            // Needs the signed differences, so it must come before they are made absolute.
            var toCorner = Vector128.Abs(toLeft + toUp);
            (toLeft, toUp) = (Vector128.Abs(toLeft), Vector128.Abs(toUp));
            var nearest = Vector128.ConditionalSelect(Vector128.LessThanOrEqual(toUp, toCorner), up, corner);
            // Chosen last, so that left wins ties, as in the version for three channels.
            nearest = Vector128.ConditionalSelect(Vector128.LessThanOrEqual(toLeft, Vector128.Min(toUp, toCorner)), left, nearest);
            // The mask wraps each sum to a byte, and left is then ready as the neighbour of the
            // next pixel.
            left = Wide(line[i]) + nearest & Vector128.Create((short)0xff);
            line[i] = Vector128.Narrow(left.AsUInt16(), left.AsUInt16()).AsUInt32().ToScalar();
            corner = up;
        }

        static Vector128<short> Wide(uint pixel) => Vector128.WidenLower(Vector128.CreateScalar(pixel).AsByte()).AsInt16();
    }
}
