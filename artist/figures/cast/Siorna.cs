using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>0D シオルナ, the librarian.</summary>
static class Siorna
{
    static readonly SKColor hair = Tint.Hex("262a52"), skin = Tint.Hex("fbdcc4"), dusty = Tint.Hex("7799bd"), blue = Tint.Hex("4a719f"), cream = Tint.Hex("f5efe3"),
        gold = Tint.Hex("d99f3e"), wine = Tint.Hex("6f2a35"), red = Tint.Hex("cf3a3c"), page = Tint.Hex("fbf3e0");

    public static Doll Blue()
    {
        var doll = New(
            new Arm { Sleeve = dusty, Cuff = cream, CuffLength = 10, CuffWider = 10, Hand = Hand.Fist, Thing = Book, Flare = 6 },
            new Arm { Sleeve = dusty, Cuff = cream, CuffLength = 10, CuffWider = 10, Hand = Hand.Fist, Thing = Quill, Flare = 6, Shoulder = 52 },
            new Pose { Head = -6, Far = (42, 90), Near = (-20, 86), NearThing = 18, FarFoot = (-14, -6), NearFoot = (12, -1) });
        Head(doll);
        doll.Torso(cream, paper =>
        {
            paper.Sheet(Shapes.Closed("^450,436 ^478,434 472,500 ^476,600 ^440,600"), dusty, null, .5f);
            paper.Sheet(Shapes.Closed("^510,434 ^534,436 ^546,600 ^514,600 512,500"), dusty, null, .5f);
        });
        doll.Add(Layer.Skirt, paper =>
        {
            var skirt = Bell(562, 884, 400, 582, 10, bulge: .66f);
            paper.Sheet(skirt, blue, () =>
            {
                paper.Pleated(skirt, blue, 4, 18);
                paper.Hem(skirt, cream, 6);
            }, .6f, .1f);
            void Panel(string pins)
            {
                var panel = Shapes.Closed(pins);
                paper.Sheet(panel, dusty, () =>
                {
                    paper.Line(panel, cream.Darker(.08f), 2.6f);
                    paper.Hem(panel, Tint.Hex("cdb894"), 6);
                }, .8f, .08f);
            }
            Panel("^446,550 ^476,552 470,680 ^443,800 416,798 ^393,792 420,660");
            Panel("^516,552 ^540,550 574,660 ^601,792 574,800 ^553,798 522,680");
        }, Swing.Skirt with { Covers = false });
        doll.ShirtCollar(cream.Lighter(.2f), .95f);
        doll.Add(Layer.Collar, paper => paper.Bow(486, 452, blue, .36f));
        return doll;
    }

    static Doll New(Arm far, Arm near, Pose pose) => new()
    {
        Turning = .25f, NearFree = true,
        Face = new Face { Skin = skin, Iris = Tint.Hex("6f8fc0"), Brow = hair, EyeHeight = .92f, Rest = new(EyeShape.Open, .98f, 2, -4, Mouth.Calm, .8f) },
        Far = far, Near = near, Pose = pose,
        Leg = new Leg { Cloth = Tint.Hex("4a3550"), Boot = Tint.Hex("4d3552"), BootTop = 170, Top = 48 },
    };

    static void Head(Doll doll, bool glasses = true)
    {
        doll.Add(Layer.HairBack, paper =>
        {
            var fall = Shapes.Closed("^-96,-60 40,-150 110,-100 128,0 138,120 ^158,246 120,256 60,252 0,262 ^-66,268 -80,140");
            paper.Sheet(fall, hair.Darker(.05f), () =>
            {
                foreach (var x in new[] { 60, 86, 112, 130 }) paper.Line(Shapes.Open($"{x - 14},-60 {x},80 {x + 10},250"), hair.Lighter(.16f), 1.6f);
                paper.Line(Shapes.Open("118,-20 126,40 130,110"), hair.Lighter(.34f), 5);
            }, .6f);
        }, Swing.Ponytail with { Limit = 14 });
        doll.Add(Layer.Locks, paper => paper.Lock(hair, 34, "-80,-60 -94,30 -96,100 -80,178", .5f, true), Swing.Ponytail with { Bone = "lock", Limit = 10 });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, -6, 12);
            // Cut straight with scissors.
            var fringe = Shapes.Closed("^-96,-30 -92,-92 -62,-146 -10,-176 30,-176 70,-146 96,-96 ^104,-24 60,-30 0,-34 -50,-32");
            paper.Sheet(fringe, hair, () =>
            {
                foreach (var line in new[] { "0,-178 -60,-110 -78,-20", "4,-178 -34,-104 -46,-20", "8,-178 -8,-100 -14,-20", "14,-178 22,-100 18,-20", "18,-178 52,-104 50,-20", "22,-178 76,-110 80,-16" })
                    paper.Line(Shapes.Open(line), hair.Lighter(.2f), 1.5f);
            }, .6f);
            paper.Fringe(hair, """
                .02 34 26,-172 92,-130 112,-64 110,-10 100,34
                .02 36 0,-172 -74,-136 -98,-76 -98,-20 -90,16
                """);
            paper.Shine(hair, strength: .14f);
        });
        doll.Add(Layer.Hat, paper =>
        {
            if (glasses) Glasses(paper);
            paper.At(92, -130, () =>
            {
                paper.Sheet(Shapes.Closed("^0,0 0,-36 28,-66 52,-68 66,-52 54,-26 26,-6"), dusty, null, .7f);
                paper.Sheet(Shapes.Closed("^0,0 32,-4 62,6 74,26 60,46 38,44 14,24"), dusty.Darker(.08f), null, .7f);
                paper.Sheet(Shapes.Disc(0, 0, 13), gold, null, .5f);
            });
        });
    }

    static void Glasses(Paper paper)
    {
        paper.Canvas.Save();
        foreach (var (x, rx) in new[] { (-52f, 29f), (29, 34) })
        {
            paper.Flat(Shapes.Oval(x, 3, rx, 34), SKColors.White.Fade(.1f));
            paper.Line(Shapes.Oval(x, 4, rx, 34), gold.Darker(.25f).Fade(.5f), 4.4f);
            paper.Line(Shapes.Oval(x, 3, rx, 34), gold, 3.6f);
        }
        paper.Line(Shapes.Open("-24,-2 -14,-9 -5,-2"), gold, 3.6f);
        paper.Line(Shapes.Open("63,-4 92,-14"), gold, 3.6f);
        paper.Canvas.Restore();
    }

    static void Quill(Paper paper)
    {
        paper.Leaf(0, 20, 0, -150, 27, Tint.Hex("f3f2f0"), .6f, 6);
        paper.Line(Shapes.Open("0,40 2,-40 0,-140"), Tint.Hex("9a8a80"), 2);
    }

    static void Book(Paper paper) => paper.At(-10, -20, () =>
    {
        paper.Sheet(Shapes.Closed("^-6,20 ^8,20 ^12,74 ^2,62 ^-10,74"), red, null, .4f);
        paper.Sheet(Shapes.Closed("^-142,-92 ^-6,-96 ^110,-116 ^118,-8 60,-16 0,12 -60,0 ^-128,18"), wine, null, .7f);
        var left = Shapes.Closed("^-134,-96 -90,-118 -40,-112 ^0,-90 ^2,4 -40,-18 -80,-16 ^-122,4");
        var right = Shapes.Closed("^0,-90 30,-118 70,-130 ^106,-122 ^114,-22 70,-24 36,-16 ^2,4");
        paper.Sheet(left, page, () => Lines(paper, -118, -14, 6, -8), .4f, .1f);
        paper.Sheet(right, page, () =>
        {
            Lines(paper, 20, 104, -10, -22);
            paper.Bit(Crescent(60, -92, 20, -30), gold, .4f);
            paper.Bit(Shapes.Spark(86, -102, 9), gold, .2f);
        }, .4f, .1f);
        paper.Sheet(Shapes.Closed("^2,-90 8,-130 40,-150 ^72,-168 64,-130 36,-116"), page, null, .6f);
    });

    static void Lines(Paper paper, float from, float to, float slope, float arch)
    {
        for (var i = 0; i < 5; i++)
        {
            var y = -84 + i * 16;
            paper.Line(Shapes.Open($"{from},{y} {(from + to) / 2},{y + arch} {to},{y + slope}"), Tint.Hex("b5a48c"), 2);
        }
    }
}
