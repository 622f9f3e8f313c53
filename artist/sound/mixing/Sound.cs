/*
 * Holds the two channels that the mixing code works on, and converts between seconds and samples
 * and between decibels and gains. Adding, scaling, filtering and fading change the arrays in
 * place, and these are the ones passed to the constructor, not copies; Part returns a copy. The
 * length is taken from the left channel, so both must be equally long.
 */
namespace MirelQuorin.Artist;

/// <summary>A stereo sound with 44,100 samples a second.</summary>
public sealed class Sound(float[] left, float[] right)
{
    public const int Rate = 44100;

    public Sound(int samples) : this(new float[samples], new float[samples]) { }

    public float[] Left { get; } = left;
    public float[] Right { get; } = right;
    public int Length => Left.Length;
    public float Seconds => (float)Length / Rate;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);
    public static float Gain(double decibels) => (float)Math.Pow(10, decibels / 20);
    public static double Decibels(double gain) => 20 * Math.Log10(Math.Max(gain, 1e-9));

    /// <summary>Mixes in a track from a position on, which may be before the start. <paramref name="pan"/>: from left (-1) to right (1).</summary>
    public void Add(float[] track, float gain = 1, float pan = 0, int at = 0)
    {
        // Maps the pan to an angle from 0 to 90 degrees, which keeps the power constant. In the
        // middle both gains are 1; at -1 the left one is 1.41 and the right one 0.
        var angle = (pan + 1) * MathF.PI / 4;
        float left = gain * MathF.Cos(angle) * MathF.Sqrt(2), right = gain * MathF.Sin(angle) * MathF.Sqrt(2);
        for (var i = Math.Max(0, -at); i < track.Length && i + at < Length; i++)
        {
            Left[i + at] += track[i] * left;
            Right[i + at] += track[i] * right;
        }
    }

    public void Add(Sound other, float gain = 1, int at = 0)
    {
        for (var i = Math.Max(0, -at); i < other.Length && i + at < Length; i++)
        {
            Left[i + at] += other.Left[i] * gain;
            Right[i + at] += other.Right[i] * gain;
        }
    }

    public Sound Scale(float gain)
    {
        for (var i = 0; i < Length; i++)
        {
            Left[i] *= gain;
            Right[i] *= gain;
        }
        return this;
    }

    /// <summary>
    /// Takes a function because a filter remembers its last samples: each channel needs a new one.
    /// </summary>
    public Sound Filter(Func<Filter> filter)
    {
        filter().Run(Left);
        filter().Run(Right);
        return this;
    }

    public Sound Part(int from, int until) => new(Left[from..until], Right[from..until]);

    /// <summary>Fades out the end.</summary>
    public Sound FadeOut(double seconds)
    {
        var length = Math.Min(Length, Samples(seconds));
        for (var i = 0; i < length; i++)
        {
            // With i + 1, the last sample gets a gain of exactly 0.
            var gain = .5f + .5f * MathF.Cos(MathF.PI * (i + 1) / length);
            Left[Length - length + i] *= gain;
            Right[Length - length + i] *= gain;
        }
        return this;
    }
}
