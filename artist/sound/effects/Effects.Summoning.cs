/*
 * Defines the cues listed under "CS-SE-Gacha", from the opening ring to a character's first words.
 * A recipe runs only when Make is called: it fills a new SoundLayers and returns what Finish makes
 * of it. Many are built around one moment, with noise that swells up to it and drums or notes that
 * answer, so the start times within a recipe depend on each other and have to be moved together.
 * Only cue 124 has variants; it picks its tune from the array by variant number.
 */
namespace MirelQuorin.Artist;

static partial class Effects
{
    // The tunes of cue 124, one for each variant, since up to ten cards open one after another.
    static readonly string[] glitter = ["B6 .13 .5, A6 .2 .4, E7 .27 1", "G6 .13 .5, A6 .2 .4, D7 .27 1", "E7 .13 .5, D7 .2 .4, B6 .27 1"];

    /// <summary>
    /// A swell peaks at its start plus rise times length. In cue 122 that is .3 + .88 * .9 = 1.09
    /// s, just after the last harp note at 1.04, while the thumps before it climb from 120 to 128
    /// Hz and move from the left to the middle. In cue 124 the first noise peaks at .1 s and the
    /// hit follows at .11. Its variant count of 3 must not exceed the number of tunes, or the index
    /// fails when the sound is made. The tunes are looked up inside the lambda, thus not while the
    /// static fields of this class are still being set.
    /// </summary>
    static Effect[] summoning =>
    [
        new(121, "ring towards the wings", _ => new SoundLayers("ring", 3.4f)
            .Metal(0, -3, 0, 1.25f).Metal(.34f, -6, .2f, 1.22f).Play(Bells, -4, "B4 0 1.6, E5 .34 2").Play(Glockenspiel, -10, "B5 0 1, E6 .34 1.4", .2f)
            .Noise(.5f, 2.2f, 220, 900, -15, 0, .7f, .8f).Finish(-19, -7)),
        new(122, "steps in the dark", _ => new SoundLayers("steps", 3.6f)
            .Thump(0, 120, 62, .09f, -2, -.5f).Rustle(0, .1f, 1300, 800, -17, -.5f).Thump(.3f, 124, 64, .09f, -1, -.25f).Rustle(.3f, .1f, 1300, 800, -16, -.25f)
            .Thump(.58f, 128, 66, .1f, 0).Play(SoftStrings, -3, "E4 .1 1.6 50, G4 .4 1.4 60, B4 .7 1.3 72, E5 .9 1.2 84")
            .Play(Harp, -6, "E4 .86 1, G4 .92 1, B4 .98 1, E5 1.04 1.3", .2f)
            .Noise(.3f, .9f, 500, 4200, -13, 0, .8f, .88f).Finish(-19, -9)),
        // If only one card was drawn, it opens after .4 s, and its sound cuts this one off.
        new(123, "patterns flutter in", _ => new SoundLayers("patterns", 1.8f)
            .Rustle(0, .22f, 1200, 3000, 0, -.6f).Rustle(.06f, .22f, 1300, 3100, -1, -.3f).Rustle(.12f, .22f, 1250, 3200, -1)
            .Rustle(.18f, .22f, 1350, 3300, -1, .3f).Rustle(.24f, .22f, 1300, 3400, -2, .6f)
            .Play(Marimba, -6, "G4 .02 .1, A4 .08 .1, B4 .14 .1, D5 .2 .1, E5 .26 .3").Finish(-22, -12)),
        new(124, "a pattern unfolds", variant => new SoundLayers("unfolds" + variant, 2.2f)
            .Noise(0, .12f, 900, 3600, -5, 0, .9f, .85f).Noise(.11f, .4f, 3400, 600, -3, 0, .7f, .04f)
            .Thump(.11f, 180, 60, .14f, 0).Play(Taiko, -6, "C3 .11 .4 100")
            .Play(Glockenspiel, -7, glitter[variant], .3f).Play(Harp, -8, "E5 .12 1, G5 .15 1, B5 .18 1, E6 .21 1", -.3f).Finish(-18, -10), 3),
        // From here on a character speaks, and must stay understandable.
        new(125, "ah, that's me", _ => new SoundLayers("that's me", 3.8f)
            .Play(Choir, -5, "G4 0 2 60, B4 0 2 60, D5 .3 1.8 66").Play(Celesta, 0, "B5 .1 .5, A5 .32 .4, E6 .54 1.6", .1f)
            .Play(SoftStrings, -3, "G4 0 2.4 60, D5 0 2.4 60, G5 .5 2 70", -.1f)
            .Play(Harp, -7, "G3 0 2, D4 .1 2, G4 .2 2, B4 .3 2, D5 .4 2, G5 .5 2", -.3f).Finish(-22, -8)),
        new(126, "into the light", _ => new SoundLayers("light", 4)
            .Noise(0, .22f, 400, 3600, -4, 0, .7f, .9f).Noise(.2f, 1.2f, 5200, 900, -9, 0, .6f, .03f)
            .Thump(.2f, 160, 45, .26f, 0).Play(Timpani, -3, "G2 .2 1.4 110")
            .Play(Trumpet, -6, "B4 .2 .18, A4 .4 .14, E5 .56 1.2", .2f).Play(Strings, -3, "G4 .2 2 95, B4 .2 2 95, D5 .2 2 95", -.2f)
            .Drum(48, 49, .2f, -8, .3f).Play(Glockenspiel, -10, "E7 .56 1", .4f).Finish(-21, -9)),
        new(127, "a pattern for the drawer", _ => new SoundLayers("drawer", 1.9f)
            .Rustle(0, .3f, 2600, 1200, -2, .2f).Play(Kalimba, 0, "E5 .1 .3, D5 .19 .3, B4 .28 .3, G5 .42 .9")
            .Play(Marimba, -5, "G5 .42 .3").Metal(.43f, -14, .3f, .5f).Finish(-22, -12)),
        new(128, "first words", _ => new SoundLayers("first words", 4.4f)
            .Noise(0, 1, 700, 4800, -10, 0, .6f, .7f).Play(Harp, 0, "G4 0 1.8, A4 .1 1.8, B4 .2 1.8, D5 .3 1.8, E5 .4 1.8, G5 .5 1.8, A5 .6 1.8, B5 .7 2", -.1f)
            .Play(SoftStrings, -4, "G4 0 2.2 55, B4 0 2.2 55, E5 .4 2 60").Play(Celesta, -7, "E6 .8 1.6", .3f).Finish(-23, -8)),
    ];
}
