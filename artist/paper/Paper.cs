using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// Draws sheets of cut paper on a canvas: shadow, body, grain, cut edge, and then whatever lies on the sheet, cut off at its outline.
/// </summary>
public sealed class Paper(SKCanvas canvas, uint seed = 1)
{
    readonly Dice places = new(seed);

    public SKCanvas Canvas => canvas;

    /// <summary>
    /// Shadows fall only on paper that is already there. Figures and monsters are cut out this way: their scene adds the rest.
    /// </summary>
    public bool ShadowOnPaper { get; init; }

    /// <summary>Points of the canvas for one point of the finished picture: 2 where it is drawn twice as large and then halved.</summary>
    public float Density { get; init; } = 1;

    /// <summary>After how many points the grain repeats: a power of two, smaller where the game tiles the sheet.</summary>
    public int GrainSize { get; init; } = 512;

    /// <summary>Lays a sheet. <paramref name="details"/> draws on it, clipped to its outline.</summary>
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

    /// <summary>The same with its height told beside the colour.</summary>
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
        // Downwards on the picture, also where the sheet itself is turned.
        var down = canvas.TotalMatrix.TryInvert(out var back) ? back.MapVector(0, 1) : new SKPoint(0, 1);
        var length = MathF.Max(down.Length, 1e-6f);
        canvas.Save();
        canvas.Translate(down.X / length * soft, down.Y / length * soft);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    /// <summary>Only the body with its grain: no shadow, no edge. For folds, stripes and hems.</summary>
    public void Fill(SKPath shape, in Sheet sheet)
    {
        var bounds = shape.Bounds;
        using var body = SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom), [sheet.Top, sheet.Bottom],
            SKShaderTileMode.Clamp);
        using var grain = Grain.Shader(sheet.Grain, GrainPlace(), GrainSize);
        using var both = sheet.Grain > 0 ? SKShader.CreateCompose(body, grain, SKBlendMode.Overlay) : null;
        using var paint = new SKPaint { IsAntialias = true, Shader = both ?? body };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>One flat colour without grain.</summary>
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

    /// <summary>Light that is added to what lies below: a soft disc, full in the middle and gone at the rim.</summary>
    public void Glow(float x, float y, float radius, SKColor color, float opacity)
    {
        using var light = SKShader.CreateRadialGradient(new(x, y), radius,
            [color.Fade(opacity), color.Fade(opacity * .38f), color.Fade(0)], [0, .42f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light, BlendMode = ShadowOnPaper ? SKBlendMode.SrcATop : SKBlendMode.Screen };
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>A folded leaf: two halves along its middle, one towards the light and one away from it.</summary>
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

    /// <summary>
    /// Pleated paper round a point: wedges in two tones in turn, every second fold a little longer. Angles: 0 right, 90 down.
    /// </summary>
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
        float opacity = sheet.Edge.Alpha / 255f, run = sheet.EdgeRun / bounds.Height;
        SKColor foot = sheet.Edge.Fade(.45f * opacity), middle = sheet.Edge.Fade(.72f * opacity);
        using var fading = run > 0
            ? SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom), [sheet.Edge, middle, middle, foot],
                [0, run, 1 - run, 1], SKShaderTileMode.Clamp)
            : SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom), [sheet.Edge, foot], SKShaderTileMode.Clamp);
        using var paint = Stroke(sheet.EdgeWidth * 2);
        paint.Shader = fading;
        canvas.DrawPath(shape, paint);
    }

    // The grain is never scaled with the drawing, and neighbours never show the same piece of it.
    SKMatrix GrainPlace()
    {
        var shift = SKMatrix.CreateScaleTranslation(Density, Density, MathF.Round(places.Next() * 512) * Density,
            MathF.Round(places.Next() * 512) * Density);
        return canvas.TotalMatrix.TryInvert(out var back) ? back.PreConcat(shift) : shift;
    }

    static SKPaint Stroke(float width) => new()
    {
        IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };
}
