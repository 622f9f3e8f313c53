namespace MirelQuorin.Artist;

/// <summary>
/// Turns a score into the notes as people would play them: with smooth voice leading, slight changes of tempo, and hands that are never exactly together.
/// </summary>
public sealed class ScorePerformance
{
    /// <summary>Seconds of silence before the first bar, in which slow instruments can start early.</summary>
    public const double Upbeat = .16;
    /// <summary>The loop starts this many seconds after its section, so that the same notes are fading out at both of its ends.</summary>
    public const double Overlap = 4;

    // A loop consists of whole blocks of the synthesiser (64 samples) and of the encoder (1024), so that all its repetitions are identical.
    const int Block = 1024;
    const double TimingPersistence = .8, TimingNoise = .6;

    readonly Score score;
    readonly List<(Section Section, double Start)> parts = [];
    readonly List<Harmony> harmonies = [];
    readonly double[] times;

    /// <param name="Start">In units from the beginning.</param>
    /// <param name="Bass">The bass in the octave in which it is played.</param>
    readonly record struct Harmony(double Start, Chord Chord, int[] Voices, int Bass);

    public ScorePerformance(Score score)
    {
        this.score = score;
        var bars = 0;
        foreach (var section in score.Form)
        {
            parts.Add((section, bars * score.Bar));
            bars += section.BarCount;
        }
        Units = bars * score.Bar;
        Harmonise();
        times = ComputeTimes();
    }

    public int Units { get; }
    public double Seconds => times[^1];

    /// <summary>The time at which the loop's section begins, or the end of the piece.</summary>
    public double LoopStart => score.LoopFrom < 0 ? Seconds : TimeOf(parts[score.LoopFrom].Start);
    public double LoopLength => Seconds - LoopStart;

    /// <summary>The sections in playing order, each with the unit at which it begins.</summary>
    public IReadOnlyList<(Section Section, double Start)> Parts => parts;

    /// <summary>Returns section and bar of a moment: "B 3".</summary>
    public string DescribePosition(double unit)
    {
        var (section, start) = parts.Last(part => part.Start <= unit);
        return $"{section.Name} {(int)((unit - start) / score.Bar) + 1}";
    }

    public Chord ChordAt(double unit) => HarmonyAt(unit).Chord;

    Harmony HarmonyAt(double unit) => harmonies.FindLast(harmony => harmony.Start <= unit + 1e-6);

    void Harmonise()
    {
        int[]? voices = null;
        var bass = 0;
        foreach (var (section, start) in parts)
            foreach (var (at, chord) in section.Chords)
            {
                voices = chord.ChooseVoicing(voices, bass);
                bass = chord.Bass;
                harmonies.Add(new(start + at, chord, voices, bass));
            }
        foreach (var (i, key) in BassLine.ChooseKeys(harmonies.Select(harmony => harmony.Chord)).Index()) harmonies[i] = harmonies[i] with { Bass = key };
    }

    double[] ComputeTimes()
    {
        var times = new double[Units + 1];
        var unit = 60.0 / score.Tempo / score.Beat;
        foreach (var (section, start) in parts)
        {
            double end = start + section.BarCount * score.Bar, slowing = end - 2 * score.Bar;
            for (var i = (int)start; i < end; i++)
                times[i + 1] = times[i] + unit * (1 + (i >= slowing ? score.Ritardando * (i - slowing + 1) / (end - slowing) : 0));
        }
        if (score.LoopFrom < 0) return times;
        // Stretched by at most a fiftieth of a per cent, which is inaudible.
        var length = times[^1] - times[(int)parts[score.LoopFrom].Start];
        var stretch = Math.Round(length * Sound.Rate / Block) * Block / Sound.Rate / length;
        for (var i = 0; i < times.Length; i++) times[i] *= stretch;
        return times;
    }

    double TimeOf(double unit)
    {
        var whole = Math.Min((int)unit, Units - 1);
        return times[whole] + (times[whole + 1] - times[whole]) * (unit - whole);
    }

    /// <summary>Returns the notes of a player in units and keys, as written.</summary>
    public List<(double At, double Length, int Key, int Velocity, bool Accent, int Order)> NotesOf(Player player)
    {
        var tones = new List<(double At, double Length, int Key, int Velocity, bool, int)>();
        foreach (var (section, start) in parts)
            foreach (var line in section.Lines.Where(line => line.Players.Contains(player)))
                foreach (var step in line.Steps)
                {
                    var at = start + step.At;
                    var velocity = line.From + (int)((line.To - line.From) * step.At / (section.BarCount * score.Bar));
                    var keys = step.Tones.Select(tone => KeyOf(tone, player, at)).Distinct().Order().ToList();
                    for (var i = 0; i < keys.Count; i++)
                    {
                        var held = player.Hold > 0 ? tones.FindLastIndex(t => t.Key == keys[i] && Math.Abs(t.At + t.Length - at) < 1e-6) : -1;
                        if (held >= 0) tones[held] = tones[held] with { Length = tones[held].Length + step.Length };
                        else tones.Add((at, step.Length, keys[i], velocity, step.Accent, i));
                    }
                }
        return tones;
    }

    int KeyOf(WrittenTone tone, Player player, double at)
    {
        var harmony = HarmonyAt(at);
        var key = tone.Sign switch
        {
            'i' or 'j' or 'k' => harmony.Voices[tone.Sign - 'i'],
            'r' => tone.Key == 0 ? harmony.Bass : harmony.Chord.Bass,
            's' => tone.Key == 0 ? Fifth(harmony, at) : harmony.Chord.Fifth,
            'n' => LeadingNote(harmony, at),
            'x' => player.Drum,
            _ => tone.Key,
        };
        return key + (tone.Sign is 'C' or 'x' ? 0 : 12 * tone.Key) + (int)player.Shift;
    }

    int NextBass(double at) => harmonies.FindIndex(harmony => harmony.Start > at + 1e-6) is var next and >= 0
        ? harmonies[next].Bass : HarmonyAt(parts[Math.Max(0, score.LoopFrom)].Start).Bass;

    int Fifth(Harmony now, double at) => BassLine.ClosestOctave(now.Bass, now.Chord.Fifth, NextBass(at));

    // Returns the note of the scale beside the next bass note, on the side of the current one, or the fifth if the current one is already that close.
    int LeadingNote(Harmony now, double at)
    {
        var next = NextBass(at);
        if (Math.Abs(next - now.Bass) <= 2) return Fifth(now, at);
        var side = next > now.Bass ? -1 : 1;
        for (var key = next + side; ; key += side)
            if ("C D EF G A B".Select((letter, i) => letter == ' ' ? -1 : (i + score.KeySignature.GetValueOrDefault(char.ToLowerInvariant(letter)) + 12) % 12)
                .Contains(key % 12))
                return key;
    }

    /// <summary>Returns the notes of a player with small imprecisions. The repetition of a loop copies the first round, so that both are identical.</summary>
    public List<Tone> Play(Player player)
    {
        var dice = new Dice($"{score.Name} {player.Name}");
        var instrument = Instrument.Of(player.Program, player.Bank, player.Drum > 0);
        var written = NotesOf(player);
        var middle = written.Count == 0 ? 0 : written.Average(tone => tone.Key);
        var tones = new List<Tone>();
        double timingError = 0, last = -1;
        foreach (var (at, length, key, velocity, accent, order) in written.OrderBy(tone => tone.At))
        {
            if (at != last) timingError = TimingPersistence * timingError + TimingNoise * Normal(dice);
            last = at;
            var bar = at / score.Bar;
            var force = velocity + (at % score.Bar == 0 ? 4 : at % score.Beat != 0 ? -5 : 0) + 5 * Math.Sin(Math.PI * (bar % 4 / 4)) + (accent ? 15 : 0)
                + (player.Drum > 0 ? 0 : Math.Clamp((key - middle) * .5, -6, 6)) + 2.5 * Normal(dice);
            double start = TimeOf(at), end = TimeOf(Math.Min(Units, at + length));
            var begins = start + (timingError * player.Loose + order * player.Strum) / 1000 - instrument.Attack + Upbeat;
            tones.Add(new(begins, (end - start) * player.Legato + instrument.Attack * .5,
                key, Math.Clamp((int)force, 1, 127), (int)player.Swell, (int)player.Vibrato));
        }
        if (score.LoopFrom < 0) return tones;
        var round = tones.Where(tone => tone.At >= LoopStart + Upbeat - .15 && tone.At < LoopStart + Overlap + 1)
            .Select(tone => tone with { At = tone.At + LoopLength });
        return [.. tones, .. round];
    }

    static double Normal(Dice dice) => Math.Sqrt(-2 * Math.Log(1 - dice.Next())) * Math.Cos(Math.Tau * dice.Next());
}
