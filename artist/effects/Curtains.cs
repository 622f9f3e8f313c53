using Engine;
using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The curtains between two scenes: "close" ends with closed curtains, "open" with an empty picture.</summary>
static class Curtains
{
    const float Side = 1010, Scale = .75f;

    public static readonly SKColor Wine = Tint.Hex("8a343c");

    public static void Save(DrawnArchive archive)
    {
        Curtain(archive, "curtain", false);
        Curtain(archive, "curtain_ranking", true);
    }

    static void Curtain(DrawnArchive archive, string name, bool ranking)
    {
        using var rig = new EffectRig(2120, Scale);
        Hang(rig, ranking ? Tint.Hex("474c88") : Wine);
        rig.Part("border", paper => paper.At(-960, -540, () => Theatre.Swags(paper, 130)), 0, -540, rest: [0, 0, -200, 1, 1]);
        if (ranking) rig.Part("crest", Crest, rest: [0, 0, 0, 0, 0], rim: true);

        rig.Clip($"[close .75]");
        foreach (var half in "LR")
            for (var i = 0; i < 3; i++)
            {
                var late = .05f * i;
                rig.Clip($"{half}{heights[i]}.sx 0:0 {.06f + late}:0 {.46f + late}:1.03i {.54f + late}:.985 {.63f + late}:1 .75:1");
            }
        rig.Clip($"border.y 0:-200 .3:-200 .54:0b .75:0");
        rig.Clip($"crest.size 0:0 .5:0 .7:1b .75:1");

        rig.Clip($"[hang 3.2 loop]");
        Breathe(rig, 0, 3.2f);
        rig.Clip($"border.y 0:0 3.2:0");
        rig.Clip($"crest.size 0:1 1.6:1.03 3.2:1");

        rig.Clip($"[open .75]");
        Open(rig, .05f, .75f);
        rig.Clip($"border.y 0:0 .08:0 .4:-200i .75:-200");
        rig.Clip($"crest.sx 0:1 .2:0i .75:0");
        rig.Clip($"crest.sy 0:1 .2:.6i .75:0");
        rig.Save(archive, name);
    }

    static readonly string[] heights = ["rail", "middle", "hem"];

    /// <summary>Adds both halves, each fixed at its side. They are open until a clip closes them.</summary>
    public static void Hang(EffectRig rig, SKColor color)
    {
        float[] at = [-560, 0, 560];
        foreach (var (half, side) in new[] { ("L", -1), ("R", 1) })
        {
            rig.Bone(half, side * Side, 0, rest: [0, 0, 0, 1, 1]);
            for (var i = 0; i < 3; i++) rig.Bone(half + heights[i], side * Side, at[i], half, [0, 0, 0, 0, 1]);
        }

        RigStrip Strip(string half, int side) => new()
        {
            Line = [.. heights.Select((bone, i) => new RigPoint(half + bone, side * Side, at[i]))], Columns = 14, Rows = 9,
        };
        var left = rig.Slot("left", "L", paper => Half(paper, color), strip: Strip("L", -1));
        // The right half reuses the same picture, from the middle to the side.
        rig.SharedSlot("right", "R", left, Side - 50, 0, Strip("R", 1));
    }

    /// <summary>Moves the closed curtain as if somebody walked past behind it: the folds widen and close, last and most at the hem.</summary>
    public static void Breathe(EffectRig rig, float from, float to)
    {
        foreach (var half in "LR")
            for (var i = 0; i < 3; i++)
            {
                // Only the width changes: rotating would raise one half's hem above the other's.
                float late = .14f * i + (half == 'R' ? .16f : 0), far = .014f * i, u = (to - from - late) / 4;
                rig.Clip($"{half}{heights[i]}.sx 0:1 {from + late}:1 {from + late + u}:{1 + far} {from + late + u * 2}:{1 - far * .3f} {from + late + u * 3}:{1 - far} {to}:1");
            }
    }

    /// <summary>Opens the curtains from a given moment, first at the rail, last at the hem.</summary>
    public static void Open(EffectRig rig, float from, float length, float seconds = .55f)
    {
        foreach (var half in "LR")
            for (var i = 0; i < 3; i++)
            {
                var late = .05f * i;
                rig.Clip($"{half}{heights[i]}.sx 0:1 {from + late}:1 {from + late + seconds}:0i {length}:0");
            }
    }

    /// <summary>Draws a half from beyond the left side to a little beyond the middle.</summary>
    static void Half(Paper paper, SKColor color) => Theatre.Drape(paper, new(-Side - 20, -560, 50, 560), 8, color, 60, 3);

    /// <summary>Draws the closed curtain on a picture of the stage.</summary>
    public static void Shut(Paper paper, SKColor color)
    {
        paper.At(960, 540, () => Half(paper, color));
        paper.At(960 + Side - 50, 540, () => Half(paper, color));
        Theatre.Swags(paper, 130);
    }

    /// <summary>The emblem on the curtain of ranked fights.</summary>
    static void Crest(Paper paper)
    {
        (float R, SKColor Color)[] sheets = [(210, Palette.Gold), (176, Tint.Hex("8a2f35")), (140, Palette.LightGold), (112, Tint.Hex("6d2630"))];
        for (var i = 0; i < sheets.Length; i++)
        {
            using var star = Shapes.Star(0, 0, sheets[i].R, sheets[i].R * .88f, 18, i * 10);
            paper.Cut(star, new Sheet(sheets[i].Color) { Height = 1.4f });
        }
        Icons.Draw(paper, "crown", -82, -84, 164, new(Tint.Hex("fbe3b0"), Palette.LightGold, Tint.Hex("6d2630")), 1);
    }
}
