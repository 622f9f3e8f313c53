using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Light of lamps on the things near them, and shadows on the floor.</summary>
static class Lighting
{
    /// <summary>The light of lamps, candles and footlights.</summary>
    public static readonly SKColor Lamp = Tint.Hex("ffd08a");
    public static readonly SKColor Moon = Tint.Hex("ffe9c4");

    /// <summary>Draws the shadow on the floor below a figure at x, y, darkest under the soles. <paramref name="width"/>: of its stance.</summary>
    public static void FloorShadow(this Paper paper, float x, float y, float width, float alpha = .5f)
    {
        Shade(.5f, .082f, 3 + width * .032f, .62f);
        Shade(.34f, .04f, 1.5f + width * .014f, .66f);

        void Shade(float wide, float high, float soft, float share)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft);
            using var paint = new SKPaint { IsAntialias = true, Color = Tint.Shadow.Fade(alpha * share), MaskFilter = blur };
            paper.Canvas.DrawOval(x, y, width * wide, width * high + 1, paint);
        }
    }

    /// <summary>Draws a pool of light on a floor, seen from the front: two flat sheets with a clean rim and a faint glow beyond.</summary>
    public static void LightPool(this Paper paper, float x, float y, float rx, float ry, SKColor light, float strength = .3f)
    {
        paper.Canvas.Save();
        paper.Canvas.Translate(x, y);
        paper.Canvas.Scale(1, ry / rx);
        paper.Glow(0, 0, rx * 1.5f, light, strength * .5f);
        paper.Canvas.Restore();
        using var whole = Shapes.Oval(x, y, rx, ry);
        using var middle = Shapes.Oval(x, y, rx * .72f, ry * .7f);
        paper.Flat(whole, light.Fade(strength));
        paper.Flat(middle, light.Fade(strength * .42f));
        paper.Line(whole, light.Lighter(.4f).Fade(MathF.Min(1, strength * 1.5f)), 2);
    }

    /// <summary>Draws the light beam from a lamp above down to its pool with the middle x, y. It starts softly, since the lamp is often out of sight.</summary>
    public static void Beam(this Paper paper, float lamp, float top, float opening, float x, float y, float rx, float ry, SKColor light, float strength = .3f)
    {
        using var rays = Shapes.Polygon(new(lamp - opening, top), new(lamp + opening, top), new(x + rx, y), new(x - rx, y));
        using var foot = Shapes.Oval(x, y, rx, ry);
        using var air = rays.Without(foot);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        paint.Shader = SKShader.CreateLinearGradient(new(0, top), new(0, y), [light.Fade(0), light.Fade(strength), light.Fade(strength * .55f)],
            [0, .12f, 1], SKShaderTileMode.Clamp);
        paper.Canvas.DrawPath(air, paint);
        paper.LightPool(x, y, rx, ry, light, strength);
    }

    /// <summary>Draws the light that falls from an open door or window on the floor before it, wider and weaker with the distance.</summary>
    public static void Spill(this Paper paper, float left, float right, float y, float foot, float spread, SKColor light, float strength = .5f)
    {
        for (var i = 0; i < 2; i++)
        {
            var more = i * spread * .5f;
            using var sheet = Shapes.Polygon(new(left, y), new(right, y), new(right + spread + more, foot), new(left - spread - more, foot));
            using var paint = new SKPaint { IsAntialias = true, IsDither = true };
            paint.Shader = SKShader.CreateLinearGradient(new(0, y), new(0, foot),
                [light.Fade(strength * (i == 0 ? .62f : .4f)), light.Fade(0)], SKShaderTileMode.Clamp);
            paper.Canvas.DrawPath(sheet, paint);
        }
    }

    /// <summary>
    /// Draws something beside a lamp: its cut edges that face the light are bright. x and y point towards the lamp; their length is the width of the edge.
    /// </summary>
    public static void WithLitEdges(this Paper paper, float x, float y, SKColor light, float strength, Action draw)
    {
        paper.Canvas.Save();
        paper.Canvas.Translate(x, y);
        paper.Silhouette(light, draw, strength);
        paper.Canvas.Restore();
        draw();
    }

    /// <summary>Draws everything as one flat silhouette of a colour, without shadows.</summary>
    public static void Silhouette(this Paper paper, SKColor color, Action draw, float strength = 1)
    {
        using var flat = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, color.Red / 255f, 0, 0, 0, 0, color.Green / 255f, 0, 0, 0, 0, color.Blue / 255f,
            0, 0, 0, 2.5f * strength, -1.5f * strength]);
        using var paint = new SKPaint { ColorFilter = flat };
        paper.Canvas.SaveLayer(paint);
        draw();
        paper.Canvas.Restore();
    }
}
