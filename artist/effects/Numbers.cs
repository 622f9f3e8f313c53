/*
 * Builds four rigs of signs for fighters: damage numbers, changes of values, a row of ailments and
 * circling shields. Each method adds bones and slots, then writes clips that move and tint them.
 * Digits, words and ailments are not chosen by these clips but by slot and picture name from
 * outside, so a renamed slot or picture is no longer found. Where several places show the same
 * pictures, one slot holds them and shared slots reuse them, shifted to their own place. Word and
 * Digits do the lettering, and the calls in Save do not depend on one another.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Numbers and signs above the heads of fighters. The game fills the numbered slots.</summary>
static class Numbers
{
    static readonly SKColor ivory = Tint.Hex("fff6e6"), rim = Tint.Hex("8f2b33"), cream = Tint.Hex("fdf4e4"), night = Tint.Hex("2d1d30");

    // What buffs 3001 to 3033 and debuffs 4001 to 4033 change. Both use the same texts. There are numbers for 13 resistances.
    static readonly string[] subjects =
    [
        "ATK", "DEF", "SKT", "AGI", "回避", "会心率", "会心威力", "ガード率", "ガード威力", "赤の力", "青の力", "緑の力", "攻撃の盾", "スキルの盾", "守りの盾",
        "状態の盾", .. Stat.Resistances.Select(stat => stat.Label).Concat(Enumerable.Repeat("", 13)).Take(13), "回復", "", "与ダメージ", "軽減",
    ];

    public static void Save(DrawnArchive archive)
    {
        Damage(archive);
        Changes(archive);
        Ailments(archive);
        Barriers(archive);
    }

    /// <summary>Draws a word with a dark rim, centred on x.</summary>
    public static void Word(Paper paper, string text, float x, float y, float size, SKColor color, SKColor rim, float width, string weight = "Black")
    {
        using var letters = Letters.Outline(text, size, weight, 1);
        var bounds = letters.Bounds;
        // This shift and the next add up to .36 of the size below y, about 33 for size 92, so that
        // the letters stand round y instead of on it.
        using var placed = letters.Placed(x - bounds.MidX, y - size * .36f);
        using var down = placed.Placed(0, size * .72f);
        // Half of a stroke falls inside the outline, where the fill then covers it, so twice the
        // width leaves a rim of the wanted width. In the other order the stroke would eat into the
        // letters.
        paper.Line(down, rim, 2 * width);
        paper.Flat(down, color);
    }

    static IEnumerable<(string, Action<Paper>)> Digits(float x, float y, float size, SKColor color, SKColor edge, float width) =>
        Enumerable.Range(0, 10).Select(digit => (digit.ToString(), (Action<Paper>)(paper =>
            Word(paper, digit.ToString(), x, y, size, color, edge, width))));

    static void Damage(DrawnArchive archive)
    {
        const float step = 56;
        using var rig = new EffectRig(700);
        rig.Bone("all");
        (string Clip, string Word, string Color)[] words =
            [("critical", "会心", "ffd98a"), ("guard", "ガード", "bcd4f0"), ("weak", "弱点", "ffc46a"), ("resist", "耐性", "cfc3cc"),
                ("miss", "ミス", "e6dfe8"), ("poison", "毒", "d3a8f2"), ("mirror", "反射", "a9ece4")];
        // The word is centred above its number: the game chooses the slot by the number of digits.
        var label = rig.Choice("word_1", "all", words.Select(word =>
            (word.Clip, (Action<Paper>)(paper => Word(paper, word.Word, 0, word.Clip == "miss" ? 0 : -78,
                word.Clip == "miss" ? 56 : 44, Tint.Hex(word.Color), night, 6)))));
        // word_i belongs to a number of i digits and is moved to its middle: three digits stand at
        // 0, 56 and 112, so word_3 is shifted by 2 * 28 = 56.
        for (var i = 2; i <= 7; i++) rig.SharedSlot($"word_{i}", "all", label, (i - 1) * step / 2);
        rig.Choice("sign", "all", [("plus", paper => Word(paper, "+", -54, 0, 92, ivory, rim, 8))]);
        for (var i = 1; i <= 7; i++) rig.Bone("d" + i, (i - 1) * step, 0, "all");
        var first = rig.Choice("1", "d1", Digits(0, 0, 92, ivory, rim, 8));
        // The pictures were drawn for the first place, so the shift has to equal the distance
        // between the bones, or a digit would stand away from its pivot.
        for (var i = 2; i <= 7; i++) rig.SharedSlot(i.ToString(), "d" + i, first, (i - 1) * step);

        foreach (var clip in new[] { "normal", "critical", "guard", "weak", "resist", "miss", "heal" })
        {
            var (size, color) = clip switch
            {
                "critical" => (1.17f, "1 1 .8"),
                "guard" => (.74f, ".82 .9 1"),
                "resist" => (.74f, ".86 .82 .86"),
                "heal" => (.66f, ".76 .98 .7"),
                _ => (.88f, "1 1 1"),
            };
            rig.Clip($"[{clip} .85]");
            // The number starts 1.4 times too large and settles within .1; a critical one goes
            // from 1.638 to 1.17.
            rig.Clip($"all.size 0:{size * 1.4f} .1:{size}o .85:{size}");
            rig.Clip($"all.y 0:0 .55:0 .85:-40i");
            var tones = color.Split(' ');
            if (clip == "heal")
            {
                rig.Clip($"sign.pic 0:plus");
                rig.Clip($"sign.a 0:1 .6:1 .85:0");
                rig.Clip($"sign.cr 0:{tones[0]}");
                rig.Clip($"sign.cg 0:{tones[1]}");
                rig.Clip($"sign.cb 0:{tones[2]}");
            }
            // The seven places get keys whatever the length of the number, and a place that nobody
            // fills stays empty. Place 1 falls from .02 to .1 and place 7 from .14 to .22, so the
            // digits have landed well before the fade starts at .6.
            for (var i = 1; i <= 7; i++)
            {
                rig.Clip($"word_{i}.a 0:1 .6:1 .85:0");
                // The digits drop one after the other.
                rig.Clip($"d{i}.y 0:-18 {.02f * i}:-18 {.08f + .02f * i}:0i .85:0");
                // A miss has no number.
                if (clip == "miss") rig.Clip($"{i}.a 0:0");
                else rig.Clip($"{i}.a 0:1 .6:1 .85:0");
                rig.Clip($"{i}.cr 0:{tones[0]}");
                rig.Clip($"{i}.cg 0:{tones[1]}");
                rig.Clip($"{i}.cb 0:{tones[2]}");
            }
        }
        rig.Save(archive, "damage");
    }

    /// <summary>Saves "buff" and "debuff": what changes, by how much, and an arrow up or down. The clip "alone" centres a change without a number.</summary>
    static void Changes(DrawnArchive archive)
    {
        const float aside = 46;
        using var rig = new EffectRig(420);
        rig.Bone("all");
        rig.Slot("plate", "all", paper =>
        {
            using var plate = Shapes.Ticket(-120, -24, 240, 48, 9);
            paper.Cut(plate, new Sheet(Tint.Hex("382a33")) { Height = .6f });
        });
        rig.Bone("words", 0, 0, "all");
        rig.Clip($"[alone 1 loop]");
        // Two equal keys hold the shift for the whole loop. The text of 6011 is centred on -46, so
        // adding 46 brings it to 0.
        rig.Clip($"words.x 0:{aside} 1:{aside}");
        for (var i = 0; i < 2; i++)
        {
            var up = i == 0;
            var name = up ? "up" : "down";
            for (var k = 2; k <= 3; k++)
            {
                // The full arrow stands at -104 and the smaller one at -84. Both directions use
                // the same places, and each clip below hides the pair that it does not need.
                var x = -104 + (k - 2) * 20f;
                rig.Bone($"{name}{k}", x, 0, "words");
                rig.Slot($"arrow_{name}_{k}", $"{name}{k}", paper =>
                {
                    using var icon = Shapes.Svg("M0 -17 L14 0 H6 V16 H-6 V0 H-14 Z");
                    using var arrow = icon.Placed(x, 0, k == 2 ? 1 : .74f, up ? 0 : 180);
                    paper.Cut(arrow, new Sheet(Tint.Hex(up ? "f0b45c" : "8a78c8")) { Height = .3f, Grain = .3f, EdgeWidth = 1 });
                });
            }
        }
        // The number is taken before blanks are dropped, so a gap does not shift the names: "DEF",
        // second in the list, is "002", matching 3002 and 4002. Texts of more than three
        // characters start further left, and those of more than four are also smaller, which
        // leaves room for the number.
        rig.Choice("coment", "words", subjects.Select((text, i) => (Name: (i + 1).ToString("000"), Text: text)).Where(one => one.Text != "")
            .Select(one => (one.Name, (Action<Paper>)(paper => Letters.Write(paper.Canvas, one.Text, one.Text.Length > 3 ? -74 : -66, 9,
                one.Text.Length > 4 ? 19 : 24, cream, "ExtraBold"))))
            // Centred, since no arrow stands before it.
            .Append(("6011", paper => Letters.Write(paper.Canvas, "かばう", -aside, 9, 24, cream, "ExtraBold", .5f))));
        (string, Action<Paper>)[] signs = [("plus", paper => Word(paper, "+", 34, 0, 27, cream, night, 0)),
            ("minus", paper => Word(paper, "-", 34, 0, 27, cream, night, 0))];
        var digit = rig.Choice("4", "all", Digits(34, 0, 27, cream, night, 0).Concat(signs));
        // Places count from the right: 4 stands at 34, 3 at 51, 2 at 68 and 1 at 85, next to the
        // percent sign. They share the plus and minus too, so a sign can stand directly before a
        // short number: -25 takes 3, 2 and 1.
        for (var i = 3; i >= 1; i--) rig.SharedSlot(i.ToString(), "all", digit, (4 - i) * 17);
        rig.Choice("percent", "all", [("percent", paper => Word(paper, "%", 105, 0, 21, cream, night, 0))]);

        // The direction is a sign for y, which grows downward: a buff comes from 26 below and
        // leaves 34 above, a debuff the other way round.
        foreach (var (clip, shown, hidden, direction) in new[] { ("buff", "up", "down", -1), ("debuff", "down", "up", 1) })
        {
            rig.Clip($"[{clip} 1]");
            rig.Clip($"all.y 0:{-direction * 26} .18:0o .74:0 1:{direction * 34}i");
            rig.Clip($"all.sx 0:.6 .16:1b .84:1 1:0i");
            for (var k = 2; k <= 3; k++)
            {
                rig.Clip($"{shown}{k}.y 0:0 .3:{direction * 7} .5:0 .7:{direction * 7} .9:0");
                rig.Clip($"arrow_{hidden}_{k}.a 0:0");
            }
        }
        rig.Save(archive, "change");
    }

    /// <summary>Saves a row of ailment signs that starts at 0,0. Each place can show every sign.</summary>
    static void Ailments(DrawnArchive archive)
    {
        const float step = 42;
        using var rig = new EffectRig(400);
        rig.Bone("b0");
        // The first place is made outside the loop because its slot holds the pictures that the
        // others share; an empty list of ailments fails here.
        var first = rig.Choice($"{(int)Ailment.All[0].Type}", "b0", Ailment.All.Select(ailment =>
            ($"img/{(int)ailment.Type}", (Action<Paper>)(paper => Sprites.Ailing(paper, 0, 0, 19, ailment.Icon)))));
        for (var i = 1; i < Ailment.All.Count; i++)
        {
            rig.Bone("b" + i, i * step, 0);
            rig.SharedSlot($"{(int)Ailment.All[i].Type}", "b" + i, first, i * step);
        }
        rig.Clip($"[abnormality 1.6 loop]");
        for (var i = 0; i < Ailment.All.Count; i++)
        {
            // The delay repeats after five places and is .48 at most, so the last moving key is at
            // 1.28, before the loop closes at 1.6.
            var late = i % 5 * .12f;
            rig.Clip($"b{i}.y 0:0 {.4f + late}:-4 {.8f + late}:0 1.6:0");
        }
        rig.Save(archive, "ailments");
    }

    /// <summary>Saves a shield that circles the protected figure, with the number of blows that it still blocks.</summary>
    static void Barriers(DrawnArchive archive)
    {
        (string Clip, string Color, string Sign)[] kinds =
            [("3013", "c8564a", "weapon"), ("3014", "4a78c4", "burst"), ("3015", "d9a03f", "star"), ("3016", "5b9b63", "heart"),
                ("6011", "8d8fa6", "guard")];
        using var rig = new EffectRig(520);
        rig.Bone("ring", 0, -125);
        for (var i = 0; i < 6; i++) rig.Bone("r" + i, 0, -125);
        var sheet = rig.Choice("0", "r0", kinds.Select(kind => (kind.Clip, (Action<Paper>)(paper =>
        {
            using var leaf = Shapes.Svg("M0 -168 L22 -157 V-132 Q20 -110 0 -98 Q-20 -110 -22 -132 V-157 Z");
            using var shield = leaf.Placed(0, 0);
            var color = Tint.Hex(kind.Color);
            paper.Cut(shield, new Sheet(color) { Height = .5f, Grain = .3f, EdgeWidth = 1.4f });
            Icons.Flat(paper, kind.Sign, -13, -147, 26, color.Lighter(.7f));
        }))));
        for (var i = 1; i < 6; i++) rig.SharedSlot("s" + i, "r" + i, sheet);
        rig.Bone("number", 74, -206);
        rig.Slot("disc", "number", paper =>
        {
            using var disc = Shapes.Disc(74, -206, 21);
            paper.Cut(disc, new Sheet(cream) { Height = .6f, Grain = .3f });
        });
        rig.Choice("count", "number", Digits(74, -206, 30, Palette.Ink, cream, 0));
        foreach (var (clip, _, _) in kinds)
        {
            rig.Clip($"[{clip} 1.8 loop]");
            for (var i = 0; i < 6; i++)
            {
                // The sheets circle the body and turn their edge to the viewer at both sides.
                string x = "", wide = "";
                // Thirteen keys make one full turn, and the last equals the first, so the loop
                // closes without a jump. The sine gives x and the cosine the width, cut off at 0
                // while a sheet is behind the body: sheet 1 starts at 60 degrees with x 79.7 and
                // width .5, and at 120 degrees its width is 0.
                for (var k = 0; k <= 12; k++)
                {
                    var angle = (i / 6f + k / 12f) * MathF.Tau;
                    var time = MathF.Round(1.8f * k / 12, 3);
                    // Rounding is done here because Clip rounds only float arguments and gets
                    // these numbers inside a string; a sine close to 0 would otherwise be printed
                    // with an exponent.
                    x += $" {time}:{MathF.Round(MathF.Sin(angle) * 92, 1)}";
                    wide += $" {time}:{MathF.Round(MathF.Max(0, MathF.Cos(angle)), 2)}";
                }
                rig.Clip($"r{i}.x{x}");
                rig.Clip($"r{i}.sx{wide}");
                rig.Clip($"{(i == 0 ? "0" : "s" + i)}.pic 0:{clip}");
            }
            rig.Clip($"number.y 0:0 .9:-5 1.8:0");
        }
        rig.Save(archive, "barrier");
    }
}
