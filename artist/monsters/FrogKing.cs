/*
 * Builds the frog king as a set of named drawings attached to bones. The constructor picks the
 * colours for the form, declares the bones from parent to child, and adds the parts from back to
 * front, ending with the feet and the fly. The drawing methods change no fields; they read the
 * colours and paint at fixed coordinates in one common picture space. Parts that must meet, such
 * as the eyes and their lids or the staff and the fingers, therefore agree only through matching
 * numbers. The form alters the colours, and Collar adds the medal for the strong one.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Monsters.Features;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Monsters;

/// <summary>モドラーヌ三世, a frog who doesn't want to be a prince again. The strong form wears a medal.</summary>
sealed class FrogKing : Monster
{
    /// <summary>
    /// The first six depend on the form and are set in the constructor, because a field initializer
    /// can't call an instance method such as ByForm. Gold, ermine and ink are the same in both
    /// forms.
    /// </summary>
    readonly SKColor dark, green, bright, cape, belly, gold = Hex("dfae62"), ermine = Hex("ece0da"), ink = Hex("35242f");

    public FrogKing(bool strong) : base(strong)
    {
        // The colours are set before the first Add, so a drawing finds them ready whenever it is
        // run.
        dark = ByForm("3f7750", "43407e");
        green = ByForm("64a058", "7468b4");
        bright = ByForm("a6cb78", "b5a3dc");
        cape = ByForm("7f3040", "2c6a68");
        belly = ByForm("f0e3b4", "f4dfe8");
        // A bone names its parent, and a parent declared here comes before its children. W sits in
        // the middle of the right fist, S at the left shoulder. Cape, feet and fly hang from the
        // root instead of the body.
        Bone("body", "root", 500, 930);
        Bone("W", "body", 860, 770);
        Bone("S", "body", 240, 620);
        Bone("head", "body", 520, 540);
        Bone("crown", "head", 550, 250, new(550, 80, 2.6f, .25f, .1f, 9));
        Bone("fly", "root", 928, 338);
        Add("cape", "root", Cape);
        Add("body", "body", Body);
        // This arm belongs to the body while its fingers belong to W, so its end near (860, 790)
        // has to stay beside W at (860, 770) for the hand to look attached.
        Add("arm2", "body", paper =>
        {
            using var arm = Closed("740,650 790,640 836,680 862,730 860,790 820,800 790,750 760,700");
            paper.Lay(arm, green.Mix(dark, .5f), .9f, 1.7f);
        });
        Add("arm1", "S", Arm);
        Add("collar", "body", Collar);
        Add("head", "head", Head);
        Add(Lids, "head", paper =>
        {
            // Centres and radii repeat those of the two Eye calls in Head and must change with
            // them, or the shut lids would miss the eyes.
            ShutEye(paper, 409, 317, 72, green);
            ShutEye(paper, 687, 313, 66, green);
        });
        Add("crown", "crown", Crown);
        Add("sceptre", "W", Sceptre);
        // Added after the sceptre, on the same bone, so the fingers close over the staff and move
        // with it.
        Add("fingers", "W", paper =>
        {
            // Painted from the lowest up. The spacing of 27 or 28 is less than the width of 30 to
            // 33, so each finger overlaps the one below.
            foreach (var y in new[] { 798f, 771, 743 })
            {
                using var finger = Tube([(820, y + 3, 30), (848, y - 2, 33), (877, y + 3, 30)], true);
                paper.Lay(finger, green.Lighter(.02f), .8f, 1.6f);
            }
        });
        Add("feet", "root", paper =>
        {
            // The second foot is the same drawing moved 406 to the right: it spans 590 to 834
            // where the first spans 184 to 428.
            Foot(paper, 0);
            Foot(paper, 406);
        });
        Add("fly", "fly", Fly);
    }

    void Cape(Paper paper)
    {
        using var cloth = Closed("^236,460 190,540 150,610 100,730 60,840 ^36,920 ^964,920 930,820 880,680 840,580 ^790,470");
        paper.Cut(cloth, new Sheet(cape, cape.Darker(.24f)) { Height = 1, EdgeWidth = 1.6f }, () =>
        {
            // The folds fan out: their tips lie 10 apart, above the cloth's top edge, and their
            // feet 32 apart, from -40 to 1016, so they reach past both corners of the cloth.
            for (var i = 0; i < 34; i++)
            {
                float x = -40 + i * 32;
                using var fold = Polygon(new(330 + i * 10, 380), new(x, 940), new(x + 17, 940));
                paper.Fill(fold, cape.Darker(.3f), cape.Darker(.42f));
                paper.Rim(fold, cape.Lighter(.22f).Fade(.7f), 1.1f);
            }
        });
        // Only the two ends get a fur hem; the gap from 230 to 770 lies behind the thighs, body
        // and feet.
        foreach (var (x, w) in new[] { (10f, 220f), (770, 220) })
        {
            using var hem = Box(x, 903, w, 44, 22);
            paper.Lay(hem, ermine.Lighter(.05f), ermine.Darker(.06f), .9f, 1.6f);
        }
        foreach (var x in new[] { 67f, 118, 169, 882, 933 }) Tail(paper, x, 924, 0);
    }

    void Tail(Paper paper, float x, float y, float turn)
    {
        // Drawn around the origin, so the turn happens about the tail's own middle before it is
        // moved to (x, y). The corner at 12 between the two at 18 makes the notch in the tip.
        using var tail = Closed(PathPoint.Corner(0, -19), (8, -4), (10, 8), PathPoint.Corner(5, 18), PathPoint.Corner(0, 12), PathPoint.Corner(-5, 18),
            (-10, 8), (-8, -4)).Placed(x, y, .95f, turn);
        paper.Lay(tail, ink, .2f, 1);
    }

    void Body(Paper paper)
    {
        // One outline serves both thighs: the flipped copy turns x into 1004 - x, so the outer
        // edge at 136 lands at 868. They come before the body, which hides their inner sides.
        foreach (var (x, flip) in new[] { (0f, false), (1004, true) })
        {
            using var thigh = Closed("200,690 162,720 136,780 138,850 170,910 ^240,940 ^300,900 ^260,720").Placed(x, 0, 1, 0, flip);
            paper.Lay(thigh, dark.Darker(.34f), dark.Darker(.44f), .9f, 1.6f);
        }
        using var body = Closed("210,500 176,600 168,680 184,780 226,860 300,930 ^420,942 ^640,942 740,920 806,860 846,780 862,700 " +
            "852,600 820,500");
        paper.Cut(body, new Sheet(dark.Lighter(.04f), dark.Darker(.1f)) { Height = 1 }, () =>
        {
            // Each sheet lies 22 further in and closer to green, which rounds the body. Unlike
            // Stacked, the sheets aren't shifted, so the rims stay even all round.
            foreach (var (inset, tone) in new[] { (22f, .35f), (44, .66f), (66, .95f) })
            {
                using var smaller = body.Grown(-inset);
                var colour = dark.Mix(green.Lighter(.04f), tone);
                paper.Lay(smaller, colour.Lighter(.03f), colour.Darker(.05f), .8f, 1.6f);
            }
        });
        using var rim = Closed("^330,640 302,700 294,760 308,830 350,890 ^430,917 ^640,917 690,890 730,830 747,760 740,700 ^712,640");
        paper.Lay(rim, belly.Darker(.05f), .8f, 1.6f);
        using var scales = Closed("^338,640 314,700 306,760 320,824 360,878 ^432,904 ^636,904 682,878 718,824 735,760 728,700 ^704,640");
        paper.Cut(scales, new Sheet(belly.Darker(.16f)) { Height = 0, EdgeWidth = 0 }, () =>
        {
            // Rows go from the bottom up, because each scale hangs 41 down, to the y of the next
            // row, and must cover the 14 by which that row's scales stick up. Odd rows move by
            // half a scale.
            for (var row = 6; row >= 0; row--)
                for (var i = 0; i < 9; i++)
                {
                    float x = 258 + i * 61.5f + (row % 2) * 30.7f, y = 648 + row * 41;
                    using var scale = Closed(PathPoint.Corner(x, y - 14), PathPoint.Corner(x + 61, y - 14), (x + 60, y + 22), (x + 31, y + 41),
                        (x + 1, y + 22));
                    // A fixed pattern instead of chance, so the scales look the same at every
                    // drawing. The remainder 0 to 4 gives .05 to .15: for i = 2 and row = 1, 17 %
                    // 5 = 2 gives .1. Neighbours in a row always differ.
                    var colour = belly.Darker(.05f + (i * 7 + row * 3) % 5 * .025f);
                    paper.Lay(scale, colour.Lighter(.03f), colour.Darker(.06f), .5f, 1.4f);
                }
        });
    }

    void Arm(Paper paper)
    {
        using var arm = Closed("206,580 186,660 184,720 212,786 268,828 326,841 400,818 ^412,780 372,767 326,777 284,756 268,716 " +
            "^292,664 ^262,590");
        paper.Lay(arm, green.Mix(dark, .28f), green.Mix(dark, .6f), 1.1f, 1.8f);
        foreach (var (x, y) in new[] { (240f, 702f), (266, 750), (321, 785) }) Spot(paper, x, y, 8.5f, dark.Lighter(.04f));
        // Each triple is x, y and width. The fingers start inside the palm and are painted after
        // the arm, so their roots lie on top of it.
        foreach (var line in new[] { "392,778,28 430,754,30 461,740,30", "392,786,28 436,778,26 480,778,30", "388,794,28 428,804,26 464,820,32" })
        {
            using var finger = Tube(line, true);
            paper.Lay(finger, green.Lighter(.08f), .7f, 1.5f);
        }
    }

    static void Spot(Paper paper, float x, float y, float r, SKColor colour)
    {
        using var spot = Disc(x, y, r);
        paper.Lay(spot, colour, .4f, 1.3f);
    }

    void Collar(Paper paper)
    {
        using var fur = Closed("172,566 182,540 206,533 262,552 ^340,580 ^740,580 820,540 ^856,516 852,566 800,628 716,680 610,707 " +
            "516,711 400,699 288,667 190,596");
        paper.Lay(fur, ermine.Lighter(.04f), ermine.Darker(.08f), 1.3f, 1.9f);
        // The turns go from positive at the left through 0 in the middle to negative at the right,
        // so the tails follow the curve of the collar.
        foreach (var (x, y, turn) in new[] { (248f, 594f, 24f), (319, 638, 16), (392, 642, 10), (462, 673, 0), (598, 669, 0),
            (669, 638, -10), (737, 629, -14), (792, 578, -34) }) Tail(paper, x, y, turn);
        // All that follows is the medal, so anything meant for both forms has to be drawn before
        // this line.
        if (!Strong) return;
        // The side mirrors the ribbon about x = 530. Its outer tip is about 60 from the centre of
        // the star, whose points reach 50, so the ends still show below it.
        foreach (var side in new[] { -1, 1 })
        {
            using var ribbon = Polygon(new(530, 690), new(530 + side * 34, 700), new(530 + side * 30, 768), new(530 + side * 16, 752), new(530, 766));
            paper.Lay(ribbon, Hex("b8434c"), .8f, 1.4f);
        }
        using var order = Star(530, 716, 50, 30, 8);
        paper.Lay(order, gold.Lighter(.08f), 1.1f, 1.7f);
        using var heart = Disc(530, 716, 22);
        paper.Lay(heart, Hex("3f8c7c"), .5f, 1.4f);
    }

    void Head(Paper paper)
    {
        using var head = Closed("216,446 220,410 246,364 304,316 324,246 368,196 414,182 460,196 500,226 600,226 640,188 684,176 " +
            "734,192 766,236 774,290 800,336 830,400 840,456 832,520 760,580 640,618 512,627 376,614 282,580 232,520");
        paper.Cut(head, new Sheet(dark.Lighter(.05f), dark) { Height = 1.4f, EdgeWidth = 2 }, () =>
        {
            // The two inner sheets follow the head's outline further in each time, mixing .34 and
            // then .62 of bright into dark.
            Inner(paper, "240,446 246,410 274,372 330,326 344,256 380,212 418,200 460,212 500,244 600,242 640,206 684,194 724,208 " +
                "750,244 756,296 782,342 808,400 816,456 806,516 740,566 640,598 512,606 384,594 296,560 250,508", .34f);
            Inner(paper, "264,446 270,414 296,380 346,338 360,270 392,226 424,216 462,230 500,262 600,260 642,222 684,212 716,226 " +
                "736,260 744,304 768,350 792,404 800,456 786,508 730,548 640,576 512,584 392,572 312,542 272,498", .62f);
            // The chin reaches down to 660, beyond the head's lowest point at 627, so inside the
            // head only its upper edge shows. The mouth is laid along that edge and therefore
            // comes after it.
            using var chin = Closed("^228,516 300,548 384,574 512,586 640,578 740,552 ^850,500 ^850,660 ^220,660");
            var light = ByForm("cdd186", "e0b8c8");
            paper.Lay(chin, light.Lighter(.05f), light.Darker(.06f), .7f, 1.7f);
            using var mouth = Tube("238,474,8 282,527,19 356,556,20 450,574,19 540,578,19 670,566,20 762,530,18 812,480,6", true);
            paper.Fill(mouth, dark.Darker(.62f), dark.Darker(.62f));
            using var face = Closed("287,440 300,394 348,346 420,320 ^480,270 516,290 556,296 600,288 ^640,262 720,330 780,372 808,420 " +
                "802,480 764,520 670,541 550,550 440,542 344,515 298,480");
            paper.Lay(face, bright.Lighter(.03f), bright.Darker(.08f), .9f, 1.8f);
        });
        foreach (var (x, y) in new[] { (533f, 430f), (587, 430) })
        {
            // The value 560 lies midway between the nostrils at 533 and 587, so they lean in
            // opposite directions.
            using var nostril = Oval(0, 0, 7.5f, 12).Placed(x, y, 1, x < 560 ? 14 : -14);
            paper.Fill(nostril, dark.Darker(.3f), dark.Darker(.3f));
        }
        foreach (var (x, y, r) in new[] { (332f, 403f, 13f), (307, 430, 8), (358, 430, 7), (781, 395, 11), (803, 421, 7) })
            Spot(paper, x, y, r, green.Lighter(.1f));
        foreach (var (x, y, rx, turn) in new[] { (305f, 481f, 37f, 8f), (766, 467, 34, -10) })
        {
            using var cheek = Oval(0, 0, rx, 24).Placed(x, y, 1, turn);
            paper.Lay(cheek, Hex("dd8c74"), .3f, 1.3f);
        }
        // The eyes differ in size and have tilts of opposite sign. LowerLid repeats the centres
        // and radii and has to follow, as it covers the bottom of the ball.
        Eye(paper, 409, 317, 72, green, Hex("e0a850"), new(.36f, 4, .27f, 0, 1.08f));
        Eye(paper, 687, 313, 66, green, Hex("e0a850"), new(.36f, -3, .25f, 0, 1.08f));
        LowerLid(paper, 409, 317, 72, 5);
        LowerLid(paper, 687, 313, 66, -4);
    }

    void Inner(Paper paper, string outline, float tone)
    {
        using var sheet = Closed(outline);
        var colour = dark.Mix(bright, tone);
        paper.Lay(sheet, colour.Lighter(.03f), colour.Darker(.05f), .8f, 1.7f);
    }

    void LowerLid(Paper paper, float x, float y, float r, float turn)
    {
        using var eye = Disc(x, y, r * 1.06f);
        // The box starts .7 r below the centre and is cut to a disc of 1.06 r. For r = 72 that
        // leaves a crescent from about 50 to 76 below the centre. The box is wide enough that its
        // sides never touch the disc.
        using var below = Box(-2 * r, r * .7f, 4 * r, r * 2).Placed(x, y, 1, turn);
        using var lid = eye.Intersect(below);
        paper.Lay(lid, green.Lighter(.03f), green.Darker(.05f), .5f, 1.4f);
    }

    void Crown(Paper paper)
    {
        // The cap comes first, so the gold covers its lower part and the cloth shows only between
        // the points of the crown.
        using var cap = Closed("^488,170 508,130 550,117 592,128 ^622,176 ^600,230 ^500,230");
        paper.Lay(cap, Hex("8c3446"), .5f, 1.5f);
        using var crown = Closed("^440,104 ^489,157 ^519,84 ^556,146 ^605,92 ^620,169 ^680,130 ^651,246 600,260 550,264 500,255 ^447,229");
        paper.Cut(crown, new Sheet(gold.Lighter(.06f), gold.Darker(.04f)) { Height = 1.2f, EdgeWidth = 1.9f }, () =>
        {
            foreach (var (a, b, c, d) in new[] { (466f, 492f, 462f, 486f), (520, 556, 508, 552), (606, 622, 594, 616) })
            {
                // The folds run from y 60 to 280, past the top and bottom of the crown, so their
                // ends don't show on the gold. The band is painted later and covers their lower
                // parts.
                using var fold = Polygon(new(a, 60), new(b, 140), new(d, 280), new(c, 280));
                paper.Flat(fold, gold.Darker(.6f).Fade(.2f));
            }
            using var band = Closed("^430,198 500,220 556,226 610,222 ^670,208 ^670,290 ^430,290");
            paper.Lay(band, gold.Darker(.16f), .5f, 1.5f);
        });
        // The balls sit on the four tips of the crown's outline, 5 to 10 above each. If a tip
        // moves, its ball has to move too.
        foreach (var (x, y, r, colour) in new[] { (440f, 99f, 12f, "f4e4c0"), (519, 74, 14, "cf4a50"), (605, 82, 14, "cf4a50"),
            (679, 120, 12, "f4e4c0") }) Spot(paper, x, y, r, Hex(colour));
        foreach (var (x, y, colour) in new[] { (484f, 230f, "4a7ec0"), (547, 247, "cf4a50"), (613, 241, "4a7ec0") })
        {
            using var gem = Polygon(new(x, y - 13), new(x + 14, y), new(x, y + 13), new(x - 14, y));
            paper.Lay(gem, Hex(colour), .6f, 1.3f);
            // Only the upper left quarter of the gem gets the pale sheen, which makes it look
            // faceted.
            using var shine = Polygon(new(x, y - 13), new(x, y), new(x - 14, y));
            paper.Flat(shine, Hex("ffffff").Fade(.3f));
        }
    }

    void Sceptre(Paper paper)
    {
        using var staff = Polygon(new(852, 536), new(871, 537), new(842, 936), new(824, 934));
        paper.Lay(staff, Hex("c8893e"), Hex("a5682e"), .9f, 1.6f);
        // The x values follow the lean of the staff, whose middle goes from about 861 at the top
        // to 833 at the foot. The f in the first tuple makes the array float; with plain integers
        // w / 2 would turn 17.5 into 17.
        foreach (var (x, y, w) in new[] { (859f, 564f, 35f), (853, 643, 36), (836, 879, 35) })
        {
            using var ring = Box(x - w / 2, y - 8, w, 16, 7);
            paper.Lay(ring, gold.Lighter(.12f), .7f, 1.4f);
        }
        SKColor pink = ByForm("dc9ea4", "8fb4dc"), pale = ByForm("ecc9c6", "c6d8ee"), white = Hex("f4ece4");
        // Listed from back to front: pink petals outside, then pale ones, then the short white
        // ones. The gold disc is painted last and hides the point where they meet.
        foreach (var (angle, length, width, colour) in new[] { (-62f, 102f, 50f, pink), (62, 102, 50, pink), (0, 120, 48, pink),
            (-32, 112, 46, pale), (32, 112, 46, pale), (-28, 76, 40, white), (28, 76, 40, white), (0, 80, 42, white) })
        {
            // An angle of 0 means straight up, hence the 90 subtracted: the petal of length 120
            // ends at (862, 408).
            var tip = Polar(862, 528, length, angle - 90);
            paper.Leaf(862, 528, tip.X, tip.Y, width, colour, .6f);
        }
        Spot(paper, 862, 525, 17, gold.Lighter(.06f));
    }

    void Foot(Paper paper, float x)
    {
        using var foot = Closed(PathPoint.Corner(184 + x, 932), (190 + x, 906), (234 + x, 868), (300 + x, 855), (372 + x, 868),
            (418 + x, 900), PathPoint.Corner(428 + x, 934), (300 + x, 938));
        paper.Lay(foot, green.Mix(dark, .16f), green.Mix(dark, .55f), 1.2f, 1.8f);
        foreach (var (sx, y, r) in new[] { (287f, 883f, 9.5f), (256, 897, 6.5f), (331, 889, 6.5f) })
            Spot(paper, sx + x, y, r, dark.Lighter(.04f));
        // The toes are centred near the foot's lower edge and painted after it, so they cover the
        // edge and stick out a little below.
        foreach (var tx in new[] { 205f, 278, 352, 409 })
        {
            using var toe = Oval(tx + x, 931, 20.5f, 15);
            paper.Lay(toe, bright.Lighter(.02f), .7f, 1.5f);
        }
    }

    void Fly(Paper paper)
    {
        // Both wings start at points inside the body's oval, so the body, painted next, hides
        // their roots.
        paper.Leaf(922, 330, 896, 303, 26, Hex("d8d8dc"), .4f);
        paper.Leaf(934, 330, 964, 306, 26, Hex("d8d8dc"), .4f);
        using var body = Oval(927, 337, 19, 15);
        paper.Lay(body, Hex("4f4a80"), .6f, 1.3f);
        foreach (var x in new[] { 923f, 936 })
        {
            using var eye = Disc(x, 331, 6.6f);
            paper.Flat(eye, Hex("f8f0e4"));
            // Both pupils move 1 to the right instead of mirroring, so the fly looks to one side.
            using var pupil = Disc(x + 1, 331, 3);
            paper.Flat(pupil, ink);
        }
    }
}
