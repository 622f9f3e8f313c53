using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>0C コルン, the acrobat behind a fox's mask.</summary>
static class Corn
{
    static readonly SKColor hair = Tint.Hex("3f2b5c"), skin = Tint.Hex("fbdcc4"), orange = Tint.Hex("dc7328"), violet = Tint.Hex("553079"), cream = Tint.Hex("f2e9db"),
        gold = Tint.Hex("e9bf6a"), red = Tint.Hex("d23a3c");

    public static Doll Red()
    {
        var doll = New(
            new Arm { Sleeve = cream, Cuff = orange, CuffLength = 8, Hand = Hand.Fist, Thing = Hoop, Shoulder = 42, Wrist = 32 },
            new Arm { Sleeve = cream, Cuff = orange, CuffLength = 8, Hand = Hand.Open, Shoulder = 42, Wrist = 32 },
            new Pose { Head = 1, Far = (94, 132), Near = (-106, -146), FarThing = 0, FarFoot = (-38, -6), NearFoot = (38, -1) });
        Head(doll);
        doll.Add(Layer.Tail, Tail, Swing.Stiff(530, 690, 740, 560, 1.4f, .25f, .2f, 16));
        doll.Torso(cream, paper =>
        {
            for (var x = 0; x < 4; x++)
                for (var y = 0; y < 4; y++)
                    if (y % 2 == 0) paper.Flat(Diamond(463 + x * 30, 446 + y * 42, 15, 42), violet);
            for (var x = -3; x < 8; x++)
            {
                paper.Line(Shapes.Open($"^{433 + x * 30},446 ^{433 + x * 30 + 60},614"), orange.Darker(.1f), 1.8f);
                paper.Line(Shapes.Open($"^{433 + x * 30},446 ^{433 + x * 30 - 60},614"), orange.Darker(.1f), 1.8f);
            }
        });
        doll.Add(Layer.Skirt, paper =>
        {
            var skirt = Bell(560, 682, 392, 592, 20, Edge.Points, 4, 26);
            paper.Sheet(skirt, violet);
            paper.Buttons(gold, 8, (392, 686), (442, 706), (492, 712), (542, 704), (592, 684));
        }, Swing.Skirt);
        doll.Add(Layer.Belt, paper => paper.Sheet(Shapes.Closed("^438,546 492,560 ^540,544 ^541,562 492,580 ^437,564"), gold, null, .6f));
        doll.Add(Layer.Collar, paper =>
        {
            paper.Sheet(Frill(486, 446, 64, 26), cream.Darker(.06f), null, .7f);
            paper.Sheet(Frill(484, 444, 54, 22), cream, null, .5f);
            paper.Sheet(Frill(482, 442, 43, 17), gold.Mix(cream, .6f), null, .4f);
        });
        return doll;
    }

    static SKPath Diamond(float x, float y, float half, float high) => Shapes.Polygon(new(x, y - high), new(x + half, y), new(x, y + high), new(x - half, y));

    static SKPath Frill(float x, float y, float rx, float ry)
    {
        using var round = Shapes.Wavy(0, 0, 100, 6, 22);
        var flat = new SKPath();
        round.Transform(SKMatrix.CreateScaleTranslation(rx / 100, ry / 100, x, y), flat);
        return flat;
    }

    static Doll New(Arm far, Arm near, Pose pose) => new()
    {
        Face = new Face { Skin = skin, Iris = Tint.Hex("d08a2c"), Brow = Tint.Hex("382252"), EyeHeight = .96f, Rest = new(EyeShape.Open, 1, 2, 3, Mouth.Happy, .7f) },
        Far = far, Near = near, Pose = pose, NearFree = true, EyeMiddle = 472,
        Leg = new Leg
        {
            Cloth = orange, Boot = violet.Darker(.15f), BootTop = 200, Cuff = gold, CuffLength = 8, Top = 48, Ankle = 34,
            OnLeg = paper =>
            {
                for (var i = 0; i < 8; i++) paper.Bit(Diamond(0, 2 + i * 33, 11, 17), gold.Lighter(.25f), .15f);
            },
        },
    };

    static void Head(Doll doll, bool mask = true)
    {
        doll.Add(Layer.HairBack, paper => paper.Locks(hair, """
            -.04 38 100,-20 140,10 168,40
            .02 40 98,0 130,40 158,78
            -.02 40 92,10 108,60 116,100
            """, .5f, true), Swing.Ponytail with { Limit = 18, Hertz = 1.9f });
        doll.Add(Layer.HairBack, paper => paper.Nape(hair, true));
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, -10, 10);
            paper.Fringe(hair, """
                .02 44 0,-170 80,-136 110,-70 112,-10 104,36
                .02 48 -4,-172 -82,-146 -122,-80 -132,-14
                -.03 42 -4,-170 -66,-136 -92,-70 -96,-10 -94,30
                .03 42 0,-170 60,-130 86,-80 86,-30 78,-4
                .03 40 -4,-168 -48,-130 -74,-84 -76,-40 -66,-16
                -.05 38 0,-168 36,-126 52,-80 50,-34
                -.04 38 -4,-168 -26,-130 -46,-84 -40,-26
                .03 40 -2,-168 4,-120 2,-76 -4,-28
                """);
            paper.Shine(hair, strength: .18f);
        });
        if (mask) doll.Add(Layer.Hat, Mask);
    }

    static void Mask(Paper paper) => paper.At(78, -112, () =>
    {
        foreach (var side in new[] { -1, 1 })
        {
            paper.Sheet(Shapes.Polygon(new(side * 22, -54), new(side * 58, -112), new(side * 66, -34)), cream, null, .7f);
            paper.Sheet(Shapes.Polygon(new(side * 36, -56), new(side * 55, -92), new(side * 58, -42)), orange, null, .3f);
        }
        paper.Sheet(Shapes.Closed("-68,-18 -58,-50 -24,-66 0,-68 24,-66 58,-50 68,-18 56,14 28,44 ^0,74 -28,44 -56,14"), cream.Lighter(.3f), null, 1, .06f);
        paper.Sheet(Shapes.Closed("^0,-66 14,-38 12,-18 ^0,0 -12,-18 -14,-38"), orange, null, .3f);
        foreach (var side in new[] { -1, 1 })
        {
            paper.Flat(Shapes.Closed($"^{side * 12},4 {side * 26},-12 ^{side * 54},-16 {side * 40},6 {side * 24},10"), Tint.Hex("33203f"));
            paper.Line(Shapes.Open($"^{side * 24},30 ^{side * 48},20"), red, 3.6f);
            paper.Line(Shapes.Open($"^{side * 20},40 ^{side * 42},32"), red, 3.6f);
        }
        paper.Flat(Shapes.Closed("-9,56 0,51 9,56 0,70"), Tint.Hex("33203f"));
    }, 17, 1.04f);

    static void Tail(Paper paper)
    {
        var brush = Shapes.Closed("^520,660 560,690 610,700 660,672 690,610 694,540 ^682,466 740,520 782,600 780,680 730,748 660,768 590,752 ^524,726");
        paper.Sheet(brush, orange, () =>
        {
            paper.Line(Shapes.Open("560,706 620,722 680,708 714,680"), orange.Darker(.22f), 2.6f);
            paper.Sheet(Shapes.Closed("^682,460 740,510 ^786,590 ^770,566 ^748,598 ^728,556 ^712,584 ^690,560"), cream.Lighter(.2f), null, .5f);
        }, .6f, .06f);
    }

    static void Hoop(Paper paper)
    {
        var ring = Shapes.Disc(-14, -84, 86).Without(Shapes.Disc(-14, -84, 70));
        paper.Sheet(ring, gold, () =>
        {
            for (var i = 0; i < 10; i++)
            {
                SKPoint a = Shapes.Round(-14, -84, 66, i * 36), b = Shapes.Round(-14, -84, 90, i * 36 + 6);
                paper.Line(Shapes.Open($"^{a.X},{a.Y} ^{b.X},{b.Y}"), red, 14, false);
            }
        }, .6f, .05f);
    }
}
