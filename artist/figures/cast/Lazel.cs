/*
 * Builds the figure numbered 04 as a layered paper doll in three outfits, with one public method
 * per outfit. All three take the same path: New supplies face, tempo and a default leg, Head adds
 * the hair, then clothes are added to named layers and the finished Doll is returned. Artwork is
 * passed as callbacks that draw on a Paper, and a held object is such a method given to an Arm's
 * Thing. Clothes use figure coordinates centred near x 490, while held objects are drawn around
 * their own origin at the grip. The read-only colours are the only state the outfits share.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>04 ラゼル, who fences.</summary>
static class Lazel
{
    /// <summary>
    /// Hair and skin reach all three outfits through Head and New. White, black and scarlet also
    /// colour New's default Leg, so changing them alters the boots of an outfit that passes no Leg,
    /// as Red does.
    /// </summary>
    static readonly SKColor hair = Tint.Hex("dad1c2"), skin = Tint.Hex("fad9bc"), scarlet = Tint.Hex("c2313a"), deep = Tint.Hex("96242f"),
        white = Tint.Hex("f4efe6"), gold = Tint.Hex("e0a550"), black = Tint.Hex("2d2431");

    /// <summary>
    /// Passes no Leg, so New's black boots with scarlet cuffs apply, and no band colour, so Head
    /// falls back to its green.
    /// </summary>
    public static Doll Red()
    {
        var doll = New(
            new Arm
            {
                Sleeve = scarlet, Cuff = white, CuffLength = 20, CuffWider = 9, Hand = Hand.Fist, Glove = white, Thing = Rapier,
                Shoulder = 42
            },
            new Arm { Sleeve = scarlet, Cuff = white, Hand = Hand.Rest, Glove = white },
            new Pose { Head = -2, Far = (56, 108), Near = (-30, 46), FarThing = -20, FarFoot = (-48, -6), NearFoot = (28, -1), Emblem = (0, -70) });
        Head(doll);
        doll.BackCape(deep, gold);
        doll.Torso(scarlet, paper =>
        {
            paper.Sheet(Shapes.Closed("^464,436 ^516,436 ^510,548 ^474,548"), white, null, .3f);
            // Four rows of braid about 26 apart. A line from x 477 to 504 is drawn first, then a
            // button near each end, so the buttons cover the line ends.
            foreach (var y in new[] { 470, 496, 522, 546 })
            {
                paper.Line(Shapes.Open($"^477,{y} ^504,{y}"), gold, 2.6f);
                paper.Buttons(gold, 4.2f, (476, y), (504, y));
            }
        });
        // Clearing Covers with a with-expression changes a copy, so the shared Swing.Skirt keeps
        // its own value for other figures.
        doll.Add(Layer.Skirt, paper =>
        {
            // The darker panel comes first and fills the space between the two coat tails, which
            // are drawn over its sides.
            paper.Sheet(Shapes.Closed("^452,570 ^532,570 ^528,680 ^470,680"), scarlet.Darker(.16f), null, .3f);
            // The second string traces the tail's inner edge and repeats points of the outline,
            // here 484,640 and 464,716. Move them in both strings, or the edge leaves the cloth.
            // The right tail below is built the same way.
            paper.CoatTail(scarlet, gold, "^447,562 466,568 ^486,564 484,640 ^464,716 430,708 ^399,700 426,630",
                "^486,600 484,640 ^464,716", "452,590 426,720,14", 2.4f, 7);
            paper.CoatTail(scarlet, gold, "^484,564 512,568 ^538,562 570,640 ^591,700 560,712 ^532,722 500,690 486,640",
                "^484,600 486,640 500,690 ^532,722", "520,590 560,720,16", 2.4f, 7);
        }, Swing.Skirt with { Covers = false });
        doll.Belt(black, gold);
        doll.Add(Layer.Cape, paper =>
        {
            // One outline serves both the sheet and its gold hem, so the two cannot drift apart.
            var half = Shapes.Closed("^506,430 546,434 588,466 604,520 ^600,572 576,586 548,584 ^520,560 512,500");
            paper.Sheet(half, scarlet, () =>
            {
                paper.Folds(deep, "534,450 566,600,16");
                paper.Hem(half, gold, 7);
                // Follows the front edge, using the outline's own points 506,430, 512,500 and
                // 520,560. A change to the outline there has to be repeated here.
                paper.Line(Shapes.Open("^506,430 512,500 ^520,560"), gold.Lighter(.1f), 2.6f);
            }, 1);
        }, Swing.ShoulderCape(530, 436));
        doll.Add(Layer.Collar, paper =>
        {
            paper.Sheet(Shapes.Closed("^452,416 466,424 ^490,432 516,424 ^540,412 ^548,438 530,452 516,448 504,462 490,454 478,464 " +
                "468,452 ^456,452"), white, null, .7f);
            // Disc and spark share the centre 529,455. The spark's 10 against the disc's 12 leaves
            // a narrow gold rim.
            paper.Detail(Shapes.Disc(529, 455, 12), gold, .5f);
            paper.Detail(Shapes.Spark(529, 455, 10), Tint.Hex("fff6e6"), .2f);
        });
        return doll;
    }

    /// <summary>氷上の決闘者, a duellist on ice.</summary>
    public static Doll Blue()
    {
        // Icicle cannot see these locals and repeats 3f6ea6 and c9d3e0 as literals, so a new
        // deepIce or silver must be entered there as well.
        SKColor ice = Tint.Hex("6fa6cf"), deepIce = Tint.Hex("3f6ea6"), fur = Tint.Hex("fbfaf6"), silver = Tint.Hex("c9d3e0");
        var doll = New(
            new Arm
            {
                Sleeve = ice, Cuff = fur, CuffLength = 18, CuffWider = 12, Hand = Hand.Fist, Glove = deepIce, Thing = Icicle,
                Shoulder = 42
            },
            new Arm { Sleeve = ice, Cuff = fur, CuffLength = 18, CuffWider = 12, Glove = deepIce },
            new Pose { Head = -2, Far = (58, 104), Near = (-34, 40), FarThing = -24, FarFoot = (-48, -6), NearFoot = (28, -1), Emblem = (0, -80) },
            new Leg
            {
                Cloth = Tint.Hex("e6edf4"), Boot = fur.Darker(.05f), Cuff = deepIce, CuffLength = 16, BootTop = 170, Top = 54,
                SoleColor = silver.Darker(.3f)
            });
        Head(doll, deepIce);
        doll.Add(Layer.Hat, paper =>
        {
            // Ear-muffs.
            paper.Line(Shapes.Open("-92,-78 -60,-158 14,-196 90,-160 118,-70"), silver, 9);
            paper.Fur(fur, 20, "108,-46 112,-20 108,4");
            // Drawn after the fur and centred among its points, so the fur shows as a fringe round
            // the disc.
            paper.Sheet(Shapes.Disc(108, -20, 22), ice, null, .6f);
        });
        doll.BackCape(deepIce, fur);
        doll.Torso(ice, paper => paper.JacketFront(deepIce, fur, silver, 3));
        // Uses the same e6edf4 as the Leg's Cloth above, which makes breeches and legs read as one
        // garment. Change both together.
        doll.Breeches(Tint.Hex("e6edf4"), ice, 716);
        doll.Panels(ice, silver, 714, 104, .3f);
        doll.Belt(deepIce, silver);
        doll.Add(Layer.Cape, paper => paper.Fur(fur, 15, "442,470 452,438 470,424 ^492,436 514,424 538,436 550,470"));
        doll.Add(Layer.Collar, paper => Snowflake(paper, 490, 470, 18, fur));
        return doll;
    }

    /// <summary>一本足のかかし, a scarecrow.</summary>
    public static Doll Green()
    {
        // The one-legged look comes from the pose: the feet stand at x -14 and 6, only 20 apart,
        // where Red and Blue have -48 and 28, which is 76 apart.
        SKColor olive = Tint.Hex("6f7f3a"), straw = Tint.Hex("dfb65c"), brown = Tint.Hex("7a5234"), cloth = Tint.Hex("4f6b4a");
        var doll = New(
            new Arm
            {
                Sleeve = olive, Hand = Hand.Fist, Glove = Tint.Hex("e6d3ad"), Thing = Rake, OnLower = paper => Straw(paper, straw, 66, 18)
            },
            new Arm { Sleeve = olive, Glove = Tint.Hex("e6d3ad"), OnLower = paper => Straw(paper, straw, 66, 18) },
            new Pose { Head = -4, Far = (70, 84), Near = (-58, -34), FarThing = 0, FarFoot = (-14, -6), NearFoot = (6, -1), Emblem = (0, -225) },
            new Leg
            {
                Cloth = brown, Boot = Tint.Hex("5a4030"), Cuff = straw, CuffLength = 14, BootTop = 182, Top = 56, OnLeg = paper =>
                paper.Patch(4, 96, 26, cloth, 8)
            });
        Head(doll, olive);
        doll.Add(Layer.Hat, paper =>
        {
            paper.Sheet(Shapes.Closed("-176,-70 -120,-110 -20,-130 90,-124 190,-74 196,-58 100,-92 0,-100 -100,-86 -168,-54"), straw, () =>
            {
                // Draws 25 straw lines that fan outwards, because the lower ends are spaced 16
                // apart and the upper ends 8. For i = -12 the line runs from x -86 to -182, and
                // for i = 12 from 106 to 202, past both tips of the brim.
                for (var i = -12; i <= 12; i++) paper.Line(Shapes.Open($"{10 + i * 8},-136 {10 + i * 16},-50"), straw.Darker(.2f), 1.3f);
            }, 1);
            paper.Sheet(Shapes.Closed("^-74,-116 -62,-176 ^-6,-222 60,-204 92,-160 ^102,-112 10,-134"), straw.Lighter(.06f), () =>
            {
                // The band runs from x -90 to 110, wider than the hat's crown at -74 to 102, so no
                // gap is left at its sides.
                paper.Line(Shapes.Open("-90,-122 10,-144 110,-116"), olive, 18, false);
                paper.Patch(34, -178, 26, Tint.Hex("b5503c"), 12);
            }, .9f);
            paper.Leaf(-48, -138, -86, -176, 18, cloth.Lighter(.2f), .5f);
        });
        doll.Torso(olive, paper =>
        {
            paper.Patch(468, 492, 26, cloth, -8);
            paper.Buttons(brown, 5, (500, 462), (500, 490), (500, 518));
        });
        doll.Skirt(olive, straw, 690, 88, Edge.Points, 7, 4, details: (paper, _) => paper.Patch(536, 640, 30, Tint.Hex("b5503c"), 10));
        doll.Add(Layer.Belt, paper =>
        {
            paper.Line(Shapes.Open("442,556 492,566 540,556"), brown.Lighter(.25f), 9);
            // Two loose rope ends, both starting at y 564 on the belt line above so that they seem
            // to hang from its knot.
            paper.Line(Shapes.Open("480,564 474,600 478,620"), brown.Lighter(.25f), 6);
            paper.Line(Shapes.Open("486,564 492,596 488,612"), brown.Lighter(.2f), 6);
        });
        // At moves the origin to the neck, so Straw's y of 4 puts the roots at 436 and the tips
        // between 454 and 466.
        doll.Add(Layer.Cape, paper => paper.At(492, 432, () => Straw(paper, straw, 4, 46)));
        doll.Kerchief(Tint.Hex("b5503c"), null, false);
        return doll;
    }

    /// <summary>
    /// Holds what the outfits have in common. A Leg that is passed in replaces the default whole
    /// and is not merged with it: Blue and Green set no Ankle, and the 40 given here does not reach
    /// them. Face and default Leg are created on each call, so dolls do not share them.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose, Leg? leg = null) => new()
    {
        ClipVariants = ["04"], Tempo = 1.14f,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("6a4aa0"), Brow = Tint.Hex("8f7a5c"), BrowWidth = 8.5f, EyeHeight = .88f,
            Rest = new(EyeShape.Open, .96f, -4, 12, Mouth.Smirk, .5f)
        },
        FarArm = far, NearArm = near, Pose = pose,
        Leg = leg ?? new Leg
        {
            Cloth = white, Boot = black, Cuff = scarlet.Lighter(.05f), CuffLength = 27, BootTop = 124, Top = 54,
            Ankle = 40
        },
    };

    /// <summary>
    /// Draws one arm pointing up and repeats it at six turns of 60 degrees. All sizes scale with r:
    /// for r = 18 the spoke ends at y -18, the barbs start at 5.4 to either side at y -15.48 and
    /// meet on the spoke at y -10.08.
    /// </summary>
    static void Snowflake(Paper paper, float x, float y, float r, SKColor color)
    {
        for (var i = 0; i < 6; i++)
            paper.At(x, y, () =>
            {
                paper.Line(Shapes.Open($"^0,0 ^0,{-r}"), color, r * .2f);
                paper.Line(Shapes.Open($"^{-r * .3f},{-r * .86f} ^0,{-r * .56f} ^{r * .3f},{-r * .86f}"), color, r * .16f);
            }, i * 60);
    }

    // Draws stalks that stick out of a sleeve or a collar.
    static void Straw(Paper paper, SKColor color, float y, float half)
    {
        // Nine stalks, 8 wide at the root, whose tips spread further than their roots. The
        // remainder of a negative odd i is -1 in C#, so the two sides differ in length: with y 66
        // and half 18, i = 3 ends at y 96, i = -3 at 84 and even ones at 90.
        for (var i = -4; i <= 4; i++)
            paper.Sheet(Shapes.Polygon(new(i * half / 4.5f - 4, y), new(i * half / 4.5f + 4, y),
                new(i * half / 3.2f + (i % 2) * 3, y + 24 + i % 2 * 6)), color.Darker(i % 2 * .08f), null, .3f);
    }

    static void Icicle(Paper paper)
    {
        var blade = Shapes.Polygon(new(-10, -22), new(10, -22), new(7, -130), new(9, -170), new(3, -230), new(0, -290), new(-5, -220), new(-8, -150));
        // The inner polygon shades only the half right of x 0, which gives the blade a ridge down
        // its middle.
        paper.Cut(blade, new Sheet(Tint.Hex("f4fbff"), Tint.Hex("7fb4dc")) { Height = .5f, Grain = .1f, EdgeWidth = 1.2f }, () =>
            paper.Flat(Shapes.Polygon(new(0, -22), new(10, -22), new(7, -130), new(9, -170), new(0, -290)), Tint.Hex("5f9fd0").Fade(.4f)));
        paper.Sheet(Shapes.Box(-4.5f, -14, 9, 52, 3), Tint.Hex("3f6ea6"), null, .3f);
        // Stands in for a guard. With radius 30 around y -16 it hides the gap between the blade's
        // root at -22 and the grip's top at -14.
        Snowflake(paper, 0, -16, 30, Tint.Hex("e8f3fa"));
        paper.Detail(Shapes.Disc(0, 42, 9), Tint.Hex("c9d3e0"), .4f);
    }

    static void Rake(Paper paper)
    {
        var wood = Tint.Hex("9a6f42");
        paper.Sheet(Shapes.Tube([(0, -200, 10), (0, 230, 12)], true), wood, null, .4f);
        // Nine tines whose roots are 15 apart and tips 17 apart, so they splay slightly: the
        // outermost go from x 60 to 68.
        for (var i = -4; i <= 4; i++) paper.Sheet(Shapes.Polygon(new(i * 15 - 4, -206), new(i * 15 + 4, -206), new(i * 17, -252)),
            Tint.Hex("d9b77a"), null, .3f);
        // Goes on last because the bar, from y -216 to -199, has to cover the tine roots at -206
        // and the top of the pole at -200.
        paper.Sheet(Shapes.Box(-72, -216, 144, 17, 6), wood.Lighter(.1f), null, .6f);
    }

    /// <summary>
    /// Adds hair to four layers and leaves the Hat layer free for the outfit. The band is nullable
    /// because a Tint.Hex result is not a constant and cannot be a default argument; null gives
    /// green.
    /// </summary>
    static void Head(Doll doll, SKColor? band = null)
    {
        // Each row is one lock, two plain numbers followed by its x,y points. Rows must be
        // indented at least as far as the closing quotes, or the raw string does not compile.
        doll.Add(Layer.HairBack, paper => paper.Locks(hair, """
            -.16 40 58,40 74,74 66,110
            -.03 42 90,6 126,36 150,76
            -.09 42 72,26 98,66 114,106
            """, .5f), Swing.Ponytail with { Limit = 12, Hertz = 2.4f });
        doll.Add(Layer.HairBack, paper => paper.Nape(hair, true));
        // Overrides Bone as well as the limits, so this braid is not driven under the bone name
        // that Swing.Ponytail carries.
        doll.Add(Layer.Locks, paper => paper.Braid(hair, band ?? Tint.Hex("3f8a55"), "-92,20 -96,50 -96,90", 27, 4),
            Swing.Ponytail with { Bone = "braid", Limit = 16, Hertz = 2.2f });
        doll.Add(Layer.Fringe, paper =>
        {
            // Untidy tips, after many falls.
            paper.Locks(hair, """
                -.06 42 40,-150 92,-110 122,-54 144,4
                -.02 38 60,-146 100,-106 126,-66 146,-40
                -.05 44 -20,-146 -68,-108 -100,-62 -124,-18
                .02 36 -14,-150 -60,-118 -94,-82 -122,-54
                """);
            paper.Crown(hair, -10, 16);
            // The strands all start between x 10 and 20 near y -170, which forms a single parting.
            // Keep new rows starting there.
            paper.Fringe(hair, """
                -.02 46 20,-168 98,-140 132,-70 140,-6
                .02 44 16,-170 82,-134 112,-70 116,-14 98,18
                -.02 50 10,-172 -66,-146 -104,-96 -124,-54
                .02 44 10,-170 -50,-136 -86,-80 -94,-30 -102,6
                -.03 42 18,-168 60,-130 84,-80 84,-40 74,-8
                .03 42 10,-168 -34,-130 -62,-84 -70,-22
                -.05 36 14,-168 44,-126 54,-80 46,-36
                .02 40 10,-168 -12,-126 -34,-80 -40,-32
                .04 38 14,-168 16,-120 10,-74 -6,-30
                """);
            paper.Shine(hair, strength: .4f);
            paper.Lock(hair.Lighter(.08f), 36, "6,-166 44,-174 84,-156 118,-112", .6f, false, .36f);
        });
    }

    /// <summary>
    /// Drawn point up around the grip, which spans y -14 to 38. The guard comes last, to cover the
    /// gap between blade and grip. Being public, it can also be held by figures outside this class.
    /// </summary>
    public static void Rapier(Paper paper)
    {
        paper.Cut(Shapes.Polygon(new(-3.6f, -20), new(3.6f, -20), new(1.6f, -292), new(0, -298), new(-1.6f, -292)),
            new Sheet(Tint.Hex("e9e9f2"), Tint.Hex("a7a9c4")) { Height = .4f, Grain = .1f, EdgeWidth = .8f });
        paper.Sheet(Shapes.Box(-4.5f, -14, 9, 52, 3), black, null, .3f);
        paper.Detail(Shapes.Disc(0, 42, 9), gold, .4f);
        paper.At(0, -18, () => paper.Sheet(Shapes.Closed("-38,6 -22,-10 0,-15 24,-12 38,-2 30,8 0,14 -24,16"), gold, null, .6f), 8);
    }
}
