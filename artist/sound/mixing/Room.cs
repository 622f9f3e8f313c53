using NWaves.Transforms;

namespace MirelQuorin.Artist;

/// <summary>
/// The reverb of a small theatre: noise that fades out, high frequencies sooner. It is a convolution, since reverbs made of delays sound metallic.
/// </summary>
public sealed class Room
{
    const float Rise = .012f, Start = .022f;

    static readonly (float Low, float High, float Part)[] bands = [(120, 500, 1.1f), (500, 2000, 1), (2000, 5200, .62f), (5200, 14000, .32f)];
    static readonly float[] earlyReflections = [.0071f, .0113f, .0167f, .0229f, .0311f, .0409f];

    /// <summary>For music. The stage, for effects and voices, is smaller.</summary>
    public static Room Hall { get; } = new(1.9f);
    public static Room Stage { get; } = new(.9f);

    readonly Lazy<Spectrum> left, right;

    /// <param name="Length">Length of the room's impulse response in samples.</param>
    sealed record Spectrum(int Length, int Size, float[] Real, float[] Imaginary);

    Room(float seconds)
    {
        left = new(() => Analyse(CreateImpulseResponse(seconds, "left")));
        right = new(() => Analyse(CreateImpulseResponse(seconds, "right")));
    }

    /// <summary>Returns only the reverb of a sound.</summary>
    public Sound Echo(Sound dry) => new(Echo(dry.Left, left.Value), Echo(dry.Right, right.Value));

    /// <summary>Returns the reverb of a single track.</summary>
    public float[] Echo(float[] dry) => Echo(dry, left.Value);

    static Spectrum Analyse(float[] room)
    {
        var size = 1 << (int)Math.Ceiling(Math.Log2(room.Length * 2));
        var spectrum = new Spectrum(room.Length, size, new float[size], new float[size]);
        Array.Resize(ref room, size);
        new RealFft(size).Direct(room, spectrum.Real, spectrum.Imaginary);
        return spectrum;
    }

    // Convolves by overlap-add: each piece is multiplied with the room's spectrum, and its end overlaps the next piece.
    static float[] Echo(float[] dry, Spectrum room)
    {
        var size = room.Size;
        var fft = new RealFft(size);
        float[] real = new float[size], imaginary = new float[size], piece = new float[size], wet = new float[dry.Length];
        var step = size - room.Length;
        for (var at = 0; at < dry.Length; at += step)
        {
            Array.Clear(piece);
            Array.Copy(dry, at, piece, 0, Math.Min(step, dry.Length - at));
            fft.Direct(piece, real, imaginary);
            for (var i = 0; i <= size / 2; i++)
                (real[i], imaginary[i]) =
                    (real[i] * room.Real[i] - imaginary[i] * room.Imaginary[i], real[i] * room.Imaginary[i] + imaginary[i] * room.Real[i]);
            fft.InverseNorm(real, imaginary, piece);
            for (var i = 0; i < size && at + i < wet.Length; i++) wet[at + i] += piece[i];
        }
        return wet;
    }

    static float[] CreateImpulseResponse(float seconds, string side)
    {
        var dice = new Dice("room " + side);
        var room = new float[Sound.Samples(seconds * 1.1f + Start)];
        foreach (var (low, high, part) in bands)
        {
            var noise = new float[room.Length - Sound.Samples(Start)];
            for (var i = 0; i < noise.Length; i++) noise[i] = dice.Between(-1, 1);
            foreach (var filter in new[] { Filter.HighPass(low), Filter.HighPass(low), Filter.LowPass(high), Filter.LowPass(high) }) filter.Run(noise);
            for (var i = 0; i < noise.Length; i++)
            {
                var time = (float)i / Sound.Rate;
                room[i + room.Length - noise.Length] += noise[i] * MathF.Pow(10, -3 * time / (seconds * part)) * Math.Min(1, time / Rise);
            }
        }
        var energy = MathF.Sqrt(room.Sum(x => x * x));
        for (var i = 0; i < room.Length; i++) room[i] /= energy;
        for (var i = 0; i < earlyReflections.Length; i++)
            room[Sound.Samples(earlyReflections[i] * (side == "left" ? 1 : 1.083f))] += .3f * MathF.Pow(.78f, i) * (i % 2 == 0 ? 1 : -1);
        return room;
    }
}
