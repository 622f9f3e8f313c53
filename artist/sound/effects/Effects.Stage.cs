/*
 * Builds the sounds of the stage cue sheet, mostly from filtered noise and falling tones instead
 * of instruments. The table holds recipes that run when Make is called: a new SoundLayers collects
 * the layers, and Finish turns them into the Sound. Noises that recur, such as steps, knocks and
 * claps, are extension methods that add a fixed group of layers at a given time and hand back the
 * same SoundLayers, so they chain like its own methods. Drops and Applause scatter many such
 * layers with a Dice of their own, whose fixed seed gives the same pattern at each rendering.
 */
namespace MirelQuorin.Artist;

// Sounds of things in story scenes, as paper and boards would make them. Scripts name them.
static partial class Effects
{
    /// <summary>
    /// The 3 after Finish is an argument of Effect, the number of variants. Pitch gives these 1,
    /// 1.05 and .95 for variants 0, 1 and 2, and the number in the name gives each its own Dice for
    /// the noise. In Noise, the first four numbers are start, length and the two ends of the
    /// frequency glide; the one after level and pan is q, where more means a narrower band and a
    /// clearer tone. So the door creaks with q 9 from 420 to 760 Hz until .42 s, and its thump
    /// follows at .5 s.
    /// </summary>
    static Effect[] stage =>
    [
        new(201, "steps", variant => new SoundLayers("steps" + variant, 1.8f, Pitch(variant)).Step(0, -.2f).Step(.44f, .1f).Step(.88f, .3f).Finish(-25, -10), 3),
        new(202, "run", variant => new SoundLayers("run" + variant, 1.7f, Pitch(variant))
            .Step(0, -.5f).Step(.15f, -.3f).Step(.3f, -.1f).Step(.45f, .1f).Step(.6f, .3f).Step(.75f, .5f).Step(.9f, .7f).Finish(-25, -10), 3),
        new(203, "door", _ => new SoundLayers("door", 1.6f)
            .Noise(0, .42f, 420, 760, -9, 0, 9, .5f).Thump(.5f, 170, 80, .09f, 0).Noise(.5f, .05f, 1600, 700, -8).Metal(.53f, -24, .2f, .6f).Finish(-23, -10)),
        new(204, "knock", _ => new SoundLayers("knock", 1.3f).Knock(0).Knock(.2f).Knock(.42f).Finish(-22, -10)),
        new(205, "creak", variant => new SoundLayers("creak" + variant, 1.2f, Pitch(variant)).Noise(0, .3f, 310, 520, 0, 0, 16, .6f)
            .Noise(.06f, .3f, 640, 980, -7, 0, 18, .6f).Noise(.34f, .16f, 470, 380, -6, 0, 16, .3f).Finish(-27, -12, 0), 3),
        new(206, "cup", _ => new SoundLayers("cup", 1).Metal(0, -9, 0, .55f).Thump(0, 420, 240, .04f, -4).Metal(.07f, -17, .1f, .48f).Finish(-26, -12)),
        new(207, "pour", _ => new SoundLayers("pour", 2.2f)
            .Noise(0, 1.5f, 620, 1250, -8, 0, 3, .2f).Drops(0, 1.45f, 380, 900, 22).Finish(-26, -13)),
        new(208, "snip", _ => new SoundLayers("snip", .8f)
            .Noise(0, .07f, 5200, 3600, -4, 0, 3, .7f).Metal(.06f, -7, .1f, .4f).Noise(.07f, .03f, 3000, 2200, -2, rise: .05f).Finish(-26, -14)),
        new(209, "pencil", _ => new SoundLayers("pencil", 1.5f)
            .Rustle(0, .16f, 3400, 4600, 0, -.1f).Rustle(.2f, .14f, 4400, 3200, -2, .1f)
            .Rustle(.4f, .2f, 3200, 4800, 0, -.1f).Rustle(.68f, .26f, 4600, 3000, -2, .1f).Finish(-31, -16, 0)),
        new(210, "tick", _ => new SoundLayers("tick", .5f).Rustle(0, .05f, 3000, 4200, -3).Rustle(.07f, .11f, 3600, 5600, 0, .1f).Finish(-31, -16, 0)),
        new(211, "chalk", _ => new SoundLayers("chalk", 1.4f)
            .Noise(0, .5f, 2300, 2700, 0, -.3f, 12, .3f).Rustle(0, .9f, 2600, 3800, -3).Noise(.5f, .4f, 2800, 2400, -3, .3f, 12, .3f).Finish(-30, -13, -2)),
        new(212, "clap", variant => new SoundLayers("clap" + variant, .6f, Pitch(variant)).Clap(0, 0, 0).Finish(-24, -9), 3),
        new(213, "applause", _ => new SoundLayers("applause", 3.4f).Applause(2.7f).Finish(-22, -9)),
        new(214, "clock", _ => new SoundLayers("clock", 2.3f).Tick(0, 1).Tick(.5f, .84f).Tick(1, 1).Tick(1.5f, .84f).Finish(-28, -12)),
        new(215, "strike", _ => new SoundLayers("strike", 3.2f).Play(Bells, 0, "E4 0 2.6 85").Metal(0, -14, 0, 1.9f).Thump(0, 190, 110, .1f, -12).Finish(-22, -8)),
        new(216, "wind", _ => new SoundLayers("wind", 3.6f)
            .Noise(0, 3.2f, 300, 620, 0, -.4f, 4, .5f).Noise(.4f, 2.8f, 640, 380, -5, .4f, 5, .4f).Rustle(.7f, 2, 2400, 3200, -18, .2f).Finish(-28, -14, 0)),
        new(217, "waves", _ => new SoundLayers("waves", 3.8f)
            .Rustle(0, 2, 500, 1900, 0, -.5f).Rustle(1.3f, 2.2f, 1800, 480, -3, .5f).Noise(.3f, 3, 160, 120, -12).Finish(-27, -14, 0)),
        new(218, "rain", _ => new SoundLayers("rain", 3.2f).Rustle(0, 3, 3200, 2800, -6).Drops(0, 2.8f, 900, 2200, 60).Finish(-29, -14, 0)),
        new(219, "flame", _ => new SoundLayers("flame", 1.6f).Noise(0, .3f, 420, 1600, 0, 0, 1.4f, .6f).Rustle(.2f, 1.2f, 1400, 900, -6).Finish(-27, -13)),
        new(220, "drum", _ => new SoundLayers("drum", 1.6f).Play(Taiko, 0, "G2 0 .8 100").Thump(0, 120, 62, .2f, -3).Finish(-19, -10)),
        new(221, "fall", _ => new SoundLayers("fall", 1.2f).Rustle(0, .18f, 900, 2200, -8)
            .Thump(.16f, 140, 58, .16f, 0).Rustle(.16f, .2f, 2000, 700, -5).Finish(-21, -11)),
        new(222, "bump", _ => new SoundLayers("bump", 1.6f).Thump(0, 230, 130, .12f, 0).Metal(0, -9, 0, 1.6f).Finish(-22, -10)),
        new(223, "bell", _ => new SoundLayers("bell", 3).Play(Bells, -4, "B4 0 1.2 90, E5 .28 2 80")
            .Metal(0, -8, -.2f, 1.2f).Metal(.28f, -11, .2f, 1.05f).Finish(-21, -8)),
        new(224, "rustle", _ => new SoundLayers("rustle", 1.2f).Rustle(0, .5f, 1300, 3000, 0, -.3f).Rustle(.3f, .6f, 2800, 1200, -3, .3f).Finish(-28, -14)),
        new(225, "shutter", _ => new SoundLayers("shutter", 1.3f).Noise(0, .3f, 700, 1100, -7, 0, 6, .6f)
            .Thump(.32f, 260, 130, .07f, 0).Knock(.42f).Finish(-23, -10)),
        new(226, "button", _ => new SoundLayers("button", 1.7f)
            .Roll(0, 0).Roll(.17f, -3).Roll(.31f, -6).Roll(.42f, -9).Roll(.51f, -12).Roll(.59f, -15).Finish(-27, -12)),
        new(227, "firework", _ => new SoundLayers("firework", 3.2f)
            .Noise(0, .8f, 700, 2400, -12, 0, 14, .7f).Thump(.9f, 110, 46, .3f, 0)
            .Noise(.9f, .16f, 900, 500, -3, rise: .05f).Rustle(1.1f, 1.6f, 3400, 5200, -9).Finish(-20, -7)),
        new(228, "splash", _ => new SoundLayers("splash", 1.7f).Thump(0, 150, 70, .1f, -4)
            .Rustle(0, .5f, 800, 3000, 0).Rustle(.3f, 1, 2600, 900, -6, .3f).Finish(-22, -12)),
        new(229, "tear", _ => new SoundLayers("tear", 1.3f).Rustle(0, .8f, 1500, 4200, 0).Noise(.05f, .7f, 1900, 3600, -9, 0, 3, .7f).Finish(-24, -13)),
        new(230, "needles", _ => new SoundLayers("needles", 1.6f)
            .Needle(0).Needle(.13f).Needle(.42f).Needle(.55f).Needle(.84f).Needle(.97f).Finish(-30, -13)),
        new(231, "croak", _ => new SoundLayers("croak", 1.1f)
            .Noise(0, .12f, 230, 300, 0, 0, 14, .5f).Noise(.1f, .2f, 330, 210, 0, 0, 12, .3f).Noise(.02f, .28f, 900, 640, -12, 0, 8, .4f).Finish(-24, -11, -2)),
        new(232, "twinkle", _ => new SoundLayers("twinkle", 2.2f).Play(Celesta, 0, "E6 0 .6 60, B6 .11 .6 55, D7 .24 1.2 50")
            .Play(Glockenspiel, -9, "G6 .18 1 50", .3f).Finish(-26, -9)),
        new(233, "snore", _ => new SoundLayers("snore", 2.6f).Noise(0, 1.1f, 130, 220, 0, 0, 8, .8f).Noise(1.3f, 1, 700, 420, -14, 0, 2, .3f).Finish(-30, -14, -3)),
        new(234, "crack", _ => new SoundLayers("crack", 1.4f)
            .Noise(0, .04f, 2400, 1300, 0, rise: .05f).Thump(0, 300, 90, .1f, -1).Rustle(.04f, .5f, 1800, 800, -5).Knock(.3f).Knock(.46f).Finish(-20, -10)),
        new(235, "ladder", _ => new SoundLayers("ladder", 1.9f).Knock(0).Knock(.3f).Knock(.6f)
            .Knock(.9f).Noise(1.1f, .3f, 400, 560, -10, 0, 12, .5f).Finish(-25, -10)),
    ];

    /// <summary>
    /// The thump carries the weight and the noise, 9 dB lower, the scrape of the sole. With a rise
    /// of .05 the noise peaks after 1.5 ms of its 30, so that it sounds like a contact and not like
    /// a breath. Both need the same pan to be heard as one foot.
    /// </summary>
    static SoundLayers Step(this SoundLayers layers, float at, float pan) =>
        layers.Thump(at, 190, 95, .055f, 0, pan).Noise(at, .03f, 1500, 900, -9, pan, rise: .05f);

    /// <summary>
    /// Higher and shorter than a step, and kept in the middle. The tone nears 210 Hz quickly: after
    /// .05 s only 5% of the way from 330 is left, about 6 Hz.
    /// </summary>
    static SoundLayers Knock(this SoundLayers layers, float at) => layers.Thump(at, 330, 210, .05f, 0).Noise(at, .02f, 1900, 1200, -8, rise: .05f);

    /// <summary>
    /// The factor high scales the tone but not the click of noise, so tick and tock differ in pitch
    /// and keep the same attack. With .84 the tone falls from 1092 to 756 Hz instead of from 1300
    /// to 900.
    /// </summary>
    static SoundLayers Tick(this SoundLayers layers, float at, float high) =>
        layers.Thump(at, 1300 * high, 900 * high, .018f, 0).Noise(at, .012f, 3600, 2600, -5, rise: .05f);

    /// <summary>
    /// Two bursts make one clap. The second starts 12 ms later, while the first still sounds, and
    /// is higher and 5 dB quieter, which roughens the sound without being heard as a second clap.
    /// The rise of .04 puts each peak 2 ms after its start.
    /// </summary>
    static SoundLayers Clap(this SoundLayers layers, float at, float level, float pan) =>
        layers.Noise(at, .05f, 1500, 1050, level, pan, 1.6f, .04f).Noise(at + .012f, .05f, 2100, 1300, level - 5, pan, 1.6f, .04f);

    /// <summary>
    /// One bounce of something small. The ring stays 20 dB below the tap at whatever level is
    /// passed, so a series can fade evenly: "button" goes down by 3 dB a bounce while the gaps
    /// shrink from .17 to .08 s.
    /// </summary>
    static SoundLayers Roll(this SoundLayers layers, float at, float level) => layers.Thump(at, 900, 620, .025f, level).Metal(at, level - 20, 0, .5f);

    /// <summary>
    /// The shortest tap here: Thump stops after five times its length, so this one is over within
    /// .07 s, and its noise after .01 s.
    /// </summary>
    static SoundLayers Needle(this SoundLayers layers, float at) => layers.Thump(at, 2100, 1700, .014f, 0).Noise(at, .01f, 4200, 3600, -6, rise: .05f);

    /// <summary>Adds a number of drops, each a short bubbling tone.</summary>
    static SoundLayers Drops(this SoundLayers layers, float from, float to, float low, float high, int count)
    {
        // Seeded by the count and not by the name of the effect, so two effects with the same
        // count get the same random numbers. The noise layers have another Dice and are not
        // disturbed by this one.
        var dice = new Dice((uint)count);
        for (var i = 0; i < count; i++)
        {
            var tone = dice.Between(low, high);
            // Drops are spread evenly and then delayed by up to .03 s. In "pour" they are 1.45 /
            // 22 = .066 s apart, so the delay blurs the beat but can't swap two drops. The target
            // is 1.5 times the start, which makes Thump glide upwards here, like a bubble. The
            // arguments draw from the dice from left to right, so changing their order changes the
            // pattern.
            layers.Thump(from + (to - from) * i / count + dice.Between(0, .03f), tone, tone * 1.5f, .022f, dice.Between(-14, -4), dice.Between(-.4f, .4f));
        }
        return layers;
    }

    /// <summary>Adds applause: thin at first, soon everybody, and a few who clap on at the end.</summary>
    static SoundLayers Applause(this SoundLayers layers, float seconds)
    {
        var dice = new Dice(77);
        // Costly for its length: a clap is two noise layers, and each fills a track as long as the
        // whole effect, so this makes 260 of them.
        for (var i = 0; i < 130; i++)
        {
            // The root makes claps denser with time: of 130, a quarter fall into the first half.
            // For 2.7 seconds, clap 0 is at 0, clap 65 at 1.91 and clap 129 at 2.69.
            var at = seconds * MathF.Sqrt(i / 130f);
            // Moving a clap forward by up to a tenth of its time breaks up the regular spacing and
            // thins out the end. The level is highest at 55% of the duration, with -3 dB, and
            // drops by 18 dB times the distance from there, to -12.9 at the start and about -11 at
            // the end, less up to 5 dB by chance.
            layers.Clap(at * dice.Between(.9f, 1), -3 - 9 * MathF.Abs(at / seconds - .55f) * 2 - dice.Between(0, 5), dice.Between(-.8f, .8f));
        }
        return layers;
    }
}
