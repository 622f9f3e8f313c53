/*
 * Builds three costumes of one storyteller, each returned as a finished Doll. A costume calls New
 * with its arms, legs and pose, lets Head add the red-brown hair, and then puts its clothes on
 * layer by layer. Held things are drawing callbacks given to the far arm, with coordinates around
 * the hand and not around the body. Nothing changes after construction except the doll being
 * built, so the costumes can be edited separately unless a shared colour, Head or a small helper
 * is touched.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>01 ティルネ, the storyteller.</summary>
static class Tilne
{
    /// <summary>
    /// Shared by the costumes and helpers. Wine also serves as the hair ribbon wherever a costume
    /// passes no ribbon colour to Head.
    /// </summary>
    static readonly SKColor chestnut = Tint.Hex("b26139"), skin = Tint.Hex("fbdbc1"), wine = Tint.Hex("832f38"), gold = Palette.Gold,
        ivory = Tint.Hex("f3ece0"), red = Tint.Hex("c8464a");

    public static Doll Red()
    {
        // The Emblem point 0,-162 is also the centre of the three stars in StarRod, so keep the
        // two in step.
        var doll = New(
            new Arm { Sleeve = ivory, Cuff = Tint.Hex("a03340"), Hand = Hand.Fist, Thing = StarRod },
            new Arm { Sleeve = ivory, Cuff = Tint.Hex("a03340") },
            new Leg { Cloth = Tint.Hex("efe6da"), Boot = Tint.Hex("6f3b2c"), Cuff = gold, Buckle = Palette.LightGold },
            new Pose { FarThing = -14, Emblem = (0, -162) });
        Head(doll);
        // The lower edge reaches about y 800, while the skirt's hem ends between 776 and 793, so a
        // narrow wavy strip stays visible below it. Shortening the petticoat or lengthening the
        // skirt hides it.
        doll.Add(Layer.Petticoat, paper =>
        {
            var skirt = Shapes.Closed("^440,700 ^540,700 ^592,790 576,798 560,792 544,800 528,793 510,801 492,794 474,802 456,794 " +
                "440,800 424,793 408,799 ^390,790");
            paper.Sheet(skirt, Tint.Hex("f2e9dc"), null, .4f, .1f);
        }, Swing.Petticoat);
        doll.Add(Layer.Torso, paper => paper.Sheet(Shapes.Closed("^452,436 492,428 ^532,436 540,500 ^536,590 490,594 ^446,590 444,500"), wine));
        doll.Add(Layer.Skirt, paper =>
        {
            // The same outline is used for the sheet and its gold hem, so the hem follows when the
            // points change.
            var skirt = Shapes.Closed("^448,566 492,570 ^536,566 566,660 ^604,776 548,790 490,793 430,789 ^378,778 418,660");
            paper.Sheet(skirt, wine.Lighter(.04f), () =>
            {
                // Four folds start close together at the waist and spread towards the hem, two to
                // each side.
                paper.Folds(wine, "470,590 424,800,30; 482,590 470,800,24; 506,590 520,800,26; 514,590 562,800,30");
                paper.RichHem(skirt, gold, 8, 7);
            });
            // The two tails meet at 500,568 and part below it, leaving the skirt visible between
            // them. Each trim starts lower than the waist, at y 626 and 614, so the gold does not
            // run up under the belt. It ends on a corner of its own outline, and that corner must
            // be moved in both strings.
            paper.CoatTail(wine.Darker(.06f), gold, "^446,566 470,572 ^500,568 470,640 ^424,748 398,738 ^376,730 416,650", "^477,626 ^424,748", null, 5);
            paper.CoatTail(wine.Darker(.06f), gold, "^500,568 520,572 ^538,566 572,640 ^608,728 586,738 ^566,748 532,650",
                "^518,614 532,650 ^566,748", null, 5);
        }, Swing.Skirt);
        doll.Add(Layer.Belt, paper =>
        {
            paper.Sheet(Shapes.Closed("^446,546 492,556 ^536,546 ^539,568 492,580 ^442,568"), Tint.Hex("4c1e28"), null, .5f);
            paper.Detail(Shapes.Disc(479, 566, 4.6f), gold);
        });
        doll.Add(Layer.Cape, paper =>
        {
            var cape = Shapes.Closed("^448,432 492,424 ^540,432 580,470 ^601,536 546,556 492,562 440,556 ^388,533 404,470");
            paper.Sheet(cape, wine, () =>
            {
                paper.Folds(wine, "468,440 446,570,22; 516,440 540,570,22");
                paper.RichHem(cape, gold, 7, 6);
                // Five sparks follow the curve of the cape just above its hem, lowest in the
                // middle at y 539, with large ones of 8.5 and small ones of 6 in turn.
                foreach (var (x, y, r) in new[] { (424f, 522f, 8.5f), (455, 534, 6), (492, 539, 8.5f), (529, 532, 6), (567, 519, 8.5f) })
                    paper.Detail(Shapes.Spark(x, y, r), Palette.LightGold);
            }, 1);
        }, Swing.ShoulderCape());
        doll.Add(Layer.Collar, paper =>
        {
            // The two collar halves meet near 490,425. The bow and then the star are drawn over
            // that meeting point, so this order keeps the join hidden.
            paper.Sheet(Shapes.Closed("462,414 ^490,424 488,440 470,448 452,452 ^446,438 452,422"), ivory, null, .5f);
            paper.Sheet(Shapes.Closed("520,412 ^490,426 494,440 512,452 532,452 ^542,436 540,422"), ivory, null, .5f);
            paper.Bow(483, 446, red);
            paper.Detail(Shapes.Star(483, 444, 13, 6.2f, 5, 4), Palette.LightGold, .4f);
        });
        return doll;
    }

    /// <summary>雨宿りの物語師, a storyteller in the rain.</summary>
    public static Doll Blue()
    {
        // Umbrella holds its own copies of navy and lemon with the same values. Change them there
        // too if the umbrella should go on matching the coat.
        SKColor rain = Tint.Hex("5f9fc4"), lemon = Tint.Hex("f0c94e"), navy = Tint.Hex("33548a");
        var doll = New(
            new Arm { Sleeve = rain, Cuff = lemon, Hand = Hand.Fist, Thing = Umbrella, Wrist = 40 },
            new Arm { Sleeve = rain, Cuff = lemon, Wrist = 40 },
            new Leg { Cloth = Tint.Hex("e9eef2"), Boot = lemon, Cuff = lemon.Lighter(.3f), BootTop = 166, SoleColor = navy, Ankle = 44 },
            new Pose { Far = (50, 116), FarThing = -16, Emblem = (0, -200) });
        // Passes a navy ribbon and leaves pin at its default, so this costume keeps the star in
        // her hair.
        Head(doll, navy);
        doll.Torso(rain);
        // The callback draws on the finished skirt: first the front seam, then four buttons 46
        // apart, each centred at x 489 on the seam, and last the raindrops, placed unevenly by
        // hand so that they don't form a pattern.
        doll.Skirt(rain, lemon, 786, 116, folds: 4, details: (paper, coat) =>
        {
            paper.Line(Shapes.Open("^491,560 ^488,800"), rain.Darker(.24f), 2.4f);
            foreach (var y in new[] { 606f, 652, 698, 744 }) paper.Sheet(Shapes.Box(474, y, 30, 10, 5), lemon, null, .4f);
            foreach (var (x, y) in new[] { (424f, 742f), (548, 700), (562, 752), (436, 690), (450, 640), (530, 640) }) Drop(paper, x, y,
                11, Tint.Hex("bfe2f2"));
        });
        doll.Belt(navy, lemon, 548, 18);
        doll.ShoulderCape(rain.Lighter(.08f), lemon, 528, 102, Edge.Points, 5, paper =>
        {
            foreach (var (x, y) in new[] { (440f, 496f), (492, 512), (546, 494) }) Drop(paper, x, y, 12, Tint.Hex("dff1f8"));
        });
        doll.Add(Layer.Collar, paper =>
        {
            // The hood lies on her back and shows at both sides of the neck.
            paper.Sheet(Shapes.Closed("436,440 446,412 470,418 492,430 516,418 544,408 556,438 530,456 492,464 456,458"), rain.Lighter(.14f), null, .8f);
            // Drawn after the hood, with the star last, so that the bow closes the hood at the
            // front.
            paper.Bow(488, 450, navy, .62f);
            paper.Detail(Shapes.Star(488, 449, 9, 4.3f, 5, 4), lemon, .4f);
        });
        return doll;
    }

    /// <summary>どんでん返しの魔女, a witch whose things are upside down.</summary>
    public static Doll Green()
    {
        // Hourglass repeats this violet as a local of its own, so a new shade has to be set in
        // both places.
        SKColor moss = Tint.Hex("3f7d5a"), violet = Tint.Hex("5b3f7c"), lime = Tint.Hex("c9d46a");
        var doll = New(
            new Arm { Sleeve = violet, Cuff = lime, CuffLength = 8, Flare = 26, Hand = Hand.Fist, Thing = Hourglass },
            new Arm { Sleeve = violet, Cuff = lime, CuffLength = 8, Flare = 22 },
            new Leg
            {
                Cloth = Tint.Hex("3b2d4c"), Boot = violet.Darker(.2f), Cuff = lime, CuffLength = 10, BootTop = 186,
                OnLeg = Stripes(lime.Darker(.15f))
            },
            new Pose { FarThing = -10, Emblem = (0, -160) });
        // The hair star is turned off because the hat below brings its own star and would share
        // the same layer with it.
        Head(doll, violet, false);
        doll.Add(Layer.Hat, paper =>
        {
            paper.WitchHat(moss, violet, gold);
            // The last number turns the star by 190, close to half a turn, so it stands nearly on
            // its point like her other things.
            paper.Detail(Shapes.Star(-58, -112, 17, 8, 5, 190), Palette.LightGold, .5f);
        });
        doll.Petticoat(lime.Lighter(.3f), 790, 392, 590);
        doll.Torso(moss, paper =>
        {
            // Four slanted laces, 22 apart from y 470 to 536 on the left, each ending 12 lower on
            // the right.
            for (var i = 0; i < 4; i++) paper.Line(Shapes.Open($"^470,{470 + i * 22} ^512,{482 + i * 22}"), lime, 3);
        });
        // The moons are centred on x 492, from 418 to 566 in steps of 37, and hang at y 724 and
        // 736 in turn.
        doll.Skirt(moss, lime, 764, 116, Edge.Points, 7, 6, details: (paper, _) =>
        {
            // The moons on her hem hang upside down.
            for (var i = 0; i < 5; i++) paper.Detail(Crescent(418 + i * 37, 724 + (i % 2) * 12, 11, 90), lime.Lighter(.2f), .2f);
        });
        doll.Panels(violet, lime, 700, 108, .5f);
        doll.Belt(Tint.Hex("3b2a46"), gold, round: true);
        doll.ShoulderCape(violet, lime, 504, 92, Edge.Points, 5);
        doll.Add(Layer.Collar, paper =>
        {
            // The lime line retraces the lower three points of the collar, in the opposite
            // direction. Both strings need the same change if the collar's edge moves.
            paper.Sheet(Shapes.Closed("^440,400 470,424 ^490,432 512,424 ^548,396 ^552,444 492,466 ^438,446"), moss.Darker(.1f), () =>
                paper.Line(Shapes.Open("^438,446 492,466 ^552,444"), lime, 5), .7f);
            paper.Detail(Shapes.Disc(490, 455, 10), gold, .5f);
        });
        return doll;
    }

    /// <summary>
    /// Adds the parts that don't vary. Face() is called anew for each doll, while leg and pose have
    /// no default and must come from the costume.
    /// </summary>
    static Doll New(Arm far, Arm near, Leg leg, Pose pose) => new() { ClipVariants = ["01"], Face = Face(), FarArm = far, NearArm = near, Leg = leg, Pose = pose };

    /// <summary>
    /// All points are scaled from r around x,y. With 440,496 and r 12 the tip is at y 484, the base
    /// at 505.6 and the sides 7.44 to the left and right, at y 498.4. The drop is therefore 1.8 r
    /// high, and x,y lies a little above the middle of its height plus tip.
    /// </summary>
    static void Drop(Paper paper, float x, float y, float r, SKColor color) =>
        paper.Detail(Shapes.Closed($"^{x},{y - r} {x + r * .62f},{y + r * .2f} {x},{y + r * .8f} {x - r * .62f},{y + r * .2f}"), color, .15f);

    static void Umbrella(Paper paper)
    {
        SKColor navy = Tint.Hex("33548a"), pale = Tint.Hex("a9d3e6"), lemon = Tint.Hex("f0c94e");
        // The pole goes first because the canopy has to cover its upper end.
        paper.Sheet(Shapes.Tube([(0, -250, 7), (0, 70, 8)], true), Tint.Hex("7a4a35"), null, .4f);
        paper.Line(Shapes.Open("0,66 2,86 14,94 26,84"), Tint.Hex("7a4a35"), 8);
        for (var i = 0; i < 6; i++)
        {
            // Six panels, each 44 wide, from x -132 to 132. The right edge b of one is the left
            // edge a of the next, so they join without gaps. The first has its tips at -132 and
            // -88, with the hem between them raised from y -150 to -162. A new panel count needs a
            // new width or start to stay centred.
            float a = -132 + i * 44, b = a + 44;
            var rib = Shapes.Closed($"^0,-254 {a * .62f},-226 ^{a},-150 {(a + b) / 2},-162 ^{b},-150 {b * .62f},-226");
            paper.Sheet(rib, i % 2 == 0 ? navy : pale, null, .5f, .06f);
        }
        // Covers the point at 0,-254 where all the panels meet, so it has to follow the loop.
        paper.Detail(Shapes.Star(0, -258, 15, 7, 5), lemon, .4f);
        foreach (var (x, y) in new[] { (-150f, -96f), (-96, -74), (148, -100), (-128, -40) }) Drop(paper, x, y, 12, Tint.Hex("9fd0e8"));
    }

    static void Hourglass(Paper paper)
    {
        SKColor violet = Tint.Hex("5b3f7c"), sand = Tint.Hex("f0cd8a");
        paper.Sheet(Shapes.Tube([(0, -108, 8), (0, 74, 9)], true), Tint.Hex("5e4030"), null, .4f);
        // The waist of the glass is 7 to each side at y -158. The sand is drawn in the sheet's
        // callback and reaches past the outline, to 40 where the glass ends at 34, so it relies on
        // the sheet to cut it to shape.
        paper.Sheet(Shapes.Closed("^-34,-204 ^34,-204 30,-180 ^7,-158 30,-136 ^34,-112 ^-34,-112 -30,-136 ^-7,-158 -30,-180"), Tint.Hex("d8ecec"), () =>
        {
            // The sand falls upwards.
            paper.Flat(Shapes.Closed("^-40,-210 ^40,-210 ^32,-184 0,-176 ^-32,-184"), sand);
            // The stream is 3.2 wide and runs from y -184 to -114, joining the large heap at the
            // top to the small one at the bottom.
            paper.Flat(Shapes.Box(-1.6f, -184, 3.2f, 70), sand);
            paper.Flat(Shapes.Closed("^-20,-106 0,-124 ^20,-106"), sand);
        }, .6f, .06f);
        // The caps come after the glass, so the upper one hides its top edge. Each is 88 wide,
        // which leaves room for the posts at -37 and 37.
        foreach (var y in new[] { -214, -112 }) paper.Sheet(Shapes.Box(-44, y, 88, 12, 4), gold, null, .6f);
        foreach (var x in new[] { -37, 37 }) paper.Sheet(Shapes.Box(x - 3.5f, -204, 7, 94, 2), violet, null, .3f);
        // Turned by 180, so one point of the star faces down.
        paper.Detail(Shapes.Star(0, -226, 20, 9, 5, 180), Palette.LightGold, .5f);
    }

    static void StarRod(Paper paper)
    {
        paper.Sheet(Shapes.Tube([(0, -114, 7.5f), (0, 62, 8)], true), Tint.Hex("7a4a35"), null, .4f, .1f);
        // Both ribbon tails begin at 0,-110, and the gold disc drawn after them covers that spot
        // like a knot.
        paper.Sheet(Shapes.Closed("^0,-110 -16,-112 -34,-92 ^-38,-44 ^-27,-58 ^-16,-42 -16,-70"), red, null, .5f);
        paper.Sheet(Shapes.Closed("^0,-110 16,-112 36,-90 ^46,-46 ^32,-56 ^24,-38 18,-70"), red.Darker(.1f), null, .5f);
        paper.Detail(Shapes.Disc(0, -106, 8.5f), gold, .5f);
        // Three stars with one centre and one angle, drawn from the largest to the smallest. The
        // other order would leave only the largest in sight.
        paper.Sheet(Shapes.Star(0, -162, 62, 29, 5, 3), gold, null, .9f, .06f);
        paper.Sheet(Shapes.Star(0, -162, 45, 21, 5, 3), Tint.Hex("f0cd8a"), null, .7f, .06f);
        paper.Sheet(Shapes.Star(0, -162, 24, 12, 5, 3), Tint.Hex("fbf1dc"), null, .7f, .04f);
    }

    /// <summary>
    /// A method and not a shared field, so each doll gets a Face of its own.
    /// </summary>
    static Face Face() => new()
    {
        Skin = skin, Iris = Tint.Hex("2f9a8f"), Brow = Tint.Hex("8a4424"), Rest = new(EyeShape.Open, 1, 3, 0, Mouth.Happy, .7f),
    };

    /// <summary>
    /// A null ribbon means wine. Only the ribbon and the star pin differ between costumes; the hair
    /// is the same for all.
    /// </summary>
    static void Head(Doll doll, SKColor? ribbon = null, bool pin = true)
    {
        // The five strands all start near 140,-60, where the ribbon is drawn, and swing as a
        // ponytail. The ribbon and the back of the head are added separately without that swing,
        // so they don't move along with the strands.
        doll.Add(Layer.HairBack, paper => paper.Locks(chestnut, """
                0 62 146,-72 206,-84 246,-40 248,24
                -.06 66 140,-64 200,-56 224,10 214,80 198,150
                .03 62 138,-56 176,-30 194,50 192,120 184,186
                -.04 58 142,-66 212,-70 238,0 234,80 226,134
                .02 56 134,-50 146,20 140,100 122,190
                """, .5f, true), Swing.Ponytail);
        doll.Add(Layer.HairBack, paper =>
        {
            paper.Sheet(Shapes.Closed("118,-62 124,-84 144,-99 166,-92 171,-72 158,-58 136,-50"), ribbon ?? wine, null, .6f);
            paper.Sheet(Shapes.Closed("116,-56 136,-46 158,-36 162,-14 147,0 126,-10 114,-32"), ribbon ?? wine, null, .6f);
            // Fills the area behind the face and neck with darker hair, so that no gap shows
            // between the fringe and the neck.
            paper.Sheet(Shapes.Closed("^-90,40 -62,78 -20,98 30,110 90,104 124,64 130,-20 60,-60 -60,-40"), chestnut.Darker(.14f));
        });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Sheet(Shapes.Closed("^-102,-50 -98,-90 -74,-138 -34,-170 10,-183 46,-184 90,-160 120,-112 129,-64 ^128,10 98,-50 " +
                "60,-104 0,-116 -50,-90 ^-84,-40"), chestnut, null, .3f);
            // Strands go over the plain cap of hair drawn just before. The first two fall on
            // either side of the face, and the shorter ones cover the brow.
            paper.Fringe(chestnut, """
                .02 58 44,-172 92,-136 113,-60 110,20 95,88
                .01 52 30,-172 -48,-146 -86,-80 -92,0 -98,64
                -.01 50 42,-170 72,-140 92,-86 92,-40 76,-4
                .04 48 30,-170 -30,-146 -64,-96 -74,-50 -68,-14
                -.06 42 33,-170 -10,-140 -34,-90 -41,-50 -35,-24
                -.05 42 44,-168 58,-130 62,-84 58,-46 50,-24
                -.02 36 36,-170 12,-130 -4,-80 -8,-40 -7,-10
                """);
            paper.Shine(chestnut);
            paper.Lock(chestnut.Lighter(.04f), 42, "40,-156 33,-124 28,-84 23,-30", .5f, false, .3f);
            // A thin strand that rises to y -204, above the top of the hair at -184, and so breaks
            // the smooth outline of the head.
            paper.Lock(chestnut, 15, "20,-162 4,-186 -16,-204 -38,-200", .5f);
        });
        // The small pale star has the same centre and angle as the larger one, so it reads as its
        // raised middle.
        if (pin) doll.Add(Layer.Hat, paper =>
        {
            paper.Sheet(Shapes.Star(76, -92, 22, 10.5f, 5, 14), Palette.LightGold, null, .5f, .06f);
            paper.Detail(Shapes.Star(76, -92, 12, 5.8f, 5, 14), Tint.Hex("fbf1dc"), .3f);
        });
    }
}
