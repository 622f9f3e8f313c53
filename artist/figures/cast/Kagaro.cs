using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>02 カガロ, who carries the light.</summary>
static class Kagaro
{
    static readonly SKColor hair = Tint.Hex("26444e"), skin = Tint.Hex("f8d6ba"), teal = Tint.Hex("334a56"), amber = Tint.Hex("d98a2b"),
        gold = Tint.Hex("e0aa4e"), brown = Tint.Hex("6b4232"), boots = Tint.Hex("4b2d2b");

    public static Doll Blue()
    {
        var doll = New(
            new Arm { Sleeve = teal, Cuff = gold, Hand = Hand.Fist, Glove = brown, Thing = Crook },
            new Arm { Sleeve = teal, Cuff = gold, Hand = Hand.Rest, Glove = brown },
            new Pose { Head = 0, Far = (68, 94), Near = (-10, 4), FarFoot = (-20, -6), NearFoot = (16, -1) }, .3f);
        Head(doll);
        doll.Add(Layer.Petticoat, paper =>
        {
            var lining = Bell(600, 896, 374, 620, 4);
            paper.Sheet(lining, teal.Darker(.3f), () => paper.Pleated(lining, teal.Darker(.3f), 4));
        }, Swing.Skirt);
        doll.Torso(teal, paper =>
        {
            paper.Sheet(Shapes.Closed("^462,440 ^512,440 ^486,560 ^480,560"), Tint.Hex("e9e0d2"), null, .3f);
            paper.Buttons(gold, 5, (505, 500), (501, 526));
        });
        doll.Add(Layer.Skirt, paper =>
        {
            void Side(string pins, string folds)
            {
                var side = Shapes.Closed(pins);
                paper.Sheet(side, teal, () =>
                {
                    paper.Folds(teal, folds);
                    paper.Line(side, gold, 2.6f);
                    paper.Hem(side, gold, 8);
                }, .8f, .16f);
            }
            Side("^446,560 464,566 ^482,562 474,700 ^454,888 412,880 ^372,868 398,690", "440,620 404,890,26; 462,600 440,896,16");
            Side("^480,562 510,566 ^538,560 590,700 ^627,866 566,888 ^498,884 488,720", "504,610 534,900,20; 528,620 592,890,28; 516,640 562,894,12");
            paper.Buttons(gold, 5, (502, 616), (502, 650), (507, 684));
        }, Swing.Skirt with { Covers = false, Hertz = 1.9f });
        doll.Belt(brown, gold);
        doll.Add(Layer.Cape, paper =>
        {
            void Flap(string pins)
            {
                var flap = Shapes.Closed(pins);
                paper.Sheet(flap, teal.Lighter(.03f), () => paper.Hem(flap, gold, 3.5f), .8f);
            }
            Flap("^470,430 444,430 416,450 400,480 ^397,504 430,508 458,486 ^484,466");
            Flap("^486,466 ^520,440 548,434 580,462 590,490 ^592,510 560,510 520,482");
        });
        doll.Scarf(amber, gold);
        return doll;
    }

    static Doll New(Arm far, Arm near, Pose pose, float turning) => new()
    {
        Face = new Face { Skin = skin, Iris = Tint.Hex("c98a2e"), Brow = hair.Darker(.2f), Lashes = false, EyeHeight = .84f, Rest = new(EyeShape.Open, .97f, 0, 2, Mouth.Smile, .5f) },
        Far = far, Near = near, Pose = pose, Turning = turning,
        Leg = new Leg { Cloth = Tint.Hex("33283a"), Boot = boots, BootTop = 150, Top = 46 },
    };

    static void Head(Doll doll)
    {
        doll.Add(Layer.HairBack, paper => paper.Locks(hair, """
            .02 26 100,44 120,70 132,110 128,164
            -.05 24 104,40 142,58 158,104 148,166
            .04 20 96,44 108,90 106,130
            """, .5f, true), Swing.Ponytail with { Limit = 20 });
        doll.Add(Layer.HairBack, paper => paper.Nape(hair));
        doll.Add(Layer.Locks, paper => paper.Sheet(Shapes.Box(92, 58, 28, 16, 5), amber, null, .4f));
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, -30, 44);
            paper.Fringe(hair, """
                .03 44 18,-168 84,-134 112,-60 108,0 98,44
                .02 40 14,-170 72,-130 92,-70 90,-30 80,-6
                -.02 46 8,-170 -60,-140 -92,-84 -110,-30
                .03 44 10,-170 -44,-136 -74,-80 -82,-10
                -.04 38 12,-168 56,-120 70,-70 70,-40 62,-18
                .02 38 10,-166 -22,-126 -44,-80 -48,-34
                -.05 36 10,-166 30,-120 34,-76 26,-34
                .04 40 8,-166 0,-120 -8,-70 -16,0
                """);
            paper.Shine(hair, strength: .16f);
            paper.Lock(hair.Lighter(.02f), 34, "2,-176 34,-204 70,-202 94,-180", .5f);
            paper.Lock(hair.Darker(.04f), 34, "4,-172 50,-178 88,-162 112,-132", .5f);
        });
    }

    static void Crook(Paper paper)
    {
        paper.Sheet(Shapes.Tube([(0, -150, 8), (0, 208, 9)], true), brown, null, .4f);
        paper.Sheet(Shapes.Tube([(0, -140, 10), (-6, -162, 11), (-26, -176, 12), (-46, -170, 11), (-58, -148, 10)], true), brown.Lighter(.06f), null, .5f);
        paper.At(-60, -144, () => Lantern(paper));
    }

    static void Lantern(Paper paper)
    {
        paper.Line(Shapes.Open("0,0 0,20"), gold, 3);
        paper.Bit(Shapes.Disc(0, 22, 7), gold, .3f);
        paper.Sheet(Shapes.Closed("^-8,96 ^8,96 ^10,132 ^0,128 ^-10,132"), Tint.Hex("c03c40"), null, .4f);
        paper.Sheet(Shapes.Closed("^-26,44 -38,70 ^-28,118 ^28,118 38,70 ^26,44"), Tint.Hex("e09a36"), null, .5f, .1f);
        paper.Sheet(Shapes.Closed("^-20,44 -22,80 ^-18,118 ^18,118 22,80 ^20,44"), Tint.Hex("f2c163"), null, .3f, .05f);
        paper.Sheet(Shapes.Box(-11, 46, 22, 70, 3), Tint.Hex("fbe3a0"), null, .3f, .03f);
        paper.Sheet(Shapes.Closed("^0,62 10,82 12,94 0,106 -12,94 -10,82"), Tint.Hex("fffaf0"), null, .3f, .03f);
        paper.Line(Shapes.Open("-20,44 -23,80 -18,118"), brown, 3.5f);
        paper.Line(Shapes.Open("20,44 23,80 18,118"), brown, 3.5f);
        paper.Sheet(Shapes.Closed("^-16,24 ^16,24 ^30,46 ^-30,46"), brown, null, .5f);
        paper.Sheet(Shapes.Box(-34, 114, 68, 11, 3), brown, null, .5f);
    }
}
