/*
 * Paints a fair at night as a stack of layers, running from the sky through wheel, roofs, stalls
 * and lanterns to a closing vignette. CreateLayers yields them in that order, and the painting in
 * each callback runs only when that callback is called. The callbacks place things by fixed
 * coordinates and subtract Up, or a share of it, to raise the scenery. The helpers below draw one
 * thing each and keep nothing between calls. Within a helper, later shapes cover earlier ones, so
 * the order of its statements is part of the picture.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;

namespace MirelQuorin.Artist.Stages;

/// <summary>八年縁日: stalls, lanterns, a Ferris wheel, and fireworks that stand still in the sky.</summary>
sealed class Festival : PaintedStage
{
    /// <summary>
    /// Lanterns picks from these with i % 3, so the divisor there must change with the number of
    /// colours here.
    /// </summary>
    static readonly SKColor[] Lamps = [Hex("e9a94e"), Hex("e07056"), Hex("ecd48c")];

    /// <summary>
    /// The layers are produced lazily, one per step of the enumeration. Several callbacks shift the
    /// canvas without restoring it, so they rely on each layer starting from an unshifted canvas.
    /// </summary>
    public override IEnumerable<StageLayer> CreateLayers()
    {
        yield return new("sky", 0, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            // The canvas has been moved up by Up, which would bare a strip at the bottom. The
            // extra 340 keeps the sheet reaching the lower edge as long as Up is no more than 340.
            var sheet = new SKRect(Whole.Left, Whole.Top, Whole.Right, Whole.Bottom + 340);
            Openings(paper, sheet, SKRect.Create(500, 262, 924, 880), Hex("cf8478"), Hex("8c4f76"), Hex("2b2148"),
                (hole, i) => Opening(sheet, hole.MidX, hole.MidY, hole.Width / 2, hole.Height / 2, .06f, 82 + i), 1.32f);
            paper.Glow(960, 760, 560, Hex("ffc890"), .5f);
        });
        yield return new("fireworks", .06f, paper =>
        {
            // The fireworks rise by only about a third of the lift given to the sky and the wheel:
            // with Up at 100 they move 34.
            paper.Canvas.Translate(0, -Up * .34f);
            Firework(paper, 430, 250, 134, Hex("e9ac54"), Hex("f8e4b4"));
            Firework(paper, 700, 130, 64, Hex("7fbd8c"), Hex("f0ecc0"));
            Firework(paper, 1230, 130, 64, Hex("6fa6d8"), Hex("e4eef4"));
            Firework(paper, 1500, 220, 152, Hex("c85a72"), Hex("f4ddb4"));
        });
        yield return new("wheel", .16f, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            Wheel(paper, 640, 500, 194);
        });
        yield return new("roofs", .34f, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            var far = Hex("5c3a68");
            // Each entry is the centre, the ridge height and the width of a house. The lower
            // houses at the end of the list are painted last and so stand before the others, and
            // the whole near row then covers the far one.
            foreach (var (x, y, w) in new[] { (410f, 612f, 120f), (560, 690, 130), (678, 650, 150), (860, 704, 110), (990, 664, 170),
                (1130, 668, 90), (1240, 640, 130), (1390, 620, 120), (1506, 580, 100), (770, 716, 130), (1060, 712, 130),
                (910, 716, 130), (1190, 700, 130) }) Roof(paper, x, y, w, far);
            var near = Hex("4a2e5c");
            foreach (var (x, y, w) in new[] { (600f, 700f, 140f), (690, 694, 150), (826, 704, 158), (972, 714, 146), (1100, 682, 150),
                (1228, 658, 140), (1330, 640, 130) }) Roof(paper, x, y, w, near);
        });
        // A radius of 21 makes Lanterns draw a single string. Both heights take the same share of
        // Up, so the string rises without changing its sag.
        yield return new("small_lanterns", .5f, paper => Lanterns(paper, 206 - Up * .26f, 300 - Up * .26f, 21, 133, 2));
        yield return new("small_stalls", .85f, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            Stall(paper, 350, 566, 616, 850, 208, Hex("4781a6"), 1);
            Stall(paper, 1380, 1586, 610, 850, 208, Hex("3f8558"), 2);
        });
        yield return new("floor", 1, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            Paving(paper);
        });
        yield return new("stalls", 1.1f, paper =>
        {
            // These front stalls follow Up only in battle; otherwise they stay at their written
            // coordinates, while the small stalls move in both cases.
            paper.Canvas.Translate(0, Battle ? -Up : 0);
            Stall(paper, -24, 350, 528, 905, 330, Hex("b83c40"), 0);
            Stall(paper, 1576, 1950, 522, 905, 330, Hex("d08c38"), 3);
        });
        yield return new("lanterns", 1.25f, paper => Lanterns(paper, 62, 100, 34, 147, 0));
        yield return new("windmills", 1.4f, paper =>
        {
            Windmill(paper, 40, 500 - Up * .5f, 92);
            Windmill(paper, 1884, 500 - Up * .5f, 92);
            Confetti(paper);
        });
        yield return new("vignette", 0, paper => Vignette(paper, .4f), Scale: .25f);
    }

    /// <summary>
    /// Draws three rings of 18 rays, 20 degrees apart, from the outside in, so that the inner rings
    /// lie over the outer one.
    /// </summary>
    static void Firework(Paper paper, float x, float y, float r, SKColor color, SKColor inner)
    {
        paper.Glow(x, y, r * 1.3f, color, .22f);
        for (var ring = 0; ring < 3; ring++)
        {
            // Here a and b are the inner and outer ends of a ray as shares of r. With r at 134 the
            // first ring runs from 67 to 134 and the second from about 48 to 94, so neighbouring
            // rings overlap.
            var (a, b, tint) = ring switch { 0 => (.5f, 1f, color), 1 => (.36f, .7f, inner), _ => (.14f, .36f, color) };
            for (var i = 0; i < 18; i++)
            {
                // Each ray is drawn pointing straight up from the origin and turned into place.
                // Without the matching Restore the shifts and turns would add up from ray to ray.
                paper.Canvas.Save();
                paper.Canvas.Translate(x, y);
                // The middle ring is turned by half a step, 10 degrees, so its rays fall between
                // those of the other two.
                paper.Canvas.RotateDegrees(i * 20 + (ring == 1 ? 10 : 0));
                var w = r * (.042f - ring * .006f);
                using var ray = Svg($"M0 {-r * a} C{w} {-r * (a + .08f)} {w} {-r * (b - .2f)} 0 {-r * b} C{-w} {-r * (b - .2f)} {-w} " +
                    $"{-r * (a + .08f)} 0 {-r * a} Z");
                paper.DropShadow(ray, 2, 2, .3f);
                paper.Fill(ray, tint.Lighter(.1f), tint);
                // Only the outer ring gets dots, set just past the ray tips at 1.12 r and still
                // inside the glow of 1.3 r.
                if (ring == 0)
                {
                    using var dot = Oval(0, -r * 1.12f, r * .032f, r * .032f);
                    paper.Lay(dot, inner, .2f, 0);
                }
                paper.Canvas.Restore();
            }
        }
        using var spark = Spark(x, y, r * .16f);
        paper.Lay(spark, Hex("fff6e0"), .4f, 1);
    }

    /// <summary>
    /// Builds the wheel from back to front: legs, spokes, rim, hub, then the cars.
    /// </summary>
    static void Wheel(Paper paper, float x, float y, float r)
    {
        var iron = Hex("7a5078");
        using var lines = new SKPathBuilder();
        for (var i = 0; i < 12; i++)
        {
            // Sine goes to x and cosine to y, so spoke 0 points straight down and the rest follow
            // in steps of 30 degrees. The loop for the cars repeats this formula to hang them on
            // the spoke ends.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
            lines.MoveTo(x, y);
            lines.LineTo(x + r * sin, y + r * cos);
        }
        lines.AddCircle(x, y, r * .59f, SKPathDirection.Clockwise);
        using var drawn = lines.Detach();
        using var stroke = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 7.5f };
        // Turning the stroke into a filled outline lets Lay treat the spokes as a cut shape. The
        // outline is taken at width 7.5 here, before the same paint is widened to 12 for the rim.
        using var spokes = stroke.GetFillPath(drawn)!;
        // The legs have fixed coordinates that meet a hub at 640, 500, the position CreateLayers
        // passes. Moving the wheel means changing this path too.
        using var legs = Svg("M636 500 L648 500 L704 850 L676 850 L642 560 L604 850 L576 850 Z");
        paper.Lay(legs, iron.Darker(.3f), .8f, 1.4f);
        paper.Lay(spokes, iron.Lighter(.04f), .6f, 1.1f);
        using var circle = Oval(x, y, r, r);
        stroke.StrokeWidth = 12;
        using var rim = stroke.GetFillPath(circle)!;
        paper.Lay(rim, iron, .8f, 1.3f);
        using var hub = Oval(x, y, 11, 11);
        paper.Lay(hub, iron.Darker(.2f), .5f, 1.2f);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
            float gx = x + r * sin, gy = y + r * cos;
            // The car is offset from the spoke end without being turned, so it hangs upright all
            // round the wheel.
            using var car = Svg($"M{gx - 15} {gy + 2} L{gx + 15} {gy + 2} L{gx + 14} {gy + 18} Q{gx} {gy + 34} {gx - 14} {gy + 18} Z");
            paper.Lay(car, i % 2 == 0 ? Hex("b85a62") : Hex("cf9450"), .8f, 1.3f);
            using var roof = Polygon(new(gx - 17, gy + 3), new(gx, gy - 11), new(gx + 17, gy + 3));
            paper.Lay(roof, Hex("e9cd92"), .5f, 1.2f);
        }
    }

    /// <summary>
    /// Here x is the centre and y the ridge. The wall begins 4 above the eaves, so the roof covers
    /// its top edge, and it ends at 860 whatever y is, which needs y below 802. The floor, starting
    /// at 850, hides the foot.
    /// </summary>
    static void Roof(Paper paper, float x, float y, float w, SKColor color)
    {
        using var wall = Box(x - w * .36f, y + 58, w * .72f, 860 - y - 58);
        paper.Lay(wall, color.Darker(.02f), color.Darker(.2f), .8f, 1.4f, .2f);
        using var roof = Svg($"M{x - w * .62f} {y + 62} Q{x - w * .3f} {y + 48} {x - w * .16f} {y} L{x + w * .16f} {y} Q{x + w * .3f} " +
            $"{y + 48} {x + w * .62f} {y + 62} Z");
        paper.Lay(roof, color.Darker(.22f), color.Darker(.28f), 1, 1.5f, .2f);
        foreach (var k in new[] { -.15f, .12f })
        {
            using var pane = Box(x + w * k - 4, y + 76, 15, 21, 2);
            paper.Lay(pane, Hex("9c6270"), .2f, 1);
        }
    }

    /// <summary>
    /// The radius decides the shape: above 30 there are two strings, otherwise one. The parameters
    /// ends and middle steer the height of the cord, and first chooses the colour of the leftmost
    /// lantern.
    /// </summary>
    static void Lanterns(Paper paper, float ends, float middle, float r, float step, int first)
    {
        // One or two strings that sag between the sides of the picture.
        var two = r > 30;
        float At(float x)
        {
            // For two strings, u is the distance from the centre, so the halves mirror each other.
            // With ends 62 and middle 100 the cord is at -30 in the centre, above the picture,
            // sags to about 143 at x 480 and 1440, and comes back to about 26 at x 0. A single
            // string is a parabola, lowest at the centre, that reaches ends at x -80 and 2000.
            var u = two ? MathF.Abs(x - 960) / 960 : (x - 960) / 1040;
            return two ? -30 + (middle + 56) * 4 * u * (1 - u) * .93f + ends * u * .9f : middle - (middle - ends) * u * u;
        }
        using var path = new SKPathBuilder();
        path.MoveTo(-140, At(-140));
        for (var x = -130f; x <= 2060; x += 10) path.LineTo(x, At(x));
        using var cord = path.Detach();
        paper.Line(cord, Hex("2c1828").Fade(.8f), 2.4f);
        var i = first;
        // A single string has a lantern at the very centre: 960 - 997.5 + 66.5 gives 29, and seven
        // steps of 133 lead to 960. Two strings leave out that half step, so the nearest lanterns
        // hang 73.5 to either side of the point where the strings meet.
        for (var x = 960 - step * 7.5f + (two ? 0 : step / 2); x < 2040; x += step, i++)
        {
            var y = At(x) + r * 1.3f;
            paper.Glow(x, y, r * 3.4f, Lamps[i % 3], .3f);
            using var hook = new SKPaint { IsAntialias = true, Color = Hex("2c1828"), StrokeWidth = 2 };
            paper.Canvas.DrawLine(x, At(x), x, y - r * .9f, hook);
            Lantern(paper, x, y, r, Lamps[i % 3]);
        }
    }

    /// <summary>
    /// Paints from the back wall forward to the awning. The parameter height is not foot minus top;
    /// it only sets proportions. The left front stall, with top 528, foot 905 and height 330, gets
    /// its counter at about 816 and the awning edge at about 624.
    /// </summary>
    void Stall(Paper paper, float left, float right, float top, float foot, float height, SKColor color, int goods)
    {
        float w = right - left, roof = height * .29f, counter = foot - height * .27f;
        paper.FloorShadow((left + right) / 2, foot, w * 1.04f, .5f);
        using var back = Box(left + w * .05f, top + 10, w * .9f, counter - top);
        paper.Lay(back, Hex("6b4650"), Hex("7c5254"), 1.4f, 1.4f);
        paper.Glow((left + right) / 2, top + height * .36f, w * .44f, Hex("ffb45c"), .5f);
        foreach (var x in new[] { left + w * .05f, right - w * .09f })
        {
            using var post = Box(x, top, w * .035f, counter - top);
            paper.Lay(post, Hex("9c6650"), .8f, 1.4f);
        }
        // The goods come before the front and the table, which cover the feet of their sticks.
        // Their centres run from .16 to .84 of the width, and the step of .17 is wider than two
        // radii, .136.
        for (var i = 0; i < 5; i++) Goods(paper, left + w * (.16f + i * .17f), counter, w * .068f, goods, i);
        using var front = Box(left, counter, w, foot - counter);
        paper.Lay(front, color, 1.4f, 1.8f);
        for (var i = 0; i < 6; i++)
        {
            // The panel leaves 22 free above and 12 below, so height must exceed about 126 for it
            // to have any height at all. At 208 it is about 22 tall.
            using var panel = Box(left + w * (.02f + i * .165f), counter + 22, w * .125f, foot - counter - 34);
            paper.Lay(panel, i % 2 == 0 ? color.Darker(.08f) : color.Lighter(.1f), .3f, 1.2f);
        }
        using var table = Box(left - 13, counter - 9, w + 26, 18, 3);
        paper.Lay(table, Hex("c99450"), 1.3f, 1.6f);
        // The stripes of the awning, wider at its front edge.
        const int stripes = 8;
        float a = left + w * .06f, b = right - w * .06f, c0 = left - w * .13f, c1 = right + w * .13f, low = top + roof;
        for (var i = 0; i < stripes; i++)
        {
            // The casts prevent whole-number division, which would make u zero for each stripe.
            float u = i / (float)stripes, v = (i + 1) / (float)stripes;
            // The corners x0 and x1 lie on the narrow back edge, x2 and x3 on the wide front edge.
            // The radius is .56 of the stripe's front width, just over the half an arc needs to
            // span it, and the arc runs from right to left so that the scallop hangs down.
            float x0 = a + (b - a) * u, x1 = a + (b - a) * v, x2 = c0 + (c1 - c0) * v, x3 = c0 + (c1 - c0) * u, r = (x2 - x3) * .56f;
            using var stripe = Svg($"M{x0} {top} L{x1} {top} L{x2} {low} A{r} {r * .9f} 0 0 1 {x3} {low} Z");
            paper.Lay(stripe, i % 2 == 0 ? Hex("e8dccb") : color, 1, 1.5f);
        }
        using var beam = Box(a - 8, top - 14, b - a + 16, 18, 3);
        paper.Lay(beam, Hex("d9a256"), 1.2f, 1.6f);
    }

    /// <summary>
    /// Kind 1 gives pinwheels, 3 sweets on sticks, and any other number masks, so stalls 0 and 2
    /// both show masks. The index i only alternates colours, and pinwheels ignore it.
    /// </summary>
    static void Goods(Paper paper, float x, float counter, float r, int kind, int i)
    {
        if (kind == 1)
        {
            using var stick = new SKPaint { IsAntialias = true, Color = Hex("e6d2b0"), StrokeWidth = 3 };
            paper.Canvas.DrawLine(x, counter - r * 3.2f, x, counter, stick);
            Pinwheel(paper, x, counter - r * 3.2f, r * 1.2f, [Hex("d85a4c"), Hex("e9b854"), Hex("5c9c6c"), Hex("4c86bc")]);
        }
        else if (kind == 3)
        {
            using var stick = new SKPaint { IsAntialias = true, Color = Hex("e6d2b0"), StrokeWidth = 4 };
            paper.Canvas.DrawLine(x, counter - r * 2, x, counter, stick);
            using var sweet = Oval(x, counter - r * 2.4f, r * .72f, r * .72f);
            paper.Lay(sweet, i % 2 == 0 ? Hex("c83a3c") : Hex("d98432"), .8f, 1.4f);
            using var light = Oval(x - r * .22f, counter - r * 2.66f, r * .16f, r * .16f);
            paper.Fill(light, Hex("ffe8dc"), Hex("ffd8cc"));
        }
        else Mask(paper, x, counter - r * 2, r, i % 2 == 0 ? Hex("f2e8da") : Hex("d0583e"), i % 2 == 0 ? Hex("d0583e") : Hex("f2e8da"));
    }

    /// <summary>
    /// Here y is the middle of the face: the ears reach 1.05 r above it and the chin 1.12 r below.
    /// Goods swaps the two colours from one mask to the next.
    /// </summary>
    static void Mask(Paper paper, float x, float y, float r, SKColor face, SKColor ear)
    {
        using var mask = Svg($"M{x - r} {y - r * 1.05f} L{x - r * .4f} {y - r * .62f} Q{x} {y - r * .78f} {x + r * .4f} {y - r * .62f} " +
            $"L{x + r} {y - r * 1.05f} Q{x + r * 1.14f} {y - r * .1f} {x + r * .5f} {y + r * .6f} L{x} {y + r * 1.12f} L{x - r * .5f} " +
            $"{y + r * .6f} Q{x - r * 1.14f} {y - r * .1f} {x - r} {y - r * 1.05f} Z");
        paper.Lay(mask, face, .8f, 1.4f);
        // The sign s mirrors the inner ear and the eye about x.
        foreach (var s in new[] { -1, 1 })
        {
            using var inner = Polygon(new(x + s * r * .88f, y - r * .84f), new(x + s * r * .5f, y - r * .54f), new(x + s * r * .88f, y - r * .4f));
            paper.Fill(inner, ear, ear);
            using var eye = Svg($"M{x + s * r * .68f} {y - r * .02f} Q{x + s * r * .44f} {y - r * .3f} {x + s * r * .2f} {y + r * .02f}");
            paper.Line(eye, Hex("3a2030"), r * .12f);
        }
        using var nose = Oval(x, y + r * .76f, r * .13f, r * .1f);
        paper.Fill(nose, Hex("3a2030"), Hex("3a2030"));
    }

    /// <summary>
    /// Needs at least four colours, one for each wing. The pin is drawn after the canvas is
    /// restored, hence at x, y, and covers the point where the wings meet.
    /// </summary>
    static void Pinwheel(Paper paper, float x, float y, float r, ReadOnlySpan<SKColor> colors)
    {
        for (var i = 0; i < 4; i++)
        {
            paper.Canvas.Save();
            paper.Canvas.Translate(x, y);
            paper.Canvas.RotateDegrees(i * 90 + 16);
            using var wing = Svg($"M0 0 Q{-r * .5f} {-r * .5f} 0 {-r} Q{r * .55f} {-r * .7f} 0 0 Z");
            paper.Lay(wing, colors[i], .4f, 1);
            paper.Canvas.Restore();
        }
        using var pin = Oval(x, y, r * .13f, r * .13f);
        paper.Fill(pin, Hex("f4dca8"), Hex("e9c070"));
    }

    /// <summary>
    /// The post runs from y down to 1120, so y must stay above that. The six colours match the six
    /// leaves, which stand 60 degrees apart with a tilt of 8.
    /// </summary>
    static void Windmill(Paper paper, float x, float y, float r)
    {
        using var post = Box(x - 8, y, 16, 1120 - y);
        paper.Lay(post, Hex("4c3048"), Hex("2f1d35"), 1.4f, 1.7f);
        SKColor[] colors = [Hex("d4a85c"), Hex("e4d8cc"), Hex("c85048"), Hex("e4d8cc"), Hex("d4a85c"), Hex("dcd0c8")];
        for (var i = 0; i < 6; i++) Leaf(paper, x, y, r, r * .56f, i * 60 + 8, colors[i]);
        using var hub = Oval(x, y, 15, 15);
        paper.Lay(hub, Hex("e8c488"), 1, 1.5f);
    }

    /// <summary>
    /// Lays eleven rows of stones towards the viewer, each 1.28 times as deep as the one before, on
    /// a ground that spans 850 to 1450.
    /// </summary>
    static void Paving(Paper paper)
    {
        using var ground = Box(-140, 850, 2200, 600);
        paper.DropShadow(ground, -4, 9, .45f);
        paper.Fill(ground, Hex("6b4560"), Hex("553658"));
        var dice = new Dice(4);
        float y = 864, depth = 15;
        for (var row = 0; y < 1450; row++)
        {
            // Gives the perspective: x is measured at height 864 and spreads from the point 960,
            // 540. For example, x 1284 stays 1284 at 864 but becomes 1608 at 1188, where the
            // distance from 540 has doubled.
            float Foot(float x, float at) => 960 + (x - 960) * (at - 540) / (864 - 540);
            // Each row starts 61 further right, which helps to keep the joints from lining up.
            var x = 960 - 2300f + row * 61;
            while (x < 960 + 2300)
            {
                var wide = 92 + dice.Next() * 76;
                float l = Foot(x, y), r = Foot(x + wide, y), l2 = Foot(x, y + depth), r2 = Foot(x + wide, y + depth);
                // The step comes after the four corners are worked out, since they need the old x,
                // and before the continue, without which a skipped stone would repeat forever.
                x += wide;
                // Skips a stone only if it lies wholly beyond one side. A skipped stone does not
                // roll for its tint, so changing these bounds also changes the widths and tints
                // that follow.
                if (r < -130 && r2 < -130 || l > 2050 && l2 > 2050) continue;
                // The gap g grows with the row, and k, the length cut from the corners, follows
                // the depth up to 26, a limit reached from the seventh row on.
                float g = 2.5f + row * .3f, k = MathF.Min(depth * .44f, 26);
                using var stone = Svg($"M{l + g + k} {y + g} L{r - g - k} {y + g} Q{r - g} {y + g} {r2 + (r - r2) * .66f - g} " +
                    $"{y + depth * .3f} L{r2 + (r - r2) * .3f - g} {y + depth * .7f} Q{r2 - g} {y + depth - g} {r2 - g - k} " +
                    $"{y + depth - g} L{l2 + g + k} {y + depth - g} Q{l2 + g} {y + depth - g} {l2 + (l - l2) * .3f + g} " +
                    $"{y + depth * .7f} L{l2 + (l - l2) * .66f + g} {y + depth * .3f} Q{l + g} {y + g} {l + g + k} {y + g} Z");
                // The roll adds up to .5 and the row at most another .5, so the share of the
                // darker colour does not pass 1.
                var color = Hex("8f6169").Mix(Hex("714a68"), dice.Next() * .5f + MathF.Min(.5f, row * .07f));
                paper.Fill(stone, color, color.Darker(.06f));
                paper.Rim(stone, color.Lighter(.2f), 1.2f);
            }
            y += depth;
            depth *= 1.28f;
        }
        // Covers the strip from 850 to 864, between the top of the ground and the first row of
        // stones.
        using var beam = Box(-140, 850, 2200, 14);
        paper.Lay(beam, Hex("c99080"), Hex("b07a70"), 1, 1.6f);
    }

    /// <summary>
    /// Scatters 46 slips over x from -80 to 2000, each turned about its own centre. The rolls are
    /// taken in the order x, y, angle, colour; an added roll would rearrange the slips after it.
    /// The 4 passed to Below must match the number of colours.
    /// </summary>
    static void Confetti(Paper paper)
    {
        var dice = new Dice(12);
        SKColor[] colors = [Hex("e9c870"), Hex("d8644c"), Hex("7fb4e0"), Hex("84c49a")];
        for (var i = 0; i < 46; i++)
        {
            float x = dice.Next() * 2080 - 80, y = dice.Next() * 1080;
            paper.Canvas.Save();
            paper.Canvas.RotateDegrees(dice.Next() * 180, x, y);
            using var bit = Box(x - 7, y - 4.5f, 14, 9);
            paper.Lay(bit, colors[dice.Below(4)], .3f, 1);
            paper.Canvas.Restore();
        }
    }
}
