using OggVorbisEncoder;

namespace MirelQuorin.Artist;

/// <summary>Encodes sounds as Ogg Vorbis.</summary>
public static class Vorbis
{
    // The encoder drops the first samples. Without these extra ones, a short sound would lose its attack and a loop its position.
    const int EncoderDelay = 1024;

    // All encoders write to shared tables until their headers are finished. Only after that can they run in parallel.
    static readonly Lock gate = new();

    /// <param name="channels">One array per channel, all of the same length.</param>
    /// <param name="quality">0.3 is about 110 kbit/s in stereo.</param>
    public static byte[] Encode(float[][] channels, float quality)
    {
        var stream = new OggStream(1);
        var file = new MemoryStream();
        var state = Begin(stream, channels.Length, quality);
        Write(stream, file, true);

        state.WriteData([.. channels.Select(_ => new float[EncoderDelay])], EncoderDelay, 0);
        for (var i = 0; i < channels[0].Length; i += EncoderDelay)
        {
            state.WriteData(channels, Math.Min(EncoderDelay, channels[0].Length - i), i);
            Drain(state, stream, file);
        }
        state.WriteEndOfStream();
        Drain(state, stream, file);
        Write(stream, file, true);
        return file.ToArray();
    }

    static ProcessingState Begin(OggStream stream, int channels, float quality)
    {
        lock (gate)
        {
            var info = VorbisInfo.InitVariableBitRate(channels, Sound.Rate, quality);
            var state = ProcessingState.Create(info);
            stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
            stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
            stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
            return state;
        }
    }

    static void Drain(ProcessingState state, OggStream stream, Stream file)
    {
        while (!stream.Finished && state.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            Write(stream, file, false);
        }
    }

    static void Write(OggStream stream, Stream file, bool all)
    {
        while (stream.PageOut(out var page, all))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
