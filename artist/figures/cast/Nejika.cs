using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>08 ネジカ, who makes machines and mends them.</summary>
static class Nejika
{
    static readonly SKColor hair = Tint.Hex("df7560"), skin = Tint.Hex("fbdcc2"), turquoise = Tint.Hex("22828a"), copper = Tint.Hex("b2783a"), cream = Tint.Hex("f0e9dc"),
        yellow = Tint.Hex("e2ad3a"), brown = Tint.Hex("8f5a30"), steel = Tint.Hex("b3bacb");

    public static Doll Red()
    {
        var doll = New(
            new Arm { Sleeve = cream, Cuff = copper, CuffLength = 19, Hand = Hand.Rest, Glove = copper.Darker(.05f) },
            new Arm { Sleeve = cream, Cuff = copper, CuffLength = 19, Hand = Hand.Fist, Glove = copper.Darker(.05f), Thing = Wrench, Shoulder = 50 },
            new Pose { Head = 2, Far = (14, 0), Near = (-22, 188), NearThing = 56, FarFoot = (-30, -6), NearFoot = (20, -1) });
        Head(doll);
        doll.Torso(cream);
        doll.Add(Layer.Skirt, paper =>
        {
            var legs = Shapes.Closed("^444,590 ^540,590 554,650 ^564,726 530,734 ^500,728 498,708 490,704 484,710 ^484,728 448,734 ^412,722 426,660");
            paper.Sheet(legs, turquoise);
            paper.Sheet(Shapes.Closed("^454,506 ^530,506 540,560 ^550,604 492,616 ^430,602 440,560"), turquoise, null, .5f);
            paper.Sheet(Shapes.Closed("^466,520 ^522,520 ^522,556 494,568 ^468,556"), turquoise.Lighter(.05f), () => paper.Line(Shapes.Open("^468,553 494,563 ^522,553"), yellow, 3), .4f);
        }, Swing.Trousers);
        doll.Add(Layer.Belt, paper =>
        {
            foreach (var (x, slope) in new[] { (458f, 6f), (528, -8) })
            {
                paper.Sheet(Shapes.Tube([(x - slope, 440, 15), (x, 512, 15)]), turquoise.Darker(.08f), null, .4f);
                paper.Bit(Shapes.Disc(x, 506, 7.5f), yellow, .4f);
            }
            paper.Sheet(Shapes.Closed("^434,610 492,622 ^552,606 ^553,626 492,640 ^432,630"), brown.Darker(.15f), null, .5f);
            foreach (var (x, color) in new[] { (440f, Tint.Hex("cf3a3c")), (454, Tint.Hex("d7dbe6")) }) paper.Bit(Shapes.Box(x, 600, 8, 40, 3), color, .3f);
            paper.Sheet(Shapes.Closed("^428,632 446,636 ^466,632 466,668 452,684 438,682 428,668"), brown, null, .6f);
            paper.Sheet(Shapes.Closed("512,612 540,604 566,616 566,652 550,668 522,666 508,648"), brown, null, .7f);
            paper.Sheet(Cog(474, 624, 20, 8), yellow.Lighter(.1f), null, .5f);
            paper.Bit(Shapes.Disc(474, 624, 6.5f), brown.Darker(.2f), .2f);
        });
        doll.Kerchief(yellow, null, false);
        return doll;
    }

    static Doll New(Arm far, Arm near, Pose pose) => new()
    {
        Size = .908f, EyeLine = 375, NearFree = true, NearWeapon = true, ClipsOfItsOwn = ["near arm", "08"],
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("2a9a9a"), Brow = Tint.Hex("a84a38"), Rest = new(EyeShape.Open, 1.02f, 2, 3, Mouth.Happy, .7f),
            Marks = paper =>
            {
                foreach (var (x, y) in new[] { (48f, 46f), (52, 56), (46, 66) })
                    paper.Line(Shapes.Open($"{x},{y} {x + 20},{y - 5}"), Tint.Hex("5a4a50").Fade(.5f), 3.4f);
            },
        },
        Far = far, Near = near, Pose = pose,
        Leg = new Leg { Cloth = turquoise, Boot = Tint.Hex("6f3b2c"), Cuff = copper, CuffLength = 12, BootTop = 176, Top = 62, Ankle = 48 },
    };

    static void Head(Doll doll)
    {
        void Tail(string locks, Swing swing) => doll.Add(Layer.HairBack, paper => paper.Locks(hair, locks, .5f, true), swing);
        Tail("""
            .03 38 -72,-92 -112,-92 -142,-62 -154,-6
            -.05 38 -74,-104 -116,-122 -154,-108 -178,-66
            .04 38 -74,-114 -104,-160 -134,-168 -164,-132
            """, Swing.Stiff(410, 300, 330, 340, 1.6f, .3f, .3f, 18));
        Tail("""
            -.07 36 96,-84 124,-60 146,-10 152,54
            .02 40 98,-92 146,-84 186,-40 200,24
            -.04 42 100,-102 162,-118 212,-90 232,-24
            .04 42 100,-112 140,-162 192,-154 230,-92
            """, Swing.Stiff(590, 300, 690, 370, 1.6f, .3f, .3f, 18));
        doll.Add(Layer.HairBack, paper =>
        {
            paper.Nape(hair);
            paper.Sheet(Shapes.Disc(-84, -76, 15), Tint.Hex("22828a"), null, .5f);
            paper.Sheet(Shapes.Disc(104, -84, 16), Tint.Hex("22828a"), null, .5f);
        });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, -10, 50);
            paper.Fringe(hair, """
                .02 44 30,-172 92,-136 112,-64 110,0 102,60
                .02 40 20,-172 -60,-140 -88,-80 -92,-20 -94,16
                .02 42 28,-170 74,-134 92,-84 90,-40 78,-4
                .04 40 18,-170 -40,-136 -66,-86 -68,-46 -62,-14
                -.05 38 26,-168 54,-126 64,-80 58,-46 48,-22
                -.04 38 20,-168 -14,-126 -34,-80 -36,-50 -30,-22
                .04 38 26,-168 28,-120 22,-76 18,-50 10,-18
                """);
            paper.Shine(hair, strength: .3f);
            paper.Lock(hair.Lighter(.04f), 38, "16,-162 40,-182 74,-150 84,-110", .5f);
        });
        doll.Add(Layer.Hat, Goggles);
    }

    static void Goggles(Paper paper)
    {
        paper.Sheet(Shapes.Closed("^-96,-96 -70,-120 ^-60,-104 ^-78,-80 ^-92,-78"), Tint.Hex("5e382c"), null, .5f);
        paper.Sheet(Shapes.Closed("^74,-108 104,-100 ^122,-84 ^120,-66 96,-78 ^76,-88"), Tint.Hex("5e382c"), null, .5f);
        foreach (var (x, y, rx) in new[] { (-36f, -112f, 38f), (42, -106, 46) })
        {
            paper.Sheet(Shapes.Oval(x, y, rx + 3, 41), copper, null, .9f);
            var glass = Shapes.Oval(x, y, rx - 6, 32);
            paper.Cut(glass, new Sheet(Tint.Hex("8fe3e0"), Tint.Hex("2f9eb0")) { Height = .3f, Grain = .15f, EdgeWidth = 1 }, () =>
            {
                paper.Flat(Shapes.Polygon(new(x - 22, y + 34), new(x + 2, y - 36), new(x + 14, y - 36), new(x - 8, y + 34)), SKColors.White.Fade(.42f));
                paper.Flat(Shapes.Polygon(new(x - 2, y + 34), new(x + 20, y - 36), new(x + 25, y - 36), new(x + 4, y + 34)), SKColors.White.Fade(.42f));
            });
        }
        paper.Sheet(Shapes.Box(-6, -118, 13, 14, 4), Tint.Hex("7a4a2c"), null, .5f);
    }

    public static SKPath Cog(float x, float y, float r, int teeth)
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i < teeth; i++)
            foreach (var (part, far) in new[] { (-.26f, .74f), (-.19f, 1f), (.19f, 1f), (.26f, .74f) })
            {
                var at = Shapes.Round(x, y, r * far, 360f * (i + part) / teeth);
                if (i == 0 && part == -.26f) path.MoveTo(at);
                else path.LineTo(at);
            }
        path.Close();
        return path.Detach();
    }

    public static void Wrench(Paper paper)
    {
        paper.Sheet(Shapes.Tube([(0, 84, 20), (0, -190, 24)]), steel, () => paper.Line(Shapes.Open("0,64 0,-160"), steel.Darker(.14f), 9), .6f, .05f);
        paper.Sheet(Shapes.Box(-13, 22, 26, 30, 4), Tint.Hex("c9343c"), null, .4f);
        var ring = Shapes.Disc(0, 104, 30).Without(Shapes.Disc(0, 104, 14));
        paper.Sheet(ring, steel.Lighter(.1f), null, .6f);
        var head = Shapes.Disc(0, -216, 51).Without(Shapes.Polygon(new(-18, -210), new(-18, -290), new(18, -290), new(18, -210), new(0, -198)));
        paper.Sheet(head, steel.Lighter(.04f), null, .8f, .08f);
    }
}
