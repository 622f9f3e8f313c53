/*
 * Paints interiors for menu pictures, and offers parts such as walls, lamps and weekday doors to
 * other scenes. Shop, Wagon, Wardrobe and Projector start from Wall, which lays panels, floor and
 * rail; Mirrors builds its own background. Furniture and light then go on top from back to front,
 * with the vignette as the last step. Small helpers take a foot, a middle or a left edge as their
 * anchor, so check which one before placing them.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Stages.Theatre;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>Rooms of the wagon and of the places where it stops.</summary>
static class Rooms
{
    static readonly SKColor Gold = Palette.Gold, Wood = Hex("6d4a4a");

    /// <summary>Draws upright panels from the ceiling to the foot of the wall, with a rail.</summary>
    public static void Wall(Paper paper, SKColor color, float foot, float wide = 148)
    {
        // The step must be above zero, or the loop never ends. Panels begin left of the picture,
        // and the last one may run past the right edge; with the default width there are 14, from
        // -30 to 1894.
        for (var x = -30f; x < 1960; x += wide)
        {
            // Reaches 10 below the foot, so that boards and rail cover its lower edge.
            using var panel = Box(x, -20, wide, foot + 30);
            // The panel's index, 0, 1, 2 and so on, decides its tone: odd panels are darkened by
            // .07.
            var tone = color.Darker((int)((x + 30) / wide) % 2 * .07f);
            paper.Lay(panel, tone.Lighter(.02f), tone.Darker(.16f), .5f, 1.3f, .16f);
        }
        Boards(paper, foot, color.Mix(Hex("6a4544"), .5f).Darker(.08f));
        using var rail = Box(-20, foot - 16, 1960, 20);
        paper.Lay(rail, color.Lighter(.14f), color, 1, 1.5f);
    }

    static void Shelf(Paper paper, float x, float y, float width)
    {
        // Both arms sit 24 in from the ends; for x = 340 and a width of 280 they start at 364 and
        // 586. The board is laid afterwards and hides their tops.
        foreach (var side in new[] { x + 24, x + width - 34 })
        {
            using var arm = Polygon(new(side, y), new(side + 10, y), new(side + 10, y + 44));
            paper.Lay(arm, Wood, .8f, 1.3f);
        }
        using var board = Box(x, y, width, 16, 3);
        paper.Lay(board, Hex("a07058"), Hex("845848"), 1.4f, 1.6f);
    }

    static void Jar(Paper paper, float x, float foot, float height, SKColor color)
    {
        // Half the width of the jar. All other sizes also derive from the height, so a jar of any
        // size keeps its proportions.
        var w = height * .34f;
        using var glass = Closed((x - w * .7f, foot - height * .8f), (x + w * .7f, foot - height * .8f), (x + w, foot - height * .5f),
            PathPoint.Corner(x + w * .9f, foot), PathPoint.Corner(x - w * .9f, foot), (x - w, foot - height * .5f));
        paper.Lay(glass, color.Lighter(.1f), color.Darker(.06f), .8f, 1.5f);
        // Reaches down to .78 of the height while the glass ends at .8, so the lid sits slightly
        // over the opening.
        using var lid = Box(x - w * .74f, foot - height * .95f, w * 1.48f, height * .17f, 4);
        paper.Lay(lid, Hex("c9925a"), .6f, 1.3f);
        using var label = Box(x - w * .5f, foot - height * .52f, w, height * .3f, 3);
        paper.Lay(label, Hex("e9dcc6"), .2f, 1);
    }

    public static void CeilingLamp(Paper paper, float x, float y, float r, SKColor color)
    {
        using var cord = new SKPaint { IsAntialias = true, Color = Hex("2c1828"), StrokeWidth = 3 };
        // Ends at the top of the lantern and starts above the picture, so the lamp seems to hang
        // from the ceiling.
        paper.Canvas.DrawLine(x, -10, x, y - r, cord);
        // The glow goes under the lantern and reaches six radii, 216 for a lamp of 36.
        paper.Glow(x, y, r * 6, Hex("ffc46a"), .42f);
        Lantern(paper, x, y, r, color);
    }

    /// <summary>Draws the room behind a stall, which covers most of it.</summary>
    public static void Shop(Paper paper)
    {
        Wall(paper, Hex("4a3548"), 1000);
        CeilingLamp(paper, 1318, 214, 32, Hex("e9a94e"));
        Vignette(paper, .4f, 0);
    }

    /// <summary>Draws the inside of 月見号: a round window with the moon, bunk curtains, and a table with tea.</summary>
    public static void Wagon(Paper paper)
    {
        Wall(paper, Hex("744650"), 850, 120);
        using (var frame = Disc(960, 360, 216)) paper.Lay(frame, Hex("b07a50"), Hex("8a5a3e"), 1.8f, 2);
        // The pane is 30 smaller than the frame, which leaves the wooden ring.
        using (var sky = Disc(960, 360, 186))
            paper.Cut(sky, new Sheet(Hex("51486e"), Hex("8a6480")) { Height = 0 }, () =>
            {
                paper.Glow(1010, 320, 240, Hex("ffdca8"), .5f);
                Moon(paper, 1010, 320, 78);
                using var hill = Hill(new(700, 0, 1240, 700), 480, 12, 1);
                paper.Lay(hill, Hex("4a3550"), 1, 1.5f);
                Cypress(paper, 870, 500, 100, Hex("3f2d48"));
                Cypress(paper, 910, 500, 76, Hex("3f2d48"));
            });
        // The bars match the pane: 360 and 960 plus or minus 186 give 174 to 546 here and 774 to
        // 1146 for the other. Another pane radius needs new bars.
        using (var cross = Box(954, 174, 12, 372)) paper.Lay(cross, Hex("a06c48"), .9f, 1.4f);
        using (var bar = Box(774, 354, 372, 12)) paper.Lay(bar, Hex("a06c48"), .9f, 1.4f);
        // Written for the left side only. The curtain comes last so that it falls in front of the
        // shelf.
        paper.OnBothSides(() =>
        {
            Shelf(paper, 340, 420, 280);
            // The foot is 2 below the top of the shelf at 420, so the jars do not seem to float.
            Jar(paper, 396, 422, 84, Hex("6f8c78"));
            Jar(paper, 462, 422, 104, Hex("a8694c"));
            Jar(paper, 536, 422, 76, Hex("6a6a98"));
            Curtain(paper, 250, 150, 220, 620, 5, true, .04f);
        });
        CeilingLamp(paper, 620, 190, 36, Hex("e9a94e"));
        CeilingLamp(paper, 1300, 190, 36, Hex("e9a94e"));
        paper.FloorShadow(960, 1010, 620, .5f);
        // The legs span 760 to 790 and 1130 to 1160, evenly about 960. They start at the middle of
        // the table top, which is painted next and hides their upper ends.
        foreach (var x in new[] { 760f, 1130 })
        {
            using var leg = Box(x, 880, 30, 130, 4);
            paper.Lay(leg, Hex("6d4438"), 1, 1.5f);
        }
        using (var table = Oval(960, 880, 330, 54)) paper.Lay(table, Hex("b07a54"), Hex("8f5f44"), 1.8f, 2);
        Cup(paper, 860, 872);
        Cup(paper, 1040, 884);
        // The pot follows the table and the cups; handle, spout and lid are then laid over the
        // edges of its body.
        using (var pot = Closed((890, 840), (960, 800), (1000, 846), (980, 884), (910, 884)))
            paper.Lay(pot, Hex("4f7a88"), Hex("3a5c70"), 1.2f, 1.6f);
        using (var handle = Tube("896,834,12 870,838,12 866,866,12 900,876,12", true)) paper.Lay(handle, Hex("3a5c70"), .6f, 1.4f);
        using (var spout = Tube("985,868,26 1016,850,17 1030,824,10")) paper.Lay(spout, Hex("4f7a88"), .6f, 1.4f);
        using (var lid = Oval(948, 806, 30, 9)) paper.Lay(lid, Hex("c99450"), .8f, 1.4f);
        Vignette(paper, .36f, 0);
    }

    /// <summary>
    /// Here y is the middle of the saucer. The cup rises from y - 2 to its rim at y - 34, where the
    /// tea lies as an ellipse 1 narrower than the rim on each side.
    /// </summary>
    static void Cup(Paper paper, float x, float y)
    {
        using var saucer = Oval(x, y, 40, 9);
        paper.Lay(saucer, Hex("e6d8c8"), .7f, 1.3f);
        using var cup = Svg($"M{x - 24} {y - 34} L{x + 24} {y - 34} Q{x + 22} {y - 4} {x} {y - 2} Q{x - 22} {y - 4} {x - 24} {y - 34} Z");
        paper.Lay(cup, Hex("f0e4d4"), Hex("d8c6b8"), .7f, 1.4f);
        using var tea = Oval(x, y - 34, 23, 5);
        paper.Lay(tea, Hex("b06a3c"), 0, 1.2f);
        // Two relative curves of 24 each lead from y - 44 up to y - 92, bending first left and
        // then right.
        using var steam = Svg($"M{x} {y - 44} q-10 -12 0 -24 q10 -12 0 -24");
        paper.Line(steam, Hex("fff4e4").Fade(.3f), 3);
    }

    /// <summary>Draws the rail with the costumes of all roles.</summary>
    public static void Wardrobe(Paper paper)
    {
        Wall(paper, Hex("4c3850"), 900);
        using (var rail = Box(-20, 214, 1960, 14, 6)) paper.Lay(rail, Gold, Hex("a8743c"), 1.4f, 1.6f);
        SKColor[] cloth = [Hex("7c3440"), Hex("3f5a84"), Hex("4f7258"), Hex("8f6a3c"), Hex("5f4a7c"), Hex("84525f"), Hex("3f6a70")];
        var dice = new Dice(5);
        for (var i = 0; i < 13; i++)
        {
            // The length is rolled before the width, and the order matters for the look: swapping
            // them or adding a roll changes all the robes. Here w is half the width at the hem.
            float x = 70 + i * 149, length = dice.Between(420, 570), w = dice.Between(58, 80);
            // True for the nine robes from x = 368 to 1560. They are darkened more, which keeps
            // the middle calm behind text.
            var middle = MathF.Abs(x - 960) < 620;
            // Steps of 3 through 7 colours visit 0, 3, 6, 2, 5, 1, 4 before repeating, so
            // neighbours always differ.
            var color = cloth[i * 3 % 7].Darker(middle ? .34f : .12f);
            using var hook = Svg($"M{x} 232 Q{x + 16} 222 {x + 8} 212 M{x} 232 L{x - 40} 256 M{x} 232 L{x + 40} 256");
            paper.Line(hook, Gold.Darker(.2f), 4);
            using var robe = Closed(PathPoint.Corner(x - 16, 246), PathPoint.Corner(x + 16, 246), PathPoint.Corner(x + 46, 262), (x + w * .62f, 400),
                PathPoint.Corner(x + w, 250 + length), (x, 262 + length), PathPoint.Corner(x - w, 250 + length), (x - w * .62f, 400),
                PathPoint.Corner(x - 46, 262));
            // The folds and the hem line are painted within the robe's cut, because they run past
            // its outline: the folds go to 280 + length, while the robe ends at 262 + length.
            paper.Cut(robe, new Sheet(color.Lighter(.04f), color.Darker(.2f)) { Height = 1.4f, EdgeWidth = 1.6f }, () =>
            {
                foreach (var k in new[] { -.5f, 0, .5f })
                {
                    using var fold = Polygon(new(x + k * 30, 330), new(x + k * w * 1.5f + 10, 280 + length), new(x + k * w * 1.5f - 16, 280 + length));
                    paper.Flat(fold, color.Darker(.5f).Fade(.4f));
                }
                using var hem = Svg($"M{x - w - 6} {236 + length} Q{x} {248 + length} {x + w + 6} {236 + length}");
                paper.Line(hem, Gold.Fade(.6f), 5);
            });
        }
        Vignette(paper, .46f, 0);
    }

    /// <summary>
    /// Draws 錆びた映写機, a projector on a shelf in the wagon's back room. Above the heads of the troupe it shows the last scene of a role on the wall. The
    /// podiums are at the same height as in <see cref="DressingRooms.Stage"/>.
    /// </summary>
    public static void Projector(Paper paper)
    {
        Wall(paper, Hex("3c3040"), 768);
        // These are edges, so the picture on the wall is 950 wide and 562 high. Box needs the
        // sizes, ClipRect takes the rectangle itself.
        var shown = new SKRect(380, 128, 1330, 690);
        using (var screen = Box(shown.Left, shown.Top, shown.Width, shown.Height, 8)) paper.Lay(screen, Hex("d8c8b4"), Hex("b4a09a"), 1.8f, 2);
        paper.Canvas.Save();
        // The hill runs from 360 to 1350 and down to 760, beyond the picture on all three sides,
        // and is trimmed here. The clip must end before the beam, which starts outside it.
        paper.Canvas.ClipRect(shown);
        using (var disc = Disc(668, 400, 214)) paper.Flat(disc, Hex("fff0cc").Fade(.7f));
        foreach (var (x, high) in new[] { (466f, 150f), (900, 130), (1210, 180) }) Cypress(paper, x, 640, high + 24, Hex("8d7a80"));
        // Follows the trees to hide their feet at 640.
        using (var hill = Hill(new(360, 0, 1350, 760), 606, 18, 2)) paper.Flat(hill, Hex("8b777c"));
        paper.Canvas.Restore();
        // Starts at the lens, at x = 208 between 202 and 232, and opens towards corners of the
        // shown picture. Moving the machine or the picture means changing these points too.
        using (var beam = Polygon(new(208, 202), new(208, 232), new(380, 690), new(1330, 690), new(1330, 128)))
        using (var light = new SKPaint { IsAntialias = true, IsDither = true })
        {
            // Fades from .5 at the lens to .06 at x = 1200; Clamp keeps that value up to the end
            // of the beam at 1330.
            light.Shader = SKShader.CreateLinearGradient(new(208, 0), new(1200, 0),
                [Hex("fff0c8").Fade(.5f), Hex("fff0c8").Fade(.06f)], SKShaderTileMode.Clamp);
            paper.Canvas.DrawPath(beam, light);
        }
        foreach (var x in new[] { 84f, 226 })
        {
            using var bracket = Polygon(new(x - 8, 284), new(x + 8, 284), new(x + 8, 338), new(x - 8, 316));
            paper.Lay(bracket, Hex("5a4248"), .8f, 1.4f);
        }
        using (var shelf = Box(36, 274, 244, 16, 3)) paper.Lay(shelf, Hex("8a5f48"), Hex("6a473a"), 1.6f, 1.6f);
        // Halves the machine and then shifts it. The lens edge at 456 becomes 456 * .5 - 20 = 208,
        // where the beam starts, and the foot at 690 becomes 690 * .5 - 71 = 274, the top of the
        // shelf.
        paper.At(-20, -71, () => Machine(paper), 0, .5f);
        Vignette(paper, .46f, 0);
    }

    /// <summary>
    /// Uses coordinates at double size; Projector scales and places the result.
    /// </summary>
    static void Machine(Paper paper)
    {
        using (var body = Box(170, 520, 240, 170, 14)) paper.Lay(body, Hex("8a5c46"), Hex("64423c"), 1.8f, 1.8f);
        using (var lens = Polygon(new(406, 550), new(456, 542), new(456, 612), new(406, 604)))
            paper.Lay(lens, Gold, Palette.DeepGold, 1.2f, 1.5f);
        foreach (var (x, y, r) in new[] { (220f, 450f, 92f), (392, 470, 74) })
        {
            using var reel = Disc(x, y, r);
            paper.Lay(reel, Hex("7c5648"), Hex("5c4040"), 1.4f, 1.7f);
            // Five holes at steps of 72 degrees fill the circle. Their far edge lies at .78 of the
            // radius, so they stay inside the reel.
            for (var i = 0; i < 5; i++)
            {
                var at = Polar(x, y, r * .58f, i * 72 - 90);
                using var hole = Disc(at.X, at.Y, r * .2f);
                paper.Lay(hole, Hex("33252f"), 0, 1.4f);
            }
            using var hub = Disc(x, y, r * .16f);
            paper.Lay(hub, Gold, .6f, 1.3f);
        }
    }

    /// <summary>The colours of the weekdays, starting on Sunday.</summary>
    public static readonly SKColor[] Days =
        [Hex("b8543f"), Hex("c9b07a"), Hex("b03f46"), Hex("4474a4"), Hex("5a8c5c"), Hex("c9923f"), Hex("7a5c4c")];

    /// <summary>
    /// Builds a doorway with a half-round top. The centre stays at top + width / 2 for any inset,
    /// so nested arches are concentric: with a width of 240 and an inset of 18 the radius is 102
    /// and the crown lies at top + 18. The inset must stay below half the width. The foot is not
    /// drawn in, and the caller disposes the path.
    /// </summary>
    public static SKPath Arch(float x, float width, float top, float foot, float inset)
    {
        float left = x + inset, right = x + width - inset, r = width / 2 - inset;
        return Svg($"M{left} {foot} L{left} {top + width / 2} A{r} {r} 0 0 1 {right} {top + width / 2} L{right} {foot} Z");
    }

    /// <summary>Draws the closed door of a weekday in its frame.</summary>
    public static void Door(Paper paper, int day, float x, float width, float top, float foot)
    {
        using (var frame = Arch(x, width, top, foot, 0)) paper.Lay(frame, Hex("8a6448"), Hex("644638"), 1.8f, 1.8f);
        // The leaf is inset, so the frame laid before it remains visible around the sides and the
        // arch.
        DoorLeaf(paper, day, x, width, top, foot);
    }

    /// <summary>
    /// Can be used without the frame. The day is an index from 0 to 6; any other value already
    /// throws at the colour lookup, before Sign is reached.
    /// </summary>
    public static void DoorLeaf(Paper paper, int day, float x, float width, float top, float foot)
    {
        // Sizes are given for a door 240 wide and grow with it, so at 480 the disc's radius is 112
        // instead of 56.
        var (color, scale) = (Days[day].Darker(.22f), width / 240);
        using var door = Arch(x, width, top, foot, 18 * scale);
        paper.Lay(door, color.Lighter(.04f), color.Darker(.3f), 0, 2);
        using var seam = new SKPaint { IsAntialias = true, Color = Hex("1c0f18").Fade(.4f), StrokeWidth = 2 };
        // The lines start below the arch. At .3 and .7 of a 240 wide door the leaf's edge lies at
        // top + 30, and the lines begin at top + 46.
        foreach (var k in new[] { .3f, .5f, .7f }) paper.Canvas.DrawLine(x + width * k, top + 46 * scale, x + width * k, foot, seam);
        float middle = x + width / 2, high = top + 150 * scale;
        paper.Glow(middle, high, 130 * scale, Days[day].Lighter(.3f), .3f);
        using var disc = Disc(middle, high, 56 * scale);
        paper.Lay(disc, Gold, Hex("a8743c"), 1.2f, 1.7f);
        using var inner = Disc(middle, high, 46 * scale);
        paper.Lay(inner, color.Darker(.3f), 0, 2);
        // The sign is built around the origin at its base size, then scaled and moved in one step.
        // Its points lie at most about 43 from the middle, inside the inner disc of 46.
        using var sign = Sign(day, 0, 0).Placed(middle, high, scale);
        paper.Lay(sign, Hex("f4e2bc"), Hex("e4c68c"), .7f, 1.4f);
        using var ring = Disc(x + width * .78f, top + (foot - top) * .62f, 15 * scale);
        paper.Line(ring, Gold, 6 * scale);
    }

    /// <summary>Returns the sign of a weekday: sun, moon, fire, water, wood, gold, earth.</summary>
    static SKPath Sign(int day, float x, float y) => day switch
    {
        0 => Star(x, y, 37, 22, 12),
        1 => Disc(x - 4, y, 32).Without(Disc(x + 13, y - 8, 28)),
        2 => Closed(PathPoint.Corner(x + 3, y - 36), (x + 14, y - 8), (x + 25, y + 12), (x, y + 33), (x - 25, y + 10), (x - 10, y - 10)),
        3 => Closed(PathPoint.Corner(x, y - 35), (x + 23, y + 10), (x, y + 32), (x - 23, y + 10)),
        4 => Polygon(new(x, y - 36), new(x + 27, y + 14), new(x + 6, y + 14), new(x + 6, y + 32), new(x - 6, y + 32), new(x - 6, y + 14), new(x - 27, y + 14)),
        5 => Spark(x, y, 38),
        _ => Polygon(new(x - 36, y + 24), new(x - 9, y - 24), new(x + 5, y - 2), new(x + 15, y - 14), new(x + 36, y + 24)),
    };

    /// <summary>Draws the hall with the mirrors from which other troupes step.</summary>
    public static void Mirrors(Paper paper, SKColor color, SKColor night)
    {
        using (var back = Box(-20, -20, 1960, 1120)) paper.Fill(back, night.Lighter(.1f), night);
        for (var i = 0; i < 9; i++)
        {
            // The fifth stripe is centred on 960. Stripes are 116 wide at a distance of 232, so
            // the gaps are as wide as the stripes.
            var x = 960 + (i - 4) * 232f;
            using var stripe = Box(x - 58, -20, 116, 900);
            paper.Lay(stripe, color.Darker(.46f), color.Darker(.62f), 1, 1.5f, .14f);
        }
        // Two pairs stand evenly about 960, with the widest and highest mirror in the middle.
        foreach (var (x, w, top) in new[] { (250f, 250f, 210f), (1670, 250, 210), (560, 290, 160), (1360, 290, 160), (960, 430, 70) })
        {
            var arch = w / 2;
            // Unlike Arch, this also raises the foot by the inset, so the frame closes below the
            // glass. For the middle mirror the inset is about 30, which gives a radius of 185 and
            // a foot at 810.
            SKPath Glass(float inset) => Svg($"M{x - arch + inset} {840 - inset} L{x - arch + inset} {top + arch} A{arch - inset} " +
                $"{arch - inset} 0 0 1 {x + arch - inset} {top + arch} L{x + arch - inset} {840 - inset} Z");
            using var frame = Glass(0);
            paper.Lay(frame, Gold, Hex("94643a"), 2, 2);
            using var glass = Glass(w * .07f);
            paper.Cut(glass, new Sheet(color.Lighter(.3f), color.Darker(.2f)) { Height = 0, EdgeWidth = 4, Edge = night }, () =>
            {
                paper.Glow(x, top + w * .8f, w * .8f, Hex("fff0d0"), .34f);
                foreach (var k in new[] { -.3f, .12f })
                {
                    // Each band is a fifth of the mirror wide and slants left by .7 of its width.
                    // It runs down to 860, past the glass, and therefore belongs inside the cut.
                    using var shine = Polygon(new(x + w * k, top), new(x + w * (k + .2f), top), new(x + w * (k - .5f), 860), new(x + w * (k - .7f), 860));
                    paper.Flat(shine, Hex("fff4e4").Fade(.1f));
                }
            });
            // The arch peaks exactly at top, so the spark sits on its crown and scales with the
            // width.
            using var crest = Spark(x, top - 2, w * .11f);
            paper.Lay(crest, Hex("f8e4b4"), 1, 1.6f);
        }
        // Covers the stripes, which reach down to 880, and leaves 10 of wall below the mirrors.
        Boards(paper, 850, color.Mix(Hex("5f3f44"), .4f).Darker(.2f));
        // Has fixed coordinates around x = 960 and fits only the middle mirror with its top at 70;
        // it is painted after the loop to lie over that mirror's crest.
        using (var crown = Svg("M900 108 L928 142 L960 84 L992 142 L1020 108 L1010 174 H910 Z"))
            paper.Lay(crown, Hex("f4cf86"), Gold, 1.6f, 1.8f);
        Vignette(paper, .42f, 0);
    }
}
