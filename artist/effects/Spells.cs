/*
 * Builds cut-paper skill effects and stores each one in a DrawnArchive. Save calls a builder per
 * effect; the builder makes its own EffectRig, adds named parts with drawing callbacks, opens a
 * clip with a bracketed name and length, fills it with tracks of time:value keys and saves the
 * rig. Tracks find parts by name, so the names in Part, Clip and Fly must agree, and the bracketed
 * header has to come before its tracks. Scraps and Throw from Strikes supply the flying bits,
 * while Ring and RingClip supply the floor ring.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Effects of skills on their targets, spell_1 to spell_9 with the clip "bt_ef", and the effect round the caster.</summary>
static class Spells
{
    /// <summary>
    /// Strikes declares its own ivory with the same hex value and uses it for the scraps, so a
    /// change here has to be repeated there if the papers are to match.
    /// </summary>
    static readonly SKColor ivory = Tint.Hex("fdf4e4"), gold = Tint.Hex("f3c26b");

    /// <summary>
    /// The colour pairs are left half and right half for Fan, and outer and inner arrow for Arrows.
    /// Cast takes no name because it saves under the fixed name skill_on.
    /// </summary>
    public static void Save(DrawnArchive archive)
    {
        Fan(archive, "spell_1", Tint.Hex("c9bfb6"), Tint.Hex("a59a94"));
        Fan(archive, "spell_2", Tint.Hex("6f95dd"), Tint.Hex("4768b5"));
        Fan(archive, "spell_3", Tint.Hex("ec8158"), Tint.Hex("c8443f"));
        Arrows(archive, "spell_4", Tint.Hex("7a63a8"), Tint.Hex("a78fd0"), false);
        Mist(archive, "spell_5");
        Heal(archive, "spell_6");
        Fan(archive, "spell_7", Tint.Hex("b98ad0"), Tint.Hex("8656a6"));
        Fan(archive, "spell_8", Tint.Hex("8cc47a"), Tint.Hex("4f9158"));
        Arrows(archive, "spell_9", Tint.Hex("e8a23f"), Tint.Hex("fbe3b0"), true);
        Cast(archive);
    }

    /// <summary>Leaves unfold into a round fan, a gold star appears, and the fan closes again.</summary>
    static void Fan(DrawnArchive archive, string name, SKColor light, SKColor dark)
    {
        // Thirteen leaves stand about 27.7 degrees apart. A leaf is 62 wide at height 116, which
        // is about 29.9 degrees seen from its foot, so neighbours overlap by some two degrees;
        // fewer leaves would leave gaps unless the shape is widened.
        const int leaves = 13;
        using var rig = new EffectRig(560);
        for (var i = 0; i < leaves; i++)
        {
            rig.Part("leaf" + i, p =>
            {
                using var left = Shapes.Svg("M0 0 L-31 -116 L0 -132 Z");
                using var right = Shapes.Svg("M0 0 L0 -132 L31 -116 Z");
                p.Cut(left, new Sheet(light) { Height = .5f, Grain = .4f, EdgeWidth = 1.2f });
                p.Cut(right, new Sheet(dark) { Height = 0, Grain = .4f, EdgeWidth = 1.2f });
                using var spark = Shapes.Spark(0, -92, 9);
                p.Flat(spark, ivory);
            }, rest: [0, 0, 0, 0, 0], rim: i == 0);
        }
        rig.Part("star", p =>
        {
            using var back = Shapes.Star(0, 0, 62, 36, 8);
            p.Cut(back, new Sheet(gold) { Height = .8f, Grain = .4f });
            // Eight points lie 45 degrees apart, so a turn of 22.5 puts the points of the front
            // star between those of the back one.
            using var front = Shapes.Star(0, 0, 44, 26, 8, 22.5f);
            p.Cut(front, new Sheet(gold.Lighter(.35f)) { Height = .4f, Grain = .4f });
            using var spark = Shapes.Spark(0, 0, 34);
            p.Cut(spark, new Sheet(ivory) { Height = .4f, Grain = .3f });
        }, rest: [0, 0, 0, 0, 0]);
        // Throw below addresses strip0 to strip5 and star0 to star5 by name, so its count must not
        // exceed the one given here.
        Strikes.Scraps(rig, light, 6);
        rig.Clip($"[bt_ef 1]");
        for (var i = 0; i < leaves; i++)
        {
            // Leaf 0 stays at -90 and leaf 12 reaches about 242. All start at -90 and end at 270,
            // the same direction one full turn later, so the fan closes by turning onwards instead
            // of folding back.
            var angle = -90 + i * 360f / leaves;
            rig.Clip($"leaf{i}.r 0:-90 .06:-90 .26:{angle + 8}o .34:{angle} .66:{angle + 6} .86:{270}i 1:270");
            rig.Clip($"leaf{i}.sx 0:0 .06:.7 .16:1 .72:1 .88:0i 1:0");
            rig.Clip($"leaf{i}.sy 0:0 .04:.5 .16:1b .72:1 .88:.4i 1:0");
        }
        rig.Clip($"star.size 0:0 .14:0 .34:1b .7:1 .82:0i 1:0");
        rig.Clip($"star.r 0:-60 .14:-60 .4:0o .82:24 1:24");
        Strikes.Throw(rig, 6, .2f, .95f, 190);
        rig.Save(archive, name);
    }

    /// <summary>Paper arrows that rise or fall. They are small, since a whole troupe standing close together may get them at once.</summary>
    static void Arrows(DrawnArchive archive, string name, SKColor color, SKColor second, bool up)
    {
        using var rig = new EffectRig(520);
        Ring(rig, "ring", color, second);
        const int arrows = 2;
        for (var i = 0; i < arrows; i++)
        {
            // Leaves the middle free for the figure.
            var (x, size) = i == 0 ? (-66f, .66f) : (68, .54f);
            // With half a width of 44 the arrows cover about -95 to -37 and 44 to 92, which is the
            // gap left for the figure. The same x is passed as the part's position, so drawing and
            // pivot stay together.
            rig.Part("arrow" + i, p =>
            {
                using var icon = Shapes.Svg("M0 -52 L44 -2 H19 V48 H-19 V-2 H-44 Z");
                // The icon points up, towards negative y, so a falling arrow is the same shape
                // turned by 180 degrees.
                using var arrow = icon.Placed(x, 0, size, up ? 0 : 180);
                p.Cut(arrow, new Sheet(color) { Height = .8f, Grain = .4f });
                using var inner = icon.Placed(x, up ? 2 : -2, size * .6f, up ? 0 : 180);
                p.Cut(inner, new Sheet(second) { Height = .3f, Grain = .3f });
            }, x, 0, rest: [0, 0, 0, 0, 1], rim: true);
        }
        Strikes.Scraps(rig, second, 5);
        rig.Clip($"[bt_ef 1]");
        // The sign mirrors the whole y track. Falling arrows go from -110 past 0 to 18, back to 0
        // and out at 120; rising ones go from 110 to -18, 0 and -120.
        var direction = up ? -1 : 1;
        for (var i = 0; i < arrows; i++)
        {
            // The second arrow starts .06 later. Its settling key falls at .54, which must stay
            // before the shared key at .74 or the times would run out of order.
            var at = .06f + .06f * i;
            rig.Clip($"arrow{i}.y 0:{-direction * 110} {at}:{-direction * 110} {at + .3f}:{direction * 18}o {at + .42f}:0 .74:0 1:{direction * 120}i");
            rig.Clip($"arrow{i}.sx 0:0 {at}:0 {at + .16f}:1o .8:1 .98:0i 1:0");
        }
        RingClip(rig, "ring", .05f, size: .62f);
        // Five stars spread over 120 degrees on the side the arrows head for: -150 to -30 when
        // rising, 30 to 150 when falling.
        for (var i = 0; i < 5; i++) rig.Fly("star" + i, up ? -150 + i * 30 : 30 + i * 30, 170, .22f + .03f * i, .95f, 90, up ? -30 : 60);
        rig.Save(archive, name);
    }

    /// <summary>An ailment: purple swirls close in.</summary>
    static void Mist(DrawnArchive archive, string name)
    {
        using var rig = new EffectRig(560);
        SKColor dark = Tint.Hex("5b3f7a"), light = Tint.Hex("9a78c0");
        for (var i = 0; i < 5; i++)
        {
            var color = i % 2 == 0 ? dark : light;
            rig.Part("cloud" + i, p =>
            {
                using var cloud = Shapes.Svg("M-66 18 Q-84 -6 -58 -18 Q-52 -44 -22 -36 Q-2 -58 22 -38 Q52 -42 54 -14 Q82 -4 62 18 Q60 " +
                    "40 30 32 Q8 48 -14 32 Q-48 44 -66 18 Z");
                p.Cut(cloud, new Sheet(color) { Height = .7f, Grain = .45f });
                using var curl = Shapes.Svg("M-20 8 A20 16 0 1 1 6 14 M-8 2 A8 7 0 1 1 -2 8");
                p.Line(curl, color.Lighter(.3f), 3.4f);
            }, rest: [0, 0, 0, 0, 0], rim: true);
        }
        rig.Part("face", p =>
        {
            using var disc = Shapes.Wavy(0, 0, 54, 4, 9);
            p.Cut(disc, new Sheet(Tint.Hex("3f2a58")) { Height = .8f });
            Icons.Draw(p, "curse", -36, -40, 72, new(ivory, light), .5f);
        }, rest: [0, 0, 0, 0, 0]);
        rig.Clip($"[bt_ef 1]");
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            // The clouds start on an ellipse of 150 by 110. Cloud 0 begins at x 150, is drawn in
            // to 63 at .46, eases back to 75 and leaves at 165, while the extra -40 in y lets all
            // of them drift upwards at the end.
            float at = .03f * i, x = cos * 150, y = sin * 110;
            rig.Clip($"cloud{i}.x 0:{x} {at}:{x} .46:{x * .42f}o .7:{x * .5f} 1:{x * 1.1f}i");
            rig.Clip($"cloud{i}.y 0:{y} {at}:{y} .46:{y * .42f}o .7:{y * .5f} 1:{y * 1.1f - 40}i");
            rig.Clip($"cloud{i}.sx 0:0 {at}:0 {at + .2f}:1b .74:1 1:0i");
            rig.Clip($"cloud{i}.sy 0:0 {at}:0 {at + .2f}:1b .74:1 1:.4i");
        }
        rig.Clip($"face.sx 0:0 .3:0 .48:1b .78:1 .95:0i 1:0");
        rig.Clip($"face.sy 0:0 .3:0 .48:1b .78:1 .95:1 1:1");
        rig.Clip($"face.r 0:-20 .3:-20 .5:6o .64:-4 .78:0 1:0");
        rig.Save(archive, name);
    }

    /// <summary>Leaves rise in a spiral; a heart opens above.</summary>
    static void Heal(DrawnArchive archive, string name)
    {
        using var rig = new EffectRig(620);
        SKColor green = Tint.Hex("7fc07a"), pale = Tint.Hex("c9ecb4");
        Ring(rig, "ring", green, pale);
        Ring(rig, "ring2", pale, green);
        // The callback reads the loop variable, which a for loop shares between its passes, so the
        // pale and green leaves come out right only when the drawing runs before the next pass.
        for (var i = 0; i < 9; i++)
            rig.Part("leaf" + i, p => p.Leaf(-20, 6, 20, -6, 17, i % 3 == 0 ? pale : green, .4f), rest: [0, 0, 0, 0, 0]);
        rig.Part("heart", p =>
        {
            using var heart = Shapes.Svg("M0 52 Q-66 8 -56 -24 Q-46 -54 -16 -42 Q-2 -34 0 -24 Q2 -34 16 -42 Q46 -54 56 -24 Q66 8 0 52 Z");
            p.Cut(heart, new Sheet(Tint.Hex("5fae6a")) { Height = .9f });
            using var cross = Shapes.Svg("M-9 -26 H9 V-9 H26 V9 H9 V26 H-9 V9 H-26 V-9 H-9 Z");
            p.Cut(cross, new Sheet(ivory) { Height = .4f, Grain = .3f });
        }, 0, -10, rest: [0, 0, 0, 0, 0], rim: true);
        rig.Clip($"[bt_ef 1.1]");
        RingClip(rig, "ring", .02f, 90, 1.1f);
        RingClip(rig, "ring2", .16f, 60, 1.1f);
        for (var i = 0; i < 9; i++)
        {
            // Leaves start .03 apart but finish only .02 apart: leaf 0 runs from 0 to .92 and leaf
            // 8 from .24 to 1.08, so all are done before the clip ends at 1.1.
            var from = .03f * i;
            string X = "", Y = "", turn = "", wide = $"0:0 {Format(from)}:0";
            // Nine samples per leaf turn the curve into keys. The width string already holds a key
            // at the start time, so the loop adds to it only from k = 1.
            for (var k = 0; k <= 8; k++)
            {
                float t = k / 8f, time = from + t * (1.08f - from - .02f * (8 - i));
                // Neighbouring leaves are 2.4 radians apart, about 137 degrees, which spreads them
                // round the figure, and each makes about 1.2 turns. The radius shrinks from 120 to
                // 78 while y climbs from 130 to -120, give or take 22. Leaf 0 has its width at 0
                // for k = 4 to 6, where the sine lies below -.25.
                var (sin, cos) = MathF.SinCos(i * 2.4f + t * 7.5f);
                X += $" {Format(time)}:{Format(cos * 120 * (1 - .35f * t))}";
                Y += $" {Format(time)}:{Format(130 - 250 * t + sin * 22)}";
                turn += $" {Format(time)}:{Format(-30 + cos * 60)}";
                // Hidden while it is behind the figure.
                if (k > 0) wide += $" {Format(time)}:{(sin < -.25f ? "0" : k == 8 ? "0" : "1")}";
            }
            rig.Clip($"leaf{i}.x{X}");
            rig.Clip($"leaf{i}.y{Y}");
            rig.Clip($"leaf{i}.r{turn}");
            rig.Clip($"leaf{i}.sx {wide}");
            // The leaves rest at zero, so this track has to hold sy at 1 although nothing in it
            // moves.
            rig.Clip($"leaf{i}.sy 0:1 1.1:1");
        }
        rig.Clip($"heart.sx 0:0 .3:0 .52:1b .84:1 1.02:0i 1.1:0");
        rig.Clip($"heart.sy 0:0 .3:0 .52:1b .84:1 1.1:1");
        rig.Clip($"heart.y 0:40 .3:40 .56:-20o .84:-26 1.1:-70i");
        rig.Save(archive, name);
    }

    /// <summary>The effect round the caster. Its event is the moment at which the skill hits.</summary>
    static void Cast(DrawnArchive archive)
    {
        using var rig = new EffectRig(620);
        Ring(rig, "ring", gold, ivory);
        for (var i = 0; i < 3; i++)
        {
            var (r, color) = i switch { 0 => (150f, Tint.Hex("8a4446")), 1 => (112f, Palette.Gold), _ => (74f, Tint.Hex("fbe3b0")) };
            rig.Part("rose" + i, p =>
            {
                using var star = Shapes.Star(0, 0, r, r * .82f, 16);
                p.Cut(star, new Sheet(color) { Height = .8f });
            }, rest: [0, 0, 0, 0, 0], rim: true);
        }
        rig.Part("spark", p =>
        {
            using var spark = Shapes.Spark(0, 0, 62);
            p.Cut(spark, new Sheet(ivory) { Height = .6f, Grain = .3f });
        }, rest: [0, 0, 0, 0, 0]);
        Strikes.Scraps(rig, gold, 6);
        rig.Clip($"[on .9]");
        // Early, so that the targets are visible while the stage is still dark.
        rig.Clip($"event .15:hit");
        for (var i = 0; i < 3; i++)
        {
            // Roses open from the largest to the smallest and close in reverse: rose 0 lasts from
            // 0 to .64, rose 2 from .04 to .60. So a smaller rose is gone before the larger one
            // behind it.
            var at = .02f * i;
            rig.Clip($"rose{i}.size 0:0 {at}:0 {at + .12f}:1b .4:1 {.64f - at}:0i .9:0");
            rig.Clip($"rose{i}.r 0:0 .9:{(i % 2 == 0 ? 70 : -70)}l");
        }
        rig.Clip($"spark.size 0:0 .03:0 .16:1.2b .46:0i .9:0");
        RingClip(rig, "ring", .12f, 0, .9f);
        Strikes.Throw(rig, 6, .14f, .8f, 220);
        rig.Save(archive, "skill_on");
    }

    /// <summary>Adds a ring on the floor round the feet.</summary>
    static void Ring(EffectRig rig, string name, SKColor color, SKColor line) => rig.Part(name, p =>
    {
        using var outer = Shapes.Oval(0, 0, 150, 46);
        using var inner = Shapes.Oval(0, 0, 128, 35);
        using var ring = outer.Without(inner);
        p.Cut(ring, new Sheet(color) { Height = .4f, Grain = .4f });
        // The line runs along the middle of the band: 139 is halfway between 128 and 150, and 40.5
        // halfway between 35 and 46.
        using var middle = Shapes.Oval(0, 0, 139, 40.5f);
        p.Line(middle, line, 2.4f);
    }, rest: [0, 0, 0, 0, 0]);

    /// <summary>
    /// Animates a ring that Ring has added under the same name. The last moving key lies at {at} +
    /// .5, so length must be greater than that; Cast, with .12 and .9, ends its movement at .62.
    /// </summary>
    static void RingClip(EffectRig rig, string name, float at, float y = 118, float length = 1, float size = 1)
    {
        rig.Clip($"{name}.y 0:{y} {length}:{y}");
        // The width keeps growing while the height drops to 0, so the ring thins out into a line
        // as it spreads. At size .62 the width goes through .62, about .73 and about .81.
        rig.Clip($"{name}.sx 0:0 {at}:0 {at + .24f}:{size}o {at + .42f}:{1.18f * size} {length}:{1.3f * size}");
        rig.Clip($"{name}.sy 0:0 {at}:0 {at + .24f}:{size}o {at + .34f}:{size} {at + .5f}:0i {length}:0");
    }

    /// <summary>
    /// Rounds to at most three decimals and drops trailing zeros, which keeps the sampled keys
    /// short: .25 stays as it is and 1 has no decimals.
    /// </summary>
    static string Format(float value) => value.ToString("0.###");
}
