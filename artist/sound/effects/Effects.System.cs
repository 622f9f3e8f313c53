/*
 * Defines the short sounds of the interface, listed under "CS-SE-System". Make runs a recipe on a
 * new SoundLayers, and Finish mixes in the echo and sets the loudness, so the levels inside a
 * recipe matter only relative to each other. Frequent cues are finished quieter than the rest:
 * "tap" at -27 and "page" at -28, against -19 for "reward".
 */
namespace MirelQuorin.Artist;

static partial class Effects
{
    /// <summary>
    /// Keys for the variants of cue 102, which are told apart by note and not by Pitch. There must
    /// be at least as many as that cue has variants.
    /// </summary>
    static readonly string[] taps = ["D5", "E5", "B4"];

    /// <summary>
    /// The tap inserts its key into the note text, so variant 0 plays "D5 0 .08 90": start 0,
    /// length .08, velocity 90. Its second noise may have a level of 6 dB, above the marimba's 0,
    /// because Finish levels the sum. That click lasts 14 ms and peaks after .7.
    /// </summary>
    static Effect[] system =>
    [
        new(101, "start", _ => new SoundLayers("start", 3.2f)
            .Play(Kalimba, -3, "B4 0 .4, A4 .12 .3, E5 .24 1.2").Play(Marimba, -6, "B4 0 .2, A4 .12 .2, E5 .24 .5")
            .Play(Harp, -5, "G3 .24 1.5, B3 .28 1.5, D4 .32 1.5, E4 .36 1.5, G4 .4 1.5, B4 .44 1.5", -.3f)
            .Play(Glockenspiel, -14, "E6 .44 1, B6 .56 1", .3f).Rustle(.1f, .5f, 900, 3200, -17, .2f).Finish(-20, -10)),
        new(102, "tap", variant => new SoundLayers("tap" + variant, .7f)
            .Play(Marimba, 0, $"{taps[variant]} 0 .08 90").Play(Woodblock, -12, "G4 0 .05")
            .Noise(0, .03f, 2000, 2400, -10, rise: .05f).Noise(0, .014f, 5000, 7000, 6, 0, 2, .05f).Thump(0, 210, 130, .06f, -5).Finish(-27, -17), 3),
        new(103, "reward", _ => new SoundLayers("reward", 3.4f)
            .Play(Harp, 0, "G4 0 1.5, B4 .055 1.5, D5 .11 1.5, G5 .165 1.8", -.2f).Play(Celesta, -3, "B5 .3 .5, A5 .42 .4, E6 .54 1.6", .2f)
            .Play(Glockenspiel, -15, "B6 .54 1, E7 .66 1", .4f).Play(SoftStrings, -10, "G4 .1 1.6 60, B4 .1 1.6 60, D5 .1 1.6 60").Finish(-19, -10)),
        new(104, "confirm", _ => new SoundLayers("confirm", 1.6f)
            .Play(Kalimba, 0, "B4 0 .3, E5 .085 .9").Play(Marimba, -3, "B4 0 .15, E5 .085 .3").Play(Glockenspiel, -20, "E6 .085 .8", .3f).Finish(-22, -13)),
        new(105, "cancel", _ => new SoundLayers("cancel", 1.2f)
            .Play(Kalimba, 0, "D5 0 .2 65, A4 .085 .6 60").Play(Marimba, -4, "D5 0 .1 65, A4 .085 .3 60").Finish(-24, -14, -2)),
        new(106, "page", variant => new SoundLayers("page" + variant, .95f, Pitch(variant))
            .Rustle(0, .26f, 1100, 2900, 0, -.4f).Rustle(.02f, .27f, 3000, 1300, -2, .4f).Thump(.24f, 150, 90, .05f, -11).Finish(-28, -14, -2), 3),
        new(107, "curtain", _ => new SoundLayers("curtain", 1.9f)
            .Noise(0, .62f, 350, 1100, 0, 0, .8f, .55f).Noise(0, .7f, 90, 70, -5, 0, 1, .5f)
            .Metal(.08f, -24, -.5f, .7f).Metal(.17f, -25, -.1f, .72f).Metal(.27f, -25, .2f, .69f).Metal(.38f, -24, .5f, .71f)
            .Thump(.5f, 130, 55, .16f, -3).Play(Celesta, -14, "B5 .5 .5, E6 .58 .9", .2f).Finish(-22, -12, 1)),
        new(108, "card", _ => new SoundLayers("card", .9f)
            .Noise(0, .1f, 900, 3400, -6, -.2f, rise: .8f).Noise(.1f, .035f, 2600, 1800, 0, 0, .7f, .05f).Thump(.1f, 260, 120, .05f, -4)
            .Play(Marimba, -9, "G5 .1 .12").Finish(-24, -14)),
    ];
}
