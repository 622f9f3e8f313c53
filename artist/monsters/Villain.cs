/*
 * Builds the villains from one set of drawing methods, steered by a mood. The constructor turns
 * the mood into colours, a Build and arm positions, then adds the bones and the parts from back to
 * front. Limbs and held things are drawn at given points, while Body draws one shared trunk and
 * bends it to the build by a perspective matrix. Head paints one mask, or three for Face.All,
 * through Painted. Mood, build and colours are read while parts are drawn, so they are set before
 * the parts are added.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Monsters.Features;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Monsters;

/// <summary>
/// A 邪鬼, the villain of a play in which nobody booed. His emotion is painted on his mask and determines his build and what he holds, so
/// that he can be recognised by his silhouette: broad shoulders and a club for anger, a drooping body and a wet towel for sorrow, a round
/// one and a fan for laughter. The one with three faces holds a radish.
/// </summary>
sealed class Villain : Monster
{
    public enum Face { Anger, Sorrow, Laughter, All }

    /// <summary>Width of shoulders and hips, distance of the feet, and how low the head hangs.</summary>
    readonly record struct Build(float Shoulders, float Hips, float Stand, float Bow);

    readonly Face mood;
    readonly Build build;
    readonly SKColor skin, coat, hair, hem, gold = Hex("dfae62"), ivory = Hex("f4ead8"), ink = Hex("2f2130");

    public Villain(Face mood, bool strong) : base(strong)
    {
        // The parameter hides the field in this constructor, but the other methods read the field
        // while drawing.
        this.mood = mood;
        (skin, coat, hair) = mood switch
        {
            Face.Anger => (ByForm("b4503f", "7e4a68"), ByForm("33406e", "2c2436"), Hex("3c2430")),
            Face.Sorrow => (ByForm("5f8fbc", "4a6f8e"), ByForm("7a5a86", "3a3050"), Hex("26344e")),
            Face.Laughter => (ByForm("8fa85a", "5f9a8a"), ByForm("b45a3c", "7a2f48"), Hex("4a3a22")),
            _ => (ByForm("9a6a98", "6a5a78"), ByForm("2f5a5c", "5a2a34"), Hex("33223e")),
        };
        hem = ByForm("f0dcc0", "e0b060");
        // Shoulders and hips are factors on the trunk as drawn, where 1 leaves it unchanged. Stand
        // is the distance of each foot from x 500, and Bow moves head and hair down. Hips must not
        // be 0, as Body divides by it.
        build = mood switch
        {
            Face.Anger => new(1.26f, .7f, 176, 0),
            Face.Sorrow => new(.6f, .92f, 74, 64),
            Face.Laughter => new(1.14f, 1.26f, 150, 22),
            _ => new(.9f, .74f, 104, 0),
        };
        Bone("body", "root", 500, 880);
        Bone("W", "body", 700, 590);
        Bone("S", "body", 300, 570);
        Bone("head", "body", 505, 520);
        Bone("hair", "head", 505, 420, new(505, 60, 2.4f, .2f, .1f, 7));
        // Leg works out the same x, 500 plus or minus Stand, so that each leg bone lies over its
        // foot: 324 and 676 for anger, 426 and 574 for sorrow.
        Bone("L1", "root", 500 - build.Stand, 850);
        Bone("L2", "root", 500 + build.Stand, 850);

        // Hair, head and lids are all lowered by the same Bow, or they would come apart. Their
        // bones stay where they are.
        Add("hair", "hair", paper => paper.At(0, build.Bow, () => Hair(paper)));
        Add("leg2", "L2", paper => Leg(paper, 1, .1f));
        Add("leg1", "L1", paper => Leg(paper, -1, 0));
        // The third arm hangs on the same bone as arm1, so the two move together. It comes early
        // and ends up behind the trunk.
        if (mood == Face.All) Add("arm3", "S", paper =>
        {
            Arm(paper, "330,570,84 220,610,76 136,570,68 116,500,60", -.05f);
            paper.At(116, 480, () => Fan(paper), -16, .66f);
            Fist(paper, 116, 486);
        });
        Add("arm2", "W", paper =>
        {
            // Each mood has a line for the arm, the point of the grip and the turn of what he
            // holds. The grip lies near the end of the arm, so change both together. The radish's
            // 172 turns it nearly upside down, so that it hangs from its leaves.
            var (arm, x, y, turn) = mood switch
            {
                Face.Anger => ("720,560,116 824,600,102 858,520,88 836,440,76", 832f, 424f, 6f),
                Face.Sorrow => ("600,570,74 700,640,66 780,600,60", 798, 596, -4),
                Face.Laughter => ("710,590,98 800,560,88 828,460,78 814,380,70", 812, 366, -4),
                _ => ("640,570,92 750,610,84 830,590,76 856,560,68", 866, 556, 172),
            };
            Arm(paper, arm, -.05f);
            // Arm, held thing, fist: the fist comes last so that it closes over the handle.
            // Face.All holds his radish at .8 of its size.
            paper.At(x, y, () => Held(paper), turn, mood == Face.All ? .8f : 1);
            Fist(paper, x, y);
        });
        Add("body", "body", Body);
        // Added after the body, so this arm lies in front of it, while arm2 stays behind.
        Add("arm1", "S", paper =>
        {
            var (arm, x, y) = mood switch
            {
                Face.Anger => ("290,560,120 176,640,108 120,740,92 118,800,80", 118f, 826f),
                Face.Sorrow => ("392,570,78 336,680,70 318,790,62 322,840,56", 322, 862),
                Face.Laughter => ("290,590,104 214,660,94 262,742,84 350,736,74", 366, 736),
                _ => ("366,580,92 262,650,82 236,734,76 300,790,70", 318, 800),
            };
            Arm(paper, arm, .04f);
            Fist(paper, x, y);
        });
        Add("head", "head", paper => paper.At(0, build.Bow, () => Head(paper)));
        // Laughter needs no lids, since its mask has closed arcs for eyes.
        if (mood is not Face.Laughter) Add(Lids, "head", paper => paper.At(0, build.Bow, () =>
        {
            // The mask is centred on 506, 330 and its eyes on -70, -30 and 82, -30, which gives
            // 436, 300 and 588, 300. The sizes 47 and 45 also repeat those in Painted.
            ShutEye(paper, 436, 300, 47, Mask(mood).Darker(.1f));
            ShutEye(paper, 588, 300, 45, Mask(mood).Darker(.1f));
        }));
    }

    /// <summary>
    /// Laughter and All share the last colour.
    /// </summary>
    static SKColor Mask(Face mood) => mood switch
    {
        Face.Anger => Hex("c8403a"),
        Face.Sorrow => Hex("5f93cd"),
        _ => Hex("efc478"),
    };

    void Arm(Paper paper, string line, float light)
    {
        using var arm = Tube(line, true);
        // The sign of light selects the direction: -.05 darkens the arms behind the trunk, .04
        // lightens the one in front.
        var colour = light < 0 ? skin.Darker(-light) : skin.Lighter(light);
        paper.Lay(arm, colour, colour.Darker(.13f), 1, 1.8f);
    }

    /// <summary>
    /// Draws the hair as torn strips. In anger they stand on end and leave the horns free, in sorrow they hang down, in laughter they are tied up.
    /// </summary>
    void Hair(Paper paper)
    {
        for (var ring = 0; ring < 2; ring++)
            for (var i = 0; i < 17; i++)
            {
                // Seventeen roots 15.2 degrees apart go from -212 over the top of the head at -90
                // to about 31, which leaves the chin free. The second ring is turned by 7 to fill
                // the gaps of the first.
                var angle = -212 + i * 15.2f + ring * 7;
                var root = Polar(505, 330, 120, angle);
                // The remainder varies the strips by 0, 16 or 32 in turn, so the first three of
                // the outer ring measure 156, 172 and 188 before the mood's factor. Anger shortens
                // those from -140 to -40 degrees to .4, where the horns stand.
                var length = (156 - ring * 34 + i * 37 % 3 * 16) * mood switch
                {
                    Face.Anger => angle is > -140 and < -40 ? .4f : 1.24f,
                    Face.Sorrow => 3.1f,
                    Face.Laughter => .46f,
                    _ => .6f,
                };
                // In sorrow the strips hang down, at 90 degrees, and spread by up to about 16
                // degrees to either side. Otherwise they point away from the head.
                var direction = mood == Face.Sorrow ? 90 - (root.X - 505) * .13f : angle;
                Torn(paper, root.X, root.Y, 62, length, direction, hair.Lighter(.06f + ring * .09f + i % 2 * .05f), .07f);
            }
        if (mood != Face.Laughter) return;
        // Goes from the outside in, so that the longest strip, in the middle, lies on top. A
        // negative odd number has the remainder -1 here, so the strips at -3 and -1 come out
        // darker and those at 1 and 3 lighter.
        foreach (var i in new[] { -3, 3, -2, 2, -1, 1, 0 })
            Torn(paper, 505 + i * 7, 140, 44, 128 - Math.Abs(i) * 9, -90 + i * 17, hair.Lighter(.1f + i % 2 * .06f), .07f);
        // Laid last, across the strips just above their roots at 140, as if tying them.
        using var band = Box(462, 104, 86, 26, 10);
        paper.Lay(band, Hex("c8443f"), Hex("9a3236"), .9f, 1.5f);
    }

    void Leg(Paper paper, int side, float shade)
    {
        // Side is -1 or 1. For laughter on the right, the leg goes from a hip at about 621 to a
        // foot at 650. Wider hips also make the thigh thicker.
        float x = 500 + side * build.Stand, hip = 500 + side * 96 * build.Hips;
        using var leg = Tube([(hip, 820, 124 * build.Hips), (x, 900, 104)], true);
        paper.Lay(leg, skin.Darker(.08f + shade), skin.Darker(.2f + shade), .7f, 1.6f);
        // The foot is not mirrored by side, so both feet and their toes point to the right.
        using var foot = Closed(PathPoint.Corner(x - 74, 950), (x - 72, 908), (x - 20, 880), (x + 46, 888), (x + 92, 918), PathPoint.Corner(x + 104, 950));
        paper.Lay(foot, skin.Darker(shade), skin.Darker(.12f + shade), .9f, 1.8f);
        foreach (var (dx, r) in new[] { (30f, 18f), (62, 20), (92, 22) })
        {
            using var toe = Disc(x + dx, 932, r);
            paper.Lay(toe, skin.Lighter(.06f).Darker(shade), .5f, 1.4f);
            using var nail = Oval(x + dx + r * .34f, 930, r * .46f, r * .34f);
            paper.Lay(nail, ivory.Darker(.1f), 0, 1);
        }
    }

    /// <summary>Draws the same body for all moods, and distorts it to the width of shoulders and hips.</summary>
    void Body(Paper paper)
    {
        const float top = 480, high = 390;
        // The matrix divides each point by 1 + pull * (y - 480). That is 1 at the shoulders and
        // Shoulders / Hips at 870, so widths are scaled by Shoulders at the top and by Hips at the
        // bottom. Down balances the division so that both heights stay in place. For anger the
        // divisor reaches 1.8.
        float pull = (build.Shoulders / build.Hips - 1) / high, down = 1 + (top + high) * pull;
        paper.Canvas.Save();
        // All x scale about 500, so the trunk stays centred. Heights between the two fixed lines
        // do move: for anger 675 lands at about 731, with a width factor of 1.26 / 1.4 = .9.
        paper.Canvas.Concat(new SKMatrix(build.Shoulders, 500 * pull,
            500 * (1 - top * pull - build.Shoulders), 0, down, top * (1 - down), 0, pull, 1 - top * pull));
        // Coat, trousers, cord and tassel are drawn inside the distortion and follow the build.
        // Arms, legs and head are separate parts and don't.
        Trunk(paper);
        paper.Canvas.Restore();
    }

    void Trunk(Paper paper)
    {
        using var trunk = Closed("^330,500 262,580 232,690 248,800 ^312,870 ^700,870 760,800 776,690 742,580 ^680,500 600,480 410,480");
        paper.Cut(trunk, new Sheet(skin.Darker(.14f), skin.Darker(.26f)) { Height = 1.1f, EdgeWidth = 2 }, () =>
        {
            // Three sheets, each smaller and lighter than the last and moved a little to the upper
            // right, give the belly its relief.
            foreach (var (by, tone) in new[] { (-26f, .05f), (-54, .0f), (-84, -.06f) })
            {
                using var sheet = trunk.Grown(by);
                using var moved = sheet.Placed(8, -4);
                var colour = tone < 0 ? skin.Lighter(-tone) : skin.Darker(tone);
                paper.Lay(moved, colour.Lighter(.03f), colour.Darker(.05f), .8f, 1.7f);
            }
            Lines(paper, skin.Darker(.45f).Fade(.8f), 7, "506,716 514,724 524,716");
        });
        // The trousers come between trunk and coat, so that the coat's halves hang over their
        // waist.
        Trousers(paper);
        foreach (var flip in new[] { false, true })
        {
            // The second half is the first one mirrored: x becomes 1006 - x, so the edge at 352
            // moves to 654.
            using var half = Closed("^352,494 268,570 224,690 230,800 ^246,836 ^352,846 ^372,760 378,640 ^440,500").Placed(flip ? 1006 : 0, 0, 1, 0, flip);
            paper.Cut(half, new Sheet(coat.Lighter(.08f), coat.Darker(.12f)) { Height = 1, EdgeWidth = 1.8f }, () =>
            {
                for (var i = 0; i < 6; i++)
                {
                    // The waves of the hem start at each half's outer or inner edge and go on for
                    // six steps of 34. They reach to 860, below the coat's end at 846, and rely on
                    // the cut to trim them.
                    var x = flip ? 640 + i * 34 : 196 + i * 34;
                    using var wave = Closed(PathPoint.Corner(x, 860), (x, 800), (x + 17, 776), (x + 34, 800), PathPoint.Corner(x + 34, 860));
                    paper.Lay(wave, hem.Darker(i % 2 * .12f), .4f, 1.3f);
                }
            });
            // Both collars are written out, but the right one is also 1006 minus the left. Keep
            // them in step with the coat's edges.
            using var collar = Tube(flip ? "584,492,30 634,620,34 644,760,34 654,842,32" : "422,492,30 372,620,34 362,760,34 352,842,32", false);
            paper.Lay(collar, hem, hem.Darker(.1f), .8f, 1.6f);
        }
        // Cord and tassel cover the place where the coat's halves meet the trousers, so they
        // follow both.
        Cord(paper, "338,806 420,826 505,830 590,826 668,806", 26);
        Tassel(paper, 505, 836, 46, 74, Strong ? Hex("c8443f") : gold);
        if (!Strong) return;
        // The strong form gets a golden bell over the top of the tassel, which is red there to
        // stand out from it.
        using var bell = Disc(505, 838, 34);
        paper.Lay(bell, gold.Lighter(.1f), gold.Darker(.1f), .9f, 1.7f);
        Lines(paper, ink, 6, "^482,842 ^528,842");
    }

    /// <summary>Draws trousers of tiger fur.</summary>
    void Trousers(Paper paper)
    {
        var fur = Hex("e3aa4e");
        using var cloth = Closed("^286,770 ^726,770 ^752,860 700,906 ^566,906 ^505,866 ^446,906 ^310,906 262,858");
        paper.Cut(cloth, new Sheet(fur.Lighter(.05f), fur.Darker(.1f)) { Height = .9f, EdgeWidth = 1.7f }, () =>
        {
            // Four stripes on each side, with none between 446 and 566, where the legs part.
            // Adding 74 to the turn sets each stripe, drawn lying down, nearly upright.
            foreach (var (x, y, turn) in new[] { (300f, 850f, 10f), (352, 884, -14), (400, 838, 12), (446, 880, -8), (566, 884, 10), (612, 842, -12),
                (664, 886, 14), (712, 848, -10) })
            {
                using var stripe = Closed(PathPoint.Corner(-30, 0), (-4, -13), PathPoint.Corner(30, -3), (2, 10)).Placed(x, y, 1, turn + 74);
                paper.Flat(stripe, ink.Fade(.85f));
            }
        });
    }

    void Fist(Paper paper, float x, float y)
    {
        using var hand = Closed((x - 40, y - 20), (x - 14, y - 42), (x + 24, y - 38), (x + 42, y - 6), (x + 30, y + 30), (x - 8, y + 40), (x - 38, y + 22));
        paper.Lay(hand, skin.Lighter(.1f), skin.Darker(.02f), .9f, 1.7f);
        // The finger lines pass through text. The callers give whole coordinates, so no decimal
        // sign that depends on the culture gets into it.
        Lines(paper, skin.Darker(.5f).Fade(.7f), 3, $"{x + 2},{y - 22} {x + 34},{y - 20}",
            $"{x + 4},{y - 2} {x + 38},{y - 2}", $"{x + 2},{y + 18} {x + 30},{y + 16}");
    }

    /// <summary>
    /// Call it inside paper.At: each drawing first moves the canvas so that its own point 830, 528
    /// falls on the grip, and it doesn't move it back.
    /// </summary>
    void Held(Paper paper)
    {
        if (mood == Face.Anger) Club(paper);
        else if (mood == Face.Sorrow) Towel(paper);
        else if (mood == Face.Laughter) Fan(paper);
        else Radish(paper);
    }

    void Club(Paper paper)
    {
        paper.Canvas.Translate(-830, -528);
        var wood = Hex("5d4a5c");
        using var club = Closed("^812,680 ^846,684 ^930,210 918,170 874,150 830,160 ^806,200");
        paper.Cut(club, new Sheet(wood.Lighter(.08f), wood.Darker(.14f)) { Height = 1, EdgeWidth = 1.9f }, () =>
        {
            for (var row = 0; row < 7; row++)
                for (var i = 0; i < 3; i++)
                {
                    // Every second row is shifted by 12 to stagger the studs. They shrink from 15
                    // to 9 and drift to the left as the club narrows towards the handle; the cut
                    // trims those that overlap its edge.
                    using var stud = Star(826 + i * 40 + row % 2 * 12 - row * 2, 196 + row * 44, 15 - row, 8, 4, 45);
                    paper.Lay(stud, gold.Lighter(.1f), .6f, 1.2f);
                }
        });
        // The rings go round the handle outside the cut, so they can stand out beyond the wood.
        foreach (var (x, y, w) in new[] { (832f, 470f, 66f), (826, 640, 50) })
        {
            using var ring = Box(x - w / 2, y, w, 18, 8);
            paper.Lay(ring, gold, .6f, 1.4f);
        }
    }

    static void Towel(Paper paper)
    {
        paper.Canvas.Translate(-830, -528);
        var cloth = Hex("eadfd0");
        using var towel = Closed("^806,500 852,470 ^888,500 930,600 918,700 940,800 ^924,846 880,824 846,852 812,826 ^770,846 784,740 762,640");
        paper.Cut(towel, new Sheet(cloth, cloth.Darker(.16f)) { Height = 1, EdgeWidth = 1.7f }, () =>
        {
            for (var i = 0; i < 16; i++)
            {
                // Four columns 44 apart and four rows 62 apart, with odd rows shifted by 20. Dot 5
                // is in column 1 of row 1, at 784 + 44 + 20 = 848 and 642.
                using var dot = Disc(784 + i % 4 * 44 + i / 4 % 2 * 20, 580 + i / 4 * 62, 13);
                paper.Flat(dot, Hex("5f86b4").Fade(.8f));
            }
            Lines(paper, cloth.Darker(.4f).Fade(.5f), 4, "836,520 826,660 842,820", "866,520 882,660 874,810");
        });
        // The drops fall below the towel's hem and are therefore drawn after the cut.
        foreach (var (x, y, r) in new[] { (790f, 878f, 12f), (846, 896, 16), (902, 876, 11) }) Drop(paper, x, y, r);
    }

    void Fan(Paper paper)
    {
        paper.Canvas.Translate(-830, -528);
        using (var handle = Tube("820,600,24 838,470,22")) paper.Lay(handle, Hex("8a5a3c"), .6f, 1.5f);
        paper.Pleats(832, 470, 52, 244, 232, 306, 13, Hex("e9574a"), Hex("f6ead2"));
        // A second, golden set of pleats with the same centre and angles covers the inner end of
        // the first, from 26 to 84.
        paper.Pleats(832, 470, 26, 84, 232, 306, 13, gold.Darker(.1f), gold.Lighter(.1f));
        using var sun = Disc(836, 312, 40);
        paper.Lay(sun, gold.Lighter(.12f), .8f, 1.6f);
    }

    static void Radish(Paper paper)
    {
        paper.Canvas.Translate(-830, -528);
        // The leaves spring from one point, 834, 548, and are laid before the radish, whose end
        // covers it.
        foreach (var (x, y, green) in new[] { (744f, 640f, "5f9448"), (784, 706, "77ab58"), (838, 730, "6fa352"), (890, 700, "82b562"), (924, 634, "5f9448") })
            paper.Leaf(834, 548, x, y, 46, Hex(green), .7f);
        var white = Hex("f8f2e6");
        using var radish = Closed("^782,548 748,450 746,330 772,228 826,160 ^868,52 ^876,160 926,236 946,340 936,450 ^884,548");
        paper.Cut(radish, new Sheet(white, white.Darker(.08f)) { Height = 1.1f, EdgeWidth = 2 }, () =>
        {
            using var shoulder = Box(700, 486, 300, 90, 30);
            paper.Fill(shoulder, Hex("c9dc9c").Fade(.3f), Hex("a8c876").Fade(.9f));
            using var shade = Closed("^900,140 960,260 980,400 ^960,560 ^880,560 908,440 906,320 ^870,180");
            paper.Lay(shade, white.Darker(.1f), .4f, 1);
        });
        Lines(paper, white.Darker(.36f).Fade(.7f), 5, "754,380 796,386", "858,268 920,262", "884,430 932,424", "768,262 806,270", "800,470 850,476");
    }

    static void Drop(Paper paper, float x, float y, float r)
    {
        // The shape has unit size, and x, y is the middle of its round part: with r 17 it reaches
        // 27.2 up to its tip and 17 down.
        using var drop = Closed(PathPoint.Corner(0, -1.6f), (.72f, -.2f), (.66f, .66f), (0, 1), (-.66f, .66f), (-.72f, -.2f)).Placed(x, y, r);
        paper.Lay(drop, Hex("a8d0ec"), Hex("7fb2dc"), .5f, 1.3f);
    }

    void Head(Paper paper)
    {
        // The side masks are drawn first, at .7 of the size and tilted outward, so that the middle
        // one overlaps them.
        if (mood == Face.All)
        {
            paper.At(282, 318, () => Horned(paper, Face.Anger), -20, .7f);
            paper.At(732, 318, () => Horned(paper, Face.Sorrow), 20, .7f);
        }
        // Each horn has a foot, a lean and a height. The left one of anger starts at 410, 190 and
        // ends at 410 - 64 * .7 = 365.2, 40. The middle face of All has a single upright horn.
        var horns = mood switch
        {
            Face.Anger => new[] { (410f, -64f, 150f), (606, 64, 150) },
            Face.Sorrow => [(470, -70, 134)],
            Face.Laughter => [(398, -52, 104), (612, 52, 104)],
            _ => [(506, 0, 150)],
        };
        foreach (var (x, lean, high) in horns)
            Folded(paper, gold.Lighter(.1f), lean < 0, (x, 190, 66), (x + lean * .5f, 190 - high * .55f, 44), (x + lean * .7f, 190 - high, 5));
        if (mood != Face.All) foreach (var cord in new[] { "330,300 360,250", "682,300 654,250" }) Cord(paper, cord, 15);
        // The mask comes after the horns and covers their feet: its upper edge is at 330 - 202 =
        // 128, the feet at 190. For Face.All the middle face laughs.
        paper.At(506, 330, () => Painted(paper, mood == Face.All ? Face.Laughter : mood));
        foreach (var x in new[] { 340f, 676f }) Tassel(paper, x, 392, 30, 66, Hex("c8443f"));
    }

    /// <summary>Draws one of the side faces.</summary>
    void Horned(Paper paper, Face face)
    {
        // Coordinates are relative to the centre of the mask. Factors on x make a pair of horns
        // spread outward, while a single one at 0 stays upright.
        foreach (var x in face == Face.Anger ? new[] { -96f, 96 } : [0])
            Folded(paper, gold.Lighter(.1f), x < 0, (x, -150, 60), (x * 1.2f, -226, 42), (x * 1.3f, -300, 5));
        Painted(paper, face);
    }

    /// <summary>Draws a mask centred on the canvas, 350 wide.</summary>
    void Painted(Paper paper, Face face)
    {
        var colour = Mask(face);
        using var mask = Closed("-172,-66 -150,-144 -88,-190 0,-202 88,-190 150,-144 172,-66 164,34 126,124 62,178 0,190 -62,178 -126,124 -164,34");
        paper.Cut(mask, new Sheet(colour.Darker(.22f), colour.Darker(.3f)) { Height = 1.5f, EdgeWidth = 2 }, () =>
        {
            // The sheets shrink towards the middle and get lighter, from .08 darker to .07
            // lighter, which makes the mask bulge.
            foreach (var (by, tone) in new[] { (-13f, .08f), (-30, 0), (-50, -.07f) })
            {
                using var sheet = mask.Grown(by);
                using var moved = sheet.Placed(4, -5);
                var shade = tone < 0 ? colour.Lighter(-tone) : colour.Darker(tone);
                paper.Lay(moved, shade.Lighter(.03f), shade.Darker(.05f), .8f, 1.7f);
            }
        });
        var dark = colour.Darker(.66f);
        switch (face)
        {
            case Face.Anger:
                Eye(paper, -70, -30, 47, colour.Darker(.08f), gold, new(.34f, 18, .2f, .1f));
                Eye(paper, 82, -30, 45, colour.Darker(.08f), gold, new(.34f, -18, .2f, .1f));
                Brows(paper, "-150,-112,10 -108,-112,40 -58,-82,34 -18,-44,10", dark);
                Mouth(paper, "^-112,92 -60,66 0,74 60,66 ^112,92 96,140 44,156 0,148 -44,156 -96,140");
                // The two outer teeth have a negative height and point up from the lower lip, from
                // 148 to 90. The three inner ones point down from 74 to 104. Both follow the mouth
                // so that they lie on it.
                foreach (var x in new[] { -74f, 74f }) Tooth(paper, x, 148, 15, -58);
                foreach (var x in new[] { -36f, 0, 36 }) Tooth(paper, x, 74, 15, 30);
                break;
            case Face.Sorrow:
                foreach (var (x, y, r) in new[] { (-84f, 76f, 17f), (-96, 116, 14), (92, 70, 17), (104, 112, 14) }) Drop(paper, x, y, r);
                Eye(paper, -70, -30, 47, colour.Darker(.08f), Hex("5a6fa8"), new(.42f, -16, .1f, .16f));
                Eye(paper, 82, -30, 45, colour.Darker(.08f), Hex("5a6fa8"), new(.42f, 16, .1f, .16f));
                Brows(paper, "-146,-60,8 -110,-92,28 -62,-118,24 -26,-130,6", dark);
                Mouth(paper, "^-70,142 -40,104 0,92 40,104 ^70,142 40,128 0,122 -40,128");
                break;
            // Used for laughter. The eyes are plain arcs, closed by the smile, so there is no Eye
            // here to keep in step with the lids.
            default:
                foreach (var x in new[] { -112f, 112f })
                {
                    using var cheek = Oval(x, 34, 34, 25);
                    paper.Lay(cheek, Hex("e07a62"), .2f, 1.2f);
                }
                Lines(paper, dark, 15, "-122,-18 -76,-62 -30,-18", "34,-18 80,-62 126,-18");
                Brows(paper, "-136,-106,8 -100,-134,24 -62,-136,22 -28,-112,6", dark);
                Mouth(paper, "^-118,50 -60,68 0,72 60,68 ^118,50 108,112 60,154 0,164 -60,154 -108,112");
                // Teeth and tongue lie on the dark mouth, so they have to follow Mouth.
                using (var teeth = Closed("^-96,60 -50,72 0,76 50,72 ^96,60 ^84,88 0,100 ^-84,88")) paper.Lay(teeth, ivory, .3f, 1);
                using (var tongue = Oval(4, 142, 50, 20)) paper.Lay(tongue, Hex("cf5266"), .2f, 1);
                break;
        }
        using var nose = Closed("^-16,-26 -22,10 -46,34 -30,54 0,48 30,54 46,34 22,10 ^16,-26");
        paper.Lay(nose, colour.Lighter(.12f), colour.Darker(.04f), .9f, 1.6f);
    }

    static void Brows(Paper paper, string left, SKColor colour)
    {
        using var one = Tube(left, true);
        paper.Lay(one, colour, .7f, 1.4f);
        // Mirrors the left brow: x becomes 8 - x, so an end at -150 appears at 158. The axis lies
        // at 4, a little right of the mask's centre, like the eyes.
        using var other = one.Placed(8, 0, 1, 0, true);
        paper.Lay(other, colour, .7f, 1.4f);
    }

    static void Mouth(Paper paper, string outline)
    {
        using var mouth = Closed(outline);
        paper.Lay(mouth, Hex("3a1526"), Hex("26101c"), 0, 1.4f);
    }

    void Tooth(Paper paper, float x, float y, float wide, float high)
    {
        // Narrows from the full width at y to a fifth of it at the tip. A negative high turns the
        // tooth upward.
        using var tooth = Polygon(new(x - wide, y), new(x + wide, y), new(x + wide * .2f, y + high), new(x - wide * .2f, y + high));
        paper.Lay(tooth, ivory, .4f, 1.1f);
    }
}
