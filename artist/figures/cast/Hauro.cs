/*
 * Builds the three costumes of a hooded character. New sets the face, limbs and tempo, Head makes
 * the hood with the hair inside it, and the costume methods then add their clothes and finish with
 * Cowl, which closes the hood at the neck. Green and Red hold a bow and carry the Quiver; Blue has
 * a Telescope instead. The static path Opening ties the head together: it clips the hair, cuts the
 * hole in the hood and guides its trim. It is shared by all the dolls, so it must not be changed
 * or disposed while drawing.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>07 ハウロ, the archer from the woods.</summary>
static class Hauro
{
    /// <summary>
    /// The hair, skin and bark colours serve all three costumes. Cowl and Quiver also read brown
    /// and gold from here, so those details stay the same whatever palette a costume has.
    /// </summary>
    static readonly SKColor hair = Tint.Hex("46302a"), skin = Tint.Hex("d4996c"), green = Tint.Hex("3c7a48"), deep = Tint.Hex("295640"),
        bark = Tint.Hex("6b4d35"), brown = Tint.Hex("4f2f28"), gold = Tint.Hex("e0b95c");

    public static Doll Green()
    {
        var doll = New(
            new Arm
            {
                Sleeve = bark, Cuff = brown, CuffLength = 36, CuffWider = 3, Hand = Hand.Fist, Thing = paper =>
                Bow(paper, Tint.Hex("9a5f35"), gold), Shoulder = 42
            },
            new Arm { Sleeve = bark, Cuff = brown, CuffLength = 36, CuffWider = 3, Hand = Hand.Rest },
            new Pose { Head = 0, Far = (76, 84), Near = (-6, 0), FarThing = 3, FarFoot = (-36, -6), NearFoot = (28, -1), Emblem = (20, -130) }, .15f);
        // Takes the same two colours as the bow in the far hand above. Nothing links the two, so
        // change them together.
        doll.Bow = new(Tint.Hex("9a5f35"), gold);
        Head(doll, green, deep, gold);
        doll.Add(Layer.Hat, paper =>
        {
            // Two leaves grow from almost the same point, and the red disc painted after them
            // covers their stems.
            paper.Leaf(-78, -118, -64, -154, 20, Tint.Hex("8fbb4a"), .5f, 4);
            paper.Leaf(-80, -118, -44, -132, 20, Tint.Hex("6fae5a"), .5f, -3);
            paper.Detail(Shapes.Disc(-80, -116, 8), Tint.Hex("d8393c"), .5f);
        });
        // The quiver is added apart from the cape and without a Swing; the cape gets a copy of
        // LongCape with its own limit.
        doll.Add(Layer.CapeBack, Quiver);
        doll.Add(Layer.CapeBack, paper =>
        {
            var cape = Shapes.Closed("^500,440 ^560,440 592,560 610,660 ^628,740 606,722 ^572,746 548,724 ^520,738 ^500,640");
            paper.Sheet(cape, deep, () => paper.Folds(deep, "560,520 600,760,16"), .6f);
        }, Swing.LongCape with { Limit = 20 });
        doll.Torso(green);
        doll.Add(Layer.Skirt, paper =>
        {
            // The same path is not reused for the folds: they are given by their own points, which
            // run to y 740, past the hem at 716, so that they reach its edge.
            var tunic = Bell(562, 716, 392, 590, 6, Edge.Points, 4, 18);
            paper.Sheet(tunic, green, () => paper.Folds(green, "470,590 452,740,22; 510,590 524,740,22"));
        }, Swing.Skirt);
        doll.Belt(brown, gold, round: true);
        doll.Add(Layer.Belt, paper =>
        {
            // The line across the pouch is painted second and marks its flap.
            paper.Sheet(Shapes.Closed("506,576 530,562 552,572 556,600 540,618 516,614 504,598"), Tint.Hex("83613f"), null, .6f);
            paper.Line(Shapes.Open("510,586 528,602 550,584"), brown, 2.4f);
        });
        doll.ShoulderCape(green.Darker(.05f), gold, 532, 106, Edge.Points, 4);
        Cowl(doll, green, gold);
        return doll;
    }

    /// <summary>紅葉を背負う狩人, a hunter in autumn leaves.</summary>
    public static Doll Red()
    {
        SKColor rust = Tint.Hex("b5482c"), maple = Tint.Hex("d9642f"), ochre = Tint.Hex("e0a340"), wine = Tint.Hex("7a2f2b");
        // Red passes a Leg of its own, so the default at the end of New is not built.
        var doll = New(
            new Arm
            {
                Sleeve = bark, Cuff = wine, CuffLength = 36, CuffWider = 3, Hand = Hand.Fist, Thing = paper => Bow(paper, wine, ochre), Shoulder = 42
            },
            new Arm { Sleeve = bark, Cuff = wine, CuffLength = 36, CuffWider = 3 },
            new Pose { Head = 0, Far = (70, 96), Near = (-28, 44), FarThing = -6, FarFoot = (-36, -6), NearFoot = (28, -1), Emblem = (20, -130) }, .2f,
            new Leg
            {
                Cloth = Tint.Hex("5c4034"), Boot = wine.Darker(.2f), Cuff = ochre, CuffLength = 12, BootTop = 140, Top = 50,
                Ankle = 38
            });
        // Repeats the colours of the held bow, as in Green.
        doll.Bow = new(wine, ochre);
        Head(doll, rust, wine, ochre);
        doll.Add(Layer.Hat, paper =>
        {
            Maple(paper, -76, -124, 22, maple, -20);
            Maple(paper, 96, -150, 19, ochre, 30);
        });
        doll.Add(Layer.CapeBack, Quiver);
        doll.Add(Layer.CapeBack, paper =>
        {
            // A cape of overlapping leaves, drawn from below.
            var dice = new Dice(71);
            // Rows run from the lowest up, so each row covers the tops of the one beneath, like
            // roof tiles. The leaves spread with the row: row 0 has them 13 apart from x 560 at y
            // 470, row 7 has them 34 apart from x 588 at y 736, before the random shift of up to
            // 5. The dice are made inside the callback and asked in a fixed order, so adding or
            // moving a call changes the leaves that follow.
            for (var row = 7; row >= 0; row--)
                for (var i = 0; i < 4; i++)
                    Maple(paper, 560 + i * (13 + row * 3) + row * 4 + dice.Between(-5, 5), 470 + row * 38 + i * 5, 27,
                        dice.Pick(maple, rust, ochre, wine), dice.Between(150, 215));
        }, Swing.LongCape with { Limit = 20 });
        doll.Torso(rust);
        doll.Skirt(rust, ochre, 712, 100, Edge.Points, 5, 4);
        doll.Belt(wine, ochre, round: true);
        // These leaves are passed as the details of the shoulder cape, so they belong to that
        // piece and need no layer of their own.
        doll.ShoulderCape(rust.Darker(.08f), ochre, 528, 104, Edge.Points, 5, paper =>
        {
            Maple(paper, 446, 500, 16, ochre, 20);
            Maple(paper, 492, 514, 16, maple.Lighter(.1f), -10);
            Maple(paper, 540, 498, 16, ochre, -30);
        });
        Cowl(doll, rust, ochre);
        return doll;
    }

    /// <summary>霧の見張り番, a guard in the fog.</summary>
    public static Doll Blue()
    {
        SKColor fog = Tint.Hex("7d93ab"), slate = Tint.Hex("4a5d78"), mist = Tint.Hex("d5dfe8"), brass = Tint.Hex("c9a05a");
        // No doll.Bow is set for this costume, since the far hand holds the telescope.
        var doll = New(
            new Arm { Sleeve = slate, Cuff = mist, CuffLength = 10, Hand = Hand.Fist, Thing = Telescope, Shoulder = 46 },
            new Arm { Sleeve = slate, Cuff = mist, CuffLength = 10, Shoulder = 46 },
            new Pose { Head = 0, Far = (56, 116), Near = (-12, 8), FarThing = -62, FarFoot = (-22, -6), NearFoot = (18, -1), Emblem = (0, -90) }, .5f,
            new Leg
            {
                Cloth = slate.Darker(.2f), Boot = Tint.Hex("39404f"), Cuff = fog, CuffLength = 14, BootTop = 168, Top = 50,
                Ankle = 40
            });
        // False gives a rounded hood without the pointed tip at the back.
        Head(doll, fog, slate, mist, false);
        doll.Torso(slate);
        doll.Add(Layer.Petticoat, paper => paper.Sheet(Bell(600, 882, 388, 604, 4, Edge.Waves, 4, 7), slate.Darker(.25f)), Swing.Petticoat);
        doll.Skirt(fog, mist, 856, 114, Edge.Waves, 4, 5, details: (paper, _) =>
        {
            // Overlapping banks of fog.
            for (var i = 0; i < 3; i++)
            {
                // The top of the banks falls from 742 to 784 and 826, while they all reach down to
                // 930, well below the hem at 856. Each later bank covers the lower part of the one
                // before, and it is lighter by .16, so the fog grows paler towards the ground.
                var y = 742 + i * 42;
                var bank = Shapes.Closed($"^360,{y} 400,{y - 16} 440,{y} 480,{y - 14} 524,{y + 2} 566,{y - 14} ^630,{y} ^630,930 ^360,930");
                paper.Sheet(bank, fog.Lighter(.16f + i * .16f), null, .5f, 0);
            }
        });
        doll.Belt(slate.Darker(.3f), brass);
        doll.ShoulderCape(fog.Darker(.08f), mist, 540, 108, Edge.Waves, 5);
        Cowl(doll, fog, brass);
        return doll;
    }

    /// <summary>
    /// Call this after the shoulder cape, as the three costumes do, since it belongs over the
    /// cape's neckline. The darker inner shape leaves a rim of the outer one visible, and the clasp
    /// is painted last over both.
    /// </summary>
    static void Cowl(Doll doll, SKColor color, SKColor clasp) => doll.Add(Layer.Collar, paper =>
    {
        paper.Sheet(Shapes.Closed("440,426 460,412 492,418 526,410 548,428 536,454 492,468 450,452"), color, null, .8f);
        paper.Sheet(Shapes.Closed("450,420 470,410 492,420 514,408 536,418 524,440 492,452 462,442"), color.Darker(.1f), null, .6f);
        paper.Sheet(Shapes.Disc(485, 461, 11), clasp, null, .5f);
        paper.Detail(Shapes.Disc(485, 461, 4.5f), brown, .2f);
    });

    /// <summary>
    /// The turning value becomes WeaponTurn and differs by costume: .15 for Green, .2 for Red and
    /// .5 for Blue. A null leg gives the brown boots. HasEar is off for all three, as their heads
    /// are inside a hood.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose, float turning, Leg? leg = null) => new()
    {
        ClipVariants = ["07"], Tempo = 1.1f,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("7fa038"), Brow = Tint.Hex("33211e"), Lashes = false, BrowWidth = 7,
            EyeHeight = .86f, Rest = new(EyeShape.Open, .94f, -2, 9, Mouth.Smile, .5f)
        },
        FarArm = far, NearArm = near, Pose = pose, WeaponTurn = turning, HasEar = false,
        Leg = leg ?? new Leg
        {
            Cloth = bark, Boot = brown, Cuff = Tint.Hex("7d5a3c"), CuffLength = 20, BootTop = 136, Top = 50,
            Ankle = 38
        },
    };

    /// <summary>
    /// Draws a pointed leaf of 16 corners, all multiples of r, with the right half mirroring the
    /// left. For r = 20 it reaches 20 to each side, 21 up and 18 down. Without a turn its tip
    /// points up, so the cape in Red turns its leaves by 150 to 215 to make them hang.
    /// </summary>
    public static void Maple(Paper paper, float x, float y, float r, SKColor color, float turn) => paper.At(x, y, () =>
    {
        paper.Sheet(Shapes.Closed($"^0,{r * .9f} ^{-r * .1f},{r * .4f} ^{-r * .62f},{r * .56f} ^{-r * .56f},{r * .2f} ^{-r},{-r * .1f} " +
            $"^{-r * .5f},{-r * .24f} ^{-r * .58f},{-r * .74f} ^{-r * .18f},{-r * .5f} ^0,{-r * 1.05f} ^{r * .18f},{-r * .5f} " +
            $"^{r * .58f},{-r * .74f} ^{r * .5f},{-r * .24f} ^{r},{-r * .1f} ^{r * .56f},{r * .2f} ^{r * .62f},{r * .56f} " +
            $"^{r * .1f},{r * .4f}"),
            color, () => paper.Line(Shapes.Open($"0,{r * .8f} 0,{-r * .7f}"), color.Darker(.2f), 1.3f), .4f, .06f);
    }, turn);

    static void Telescope(Paper paper)
    {
        SKColor brass = Tint.Hex("c9a05a"), slate = Tint.Hex("4a5d78");
        // The three tubes overlap by 6 where they join, at y 14 to 20 and -92 to -86.
        paper.Sheet(Shapes.Closed("^-17,-92 ^17,-92 ^14,20 ^-14,20"), slate, null, .6f);
        paper.Sheet(Shapes.Closed("^-12,14 ^12,14 ^10,74 ^-10,74"), brass, null, .5f);
        paper.Sheet(Shapes.Closed("^-25,-150 ^25,-150 ^20,-86 ^-20,-86"), slate.Lighter(.06f), null, .6f);
        // Starting at -half with a width of twice half keeps the rings centred. The rings at -92
        // and 12 are 11 high and hide the joins between the tubes; the other two finish the ends.
        // They must therefore come after the tubes.
        foreach (var (y, half) in new[] { (-156f, 28f), (-92, 22), (12, 17), (70, 13) }) paper.Sheet(Shapes.Box(-half, y, half * 2, 11, 4), brass, null, .5f);
        paper.Detail(Shapes.Oval(0, -157, 22, 5), Tint.Hex("d5e8f2"), .2f);
    }

    /// <summary>
    /// Works in three layers: the inside of the hood behind the head, the hair above the face, and
    /// the hood itself with a hole for the face. The tip flag changes both the back piece and the
    /// outline in front, which have to agree.
    /// </summary>
    static void Head(Doll doll, SKColor hood, SKColor inside, SKColor trim, bool tip = true)
    {
        doll.Add(Layer.HairBack, paper =>
        {
            if (tip) paper.Sheet(Shapes.Closed("^40,-180 116,-178 180,-136 ^244,-102 186,-112 150,-84 146,-20 150,80 ^120,96 60,0"), inside, null, .6f);
            paper.Sheet(Shapes.Closed("-108,-20 -106,40 -86,92 -50,122 20,130 90,120 130,80 140,-20 60,-120 -60,-120"), inside, null, .4f);
        });
        doll.Add(Layer.Fringe, paper =>
        {
            // Save and Restore must stay paired, or the clip would go on cutting whatever is
            // painted next on this canvas. The clip allows the locks to start at y -150, above the
            // opening's top at -130, so their roots vanish under the edge of the hood.
            paper.Canvas.Save();
            paper.Canvas.ClipPath(Opening, SKClipOperation.Intersect, true);
            paper.Sheet(Shapes.Closed("^-90,-30 -84,-100 -40,-134 20,-136 70,-110 98,-40 ^96,20 74,-60 20,-96 -50,-80"), hair, null, .3f);
            paper.Locks(hair, """
                .04 34 6,-150 70,-110 88,-60 86,-6
                -.02 34 2,-150 -54,-116 -74,-76 -78,-18
                .03 34 8,-150 48,-104 62,-64 58,-26
                -.03 34 2,-150 -28,-110 -48,-76 -54,-34
                .05 34 6,-150 26,-104 32,-72 26,-36
                .02 32 4,-150 -2,-104 -12,-70 -14,-22
                """);
            paper.Canvas.Restore();
        });
        doll.Add(Layer.Hat, paper =>
        {
            // This piece is spliced into the outline between 60,-204 and 142,40, so both variants
            // have to run downwards from the top of the head to its side.
            var back = tip ? "130,-190 180,-156 ^216,-122 176,-120 148,-92 138,-40" : "112,-176 142,-130 150,-70 144,-20";
            var whole = Shapes.Closed($"^-26,124 -60,104 -92,60 -112,-20 -104,-104 -64,-170 -10,-200 60,-204 {back} 142,40 126,92 " +
                $"^88,126 60,126 ^40,118");
            // The hole comes from the same path as the hair's clip, so hair and hood meet without
            // a gap, and the trim follows that edge.
            paper.Sheet(whole.Without(Opening), hood, () =>
            {
                paper.Folds(hood, "16,-196 -20,-126,13; 88,-188 104,60,13");
                paper.Line(Opening, trim, 15);
            }, 1.1f);
        });
    }

    // The opening of the hood for the face. It continues below the chin.
    static readonly SKPath Opening = Shapes.Closed("^-30,120 -70,84 -88,20 -86,-60 -58,-112 0,-130 56,-118 90,-70 96,0 82,70 ^46,120 " +
        "10,150");

    static void Quiver(Paper paper)
    {
        // The shafts run down 60 and left 26, for example from 640,346 to 614,406. They are
        // painted first, so the quiver and its gold rim cover the lower ends and the arrows seem
        // to stand in it.
        foreach (var (x, y) in new[] { (640f, 346f), (650, 372) })
        {
            paper.Line(Shapes.Open($"^{x},{y} ^{x - 26},{y + 60}"), Tint.Hex("d9b98a"), 3.5f);
            paper.At(x, y, () => paper.Leaf(-6, 16, 8, -18, 20, Tint.Hex("e9e2d6"), .4f), 0);
        }
        paper.Sheet(Shapes.Closed("^596,408 ^638,426 ^624,482 ^580,472"), Tint.Hex("84502f"), null, .6f);
        paper.Sheet(Shapes.Closed("^598,402 ^642,422 ^638,435 ^594,415"), gold, null, .5f);
    }

    static void Bow(Paper paper, SKColor wood, SKColor rings)
    {
        // The string is painted before the wood and ends close to the first and last points of the
        // bow, 50,-240 and 26,246. Move these ends together. The third number of a point in the
        // tube is its thickness, greatest at the grip with 16.
        paper.Line(Shapes.Open("^52,-236 ^52,-236 ^24,246"), Tint.Hex("e8dccb").Fade(.8f), 1.6f);
        paper.Sheet(Shapes.Tube([(50, -240, 10), (14, -160, 14), (-8, -60, 15), (-14, 10, 16), (-10, 110, 15), (2, 180, 14),
            (26, 246, 10)]), wood, null, .6f, .1f);
        paper.Sheet(Shapes.Closed("^-24,-30 ^-4,-30 ^-6,34 ^-26,32"), Tint.Hex("d8c8a6"), null, .4f);
        paper.Sheet(Shapes.Box(-4, -158, 18, 15, 3), rings, null, .4f);
        paper.Sheet(Shapes.Box(-17, 148, 18, 15, 3), rings, null, .4f);
    }
}
