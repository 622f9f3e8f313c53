namespace MirelQuorin.Artist;

/// <summary>A second-order filter. It uses double precision, since low cuts in single precision add a rumble.</summary>
public sealed class Filter
{
    double b0, b1, b2, a1, a2;
    double x1, x2, y1, y2;

    public Filter(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public float Next(float x)
    {
        var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        (x2, x1, y2, y1) = (x1, x, y1, y);
        return (float)y;
    }

    public float[] Run(float[] track)
    {
        for (var i = 0; i < track.Length; i++) track[i] = Next(track[i]);
        return track;
    }

    static (double Cos, double Alpha) Parameters(double hertz, double q)
    {
        var w = Math.Tau * Math.Min(hertz, Sound.Rate * .49) / Sound.Rate;
        return (Math.Cos(w), Math.Sin(w) / (2 * q));
    }

    /// <summary>Returns a high-pass filter.</summary>
    public static Filter HighPass(double hertz, double q = .707)
    {
        var (c, a) = Parameters(hertz, q);
        return new((1 + c) / 2, -(1 + c), (1 + c) / 2, 1 + a, -2 * c, 1 - a);
    }

    /// <summary>Returns a low-pass filter.</summary>
    public static Filter LowPass(double hertz, double q = .707)
    {
        var (c, a) = Parameters(hertz, q);
        return new((1 - c) / 2, 1 - c, (1 - c) / 2, 1 + a, -2 * c, 1 - a);
    }

    /// <summary>Returns a band-pass filter that keeps the level at its middle.</summary>
    public static Filter BandPass(double hertz, double q)
    {
        var (c, a) = Parameters(hertz, q);
        return new(a, 0, -a, 1 + a, -2 * c, 1 - a);
    }

    /// <summary>Takes over the coefficients of another filter but keeps its own state, so that its frequency can glide without clicks.</summary>
    public void CopyCoefficients(Filter other) => (b0, b1, b2, a1, a2) = (other.b0, other.b1, other.b2, other.a1, other.a2);

    /// <summary>Returns a high shelf, which raises or lowers everything above a frequency.</summary>
    public static Filter HighShelf(double hertz, double decibels, double q = .707)
    {
        var (c, a) = Parameters(hertz, q);
        var g = Math.Pow(10, decibels / 40);
        var r = 2 * Math.Sqrt(g) * a;
        return new(g * (g + 1 + (g - 1) * c + r), -2 * g * (g - 1 + (g + 1) * c), g * (g + 1 + (g - 1) * c - r),
            g + 1 - (g - 1) * c + r, 2 * (g - 1 - (g + 1) * c), g + 1 - (g - 1) * c - r);
    }

    /// <summary>Returns a resonance like that of a mouth: low frequencies pass, with a peak of the given width.</summary>
    public static Filter Resonance(double hertz, double width)
    {
        var r = Math.Exp(-Math.PI * width / Sound.Rate);
        double a1 = -2 * r * Math.Cos(Math.Tau * hertz / Sound.Rate), a2 = r * r;
        return new(1 + a1 + a2, 0, 0, 1, a1, a2);
    }
}
