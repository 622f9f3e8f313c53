/*
 * Paints two finished backgrounds as bitmaps, back to front, so the order of the calls is the
 * order of depth. TimeRun sets the sky, hill and firs first, then lets Watch, the boards and Tape
 * cover them in turn. Lamp paints everything round an opening left clear for the glass, and then
 * has Brass add the metal and the flame over it. Watch, Tape and Brass place their shapes by fixed
 * numbers or by offsets from one centre, so moving an object means moving what was fitted to it as
 * well.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The scenes of the quests in which time runs faster and the lamp is filled.</summary>
static class QuestScenes
{
    static readonly SKColor gold = Palette.Gold;

    /// <summary>Draws the rabbit's watch behind the stage, and the box from which the tape comes.</summary>
    public static SKBitmap TimeRun() => Bitmaps.Draw(PaintedStage.Width, PaintedStage.Height, paper =>
    {
        using (var back = Box(-20, -20, 1960, 1120)) paper.Fill(back, Hex("33304a"), Hex("221e34"));
        using (var hill = Scenery.Hill(new(-20, 0, 1940, 900), 560, 34, 1)) paper.Lay(hill, Hex("2c2c48"), 1, 1.5f);
        var dice = new Dice(5);
        for (var i = 0; i < 46; i++)
        {
            // Every pass takes its three numbers before it may be skipped, so changing the width
            // of the gap below leaves the remaining trees where they are.
            float x = dice.Next() * 1920, y = 430 + dice.Next() * 360, high = 70 + dice.Next() * 60;
            // Keeps trees out of the strip from 260 to 1020. The watch fills 304 to 976 of it, so
            // no trunk stands close against its rim.
            if (MathF.Abs(x - 640) < 380) continue;
            ChapterMap.Fir(paper, x, y, high, Hex("323452"), false);
        }
        foreach (var (x, y, r) in new[] { (120f, 300f, 12f), (1080, 250, 14), (1180, 420, 10) }) Scenery.HangingSpark(paper, x, y, r);
        Watch(paper);
        // The rim of the watch reaches down to 540 + 336 = 876, below the 806 given here. The
        // boards therefore have to follow the watch, so that it seems to stand behind them.
        Theatre.Boards(paper, 806, Hex("5a3c42"));
        paper.LightPool(642, 962, 470, 76, Lighting.Lamp, .24f);
        Tape(paper);
        Scenery.Vignette(paper, .3f, 0);
    });

    static void Watch(Paper paper)
    {
        // Every offset in this method is measured from this centre and radius, so the watch can be
        // moved or resized here, but the gap between the trees in TimeRun has to follow.
        const float x = 640, y = 540, r = 336;
        foreach (var side in new[] { -1, 1 })
        {
            // The lower points of the ear lie inside the circle of the watch, and the rim drawn
            // afterwards hides them. With side at -1 the same offsets give the left ear, and with
            // 1 the right one.
            using var ear = Closed((x + side * 60, y - r + 20), (x + side * 78, y - r - 90),
                (x + side * 116, y - r - 96), (x + side * 140, y - r - 10), (x + side * 130, y - r + 50));
            paper.Lay(ear, gold, gold.Darker(.2f), 1.2f, 2);
            using var inner = Closed((x + side * 86, y - r + 16), (x + side * 96, y - r - 62), (x + side * 112, y - r - 62), (x + side * 122, y - r + 16));
            paper.Lay(inner, Hex("f0c4b4"), 0, 1.4f);
        }
        using (var rim = Disc(x, y, r)) paper.Lay(rim, gold.Lighter(.1f), gold.Darker(.2f), 2.4f, 2.4f);
        using (var face = Disc(x, y, r - 42)) paper.Lay(face, Hex("f4e9d8"), Hex("dccdba"), 0, 2.4f);
        for (var i = 0; i < 60; i++)
        {
            // Sixty marks stand 6 degrees apart, and each fifth one, every 30 degrees, marks an
            // hour. All begin at 270 from the centre; an hour mark runs in to 228, a minute mark
            // to 252.
            var hour = i % 5 == 0;
            var (from, to) = (Polar(x, y, r - 66, i * 6), Polar(x, y, r - (hour ? 108 : 84), i * 6));
            using var line = Open((from.X, from.Y), (to.X, to.Y));
            paper.Line(line, Hex(hour ? "4a303c" : "a8988c"), hour ? 9 : 3);
        }
        for (var i = 0; i < 7; i++)
        {
            // A ray spans 12 degrees and the next begins where it ends, so the seven form a closed
            // fan from -128 to -44 degrees.
            using var ray = Closed(new PathPoint(x, y, true), new PathPoint(Polar(x, y, 150, -128 + i * 12).X, Polar(x, y, 150, -128 + i * 12).Y),
                new PathPoint(Polar(x, y, 250, -122 + i * 12).X, Polar(x, y, 250, -122 + i * 12).Y, true),
                new PathPoint(Polar(x, y, 150, -116 + i * 12).X, Polar(x, y, 150, -116 + i * 12).Y));
            // The strength rises from .12 for the first ray to .42 for the last, which makes the
            // fan look like a trail.
            paper.Flat(ray, Hex("d98a74").Fade(.12f + i * .05f));
        }
    }

    static void Tape(Paper paper)
    {
        // The tape starts above the picture and ends at 1020, behind the box whose top is at 1004.
        // The box must come after it to hide the cut end.
        using (var tape = Box(1310, -20, 530, 1040)) paper.Lay(tape, Hex("f2e8da"), Hex("e2d4c2"), 2, 2, .6f);
        for (var y = 20; y < 1010; y += 34)
            foreach (var x in new[] { 1330f, 1820 })
            {
                // The holes sit 20 inside either edge of the tape, which runs from 1310 to 1840.
                // The last row, at 1006, is partly covered by the box.
                using var hole = Disc(x, y, 7);
                paper.Flat(hole, Hex("6a5c62"));
            }
        using (var box = Box(1270, 1004, 610, 120, 18)) paper.Lay(box, gold.Darker(.08f), gold.Darker(.36f), 2.4f, 2);
        using var slot = Box(1300, 1012, 550, 8, 4);
        paper.Flat(slot, Hex("4a2e20"));
    }

    /// <summary>
    /// Draws the wagon's lamp on its box. Its glass has an opening at the back, into which the game pours oil: 250, 416 with 340 × 200 pixels.
    /// </summary>
    public static SKBitmap Lamp() => Bitmaps.Draw(640, 860, paper =>
    {
        const float x = 420, flame = 268;
        // The outline of the glass keeps within 256 to 584 and 420 to 616, inside the area named
        // in the summary. If it is moved or widened, the place where the oil is drawn must change
        // too.
        using var belly = Closed((300, 436), (420, 420), (540, 436), (584, 500), (570, 572), (520, 610), (420, 616), (320, 610), (270, 572), (256, 500));
        using (var window = Ticket(0, 0, 640, 860, 22))
        using (var around = window.Without(belly))
            paper.Cut(around, new Sheet(Hex("4c3050"), Hex("2c1d34")) { Height = 0, EdgeWidth = 0 }, () =>
            {
                // Sheets of light, each warmer than the one behind it.
                foreach (var (r, tone, turn) in new[] { (520f, "583a56", 0f), (424, "7c5560", 16),
                    (330, "a87c6c", 31), (240, "d2a678", 47), (160, "f0cd94", 60) })
                {
                    using var disc = Wavy(x, flame + 20, r, r * .03f, 10, turn);
                    using var ring = disc.Without(belly);
                    paper.Lay(ring, Hex(tone).Lighter(.03f), Hex(tone).Darker(.06f), 1.6f, 1.6f, .24f);
                }
                paper.Glow(x, flame, 330, Hex("ffe2a4"), .5f);
                using (var wall = Box(-10, 700, 660, 200)) paper.Lay(wall, Hex("8a4f48"), Hex("5a3238"), 1.6f, 1.8f);
                paper.Canvas.Save();
                // The pool of light is centred at 716 and would spread above the wall, whose edge
                // is at 700. The clip holds it below that edge.
                paper.Canvas.ClipRect(new(0, 701, 640, 860));
                paper.LightPool(x, 716, 300, 58, Lighting.Lamp, .22f);
                paper.Canvas.Restore();
                using (var box = Box(236, 652, 368, 60, 4)) paper.Lay(box, Hex("a85f50"), Hex("7c4440"), 1.6f, 1.8f);
            });
        Brass(paper, x, flame);
        // The glass is transparent: only its edge and a highlight are visible.
        paper.Rim(belly, Hex("eaf2f0"), 4);
        using (var shine = Open((292, 470), (276, 508), (282, 556))) paper.Line(shine, Hex("fbfdf8").Fade(.75f), 11);
        for (var i = 0; i < 6; i++)
        {
            // Even marks are 38 long and odd ones 26, at heights from 456 to 581 in steps of 25.
            using var mark = Open((520, 456 + i * 25), (i % 2 == 0 ? 558 : 546, 456 + i * 25));
            paper.Line(mark, Hex("f6fafa").Fade(.85f), 4);
        }
        // The inset is half the width of the line, so the outer side of the frame falls exactly on
        // the edge of the bitmap.
        using var frame = Ticket(1.5f, 1.5f, 637, 857, 22);
        paper.Line(frame, gold, 3);
    });

    static void Brass(Paper paper, float x, float flame)
    {
        SKColor bright = gold.Lighter(.16f), deep = gold.Darker(.26f);
        using (var foot = Svg($"M{x - 88} 612 H{x + 88} L{x + 128} 654 H{x - 128} Z")) paper.Lay(foot, bright, deep, 1.4f, 1.8f);
        using (var handle = Open((x - 40, 108), (x - 36, 66), (x, 46), (x + 36, 66), (x + 40, 108))) paper.Line(handle, gold.Darker(.08f), 11);
        using (var knob = Disc(x + 92, 396, 19)) paper.Lay(knob, bright, gold, .8f, 1.4f);
        // The ends of the chimney are left plain, because the cap and brim cover its top at 150
        // and the collar and band its foot at 372. Those four must stay after it.
        using (var chimney = Closed((x - 34, 150), (x - 62, 214), (x - 76, 290), (x - 46, 372), (x + 46, 372), (x + 76, 290), (x + 62, 214), (x + 34, 150)))
        {
            paper.Flat(chimney, Hex("fff2cc").Fade(.5f));
            paper.Canvas.Save();
            // The glow is wider than the chimney and is clipped to it. The clip is lifted again
            // before the flame, which is narrow enough to fit without it.
            paper.Canvas.ClipPath(chimney, SKClipOperation.Intersect, true);
            paper.Glow(x, flame, 120, Hex("fff6d8"), .9f);
            paper.Canvas.Restore();
            using (var fire = Closed(PathPoint.Corner(x + 4, flame - 84), (x + 34, flame - 12),
                (x + 38, flame + 36), (x, flame + 74), (x - 38, flame + 36), (x - 30, flame - 16)))
                paper.Lay(fire, Hex("ee8a45"), Hex("d8602f"), .5f, 1.4f);
            using (var heart = Closed(PathPoint.Corner(x + 2, flame - 26), (x + 20, flame + 18),
                (x + 20, flame + 46), (x, flame + 64), (x - 20, flame + 46), (x - 18, flame + 16)))
                paper.Lay(heart, Hex("fff0bc"), Hex("ffdc94"), .3f, 1);
            paper.Rim(chimney, Hex("fffaf0"), 3.4f);
            using var shine = Open((x - 44, 226), (x - 56, 276), (x - 50, 316));
            paper.Line(shine, Hex("fffdf6").Fade(.85f), 7);
        }
        using (var cap = Svg($"M{x - 36} 104 H{x + 36} L{x + 66} 152 H{x - 66} Z")) paper.Lay(cap, bright, deep, 1.2f, 1.7f);
        using (var brim = Box(x - 74, 148, 148, 14, 5)) paper.Lay(brim, bright, gold.Darker(.1f), .8f, 1.5f);
        using (var collar = Svg($"M{x - 62} 366 H{x + 62} L{x + 92} 430 H{x - 92} Z")) paper.Lay(collar, bright, deep, 1.4f, 1.8f);
        using var band = Box(x - 70, 360, 140, 15, 5);
        paper.Lay(band, bright, gold.Darker(.1f), .7f, 1.4f);
    }
}
