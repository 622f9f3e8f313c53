/*
 * Builds one paper-cut enemy in the 1000 × 1000 frame that Monster defines. The constructor
 * settles the colours, then the bones, then the parts, and it paints nothing itself: each part
 * holds a delegate that runs when Whole or MonsterRig.Make draws it. Parts are painted in the
 * order of their Add calls, so that order decides what covers what. The drawing methods only read
 * the colour fields and paint on the Paper they receive, nearly all of them in frame coordinates.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Monsters.Features;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Monsters;

/// <summary>マル男爵, an ink blot who thinks he is a full stop. The strong form is black and wears a hat.</summary>
sealed class InkDrop : Monster
{
    /// <summary>
    /// The first three depend on the form and are set in the constructor; gold and glove are the
    /// same in both forms.
    /// </summary>
    readonly SKColor ink, light, shoe, gold = Hex("dca65a"), glove = Hex("e8dad2");

    public InkDrop(bool strong) : base(strong)
    {
        ink = ByForm("363a79", "2a2338");
        light = ByForm("7ea4d8", "8a6fa4");
        shoe = ByForm("454a90", "7a3048");
        // The pivot lies just below the outline drawn by Body, whose lowest point is y 874, so the
        // body sways from its foot and not from its middle.
        Bone("body", "root", 470, 900, new(470, 300, 3.4f, .2f, 0, 7));
        Bone("head", "body", 440, 196, new(260, 92, 2.1f, .2f, 0, 17));
        Bone("S", "body", 190, 640);
        Bone("W", "body", 755, 695);
        Bone("L1", "root", 380, 880);
        Bone("L2", "root", 575, 870);
        // Painted first, smaller and darker, and standing at y 936 instead of 950, so this foot
        // reads as the farther one.
        Add("shoe2", "L2", paper => Shoe(paper, 590, 936, .92f, .12f));
        Add("shoe1", "L1", paper => Shoe(paper, 400, 950, 1, 0));
        // The arm comes before the body, which therefore hides the shoulder end. Its hand is a
        // later part on the same bone S, so it lies in front of the body yet still moves with the
        // arm.
        Add("arm1", "S", paper =>
        {
            using var arm = Tube([(206, 622, 52), (120, 628, 55), (78, 692, 54), (112, 756, 55), (196, 770, 52)], true);
            paper.Lay(arm, ink.Lighter(.05f), ink.Darker(.08f), .8f, 1.8f);
        });
        // Must stay between the body's bone setup and arm2 in paint order: arm2 ends with Fist,
        // which has to close over the shaft. Both hang on bone W, so the quill stays in the grip
        // when the arm turns.
        Add("quill", "W", Quill);
        Add("arm2", "W", paper =>
        {
            using var arm = Tube([(716, 690, 60), (772, 716, 60), (818, 702, 56), (842, 664, 48)], true);
            paper.Lay(arm, ink.Lighter(.04f), ink.Darker(.1f), .8f, 1.8f);
            Fist(paper);
        });
        // The strip follows the head bone at y 66 and the body bone from y 186 down, so the
        // bending happens between those two heights, in the curl, while the face area below stays
        // with the body.
        Add("body", "body", Body, Upright(("head", 440, 66), ("body", 440, 186), ("body", 440, 246), ("body", 440, 880)));
        Add("face", "body", Face);
        // Centres and radii repeat those of the two Eye calls in Face; change them together, or
        // the lids will miss the eyes. The part sits after the face, to cover it, and before the
        // monocle, so that the glass stays in front of a shut eye.
        Add(Lids, "body", paper =>
        {
            ShutEye(paper, 450, 530, 66, light.Darker(.12f));
            ShutEye(paper, 624, 520, 59, light.Darker(.12f));
        });
        Add("monocle", "body", Monocle);
        Add("hand", "S", Hand);
        Add("drops", "head", paper =>
        {
            foreach (var (x, y, r, turn) in new[] { (182f, 166f, 20f, 30f), (134, 234, 12, 24), (564, 122, 17, -34) })
            {
                // The outline is drawn around the origin in units of r, then scaled, turned and
                // moved. For r = 20 the tip lies 30 above the centre and the bottom 20.4 below it,
                // before the turn.
                using var drop = Closed(PathPoint.Corner(0, -1.5f), (.66f, -.3f), (.78f, .46f), (0, 1.02f), (-.78f, .46f), (-.66f, -.3f)).Placed(x, y, r, turn);
                paper.Lay(drop, light.Darker(.24f), .6f, 1.4f);
            }
        });
        // Added last, so the hat covers the curl and the drops near it. It shares the head bone
        // with them.
        if (strong) Add("hat", "head", Hat);
    }

    /// <summary>
    /// Outlines are relative to a point on the ground: y 0 is the underside of the sole and the toe
    /// points right. With s = 1 and y = 950, as for shoe1, the sole rests exactly on Monster.Floor.
    /// </summary>
    void Shoe(Paper paper, float x, float y, float s, float shade)
    {
        var colour = shoe.Darker(shade);
        using var boot = Closed(PathPoint.Corner(-92, -12), (-96, -50), (-76, -94), PathPoint.Corner(-56, -104), PathPoint.Corner(10, -104), (22, -74),
            (60, -64), (88, -40), PathPoint.Corner(88, -12)).Placed(x, y, s);
        paper.Cut(boot, new Sheet(colour.Lighter(.04f), colour.Darker(.1f)) { Height = .8f }, () =>
        {
            // Reaches x 110 although the boot ends at 88; being drawn inside the Cut, it is
            // trimmed to the boot's front edge.
            using var toe = Closed(PathPoint.Corner(34, -4), (24, -40), PathPoint.Corner(26, -76), PathPoint.Corner(110, -80),
                PathPoint.Corner(110, 0)).Placed(x, y, s);
            paper.Lay(toe, colour.Lighter(.14f), .5f, 1.4f);
        });
        using var buckle = Box(-27, -80, 40, 36, 6).Placed(x, y, s);
        paper.Lay(buckle, gold.Lighter(.06f), .6f, 1.4f);
        using var hole = Box(-16, -69, 18, 14, 2).Placed(x, y, s);
        paper.Lay(hole, colour.Darker(.4f), 0, 0);
        using var sole = Box(-95, -14, 190, 14, 4).Placed(x, y, s);
        paper.Lay(sole, Hex("b9783a"), Hex("a26830"), .4f, 1.4f);
    }

    void Body(Paper paper)
    {
        using var body = Closed("^238,92 290,68 350,64 420,84 478,140 526,210 580,278 650,342 724,424 770,522 774,640 728,752 640,836 " +
            "520,874 400,868 288,812 204,722 158,610 160,500 206,402 290,318 362,262 390,196 356,146 300,128");
        // Everything in this callback is confined to the body's outline, so the inner shapes may
        // overshoot it.
        paper.Cut(body, new Sheet(ink.Lighter(.08f), ink.Darker(.04f)) { Height = .6f, EdgeWidth = 2 }, () =>
        {
            // The four layers shrink towards the middle while their tone rises: .2, .42, .64, 1.
            // They must go from largest to smallest, since a larger one painted later would hide
            // those inside it.
            Layer(paper, "^306,90 372,86 436,114 494,188 552,266 632,344 700,428 742,540 734,668 676,770 560,836 420,830 304,768 " +
                "226,670 186,560 206,450 280,358 374,286 420,236 428,184 396,126", .2f);
            using var shine = Tube("284,98,5 350,98,9 400,116,13 444,162,4", true);
            paper.Lay(shine, light.Lighter(.34f), .3f, 1);
            Layer(paper, "^460,168 488,250 600,340 676,420 718,520 716,640 660,744 560,806 430,800 320,744 246,648 212,560 236,458 " +
                "310,366 400,290 446,230", .42f);
            Layer(paper, "^480,240 520,300 610,368 676,446 704,540 698,650 640,740 540,786 430,780 330,718 270,630 250,548 276,462 " +
                "350,376 430,310", .64f);
            Layer(paper, "^493,285 540,340 620,400 676,480 688,580 664,680 590,750 490,770 400,742 330,680 290,590 296,500 350,410 " +
                "430,340", 1);
            // Runs from x 140 to 800 and down to y 920, beyond the body on both sides and below,
            // so that only its wavy top edge shows. The darker sheet after it starts lower and
            // leaves a band of this one visible.
            using var wave = Closed("^140,720 182,706 232,704 300,726 380,764 480,780 580,760 660,722 724,704 ^800,716 ^800,920 ^140,920");
            paper.Lay(wave, ink.Lighter(.03f), ink.Darker(.06f), .8f, 1.8f);
            using var deep = Closed("^140,780 220,790 310,800 380,822 456,826 540,806 610,780 690,774 ^800,790 ^800,920 ^140,920");
            paper.Lay(deep, ink.Darker(.2f), ink.Darker(.3f), .8f, 1.6f);
            foreach (var (x, y, r) in new[] { (236f, 574f, 20f), (260, 494, 10), (214, 638, 12) })
            {
                using var bubble = Disc(x, y, r);
                paper.Lay(bubble, light.Lighter(.24f), .5f, 1.3f);
            }
        });
    }

    /// <summary>
    /// The tone sets how far the colour moves from slightly lightened ink towards light; at 1 no
    /// ink is left in the mix. Coordinates are those of the frame, and Body's cut limits the sheet.
    /// </summary>
    void Layer(Paper paper, string outline, float tone)
    {
        using var sheet = Closed(outline);
        var colour = ink.Lighter(.07f).Mix(light, tone);
        paper.Lay(sheet, colour.Lighter(.04f), colour.Darker(.05f), .8f, 1.7f);
    }

    void Face(Paper paper)
    {
        foreach (var (x, y, rx, ry) in new[] { (366f, 638f, 42f, 27f), (704, 624, 28, 26) })
        {
            using var cheek = Oval(x, y, rx, ry);
            paper.Lay(cheek, ByForm("b9708c", "b0607c"), .2f, 1.2f);
        }
        Bow(paper);
        using var mouth = Closed("^465,640 520,662 590,656 ^678,610 676,668 640,708 590,718 530,706 490,684");
        paper.Cut(mouth, new Sheet(Hex("2a1430")) { Height = 0, EdgeWidth = 0 }, () =>
        {
            // The oval spans y 679 to 753 but the mouth ends at 718, so only the upper part of the
            // tongue is seen. The teeth likewise start above the lip and are trimmed by it.
            using var tongue = Oval(586, 716, 60, 37);
            paper.Lay(tongue, Hex("cf5266"), .3f, 1.3f);
            using var a = Polygon(new(500, 644), new(538, 650), new(534, 675), new(503, 668));
            using var b = Polygon(new(544, 650), new(583, 650), new(580, 676), new(546, 676));
            paper.Lay(a, Hex("f6ece0"), .4f, 0);
            paper.Lay(b, Hex("f6ece0"), .4f, 0);
        });
        Lines(paper, ink, 7, "447,624 454,636 468,640", "668,612 680,606 684,592");
        // The position and radius of each eye are repeated in the lids part. The brows follow the
        // eyes because they overlap their upper edges.
        Eye(paper, 450, 530, 66, light.Darker(.14f), Hex("dda848"), new(.32f, 6, .3f, .06f));
        Eye(paper, 624, 520, 59, light.Darker(.14f), Hex("dda848"), new(.29f, -4, .28f, .06f));
        using var left = Tube("370,452,8 396,416,24 440,400,27 486,410,20 516,428,6", true);
        paper.Lay(left, ink.Darker(.1f), .8f, 1.4f);
        using var right = Tube("564,400,7 596,366,22 636,354,26 676,372,18 704,402,5", true);
        paper.Lay(right, ink.Darker(.1f), .8f, 1.4f);
    }

    void Bow(Paper paper)
    {
        var red = ByForm("a83240", "c99a3c");
        // The side multiplies each x offset, which mirrors one outline around x 444: the corner at
        // 96 lands on 348 for -1 and on 540 for 1.
        foreach (var side in new[] { -1, 1 })
        {
            using var wing = Closed(PathPoint.Corner(side * 14, -10), (side * 52, -42), (side * 74, -42), PathPoint.Corner(side * 96, -32),
                (side * 84, 2), PathPoint.Corner(side * 98, 42), (side * 56, 30), PathPoint.Corner(side * 14, 12)).Placed(444, 769);
            paper.Cut(wing, red, .8f, () =>
            {
                foreach (var (y, slope) in new[] { (-16f, -4f), (12, 8) })
                {
                    // A wedge that starts narrow near the knot and widens outwards. For (-16, -4)
                    // the point is at y 761 and the wide end runs from 741 to 763; for (12, 8) it
                    // is 775, and 781 to 803. These are frame coordinates, unlike the wing's,
                    // which Placed moves.
                    using var fold = Polygon(new(444 + side * 22, 769 + y * .5f), new(444 + side * 72, 769 + y + slope - 8),
                        new(444 + side * 72, 769 + y + slope + 14));
                    paper.Flat(fold, red.Darker(.5f).Fade(.6f));
                }
            });
        }
        // Painted after both wings, to cover the gap of 28 between their inner ends.
        using var medal = Star(444, 770, 41, 35, 20);
        paper.Lay(medal, gold, .9f, 1.6f);
        using var disc = Disc(444, 770, 29);
        paper.Lay(disc, gold.Darker(.08f), .4f, 1.4f);
        using var star = Star(444, 771, 19, 9, 5);
        paper.Lay(star, Hex("f6ead0"), .4f, 1.2f);
    }

    void Monocle(Paper paper)
    {
        using var chain = Open("696,562 740,610 756,670 730,726 660,762 600,768 550,766");
        // Round caps add half the stroke width to each end of a dash, so a dash of 6 becomes 11
        // long and the gap of 7 shrinks to 2, which looks like beads on a chain.
        using (var dots = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5,
            StrokeCap = SKStrokeCap.Round, Color = gold.Lighter(.1f), PathEffect = SKPathEffect.CreateDash([6, 7], 0)
        })
            paper.Canvas.DrawPath(chain, dots);
        using var eye = Disc(538, 766, 12).Without(Disc(538, 766, 5.5f));
        paper.Lay(eye, gold.Lighter(.06f), .5f, 1.2f);
        // Shares its centre with the right eye. Its radius of 70 is one more than the hole in the
        // ring, so the ring, painted last, covers the edge of the glass and the upper end of the
        // chain.
        using var glass = Disc(624, 520, 70);
        paper.Cut(glass, new Sheet(Hex("ffffff").Fade(.05f), Hex("ffffff").Fade(.02f)) { Height = 0, Grain = 0, EdgeWidth = 0 }, () =>
        {
            using var shine = Polygon(new(604, 440), new(636, 440), new(568, 580), new(536, 580));
            paper.Flat(shine, Hex("ffffff").Fade(.16f));
        });
        using var ring = Disc(624, 520, 84).Without(Disc(624, 520, 69));
        paper.Lay(ring, gold.Lighter(.12f), gold.Darker(.04f), 1, 1.6f);
    }

    void Hand(Paper paper)
    {
        using var hand = Closed("186,728 214,712 252,712 278,732 282,760 262,786 226,792 190,786");
        paper.Lay(hand, glove.Lighter(.06f), glove.Darker(.07f), .9f, 1.7f);
        Lines(paper, Hex("a08a88"), 2.4f, "238,746 272,747", "238,762 272,763");
        using var cuff = Tube("188,721,13 179,752,16 188,787,13", true);
        paper.Lay(cuff, gold, .7f, 1.4f);
    }

    /// <summary>
    /// Called from the arm2 delegate, so it belongs to that part and cannot move apart from the
    /// arm. The cuff comes last and hides the joint.
    /// </summary>
    void Fist(Paper paper)
    {
        using var hand = Closed("818,620 850,604 884,620 890,654 872,686 838,692 812,670 808,640");
        paper.Lay(hand, glove.Lighter(.06f), glove.Darker(.07f), .9f, 1.7f);
        Lines(paper, Hex("a08a88"), 2.4f, "851,629 883,632", "850,646 884,648", "850,663 882,666");
        using var cuff = Tube("805,650,11 818,676,15 842,692,11", true);
        paper.Lay(cuff, gold, .7f, 1.4f);
    }

    void Quill(Paper paper)
    {
        using var feather = Closed("^872,117 908,190 940,300 946,410 930,510 890,580 ^845,612 804,540 784,430 786,330 814,220");
        paper.Cut(feather, new Sheet(Hex("ded2c2")) { Height = 1, EdgeWidth = 1.8f }, () =>
        {
            // The outer ends of the barbs lie 66 higher than the inner ones, so the rows must
            // continue below the feather's tip at y 612: the last starts at 675 on the shaft and
            // at 609 outside. Each row is 27.6 high for a step of 27, and the overlap closes the
            // seams.
            for (var i = 0; i < 22; i++)
            {
                // The tint is full at the top and fades down the feather: 1 for i = 0 after
                // clamping, about .57 for i = 3, .07 for i = 6 and 0 from i = 7 on.
                float y = 108 + i * 27, blue = Math.Clamp((6.4f - i) / 6, 0, 1);
                var even = (i % 2 == 0 ? Hex("d8c8b6") : Hex("ece2d4")).Mix(ByForm("6f86bc", "9a4a60"), blue);
                // Follows the leaning axis of the feather, from x 872 at y 117 to about 845 at y
                // 612, the two end points of the outline.
                var x = 872 - (y - 117) * .054f;
                using var left = Polygon(new(x, y), new(x, y + 27.6f), new(x - 110, y + 27.6f - 66), new(x - 110, y - 66));
                using var right = Polygon(new(x, y), new(x, y + 27.6f), new(x + 110, y + 27.6f - 66), new(x + 110, y - 66));
                paper.Fill(left, even.Darker(.14f), even.Darker(.17f));
                paper.Fill(right, even, even.Darker(.04f));
                paper.Line(left, Hex("fff8ec").Fade(.28f), 1);
                paper.Line(right, Hex("fff8ec").Fade(.28f), 1);
            }
        });
        using var shaft = Tube("869,146,4 858,340,9 843,600,14 832,740,14 820,862,14");
        paper.Lay(shaft, Hex("efe0cc"), Hex("d8c6bc"), .6f, 1.3f);
        using var nib = Closed(PathPoint.Corner(804, 856), PathPoint.Corner(832, 860), (828, 892), PathPoint.Corner(809, 949), (800, 892));
        paper.Lay(nib, Hex("c08038"), Hex("a4682c"), .7f, 1.5f);
        using var hole = Disc(814, 895, 4.4f);
        paper.Flat(hole, Hex("3a2018"));
        Lines(paper, Hex("3a2018"), 2, "814,898 810,940");
    }

    void Hat(Paper paper)
    {
        var felt = Hex("7a3048");
        // The hat is drawn upright and tilted by the canvas. Restore has to follow, because Whole
        // goes on to use the same canvas for its shading.
        paper.Canvas.Save();
        paper.Canvas.RotateDegrees(13, 470, 170);
        using var tall = Closed(PathPoint.Corner(392, 146), (386, 90), PathPoint.Corner(380, 20), (450, 8), PathPoint.Corner(522, 20), (514, 90),
            PathPoint.Corner(512, 146));
        paper.Lay(tall, felt.Lighter(.06f), felt.Darker(.2f), 1, 1.8f);
        using var band = Closed(PathPoint.Corner(389, 112), (450, 122), PathPoint.Corner(513, 112), PathPoint.Corner(512, 142), (450, 152),
            PathPoint.Corner(391, 142));
        paper.Lay(band, gold, .5f, 1.4f);
        // Covers the lower edges of both the crown and the band, so it must come after them.
        using var brim = Oval(452, 148, 106, 20);
        paper.Lay(brim, felt, 1, 1.8f);
        paper.Canvas.Restore();
    }
}
