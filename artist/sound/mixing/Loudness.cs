namespace MirelQuorin.Artist;

/// <summary>Perceived loudness by the broadcasting standard BS.1770 in LUFS, and true peaks.</summary>
public static class Loudness
{
    const double AbsoluteGate = -70, RelativeGate = -10, Offset = -.691, CenterGain = 3.01;
    const int Oversampling = 4, Taps = 12;

    static readonly float[][] interpolators = MakeInterpolators();

    /// <summary>Returns the loudness of the whole piece without its silences.</summary>
    public static double Of(Sound sound) => Gated(Powers([sound.Left, sound.Right], .4, .1));

    /// <summary>Returns the same for a mono track that will be played in the middle.</summary>
    public static double Of(float[] track) => Gated(Powers([track], .4, .1)) + CenterGain;

    /// <summary>Returns the loudness of the loudest moment of the given length, which is what matters for an effect.</summary>
    public static double Loudest(Sound sound, double seconds)
    {
        var powers = Powers([sound.Left, sound.Right], Math.Min(seconds, sound.Seconds), .02);
        return ToLufs(powers.Max());
    }

    /// <summary>Returns the highest value at and around a sample, including values between samples.</summary>
    public static float PeakAt(float[] track, int i)
    {
        var peak = Math.Abs(track[i]);
        foreach (var phase in interpolators)
        {
            var sum = 0f;
            for (var t = 0; t < Taps; t++)
            {
                var at = i + t - Taps / 2 + 1;
                if (at >= 0 && at < track.Length) sum += track[at] * phase[t];
            }
            peak = Math.Max(peak, Math.Abs(sum));
        }
        return peak;
    }

    // The standard gives both filters as coefficients for 48,000 samples a second. These are the parameters behind them.
    static Filter ShelvingFilter()
    {
        double k = Math.Tan(Math.PI * 1681.974450955533 / Sound.Rate), q = k / .7071752369554196,
            high = Math.Pow(10, 3.999843853973347 / 20), middle = Math.Pow(high, .4996667741545416);
        return new(high + middle * q + k * k, 2 * (k * k - high), high - middle * q + k * k, 1 + q + k * k, 2 * (k * k - 1), 1 - q + k * k);
    }

    static Filter HighPassFilter()
    {
        double k = Math.Tan(Math.PI * 38.13547087602444 / Sound.Rate), q = k / .5003270373238773, a0 = 1 + q + k * k;
        return new(a0, -2 * a0, a0, a0, 2 * (k * k - 1), 1 - q + k * k);
    }

    static double ToLufs(double power) => Offset + 10 * Math.Log10(Math.Max(power, 1e-12));

    static double Gated(List<double> powers)
    {
        var heard = powers.Where(power => ToLufs(power) > AbsoluteGate).ToList();
        if (heard.Count == 0) return AbsoluteGate;
        var limit = ToLufs(heard.Average()) + RelativeGate;
        return ToLufs(heard.Where(power => ToLufs(power) > limit).Average());
    }

    static List<double> Powers(float[][] tracks, double length, double step)
    {
        var hop = Sound.Samples(step);
        var sums = new double[tracks[0].Length / hop + 1];
        foreach (var track in tracks)
        {
            Filter head = ShelvingFilter(), low = HighPassFilter();
            for (var i = 0; i < track.Length; i++)
            {
                double heard = low.Next(head.Next(track[i]));
                sums[i / hop] += heard * heard;
            }
        }
        var window = Math.Clamp((int)Math.Round(length / step), 1, sums.Length);
        return [.. Enumerable.Range(0, Math.Max(1, sums.Length - window)).Select(i => sums.AsSpan(i, window).ToArray().Sum() / (window * hop))];
    }

    static float[][] MakeInterpolators()
    {
        var phases = new float[Oversampling - 1][];
        for (var p = 0; p < phases.Length; p++)
        {
            phases[p] = new float[Taps];
            for (var t = 0; t < Taps; t++)
            {
                var x = t - Taps / 2 + 1 - (p + 1) / (double)Oversampling;
                phases[p][t] = (float)(Math.Sin(Math.PI * x) / (Math.PI * x) * (.5 + .5 * Math.Cos(Math.Tau * x / (Taps + 1))));
            }
        }
        return phases;
    }
}
