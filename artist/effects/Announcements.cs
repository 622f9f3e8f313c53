/*
 * Builds the animated announcements and saves each into the archive it is given. Save calls Ribbon
 * once per announcement with its text, colours and sign, then Next for the small plate to go on.
 * Both follow the same order: create an EffectRig, add its parts from back to front, open a clip
 * with a line in square brackets, add the tracks that belong to it, and save the rig. Parts are
 * moved by name, so names in the tracks must match those given to the parts.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Announcements on the stage: a ribbon unrolls with its letters, scraps fly.</summary>
static class Announcements
{
    /// <summary>During a fight they are placed between the heads and the gauge of a boss.</summary>
    const float OverHeads = 236, Smaller = .84f;

    static readonly SKColor cream = Tint.Hex("fff4dc"), night = Tint.Hex("2d1d30");

    public static void Save(DrawnArchive archive)
    {
        Ribbon(archive, "battle_start", "start", "開演！", Tint.Hex("98383f"), Palette.Gold, "quest", false, OverHeads);
        Ribbon(archive, "battle_ready", "pvp_start", "いざ、勝負！", Tint.Hex("4a4f8c"), Palette.LightGold, "crown", false, OverHeads);
        Ribbon(archive, "battle_wave", "wavechange", "つぎの場", Tint.Hex("5d4a6c"), Palette.Gold, "next", false, OverHeads);
        Ribbon(archive, "battle_finish", "bt_finish", "カーテンコール", Tint.Hex("98383f"), Palette.LightGold, "star", true, OverHeads);
        Ribbon(archive, "pvp_win", "pvp_win", "大喝采！", Tint.Hex("b5743a"), Tint.Hex("fbe3b0"), "trophy", true);
        Ribbon(archive, "pvp_lose", "pvp_lose", "また明日", Tint.Hex("4f5a78"), Tint.Hex("b9c4d8"), "moon", true);
        Ribbon(archive, "rankup", "rankupbattle_ef", "昇格戦！", Tint.Hex("6d3a86"), Palette.LightGold, "crown", false);
        Next(archive);
    }

    /// <param name="stays">Whether the last picture remains. Otherwise everything disappears at the end.</param>
    /// <param name="up">Height above the usual place.</param>
    static void Ribbon(DrawnArchive archive, string name, string clip, string text, SKColor color, SKColor metal, string sign, bool stays, float up = 0)
    {
        // Splits by rune, so a character made of two UTF-16 units stays one letter. Each letter
        // becomes its own part and can hop alone.
        var letters = text.EnumerateRunes().Select(rune => rune.ToString()).ToArray();
        const float size = 116;
        // The extra 4 is the space between letters, 2 on each side; the offset of 2 where the
        // outline is placed belongs to it.
        var widths = letters.Select(letter => Letters.Width(letter, size, "Black") + 4).ToArray();
        var total = widths.Sum();
        // The band reaches 90 beyond the text on both sides. A total of 360 gives a half of 270
        // and a rig 940 wide. An announcement that goes away lasts .2 longer.
        float half = total / 2 + 90, length = stays ? 1.5f : 1.7f;

        using var rig = new EffectRig((int)(half * 2 + 400), .8f);
        // Two rosettes rotate in opposite directions behind the ribbon.
        for (var i = 0; i < 2; i++)
        {
            var r = i == 0 ? 178f : 138f;
            rig.Part("rose" + i, paper =>
            {
                using var star = Shapes.Star(0, -70, r, r * .87f, 20);
                // The rest values agree with the first keys of the clips: parts that grow in both
                // directions rest at 0, 0, those that only unroll sideways at 0, 1. So they are
                // hidden before the clip starts.
                paper.Cut(star, new Sheet(i == 0 ? metal.Darker(.18f) : metal) { Height = 1.2f });
            }, 0, -70, rest: [0, 0, 0, 0, 0], rim: true);
        }
        rig.Part("sign", paper =>
        {
            using var disc = Shapes.Wavy(0, -150, 72, 4, 16);
            paper.Cut(disc, new Sheet(Tint.Hex("7a2c38")) { Height = .8f });
            Icons.Draw(paper, sign, -44, -194, 88, new(cream, Palette.LightGold), .7f);
        }, 0, -150, rest: [0, 0, 0, 0, 0]);
        foreach (var side in new[] { -1, 1 })
            rig.Part(side < 0 ? "endL" : "endR", paper =>
            {
                // The tails start 46 inside the band's end and are hidden there by the band, which
                // is added later. They unroll from that hidden point, and the corner drawn back by
                // 36 makes the notch.
                float near = side * (half - 46), far = side * (half + 96);
                using var end = Shapes.Svg($"M{near} -44 L{far} -54 L{far - side * 36} 8 L{far} 74 L{near} 84 Z");
                paper.Cut(end, new Sheet(color.Darker(.34f)) { Height = 1 });
            }, side * (half - 46), 20, rest: [0, 0, 0, 0, 1]);
        rig.Part("band", paper =>
        {
            using var band = Shapes.Ticket(-half, -78, half * 2, 156, 20);
            paper.Cut(band, new Sheet(color) { Height = 1.6f, Edge = color.Lighter(.4f) });
            using var line = Shapes.Ticket(-half + 11, -67, half * 2 - 22, 134, 20);
            paper.Line(line, metal.Fade(.75f), 2.4f);
        }, rest: [0, 0, 0, 0, 1], rim: true);
        // Runs along the left edges of the letters. With three widths of 120 it starts at -180 and
        // the middles are -120, 0 and 120.
        var x = -total / 2;
        for (var i = 0; i < letters.Length; i++)
        {
            var (letter, middle) = (letters[i], x + widths[i] / 2);
            rig.Part("letter" + i, paper =>
            {
                using var outline = Letters.Outline(letter, size, "Black");
                using var placed = outline.Placed(middle - widths[i] / 2 + 2, size * .36f);
                // The dark stroke comes first and the letter covers its inner half, leaving an
                // outline of about 6.5.
                paper.Line(placed, night, 13);
                paper.Cut(placed, new Sheet(cream, Tint.Hex("f3d9a4")) { Height = 0, EdgeWidth = 0, Grain = .3f });
            }, middle, 0, "band");
            x += widths[i];
        }
        Strikes.Scraps(rig, metal, 6);

        var leave = length - .26f;
        // Gives the last keys of a track, with a leading space because it is joined to the keys
        // before it. If the announcement stays, Out("1") is " 1.5:1"; otherwise it is " 1.44:1
        // 1.62:0i 1.7:0", which holds the value, shrinks it to 0 and keeps it there.
        string Out(string value) => stays ? $" {Format(length)}:{value}" : $" {Format(leave)}:{value} {Format(leave + .18f)}:0i {Format(length)}:0";
        rig.Clip($"[{clip} {length}]");
        // The game continues once there was time to read it.
        rig.Clip($"event .5:shown");
        // The band opens a little too wide, 1.03 at .26, and settles at 1. The tails start at .2,
        // when it is nearly open.
        rig.Clip($"band.sx 0:0 .04:0 .26:1.03o .34:1{Out("1")}");
        foreach (var end in new[] { "endL", "endR" }) rig.Clip($"{end}.sx 0:0 .2:0 .38:1b{Out("1")}");
        for (var i = 0; i < 2; i++)
        {
            // The second rosette starts .06 after the first, and the track below turns the two by
            // 60 degrees in opposite directions.
            rig.Clip($"rose{i}.sx 0:0 {.12f + .06f * i}:0 {.4f + .06f * i}:1b{Out("1")}");
            rig.Clip($"rose{i}.sy 0:0 {.12f + .06f * i}:0 {.4f + .06f * i}:1b{Out("1")}");
            rig.Clip($"rose{i}.r 0:{(i == 0 ? -50 : 50)} .7:0o {length}:{(i == 0 ? 10 : -10)}");
        }
        rig.Clip($"sign.sx 0:0 .28:0 .5:1b{Out("1")}");
        rig.Clip($"sign.sy 0:0 .28:0 .5:1b{Out("1")}");
        // The letters appear with the ribbon and then hop once, one after the other.
        for (var i = 0; i < letters.Length; i++)
        {
            // The first hop starts as the band reaches its widest. For i = 2 the letter leaves at
            // .34, is highest at .43 and lands at .54. A hop ends at .46 + .04 * i, which must
            // stay below length for the key times to keep rising.
            var at = .26f + .04f * i;
            rig.Clip($"letter{i}.y 0:0 {at}:0 {at + .09f}:-26o {at + .2f}:0i {length}:0");
            rig.Clip($"letter{i}.r 0:0 {at}:0 {at + .09f}:{(i % 2 == 0 ? -7 : 6)} {at + .2f}:0 {length}:0");
        }
        // Only raised announcements get these tracks, which hold one place and the smaller size
        // from start to end. Up is negative y.
        if (up > 0)
        {
            rig.Clip($"root.y 0:{-up} {length}:{-up}");
            rig.Clip($"root.size 0:{Smaller} {length}:{Smaller}");
        }
        // Takes the same count of 6 as the call to Strikes.Scraps above, so change both together.
        Strikes.Throw(rig, 6, .36f, length - .05f, half * .9f);
        rig.Save(archive, name);
    }

    /// <summary>
    /// Rounding to three places keeps the noise of float sums, such as length - .26f, out of the
    /// clip text.
    /// </summary>
    static string Format(float value) => MathF.Round(value, 3).ToString();

    /// <summary>Saves "next_in", which shows the sign to go on, and "next_out", which removes it.</summary>
    static void Next(DrawnArchive archive)
    {
        using var rig = new EffectRig(420);
        rig.Part("plate", paper =>
        {
            using var plate = Shapes.Ticket(-130, -36, 260, 72, 12);
            paper.Cut(plate, new Sheet(Palette.Gold) { Height = 1.1f, Edge = Palette.Gold.Lighter(.42f) });
            Letters.Write(paper.Canvas, "つぎへ", -96, 14, 38, Palette.Ink, "ExtraBold", 0, 2);
        }, rest: [0, 0, 0, 0, 1], rim: true);
        // Hangs on the plate, so it moves and unrolls with it and needs only its own small nudge.
        rig.Part("arrow", paper => Icons.Flat(paper, "next", 50, -24, 48, Palette.Ink), 74, 0, "plate");
        rig.Clip($"[next_in .9]");
        rig.Clip($"plate.sx 0:0 .22:1b .9:1");
        rig.Clip($"plate.x 0:60 .22:0o .9:0");
        rig.Clip($"arrow.x 0:0 .3:0 .5:12 .7:0 .9:0");
        // Starts with the values on which "next_in" ends, width 1 and x 0, so the two clips join
        // without a jump. The plate comes in from the right and leaves to the right.
        rig.Clip($"[next_out .25]");
        rig.Clip($"plate.sx 0:1 .2:0i .25:0");
        rig.Clip($"plate.x 0:0 .2:50i .25:50");
        rig.Save(archive, "next");
    }
}
