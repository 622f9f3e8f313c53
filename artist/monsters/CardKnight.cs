/*
 * Builds a jointed soldier from playing cards. The constructor picks the tints for the form, sets
 * up a tree of bones, then registers the parts, each with a name, the bone that carries it and a
 * callback that paints it. Parts are added from back to front, so the order of the Add calls is
 * the stacking order. Larger parts have methods of their own, while Button, Boot and Flag are
 * helpers used by several parts. All parts are drawn in the same coordinates as the bones' pivots,
 * so moving a joint means moving both.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Monsters.Features;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Monsters;

/// <summary>ソノヨン, a soldier made of playing cards. The strong form carries two flags.</summary>
sealed class CardKnight : Monster
{
    /// <summary>
    /// Gold and glove are the same in both forms; the other tints are chosen in the constructor.
    /// </summary>
    readonly SKColor ivory, red, ink, boot, gold = Hex("dda955"), glove = Hex("eadfd6");
    readonly Suits suits;

    public CardKnight(bool strong) : base(strong)
    {
        ivory = ByForm("efe6da", "4d4768");
        red = ByForm("bd3a42", "3f7cb0");
        ink = ByForm("3a2c4a", "f0d9a4");
        boot = ByForm("55509a", "8a3a48");
        // SKColor is a struct, so the tints are handed over by value and must be set before this
        // line.
        suits = new(ivory, red, ink, gold);
        // The numbers are pivots in drawing coordinates, not offsets from the parent. Each parent
        // other than root is declared before its children.
        Bone("body", "root", 450, 700);
        Bone("fan", "body", 403, 500, new(300, 200, 2.4f, .2f, 0, 7));
        Bone("W", "body", 579, 455);
        Bone("L2", "body", 500, 700);
        // Hangs from L2, so the shin follows the thigh and can also bend by itself.
        Bone("knee", "L2", 663, 744);
        Bone("L1", "body", 410, 700);
        Bone("S", "body", 320, 445);
        Bone("head", "body", 518, 415);
        Bone("plume", "head", 470, 185, new(240, 130, 1.9f, .3f, .3f, 13));

        Add("fan", "fan", paper =>
        {
            // The span is created inside the callback because a lambda can't capture a ref struct
            // from outside.
            ReadOnlySpan<Suit> cards = [Suit.Back, Suit.Diamond, Suit.Back, Suit.Club, Suit.Back, Suit.Spade, Suit.Back, Suit.Club];
            for (var i = 0; i < 8; i++)
            {
                // Eight cards run from -87 to 50.2 degrees on a circle of radius 262. Taking 90
                // off the turn puts a card with turn 0 straight above the centre, so the cards
                // point outwards.
                var turn = -87 + i * 19.6f;
                var at = Polar(404, 500, 262, turn - 90);
                // The last value stays at .17 for the first five cards, then drops by .04 a card
                // to .05 for the eighth.
                suits.Card(paper, at.X, at.Y, 152, 216, turn, cards[i], .17f - MathF.Max(0, i - 4) * .04f);
            }
        });
        Add("lining", "body", paper =>
        {
            using var cape = Closed("^300,440 ^372,392 450,404 ^585,400 ^606,500 596,610 ^570,682 440,690 ^318,682 294,600 290,500");
            paper.Lay(cape, Hex("3a2438"), 1, 1.5f);
        });
        Add("lance", "W", Lance);
        // Shares the bone W with the lance and the fist, so that all three swing as one. The card
        // is laid over the sleeve.
        Add("arm2", "W", paper =>
        {
            using var arm = Tube([(582, 520, 54), (640, 548, 50), (700, 566, 44), (752, 560, 40)], true);
            paper.Lay(arm, red.Darker(.14f), .7f, 1.5f);
            suits.Card(paper, 671, 554, 76, 108, 114, Suit.Club, .14f);
        });
        Add("leg2", "L2", paper =>
        {
            suits.Card(paper, 622, 706, 80, 108, -8, Suit.Diamond, .05f);
            using var thigh = Tube([(600, 700, 60), (650, 716, 66), (676, 744, 62)], true);
            paper.Lay(thigh, red.Darker(.1f), .7f, 1.6f);
        });
        Add("shin2", "knee", paper =>
        {
            suits.Card(paper, 664, 812, 84, 126, -3, Suit.Heart, .02f);
            Boot(paper, 702, 906, -14);
            // The disc sits exactly on the knee's pivot, so it stays in place and hides the joint
            // while the shin turns.
            using var disc = Disc(663, 744, 34);
            paper.Lay(disc, gold, 1, 1.7f);
            using var club = Suits.Sign(Suit.Club, 663, 743, 18);
            paper.Lay(club, Hex("3a2c4a"), .4f, 1);
        });
        // This leg has no knee: card and boot move as one piece around L1.
        Add("leg1", "L1", paper =>
        {
            suits.Card(paper, 344, 796, 78, 130, 15, Suit.Spade, .2f);
            Boot(paper, 366, 942, 0);
        });
        // Comes after the legs so that the six cards cover the tops of both. They overlap from
        // left to right, and diamonds and clubs get .08 instead of .02 to set neighbours apart.
        Add("skirt", "body", paper =>
        {
            ReadOnlySpan<(Suit Suit, float X, float Y, float Turn)> cards =
                [(Suit.Heart, 312, 722, 15), (Suit.Diamond, 360, 734, 9), (Suit.Spade, 412, 740, 3), (Suit.Club, 464, 740, -2),
                    (Suit.Heart, 518, 732, -8), (Suit.Diamond, 572, 716, -15)];
            foreach (var (suit, x, y, turn) in cards)
                suits.Card(paper, x, y, 88, 124, turn, suit, suit is Suit.Diamond or Suit.Club ? .08f : .02f);
        });
        Add("plate", "body", Breastplate);
        Add("shoulder2", "body", paper =>
        {
            suits.Card(paper, 586, 462, 84, 110, -28, Suit.Diamond, .1f);
            suits.Card(paper, 600, 470, 84, 110, -8, Suit.Heart, .07f);
            suits.Card(paper, 614, 476, 80, 108, 18, Suit.Spade);
            Button(paper, 579, 434);
        });
        // The shoulder's cards and button are painted after the arm to cover its upper end, which
        // starts close to the pivot of S.
        Add("arm1", "S", paper =>
        {
            using var arm = Tube([(322, 470, 84), (244, 528, 74), (232, 600, 62), (250, 672, 52)], true);
            paper.Lay(arm, red.Darker(.04f), red.Darker(.16f), .9f, 1.7f);
            suits.Card(paper, 247, 608, 86, 112, 7, Suit.Club);
            using var hand = Closed("^214,674 ^288,668 298,700 290,734 254,756 218,742 204,706");
            paper.Lay(hand, glove.Lighter(.06f), glove.Darker(.07f), .9f, 1.6f);
            Lines(paper, Hex("9a8684"), 2.4f, "237,722 236,748", "259,722 257,749");
            suits.Card(paper, 332, 448, 84, 112, 17, Suit.Club, .12f);
            suits.Card(paper, 306, 460, 84, 112, -8, Suit.Heart, .08f);
            suits.Card(paper, 287, 477, 90, 122, -28, Suit.Diamond);
            Button(paper, 321, 434);
        });
        // A part of its own, although it moves with the arm, because it has to lie over the pole.
        // At y 560 the pole's middle is at about x 795, inside the fist's 730 to 818.
        Add("fist", "W", paper =>
        {
            using var fist = Closed("730,548 740,518 774,506 806,518 818,550 808,582 772,594 740,582");
            paper.Lay(fist, glove.Lighter(.06f), glove.Darker(.07f), 1, 1.7f);
            Lines(paper, Hex("9a8684"), 2.4f, "778,540 812,542", "778,560 812,562");
        });
        Add("plume", "plume", Plume);
        Add("helmet", "head", Helmet);
        // Covers the lit window and draws two closed eyes at the places of the open ones, around x
        // 470 and 567. If the eyes in Helmet move, these must follow. The moustache is added later
        // and stays in front.
        Add(Lids, "head", paper =>
        {
            using var shade = Polygon(new(386, 264), new(494, 262), new(604, 262), new(601, 318), new(494, 322), new(388, 320));
            paper.Lay(shade, Hex("33243a"), 0, 0);
            Lines(paper, Hex("f4dc8c"), 6, "446,296 470,304 494,296", "544,296 567,304 590,296");
        });
        Add("moustache", "head", Moustache);
    }

    void Button(Paper paper, float x, float y)
    {
        using var button = Disc(x, y, 20);
        paper.Lay(button, gold, .8f, 1.6f);
    }

    void Boot(Paper paper, float x, float y, float turn)
    {
        // Save and Restore keep the shift and turn from reaching the parts painted afterwards.
        // Translating before rotating makes the boot turn around x, y itself; the other way round,
        // that point would swing as well.
        paper.Canvas.Save();
        paper.Canvas.Translate(x, y);
        paper.Canvas.RotateDegrees(turn);
        using var shoe = Closed(PathPoint.Corner(-90, -6), (-90, -60), PathPoint.Corner(-88, -100), PathPoint.Corner(-2, -100), (4, -72), (24, -56),
            (62, -48), (86, -26), PathPoint.Corner(88, -6));
        paper.Cut(shoe, new Sheet(boot.Lighter(.02f), boot.Darker(.16f)) { Height = .9f }, () =>
        {
            // The toe cap runs to x 110, past the shoe's tip at 88, and counts on Cut to keep it
            // within the outline.
            using var toe = Closed(PathPoint.Corner(28, 0), (14, -30), PathPoint.Corner(20, -62), PathPoint.Corner(110, -70), PathPoint.Corner(110, 0));
            paper.Lay(toe, boot.Lighter(.16f), .5f, 1.4f);
            using var heel = Box(-92, -104, 36, 110);
            paper.Flat(heel, boot.Darker(.5f).Fade(.34f));
        });
        using var cuff = Closed(PathPoint.Corner(-101, -120), (-50, -110), PathPoint.Corner(4, -121), (12, -96), PathPoint.Corner(8, -72), (-48, -70),
            PathPoint.Corner(-101, -82));
        paper.Lay(cuff, gold.Lighter(.06f), gold.Darker(.08f), .9f, 1.6f);
        using var heart = Suits.Sign(Suit.Heart, -39, -93, 15);
        // The strong colour repeats the value that red holds in that form, so a new strong red has
        // to be entered here too.
        paper.Lay(heart, Strong ? Hex("3f7cb0") : red, .4f, 1.1f);
        using var sole = Box(-95, -8, 190, 15, 4);
        paper.Lay(sole, Hex("b0763a"), Hex("98622e"), .5f, 1.4f);
        paper.Canvas.Restore();
    }

    void Breastplate(Paper paper)
    {
        using var plate = Closed("^332,436 380,424 ^470,428 540,424 ^596,434 590,520 578,610 ^556,668 470,676 ^326,664 306,590 302,510");
        paper.Cut(plate, new Sheet(ivory.Lighter(.03f), ivory.Darker(.05f)) { Height = 1.1f, EdgeWidth = 1.8f }, () =>
        {
            // Shades the plate's left half. The box ends at x 471, exactly where the bright centre
            // line runs, so move the two together.
            using var left = Box(280, 400, 191, 300);
            paper.Flat(left, Hex("6b4a5a").Fade(.2f));
            Lines(paper, Hex("fffaf2").Fade(.8f), 2, "471,420 471,690");
            using var line = Open("^322,452 318,540 ^344,650 420,664 470,666 ^548,652 572,560 572,450");
            paper.Line(line, gold.Darker(.12f).Fade(.85f), 3);
        });
        using var frame = Suits.Sign(Suit.Heart, 469, 548, 89);
        paper.Lay(frame, gold.Lighter(.05f), gold.Darker(.08f), .9f, 1.6f);
        // The smaller heart on top leaves a rim of the gold one showing. Its dark half ends at x
        // 469, the heart's middle.
        using var heart = Suits.Sign(Suit.Heart, 469, 546, 74);
        paper.Cut(heart, new Sheet(red.Lighter(.03f), red.Darker(.05f)) { Height = .5f }, () =>
        {
            using var half = Box(380, 440, 89, 220);
            paper.Flat(half, Hex("3a1020").Fade(.2f));
        });
        using var star = Star(469, 541, 25, 11.5f, 5);
        paper.Lay(star, Hex("f6e8cc"), .6f, 1.2f);
        foreach (var x in new[] { 367f, 533 })
        {
            using var small = Suits.Sign(Suit.Heart, x, 631, 18);
            paper.Lay(small, red, .4f, 1.1f);
        }
        using var collar = Closed("^372,388 440,408 520,410 ^582,392 ^566,438 500,446 440,442 ^382,426");
        paper.Lay(collar, red.Lighter(.03f), red.Darker(.08f), .9f, 1.6f);
        Cord(paper, "304,650 360,670 440,684 510,680 550,668 580,650", 22);
        Tassel(paper, 520, 690, 32, 56, gold);
        // The knot comes last to hide the place where the tassel meets the cord.
        using var knot = Disc(517, 682, 10);
        paper.Lay(knot, gold.Lighter(.08f), .6f, 1.3f);
    }

    void Lance(Paper paper)
    {
        // Flags go before the pole so that the pole covers their inner edge. The second, smaller
        // flag belongs to the strong form only.
        Flag(paper, 330, red, Suit.Heart, 1);
        if (Strong) Flag(paper, 700, Hex("c99a3c"), Suit.Spade, .82f);
        using var pole = Polygon(new(804, 300), new(821, 300), new(779, 922), new(762, 918));
        paper.Cut(pole, new Sheet(Hex("a0623a"), Hex("6d3d2c")) { Height = .8f, EdgeWidth = 1.5f }, () =>
        {
            for (var i = 0; i < 11; i++)
            {
                // The pole leans, so x moves left by .067 for each unit down to keep the bands on
                // its middle: at y 640 it is 812 - 22.8 = 789.2.
                float y = 330 + i * 62, x = 812 - (y - 300) * .067f;
                using var band = Polygon(new(x - 14, y + 8), new(x + 14, y - 20), new(x + 14, y - 10), new(x - 14, y + 18));
                paper.Flat(band, gold.Lighter(.1f));
            }
        });
        using var head = Suits.Sign(Suit.Spade, 818, 214, 82, 3);
        var steel = ByForm("c9c8d6", "e9d6a8");
        paper.Cut(head, new Sheet(steel.Lighter(.1f), steel.Darker(.12f)) { Height = 1, EdgeWidth = 1.8f }, () =>
        {
            using var half = Polygon(new(824, 120), new(920, 120), new(920, 300), new(814, 300));
            paper.Flat(half, Hex("4a4468").Fade(.24f));
        });
        foreach (var (x, y, w, h) in new[] { (813f, 291f, 44f, 18f), (812, 309, 30, 12) })
        {
            // The list gives centres, so half the size is taken off to get the corner; a radius of
            // half the height rounds the ends fully.
            using var ring = Box(x - w / 2, y - h / 2, w, h, h / 2);
            paper.Lay(ring, gold.Lighter(.14f), .7f, 1.4f);
        }
    }

    void Flag(Paper paper, float y, SKColor cloth, Suit suit, float scale)
    {
        // Follows the lean of the pole: 814 at y 330 and 789.2 at y 700.
        var x = 816 - (y - 300) * .067f;
        using var flag = Closed(PathPoint.Corner(0, 6), (28, -6), (56, -8), (90, 14), (118, 18), PathPoint.Corner(151, 8), (128, 40),
            PathPoint.Corner(146, 96), (108, 108), (78, 94), (48, 78), (24, 86), PathPoint.Corner(-6, 100)).Placed(x, y, scale);
        paper.Lay(flag, cloth.Lighter(.03f), cloth.Darker(.12f), .9f, 1.7f);
        // Placed scales only the cloth, so the sign's offset and size are multiplied by hand. At
        // scale .82 it sits 49.2 right of the pole instead of 60.
        using var sign = Suits.Sign(suit, x + 60 * scale, y + 46 * scale, 27 * scale, 2);
        paper.Lay(sign, Hex("f6e2c4"), .5f, 1.2f);
    }

    void Plume(Paper paper)
    {
        // Counts down so that the lowest feather is painted first and the top one last. With u = 1
        // the tip is at 320, 307, with u = 0 at 236, 127, while the roots stay close together near
        // 476, 212.
        for (var i = 6; i >= 0; i--)
        {
            float u = i / 6f, tipX = 236 + 84 * u, tipY = 127 + 180 * u;
            var colour = (i % 2 == 0 ? red : red.Lighter(.2f)).Darker(.02f);
            Folded(paper, colour, false, (476 - u * 6, 212, 18), (442 - 2 * u, 120 + 52 * u, 20), (376 + 22 * u, 60 + 112 * u, 21),
                (304 + 54 * u, 68 + 146 * u, 17), (tipX, tipY, 4));
        }
    }

    void Helmet(Paper paper)
    {
        using var helmet = Closed("^359,193 ^408,168 ^452,195 ^503,159 ^547,191 ^603,166 615,230 610,310 ^572,404 ^520,420 ^368,393 " +
            "355,310 354,240");
        paper.Cut(helmet, new Sheet(ivory.Lighter(.04f), ivory.Darker(.05f)) { Height = 1.5f, EdgeWidth = 1.9f }, () =>
        {
            using var left = Polygon(new(340, 140), new(516, 140), new(521, 440), new(340, 440));
            paper.Flat(left, Hex("6b4a5a").Fade(.2f));
            using var band = Box(340, 215, 290, 14);
            paper.Lay(band, gold.Lighter(.06f), .5f, 1.3f);
        });
        using var spade = Suits.Sign(Suit.Spade, 523, 203, 24);
        paper.Lay(spade, Hex("3a2c4a"), .6f, 1.2f);
        // The gold visor is a little larger than the window laid over it, and the difference shows
        // as its frame.
        using var visor = Polygon(new(381, 261), new(494, 252), new(609, 258), new(604, 323), new(494, 327), new(385, 324));
        paper.Lay(visor, gold, .6f, 1.4f);
        using var window = Polygon(new(387, 267), new(494, 258), new(603, 264), new(599, 317), new(494, 321), new(390, 318));
        paper.Cut(window, new Sheet(Hex("2c1d34")) { Height = 0, EdgeWidth = 0 }, () =>
        {
            foreach (var x in new[] { 470f, 567 })
            {
                paper.Glow(x, 292, 62, Hex("f4dc8c"), .3f);
                using var eye = Disc(x, 292, 27);
                paper.Lay(eye, Hex("f8e28e"), Hex("eccf74"), 0, 1);
                // Pupil and glint are shifted right of the eye's centre, which turns his gaze to
                // that side.
                using var pupil = Oval(x + 8, 293, 11, 14);
                paper.Flat(pupil, Hex("4a1f2c"));
                using var light = Disc(x + 12, 286, 4.6f);
                paper.Flat(light, Hex("fffaf0"));
            }
            // Painted after the eyes in the window's own dark tone, so it reads as part of the
            // opening and cuts off the tops of both discs. At x 470 it reaches down to about 277,
            // while the disc starts at 265.
            using var brows = Polygon(new(380, 250), new(620, 250), new(620, 262), new(600, 272), new(530, 286), new(517, 262),
                new(505, 286), new(432, 268), new(380, 266));
            paper.Flat(brows, Hex("2c1d34"));
        });
    }

    void Moustache(Paper paper)
    {
        var hair = ByForm("4f343c", "c9a24c");
        // Multiplying x by -1 or 1 gives mirrored halves from one set of points. Both begin at x
        // 0, and the nose painted last covers the seam.
        foreach (var side in new[] { -1, 1 })
        {
            using var half = Closed(PathPoint.Corner(0, 4), (side * 26, -16), (side * 62, -12), (side * 92, 2), PathPoint.Corner(side * 132, -26),
                (side * 132, 14), (side * 108, 38), (side * 66, 40), (side * 28, 26)).Placed(525, 350);
            paper.Lay(half, hair.Lighter(.03f), hair.Darker(.1f), .9f, 1.6f);
        }
        using var nose = Disc(525, 350, 17);
        paper.Lay(nose, Hex("dd8a80"), .7f, 1.5f);
    }
}
