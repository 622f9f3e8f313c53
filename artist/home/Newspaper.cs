/*
 * Paints a front page: title between rules, a tinted photograph on the left, two columns of grey
 * bars and a notice on the right. The positions are fixed and fit together, for the photograph and
 * the notice both end at y 418.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The front page of the troupe's newspaper, as a background of the news: its name and its picture.</summary>
static class Newspaper
{
    static readonly SKColor ink = Hex("4a3438"), sheet = Hex("ebe2d2");

    public static void Draw(Paper paper)
    {
        using (var page = Box(0, 0, 1328, 438)) paper.Lay(page, sheet.Lighter(.16f), sheet.Darker(.05f), .8f, 1.6f, .6f);
        Rule(paper, 14, 4);
        Letters.Write(paper.Canvas, "月見通信", 664, 116, 92, ink, "Black", .5f, 22);
        Letters.Write(paper.Canvas, "ときどき発行", 44, 98, 26, ink.Fade(.8f), "Bold", 0, 2);
        Letters.Write(paper.Canvas, "お代は拍手で", 1284, 98, 26, ink.Fade(.8f), "Bold", 1, 2);
        Rule(paper, 140, 2);
        Rule(paper, 146, 2);
        Photograph(paper, SKRect.Create(34, 166, 690, 252));
        Column(paper, 756, 166, 252, 250, 3);
        Column(paper, 1038, 166, 252, 116, 8);
        Advertisement(paper, 1038, 300);
    }

    static void Rule(Paper paper, float y, float width)
    {
        using var line = Box(34, y, 1260, width);
        paper.Flat(line, ink.Fade(.7f));
    }

    /// <summary>Draws a photograph printed in two colours.</summary>
    static void Photograph(Paper paper, SKRect place)
    {
        using var frame = Box(place.Left, place.Top, place.Width, place.Height, 3);
        paper.Canvas.Save();
        paper.Canvas.ClipPath(frame, SKClipOperation.Intersect, true);
        // Rows give red, green, blue and alpha from the old channels plus an offset. White becomes
        // 1.02, .9 and .8, a warm cream, and black .06, .03 and .02, so the picture never has pure
        // black; alpha is kept.
        using var print = SKColorFilter.CreateColorMatrix([.34f, .5f, .12f, 0, .06f, .3f, .46f, .11f, 0, .03f, .27f, .41f, .1f, 0, .02f, 0, 0, 0, 1, 0]);
        using (var sepia = new SKPaint { ColorFilter = print })
        {
            // Collects the scene in a layer, so the figures can be drawn in their usual colours
            // and are tinted together at Restore.
            paper.Canvas.SaveLayer(sepia);
            paper.At(place.Left, place.Top, () =>
            {
                // The sky and hills start at -20 and are 720 wide, more than the 690 of the
                // photograph, so the clip cuts off their edges.
                Theatre.Sky(paper, new(-20, -20, 720, 300), 470, 108, 62, Hex("b08a98"), Hex("5a4664"), .5f);
                using (var far = Scenery.Hill(new(-20, 0, 720, 300), 196, 12, 1, 2)) paper.Lay(far, Hex("7c6076"), 1, 1.5f);
                foreach (var (x, high) in new[] { (36f, 96f), (74, 70), (640, 90), (604, 64) }) Theatre.Cypress(paper, x, 218, high, Hex("5c465c"));
                using (var near = Scenery.Hill(new(-20, 0, 720, 300), 222, 7, 3, 2)) paper.Lay(near, Hex("8a6c74"), Hex("6b5064"), 1.3f, 1.6f);
                Stages.Wagon.Draw(paper, 470, 238, 170);
                foreach (var (id, x, high, left) in new[] { ("0A000010", 330f, 176f, true), ("01000010", 246, 160, false), ("05000030", 170, 132, false) })
                {
                    paper.FloorShadow(x, 244, high * .4f);
                    Actors.Stand(paper, id, x, 246, high, "laugh", left);
                }
            });
            paper.Canvas.Restore();
        }
        // Lifts the clip before the frame is drawn, which would otherwise lose the outer half of
        // its line.
        paper.Canvas.Restore();
        paper.Line(frame, ink.Fade(.8f), 2.4f);
    }

    /// <summary>Draws a column of illegible text.</summary>
    static void Column(Paper paper, float x, float y, float wide, float high, uint seed)
    {
        // The seed decides which lines are short, so the two columns differ but stay the same from
        // run to run.
        var dice = new Dice(seed);
        using (var head = Box(x, y, wide * .8f, 15, 3)) paper.Flat(head, ink.Fade(.62f));
        // Bars start 32 below the heading's top and follow every 17: a height of 250 gives 13, a
        // height of 116 gives 5, which ends above the notice.
        for (var at = y + 32; at < y + high; at += 17)
        {
            using var line = Box(x, at, dice.Next() < .18f ? wide * dice.Between(.3f, .8f) : wide, 7, 2);
            paper.Flat(line, ink.Fade(.24f));
        }
    }

    /// <summary>Draws a notice in the ink of the paper. In colour, it would look like a button.</summary>
    static void Advertisement(Paper paper, float x, float y)
    {
        // The inner frame keeps 8 from the outer one on each side, hence 252 - 16 = 236 and 118 -
        // 16 = 102.
        using (var frame = Box(x, y, 252, 118, 0)) paper.Line(frame, ink.Fade(.8f), 2.4f);
        using (var line = Box(x + 8, y + 8, 236, 102, 0)) paper.Line(line, ink.Fade(.5f), 1.4f);
        Icons.Draw(paper, "summon", x + 24, y + 29, 60, new(ink, ink), 0);
        Letters.Write(paper.Canvas, "今夜も", x + 166, y + 54, 30, ink, "ExtraBold", .5f);
        Letters.Write(paper.Canvas, "幕が上がる", x + 166, y + 90, 27, ink, "Bold", .5f);
    }
}
