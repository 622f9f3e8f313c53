/*
 * Builds three dressed figures of one character, each returned as a finished Doll. Every costume
 * starts in New, which sets the face, arms, legs and pose they have in common, then passes the
 * doll to Head for the hair, and after that adds its own clothes layer by layer. The drawing
 * itself sits in callbacks that receive a Paper, and the objects held in the hands are such
 * callbacks too. The costumes share only the read-only colours at the top, so a change to one of
 * those can show in several figures.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist;

/// <summary>0D シオルナ, the librarian.</summary>
static class Siorna
{
    /// <summary>
    /// Used by the costumes and by the helpers below. A local or parameter with the same name hides
    /// the field only inside its own method, so check which one a line reads before changing a
    /// colour.
    /// </summary>
    static readonly SKColor hair = Tint.Hex("262a52"), skin = Tint.Hex("fbdcc4"), dusty = Tint.Hex("7799bd"), blue = Tint.Hex("4a719f"),
        cream = Tint.Hex("f5efe3"), gold = Tint.Hex("d99f3e"), wine = Tint.Hex("6f2a35"), red = Tint.Hex("cf3a3c"), page = Tint.Hex("fbf3e0");

    public static Doll Blue()
    {
        // No turning value or leg is passed, so New supplies .25 and its plain dark legs. Book and
        // Quill match the callback type as they stand and need no lambda.
        var doll = New(
            new Arm { Sleeve = dusty, Cuff = cream, CuffLength = 10, CuffWider = 10, Hand = Hand.Fist, Thing = Book, Flare = 6 },
            new Arm
            {
                Sleeve = dusty, Cuff = cream, CuffLength = 10, CuffWider = 10, Hand = Hand.Fist, Thing = Quill, Flare = 6,
                Shoulder = 52
            },
            new Pose { Head = -6, Far = (42, 90), Near = (-20, 86), NearThing = 18, FarFoot = (-14, -6), NearFoot = (12, -1), Emblem = (36, -50) });
        Head(doll);
        doll.Add(Layer.Hat, paper =>
        {
            // Glasses are drawn first in this layer, so the bow that follows goes over them where
            // they meet.
            Glasses(paper);
            // The bow's three shapes are written around 0,0 and At moves them together to 92,-130.
            // The gold disc comes last to cover the point where both loops start.
            paper.At(92, -130, () =>
            {
                paper.Sheet(Shapes.Closed("^0,0 0,-36 28,-66 52,-68 66,-52 54,-26 26,-6"), dusty, null, .7f);
                paper.Sheet(Shapes.Closed("^0,0 32,-4 62,6 74,26 60,46 38,44 14,24"), dusty.Darker(.08f), null, .7f);
                paper.Sheet(Shapes.Disc(0, 0, 13), gold, null, .5f);
            });
        });
        doll.Torso(cream, paper =>
        {
            paper.Sheet(Shapes.Closed("^450,436 ^478,434 472,500 ^476,600 ^440,600"), dusty, null, .5f);
            paper.Sheet(Shapes.Closed("^510,434 ^534,436 ^546,600 ^514,600 512,500"), dusty, null, .5f);
        });
        doll.Add(Layer.Skirt, paper =>
        {
            var skirt = Bell(562, 884, 400, 582, 10, bulge: .66f);
            // One outline serves the sheet, the pleats and the hem, so a change to the Bell
            // numbers moves all three together.
            paper.Sheet(skirt, blue, () =>
            {
                paper.Pleated(skirt, blue, 4, 18);
                paper.Hem(skirt, cream, 6);
            }, .6f, .1f);
            // The second string repeats three points of the outline, the inner edge that carries
            // the trim. Move a point in both strings or the trim leaves the cloth. The next call
            // does the same for the other tail.
            paper.CoatTail(dusty, cream.Darker(.1f), "^446,550 ^476,552 470,680 ^443,800 416,798 ^393,792 420,660", "^476,552 470,680 ^443,800", null, 2.6f);
            paper.CoatTail(dusty, cream.Darker(.1f), "^516,552 ^540,550 574,660 ^601,792 574,800 ^553,798 522,680", "^516,552 522,680 ^553,798", null, 2.6f);
        }, Swing.Skirt);
        doll.ShirtCollar(cream.Lighter(.2f), .95f);
        doll.Add(Layer.Collar, paper => paper.Bow(486, 452, blue, .36f));
        return doll;
    }

    /// <summary>延滞の取り立て人, who collects overdue books.</summary>
    public static Doll Red()
    {
        // These colours are local, so the stamp gets maroon and brass through a lambda, while Bill
        // uses only the shared fields and can be passed by name.
        SKColor maroon = Tint.Hex("8c2f3a"), dark = Tint.Hex("3a2430"), brass = Tint.Hex("d9a850");
        var doll = New(
            new Arm
            {
                Sleeve = maroon, Cuff = cream, CuffLength = 9, Hand = Hand.Fist, Glove = dark, Thing = paper => Stamp(paper, maroon, brass)
            },
            new Arm { Sleeve = maroon, Cuff = cream, CuffLength = 9, Hand = Hand.Fist, Glove = dark, Thing = Bill, Shoulder = 50 },
            new Pose
            {
                Head = -4, Far = (56, 116), Near = (-18, 58), FarThing = -10, NearThing = 0, FarFoot = (-14, -6),
                NearFoot = (12, -1), Emblem = (0, -150)
            }, 1,
            new Leg { Cloth = dark, Boot = Tint.Hex("4a2a30"), BootTop = 190, Cuff = maroon.Lighter(.1f), CuffLength = 10, Top = 48 });
        Head(doll);
        doll.Add(Layer.Hat, paper =>
        {
            Glasses(paper);
            paper.Beret(maroon, dark);
            // The disc and the spark share the centre -58,-136 and make one badge. They follow the
            // beret so that they lie on it.
            paper.Sheet(Shapes.Disc(-58, -136, 14), brass, null, .5f);
            paper.Detail(Shapes.Spark(-58, -136, 10), cream, .2f);
        });
        doll.Torso(maroon, paper => paper.JacketFront(maroon.Lighter(.05f), cream, brass, 3));
        doll.Skirt(dark, brass, 806, 90, folds: 4);
        doll.Panels(maroon, brass, 700, 94, .24f);
        doll.Belt(dark, brass, 548, 18);
        // The strap runs from the shoulder at 526,442 down to 446,590, which is just inside the
        // top of the bag drawn below. If the bag moves, the last point has to move with it.
        doll.Add(Layer.Belt, paper => paper.Sheet(Shapes.Tube([(526, 442, 12), (490, 510, 12), (446, 590, 12)]), Tint.Hex("6a4030"), null, .5f));
        doll.Add(Layer.Cape, paper =>
        {
            // Body first, then the lighter flap over its upper part, then the clasp at 428,614,
            // ten units above the flap's lowest point.
            paper.Sheet(Shapes.Closed("^398,590 ^456,584 462,640 ^456,652 402,656 ^396,644"), Tint.Hex("6a4030"), null, .8f);
            paper.Sheet(Shapes.Closed("^396,588 ^458,582 456,612 428,624 400,616"), Tint.Hex("84533a"), null, .6f);
            paper.Detail(Shapes.Disc(428, 614, 6), brass, .4f);
        });
        doll.ShirtCollar(cream.Lighter(.2f), .95f);
        doll.Add(Layer.Collar, paper => paper.Sheet(Shapes.Closed("^482,446 ^496,446 ^500,500 ^489,514 ^478,500"), dark, null, .5f));
        return doll;
    }

    /// <summary>しおり配りの妖精, a fairy who hands out bookmarks.</summary>
    public static Doll Green()
    {
        // This gold hides the field for the whole method, so the flowers, belt and bookmarks get
        // the paler one. Glasses still reads the field and keeps its frames the same in all three
        // costumes.
        SKColor sage = Tint.Hex("6fa679"), moss = Tint.Hex("3f7558"), petal = Tint.Hex("f4ecd2"), gold = Tint.Hex("e2bb5c");
        var doll = New(
            new Arm
            {
                Sleeve = petal, Cuff = sage, CuffLength = 7, Flare = 20, Hand = Hand.Fist, Thing = paper => Bookmarks(paper, sage, gold)
            },
            new Arm { Sleeve = petal, Cuff = sage, CuffLength = 7, Flare = 20, Hand = Hand.Open, Shoulder = 48 },
            new Pose { Head = -6, Far = (50, 122), Near = (-70, -112), FarThing = -8, FarFoot = (-14, -6), NearFoot = (12, -1), Emblem = (0, -80) }, 1,
            new Leg { Cloth = Tint.Hex("e6efdf"), Boot = moss, BootTop = 206, Cuff = gold, CuffLength = 8, Top = 46, Ankle = 38 });
        Head(doll);
        doll.Add(Layer.Hat, paper =>
        {
            Glasses(paper);
            // The callback runs with the index i and adds a flower only at 1, 4, 7 and so on,
            // leaving two plain places between flowers.
            paper.Wreath(sage, i =>
            {
                if (i % 3 == 1) paper.Flower(0, -6, 13, petal, gold);
            }, 10, 26, 15);
        });
        // Each wing is four pages turned about one root at x,500. The angles are side times 104,
        // 68, 32 and -4, so side mirrors the fan, and later pages are slightly darker. Side and x
        // are fresh for each turn of the foreach, so each stored callback keeps its own wing. The
        // swing starts from the same root; move both together.
        foreach (var (side, x) in new[] { (-1, 452f), (1, 530f) })
            doll.Add(Layer.Tail, paper =>
            {
                // Wings made from the pages of a book.
                for (var i = 0; i < 4; i++)
                    paper.At(x, 500, () => paper.Sheet(Shapes.Closed("^0,0 -34,-70 -30,-150 0,-186 30,-150 34,-70"), petal.Darker(i * .03f), () =>
                    {
                        // Six lines of writing, from y -146 down to -56 in steps of 18. The border
                        // after them repeats the page outline, so the two strings must stay equal.
                        for (var k = 0; k < 6; k++) paper.Line(Shapes.Open($"^-18,{-146 + k * 18} ^18,{-146 + k * 18}"), Tint.Hex("c2b596"), 2);
                        paper.Line(Shapes.Closed("^0,0 -34,-70 -30,-150 0,-186 30,-150 34,-70"), sage, 5);
                    }, .7f), side * (104 - i * 36));
            }, Swing.Stiff(x, 500, x + side * 150, 440, 3f, .2f, 0, 10));
        doll.Torso(sage, paper => paper.Sheet(Shapes.Closed("^468,430 ^514,430 ^491,520"), petal, null, .3f));
        doll.Add(Layer.Skirt, paper =>
        {
            // Petals, from the lowest row up.
            for (var row = 0; row < 2; row++)
                for (var i = 0; i < 7; i++)
                {
                    // Orders the petals from the outside in: -3, 3, -2, 2, -1, 1, 0. The middle
                    // petal is drawn last and overlaps its neighbours evenly on both sides.
                    var side = new[] { -3, 3, -2, 2, -1, 1, 0 }[i];
                    // Row 0 is the long moss row, 236 deep, and row 1 the sage row over it, 162
                    // deep. Petals start at x 461 to 521 and lean up to 33 degrees. The angle is
                    // -side because petals hang down from their origin, where the wing pages stand
                    // up from theirs. Colour is lightest in the middle: .12 at side 0, nothing at
                    // side 3.
                    paper.At(491 + side * 10, 556, () => paper.Sheet(Shapes.Closed($"^-14,0 ^14,0 44,{130 - row * 40} " +
                        $"34,{190 - row * 60} ^0,{236 - row * 74} -34,{190 - row * 60} -44,{130 - row * 40}"),
                        (row == 0 ? moss : sage).Lighter(.04f * (3 - MathF.Abs(side))), () =>
                            paper.Line(Shapes.Open($"0,0 0,{216 - row * 70}"), petal.Fade(.6f), 2), .6f, .08f), -side * 11);
                }
        }, Swing.Skirt);
        doll.Belt(gold, null, 548, 12);
        doll.Add(Layer.Collar, paper =>
        {
            // Six leaves fan out below the neck at 75, 45, 15, -15, -45 and -75 degrees, sage and
            // moss in turn. The gold disc then covers the place where they crowd together.
            for (var i = 0; i < 6; i++) paper.At(491, 426, () =>
                paper.Leaf(0, 10, 0, 50, 26, i % 2 == 0 ? sage.Lighter(.14f) : moss.Lighter(.1f), .5f), 75 - i * 30);
            paper.Detail(Shapes.Disc(491, 446, 9), gold, .5f);
        });
        return doll;
    }

    /// <summary>
    /// Gathers what the costumes have in common. A leg left out is null and is replaced by a new
    /// default Leg here, since an object cannot be a default parameter value.
    /// </summary>
    static Doll New(Arm far, Arm near, Pose pose, float turning = .25f, Leg? leg = null) => new()
    {
        ClipVariants = ["0D"], Tempo = 1.22f,
        WeaponTurn = turning, NearArmInFront = true,
        Face = new Face
        {
            Skin = skin, Iris = Tint.Hex("6f8fc0"), Brow = hair, EyeHeight = .92f,
            Rest = new(EyeShape.Open, .98f, 2, -4, Mouth.Calm, .8f)
        },
        FarArm = far, NearArm = near, Pose = pose,
        Leg = leg ?? new Leg { Cloth = Tint.Hex("4a3550"), Boot = Tint.Hex("4d3552"), BootTop = 170, Top = 48 },
    };

    /// <summary>
    /// Drawn from the grip upwards, with the hand near the origin and the printing end at the top.
    /// The parameter red hides the field, and Red passes maroon for it.
    /// </summary>
    static void Stamp(Paper paper, SKColor red, SKColor brass)
    {
        paper.Sheet(Shapes.Tube([(0, -120, 13), (0, 66, 15)], true), Tint.Hex("84533a"), null, .5f);
        paper.Sheet(Shapes.Closed("^-12,-112 ^12,-112 30,-138 ^44,-160 ^-44,-160 -30,-138"), Tint.Hex("9a6a44"), null, .7f);
        paper.Sheet(Shapes.Box(-62, -196, 124, 38, 5), brass, null, .8f);
        // The pad spans y -212 to -194 and the brass block starts at -196, so they overlap by two
        // units and leave no gap.
        paper.Sheet(Shapes.Box(-56, -212, 112, 18, 3), red, null, .5f);
        paper.Flat(Shapes.Closed("-30,-184 -22,-170 0,-166 22,-170 30,-184 10,-176 -10,-176"), Tint.Hex("7a4a2c"));
    }

    // A bill so long that it reaches the floor.
    static void Bill(Paper paper)
    {
        // Kept in a variable and drawn with the writing inside the sheet's callback, so the lines
        // belong to the paper and not to the layer around it.
        var roll = Shapes.Closed("^-26,-66 ^26,-66 30,40 20,130 ^30,232 12,246 -10,240 ^-26,250 -34,130 -22,40");
        paper.Sheet(roll, page, () =>
        {
            for (var i = 0; i < 17; i++) paper.Line(Shapes.Open($"^{-17 - (i > 7 ? 3 : 0)},{-48 + i * 17} " +
                $"^{(i % 3 == 0 ? 6 : 16)},{-48 + i * 17}"), i % 5 == 4 ? red : Tint.Hex("a8977e"), 2.6f);
        }, .8f, .06f);
    }

    static void Bookmarks(Paper paper, SKColor sage, SKColor gold)
    {
        // One colour for each of the five bookmarks; the loop below indexes this array, so its
        // length and the loop count must agree.
        SKColor[] colors = [red, sage, Tint.Hex("5f8fc4"), gold, Tint.Hex("a06fb0")];
        for (var i = 0; i < 5; i++)
            paper.At(0, -4, () =>
            {
                // The callback reads i, which the whole for loop shares, so it depends on At
                // running it before the next turn. Run after the loop, i would be 5, past the end
                // of colors. The cards open at -48, -24, 0, 24 and 48 degrees.
                paper.Sheet(Shapes.Ticket(-17, -152, 34, 146, 6), colors[i], () =>
                {
                    paper.Line(Shapes.Box(-12, -128, 24, 116, 2), Tint.Hex("f4ecd2").Fade(.7f), 1.6f);
                    paper.Leaf(0, -50, 0, -100, 20, Tint.Hex("f4ecd2"), .2f);
                    paper.Flat(Shapes.Disc(0, -140, 4.5f), Tint.Hex("f4ecd2"));
                }, .6f);
                // Both ribbon ends start at 0,-140, the centre of the pale hole drawn on the card.
                paper.Line(Shapes.Open("0,-140 10,-166 -4,-182"), colors[i].Darker(.1f), 3);
                paper.Line(Shapes.Open("0,-140 -4,-164 8,-178"), colors[i].Darker(.1f), 3);
            }, -48 + i * 24);
    }

    static void Head(Doll doll)
    {
        // The with expression copies the shared ponytail swing and changes only its Limit, so
        // other figures that use it are not affected. The side lock below does the same with
        // another bone.
        doll.Add(Layer.HairBack, paper =>
        {
            var fall = Shapes.Closed("^-96,-60 40,-150 110,-100 128,0 138,120 ^158,246 120,256 60,252 0,262 ^-66,268 -80,140");
            paper.Sheet(fall, hair.Darker(.05f), () =>
            {
                foreach (var x in new[] { 60, 86, 112, 130 }) paper.Line(Shapes.Open($"{x - 14},-60 {x},80 {x + 10},250"), hair.Lighter(.16f), 1.6f);
                paper.Line(Shapes.Open("118,-20 126,40 130,110"), hair.Lighter(.34f), 5);
            }, .6f);
        }, Swing.Ponytail with { Limit = 14 });
        doll.Add(Layer.Locks, paper => paper.Lock(hair, 34, "-80,-60 -94,30 -96,100 -80,178", .5f, true), Swing.Ponytail with { Bone = "lock", Limit = 10 });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Crown(hair, -6, 12);
            // A straight fringe.
            var fringe = Shapes.Closed("^-96,-30 -92,-92 -62,-146 -10,-176 30,-176 70,-146 96,-96 ^104,-24 60,-30 0,-34 -50,-32");
            paper.Sheet(fringe, hair, () =>
            {
                // The strands start close together at the parting, x 0 to 22, and spread to -78
                // and 80 at the brow.
                foreach (var line in new[] { "0,-178 -60,-110 -78,-20", "4,-178 -34,-104 -46,-20", "8,-178 -8,-100 -14,-20",
                    "14,-178 22,-100 18,-20", "18,-178 52,-104 50,-20", "22,-178 76,-110 80,-16" })
                    paper.Line(Shapes.Open(line), hair.Lighter(.2f), 1.5f);
            }, .6f);
            // Two longer strands frame the face, one down each side, and are laid over the ends of
            // the straight fringe.
            paper.Fringe(hair, """
                .02 34 26,-172 92,-130 112,-64 110,-10 100,34
                .02 36 0,-172 -74,-136 -98,-76 -98,-20 -90,16
                """);
            paper.Shine(hair, strength: .14f);
        });
    }

    static void Glasses(Paper paper)
    {
        paper.Canvas.Save();
        // The lenses differ in width, 29 and 34, but not in height. Their inner and outer edges
        // fix the lines below: the bridge runs from about -23 to 29 - 34 = -5, and the arm starts
        // at 29 + 34 = 63. Change a centre or radius and those lines need the same shift.
        foreach (var (x, rx) in new[] { (-52f, 29f), (29, 34) })
        {
            paper.Flat(Shapes.Oval(x, 3, rx, 34), SKColors.White.Fade(.1f));
            // A faint darker ring one unit lower, drawn before the gold one so that it shows only
            // as a shadow under the frame.
            paper.Line(Shapes.Oval(x, 4, rx, 34), gold.Darker(.25f).Fade(.5f), 4.4f);
            paper.Line(Shapes.Oval(x, 3, rx, 34), gold, 3.6f);
        }
        paper.Line(Shapes.Open("-24,-2 -14,-9 -5,-2"), gold, 3.6f);
        paper.Line(Shapes.Open("63,-4 92,-14"), gold, 3.6f);
        paper.Canvas.Restore();
    }

    static void Quill(Paper paper)
    {
        paper.Leaf(0, 20, 0, -150, 33, Tint.Hex("f3f2f0"), .6f, 6);
        // The shaft goes down to y 40, twenty units below the feather, which leaves a bare tip to
        // hold.
        paper.Line(Shapes.Open("0,40 2,-40 0,-140"), Tint.Hex("9a8a80"), 2);
    }

    static void Book(Paper paper) => paper.At(-10, -20, () =>
    {
        paper.Sheet(Shapes.Closed("^-6,20 ^8,20 ^12,74 ^2,62 ^-10,74"), red, null, .4f);
        paper.Sheet(Shapes.Closed("^-142,-92 ^-6,-96 ^110,-116 ^118,-8 60,-16 0,12 -60,0 ^-128,18"), wine, null, .7f);
        // Both pages contain the points 0,-90 and 2,4, which form the fold between them. Change
        // them in both outlines or a gap opens in the middle of the book.
        var left = Shapes.Closed("^-134,-96 -90,-118 -40,-112 ^0,-90 ^2,4 -40,-18 -80,-16 ^-122,4");
        var right = Shapes.Closed("^0,-90 30,-118 70,-130 ^106,-122 ^114,-22 70,-24 36,-16 ^2,4");
        paper.Sheet(left, page, () => Lines(paper, -118, -14, 6, -8), .4f, .1f);
        paper.Sheet(right, page, () =>
        {
            Lines(paper, 20, 104, -10, -22);
            paper.Detail(Crescent(60, -92, 20, -30), gold, .4f);
            paper.Detail(Shapes.Spark(86, -102, 9), gold, .2f);
        }, .4f, .1f);
        // The turning page comes last because it rises from the fold in front of both open pages.
        paper.Sheet(Shapes.Closed("^2,-90 8,-130 40,-150 ^72,-168 64,-130 36,-116"), page, null, .6f);
    });

    /// <summary>
    /// Slope is how far the right end lies below the left, and arch how far the middle does;
    /// negative values go up. For the right page the first line runs 20,-84 to 62,-106 to 104,-94,
    /// following the curve of the paper.
    /// </summary>
    static void Lines(Paper paper, float from, float to, float slope, float arch)
    {
        for (var i = 0; i < 5; i++)
        {
            var y = -84 + i * 16;
            paper.Line(Shapes.Open($"{from},{y} {(from + to) / 2},{y + arch} {to},{y + slope}"), Tint.Hex("b5a48c"), 2);
        }
    }
}
