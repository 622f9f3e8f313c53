/*
 * Yields small decorations, lights and shades as lazy pictures, and offers Tag as a drawing helper
 * that other code can call on its own paper. Solid pieces are cut as sheets through Paper, while
 * soft ones are Skia gradients painted straight onto its canvas. Fading, Light and Spark hold the
 * shapes that pictures share. Shaders, filters and paints are native objects, so each drawing
 * delegate disposes its own.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Small elements of every stage: sparks, lines, light and shadow.</summary>
static class Ornaments
{
    static readonly SKColor candle = Tint.Hex("f6e3bd"), thread = Tint.Hex("c8444a");

    public static IEnumerable<ThemePicture> All()
    {
        yield return Spark("spark", 24, candle);
        yield return Spark("spark_gold", 24, Palette.LightGold);
        yield return Spark("spark_wine", 14, Tint.Hex("b5533a"));
        yield return ThemePicture.Fixed("divider", 620, 34, 0, paper =>
        {
            // The line is 2 high and starts at 16, which centres it on y 17 like disc and spark.
            // The disc then hides its middle, so that the spark stands on a plain ground.
            Fading(paper, 0, 16, 620, Palette.Gold.Fade(.6f));
            using (var disc = Shapes.Disc(310, 17, 17)) paper.Flat(disc, Tint.Hex("efe6da"));
            using var spark = Shapes.Spark(310, 17, 13);
            paper.Flat(spark, Tint.Hex("b57a35"));
        });
        yield return ThemePicture.Fixed("divider_dark", 620, 34, 0, paper =>
        {
            // Two lines leave 290 to 330 open instead of hiding the middle under a disc. The spark
            // reaches from 299 to 321, with 9 free on each side.
            Fading(paper, 0, 16, 290, Palette.Wheat.Fade(.3f));
            Fading(paper, 330, 16, 290, Palette.Wheat.Fade(.3f));
            using var spark = Shapes.Spark(310, 17, 11);
            paper.Flat(spark, Palette.LightGold);
        });
        yield return new("dots", 6, 54, paper =>
        {
            // Dots land at 6.4, 19.2, 32 and 44.8. Without the borders of 1.4 the picture is 51.2
            // high, exactly four steps of 12.8, so the distance between dots stays the same where
            // repeats meet. Change height, step and borders together.
            for (var y = 6.4f; y < 54; y += 12.8f)
            {
                using var dot = Shapes.Disc(3, y, 2.4f);
                paper.Flat(dot, Tint.Night.Fade(.5f));
            }
        })
        { Border = new(0, 1.4f, 0, 1.4f) };
        yield return new("glow", 256, 256, paper => Light(paper.Canvas, 128, 128, SKColors.White));
        yield return new("shadow", 256, 64, paper => paper.FloorShadow(128, 32, 196, .86f));
        yield return new("light_pool", 520, 180, paper => paper.LightPool(260, 90, 172, 46, Lighting.Lamp, .34f));
        // Additive light from the footlights at the front edge, as wide as the stage.
        yield return new("light_front", 64, 420, paper =>
        {
            // The gradient runs upwards from the foot: .5 at y 420, .2 at about 269 and nothing at
            // the top. Dithering hides the bands that such a long, faint gradient would show.
            using var rising = SKShader.CreateLinearGradient(new(0, 420), new(0, 0),
                [Lighting.Lamp.Fade(.5f), Lighting.Lamp.Fade(.2f), Lighting.Lamp.Fade(0)], [0, .36f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = rising, IsDither = true };
            paper.Canvas.DrawPaint(paint);
        });
        // Darkens things before they scroll below a header.
        yield return new("dusk_top", 64, 240, paper =>
        {
            // Stays nearly opaque over the first 46 percent, down to about y 110, and then fades
            // out to the foot.
            using var falling = SKShader.CreateLinearGradient(new(0, 0), new(0, 240),
                [Tint.Hex("2a2036").Fade(.96f), Tint.Hex("2a2036").Fade(.8f), Tint.Hex("2a2036").Fade(0)],
                [0, .46f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = falling, IsDither = true };
            paper.Canvas.DrawPaint(paint);
        });
        yield return new("vignette", 480, 270, paper =>
        {
            var night = Tint.Hex("120a16");
            // The radius of 310 is larger than the 275 from centre to corner, so the corners get
            // an opacity of about .26 and not the full .35. Everything within 170 of the centre
            // stays clear, including the middle of the upper and lower edges.
            using var dark = SKShader.CreateRadialGradient(new(240, 135), 310, [night.Fade(0), night.Fade(0), night.Fade(.35f)],
                [0, .55f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = dark };
            paper.Canvas.DrawPaint(paint);
        });
        yield return new("target", 340, 76, paper =>
        {
            using var ring = Shapes.Oval(170, 38, 157, 27);
            // The blurred, wider ring goes first, as a glow beneath the sharp one. The oval leaves
            // 13 at the sides and 11 above and below for the blur to run out.
            using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4))
            using (var light = new SKPaint
            {
                Style = SKPaintStyle.Stroke, StrokeWidth = 7, Color = Tint.Hex("ffdca8").Fade(.5f),
                MaskFilter = blur
            })
                paper.Canvas.DrawPath(ring, light);
            paper.Line(ring, Tint.Hex("f6d79a"), 4);
        });

        // A coin on the ground, seen from the front.
        yield return ThemePicture.Fixed("medal_now", 100, 90, 1.2f, paper =>
        {
            // Side and top are equal ovals 10 apart in height, so the lower 10 of the side show as
            // the thickness of the coin. The side alone has a height, since the other two lie
            // directly on it.
            using (var side = Shapes.Oval(50, 50, 50, 40)) paper.Cut(side, new Sheet(Palette.LightGold.Darker(.42f)) { Height = 1.2f });
            using (var top = Shapes.Oval(50, 40, 50, 40)) paper.Cut(top, new Sheet(Palette.LightGold) { Height = 0 });
            // Both radii are .84 of those of the top, which keeps the flattening and thus the
            // angle of view.
            using var disc = Shapes.Oval(50, 40, 42, 33.6f);
            paper.Cut(disc, new Sheet(Tint.Hex("f6ecdc")) { Height = 0, EdgeWidth = 1.2f });
        });
        yield return ThemePicture.Fixed("crown_disc", 92, 92, 1.1f, paper =>
        {
            using (var rim = Shapes.Disc(46, 46, 46))
                paper.Cut(rim, new Sheet(Palette.Gold) { Height = 1.1f, Edge = Palette.Gold.Lighter(.42f) });
            using (var disc = Shapes.Disc(46, 46, 37)) paper.Cut(disc, new Sheet(Tint.Hex("8a2f35")) { Height = 0, EdgeWidth = 1.4f });
            // The cut-out colour equals that of the disc, so the disc seems to show through the
            // crown; change both together. At size 48 the crown is centred across and sits 1 above
            // the middle.
            Icons.Draw(paper, "crown", 22, 21, 48, new(Palette.LightGold, Palette.Gold, Tint.Hex("8a2f35")), .4f);
        });
        (string, SKColor, SKColor)[] chests =
            [("chest_bronze", Tint.Hex("a8673f"), Tint.Hex("8a5134")), ("chest_silver", Tint.Hex("cfc9cc"), Tint.Hex("a59fa6")),
                ("chest_gold", Palette.LightGold, Palette.Gold)];
        foreach (var (name, main, second) in chests)
            yield return ThemePicture.Fixed(name, 72, 72, .5f, paper => Icons.Draw(paper, "chest", 0, 0, 72, new(main, second, Palette.Ink)));
    }

    /// <summary>Draws a tag with its eye at x, y. The thread must be drawn before it.</summary>
    public static void Tag(Paper paper, float x, float y, float wide, float high)
    {
        // All parts scale with the height: at 100 the slanted corners take 29, the eye lies 28
        // from the left and upper edges, and the right corners have radius 13.
        float cut = high * .29f, eye = high * .28f, corner = high * .13f;
        paper.Canvas.Save();
        // Moves the origin so that the eye, at (eye, eye) within the tag, falls on the point the
        // caller gave.
        paper.Canvas.Translate(x - eye, y - eye);
        // Builds the outline at a distance inside the edge; the caller disposes it. Adding half
        // the inset to the cut keeps the slanted sides about as far apart as the straight ones:
        // with inset 7 they are about 7.4 apart.
        SKPath Outline(float inset)
        {
            float near = cut + inset * .5f, right = wide - inset, foot = high - inset;
            return Shapes.Svg($"M{near} {inset} H{right - corner} Q{right} {inset} {right} {inset + corner} V{foot - corner} Q{right} {foot} {right - corner} {foot} H{near} L{inset} {high - near} V{near} Z");
        }
        using (var whole = Outline(0))
        using (var hole = Shapes.Disc(eye, eye, high * .07f))
        using (var sheet = whole.Without(hole)) paper.Lay(sheet, Tint.Hex("f8f0e2"), Tint.Hex("e3d5c2"), .8f, 1.8f, .6f);
        // Tags up to 60 high go without the inner line.
        if (high > 60)
        {
            using var line = Outline(7);
            paper.Line(line, Palette.Gold.Fade(.7f), 1.6f);
        }
        // At height 100 the stroke covers radius 8 to 12, just outside the hole of radius 7, so
        // the hole stays open.
        using (var ring = Shapes.Disc(eye, eye, high * .1f)) paper.Line(ring, Palette.Gold, high * .04f);
        // Runs from the eye to 2 above the upper edge, over the tag, to carry on the thread that
        // the caller has drawn beneath.
        using (var knot = Shapes.Svg($"M{eye} {eye} V-2")) paper.Line(knot, thread, 2.8f);
        paper.Canvas.Restore();
    }

    static ThemePicture Spark(string name, float r, SKColor color) => ThemePicture.Fixed(name, 2 * r, 2 * r, .4f, paper =>
    {
        using var spark = Shapes.Spark(r, r, r);
        paper.Cut(spark, new Sheet(color) { Height = .4f, Grain = .3f, EdgeWidth = 1 });
    });

    static void Fading(Paper paper, float x, float y, float width, SKColor color)
    {
        // The ends keep the hue and lose only their alpha. Each fade takes 12 percent of the
        // width, about 74 of 620.
        using var ends = SKShader.CreateLinearGradient(new(x, 0), new(x + width, 0), [color.WithAlpha(0), color, color, color.WithAlpha(0)],
            [0, .12f, .88f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = ends };
        paper.Canvas.DrawRect(x, y, width, 2, paint);
    }

    static void Light(SKCanvas canvas, float x, float y, SKColor color)
    {
        // Here x is the radius as well as the centre, so the light reaches just to the left edge
        // of the canvas.
        using var light = SKShader.CreateRadialGradient(new(x, y), x, [color, color.Fade(.38f), color.Fade(0)], [0, .42f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawCircle(x, y, x, paint);
    }
}
