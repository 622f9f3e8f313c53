/*
 * Builds and draws pieces of scenery from a position, a size and colours. Opening, Hill, Scallops
 * and Clump return a path that the caller lays on paper and disposes; the other methods draw
 * straight onto the Paper they are given, over what is already there. Openings joins the two
 * kinds: it takes a function that cuts a path and stacks the results. No state is kept between
 * calls, and irregular shapes take a seed or phase, so the order of drawing decides only what
 * covers what.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>Elements that several stages share: openings of light, moons, hills, clouds, sparks, lamps.</summary>
static class Scenery
{
    /// <summary>Returns a sheet as large as the scene with a wavy hole in it.</summary>
    public static SKPath Opening(SKRect sheet, float x, float y, float rx, float ry, float wave, int seed)
    {
        // With EvenOdd the area inside both the rectangle and the wavy line counts twice and is
        // left out. This makes the hole, whichever way the points run.
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        path.AddRect(sheet, SKPathDirection.Clockwise);
        var dice = new Dice((uint)seed);
        // Random starting angles for the three waves. They are drawn in a fixed order, so changing
        // that order changes the shapes of existing seeds.
        float a = dice.Next() * 6.28f, b = dice.Next() * 6.28f, c = dice.Next() * 6.28f;
        var points = new SKPoint[140];
        for (var i = 0; i < points.Length; i++)
        {
            var angle = i * MathF.Tau / points.Length;
            // The waves go round 2, 3 and 5 times. Whole numbers make the line meet itself after a
            // full turn. The weights add up to 1.27, so a wave of .1 keeps the radius between .873
            // and 1.127. With 0 it is a plain ellipse.
            var r = 1 + wave * (.55f * MathF.Sin(2 * angle + a) + .5f * MathF.Sin(3 * angle + b) + .22f * MathF.Sin(5 * angle + c));
            points[i] = new(x + rx * r * MathF.Cos(angle), y + ry * r * MathF.Sin(angle));
        }
        path.AddPoly(points, true);
        return path.Detach();
    }

    /// <summary>Returns a hill: everything below a soft wavy line.</summary>
    public static SKPath Hill(SKRect sheet, float y, float height, float phase, float step = 1)
    {
        var points = new List<SKPoint>();
        // Samples every 8 units and goes up to 8 past the right side, so that no gap shows there.
        // The weights .7 and .3 add up to 1, so the line stays within height of y: 398 and 14 give
        // 384 to 412. A larger step makes the waves shorter.
        for (var x = sheet.Left; x <= sheet.Right + 8; x += 8)
            points.Add(new(x, y + height * (.7f * MathF.Sin(.0032f * step * x + phase)
                + .3f * MathF.Sin(.0081f * step * x + phase * 1.7f))));
        // The two lower corners close the wavy line into an area. The bottom of the sheet must
        // therefore lie below the hill.
        points.Add(new(sheet.Right + 8, sheet.Bottom));
        points.Add(new(sheet.Left, sheet.Bottom));
        return Polygon(points.ToArray());
    }

    public static void Moon(Paper paper, float x, float y, float r)
    {
        using var disc = Oval(x, y, r, r);
        paper.Lay(disc, Hex("f0dfc3"), Hex("e6c894"), 1.6f, 2, .5f);
        // Centres and radii are shares of r: with r = 100 the crater at (.35, .05) lies 35 to the
        // right and 5 down, with a radius of 24.5. They all end within .6 of r, so nothing has to
        // be clipped.
        ReadOnlySpan<(float X, float Y, float R)> craters =
            [(-.31f, -.24f, .195f), (.23f, -.4f, .117f), (.35f, .05f, .245f), (.06f, -.07f, .05f), (-.47f, .16f, .095f),
                (-.08f, .3f, .125f)];
        using var paint = new SKPaint { IsAntialias = true, Color = Hex("b98f56").Fade(.26f) };
        foreach (var (cx, cy, cr) in craters) paper.Canvas.DrawCircle(x + cx * r, y + cy * r, cr * r, paint);
    }

    /// <summary>Draws a cloud: a bar and four discs in one sheet.</summary>
    public static void Cloud(Paper paper, float x, float y, float width, SKColor color, float height = 1)
    {
        // The outline is drawn for a width of 236 and scaled to the one requested: 472 gives s =
        // 2.
        var s = width / 236;
        using var cloud = Svg($"M14 90 A15 15 0 0 1 14 60 A30 30 0 0 1 66 32 A44 44 0 0 1 134 22 A26 26 0 0 1 180 42 A20 20 0 0 1 208 " +
            $"60 A15 15 0 0 1 220 90 L206 90 Q202 101 190 101 L72 101 Q64 101 60 90 Z");
        // Scales first and moves afterwards, so the shift is in units of the paper. The cloud is
        // centred on x, and the height 50 of its outline lands on y.
        cloud.Transform(SKMatrix.CreateScale(s, s).PostConcat(SKMatrix.CreateTranslation(x - width / 2, y - 50 * s)));
        paper.Lay(cloud, color, height, 1.6f);
    }

    public static void HangingSpark(Paper paper, float x, float y, float r, float from = -10)
    {
        // The thread ends at y - r, the top of the spark. The default start of -10 lies above the
        // picture, so no end of the thread is seen.
        using var thread = new SKPaint { IsAntialias = true, Color = Hex("e8d8d0").Fade(.42f), StrokeWidth = 1.3f };
        paper.Canvas.DrawLine(x, from, x, y - r, thread);
        using var spark = Spark(x, y, r);
        paper.Lay(spark, Hex("fbeecb"), Hex("f2dca6"), .5f, 1.2f);
    }

    /// <summary>Darkens the corners. Drawn over all layers; it doesn't move.</summary>
    public static void Vignette(Paper paper, float alpha, float veil = .08f)
    {
        // A thin veil of one colour harmonises the papers.
        paper.Canvas.DrawColor(Hex("78666c").Fade(veil), SKBlendMode.SrcOver);
        using var paint = new SKPaint { IsDither = true };
        // The first two stops are both transparent, so nothing darkens within .55 × 1240 = 682 of
        // the centre. At 1101, the corner of a scene of 1920 × 1080, about .75 of alpha is
        // reached. Beyond 1240 Clamp keeps the full alpha.
        paint.Shader = SKShader.CreateRadialGradient(new(960, 540), 1240, [Hex("120a16").Fade(0), Hex("120a16").Fade(0),
            Hex("120a16").Fade(alpha)], [0, .55f, 1],
            SKShaderTileMode.Clamp);
        // Reaches over the margins on both sides, so that the darkening doesn't stop where the
        // scene does.
        paper.Canvas.DrawRect(-PaintedStage.SideMargin, 0, PaintedStage.Width + 2 * PaintedStage.SideMargin, PaintedStage.Height, paint);
    }

    /// <summary>Draws a light sheet and five in front of it with a hole, each hole larger than the one behind it.</summary>
    public static void Openings(Paper paper, SKRect sheet, SKRect hole, SKColor light, SKColor near, SKColor far, Func<SKRect, int,
        SKPath> cut, float grow = 1.35f)
    {
        using (var back = Box(sheet.Left, sheet.Top, sheet.Width, sheet.Height)) paper.Fill(back, light.Lighter(.1f), light);
        // Goes from back to front, and the smallest hole comes first. With the larger holes in
        // front, a border of each sheet remains visible. The index is passed to cut, which can use
        // it to vary the shapes.
        for (var i = 0; i < 5; i++)
        {
            using var opening = cut(hole, i);
            // Here near means next to the light: the first and rearmost sheet has this colour, and
            // the last one, in front, has far.
            var color = near.Mix(far, i / 4f);
            paper.DropShadow(opening, 7, 16, .5f);
            paper.Fill(opening, color.Lighter(.03f), color.Darker(.08f));
            paper.Rim(opening, color.Lighter(.26f), 1.5f);
            // The hole grows around its own centre. With 1.35 a width of 100 becomes 135, 182, 246
            // and 332.
            float w = hole.Width * grow, h = hole.Height * grow;
            hole = SKRect.Create(hole.MidX - w / 2, hole.MidY - h / 2, w, h);
        }
    }

    /// <summary>Draws rays from one point that fade out at the floor.</summary>
    public static void Rays(Paper paper, SKPoint from, float start, float floor, ReadOnlySpan<(float Angle, float Width)> rays, SKColor color, float alpha)
    {
        // One paint serves for all rays; only its shader is replaced for each.
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        foreach (var (angle, width) in rays)
        {
            SKPoint Reach(float degrees, float y)
            {
                // Finds where a ray meets a level line. Angles count from straight down, positive
                // to the right: from (960, 100), 45 degrees reach x = 1760 at 900. They must stay
                // well below 90 degrees, where the cosine becomes 0.
                var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
                return new(from.X + sin / cos * (y - from.Y), y);
            }
            SKPoint Start(float degrees)
            {
                // Start lies on a circle around the source, unlike the foot, which lies on the
                // level floor. A gap of the same length thus remains in each direction.
                var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
                return new(from.X + sin * start, from.Y + cos * start);
            }
            float a = angle - width / 2, b = angle + width / 2;
            // Width is an angle, so the ray spreads as it falls. The corners go round the shape;
            // in another order its sides would cross.
            using var ray = Polygon(Start(a), Start(b), Reach(b, floor), Reach(a, floor));
            // The gradient runs straight down from the top of this ray to the floor, so that
            // slanted and upright rays fade out at the same height.
            paint.Shader = SKShader.CreateLinearGradient(new(0, ray.Bounds.Top), new(0, floor),
                [color.Fade(alpha), color.Fade(alpha * .75f), color.Fade(0)], [0, .55f, 1],
                SKShaderTileMode.Clamp);
            paper.Canvas.DrawPath(ray, paint);
        }
    }

    /// <summary>Draws a folded leaf that grows from its base at an angle, 0 being up.</summary>
    public static void Leaf(Paper paper, float x, float y, float length, float width, float angle, SKColor color)
    {
        // Subtracting 90 turns an angle that counts from up into one that Polar counts from the
        // right.
        var tip = Polar(x, y, length, angle - 90);
        // The last value switches from .3 to 1 only above a length of 60, so a leaf of exactly 60
        // still gets .3.
        paper.Leaf(x, y, tip.X, tip.Y, width, color, length > 60 ? 1 : .3f);
    }

    /// <summary>
    /// The cusps must run from left to right, and there must be at least one, since the first is
    /// read without a check. A single cusp gives no arc.
    /// </summary>
    public static SKPath Scallops(ReadOnlySpan<SKPoint> cusps, float bulge, SKRect sheet)
    {
        // Arcs that hang down between the cusps. Above them the sheet continues to the top.
        using var path = new SKPathBuilder();
        path.MoveTo(sheet.Left, sheet.Top);
        path.LineTo(cusps[0]);
        for (var i = 1; i < cusps.Length; i++)
        {
            SKPoint a = cusps[i - 1], b = cusps[i], d = b - a;
            // The depth follows the distance of the cusps. Between level cusps 100 apart, a bulge
            // of .4 puts the control points 40 lower, and the arc hangs down by three quarters of
            // that, 30. Cusps in reverse order would bend it upwards.
            path.CubicTo(a.X + d.X * .08f, a.Y + d.Y * .1f + bulge * d.X, b.X - d.X * .08f, b.Y - d.Y * .1f + bulge * d.X, b.X, b.Y);
        }
        path.LineTo(sheet.Right, sheet.Top);
        path.Close();
        return path.Detach();
    }

    /// <summary>Returns a clump with a lobed edge.</summary>
    public static SKPath Clump(float x, float y, float rx, float ry, int lobes, int seed, float from = 0, float to = 360)
    {
        var dice = new Dice((uint)seed);
        using var path = new SKPathBuilder();
        SKPoint At(float degrees, float r) => new(x + rx * r * MathF.Cos(degrees * MathF.PI / 180), y + ry * r * MathF.Sin(degrees * MathF.PI / 180));
        var last = At(from, 1);
        path.MoveTo(last);
        for (var i = 1; i <= lobes; i++)
        {
            var angle = from + (to - from) * i / lobes;
            var next = At(angle, .93f + dice.Next() * .12f);
            // The last lobe ends exactly at radius 1, so that a full circle closes on its starting
            // point without a step. With a smaller range, Close joins the two ends with a straight
            // line.
            if (i == lobes) next = At(to, 1);
            // An arc needs a radius of at least half the distance it spans. At .56 it is a little
            // flatter than a half circle: points 50 apart get 28. Clockwise arcs bulge outwards as
            // long as the angles increase.
            var r = SKPoint.Distance(last, next) * .56f;
            path.ArcTo(new SKPoint(r, r), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, next);
            last = next;
        }
        path.Close();
        return path.Detach();
    }

    /// <summary>Draws a small floating light.</summary>
    public static void Firefly(Paper paper, float x, float y, SKColor color)
    {
        // The wide glow comes first, so that the small core stays sharp on top of it.
        paper.Glow(x, y, 24, color, .6f);
        using var paint = new SKPaint { IsAntialias = true, Color = color.Lighter(.5f) };
        paper.Canvas.DrawCircle(x, y, 3, paint);
    }

    public static void Mushroom(Paper paper, float x, float y, float width, SKColor cap, SKColor stem)
    {
        // y is the ground. Widths are measured in w and heights in h: a width of 100 gives 50 and
        // 72, and the top of the hat is at 1.76 × 72, about 127 above the ground.
        float w = width / 2, h = width * .72f;
        paper.FloorShadow(x, y, width * .95f);
        // The stem reaches up to .75 of h, while the underside of the hat comes down to about .69
        // in the middle. The hat, drawn later, hides the stem's upper edge.
        using var foot = Polygon(new(x - w * .24f, y - h * .75f), new(x + w * .24f, y - h * .75f), new(x + w * .28f, y), new(x - w * .28f, y));
        paper.Lay(foot, stem, .5f, 1.4f);
        using var hat = Svg($"M{x - w} {y - h * .86f} Q{x - w * .92f} {y - h * 1.72f} {x} {y - h * 1.76f} Q{x + w * .92f} " +
            $"{y - h * 1.72f} {x + w} {y - h * .86f} Q{x} {y - h * .52f} {x - w} {y - h * .86f} Z");
        paper.Lay(hat, cap, .8f, 1.7f);
        ReadOnlySpan<(float X, float Y, float R)> dots = [(-.4f, -1.12f, .19f), (.18f, -1.46f, .16f), (.55f, -1.1f, .16f), (-.02f, -.92f, .12f)];
        foreach (var (dx, dy, r) in dots)
        {
            using var dot = Oval(x + dx * w, y + dy * h, r * w, r * w);
            paper.Lay(dot, Hex("f6ece0"), .25f, 1);
        }
    }

    /// <summary>Draws a lit paper lantern. r is half its width.</summary>
    public static void Lantern(Paper paper, float x, float y, float r, SKColor color)
    {
        var h = r * .92f;
        // The control points at 1.34 pull the sides out to (.62 + 1.34) / 2 = .98 of r, which
        // makes r about half the width.
        using var body = Svg($"M{x - r * .62f} {y - h} L{x + r * .62f} {y - h} Q{x + r * 1.34f} {y} {x + r * .62f} {y + h} " +
            $"L{x - r * .62f} {y + h} Q{x - r * 1.34f} {y} {x - r * .62f} {y - h} Z");
        paper.DropShadow(body, 4, 5, .42f);
        paper.Fill(body, color.Lighter(.1f), color.Darker(.06f));
        // Glow and ribs reach beyond the rounded body, so they are clipped to it. Restore must
        // come before the rim and caps, which would otherwise be cut off at the outline.
        paper.Canvas.Save();
        paper.Canvas.ClipPath(body, SKClipOperation.Intersect, true);
        paper.Glow(x, y, r * 1.15f, Hex("fff4cc"), .8f);
        using var rib = new SKPaint { IsAntialias = true, Color = color.Darker(.4f).Fade(.3f), StrokeWidth = 1.3f };
        for (var k = -2; k <= 2; k++) paper.Canvas.DrawLine(x - r, y + k * h * .36f, x + r, y + k * h * .36f, rib);
        paper.Canvas.Restore();
        paper.Rim(body, color.Lighter(.5f), 1.4f);
        foreach (var side in new[] { -1, 1 })
        {
            using var cap = Box(x - r * .64f, y + side * h - r * .1f, r * 1.28f, r * .2f, 2);
            paper.Lay(cap, Hex("4a2838"), .4f, 1);
        }
    }

    /// <summary>Draws pennants on a rope that hangs from <paramref name="a"/> to <paramref name="d"/>.</summary>
    public static void Flags(Paper paper, SKPoint a, SKPoint b, SKPoint d, int first)
    {
        // b is the control point and not on the rope, which sags only half as far: with the ends
        // at height 0 and b at 80, the middle hangs at 40.
        using var rope = Svg($"M{a.X} {a.Y} Q{b.X} {b.Y} {d.X} {d.Y}");
        paper.Line(rope, Hex("cdb9b0").Fade(.8f), 2.4f);
        // Measuring along the rope keeps the pennants evenly spaced even where it is steep.
        using var measure = new SKPathMeasure(rope);
        SKColor[] colors = [Hex("3f7cc0"), Hex("d69a48"), Hex("b8434a"), Hex("d8ccc0")];
        // Continues the pattern from another rope. It must not be negative, because the remainder
        // would then give an index outside the colours.
        var i = first;
        // Leaves 30 free at both ends. A rope of 300 gets pennants at 30, 114 and 198; one of 60
        // or less gets none.
        for (var at = 30f; at < measure.Length - 30; at += 84, i++)
        {
            measure.GetPosition(at, out var p);
            // Even numbers are triangles and odd ones swallowtails. As the four colours run on the
            // same counter, each colour keeps to one shape.
            using var flag = i % 2 == 0
                ? Polygon(new(p.X - 21, p.Y), new(p.X + 21, p.Y), new(p.X, p.Y + 48))
                : Polygon(new(p.X - 20, p.Y), new(p.X + 20, p.Y), new(p.X + 20, p.Y + 44), new(p.X, p.Y + 29), new(p.X - 20, p.Y + 44));
            paper.Lay(flag, colors[i % 4], .9f, 1.6f);
        }
    }
}
