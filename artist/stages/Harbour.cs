/*
 * Builds the harbour as a sequence of layers from back to front, each with a name, a factor and a
 * lambda that paints it. CreateLayers holds the composition; the methods after it paint single
 * objects, either at the position they are given or at fixed coordinates that the caller shifts
 * with the canvas. The inherited Up lifts most of the scene, and Battle decides where the
 * lighthouse stands and whether the barrels exist. Positions are absolute with y growing
 * downwards, so numbers must agree across layers, above all the quay edge near 850.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;

namespace MirelQuorin.Artist.Stages;

/// <summary>くしゃみ港: a large moon over four rows of waves, a town at the left, a ship at the quay.</summary>
sealed class Harbour : PaintedStage
{
    static readonly SKColor Wood = Hex("7d5452");

    /// <summary>
    /// The second value of a layer is 0 for the sky and the vignette and grows from .08 to 1.4 in
    /// between, in the order of nearness.
    /// </summary>
    public override IEnumerable<StageLayer> CreateLayers()
    {
        // The sky rises by 62% of Up and the clouds by 31%, while coast, waves, town and floor
        // rise by all of it. With Up at 100 the moon goes from 350 to 288.
        var sky = Up * .62f;
        yield return new("sky", 0, paper =>
        {
            Openings(paper, Whole, SKRect.Create(612, 100 - sky, 590, 520), Hex("e2aa8a"), Hex("8d5b68"), Hex("2d2450"),
                (hole, i) => Opening(Whole, hole.MidX, hole.MidY, hole.Width / 2, hole.Height / 2, .07f, 40 + i), 1.32f);
            // Glow and moon share one centre and must be moved together; the openings around them
            // are centred close by, at 907 and 360 - sky.
            paper.Glow(900, 350 - sky, 400, Hex("ffdca8"), .34f);
            Moon(paper, 900, 350 - sky, 140);
        });
        yield return new("clouds", .08f, paper =>
        {
            Cloud(paper, 330, 222 - sky * .5f, 260, Hex("8c6478"));
            Cloud(paper, 1300, 178 - sky * .5f, 230, Hex("8a5f76"));
            Cloud(paper, 1130, 420 - sky * .5f, 150, Hex("83586f"));
        });
        yield return new("coast", .14f, paper =>
        {
            // This shift is made before Save, so it survives the Restore below and also applies to
            // the land and the lighthouse.
            paper.Canvas.Translate(0, -Up);
            // In stories the lighthouse is moved into the gap between the figures in the middle and at the right.
            paper.Canvas.Save();
            if (!Battle) paper.Canvas.Translate(-272, 46);
            // The beams start at the sides of the lamp room, 1486 and 1536, and are painted first
            // so that land and tower cover them.
            using var beam = Polygon(new(1486, 290), new(1486, 270), new(-140, -340), new(-140, 84));
            using var back = Polygon(new(1536, 276), new(1536, 292), new(2260, 524), new(2260, 362));
            Beam(paper, beam, 1486, -140);
            Beam(paper, back, 1536, 2060);
            paper.Canvas.Restore();
            using var land = Svg("M1160 624 C1300 590 1400 560 1480 546 C1560 534 1640 560 1700 540 L2060 520 L2060 660 L1100 660 Z");
            paper.Lay(land, Hex("5c4263"), Hex("4b365c"), 1, 1.7f);
            using var left = Svg("M-140 580 L420 600 L640 624 L640 660 L-140 660 Z");
            paper.Lay(left, Hex("6b4a66"), Hex("5a3f5f"), 1, 1.7f);
            // Restore has dropped the first shift, so it is repeated for the tower. Both must stay
            // equal, or the beams no longer start at the lamp: its centre moves from 1512 to 1240.
            if (!Battle) paper.Canvas.Translate(-272, 46);
            Lighthouse(paper);
        });
        for (var row = 0; row < 4; row++)
        {
            // The lambda captures k, a fresh variable in each pass. Capturing row would share one
            // variable, which is 4 once the loop has ended, beyond the end of the array below.
            var k = row;
            // The names run from waves_1 to waves_4 and the factors are .24, .34, .46 and .6.
            yield return new($"waves_{k + 1}", .24f + new[] { 0, .1f, .22f, .36f }[k], paper =>
            {
                paper.Canvas.Translate(0, -Up);
                // The ship is painted before the waves of its row, so where hull and water meet
                // the water lies on top.
                if (k == 1) Ship(paper, 703, 662, 1);
                if (k == 3) Ship(paper, 1294, 758, .67f);
                // Each row starts lower than the one before and fills down to 1100, so it covers
                // the lower part of the rows behind it.
                Waves(paper, new[] { 608f, 654, 711, 771 }[k], k);
            });
        }
        yield return new("town", .8f, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            // The houses need no ground height, because each wall ends at 852, just behind the
            // quay beam that covers 846 to 862.
            House(paper, 1800, 170, 474, 420, Hex("6a4a6c"), 2, 3, 1, 5);
            House(paper, 1690, 90, 530, 490, Hex("6f4d6c"), 0, 2, 2, 6);
            // The keel lies at 904, below the quay edge, so the floor layer hides the bottom of
            // the hull and the ship seems to lie behind the quay.
            Ship(paper, 1712, 904, 2.32f);
            House(paper, -70, 190, 419, 338, Hex("80505c"), 2, 4, 3, 1);
            House(paper, 117, 130, 519, 436, Hex("9a6f62"), 1, 3, 3, 2);
            House(paper, 243, 114, 598, 548, Hex("6d4b70"), 2, 2, 3, 3);
            House(paper, 353, 99, 668, 606, Hex("9a6a62"), 3, 2, 3, 4);
        });
        yield return new("floor", 1, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            Quay(paper);
            Bollard(paper, 520);
            Bollard(paper, 1400);
        });
        // In battle a fighter stands here.
        if (!Battle)
            yield return new("barrels", 1.25f, paper =>
            {
                // Unlike the quay, these objects and the flags have coordinates that do not depend
                // on Up.
                Barrel(paper, 96, 1010, 122, 136);
                Barrel(paper, 214, 1030, 106, 118);
                Coil(paper, 352, 1024);
                Crate(paper, 1640, 920, 129, 112);
                Barrel(paper, 1846, 1024, 122, 136);
            });
        yield return new("flags", 1.4f, paper =>
        {
            Scenery.Flags(paper, new(-60, 80), new(240, 168), new(690, -8), 3);
            Scenery.Flags(paper, new(1268, -8), new(1620, 176), new(1990, 100), 0);
        });
        yield return new("vignette", 0, paper => Vignette(paper, .4f), Scale: .25f);
    }

    /// <summary>
    /// Only x counts for the gradient: opacity falls from .5 at from to .2 halfway and .06 at to.
    /// from may be larger than to, as for the left beam. Clamp keeps the last colour beyond the
    /// end, which the right beam needs because its shape goes on from 2060 to 2260. The caller owns
    /// the path.
    /// </summary>
    static void Beam(Paper paper, SKPath path, float from, float to)
    {
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        paint.Shader = SKShader.CreateLinearGradient(new(from, 0), new(to, 0), [Hex("fff0c0").Fade(.5f), Hex("fff0c0").Fade(.2f),
            Hex("fff0c0").Fade(.06f)], [0, .5f, 1], SKShaderTileMode.Clamp);
        paper.Canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// Paints at fixed coordinates, so the caller must shift the canvas first. The lamp room must
    /// stay where the beams in the coast layer start.
    /// </summary>
    static void Lighthouse(Paper paper)
    {
        paper.Glow(1512, 286, 190, Hex("ffe0a0"), .55f);
        using var tower = Polygon(new(1483, 320), new(1541, 320), new(1555, 559), new(1469, 559));
        paper.DropShadow(tower, 4, 7, .42f);
        paper.Fill(tower, Hex("eee2d6"), Hex("d0bdb4"));
        paper.Canvas.Save();
        // The slanted stripes reach from 1460 to 1560, wider than the tower, and the clip trims
        // them to its taper. It must be lifted before the rim, which is painted after the stripes
        // so that they do not cover it.
        paper.Canvas.ClipPath(tower, SKClipOperation.Intersect, true);
        foreach (var y in new[] { 300f, 388, 474 })
        {
            using var stripe = Polygon(new(1460, y + 18), new(1560, y), new(1560, y + 38), new(1460, y + 56));
            paper.Lay(stripe, Hex("c4474a"), Hex("b03c42"), .3f, 1.2f);
        }
        paper.Canvas.Restore();
        paper.Rim(tower, Hex("fff0e0"), 1.6f);
        using var room = Box(1488, 262, 48, 48);
        paper.Fill(room, Hex("fff2c8"), Hex("f2d488"));
        using var bar = new SKPaint { IsAntialias = true, Color = Hex("4a2a3c"), StrokeWidth = 4 };
        // The outer bars stand 2 inside the room's edges, half their stroke, so they end flush
        // with it.
        foreach (var x in new[] { 1490f, 1512, 1534 }) paper.Canvas.DrawLine(x, 262, x, 310, bar);
        using var roof = Svg("M1476 265 Q1484 226 1512 220 Q1540 226 1548 265 Z");
        paper.Lay(roof, Hex("c4474a"), 1, 1.6f);
        // The rail spans 307 to 320 and closes the gap between the room's lower edge at 310 and
        // the top of the tower at 320.
        using var rail = Box(1471, 307, 82, 13, 3);
        paper.Lay(rail, Hex("b39a90"), 1, 1.5f);
    }

    /// <summary>
    /// Paints one row of water with its upper edge at y. Length and start both depend on row, so
    /// the crests of different rows do not line up: row 0 has waves of 250 from -140, row 3 waves
    /// of 238 from -371.
    /// </summary>
    void Waves(Paper paper, float y, int row)
    {
        float length = 250 - row * 4, from = -140 - row * 77;
        using var path = new SKPathBuilder();
        path.MoveTo(from, y);
        // The control point lies 26 lower, so each arc sags by 13 in its middle and the joints
        // form the crests. The last arc ends at 2070 or beyond, which keeps the right end covered.
        for (var x = from; x < 2070; x += length) path.QuadTo(x + length / 2, y + 26, x + length, y);
        path.LineTo(2080, 1100);
        path.LineTo(from, 1100);
        path.Close();
        using var wave = path.Detach();
        // The divisor must be a float: integer division would give 0 for rows 0 to 2 instead of 0,
        // 1/3 and 2/3.
        var color = Hex("5c759f").Mix(Hex("365887"), row / 3f);
        paper.DropShadow(wave, -3, 8, .34f);
        paper.Fill(wave, color, color.Mix(Hex("2c4a80"), .7f));
        paper.Rim(wave, Hex("c9dcf0"), 1.9f);
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = Hex("cfe0f4").Fade(.3f), StrokeWidth = 1.8f,
            Style = SKPaintStyle.Stroke
        };
        // One ripple per wave, from 60 to 200 after its crest, which fits even the shortest wave
        // of 238.
        for (var x = from + 60; x < 2000; x += length)
        {
            using var line = Svg($"M{x} {y + 28} Q{x + 70} {y + 38} {x + 140} {y + 28}");
            paper.Canvas.DrawPath(line, paint);
        }
        // The reflection of the moon: narrow strips on the water.
        var dice = new Dice((uint)row);
        for (var i = 0; i < 2; i++)
        {
            // Strips get narrower and fainter towards the front. With both rolls at .5, row 0
            // gives w = 145 and x = 905, close to the moon's 900; opacity goes from .62 in row 0
            // to .35 in row 3. The width is rolled before x, and swapping them changes the
            // picture.
            float w = 120 - row * 10 + dice.Next() * 50, x = 905 + (dice.Next() - .5f) * 46, h = y + 22 + i * 24;
            using var strip = Oval(x, h, w / 1.3f, 2.8f);
            using var light = new SKPaint { IsAntialias = true, Color = Hex("f4dfb8").Fade(.62f - row * .09f) };
            paper.Canvas.DrawPath(strip, light);
        }
    }

    /// <summary>
    /// The point x, y is the middle of the keel, which is (0, 0) in the ship's own coordinates,
    /// with masts and sails at negative y. Rotation and scale act around that point, so it stays in
    /// place. The hull is about 209 wide at scale 1 and 140 at .67, and strokes scale along.
    /// </summary>
    public static void Ship(Paper paper, float x, float y, float scale)
    {
        paper.Canvas.Save();
        paper.Canvas.Translate(x, y);
        paper.Canvas.Scale(scale);
        paper.Canvas.RotateDegrees(-1);
        using var mast = new SKPaint { IsAntialias = true, Color = Hex("6d4038"), StrokeWidth = 4.4f };
        // The masts come first, so that sails and hull cover them; their feet at -40 end just
        // behind the upper edge of the hull.
        paper.Canvas.DrawLine(-46, -178, -46, -40, mast);
        paper.Canvas.DrawLine(24, -206, 24, -40, mast);
        Sail("M-74 -172 Q-32 -170 -10 -170 Q6 -146 -8 -116 Q-44 -126 -75 -118 Q-58 -146 -74 -172 Z");
        Sail("M-4 -192 Q30 -192 58 -192 Q74 -160 62 -130 Q28 -140 -6 -131 Q10 -162 -4 -192 Z");
        Sail("M-76 -108 Q-34 -110 -6 -108 Q10 -84 -8 -58 Q-46 -66 -82 -56 Q-62 -82 -76 -108 Z");
        Sail("M-10 -118 Q30 -120 62 -118 Q76 -90 60 -58 Q22 -68 -14 -58 Q6 -88 -10 -118 Z");
        Sail("M44 -134 Q80 -100 106 -70 Q76 -56 44 -54 Z");
        // The flags hang at the mast tops, so these points must match the upper ends of the two
        // mast lines.
        Flag(-46, -178);
        Flag(24, -206);
        using var hull = Svg("M-105 -62 Q-70 -42 0 -40 Q70 -42 104 -66 Q100 -18 64 -4 Q0 4 -58 -4 Q-92 -20 -105 -62 Z");
        paper.Lay(hull, Hex("5c2c40"), Hex("44213a"), 1, 1.4f);
        paper.Canvas.Save();
        // The stripe runs past both ends of the hull and is cut to its shape. The inner Restore
        // lifts the clip, so the window glow is not cut, but keeps the ship's position.
        paper.Canvas.ClipPath(hull, SKClipOperation.Intersect, true);
        using var stripe = Svg("M-110 -54 Q-60 -28 0 -28 Q64 -28 110 -58 L110 -48 Q64 -18 0 -18 Q-60 -18 -110 -44 Z");
        paper.Lay(stripe, Hex("e8b35c"), .3f, 1);
        paper.Canvas.Restore();
        foreach (var w in new[] { -55f, -26, 4, 33 })
        {
            paper.Glow(w, -13, 12, Hex("ffcf7c"), .6f);
            using var hole = Oval(w, -13, 3.6f, 3.6f);
            paper.Fill(hole, Hex("ffe8b0"), Hex("ffd98c"));
        }
        paper.Canvas.Restore();

        // Sail and Flag use ship coordinates, so they work only before the last Restore.
        void Sail(string data)
        {
            using var sail = Svg(data);
            paper.Lay(sail, Hex("f0e4d8"), Hex("d2bfb6"), .8f, 1.2f, .5f);
        }
        void Flag(float fx, float fy)
        {
            using var flag = Polygon(new(fx, fy), new(fx + 30, fy + 7), new(fx, fy + 14));
            paper.Lay(flag, Hex("d0453e"), .3f, .8f);
        }
    }

    /// <summary>Draws a house. roof 0: low, 1: pointed, 2: hipped, 3: curved.</summary>
    void House(Paper paper, float x, float width, float top, float peak, SKColor color, int roof, int columns, int rows, int seed)
    {
        // y grows downwards, so peak must be smaller than top, and a smaller top makes a taller
        // house: 474 gives a wall 378 high.
        using var wall = Box(x, top, width, 852 - top);
        paper.Lay(wall, color.Lighter(.05f), color.Darker(.12f), 1.2f, 1.6f, .2f);
        float l = x - 10, r = x + width + 10, m = x + width / 2;
        // Roofs 0 and 2 get the same trapezoid and differ only through peak. For x 1800 and width
        // 170 its ridge runs from 1834 to 1936 and its eaves from 1790 to 1980. Roof 3 bends its
        // sides inwards to a rounded tip.
        using var cover = roof switch
        {
            1 => Polygon(new(l, top), new(m, peak), new(r, top)),
            3 => Svg($"M{l} {top + 2} Q{m - width * .2f} {top - 26} {m - 14} {peak + 12} Q{m} {peak - 10} {m + 14} {peak + 12} " +
                $"Q{m + width * .2f} {top - 26} {r} {top + 2} Z"),
            _ => Polygon(new(l, top), new(x + width * .2f, peak), new(x + width * .8f, peak), new(r, top))
        };
        var tiles = color.Mix(Hex("3c1f34"), .66f);
        paper.Lay(cover, tiles.Lighter(.05f), tiles, 1, 1.6f, .24f);
        using (var line = new SKPaint { IsAntialias = true, Color = Hex("1c0f1c").Fade(.3f), StrokeWidth = 1.4f })
        {
            paper.Canvas.Save();
            paper.Canvas.ClipPath(cover, SKClipOperation.Intersect, true);
            // Tile lines are 14 apart and cut to the roof by the clip. A peak of 420 and a top of
            // 474 give lines at 434, 448 and 462.
            for (var y = peak + 14; y < top; y += 14) paper.Canvas.DrawLine(l, y, r, y, line);
            paper.Canvas.Restore();
        }
        var dice = new Dice((uint)seed);
        var step = width / columns;
        for (var row = 0; row < rows; row++)
            for (var k = 0; k < columns; k++)
            {
                // Windows sit in the middle of equal columns. For top 419 and three rows the
                // centres are at 471, 595 and 720, which leaves wall below the last one.
                float wx = x + step * (k + .5f), wy = top + 52 + row * (852 - top - 60) / rows;
                // One roll per window, row by row, so another number of columns or rows also
                // changes which later windows are lit.
                var lit = dice.Next() < .68f;
                if (lit) paper.Glow(wx, wy, 50, Hex("ffc46a"), .3f);
                using var pane = Box(wx - 11, wy - 16, 22, 32, 9);
                if (lit) paper.Fill(pane, Hex("ffe4a0"), Hex("f6cc78")); else paper.Fill(pane, color.Darker(.5f), color.Darker(.4f));
                using var bar = new SKPaint { IsAntialias = true, Color = color.Darker(.5f), StrokeWidth = 2.2f };
                paper.Canvas.DrawLine(wx, wy - 16, wx, wy + 16, bar);
                // The same paint now draws the sill, 4 below the pane and wider than it by 4 on
                // each side.
                bar.Color = color.Lighter(.3f).Fade(.7f);
                paper.Canvas.DrawLine(wx - 15, wy + 20, wx + 15, wy + 20, bar);
            }
    }

    void Quay(Paper paper)
    {
        using var deck = Box(-140, 850, 2200, 600);
        paper.DropShadow(deck, -4, 9, .45f);
        paper.Fill(deck, Wood.Lighter(.04f), Wood.Darker(.36f));
        using var dark = new SKPaint { IsAntialias = true, Color = Hex("1c0f18").Fade(.5f), StrokeWidth = 2 };
        using var light = new SKPaint { IsAntialias = true, Color = Wood.Lighter(.4f).Fade(.22f), StrokeWidth = 1.4f };
        using var nail = new SKPaint { IsAntialias = true, Color = Hex("2a1620").Fade(.6f) };
        var dice = new Dice(8);
        // Boards run towards the moon. The joints are shifted in every second row.
        float Foot(float x, float y) => 960 + (x - 960) * (y + 330) / (850 + 330);
        // Foot follows a board edge from x at the quay edge down to y, along a line from the
        // vanishing point (960, -330). An edge at 1070 reaches about 1126 at y 1450, so boards
        // widen towards the viewer.
        for (var i = -24; i <= 24; i++)
        {
            float x = 960 + i * 110;
            paper.Canvas.DrawLine(x, 850, Foot(x, 1450), 1450, dark);
            paper.Canvas.DrawLine(x + 2, 850, Foot(x, 1450) + 2, 1450, light);
            // The first joint is rolled for each board rather than alternated, so neighbours may
            // happen to lie close.
            var y = 878 + dice.Below(2) * 46 + dice.Next() * 20;
            // The gaps grow with y to match the perspective: a start at 878 gives joints near 878,
            // 984, 1125 and 1314.
            for (; y < 1440; y += 96 + (y - 850) * .34f)
            {
                // a and b are the two edges of the board at this height; the nails stay 14 inside
                // them, on both sides of the joint.
                float a = Foot(x, y), b = Foot(x + 110, y);
                paper.Canvas.DrawLine(a, y, b, y, dark);
                foreach (var (nx, ny) in new[] { (a + 14, y - 9), (b - 14, y - 9), (a + 14, y + 10), (b - 14, y + 10) })
                    paper.Canvas.DrawCircle(nx, ny, 2.4f, nail);
            }
        }
        // Painted last, so that it covers the upper ends of the board lines.
        using var beam = Box(-140, 846, 2200, 16);
        paper.Lay(beam, Hex("c4927a"), Hex("a8745f"), 1, 1.6f);
    }

    /// <summary>
    /// The foot is fixed at 872, slightly below the quay edge, so only x can be chosen.
    /// </summary>
    static void Bollard(Paper paper, float x)
    {
        paper.FloorShadow(x, 872, 60);
        using var post = Svg($"M{x - 17} 872 L{x - 19} 834 Q{x - 30} 820 {x - 29} 808 Q{x - 26} 800 {x} 800 Q{x + 26} 800 {x + 29} 808 " +
            $"Q{x + 30} 820 {x + 19} 834 L{x + 17} 872 Z");
        paper.Lay(post, Hex("4c2f45"), Hex("382236"), 1, 1.7f);
        using var rope = Svg($"M{x - 23} 842 Q{x} 856 {x + 23} 842");
        Rope(paper, rope, 10);
    }

    /// <summary>
    /// Turns the centre line into a band of the given width, then strokes the twist over it. The
    /// measure covers the first contour only, so line should be a single stroke; it stays the
    /// caller's to dispose.
    /// </summary>
    static void Rope(Paper paper, SKPath line, float width)
    {
        using var stroke = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round };
        using var rope = stroke.GetFillPath(line)!;
        paper.Lay(rope, Hex("e0b067"), Hex("bb8440"), .6f, 1.2f);
        using var measure = new SKPathMeasure(line);
        using var twist = new SKPaint { IsAntialias = true, Color = Hex("7a4a22").Fade(.6f), StrokeWidth = 1.7f };
        // Marks follow every .55 of the width, 5.5 for a width of 10. Each crosses the rope at a
        // slant: on a level rope it runs from (-2, 4.5) to (2, -4.5) around its point, inside the
        // edge at 5.
        for (var d = 2f; d < measure.Length; d += width * .55f)
            if (measure.GetPositionAndTangent(d, out var p, out var t))
                paper.Canvas.DrawLine(p.X - t.Y * width * .45f - t.X * 2, p.Y + t.X * width * .45f - t.Y * 2, p.X + t.Y * width * .45f
                    + t.X * 2, p.Y - t.X * width * .45f + t.Y * 2, twist);
    }

    /// <summary>
    /// x is the middle and foot the base. The side curves aim at 1.2 w but reach exactly w, so
    /// width is that of the belly, and top and bottom have 80% of it.
    /// </summary>
    static void Barrel(Paper paper, float x, float foot, float width, float height)
    {
        float w = width / 2, h = height;
        paper.FloorShadow(x, foot, width);
        using var barrel = Svg($"M{x - w * .8f} {foot - h} L{x + w * .8f} {foot - h} Q{x + w * 1.2f} {foot - h / 2} {x + w * .8f} " +
            $"{foot} L{x - w * .8f} {foot} Q{x - w * 1.2f} {foot - h / 2} {x - w * .8f} {foot - h} Z");
        paper.Lay(barrel, Hex("7c4f4c"), Hex("5e3a40"), 1.2f, 1.8f);
        paper.Canvas.Save();
        paper.Canvas.ClipPath(barrel, SKClipOperation.Intersect, true);
        using var stave = new SKPaint { IsAntialias = true, Color = Hex("2a1620").Fade(.42f), StrokeWidth = 1.8f };
        foreach (var k in new[] { -.55f, -.2f, .2f, .55f }) paper.Canvas.DrawLine(x + w * k, foot - h, x + w * k, foot, stave);
        foreach (var y in new[] { .22f, .78f })
        {
            // The hoop is centred at 22% or 78% of the height and reaches past the belly on both
            // sides; the clip gives it the barrel's outline.
            using var hoop = Box(x - w * 1.2f, foot - h * y - h * .06f, width * 1.2f, h * .12f);
            paper.Lay(hoop, Hex("cf9c5c"), Hex("b98145"), .4f, 1.3f);
        }
        paper.Canvas.Restore();
    }

    static void Coil(Paper paper, float x, float foot)
    {
        paper.FloorShadow(x, foot, 150);
        // i counts down so that the lowest ring is painted first; each next one lies 15 higher, is
        // 1.5 narrower and covers part of the one beneath.
        for (var i = 3; i >= 0; i--)
        {
            using var ring = Oval(x, foot - 14 - (3 - i) * 15, 73 - (3 - i) * 1.5f, 27);
            paper.Lay(ring, Hex("e6c48a"), Hex("c39a5c"), .7f, 1.5f);
        }
        using var hole = Oval(x, foot - 60, 35, 11);
        paper.Lay(hole, Hex("6d4a44"), Hex("8a6450"), 0, 1);
        // These turns lie on the top ring, between the hole at 35 and the rim at 68.5, and .37
        // keeps the rings' flatness of 27 to 73.
        foreach (var r in new[] { 46f, 57 })
        {
            using var turn = Oval(x, foot - 59, r, r * .37f);
            paper.Line(turn, Hex("8a5f33").Fade(.5f), 1.6f);
        }
    }

    /// <summary>
    /// Here x and y are the upper left corner, unlike the barrel and the coil, so the foot is y +
    /// height.
    /// </summary>
    static void Crate(Paper paper, float x, float y, float width, float height)
    {
        paper.FloorShadow(x + width / 2, y + height, width * 1.1f);
        using var box = Box(x, y, width, height);
        paper.Lay(box, Hex("7f5350"), Hex("63403f"), 1.2f, 1.7f);
        using var cross = Polygon(new(x + 4, y + 14), new(x + 18, y + 4), new(x + width - 4, y + height - 14), new(x + width - 18, y + height - 4));
        paper.Lay(cross, Hex("5c3a42"), .4f, 1.2f);
        // The slats are painted over the diagonal board and hide its ends. They start at 2%, 44%
        // and 86% of the height, which leaves 2% free above and below.
        foreach (var k in new[] { .02f, .44f, .86f })
        {
            using var slat = Box(x, y + height * k, width, height * .12f);
            paper.Lay(slat, Hex("a8746a"), Hex("8e5f58"), .5f, 1.3f);
        }
    }
}
