/*
 * Builds the figure numbered 03 as a layered paper doll in three outfits, each returned as a new
 * Doll by its own public method. New supplies the face, tempo and legs, Head adds braids and
 * fringe, and the outfit then adds its clothes layer by layer. Drawing is done in callbacks that
 * receive a Paper. Small motifs such as the chili and the bunch of herbs are drawn around their
 * own origin, so they can be placed, turned and scaled in a hand, on a hat or in a pocket. An
 * outfit with its own headgear has to switch off Head's flowers, since both use the Hat layer.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>03 モルシェ, who knows the herbs.</summary>
static class Morshe
{
    /// <summary>
    /// Hair also determines the brows, which New darkens from it. Green is more than a dress
    /// colour: it is Head's default for the braid bands and colours the chili caps and the stems in
    /// Bunch.
    /// </summary>
    static readonly SKColor hair = Tint.Hex("d2a13f"), skin = Tint.Hex("fbdcc0"), green = Tint.Hex("3f8a55"), cream = Tint.Hex("f3eadb"),
        brown = Tint.Hex("7a4a30"), leaf = Tint.Hex("72bd68"), white = Tint.Hex("fbf6ee"), coral = Tint.Hex("dd5f50"), gold = Palette.Gold;

    public static Doll Green()
    {
        var doll = New(
            new Arm { Sleeve = cream, Cuff = green, Hand = Hand.Fist, Thing = Bouquet, Shoulder = 50 },
            new Arm { Sleeve = cream, Cuff = green, Shoulder = 52, Wrist = 38 },
            new Pose { Head = -5, Far = (40, 122), Near = (-14, 30), FarThing = 2, FarFoot = (-18, -6), NearFoot = (13, -1), Emblem = (-8, -56) });
        Head(doll);
        // The petticoat's bell ends at 836 and the skirt's at 822, so a strip of 14 shows below
        // the skirt. Lengthen both together.
        doll.Add(Layer.Petticoat, paper => paper.Sheet(Bell(700, 836, 370, 610, 14), green.Darker(.16f)), Swing.Petticoat);
        doll.Torso(green, paper =>
        {
            paper.Sheet(Shapes.Closed("^462,428 ^526,428 ^524,490 ^474,490"), white, null, .3f);
            // Each pass makes one cross of the lacing, 13 high between x 475 and 505. The crosses
            // cover y 500 to 513 and 518 to 531, leaving 5 between them.
            foreach (var y in new[] { 500, 518 })
            {
                paper.Line(Shapes.Open($"^475,{y} ^505,{y + 13}"), cream, 3);
                paper.Line(Shapes.Open($"^505,{y} ^475,{y + 13}"), cream, 3);
            }
        });
        doll.Add(Layer.Skirt, paper =>
        {
            // The same shape is used for the sheet, the pleats and both hems, which keeps the trim
            // on the skirt's edge when the bell changes.
            var skirt = Bell(562, 822, 362, 622, 18, bulge: .56f);
            paper.Sheet(skirt, green, () =>
            {
                paper.Pleated(skirt, green, 6, 18);
                paper.Hem(skirt, green.Darker(.1f), 26);
                paper.Hem(skirt, cream, 4, 28);
            });
            var apron = Shapes.Closed("^456,560 492,566 ^530,560 546,680 ^557,782 510,800 466,800 ^400,780 428,680");
            paper.Sheet(apron, cream, () =>
            {
                paper.Folds(cream.Darker(.08f), "482,600 466,820,16");
                paper.Hem(apron, gold, 3);
            }, .8f, .08f);
            // The herbs are drawn before the pocket, so the pocket covers whatever reaches below
            // its edge. At scale .62 the stems end at 664 + 30 × .62, about y 683, right at the
            // pocket's top. Move the two together.
            paper.At(442, 664, () => Bunch(paper, .62f));
            paper.Sheet(Shapes.Closed("^421,680 446,684 ^476,688 475,722 462,736 432,734 418,718"), cream, null, .6f, .06f);
        }, Swing.Skirt);
        doll.Belt(brown, null, 546, 16);
        // The strap is a tube of x, y and width triples. It ends at 548,566, just above the bag's
        // left corner, so its last point must follow the bag if that moves.
        doll.Add(Layer.Belt, paper => paper.Sheet(Shapes.Tube([(462, 446, 13), (500, 500, 13), (548, 566, 13)]), brown, null, .5f));
        doll.ShirtCollar(white, .92f);
        doll.Add(Layer.Collar, paper => paper.Detail(Shapes.Disc(484, 450, 7), Tint.Hex("d33c40"), .4f));
        // The bag hangs in front of everything, beside the near hand.
        doll.Add(Layer.Cape, paper =>
        {
            paper.Sheet(Shapes.Closed("540,596 584,586 628,596 632,650 620,692 586,702 552,692 540,650"), brown.Lighter(.06f), null, .8f);
            // The flap reaches y 664 of a bag that ends at 702, and the clasp at y 650 sits on its
            // lower part, so this order of drawing matters.
            var flap = Shapes.Closed("^540,602 584,592 ^626,600 630,640 604,664 568,662 542,642");
            paper.Sheet(flap, Tint.Hex("9a6238"), null, .7f);
            paper.Detail(Shapes.Disc(584, 650, 7.5f), Palette.LightGold, .4f);
        });
        return doll;
    }

    /// <summary>激辛なべの料理番, a cook of very spicy food.</summary>
    public static Doll Red()
    {
        SKColor tomato = Tint.Hex("c9412f"), dark = Tint.Hex("7e2a26"), chili = Tint.Hex("d8322c");
        var doll = New(
            new Arm { Sleeve = cream, Cuff = tomato, Hand = Hand.Fist, Thing = Ladle, Shoulder = 50 },
            new Arm { Sleeve = cream, Cuff = tomato, Shoulder = 52, Wrist = 38 },
            new Pose { Head = -5, Far = (46, 124), Near = (-28, 44), FarThing = -16, FarFoot = (-18, -6), NearFoot = (13, -1), Emblem = (0, -190) });
        // The false keeps the flowers off the head, where the toque goes.
        Head(doll, dark, false);
        doll.Add(Layer.Hat, paper =>
        {
            paper.Toque(white, tomato);
            // Both chilies come after the toque so that they lie on it. Their turns of 70 and 110
            // make them cross instead of lying parallel.
            paper.At(44, -118, () => Chili(paper, 1.1f), 70);
            paper.At(30, -120, () => Chili(paper, 1), 110);
        });
        doll.Petticoat(cream, 828, 384, 600);
        doll.Torso(tomato, paper => paper.Buttons(gold, 5, (478, 470), (506, 470), (478, 492), (506, 492)));
        doll.Skirt(tomato, dark, 808, 122, folds: 6, rich: true);
        doll.Apron(white, tomato, 764, true, paper =>
        {
            var pot = Shapes.Closed("^452,660 ^532,660 534,690 520,712 464,712 450,690");
            paper.Sheet(pot, dark, null, .5f);
            // The oval is the chili-red surface seen in the pot's mouth. Its half-width of 44
            // around x 492 covers 448 to 536, so it overlaps the pot's rim by 4 on each side.
            paper.Sheet(Shapes.Oval(492, 660, 44, 9), chili, null, .4f);
            // Three wavy lines of steam, from y 642 up to 606, which start clear of the oval
            // around y 660.
            foreach (var x in new[] { 474, 494, 514 }) paper.Line(Shapes.Open($"{x},642 {x - 6},632 {x + 5},620 {x - 2},606"), chili.Lighter(.2f), 4);
        });
        doll.Belt(dark, null, 548, 15);
        doll.Kerchief(chili, paper => paper.Buttons(white, 3.4f, (460, 448), (486, 456), (514, 450)));
        return doll;
    }

    /// <summary>眠り草の調香師, who makes scents from sleeping herbs.</summary>
    public static Doll Blue()
    {
        SKColor night = Tint.Hex("4a5a9c"), lavender = Tint.Hex("a39ad6"), pale = Tint.Hex("dcdcf2"), silver = Tint.Hex("c9cedb");
        var doll = New(
            new Arm { Sleeve = pale, Cuff = night, CuffLength = 8, Flare = 18, Hand = Hand.Fist, Thing = Flacon },
            new Arm { Sleeve = pale, Cuff = night, CuffLength = 8, Flare = 18, Hand = Hand.Flat },
            new Pose { Head = -5, Far = (42, 108), Near = (-20, 76), FarFoot = (-18, -6), NearFoot = (13, -1), Emblem = (22, -50) });
        Head(doll, night, false);
        doll.Add(Layer.Hat, paper => paper.Wreath(Tint.Hex("7fae8a"), i =>
        {
            // Stacks four florets into a lavender spike, stepping 8 up each time and swinging
            // between x -3 and 3. They shrink and grow paler on the way: k = 0 has half-width 6.5
            // and plain lavender, k = 3 has 3.5 and is lightened by .18.
            for (var k = 0; k < 4; k++) paper.Detail(Shapes.Oval(k % 2 * 6 - 3, -8 - k * 8, 6.5f - k, 6), lavender.Lighter(k * .06f), .3f);
        }, 10, 24, 12));
        doll.Petticoat(pale, 848, 380, 604);
        doll.Torso(night, paper => paper.Sheet(Shapes.Closed("^466,430 ^516,430 ^508,560 ^474,560"), pale, null, .3f));
        doll.Skirt(night, lavender, 832, 124, Edge.Waves, 6, 6, true, details: (paper, _) =>
        {
            // Dice is created inside the callback, so each drawing begins with a new Dice(33) and
            // does not carry on from an earlier one. A crescent takes three values, for x, y and
            // turn in that order, so an extra draw would shift all the crescents after it.
            var dice = new Dice(33);
            for (var i = 0; i < 14; i++) paper.Detail(Crescent(dice.Between(410, 572), dice.Between(650, 790), 8, dice.Next() * 360),
                pale.Mix(night, .25f), .1f);
        });
        doll.Panels(lavender, pale, 742, 112, .62f);
        doll.Belt(silver, night, 548, 16, round: true);
        doll.ShoulderCape(lavender, pale, 512, 94, Edge.Waves, 5);
        doll.Add(Layer.Collar, paper =>
        {
            paper.Bow(488, 446, night, .72f);
            // Shares the bow's centre at 488,446 and is drawn after it, as its clasp.
            paper.Detail(Crescent(488, 446, 10, 200), pale, .4f);
        });
        return doll;
    }

    /// <summary>
    /// The outer At only scales; callers choose place and turn with an At of their own. The body's
    /// last width of 0 gives the pointed tip, and the cap is drawn last to cover the blunt top. At
    /// size 1.1 the tip lies 55 below the origin, not 50.
    /// </summary>
    static void Chili(Paper paper, float size) => paper.At(0, 0, () =>
    {
        paper.Sheet(Shapes.Tube([(0, 0, 13), (4, 16, 15), (2, 34, 10), (-8, 50, 0)]), Tint.Hex("d8322c"), () =>
            paper.Line(Shapes.Open("-3,6 0,18 -1,30"), SKColors.White.Fade(.5f), 2.4f), .4f);
        paper.Sheet(Shapes.Tube([(0, 2, 12), (0, -6, 5), (4, -14, 4)]), green, null, .3f);
    }, 0, size);

    static void Ladle(Paper paper)
    {
        SKColor wood = Tint.Hex("9a6238"), metal = Tint.Hex("b9bfcc");
        // The steam is drawn first, so the bowl and soup go over it.
        foreach (var x in new[] { -34, -4, 24 }) paper.Line(Shapes.Open($"{x},-226 {x - 8},-240 {x + 6},-256 {x - 4},-274"), Tint.Hex("fffaf0").Fade(.75f), 6);
        paper.Sheet(Shapes.Tube([(0, -130, 10), (0, 80, 11)], true), wood, null, .4f);
        // The bowl's flat base lies at y -130, exactly where the handle starts, so a longer handle
        // also means moving the bowl, the soup and the chili.
        paper.Sheet(Shapes.Closed("^-62,-204 ^54,-204 50,-160 22,-130 -30,-130 -58,-160"), metal, null, .8f);
        // The soup spans x -63 to 55, one unit beyond the bowl's rim on both sides, which hides
        // the rim's straight edge.
        paper.Sheet(Shapes.Oval(-4, -204, 59, 15), Tint.Hex("d8412c"), () =>
        {
            paper.Flat(Shapes.Oval(-26, -206, 12, 5), Tint.Hex("f09a4a"));
            paper.Flat(Shapes.Oval(14, -201, 14, 5), Tint.Hex("f09a4a"));
        }, .4f);
        paper.At(26, -212, () => Chili(paper, .8f), 60);
    }

    static void Flacon(Paper paper)
    {
        SKColor glass = Tint.Hex("8f86cf"), silver = Tint.Hex("d9dce6");
        paper.Sheet(Shapes.Tube([(18, -108, 8), (44, -104, 7), (62, -88, 8)]), silver, null, .3f);
        // The bulb repeats the 4a5a9c that Blue calls night, as that local is not visible here.
        paper.Sheet(Shapes.Disc(74, -72, 20), Tint.Hex("4a5a9c"), () =>
            paper.Line(Shapes.Open("62,-80 70,-88 80,-86"), SKColors.White.Fade(.5f), 3), .6f);
        // The neck ends at y -92 and the glass starts at -94. The small overlap prevents a gap,
        // and the glass is drawn over the neck.
        paper.Sheet(Shapes.Box(-13, -122, 30, 30, 5), silver, null, .5f);
        paper.Cut(Shapes.Closed("^-14,-94 ^18,-94 50,-58 56,-20 34,14 2,20 -30,14 -52,-20 -46,-58"),
            new Sheet(glass.Lighter(.3f), glass.Darker(.1f)) { Height = .8f, Grain = .2f }, () =>
        {
            // The liquid is drawn from x -60 to 60 while the glass spans only -52 to 56, so it
            // meets the walls without a gap. Its upper edge is uneven, to look like a moving
            // surface.
            paper.Flat(Shapes.Closed("-60,-34 -20,-42 20,-30 60,-38 60,30 -60,30"), glass.Darker(.14f));
            paper.Detail(Crescent(2, -24, 18, 150), Tint.Hex("fbf1dc"), .2f);
            paper.Line(Shapes.Open("-38,-34 -30,-56 -16,-72"), SKColors.White.Fade(.6f), 5);
        });
        foreach (var (x, y, r) in new[] { (-58f, -110f, 9f), (-80, -136, 12), (-66, -168, 8) }) paper.Sheet(Shapes.Disc(x, y, r),
            Tint.Hex("cfc9f0"), null, .4f);
    }

    /// <summary>
    /// Takes no Leg, unlike the arms and pose, so all three outfits wear the same brown boots. A
    /// change to the Leg here shows in each of them.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose) => new()
    {
        ClipVariants = ["03"], Tempo = 1.06f,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("3f8f4d"), Brow = hair.Darker(.34f), Rest = new(EyeShape.Open, 1, 2, -2, Mouth.Smile, .55f),
            Marks = paper =>
            {
                // Seven freckles, three on the left cheek and four on the right. The f suffixes in
                // the first pair make the array's element type float, and the whole numbers after
                // it convert.
                foreach (var (x, y) in new[] { (-78f, 34f), (-68, 41), (-62, 32), (40, 33), (50, 40), (58, 32), (47, 47) })
                    paper.Flat(Shapes.Disc(x, y, 2.4f), Tint.Hex("d98a62"));
            },
        },
        FarArm = far, NearArm = near, Pose = pose,
        Leg = new Leg { Cloth = Tint.Hex("74482f"), Boot = Tint.Hex("6f4630"), BootTop = 224, Buckle = gold, Top = 50, Ankle = 42 },
    };

    /// <summary>
    /// Bands is nullable because a static field cannot be a default argument; null gives green.
    /// Pass false for flowers when the outfit fills the Hat layer itself.
    /// </summary>
    static void Head(Doll doll, SKColor? bands = null, bool flowers = true)
    {
        doll.Add(Layer.HairBack, paper => paper.Nape(hair));
        // The two braids hang on opposite sides. Only this one overrides Bone; the other keeps the
        // name from Swing.Ponytail, so they are not tied to one bone.
        doll.Add(Layer.Locks, paper => paper.Braid(hair, bands ?? green, "-82,40 -88,110 -98,180 -102,236", 43, 7),
            Swing.Ponytail with { Bone = "braid", Limit = 18 });
        doll.Add(Layer.Locks, paper => paper.Braid(hair, bands ?? green, "104,44 122,110 138,180 140,242", 46, 7), Swing.Ponytail with { Limit = 18 });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, 20, 60);
            // Rows alternate between right and left and work from the outer strands to the middle
            // ones, which therefore lie on top. They all start between x 0 and 8 near y -168, at
            // the parting.
            paper.Fringe(hair, """
                -.04 44 8,-170 76,-140 98,-70 100,-4 90,56
                -.03 42 0,-170 -72,-140 -98,-76 -100,-10 -92,44
                .02 44 8,-170 62,-136 84,-80 80,-40 66,-14
                .03 42 0,-170 -48,-136 -74,-90 -76,-44 -70,-8
                -.04 38 8,-168 44,-130 54,-80 50,-46 40,-28
                -.03 38 0,-168 -26,-130 -44,-84 -46,-50 -42,-26
                .03 36 6,-166 24,-126 26,-80 22,-50 16,-30
                .05 36 2,-166 -8,-126 -14,-80 -14,-44 -12,-18
                """);
            paper.Shine(hair, strength: .3f);
        });
        // Leaves go down first so that the five flowers cover their bases. A leaf is drawn
        // pointing right from its own origin, and the third number turns it there.
        if (flowers) doll.Add(Layer.Hat, paper =>
        {
            foreach (var (x, y, turn) in new[] { (-84f, -128f, 226f), (-66, -124, 20), (-46, -150, 230), (-26, -138, 10), (6, -158, 250),
                (26, -140, 60), (54, -154, 300), (74, -134, 100), (92, -130, 330), (62, -118, 150) })
                paper.At(x, y, () => paper.Leaf(0, 0, 21, 0, 14, leaf.Darker(.12f), .3f), turn);
            paper.Flower(-78, -118, 13, white, gold);
            paper.Flower(-52, -138, 16, coral, gold);
            paper.Flower(-10, -154, 18, white, gold);
            paper.Flower(32, -148, 16, Tint.Hex("e8b45a"), Tint.Hex("c87a34"));
            paper.Flower(70, -128, 14, coral, gold);
        });
    }

    /// <summary>
    /// Wraps Bunch at full size with a slight tilt, because a Thing receives only a Paper and Bunch
    /// also needs a size.
    /// </summary>
    static void Bouquet(Paper paper) => paper.At(0, 0, () => Bunch(paper, 1), -8);

    /// <summary>
    /// The seven stems pinch together at y 0, where the hand or pocket holds them: for i = 3 the x
    /// goes from 15 to 4.5 and out to 27.
    /// </summary>
    static void Bunch(Paper paper, float size) => paper.At(0, 0, () =>
    {
        for (var i = -3; i <= 3; i++) paper.Line(Shapes.Open($"{i * 5},30 {i * 1.5f},0 {i * 9},-60"), green, 4);
        for (var i = -3; i <= 3; i++)
            for (var k = 0; k < 3; k++)
            {
                // Here t sets how far out a leaf pair sits, .44, .72 or 1, and the Abs term lowers
                // the outer stems' leaves to round off the top. For k = 2 the middle pair is at
                // 0,-92 and the pair for i = 3 at 45,-74.
                float t = .44f + k * .28f, x = i * 15 * t, y = -92 * t + MathF.Abs(i) * 6;
                paper.Leaf(x, y + 6, x - 20, y - 8, 18, leaf.Darker(.05f * (k % 2)), .35f);
                paper.Leaf(x, y + 6, x + 20, y - 8, 18, leaf.Lighter(.05f), .35f);
            }
        // The flowers come last so that the 42 leaves stay behind them.
        paper.Flower(-24, -92, 18, white, gold);
        paper.Flower(38, -76, 17, white, gold);
        paper.Flower(10, -102, 20, coral, gold);
    }, 0, size);
}
