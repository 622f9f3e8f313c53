/*
 * Paints a weekday's door as pictures of one size: the shut door, the open frame with a small
 * landscape behind it, and the leaf swung out on its hinge. They are built from the same measures,
 * so they line up when laid over each other. DrawOpen does the larger part: it mixes the day's
 * colour into sky and light, calls Land for the scenery, then closes the view with the frame.
 * Things are laid from back to front, so the order of the calls decides what covers what. The day
 * must be 0 to 6, as it picks a colour from tables.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>The door of a weekday (0 is Sunday), as it stands in the middle of the stage. The sill is at the same place in each picture.</summary>
static class DayDoor
{
    public const int Width = 620, Height = 660;
    /// <summary>
    /// The door spans x 150 to 470, so its middle is 310. The scenery is written in fixed
    /// coordinates around that 310, so a change of X or Wide means moving the scenery too.
    /// </summary>
    const float X = 150, Wide = 320, Top = 24, Foot = 630, Inset = 24;

    /// <summary>Colour of the nearest ground in each day's land.</summary>
    static readonly SKColor[] lands = [Hex("a04c34"), Hex("7d6a48"), Hex("8e2f3c"), Hex("2c6198"), Hex("2a7354"), Hex("a06a24"), Hex("694a40")];

    public static void DrawClosed(Paper paper, int day) => Rooms.Door(paper, day, X, Wide, Top, Foot);

    /// <summary>Draws the empty frame and the land behind it.</summary>
    public static void DrawOpen(Paper paper, int day)
    {
        using var whole = Rooms.Arch(X, Wide, Top, Foot, 0);
        using var opening = Rooms.Arch(X, Wide, Top, Foot, Inset);
        using (var wall = Rooms.Arch(X, Wide, Top, Foot, 4)) paper.Lay(wall, Hex("7c563f"), 2, 0);
        // Bright daylight, since it lights the hall.
        var (light, night) = (Rooms.Days[day].Mix(Hex("fff0b8"), .72f), Rooms.Days[day].Darker(.22f));
        paper.Cut(opening, new Sheet(light.Mix(night, .5f), night) { Height = 0, EdgeWidth = 4, Edge = Hex("4a3228") }, () =>
        {
            // The discs shrink from radius 330 to 132 while the share of light grows from .34 to
            // 1, so the glow steps inwards and the last disc has the full daylight colour.
            for (var i = 0; i < 4; i++)
            {
                using var disc = Wavy(310, 270, 330 - i * 66, 9, 9, day * 7 + i * 14);
                paper.Lay(disc, night.Mix(light, .34f + i * .22f), 1.3f, 1.6f);
            }
            paper.Glow(310, 270, 250, Hex("fff6d0"), .42f);
            Land(paper, day, light);
            // The thick frame, which casts a shadow on the land.
            using var room = Box(0, -40, Width, Foot + 120);
            using var frame = room.Without(opening);
            paper.Lay(frame, Hex("7c563f"), 4, 0);
        });
        using var rim = whole.Without(opening);
        paper.Lay(rim, Hex("a87a54"), Hex("7c563f"), .4f, 2);
        paper.Line(opening, Hex("fff2c4").Fade(.34f), 3);
    }

    static void Land(Paper paper, int day, SKColor light)
    {
        void Hill(float y, float phase, SKColor color)
        {
            using var hill = Scenery.Hill(new(100, 0, 520, 700), y, 16, phase, 4);
            paper.Lay(hill, color, color.Darker(.2f), 1.4f, 1.7f);
        }
        void Path()
        {
            using var path = Closed("^262,640 300,580 318,540 300,500 ^312,486 ^326,486 330,520 350,566 ^380,640");
            paper.Lay(path, Hex("f4e4bc"), Hex("e0c48c"), .5f, 1.4f);
        }
        SKColor far = lands[day].Mix(light, .24f), near = lands[day];
        switch (day)
        {
            case 0:
                using (var sun = Star(310, 300, 96, 74, 16)) paper.Lay(sun, Hex("fbe3a0"), Hex("f0b860"), 1.4f, 2);
                Hill(470, 1, far);
                break;
            case 1:
                Scenery.Moon(paper, 310, 250, 82);
                Hill(470, 2, far);
                foreach (var (x, y) in new[] { (220f, 330f), (400, 360), (240, 160), (390, 150) })
                    using (var star = Spark(x, y, 15)) paper.Lay(star, Hex("fff4d8"), .4f, 1);
                break;
            case 2:
                Hill(480, 3, far);
                foreach (var (x, y, s) in new[] { (240f, 500f, .9f), (378, 505, 1f), (310, 470, 1.35f) })
                    using (var fire = Closed((3, -86), (30, -30), (48, 14), (0, 56), (-46, 14), (-20, -26)).Placed(x, y, s))
                        paper.Lay(fire, Hex("f7c15c"), Hex("e0633c"), 1, 1.8f);
                break;
            case 3:
                // The mix with light falls with y: 440 gives .475, 478 gives .24 and 516 gives 0,
                // so the farthest wave is the palest.
                foreach (var (y, phase) in new[] { (440f, 0f), (478, 2), (516, 4) }) Hill(y, phase, far.Mix(light, (516 - y) / 160));
                using (var boat = Closed("^262,452 ^362,452 ^342,482 ^282,482")) paper.Lay(boat, Hex("8a5a3c"), 1, 1.6f);
                using (var sail = Polygon(new(312, 350), new(364, 444), new(312, 444))) paper.Lay(sail, Hex("fbf2e2"), 1, 1.6f);
                break;
            case 4:
                Hill(480, 1, far);
                // The two tall outer trees, at 222 and 410, are darkened less than the short inner
                // ones. A changed x here must be changed in the pattern below as well.
                foreach (var (x, high) in new[] { (222f, 280f), (266, 200), (410, 310), (364, 220) })
                    Theatre.Cypress(paper, x, 580, high, near.Darker(x is 222 or 410 ? .06f : .2f));
                break;
            case 5:
                Hill(490, 2, far);
                foreach (var (x, y, r) in new[] { (250f, 500f, 34f), (372, 506, 38), (310, 474, 46), (284, 528, 26), (346, 534, 28) })
                {
                    using var coin = Oval(x, y, r, r * .8f);
                    paper.Lay(coin, Hex("f8d98c"), Hex("d99f3c"), 1, 1.8f);
                    using var spark = Spark(x, y, r * .5f);
                    paper.Lay(spark, Hex("fff4d0"), .3f, 1);
                }
                break;
            default:
                foreach (var (x, y, w, color) in new[] { (236f, 300f, 130f, far), (390, 270, 140, far), (310, 220, 150, near) })
                {
                    using var peak = Polygon(new(x - w, 540), new(x, y), new(x + w, 540));
                    paper.Lay(peak, color.Lighter(.1f), color, 1.3f, 1.7f);
                    // The upper corners lie 22 percent down each slope, so they meet the peak's
                    // edges exactly. For the peak at 310, 220 with w 150 the right one is 343,
                    // 290.4. The points at .17 and .24 make the lower edge jagged.
                    using var snow = Polygon(new(x - w * .22f, y + (540 - y) * .22f), new(x, y),
                        new(x + w * .22f, y + (540 - y) * .22f), new(x + w * .06f, y + (540 - y) * .17f),
                        new(x - w * .06f, y + (540 - y) * .24f));
                    paper.Lay(snow, Hex("f4ecdf"), .4f, 1.2f);
                }
                break;
        }
        // The nearest hill comes after the day's own scenery and covers its foot. The path,
        // mushrooms and fireflies follow, since they belong in front of it.
        Hill(548, day, near);
        if (day != 3) Path();
        if (day == 4)
        {
            Scenery.Mushroom(paper, 232, 596, 30, Hex("c83d3f"), Hex("eadccb"));
            Scenery.Mushroom(paper, 398, 604, 38, Hex("c83d3f"), Hex("eadccb"));
        }
        foreach (var (x, y) in new[] { (226f, 420f), (396, 450), (250, 380) }) Scenery.Firefly(paper, x, y, Hex("ffe9b0"));
    }

    /// <summary>Draws the open door leaf. It opens towards the viewer, so its outer edge is larger.</summary>
    public static void DrawLeaf(Paper paper, int day)
    {
        const float hinge = X + Inset, middle = (Top + Foot) / 2;
        var turned = new SKMatrix(-.42f, 0, 0, 0, 1, 0, -.00045f, 0, 1);
        paper.Canvas.Save();
        // The hinge is moved to the origin, the leaf turned, and the hinge moved back, so points
        // on the hinge line stay put. A point 272 to its right is divided by 1 - .00045 * 272 =
        // .878: it lands about 130 to the left and is stretched 1.14 times in height.
        paper.Canvas.Concat(SKMatrix.CreateTranslation(-hinge, -middle).PostConcat(turned).PostConcat(SKMatrix.CreateTranslation(hinge, middle)));
        Rooms.DoorLeaf(paper, day, X, Wide, Top, Foot);
        paper.Canvas.Restore();
    }
}
