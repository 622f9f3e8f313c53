using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>0B ムギロ, the gardener.</summary>
static class Mugiro
{
    static readonly SKColor hair = Tint.Hex("3d2724"), skin = Tint.Hex("aa6f48"), terra = Tint.Hex("c25c32"), cream = Tint.Hex("efe4d2"), green = Tint.Hex("2f8a52"),
        straw = Tint.Hex("e2ba62"), moss = Tint.Hex("587746"), blue = Tint.Hex("6fa7c6"), red = Tint.Hex("c22f36");

    public static Doll Green()
    {
        var doll = New(
            new Arm { Sleeve = cream, Cuff = terra.Lighter(.1f), Hand = Hand.Fist, Thing = Can },
            new Arm { Sleeve = cream, Cuff = terra.Lighter(.1f), Shoulder = 52, Wrist = 40 },
            new Pose { Head = 0, Far = (44, 22), Near = (-30, 46), FarFoot = (-42, -6), NearFoot = (28, -1) });
        Head(doll);
        doll.Torso(cream);
        doll.Add(Layer.Skirt, paper =>
        {
            var legs = Shapes.Closed("^438,544 ^544,544 564,620 ^560,726 526,734 ^494,728 492,708 486,702 480,710 ^478,728 446,734 ^418,724 426,620");
            paper.Sheet(legs, terra, null, .5f, .08f);
            paper.Sheet(Shapes.Closed("422,660 434,654 456,664 458,690 444,708 424,706 416,690"), terra.Lighter(.06f), null, .4f);
            paper.Sheet(Shapes.Closed("^452,478 ^532,478 542,540 ^552,606 492,620 ^436,604 444,540"), terra.Lighter(.02f), null, .7f, .08f);
            paper.Sheet(Shapes.Closed("^466,512 ^524,512 ^522,560 494,572 ^470,560"), terra.Lighter(.12f), () => paper.Line(Shapes.Open("^464,526 ^526,526"), terra.Lighter(.3f), 1.6f), .5f);
        }, Swing.Trousers);
        doll.Add(Layer.Belt, paper =>
        {
            foreach (var (x, slope) in new[] { (460f, 8f), (526, -10) })
            {
                paper.Sheet(Shapes.Tube([(x - slope, 440, 17), (x, 492, 17)]), terra.Darker(.06f), null, .4f);
                paper.Bit(Shapes.Disc(x, 488, 8), straw.Lighter(.1f), .4f);
            }
        });
        doll.Kerchief(green, paper => paper.Buttons(cream, 3.4f, (460, 448), (486, 456), (514, 450)));
        return doll;
    }

    static Doll New(Arm far, Arm near, Pose pose) => new()
    {
        Turning = .2f, NearFree = true, Ear = false,
        Face = new Face { Skin = skin, Iris = Tint.Hex("5c9a3c"), Brow = hair, Lashes = false, EyeHeight = .94f, Rest = new(EyeShape.Open, .97f, 0, -3, Mouth.Smile, .55f) },
        Far = far, Near = near, Pose = pose,
        Leg = new Leg { Cloth = terra, Boot = moss, Cuff = moss.Lighter(.2f), CuffLength = 17, BootTop = 162, Top = 62, Ankle = 52 },
    };

    static void Head(Doll doll, bool hat = true)
    {
        doll.Add(Layer.HairBack, paper =>
        {
            paper.Nape(hair, true);
            paper.Sheet(Shapes.Box(-96, -120, 214, 140, 40), hair.Darker(.1f), null, .2f);
            paper.Curls(hair, "104,-34,22 118,8,22 144,8,19 112,44,22 90,72,21 62,84,20");
        }, null);
        doll.Add(Layer.Fringe, paper => paper.Curls(hair,
            "-94,-22,16 -92,6,14 -78,-50,20 -44,-64,22 -2,-64,23 38,-68,22 74,-56,23 96,-24,20 92,10,16 -56,-40,14 18,-44,15 54,-44,14"));
        if (hat) doll.Add(Layer.Hat, StrawHat);
    }

    static void StrawHat(Paper paper)
    {
        var brim = Shapes.Closed("-198,-56 -186,-80 -120,-104 -20,-114 80,-112 160,-86 206,-58 206,-44 190,-42 120,-66 10,-80 -110,-66 -180,-46 -196,-48");
        paper.Sheet(brim, straw, () =>
        {
            for (var i = -12; i <= 12; i++) paper.Line(Shapes.Open($"{10 + i * 9},-112 {10 + i * 17},-40"), straw.Darker(.16f), 1.1f);
            paper.Line(Shapes.Open("-196,-64 -110,-88 10,-98 120,-88 206,-60"), straw.Darker(.2f), 1.4f);
            paper.Line(Shapes.Open("-190,-54 -110,-76 10,-88 120,-76 200,-52"), straw.Darker(.2f), 1.4f);
        }, 1.1f, .1f);
        var crown = Shapes.Closed("^-98,-98 -96,-150 -78,-194 -30,-214 20,-216 70,-212 100,-180 108,-140 ^107,-98 60,-118 0,-122 -60,-114");
        paper.Sheet(crown, straw.Lighter(.05f), () =>
        {
            for (var i = 0; i < 4; i++) paper.Line(Shapes.Open($"-104,{-120 - i * 24} 0,{-142 - i * 22} 112,{-116 - i * 24}"), straw.Darker(.2f), 1.4f);
            paper.Sheet(Shapes.Closed("^-104,-124 -60,-140 0,-146 60,-140 ^112,-124 ^112,-94 60,-116 0,-122 -60,-114 ^-104,-92"), red, null, .4f);
        }, .8f, .06f);
        paper.Leaf(-38, -114, -4, -118, 20, green, .4f);
        Sunflower(paper, -66, -126, 33);
    }

    public static void Sunflower(Paper paper, float x, float y, float r)
    {
        paper.Flower(x, y, r, Tint.Hex("d98f24"), straw, 12, 15);
        paper.Flower(x, y, r * .94f, Tint.Hex("f2bd35"), straw, 12);
        paper.Bit(Shapes.Disc(x, y, r * .48f), Tint.Hex("5e3626"), .4f);
        paper.Bit(Shapes.Disc(x, y, r * .27f), Tint.Hex("7d4a30"), .2f);
    }

    static void Can(Paper paper)
    {
        paper.Sheet(Shapes.Tube([(-40, 100, 20), (-112, 40, 17)]), blue.Darker(.08f), null, .4f);
        paper.Sheet(Shapes.Polygon(new(-146, 32), new(-122, 12), new(-100, 28), new(-126, 54)), blue.Lighter(.1f), () => paper.Buttons(Tint.Hex("2d4a63"), 2.6f, (-128, 28), (-120, 36), (-130, 40)), .5f);
        paper.Line(Shapes.Open("-42,58 -40,20 -22,0 2,-6 26,0 42,20 42,58"), blue.Darker(.16f), 8);
        paper.Line(Shapes.Open("-42,58 -40,20 -22,0 2,-6 26,0 42,20 42,58"), blue.Darker(.04f), 5);
        paper.Sheet(Shapes.Closed("^-44,64 ^46,64 ^54,150 ^-52,150"), blue, null, .7f, .14f);
        paper.Sheet(Shapes.Box(-50, 56, 102, 12, 5), blue.Lighter(.2f), null, .5f);
        paper.Sheet(Shapes.Box(-54, 134, 110, 9, 3), blue.Lighter(.16f), null, .4f);
        paper.Flower(2, 100, 20, Tint.Hex("fbf6ee"), Tint.Hex("e0a040"));
    }
}
