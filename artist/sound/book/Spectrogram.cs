/*
 * Turns sounds into pictures of their frequencies. Draw makes one column of pixels for each step
 * in time with a Fourier transform; Hertz gives the pitch of a row and Heat the colour of a level.
 * Compare draws the levels of two sounds as curves over one another. Both return a bitmap that the
 * caller must dispose.
 */
using NWaves.Transforms;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>A picture of a sound: time to the right, pitch upwards. Black gaps are notes that ended too early.</summary>
static class Spectrogram
{
    public const int Height = 480;
    const int Frame = 4096;
    const double Lowest = 40, Highest = 18000, Quietest = -96, Loudest = -20;

    public static SKBitmap Draw(Sound sound, int width, (int Start, int End)? loop = null)
    {
        var fft = new RealFft(Frame);
        float[] frame = new float[Frame], real = new float[Frame], imaginary = new float[Frame];
        var picture = new SKBitmap(new SKImageInfo(width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        for (var x = 0; x < width; x++)
        {
            // Centres the frame on the column's moment. The product needs a long: 1800 columns
            // times two minutes of samples exceed an int.
            var at = (int)((long)x * sound.Length / width) - Frame / 2;
            // Samples outside the sound count as 0. The window fades the frame at both ends, since
            // hard edges would smear over all pitches.
            for (var i = 0; i < Frame; i++)
                frame[i] = at + i < 0 || at + i >= sound.Length
                    ? 0 : (sound.Left[at + i] + sound.Right[at + i]) / 2 * (.5f - .5f * MathF.Cos(MathF.Tau * i / Frame));
            fft.Direct(frame, real, imaginary);
            for (var y = 0; y < Height; y++)
            {
                // Towards the bottom a row covers much less than one bin of the transform, so the
                // range is widened to one.
                double low = Hertz(y + 1) * Frame / Sound.Rate, high = Math.Max(low + 1, Hertz(y) * Frame / Sound.Rate);
                var power = 0f;
                for (var i = (int)low; i < high; i++) power = Math.Max(power, real[i] * real[i] + imaginary[i] * imaginary[i]);
                // The window's mean is one half, so a sine of amplitude 1 gives a magnitude of
                // about Frame / 4. The factor brings that back to 1, which is 0 dB.
                var level = Sound.Decibels(Math.Sqrt(power) * 4 / Frame);
                picture.SetPixel(x, y, Heat((level - Quietest) / (Loudest - Quietest)));
            }
        }
        // A loop that ends with the sound would be marked one column too far to the right, hence
        // the limit.
        foreach (var mark in loop is { } round ? new[] { round.Start, round.End } : [])
            for (var y = 0; y < Height; y++) picture.SetPixel(Math.Min(width - 1, (int)((long)mark * width / sound.Length)), y, SKColors.Cyan);
        return picture;
    }

    /// <summary>Draws the spectra of a piece (red) and of a voice over it (white). Where the voice is lower, it can't be heard.</summary>
    public static SKBitmap Compare(Sound music, Sound voice)
    {
        const int parts = 3, step = 24, decibel = 6;
        const double top = -10;
        double[][] levels = [SoundAnalysis.Levels(music, parts), SoundAnalysis.Levels(voice, parts)];
        var picture = new SKBitmap(new SKImageInfo(levels[0].Length * step, Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using var canvas = new SKCanvas(picture);
        using var pen = new SKPaint { IsAntialias = true, StrokeWidth = 3, Style = SKPaintStyle.Stroke };
        canvas.Clear(SKColors.Black);
        for (var i = 0; i < SoundAnalysis.Octaves.Length; i++) Letters.Write(canvas, $"{SoundAnalysis.Octaves[i]}", i * parts * step + 2, Height - 6, 15, SKColors.Gray);
        foreach (var (curve, color) in levels.Zip([SKColors.OrangeRed, SKColors.White]))
        {
            pen.Color = color;
            // Level -10 is at the top and each decibel takes 6 pixels, so -30 lies at 120.
            for (var i = 1; i < curve.Length; i++)
                canvas.DrawLine((i - 1) * step, (float)(top - curve[i - 1]) * decibel, i * step, (float)(top - curve[i]) * decibel, pen);
        }
        return picture;
    }

    /// <summary>
    /// Logarithmic, so each octave has the same height: row 0 is 18,000 Hz, row 240 about 849 Hz
    /// and row 480 is 40 Hz.
    /// </summary>
    static double Hertz(int y) => Lowest * Math.Pow(Highest / Lowest, (double)(Height - y) / Height);

    static SKColor Heat(double x)
    {
        x = Math.Clamp(x, 0, 1);
        byte Part(double from, double to) => (byte)(255 * Math.Clamp((x - from) / (to - from), 0, 1));
        // Blue climbs to 191 at .45, falls to 0 at .75 and returns from about .91, so the loudest
        // colour is a light yellow with blue at 95. The outer Max keeps negative sums out of the
        // cast to byte.
        return new(Part(.2, .65), Part(.55, .9), x < .45 ? Part(0, .6) : (byte)Math.Max(0, 191 * (1 - (x - .45) / .3) + 255 * Math.Max(0, (x - .85) / .15)));
    }
}
