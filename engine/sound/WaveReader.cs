using System.Runtime.InteropServices;
using NVorbis;

namespace Engine;

/// <summary>
/// Decodes a wave piece by piece, and again from the start if it loops. A mono wave is written to both channels, since the device
/// would play mono more softly than stereo.
/// </summary>
sealed class WaveReader(Wave wave, (int Start, int End)? loop) : IDisposable
{
    public const int OutputChannels = 2;
    const int Piece = 4096;

    VorbisReader? reader;
    float[] decoded = [];
    int place;

    /// <summary>Fills the buffer with 16-bit samples and returns the bytes written: fewer only at the end. Throws if the wave is damaged.</summary>
    public int Read(Span<byte> into)
    {
        try
        {
            return Read(MemoryMarshal.Cast<byte, short>(into)) * 2;
        }
        catch (Exception fault)
        {
            // The decoder throws all kinds of exceptions for damaged data.
            throw new InvalidDataException("a wave is damaged: " + fault.Message);
        }
    }

    int Read(Span<short> into)
    {
        var written = 0;
        while (written < into.Length)
        {
            if (loop is { } round && place >= round.End) GoTo(round.Start);
            var count = Math.Min((loop?.End ?? wave.Samples) - place, (into.Length - written) / OutputChannels);
            if (count <= 0) break;
            Decode(into.Slice(written, count * OutputChannels));
            written += count * OutputChannels;
        }
        return written;
    }

    // Seeking in Vorbis isn't exact to the sample, and the seam would click. Decoding again from the beginning is exact and takes only milliseconds.
    void GoTo(int start)
    {
        Dispose();
        place = 0;
        var skipped = new short[Piece * OutputChannels];
        while (place < start) Decode(skipped.AsSpan(0, Math.Min(Piece, start - place) * OutputChannels));
    }

    void Decode(Span<short> into)
    {
        reader ??= new(new MemoryStream(wave.Bytes.ToArray(), false)) { ClipSamples = true };
        var samples = into.Length / OutputChannels;
        if (decoded.Length < samples * wave.Channels) decoded = new float[samples * wave.Channels];
        // The decoder may never return if more samples are requested than there are.
        var count = (int)Math.Min(samples, Math.Max(0, reader.TotalSamples - place)) * wave.Channels;
        var got = 0;
        while (got < count && reader.ReadSamples(decoded, got, count - got) is var more and > 0) got += more;
        for (var i = 0; i < into.Length; i++)
            into[i] = i * wave.Channels / OutputChannels is var from && from < got ? (short)MathF.Round(decoded[from] * short.MaxValue) : (short)0;
        place += samples;
    }

    public void Dispose()
    {
        reader?.Dispose();
        reader = null;
    }
}
