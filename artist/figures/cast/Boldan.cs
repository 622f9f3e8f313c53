/*
 * Draws one character in three costumes, each returned by a public method as a finished Doll. A
 * costume method first calls New for the common face, shoulders and arms, then fills the doll
 * layer by layer with drawing callbacks that each receive a Paper. Red and Blue run through the
 * same armour helpers with different colours and emblems, while Green builds a tree from its own
 * helpers and shares New and Beard with them. Inside a callback the calls run back to front, so
 * their order decides what covers what. Props are drawn round their own origin, and body pieces in
 * the doll's coordinates.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>09 ボルダン, the old knight.</summary>
static class Boldan
{
    /// <summary>
    /// Shared by all three costumes, so a changed value reaches more than one doll. Blue passes its
    /// own metal and trim, yet its arm discs still take bright, steel and gold from here, and its
    /// helmet crest still takes bright.
    /// </summary>
    static readonly SKColor steel = Tint.Hex("9aa3b5"), bright = Tint.Hex("c9cedb"), skin = Tint.Hex("f2c9a6"), wine = Tint.Hex("6b2730"),
        gold = Tint.Hex("d99f3e"), red = Tint.Hex("bb2c36"), white = Tint.Hex("efebe4"), brown = Tint.Hex("4a2a2a"), cream = Tint.Hex("fff3d6"),
        sand = Tint.Hex("d2bb94");

    /// <summary>
    /// Passes no plate, trim or leg, so Armoured and New fall back to steel and gold. The shield
    /// goes to the far arm with the flag that sets ThingInFront, the sword to the near arm without
    /// it.
    /// </summary>
    public static Doll Red()
    {
        var doll = New(
            Armoured(Hand.Fist, Shield, true),
            Armoured(Hand.Fist, Sword, false),
            new Pose { Head = 0, Far = (40, 100), Near = (-4, 4), NearThing = 180, FarFoot = (-38, -6), NearFoot = (34, -1) });
        Head(doll, red, Tint.Hex("d63c40"), steel, gold);
        // Blue repeats this cape outline, as well as the torso and belt numbers, so a change of
        // body shape has to be made in both methods.
        doll.BackCape(wine, gold, "^470,520 ^560,440 606,540 640,700 ^668,850 620,838 ^560,832 ^510,856 ^476,848 470,760");
        doll.Torso(steel, null, 22);
        Plates(doll, steel, gold);
        Tabard(doll, wine, gold, paper =>
        {
            // Five petals share one base point and fan out by angle. The lambda reads i, so the
            // result depends on At running it within the same pass of the loop.
            for (var i = 0; i < 5; i++)
            {
                // Ordered from the outside in, as left and right pairs, with the upright petal
                // last so that it lies over the other four.
                var turn = new[] { -66, 66, -34, 34, 0 }[i];
                // The integer division i / 2 gives both petals of a pair one shade: 0 and 1 stay
                // plain gold, 2 and 3 are lightened by .06, and the last by .16. The petal starts
                // at 0,0, which makes its base the pivot of the turn.
                paper.At(486, 546, () => paper.Sheet(Shapes.Closed("^0,0 -10,-26 -9,-46 0,-56 9,-46 10,-26"), i < 4
                    ? gold.Lighter(.06f * (i / 2)) : gold.Lighter(.16f), null, .4f), turn);
            }
        });
        doll.Belt(brown, gold, 584, 26, 410, 564);
        Shoulders(doll, steel, gold, bright);
        return doll;
    }

    /// <summary>百年目の門番, a gatekeeper in stone armour.</summary>
    public static Doll Blue()
    {
        SKColor blue = Tint.Hex("3a5a94"), ice = Tint.Hex("a9c0dc"), stone = Tint.Hex("6f7f96"), silver = Tint.Hex("d5dce8");
        // Gate and Halberd need colours as well as a Paper, so lambdas wrap them to fit the Action
        // that Armoured takes. The leg repeats the numbers of New's fallback with stone and silver
        // in place of steel and gold.
        var doll = New(
            Armoured(Hand.Fist, paper => Gate(paper, blue, silver), true, stone, silver),
            Armoured(Hand.Fist, paper => Halberd(paper, ice, blue), false, stone, silver),
            new Pose { Head = 0, Far = (40, 100), Near = (-46, -16), NearThing = 9, FarFoot = (-38, -6), NearFoot = (34, -1) },
            new Leg { Cloth = stone, Boot = stone.Lighter(.05f), Cuff = silver, CuffLength = 22, BootTop = 124, Top = 64, Ankle = 50 });
        Head(doll, blue, ice, stone, silver);
        doll.BackCape(blue, silver, "^470,520 ^560,440 606,540 640,700 ^668,850 620,838 ^560,832 ^510,856 ^476,848 470,760");
        doll.Torso(stone, null, 22);
        Plates(doll, stone, silver);
        Tabard(doll, blue, silver, paper =>
        {
            // The emblem is a key.
            paper.Sheet(Shapes.Disc(488, 500, 19).Without(Shapes.Disc(488, 500, 9)), silver, null, .4f);
            // The shank starts at y 516, three units inside the ring's lower edge at 519, so the
            // two sheets join without a gap. The bit steps out to x 503 and then 508 near the
            // foot.
            paper.Sheet(Shapes.Polygon(new(483, 516), new(493, 516), new(493, 566), new(508, 566), new(508, 556), new(503, 556),
                new(503, 548), new(493, 548), new(493, 566), new(483, 566)), silver, null, .4f);
        });
        doll.Belt(Tint.Hex("2c3550"), silver, 584, 26, 410, 564);
        Shoulders(doll, stone, silver, ice);
        return doll;
    }

    /// <summary>学芸会の木の役, the tree in a school play.</summary>
    public static Doll Green()
    {
        SKColor bark = Tint.Hex("7a5638"), leaf = Tint.Hex("5a9a4c"), dark = Tint.Hex("3f7440"), apple = Tint.Hex("d2403c");
        // One delegate serves both arms, so the two branches have the same shape and differ just
        // by the FarThing and NearThing angles in the pose.
        var branch = new Action<Paper>(paper => Branch(paper, bark, leaf, apple));
        var doll = New(
            new Arm { Sleeve = bark, Cuff = leaf, CuffWider = 14, Hand = Hand.Fist, Thing = branch, Shoulder = 56, Wrist = 42 },
            new Arm { Sleeve = bark, Cuff = leaf, CuffWider = 14, Hand = Hand.Fist, Thing = branch, Shoulder = 56, Wrist = 42 },
            new Pose
            {
                Head = 0, Far = (84, 136), Near = (-84, -132), FarThing = -14, NearThing = 16, FarFoot = (-22, -6),
                NearFoot = (18, -1), Emblem = (0, -80)
            },
            new Leg { Cloth = dark, Boot = Tint.Hex("5a3d2c"), Cuff = leaf, CuffLength = 12, BootTop = 200, Top = 60, Ankle = 48 });
        // Replaces the list set by New, which names a shield and a sword that this costume doesn't
        // carry.
        doll.ClipVariants = ["near arm", "09"];
        // Called directly because Head, which adds the beard for the other two costumes, would
        // also bring the plume and helmet.
        Beard(doll);
        // A wide ring of large dark leaves behind the head. The Hat layer adds a tighter ring of
        // small bright ones, which gives the foliage depth.
        doll.Add(Layer.HairBack, paper => Crown(paper, dark, 92, 30));
        doll.Add(Layer.Hat, paper =>
        {
            var hood = Shapes.Closed("^-104,60 -112,-40 -98,-120 -50,-170 14,-184 78,-168 122,-116 132,-40 ^122,64 ^96,44 100,-20 " +
                "84,-60 10,-74 -70,-58 -90,-20 ^-84,40");
            // Grain's lines are written in the hood's coordinates, so they must be moved along
            // with this outline.
            paper.Sheet(hood, bark, () => Grain(paper, bark), .9f);
            Crown(paper, leaf, 74, 17);
            // The f suffix on the first pair makes the whole array float. Each stalk starts 13
            // above the centre, just inside the apple's radius of 15, so no gap shows between
            // them.
            foreach (var (x, y) in new[] { (-70f, -150f), (20, -196), (92, -150) })
            {
                paper.Sheet(Shapes.Disc(x, y, 15), apple, null, .6f);
                paper.Line(Shapes.Open($"{x},{y - 13} {x + 4},{y - 22}"), bark, 3);
            }
        });
        doll.Torso(bark, null, 20);
        doll.Add(Layer.Skirt, paper =>
        {
            // The lower edge alternates between long and short points, such as 846 and 822, to
            // form roots. The bark lines end near y 830, close to that edge.
            var trunk = Shapes.Closed("^420,440 456,430 528,430 ^564,440 566,560 572,700 ^612,838 580,822 ^556,846 532,826 ^496,850 " +
                "470,826 ^436,846 414,822 ^376,838 410,700 416,560");
            paper.Sheet(trunk, bark, () =>
            {
                foreach (var line in new[] { "450,440 444,600 430,830", "486,450 482,640 470,830", "520,440 524,620 534,830",
                    "548,460 554,660 584,830" }) paper.Line(Shapes.Open(line), bark.Darker(.26f), 3);
                // A dark hollow comes first, then two yellow discs inside it, then the pupils.
                // Each pupil sits one unit left of its disc, 491 against 492 and 509 against 510,
                // so both eyes look the same way.
                paper.Sheet(Shapes.Oval(500, 620, 30, 36), bark.Darker(.3f), null, .2f);
                paper.Detail(Shapes.Disc(492, 618, 8), Tint.Hex("f2c75a"), .1f);
                paper.Detail(Shapes.Disc(510, 618, 8), Tint.Hex("f2c75a"), .1f);
                paper.Flat(Shapes.Disc(491, 618, 3), Tint.Hex("2a1c20"));
                paper.Flat(Shapes.Disc(509, 618, 3), Tint.Hex("2a1c20"));
            }, .9f, .16f);
        }, Swing.Trousers);
        return doll;
    }

    /// <summary>
    /// Builds an arch standing on y = foot, centred on x, with y falling towards the top. For x
    /// 416, foot 486, half 48 and high 64 the feet are at 368 and 464 and the crown is at y 422.
    /// </summary>
    static SKPath Dome(float x, float foot, float half, float high) =>
        Shapes.Closed($"^{x - half},{foot} {x - half},{foot - high * .45f} {x - half * .62f},{foot - high * .9f} {x},{foot - high} " +
            $"{x + half * .62f},{foot - high * .9f} {x + half},{foot - high * .45f} ^{x + half},{foot}");

    /// <summary>
    /// Shares the Skirt layer with the tabard but has its own swing, so it is added separately. The
    /// hem reuses the plates path and follows any change to it.
    /// </summary>
    static void Plates(Doll doll, SKColor metal, SKColor trim) => doll.Add(Layer.Skirt, paper =>
    {
        var plates = Shapes.Closed("^424,580 ^560,580 586,650 ^602,694 560,712 ^540,714 ^438,712 410,704 ^384,690 406,640");
        paper.Sheet(plates, metal.Lighter(.04f), () => paper.Hem(plates, trim, 6));
    }, Swing.Trousers);

    /// <summary>
    /// Takes the emblem as a callback, so each costume can decorate the same cloth. It runs after
    /// the cloth sheet is complete and must use doll coordinates that fall on the tabard, roughly x
    /// 454 to 530 above the belt.
    /// </summary>
    static void Tabard(Doll doll, SKColor cloth, SKColor trim, Action<Paper> emblem) => doll.Add(Layer.Skirt, paper =>
    {
        var tabard = Shapes.Closed("^456,440 490,446 ^528,440 530,580 540,690 ^547,764 ^490,794 ^433,762 444,690 454,580");
        paper.Sheet(tabard, cloth, () =>
        {
            paper.Folds(cloth, "470,590 456,800,16; 512,590 524,800,16");
            paper.Hem(tabard, trim, 9);
        }, .8f, .14f);
        // The with expression makes a changed copy, leaving the shared Swing.Skirt as it was for
        // other users.
        emblem(paper);
    }, Swing.Skirt with { Covers = false, Hertz = 2.4f });

    /// <summary>
    /// Each shoulder is three stacked domes, the later ones smaller and higher: half widths 48, 40
    /// and 29 with crowns at y 422, 430 and 440. The lower domes therefore stay visible as rims.
    /// The x values 416 and 574 match FarShoulder and NearShoulder in New and must move with them.
    /// </summary>
    static void Shoulders(Doll doll, SKColor metal, SKColor trim, SKColor light) => doll.Add(Layer.Cape, paper =>
    {
        foreach (var x in new[] { 416f, 574 })
        {
            paper.Sheet(Dome(x, 486, 48, 64), metal.Darker(.05f), null, .9f);
            paper.Sheet(Dome(x, 484, 40, 54), metal.Lighter(.12f), null, .5f);
            paper.Sheet(Dome(x, 478, 29, 38), light, null, .5f);
            paper.Detail(Shapes.Disc(x, 462, 9), trim, .4f);
        }
    });

    /// <summary>
    /// A null plate or trim means steel or gold. The glove is derived from the plate colour, so it
    /// follows a costume's metal without a parameter of its own.
    /// </summary>
    static Arm Armoured(Hand hand, Action<Paper> thing, bool shield, SKColor? plate = null, SKColor? trim = null) => new()
    {
        Sleeve = plate ?? steel, Cuff = trim ?? gold, CuffLength = 13, CuffWider = 11, Hand = hand, Glove = (plate ?? steel).Darker(.2f),
        Thing = thing, ThingInFront = shield, Shoulder = 58, Wrist = 44,
        OnLower = paper =>
        {
            paper.Sheet(Shapes.Disc(0, -4, 25), bright, null, .6f);
            paper.Detail(Shapes.Star(0, -4, 18, 13, 10), steel, .2f);
            paper.Detail(Shapes.Disc(0, -4, 6), gold, .3f);
        },
    };

    /// <summary>
    /// Gives each costume a fresh doll with the same face, tempo and joints but no clothing; the
    /// caller adds that. A null leg selects steel armour, which Red relies on.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose, Leg? leg = null) => new()
    {
        FarShoulder = new(416, 466), NearShoulder = new(574, 468), WeaponInNearHand = true,
        ClipVariants = ["near arm", "shield", "sword", "09"], Tempo = 1.28f, HasEar = false,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("7a6d60"), Brow = white, BrowWidth = 17, Lashes = false, EyeHeight = .84f,
            Rest = new(EyeShape.Open, .88f, -4, -3, Mouth.Smile, .5f),
        },
        FarArm = far, NearArm = near, Pose = pose,
        Leg = leg ?? new Leg
        {
            Cloth = steel, Boot = steel.Lighter(.05f), Cuff = gold, CuffLength = 22, BootTop = 124, Top = 64,
            Ankle = 50
        },
    };

    /// <summary>
    /// Adds the plume, the back of the helmet, the beard and the helmet front. The plume has a
    /// callback of its own because it swings, while the metal behind the head is added without a
    /// swing.
    /// </summary>
    static void Head(Doll doll, SKColor plume, SKColor inner, SKColor metal, SKColor trim)
    {
        doll.Add(Layer.HairBack, paper =>
        {
            paper.Sheet(Shapes.Closed("^20,-170 30,-230 70,-258 130,-262 190,-228 228,-160 234,-80 ^196,40 184,-20 150,-90 100,-130"), plume, null, .6f);
            paper.Sheet(Shapes.Closed("^30,-176 60,-214 110,-230 160,-196 186,-140 ^200,-100 160,-146 110,-162 60,-150"), inner, null, .7f);
        }, Swing.Stiff(520, 200, 690, 300, 1.9f, .3f, .3f, 13));
        doll.Add(Layer.HairBack, paper =>
            paper.Sheet(Shapes.Closed("^-104,-40 -90,40 -40,80 40,92 110,84 128,20 128,-60 60,-140 -60,-140"), metal.Darker(.2f)));
        Beard(doll);
        doll.Add(Layer.Hat, paper =>
        {
            paper.Sheet(Shapes.Closed("^-104,-60 ^-88,-64 -88,-10 ^-90,12 ^-100,8"), metal, null, .6f);
            paper.Sheet(Shapes.Closed("^84,-70 ^126,-50 124,0 ^118,40 ^96,48 94,0"), metal.Darker(.05f), null, .7f);
            var helmet = Shapes.Closed("^-110,-36 -108,-92 -84,-146 -40,-180 14,-189 66,-178 106,-140 126,-86 ^127,-30 80,-58 10,-70 " +
                "-60,-60");
            // Drawn after the two cheek pieces so that its lower edge covers their upper ends. The
            // crest strip and pearls follow because they lie on the helmet.
            paper.Sheet(helmet, metal.Lighter(.06f), () => paper.Hem(helmet, trim, 19), 1, .1f);
            paper.Sheet(Shapes.Closed("^-4,-188 14,-190 ^24,-188 ^20,-80 ^-13,-80"), bright, null, .5f);
            paper.Pearls("-88,-56,4.5 -56,-70,4.5 40,-76,4.5 82,-62,4.5 112,-40,4.5", cream);
            paper.Sheet(Shapes.Disc(96, -12, 22), bright.Darker(.05f), null, .7f);
            paper.Detail(Shapes.Disc(96, -12, 11), trim, .4f);
        });
    }

    static void Beard(Doll doll) =>
        doll.Add(Layer.Fringe, paper =>
        {
            // Beard and moustache, with a gap for the mouth.
            var beard = Shapes.Closed("^-92,-4 -96,40 -74,84 -44,116 ^-20,150 ^-6,136 ^8,152 50,116 86,66 96,10 ^92,-8 ^78,26 40,42 " +
                "8,44 -22,40 -56,42 ^-82,26");
            // This oval is cut out of the beard, so it has to stay over the mouth if either is
            // moved. It reaches up to y 53, and the moustache halves, drawn later, come down to 54
            // at the centre and close its upper edge.
            var lips = Shapes.Oval(-21, 66, 16, 13);
            paper.Sheet(beard.Without(lips), white, () =>
            {
                foreach (var line in new[] { "-62,70 -52,98 -34,118", "-28,92 -24,116 -22,134", "6,88 4,112 0,130",
                    "38,78 30,104 16,126" }) paper.Line(Shapes.Open(line), white.Darker(.2f), 2);
            }, .7f, .1f);
            paper.Sheet(Shapes.Closed("^-22,38 -48,36 -74,50 ^-92,74 -64,70 -40,62 ^-20,54"), white.Lighter(.3f), null, .6f, .06f);
            paper.Sheet(Shapes.Closed("^-22,38 6,34 40,48 ^64,80 34,70 4,64 ^-22,54"), white.Lighter(.3f), null, .6f, .06f);
        });

    /// <summary>
    /// Places 26 leaves in two arcs of 13 round 12,-76, the outer arc first. With reach 92 they lie
    /// about 132 and 106 from the centre, each varied by up to 6.
    /// </summary>
    static void Crown(Paper paper, SKColor leaf, float reach, float size)
    {
        // Seeded from size, so the scatter is tied to the leaf size, 30 or 17 here, and not to the
        // moment of drawing. An added or reordered roll shifts the leaves that follow.
        var dice = new Dice((uint)size);
        for (var i = 0; i < 26; i++)
        {
            // Runs in steps of 17.5 from -196 to 14 degrees, over the top of the head and slightly
            // below level on both sides.
            var angle = -196 + i % 13 * 17.5f;
            var at = Shapes.Polar(12, -76, reach + (i < 13 ? 40 : 14) + dice.Between(-6, 6), angle);
            // Leaves point up when unturned, so adding 90 makes them face outward: one at angle
            // -90 gets turn 0 before the random tilt.
            paper.At(at.X, at.Y, () => paper.Leaf(0, size, 0, -size * 1.4f, size * 1.3f, leaf.Darker(dice.Next() * .14f), .5f), angle + 90
                + dice.Between(-26, 26));
        }
    }

    static void Grain(Paper paper, SKColor bark)
    {
        foreach (var line in new[] { "-80,-140 -100,-40 -96,50", "-30,-170 -60,-110 -70,-60", "60,-170 90,-100 98,-20",
            "100,-140 120,-50 112,50" }) paper.Line(Shapes.Open(line), bark.Darker(.26f), 2.6f);
    }

    /// <summary>
    /// The origin is where the fist holds it. Both limbs taper towards their ends, the main one
    /// from 12 to 3.
    /// </summary>
    static void Branch(Paper paper, SKColor bark, SKColor leaf, SKColor apple)
    {
        paper.Sheet(Shapes.Tube([(0, 44, 12), (2, -30, 11), (-4, -100, 7), (4, -140, 3)]), bark, null, .5f);
        paper.Sheet(Shapes.Tube([(0, -40, 7), (26, -74, 5), (40, -104, 2)]), bark, null, .4f);
        // The shade comes from the remainder of the angle by 3, which varies it without dice: 84
        // gives 0, 70 gives .05 and 50 gives .10.
        foreach (var (x, y, turn) in new[] { (0f, -46f, -70f), (-2, -78, -50), (12, -62, 70), (30, -80, 84), (-2, -104, 40),
            (0, -128, -34), (38, -100, 20), (4, -136, 12), (20, -70, -10) })
            paper.At(x, y, () => paper.Leaf(0, 0, 0, -36, 24, leaf.Darker(MathF.Abs(turn) % 3 * .05f), .5f), turn);
        paper.Sheet(Shapes.Disc(-22, -92, 12), apple, null, .6f);
    }

    static void Gate(Paper paper, SKColor blue, SKColor silver)
    {
        var door = Shapes.Closed("^-96,118 -96,-20 -70,-92 -12,-122 46,-92 72,-20 ^72,118");
        paper.Sheet(door, blue, () =>
        {
            // Board lines at x -64, -38, -12, 14 and 40. They run from -130 to 130, beyond the
            // door's -122 to 118, and rely on the sheet to trim them.
            for (var i = 0; i < 5; i++) paper.Line(Shapes.Open($"^{-64 + i * 26},-130 ^{-64 + i * 26},130"), blue.Darker(.24f), 3);
            paper.Line(door, silver, 18);
        }, 1, .12f);
        foreach (var y in new[] { -36f, 66 }) paper.Sheet(Shapes.Box(-94, y, 164, 15, 4), silver.Darker(.06f), null, .5f);
        paper.Sheet(Shapes.Disc(-12, 18, 28), silver, null, .7f);
        paper.Flat(Shapes.Disc(-12, 12, 8), Tint.Hex("26304c"));
        // Widens from 10 to 18 downwards and overlaps the disc above it, so the two flat shapes
        // read as one keyhole.
        paper.Flat(Shapes.Polygon(new(-17, 12), new(-7, 12), new(-3, 34), new(-21, 34)), Tint.Hex("26304c"));
    }

    /// <summary>
    /// The shaft is drawn first so that the axe blade, back spike and point cover its upper end.
    /// The point's base at -244 overlaps the shaft top at -250.
    /// </summary>
    static void Halberd(Paper paper, SKColor blade, SKColor blue)
    {
        paper.Sheet(Shapes.Tube([(0, -250, 11), (0, 290, 12)], true), brown.Lighter(.1f), null, .5f);
        paper.Sheet(Shapes.Closed("^-6,-240 -30,-256 ^-76,-268 -62,-214 ^-72,-166 -34,-186 ^-6,-196"), blade, null, .7f);
        paper.Sheet(Shapes.Closed("^6,-232 ^46,-218 ^6,-204"), blade, null, .6f);
        paper.Sheet(Shapes.Polygon(new(-10, -244), new(10, -244), new(0, -316)), blade.Lighter(.2f), null, .6f);
        paper.Sheet(Shapes.Closed("^-9,-190 ^9,-190 14,-150 ^0,-162 -14,-150"), blue, null, .5f);
    }

    public static void Shield(Paper paper)
    {
        // The centre is off the hand's origin. Every part below is placed from these two
        // constants, so the shield can be shifted here.
        const float x = -12, y = 8;
        paper.Sheet(Shapes.Disc(x, y, 117), steel, null, 1);
        paper.Sheet(Shapes.Disc(x, y, 102), wine, null, .3f);
        // Twelve rivets at 30 degree steps. At radius 109 and size 5 they span 104 to 114, inside
        // the steel rim left between 102 and 117.
        for (var i = 0; i < 12; i++)
        {
            var at = Shapes.Polar(x, y, 109, i * 30);
            paper.Detail(Shapes.Disc(at.X, at.Y, 5), cream, .3f);
        }
        // One blade shape, symmetric about its diagonal, is turned four times. Its root at 16,16
        // is about 23 from the centre and disappears under the gold disc of radius 38 drawn next.
        for (var i = 0; i < 4; i++)
            paper.At(x, y, () => paper.Sheet(Shapes.Closed("^16,16 20,58 44,70 ^74,74 70,44 58,20"), sand, null, .5f), i * 90);
        paper.Sheet(Shapes.Disc(x, y, 38), gold, null, .6f);
        paper.Detail(Shapes.Star(x, y, 24, 10, 8, 0), cream, .4f);
    }

    public static void Sword(Paper paper)
    {
        paper.Sheet(Shapes.Box(-5, -22, 10, 40, 3), brown, null, .3f);
        var blade = Shapes.Polygon(new(-13, -26), new(13, -26), new(13, -230), new(0, -256), new(-13, -230));
        paper.Cut(blade, new Sheet(bright.Lighter(.3f), bright.Darker(.12f)) { Height = .5f, Grain = .2f, EdgeWidth = 1 }, () =>
            paper.Line(Shapes.Open("0,-40 0,-220"), steel.Darker(.1f), 2.5f));
        // Drawn last because it spans y -32 to -19 and hides both the blade's root at -26 and the
        // grip's top at -22.
        paper.Sheet(Shapes.Box(-38, -32, 76, 13, 5), gold, null, .6f);
    }
}
