using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>09 ボルダン, the old knight.</summary>
static class Boldan
{
    static readonly SKColor steel = Tint.Hex("9aa3b5"), bright = Tint.Hex("c9cedb"), skin = Tint.Hex("f2c9a6"), wine = Tint.Hex("6b2730"), gold = Tint.Hex("d99f3e"),
        red = Tint.Hex("bb2c36"), white = Tint.Hex("efebe4"), brown = Tint.Hex("4a2a2a"), cream = Tint.Hex("fff3d6"), sand = Tint.Hex("d2bb94");

    public static Doll Red()
    {
        var doll = New(
            Armoured(Hand.Fist, Shield, true),
            Armoured(Hand.Fist, Sword, false),
            new Pose { Head = 0, Far = (40, 100), Near = (-4, 4), NearThing = 180, FarFoot = (-38, -6), NearFoot = (34, -1) });
        Head(doll);
        doll.BackCape(wine, gold, "^470,520 ^560,440 606,540 640,700 ^668,850 620,838 ^560,832 ^510,856 ^476,848 470,760");
        doll.Torso(steel, null, 22);
        doll.Add(Layer.Skirt, paper =>
        {
            var plates = Shapes.Closed("^424,580 ^560,580 586,650 ^602,694 560,712 ^540,714 ^438,712 410,704 ^384,690 406,640");
            paper.Sheet(plates, steel.Lighter(.04f), () => paper.Hem(plates, gold, 6));
        }, Swing.Trousers);
        doll.Add(Layer.Skirt, paper =>
        {
            var tabard = Shapes.Closed("^456,440 490,446 ^528,440 530,580 540,690 ^547,764 ^490,794 ^433,762 444,690 454,580");
            paper.Sheet(tabard, wine, () =>
            {
                paper.Folds(wine, "470,590 456,800,16; 512,590 524,800,16");
                paper.Hem(tabard, gold, 9);
            }, .8f, .14f);
            for (var i = 0; i < 5; i++)
            {
                var turn = new[] { -66, 66, -34, 34, 0 }[i];
                paper.At(486, 546, () => paper.Sheet(Shapes.Closed("^0,0 -10,-26 -9,-46 0,-56 9,-46 10,-26"), i < 4 ? gold.Lighter(.06f * (i / 2)) : gold.Lighter(.16f), null, .4f), turn);
            }
        }, Swing.Skirt with { Covers = false, Hertz = 2.4f });
        doll.Belt(brown, gold, 584, 26, 410, 564);
        doll.Add(Layer.Cape, paper =>
        {
            foreach (var x in new[] { 416f, 574 })
            {
                paper.Sheet(Dome(x, 486, 48, 64), steel.Darker(.05f), null, .9f);
                paper.Sheet(Dome(x, 484, 40, 54), steel.Lighter(.12f), null, .5f);
                paper.Sheet(Dome(x, 478, 29, 38), bright, null, .5f);
                paper.Bit(Shapes.Disc(x, 462, 9), gold, .4f);
            }
        });
        return doll;
    }

    static SKPath Dome(float x, float foot, float half, float high) =>
        Shapes.Closed($"^{x - half},{foot} {x - half},{foot - high * .45f} {x - half * .62f},{foot - high * .9f} {x},{foot - high} {x + half * .62f},{foot - high * .9f} {x + half},{foot - high * .45f} ^{x + half},{foot}");

    static Arm Armoured(Hand hand, Action<Paper> thing, bool shield) => new()
    {
        Sleeve = steel, Cuff = gold, CuffLength = 13, CuffWider = 11, Hand = hand, Glove = steel.Darker(.2f), Thing = thing, ThingInFront = shield, Shoulder = 58, Wrist = 44,
        OnLower = paper =>
        {
            paper.Sheet(Shapes.Disc(0, -4, 25), bright, null, .6f);
            paper.Bit(Shapes.Star(0, -4, 18, 13, 10), steel, .2f);
            paper.Bit(Shapes.Disc(0, -4, 6), gold, .3f);
        },
    };

    static Doll New(Arm far, Arm near, Pose pose) => new()
    {
        FarShoulder = new(416, 466), NearShoulder = new(574, 468), NearWeapon = true, ClipsOfItsOwn = ["near arm", "the shield of 09", "09"], Ear = false,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("7a6d60"), Brow = white, BrowWidth = 17, Lashes = false, EyeHeight = .84f, Rest = new(EyeShape.Open, .88f, -4, -3, Mouth.Smile, .5f),
        },
        Far = far, Near = near, Pose = pose,
        Leg = new Leg { Cloth = steel, Boot = steel.Lighter(.05f), Cuff = gold, CuffLength = 22, BootTop = 124, Top = 64, Ankle = 50 },
    };

    static void Head(Doll doll)
    {
        doll.Add(Layer.HairBack, paper =>
        {
            paper.Sheet(Shapes.Closed("^20,-170 30,-230 70,-258 130,-262 190,-228 228,-160 234,-80 ^196,40 184,-20 150,-90 100,-130"), red, null, .6f);
            paper.Sheet(Shapes.Closed("^30,-176 60,-214 110,-230 160,-196 186,-140 ^200,-100 160,-146 110,-162 60,-150"), Tint.Hex("d63c40"), null, .7f);
        }, Swing.Stiff(520, 200, 690, 300, 1.9f, .3f, .3f, 13));
        doll.Add(Layer.HairBack, paper => paper.Sheet(Shapes.Closed("^-104,-40 -90,40 -40,80 40,92 110,84 128,20 128,-60 60,-140 -60,-140"), steel.Darker(.2f)));
        doll.Add(Layer.Fringe, paper =>
        {
            // Beard and moustache; the mouth looks out between them.
            var beard = Shapes.Closed("^-92,-4 -96,40 -74,84 -44,116 ^-20,150 ^-6,136 ^8,152 50,116 86,66 96,10 ^92,-8 ^78,26 40,42 8,44 -22,40 -56,42 ^-82,26");
            var lips = Shapes.Oval(-21, 66, 16, 13);
            paper.Sheet(beard.Without(lips), white, () =>
            {
                foreach (var line in new[] { "-62,70 -52,98 -34,118", "-28,92 -24,116 -22,134", "6,88 4,112 0,130", "38,78 30,104 16,126" }) paper.Line(Shapes.Open(line), white.Darker(.2f), 2);
            }, .7f, .1f);
            paper.Sheet(Shapes.Closed("^-22,38 -48,36 -74,50 ^-92,74 -64,70 -40,62 ^-20,54"), white.Lighter(.3f), null, .6f, .06f);
            paper.Sheet(Shapes.Closed("^-22,38 6,34 40,48 ^64,80 34,70 4,64 ^-22,54"), white.Lighter(.3f), null, .6f, .06f);
        });
        doll.Add(Layer.Hat, paper =>
        {
            paper.Sheet(Shapes.Closed("^-104,-60 ^-88,-64 -88,-10 ^-90,12 ^-100,8"), steel, null, .6f);
            paper.Sheet(Shapes.Closed("^84,-70 ^126,-50 124,0 ^118,40 ^96,48 94,0"), steel.Darker(.05f), null, .7f);
            var helmet = Shapes.Closed("^-110,-36 -108,-92 -84,-146 -40,-180 14,-189 66,-178 106,-140 126,-86 ^127,-30 80,-58 10,-70 -60,-60");
            paper.Sheet(helmet, steel.Lighter(.06f), () => paper.Hem(helmet, gold, 19), 1, .1f);
            paper.Sheet(Shapes.Closed("^-4,-188 14,-190 ^24,-188 ^20,-80 ^-13,-80"), bright, null, .5f);
            paper.Pearls("-88,-56,4.5 -56,-70,4.5 40,-76,4.5 82,-62,4.5 112,-40,4.5", cream);
            paper.Sheet(Shapes.Disc(96, -12, 22), bright.Darker(.05f), null, .7f);
            paper.Bit(Shapes.Disc(96, -12, 11), gold, .4f);
        });
    }

    static void Shield(Paper paper)
    {
        const float x = -12, y = 8;
        paper.Sheet(Shapes.Disc(x, y, 117), steel, null, 1);
        paper.Sheet(Shapes.Disc(x, y, 102), wine, null, .3f);
        for (var i = 0; i < 12; i++)
        {
            var at = Shapes.Round(x, y, 109, i * 30);
            paper.Bit(Shapes.Disc(at.X, at.Y, 5), cream, .3f);
        }
        for (var i = 0; i < 4; i++)
            paper.At(x, y, () => paper.Sheet(Shapes.Closed("^16,16 20,58 44,70 ^74,74 70,44 58,20"), sand, null, .5f), i * 90);
        paper.Sheet(Shapes.Disc(x, y, 38), gold, null, .6f);
        paper.Bit(Shapes.Star(x, y, 24, 10, 8, 0), cream, .4f);
    }

    public static void Sword(Paper paper)
    {
        paper.Sheet(Shapes.Box(-5, -22, 10, 40, 3), brown, null, .3f);
        var blade = Shapes.Polygon(new(-13, -26), new(13, -26), new(13, -230), new(0, -256), new(-13, -230));
        paper.Cut(blade, new Sheet(bright.Lighter(.3f), bright.Darker(.12f)) { Height = .5f, Grain = .2f, EdgeWidth = 1 }, () => paper.Line(Shapes.Open("0,-40 0,-220"), steel.Darker(.1f), 2.5f));
        paper.Sheet(Shapes.Box(-38, -32, 76, 13, 5), gold, null, .6f);
    }
}
