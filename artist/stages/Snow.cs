/*
 * Paints a snowfield under a moonlit sky as PaintedStage layers, with mountains, a village, firs
 * and falling snow. CreateLayers lists them from back to front with a camera factor, and the base
 * class runs their drawing actions in that order, so what comes later covers what came before. The
 * helpers rely on the same rule within a layer: snow, roofs and boughs laid afterwards hide the
 * joints beneath them. In battle Up is 322 instead of 0; layers standing on the ground rise with
 * it, the lights, flakes and snowfall stay where they are, and the fence is left out.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;

namespace MirelQuorin.Artist.Stages;

/// <summary>きれはし雪原: northern light over white hills, firs, a village, two lamps.</summary>
sealed class Snow : PaintedStage
{
    static readonly SKColor White = Hex("f2ebee");

    public override IEnumerable<StageLayer> CreateLayers()
    {
        // The sky rises by less than half as much as the ground: 128.8 in battle, 0 otherwise.
        var sky = Up * .4f;
        yield return new("sky", 0, paper =>
        {
            Openings(paper, Whole, SKRect.Create(752, 86 - sky, 556, 476), Hex("c6b4cd"), Hex("7a6d9c"), Hex("322b5a"),
                (hole, i) => Opening(Whole, hole.MidX, hole.MidY, hole.Width / 2, hole.Height / 2, .08f, 60 + i), 1.33f);
            paper.Glow(1040, 300 - sky, 380, Hex("ffe8d0"), .3f);
            Moon(paper, 1040, 300 - sky, 118);
        });
        yield return new("lights", .06f, paper =>
        {
            // The last term lifts the inner end of each band on its side of the moon. Here it
            // starts at x = 640 and reaches 290 * .62 = 179.8 at 930; in the second band it is 200
            // * .9 = 180 at 1240.
            Aurora(paper, -130, 930, x => 194 - 58 * MathF.Sin((x + 60) * .0062f) - MathF.Max(0, x - 640) * .62f, Hex("6fd6bc"), Hex("5a8fb8"), 3);
            Aurora(paper, 1240, 2060, x => 150 + 36 * MathF.Cos((x - 1480) * .0075f) - MathF.Max(0, 1440 - x) * .9f, Hex("b48ce0"), Hex("8c78c8"), 4);
        });
        yield return new("mountains", .14f, paper =>
        {
            paper.Canvas.Translate(0, -Up * .82f);
            Mountain(paper, 255, 300, 640, 330);
            Mountain(paper, 610, 410, 640, 230);
            Mountain(paper, 1856, 260, 660, 330);
            Mountain(paper, 1518, 330, 650, 300);
        });
        yield return new("village", .26f, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            using var hill = Hill(Whole, 612, 20, 1.5f);
            paper.Lay(hill, Hex("b0a4c6"), Hex("988cb4"), 1.4f, 1.9f);
            foreach (var (x, foot, h) in new[] { (150f, 684f, 202f), (226, 670, 150), (560, 682, 104), (610, 682, 138),
                (1330, 682, 126), (1388, 682, 168), (1710, 676, 176), (1790, 690, 232) })
                Fir(paper, x, foot, h, Hex("566a8c"), false);
            House(paper, 332, 705, 1);
            House(paper, 424, 705, 1.1f);
            House(paper, 1494, 730, 1.05f);
            House(paper, 1590, 740, 1.14f);
        });
        yield return new("hill", .5f, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            using var hill = Hill(Whole, 730, 24, 1.2f);
            paper.Lay(hill, Hex("cfc5d8"), Hex("b2a6c4"), 1.4f, 2);
        });
        // Each flake is its own layer so that it can swing in its own time. The pivot at (x, -10)
        // is also where Flake starts the thread, and x must differ because it makes the layer's
        // name.
        foreach (var (x, y, r, time) in new[] { (150f, 170f, 38f, 5.6f), (300, 300, 25, 4.8f), (470, 130, 31, 5.2f),
            (640, 250, 20, 4.3f), (1380, 210, 22, 4.6f), (1540, 120, 36, 5.9f), (1690, 280, 27, 5f), (1820, 150, 41, 6.2f) })
            yield return new($"flake_{x}", .6f, paper => Flake(paper, x, y, r), new(x, -10, 2, time));
        yield return new("firs", .8f, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            foreach (var (x, foot, h) in new[] { (70f, 856f, 388f), (236, 854, 300), (372, 846, 202), (1560, 846, 210),
                (1690, 854, 318), (1850, 856, 408) })
                Fir(paper, x, foot, h, Hex("2f5560"), true);
        });
        yield return new("floor", 1, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            // The lamps come before the floor, whose snow then covers the feet of the posts. Side
            // 1 on the left and -1 on the right turn both arms inwards. The heaps below use the
            // same two x values and must move with them.
            foreach (var x in new[] { 450f, 1476 }) Lamp(paper, x, x < 960 ? 1 : -1);
            // The sheet reaches down to 1450 because battle lifts it by 322, to 1128. With the
            // lower edge of Whole, 1100, it would end at 778 and leave the picture open below.
            using var floor = Hill(new(Whole.Left, Whole.Top, Whole.Right, 1450), 846, 9, .3f, 2);
            paper.Lay(floor, White, Battle ? Hex("9d92b8") : Hex("d8cfe0"), 1.7f, 2.2f, .6f);
            using var streak = new SKPaint { IsAntialias = true, Color = Hex("a898cc").Fade(.4f) };
            var dice = new Dice(2);
            for (var i = 0; i < (Battle ? 56 : 22); i++)
                paper.Canvas.DrawOval(240 + dice.Next() * 1440, 878 + dice.Next() * (Battle ? 420 : 56), 18 + dice.Next() * 30, 2.6f, streak);
            foreach (var x in new[] { 450f, 1476 })
            {
                using var heap = Svg($"M{x - 38} 878 Q{x - 34} 850 {x - 4} 846 Q{x + 18} 846 {x + 36} 866 Q{x - 4} 884 {x - 38} 878 Z");
                paper.Lay(heap, White, 1, 1.8f);
            }
            // This leaves only the drawing action, not CreateLayers, so the layers after it still
            // follow. The near hill would otherwise cover part of the deeper battle floor.
            if (Battle) return;
            using var near = Hill(Whole, 944, 14, 4.4f);
            paper.Lay(near, Hex("d4cbde"), Hex("b0a4c8"), 1.2f, 2);
        });
        // The drift is laid after the fence, so that the lower ends of the posts vanish in the
        // snow.
        if (!Battle)
            yield return new("fence", 1.3f, paper => paper.OnBothSides(() =>
            {
                Fence(paper);
                using var drift = Svg("M-140 920 C120 950 320 1020 520 1110 L-140 1110 Z");
                paper.Lay(drift, Hex("b8acd0"), Hex("9c90bc"), 1.6f, 2);
            }));
        yield return new("snowfall", 1.5f, paper =>
        {
            using var paint = new SKPaint { IsAntialias = true };
            var dice = new Dice(6);
            for (var i = 0; i < 74; i++)
            {
                paint.Color = Hex("ffffff").Fade(.35f + dice.Next() * .45f);
                // Across, a throw from 0 to 1 gives -80 to 2000, which also fills the margins of
                // 60 that show when the layer moves.
                paper.Canvas.DrawCircle(dice.Next() * 2080 - 80, dice.Next() * 860, 1.4f + dice.Next() * 3.8f, paint);
            }
        });
        yield return new("vignette", 0, paper => Vignette(paper, .36f), Scale: .25f);
    }

    static void Aurora(Paper paper, float from, float to, Func<float, float> foot, SKColor color, SKColor high, int seed)
    {
        var dice = new Dice((uint)seed);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        // Strips follow every 20 but are 20.5 wide; the small overlap keeps smoothed edges from
        // showing as seams. Each upper edge is 12 higher on the left, which gives the band a
        // ragged top.
        for (var x = from; x < to; x += 20)
        {
            float a = foot(x), b = foot(x + 20), h = 70 + 110 * (.5f + .5f * MathF.Sin(x * .021f + seed)) + dice.Next() * 34;
            using var strip = Polygon(new(x, a), new(x + 20.5f, b), new(x + 20.5f, b - h), new(x, a - h - 12));
            var tone = .5f + dice.Next() * .34f;
            // y grows downwards, so Max picks the lower of the two bottom corners and the strip
            // starts at full tone. It has faded out at a - h, and Clamp keeps the corner 12 above
            // that clear as well.
            paint.Shader = SKShader.CreateLinearGradient(new(0, MathF.Max(a, b)), new(0, a - h),
                [color.Fade(tone), high.Fade(tone * .6f), high.Fade(0)], [0, .4f, 1], SKShaderTileMode.Clamp);
            paper.Canvas.DrawPath(strip, paint);
        }
    }

    static void Mountain(Paper paper, float x, float peak, float foot, float half)
    {
        var h = foot - peak;
        using var rock = Svg($"M{x - half} {foot} L{x - half * .42f} {peak + h * .46f} L{x} {peak} L{x + half * .36f} " +
            $"{peak + h * .42f} L{x + half} {foot} Z");
        paper.Lay(rock, Hex("8078ac"), Hex("8a80b0"), 1.5f, 1.7f);
        paper.Canvas.Save();
        // Shade and snow are drawn well past the slopes and cut to the rock here. The clip must
        // end before Rim, or it would cut off the outer half of that line.
        paper.Canvas.ClipPath(rock, SKClipOperation.Intersect, true);
        using var shade = Svg($"M{x} {peak} L{x - half * .1f} {peak + h * .34f} L{x + half * .12f} {peak + h * .55f} " +
            $"L{x + half * .02f} {foot} L{x - half} {foot} L{x - half} {peak} Z");
        using var paint = new SKPaint { IsAntialias = true, Color = Hex("5c558c").Fade(.34f) };
        paper.Canvas.DrawPath(shade, paint);
        using var cap = Svg($"M{x - half} {peak - 10} L{x - half} {peak + h * .5f} L{x - half * .3f} {peak + h * .48f} " +
            $"L{x - half * .2f} {peak + h * .38f} L{x - half * .05f} {peak + h * .48f} L{x + half * .05f} {peak + h * .36f} " +
            $"L{x + half * .15f} {peak + h * .47f} L{x + half * .3f} {peak + h * .4f} L{x + half} {peak + h * .4f} L{x + half} " +
            $"{peak - 10} Z");
        paper.Lay(cap, Hex("f6efe8"), Hex("e4dae0"), .7f, 1.4f);
        // The shaded side of the snow repeats the zigzag of cap from -.05 to -.3 of half, and its
        // point at .02 lies close to the same edge. If one outline changes, the other must too.
        using var dark = Svg($"M{x} {peak - 4} L{x - half * .05f} {peak + h * .3f} L{x + half * .02f} {peak + h * .39f} " +
            $"L{x - half * .05f} {peak + h * .48f} L{x - half * .2f} {peak + h * .38f} L{x - half * .3f} {peak + h * .48f} L{x - half} " +
            $"{peak + h * .5f} L{x - half} {peak - 4} Z");
        paper.Fill(dark, Hex("c8bfd2"), Hex("b8aec8"));
        paper.Canvas.Restore();
        paper.Rim(rock, Hex("e8e0f0").Fade(.6f), 1.5f);
    }

    static void Fir(Paper paper, float x, float foot, float height, SKColor color, bool snow)
    {
        using var stem = Box(x - height * .035f, foot - height * .12f, height * .07f, height * .12f);
        paper.Lay(stem, Hex("4a2c40"), .6f, 1.2f);
        // The boughs go from the lowest to the top, each covering the tip of the one before. For a
        // height of 388 the lowest is 97 wide to each side and 116 high.
        for (var i = 0; i < 5; i++)
        {
            float low = foot - height * (.07f + i * .17f), w = height * (.25f - i * .038f), h = height * (.3f - i * .012f);
            // Whole-number division gives 7, 7, 6, 6 and 5 teeth from bottom to top.
            var teeth = 7 - i / 2;
            using var path = new SKPathBuilder();
            path.MoveTo(x, low - h);
            path.QuadTo(x + w * .42f, low - h * .4f, x + w, low);
            for (var k = 1; k <= teeth * 2; k++)
            {
                // k runs from the right corner to the left: with 7 teeth u is .857 at k = 1 and -1
                // at k = 14. Without the cast the fraction would be lost. Odd k hang down as tips,
                // even k are notches, and 1 - u * u makes the middle sag.
                var u = 1 - k / (float)teeth;
                path.LineTo(x + w * u, low + ((k & 1) == 1 ? height * .026f : -height * .006f) + height * .012f * (1 - u * u));
            }
            path.QuadTo(x - w * .42f, low - h * .4f, x, low - h);
            path.Close();
            using var bough = path.Detach();
            paper.Lay(bough, color.Lighter(.05f + i * .01f), color.Darker(.1f), .9f, 1.4f, .28f);
            if (!snow || i == 4) continue;
            using var white = new SKPathBuilder();
            // The snow lies under the end of the next bough above, where it shows as a wavy rim.
            float up = foot - height * (.07f + (i + 1) * .17f), half = height * (.25f - (i + 1) * .038f) * 1.03f;
            // Four dips run from left to right, and the last ends at up itself instead of a little
            // below. The closing point above them disappears when the next round lays its bough
            // over it.
            white.MoveTo(x - half, up);
            for (var k = 0; k < 4; k++)
            {
                float a = x - half + half * 2 * k / 4, b = a + half / 2;
                white.QuadTo((a + b) / 2, up + height * .086f, b, up + height * .022f * (k == 3 ? 0 : 1));
            }
            white.LineTo(x, up - height * .1f);
            white.Close();
            using var rim = white.Detach();
            paper.Lay(rim, White, Hex("d4cbe0"), .5f, 1.2f);
        }
        if (!snow) return;
        // The top bough ends at about 1.002 of the height, so a cap starting at 1.032 covers its
        // point.
        float top = foot - height * 1.035f, s = height;
        using var tip = Svg($"M{x} {top + s * .003f} Q{x + s * .02f} {top + s * .08f} {x + s * .04f} {top + s * .15f} L{x + s * .018f} " +
            $"{top + s * .13f} L{x} {top + s * .16f} L{x - s * .018f} {top + s * .13f} L{x - s * .04f} {top + s * .15f} " +
            $"Q{x - s * .02f} {top + s * .08f} {x} {top + s * .003f} Z");
        paper.Lay(tip, White, Hex("dcd4e4"), .4f, 1.2f);
    }

    static void House(Paper paper, float x, float foot, float s)
    {
        paper.Glow(x, foot - 42 * s, 90 * s, Hex("ffc46a"), .3f);
        // Chimney and wall come before the roof, which hides the chimney's lower end and the
        // wall's upper edge.
        using var chimney = Box(x + 16 * s, foot - 142 * s, 12 * s, 50 * s);
        paper.Lay(chimney, Hex("6c4250"), .5f, 1.3f);
        using var wall = Box(x - 38 * s, foot - 70 * s, 76 * s, 80 * s);
        paper.Lay(wall, Hex("9a6a6c"), Hex("7d5260"), .8f, 1.4f);
        // With a width of 17 the panes span -25 to -8 and 8 to 25, evenly about the middle of the
        // house.
        foreach (var wx in new[] { -25f, 8 })
        {
            using var pane = Box(x + wx * s, foot - 58 * s, 17 * s, 22 * s, 1.5f);
            paper.Fill(pane, Hex("ffe09a"), Hex("f4c468"));
        }
        using var roof = Svg($"M{x - 54 * s} {foot - 64 * s} Q{x - 24 * s} {foot - 92 * s} {x - 10 * s} {foot - 124 * s} Q{x} " +
            $"{foot - 138 * s} {x + 10 * s} {foot - 124 * s} Q{x + 26 * s} {foot - 92 * s} {x + 54 * s} {foot - 66 * s} Q{x + 42 * s} " +
            $"{foot - 54 * s} {x + 28 * s} {foot - 62 * s} Q{x + 12 * s} {foot - 52 * s} {x - 4 * s} {foot - 61 * s} Q{x - 22 * s} " +
            $"{foot - 50 * s} {x - 34 * s} {foot - 59 * s} Q{x - 46 * s} {foot - 54 * s} {x - 54 * s} {foot - 64 * s} Z");
        paper.Lay(roof, Hex("f4eef2"), Hex("cfc6dc"), 1, 1.8f, .6f);
    }

    /// <summary>
    /// side must be 1 or -1 and mirrors the arm, the glow and the lantern about the post. For x =
    /// 450 and side 1 the light hangs at 504, for 1476 and -1 at 1422.
    /// </summary>
    static void Lamp(Paper paper, float x, float side)
    {
        paper.Glow(x + side * 54, 676, 128, Hex("ffc46a"), .42f);
        using var post = Box(x - 5.5f, 640, 11, 214, 3);
        paper.Lay(post, Hex("5c4450"), Hex("3a2438"), 1, 1.5f);
        using var arm = Tube([(x, 652, 10), (x + side * 8, 628, 10), (x + side * 28, 620, 9), (x + side * 52, 628, 7)], true);
        paper.Lay(arm, Hex("6c5254"), .8f, 1.4f);
        Lantern(paper, x + side * 54, 676, 32, Hex("f2b75c"));
    }

    static void Flake(Paper paper, float x, float y, float r)
    {
        using var thread = new SKPaint { IsAntialias = true, Color = Hex("e8e0f0").Fade(.42f), StrokeWidth = 1.3f };
        // The thread ends at y - r, exactly the tip of the arm that points straight up.
        paper.Canvas.DrawLine(x, -10, x, y - r, thread);
        using var lines = new SKPathBuilder();
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 3);
            // u measures outwards along the arm and v across it, both in units of r. For i = 0,
            // P(1, 0) is (x, y - r); for i = 1 the arm is turned by 60° clockwise and ends at (x +
            // .866 * r, y - .5 * r).
            SKPoint P(float u, float v) => new(x + r * (u * sin + v * cos), y - r * (u * cos - v * sin));
            lines.MoveTo(P(.16f, 0)); lines.LineTo(P(1, 0));
            lines.MoveTo(P(.86f, .24f)); lines.LineTo(P(.62f, 0)); lines.LineTo(P(.86f, -.24f));
            lines.MoveTo(P(.56f, .2f)); lines.LineTo(P(.34f, 0)); lines.LineTo(P(.56f, -.2f));
        }
        using var drawn = lines.Detach();
        using var stroke = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = r * .13f, StrokeJoin = SKStrokeJoin.Miter };
        using var flake = stroke.GetFillPath(drawn)!;
        paper.DropShadow(flake, 3, 3, .4f);
        using var paint = new SKPaint { IsAntialias = true, Color = Hex("f6f1f2") };
        paper.Canvas.DrawPath(flake, paint);
    }

    static void Fence(Paper paper)
    {
        for (var i = 0; i < 5; i++)
        {
            float x = 30 + i * 88, y = 860 + i * 17;
            if (i < 5)
                foreach (var d in new[] { 34f, 92 })
                {
                    // A rail falls 17 for every 88 across, the same step as the posts, and reaches
                    // from the post before to the one after. The last stops 18 past its post,
                    // where the same slope gives 18 * 17 / 88, about 3.5.
                    using var rail = Polygon(new(x - 88, y + d - 17), new(x + (i == 4 ? 18 : 88), y + d + (i == 4 ? 3.5f : 17)),
                        new(x + (i == 4 ? 18 : 88), y + d + (i == 4 ? 20 : 34)), new(x - 88, y + d));
                    paper.Lay(rail, Hex("74505f"), Hex("5f4054"), .8f, 1.4f);
                }
        }
        // A second loop with the same x and y, because posts laid in the first would be crossed by
        // the rails of the next round.
        for (var i = 0; i < 5; i++)
        {
            float x = 30 + i * 88, y = 860 + i * 17;
            using var post = Box(x - 13, y, 26, 170);
            paper.Lay(post, Hex("85606a"), Hex("694859"), 1.1f, 1.6f);
            using var cap = Svg($"M{x - 20} {y + 14} Q{x - 22} {y - 18} {x} {y - 19} Q{x + 22} {y - 18} {x + 20} {y + 12} Q{x + 10} " +
                $"{y + 20} {x} {y + 12} Q{x - 10} {y + 22} {x - 20} {y + 14} Z");
            paper.Lay(cap, White, .9f, 1.7f);
        }
    }
}
