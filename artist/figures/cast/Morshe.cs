using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>03 モルシェ, who knows the herbs.</summary>
static class Morshe
{
    static readonly SKColor hair = Tint.Hex("d2a13f"), skin = Tint.Hex("fbdcc0"), green = Tint.Hex("3f8a55"), cream = Tint.Hex("f3eadb"),
        brown = Tint.Hex("7a4a30"), leaf = Tint.Hex("5fae63"), white = Tint.Hex("fbf6ee"), coral = Tint.Hex("dd5f50"), gold = Tint.Hex("d99f54");

    public static Doll Green()
    {
        var doll = New(
            new Arm { Sleeve = cream, Cuff = green, Hand = Hand.Fist, Thing = Bouquet, Shoulder = 50 },
            new Arm { Sleeve = cream, Cuff = green, Shoulder = 52, Wrist = 38 },
            new Pose { Head = -5, Far = (40, 122), Near = (-14, 30), FarThing = 2, FarFoot = (-18, -6), NearFoot = (13, -1) });
        Head(doll);
        doll.Add(Layer.Petticoat, paper => paper.Sheet(Bell(700, 836, 370, 610, 14), green.Darker(.16f)), Swing.Skirt);
        doll.Torso(green, paper =>
        {
            paper.Sheet(Shapes.Closed("^462,428 ^526,428 ^524,490 ^474,490"), white, null, .3f);
            foreach (var y in new[] { 500, 518 })
            {
                paper.Line(Shapes.Open($"^475,{y} ^505,{y + 13}"), cream, 3);
                paper.Line(Shapes.Open($"^505,{y} ^475,{y + 13}"), cream, 3);
            }
        });
        doll.Add(Layer.Skirt, paper =>
        {
            var skirt = Bell(562, 822, 362, 622, 18, bulge: .56f);
            paper.Sheet(skirt, green, () =>
            {
                paper.Pleated(skirt, green, 6, 18);
                paper.Hem(skirt, green.Darker(.1f), 26);
                paper.Hem(skirt, cream, 4, 28);
            });
            var apron = Shapes.Closed("^456,560 492,566 ^530,560 546,680 ^557,782 510,800 466,800 ^400,780 428,680");
            paper.Sheet(apron, cream, () =>
            {
                paper.Folds(cream.Darker(.08f), "482,600 466,820,16");
                paper.Hem(apron, gold, 3);
            }, .8f, .08f);
            paper.At(442, 664, () => Bunch(paper, .62f));
            paper.Sheet(Shapes.Closed("^421,680 446,684 ^476,688 475,722 462,736 432,734 418,718"), cream, null, .6f, .06f);
        }, Swing.Skirt);
        doll.Belt(brown, null, 546, 16);
        doll.Add(Layer.Belt, paper => paper.Sheet(Shapes.Tube([(462, 446, 13), (500, 500, 13), (548, 566, 13)]), brown, null, .5f));
        doll.ShirtCollar(white, 1.05f);
        doll.Add(Layer.Collar, paper => paper.Bit(Shapes.Disc(484, 450, 7), Tint.Hex("d33c40"), .4f));
        // The bag hangs in front of everything, beside the near hand.
        doll.Add(Layer.Cape, paper =>
        {
            paper.Sheet(Shapes.Closed("540,596 584,586 628,596 632,650 620,692 586,702 552,692 540,650"), brown.Lighter(.06f), null, .8f);
            var flap = Shapes.Closed("^540,602 584,592 ^626,600 630,640 604,664 568,662 542,642");
            paper.Sheet(flap, Tint.Hex("9a6238"), null, .7f);
            paper.Bit(Shapes.Disc(584, 650, 7.5f), Tint.Hex("eec27f"), .4f);
        });
        return doll;
    }

    static Doll New(Arm far, Arm near, Pose pose) => new()
    {
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("3f8f4d"), Brow = hair.Darker(.34f), Rest = new(EyeShape.Open, 1, 2, -2, Mouth.Smile, .55f),
            Marks = paper =>
            {
                foreach (var (x, y) in new[] { (-78f, 34f), (-68, 41), (-62, 32), (40, 33), (50, 40), (58, 32), (47, 47) })
                    paper.Flat(Shapes.Disc(x, y, 2.4f), Tint.Hex("d98a62"));
            },
        },
        Far = far, Near = near, Pose = pose,
        Leg = new Leg { Cloth = Tint.Hex("74482f"), Boot = Tint.Hex("6f4630"), BootTop = 224, Buckle = gold, Top = 50, Ankle = 42 },
    };

    static void Head(Doll doll)
    {
        doll.Add(Layer.HairBack, paper => paper.Nape(hair));
        doll.Add(Layer.Locks, paper => paper.Braid(hair, green, "-82,40 -88,110 -98,180 -102,232", 48, 6), Swing.Ponytail with { Bone = "braid", Limit = 18 });
        doll.Add(Layer.Locks, paper => paper.Braid(hair, green, "104,44 122,110 138,180 142,240", 52, 6), Swing.Ponytail with { Limit = 18 });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, 20, 60);
            paper.Fringe(hair, """
                -.04 44 8,-170 76,-140 98,-70 100,-4 90,56
                -.03 42 0,-170 -72,-140 -98,-76 -100,-10 -92,44
                .02 44 8,-170 62,-136 84,-80 80,-40 66,-14
                .03 42 0,-170 -48,-136 -74,-90 -76,-44 -70,-8
                -.04 38 8,-168 44,-130 54,-80 50,-46 40,-28
                -.03 38 0,-168 -26,-130 -44,-84 -46,-50 -42,-26
                .03 36 6,-166 24,-126 26,-80 22,-50 16,-30
                .05 36 2,-166 -8,-126 -14,-80 -14,-44 -12,-18
                """);
            paper.Shine(hair, strength: .3f);
        });
        doll.Add(Layer.Hat, paper =>
        {
            foreach (var (x, y, turn) in new[] { (-104f, -104f, 200f), (-86, -132, 220), (-66, -124, 20), (-46, -150, 230), (-26, -138, 10), (6, -158, 250),
                (26, -140, 60), (54, -154, 300), (74, -134, 100), (92, -130, 330), (62, -118, 150), (108, -116, 0) })
                paper.At(x, y, () => paper.Leaf(0, 0, 21, 0, 14, leaf.Darker(.12f), .3f), turn);
            paper.Flower(-86, -114, 13, white, gold);
            paper.Flower(-52, -138, 16, coral, gold);
            paper.Flower(-10, -154, 18, white, gold);
            paper.Flower(32, -148, 16, Tint.Hex("e8b45a"), Tint.Hex("c87a34"));
            paper.Flower(70, -128, 14, coral, gold);
        });
    }

    static void Bouquet(Paper paper) => paper.At(0, 0, () => Bunch(paper, 1), -8);

    static void Bunch(Paper paper, float size) => paper.At(0, 0, () =>
    {
        for (var i = -3; i <= 3; i++) paper.Line(Shapes.Open($"{i * 5},30 {i * 1.5f},0 {i * 9},-60"), green, 4);
        for (var i = -3; i <= 3; i++)
            for (var k = 0; k < 4; k++)
            {
                float t = .42f + k * .2f, x = i * 15 * t, y = -92 * t + MathF.Abs(i) * 6;
                paper.Leaf(x, y + 6, x - 15, y - 5, 12, leaf.Darker(.05f * (k % 2)), .35f);
                paper.Leaf(x, y + 6, x + 15, y - 5, 12, leaf.Lighter(.05f), .35f);
            }
        paper.Flower(-24, -92, 18, white, gold);
        paper.Flower(38, -76, 17, white, gold);
        paper.Flower(10, -102, 20, coral, gold);
    }, 0, size);
}
