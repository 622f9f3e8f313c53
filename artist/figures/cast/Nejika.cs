/*
 * Draws three costumes of one figure with two swinging tails of hair and a tool in the near hand:
 * a mechanic with a wrench, a diver with a plunger and a toy doctor with a wind-up key. Red, Blue
 * and Green start from New, which fixes size, face and the near-hand settings, then call Head for
 * the hair and add clothes as drawing callbacks filed under a Layer. Clothes are placed in the
 * doll's own coordinates, tools and headgear around a local origin. Later shapes cover earlier
 * ones, and much of the drawing order serves to hide joins.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>08 ネジカ, who makes machines and mends them.</summary>
static class Nejika
{
    static readonly SKColor hair = Tint.Hex("df7560"), skin = Tint.Hex("fbdcc2"), turquoise = Tint.Hex("22828a"), copper = Tint.Hex("b2783a"),
        cream = Tint.Hex("f0e9dc"), yellow = Tint.Hex("e2ad3a"), brown = Tint.Hex("8f5a30"), steel = Tint.Hex("b3bacb");

    /// <summary>
    /// Leaves the leg to New's default, whose cloth is the turquoise used for the dungarees below;
    /// the two have to change together.
    /// </summary>
    public static Doll Red()
    {
        var doll = New(
            new Arm { Sleeve = cream, Cuff = copper, CuffLength = 19, Hand = Hand.Rest, Glove = copper.Darker(.05f) },
            new Arm
            {
                Sleeve = cream, Cuff = copper, CuffLength = 19, Hand = Hand.Fist, Glove = copper.Darker(.05f), Thing = Wrench,
                Shoulder = 50
            },
            new Pose { Head = 2, Far = (30, -6), Near = (-22, 188), NearThing = 56, FarFoot = (-30, -6), NearFoot = (20, -1), Emblem = (0, -210) });
        Head(doll);
        doll.Add(Layer.Hat, paper => Goggles(paper, copper, Tint.Hex("5e382c")));
        doll.Torso(cream);
        doll.Add(Layer.Skirt, paper =>
        {
            var legs = Shapes.Closed("^444,590 ^540,590 554,650 ^564,726 530,734 ^500,728 498,708 490,704 484,710 ^484,728 448,734 " +
                "^412,722 426,660");
            paper.Sheet(legs, turquoise);
            paper.Sheet(Shapes.Closed("^454,506 ^530,506 540,560 ^550,604 492,616 ^430,602 440,560"), turquoise, null, .5f);
            paper.Sheet(Shapes.Closed("^466,520 ^522,520 ^522,556 494,568 ^468,556"), turquoise.Lighter(.05f), () =>
                paper.Line(Shapes.Open("^468,553 494,563 ^522,553"), yellow, 3), .4f);
        }, Swing.Trousers);
        doll.Add(Layer.Belt, paper =>
        {
            // slope shifts just the upper end: the straps run from x 452 to 458 and from 536 to
            // 528. They stop at y 512, 6 below the bib's top edge at 506, and the button is
            // centred on that edge.
            foreach (var (x, slope) in new[] { (458f, 6f), (528, -8) })
            {
                paper.Sheet(Shapes.Tube([(x - slope, 440, 15), (x, 512, 15)]), turquoise.Darker(.08f), null, .4f);
                paper.Detail(Shapes.Disc(x, 506, 7.5f), yellow, .4f);
            }
            paper.Sheet(Shapes.Closed("^434,610 492,622 ^552,606 ^553,626 492,640 ^432,630"), brown.Darker(.15f), null, .5f);
            // These two tool handles run from y 600 to 640 and are drawn before the pouch, whose
            // top edge is near 634, so their lower ends seem to be tucked into it.
            foreach (var (x, color) in new[] { (440f, Tint.Hex("cf3a3c")), (454, Tint.Hex("d7dbe6")) }) paper.Detail(Shapes.Box(x, 600, 8, 40, 3), color, .3f);
            paper.Sheet(Shapes.Closed("^428,632 446,636 ^466,632 466,668 452,684 438,682 428,668"), brown, null, .6f);
            paper.Sheet(Shapes.Closed("512,612 540,604 566,616 566,652 550,668 522,666 508,648"), brown, null, .7f);
            // Cog gives a solid outline with no bore; the dark disc drawn over it supplies the
            // look of one.
            paper.Sheet(Cog(474, 624, 20, 8), yellow.Lighter(.1f), null, .5f);
            paper.Detail(Shapes.Disc(474, 624, 6.5f), brown.Darker(.2f), .2f);
        });
        doll.Kerchief(yellow, null, false);
        return doll;
    }

    /// <summary>潜水服の修理屋, a repairer in a diving suit.</summary>
    public static Doll Blue()
    {
        SKColor rubber = Tint.Hex("3f6f94"), brass = Tint.Hex("cf9a48"), dark = Tint.Hex("2a4258"), cup = Tint.Hex("b8473c");
        // Sleeves, leg cloth, torso and breeches are given the same rubber colour, so that the
        // suit looks like one piece. The near arm carries the Plunger because New sets
        // WeaponInNearHand.
        var doll = New(
            new Arm { Sleeve = rubber, Cuff = brass, CuffLength = 14, Glove = dark, Wrist = 42, Shoulder = 52 },
            new Arm
            {
                Sleeve = rubber, Cuff = brass, CuffLength = 14, Hand = Hand.Fist, Glove = dark, Thing = paper => Plunger(paper, cup),
                Wrist = 42, Shoulder = 54
            },
            new Pose { Head = 2, Far = (30, -6), Near = (-22, 188), NearThing = 56, FarFoot = (-30, -6), NearFoot = (20, -1), Emblem = (0, -210) },
            new Leg
            {
                Cloth = rubber, Boot = dark, Cuff = brass, CuffLength = 13, BootTop = 178, Top = 66, Ankle = 54,
                SoleColor = brass.Darker(.3f), ShoeSize = 1.1f
            });
        Head(doll);
        doll.Add(Layer.Hat, paper => Goggles(paper, brass, dark));
        doll.Torso(rubber, null, 10);
        doll.Breeches(rubber, brass, 740);
        doll.Add(Layer.Belt, paper =>
        {
            paper.Sheet(Shapes.Closed("^432,580 492,592 ^552,580 ^554,606 492,618 ^430,606"), dark, null, .5f);
            foreach (var x in new[] { 446f, 520 }) paper.Sheet(Shapes.Box(x, 584, 26, 30, 4), Tint.Hex("8d94a4"), null, .5f);
            // A dial: a face of radius 20 on a disc of 27 leaves a brass ring 7 wide, and the hand
            // starts at the common centre (490, 534). Move the centre in the three places
            // together.
            paper.Sheet(Shapes.Disc(490, 534, 27), brass, null, .6f);
            paper.Sheet(Shapes.Disc(490, 534, 20), Tint.Hex("f3ece0"), () => paper.Line(Shapes.Open("^490,534 ^500,520"), cup, 3), .2f);
        });
        doll.Add(Layer.Cape, paper =>
        {
            // The collar on which the helmet would sit.
            paper.Sheet(Shapes.Closed("424,470 434,438 470,424 514,424 548,438 560,470 530,496 492,502 452,496"), brass, null, 1);
            // Seven rivets, 18 apart, follow the sagging front of the collar along half a sine
            // wave: y is 478 at both ends (x 438 and 546) and 488 in the middle (x 492).
            for (var i = 0; i < 7; i++) paper.Detail(Shapes.Disc(438 + i * 18, 478 + 10 * MathF.Sin(MathF.PI * i / 6), 5), brass.Darker(.3f), .3f);
            paper.Sheet(Shapes.Oval(491, 438, 48, 17), dark, null, .4f);
        });
        doll.Add(Layer.Collar, paper => paper.Sheet(Shapes.Closed("448,436 460,420 492,424 524,418 538,436 520,450 492,454 464,450"),
            Tint.Hex("e2ad3a"), null, .6f));
        return doll;
    }

    /// <summary>おもちゃ箱の医者, who mends toys.</summary>
    public static Doll Green()
    {
        SKColor mint = Tint.Hex("5fae8a"), white = Tint.Hex("f6f2ea"), red = Tint.Hex("d2504a"), gold = Tint.Hex("e2b04c");
        var doll = New(
            new Arm { Sleeve = white, Cuff = mint, Glove = mint.Darker(.1f) },
            new Arm
            {
                Sleeve = white, Cuff = mint, Hand = Hand.Fist, Glove = mint.Darker(.1f), Thing = paper => WindUpKey(paper, gold),
                Shoulder = 50
            },
            new Pose { Head = 2, Far = (30, -6), Near = (-22, 188), NearThing = 50, FarFoot = (-30, -6), NearFoot = (20, -1), Emblem = (0, -190) },
            new Leg
            {
                Cloth = Tint.Hex("e9e3d6"), Boot = red.Darker(.1f), Cuff = white, CuffLength = 12, BootTop = 188, Top = 56,
                Ankle = 46, ShoeSize = 1.16f, OnLeg = Stripes(mint)
            });
        Head(doll);
        doll.Add(Layer.Hat, paper =>
        {
            paper.Headband(mint.Darker(.15f));
            // Three discs on one centre make the doctor's head mirror: radius 24 on 30 leaves a
            // rim of 6, with a small dark hole in the middle. They follow the headband so as to
            // lie on it.
            paper.Sheet(Shapes.Disc(2, -126, 30), Tint.Hex("b9c3cf"), null, .8f);
            paper.Cut(Shapes.Disc(2, -126, 24), new Sheet(Tint.Hex("f4fbff"), Tint.Hex("9fc0d2")) { Height = .2f, Grain = .1f });
            paper.Detail(Shapes.Disc(2, -126, 6), Tint.Hex("5a6a78"), .2f);
        });
        doll.Torso(white, paper =>
        {
            paper.Sheet(Shapes.Closed("^466,430 ^518,430 ^506,600 ^478,600"), mint, null, .3f);
            paper.Buttons(red, 5, (492, 500), (492, 524));
        });
        // The path handed to details is ignored, since the pieces have fixed places. The mint
        // stripe starts at y 560, 40 above the end of the torso's stripe at 600, so no gap shows
        // at the waist.
        doll.Skirt(white, mint, 724, 92, folds: 3, details: (paper, _) =>
        {
            paper.Sheet(Shapes.Closed("^478,560 ^506,560 ^516,740 ^468,740"), mint, null, .3f);
            paper.Sheet(Shapes.Closed("^420,628 ^462,632 ^462,672 440,680 ^418,668"), white.Darker(.05f), null, .5f);
            paper.Sheet(Shapes.Closed("^520,632 ^562,628 ^564,668 542,680 ^520,672"), white.Darker(.05f), null, .5f);
            // Two bars crossing at (440, 656): 8 by 24 from (436, 644) and 24 by 8 from (428,
            // 652). The pocket has to be drawn first to lie beneath them.
            paper.Flat(Shapes.Box(436, 644, 8, 24), red);
            paper.Flat(Shapes.Box(428, 652, 24, 8), red);
        });
        doll.Add(Layer.Collar, paper =>
        {
            paper.Line(Shapes.Open("458,440 452,490 478,530"), Tint.Hex("4c5a66"), 6);
            paper.Line(Shapes.Open("526,440 528,480 508,510"), Tint.Hex("4c5a66"), 6);
            paper.Sheet(Shapes.Disc(480, 534, 12), Tint.Hex("c9d0da"), null, .6f);
        });
        doll.ShirtCollar(white, .95f);
        return doll;
    }

    /// <summary>
    /// Holds what the three costumes share. WeaponInNearHand goes with the callers' habit of giving
    /// Thing to the near arm, so a costume with its tool in the far arm would have to change it. A
    /// null leg yields turquoise cloth with brown boots.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose, Leg? leg = null) => new()
    {
        Size = .908f, EyeY = 375, NearArmInFront = true, WeaponInNearHand = true, ClipVariants = ["near arm", "08"], Tempo = .78f,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("2a9a9a"), Brow = Tint.Hex("a84a38"), Rest = new(EyeShape.Open, 1.02f, 2, 3, Mouth.Happy, .7f),
            Marks = paper =>
            {
                // Three slanting strokes, each running 20 across and 5 up, on the side of positive
                // x alone; half faded so that the skin shows through.
                foreach (var (x, y) in new[] { (48f, 46f), (52, 56), (46, 66) })
                    paper.Line(Shapes.Open($"{x},{y} {x + 20},{y - 5}"), Tint.Hex("5a4a50").Fade(.5f), 3.4f);
            },
        },
        FarArm = far, NearArm = near, Pose = pose,
        Leg = leg ?? new Leg
        {
            Cloth = turquoise, Boot = Tint.Hex("6f3b2c"), Cuff = copper, CuffLength = 12, BootTop = 176, Top = 62,
            Ankle = 48, ShoeSize = 1.16f
        },
    };

    /// <summary>
    /// The stick ends at y -160, inside the cup that begins at -152, so the cup hides the join. The
    /// dark oval comes last and reads as the cup's open mouth.
    /// </summary>
    static void Plunger(Paper paper, SKColor cup)
    {
        paper.Sheet(Shapes.Tube([(0, 96, 14), (0, -160, 14)], true), Tint.Hex("b98550"), null, .6f);
        paper.Sheet(Shapes.Closed("^-14,-152 ^14,-152 22,-180 54,-202 ^60,-250 0,-258 ^-60,-250 -54,-202 -22,-180"), cup, () =>
            paper.Line(Shapes.Open("-34,-214 -40,-232 -40,-246"), cup.Lighter(.4f), 6), .8f);
        paper.Sheet(Shapes.Oval(0, -252, 62, 15), cup.Darker(.28f), null, .4f);
    }

    static void WindUpKey(Paper paper, SKColor gold)
    {
        paper.Sheet(Shapes.Box(-9, -150, 18, 250, 5), gold, null, .6f);
        paper.Sheet(Shapes.Box(-16, 84, 32, 26, 4), gold.Darker(.08f), null, .6f);
        foreach (var side in new[] { -1, 1 })
        {
            // The hole is centred 2 further out than its ring: for side 1 the ring spans x -4 to
            // 84 and the hole 22 to 62, which leaves 26 of metal inside and 22 outside. The two
            // rings overlap by 8 at the middle, where the hub drawn next covers the seam.
            var ring = Shapes.Oval(side * 40, -196, 44, 40).Without(Shapes.Oval(side * 42, -196, 20, 18));
            paper.Sheet(ring, gold.Lighter(.05f), null, .8f);
        }
        paper.Sheet(Shapes.Disc(0, -176, 22), gold.Darker(.08f), null, .6f);
        paper.Detail(Shapes.Star(0, -176, 13, 6, 5), Tint.Hex("fff0cc"), .3f);
    }

    static void Head(Doll doll)
    {
        // Adds one tail as its own HairBack entry, so that each tail can have its own Swing. Both
        // tails are given the same last four Swing values and differ in the first four, which
        // depend on the side.
        void Tail(string locks, Swing swing) => doll.Add(Layer.HairBack, paper => paper.Locks(hair, locks, .5f, true), swing);
        Tail("""
            .03 38 -72,-92 -112,-92 -142,-62 -154,-6
            -.05 38 -74,-104 -116,-122 -154,-108 -178,-66
            .04 38 -74,-114 -104,-160 -134,-168 -164,-132
            """, Swing.Stiff(410, 300, 330, 340, 1.6f, .3f, .3f, 18));
        // In these raw strings a line is one lock: two numbers, then its points. The indent of the
        // closing quotes is what gets stripped, so no line may start further left than they do.
        Tail("""
            -.07 36 96,-84 124,-60 146,-10 152,54
            .02 40 98,-92 146,-84 186,-40 200,24
            -.04 42 100,-102 162,-118 212,-90 232,-24
            .04 42 100,-112 140,-162 192,-154 230,-92
            """, Swing.Stiff(590, 300, 690, 370, 1.6f, .3f, .3f, 18));
        // Follows the tails so that the nape and the two hair ties cover their roots, for example
        // the disc at (-84, -76) over locks that start near (-72, -92). The ties repeat the value
        // of turquoise as a literal and don't follow the field if it changes.
        doll.Add(Layer.HairBack, paper =>
        {
            paper.Nape(hair, true);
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
            // A single lighter lock laid over the finished fringe and its shine, to break up the
            // even colour.
            paper.Lock(hair.Lighter(.04f), 38, "16,-162 40,-182 74,-150 84,-110", .5f);
        });
    }

    /// <summary>
    /// Straps go first so that the rims cover their inner ends; the bridge goes last because the
    /// rims overlap, the left one reaching x 5 and the right one starting at -7.
    /// </summary>
    static void Goggles(Paper paper, SKColor rims, SKColor strap)
    {
        paper.Sheet(Shapes.Closed("^-96,-96 -70,-120 ^-60,-104 ^-78,-80 ^-92,-78"), strap, null, .5f);
        paper.Sheet(Shapes.Closed("^74,-108 104,-100 ^122,-84 ^120,-66 96,-78 ^76,-88"), strap, null, .5f);
        foreach (var (x, y, rx) in new[] { (-36f, -112f, 38f), (42, -106, 46) })
        {
            // The rim is rx + 3 by 41 and the glass rx - 6 by 32, so the rim is 9 wide both across
            // and up, whatever rx is.
            paper.Sheet(Shapes.Oval(x, y, rx + 3, 41), rims, null, .9f);
            var glass = Shapes.Oval(x, y, rx - 6, 32);
            paper.Cut(glass, new Sheet(Tint.Hex("8fe3e0"), Tint.Hex("2f9eb0")) { Height = .3f, Grain = .15f, EdgeWidth = 1 }, () =>
            {
                // Two slanted streaks of light. They run from 36 above the centre to 34 below,
                // past the glass's 32, so that their cut ends don't show on it.
                paper.Flat(Shapes.Polygon(new(x - 22, y + 34), new(x + 2, y - 36), new(x + 14, y - 36), new(x - 8, y + 34)), SKColors.White.Fade(.42f));
                paper.Flat(Shapes.Polygon(new(x - 2, y + 34), new(x + 20, y - 36), new(x + 25, y - 36), new(x + 4, y + 34)), SKColors.White.Fade(.42f));
            });
        }
        paper.Sheet(Shapes.Box(-6, -118, 13, 14, 4), rims.Darker(.3f), null, .5f);
    }

    /// <summary>
    /// Builds a gear outline from four points per tooth: root, tip, tip, root, with roots at .74 of
    /// r. part is a fraction of one tooth's share of the circle. With r 20 and 8 teeth that share
    /// is 45 degrees, so the first tooth goes from -11.7 degrees at radius 14.8 to -8.55 at 20,
    /// then mirrors this. With teeth 0 the loop never runs and the path stays empty.
    /// </summary>
    public static SKPath Cog(float x, float y, float r, int teeth)
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i < teeth; i++)
            foreach (var (part, far) in new[] { (-.26f, .74f), (-.19f, 1f), (.19f, 1f), (.26f, .74f) })
            {
                var at = Shapes.Polar(x, y, r * far, 360f * (i + part) / teeth);
                // True for the very first point alone, which must open the contour; the comparison
                // is exact because part comes from the same literal.
                if (i == 0 && part == -.26f) path.MoveTo(at);
                else path.LineTo(at);
            }
        path.Close();
        // Detach hands the finished path to the caller, who owns it from then on; the builder
        // itself is disposed on return.
        return path.Detach();
    }

    public static void Wrench(Paper paper)
    {
        paper.Sheet(Shapes.Tube([(0, 84, 20), (0, -190, 24)]), steel, () => paper.Line(Shapes.Open("0,64 0,-160"), steel.Darker(.14f), 9), .6f, .05f);
        paper.Sheet(Shapes.Box(-13, 22, 26, 30, 4), Tint.Hex("c9343c"), null, .4f);
        var ring = Shapes.Disc(0, 104, 30).Without(Shapes.Disc(0, 104, 14));
        paper.Sheet(ring, steel.Lighter(.1f), null, .6f);
        // The slot cut from the head starts at y -290, beyond the disc's top at -216 - 51 = -267,
        // so it opens the jaw outwards. If it began inside the disc it would leave a closed hole
        // instead.
        var head = Shapes.Disc(0, -216, 51).Without(Shapes.Polygon(new(-18, -210), new(-18, -290), new(18, -290), new(18, -210), new(0, -198)));
        paper.Sheet(head, steel.Lighter(.04f), null, .8f, .08f);
    }
}
