/*
 * Builds one rig with a mirrored figure and three rows of label, plus and number, then gives it
 * two entrance clips. Bones come first, then the slots that hang on them, then the clips that move
 * them, and Save writes it all at the end. Drawings are made once, for the first row, and later
 * rows refer to them through shared slots. Word supplies the painters for the text.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The rig that shows after a fight what a character has gained: the figure at the left, three rows at the right. The game fills the
/// rows: each has a label, a plus, two digits, a point and a last digit.
/// </summary>
static class Growth
{
    static readonly (string Name, string Word)[] labels =
    [
        ("fon_hp", "HP"), ("fon_atk", "ATK"), ("fon_def", "DEF"), ("fon_reg", "SKT"), ("fon_agi", "AGI"), ("fon_avo", "回避"),
        ("fon_cri_p", "会心率"), ("fon_cri", "会心威力"), ("fon_gd_p", "ガード率"), ("fon_gd", "ガード威力"),
    ];

    static readonly SKColor more = Tint.Hex("a4f2e8");

    public static void Save(DrawnArchive archive, string name, Doll doll)
    {
        using var rig = new EffectRig(1240, .8f);
        rig.Part("figure", paper =>
        {
            // Read these from the last to the first: the doll's middle at floor level goes to the
            // origin, is mirrored there, and then moves down by 430. Another order would mirror it
            // about the wrong axis.
            paper.Canvas.Translate(0, 430);
            paper.Canvas.Scale(-1, 1);
            paper.Canvas.Translate(-Doll.MiddleX, -Doll.Floor);
            doll.DrawClipEnd("victory", paper);
        }, 0, 430, rest: [0, -430, 0, 1, 1], rim: true);
        rig.Bone("panel", rest: [0, 370, 0, 1, 1]);
        var row = default(Engine.RigSlot);
        for (var i = 1; i <= 3; i++)
        {
            var bone = "row" + i;
            // The rows stand 156 apart round the panel's middle: -156, 0 and 156.
            rig.Bone(bone, 0, 0, "panel", [0, 0, (i - 2) * 156, 1, 1]);
            if (row == null)
                row = rig.Slot(bone, bone, paper =>
                {
                    paper.Cut(Shapes.Ticket(-350, -62, 700, 124, 16), new Sheet(Tint.Hex("4a3844"), Tint.Hex("382a33")) { Height = 1.4f });
                    paper.Line(Shapes.Ticket(-341, -53, 682, 106, 14), Palette.Gold.Fade(.6f), 1.8f);
                });
            else rig.SharedSlot(bone, bone, row);
        }
        // Null means that nothing is drawn yet. The first row fills these, and the later rows pass
        // them to Twin.
        Engine.RigSlot? words = null, plus = null, digits = null, dot = null;
        for (var i = 1; i <= 3; i++)
        {
            var bone = "row" + i;
            words = words == null ? rig.Choice("fon_1", bone, labels.Select(label =>
                Word(label.Name, label.Word, -306, 60, Palette.Ivory, 0))) : Twin("fon_", words, 0);
            plus = plus == null ? rig.Choice("plus_1", bone, [Word("plus", "+", 66, 60, more, .5f)]) : Twin("plus_", plus, 0);
            // Must be read before the next statement fills digits, or the first row would add its
            // slot "10_1" twice.
            var first = digits == null;
            digits ??= rig.Choice("10_1", bone, Enumerable.Range(0, 10).Select(digit =>
                Word($"{digit}", $"{digit}", 130, 84, more, .5f)));
            if (!first) Twin("10_", digits, 0);
            // The offsets count from the tens digit at 130, so the second digit stands at 185 and
            // the last at 252, with the point at 218 between them.
            Twin("1_", digits, 55);
            dot = dot == null ? rig.Choice("dot_1", bone, [Word("dot", ".", 218, 84, more, .5f)]) : Twin("dot_", dot, 0);
            Twin("E_", digits, 122);

            // Adds this row's slot and hands back the slot it was given, so the variable keeps
            // pointing to the first row's drawing.
            Engine.RigSlot Twin(string slot, Engine.RigSlot like, float x)
            {
                rig.SharedSlot(slot + i, bone, like, x);
                return like;
            }
        }
        for (var clip = 1; clip <= 2; clip++)
        {
            rig.Clip($"[statusup_{clip} 1.2]");
            // The first character rises, all later ones come in from the side.
            if (clip == 1) rig.Clip($"figure.y 0:80 .3:0o 1.2:0");
            // In the first clip both ends are -430, so x holds still while y and sx move. In the
            // second the figure slides in from -1400.
            rig.Clip($"figure.x 0:{(clip == 1 ? -430f : -1400f)} .34:-430o 1.2:-430");
            rig.Clip($"figure.sx 0:{(clip == 1 ? 0f : 1f)} .26:1o 1.2:1");
            for (var i = 1; i <= 3; i++)
            {
                // The rows open one after another, at .33, .42 and .51, and each takes .2.
                var on = .24f + .09f * i;
                rig.Clip($"row{i}.sx 0:0 {on}:0 {on + .2f}:1b 1.2:1");
                rig.Clip($"row{i}.x 0:120 {on}:120 {on + .2f}:0o 1.2:0");
            }
        }
        rig.Save(archive, name);
    }

    static (string, Action<Paper>) Word(string name, string text, float x, float size, SKColor color, float align) => (name, paper =>
    {
        // Optically centred, and narrowed if it would touch the plus.
        var width = Letters.Width(text, size, "ExtraBold");
        paper.Canvas.Save();
        paper.Canvas.Translate(x, .36f * size);
        // Scaling after the translation keeps the word's start at x. A label 440 wide shrinks to
        // three quarters and ends at -306 + 330 = 24, short of the plus at 66.
        if (align == 0 && width > 330) paper.Canvas.Scale(330 / width, 1);
        Letters.Write(paper.Canvas, text, 0, 0, size, color, "ExtraBold", align);
        paper.Canvas.Restore();
    }
    );
}
