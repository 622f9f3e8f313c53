using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>04 ラゼル, who fences.</summary>
static class Lazel
{
    static readonly SKColor hair = Tint.Hex("d3ccc0"), skin = Tint.Hex("fad9bc"), scarlet = Tint.Hex("c2313a"), deep = Tint.Hex("96242f"), white = Tint.Hex("f4efe6"),
        gold = Tint.Hex("e0a550"), black = Tint.Hex("2d2431");

    public static Doll Red()
    {
        var doll = New(
            new Arm { Sleeve = scarlet, Cuff = white, CuffLength = 20, CuffWider = 9, Hand = Hand.Fist, Glove = white, Thing = Rapier, Shoulder = 42 },
            new Arm { Sleeve = scarlet, Cuff = white, Hand = Hand.Rest, Glove = white },
            new Pose { Head = -2, Far = (56, 108), Near = (-30, 46), FarThing = -20, FarFoot = (-48, -6), NearFoot = (28, -1) });
        Head(doll);
        doll.BackCape(deep, gold);
        doll.Torso(scarlet, paper =>
        {
            paper.Sheet(Shapes.Closed("^464,436 ^516,436 ^510,548 ^474,548"), white, null, .3f);
            foreach (var y in new[] { 470, 496, 522, 546 })
            {
                paper.Line(Shapes.Open($"^477,{y} ^504,{y}"), gold, 2.6f);
                paper.Buttons(gold, 4.2f, (476, y), (504, y));
            }
        });
        doll.Add(Layer.Skirt, paper =>
        {
            paper.Sheet(Shapes.Closed("^452,570 ^532,570 ^528,680 ^470,680"), scarlet.Darker(.16f), null, .3f);
            void Tail(string pins, string folds)
            {
                var tail = Shapes.Closed(pins);
                paper.Sheet(tail, scarlet, () =>
                {
                    paper.Folds(scarlet, folds);
                    paper.Line(tail, gold.Lighter(.15f), 2.4f);
                    paper.Hem(tail, gold, 7);
                }, .8f);
            }
            Tail("^447,562 466,568 ^486,564 484,640 ^464,716 430,708 ^399,700 426,630", "452,590 426,720,14");
            Tail("^484,564 512,568 ^538,562 570,640 ^591,700 560,712 ^532,722 500,690 486,640", "520,590 560,720,16");
        }, Swing.Skirt with { Covers = false });
        doll.Belt(black, gold);
        doll.Add(Layer.Cape, paper =>
        {
            var half = Shapes.Closed("^506,430 546,434 588,466 604,520 ^600,572 576,586 548,584 ^520,560 512,500");
            paper.Sheet(half, scarlet, () =>
            {
                paper.Folds(deep, "534,450 566,600,16");
                paper.Hem(half, gold, 7);
                paper.Line(half, gold.Lighter(.1f), 2.4f);
            }, 1);
        }, Swing.ShoulderCape(530, 436));
        doll.Add(Layer.Collar, paper =>
        {
            paper.Sheet(Shapes.Closed("^452,416 466,424 ^490,432 516,424 ^540,412 ^548,438 530,452 516,448 504,462 490,454 478,464 468,452 ^456,452"), white, null, .7f);
            paper.Bit(Shapes.Disc(529, 455, 12), gold, .5f);
            paper.Bit(Shapes.Spark(529, 455, 10), Tint.Hex("fff6e6"), .2f);
        });
        return doll;
    }

    static Doll New(Arm far, Arm near, Pose pose) => new()
    {
        Face = new Face { Skin = skin, Iris = Tint.Hex("6a4aa0"), Brow = hair.Darker(.4f), EyeHeight = .88f, Rest = new(EyeShape.Open, .96f, -1, 5, Mouth.Smirk, .5f) },
        Far = far, Near = near, Pose = pose,
        Leg = new Leg { Cloth = white, Boot = black, Cuff = scarlet.Lighter(.05f), CuffLength = 27, BootTop = 124, Top = 54, Ankle = 40 },
    };

    static void Head(Doll doll)
    {
        doll.Add(Layer.HairBack, paper => paper.Locks(hair, """
            -.16 40 58,40 74,74 66,110
            -.03 42 90,6 126,36 150,76
            -.09 42 72,26 98,66 114,106
            """, .5f), Swing.Ponytail with { Limit = 12, Hertz = 2.4f });
        doll.Add(Layer.HairBack, paper => paper.Nape(hair, true));
        doll.Add(Layer.Locks, paper => paper.Braid(hair, Tint.Hex("3f8a55"), "-92,20 -96,50 -96,90", 27, 4), Swing.Ponytail with { Bone = "braid", Limit = 16, Hertz = 2.2f });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, -10, 16);
            paper.Fringe(hair, """
                -.02 46 20,-168 98,-140 132,-70 140,-6
                .02 44 16,-170 82,-134 112,-70 116,-14 98,18
                -.02 50 10,-172 -66,-146 -104,-96 -124,-54
                .02 44 10,-170 -50,-136 -86,-80 -94,-30 -102,6
                -.03 42 18,-168 60,-130 84,-80 84,-40 74,-8
                .03 42 10,-168 -34,-130 -62,-84 -70,-22
                -.05 36 14,-168 44,-126 54,-80 46,-36
                .02 40 10,-168 -12,-126 -34,-80 -40,-32
                .04 38 14,-168 16,-120 10,-74 -6,-30
                """);
            paper.Shine(hair, strength: .4f);
            paper.Lock(hair.Lighter(.08f), 42, "10,-166 56,-182 94,-156 118,-112", .6f, false, .36f);
        });
    }

    public static void Rapier(Paper paper)
    {
        paper.Cut(Shapes.Polygon(new(-3.6f, -20), new(3.6f, -20), new(1.6f, -292), new(0, -298), new(-1.6f, -292)),
            new Sheet(Tint.Hex("e9e9f2"), Tint.Hex("a7a9c4")) { Height = .4f, Grain = .1f, EdgeWidth = .8f });
        paper.Sheet(Shapes.Box(-4.5f, -14, 9, 52, 3), black, null, .3f);
        paper.Bit(Shapes.Disc(0, 42, 9), gold, .4f);
        paper.At(0, -18, () => paper.Sheet(Shapes.Closed("-38,6 -22,-10 0,-15 24,-12 38,-2 30,8 0,14 -24,16"), gold, null, .6f), 8);
    }
}
