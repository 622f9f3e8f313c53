using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>Where time runs faster, and where the lamp is filled.</summary>
static class QuestScenes
{
    static readonly SKColor gold = Palette.Gold;

    /// <summary>The rabbit's watch behind the stage, and the box out of which the tape runs.</summary>
    public static SKBitmap TimeRun() => Picture.Draw(Stage.Width, Stage.Height, paper =>
    {
        using (var back = Box(-20, -20, 1960, 1120)) paper.Fill(back, Hex("33304a"), Hex("221e34"));
        using (var hill = Scenery.Hill(new(-20, 0, 1940, 900), 560, 34, 1)) paper.Lay(hill, Hex("2c2c48"), 1, 1.5f);
        var dice = new Dice(5);
        for (var i = 0; i < 46; i++)
        {
            float x = dice.Next() * 1920, y = 430 + dice.Next() * 360, high = 70 + dice.Next() * 60;
            if (MathF.Abs(x - 640) < 380) continue;
            ChapterMap.Fir(paper, x, y, high, Hex("323452"), false);
        }
        foreach (var (x, y, r) in new[] { (120f, 300f, 12f), (1080, 250, 14), (1180, 420, 10) }) Scenery.HangingSpark(paper, x, y, r);
        Watch(paper);
        Theatre.Boards(paper, 806, Hex("5a3c42"));
        Tape(paper);
        Scenery.Vignette(paper, .3f, 0);
    });

    static void Watch(Paper paper)
    {
        const float x = 640, y = 540, r = 336;
        foreach (var side in new[] { -1, 1 })
        {
            using var ear = Closed((x + side * 60, y - r + 20), (x + side * 78, y - r - 90), (x + side * 116, y - r - 96), (x + side * 140, y - r - 10), (x + side * 130, y - r + 50));
            paper.Lay(ear, gold, gold.Darker(.2f), 1.2f, 2);
            using var inner = Closed((x + side * 86, y - r + 16), (x + side * 96, y - r - 62), (x + side * 112, y - r - 62), (x + side * 122, y - r + 16));
            paper.Lay(inner, Hex("f0c4b4"), 0, 1.4f);
        }
        using (var rim = Disc(x, y, r)) paper.Lay(rim, gold.Lighter(.1f), gold.Darker(.2f), 2.4f, 2.4f);
        using (var face = Disc(x, y, r - 42)) paper.Lay(face, Hex("f4e9d8"), Hex("dccdba"), 0, 2.4f);
        for (var i = 0; i < 60; i++)
        {
            var hour = i % 5 == 0;
            var (from, to) = (Round(x, y, r - 66, i * 6), Round(x, y, r - (hour ? 108 : 84), i * 6));
            using var line = Open((from.X, from.Y), (to.X, to.Y));
            paper.Line(line, Hex(hour ? "4a303c" : "a8988c"), hour ? 9 : 3);
        }
        for (var i = 0; i < 7; i++)
        {
            using var ray = Closed(new Pin(x, y, true), new Pin(Round(x, y, 150, -128 + i * 12).X, Round(x, y, 150, -128 + i * 12).Y),
                new Pin(Round(x, y, 250, -122 + i * 12).X, Round(x, y, 250, -122 + i * 12).Y, true),
                new Pin(Round(x, y, 150, -116 + i * 12).X, Round(x, y, 150, -116 + i * 12).Y));
            paper.Flat(ray, Hex("d98a74").Fade(.12f + i * .05f));
        }
    }

    static void Tape(Paper paper)
    {
        using (var tape = Box(1310, -20, 530, 1040)) paper.Lay(tape, Hex("f2e8da"), Hex("e2d4c2"), 2, 2, .6f);
        for (var y = 20; y < 1010; y += 34)
            foreach (var x in new[] { 1330f, 1820 })
            {
                using var hole = Disc(x, y, 7);
                paper.Flat(hole, Hex("6a5c62"));
            }
        using (var box = Box(1270, 1004, 610, 120, 18)) paper.Lay(box, gold.Darker(.08f), gold.Darker(.36f), 2.4f, 2);
        using var slot = Box(1300, 1012, 550, 8, 4);
        paper.Flat(slot, Hex("4a2e20"));
    }

    /// <summary>The wagon's lamp. Its glass is open at the back, so that the game can pour oil into it.</summary>
    public static SKBitmap Lamp() => Picture.Draw(640, 860, paper =>
    {
        using var glass = Glass();
        using (var window = Ticket(0, 0, 640, 860, 22))
        using (var around = window.Without(glass))
            paper.Cut(around, new Sheet(Hex("4a3050"), Hex("33243a")) { Height = 0, EdgeWidth = 0 }, () =>
            {
                for (var i = 0; i < 5; i++)
                {
                    using var disc = Wavy(400, 290, 470 - i * 84, 12, 10, i * 15);
                    using var ring = disc.Without(glass);
                    var tone = Hex("5c3c54").Mix(Hex("f2cf8e"), i * .2f);
                    paper.Lay(ring, tone.Lighter(.03f), tone.Darker(.05f), 1.4f, 1.6f, .22f);
                }
                paper.Glow(416, 260, 360, Hex("ffdc98"), .4f);
                using var table = Box(-10, 740, 660, 130);
                paper.Lay(table, Hex("8a4f48"), Hex("5f363c"), 1.4f, 1.8f);
            });
        Body(paper);
        // A shine on the glass, and the marks by which the oil is read.
        paper.Rim(glass, Hex("d8e8ee"), 5);
        using (var shine = Open((288, 470), (268, 520), (272, 580))) paper.Line(shine, Hex("f2fafa").Fade(.7f), 12);
        for (var i = 0; i < 6; i++)
        {
            using var mark = Open((520, 450 + i * 32), (i % 2 == 0 ? 560 : 548, 450 + i * 32));
            paper.Line(mark, Hex("f2fafa").Fade(.8f), 5);
        }
        using var frame = Ticket(1.5f, 1.5f, 637, 857, 22);
        paper.Line(frame, gold, 3);
    });

    static SKPath Glass() => Closed((290, 426), (420, 414), (550, 426), (588, 500), (580, 590), (530, 636), (420, 644), (310, 636), (260, 590), (252, 500));

    static void Body(Paper paper)
    {
        using (var handle = Open((372, 66), (380, 20), (420, 6), (460, 20), (468, 66))) paper.Line(handle, gold.Darker(.1f), 13);
        using (var cap = Polygon(new(364, 66), new(476, 66), new(500, 112), new(340, 112))) paper.Lay(cap, gold, gold.Darker(.24f), 1, 1.6f);
        using (var chimney = Closed((352, 112), (330, 200), (340, 300), (376, 356), (464, 356), (500, 300), (510, 200), (488, 112)))
            paper.Cut(chimney, new Sheet(Hex("f6e6c4").Fade(.55f)) { Height = 0, EdgeWidth = 3 });
        using (var flame = Closed(Pin.Corner(420, 150), (456, 230), (462, 288), (420, 324), (378, 288), (384, 230))) paper.Lay(flame, Hex("e0703a"), .6f, 1.4f);
        using (var heart = Closed(Pin.Corner(420, 210), (442, 262), (438, 300), (420, 312), (402, 300), (398, 262))) paper.Lay(heart, Hex("ffe0a0"), .3f, 1);
        using (var collar = Polygon(new(360, 352), new(480, 352), new(520, 420), new(320, 420))) paper.Lay(collar, gold.Lighter(.06f), gold.Darker(.24f), 1.4f, 1.8f);
        using (var knob = Disc(532, 388, 18)) paper.Lay(knob, gold, .8f, 1.4f);
        using var foot = Polygon(new(330, 640), new(510, 640), new(560, 700), new(280, 700));
        paper.Lay(foot, gold, gold.Darker(.3f), 1.4f, 1.8f);
    }
}
