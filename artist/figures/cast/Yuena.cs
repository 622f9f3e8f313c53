/*
 * Builds three dolls of one figure, one per costume, by handing drawing callbacks to the layers of
 * a Doll. Blue, Red and Green start from New, which sets the face and legs they share, and then
 * add hair, headdress, skirts, belt and collar. Hair serves the three of them, Veil only Red and,
 * through Head, Blue. What the far hand holds is passed to New as the arm's Thing: Orb, SunMirror
 * or Lots, drawn near 0,0. Clothes have coordinates around x 490 and the head around x 0, so
 * shapes can't move between these groups unchanged.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>06 ユエナ, who reads the moon.</summary>
static class Yuena
{
    /// <summary>
    /// Hair and skin colour the three dolls alike. Night and pale belong to the costume of Blue,
    /// but New also gives them to the legs of Red and Green.
    /// </summary>
    static readonly SKColor hair = Tint.Hex("b7abd4"), skin = Tint.Hex("fbdac0"), night = Tint.Hex("2f3c8c"), blue = Tint.Hex("4257b0"),
        pale = Tint.Hex("f0deab"), ivory = Tint.Hex("fdf4dc");

    public static Doll Blue()
    {
        // No shoe colour is passed here, so New falls back to blue.
        var doll = New(
            new Arm { Sleeve = night, Cuff = pale, CuffLength = 6, CuffWider = 4, Flare = 34, Hand = Hand.Fist, Thing = Orb },
            new Arm { Sleeve = night, Cuff = pale, CuffLength = 6, CuffWider = 4, Flare = 30, Hand = Hand.Rest },
            new Pose { Head = 0, Far = (46, 98), Near = (-22, 68), FarThing = -4, FarFoot = (-20, 0), NearFoot = (20, 1), Emblem = (18, -45) });
        Head(doll);
        // The petticoat runs to 936 and the gown only to 918, so a dark strip is left to show
        // beneath the waves of the hem.
        doll.Add(Layer.Petticoat, paper => paper.Sheet(Bell(700, 936, 353, 628, 12), night.Darker(.3f)), Swing.LongGown);
        doll.Torso(night);
        doll.Add(Layer.Skirt, paper =>
        {
            var gown = Bell(562, 918, 364, 621, 20, Edge.Waves, 3, 5, bulge: .62f);
            // Made inside the callback from a constant, so that each run starts the same sequence
            // again. The order of the calls on it matters: one more call in the loop would move
            // the sparks that follow.
            var dice = new Dice(6);
            paper.Sheet(gown, night, () =>
            {
                paper.Pleated(gown, night, 6, 26);
                for (var i = 0; i < 17; i++)
                {
                    // Height and spread come from the same t, so the sparks widen with the gown: t
                    // = 0 gives y 720 and up to 34 to either side of 490, t = .5 gives y 805 and
                    // up to 51.
                    var t = dice.Next();
                    paper.Detail(Shapes.Spark(490 + dice.Between(-34, 34) * (1 + t), 720 + t * 170, dice.Pick(5f, 7f, 10f)),
                        pale.Mix(night, dice.Between(0, .3f)), .15f);
                }
                paper.Hem(gown, pale, 8);
            }, .6f, .2f);
            // The second path repeats the points of the front edge of the outline, and so does the
            // one for the other tail. Change both paths together, or the trimming leaves the
            // cloth.
            paper.CoatTail(blue, pale, "^446,562 468,566 ^486,564 470,690 ^432,818 404,808 ^381,800 414,680", "^486,564 470,690 ^432,818");
            paper.CoatTail(blue, pale, "^500,564 520,566 ^538,562 574,680 ^605,800 580,812 ^556,818 520,690", "^500,564 520,690 ^556,818");
            paper.Line(Shapes.Open("^486,560 ^486,640"), ivory, 2.4f);
            paper.Detail(Shapes.Spark(486, 650, 14), ivory, .4f);
        }, Swing.LongGown);
        doll.Belt(pale.Darker(.04f), null, 546, 16);
        doll.ShoulderCape(blue, pale, 506, 92);
        doll.Add(Layer.Collar, paper =>
        {
            var collar = Shapes.Closed("^449,414 470,424 ^492,424 514,422 ^537,412 ^542,444 492,460 ^446,442");
            paper.Sheet(collar, night, () => paper.Hem(collar, pale, 4), .6f);
            // Comes after the collar, so that it lies over the point where the collar closes.
            paper.Sheet(Shapes.Spark(491, 474, 18), ivory, null, .6f);
        });
        return doll;
    }

    /// <summary>朝焼けの予言者, who foretells the morning.</summary>
    public static Doll Red()
    {
        SKColor dawn = Tint.Hex("c2413c"), rose = Tint.Hex("e08a62"), sun = Tint.Hex("f2c25a"), wine = Tint.Hex("7c2a3c"), light = Tint.Hex("fff0cc");
        // SunMirror needs two colours besides the paper, so a lambda supplies them, while Orb and
        // Lots fit as they are. The last argument, rose, replaces the blue of the shoes.
        var doll = New(
            new Arm
            {
                Sleeve = dawn, Cuff = sun, CuffLength = 6, CuffWider = 4, Flare = 34, Hand = Hand.Fist, Thing = paper => SunMirror(paper, sun, dawn)
            },
            new Arm { Sleeve = dawn, Cuff = sun, CuffLength = 6, CuffWider = 4, Flare = 30 },
            new Pose { Head = 0, Far = (50, 112), Near = (-22, 68), FarThing = -8, FarFoot = (-20, 0), NearFoot = (20, 1), Emblem = (22, -110) }, rose);
        Hair(doll);
        // Veil adds to Layer.Hat, as does the crown of rays below, so the order of these two steps
        // is the order in which the layer receives them.
        Veil(doll, wine);
        doll.Add(Layer.Hat, paper =>
        {
            // Nine rays, 18 degrees apart, run from -72 to 72. Even ones are long and gold, so
            // both ends and the upright middle ray (i = 4) are long. The lambda reads i itself and
            // relies on At running it at once; after the loop i would be 9 for every ray.
            for (var i = 0; i < 9; i++)
                paper.At(2, -146, () => paper.Sheet(Shapes.Polygon(new(-10, -40), new(10, -40), new(0, i % 2 == 0 ? -96 : -76)), i % 2 == 0
                    ? sun : rose, null, .5f), -72 + i * 18);
            // The half disc has a radius of 48 and the rays start 40 from the same centre, so it
            // covers their blunt ends.
            paper.Sheet(Shapes.Fan(2, -146, 0, 48, 180, 360, 16, 0), light, null, .7f);
            paper.Sheet(Shapes.Closed("^-92,-104 -50,-140 2,-152 60,-140 ^102,-96 ^100,-82 60,-122 2,-134 -50,-122 ^-94,-90"), sun, null, .6f);
        });
        doll.Add(Layer.Petticoat, paper => paper.Sheet(Bell(700, 936, 353, 628, 12), wine), Swing.LongGown);
        doll.Torso(dawn);
        doll.Add(Layer.Skirt, paper =>
        {
            // Sheets in the colours of the sky before sunrise, from wine red below to light above.
            var gown = Bell(562, 918, 364, 621, 20, Edge.Waves, 3, 5, bulge: .62f);
            paper.Sheet(gown, wine, () =>
            {
                SKColor[] steps = [Tint.Hex("a23544"), dawn, Tint.Hex("d9664c"), rose, sun];
                // Discs shrink from a radius of 320 to 136 around the waist, and each covers the
                // middle of the one before, which leaves rings. They must go from large to small.
                // Below y 880 on the centre line the wine of the gown itself remains.
                for (var i = 0; i < steps.Length; i++) paper.Sheet(Shapes.Disc(491, 560, 320 - i * 46), steps[i], null, .6f, .04f);
                paper.Hem(gown, sun, 8);
            });
        }, Swing.LongGown);
        doll.Panels(dawn, sun, 800, 112, .5f, Swing.LongGown);
        doll.Belt(sun, null, 546, 16);
        doll.ShoulderCape(rose, light, 506, 92, Edge.Points, 7);
        doll.Add(Layer.Collar, paper =>
        {
            var collar = Shapes.Closed("^449,414 470,424 ^492,424 514,422 ^537,412 ^542,444 492,460 ^446,442");
            paper.Sheet(collar, dawn, () => paper.Hem(collar, sun, 4), .6f);
            paper.Sheet(Shapes.Star(491, 474, 19, 11, 12), light, null, .6f);
        });
        return doll;
    }

    /// <summary>縁日のくじ売り, who sells lots at the fair.</summary>
    public static Doll Green()
    {
        SKColor jade = Tint.Hex("3f8f73"), cream = Tint.Hex("f4ecdc"), red = Tint.Hex("cf4a42"), gold = Tint.Hex("e6b450");
        var doll = New(
            new Arm { Sleeve = jade, Cuff = cream, CuffLength = 7, Flare = 40, Hand = Hand.Fist, Thing = Lots },
            new Arm { Sleeve = jade, Cuff = cream, CuffLength = 7, Flare = 36 },
            new Pose { Head = 2, Far = (48, 116), Near = (-22, 66), FarThing = -6, FarFoot = (-12, 0), NearFoot = (14, 1), Emblem = (0, -80) }, red);
        // This costume has no veil, so it takes Hair alone and builds its own headdress.
        Hair(doll);
        doll.Add(Layer.Hat, paper =>
        {
            paper.Flower(76, -116, 28, red, gold);
            paper.Flower(104, -82, 20, cream, gold);
            paper.Line(Shapes.Open("96,-70 100,-30 96,4"), red, 4);
            paper.Detail(Shapes.Disc(96, 8, 7), gold, .4f);
            // Each slip reaches from 40 above its turning point to 4 below, so it leans from its
            // foot like something stuck into the hair.
            foreach (var (x, turn) in new[] { (-60f, -30f), (-40, -16) }) paper.At(x, -140, () =>
                paper.Sheet(Shapes.Box(-7, -40, 14, 44, 2), cream, () => paper.Flat(Shapes.Disc(0, -28, 4), red), .5f), turn);
        });
        doll.Torso(jade);
        doll.Add(Layer.Skirt, paper =>
        {
            var robe = Bell(562, 924, 398, 586, 8, bulge: .72f);
            paper.Sheet(robe, jade, () =>
            {
                var dice = new Dice(8);
                // The outline of a windmill repeats after a quarter turn, so an angle below 90
                // gives it any position it can have. The arguments are evaluated from left to
                // right, which fixes the order of the dice.
                for (var i = 0; i < 16; i++) Windmill(paper, dice.Between(410, 576), dice.Between(650, 900), 15, dice.Pick(cream, gold, red), dice.Next() * 90);
                paper.Hem(robe, cream, 8);
            }, .6f, .12f);
            // The cream line goes through the same three points as the left edge of this
            // overlapping front, so move them together.
            paper.Sheet(Shapes.Closed("^500,562 ^538,562 570,740 ^588,920 ^540,934 516,740"), jade.Darker(.05f), () =>
                paper.Line(Shapes.Open("500,562 516,740 540,934"), cream, 5), .5f);
        }, Swing.LongGown);
        doll.Add(Layer.Belt, paper =>
        {
            paper.Sheet(Shapes.Closed("^440,516 492,526 ^542,516 ^546,584 492,596 ^436,584"), red, () =>
            {
                paper.Line(Shapes.Open("436,556 492,566 546,556"), gold, 7);
                for (var i = 0; i < 5; i++) paper.Detail(Shapes.Spark(452 + i * 20, 538, 7), gold, .1f);
            }, .7f);
        });
        doll.Add(Layer.Collar, paper =>
        {
            paper.Sheet(Shapes.Tube([(460, 416, 20), (480, 470, 20), (496, 522, 18)]), cream, null, .5f);
            // The two bands cross between y 470 and 522: there the first goes from x 480 to 496,
            // this one from 508 to 484. Being second, it lies on top.
            paper.Sheet(Shapes.Tube([(526, 414, 20), (508, 470, 20), (484, 522, 18)]), cream, null, .6f);
        });
        return doll;
    }

    /// <summary>
    /// Returns a doll without hair or clothes; the caller has to add those layers. Null for the
    /// shoes means blue, while Red passes rose and Green red.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose, SKColor? shoes = null) => new()
    {
        ClipVariants = ["06"], Tempo = 1.4f,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("4a55a8"), Brow = Tint.Hex("77699c"), EyeHeight = .86f,
            Rest = new(EyeShape.Open, .9f, 3, -3, Mouth.Smile, .6f)
        },
        FarArm = far, NearArm = near, Pose = pose, Leg = new Leg
        {
            Cloth = night, Boot = shoes ?? blue, SoleColor = pale, Slipper = true,
            Hidden = true
        },
    };

    static void Windmill(Paper paper, float x, float y, float r, SKColor color, float turn)
    {
        // One blade is a triangle from the centre, turned four times by 90 degrees; with r = 15
        // its corners are 0,0 and 0,-15 and 9,-10.5. Opposite blades share a shade because i % 2
        // alternates, and At must run the lambda before i moves on.
        for (var i = 0; i < 4; i++) paper.At(x, y, () => paper.Flat(Shapes.Closed($"^0,0 ^0,{-r} {r * .6f},{-r * .7f}"), i % 2 == 0 ? color
            : color.Darker(.2f)), turn + i * 90);
    }

    static void SunMirror(Paper paper, SKColor sun, SKColor dawn)
    {
        paper.Sheet(Shapes.Tube([(0, -50, 10), (0, 56, 11)], true), dawn.Darker(.3f), null, .4f);
        // The pleats reach from 40 to 74 around the centre of the mirror. The disc of 50 that
        // follows hides their inner ends and leaves a rim of 24.
        paper.Pleats(0, -112, 40, 74, 0, 360, 24, sun, sun.Darker(.18f));
        paper.Sheet(Shapes.Disc(0, -112, 50), Tint.Hex("fff0cc"), () =>
        {
            // Painted from far to near: this land, then the sun, then the nearer land, which hides
            // the foot of the sun. Both lands reach 60 to either side, past the radius of 50, so
            // their ends stay out of the picture in the mirror.
            paper.Flat(Shapes.Closed("^-60,-100 -20,-106 20,-96 ^60,-102 ^60,-40 ^-60,-40"), Tint.Hex("e08a62"));
            paper.Flat(Shapes.Disc(6, -104, 20), dawn);
            paper.Flat(Shapes.Closed("^-60,-92 -20,-98 20,-88 ^60,-94 ^60,-40 ^-60,-40"), Tint.Hex("c2413c").Mix(sun, .35f));
        }, .7f, .05f);
        paper.Detail(Shapes.Disc(0, 58, 9), sun, .4f);
    }

    static void Lots(Paper paper)
    {
        SKColor cream = Tint.Hex("f8f0de"), red = Tint.Hex("cf4a42");
        // Seven strips open like a hand of cards from -54 to 54 degrees. Odd ones are .05 darker,
        // so that neighbours stay distinct where they overlap near the grip.
        for (var i = 0; i < 7; i++)
            paper.At(0, -8, () =>
            {
                paper.Sheet(Shapes.Box(-12, -136, 24, 128, 3), cream.Darker(i % 2 * .05f), () =>
                {
                    paper.Flat(Shapes.Disc(0, -118, 5), red);
                    for (var k = 0; k < 3; k++) paper.Line(Shapes.Open($"^-6,{-100 + k * 14} ^6,{-100 + k * 14}"), Tint.Hex("8a7a6a"), 2.4f);
                }, .6f);
            }, -54 + i * 18);
    }

    /// <summary>
    /// Dresses the head for Blue only. Hair and veil come first, and the cap, pearls, crescent and
    /// spark are then added to Layer.Hat after the veil.
    /// </summary>
    static void Head(Doll doll)
    {
        Hair(doll);
        Veil(doll, blue.Mix(night, .5f));
        doll.Add(Layer.Hat, paper =>
        {
            paper.Sheet(Shapes.Closed("^-98,-112 -60,-142 0,-156 60,-144 ^98,-88 ^92,-130 60,-166 0,-178 -60,-164 ^-90,-138"), blue, null, .6f);
            paper.Pearls("-78,-126,6 -46,-138,6 -12,-142,6.5 22,-140,6 56,-133,6", pale);
            paper.Sheet(Crescent(-24, -194, 58, -90, .62f), pale, null, .8f, .06f);
            paper.Sheet(Shapes.Spark(-24, -186, 33), ivory, null, .6f, .03f);
        });
    }

    static void Veil(Doll doll, SKColor color)
    {
        // This hanging end swings on a bone of its own. The with expression makes a changed copy,
        // so Swing.LongCape keeps its values for other users.
        doll.Add(Layer.Hat, paper =>
        {
            var veil = Shapes.Closed("^130,-40 146,-40 154,20 176,110 ^206,208 170,204 ^138,220 138,100 133,20");
            paper.Sheet(veil, color, () => paper.Folds(color, "90,-120 150,230,16"), .8f);
        }, Swing.LongCape with { Bone = "veil", Limit = 16 });
        // The part around the head has no swing. Its right side runs down past y 70, while the
        // hanging end starts at -40, so it overlaps the upper end of the moving piece.
        doll.Add(Layer.Hat, paper =>
        {
            var veil = Shapes.Closed("^-92,-108 -74,-146 -20,-180 44,-190 104,-164 138,-96 148,-10 160,70 ^132,74 122,-20 104,-84 " +
                "62,-134 0,-152 -56,-138");
            paper.Sheet(veil, color, () => paper.Folds(color, "100,-130 146,90,10"), .8f, .05f);
        });
    }

    /// <summary>
    /// A change here shows in the three costumes. The rows of numbers in the raw strings stand for
    /// one lock each: two settings, then points from root to tip.
    /// </summary>
    static void Hair(Doll doll)
    {
        doll.Add(Layer.HairBack, paper => paper.Locks(hair, """
            -.09 88 66,-40 120,140 146,300 206,470
            -.05 84 50,-40 90,140 120,300 152,494
            .03 74 70,-40 134,120 172,280 180,512
            -.03 70 84,-40 146,100 186,240 230,458
            .05 60 60,-20 94,120 110,200 126,300
            """, .5f, true, .6f), Swing.Ponytail with { Limit = 20 });
        // Added without a swing, unlike the long locks before it, so the back of the head stays
        // covered while they move.
        doll.Add(Layer.HairBack, paper => paper.Nape(hair));
        doll.Add(Layer.Locks, paper => paper.Lock(hair.Darker(.03f), 38, "-62,-90 -94,0 -102,110 -92,218", .5f, true),
            Swing.Ponytail with { Bone = "lock", Limit = 12 });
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
            // Comes last, so that the light falls on the crown and the strands together.
            paper.Shine(hair, strength: .34f);
        });
    }

    public static void Orb(Paper paper)
    {
        paper.Sheet(Shapes.Closed("-18,-4 0,-10 16,-4 12,10 -12,10"), pale.Darker(.2f), null, .3f);
        var ball = Shapes.Disc(8, -44, 44);
        // The ball reaches down to y 0 and its stand up to -10, so the ball, drawn second, sits in
        // the stand instead of behind it.
        paper.Sheet(ball, Tint.Hex("5f7bd0"), () =>
        {
            paper.Detail(Crescent(2, -48, 21, -36), pale, .3f);
            paper.Detail(Shapes.Spark(28, -64, 8), ivory, .1f);
            paper.Detail(Shapes.Spark(-14, -26, 6.5f), ivory, .1f);
            paper.Flat(Shapes.Oval(-16, -64, 13, 7), SKColors.White.Fade(.45f));
        }, .7f, .12f);
    }
}
