/*
 * Defines the cues that ByCueSheet lists under "CS-SE-StyleEQ". Reading the property only builds
 * Effect records; a sound is rendered when Make is called, which creates a fresh SoundLayers,
 * mixes one track after another into it and ends with Finish. Finish has to come last, since it
 * filters the mix, adds the echo and sets the loudness of what is there by then. Noise and Rustle
 * draw from one Dice made from the name given to SoundLayers, so renaming an effect or reordering
 * these calls can change how it sounds.
 */
namespace MirelQuorin.Artist;

static partial class Effects
{
    /// <summary>
    /// Times are seconds from the start of the effect, and what runs past the length given to
    /// SoundLayers is cut off. Levels only balance the layers, because Add divides a track by its
    /// own peak and Finish levels the whole. The last number of Metal is a size that divides its
    /// frequencies: in "gold", .62 puts the lowest tone at 831 / .62 = 1340 Hz and .52 at 1598 Hz.
    /// The 8 that follows the pan of an Accordion is its bank.
    /// </summary>
    static Effect[] growing =>
    [
        new(110, "gold", _ => new SoundLayers("gold", 1.4f)
            .Metal(0, 0, -.2f, .62f).Metal(.06f, -3, .1f, .55f).Metal(.11f, -2, .3f, .59f).Metal(.19f, -5, -.1f, .52f).Metal(.26f, -8, .2f, .57f)
            .Play(Kalimba, -7, "B5 .02 .3, E6 .12 .6").Thump(0, 240, 140, .05f, -9).Finish(-22, -14, 0)),
        new(111, "gift", _ => new SoundLayers("gift", 2.2f)
            .Rustle(0, .3f, 1500, 3200, -2, -.2f).Rustle(.22f, .2f, 3400, 1700, -6, .3f).Play(Kalimba, 0, "G4 .36 .5, B4 .44 .5, D5 .52 .5, E5 .66 1.1")
            .Play(Celesta, -8, "E6 .66 1", .3f).Play(SoftStrings, -11, "G4 .4 1 55, B4 .4 1 55").Finish(-21, -11)),
        new(112, "retailor", _ => new SoundLayers("retailor", 3.4f)
            .Rustle(0, 1.1f, 700, 3600, -3, -.4f).Rustle(.15f, 1.1f, 3600, 1100, -4, .4f)
            .Metal(.3f, -13, -.3f, .45f).Metal(.62f, -12, .3f, .43f).Metal(.86f, -11, 0, .41f)
            .Play(Harp, 0, "G3 .2 2, D4 .36 2, G4 .5 2, B4 .62 2, D5 .73 2, E5 .83 2, G5 .92 2, B5 1 2", -.1f)
            .Play(Strings, -4, "G4 .2 1.6 50, B4 .5 1.4 60, D5 .8 1.3 72, E5 1.1 1.2 84").Finish(-19, -9)),
        new(113, "new costume", _ => new SoundLayers("new costume", 4)
            .Noise(0, .34f, 500, 3200, -5, 0, .8f, .85f).Thump(.3f, 150, 48, .22f, -1).Play(Taiko, -4, "C3 .3 .6 110")
            .Play(Strings, 0, "G4 .3 1.8 95, B4 .3 1.8 95, D5 .3 1.8 95, G5 .3 1.8 95", -.2f).Play(Horns, -5, "G3 .3 1.8, D4 .3 1.8", .2f)
            .Play(Glockenspiel, -9, "B6 .32 .8, A6 .5 .5, E7 .68 1.2", .3f)
            .Play(Harp, -7, "G4 .3 2, B4 .34 2, D5 .38 2, G5 .42 2, B5 .46 2, D6 .5 2", -.3f).Finish(-17, -9)),
        new(116, "strengthen", _ => new SoundLayers("strengthen", 2.6f)
            .Noise(0, .3f, 600, 2800, -7, 0, 1, .85f).Play(Marimba, -3, "G4 .02 .1, B4 .1 .1, D5 .18 .1, G5 .26 .4")
            .Thump(.27f, 190, 75, .1f, -3).Play(Accordion, -4, "G4 .27 .7 85, B4 .27 .7 85, D5 .27 .7 85", -.15f, 8)
            .Play(Celesta, -5, "D6 .3 .3, E6 .4 .3, B6 .5 1.2", .3f).Finish(-19, -11)),
        new(117, "awaken", _ => new SoundLayers("awaken", 3.4f)
            .Play(Choir, -3, "E4 0 2 70, B4 0 2 70").Play(Bells, -6, "E4 .05 2")
            .Play(Harp, -2, "E3 .1 2, B3 .24 2, E4 .37 2, G4 .49 2, B4 .6 2, E5 .7 2, G5 .79 2, B5 .87 2", -.2f)
            .Noise(.1f, 1.1f, 900, 5200, -13, 0, .9f, .85f).Play(Celesta, -6, "B6 .95 .6, E6 1.05 1.4", .3f).Finish(-22, -8)),
        new(118, "success", _ => new SoundLayers("success", 3.2f)
            .Play(Accordion, -1, "D4 0 .12, G4 .12 .12, B4 .24 .12, D5 .36 1.2", -.15f, 8).Play(Strings, -2, "G4 .36 1.3 90, B4 .36 1.3 90, G5 .36 1.3 90", .1f)
            .Play(Glockenspiel, -9, "B6 .36 .5, E7 .5 1.2", .3f).Play(Timpani, -6, "G2 .36 1").Play(Pizzicato, -5, "G3 .3 .3, D4 .3 .3").Finish(-18, -10)),
        new(119, "failure", _ => new SoundLayers("failure", 2.4f)
            .Play(Bandoneon, 0, "B4 0 .26 70, A4 .27 .26 65, E4 .54 1 60")
            .Play(Pizzicato, -3, "E3 .46 .6, B3 .46 .6").Rustle(.56f, .5f, 1600, 700, -12).Finish(-22, -11, 0)),
    ];
}
