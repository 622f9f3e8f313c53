using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>宵の国 as an island of paper, with its six places; at the hard difficulty the same land in a red night.</summary>
static class WorldMap
{
    public static void Draw(Paper paper, bool hard)
    {
        SKColor sea = Hex(hard ? "3a2440" : "34507c"), land = Hex(hard ? "7c5262" : "8c9484"), dark = Hex(hard ? "43263a" : "4a5f68");
        using (var back = Box(-20, -20, 1960, 1120)) paper.Fill(back, sea.Lighter(.05f), sea.Darker(.2f));
        using (var ripple = new SKPaint { IsAntialias = true, Color = sea.Lighter(.5f).Fade(.3f), StrokeWidth = 2.4f,
            Style = SKPaintStyle.Stroke })
        {
            var dice = new Dice(11);
            for (var i = 0; i < 150; i++)
            {
                using var wave = Svg($"M{dice.Next() * 1920} {dice.Next() * 1080} q6 -7 12 0 q6 7 12 0");
                paper.Canvas.DrawPath(wave, ripple);
            }
        }
        Pin[] coast = [(210, 560), (270, 330), (470, 230), (690, 190), (880, 250), (1080, 180), (1330, 170), (1560, 250), (1720, 420),
            (1700, 640), (1590, 810), (1360, 880), (1160, 850), (960, 930), (700, 900), (470, 860), (290, 760)];
        using var shore = Closed(coast);
        for (var i = 0; i < 5; i++)
        {
            using var step = shore.Grown(34 - i * 34);
            var color = i == 0 ? sea.Lighter(.14f) : i == 1 ? land.Lighter(.2f) : land.Mix(dark, (i - 2) * .3f);
            paper.Lay(step, color.Lighter(.03f), color.Darker(.08f), i == 0 ? .4f : 1.3f, 1.8f, .24f);
        }
        using (var river = Tube("960,930,34 940,780,30 1010,640,26 940,500,22 1010,380,14"))
            paper.Lay(river, sea.Lighter(.12f), 0, 2);

        var tree = Hex(hard ? "6a4660" : "55806e");
        var scatter = new Dice(3);
        for (var i = 0; i < 60; i++)
        {
            float x = 560 + scatter.Next() * 330, y = 330 + i * 4;
            Tree(paper, x, y, scatter.Between(44, 74), tree.Darker(scatter.Next() * .2f));
        }
        foreach (var (x, y, h) in new[] { (1300f, 420f, 150f), (1390, 450, 190), (1500, 430, 140), (1240, 460, 100) })
            Peak(paper, x, y, h, hard);
        Harbour(paper, 380, 640, hard);
        Fair(paper, 640, 760, hard);
        Crystals(paper, 1120, 470);
        Tower(paper, 1480, 690, hard);
        foreach (var (x, y) in new[] { (380f, 700f), (640, 810), (740, 590), (1120, 540), (1390, 520), (1480, 750) }) Place(paper, x, y);
        using (var path = Open((380, 700), (500, 780), (640, 810), (760, 720), (740, 590), (900, 560), (1120, 540), (1260, 580),
            (1390, 520), (1460, 620), (1480, 750)))
        using (var stitches = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 7,
            StrokeCap = SKStrokeCap.Round, Color = Hex("f4dfb0").Fade(.62f), PathEffect = SKPathEffect.CreateDash([16, 15], 0) })
            paper.Canvas.DrawPath(path, stitches);
        Stages.Wagon.Draw(paper, 960, 800, 120);
        Cloud(paper, 250, 170, 260, sea.Lighter(.3f));
        Cloud(paper, 1700, 150, 230, sea.Lighter(.26f));
        Cloud(paper, 1790, 930, 250, sea.Lighter(.24f));
        Cloud(paper, 130, 960, 230, sea.Lighter(.24f));
        Vignette(paper, .42f, 0);
    }

    static void Place(Paper paper, float x, float y)
    {
        using var disc = Oval(x, y, 26, 17);
        paper.Lay(disc, Hex("f0cf92"), Hex("c98f4a"), 1, 1.6f);
    }

    static void Tree(Paper paper, float x, float y, float h, SKColor color)
    {
        for (var i = 0; i < 3; i++)
        {
            float low = y - h * (.08f + i * .26f), w = h * (.3f - i * .07f);
            using var bough = Polygon(new(x - w, low), new(x, low - h * .42f), new(x + w, low));
            paper.Lay(bough, color.Lighter(i * .04f), .4f, 1.1f);
        }
    }

    static void Peak(Paper paper, float x, float y, float h, bool hard)
    {
        using var rock = Polygon(new(x - h * .62f, y), new(x, y - h), new(x + h * .62f, y));
        paper.Lay(rock, Hex(hard ? "6a5070" : "8a84ac"), 1.1f, 1.5f);
        using var snow = Polygon(new(x - h * .26f, y - h * .58f), new(x, y - h), new(x + h * .26f, y - h * .58f),
            new(x + h * .1f, y - h * .66f), new(x, y - h * .52f), new(x - h * .12f, y - h * .66f));
        paper.Lay(snow, Hex("f2ecee"), .4f, 1.2f);
    }

    static void Harbour(Paper paper, float x, float y, bool hard)
    {
        foreach (var (dx, h, color) in new[] { (-70f, 62f, "9a6270"), (-28, 46, "8c7a66"), (10, 56, "74587c") })
        {
            using var wall = Box(x + dx, y - h, 36, h);
            paper.Lay(wall, Hex(color), .8f, 1.3f);
            using var roof = Polygon(new(x + dx - 5, y - h), new(x + dx + 18, y - h - 26), new(x + dx + 41, y - h));
            paper.Lay(roof, Hex("54304a"), .7f, 1.3f);
            Theatre.Window(paper, x + dx + 13, y - h + 14, 9, 13, 3);
        }
        paper.Glow(x + 78, y - 116, 90, Hex("ffe0a0"), .6f);
        using var tower = Polygon(new(x + 68, y - 106), new(x + 88, y - 106), new(x + 96, y), new(x + 60, y));
        paper.Lay(tower, Hex("eadccf"), Hex("c94a4c"), .9f, 1.4f);
        using var top = Closed(Pin.Corner(x + 64, y - 106), (x + 78, y - 132), Pin.Corner(x + 92, y - 106));
        paper.Lay(top, Hex("c4474a"), .7f, 1.3f);
    }

    static void Fair(Paper paper, float x, float y, bool hard)
    {
        using var ring = Disc(x, y - 74, 56);
        paper.Line(ring, Hex("c98a72"), 7);
        for (var i = 0; i < 8; i++)
        {
            var at = Round(x, y - 74, 56, i * 45);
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
        paper.Glow(x, y - 40, 110, Hex("a0c8f0"), .4f);
        foreach (var (dx, h, turn, color) in new[] { (-26f, 62f, -16f, "7f9ad8"), (28, 56, 16, "b873c4"), (0, 92, 0, "5cacc0") })
        {
            using var prism = Polygon(new(-13, 0), new(-13, -h * .76f), new(0, -h), new(13, -h * .76f), new(13, 0)).Placed(x + dx, y,
                1, turn);
            paper.Lay(prism, Hex(color), .9f, 1.4f);
        }
    }

    static void Tower(Paper paper, float x, float y, bool hard)
    {
        using var wall = Box(x - 34, y - 112, 68, 112);
        paper.Lay(wall, Hex(hard ? "6a4a68" : "84607c"), 1, 1.5f);
        using var dome = Closed(Pin.Corner(x - 42, y - 110), (x - 30, y - 146), (x, y - 166), (x + 30, y - 146),
            Pin.Corner(x + 42, y - 110));
        paper.Lay(dome, Hex("3f6a78"), 1, 1.5f);
        paper.Glow(x, y - 74, 60, Hex("ffc46a"), .5f);
        using var window = Disc(x, y - 76, 18);
        paper.Lay(window, Hex("ffe0a0"), 0, 2);
        using var book = Polygon(new(x - 26, y - 10), new(x, y - 22), new(x + 26, y - 10), new(x + 26, y - 30), new(x, y - 42),
            new(x - 26, y - 30));
        paper.Lay(book, Hex("f0e4d4"), .7f, 1.3f);
    }
}
