/*
 * Draws a second character in three costumes, each public method returning a complete Doll. New
 * supplies the common face, arms and pose settings, Head adds the hair, and the costume method
 * then adds its clothes layer by layer as callbacks that paint on a Paper. The two long gowns,
 * Blue and Red, also use Jewels, Puff and Bird, while Green wears a kerchief and a shorter skirt
 * with visible legs. Feather, Stripes and Megaphone are small drawings in their own coordinates,
 * placed by whoever calls them. The palette is the sole shared state, and paint order within a
 * callback decides which piece lies on top.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>0A カナリエ, the singer, with her bird.</summary>
static class Canarie
{
    /// <summary>
    /// Hair and skin reach all three costumes through Head and New, so recolouring them here
    /// changes every doll. The other colours serve particular clothes, and Red and Green add local
    /// palettes.
    /// </summary>
    static readonly SKColor hair = Tint.Hex("572c47"), skin = Tint.Hex("a96c47"), sky = Tint.Hex("4f9fd6"), deep = Tint.Hex("2a74b6"),
        white = Tint.Hex("f6f0e6"), gold = Tint.Hex("ecc979"), yellow = Tint.Hex("f2c331");

    /// <summary>
    /// Passes no leg, so New hides the legs and leaves out the feet beneath the floor-length gown.
    /// The far sleeve's puff is darker than the near one, which sets the arms apart in depth.
    /// </summary>
    public static Doll Blue()
    {
        var doll = New(
            new Arm
            {
                Sleeve = sky.Darker(.05f), Cuff = white, CuffLength = 11, Hand = Hand.Open, Thing = paper => Bird(paper, yellow),
                Shoulder = 40, Wrist = 34, OnUpper = paper => Puff(paper, sky.Darker(.1f))
            },
            new Arm
            {
                Sleeve = sky.Darker(.05f), Cuff = white, CuffLength = 11, Hand = Hand.Flat, Shoulder = 40, Wrist = 34,
                OnUpper = paper => Puff(paper, sky)
            },
            new Pose { Head = 3, Far = (66, 120), Near = (-26, 84), FarFoot = (-20, 0), NearFoot = (20, 1), Emblem = (0, -50) });
        Head(doll);
        Jewels(doll, sky, deep.Lighter(.1f), white, gold);
        // Two fans of eight plumes turn about 490,440. The gold ones are 160 long and drawn first,
        // so their ends show beyond the pale ones, which are 128 long.
        doll.Add(Layer.Tail, paper =>
        {
            for (var i = 0; i < 8; i++)
                paper.At(490, 440, () =>
                {
                    paper.Sheet(Shapes.Closed("^-8,-20 -24,-110 -20,-148 0,-160 20,-148 24,-110 ^8,-20"), gold.Darker(.08f), null, .5f);
                }, -80 + i * 22.8f);
            // Spans -74 to 73 degrees against -80 to 79.6 for the gold fan, so the outermost gold
            // plumes also show at the sides.
            for (var i = 0; i < 8; i++)
                paper.At(490, 440, () => paper.Sheet(Shapes.Closed("^-7,-20 -20,-90 -16,-118 0,-128 16,-118 20,-90 ^7,-20"),
                    Tint.Hex("d6ebf7"), () => paper.Line(Shapes.Open("0,-20 0,-112"), sky, 4), .5f), -74 + i * 21f);
        });
        // Ends at 936 where the gown ends at 914, and is a little wider, so a white edge shows
        // round the hem. Both use Swing.LongGown; with different swings that edge would open and
        // close.
        doll.Add(Layer.Petticoat, paper => paper.Sheet(Bell(700, 936, 296, 690, 10, Edge.Waves, 11, 6), white, null, .4f, .1f), Swing.LongGown);
        doll.Torso(sky.Darker(.04f), paper =>
        {
            var front = Shapes.Closed("^464,448 ^522,448 ^493,560");
            paper.Sheet(front, white, () =>
            {
                // The bands keep a width of 54 while the panel narrows to a point at y 560, so
                // they depend on the sheet to cut them to its shape.
                foreach (var y in new[] { 474, 494, 514, 532 }) paper.Line(Shapes.Open($"^466,{y} ^520,{y}"), sky, 4, false);
            }, .3f);
        });
        // The gown comes first and the two coat tails lie over it. Both tails start from 494,586,
        // so moving that point in one outline without the other would open a gap at the waist.
        doll.Add(Layer.Skirt, paper =>
        {
            var gown = Bell(562, 914, 306, 683, 22, Edge.Waves, 3, 6, bulge: .62f);
            paper.Sheet(gown, deep, () =>
            {
                paper.Pleated(gown, deep, 6, 30);
                paper.Hem(gown, gold, 11);
                paper.Hem(gown, white, 4, 19);
            }, .6f, .12f);
            paper.CoatTail(sky, white, "^448,562 472,568 ^494,586 462,664 420,740 ^396,826 378,802 ^352,828 338,804 ^322,802 346,690 " +
                "400,620",
                "^468,652 420,740 ^396,826", "440,620 374,840,24", 4, 5);
            paper.CoatTail(sky, white, "^494,586 516,568 ^538,562 588,626 632,700 ^664,802 646,804 ^624,828 600,802 ^576,828 560,740 " +
                "522,664",
                "^520,652 560,740 ^576,828", "548,620 604,840,24", 4, 5);
        }, Swing.LongGown);
        // The gold line repeats the lower edge of the outline point for point, in the opposite
        // direction; change both together. Red uses the same outline without the line.
        doll.Add(Layer.Belt, paper => paper.Sheet(Shapes.Closed("^444,546 466,564 ^492,590 518,564 ^540,546 ^542,562 520,584 ^492,612 " +
            "464,584 ^442,562"), deep, () => paper.Line(Shapes.Open("^442,562 464,584 ^492,612 520,584 ^542,562"), gold, 5), .7f));
        doll.Add(Layer.Collar, paper =>
        {
            paper.Sheet(Shapes.Closed("^430,416 456,444 ^490,462 530,442 ^556,412 546,452 520,480 492,486 460,476 438,450"), white, null, .8f);
            paper.Sheet(Shapes.Disc(491, 468, 14), gold.Darker(.12f), null, .5f);
            // The gem's corners stay about 11 from its centre, inside the setting of radius 14,
            // which leaves a gold rim round it.
            paper.Detail(Shapes.Polygon(new(491, 457), new(499, 466), new(495, 478), new(487, 478), new(483, 466)), Tint.Hex("d8363a"), .3f);
        });
        return doll;
    }

    /// <summary>火の鳥の歌姫, dressed as a firebird.</summary>
    public static Doll Red()
    {
        SKColor flame = Tint.Hex("d8482f"), ember = Tint.Hex("9c2a34"), amber = Tint.Hex("f0963a"), sun = Tint.Hex("f8cf62");
        // Differs from Blue's build in the raised near hand and in passing a leg of its own, still
        // hidden but with a coloured slipper and sole.
        var doll = New(
            new Arm
            {
                Sleeve = flame, Cuff = sun, CuffLength = 9, Hand = Hand.Open, Thing = paper => Bird(paper, Tint.Hex("f07a32"), sun),
                Shoulder = 40, Wrist = 34, OnUpper = paper => Puff(paper, ember)
            },
            new Arm
            {
                Sleeve = flame, Cuff = sun, CuffLength = 9, Hand = Hand.Open, Shoulder = 40, Wrist = 34, OnUpper = paper => Puff(paper, ember.Lighter(.08f))
            },
            new Pose { Head = 3, Far = (66, 120), Near = (-92, -132), FarFoot = (-20, 0), NearFoot = (20, 1), Emblem = (0, -50) },
            new Leg { Cloth = ember, Boot = ember, Slipper = true, Hidden = true, SoleColor = sun });
        Head(doll);
        Jewels(doll, amber, ember, sun, sun);
        // Eighteen feathers fan out from 494,560 in two rings, 300 long and then 236. The first
        // ring runs from 18 to 122 degrees and the second is set back by 4. Adding ring to i flips
        // the colours, so a front feather contrasts with the one behind it.
        doll.Add(Layer.Tail, paper =>
        {
            // The firebird's tail spreads behind her.
            for (var ring = 0; ring < 2; ring++)
                for (var i = 0; i < 9; i++)
                    paper.At(494, 560, () => Feather(paper, ring == 0 ? 300 : 236, 46, (i + ring) % 2 == 0 ? flame : amber, sun), 18
                        + i * 13 - ring * 4);
        }, Swing.Stiff(500, 560, 700, 480, 1.4f, .25f, .2f, 8));
        doll.Torso(flame, paper =>
        {
            // Scales are laid from the waist up. Each is 30 tall but rows are 20 apart, so a row
            // covers the top 10 units of the one below. Odd rows shift 8 to the left to stagger
            // the joints.
            for (var row = 0; row < 5; row++)
                for (var i = 0; i < 5; i++)
                    paper.Sheet(Shapes.Closed($"^{452 + i * 20 - row % 2 * 8},{544 - row * 20} " +
                        $"{462 + i * 20 - row % 2 * 8},{574 - row * 20} ^{472 + i * 20 - row % 2 * 8},{544 - row * 20}"),
                        (i + row) % 2 == 0 ? amber : sun, null, .3f);
        });
        doll.Add(Layer.Skirt, paper =>
        {
            var gown = Bell(562, 914, 316, 668, 18, Edge.Points, 9, 26, bulge: .6f);
            paper.Sheet(gown, ember, () =>
            {
                // One colour per row, dark at the hem and bright at the waist. The row loop
                // indexes this array, so its length must not fall below the row count.
                SKColor[] colors = [ember.Lighter(.06f), flame.Darker(.1f), flame, amber, sun];
                for (var row = 0; row < 5; row++)
                    for (var i = 0; i < 13; i++)
                    {
                        // y drops by 66 per row, and spread narrows the row with it: 190 at y 850,
                        // 38 at y 586. Row 0 therefore runs from x 301 to 681. Odd rows start half
                        // a step in. Declaring y as float matters, since whole-number division by
                        // 330 would give a spread of 0 for every row but the lowest.
                        float y = 850 - row * 66, spread = (y - 520) / 330 * 190, x = 491 - spread
                            + spread * 2 * (i + (row % 2) * .5f) / 12;
                        // Each scale is 96 tall against a row step of 66, so neighbouring rows
                        // overlap by 30 and the gown's own colour stays covered between them.
                        paper.Sheet(Shapes.Closed($"^{x - 20},{y - 50} {x - 21},{y + 10} ^{x},{y + 46} {x + 21},{y + 10} " +
                            $"^{x + 20},{y - 50}"), colors[row].Darker(i % 2 * .07f), () =>
                            paper.Line(Shapes.Open($"{x},{y - 40} {x},{y + 36}"), colors[row].Lighter(.25f), 1.4f), .4f, .1f);
                    }
            }, .6f);
        }, Swing.LongGown);
        doll.Add(Layer.Belt, paper => paper.Sheet(Shapes.Closed("^444,546 466,564 ^492,590 518,564 ^540,546 ^542,562 520,584 ^492,612 " +
            "464,584 ^442,562"), sun, null, .7f));
        doll.Add(Layer.Collar, paper =>
        {
            // Seven feathers from 100 to about 260 degrees, centred on straight down, form a ruff.
            // At length 62 they are too short for Feather to add an eye spot.
            for (var i = 0; i < 7; i++) paper.At(491, 424, () => Feather(paper, 62, 26, i % 2 == 0 ? amber : flame, sun), 100 + i * 26.7f);
            paper.Sheet(Shapes.Disc(491, 462, 14), sun, null, .5f);
            paper.Detail(Shapes.Closed("^491,450 497,462 491,472 485,462"), ember, .3f);
        });
        return doll;
    }

    /// <summary>市場の呼び売り, a market crier.</summary>
    public static Doll Green()
    {
        SKColor leaf = Tint.Hex("4f8f4a"), cream = Tint.Hex("f5ecd9"), orange = Tint.Hex("e08a36"), red = Tint.Hex("cf4338"), dark = Tint.Hex("2f5c40");
        // The leg isn't marked Hidden here, unlike in the other two costumes, because the skirt
        // stops well above the feet. The near hand holds nothing.
        var doll = New(
            new Arm
            {
                Sleeve = cream, Cuff = leaf, Hand = Hand.Fist, Thing = paper => Megaphone(paper, red, cream), Shoulder = 48,
                Wrist = 38
            },
            new Arm { Sleeve = cream, Cuff = leaf, Shoulder = 50, Wrist = 38 },
            new Pose { Head = 3, Far = (70, 124), Near = (-30, 46), FarThing = -66, FarFoot = (-18, -6), NearFoot = (14, -1), Emblem = (0, -90) },
            new Leg { Cloth = Tint.Hex("e9dfcc"), Boot = Tint.Hex("6a4030"), BootTop = 214, Buckle = gold, Top = 50, Ankle = 42 });
        Head(doll);
        doll.Add(Layer.Hat, paper =>
        {
            // A kerchief over the hair, knotted at the back.
            paper.Sheet(Shapes.Closed("^112,-96 146,-96 ^182,-70 ^160,-66 ^162,-44 130,-62"), red.Darker(.1f), null, .5f);
            // Laid over the knot's inner end, so the tails seem to come out from behind the cloth.
            // It takes the place of Jewels, which also draws in the Hat layer.
            paper.Sheet(Shapes.Closed("^-98,-104 -60,-156 10,-190 80,-176 ^126,-100 90,-130 10,-146 -60,-128"), red, () =>
            {
                foreach (var (x, y) in new[] { (-62f, -138f), (-26, -160), (12, -172), (50, -164), (86, -140), (-6, -152),
                    (34, -148) }) paper.Flat(Shapes.Disc(x, y, 4.4f), cream);
            }, .8f);
        });
        // The lengths step down from the outside in: apron 752, skirt 816, petticoat 838. Keep
        // that order, or the lower layers stop showing as borders.
        doll.Petticoat(cream, 838, 374, 608);
        doll.Torso(leaf, paper =>
        {
            paper.Sheet(Shapes.Closed("^464,430 ^520,430 ^514,490 ^470,490"), cream, null, .3f);
            paper.Buttons(gold, 4.6f, (492, 508), (492, 526));
        });
        doll.Skirt(leaf, orange, 816, 124, folds: 6, rich: true);
        doll.Apron(cream, orange, 752, false, paper =>
        {
            // Painted before the basket so that the stripes pass behind it. Mixing with the
            // apron's own cream keeps them paler than the orange trim.
            Stripes(paper, orange.Mix(cream, .55f));
            // Her goods.
            paper.Sheet(Shapes.Closed("^438,650 ^548,650 ^538,706 492,714 ^448,706"), Tint.Hex("b5824a"), () =>
            {
                // Slanted canes run from y 720 to 640, past the basket's 714 and 650, so that they
                // reach its edges at every slant.
                for (var i = 0; i < 6; i++) paper.Line(Shapes.Open($"^{436 + i * 22},720 ^{450 + i * 22},640"), Tint.Hex("8a5c34"), 3);
            }, .6f);
            // The fruit is painted after the basket. At y 644 with radius 14 each piece reaches
            // down to 658, overlapping the rim at 650 so that none floats above it.
            foreach (var (x, color) in new[] { (456f, red), (478, orange), (500, leaf.Lighter(.2f)),
                (524, red) }) paper.Sheet(Shapes.Disc(x, 644, 14), color, null, .5f);
        });
        doll.Belt(dark, null, 548, 15);
        doll.ShirtCollar(cream, 1.05f);
        doll.Add(Layer.Collar, paper => paper.Bow(488, 448, red, .5f));
        return doll;
    }

    /// <summary>
    /// Draws nine tapered stripes that follow the apron's flare. At the top they are 6 wide and 8
    /// apart, at the bottom 14 wide and 18 apart. They run to y 780, below the apron's 752, and
    /// need the apron to cut them off.
    /// </summary>
    static void Stripes(Paper paper, SKColor color)
    {
        for (var i = 0; i < 9; i++) paper.Flat(Shapes.Polygon(new(462 + i * 8, 560), new(468 + i * 8, 560), new(424 + i * 18, 780),
            new(410 + i * 18, 780)), color);
    }

    /// <summary>
    /// The base is at 0,0 and the tip at minus length, so callers can fan feathers by turning them
    /// about one point. The width peaks at .78 of the length.
    /// </summary>
    static void Feather(Paper paper, float length, float width, SKColor color, SKColor eye)
    {
        paper.Sheet(Shapes.Closed($"^0,0 {-width * .3f},{-length * .4f} {-width * .5f},{-length * .78f} ^0,{-length} " +
            $"{width * .5f},{-length * .78f} {width * .3f},{-length * .4f}"), color, () =>
        {
            paper.Line(Shapes.Open($"0,0 0,{-length * .9f}"), color.Lighter(.3f), 1.6f);
            // The limit of 100 separates the tail feathers, 236 and 300 long, from the 62 long
            // ruff. For the short ones the eye colour has no effect.
            if (length > 100) paper.Detail(Shapes.Oval(0, -length * .8f, width * .2f, width * .3f), eye, .3f);
        }, .5f, .04f);
    }

    static void Megaphone(Paper paper, SKColor red, SKColor cream)
    {
        paper.Sheet(Shapes.Box(-5, -16, 10, 46, 4), Tint.Hex("4a3440"), null, .4f);
        // Covers the upper part of the grip drawn before it. The horn opens towards negative y,
        // and the pose's FarThing of -66 tilts it.
        paper.Sheet(Shapes.Closed("^-13,46 ^13,46 ^20,-20 ^56,-126 0,-138 ^-56,-126 ^-20,-20"), red, () =>
            paper.Line(Shapes.Open("-30,-46 0,-52 30,-46"), cream, 15, false), .8f, .05f);
        paper.Sheet(Shapes.Oval(0, -129, 59, 15), cream, null, .6f);
        // Smaller than the cream oval by 13 across and 6 down, which leaves a rim and makes the
        // mouth look hollow.
        paper.Flat(Shapes.Oval(0, -129, 46, 9), Tint.Hex("5a2a30"));
    }

    /// <summary>
    /// Drawn round the upper arm's origin through OnUpper, so it moves with the arm. The folds take
    /// the same colour, so callers can shade a whole puff with one value.
    /// </summary>
    static void Puff(Paper paper, SKColor color) =>
        paper.Sheet(Shapes.Closed("-24,-18 0,-32 24,-18 32,14 26,46 0,56 -26,46 -32,14"), color, () =>
            paper.Folds(color, "-8,-26 -14,60,7; 8,-26 14,60,7"), .7f, .08f);

    /// <summary>
    /// Holds what the costumes have in common. The fallback leg is hidden and footless, which suits
    /// a gown that reaches the floor; a shorter costume has to pass its own.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose, Leg? leg = null) => new()
    {
        ClipVariants = ["0A"], Tempo = .94f,
        WeaponTurn = .14f,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("3a78b8"), Brow = Tint.Hex("4a2238"),
            Rest = new(EyeShape.LaughArc, 0, 4, 0, Mouth.Laugh, .75f)
        },
        FarArm = far, NearArm = near, Pose = pose, Leg = leg ?? new Leg { Cloth = white, Boot = white, Hidden = true, Feet = false },
    };

    /// <summary>
    /// The hair is split into several Add calls because each group needs its own layer or swing.
    /// The nape has no swing and stays still behind the moving curls.
    /// </summary>
    static void Head(Doll doll)
    {
        doll.Add(Layer.HairBack, paper =>
        {
            // A darker base mass under the locks, so gaps between the strands show shadow and not
            // the background.
            paper.Sheet(Shapes.Closed("32,-176 40,-216 80,-238 130,-240 172,-220 190,-180 178,-140 140,-116 80,-120"), hair.Darker(.1f), null, .6f);
            paper.Locks(hair, """
                .03 34 66,-140 120,-130 172,-146 186,-176
                -.03 36 58,-148 110,-150 170,-168 186,-196
                .03 36 52,-158 96,-176 150,-196 174,-222
                -.03 36 46,-164 70,-204 116,-226 160,-230
                .04 34 40,-166 44,-204 76,-232 130,-238
                """, .35f, true);
        }, Swing.Stiff(540, 200, 610, 130, 2.6f, .3f, 0, 8));
        doll.Add(Layer.HairBack, paper => paper.Nape(hair, true));
        doll.Add(Layer.HairBack, paper => paper.Curls(hair, "130,40,19 146,66,19 118,74,21 138,98,19 106,104,20 128,128,18 104,140,18 " +
            "112,162,13"),
            Swing.Ponytail with { Limit = 16, Hertz = 1.9f });
        // Names a separate bone, curl, so these front curls don't share the back group's bone.
        // Their limit and rate differ slightly too, which keeps the groups from moving as one.
        doll.Add(Layer.Locks, paper => paper.Curls(hair, "-80,10,17 -88,34,16 -82,58,15 -90,80,13"),
            Swing.Ponytail with { Bone = "curl", Limit = 14, Hertz = 2.1f });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, -10, 20);
            // All strands start close to 58,-168, which forms the parting. The first two fall to
            // the right, and the rest work inward from the far left, each new one overlapping the
            // last.
            paper.Fringe(hair, """
                .02 48 62,-170 112,-120 128,-50 122,10 104,58
                -.04 46 58,-170 96,-120 108,-70 104,-20 88,6
                .02 44 54,-172 -40,-150 -86,-90 -88,-10
                .04 44 54,-170 -16,-146 -66,-96 -78,-36
                -.03 42 56,-168 0,-140 -42,-90 -50,-40
                .03 42 56,-166 20,-136 -14,-86 -34,-40
                -.04 40 58,-164 46,-130 16,-84 -8,-46
                .03 38 60,-162 64,-124 44,-84 16,-50
                """);
            paper.Shine(hair, strength: .16f);
        });
    }

    /// <summary>
    /// The flower is painted last because it hides the roots of both plumes, which start within its
    /// reach near 96,-90. Pearl entries give x, y and size.
    /// </summary>
    static void Jewels(Doll doll, SKColor feather, SKColor second, SKColor petals, SKColor beads) => doll.Add(Layer.Hat, paper =>
    {
        paper.Sheet(Shapes.Closed("^96,-92 120,-130 160,-144 ^222,-132 170,-116 130,-92 ^108,-80"), feather, null, .7f);
        paper.Sheet(Shapes.Closed("^96,-86 130,-100 170,-98 ^204,-68 150,-76 ^108,-74"), second, null, .7f);
        paper.Pearls("-30,-140,7.5 -8,-148,5.5 16,-150,8 38,-142,5.5 58,-126,8", beads, white);
        paper.Flower(104, -94, 29, petals, Tint.Hex("e0a040"));
    });

    /// <summary>
    /// A null crest falls back to a darker shade of the body colour, as for Blue's bird; Red passes
    /// its own.
    /// </summary>
    static void Bird(Paper paper, SKColor color, SKColor? crest = null) => paper.At(-12, -40, () =>
    {
        paper.Sheet(Shapes.Closed("^8,4 40,14 ^70,34 30,40 ^6,30"), color.Darker(.18f), null, .4f);
        paper.Sheet(Shapes.Closed("^-6,-56 -10,-74 ^2,-92 12,-74 ^6,-54"), crest ?? color.Darker(.1f), null, .3f);
        // Painted after the tail and crest to cover where they join, and before the beak, wing and
        // eye, which lie on top of it.
        paper.Sheet(Shapes.Closed("-36,-20 -32,-52 -6,-66 16,-50 22,-20 34,12 16,32 -14,30 -34,8"), color, null, .7f, .1f);
        paper.Sheet(Shapes.Closed("^-32,-46 ^-54,-40 ^-34,-32"), Tint.Hex("e08a2e"), null, .3f);
        paper.Sheet(Shapes.Closed("^-10,-2 12,-18 34,-6 ^54,20 20,26 -2,16"), color.Darker(.12f), null, .6f);
        paper.Detail(Shapes.Disc(-20, -46, 6), Tint.Hex("2a1c20"), .1f);
        paper.Flat(Shapes.Disc(-22, -48, 2), SKColors.White);
    }, 0, .9f);
}
