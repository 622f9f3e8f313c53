/*
 * Draws three costumes of one small figure: a drummer, a fireworks keeper with a rocket and a
 * sparkler, and a snowman captain with a broom. Green, Red and Blue get a Doll with the shared
 * size and face from New, let Head add the hair and, for the drummer, a plumed cap, then add
 * clothes as drawing callbacks filed under a Layer. Later shapes cover earlier ones, so the order
 * of calls is part of the picture. The drum and clothes use the doll's own coordinates; things
 * held in the hand are drawn around a local origin.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>05 ポコト, the little drummer.</summary>
static class Pokoto
{
    static readonly SKColor hair = Tint.Hex("80522f"), skin = Tint.Hex("fbdcc2"), mustard = Tint.Hex("dba92f"), navy = Tint.Hex("2c4577"),
        red = Tint.Hex("cb343c"), white = Tint.Hex("f5efe4"), gold = Tint.Hex("eab948"), wood = Tint.Hex("ecd3a0");

    /// <summary>
    /// Both fists get the same Stick callback; the differing angles come from FarThing and
    /// NearThing in the Pose.
    /// </summary>
    public static Doll Green()
    {
        var doll = New(
            new Arm { Sleeve = mustard, Cuff = navy, Hand = Hand.Fist, Length = .91f, Thing = Stick },
            new Arm { Sleeve = mustard, Cuff = navy, Hand = Hand.Fist, Length = .91f, Thing = Stick },
            new Pose
            {
                Head = 1, Far = (84, 152), Near = (-22, 62), FarThing = -36, NearThing = -110, FarFoot = (-24, -6),
                NearFoot = (20, -1), Emblem = (0, -40)
            });
        Head(doll);
        doll.Torso(mustard, paper =>
        {
            paper.Sheet(Shapes.Closed("^474,440 ^512,440 ^508,598 ^476,598"), white, null, .3f);
            foreach (var y in new[] { 528, 552 }) paper.Flat(Shapes.Box(474, y, 40, 6), navy);
            paper.Buttons(gold, 5.5f, (470, 496), (470, 524), (470, 550), (517, 498), (517, 526));
        }, 5);
        doll.Add(Layer.Skirt, paper =>
        {
            // The outline is kept in a variable because Hem needs the same path again to lay the
            // gold trim along its edge.
            var shorts = Shapes.Closed("^442,650 ^540,650 556,710 ^572,766 532,774 ^498,764 ^494,740 ^488,740 ^486,764 450,772 " +
                "^412,762 426,706");
            paper.Sheet(shorts, navy, () => paper.Hem(shorts, gold, 8));
            paper.Sheet(Shapes.Closed("^450,562 ^536,562 560,610 ^566,636 ^430,640 438,600"), mustard, null, .6f);
        }, Swing.Trousers);
        // The strap is added before the drum, in the same layer, so that its lower end at (556,
        // 618) disappears behind the drum's rim.
        doll.Add(Layer.Belt, paper => paper.Sheet(Shapes.Tube([(462, 462, 17), (510, 540, 17), (556, 618, 17)]), white, null, .6f));
        doll.Add(Layer.Belt, Drum);
        doll.Kerchief(red);
        doll.Add(Layer.Collar, paper =>
        {
            foreach (var (x, turn) in new[] { (440f, -18f), (548f, 12f) })
                paper.At(x, 452, () =>
                {
                    // Seven tassels, 7.2 wide at steps of 8, leave gaps of .8 and span -27.6 to
                    // 27.6, just inside the oval's 29. Their tops at y 4 lie under the oval, which
                    // reaches down to 13 and is therefore drawn after them.
                    for (var i = -3; i <= 3; i++) paper.Detail(Shapes.Box(i * 8 - 3.6f, 4, 7.2f, 22, 3), wood, .3f);
                    paper.Sheet(Shapes.Oval(0, 0, 29, 13), navy, null, .5f);
                }, turn);
        });
        return doll;
    }

    /// <summary>花火番のちび助, in charge of the fireworks.</summary>
    public static Doll Red()
    {
        // This white hides the field of the same name within the method and holds the same value,
        // so a change to the field doesn't reach this costume.
        SKColor coat = Tint.Hex("c8392f"), dark = Tint.Hex("28325e"), white = Tint.Hex("f5efe4");
        var doll = New(
            new Arm { Sleeve = coat, Cuff = dark, Flare = 12, Hand = Hand.Fist, Length = .91f, Thing = Rocket, Wrist = 38 },
            new Arm { Sleeve = coat, Cuff = dark, Flare = 12, Hand = Hand.Fist, Length = .91f, Thing = Sparkler, Wrist = 38 },
            new Pose
            {
                Head = 1, Far = (72, 150), Near = (-50, 12), FarThing = -18, NearThing = 60, FarFoot = (-24, -6),
                NearFoot = (20, -1), Emblem = (0, -160)
            },
            new Leg
            {
                Cloth = dark, Boot = Tint.Hex("5c3a2e"), Cuff = white, CuffLength = 12, BootTop = 190, Top = 60, Ankle = 46,
                ShoeSize = 1.14f
            });
        Head(doll, false);
        doll.Add(Layer.Hat, paper => paper.Headband(white, coat));
        doll.Happi(coat, dark, gold, 676, paper =>
        {
            foreach (var (x, y) in new[] { (440f, 640f), (534, 636), (462, 520), (526, 506) }) Burst(paper, x, y, 19, gold);
        });
        doll.Kerchief(gold, null, false);
        return doll;
    }

    /// <summary>雪だるま隊長, captain of the snowmen.</summary>
    public static Doll Blue()
    {
        SKColor snow = Tint.Hex("f4f5f6"), scarf = Tint.Hex("3f7fb8"), coal = Tint.Hex("3a3448"), tin = Tint.Hex("93a5b8");
        var doll = New(
            new Arm
            {
                Sleeve = snow, Cuff = scarf, Hand = Hand.Fist, Glove = scarf.Darker(.12f), Length = .91f, Thing = Broom,
                Shoulder = 52, Wrist = 44
            },
            new Arm { Sleeve = snow, Cuff = scarf, Glove = scarf.Darker(.12f), Length = .91f, Shoulder = 54, Wrist = 44 },
            new Pose { Head = 1, Far = (62, 104), Near = (-34, 40), FarThing = 4, FarFoot = (-24, -6), NearFoot = (20, -1), Emblem = (0, -165) },
            new Leg
            {
                Cloth = Tint.Hex("d9e3ec"), Boot = scarf.Darker(.2f), Cuff = snow, CuffLength = 17, BootTop = 168, Top = 58,
                Ankle = 48, ShoeSize = 1.14f
            });
        Head(doll, false);
        doll.Add(Layer.Hat, paper =>
        {
            // The parts of the bucket share one group and so tilt and move together. The handle is
            // drawn first so that the bucket lies over it, the rim and star last.
            paper.At(22, -150, () =>
            {
                paper.Line(Shapes.Open("-84,22 -104,-30 -84,-74"), tin.Darker(.25f), 5);
                paper.Sheet(Shapes.Closed("^-86,34 ^-60,-92 0,-100 ^62,-90 ^88,34 0,18"), tin, () =>
                {
                    paper.Line(Shapes.Open("-78,6 0,-10 82,6"), tin.Lighter(.3f), 5);
                    paper.Flat(Shapes.Polygon(new(-40, -96), new(-22, -98), new(-34, 30), new(-56, 30)), SKColors.White.Fade(.3f));
                }, 1, .16f);
                paper.Sheet(Shapes.Closed("^-94,24 0,8 ^94,24 ^95,40 0,24 ^-95,40"), tin.Lighter(.14f), null, .6f);
                paper.Detail(Shapes.Star(6, -46, 22, 10, 5), gold, .5f);
            }, 6);
        });
        // The costume is two big snowballs.
        doll.Torso(snow, null, 10);
        // The lower ball, y 556 to 738, goes first and the upper one, 432 to 572, overlaps it by
        // 16, which hides the join. The coal buttons are drawn as part of their own ball, so they
        // follow its order.
        doll.Add(Layer.Skirt, paper =>
        {
            paper.Sheet(Shapes.Closed("432,596 470,556 516,556 554,596 574,660 548,722 492,738 434,722 408,660"), snow, () =>
            {
                foreach (var y in new[] { 606, 642, 678 }) paper.Detail(Shapes.Disc(486, y, 8.5f), coal, .4f);
            }, .8f, .16f);
            paper.Sheet(Shapes.Closed("446,446 492,432 538,446 556,500 544,556 492,572 440,556 430,500"), snow, () =>
            {
                foreach (var y in new[] { 506, 540 }) paper.Detail(Shapes.Disc(486, y, 8), coal, .4f);
            }, .9f, .12f);
        }, Swing.Trousers);
        doll.Scarf(scarf, snow);
        return doll;
    }

    /// <summary>
    /// Holds what the three costumes share; a null leg means white cloth with navy boots. The arm
    /// Length of .91 isn't set here: each costume writes it on both arms, and a new one has to do
    /// the same.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose, Leg? leg = null) => new()
    {
        Size = .888f, EyeY = 386, ClipVariants = ["05"], Tempo = .83f,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("3a6a9c"), Brow = hair.Darker(.25f), Lashes = false,
            Rest = new(EyeShape.Open, 1.04f, 3, 0, Mouth.Happy, .75f)
        },
        FarArm = far, NearArm = near, Pose = pose,
        Leg = leg ?? new Leg
        {
            Cloth = white, Boot = navy, Cuff = gold, CuffLength = 15, BootTop = 152, Top = 56, Ankle = 46,
            ShoeSize = 1.14f
        },
    };

    /// <summary>
    /// Twelve rays at steps of 30 degrees in two alternating tones, sized by r: with r 40 a ray
    /// runs from 11.2 to 40 from the centre and is 7.2 across at its widest. The callback reads the
    /// loop's one shared i, so the tones alternate only while it runs within the same pass.
    /// </summary>
    public static void Burst(Paper paper, float x, float y, float r, SKColor color)
    {
        for (var i = 0; i < 12; i++)
            paper.At(x, y, () => paper.Flat(Shapes.Closed($"^0,{-r * .28f} {r * .09f},{-r * .8f} 0,{-r} {-r * .09f},{-r * .8f}"),
                i % 2 == 0 ? color : color.Lighter(.4f)), i * 30);
        paper.Flat(Shapes.Disc(x, y, r * .16f), color.Lighter(.5f));
    }

    /// <summary>
    /// Passed as a bare method, so it takes nothing but the paper and repeats the costume's dark
    /// blue as a literal of its own.
    /// </summary>
    static void Rocket(Paper paper)
    {
        SKColor paint = Tint.Hex("d23c34"), dark = Tint.Hex("28325e");
        paper.Sheet(Shapes.Tube([(0, -110, 7), (0, 120, 7)], true), Tint.Hex("c89a62"), null, .3f);
        var tube = Shapes.Box(-20, -190, 40, 108, 4);
        paper.Sheet(tube, paint, () =>
        {
            // The slanted stripes run from x -30 to 30 on a tube that spans -20 to 20, so their
            // ends lie outside it and no gap shows at the edges. Successive stripes are 30 higher.
            for (var i = 0; i < 5; i++) paper.Line(Shapes.Open($"^-30,{-94 - i * 30} ^30,{-120 - i * 30}"), gold, 9, false);
            paper.Flat(Shapes.Box(-24, -104, 48, 9), dark);
        }, .6f, .1f);
        paper.Sheet(Shapes.Polygon(new(-27, -188), new(27, -188), new(0, -236)), dark, null, .7f);
        // The fuse ends at (34, -44), almost at the centre of the burst drawn after it, which
        // therefore seems to burn at its tip.
        paper.Line(Shapes.Open("10,-84 26,-72 22,-54 34,-44"), Tint.Hex("6a4a3a"), 3);
        Burst(paper, 35, -42, 17, Tint.Hex("ffc95a"));
    }

    static void Sparkler(Paper paper)
    {
        paper.Line(Shapes.Open("0,20 0,-70"), Tint.Hex("8a7a72"), 3.6f);
        Burst(paper, 0, -78, 40, Tint.Hex("ffc95a"));
        // Four loose sparks at about 44 to 50 from the burst's centre (0, -78), just beyond its
        // radius of 40, so that they read as thrown off.
        foreach (var (x, y) in new[] { (-40f, -106f), (36, -112), (-30, -46), (44, -62) }) paper.Detail(Shapes.Spark(x, y, 9), Tint.Hex("fff0c0"), .2f);
    }

    static void Broom(Paper paper)
    {
        paper.Sheet(Shapes.Tube([(0, -120, 9), (0, 210, 10)], true), Tint.Hex("9a6a40"), null, .4f);
        // Nine bundles spread from a narrow root to a wide tip: at i 4 the root is at x 8.8 and
        // the tip at 44. The middle tip is highest at y -222 and the outer ones end at -202, which
        // rounds the broom. The band drawn last binds them together.
        for (var i = -4; i <= 4; i++)
            paper.Sheet(Shapes.Tube([(i * 2.2f, -112, 8), (i * 8, -170, 10), (i * 11, -222 + MathF.Abs(i) * 5, 3)]),
                Tint.Hex("d9ad5c").Darker(i % 2 * .1f), null, .3f);
        paper.Sheet(Shapes.Box(-19, -130, 38, 17, 5), Tint.Hex("3f7fb8"), null, .5f);
    }

    /// <summary>
    /// Adds the hair for the three costumes. Red and Blue pass false for cap and fill the Hat layer
    /// themselves.
    /// </summary>
    static void Head(Doll doll, bool cap = true)
    {
        // The loose locks are kept apart from the nape, which is added without this swing. The
        // with expression makes an altered copy, so the Ponytail preset stays as it is for other
        // users.
        doll.Add(Layer.HairBack, paper => paper.Locks(hair, """
            -.04 34 92,0 124,40 138,80
            .02 36 84,20 102,60 100,104
            -.06 34 60,40 66,70 56,92
            """, .5f, true), Swing.Ponytail with { Limit = 12, Hertz = 2.6f });
        doll.Add(Layer.HairBack, paper => paper.Nape(hair, true));
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, 6, 14);
            paper.Fringe(hair, """
                .02 46 18,-168 96,-134 126,-64 124,-10 108,30
                .03 46 10,-170 -64,-140 -100,-80 -112,-14
                -.03 42 10,-170 -52,-136 -80,-76 -86,16
                -.02 40 18,-168 66,-130 88,-80 86,-44 78,-18
                .03 40 10,-168 -34,-130 -58,-84 -58,-26
                -.04 38 16,-168 44,-126 58,-80 52,-32
                -.05 36 10,-168 -10,-126 -26,-80 -22,-34
                .03 38 14,-168 22,-120 18,-74 12,-24
                """);
            paper.Shine(hair);
        });
        if (!cap) return;
        // The plume is an entry of its own so that it can sway while the cap has no such swing. It
        // is added before the cap, whose gold upper band hides its foot near y -212.
        doll.Add(Layer.Hat, paper =>
        {
            paper.At(30, -196, () =>
            {
                paper.Sheet(Shapes.Closed("^0,-16 -22,-40 -32,-66 -22,-92 0,-99 24,-90 32,-64 20,-38"), white, null, .5f);
                paper.Sheet(Shapes.Closed("^0,-20 -12,-36 -16,-52 0,-66 16,-52 12,-36"), red, null, .4f);
            });
        }, Swing.Stiff(514, 216, 514, 120, 2.6f, .22f, 0, 26));
        doll.Add(Layer.Hat, paper =>
        {
            var crown = Shapes.Closed("^-74,-210 20,-222 ^118,-206 ^108,-110 20,-134 ^-70,-112");
            paper.Sheet(crown, navy, () => paper.Line(Shapes.Open("-76,-142 20,-160 120,-130"), gold, 7, false), .7f);
            paper.Sheet(Shapes.Closed("-78,-212 -70,-226 20,-230 112,-208 126,-196 122,-180 108,-188 20,-206 -66,-196 -78,-198"), gold, null, .7f, .06f);
            paper.Sheet(Shapes.Closed("-86,-98 -70,-128 20,-134 100,-114 116,-92 108,-86 60,-102 0,-108 -50,-98 -76,-90"), black, null, .9f);
            // Two stars on one centre, a pale eight-pointed one and a smaller red one with five
            // points; move them together.
            paper.Sheet(Shapes.Star(8, -172, 28, 21, 8, 0), Palette.LightGold, null, .5f);
            paper.Detail(Shapes.Star(8, -172, 15, 6.5f, 5, 0), red, .3f);
        });
    }

    static readonly SKColor black = Tint.Hex("2d2438");

    /// <summary>
    /// The oval tip reaches from y -96 to -72 and so covers the stick's end at -78.
    /// </summary>
    static void Stick(Paper paper)
    {
        paper.Sheet(Shapes.Tube([(0, 22, 7), (0, -78, 6)], true), wood.Darker(.08f), null, .3f);
        paper.Sheet(Shapes.Oval(0, -84, 8.5f, 12), wood, null, .4f);
    }

    /// <summary>
    /// Built from the bottom up: body with its cords, lower hoop, upper hoop, then the skin.
    /// </summary>
    static void Drum(Paper paper)
    {
        var body = Shapes.Closed("^354,630 ^574,630 ^570,706 540,728 464,742 390,728 ^356,706");
        paper.Sheet(body, red, () =>
        {
            // Each pass draws one V: the first goes from (362, 650) down to (375, 738) and up to
            // (388, 650), where the next begins. Eight of them make one unbroken zigzag that ends
            // at x 570.
            for (var i = 0; i < 8; i++)
            {
                float x = 362 + i * 26;
                paper.Line(Shapes.Open($"^{x},650 ^{x + 13},738"), white, 4);
                paper.Line(Shapes.Open($"^{x + 26},650 ^{x + 13},738"), white, 4);
            }
        }, .9f);
        paper.Sheet(Shapes.Closed("^356,692 ^360,702 464,728 ^568,702 ^572,692 ^572,706 464,740 ^356,706"), gold, null, .5f);
        paper.Sheet(Shapes.Oval(464, 632, 110, 25), gold, null, .8f);
        // The skin is smaller than the hoop and centred 3 higher, so the hoop shows 9 at the
        // sides, 8 in front and 2 at the back, which makes the drum look tilted towards the
        // viewer.
        paper.Sheet(Shapes.Oval(464, 629, 101, 20), white, null, .2f, .06f);
    }
}
