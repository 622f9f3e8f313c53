/*
 * Paints the island map in layers: sea, stepped land, river and road, then everything that stands
 * upright, then clouds. Upright things are not drawn at once; Draw and Woods put them into one
 * list with the y of their foot, and Draw runs the list sorted by y so nearer things cover farther
 * ones. The places table is shared by Road, which puts a marker on each, and Woods, which keeps
 * trees away from them. Landmark hands single buildings to callers, who set the position
 * themselves.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>宵の国 as an island of paper with its six places. On the hard difficulty it is a red night.</summary>
static class WorldMap
{
    /// <summary>
    /// Road repeats these points in its two path strings, and Draw sets the landmarks a little
    /// above them by separate numbers. Moving a place means changing those too.
    /// </summary>
    static readonly (float X, float Y)[] places = [(330, 700), (610, 866), (640, 520), (1060, 420), (1440, 400), (1500, 770)];

    public static void Draw(Paper paper, bool hard)
    {
        SKColor sea = Hex(hard ? "40284a" : "34527e"), land = Hex(hard ? "74485e" : "6f8a7e"), light = Hex(hard ? "94656f" : "98aa98");
        using (var back = Box(-20, -20, 1960, 1120)) paper.Fill(back, sea.Lighter(.06f), sea.Darker(.24f));
        Sea(paper, sea);
        using var shore = Closed((150, 640), (190, 470), (330, 360), (430, 250), (620, 200), (800, 236), (930, 170), (1120, 130), (1330, 170), (1540, 150),
            (1700, 260), (1730, 430), (1810, 560), (1760, 740), (1640, 880), (1440, 930), (1290, 880), (1130, 930), (930, 1000), (740, 960), (560, 1000),
            (380, 950), (270, 830), (170, 780));
        // The outline grows by 46 and 20 for the shallows, is the shore at 0 and shrinks inland
        // below that. The order has to run from largest to smallest, or a wide step would bury the
        // narrower ones.
        foreach (var (grow, colour, height) in new[]
        {
            (46f, sea.Lighter(.12f), .4f), (20, sea.Lighter(.26f), .4f), (0, light.Lighter(.34f), 1.6f), (-16, land.Darker(.06f), .9f),
            (-70, land.Mix(light, .3f), 1.1f), (-150, land.Mix(light, .62f), 1.1f),
        })
        {
            using var step = shore.Grown(grow);
            paper.Lay(step, colour.Lighter(.03f), colour.Darker(.07f), height, 1.8f, .26f);
        }
        // Each point is x, y and width: the river narrows from 50 at the coast to 8 at its upper
        // end. The road comes later and so crosses over it.
        using (var river = Tube("900,1012,50 920,900,42 860,780,36 900,650,32 850,520,28 900,400,20 960,330,8"))
            paper.Lay(river, sea.Lighter(.1f), sea.Lighter(.02f), 0, 2.4f);
        Road(paper);

        // Y is the sorting key, not a position passed to Draw, so each entry has to repeat it in
        // its action. OrderBy is stable: equal keys keep the order in which they were added.
        var things = new List<(float Y, Action Draw)>();
        Woods(paper, things, hard);
        foreach (var (x, y, h) in new[] { (1370f, 330f, 190f), (1490, 350, 250), (1610, 340, 180), (1290, 350, 120) })
            things.Add((y, () => Peak(paper, x, y, h, hard)));
        things.Add((650, () => Placed(paper, 330, 650, 1.5f, () => Harbour(paper, 0, 0))));
        things.Add((830, () => Placed(paper, 590, 830, 1.5f, () => Fair(paper, 0, 0))));
        things.Add((390, () => Placed(paper, 1060, 380, 1.5f, () => Crystals(paper, 0, 0))));
        things.Add((730, () => Placed(paper, 1500, 730, 1.5f, () => Tower(paper, 0, 0, hard))));
        things.Add((800, () => Stages.Wagon.Draw(paper, 1130, 800, 190)));
        // Key 352 falls just after the peaks, whose feet lie at 330 to 350, so the drift covers
        // their lower edges, and before the crystals at 390.
        things.Add((352, () =>
        {
            using var drift = Closed(PathPoint.Corner(1180, 356), (1260, 322), (1380, 332), (1500, 316), (1620, 330), PathPoint.Corner(1716, 356), (1450, 372));
            paper.Lay(drift, Hex(hard ? "c0a4b4" : "e6e2ec"), Hex(hard ? "9c7c90" : "c0bccc"), .8f, 1.8f);
        }
        ));
        foreach (var thing in things.OrderBy(thing => thing.Y)) thing.Draw();

        // Stays outside the sorted list so that clouds lie over land and buildings alike.
        foreach (var (x, y, width, tone) in new[] { (170f, 190f, 280f, .34f), (1790, 130, 240, .3f), (1800, 960, 270, .28f),
            (90, 990, 240, .28f), (960, 70, 190, .24f) })
            Cloud(paper, x, y, width, sea.Lighter(tone), 2);
        Vignette(paper, .4f, 0);
    }

    /// <summary>Returns the landmark of a place, or null.</summary>
    public static Action<Paper>? Landmark(string place) => place switch
    {
        "festival" => paper => Fair(paper, -34, 0),
        "cave" => paper => Crystals(paper, 0, 0),
        "snow" => paper =>
        {
            // The small peak comes first and stands 6 higher, so the large one overlaps it.
            Peak(paper, 62, -6, 110, false);
            Peak(paper, -8, 0, 170, false);
        }
        ,
        "library" => paper => Tower(paper, 0, 0, false),
        _ => null,
    };

    /// <summary>
    /// Moves the origin to x, y, so draw has to paint round 0, 0 with its feet at y = 0. The shadow
    /// is scaled too: 150 becomes 225 at scale 1.5.
    /// </summary>
    public static void Placed(Paper paper, float x, float y, float scale, Action draw)
    {
        paper.Canvas.Save();
        paper.Canvas.Translate(x, y);
        paper.Canvas.Scale(scale);
        paper.FloorShadow(0, 0, 150, .34f);
        draw();
        paper.Canvas.Restore();
    }

    static void Sea(Paper paper, SKColor sea)
    {
        using var ripple = new SKPaint
        {
            IsAntialias = true, Color = sea.Lighter(.5f).Fade(.34f), StrokeWidth = 2.6f,
            Style = SKPaintStyle.Stroke
        };
        var dice = new Dice(11);
        for (var i = 0; i < 170; i++)
        {
            // Three arcs of 14 make a ripple 42 wide. Ripples are strewn over the whole sheet, and
            // the land laid afterwards hides those beneath it.
            using var wave = Svg($"M{dice.Next() * 1920} {dice.Next() * 1080} q7 -8 14 0 q7 8 14 0 q7 -8 14 0");
            paper.Canvas.DrawPath(wave, ripple);
        }
    }

    /// <summary>Draws a paper ribbon from place to place, sewn with gold thread.</summary>
    static void Road(Paper paper)
    {
        using var road = Tube("330,700,24 450,800,24 610,866,24 740,760,24 640,620,24 640,520,24 770,470,24 900,470,24 1060,420,24 " +
            "1210,470,24 " +
            "1330,450,24 1440,400,24 1560,500,24 1590,640,24 1500,770,24", true);
        paper.Lay(road, Hex("efe0c4"), Hex("dcc8aa"), .8f, 1.5f);
        // Has the same 15 points as the ribbon above, without the widths. Change both together or
        // the stitches leave the road.
        using var thread = Open("330,700 450,800 610,866 740,760 640,620 640,520 770,470 900,470 1060,420 1210,470 1330,450 1440,400 " +
            "1560,500 " +
            "1590,640 1500,770");
        // Round caps add 2.5 at each end, so a dash of 15 looks 20 long and the gap of 13 shrinks
        // to 8.
        using var stitches = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5, StrokeCap = SKStrokeCap.Round, Color = Hex("c98f46"),
            PathEffect = SKPathEffect.CreateDash([15, 13], 0),
        };
        paper.Canvas.DrawPath(thread, stitches);
        foreach (var (x, y) in places)
        {
            using var rim = Oval(x, y, 34, 25);
            paper.Lay(rim, Hex("f0cf92"), Hex("c98f4a"), 1.2f, 1.8f);
            using var disc = Oval(x, y - 1, 25, 17);
            paper.Lay(disc, Hex("8c4048"), .2f, 1.6f);
            using var spark = Spark(x, y - 1, 13);
            paper.Lay(spark, Hex("f8e6bc"), .3f, 1);
        }
    }

    /// <summary>Adds trees: many in the north, few along the coast, none on the road.</summary>
    static void Woods(Paper paper, List<(float Y, Action Draw)> things, bool hard)
    {
        var dice = new Dice(23);
        SKColor fir = Hex(hard ? "6c4664" : "4f8270"), round = Hex(hard ? "7a5068" : "6f9678");
        void Grow(float x, float y)
        {
            // Drops a tree inside a box of 80 by 70 to each side of a place: at (700, 460) it is
            // 60 and 60 from (640, 520) and is skipped. The loop counts below are therefore upper
            // limits.
            if (places.Any(place => MathF.Abs(place.X - x) < 80 && MathF.Abs(place.Y - y) < 70)) return;
            // Rolled now, not inside the action, so sorting cannot change a tree's looks. A
            // skipped tree leaves these rolls out, so moving a place also changes the trees that
            // follow.
            var (size, tone, sharp) = (dice.Between(62, 92), dice.Next() * .16f, dice.Next() < .7f);
            things.Add((y, () =>
            {
                paper.FloorShadow(x, y, 40, .3f);
                if (sharp) ChapterMap.Fir(paper, x, y, size, fir.Darker(tone), false);
                else ChapterMap.RoundTree(paper, x, y, size * .84f, round.Darker(tone));
            }
            ));
        }
        // The loops share one dice, so changing a count or the order here shifts the trees of
        // later loops as well.
        for (var i = 0; i < 58; i++) Grow(dice.Between(470, 820), dice.Between(290, 470));
        for (var i = 0; i < 16; i++) Grow(dice.Between(1180, 1420), dice.Between(560, 850));
        for (var i = 0; i < 9; i++) Grow(dice.Between(960, 1100), dice.Between(560, 700));
        for (var i = 0; i < 8; i++) Grow(dice.Between(1620, 1730), dice.Between(440, 760));
        for (var i = 0; i < 7; i++) Grow(dice.Between(380, 520), dice.Between(860, 930));
        for (var i = 0; i < 7; i++) Grow(dice.Between(700, 860), dice.Between(860, 940));
    }

    /// <summary>
    /// x is the middle, y the foot and h the height; the base is 1.24 h wide.
    /// </summary>
    static void Peak(Paper paper, float x, float y, float h, bool hard)
    {
        using var rock = Polygon(new(x - h * .62f, y), new(x, y - h), new(x + h * .62f, y));
        paper.Lay(rock, Hex(hard ? "6a5070" : "8a84ac"), 1.1f, 1.5f);
        // The cap starts at .58 h, where the rock's half width is .62 × .42 = .26 h, so its
        // corners meet the slopes. Changing .62 means changing .26 too.
        using var snow = Polygon(new(x - h * .26f, y - h * .58f), new(x, y - h), new(x + h * .26f, y - h * .58f),
            new(x + h * .1f, y - h * .66f), new(x, y - h * .52f), new(x - h * .12f, y - h * .66f));
        paper.Lay(snow, Hex("f2ecee"), .4f, 1.2f);
    }

    static void Harbour(Paper paper, float x, float y)
    {
        foreach (var (dx, h, color) in new[] { (-70f, 62f, "9a6270"), (-28, 46, "8c7a66"), (10, 56, "74587c") })
        {
            using var wall = Box(x + dx, y - h, 36, h);
            paper.Lay(wall, Hex(color), .8f, 1.3f);
            using var roof = Polygon(new(x + dx - 5, y - h), new(x + dx + 18, y - h - 26), new(x + dx + 41, y - h));
            paper.Lay(roof, Hex("54304a"), .7f, 1.3f);
            Theatre.Window(paper, x + dx + 13, y - h + 14, 9, 13, 3);
        }
        Lighthouse(paper, x + 78, y);
    }

    public static void Lighthouse(Paper paper, float x, float y)
    {
        paper.Glow(x, y - 116, 90, Hex("ffe0a0"), .6f);
        using var tower = Polygon(new(x - 10, y - 106), new(x + 10, y - 106), new(x + 18, y), new(x - 18, y));
        // The slanted stripes reach 28 to each side while the tower is at most 18 wide there, so
        // they are drawn within Cut rather than laid on afterwards.
        paper.Cut(tower, new Sheet(Hex("eadccf")) { Height = .9f, EdgeWidth = 1.4f }, () =>
        {
            foreach (var low in new[] { -96f, -62, -28 })
            {
                using var stripe = Polygon(new(x - 28, y + low + 6), new(x + 28, y + low - 4), new(x + 28, y + low + 12), new(x - 28, y + low + 22));
                paper.Flat(stripe, Hex("c4474a"));
            }
        });
        using var top = Closed(PathPoint.Corner(x - 14, y - 106), (x, y - 132), PathPoint.Corner(x + 14, y - 106));
        paper.Lay(top, Hex("c4474a"), .7f, 1.3f);
    }

    /// <summary>
    /// Reaches from x - 65 at the outermost car to x + 136 at the tent, so x is not the middle;
    /// Landmark passes -34 to bring the whole near the centre.
    /// </summary>
    static void Fair(Paper paper, float x, float y)
    {
        using var ring = Disc(x, y - 74, 56);
        paper.Line(ring, Hex("c98a72"), 7);
        for (var i = 0; i < 8; i++)
        {
            // Eight steps of 45 close the circle, and the even count lets the two car colours
            // alternate without a clash. Cars hang 6 below their spoke's end.
            var at = Polar(x, y - 74, 56, i * 45);
            using var spoke = Open((x, y - 74), (at.X, at.Y));
            paper.Line(spoke, Hex("a8706c"), 3);
            using var car = Disc(at.X, at.Y + 6, 9);
            paper.Lay(car, i % 2 == 0 ? Hex("d0584c") : Hex("e0a850"), .6f, 1.2f);
        }
        using var tent = Polygon(new(x + 40, y), new(x + 88, y - 66), new(x + 136, y));
        paper.Lay(tent, Hex("b8434a"), 1, 1.5f);
        using var stripe = Polygon(new(x + 76, y), new(x + 88, y - 66), new(x + 100, y));
        paper.Lay(stripe, Hex("ecdfcd"), 0, 1.1f);
    }

    static void Crystals(Paper paper, float x, float y)
    {
        Cave.Crystal(paper, x - 38, y - 6, 62, Hex("7f8cd8"));
        Cave.Crystal(paper, x + 38, y - 4, 58, Hex("b873c4"));
        // The tallest crystal stands lowest and comes last, in front of the other two.
        Cave.Crystal(paper, x, y + 2, 92, Hex("4f9cc0"));
    }

    static void Tower(Paper paper, float x, float y, bool hard)
    {
        using var wall = Box(x - 34, y - 112, 68, 112);
        paper.Lay(wall, Hex(hard ? "6a4a68" : "84607c"), 1, 1.5f);
        // Starts at y - 110, 2 below the top of the wall, so no gap shows, and overhangs it by 8
        // on each side.
        using var dome = Closed(PathPoint.Corner(x - 42, y - 110), (x - 30, y - 146), (x, y - 166), (x + 30, y - 146), PathPoint.Corner(x + 42, y - 110));
        paper.Lay(dome, Hex("3f6a78"), 1, 1.5f);
        // Has to come after the wall, which would cover it, and before the window, which stays
        // crisp on top.
        paper.Glow(x, y - 74, 60, Hex("ffc46a"), .5f);
        using var window = Disc(x, y - 76, 18);
        paper.Lay(window, Hex("ffe0a0"), 0, 2);
        using var book = Polygon(new(x - 26, y - 10), new(x, y - 22), new(x + 26, y - 10), new(x + 26, y - 30), new(x, y - 42), new(x - 26, y - 30));
        paper.Lay(book, Hex("f0e4d4"), .7f, 1.3f);
    }
}
