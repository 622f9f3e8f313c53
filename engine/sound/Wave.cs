using System.Buffers.Binary;
using Microsoft.Xna.Framework.Audio;

namespace Engine;

/// <summary>A Vorbis stream in memory.</summary>
public sealed class Wave
{
    const int MostDecoded = 12;

    readonly Lazy<Task<byte[]>> decoded;
    SoundEffect? effect;

    /// <summary>Throws if the bytes aren't a complete Vorbis stream.</summary>
    public Wave(ReadOnlyMemory<byte> file)
    {
        Bytes = file;
        decoded = new(() => Task.Run(Decode));
        // The first page has a header of 28 bytes and then describes the stream. The last page contains the length in samples.
        var bytes = file.Span;
        var end = bytes.LastIndexOf("OggS"u8);
        if (bytes.Length < 58 || !bytes.StartsWith("OggS"u8) || !bytes[28..].StartsWith("\x01vorbis"u8) || bytes.Length < end + 14)
            throw new InvalidDataException("a wave isn't a Vorbis stream");
        Channels = bytes[39];
        Rate = BinaryPrimitives.ReadInt32LittleEndian(bytes[40..]);
        var samples = BinaryPrimitives.ReadInt64LittleEndian(bytes[(end + 6)..]);
        if (Channels is not (1 or 2) || Rate is < 8000 or > 48000 || samples < 1 || samples > 3600L * Rate)
            throw new InvalidDataException($"a wave has {Channels} channels, {Rate} samples a second and {samples} in all");
        Samples = (int)samples;
    }

    public ReadOnlyMemory<byte> Bytes { get; }
    public int Channels { get; }
    public int Rate { get; }
    public int Samples { get; }
    public float Seconds => (float)Samples / Rate;

    /// <summary>Short waves are decoded once and cached, long ones are decoded while they play.</summary>
    internal bool IsShort => Samples < MostDecoded * Rate;

    /// <summary>Starts decoding in the background, so that the wave can be played without delay.</summary>
    internal void Prepare() => _ = decoded.Value;

    /// <summary>Null until the wave is decoded.</summary>
    internal SoundEffect? Effect
    {
        get
        {
            if (effect == null && decoded.Value.IsCompletedSuccessfully)
                effect = new(decoded.Value.Result, Rate, AudioChannels.Stereo);
            return effect;
        }
    }

    internal void Release()
    {
        effect?.Dispose();
        effect = null;
    }

    byte[] Decode()
    {
        using var reader = new WaveReader(this, null);
        var bytes = new byte[Samples * WaveReader.OutputChannels * 2];
        try
        {
            reader.Read(bytes);
        }
        catch (InvalidDataException fault)
        {
            Log.ErrorOnce(fault.Message);
        }
        return bytes;
    }
}
