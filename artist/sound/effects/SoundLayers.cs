namespace MirelQuorin.Artist;

/// <summary>
/// A sound effect made of layers. Each layer's level is the decibels of its peak. Melodic
/// layers use only G A B D E, so that no effect clashes with the music.
/// </summary>
sealed class SoundLayers(string name, float seconds, float pitch = 1)
{
    static readonly (float Hertz, float Seconds, float Gain)[] metal =
        [(831, .5f, 1), (1397, .42f, .8f), (2217, .36f, .7f), (3130, .3f, .5f), (4470, .25f, .4f)];

    readonly Sound dry = new(Sound.Samples(seconds));
    readonly Dice dice = new(name);

    /// <summary>Plays notes written as "B4 0 .2, E5 .085 .4": key, start, length, and optionally velocity (80).</summary>
    public SoundLayers Play(int program, float level, string tones, float pan = 0, int bank = 0)
    {
        var list = tones.Split(',', StringSplitOptions.TrimEntries).Select(tone => tone.Split(' ')).Select(words =>
            new Tone(float.Parse(words[1]), float.Parse(words[2]), Key(words[0]), words.Length > 3 ? int.Parse(words[3]) : 80));
        var track = Instrument.Of(program, bank).Play(list, dry.Length);
        return Add(pitch == 1 ? track : Resample(track), level, pan);
    }

    public SoundLayers Drum(int kit, int drum, float at, float level, float pan = 0) =>
        Add(Instrument.Of(kit, 0, true).Play([new(at, .3, drum, 100)], dry.Length), level, pan);

    /// <summary>Adds noise around a gliding frequency. It swells for the part <paramref name="rise"/> of its length and then fades out.</summary>
    public SoundLayers Noise(float at, float length, float from, float to, float level, float pan = 0, float q = 1.2f, float rise = .4f)
    {
        var track = new float[dry.Length];
        var band = Filter.BandPass(from * pitch, q);
        int start = Sound.Samples(at), count = Sound.Samples(length);
        for (var i = 0; i < count && start + i < track.Length; i++)
        {
            var part = (float)i / count;
            if (i % 32 == 0) band.CopyCoefficients(Filter.BandPass(from * pitch * MathF.Pow(to / from, part), q));
            track[start + i] = band.Next(dice.Between(-1, 1)) * Envelope(part, rise);
        }
        return Add(track, level, pan);
    }

    /// <summary>Adds the rustle of paper: noise whose volume jumps every two milliseconds.</summary>
    public SoundLayers Rustle(float at, float length, float from, float to, float level, float pan = 0)
    {
        var track = new float[dry.Length];
        var band = Filter.BandPass(from, .9);
        int start = Sound.Samples(at), count = Sound.Samples(length), step = Sound.Samples(.002);
        float crackle = 0, target = 0;
        for (var i = 0; i < count && start + i < track.Length; i++)
        {
            var part = (float)i / count;
            if (i % step == 0)
            {
                band.CopyCoefficients(Filter.BandPass(from * pitch * MathF.Pow(to / from, part), .9));
                target = dice.Next();
            }
            crackle += (target - crackle) * .02f;
            track[start + i] = band.Next(dice.Between(-1, 1)) * crackle * Envelope(part, .35f);
        }
        return Add(track, level, pan);
    }

    /// <summary>Adds a struck body: a tone that falls in pitch and fades out.</summary>
    public SoundLayers Thump(float at, float from, float to, float length, float level, float pan = 0)
    {
        var track = new float[dry.Length];
        double phase = 0;
        for (int i = 0, start = Sound.Samples(at); start + i < track.Length && i < length * 5 * Sound.Rate; i++)
        {
            var time = (float)i / Sound.Rate;
            phase += Math.Tau * pitch * (to + (from - to) * Math.Exp(-time / length * 3)) / Sound.Rate;
            track[start + i] = (float)Math.Sin(phase) * MathF.Exp(-time / length * 2.2f) * Math.Min(1, time / .002f);
        }
        return Add(track, level, pan);
    }

    public SoundLayers Metal(float at, float level, float pan = 0, float size = 1)
    {
        var track = new float[dry.Length];
        var start = Sound.Samples(at);
        foreach (var (hertz, length, gain) in metal)
            for (var i = 0; start + i < track.Length; i++)
            {
                var time = (float)i / Sound.Rate;
                track[start + i] += gain * MathF.Sin(MathF.Tau * hertz * pitch / size * time) * MathF.Exp(-time / (length * size) * 5) * Math.Min(1,
                    time / .001f);
            }
        return Add(track, level, pan);
    }

    /// <param name="lufs">Loudness at the loudest moment.</param>
    /// <param name="room">Level of the stage's reverb in decibels.</param>
    public Sound Finish(float lufs, float room = -12, float air = 3, float moment = .4f)
    {
        dry.Filter(() => Filter.HighPass(45));
        var echo = Room.Stage.Echo(dry);
        dry.Add(echo, Sound.Gain(room));
        dry.Filter(() => Filter.HighShelf(4500, air));
        return Mastering.Level(dry, lufs, moment).FadeOut(Math.Min(1, seconds * .3));
    }

    SoundLayers Add(float[] track, float level, float pan)
    {
        var peak = track.Max(Math.Abs);
        if (peak > 0) dry.Add(track, Sound.Gain(level) / peak, pan);
        return this;
    }

    // Instruments have no pitches between the keys, so a variant is the same recording, played a little faster or slower.
    float[] Resample(float[] track)
    {
        var bent = new float[track.Length];
        for (var i = 0; i < bent.Length; i++)
        {
            var at = i * pitch;
            if ((int)at + 1 < track.Length) bent[i] = track[(int)at] + (track[(int)at + 1] - track[(int)at]) * (at - (int)at);
        }
        return bent;
    }

    static float Envelope(float part, float rise) => part < rise ? MathF.Pow(part / rise, 2) : MathF.Pow(1 - (part - rise) / (1 - rise), 2.5f);

    static int Key(string name) => "C D EF G A B".IndexOf(name[0]) + (name[^1] - '0' + 1) * 12;
}
