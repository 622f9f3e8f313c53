using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>05 ポコト, the little drummer.</summary>
static class Pokoto
{
    static readonly SKColor hair = Tint.Hex("80522f"), skin = Tint.Hex("fbdcc2"), mustard = Tint.Hex("dba92f"), navy = Tint.Hex("2c4577"), red = Tint.Hex("cb343c"),
        white = Tint.Hex("f5efe4"), gold = Tint.Hex("eab948"), wood = Tint.Hex("ecd3a0");

    public static Doll Green()
    {
        var doll = New(
            new Arm { Sleeve = mustard, Cuff = navy, Hand = Hand.Fist, Length = .91f, Thing = Stick },
            new Arm { Sleeve = mustard, Cuff = navy, Hand = Hand.Fist, Length = .91f, Thing = Stick },
            new Pose { Head = 1, Far = (84, 152), Near = (-22, 62), FarThing = -36, NearThing = -110, FarFoot = (-24, -6), NearFoot = (20, -1) });
        Head(doll);
        doll.Torso(mustard, paper =>
        {
            paper.Sheet(Shapes.Closed("^474,440 ^512,440 ^508,598 ^476,598"), white, null, .3f);
            foreach (var y in new[] { 528, 552 }) paper.Flat(Shapes.Box(474, y, 40, 6), navy);
            paper.Buttons(gold, 5.5f, (470, 496), (470, 524), (470, 550), (517, 498), (517, 526));
        });
        doll.Add(Layer.Skirt, paper =>
        {
            var shorts = Shapes.Closed("^442,650 ^540,650 556,710 ^572,766 532,774 ^498,764 ^494,740 ^488,740 ^486,764 450,772 ^412,762 426,706");
            paper.Sheet(shorts, navy, () => paper.Hem(shorts, gold, 8));
            paper.Sheet(Shapes.Closed("^450,562 ^536,562 560,610 ^566,636 ^430,640 438,600"), mustard, null, .6f);
        }, Swing.Trousers);
        doll.Add(Layer.Belt, paper => paper.Sheet(Shapes.Tube([(462, 462, 17), (510, 540, 17), (556, 618, 17)]), white, null, .6f));
        doll.Add(Layer.Belt, Drum);
        doll.Kerchief(red);
        doll.Add(Layer.Collar, paper =>
        {
            foreach (var (x, turn) in new[] { (446f, -14f), (546f, 10f) })
                paper.At(x, 452, () =>
                {
                    for (var i = -3; i <= 3; i++) paper.Bit(Shapes.Box(i * 8 - 3.6f, 4, 7.2f, 22, 3), wood, .3f);
                    paper.Sheet(Shapes.Oval(0, 0, 31, 13), navy, null, .5f);
                }, turn);
        });
        return doll;
    }

    static Doll New(Arm far, Arm near, Pose pose) => new()
    {
        Size = .888f, EyeLine = 386, ClipsOfItsOwn = ["shorter arms"],
        Face = new Face { Skin = skin, Iris = Tint.Hex("3a6a9c"), Brow = hair.Darker(.25f), Lashes = false, Rest = new(EyeShape.Open, 1.04f, 3, 0, Mouth.Happy, .75f) },
        Far = far, Near = near, Pose = pose,
        Leg = new Leg { Cloth = white, Boot = navy, Cuff = gold, CuffLength = 15, BootTop = 152, Top = 56, Ankle = 46 },
    };

    static void Head(Doll doll, bool cap = true)
    {
        doll.Add(Layer.HairBack, paper => paper.Locks(hair, """
            -.04 34 92,0 124,40 138,80
            .02 36 84,20 102,60 100,104
            -.06 34 60,40 66,70 56,92
            """, .5f, true), Swing.Ponytail with { Limit = 12, Hertz = 2.6f });
        doll.Add(Layer.HairBack, paper => paper.Nape(hair, true));
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, 6, 14);
            paper.Fringe(hair, """
                .02 46 18,-168 96,-134 126,-64 124,-10 108,30
                .03 46 10,-170 -64,-140 -100,-80 -112,-14
                -.03 42 10,-170 -52,-136 -80,-76 -86,16
                -.02 40 18,-168 66,-130 88,-80 86,-44 78,-18
                .03 40 10,-168 -34,-130 -58,-84 -58,-26
                -.04 38 16,-168 44,-126 58,-80 52,-32
                -.05 36 10,-168 -10,-126 -26,-80 -22,-34
                .03 38 14,-168 22,-120 18,-74 12,-24
                """);
            paper.Shine(hair);
        });
        if (!cap) return;
        doll.Add(Layer.Hat, paper =>
        {
            paper.At(30, -196, () =>
            {
                paper.Sheet(Shapes.Closed("^0,-16 -22,-40 -32,-66 -22,-92 0,-99 24,-90 32,-64 20,-38"), white, null, .5f);
                paper.Sheet(Shapes.Closed("^0,-20 -12,-36 -16,-52 0,-66 16,-52 12,-36"), red, null, .4f);
            });
        }, Swing.Stiff(514, 216, 514, 120, 2.6f, .22f, 0, 26));
        doll.Add(Layer.Hat, paper =>
        {
            var crown = Shapes.Closed("^-74,-210 20,-222 ^118,-206 ^108,-110 20,-134 ^-70,-112");
            paper.Sheet(crown, navy, () => paper.Line(Shapes.Open("-76,-142 20,-160 120,-130"), gold, 7, false), .7f);
            paper.Sheet(Shapes.Closed("-78,-212 -70,-226 20,-230 112,-208 126,-196 122,-180 108,-188 20,-206 -66,-196 -78,-198"), gold, null, .7f, .06f);
            paper.Sheet(Shapes.Closed("-86,-98 -70,-128 20,-134 100,-114 116,-92 108,-86 60,-102 0,-108 -50,-98 -76,-90"), black, null, .9f);
            paper.Sheet(Shapes.Star(8, -172, 28, 21, 8, 0), Tint.Hex("eec27f"), null, .5f);
            paper.Bit(Shapes.Star(8, -172, 15, 6.5f, 5, 0), red, .3f);
        });
    }

    static readonly SKColor black = Tint.Hex("2d2438");

    static void Stick(Paper paper)
    {
        paper.Sheet(Shapes.Tube([(0, 22, 7), (0, -78, 6)], true), wood.Darker(.08f), null, .3f);
        paper.Sheet(Shapes.Oval(0, -84, 8.5f, 12), wood, null, .4f);
    }

    static void Drum(Paper paper)
    {
        var body = Shapes.Closed("^354,646 464,672 ^572,646 ^570,706 540,728 464,742 390,728 ^356,706");
        paper.Sheet(body, red, () =>
        {
            for (var i = 0; i < 8; i++)
            {
                float x = 362 + i * 26;
                paper.Line(Shapes.Open($"^{x},650 ^{x + 13},738"), white, 4);
                paper.Line(Shapes.Open($"^{x + 26},650 ^{x + 13},738"), white, 4);
            }
        }, .9f);
        paper.Sheet(Shapes.Closed("^356,692 ^360,702 464,728 ^568,702 ^572,692 ^572,706 464,740 ^356,706"), gold, null, .5f);
        paper.Sheet(Shapes.Oval(464, 632, 110, 25), gold, null, .8f);
        paper.Sheet(Shapes.Oval(464, 629, 101, 20), white, null, .2f, .06f);
    }
}
