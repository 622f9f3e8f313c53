using Engine;

namespace MirelQuorin.Tests.Rigs;

/// <summary>A doll of plain rectangles with the bones of the paper figures: arms, legs that stand, a skirt, a plait.</summary>
static class TestRig
{
    public static RigData Doll()
    {
        var rig = new RigData { Scale = 1 };
        RigBone Bone(string name, string? parent, float x, float y, float[]? rest = null, string? turn = null, RigSpring? spring = null)
        {
            var bone = new RigBone(name, parent, x, y) { Rest = rest ?? [0, 0, 0, 1, 1], Turn = turn, Spring = spring };
            rig.Bones.Add(bone);
            return bone;
        }
        Bone("root", null, 485, 950);
        Bone("hip", "root", 490, 668);
        Bone("body", "hip", 490, 668);
        Bone("head", "body", 492, 412, [3, 0, 0, 1, 1]);
        Bone("tail1", "head", 560, 330, spring: new(560, 450, 1.5f, .3f, .5f, 26));
        Bone("tail2", "tail1", 560, 430, spring: new(560, 560, 1.9f, .25f, .15f, 28));
        Bone("W1", "body", 440, 454, [62, 0, 0, 1, 1]);
        Bone("W2", "W1", 440, 536, [128, 0, 0, 1, 1], "body");
        Bone("P", "W2", 440, 626, [-14, 0, 0, 1, 1], "body");
        Bone("S1", "body", 546, 456, [-30, 0, 0, 1, 1]);
        Bone("S2", "S1", 546, 538, [44, 0, 0, 1, 1], "body");
        Bone("footB", "root", 466, 906, [0, -24, -6, 1, 1]);
        Bone("footF", "root", 513, 908, [0, 19, -1, 1, 1]);
        Bone("thighB", "hip", 466, 670);
        Bone("shinB", "thighB", 466, 788);
        Bone("thighF", "hip", 513, 672);
        Bone("shinF", "thighF", 513, 790);
        Bone("skirt1", "body", 490, 690, spring: new(490, 780, 2.2f, .32f, .45f, 20));
        Bone("skirt2", "skirt1", 490, 760, spring: new(490, 850, 2.75f, .27f, .13f, 22));
        rig.Legs.Add(new("thighB", "shinB", "footB"));
        rig.Legs.Add(new("thighF", "shinF", "footF"));
        return rig;
    }
}
