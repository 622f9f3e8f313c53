using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Draws sheets of cut paper on a canvas: shadow, body, grain, cut edge, and then the details on the sheet, clipped to its outline.</summary>
public sealed class Paper(SKCanvas canvas, uint seed = 1)
{
    readonly Dice places = new(seed);

    public SKCanvas Canvas => canvas;

    /// <summary>
    /// Whether shadows fall only on paper that is already drawn. Used for figures and monsters, which are cut out: their scene adds the other shadows.
    /// </summary>
    public bool ShadowOnPaper { get; init; }

    /// <summary>Pixels of the canvas for one pixel of the finished picture: 2 if it is drawn at twice its size and then scaled down.</summary>
    public float Density { get; init; } = 1;

    /// <summary>The distance after which the grain repeats: a power of two, smaller if the game tiles the sheet.</summary>
    public int GrainSize { get; init; } = 512;

    /// <summary>Draws a sheet. <paramref name="details"/> draws on it, clipped to its outline.</summary>
    public void Cut(SKPath shape, in Sheet sheet, Action? details = null)
    {
        Shadow(shape, sheet.Height, sheet.ShadowOpacity);
        Fill(shape, sheet);
        if (sheet.EdgeWidth <= 0 && details == null) return;
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        if (sheet.EdgeWidth > 0) Edge(shape, sheet);
        details?.Invoke();
        canvas.Restore();
    }

    /// <summary>Draws a sheet with its colour and height.</summary>
    public void Cut(SKPath shape, SKColor color, float height, Action? details = null) =>
        Cut(shape, new Sheet(color) { Height = height }, details);

    public void Shadow(SKPath shape, float height, float opacity = .42f)
    {
        if (height <= 0 || opacity <= 0) return;
        var soft = 1.5f + 2.5f * height;
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft);
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = Tint.Shadow.Fade(opacity), MaskFilter = blur,
            BlendMode = ShadowOnPaper ? SKBlendMode.SrcATop : SKBlendMode.SrcOver,
        };
        // Shadows fall downwards on the picture even if the canvas is rotated.
        var down = canvas.TotalMatrix.TryInvert(out var back) ? back.MapVector(0, 1) : new SKPoint(0, 1);
        var length = MathF.Max(down.Length, 1e-6f);
        canvas.Save();
        canvas.Translate(down.X / length * soft, down.Y / length * soft);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    /// <summary>Draws only the body with its grain, without shadow and edge: for folds, stripes and hems.</summary>
    public void Fill(SKPath shape, in Sheet sheet)
    {
        var bounds = shape.Bounds;
        using var body = SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom), [sheet.Top, sheet.Bottom], SKShaderTileMode.Clamp);
        using var grain = Grain.Shader(sheet.Grain, GrainPlace(), GrainSize);
        using var both = sheet.Grain > 0 ? SKShader.CreateCompose(body, grain, SKBlendMode.Overlay) : null;
        using var paint = new SKPaint { IsAntialias = true, Shader = both ?? body };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Fills a shape with one flat colour without grain.</summary>
    public void Flat(SKPath shape, SKColor color, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color, BlendMode = blend };
        canvas.DrawPath(shape, paint);
    }

    public void Line(SKPath path, SKColor color, float width, bool round = true)
    {
        using var paint = Stroke(width);
        paint.Color = color;
        if (!round) paint.StrokeCap = SKStrokeCap.Butt;
        canvas.DrawPath(path, paint);
    }

    /// <summary>Adds light to what is drawn below: a soft disc, brightest in the middle.</summary>
    public void Glow(float x, float y, float radius, SKColor color, float opacity)
    {
        using var light = SKShader.CreateRadialGradient(new(x, y), radius,
            [color.Fade(opacity), color.Fade(opacity * .38f), color.Fade(0)], [0, .42f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light, BlendMode = ShadowOnPaper ? SKBlendMode.SrcATop : SKBlendMode.Screen };
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>Draws a folded leaf: one half is lighter, the other darker.</summary>
    public void Leaf(float x1, float y1, float x2, float y2, float width, SKColor color, float height = .5f, float bend = 0)
    {
        var (left, right) = Shapes.LeafHalves(x1, y1, x2, y2, width, bend);
        using (left)
        using (right)
        {
            Shadow(left, height);
            Shadow(right, height);
            Cut(left, new Sheet(color.Lighter(.14f)) { Height = 0, Grain = .3f, EdgeWidth = 1.2f });
            Cut(right, new Sheet(color.Darker(.16f)) { Height = 0, Grain = .3f, EdgeWidth = 1.2f });
        }
    }

    /// <summary>Draws pleated paper round a point: wedges in two alternating tones with a zigzag edge. Angles: 0 right, 90 down.</summary>
    public void Pleats(float x, float y, float inner, float outer, float from, float to, int folds, SKColor one, SKColor two,
        float height = .7f, float longer = .06f)
    {
        using (var whole = Shapes.Fan(x, y, inner, outer, from, to, folds, longer)) Shadow(whole, height);
        for (var i = 0; i < folds; i++)
        {
            using var fold = Shapes.Fold(x, y, inner, outer, from, to, folds, i, longer);
            Cut(fold, new Sheet(i % 2 == 0 ? one : two) { Height = 0, Grain = .4f, EdgeWidth = 1 });
        }
    }

    void Edge(SKPath shape, in Sheet sheet)
    {
        var bounds = shape.Bounds;
        float opacity = sheet.Edge.Alpha / 255f, run = sheet.EdgeFade / bounds.Height;
        SKColor foot = sheet.Edge.Fade(.45f * opacity), middle = sheet.Edge.Fade(.72f * opacity);
        using var fading = run > 0
            ? SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom), [sheet.Edge, middle, middle, foot],
                [0, run, 1 - run, 1], SKShaderTileMode.Clamp)
            : SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom), [sheet.Edge, foot], SKShaderTileMode.Clamp);
        using var paint = Stroke(sheet.EdgeWidth * 2);
        paint.Shader = fading;
        canvas.DrawPath(shape, paint);
    }

    // The grain is never scaled with the drawing, and each sheet shows another part of it.
    SKMatrix GrainPlace()
    {
        var shift = SKMatrix.CreateScaleTranslation(Density, Density, MathF.Round(places.Next() * 512) * Density, MathF.Round(places.Next() * 512) * Density);
        return canvas.TotalMatrix.TryInvert(out var back) ? back.PreConcat(shift) : shift;
    }

    static SKPaint Stroke(float width) => new()
    {
        IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };
}
