/*
 * Builds a dragon out of curtain cloth. A static line of trunk points is sampled once into steps,
 * and Coil paints any run of those steps as folded cloth, so tail, loop and chest are pieces of
 * one body carried by different bones. The constructor chooses tints by form, sets the bones and
 * adds parts from back to front; neighbouring pieces overlap to keep the joints closed when they
 * move. The other methods paint single features, such as Wing, Mane, Jaw and Skull, in the same
 * coordinates as the bones. The strong form also gets stars and a moon.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Monsters.Features;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Monsters;

/// <summary>幕引き竜オワリ, a dragon made of a curtain. The strong form is made of the night sky.</summary>
sealed class CurtainDragon : Monster
{
    readonly SKColor bright, deep, skin, wine, gold = Palette.Gold, pale = Hex("eac07a"), light = Hex("ffdc8c");

    /// <summary>
    /// Middle line of the body with its width, from the neck through the loop to the tip of the
    /// tail. The constructor finds its pieces by position along this line, so a changed point may
    /// move where they begin and end.
    /// </summary>
    static readonly (float X, float Y, float Width)[] trunk =
    [
        (500, 300, 120), (432, 400, 128), (412, 500, 136), (452, 578, 140), (560, 616, 146), (662, 642, 150), (728, 706, 152),
            (690, 806, 150), (580, 846, 146), (430, 854, 124),
        (310, 864, 98), (217, 874, 68), (146, 842, 50), (104, 790, 38), (104, 728, 25),
    ];
    /// <summary>
    /// Static fields are initialised in the order they are written, so this must stay below trunk.
    /// The list is shared by all instances and only read here.
    /// </summary>
    static readonly List<(SKPoint At, SKPoint Side, float Width)> steps = Sample(trunk);

    public CurtainDragon(bool strong) : base(strong)
    {
        bright = ByForm("a63f49", "4656a0");
        deep = ByForm("7a2b3a", "2c3670");
        skin = ByForm("c75d58", "7080cc");
        wine = ByForm("7e2a48", "5a3f8c");
        // Pivots are absolute positions. The hand hangs from W, and the jaw, the pendant and the
        // head's parts follow the head.
        Bone("body", "root", 500, 626);
        Bone("wing2", "body", 590, 420);
        Bone("wing1", "body", 430, 480);
        Bone("tail1", "root", 200, 873);
        Bone("tassel", "tail1", 104, 730, new(98, 630, 1.7f, .2f, 0, 22));
        Bone("W", "body", 451, 508);
        Bone("hand", "W", 618, 595);
        Bone("head", "body", 631, 300);
        Bone("jaw", "head", 635, 345);
        Bone("pendant", "head", 616, 340, new(604, 550, 1.5f, .14f, 1, 34));
        Bone("mane", "body", 420, 420, new(300, 420, 2, .2f, .2f, 10));

        // The root of the wing equals the pivot of its bone. This wing is added first and gets a
        // shade of .22, which makes it darker and sets it behind the other.
        Add("wing2", "wing2", paper => Wing(paper, 590, 420, .22f, (632, 44), (786, 36), (911, 93), (970, 238), (945, 410)));
        Add("wing1", "wing1", paper => Wing(paper, 430, 480, 0, (333, 60), (185, 64), (67, 147), (29, 310), (60, 474), (150, 608), (281, 690)));
        Add("tassel", "tassel", paper =>
        {
            paper.Canvas.Save();
            // Turns the tassel almost upside down around its knot, so that it stands up from the
            // tip of the tail. The canvas is restored before the ball and ring, which are given in
            // plain coordinates.
            paper.Canvas.RotateDegrees(183, 102, 716);
            Tassel(paper, 102, 716, 50, 90, gold.Darker(.1f));
            paper.Canvas.Restore();
            Ball(paper, 103, 731, 17, gold);
            using var ring = Box(85, 706, 35, 12, 6);
            paper.Lay(ring, pale, .7f, 1.3f);
        });
        // Starts at x 236, while the coil, painted over it, runs on to x 184. This overlap hides
        // the joint. FindLastIndex is needed because the neck and loop also lie beyond 236, and it
        // would return -1, an invalid index for Coil, if no step matched.
        Add("tail", "tail1", paper => Coil(paper, steps.FindLastIndex(step => step.At.X > 236), steps.Count - 1));
        Add("coil", "root", paper =>
        {
            // Begins just past y 574, before the place where the chest piece ends, so the two
            // overlap there too.
            Coil(paper, steps.FindIndex(step => step.At.Y > 574), steps.FindLastIndex(step => step.At.X > 184));
            Patch(paper, 331, 850, 54, -10, ByForm("4f78b4", "b8803c"));
            Patch(paper, 709, 757, 48, 28, ByForm("caa877", "a84a5c"));
            Cord(paper, "508,774 532,830 534,870 514,926", 22);
            Cord(paper, "716,628 690,650 666,676 650,704", 20);
            if (strong) Stars(paper);
        });
        // The chest leans, the coil stays on the floor. The sleeve hides the joint.
        Add("body", "body", paper =>
        {
            // Runs from the neck to the first step beyond x 540 and below y 590; the test on y
            // keeps the match to the bend at the bottom.
            Coil(paper, 0, steps.FindIndex(step => step.At.X > 540 && step.At.Y > 590));
            Belly(paper);
        });
        // Lies over the place where the coil stops, near x 184, and hides its cut edge.
        Add("cord", "tail1", paper => Cord(paper, "182,832 183,856 172,880 156,901", 18));
        Add("mane", "mane", Mane);
        Add("arm", "W", Arm);
        Add("mask", "hand", Mask);
        // Added after the mask so that the fingers close over it; both follow the hand.
        Add("claws", "hand", Claws);
        Add("sleeve", "W", Sleeve);
        Add("ruffs", "head", paper =>
        {
            Folded(paper, gold.Darker(.34f), true, (712, 150, 34), (674, 92, 32), (630, 66, 26), (590, 62, 17));
            Ball(paper, 580, 64, 16, gold.Darker(.04f));
            // Three ruffs with outer radii of 190, 150 and 104 are stacked from large to small, so
            // each leaves a rim of the one below.
            paper.Pleats(631, 282, 60, 190, 58, 292, 16, pale, gold.Darker(.02f), 1.2f, .05f);
            paper.Pleats(631, 280, 50, 150, 50, 296, 14, bright.Mix(wine, .3f), wine.Mix(deep, .5f), 1.2f, .05f);
            paper.Pleats(634, 276, 40, 104, 44, 300, 12, pale, gold, 1.2f, .06f);
            Beard(paper);
        });
        // The dark mouth lies under jaw and skull. As the jaw has a bone of its own, turning it
        // uncovers more or less of the mouth.
        Add("mouth", "head", Mouth);
        Add("jaw", "jaw", Jaw);
        Add("skull", "head", Skull);
        // Repeats the position and size passed to Eye in Skull, so the two calls must change
        // together. The brow comes later and stays above the lid.
        Add(Lids, "head", paper => ShutEye(paper, 734, 249, 40, skin));
        Add("brow", "head", Brow);
        Add("pendant", "pendant", paper =>
        {
            Cord(paper, "617,332 608,380 624,424 604,468", 15);
            Ball(paper, 604, 481, 11, pale);
            Tassel(paper, 603, 490, 36, 62, gold);
        });
        if (strong) Add("moon", "head", paper =>
        {
            // Taking away a slightly smaller disc, shifted right and up, leaves a crescent that is
            // thickest at the lower left.
            using var moon = Disc(700, 104, 50).Without(Disc(722, 88, 43));
            paper.Lay(moon, Hex("fdf0c8"), Hex("efcf88"), 1.2f, 1.8f);
        });
    }

    static void Ball(Paper paper, float x, float y, float r, SKColor colour)
    {
        using var ball = Disc(x, y, r);
        paper.Lay(ball, colour, .8f, 1.5f);
    }

    /// <summary>Draws a wing: gold rods, pleats between them, a sagging hem, and a tear in each field.</summary>
    void Wing(Paper paper, float x, float y, float shade, params (float X, float Y)[] tips)
    {
        // Gives a point in the field between tips i and i + 1. u goes from 0 at the first to 1 at
        // the second, and part is the share of the distance from the root, with values above 1
        // lying beyond the hem.
        SKPoint Point(int i, float u, float part)
        {
            SKPoint a = new(tips[i].X - x, tips[i].Y - y), b = new(tips[i + 1].X - x, tips[i + 1].Y - y);
            float from = MathF.Atan2(a.Y, a.X), to = MathF.Atan2(b.Y, b.X);
            // Atan2 jumps from -180 to 180 degrees on the left side. Between the tips 60, 474 and
            // 150, 608 the angles are about -179 and 155; taking off a full turn makes that -205,
            // so the field sweeps 26 degrees and not 334 the other way round.
            if (to - from > MathF.PI) to -= MathF.Tau;
            if (from - to > MathF.PI) to += MathF.Tau;
            // The length blends from one tip to the other, and the sine pulls the hem in by up to
            // 19 percent halfway between the rods.
            var r = (a.Length + (b.Length - a.Length) * u) * (1 - .19f * MathF.Sin(u * MathF.PI)) * part;
            var (sin, cos) = MathF.SinCos(from + (to - from) * u);
            return new(x + r * cos, y + r * sin);
        }
        SKColor one = bright.Darker(.12f + shade), two = deep.Darker(.16f + shade), rod = gold.Darker(shade);
        // There is one field fewer than tips, so a single tip would give a rod without cloth.
        for (var i = 0; i + 1 < tips.Length; i++)
            foreach (var (from, to, middle) in new[] { (0f, .43f, .47f), (.57f, 1, .53f) })
            {
                using var cloth = new SKPathBuilder();
                cloth.MoveTo(x, y);
                // Each field has two halves, 0 to .43 and .57 to 1; the space between them is the
                // tear. Its inner corner at .42 of the radius comes before the hem in the right
                // half and after it in the left, which keeps the outline from crossing itself.
                if (from > 0) cloth.LineTo(Point(i, middle, .42f));
                for (var k = 0; k <= 8; k++) cloth.LineTo(Point(i, from + (to - from) * k / 8, 1));
                if (from == 0) cloth.LineTo(Point(i, middle, .42f));
                cloth.Close();
                using var sheet = cloth.Detach();
                paper.Cut(sheet, new Sheet(one) { Height = .9f, EdgeWidth = 1.4f }, () =>
                {
                    for (var k = 0; k < 4; k++)
                    {
                        // Pleats reach 1.3 times the radius so that their straight ends lie beyond
                        // the curved hem; Cut is relied on to trim them.
                        using var pleat = Polygon(new(x, y), Point(i, from + (to - from) * k / 4, 1.3f), Point(i, from + (to - from) * (k + 1) / 4, 1.3f));
                        var colour = k % 2 == 0 ? two : one;
                        paper.Fill(pleat, colour.Lighter(.03f), colour.Darker(.05f));
                        paper.Rim(pleat, one.Lighter(.24f).Fade(.6f), 1);
                    }
                    // Follows the same nine points as the outer edge of the cloth, without the
                    // tear's sides, so only the hem gets gold.
                    using var edge = new SKPathBuilder();
                    edge.MoveTo(Point(i, from, 1));
                    for (var k = 1; k <= 8; k++) edge.LineTo(Point(i, from + (to - from) * k / 8, 1));
                    using var hem = edge.Detach();
                    paper.Line(hem, rod.Darker(.14f), 24, false);
                    paper.Line(hem, rod.Lighter(.08f), 11, false);
                });
            }
        // Rods come after the cloth to cover the seams between fields. They start at 16 percent of
        // the way from the root, and their middle is lowered by 6 for a slight bend.
        foreach (var (tx, ty) in tips)
        {
            using var pole = Tube([(x + (tx - x) * .16f, y + (ty - y) * .16f, 17), ((x + tx) / 2, (y + ty) / 2 + 6, 15), (tx, ty, 9)], true);
            paper.Cut(pole, new Sheet(rod.Lighter(.02f), rod.Darker(.06f)) { Height = .8f, EdgeWidth = 1.3f });
        }
        // A loop of its own, so that no rod is painted over a ball.
        foreach (var (tx, ty) in tips) Ball(paper, tx, ty, 14.5f, pale.Darker(shade + .08f));
    }

    /// <summary>Draws a piece of the long body: seven folds, a gold hem, and a fringe along its outer side.</summary>
    void Coil(Paper paper, int first, int last)
    {
        // Turns a step and a share of its width into a point: across runs from -.5 at one edge to
        // .5 at the other, so with a width of 140 the edge is 70 from the middle line.
        SKPoint At(int i, float across) => new(steps[i].At.X + steps[i].Side.X * steps[i].Width * across,
            steps[i].At.Y + steps[i].Side.Y * steps[i].Width * across);
        // Painted first so that the cloth covers the upper ends of the strands. The neck and chest
        // are spared, as the fringe starts no earlier than 37 percent of the steps; 200 steps
        // would give index 74.
        Fringe(paper, Math.Max(first, steps.Count * 37 / 100), last, At);
        using var whole = new SKPathBuilder();
        whole.MoveTo(At(first, -.5f));
        // The outline goes down one edge and returns along the other, hence the second loop counts
        // backwards.
        for (var i = first; i <= last; i++) whole.LineTo(At(i, -.5f));
        for (var i = last; i >= first; i--) whole.LineTo(At(i, .5f));
        whole.Close();
        using var sheet = whole.Detach();
        paper.Cut(sheet, new Sheet(bright) { Height = 1, EdgeWidth = 1.6f }, () =>
        {
            // One tone per fold: the loop below indexes this array with k, so its length has to
            // match the seven folds.
            SKColor[] tones = [deep, bright.Darker(.1f), deep.Darker(.06f), bright.Lighter(.03f), deep, bright.Darker(.14f), deep.Darker(.14f)];
            for (var k = 0; k < 7; k++)
            {
                using var strip = new SKPathBuilder();
                float a = -.5f + k / 7f, b = a + 1 / 7f;
                strip.MoveTo(At(first, a));
                for (var i = first; i <= last; i++) strip.LineTo(At(i, a));
                for (var i = last; i >= first; i--) strip.LineTo(At(i, b));
                strip.Close();
                using var fold = strip.Detach();
                paper.Fill(fold, tones[k].Lighter(.03f), tones[k].Darker(.05f));
                paper.Rim(fold, bright.Lighter(.3f).Fade(.5f), 1.1f);
            }
        });
        var start = Math.Max(first, steps.Count * 36 / 100);
        // A piece that ends before the 36 percent mark has no hem.
        if (start >= last) return;
        using var edge = new SKPathBuilder();
        edge.MoveTo(At(start, Outer));
        // Stops at the first step at or left of x 118, short of the tail's tip where the tassel
        // sits.
        for (var i = start; i <= last && steps[i].At.X > 118; i++) edge.LineTo(At(i, Outer));
        using var hem = edge.Detach();
        paper.Line(hem, gold.Darker(.14f), 14, false);
        paper.Line(hem, pale, 5, false);
    }

    /// <summary>The side of the tube outside the loop, as a part of its width from the middle.</summary>
    const float Outer = .47f;

    void Fringe(Paper paper, int first, int last, Func<int, float, SKPoint> at)
    {
        var walked = 0f;
        for (var i = first + 1; i <= last && steps[i].At.X > 112; i++)
        {
            SKPoint a = at(i, Outer), b = at(i - 1, Outer);
            // Adds up the way along the outer edge until 15 is reached, about the width of a
            // strand, then starts again from 0. Steps 6 apart would therefore give a strand at
            // each third step, 18 apart.
            walked += SKPoint.Distance(a, b);
            if (walked < 15) continue;
            walked = 0;
            // along is side turned by a right angle, so P can describe a strand by its offsets
            // along the edge and away from it, whichever way the body bends.
            SKPoint side = steps[i].Side, along = new(-side.Y, side.X);
            SKPoint P(float across, float off) => new(a.X + side.X * off + along.X * across, a.Y + side.Y * off + along.Y * across);
            using var strand = Polygon(P(-7.5f, -4), P(7.5f, -4), P(8, 30), P(4, 26), P(0, 31), P(-4, 26), P(-8, 30));
            paper.Lay(strand, gold.Darker(.14f), gold.Darker(.3f), .3f, 1);
        }
    }

    void Belly(Paper paper) => paper.Pleats(602, 402, 114, 168, 132, 214, 11, Hex("f0d49a"), pale.Darker(.06f), .6f, 0);

    static void Patch(Paper paper, float x, float y, float size, float turn, SKColor colour)
    {
        using var patch = Box(-size / 2, -size / 2, size, size * .92f, 3).Placed(x, y, 1, turn);
        paper.Lay(patch, colour, .7f, 1.5f);
        // The seam keeps the same distance from all four sides: .5 - .36 and .42 - .28 both leave
        // .14 of the size, about 7.6 for a patch of 54.
        using var seam = Box(-size * .36f, -size * .36f, size * .72f, size * .64f, 3).Placed(x, y, 1, turn);
        using var stitches = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Color = Hex("f6ead6"),
            PathEffect = SKPathEffect.CreateDash([8, 6], 2)
        };
        paper.Canvas.DrawPath(seam, stitches);
    }

    void Stars(Paper paper)
    {
        foreach (var (x, y, r) in new[] { (420f, 850f, 13f), (600, 846, 17), (690, 800, 11), (250, 872, 9), (560, 620, 13), (752, 690, 12), (410, 500, 12) })
        {
            using var spark = Spark(x, y, r);
            paper.Lay(spark, Hex("fdf0c8"), .5f, 1.2f);
        }
    }

    void Mane(Paper paper)
    {
        SKColor red = ByForm("bf4f4d", "6678c8"), gilt = gold.Lighter(.02f);
        // The rows run from the neck to the underside and then the chest, and the angles change
        // with the place so that the tufts point away from the body. Later tufts lie over earlier
        // ones.
        foreach (var (x, y, length, angle, colour) in new[]
        {
            (470f, 200f, 64f, 206f, red), (440, 224, 66, 204, red), (436, 268, 112, 202, wine), (430, 306, 96, 186, wine),
                (404, 312, 108, 186, gilt), (402, 350, 76, 180, gilt),
            (620, 690, 84, 72, red), (590, 668, 92, 84, gilt), (556, 640, 104, 92, gilt), (530, 634, 76, 80, wine),
                (482, 640, 116, 88, wine), (448, 620, 72, 98, red),
            (420, 578, 104, 112, red), (418, 545, 88, 126, gilt), (384, 528, 92, 132, gilt), (396, 490, 104, 138, wine),
                (364, 456, 120, 150, wine), (384, 412, 116, 162, red), (372, 380, 104, 176, red),
        })
            Torn(paper, x, y, 34, length, angle, colour);
    }

    void Sleeve(Paper paper)
    {
        // Centred on the pivot of W and wide enough, with a radius of 154, to cover the start of
        // the arm at 520, 560 as it swings.
        paper.Pleats(451, 508, 10, 154, -4, 100, 9, bright.Darker(.02f), deep.Mix(bright, .4f), 1.2f, .07f);
        paper.Pleats(451, 506, 8, 35, 0, 360, 16, pale, gold, 1, 0);
        Ball(paper, 451, 506, 14, bright.Lighter(.12f));
    }

    void Arm(Paper paper)
    {
        using var arm = Tube("520,560,86 560,592,84 600,600,74 634,594,66", true);
        paper.Lay(arm, skin.Darker(.04f), skin.Darker(.16f), .9f, 1.7f);
    }

    void Mask(Paper paper)
    {
        using var mask = Closed("^689,506 716,500 ^742,514 772,512 ^803,528 798,580 776,622 742,648 ^722,648 694,620 674,574 674,540");
        paper.Cut(mask, new Sheet(Hex("f8f0e6"), Hex("e6dace")) { Height = 1.2f, EdgeWidth = 1.8f }, () =>
        {
            // The shaded half runs past the mask's outline and relies on Cut to hold it in.
            using var half = Polygon(new(660, 490), new(744, 490), new(724, 660), new(660, 660));
            paper.Flat(half, Hex("7a5a6c").Fade(.16f));
            using var cheek = Oval(768, 592, 11, 9);
            paper.Lay(cheek, Hex("e08a7c"), .2f, 1);
        });
        Lines(paper, gold, 5, "698,527 714,520 731,533", "752,543 768,534 786,545");
        foreach (var shape in new[] { "^694,551 710,540 ^722,556 708,551", "^750,562 765,550 ^779,567 764,561" })
        {
            using var eye = Closed(shape);
            paper.Fill(eye, Hex("43203a"), Hex("43203a"));
        }
        using var mouth = Closed("^694,602 728,608 ^758,598 746,624 722,628 704,618");
        paper.Fill(mouth, Hex("43203a"), Hex("43203a"));
    }

    void Claws(Paper paper)
    {
        Cord(paper, "608,558 620,588 614,624", 17);
        using var hand = Closed("624,560 660,552 676,580 668,620 630,622 614,592");
        paper.Lay(hand, skin, skin.Darker(.06f), .8f, 1.6f);
        foreach (var (y, tip) in new[] { (566f, 560f), (590, 592), (612, 622) })
        {
            // The fingertip is halfway between the finger's own height and that of its claw: 566
            // and 560 give 563. The claw is painted afterwards and overlaps that end.
            using var finger = Tube([(676, y, 25), (696, y, 25), (708, (y + tip) / 2, 20)], true);
            paper.Lay(finger, skin.Lighter(.04f), .7f, 1.4f);
            using var claw = Closed(PathPoint.Corner(732, tip + 1), (716, tip - 8), (702, tip - 3), (704, tip + 6), (718, tip + 8));
            paper.Lay(claw, Hex("f4ece0"), .5f, 1.2f);
        }
    }

    void Beard(Paper paper)
    {
        // Painted with the ruffs on the head's bone, so the tufts don't move with the jaw, which
        // is added later and lies over them.
        Torn(paper, 826, 452, 28, 58, 92, gold.Lighter(.04f));
        Torn(paper, 858, 446, 27, 48, 74, bright.Lighter(.1f));
        Torn(paper, 890, 424, 27, 56, 56, wine);
    }

    void Mouth(Paper paper)
    {
        using var mouth = Closed("640,350 690,330 760,312 860,312 ^900,330 ^880,400 800,420 720,410 660,390");
        paper.Cut(mouth, new Sheet(Hex("43223c"), Hex("351a30")) { Height = 0, EdgeWidth = 0 }, () =>
        {
            // Ovals from large to small share one centre, so each leaves a ring of the previous
            // one and the glow brightens inwards.
            foreach (var (r, colour) in new[] { (112f, wine.Darker(.2f)), (78, gold), (56, light), (34, Hex("fff2c8")) })
            {
                using var glow = Oval(666, 356, r, r * .74f);
                paper.Lay(glow, colour, .6f, 1.4f);
            }
        });
    }

    void Jaw(Paper paper)
    {
        var rose = ByForm("e4736a", "b58ad8");
        using var tongue = Closed("682,378 720,372 770,366 826,352 872,354 900,360 ^949,343 922,372 890,382 850,378 812,390 760,404 " +
            "706,400");
        paper.Lay(tongue, rose.Lighter(.04f), rose.Darker(.05f), .8f, 1.6f);
        using var jaw = Closed("^612,352 622,384 660,424 720,452 790,467 850,460 902,432 916,400 ^904,379 860,402 800,415 740,410 " +
            "690,390 ^642,356");
        paper.Cut(jaw, new Sheet(skin.Darker(.16f), skin.Darker(.24f)) { Height = 1.2f, EdgeWidth = 1.8f }, () =>
        {
            using var lip = Closed("^622,362 650,392 700,420 770,438 840,430 ^902,398 ^902,416 860,448 790,456 720,440 660,412 632,388");
            paper.Lay(lip, skin, skin.Darker(.06f), .8f, 1.6f);
        });
        // The negative height turns the teeth upwards; they are painted after the jaw and stand in
        // front of it.
        foreach (var (x, y, h) in new[] { (764f, 413f, 30f), (803, 414, 30), (842, 406, 32), (875, 394, 30) }) Tooth(paper, x, y, 11, -h);
    }

    static void Tooth(Paper paper, float x, float y, float half, float height)
    {
        // The tip is at y + height. As y grows downwards, a positive height makes an upper tooth
        // and a negative one a lower tooth.
        using var tooth = Polygon(new(x - half, y), new(x + half, y), new(x, y + height));
        paper.Lay(tooth, Hex("fbf5ec"), Hex("e6dcd0"), .5f, 1.2f);
    }

    void Skull(Paper paper)
    {
        // Teeth and spikes go before the skull, whose outline then covers their bases.
        foreach (var (x, h, half) in new[] { (759f, 24f, 7f), (796, 36, 12), (834, 32, 11), (870, 24, 9), (905, 16, 5) })
            Tooth(paper, x, 314, half, h);
        foreach (var (x, h) in new[] { (798f, 30f), (822, 26), (846, 22), (872, 17) })
        {
            using var spike = Polygon(new(x - 13, 212), new(x - 2, 210 - h), new(x + 14, 212));
            paper.Lay(spike, pale, .5f, 1.3f);
        }
        using var skull = Closed("584,262 592,220 622,180 664,157 704,155 760,180 806,204 870,208 908,196 938,218 951,256 942,292 " +
            "914,314 864,319 781,318 748,331 714,354 ^682,374 642,354 603,320");
        paper.Cut(skull, new Sheet(skin.Darker(.18f), skin.Darker(.26f)) { Height = 1.5f, EdgeWidth = 2 }, () =>
        {
            // Three outlines, each inside the one before, with tones of .3, .62 and 1, build the
            // face up in steps from dark to light.
            Inner(paper, "600,262 606,226 634,190 670,170 706,168 762,196 808,216 872,219 910,210 930,230 938,256 930,284 908,302 " +
                "860,307 778,306 740,318 708,340 ^682,358 646,338 616,308", .3f);
            Inner(paper, "614,262 620,232 644,202 676,182 708,180 764,210 810,228 872,230 908,224 920,240 926,258 918,276 900,290 " +
                "856,295 774,294 734,306 704,326 ^682,342 652,324 628,298", .62f);
            Inner(paper, "630,262 634,238 656,212 682,196 710,194 766,224 812,241 872,242 900,238 ^912,250 896,264 860,270 776,276 " +
                "730,290 700,310 ^680,324 658,308 640,288", 1);
        });
        using var ridge = Closed("876,214 892,198 914,196 932,208 ^941,226 924,216 906,212 890,216 ^876,224");
        paper.Lay(ridge, skin.Lighter(.2f), .7f, 1.5f);
        using var nostril = Oval(0, 0, 15, 10).Placed(911, 236, 1, -12);
        paper.Fill(nostril, wine.Darker(.5f), wine.Darker(.5f));
        foreach (var (x, y) in new[] { (828f, 264f), (811, 278), (836, 288), (863, 286) }) Ball(paper, x, y, 5.4f, pale);
        foreach (var (x, y, r) in new[] { (631f, 239f, 10f), (641, 278, 15), (674, 317, 11) })
        {
            using var spark = Spark(x, y, r);
            paper.Lay(spark, pale, .4f, 1.2f);
        }
        Eye(paper, 734, 249, 40, skin, Hex("ecc046"), new(.27f, 16, .2f, .02f));
    }

    void Inner(Paper paper, string outline, float tone)
    {
        using var sheet = Closed(outline);
        // Tone blends from the skull's own dark skin towards a lighter one, so a low value keeps a
        // layer close to the ground it lies on.
        var colour = skin.Darker(.18f).Mix(skin.Lighter(.08f), tone);
        paper.Lay(sheet, colour.Lighter(.03f), colour.Darker(.05f), .7f, 1.7f);
    }

    void Brow(Paper paper)
    {
        using var brow = Closed("676,186 690,168 722,160 758,170 790,196 ^811,234 780,216 740,202 700,196");
        paper.Lay(brow, pale.Lighter(.04f), gold.Lighter(.04f), 1, 1.7f);
        // The horn narrows from 34 at the brow to 13 at its end, where two balls cover the tip.
        Folded(paper, pale.Darker(.04f), true, (676, 198, 34), (640, 158, 33), (588, 126, 30), (532, 114, 25), (480, 122, 19), (440, 138, 13));
        Ball(paper, 402, 149, 11, gold);
        Ball(paper, 422, 141, 22, pale);
        foreach (var line in new[] { "535,99,7 526,116,10 535,133,7", "594,114,7 583,134,10 596,157,7" })
        {
            using var band = Tube(line, true);
            paper.Lay(band, gold.Lighter(.02f), .6f, 1.3f);
        }
        // Comes last to wrap the root of the horn and hide where it leaves the brow.
        Cord(paper, "638,156 648,186 684,204", 13);
    }
}
