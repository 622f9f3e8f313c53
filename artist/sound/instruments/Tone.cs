namespace MirelQuorin.Artist;

/// <summary>A note: start and length in seconds, the MIDI key (60 is middle C), and the velocity (1 to 127).</summary>
/// <param name="Swell">How much softer a long note starts.</param>
/// <param name="Vibrato">Strength of the vibrato once the note is held.</param>
public readonly record struct Tone(double At, double Length, int Key, int Velocity, int Swell = 0, int Vibrato = 0)
{
    const int LoudnessControl = 11, VibratoControl = 1, Full = 118;
    const double Long = .45, VibratoStart = .28;

    internal IEnumerable<(double Time, int Controller, int Value)> Controls()
    {
        if (Swell > 0)
        {
            yield return (0, LoudnessControl, Length > Long ? Full - Swell : Full - Swell / 3);
            if (Length > Long)
                for (var i = 1; i <= 8; i++) yield return (Math.Min(Length * .6, .9) * i / 8, LoudnessControl, Full - Swell + Swell * i / 8);
        }
        if (Vibrato == 0) yield break;
        yield return (0, VibratoControl, 0);
        if (Length <= Long) yield break;
        for (var i = 1; i <= 4; i++) yield return (VibratoStart + .06 * i, VibratoControl, Vibrato * i / 4);
    }
}
