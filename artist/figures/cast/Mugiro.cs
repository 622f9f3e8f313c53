/*
 * Draws three costumes of one curly-haired gardener as paper cut-outs: a gardener with a watering
 * can, a pumpkin general with a mace, and a rainmaker whose can pours paper scraps. Green, Red and
 * Blue take the same path: New builds the Doll with the common face, Head adds the hair and
 * perhaps a straw hat, and the clothes follow as drawing callbacks filed under a Layer. Within a
 * drawing, later shapes cover earlier ones, so the order of calls matters. Clothes use the doll's
 * own coordinates, around x 490, while hats and held things are drawn around a local origin.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>0B ムギロ, the gardener.</summary>
static class Mugiro
{
    static readonly SKColor hair = Tint.Hex("3d2724"), skin = Tint.Hex("aa6f48"), terra = Tint.Hex("c25c32"), cream = Tint.Hex("efe4d2"),
        green = Tint.Hex("2f8a52"), straw = Tint.Hex("e2ba62"), moss = Tint.Hex("587746"), blue = Tint.Hex("6fa7c6"), red = Tint.Hex("c22f36");

    /// <summary>
    /// Relies on New's default leg, whose cloth is terra, so the trousers drawn below have to keep
    /// that colour to match. The straw hat comes from Head, whose hat flag is left at true.
    /// </summary>
    public static Doll Green()
    {
        var doll = New(
            new Arm { Sleeve = cream, Cuff = terra.Lighter(.1f), Hand = Hand.Fist, Thing = paper => Can(paper, blue) },
            new Arm { Sleeve = cream, Cuff = terra.Lighter(.1f), Shoulder = 52, Wrist = 40 },
            new Pose { Head = 0, Far = (44, 22), Near = (-30, 46), FarFoot = (-32, -6), NearFoot = (20, -1), Emblem = (0, 56) });
        Head(doll);
        doll.Torso(cream);
        doll.Add(Layer.Skirt, paper =>
        {
            // One outline holds both trouser legs: it runs down one side to y 734, climbs to 702
            // at x 486 for the gap between them, and goes down again.
            var legs = Shapes.Closed("^438,544 ^544,544 564,620 ^560,726 526,734 ^494,728 492,708 486,702 480,710 ^478,728 446,734 " +
                "^418,724 426,620");
            paper.Sheet(legs, terra, null, .5f, .08f);
            paper.Sheet(Shapes.Closed("422,660 434,654 456,664 458,690 444,708 424,706 416,690"), terra.Lighter(.06f), null, .4f);
            paper.Sheet(Shapes.Closed("^452,478 ^532,478 542,540 ^552,606 492,620 ^436,604 444,540"), terra.Lighter(.02f), null, .7f, .08f);
            paper.Sheet(Shapes.Closed("^466,512 ^524,512 ^522,560 494,572 ^470,560"), terra.Lighter(.12f), () =>
                paper.Line(Shapes.Open("^464,526 ^526,526"), terra.Lighter(.3f), 1.6f), .5f);
        }, Swing.Trousers);
        doll.Add(Layer.Belt, paper =>
        {
            // slope moves just the upper end of a strap. The first runs from (452, 440) to (460,
            // 492), the second from (536, 440) to (526, 492), so they lean together on the way
            // down. They end 14 below the bib's top edge at 478, and the button covers the
            // overlap.
            foreach (var (x, slope) in new[] { (460f, 8f), (526, -10) })
            {
                paper.Sheet(Shapes.Tube([(x - slope, 440, 17), (x, 492, 17)]), terra.Darker(.06f), null, .4f);
                paper.Detail(Shapes.Disc(x, 488, 8), straw.Lighter(.1f), .4f);
            }
        });
        doll.Kerchief(green, paper => paper.Buttons(cream, 3.4f, (460, 448), (486, 456), (514, 450)));
        return doll;
    }

    /// <summary>かぼちゃの大将, the pumpkin general.</summary>
    public static Doll Red()
    {
        SKColor pumpkin = Tint.Hex("dd7a2a"), dark = Tint.Hex("9c4420"), vine = Tint.Hex("4f7f3c"), brass = Tint.Hex("e2b04c"), wine = Tint.Hex("7a2f2b");
        var doll = New(
            new Arm
            {
                Sleeve = wine, Cuff = brass, CuffLength = 12, Hand = Hand.Fist, Thing = paper => Mace(paper, pumpkin, vine),
                OnUpper = paper => Shell(paper, pumpkin)
            },
            new Arm { Sleeve = wine, Cuff = brass, CuffLength = 12, Shoulder = 52, Wrist = 40, OnUpper = paper => Shell(paper, pumpkin) },
            new Pose { Head = 0, Far = (56, 118), Near = (-30, 46), FarThing = -14, FarFoot = (-42, -6), NearFoot = (28, -1), Emblem = (0, -140) }, 1,
            new Leg
            {
                Cloth = Tint.Hex("5a3a2e"), Boot = wine.Darker(.15f), Cuff = brass, CuffLength = 15, BootTop = 150, Top = 60,
                Ankle = 50
            });
        // Overrides the true that New has set, so it must come after New. The other two costumes
        // keep New's value.
        doll.NearArmInFront = false;
        Head(doll, false);
        doll.Add(Layer.Hat, paper =>
        {
            // The stalk goes first so that the pumpkin hides its foot: the middle rib reaches up
            // to -134 - 74 = -208, past the stalk's start at -196.
            paper.Sheet(Shapes.Tube([(14, -196, 22), (22, -222, 16), (44, -240, 13)], true), vine, null, .6f);
            paper.Leaf(26, -206, 82, -226, 40, vine.Lighter(.14f), .6f, 6);
            Ribs(paper, 10, -134, 124, 74, pumpkin);
            paper.Sheet(Shapes.Closed("^-114,-84 -60,-104 10,-112 80,-106 ^130,-84 ^132,-66 80,-90 10,-96 -60,-88 ^-116,-66"), brass, null, .8f);
        });
        doll.BackCape(vine.Darker(.2f), brass, "^500,440 ^556,440 590,560 620,690 ^650,810 620,796 592,812 560,792 ^524,806 510,640");
        doll.Torso(wine, paper =>
        {
            // Four braids at y 456, 480, 504 and 528. The buttons below repeat these heights and
            // the ends 462 and 520 as plain numbers, so a new spacing or count has to be entered
            // in both places.
            for (var i = 0; i < 4; i++) paper.Line(Shapes.Open($"^462,{456 + i * 24} ^520,{456 + i * 24}"), brass, 4);
            paper.Buttons(brass.Lighter(.2f), 5.4f, (462, 456), (520, 456), (462, 480), (520, 480), (462, 504), (520, 504), (462, 528), (520, 528));
        }, 6);
        // The same cloth colour as in the Leg given to New, written out twice; change one alone
        // and breeches and legs no longer match.
        doll.Breeches(Tint.Hex("5a3a2e"), dark, 716);
        doll.Add(Layer.Skirt, paper =>
        {
            // The side plates come first, tilted and darkened by .1; the middle one comes last,
            // straight and in the full colour, to lie over their inner edges. The test on 492 is
            // exact because x holds that very literal.
            foreach (var (x, turn) in new[] { (448f, 16f), (536, -16), (492, 0) })
                paper.At(x, 566, () => paper.Sheet(Shapes.Closed("^-28,0 ^28,0 40,60 ^30,112 0,122 ^-30,112 -40,60"), pumpkin.Darker(x == 492 ? 0 : .1f), () =>
                {
                    paper.Line(Shapes.Open("-10,0 -16,120"), dark, 2.4f);
                    paper.Line(Shapes.Open("10,0 16,120"), dark, 2.4f);
                }, .7f), turn);
        }, Swing.Trousers);
        doll.Belt(dark.Darker(.3f), brass);
        doll.Kerchief(vine.Lighter(.06f), null, false);
        return doll;
    }

    /// <summary>紙吹雪の雨ふらし, a rainmaker.</summary>
    public static Doll Blue()
    {
        SKColor sky = Tint.Hex("5b93c4"), deep = Tint.Hex("365f96"), white = Tint.Hex("f7f5ef"), sun = Tint.Hex("f0c85a");
        // The .2f equals New's default and is spelled out because the leg follows it by position.
        // The true handed to Can turns on the falling scraps.
        var doll = New(
            new Arm { Sleeve = white, Cuff = sky, Hand = Hand.Fist, Thing = paper => Can(paper, sun, true) },
            new Arm { Sleeve = white, Cuff = sky, Shoulder = 52, Wrist = 40 },
            new Pose { Head = 0, Far = (62, 84), Near = (-30, 46), FarThing = -8, FarFoot = (-42, -6), NearFoot = (28, -1), Emblem = (0, 56) }, .2f,
            new Leg { Cloth = deep, Boot = sun, Cuff = white, BootTop = 162, Top = 62, Ankle = 52 });
        Head(doll, false);
        doll.Add(Layer.Hat, paper =>
        {
            // A sou'wester with a cloud on it.
            paper.Sheet(Shapes.Closed("-150,-48 -124,-96 -40,-116 60,-116 140,-90 198,-30 190,-14 130,-52 20,-78 -80,-66 -140,-36"), deep, null, 1);
            paper.Sheet(Shapes.Closed("^-102,-92 -92,-150 -40,-192 20,-200 80,-186 116,-140 ^122,-88 20,-114"), sky, () =>
                paper.Line(Shapes.Open("16,-204 18,-160 16,-110"), deep, 2.6f), .8f, .08f);
            // Three discs and a box form the cloud. The discs span x -69 to 11 and the box -68 to
            // 10, so the box fills the notches between them and gives the cloud a level foot.
            foreach (var (x, y, r) in new[] { (-52f, -126f, 17f), (-8, -128, 19), (-32, -142, 20) }) paper.Sheet(Shapes.Disc(x, y, r), white, null, .5f);
            paper.Sheet(Shapes.Box(-68, -130, 78, 20, 10), white, null, .3f);
        });
        doll.Torso(white);
        doll.Breeches(deep, sky, 728);
        doll.Skirt(sky, white, 690, 84, Edge.Points, 5, 0, details: Confetti);
        doll.Add(Layer.Belt, paper => paper.Sheet(Shapes.Closed("^452,470 ^532,470 538,530 ^540,572 ^444,572 446,530"), sky, null, .5f));
        doll.Add(Layer.Belt, paper =>
        {
            foreach (var (x, slope) in new[] { (460f, 8f), (526, -10) })
            {
                paper.Sheet(Shapes.Tube([(x - slope, 440, 17), (x, 486, 17)]), deep, null, .4f);
                paper.Detail(Shapes.Disc(x, 482, 8), sun, .4f);
            }
            foreach (var (x, y, r) in new[] { (478f, 526f, 13f), (508, 526, 13), (493, 516, 16) }) paper.Sheet(Shapes.Disc(x, y, r), white, null, .4f);
            paper.Sheet(Shapes.Box(464, 522, 58, 17, 8), white, null, .2f);
        });
        doll.Kerchief(sun, null, false);
        return doll;
    }

    /// <summary>
    /// Sets what the three costumes share and passes the rest through; a null leg means terra
    /// trousers with moss boots. The Doll comes back without hair or clothes, so callers go on to
    /// Head and the garments.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose, float turning = .2f, Leg? leg = null) => new()
    {
        ClipVariants = ["0B"], Tempo = 1.5f,
        WeaponTurn = turning, NearArmInFront = true, HasEar = false,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("5c9a3c"), Brow = hair, Lashes = false, EyeHeight = .94f,
            Rest = new(EyeShape.Open, .97f, 0, -3, Mouth.Smile, .55f)
        },
        FarArm = far, NearArm = near, Pose = pose,
        Leg = leg ?? new Leg { Cloth = terra, Boot = moss, Cuff = moss.Lighter(.2f), CuffLength = 17, BootTop = 162, Top = 62, Ankle = 52 },
    };

    static readonly SKColor[] scraps = [Tint.Hex("e2574c"), Tint.Hex("f0c85a"), Tint.Hex("6fb86a"), Tint.Hex("f7f5ef"), Tint.Hex("8f7fd0")];

    /// <summary>
    /// Scatters 34 scraps over the bounding box of the path, not its exact outline. They start 35%
    /// down: a box from y 500 to 700 gets them between 570 and 700, which leaves the upper part
    /// bare. The Dice is created per call, so draws made for other drawings don't shift this
    /// pattern.
    /// </summary>
    static void Confetti(Paper paper, SKPath on)
    {
        var dice = new Dice(5);
        var box = on.Bounds;
        for (var i = 0; i < 34; i++) Scrap(paper, dice.Between(box.Left, box.Right), dice.Between(box.Top + box.Height * .35f, box.Bottom), dice);
    }

    /// <summary>
    /// Draws from the caller's dice, first the colour and then the angle, after the caller has
    /// drawn the position. Picking the colour outside the callback keeps that order fixed; an added
    /// or moved draw would change the scraps that follow.
    /// </summary>
    static void Scrap(Paper paper, float x, float y, Dice dice)
    {
        var color = dice.Pick<SKColor>(scraps);
        paper.At(x, y, () => paper.Detail(Shapes.Box(-4.5f, -3, 9, 6, 1), color, .2f), dice.Between(0, 180));
    }

    // Draws the ribs of a pumpkin, the middle one last.
    static void Ribs(Paper paper, float x, float y, float wide, float high, SKColor color)
    {
        // Works from the outer pairs inwards. At offset 3 a rib is centred .705 of wide from the
        // middle and is .3 of wide in radius, so the pumpkin reaches about wide to either side of
        // x. That rib is also 18% lower in height, set down by .15 of high and darkened by .15,
        // which rounds the shape.
        for (var i = 0; i < 7; i++)
        {
            var side = new[] { -3, 3, -2, 2, -1, 1, 0 }[i];
            paper.Sheet(Shapes.Oval(x + side * wide * .235f, y + MathF.Abs(side) * high * .05f, wide * .3f,
                high * (1 - MathF.Abs(side) * .06f)), color.Darker(MathF.Abs(side) * .05f), null, .4f, .2f);
        }
    }

    static void Shell(Paper paper, SKColor color)
    {
        paper.Sheet(Shapes.Closed("-34,4 -30,-24 0,-36 30,-24 34,4 24,26 0,32 -24,26"), color, () =>
        {
            paper.Line(Shapes.Open("-12,-34 -18,0 -10,32"), color.Darker(.3f), 2.4f);
            paper.Line(Shapes.Open("12,-34 18,0 10,32"), color.Darker(.3f), 2.4f);
        }, .8f);
    }

    static void Mace(Paper paper, SKColor pumpkin, SKColor vine)
    {
        // The shaft's top at -96 lies inside the pumpkin, whose middle rib comes down to -140 + 52
        // = -88, and the stalk's foot at -190 lies just under the rib's top at -192. Both are
        // drawn before Ribs to hide the joins.
        paper.Sheet(Shapes.Tube([(0, -96, 13), (0, 74, 14)], true), Tint.Hex("7a5234"), null, .4f);
        paper.Line(Shapes.Open("-8,-80 10,-56 -8,-34 10,-12"), vine, 4);
        paper.Sheet(Shapes.Tube([(0, -190, 15), (6, -210, 12), (20, -220, 10)], true), vine, null, .5f);
        Ribs(paper, 0, -140, 66, 52, pumpkin);
        foreach (var side in new[] { -1, 1 }) paper.Flat(Shapes.Polygon(new(side * 12, -138), new(side * 34, -142), new(side * 24, -160)), Tint.Hex("6a2a1c"));
        paper.Flat(Shapes.Closed("^-32,-126 -14,-116 ^-8,-124 0,-114 ^8,-124 14,-116 ^32,-126 14,-100 -14,-100"), Tint.Hex("6a2a1c"));
    }

    /// <summary>
    /// Puts hair in two layers, HairBack and Fringe. Red and Blue pass false for hat because they
    /// fill the Hat layer with their own drawing.
    /// </summary>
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
        var brim = Shapes.Closed("-198,-56 -186,-80 -120,-104 -20,-114 80,-112 160,-86 206,-58 206,-44 190,-42 120,-66 10,-80 -110,-66 " +
            "-180,-46 -196,-48");
        paper.Sheet(brim, straw, () =>
        {
            // The 25 straws fan outwards: upper ends are 9 apart, from x -98 to 118, lower ends 17
            // apart, from -194 to 214.
            for (var i = -12; i <= 12; i++) paper.Line(Shapes.Open($"{10 + i * 9},-112 {10 + i * 17},-40"), straw.Darker(.16f), 1.1f);
            paper.Line(Shapes.Open("-196,-64 -110,-88 10,-98 120,-88 206,-60"), straw.Darker(.2f), 1.4f);
            paper.Line(Shapes.Open("-190,-54 -110,-76 10,-88 120,-76 200,-52"), straw.Darker(.2f), 1.4f);
        }, 1.1f, .1f);
        var crown = Shapes.Closed("^-98,-98 -96,-150 -78,-194 -30,-214 20,-216 70,-212 100,-180 108,-140 ^109,-84 60,-102 0,-106 -60,-100");
        paper.Sheet(crown, straw.Lighter(.05f), () =>
        {
            // The first row of weave passes x 0 at y -142, where the red ribbon reaches up to
            // -146, so the ribbon has to follow the loop to cover it.
            for (var i = 0; i < 4; i++) paper.Line(Shapes.Open($"-104,{-120 - i * 24} 0,{-142 - i * 22} 112,{-116 - i * 24}"), straw.Darker(.2f), 1.4f);
            paper.Sheet(Shapes.Closed("^-104,-124 -60,-140 0,-146 60,-140 ^112,-124 ^114,-82 60,-101 0,-107 -60,-100 ^-104,-80"), red, null, .4f);
        }, .8f, .06f);
        // The leaf's root is about 30 from the flower's centre, inside its radius of 33, and the
        // flower drawn next hides it.
        paper.Leaf(-38, -114, -4, -118, 20, green, .4f);
        Sunflower(paper, -66, -126, 33);
    }

    /// <summary>
    /// Sizes are fractions of r, so the flower scales as a whole: r 33 gives a dark heart of 15.8
    /// and a lighter eye of 8.9. The parts go from large to small, or the later ones would cover
    /// the earlier.
    /// </summary>
    public static void Sunflower(Paper paper, float x, float y, float r)
    {
        paper.Flower(x, y, r, Tint.Hex("d98f24"), straw, 12, 15);
        paper.Flower(x, y, r * .94f, Tint.Hex("f2bd35"), straw, 12);
        paper.Detail(Shapes.Disc(x, y, r * .48f), Tint.Hex("5e3626"), .4f);
        paper.Detail(Shapes.Disc(x, y, r * .27f), Tint.Hex("7d4a30"), .2f);
    }

    static void Can(Paper paper, SKColor color, bool confetti = false)
    {
        if (confetti)
        {
            // Scraps come before the can so that it lies over them. They drift away from it as
            // they fall: the first is at y 40 with x from -166 to -134, the last at y 187 around x
            // -183.6.
            var dice = new Dice(12);
            for (var i = 0; i < 22; i++) Scrap(paper, -150 - i * 1.6f + dice.Between(-16, 16), 40 + i * 7, dice);
        }
        paper.Sheet(Shapes.Tube([(-40, 100, 20), (-112, 40, 17)]), color.Darker(.08f), null, .4f);
        paper.Sheet(Shapes.Polygon(new(-146, 32), new(-122, 12), new(-100, 28), new(-126, 54)), color.Lighter(.1f), () =>
            paper.Buttons(Tint.Hex("2d4a63"), 2.6f, (-128, 28), (-120, 36), (-130, 40)), .5f);
        // The same curve twice, 8 wide and dark, then 5 wide and lighter, leaves a rim of 1.5 on
        // either side. Its ends at y 58 vanish under the collar box, which covers 56 to 68.
        paper.Line(Shapes.Open("-42,58 -40,20 -22,0 2,-6 26,0 42,20 42,58"), color.Darker(.16f), 8);
        paper.Line(Shapes.Open("-42,58 -40,20 -22,0 2,-6 26,0 42,20 42,58"), color.Darker(.04f), 5);
        paper.Sheet(Shapes.Closed("^-44,64 ^46,64 ^54,150 ^-52,150"), color, null, .7f, .14f);
        paper.Sheet(Shapes.Box(-50, 56, 102, 12, 5), color.Lighter(.2f), null, .5f);
        paper.Sheet(Shapes.Box(-54, 134, 110, 9, 3), color.Lighter(.16f), null, .4f);
        paper.Flower(2, 100, 20, Tint.Hex("fbf6ee"), Tint.Hex("e0a040"));
    }
}
