using System.Collections.Concurrent;
using MeltySynth;

namespace MirelQuorin.Artist;

/// <summary>An instrument from recordings. A drum kit is an instrument, too: its program is the kit, its keys are the drums.</summary>
public sealed class Instrument
{
    const int Block = 64;
    const float LongestAttack = .14f;

    static readonly ConcurrentDictionary<(int, int, bool), Instrument> known = new();

    readonly int program, bank;
    readonly bool drums;
    readonly Lazy<float> attack;

    Instrument(int program, int bank, bool drums)
    {
        (this.program, this.bank, this.drums) = (program, bank, drums);
        attack = new(MeasureAttack);
    }

    public static Instrument Of(int program, int bank = 0, bool drums = false) =>
        known.GetOrAdd((program, bank, drums), key => new(key.Item1, key.Item2, key.Item3));

    /// <summary>Seconds until a note reaches half its volume. Slow instruments start that much earlier, so that they don't sound late.</summary>
    public float Attack => attack.Value;

    /// <summary>Plays the notes into a track of the given length.</summary>
    public float[] Play(IEnumerable<Tone> tones, int samples)
    {
        var channel = drums ? 9 : 0;
        var synthesizer = new Synthesizer(SoundFontFile.Preset(drums ? 128 : bank, program),
            new SynthesizerSettings(Sound.Rate) { EnableReverbAndChorus = false });
        if (!drums) synthesizer.ProcessMidiMessage(channel, 0xB0, 0, bank);
        synthesizer.ProcessMidiMessage(channel, 0xC0, program, 0);

        var track = new float[samples];
        var other = new float[Block * Block];
        var done = 0;
        foreach (var (at, command, first, second) in MidiMessages(tones))
        {
            // Notes start with the next block of samples. Rounding here keeps the repetitions of a loop identical.
            Render(Math.Min(at / Block * Block, samples));
            synthesizer.ProcessMidiMessage(channel, command, first, second);
        }
        Render(samples);
        return track;

        void Render(int until)
        {
            while (done < until)
            {
                var left = track.AsSpan(done, Math.Min(other.Length, until - done));
                synthesizer.Render(left, other.AsSpan(0, left.Length));
                for (var i = 0; i < left.Length; i++) left[i] = (left[i] + other[i]) / 2;
                done += left.Length;
            }
        }
    }

    static IEnumerable<(int At, int Command, int First, int Second)> MidiMessages(IEnumerable<Tone> tones)
    {
        var all = tones.Where(tone => tone.At >= 0).OrderBy(tone => tone.At).ToList();
        var next = new Dictionary<int, double>();
        var messages = new List<(int At, int Command, int First, int Second)>();
        for (var i = all.Count - 1; i >= 0; i--)
        {
            var tone = all[i];
            // Ending a note ends all notes of that key, even one that has just started. So it ends well before the next.
            var end = Math.Min(tone.At + tone.Length, next.GetValueOrDefault(tone.Key, double.MaxValue) - 2.0 * Block / Sound.Rate);
            next[tone.Key] = tone.At;
            int at = Sound.Samples(tone.At), off = Math.Max(at + Block, Sound.Samples(end));
            messages.Add((off, 0x80, tone.Key, 0));
            foreach (var (time, controller, value) in tone.Controls()) messages.Add((Sound.Samples(tone.At + time), 0xB0, controller, value));
            messages.Add((at, 0x90, tone.Key, tone.Velocity));
        }
        // At the same moment, first the ends, then the controllers, then the starts.
        return messages.OrderBy(order => order.At / Block).ThenBy(order => order.Command switch { 0x80 => 0, 0xB0 => 1, _ => 2 }).ThenBy(order => order.At);
    }

    float MeasureAttack()
    {
        if (drums) return 0;
        var track = Play([new(0, 1.5, 67, 80)], Sound.Rate);
        var loudness = new float[track.Length / Block];
        var level = 0f;
        for (var i = 0; i < loudness.Length; i++)
        {
            var power = 0f;
            for (var j = 0; j < Block; j++) power += track[i * Block + j] * track[i * Block + j];
            level += (MathF.Sqrt(power / Block) - level) * .3f;
            loudness[i] = level;
        }
        var half = loudness.Max() / 2;
        return Math.Min(LongestAttack, Array.FindIndex(loudness, x => x >= half) * Block / (float)Sound.Rate);
    }
}
