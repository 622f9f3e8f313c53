/*
 * Paints the parts of a paper theatre stage: sky, cypresses, buildings, floor, podium, cloth,
 * footlights and the strip in front. Each method draws straight onto the Paper it is given, and
 * later shapes cover earlier ones, so the caller has to go from back to front, as the steps inside
 * the methods do. House and Tower share Window, and Curtain can end in Cord, which hangs a Tassel.
 * Apart from a few fixed colours the methods share no state.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;

namespace MirelQuorin.Artist.Stages;

/// <summary>The troupe's own stage: curtains, boards, footlights and backdrops.</summary>
static class Theatre
{
    /// <summary>
    /// Bright and Deep alternate in the folds of Curtain and Swags, so that neighbouring folds
    /// stand out from each other.
    /// </summary>
    static readonly SKColor Bright = Hex("7d4746"), Deep = Hex("653a3d"), Gold = Palette.Gold, LightGold = Palette.LightGold;

    /// <summary>Draws the moon behind five sheets, each with a larger hole than the one behind it.</summary>
    public static void Sky(Paper paper, SKRect sheet, float x, float y, float r, SKColor light, SKColor night, float glow = .42f)
    {
        using (var back = Box(sheet.Left, sheet.Top, sheet.Width, sheet.Height)) paper.Fill(back, light.Lighter(.12f), light);
        paper.Glow(x, y, r * 2.7f, Hex("ffdca8"), glow);
        // Hole is a multiple of r, Night the share of the night colour. The smallest hole lies
        // furthest back: r = 50 gives radii of 70, 100, 130, 170 and 220, and the sky darkens with
        // each step away from the moon.
        ReadOnlySpan<(float Hole, float Night)> sheets = [(1.4f, .32f), (2, .55f), (2.6f, .74f), (3.4f, .87f), (4.4f, 1)];
        for (var i = 0; i < sheets.Length; i++)
        {
            var hole = r * sheets[i].Hole;
            using var opening = Opening(sheet, x, y, hole, hole, .05f + .012f * i, 31 + i);
            var color = light.Mix(night, sheets[i].Night);
            paper.DropShadow(opening, 5, 11, .34f);
            paper.Fill(opening, color.Lighter(.03f), color.Darker(.08f));
            paper.Rim(opening, color.Lighter(.22f), 1.6f);
        }
        // This weaker glow falls on the edges of the sheets, while the first lies beneath them.
        // The moon follows, so that neither tints it.
        paper.Glow(x, y, r * 2.4f, Hex("ffdca8"), glow * .24f);
        Moon(paper, x, y, r);
    }

    /// <summary>
    /// The foot stands at y, the tip at y - height. Both sides use mirrored numbers, so a change to
    /// one needs the same in the other. A height of 100 gives w = 21.
    /// </summary>
    public static void Cypress(Paper paper, float x, float y, float height, SKColor color)
    {
        var w = height * .21f;
        using var tree = Svg($"M{x} {y - height} C{x + w * .5f} {y - height * .72f} {x + w * 1.15f} {y - height * .4f} {x + w} " +
            $"{y - height * .12f} Q{x + w * .9f} {y} {x + w * .55f} {y} L{x - w * .55f} {y} Q{x - w * .9f} {y} {x - w} " +
            $"{y - height * .12f} C{x - w * 1.15f} {y - height * .4f} {x - w * .5f} {y - height * .72f} {x} {y - height} Z");
        paper.Lay(tree, color.Lighter(.04f), color.Darker(.1f), .7f, 1.5f, .26f);
    }

    /// <summary>
    /// x is the middle. The wall reaches 4 units below y, and the roof starts 2 units below the
    /// wall's top and is drawn after it, which leaves no gap at the eaves.
    /// </summary>
    public static void House(Paper paper, float x, float y, float scale, SKColor color)
    {
        var s = scale;
        using var wall = Box(x - 22 * s, y - 40 * s, 44 * s, 44 * s);
        using var roof = Polygon(new(x - 29 * s, y - 38 * s), new(x - 18 * s, y - 71 * s), new(x + 18 * s, y - 71 * s), new(x + 29 * s, y - 38 * s));
        paper.Lay(wall, color.Lighter(.05f), color.Darker(.05f), .5f, 1.3f, .2f);
        paper.Lay(roof, color.Darker(.16f), color.Darker(.22f), .6f, 1.3f, .2f);
        Window(paper, x - 16 * s, y - 26 * s, 10 * s, 13 * s, 1.5f);
        Window(paper, x + 6 * s, y - 26 * s, 10 * s, 13 * s, 1.5f);
    }

    public static void Tower(Paper paper, float x, float y, float scale, SKColor color)
    {
        var s = scale;
        using var wall = Box(x - 17 * s, y - 100 * s, 34 * s, 104 * s);
        using var roof = Polygon(new(x - 23 * s, y - 98 * s), new(x, y - 170 * s), new(x + 23 * s, y - 98 * s));
        paper.Lay(wall, color.Lighter(.05f), color.Darker(.05f), .5f, 1.3f, .2f);
        paper.Lay(roof, color.Darker(.16f), color.Darker(.22f), .6f, 1.3f, .2f);
        Window(paper, x - 5 * s, y - 80 * s, 10 * s, 19 * s, 5 * s);
    }

    /// <summary>
    /// x and y are the top left corner here, not the middle as in House and Tower. The glow goes
    /// first, so the pane covers its core and the rest falls on the wall.
    /// </summary>
    public static void Window(Paper paper, float x, float y, float width, float height, float round)
    {
        paper.Glow(x + width / 2, y + height / 2, height * 2.1f, Hex("ffc46a"), .3f);
        using var pane = Box(x, y, width, height, round);
        paper.Fill(pane, Hex("f8c878"), Hex("f0b05c"));
    }

    /// <summary>Draws boards that run towards a point far behind the middle.</summary>
    public static void Boards(Paper paper, float y, SKColor color, float bottom = PaintedStage.Height + 10, float farPoint = -100)
    {
        using var floor = Box(-140, y, 2200, bottom - y);
        paper.DropShadow(floor, -4, 9, .4f);
        paper.Fill(floor, color, color.Darker(.38f));
        using var seams = new SKPathBuilder();
        using var lights = new SKPathBuilder();
        // The factor by which a seam's distance from the middle grows towards the foot. With y =
        // 700, bottom = 1100 and farPoint = -100 it is 1200 / 800 = 1.5, so the seam at 1006 ends
        // at 960 + 46 * 1.5 = 1029. The floor widens only if farPoint is less than y.
        var grow = (bottom - farPoint) / (y - farPoint);
        for (var x = 960 - 92 * 26f + 46; x < 960 + 92 * 26; x += 92)
        {
            var foot = 960 + (x - 960) * grow;
            seams.MoveTo(x, y); seams.LineTo(foot, bottom);
            lights.MoveTo(x + 1.8f, y); lights.LineTo(foot + 2.2f, bottom);
        }
        paper.Canvas.Save();
        // Outer seams leave the floor at the sides before they reach the foot, and the clip cuts
        // them there.
        paper.Canvas.ClipPath(floor);
        using var dark = seams.Detach();
        using var light = lights.Detach();
        paper.Line(light, color.Lighter(.3f).Fade(.16f), 1.4f);
        paper.Line(dark, Hex("1c0f18").Fade(.5f), 2);
        paper.Canvas.Restore();
        using var edge = new SKPaint { Color = color.Lighter(.34f).Fade(.8f), StrokeWidth = 2 };
        paper.Canvas.DrawLine(-140, y + 1, 2060, y + 1, edge);
    }

    /// <summary>
    /// y is the middle of the top oval. Both arcs of the side follow the lower half of an oval, so
    /// its upper edge matches the front of the top. The ring needs ry above 6, hence a width of
    /// about 110 or more.
    /// </summary>
    public static void Podium(Paper paper, float x, float y, float width, SKColor color)
    {
        float rx = width / 2, ry = width * .055f, thick = 17;
        using var side = Svg($"M{x - rx} {y} A{rx} {ry} 0 0 0 {x + rx} {y} L{x + rx} {y + thick} A{rx} {ry} 0 0 1 {x - rx} {y + thick} Z");
        using var top = Oval(x, y, rx, ry);
        paper.DropShadow(side, 9, 9, .5f);
        paper.Fill(side, color.Darker(.42f), color.Darker(.52f));
        paper.Rim(side, color.Darker(.1f), 1.4f);
        paper.Fill(top, color.Lighter(.02f), color.Darker(.12f));
        paper.Rim(top, color.Lighter(.3f), 1.8f);
        using var ring = Oval(x, y, rx - 28, ry - 6);
        paper.Line(ring, Gold.Fade(.75f), 2.2f);
    }

    /// <summary>
    /// Draws the left half of the curtain, each fold as a sheet of its own. top, waist and hem: x of its inner edge at the top, at
    /// <paramref name="tieY"/> and at the foot. A <paramref name="cord"/> ties it at tieY; without one it hangs down straight.
    /// </summary>
    public static void Curtain(Paper paper, float top, float waist, float hem, float tieY, int folds, bool cord, float shade = 0)
    {
        const float outer = -130;
        // The widest fold is drawn first. With waist = 270 and four folds the inner edges at tieY
        // lie at 270, 170, 70 and -30.
        for (var i = folds; i > 0; i--)
        {
            // Each fold continues behind those further out, so that only its inner edge is visible.
            float At(float width) => outer + (width - outer) * i / folds;
            // turn moves the control points beside the tie a quarter of the way towards top and
            // hem, so the edge is pinched at a slant. At 0 they lie straight above and below it,
            // and the edge passes vertically.
            float x0 = At(top), x1 = At(waist), x2 = At(hem), turn = cord ? .25f : 0;
            using var path = new SKPathBuilder();
            path.MoveTo(outer - 30, -20);
            path.LineTo(x0, -20);
            path.CubicTo(x0, tieY * .46f, x1 + (x0 - x1) * turn, tieY * .76f, x1, tieY);
            path.CubicTo(x1 + (x2 - x1) * turn, tieY + (1100 - tieY) * .3f, x2, tieY + (1100 - tieY) * .55f, x2, 1100);
            path.LineTo(outer - 30, 1100);
            path.Close();
            using var fold = path.Detach();
            var color = ((i & 1) == 0 ? Deep : Bright).Darker(shade);
            paper.DropShadow(fold, 3, 9, .5f);
            paper.Fill(fold, color, color.Darker(.25f));
            paper.Rim(fold, color.Lighter(.24f), 1.6f);
        }
        if (cord) Cord(paper, waist, tieY);
    }

    /// <summary>
    /// Draws cloth that hangs straight down: folds of different widths, each covering the edge of its right neighbour and wider at the hem.
    /// <paramref name="hem"/>: height of the two gold bands above the foot.
    /// </summary>
    public static void Drape(Paper paper, SKRect cloth, int folds, SKColor color, float hem, uint seed = 1)
    {
        var dice = new Dice(seed);
        Span<float> ends = stackalloc float[folds + 1];
        ends[0] = cloth.Left;
        for (var i = 1; i <= folds; i++) ends[i] = ends[i - 1] + dice.Between(.74f, 1.26f);
        // Only the proportions of the random widths count: 1, .8 and 1.2 on a cloth of 300 become
        // 100, 80 and 120, so the folds fill it exactly.
        var scale = cloth.Width / (ends[folds] - cloth.Left);
        for (var i = 1; i <= folds; i++) ends[i] = cloth.Left + (ends[i] - cloth.Left) * scale;
        float top = cloth.Top, foot = cloth.Bottom, high = cloth.Height;
        paper.Canvas.Save();
        paper.Canvas.ClipRect(cloth);
        // Right to left, so that each fold covers the start of the one before. A fold's hidden
        // part is at most .4 * 1.26 = .504 before scaling, less than the narrowest fold at .74, so
        // the next fold hides it.
        for (var i = folds - 1; i >= 0; i--)
        {
            float left = ends[i], wide = ends[i + 1] - left, full = i == folds - 1
                ? 0 : wide * dice.Between(.04f, .2f), flank = wide * dice.Between(.26f, .42f);
            SKPath To(float away, float less) =>
                Svg($"M{left - wide * .4f} {top - 20} H{left + wide - away} C{left + wide - away - full * .5f} {top + high * .36f} " +
                $"{left + wide + full - less} {top + high * .6f} {left + wide + full - less} {foot + 20} H{left - wide * .4f} Z");
            var tone = color.Darker(dice.Next() * .1f);
            // The side of the fold that is turned away from the light.
            using var fold = To(0, 0);
            paper.Cut(fold, new Sheet(tone.Darker(.26f), tone.Darker(.5f))
            {
                Height = 1.4f + wide * .008f,
                Grain = .65f, Edge = tone.Lighter(.2f), EdgeWidth = 1.4f
            }, () => Hem(.34f, -hem * .07f));
            // The face is the same outline, cut back on the right, which leaves a strip of the
            // dark fold visible: with flank = 30, 18 units at the top and 30 at the hem.
            using var face = To(flank * .6f, flank);
            paper.Cut(face, new Sheet(tone.Lighter(.04f), tone.Darker(.2f)) { Height = .7f, Grain = .65f, Edge = tone.Lighter(.3f), EdgeWidth = 1.6f },
                () => Hem(0, 0));
            float ridge = left + wide * dice.Between(.2f, .34f), begins = top + high * dice.Between(.06f, .34f);
            using var crease = Polygon(new(ridge, begins), new(ridge + wide * .07f, foot), new(ridge - wide * .07f, foot));
            paper.Flat(crease, tone.Darker(.5f).Fade(.32f));
        }
        paper.Canvas.Restore();

        // A negative up raises the bands. On the dark side they sit 7% of hem higher than on the
        // face, so the gold breaks at the fold. With hem = 100 the face's wide band lies 100 to 64
        // above the foot, the thin one 134 to 122.
        void Hem(float dark, float up)
        {
            using var band = Box(cloth.Left, foot - hem + up, cloth.Width, hem * .36f);
            using var thin = Box(cloth.Left, foot - hem * 1.34f + up, cloth.Width, hem * .12f);
            paper.Lay(band, Gold.Darker(dark), .5f, 1.2f);
            paper.Lay(thin, Gold.Darker(dark + .1f), .3f, .8f);
        }
    }

    /// <summary>
    /// GetFillPath turns the stroked curve into an outline that Lay can fill. Both outlines come
    /// from one curve, so the light strand stays in the middle of the dark cord.
    /// </summary>
    static void Cord(Paper paper, float x, float y)
    {
        using var band = Svg($"M-140 {y - 118} Q{x - 60} {y - 92} {x + 2} {y - 16}");
        using var stroke = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 34, StrokeCap = SKStrokeCap.Round };
        using var outer = stroke.GetFillPath(band)!;
        stroke.StrokeWidth = 13;
        using var inner = stroke.GetFillPath(band)!;
        paper.Lay(outer, Gold.Darker(.2f), Gold.Darker(.32f), 1.3f, 1.5f);
        paper.Lay(inner, Hex("f0cf92"), Gold, .3f, 1.2f);
        Tassel(paper, x - 26, y + 4, 1);
    }

    /// <summary>
    /// x and y are the middle of the knob, which is drawn last because it overlaps the top of the
    /// skirt.
    /// </summary>
    public static void Tassel(Paper paper, float x, float y, float s)
    {
        using var skirt = Svg($"M{x - 9 * s} {y + 10 * s} L{x + 9 * s} {y + 10 * s} L{x + 17 * s} {y + 66 * s} L{x - 17 * s} " +
            $"{y + 66 * s} Z");
        paper.Lay(skirt, Gold.Darker(.08f), Gold.Darker(.34f), .8f, 1.4f);
        using var paint = new SKPaint { IsAntialias = true, Color = Hex("5c3518").Fade(.5f), StrokeWidth = 1.4f * s };
        for (var i = -3; i <= 3; i++) paper.Canvas.DrawLine(x + i * 2.2f * s, y + 14 * s, x + i * 4.6f * s, y + 65 * s, paint);
        using var knob = Oval(x, y, 12 * s, 12 * s);
        paper.Lay(knob, Hex("f2d49a"), Gold, .5f, 1.4f);
    }

    /// <summary>Draws seven swags with a gold hem and the tails between them.</summary>
    public static void Swags(Paper paper, float depth = 124)
    {
        const float wide = PaintedStage.Width / 7f;
        for (var i = -1; i < 8; i++)
        {
            // low is the height of the control points, not of the cloth. The lowest point is .25 *
            // side + .75 * low: with depth = 124, about 137 instead of 153.8.
            float x = i * wide, low = depth * 1.24f, side = depth * .7f;
            using var swag = Svg($"M{x} -20 L{x + wide} -20 L{x + wide} {side} C{x + wide * .8f} {low} {x + wide * .2f} {low} {x} " +
                $"{side} Z");
            paper.DropShadow(swag, 5, 9, .5f);
            paper.Fill(swag, Bright.Darker(.02f), Bright.Darker(.2f));
            paper.Canvas.Save();
            paper.Canvas.ClipPath(swag, SKClipOperation.Intersect, true);
            for (var k = 2; k >= 0; k--)
            {
                float s = depth * (.12f + .19f * k), d = depth * (.2f + .1f * k);
                using var fold = Svg($"M{x} -20 L{x + wide} -20 L{x + wide} {s} C{x + wide * .78f} {s + d} {x + wide * .22f} {s + d} " +
                    $"{x} {s} Z");
                var color = (k & 1) == 0 ? Deep.Darker(.04f) : Bright.Darker(.06f);
                paper.DropShadow(fold, 3, 5, .36f);
                paper.Fill(fold, color, color.Darker(.06f));
                paper.Rim(fold, color.Lighter(.22f), 1.4f);
            }
            using var hem = Svg($"M{x} {side - 4.5f} C{x + wide * .2f} {low - 4.5f} {x + wide * .8f} {low - 4.5f} {x + wide} " +
                $"{side - 4.5f}");
            // The line is 10 wide but runs only 4.5 above the edge, so the clip has to trim what
            // hangs over.
            paper.Line(hem, Gold.Darker(.08f), 10);
            using var shine = Svg($"M{x} {side - 7} C{x + wide * .2f} {low - 7} {x + wide * .8f} {low - 7} {x + wide} {side - 7}");
            paper.Line(shine, LightGold.Fade(.55f), 2);
            paper.Canvas.Restore();
        }
        // Eight tails cover the joints, from 0 to the full width. Each overlaps the swags on both
        // sides and so comes after them.
        for (var i = 0; i < 8; i++)
        {
            var x = i * wide;
            using var tail = Svg($"M{x - 13} -20 L{x + 13} -20 L{x + 17} {depth * .66f} Q{x} {depth * .8f} {x - 17} {depth * .66f} Z");
            paper.Lay(tail, Bright.Lighter(.04f), Bright.Lighter(.02f), 1, 1.5f, .28f);
            using var bead = Oval(x, depth * .82f, 8.5f, 8.5f);
            paper.Lay(bead, Hex("f4dba8"), Gold.Lighter(.2f), .5f, 1.3f);
        }
    }

    /// <summary>Draws nine shell-shaped footlights and their light on the boards. The frame of the stage covers the rest below.</summary>
    public static void Footlights(Paper paper, float y)
    {
        // Each glow reaches 118.8, more than half the spacing of 158, so the pools of light run
        // together. The fifth is at 960.
        for (var i = 0; i < 9; i++) paper.Glow(328 + i * 158, y - 4, 27 * 4.4f, Hex("ffcf86"), .36f);
        for (var i = 0; i < 9; i++)
        {
            var x = 328 + i * 158;
            using var a = Oval(x, y, 27, 27);
            using var b = Oval(x, y, 19, 19);
            using var c = Oval(x, y, 11, 11);
            paper.Lay(a, Hex("c98a42"), Hex("b87835"), .6f, 1.5f);
            paper.Lay(b, Hex("efc078"), Hex("e0a95c"), .3f, 1.2f);
            paper.Lay(c, Hex("fff0cc"), Hex("fbe2ac"), .2f, 1);
        }
    }

    /// <summary>
    /// The strip ends at 1100, so y has to be less. One paint serves both lines, as the new colour
    /// affects only what is drawn after it.
    /// </summary>
    public static void Front(Paper paper, float y)
    {
        using var strip = Box(-140, y, 2200, 1100 - y);
        paper.DropShadow(strip, -4, 8, .45f);
        paper.Fill(strip, Deep.Darker(.18f), Deep.Darker(.45f));
        using var paint = new SKPaint { Color = Bright.Lighter(.3f).Fade(.7f), StrokeWidth = 2 };
        paper.Canvas.DrawLine(-140, y + 1, 2060, y + 1, paint);
        paint.Color = Gold.Fade(.7f);
        paper.Canvas.DrawLine(-140, y + 11, 2060, y + 11, paint);
    }
}
