/*
 * Defines the stag as a set of bones and parts, with the palette chosen by form in the
 * constructor. The parts are listed from back to front: far antler and far legs, trunk, near legs,
 * signs, mane, near antler, hanging stars and head. Antler serves both sides by mirroring its
 * coordinates, and Leg and Thigh share Foot for the lower end. The colours are fields that the
 * drawing methods read, so they are set before any part is added.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Monsters.Features;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Monsters;

/// <summary>ヨスガラ, a stag who knits the night. The strong form has a coat of snow and the moon's thread between the antlers.</summary>
sealed class Stag : Monster
{
    readonly SKColor coat, pale, far, stocking, hoof, antler, farAntler, star = Hex("d0923a"), thread = Hex("f2dcb0");
    readonly SKColor[] leaves;

    public Stag(bool strong) : base(strong)
    {
        coat = ByForm("c6a98c", "a3aecb");
        pale = ByForm("f0e5d8", "f2f4fb");
        far = ByForm("87635f", "5f6690");
        stocking = ByForm("2a6350", "35508c");
        hoof = ByForm("dcb070", "c9cede");
        antler = ByForm("dfb673", "c3cfe4");
        farAntler = ByForm("8c6543", "7484ac");
        leaves = strong
            ? [Hex("6f8fd0"), Hex("a9c2e6"), Hex("e6edf8"), Hex("8f86c4")]
            : [Hex("5c9c68"), Hex("b5524e"), Hex("cf9648"), Hex("4a7c58")];
        // Unlike the rooster's, these bones use the same space as the drawing methods, as nothing
        // here is mirrored for the rig.
        Bone("body", "root", 360, 640);
        Bone("tail1", "body", 165, 540);
        Bone("L4", "body", 330, 620);
        Bone("L3", "body", 595, 620);
        Bone("L1", "body", 235, 570);
        Bone("L2", "body", 545, 610);
        Bone("mane", "body", 560, 400, new(520, 720, 1.8f, .22f, .4f, 14));
        Bone("head", "body", 550, 355);
        // Each star gets a bone of its own at the top of its thread, with a second point 110 below
        // it. The part added later under the same name looks for this bone, so both loops must run
        // over the same list.
        foreach (var (name, x, y, _) in hanging) Bone(name, "head", x, y, new(x, y + 110, 1.3f, .12f, 1, 40));

        Add("antler2", "head", paper => Antler(paper, farAntler, true));
        // The two numbers after the outline are the left and right edge of the leg at its lower
        // end, here 256 and 287, and the third is the height there. They have to follow the
        // outline, or the foot comes off the leg.
        Add("leg4", "L4", paper => Leg(paper, "^285,706 ^352,720 329,748 293,768 288,800 ^287,822 ^256,828 249,794 252,750", 256, 287, 822, -.06f, far, .22f));
        Add("leg3", "L3", Raised);
        Add("tail", "tail1", paper =>
        {
            paper.Leaf(160, 548, 142, 600, 30, coat.Mix(Hex("a9a0a8"), .7f), .5f);
            paper.Leaf(166, 536, 101, 593, 46, pale.Mix(Hex("a9a0a8"), .5f), .6f);
        });
        Add("body", "body", Trunk);
        Add("leg2", "L2", paper => Leg(paper, "^484,700 ^572,700 548,744 528,788 ^522,840 ^490,840 487,780", 490, 522, 839, 0, coat.Lighter(.22f), 0));
        Add("leg1", "L1", Thigh);
        // Has to come after the near hind leg, because several of the signs, such as the one at
        // 210, 574, lie on the thigh. They hang on the body's bone and therefore don't turn with
        // the leg.
        Add("signs", "body", Constellation);
        Add("mane", "mane", Mane);
        Add("ear2", "head", paper => paper.Leaf(624, 286, 696, 245, 40, far.Lighter(.1f), .5f));
        Add("antler1", "head", paper => Antler(paper, antler, false));
        foreach (var (name, x, y, length) in hanging)
            Add(name, name, paper =>
            {
                using var line = Open((x, y), (x, y + length));
                paper.Line(line, thread, 2);
                // The spark sits 10 below the end of the thread, at 138 + 122 + 10 = 270 for
                // star1. The two inner stars, at 402 and 733, get the smaller radius of 14, the
                // outer two 17.
                using var spark = Spark(x, y + length + 10, x is > 380 and < 780 ? 14 : 17);
                paper.Lay(spark, Hex("f8dc9c"), .4f, 1.2f);
            });
        Add("head", "head", Head);
        // Uses the eye's centre from Head, 633, 331, and is one unit larger to cover its edge.
        Add(Lids, "head", paper => ShutEye(paper, 633, 331, 21, coat.Lighter(.2f)));
        if (strong) Add("moon", "head", paper =>
        {
            using var line = Open((590, 96), (590, 150));
            paper.Line(line, thread, 2.4f);
            // Taking away a smaller disc shifted 16 to the right and 12 up leaves a crescent open
            // to the upper right. Its top, at 190 - 42 = 148, meets the thread that ends at 150.
            using var moon = Disc(590, 190, 42).Without(Disc(606, 178, 36));
            paper.Lay(moon, Hex("fbe9bc"), Hex("eec987"), .8f, 1.8f);
        });
    }

    /// <summary>
    /// Top of each thread and its length. The first two hang from the near antler, the other two
    /// from the far one: the beam's point at 416 is mirrored to 735, close to star3 at 733.
    /// </summary>
    static readonly (string Name, float X, float Y, float Length)[] hanging = [("star1", 335, 138, 122), ("star2", 402, 181, 94),
        ("star3", 733, 187, 84), ("star4", 804, 133, 115)];

    void Antler(Paper paper, SKColor colour, bool second)
    {
        // The far antler is mirrored.
        float X(float x) => second ? 1151 - x : x;
        // The far antler's leaves are darkened by this amount, which sets them back behind the
        // near one.
        var dark = second ? .16f : 0;
        // The three tines are laid before the main beam, whose folds then hide their roots. Each
        // tine starts on the line of the beam, so changing the beam means moving them too.
        Folded(paper, colour, !second, (X(360), 140, 17), (X(324), 138, 15), (X(276), 100, 7));
        Folded(paper, colour, !second, (X(434), 184, 26), (X(424), 138, 17), (X(449), 86, 7));
        Folded(paper, colour, !second, (X(504), 196, 25), (X(500), 148, 17), (X(532), 102, 7));
        Folded(paper, colour, !second, (X(578), 274, 44), (X(534), 216, 38), (X(474), 197, 32), (X(416), 176, 27), (X(374), 134, 20), (X(357), 80, 8));
        if (!second) Folded(paper, colour, false, (582, 252, 22), (598, 216, 15), (632, 199, 5));
        // Buds sit on the tips of the tines and the beam. Turns change their sign on the far side,
        // since mirroring X alone would leave the leaves leaning the wrong way.
        Bud(paper, X(276), 100, second ? 38 : -38, leaves[1].Darker(dark));
        Bud(paper, X(357), 82, 0, leaves[second ? 3 : 0].Darker(dark));
        Bud(paper, X(449), 88, second ? -14 : 14, leaves[2].Darker(dark * 1.6f));
        Bud(paper, X(532), 104, second ? -14 : 14, (second ? leaves[3] : leaves[0]).Lighter(second ? 0 : .08f));
        // The far antler gets a single extra leaf at plain coordinates that are not passed through
        // X, then stops. The three leaves below belong to the near one.
        if (second)
        {
            paper.Leaf(690, 199, 709, 233, 20, leaves[3], .4f);
            return;
        }
        paper.Leaf(402, 172, 376, 208, 20, leaves[2], .4f);
        paper.Leaf(466, 202, 457, 243, 21, leaves[0], .4f);
        paper.Leaf(630, 196, 664, 184, 19, leaves[0], .4f);
    }

    static void Bud(Paper paper, float x, float y, float turn, SKColor colour)
    {
        // The outer leaves come first and the longest last, on top. An angle of 0 with no turn
        // points straight up, which is why 90 is subtracted.
        foreach (var (angle, length, width) in new[] { (-56f, 40f, 24f), (54, 42, 24), (-22, 54, 26), (14, 62, 30) })
        {
            var tip = Polar(x, y, length, turn + angle - 90);
            paper.Leaf(x, y, tip.X, tip.Y, width, colour, .5f);
        }
    }

    void Leg(Paper paper, string outline, float left, float right, float ankle, float lean, SKColor colour, float shade)
    {
        using var leg = Closed(outline);
        paper.Lay(leg, colour.Lighter(.03f), colour.Darker(.06f), .8f, 1.6f);
        Foot(paper, left, right, ankle, lean, shade);
    }

    /// <summary>Draws a leg's lower end: a gold band, a stocking, a folded hoof.</summary>
    void Foot(Paper paper, float left, float right, float top, float lean, float shade)
    {
        // The near hind leg, with edges 174 and 205, has a width of 31. Stocking and band scale or
        // shift with these edges, while the hoof keeps a fixed width of 55.
        float w = right - left, m = (left + right) / 2;
        using var sock = Closed(PathPoint.Corner(left + 3, top + 8), PathPoint.Corner(right - 3, top + 8), (right + 2, top + 44),
            PathPoint.Corner(right + w * .3f, top + 84), PathPoint.Corner(left + w * .34f, top + 88), (left + 4, top + 46));
        paper.Lay(sock, stocking.Darker(shade).Lighter(.03f), stocking.Darker(shade + .06f), .6f, 1.5f);
        // Lean tilts the band: .1 at a top of 830 puts its left corner at 834 and its right one at
        // 824. It is laid after the stocking to cover its upper edge.
        using var band = Polygon(new(left - 3, top + lean * 40), new(right + 3, top - lean * 40 - 2), new(right + 3, top + 12), new(left - 1, top + 14));
        // Horn mixes in its darker colour at 3.4 times the shade: 0 leaves the hoof colour as it
        // is, and .22 takes about three quarters of the dark one. Above about .29 the share would
        // exceed 1.
        paper.Lay(band, Horn(shade).Lighter(.08f), .5f, 1.3f);
        // A shaded foot is 6 longer. The far hind leg, starting at 822, thus ends at 938, near the
        // 940 of the near one that starts at 830.
        float foot = top + (shade > 0 ? 116 : 110), x = left + w * .3f;
        using var horn = Closed(PathPoint.Corner(x, foot), (x - 1, foot - 26), (x + 6, foot - 36), (x + 24, foot - 40), (x + 38, foot - 36),
            PathPoint.Corner(x + 55, foot));
        paper.Cut(horn, new Sheet(Horn(shade), Horn(shade).Darker(.08f)) { Height = .6f, EdgeWidth = 1.5f }, () =>
        {
            // Darkens the hoof from 27 right of its edge onward, which makes it look split. The
            // polygon is larger than the hoof and relies on the cut to trim it.
            using var front = Polygon(new(x + 27, foot - 50), new(x + 70, foot - 50), new(x + 70, foot + 4), new(x + 28, foot + 4));
            paper.Flat(front, hoof.Darker(.7f).Fade(.24f));
        });
    }

    /// <summary>Returns the colour of the horns, darker away from the light.</summary>
    SKColor Horn(float shade) => hoof.Mix(ByForm("8c5522", "77809c"), shade * 3.4f);

    void Raised(Paper paper)
    {
        // This leg is bent and lifted, so Foot, which stands a hoof upright below the ankle, can't
        // serve it. Stocking, band and hoof are drawn here at matching places, with Horn's shade
        // of .22 as on the other far leg.
        using var leg = Closed("^588,690 630,660 670,668 696,700 702,736 ^696,766 ^667,764 666,742 652,722 ^596,712");
        paper.Lay(leg, far.Lighter(.02f), far.Darker(.08f), .8f, 1.6f);
        using var sock = Closed("^669,770 ^695,772 690,806 ^676,838 ^650,828 664,800");
        paper.Lay(sock, stocking.Darker(.18f), .6f, 1.5f);
        using var band = Polygon(new(667, 761), new(698, 764), new(696, 776), new(667, 774));
        paper.Lay(band, Horn(.22f).Lighter(.06f), .5f, 1.3f);
        using var horn = Closed("^646,826 662,824 ^675,832 ^672,871 ^630,853");
        paper.Lay(horn, Horn(.22f), .6f, 1.5f);
    }

    void Trunk(Paper paper)
    {
        using var body = Closed("^538,290 528,318 504,372 468,430 420,468 360,488 300,491 246,485 200,498 168,532 152,590 160,650 " +
            "200,690 ^288,709 350,720 430,724 ^520,722 ^640,700 ^664,420 ^640,330");
        paper.Cut(body, new Sheet(coat.Lighter(.05f), coat.Darker(.05f)) { Height = 1, EdgeWidth = 1.9f }, () =>
        {
            // Each sheet is smaller and paler than the one before, so the coat brightens from the
            // rim inward. The shift to the right and slightly up, 4.8 for the innermost, leaves a
            // wider rim on the lower left.
            foreach (var (inset, tone) in new[] { (15f, .3f), (27, .55f), (40, .84f) })
            {
                using var smaller = body.Grown(-inset);
                using var moved = smaller.Placed(4, -inset * .12f);
                var colour = coat.Mix(pale, tone);
                paper.Lay(moved, colour.Lighter(.02f), colour.Darker(.04f), .8f, 1.6f);
            }
        });
    }

    void Thigh(Paper paper)
    {
        using var leg = Closed("235,518 288,536 317,580 319,628 294,690 268,742 224,766 206,796 ^204,832 ^171,836 160,792 166,750 " +
            "180,704 178,664 154,622 152,584 178,540");
        paper.Cut(leg, new Sheet(coat.Mix(pale, .36f), coat.Lighter(.12f)) { Height = 1.1f, EdgeWidth = 1.8f }, () =>
        {
            // The two inner sheets have outlines of their own instead of shrunken copies, as the
            // thigh narrows too much towards the hock for an even inset.
            using var second = Closed("241,532 288,556 306,600 300,644 280,690 244,724 220,758 200,764 186,750 194,712 208,674 190,630 " +
                "172,592 184,552");
            paper.Lay(second, coat.Mix(pale, .62f), .8f, 1.6f);
            using var third = Closed("241,546 282,568 291,602 276,642 254,684 228,720 212,720 209,700 218,672 204,624 198,586 214,554");
            paper.Lay(third, pale, pale.Darker(.06f), .8f, 1.6f);
        });
        Foot(paper, 174, 205, 830, .1f, 0);
    }

    void Constellation(Paper paper)
    {
        // The lines come first, so that the sparks cover their ends. The ends repeat the
        // coordinates of the sparks below, and a star that moves has to be changed in both lists.
        // The two ends at x 404 have no spark; the mane, drawn later, reaches that far.
        foreach (var line in new[] { "210,574 260,624", "260,624 335,592", "335,592 377,536", "335,592 404,616", "344,666 404,626" })
        {
            using var path = Open(line);
            paper.Line(path, star.Darker(.1f).Fade(.85f), 2.6f);
        }
        foreach (var (x, y) in new[] { (241f, 536f), (297, 546), (191, 629), (302, 651) })
        {
            using var dot = Disc(x, y, 5.4f);
            paper.Lay(dot, star, .3f, 1);
        }
        foreach (var (x, y, r) in new[] { (210f, 574f, 19f), (377, 536, 16), (335, 592, 23), (260, 624, 15), (344, 666, 14) })
        {
            using var spark = Spark(x, y, r);
            paper.Lay(spark, star.Lighter(.06f), .6f, 1.3f);
        }
    }

    /// <summary>Draws the mane: eleven rows of leaves from the lowest up, the middle leaf of each row last.</summary>
    void Mane(Paper paper)
    {
        // From the top row to the lowest. The rows blend between neighbours, so the list may
        // change its length, but it needs at least two tones for the fill below.
        SKColor[] tones = Strong
            ? [Hex("f6f8fd"), Hex("e2eaf6"), Hex("b4cae8"), Hex("7f9fd4"), Hex("4f6cb0"), Hex("384a88")]
            : [Hex("e9b45e"), Hex("cbb060"), Hex("97ad5c"), Hex("66a562"), Hex("3f7f5c"), Hex("27574f")];
        // Fills the gaps between the leaves.
        using (var below = Closed("^532,384 ^640,384 646,520 ^650,670 560,700 470,700 ^396,672 440,560 500,440"))
            paper.Fill(below, tones[1].Darker(.16f), tones[^1].Darker(.1f));
        // Lowest row first, so that each higher row covers the roots of the one under it.
        for (var row = 10; row >= 0; row--)
        {
            // u is 0 for the top row and 1 for the lowest. Over that range the row moves from 392
            // to 654, its left end from 528 to about 376, and the leaves grow from 58 by 35 to 92
            // by 42.
            float u = row / 10f, y = 392 + 262 * u, left = 528 - 152 * u - 8 * MathF.Sin(u * 3.1f), right = 641 + 4 * u,
                length = 58 + 34 * u, width = 35 + 7 * u;
            // Gives 5 leaves at the top, 7 in the middle row and 9 at the bottom.
            var count = 5 + (int)(u * 4.2f);
            var tone = u * (tones.Length - 1);
            // The whole part of tone picks a colour and the fraction blends it with the next. Row
            // 5 has tone 2.5, half way between the third and fourth. Row 10 has exactly 5, where
            // Math.Min keeps the index inside the list.
            var colour = tones[(int)tone].Mix(tones[Math.Min((int)tone + 1, tones.Length - 1)], tone % 1);
            // Leaves far from the favoured point are laid first. With five leaves that point is
            // 2.2, so the order is 0, 4, 1, 3, 2; the factor .55 instead of .5 puts it a little to
            // the right and avoids ties.
            foreach (var i in Enumerable.Range(0, count).OrderByDescending(i => MathF.Abs(i - (count - 1) * .55f)))
            {
                // k runs from 0 at the left to 1 at the right. Even rows shift left and odd ones
                // right by a quarter of width / count, so that the leaves don't line up. Sway
                // falls from 29 degrees at the left to -2 at the right.
                float k = count == 1 ? 0 : i / (count - 1f), x = left + (right - left) * (k + (row % 2 - .5f) * .5f / count), sway = (1 - k) * (1 - k) * 31 - 2;
                // Lets the middle of a row hang lower than its ends, by 22 in the lowest row and
                // not at all in the top one.
                var droop = MathF.Sin(k * MathF.PI) * 22 * u;
                var tip = Polar(x, y + droop, length, 90 + sway);
                paper.Leaf(x, y + droop, tip.X, tip.Y, width, colour.Mix(i % 2 == 0 ? Light : Night, .03f + k * .04f), .6f);
            }
        }
    }

    void Head(Paper paper)
    {
        // The ear is drawn before the head, which covers its root.
        using var ear = Closed("^556,300 520,262 488,256 ^451,266 478,292 516,306");
        paper.Cut(ear, new Sheet(coat.Lighter(.1f)) { Height = .9f, EdgeWidth = 1.6f }, () =>
        {
            paper.Leaf(552, 300, 470, 272, 28, ByForm("d59a8c", "9aa6d6"), .5f);
        });
        using var head = Closed("563,262 607,259 654,288 698,327 720,342 736,360 738,382 728,398 695,404 664,401 625,412 588,415 " +
            "554,398 538,366 536,310 544,278");
        paper.Cut(head, new Sheet(coat.Lighter(.24f), coat.Lighter(.08f)) { Height = 1.4f, EdgeWidth = 1.9f }, () =>
        {
            // These sheets build up from coat to pale face to muzzle. Some run to 760, past the
            // head's edge at 738, and rely on the cut to trim them.
            using var second = Closed("572,272 608,268 652,296 ^712,340 ^712,386 664,386 626,397 590,400 562,384 549,356 548,310 556,284");
            paper.Lay(second, coat.Mix(pale, .56f), .8f, 1.6f);
            using var face = Closed("584,278 612,276 648,302 ^712,346 ^712,370 690,366 654,367 620,380 590,381 568,358 563,330 564,296");
            paper.Lay(face, pale.Lighter(.2f), pale.Darker(.03f), .8f, 1.6f);
            using var muzzle = Closed("^699,324 692,352 690,380 ^696,410 ^760,410 ^760,330");
            paper.Lay(muzzle, Hex("fbf4ea"), Hex("efe4d8"), .7f, 1.5f);
            using var nose = Closed("710,346 722,340 736,352 742,376 728,374 712,364");
            paper.Lay(nose, Hex("55303c"), .4f, 1.2f);
            using var mouth = Open("678,387 706,388 724,383 737,376");
            paper.Line(mouth, Hex("5f343c"), 3.6f);
        });
        paper.Leaf(610, 318, 610, 268, 26, Hex("dfa650"), .5f);
        // The lids part repeats this centre and the colour round the eye; change them together.
        Eye(paper, 633, 331, 20, coat.Lighter(.2f), ByForm("5f9c84", "6f8ed0"), new(.28f, 3, .08f, .02f, 1.42f));
        using var brow = Tube("598,309,4 616,293,8 640,290,8 660,303,4", true);
        paper.Lay(brow, ByForm("a06e58", "6a74a4"), .6f, 1.1f);
    }
}
