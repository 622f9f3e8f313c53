/*
 * Builds the three costumes of a character who carries a lantern, a burning sword or a teapot. New
 * supplies the shared face, tempo and default boots, Head adds the hair, and the costume methods
 * then put their clothes on the layers as drawing callbacks. The held things are methods that draw
 * around the hand's own origin; Crook in turn hangs Lantern from its hook. Clothes use the
 * coordinates of the whole figure instead. Where parts join, the one that hides the seam is
 * painted last.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>02 カガロ, who carries the light.</summary>
static class Kagaro
{
    /// <summary>
    /// Used across the costumes and the held things: amber, for example, colours a scarf, a hair
    /// tie, the sword's grip and a bow tie. A change here reaches all of them.
    /// </summary>
    static readonly SKColor hair = Tint.Hex("26444e"), skin = Tint.Hex("f8d6ba"), teal = Tint.Hex("334a56"), amber = Tint.Hex("d98a2b"),
        gold = Tint.Hex("e0aa4e"), brown = Tint.Hex("6b4232"), boots = Tint.Hex("4b2d2b");

    public static Doll Blue()
    {
        // No Leg is given, so New supplies the boots.
        var doll = New(
            new Arm { Sleeve = teal, Cuff = gold, Hand = Hand.Fist, Glove = brown, Thing = Crook },
            new Arm { Sleeve = teal, Cuff = gold, Hand = Hand.Rest, Glove = brown },
            new Pose { Head = 0, Far = (68, 94), Near = (-10, 4), FarFoot = (-20, -6), NearFoot = (16, -1), Emblem = (-50, -70) }, .3f);
        Head(doll);
        doll.Add(Layer.Petticoat, paper =>
        {
            // One path serves both as the outline and as the guide for the pleats, so they stay in
            // step when the numbers of Bell change.
            var lining = Bell(600, 896, 374, 620, 4);
            paper.Sheet(lining, teal.Darker(.3f), () => paper.Pleated(lining, teal.Darker(.3f), 4));
        }, Swing.Petticoat);
        doll.Torso(teal, paper =>
        {
            // The narrow wedge of shirt tapers from 50 wide at the neck to 6 at the waist, and the
            // buttons sit to the right of it on the coat.
            paper.Sheet(Shapes.Closed("^462,440 ^512,440 ^486,560 ^480,560"), Tint.Hex("e9e0d2"), null, .3f);
            paper.Buttons(gold, 5, (505, 500), (501, 526));
        });
        doll.Add(Layer.Skirt, paper =>
        {
            // The second string repeats the inner edge of the outline, from 482,562 down to
            // 454,888. It has to match the outline, or the gold trim would leave the cloth. The
            // tail after this one does the same with its own inner edge, starting at 480,562, so
            // the two overlap by 2 at the waist and part below.
            paper.CoatTail(teal, gold, "^446,560 464,566 ^482,562 474,700 ^454,888 412,880 ^372,868 398,690", "^482,562 474,700 ^454,888",
                "440,620 404,890,26; 462,600 440,896,16", 2.6f, 8);
            paper.CoatTail(teal, gold, "^480,562 510,566 ^538,560 590,700 ^627,866 566,888 ^498,884 488,720", "^480,562 488,720 ^498,884",
                "504,610 534,900,20; 528,620 592,890,28; 516,640 562,894,12", 2.6f, 8);
            // Comes after both tails, so that they cannot cover the buttons.
            paper.Buttons(gold, 5, (502, 616), (502, 650), (507, 684));
        }, Swing.Skirt with { Hertz = 1.9f });
        doll.Belt(brown, gold);
        doll.Add(Layer.Cape, paper =>
        {
            // Paints one half of the short cape. The same path is used for the cloth and for its
            // gold hem, so a flap is changed in a single string. The two calls below differ in
            // shape because the figure is partly turned.
            void Flap(string points)
            {
                var flap = Shapes.Closed(points);
                paper.Sheet(flap, teal.Lighter(.03f), () => paper.Hem(flap, gold, 3.5f), .8f);
            }
            Flap("^470,430 444,430 416,450 400,480 ^397,504 430,508 458,486 ^484,466");
            Flap("^486,466 ^520,440 548,434 580,462 590,490 ^592,510 560,510 520,482");
        });
        doll.Scarf(amber, gold);
        return doll;
    }

    /// <summary>火の番の剣士, who watches over fires.</summary>
    public static Doll Red()
    {
        SKColor coat = Tint.Hex("a8312f"), dark = Tint.Hex("2e2a38"), white = Tint.Hex("f3ece0"), flame = Tint.Hex("f0963a");
        // Both a Leg and the greatest turn of the three costumes, 1, are given here.
        var doll = New(
            new Arm { Sleeve = coat, Cuff = dark, CuffLength = 12, Flare = 12, Hand = Hand.Fist, Thing = FlameSword, Wrist = 40 },
            new Arm { Sleeve = coat, Cuff = dark, CuffLength = 12, Flare = 12, Wrist = 40 },
            new Pose { Head = 0, Far = (58, 112), Near = (-28, 44), FarThing = -18, FarFoot = (-46, -6), NearFoot = (28, -1), Emblem = (0, -130) }, 1,
            new Leg { Cloth = dark, Boot = Tint.Hex("3d2a2c"), Cuff = flame, CuffLength = 9, BootTop = 168, Top = 54 });
        Head(doll);
        doll.Add(Layer.Hat, paper => paper.Headband(white, coat));
        doll.Happi(coat, dark, white, 668, paper =>
        {
            // Nine flames, each 20 wide and placed 20 apart, so their bases join into one band
            // from x 404 to 584. They stand on y 676 and rise to 632.
            for (var i = 0; i < 9; i++) paper.Flat(Shapes.Closed($"^{404 + i * 20},676 {412 + i * 20},652 ^{414 + i * 20},632 " +
                $"{424 + i * 20},652 ^{424 + i * 20},676"), flame);
        });
        doll.Scarf(Tint.Hex("d9822b"), white);
        return doll;
    }

    /// <summary>三時のお茶係, who serves tea.</summary>
    public static Doll Green()
    {
        SKColor vest = Tint.Hex("2f6b4f"), white = Tint.Hex("f6f1e8"), dark = Tint.Hex("2b3a3c");
        var doll = New(
            new Arm { Sleeve = white, Cuff = vest, CuffLength = 10, Hand = Hand.Fist, Thing = Teapot },
            new Arm
            {
                Sleeve = white, Cuff = vest, CuffLength = 10, Hand = Hand.Flat, OnLower = paper =>
                paper.Sheet(Shapes.Closed("^-26,26 ^24,22 ^28,92 2,84 ^-30,96"), white.Darker(.03f), () =>
                paper.Line(Shapes.Open("-30,80 0,72 30,78"), vest, 3), .6f)
            },
            new Pose { Head = -3, Far = (44, 96), Near = (-16, 78), Emblem = (-26, 34) }, .16f,
            new Leg { Cloth = dark, Boot = Tint.Hex("3a2a2b"), BootTop = 210, Top = 50, Ankle = 42 });
        Head(doll);
        doll.Torso(white);
        doll.Breeches(dark, dark, 706);
        doll.Add(Layer.Skirt, paper =>
        {
            // The apron path is used again for the hem, while the folds run to y 810, beyond its
            // lower edge at 806. The swing is a copy with Covers off; the shared Swing.Skirt is
            // unchanged.
            var apron = Shapes.Closed("^446,566 492,572 ^538,566 556,680 ^566,790 492,806 ^418,790 430,680");
            paper.Sheet(apron, white, () =>
            {
                paper.Folds(white, "470,590 452,810,12; 514,590 528,810,12");
                paper.Hem(apron, vest, 6);
            }, .8f, .08f);
        }, Swing.Skirt with { Covers = false });
        doll.Add(Layer.Belt, paper =>
        {
            // The vest goes on the Belt layer together with the waistband. The band is painted
            // second and covers the lower edge of the vest from about y 578 on.
            paper.Sheet(Shapes.Closed("^450,436 ^474,432 488,520 ^492,526 498,516 ^512,432 ^534,436 540,500 ^537,588 ^508,578 ^492,594 " +
                "^474,578 ^445,588 444,500"), vest, () => paper.Buttons(gold, 4.4f, (492, 540), (492, 558)), .6f);
            paper.Sheet(Shapes.Closed("^444,578 492,588 ^538,578 ^540,594 492,604 ^442,594"), vest.Darker(.25f), null, .4f);
        });
        doll.ShirtCollar(white, .85f);
        doll.Add(Layer.Collar, paper => paper.Bow(488, 446, amber, .48f));
        return doll;
    }

    /// <summary>
    /// Gives what the costumes share. The turning value becomes WeaponTurn: .3 for Blue, 1 for Red
    /// and .16 for Green. A null leg means the dark trousers and brown boots built at the end.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose, float turning, Leg? leg = null) => new()
    {
        ClipVariants = ["02"], Tempo = 1.34f,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("c98a2e"), Brow = hair.Darker(.2f), Lashes = false, EyeHeight = .84f,
            Rest = new(EyeShape.Open, .97f, 0, 2, Mouth.Smile, .5f)
        },
        FarArm = far, NearArm = near, Pose = pose, WeaponTurn = turning,
        Leg = leg ?? new Leg { Cloth = Tint.Hex("33283a"), Boot = boots, BootTop = 150, Top = 46 },
    };

    static void FlameSword(Paper paper)
    {
        // The pale core follows the blade's curve inside its outline and stops 20 short of the
        // point, so a rim of the darker fire colours remains around it.
        var blade = Shapes.Closed("^-9,-24 -10,-120 -6,-220 ^10,-270 14,-200 12,-100 ^9,-24");
        paper.Cut(blade, new Sheet(Tint.Hex("fbe3a0"), Tint.Hex("e0703a")) { Height = .5f, Grain = .2f, EdgeWidth = 1 }, () =>
            paper.Flat(Shapes.Closed("^-3,-24 -4,-120 0,-210 ^8,-250 4,-180 3,-100 ^3,-24"), Tint.Hex("fff6e0")));
        // The grip starts at -18, inside the guard that spans -34 to -12, and ends at 42 under the
        // pommel. Guard and pommel therefore have to be painted after it. The four wraps are 13
        // apart and drop 6 from left to right.
        paper.Sheet(Shapes.Box(-5.5f, -18, 11, 60, 4), Tint.Hex("2e2a38"), () =>
        {
            for (var i = 0; i < 4; i++) paper.Line(Shapes.Open($"^-8,{-8 + i * 13} ^8,{-2 + i * 13}"), amber, 2.6f);
        }, .3f);
        paper.Sheet(Shapes.Closed("^-30,-26 -10,-34 10,-34 ^30,-26 14,-14 0,-12 -14,-14"), gold, null, .6f);
        paper.Detail(Shapes.Disc(0, 46, 9), gold, .4f);
    }

    static void Teapot(Paper paper)
    {
        SKColor jade = Tint.Hex("79b58f"), white = Tint.Hex("f6f1e8");
        // Two wisps of steam that sway left, right and left again while rising 42, so the first
        // goes from -92,-62 to -96,-104. It begins 28 above the mouth of the spout.
        foreach (var (x, y) in new[] { (-92f, -62f), (-108, -92) })
            paper.Line(Shapes.Open($"{x},{y} {x - 8},{y - 14} {x + 4},{y - 26} {x - 4},{y - 42}"), Tint.Hex("fffaf0").Fade(.75f), 6);
        // The handle and the spout come before the body, which covers the ends where they are
        // attached; the spout starts at -60,40, well inside the pot. The lid and its knob follow
        // the body for the same reason.
        paper.Line(Shapes.Open("-6,-2 24,4 30,34 4,56"), jade.Darker(.16f), 11);
        paper.Sheet(Shapes.Tube([(-60, 40, 24), (-82, 14, 16), (-94, -34, 13)]), jade.Darker(.05f), null, .5f);
        paper.Sheet(Shapes.Closed("-84,30 -70,-6 -34,-20 2,-6 14,30 -2,64 -34,72 -70,64"), jade, () =>
        {
            paper.Flower(-36, 28, 22, white, amber);
            paper.Line(Shapes.Open("-84,56 -36,68 12,56"), white, 4);
        }, .8f, .14f);
        paper.Sheet(Shapes.Closed("^-62,-12 -34,-32 ^-6,-12 -34,-6"), jade.Lighter(.1f), null, .5f);
        paper.Detail(Shapes.Disc(-34, -33, 7), gold, .4f);
    }

    /// <summary>
    /// Adds the nape and a low ponytail behind the head, the tie, and then the fringe. The locks of
    /// the ponytail start around y 44, and the amber tie covers them from y 54 to 71. Move both
    /// together.
    /// </summary>
    static void Head(Doll doll)
    {
        doll.Add(Layer.HairBack, paper => paper.Nape(hair));
        doll.Add(Layer.HairBack, paper => paper.Locks(hair, """
            .02 28 98,44 122,76 132,120 122,170
            -.05 27 100,44 142,62 156,112 146,172
            .04 22 94,44 106,90 104,134
            """, .5f, true), Swing.Ponytail with { Limit = 20 });
        doll.Add(Layer.Locks, paper => paper.Sheet(Shapes.Box(90, 54, 30, 17, 5), amber, null, .4f));
        doll.Add(Layer.Fringe, paper =>
        {
            // The crown lies under the fringe, and the shine goes over both.
            paper.Crown(hair, -30, 44);
            paper.Fringe(hair, """
                .03 44 18,-168 84,-134 112,-60 108,0 98,44
                .02 40 14,-170 72,-130 92,-70 90,-30 80,-6
                -.02 46 8,-170 -60,-140 -92,-84 -110,-30
                .03 44 10,-170 -44,-136 -74,-80 -82,-10
                -.04 38 12,-168 56,-120 70,-70 70,-40 62,-18
                .02 38 10,-166 -22,-126 -44,-80 -48,-34
                -.05 36 10,-166 30,-120 34,-76 26,-34
                .04 40 8,-166 0,-120 -8,-70 -16,0
                """);
            paper.Shine(hair, strength: .16f);
            // These two locks cross the top of the head after the shine, so it does not dull them.
            // One is a little darker and the other a little lighter than the hair, which sets them
            // apart from it.
            paper.Lock(hair.Darker(.04f), 30, "0,-168 46,-176 86,-160 116,-122", .5f);
            paper.Lock(hair.Lighter(.02f), 32, "-6,-168 20,-190 60,-196 104,-170", .5f);
        });
    }

    static void Crook(Paper paper)
    {
        // The straight staff ends at y -150 and the hook begins at -140, so the overlap of 10
        // hides the joint. The hook's last point is -58,-148.
        paper.Sheet(Shapes.Tube([(0, -150, 8), (0, 208, 9)], true), brown, null, .4f);
        paper.Sheet(Shapes.Tube([(0, -140, 10), (-6, -162, 11), (-26, -176, 12), (-46, -170, 11), (-58, -148, 10)], true), brown.Lighter(.06f), null, .5f);
        // At moves the origin to just under the end of the hook, so Lantern can be drawn from its
        // hanging point downwards. Move this point with the hook.
        paper.At(-60, -144, () => Lantern(paper));
    }

    static void Lantern(Paper paper)
    {
        paper.Line(Shapes.Open("0,0 0,20"), gold, 3);
        paper.Detail(Shapes.Disc(0, 22, 7), gold, .3f);
        // The tassel starts at y 110, above the base plate that is painted last from 114 to 125,
        // so it seems to hang from beneath it.
        paper.Sheet(Shapes.Closed("^-8,110 ^8,110 ^11,158 ^0,152 ^-11,158"), Tint.Hex("c03c40"), null, .4f);
        // The glow is built from the outside in, from deep orange 76 wide to a nearly white flame
        // 24 wide. Any other order would bury the lighter shapes.
        paper.Sheet(Shapes.Closed("^-26,44 -38,70 ^-28,118 ^28,118 38,70 ^26,44"), Tint.Hex("e09a36"), null, .5f, .1f);
        paper.Sheet(Shapes.Closed("^-20,44 -22,80 ^-18,118 ^18,118 22,80 ^20,44"), Tint.Hex("f2c163"), null, .3f, .05f);
        paper.Sheet(Shapes.Box(-11, 46, 22, 70, 3), Tint.Hex("fbe3a0"), null, .3f, .03f);
        paper.Sheet(Shapes.Closed("^0,62 10,82 12,94 0,106 -12,94 -10,82"), Tint.Hex("fffaf0"), null, .3f, .03f);
        paper.Line(Shapes.Open("-20,44 -23,80 -18,118"), brown, 3.5f);
        paper.Line(Shapes.Open("20,44 23,80 18,118"), brown, 3.5f);
        // The cap reaches down to 46 and the base begins at 114, while the glass runs from 44 to
        // 118. Painted last, they hide both ends of the glass and of its two ribs.
        paper.Sheet(Shapes.Closed("^-16,24 ^16,24 ^30,46 ^-30,46"), brown, null, .5f);
        paper.Sheet(Shapes.Box(-34, 114, 68, 11, 3), brown, null, .5f);
    }
}
