using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>07 ハウロ, the archer from the woods.</summary>
static class Hauro
{
    static readonly SKColor hair = Tint.Hex("46302a"), skin = Tint.Hex("cd9468"), green = Tint.Hex("3c7a48"), deep = Tint.Hex("295640"), bark = Tint.Hex("6b4d35"),
        brown = Tint.Hex("4f2f28"), gold = Tint.Hex("e0b95c");

    public static Doll Green()
    {
        var doll = New(
            new Arm { Sleeve = bark, Cuff = brown, CuffLength = 36, CuffWider = 3, Hand = Hand.Fist, Thing = Bow, Shoulder = 42 },
            new Arm { Sleeve = bark, Cuff = brown, CuffLength = 36, CuffWider = 3, Hand = Hand.Rest },
            new Pose { Head = 0, Far = (76, 84), Near = (-6, 0), FarThing = 3, FarFoot = (-36, -6), NearFoot = (28, -1) }, .15f);
        Head(doll);
        doll.Add(Layer.CapeBack, Quiver);
        doll.Add(Layer.CapeBack, paper =>
        {
            var cape = Shapes.Closed("^500,440 ^560,440 592,560 610,660 ^628,740 606,722 ^572,746 548,724 ^520,738 ^500,640");
            paper.Sheet(cape, deep, () => paper.Folds(deep, "560,520 600,760,16"), .6f);
        }, Swing.LongCape with { Limit = 20 });
        doll.Torso(green);
        doll.Add(Layer.Skirt, paper =>
        {
            var tunic = Bell(562, 716, 392, 590, 6, Edge.Points, 4, 18);
            paper.Sheet(tunic, green, () => paper.Folds(green, "470,590 452,740,22; 510,590 524,740,22"));
        }, Swing.Skirt);
        doll.Belt(brown, gold, round: true);
        doll.Add(Layer.Belt, paper =>
        {
            paper.Sheet(Shapes.Closed("506,576 530,562 552,572 556,600 540,618 516,614 504,598"), Tint.Hex("83613f"), null, .6f);
            paper.Line(Shapes.Open("510,586 528,602 550,584"), brown, 2.4f);
        });
        doll.ShoulderCape(green.Darker(.05f), gold, 532, 106, Edge.Points, 4);
        doll.Add(Layer.Collar, paper =>
        {
            paper.Sheet(Shapes.Closed("440,426 460,412 492,418 526,410 548,428 536,454 492,468 450,452"), green, null, .8f);
            paper.Sheet(Shapes.Closed("450,420 470,410 492,420 514,408 536,418 524,440 492,452 462,442"), green.Darker(.1f), null, .6f);
            paper.Sheet(Shapes.Disc(485, 461, 11), gold, null, .5f);
            paper.Bit(Shapes.Disc(485, 461, 4.5f), brown, .2f);
        });
        return doll;
    }

    static Doll New(Arm far, Arm near, Pose pose, float turning) => new()
    {
        Face = new Face { Skin = skin, Iris = Tint.Hex("7fa038"), Brow = Tint.Hex("33211e"), Lashes = false, BrowWidth = 7, EyeHeight = .86f, Rest = new(EyeShape.Open, .94f, -2, 9, Mouth.Smile, .5f) },
        Far = far, Near = near, Pose = pose, Turning = turning, Ear = false,
        Leg = new Leg { Cloth = bark, Boot = brown, Cuff = Tint.Hex("7d5a3c"), CuffLength = 20, BootTop = 136, Top = 50, Ankle = 38 },
    };

    static void Head(Doll doll)
    {
        doll.Add(Layer.HairBack, paper =>
        {
            paper.Sheet(Shapes.Closed("^40,-180 116,-178 180,-136 ^244,-102 186,-112 150,-84 146,-20 150,80 ^120,96 60,0"), deep, null, .6f);
            paper.Sheet(Shapes.Closed("-108,-20 -106,40 -86,92 -50,122 20,130 90,120 130,80 140,-20 60,-120 -60,-120"), deep, null, .4f);
        });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Canvas.Save();
            paper.Canvas.ClipPath(Opening, SKClipOperation.Intersect, true);
            paper.Sheet(Shapes.Closed("^-90,-30 -84,-100 -40,-134 20,-136 70,-110 98,-40 ^96,20 74,-60 20,-96 -50,-80"), hair, null, .3f);
            paper.Locks(hair, """
                .04 34 6,-150 70,-110 88,-60 86,-6
                -.02 34 2,-150 -54,-116 -74,-76 -78,-18
                .03 34 8,-150 48,-104 62,-64 58,-26
                -.03 34 2,-150 -28,-110 -48,-76 -54,-34
                .05 34 6,-150 26,-104 32,-72 26,-36
                .02 32 4,-150 -2,-104 -12,-70 -14,-22
                """);
            paper.Canvas.Restore();
        });
        doll.Add(Layer.Hat, paper =>
        {
            var hood = Shapes.Closed("^-26,124 -60,104 -92,60 -112,-20 -104,-104 -64,-170 -10,-200 60,-206 130,-190 180,-156 ^216,-122 176,-120 148,-92 138,-40 142,40 126,92 ^88,126 60,126 ^40,118");
            paper.Sheet(hood.Without(Opening), green, () =>
            {
                paper.Folds(green, "16,-196 -20,-126,13; 88,-188 104,60,13");
                paper.Line(Opening, gold, 15);
            }, 1.1f);
            paper.Leaf(-78, -118, -64, -154, 20, Tint.Hex("8fbb4a"), .5f, 4);
            paper.Leaf(-80, -118, -44, -132, 20, Tint.Hex("6fae5a"), .5f, -3);
            paper.Bit(Shapes.Disc(-80, -116, 8), Tint.Hex("d8393c"), .5f);
        });
    }

    // The face looks out of this hole; it is open below the chin.
    static readonly SKPath Opening = Shapes.Closed("^-30,120 -70,84 -88,20 -86,-60 -58,-112 0,-130 56,-118 90,-70 96,0 82,70 ^46,120 10,150");

    static void Quiver(Paper paper)
    {
        foreach (var (x, y) in new[] { (612f, 352f), (622, 376) })
        {
            paper.Line(Shapes.Open($"^{x},{y} ^{x - 26},{y + 60}"), Tint.Hex("d9b98a"), 3.5f);
            paper.At(x, y, () => paper.Leaf(-6, 16, 8, -18, 20, Tint.Hex("e9e2d6"), .4f), 0);
        }
        paper.Sheet(Shapes.Closed("^572,412 ^612,430 ^600,480 ^560,470"), Tint.Hex("84502f"), null, .6f);
        paper.Sheet(Shapes.Closed("^574,408 ^616,428 ^612,440 ^570,420"), gold, null, .5f);
    }

    public static void Bow(Paper paper)
    {
        paper.Line(Shapes.Open("^52,-236 ^52,-236 ^24,246"), Tint.Hex("e8dccb").Fade(.8f), 1.6f);
        paper.Sheet(Shapes.Tube([(50, -240, 10), (14, -160, 14), (-8, -60, 15), (-14, 10, 16), (-10, 110, 15), (2, 180, 14), (26, 246, 10)]), Tint.Hex("9a5f35"), null, .6f, .1f);
        paper.Sheet(Shapes.Closed("^-24,-30 ^-4,-30 ^-6,34 ^-26,32"), Tint.Hex("d8c8a6"), null, .4f);
        paper.Sheet(Shapes.Box(-4, -158, 18, 15, 3), gold, null, .4f);
        paper.Sheet(Shapes.Box(-17, 148, 18, 15, 3), gold, null, .4f);
    }
}
