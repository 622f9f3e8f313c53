using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>0A カナリエ, the singer, with her bird.</summary>
static class Canarie
{
    static readonly SKColor hair = Tint.Hex("572c47"), skin = Tint.Hex("a96c47"), sky = Tint.Hex("4f9fd6"), deep = Tint.Hex("2a74b6"), white = Tint.Hex("f6f0e6"),
        gold = Tint.Hex("ecc979"), yellow = Tint.Hex("f2c331");

    public static Doll Blue()
    {
        var doll = New(
            new Arm { Sleeve = sky.Darker(.05f), Cuff = white, CuffLength = 11, Hand = Hand.Open, Thing = Bird, Shoulder = 40, Wrist = 34, OnUpper = paper => Puff(paper, sky.Darker(.1f)) },
            new Arm { Sleeve = sky.Darker(.05f), Cuff = white, CuffLength = 11, Hand = Hand.Flat, Shoulder = 40, Wrist = 34, OnUpper = paper => Puff(paper, sky) },
            new Pose { Head = 3, Far = (66, 120), Near = (-26, 84), FarFoot = (-20, 0), NearFoot = (20, 1) });
        Head(doll);
        doll.Add(Layer.Tail, paper =>
        {
            for (var i = 0; i < 8; i++)
                paper.At(490, 440, () =>
                {
                    paper.Sheet(Shapes.Closed("^-8,-20 -24,-110 -20,-148 0,-160 20,-148 24,-110 ^8,-20"), gold.Darker(.08f), null, .5f);
                }, -80 + i * 22.8f);
            for (var i = 0; i < 8; i++)
                paper.At(490, 440, () => paper.Sheet(Shapes.Closed("^-7,-20 -20,-90 -16,-118 0,-128 16,-118 20,-90 ^7,-20"), Tint.Hex("d6ebf7"),
                    () => paper.Line(Shapes.Open("0,-20 0,-112"), sky, 4), .5f), -74 + i * 21f);
        });
        doll.Add(Layer.Petticoat, paper => paper.Sheet(Bell(700, 936, 296, 690, 10, Edge.Waves, 11, 6), white, null, .4f, .1f), Swing.LongGown);
        doll.Torso(sky.Darker(.04f), paper =>
        {
            var front = Shapes.Closed("^464,448 ^522,448 ^493,560");
            paper.Sheet(front, white, () =>
            {
                foreach (var y in new[] { 474, 494, 514, 532 }) paper.Line(Shapes.Open($"^466,{y} ^520,{y}"), sky, 4, false);
            }, .3f);
        });
        doll.Add(Layer.Skirt, paper =>
        {
            var gown = Bell(562, 914, 306, 683, 22, Edge.Waves, 3, 6, bulge: .62f);
            paper.Sheet(gown, deep, () =>
            {
                paper.Pleated(gown, deep, 6, 30);
                paper.Hem(gown, gold, 11);
                paper.Hem(gown, white, 4, 19);
            }, .6f, .12f);
            void Panel(string pins, string folds)
            {
                var panel = Shapes.Closed(pins);
                paper.Sheet(panel, sky, () =>
                {
                    paper.Folds(sky, folds);
                    paper.Line(panel, white, 5);
                    paper.Hem(panel, white, 5);
                }, .9f, .05f);
            }
            Panel("^448,562 472,568 ^494,586 462,664 420,740 ^396,826 ^378,800 ^352,830 ^330,796 352,690 400,620", "440,620 374,840,24");
            Panel("^494,586 516,568 ^538,562 588,626 632,700 ^660,806 ^640,794 ^622,828 ^600,800 ^576,828 560,740 522,664", "548,620 604,840,24");
        }, Swing.LongGown);
        doll.Add(Layer.Belt, paper => paper.Sheet(Shapes.Closed("^444,546 466,564 ^492,590 518,564 ^540,546 ^542,562 520,584 ^492,612 464,584 ^442,562"), deep, () =>
            paper.Line(Shapes.Open("^442,562 464,584 ^492,612 520,584 ^542,562"), gold, 5), .7f));
        doll.Add(Layer.Collar, paper =>
        {
            paper.Sheet(Shapes.Closed("^430,416 456,444 ^490,462 530,442 ^556,412 546,452 520,480 492,486 460,476 438,450"), white, null, .8f);
            paper.Sheet(Shapes.Disc(491, 468, 14), gold.Darker(.12f), null, .5f);
            paper.Bit(Shapes.Polygon(new(491, 457), new(499, 466), new(495, 478), new(487, 478), new(483, 466)), Tint.Hex("d8363a"), .3f);
        });
        return doll;
    }

    static void Puff(Paper paper, SKColor color) =>
        paper.Sheet(Shapes.Closed("-24,-18 0,-32 24,-18 32,14 26,46 0,56 -26,46 -32,14"), color, () => paper.Folds(color, "-8,-26 -14,60,7; 8,-26 14,60,7"), .7f, .08f);

    static Doll New(Arm far, Arm near, Pose pose) => new()
    {
        Turning = .14f,
        Face = new Face { Skin = skin, Iris = Tint.Hex("3a78b8"), Brow = Tint.Hex("4a2238"), Rest = new(EyeShape.LaughArc, 0, 4, 0, Mouth.Laugh, .75f) },
        Far = far, Near = near, Pose = pose, Leg = new Leg { Cloth = white, Boot = white, Slipper = true, Hidden = true, SoleColor = gold },
    };

    static void Head(Doll doll)
    {
        doll.Add(Layer.HairBack, paper =>
        {
            paper.Sheet(Shapes.Closed("32,-176 40,-216 80,-238 130,-240 172,-220 190,-180 178,-140 140,-116 80,-120"), hair.Darker(.1f), null, .6f);
            paper.Locks(hair, """
                .03 34 66,-140 120,-130 172,-146 186,-176
                -.03 36 58,-148 110,-150 170,-168 186,-196
                .03 36 52,-158 96,-176 150,-196 174,-222
                -.03 36 46,-164 70,-204 116,-226 160,-230
                .04 34 40,-166 44,-204 76,-232 130,-238
                """, .35f, true);
        }, Swing.Stiff(540, 200, 610, 130, 2.6f, .3f, 0, 8));
        doll.Add(Layer.HairBack, paper => paper.Nape(hair, true));
        doll.Add(Layer.HairBack, paper => paper.Curls(hair, "130,40,19 146,66,19 118,74,21 138,98,19 106,104,20 128,128,18 104,140,18 112,162,13"),
            Swing.Ponytail with { Limit = 16, Hertz = 1.9f });
        doll.Add(Layer.Locks, paper => paper.Curls(hair, "-80,10,17 -88,34,16 -82,58,15 -90,80,13"), Swing.Ponytail with { Bone = "curl", Limit = 14, Hertz = 2.1f });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, -10, 20);
            paper.Fringe(hair, """
                .02 48 62,-170 112,-120 128,-50 122,10 104,58
                -.04 46 58,-170 96,-120 108,-70 104,-20 88,6
                .02 44 54,-172 -40,-150 -86,-90 -88,-10
                .04 44 54,-170 -16,-146 -66,-96 -78,-36
                -.03 42 56,-168 0,-140 -42,-90 -50,-40
                .03 42 56,-166 20,-136 -14,-86 -34,-40
                -.04 40 58,-164 46,-130 16,-84 -8,-46
                .03 38 60,-162 64,-124 44,-84 16,-50
                """);
            paper.Shine(hair, strength: .16f);
        });
        doll.Add(Layer.Hat, paper =>
        {
            paper.Sheet(Shapes.Closed("^96,-92 120,-130 160,-144 ^222,-132 170,-116 130,-92 ^108,-80"), sky, null, .7f);
            paper.Sheet(Shapes.Closed("^96,-86 130,-100 170,-98 ^204,-68 150,-76 ^108,-74"), deep.Lighter(.1f), null, .7f);
            paper.Pearls("-30,-140,7.5 -8,-148,5.5 16,-150,8 38,-142,5.5 58,-126,8", gold, white);
            paper.Flower(104, -94, 29, white, Tint.Hex("e0a040"));
        });
    }

    static void Bird(Paper paper) => paper.At(-6, -26, () =>
    {
        paper.Sheet(Shapes.Closed("^8,4 40,14 ^70,34 30,40 ^6,30"), yellow.Darker(.18f), null, .4f);
        paper.Sheet(Shapes.Closed("^-6,-56 -10,-74 ^2,-92 12,-74 ^6,-54"), yellow.Darker(.1f), null, .3f);
        paper.Sheet(Shapes.Closed("-36,-20 -32,-52 -6,-66 16,-50 22,-20 34,12 16,32 -14,30 -34,8"), yellow, null, .7f, .1f);
        paper.Sheet(Shapes.Closed("^-32,-46 ^-54,-40 ^-34,-32"), Tint.Hex("e08a2e"), null, .3f);
        paper.Sheet(Shapes.Closed("^-10,-2 12,-18 34,-6 ^54,20 20,26 -2,16"), yellow.Darker(.12f), null, .6f);
        paper.Bit(Shapes.Disc(-20, -46, 6), Tint.Hex("2a1c20"), .1f);
        paper.Flat(Shapes.Disc(-22, -48, 2), SKColors.White);
    });
}
