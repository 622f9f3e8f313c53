namespace MirelQuorin.Artist;

/// <summary>
/// Speaks a text in an invented language: each beat keeps its vowel, so that the sound fits the words, and gets one of the speaker's own consonants.
/// The pitch tends towards G A B D E, which makes it sound half sung.
/// </summary>
static class Voice
{
    const float Glide = .045f, Quick = .008f, Lead = .02f, Tail = .45f;
    const int Step = 64;

    // Loudness at the loudest moment in LUFS: above all music that is played with it.
    const float TargetLoudness = -16;

    // In half steps: the random difference between phrases, and the highest pitch, so that questions don't become shrill.
    const float Shift = 1.2f, Highest = 7.5f;

    // The first three resonances of a man's mouth. In a smaller mouth they are all higher.
    static readonly Dictionary<char, (float, float, float)> vowels = new()
    {
        ['a'] = (740, 1220, 2500), ['i'] = (300, 2150, 2950), ['u'] = (350, 1250, 2300),
        ['e'] = (480, 1850, 2550), ['o'] = (470, 860, 2450), ['n'] = (270, 1150, 2250),
    };
    static readonly (float Hertz, float Width)[] upperFormants = [(3450, 260), (4300, 260)];
    static readonly float[] formantWidths = [75, 95, 150];
    static readonly int[] scale = [2, 4, 7, 9, 11];

    /// <param name="Voiced">Level of the vocal cords.</param>
    /// <param name="Hiss">Level of the breath noise between teeth or lips, which is centred on HissAt.</param>
    record struct MouthShape(float At, (float, float, float) Mouth, float Voiced, float Hiss, float HissAt, float Pitch);

    /// <summary>Returns a mono track.</summary>
    /// <param name="take">Makes the same words sound different.</param>
    public static float[] Speak(Speaker speaker, string text, int take = 0)
    {
        var morae = Mora.Read(text);
        var shapes = Articulate(speaker, morae, new Dice(speaker.Name + text + (take > 0 ? take : "")), out var length);
        var track = RenderTrack(speaker, shapes, length + Tail, new Dice(text));
        Filter.HighPass(70).Run(track);
        Filter.HighShelf(1800, 9).Run(track);
        Filter.HighShelf(3000, 5).Run(track);
        Compress(track);
        var echo = Room.Stage.Echo(track);
        for (var i = 0; i < track.Length; i++) track[i] += echo[i] * Sound.Gain(-17);
        return Mastering.Level(new Sound(track, [.. track]), TargetLoudness).FadeOut(.2).Left;
    }

    static List<MouthShape> Articulate(Speaker speaker, List<Mora> morae, Dice dice, out float length)
    {
        var shapes = new List<MouthShape>();
        var at = Lead;
        var count = 0;
        var (shift, tune) = (0f, 0f);
        var before = vowels['a'];
        for (var i = 0; i < morae.Count; i++)
        {
            var mora = morae[i];
            var time = mora.Length * speaker.Mora * (1 + dice.Between(-.06f, .06f));
            if (mora.Vowel == ' ')
            {
                shapes.Add(new(at, before, 0, 0, 2000, shapes.Count > 0 ? shapes[^1].Pitch : speaker.Hertz));
                if (mora.Length > 1) count = 0;
                at += time;
                continue;
            }
            if (count == 0) (shift, tune) = (dice.Between(-Shift, Shift), dice.Next());
            var last = i + 1 == morae.Count || morae[i + 1].Vowel == ' ' && morae[i + 1].Length > 1;
            var steps = shift + Tune(tune, count);
            steps += mora.Mark switch { '？' => 5, '！' => 2.5f, _ => last ? -3 : 0 };
            count++;
            var pitch = PullToScale(speaker.Hertz * MathF.Pow(2, Math.Min(Highest, steps) * speaker.Range / 12));
            var mouth = vowels[mora.Vowel];
            if (mora.HasConsonant) at = AddConsonant(shapes, speaker.Sounds[dice.Below(speaker.Sounds.Length)], at, Math.Min(time * .42f, .07f), mouth, pitch);
            shapes.Add(new(at, mouth, mora.Vowel == 'n' ? .55f : 1, 0, 2000, pitch));
            at += mora.HasConsonant ? time * .62f : time;
            before = mouth;
        }
        shapes.Add(new(at, before, 0, 0, 2000, shapes.Count > 0 ? shapes[^1].Pitch * .94f : speaker.Hertz));
        length = at;
        return shapes;
    }

    /// <summary>
    /// Returns the pitch of a beat in half steps. A quarter of all phrases fall from the first beat on; another quarter peak on
    /// the second and drop; the others leap up there and sink slowly.
    /// </summary>
    static float Tune(float chance, int beat) => chance switch
    {
        < .25f => beat == 0 ? 3 : 1 - .32f * (beat - 1),
        < .5f => beat switch { 0 => -.5f, 1 => 3.6f, _ => .8f - .3f * (beat - 2) },
        _ => beat == 0 ? -.5f : 2.6f - .42f * (beat - 1),
    };

    /// <summary>Adds a consonant: the mouth closes, hisses, hums or glides on its way to the vowel. Returns the time at which the vowel starts.</summary>
    static float AddConsonant(List<MouthShape> shapes, char sound, float at, float length, (float, float, float) vowel, float pitch)
    {
        void Add(float after, (float, float, float) mouth, float voiced, float hiss = 0, float hissAt = 2000) =>
            shapes.Add(new(at + after, mouth, voiced, hiss, hissAt, pitch));

        switch (sound)
        {
            case 'm': Add(0, (260, 900, 2200), .42f); break;
            case 'n': Add(0, vowels['n'], .45f); break;
            case 'p' or 't' or 'k':
                Add(0, vowel, 0);
                Add(length * .62f, vowel, .1f, sound == 'p' ? .3f : .4f, sound switch { 'p' => 900, 't' => 4200, _ => 1900 });
                break;
            case 'b' or 'd' or 'g':
                Add(0, (220, vowel.Item2 * .8f, 2200), .16f);
                Add(length * .75f, vowel, .5f, .14f, sound switch { 'b' => 800, 'd' => 3600, _ => 1800 });
                break;
            case 's' or 'z': Add(0, vowel, sound == 'z' ? .35f : 0, .3f, 6200); break;
            case 'j': Add(0, vowels['i'], .35f, .22f, 3400); break;
            case 'h': Add(0, vowel, .08f, .2f, vowel.Item2); break;
            case 'y': Add(0, vowels['i'], .75f); break;
            case 'w': Add(0, (310, 700, 2200), .7f); break;
            default: Add(0, (340, 1300, sound == 'l' ? 2700 : 1700), .4f); length *= .6f; break;
        }
        return at + length;
    }

    static float[] RenderTrack(Speaker speaker, List<MouthShape> shapes, float seconds, Dice dice)
    {
        var track = new float[Sound.Samples(seconds)];
        var mouth = formantWidths.Select((width, i) => Filter.Resonance(500 * (i * 2 + 1), width))
            .Concat(upperFormants.Select(h => Filter.Resonance(h.Hertz * speaker.Mouth, h.Width))).ToArray();
        var lips = Filter.BandPass(2000, 1.2);
        float slow = 1 - MathF.Exp(-Step / (Glide * .5f * Sound.Rate)), quick = 1 - MathF.Exp(-1 / (Quick * Sound.Rate));
        var (f1, f2, f3) = shapes[0].Mouth;
        float pitch = shapes[0].Pitch, voiced = 0, hiss = 0, soft = 0, flow = 0, shimmer = 0;
        double phase = 0;
        var next = 0;
        var now = shapes[0] with { Voiced = 0, Hiss = 0 };
        for (var i = 0; i < track.Length; i++)
        {
            while (next < shapes.Count && shapes[next].At * Sound.Rate <= i) now = shapes[next++];
            if (i % Step == 0)
            {
                f1 += (now.Mouth.Item1 - f1) * slow;
                f2 += (now.Mouth.Item2 - f2) * slow;
                f3 += (now.Mouth.Item3 - f3) * slow;
                pitch += (now.Pitch - pitch) * slow * .7f;
                shimmer += (dice.Between(-.012f, .012f) - shimmer) * .1f;
                mouth[0].CopyCoefficients(Filter.Resonance(f1 * speaker.Mouth, formantWidths[0]));
                mouth[1].CopyCoefficients(Filter.Resonance(f2 * speaker.Mouth, formantWidths[1]));
                mouth[2].CopyCoefficients(Filter.Resonance(f3 * speaker.Mouth, formantWidths[2]));
                lips.CopyCoefficients(Filter.BandPass(now.HissAt * (now.HissAt > 3000 ? 1 : speaker.Mouth), 1.2));
            }
            voiced += (now.Voiced - voiced) * quick;
            hiss += (now.Hiss - hiss) * quick;

            // The vocal cords open slowly and close abruptly. The sound is the change of their air flow.
            phase += pitch * (1 + shimmer + .006 * Math.Sin(i * 5.4 * Math.Tau / Sound.Rate)) / Sound.Rate;
            phase -= Math.Floor(phase);
            var open = phase < .42 ? .5 - .5 * Math.Cos(Math.PI * phase / .42) : phase < .6 ? Math.Cos(Math.PI / 2 * (phase - .42) / .18) : 0;
            var breath = dice.Between(-1, 1);
            var source = ((float)open - flow) * 12 + breath * .02f * (.3f + (float)open);
            flow = (float)open;
            soft += (source * voiced - soft) * speaker.Bright;
            double sound = soft;
            foreach (var resonance in mouth) sound = resonance.Next((float)sound);
            track[i] = (float)sound + lips.Next(breath) * hiss * .5f;
        }
        return track;
    }

    static float PullToScale(float hertz)
    {
        var key = 69 + 12 * MathF.Log2(hertz / 440);
        var nearest = Enumerable.Range((int)key - 4, 9).Where(k => scale.Contains(k % 12)).MinBy(k => Math.Abs(k - key));
        return 440 * MathF.Pow(2, (key + (nearest - key) * .6f - 69) / 12);
    }

    // Compresses two to one above a fifth of the peak, so that quiet ends of sentences stay understandable.
    static void Compress(float[] track)
    {
        var loud = track.Max(Math.Abs) * .2f;
        if (loud == 0) return;
        float level = 0, up = 1 - MathF.Exp(-1 / (.006f * Sound.Rate)), down = 1 - MathF.Exp(-1 / (.08f * Sound.Rate));
        for (var i = 0; i < track.Length; i++)
        {
            var now = Math.Abs(track[i]);
            level += (now - level) * (now > level ? up : down);
            if (level > loud) track[i] *= MathF.Sqrt(loud / level);
        }
    }
}
