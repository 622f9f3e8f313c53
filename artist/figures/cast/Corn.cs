/*
 * Builds the three costumes of one character as layered paper dolls. Red, Blue and Green first
 * call New for the shared face, tempo and limbs, then Head for the hair, and then add clothes as
 * drawing callbacks on named layers. Clothes are placed in the coordinates of the whole figure,
 * around x 490, while head pieces and held things are drawn around an origin of their own. Within
 * one callback the order of the calls matters, since later shapes are painted over earlier ones.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>0C コルン, the acrobat behind a fox's mask.</summary>
static class Corn
{
    /// <summary>
    /// Shared by the three costumes and the helpers. Blue and Green declare locals for their own
    /// palettes, and Green's local cream hides this one inside that method.
    /// </summary>
    static readonly SKColor hair = Tint.Hex("442a5a"), skin = Tint.Hex("fbdcc4"), orange = Tint.Hex("dc7328"), violet = Tint.Hex("553079"),
        cream = Tint.Hex("f2e9db"), gold = Tint.Hex("e9bf6a"), red = Tint.Hex("d23a3c");

    public static Doll Red()
    {
        // No Leg is passed here, so New falls back to Tights. The hoop goes to the far hand as a
        // method group, with no colours to capture.
        var doll = New(
            new Arm { Sleeve = cream, Cuff = orange, CuffLength = 8, Hand = Hand.Fist, Thing = Hoop, Shoulder = 42, Wrist = 32 },
            new Arm { Sleeve = cream, Cuff = orange, CuffLength = 8, Hand = Hand.Open, Shoulder = 42, Wrist = 32 },
            new Pose { Head = 1, Far = (94, 132), Near = (-106, -146), FarThing = 0, FarFoot = (-38, -6), NearFoot = (38, -1), Emblem = (0, -88) });
        Head(doll);
        // The same tail as Green's, with the same swing, but without rings and with a pale tip.
        doll.Add(Layer.Tail, paper => Tail(paper, orange, cream.Lighter(.2f), false), Swing.Stiff(530, 690, 740, 560, 1.4f, .25f, .2f, 16));
        doll.Torso(cream, paper =>
        {
            // The centres are 38 apart across and 80 down, exactly twice the half sizes 19 and 40,
            // so neighbouring diamonds meet at their corners: the first ends at x 453, where the
            // second begins. The gaps between them form cream diamonds of the same size.
            for (var x = 0; x < 4; x++)
                for (var y = 0; y < 4; y++)
                    paper.Flat(Diamond(434 + x * 38, 446 + y * 80, 19, 40), violet);
            // Starts three columns left of the diamonds and ends four past the last one, so that
            // lines slanting in from either side also cross the chest.
            for (var x = -3; x < 8; x++)
            {
                // The line moves 95 across while falling 200, the same slope as a diamond's 19 by
                // 40, and starts level with the top corners at 446 - 40 = 406. It therefore runs
                // along the diamonds' edges. Change the diamond size and these numbers together.
                paper.Line(Shapes.Open($"^{434 + x * 38},406 ^{434 + x * 38 + 95},606"), orange.Darker(.1f), 1.8f);
                paper.Line(Shapes.Open($"^{434 + x * 38},406 ^{434 + x * 38 - 95},606"), orange.Darker(.1f), 1.8f);
            }
        });
        doll.Add(Layer.Skirt, paper =>
        {
            var skirt = Bell(560, 682, 392, 592, 20, Edge.Points, 4, 26);
            paper.Sheet(skirt, violet);
            // The five buttons are 50 apart from 392 to 592, which matches the two sides and the 4
            // points given to Bell above. A change to the hem has to be carried over here by hand.
            paper.Buttons(gold, 8, (392, 686), (442, 706), (492, 712), (542, 704), (592, 684));
        }, Swing.Skirt);
        doll.Add(Layer.Belt, paper => paper.Sheet(Shapes.Closed("^438,546 492,560 ^540,544 ^541,562 492,580 ^437,564"), gold, null, .6f));
        // Three frills from the widest to the narrowest, each painted over the one before, so that
        // a rim of the larger one stays visible. The centre also moves up and left by 2 each time.
        doll.Add(Layer.Collar, paper =>
        {
            paper.Sheet(Frill(486, 446, 64, 26), cream.Darker(.06f), null, .7f);
            paper.Sheet(Frill(484, 444, 54, 22), cream, null, .5f);
            paper.Sheet(Frill(482, 442, 43, 17), gold.Mix(cream, .6f), null, .4f);
        });
        return doll;
    }

    /// <summary>返しそびれの怪盗, a thief who always wants to give something back.</summary>
    public static Doll Blue()
    {
        SKColor night = Tint.Hex("2f3f78"), lining = Tint.Hex("5f7fc4"), white = Tint.Hex("f5f2ea"), silver = Tint.Hex("cfd6e4");
        // Blue brings its own Leg, so the diamond tights are not used. The parcel is wrapped in a
        // lambda because it needs this costume's colours.
        var doll = New(
            new Arm
            {
                Sleeve = night, Cuff = white, CuffLength = 12, Hand = Hand.Fist, Glove = white, Thing = paper =>
                Parcel(paper, lining, gold), Shoulder = 44, Wrist = 34
            },
            new Arm { Sleeve = night, Cuff = white, CuffLength = 12, Glove = white, Shoulder = 44, Wrist = 34 },
            new Pose { Head = 1, Far = (66, 128), Near = (-32, 44), FarFoot = (-38, -6), NearFoot = (38, -1), Emblem = (0, -50) },
            new Leg
            {
                Cloth = white.Darker(.05f), Boot = night.Darker(.3f), Cuff = silver, CuffLength = 9, BootTop = 132, Top = 48,
                Ankle = 36
            });
        // Must come after New, which sets this to true for the whole character.
        doll.NearArmInFront = false;
        // False leaves out the fox mask, as this costume puts a top hat and a half mask of its own
        // on the Hat layer.
        Head(doll, false);
        doll.Add(Layer.Hat, paper =>
        {
            // The hat and its feather are painted before the half mask, which therefore stays on
            // top where they meet.
            paper.TopHat(night, lining);
            paper.Leaf(74, -158, 122, -206, 26, white, .6f, 5);
            // Half a mask, which covers only the far eye.
            var half = Shapes.Closed("^-96,-22 -70,-36 -40,-32 ^-14,-18 -16,10 -34,34 -66,38 ^-90,18").Without(Shapes.Oval(-51, 1, 23, 25));
            paper.Sheet(half, white, () => paper.Line(half, silver, 3), .5f, .04f);
        });
        doll.BackCape(night.Darker(.12f), lining, "^480,440 ^560,440 600,540 650,660 ^704,770 664,758 632,780 596,756 ^556,776 520,640");
        doll.Torso(night, paper => paper.JacketFront(lining, white, gold, 3));
        doll.Breeches(white.Darker(.05f), white, 700);
        doll.Panels(night, lining, 690, 92, .1f);
        doll.Belt(night.Darker(.35f), silver, 548, 17);
        doll.Add(Layer.Collar, paper =>
        {
            // The bow is drawn after the collar, so its knot covers the dip in the middle of the
            // collar.
            paper.Sheet(Shapes.Closed("^438,404 462,424 ^490,432 518,424 ^548,400 ^552,448 520,440 492,462 462,440 ^434,448"), lining, null, .8f);
            paper.Bow(490, 448, white, .5f);
        });
        return doll;
    }

    /// <summary>化けくらべのたぬき, a shape-shifting tanuki.</summary>
    public static Doll Green()
    {
        SKColor fur = Tint.Hex("8a5f3c"), dark = Tint.Hex("4f3528"), leaf = Tint.Hex("6aa84f"), vest = Tint.Hex("3f7f5a"),
            cream = Tint.Hex("f3e9d6"), rope = Tint.Hex("d9b77a");
        var doll = New(
            new Arm
            {
                Sleeve = cream, Cuff = vest, CuffLength = 9, Hand = Hand.Fist, Thing = paper => LeafFan(paper, leaf), Shoulder = 44,
                Wrist = 36
            },
            new Arm { Sleeve = cream, Cuff = vest, CuffLength = 9, Hand = Hand.Open, Shoulder = 44, Wrist = 36 },
            new Pose { Head = 1, Far = (78, 132), Near = (-100, -140), FarThing = -10, FarFoot = (-38, -6), NearFoot = (38, -1), Emblem = (0, -80) },
            new Leg { Cloth = vest.Darker(.2f), Boot = dark, Cuff = rope, CuffLength = 10, BootTop = 196, Top = 52, Ankle = 38 });
        Head(doll, false);
        doll.Add(Layer.Hat, paper =>
        {
            paper.Ears(fur, dark, true);
            // The leaf on the head that shape-shifting needs.
            paper.Leaf(-24, -176, 44, -214, 40, leaf, .8f, 6);
        });
        // The shape and the swing are those of Red's tail; true switches on the dark rings.
        doll.Add(Layer.Tail, paper => Tail(paper, fur, dark, true), Swing.Stiff(530, 690, 740, 560, 1.4f, .25f, .2f, 16));
        doll.Torso(cream, paper =>
        {
            // Two separate fronts, ending at about x 476 and starting at 508, leave a strip of the
            // cream shirt open between them.
            paper.Sheet(Shapes.Closed("^444,436 ^476,430 468,520 ^474,600 ^438,600"), vest, null, .5f);
            paper.Sheet(Shapes.Closed("^508,430 ^542,436 ^546,600 ^512,600 518,520"), vest, null, .5f);
        });
        doll.Breeches(vest.Darker(.2f), rope, 708);
        doll.Skirt(vest, rope, 668, 86, Edge.Points, 5, 3, details: (paper, _) =>
        {
            // A leaf here points upwards from 12 to -16, so a turn of 180 makes it hang. The outer
            // two are turned 20 more and 20 less, which splays them to either side.
            foreach (var (x, y, turn) in new[] { (436f, 640f, 200f), (492, 650, 180), (546, 640, 160) }) paper.At(x, y, () =>
                paper.Leaf(0, 12, 0, -16, 15, leaf.Lighter(.1f), .2f), turn);
        });
        doll.Add(Layer.Belt, paper =>
        {
            paper.Line(Shapes.Open("440,556 492,568 542,556"), rope, 12);
            // Twelve short strokes make the twist of the rope. The sine is 0 at i = 0 and again at
            // i = 11, and adds nearly 8 in the middle, so the strokes follow the sag of the line
            // above. The divisor is the count minus one; change it with the count.
            for (var i = 0; i < 12; i++) paper.Line(Shapes.Open($"^{440 + i * 9},{552 + 8 * MathF.Sin(MathF.PI * i / 11)} " +
                $"^{446 + i * 9},{564 + 8 * MathF.Sin(MathF.PI * i / 11)}"), rope.Darker(.3f), 1.8f);
            // Two hanging rope ends, 8 wide at the top and 16 at the bottom, starting at y 568
            // where the rope sags lowest.
            foreach (var x in new[] { 478f, 502 }) paper.Sheet(Shapes.Closed($"^{x - 4},568 ^{x + 4},568 ^{x + 8},604 ^{x - 8},604"), rope, null, .4f);
        });
        doll.Kerchief(leaf, paper => paper.Buttons(cream, 3.4f, (460, 448), (486, 456), (514, 450)), false);
        return doll;
    }

    /// <summary>
    /// The sizes are measured from the centre, so the shape is twice half wide and twice high tall.
    /// The corners run from the top to the right, the bottom and the left.
    /// </summary>
    static SKPath Diamond(float x, float y, float half, float high) =>
        Shapes.Polygon(new(x, y - high), new(x + half, y), new(x, y + high), new(x - half, y));

    /// <summary>
    /// Makes an oval ruffle from a round wavy shape of size 100, scaled by rx / 100 and ry / 100
    /// and then moved to x, y. For rx 64 and ry 26 the factors are .64 and .26, so the waves are
    /// flattened along with the outline. The round path is disposed here; the returned one belongs
    /// to the caller.
    /// </summary>
    static SKPath Frill(float x, float y, float rx, float ry)
    {
        using var round = Shapes.Wavy(0, 0, 100, 6, 22);
        var flat = new SKPath();
        round.Transform(SKMatrix.CreateScaleTranslation(rx / 100, ry / 100, x, y), flat);
        return flat;
    }

    /// <summary>
    /// Gives what the three costumes have in common. A null leg means Tights. Each call returns a
    /// new Doll, so a costume may change its properties afterwards, as Blue does.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose, Leg? leg = null) => new()
    {
        ClipVariants = ["0C"], Tempo = .88f,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("d08a2c"), Brow = Tint.Hex("382252"), EyeHeight = .96f,
            Rest = new(EyeShape.Open, 1, 2, 3, Mouth.Happy, .7f)
        },
        FarArm = far, NearArm = near, Pose = pose, NearArmInFront = true, EyeX = 472, Leg = leg ?? Tights,
    };

    /// <summary>
    /// A property, so each doll gets its own Leg instead of sharing one.
    /// </summary>
    static Leg Tights => new()
    {
        Cloth = orange, Boot = violet.Darker(.15f), BootTop = 200, Cuff = gold, CuffLength = 8, Top = 48, Ankle = 34,
        OnLeg = paper =>
        {
            // The diamonds are 34 tall but only 33 apart, so they overlap by 1 and form an
            // unbroken chain down the leg, with centres from y 2 to 233.
            for (var i = 0; i < 8; i++) paper.Detail(Diamond(0, 2 + i * 33, 11, 17), gold.Lighter(.25f), .15f);
        },
    };

    static void Head(Doll doll, bool mask = true)
    {
        // In the block below a line is one lock: two numbers, then the points it passes through.
        // The with expression makes a changed copy, so the shared Swing.Ponytail keeps its values.
        doll.Add(Layer.HairBack, paper => paper.Locks(hair, """
            -.04 38 100,-20 140,10 168,40
            .02 40 98,0 130,40 158,78
            -.02 40 92,10 108,60 116,100
            """, .5f, true), Swing.Ponytail with { Limit = 18, Hertz = 1.9f });
        doll.Add(Layer.HairBack, paper => paper.Nape(hair, true));
        doll.Add(Layer.Fringe, paper =>
        {
            // The crown is the base for the fringe; the locks that start near y -170 are painted
            // over it, and the shine goes over both.
            paper.Crown(hair, -10, 10);
            paper.Fringe(hair, """
                .02 44 0,-170 80,-136 110,-70 112,-10 104,36
                .02 48 -4,-172 -78,-142 -104,-78 -114,-6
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

    /// <summary>
    /// Drawn around its own centre and then placed by At at the upper side of the head, tilted, so
    /// the face below stays free.
    /// </summary>
    static void Mask(Paper paper) => paper.At(78, -112, () =>
    {
        // Multiplying x by -1 and 1 mirrors the ear. Both ears come before the face of the mask,
        // which then hides their lower corners.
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

    /// <summary>
    /// Draws in figure coordinates, not around an origin. With rings it paints four broad bands in
    /// the tip colour; otherwise one fine line in darker fur. The tip comes last so that it covers
    /// the ends of the bands.
    /// </summary>
    static void Tail(Paper paper, SKColor fur, SKColor tip, bool rings)
    {
        var brush = Shapes.Closed("^520,660 560,690 610,700 660,672 690,610 694,540 ^682,466 740,520 782,600 780,680 730,748 660,768 " +
            "590,752 ^524,726");
        paper.Sheet(brush, fur, () =>
        {
            if (rings)
                foreach (var ring in new[] { "560,680 572,720 566,760", "630,680 660,720 664,780", "680,620 732,660 760,730",
                    "690,560 740,580 800,600" }) paper.Line(Shapes.Open(ring), tip, 26, false);
            else paper.Line(Shapes.Open("560,706 620,722 680,708 714,680"), fur.Darker(.22f), 2.6f);
            paper.Sheet(Shapes.Closed("^682,460 740,510 ^790,588 772,566 ^752,598 732,562 ^714,586 704,560 ^690,566"), tip, null, .5f);
        }, .6f, .06f);
    }

    static void Parcel(Paper paper, SKColor wrap, SKColor ribbon) => paper.At(-4, -44, () =>
    {
        paper.Sheet(Shapes.Polygon(new(-46, -30), new(40, -38), new(46, 34), new(-40, 42)), wrap, () =>
        {
            // Both ribbons run a little past the edges of the parcel, so no bare paper shows at
            // their ends. The bow is added outside the callback, on top of where the upright one
            // begins.
            paper.Line(Shapes.Open("^-4,-40 ^4,44"), ribbon, 12);
            paper.Line(Shapes.Open("^-50,8 ^50,-2"), ribbon, 12);
        }, .9f);
        paper.Bow(-4, -38, ribbon, .6f);
        paper.Sheet(Shapes.Polygon(new(20, -34), new(64, -58), new(76, -36), new(32, -14)), Tint.Hex("f5f2ea"), () =>
            paper.Line(Shapes.Open("^40,-36 ^64,-48"), Tint.Hex("8a7a6a"), 2.4f), .6f);
    });

    static void LeafFan(Paper paper, SKColor leaf)
    {
        paper.Sheet(Shapes.Tube([(0, -40, 9), (0, 46, 10)], true), Tint.Hex("7a5234"), null, .4f);
        for (var i = 0; i < 7; i++)
        {
            // Gives the order from the outside in, so that the middle leaf is painted last and
            // lies on top. At side 3 the leaf is turned 75, darkened by .15 and 30 shorter, with
            // its tip at -88; at side 0 it stands upright, reaches -118 and keeps its colour.
            var side = new[] { -3, 3, -2, 2, -1, 1, 0 }[i];
            paper.At(0, -34, () => paper.Leaf(0, 0, 0, -118 + MathF.Abs(side) * 10, 44, leaf.Darker(MathF.Abs(side) * .05f), .6f), side * 25);
        }
    }

    /// <summary>
    /// The ring is a disc of radius 86 with a hole of radius 70.
    /// </summary>
    static void Hoop(Paper paper)
    {
        var ring = Shapes.Disc(-14, -84, 86).Without(Shapes.Disc(-14, -84, 70));
        paper.Sheet(ring, gold, () =>
        {
            for (var i = 0; i < 10; i++)
            {
                // Ten stripes, 36 degrees apart, so they close the circle evenly. Each runs from
                // radius 66 to 90, which is 4 beyond both edges of the ring, and its outer end is
                // 6 degrees further on, which gives the slant.
                SKPoint a = Shapes.Polar(-14, -84, 66, i * 36), b = Shapes.Polar(-14, -84, 90, i * 36 + 6);
                paper.Line(Shapes.Open($"^{a.X},{a.Y} ^{b.X},{b.Y}"), red, 14, false);
            }
        }, .6f, .05f);
    }
}
