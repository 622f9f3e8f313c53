/*
 * Describes the sounds of battles and how each is put together from layers. An entry has its cue,
 * a name, a function that makes the sound for a variant's number and, for the attacks, how many
 * variants there are. CueSheets.Effect calls that function once for each variant, counting from 0,
 * and makes each result one wave of the cue. The function starts SoundLayers with a name and a
 * length, adds noises, instruments and drums by their start times, and calls Finish last.
 */
namespace MirelQuorin.Artist;

static partial class Effects
{
    /// <summary>
    /// Each access builds the array again, but no sound is made until an entry's function is
    /// called. These functions ignore the variant's number. In the note strings, each note is a
    /// pitch, its start, its length and sometimes a fourth number: "C3 .5 .8 118" starts at .5.
    /// Only such times tie the layers together. In cue 202, trumpet, strings, timpani and drum meet
    /// at 1.02, so a change of timing must move them all. Cues are numbers of their own and not
    /// positions: 203 is followed by 205.
    /// </summary>
    static Effect[] fights =>
    [
        new(201, "the house is full", _ => new SoundLayers("full house", 3)
            .Noise(0, .55f, 350, 1200, -3, 0, .8f, .6f).Thump(.5f, 140, 50, .2f, -1).Play(Taiko, -2, "C3 0 .3 80, C3 .16 .3 90, C3 .3 .3 100, C3 .5 .8 118")
            .Play(Horns, -3, "B3 .5 .2, A3 .72 .2, E4 .94 1", .15f)
            .Play(Strings, -5, "E4 .5 1.5 90, B4 .5 1.5 90, E5 .94 1 95", -.2f).Drum(48, 49, .5f, -10, .3f).Finish(-18, -10)),
        new(202, "they bow", _ => new SoundLayers("bow", 4)
            .Play(Trumpet, -3, "B4 0 .14, A4 .16 .14, E5 .32 .5, D5 .84 .16, G5 1.02 1.4", .1f)
            .Play(Strings, -3, "G4 .32 .5 90, B4 .32 .5 90, G4 1.02 1.5 95, B4 1.02 1.5 95, D5 1.02 1.5 95", -.2f)
            .Play(Timpani, -4, "G2 .32 .5, D2 .84 .2, G2 1.02 1.4 110").Drum(48, 49, 1.02f, -9, .3f)
            .Play(Glockenspiel, -11, "B6 1.04 1", .4f).Finish(-17, -10)),
        new(203, "creased", _ => new SoundLayers("creased", 5)
            .Play(Bandoneon, 0, "B4 0 .42 70, A4 .45 .42 65, E4 .9 2.4 60", -.1f).Play(42, -3, "B3 0 .42 70, A3 .45 .42 65, E3 .9 2.4 60", .2f)
            .Play(SoftStrings, -7, "G3 .9 2.6 50, B3 .9 2.6 50, E4 .9 2.6 50").Finish(-20, -8, 1)),
        new(205, "level up", _ => new SoundLayers("level up", 4.2f)
            .Play(Accordion, -1, "D4 0 .16, G4 .17 .16, B4 .34 .16, D5 .51 .3, B4 .86 .2, A4 1.08 .18, G5 1.3 1.5", -.15f, 8)
            .Play(Strings, -2, "B4 .86 .2 90, A4 1.08 .18 90, G4 1.3 1.7 95, B4 1.3 1.7 95, D5 1.3 1.7 95", .1f)
            .Play(32, -3, "G2 0 .3, D2 .86 .3, G2 1.3 1.2").Play(Timpani, -6, "D2 1.08 .2, G2 1.3 1.4 110")
            .Play(Glockenspiel, -10, "B6 1.3 .6, E7 1.42 1.2", .4f).Finish(-17, -10)),
    ];

    /// <summary>One attack for each of the thirteen characters, by weapon. The blow lands .08 s after the start.</summary>
    static Effect[] attacks =>
    [
        new(1, "star on a rod", variant => Swing("star", variant).Thump(.08f, 200, 75, .08f, -2).Noise(.08f, .14f, 3200, 900, -4, 0, .8f, .04f)
            .Play(Celesta, -5, "E6 .08 .3, B6 .13 .3, A6 .18 .5", .2f).Metal(.08f, -17, 0, .6f).Finish(-17, -13), 3),
        new(2, "lantern on a crook", variant => Swing("lantern", variant).Noise(.08f, .55f, 420, 1500, -1, 0, .7f, .12f)
            .Rustle(.1f, .5f, 1800, 900, -7).Thump(.08f, 170, 62, .1f, -2).Metal(.08f, -15, .2f, 1.2f).Finish(-17, -13), 3),
        new(3, "satchel and bottles", variant => Swing("bottles", variant).Thump(.08f, 230, 95, .07f, -2).Metal(.08f, -9, -.1f, .42f).Metal(.11f, -11, .2f, .37f)
            .Noise(.1f, .35f, 2600, 700, -5, 0, 1.4f, .1f).Play(Kalimba, -9, "D6 .12 .2, A5 .18 .3").Finish(-17, -13), 3),
        new(4, "rapier", variant => Swing("rapier", variant).Noise(.08f, .16f, 4600, 900, -4, 0, .7f, .05f)
            .Thump(.08f, 210, 62, .11f, -2).Metal(.08f, -6, .1f).Finish(-17, -13), 3),
        new(5, "drum", variant => Swing("drum", variant).Play(Taiko, 0, "C3 .08 .5 118").Drum(0, 38, .08f, -7)
            .Drum(0, 38, .17f, -13).Drum(0, 38, .23f, -14).Thump(.08f, 160, 58, .14f, -3).Finish(-17, -12), 3),
        new(6, "crystal orb", variant => Swing("orb", variant)
            .Play(Celesta, -2, "E6 .08 .4, B5 .12 .4, A5 .16 .4, E5 .2 .7", .2f).Play(Glockenspiel, -8, "B6 .08 .8", -.2f)
            .Noise(.08f, .5f, 5200, 1100, -7, 0, 1, .06f).Thump(.08f, 140, 70, .12f, -3).Finish(-17, -10), 3),
        new(7, "arrow", variant => new SoundLayers("arrow" + variant, 1.1f, Pitch(variant)).Play(Pizzicato, -4, "E3 0 .1 110").Noise(0, .09f, 1500, 4200, -5, -.3f, 1.6f, .8f)
            .Noise(.08f, .07f, 2400, 900, -4, .2f, .7f, .05f).Thump(.08f, 230, 80, .09f, 0, .2f).Play(Woodblock, -8, "E4 .08 .1", .2f).Finish(-17, -13), 3),
        new(8, "wrench", variant => Swing("wrench", variant).Metal(.08f, -1, 0, 1.5f).Metal(.1f, -7, .2f, .8f).Thump(.08f, 190, 60, .09f, -1)
            .Drum(0, 37, .2f, -13, .3f).Drum(0, 37, .27f, -15, .3f).Drum(0, 37, .36f, -17, .3f).Finish(-17, -13), 3),
        new(9, "sword and round shield", variant => Swing("old sword", variant).Thump(.08f, 150, 44, .16f, 0)
            .Metal(.08f, -6, 0, 2).Noise(.08f, .2f, 2200, 420, -4, 0, .7f, .03f).Finish(-17, -12), 3),
        new(10, "a high note", variant => Swing("note", variant).Play(Choir, 0, "B4 .02 .5 110, E5 .04 .6 118").Noise(.08f, .4f, 1500, 3000, -9, 0, 1.5f, .1f)
            .Thump(.08f, 180, 75, .1f, -4).Play(Glockenspiel, -12, "E6 .08 .8", .3f).Finish(-17, -10), 3),
        new(11, "watering can", variant => Swing("can", variant).Metal(.08f, -4, 0, 1.8f).Thump(.08f, 175, 55, .12f, 0)
            .Rustle(.12f, .5f, 2600, 1300, -4, .2f).Play(Marimba, -9, "G3 .08 .2").Finish(-17, -13), 3),
        new(12, "hoop", variant => Swing("hoop", variant).Noise(.02f, .3f, 700, 2000, -9, .4f, 1.6f, .35f).Thump(.08f, 240, 100, .05f, -2)
            .Knock(.08f).Play(Marimba, -2, "E4 .08 .1 110").Play(Woodblock, -5, "B4 .08 .1, E5 .19 .1 70, B4 .28 .1 55", .2f).Finish(-17, -13), 3),
        new(13, "a big book", variant => new SoundLayers("book" + variant, 1.3f, Pitch(variant)).Rustle(0, .1f, 1500, 3000, -8).Thump(.08f, 160, 58, .12f, 0)
            .Noise(.08f, .07f, 1700, 600, -2, 0, .6f, .03f).Rustle(.14f, .45f, 3000, 1400, -7, .3f).Finish(-17, -13), 3),
        // Used for all enemies, so it is heard more often than any other.
        new(255, "roles without anybody inside", variant => new SoundLayers("empty role" + variant, 1.3f, Pitch(variant)).Rustle(0, .14f, 700, 2200, -4, -.2f)
            .Thump(.08f, 130, 46, .17f, 0).Noise(.08f, .3f, 1300, 300, -3, 0, .8f, .05f).Play(Bandoneon, -13, $"{sighs[variant]} .06 .3 90").Finish(-17, -13), 6),
    ];

    /// <summary>
    /// The bandoneon's note in attack 255, by variant. That entry asks for 6 variants and there are
    /// 6 notes here; with more variants than notes, the index would be out of range. Two variants
    /// may share a note, as 1 and 5 do with D3.
    /// </summary>
    static readonly string[] sighs = ["E3", "D3", "G3", "B2", "A3", "D3"];

    /// <summary>
    /// The beginning shared by attacks 1 to 6 and 8 to 12: a rush of noise from 0 to .11, which
    /// still sounds when the blow lands at .08. The variant becomes part of the name, as in "star0"
    /// and "star1", and chooses the pitch. The layers are returned unfinished, so the caller adds
    /// the blow and calls Finish. Attacks 7, 13 and 255 begin with other sounds and create their
    /// own SoundLayers, but use the variant in the same two ways.
    /// </summary>
    static SoundLayers Swing(string name, int variant) => new SoundLayers(name + variant, 1.3f, Pitch(variant)).Noise(0, .11f, 700, 3000, -8, -.2f, 1.3f, .8f);
}
