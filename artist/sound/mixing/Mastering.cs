namespace MirelQuorin.Artist;

/// <summary>The last step for a sound: brings it to its loudness, compresses it gently and limits its peaks.</summary>
public static class Mastering
{
    const double Ceiling = -2, Ratio = 1.6, AboveTarget = -1;
    const float CompressorAttack = .03f, CompressorRelease = .25f, LimiterLookahead = .005f, LimiterRelease = .09f;

    /// <param name="lufs">Loudness of the whole piece.</param>
    /// <param name="bright">Decibels added above 4.5 kHz, since the samples are dull.</param>
    public static Sound Finish(Sound sound, double lufs, double bright)
    {
        sound.Filter(() => Filter.HighPass(32)).Filter(() => Filter.HighShelf(4500, bright));
        sound.Scale(Sound.Gain(lufs - Loudness.Of(sound)));
        Compress(sound, lufs + AboveTarget);
        sound.Scale(Sound.Gain(lufs - Loudness.Of(sound)));
        return Limit(sound);
    }

    /// <summary>Brings an effect or a voice to a loudness at its loudest moment.</summary>
    public static Sound Level(Sound sound, double lufs, double seconds = .4) =>
        Limit(sound.Scale(Sound.Gain(lufs - Loudness.Loudest(sound, seconds))));

    static void Compress(Sound sound, double above)
    {
        float up = 1 - MathF.Exp(-1 / (CompressorAttack * Sound.Rate)), down = 1 - MathF.Exp(-1 / (CompressorRelease * Sound.Rate));
        double level = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            double power = sound.Left[i] * sound.Left[i] + sound.Right[i] * sound.Right[i];
            level += (power - level) * (power > level ? up : down);
            var over = 10 * Math.Log10(level + 1e-12) - above;
            if (over <= 0) continue;
            var gain = Sound.Gain(over / Ratio - over);
            sound.Left[i] *= gain;
            sound.Right[i] *= gain;
        }
    }

    public static Sound Limit(Sound sound)
    {
        var ceiling = Sound.Gain(Ceiling);
        var ahead = Sound.Samples(LimiterLookahead);
        var release = MathF.Exp(-1 / (LimiterRelease * Sound.Rate));
        var needed = new float[sound.Length + ahead];
        Array.Fill(needed, 1);
        var any = false;
        for (var i = 0; i < sound.Length; i++)
        {
            if (Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i])) < ceiling * .6f) continue;
            var peak = Math.Max(Loudness.PeakAt(sound.Left, i), Loudness.PeakAt(sound.Right, i));
            if (peak <= ceiling) continue;
            needed[i] = ceiling / peak;
            any = true;
        }
        if (!any) return sound;

        // The backward pass lowers the gain in a straight line before each peak, the forward pass raises it slowly after it.
        var step = 1f / ahead;
        for (var i = sound.Length - 1; i >= 0; i--) needed[i] = Math.Min(needed[i], needed[i + 1] + step * (1 - needed[i + 1] + .05f));
        var gain = 1f;
        for (var i = 0; i < sound.Length; i++)
        {
            gain = Math.Min(needed[i], 1 - (1 - gain) * release);
            sound.Left[i] *= gain;
            sound.Right[i] *= gain;
        }
        return sound;
    }
}
