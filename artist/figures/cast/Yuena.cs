using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>06 ユエナ, who reads the moon.</summary>
static class Yuena
{
    static readonly SKColor hair = Tint.Hex("b7abd4"), skin = Tint.Hex("fbdac0"), night = Tint.Hex("2f3c8c"), blue = Tint.Hex("4257b0"), pale = Tint.Hex("f0deab"), ivory = Tint.Hex("fdf4dc");

    public static Doll Blue()
    {
        var doll = New(
            new Arm { Sleeve = night, Cuff = pale, CuffLength = 6, CuffWider = 4, Flare = 34, Hand = Hand.Fist, Thing = Orb },
            new Arm { Sleeve = night, Cuff = pale, CuffLength = 6, CuffWider = 4, Flare = 30, Hand = Hand.Rest },
            new Pose { Head = 0, Far = (46, 98), Near = (-22, 68), FarThing = -4, FarFoot = (-20, 0), NearFoot = (20, 1) });
        Head(doll);
        doll.Add(Layer.Petticoat, paper => paper.Sheet(Bell(700, 936, 353, 628, 12), night.Darker(.3f)), Swing.LongGown);
        doll.Torso(night);
        doll.Add(Layer.Skirt, paper =>
        {
            var gown = Bell(562, 918, 364, 621, 20, Edge.Waves, 3, 5, bulge: .62f);
            var dice = new Dice(6);
            paper.Sheet(gown, night, () =>
            {
                paper.Pleated(gown, night, 6, 26);
                for (var i = 0; i < 17; i++)
                {
                    var t = dice.Next();
                    paper.Bit(Shapes.Spark(490 + dice.Between(-34, 34) * (1 + t), 720 + t * 170, dice.Pick(5f, 7f, 10f)), pale.Mix(night, dice.Between(0, .3f)), .15f);
                }
                paper.Hem(gown, pale, 8);
            }, .6f, .2f);
            void Panel(string pins)
            {
                var panel = Shapes.Closed(pins);
                paper.Sheet(panel, blue, () =>
                {
                    paper.Line(panel, pale, 3);
                    paper.Hem(panel, pale, 6);
                }, .8f, .1f);
            }
            Panel("^446,562 468,566 ^486,564 470,690 ^432,818 404,808 ^381,800 414,680");
            Panel("^500,564 520,566 ^538,562 574,680 ^605,800 580,812 ^556,818 520,690");
            paper.Line(Shapes.Open("^486,560 ^486,640"), ivory, 2.4f);
            paper.Bit(Shapes.Spark(486, 650, 14), ivory, .4f);
        }, Swing.LongGown);
        doll.Belt(pale.Darker(.04f), null, 546, 16);
        doll.ShoulderCape(blue, pale, 506, 92);
        doll.Add(Layer.Collar, paper =>
        {
            var collar = Shapes.Closed("^449,414 470,424 ^492,424 514,422 ^537,412 ^542,444 492,460 ^446,442");
            paper.Sheet(collar, night, () => paper.Hem(collar, pale, 4), .6f);
            paper.Sheet(Shapes.Spark(491, 474, 18), ivory, null, .6f);
        });
        return doll;
    }

    static Doll New(Arm far, Arm near, Pose pose) => new()
    {
        Face = new Face { Skin = skin, Iris = Tint.Hex("4a55a8"), Brow = Tint.Hex("77699c"), EyeHeight = .86f, Rest = new(EyeShape.Open, .9f, 3, -3, Mouth.Smile, .6f) },
        Far = far, Near = near, Pose = pose, Leg = new Leg { Cloth = night, Boot = blue, SoleColor = pale, Slipper = true, Hidden = true },
    };

    static void Head(Doll doll)
    {
        doll.Add(Layer.HairBack, paper => paper.Locks(hair, """
            -.09 88 66,-40 120,140 146,300 206,470
            -.05 84 50,-40 90,140 120,300 152,494
            .03 74 70,-40 134,120 172,280 180,512
            -.03 70 84,-40 146,100 186,240 230,458
            .05 60 60,-20 94,120 110,200 126,300
            """, .5f, true, .6f), Swing.Ponytail with { Limit = 20 });
        doll.Add(Layer.HairBack, paper =>
        {
            var veil = Shapes.Closed("^60,-150 110,-130 138,-60 150,20 174,110 ^206,208 170,204 ^138,220 120,100 110,0 60,-60");
            paper.Sheet(veil, blue.Mix(night, .5f), () => paper.Folds(night, "90,-120 150,230,16"), .8f);
        }, Swing.LongCape with { Bone = "veil", Limit = 16 });
        doll.Add(Layer.HairBack, paper => paper.Nape(hair));
        doll.Add(Layer.Locks, paper => paper.Lock(hair.Darker(.03f), 40, "-80,-60 -98,30 -104,120 -92,218", .5f, true), Swing.Ponytail with { Bone = "lock", Limit = 12 });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, 0, 20);
            paper.Fringe(hair, """
                .03 46 10,-166 88,-130 108,-40 104,60 118,206
                .02 42 -2,-168 -74,-136 -98,-70 -100,0 -94,60
                .02 40 8,-168 62,-134 84,-84 82,-44 68,-14
                .03 40 0,-168 -48,-134 -72,-84 -76,-40 -70,-12
                -.05 38 8,-168 42,-128 54,-80 50,-50 42,-28
                -.04 36 0,-168 -24,-128 -42,-84 -46,-50 -44,-30
                -.02 36 6,-166 22,-126 26,-80 24,-50 18,-30
                .05 36 2,-166 -6,-126 -14,-80 -14,-50 -12,-26
                """);
            paper.Shine(hair, strength: .34f);
        });
        doll.Add(Layer.Hat, paper =>
        {
            var veil = Shapes.Closed("^-92,-108 -74,-146 -20,-180 44,-190 104,-164 138,-96 148,-10 160,70 ^132,74 122,-20 104,-84 62,-134 0,-152 -56,-138");
            paper.Sheet(veil, blue.Mix(night, .5f), () => paper.Folds(night, "100,-130 146,90,10"), .8f, .05f);
            paper.Sheet(Shapes.Closed("^-98,-112 -60,-142 0,-156 60,-144 ^98,-88 ^92,-130 60,-166 0,-178 -60,-164 ^-90,-138"), blue, null, .6f);
            paper.Pearls("-78,-126,6 -46,-138,6 -12,-142,6.5 22,-140,6 56,-133,6", pale);
            paper.Sheet(Crescent(-24, -194, 58, -90, .62f), pale, null, .8f, .06f);
            paper.Sheet(Shapes.Spark(-24, -186, 33), ivory, null, .6f, .03f);
        });
    }

    public static void Orb(Paper paper)
    {
        paper.Sheet(Shapes.Closed("-18,-4 0,-10 16,-4 12,10 -12,10"), pale.Darker(.2f), null, .3f);
        var ball = Shapes.Disc(8, -44, 44);
        paper.Sheet(ball, Tint.Hex("5f7bd0"), () =>
        {
            paper.Bit(Crescent(2, -48, 21, -36), pale, .3f);
            paper.Bit(Shapes.Spark(28, -64, 8), ivory, .1f);
            paper.Bit(Shapes.Spark(-14, -26, 6.5f), ivory, .1f);
            paper.Flat(Shapes.Oval(-16, -64, 13, 7), SKColors.White.Fade(.45f));
        }, .7f, .12f);
    }
}
