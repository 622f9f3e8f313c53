using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Short forms for laying a sheet, for pictures that consist of hundreds of them.</summary>
static class PaperExtensions
{
    public static void Lay(this Paper paper, SKPath shape, SKColor color, float height = 1, float edge = 1.8f) =>
        paper.Cut(shape, new Sheet(color) { Height = height, EdgeWidth = edge });

    /// <summary>Fills a sheet from the upper to the lower colour. <paramref name="light"/>: how much brighter the cut edge is.</summary>
    public static void Lay(this Paper paper, SKPath shape, SKColor top, SKColor bottom, float height, float edge, float light = .34f) =>
        paper.Cut(shape, new Sheet(top, bottom) { Height = height, EdgeWidth = edge, Edge = top.Mix(bottom, .3f).Lighter(light) });

    public static void Fill(this Paper paper, SKPath shape, SKColor top, SKColor bottom) => paper.Fill(shape, new Sheet(top, bottom));

    /// <summary>Draws only the cut edge.</summary>
    public static void Rim(this Paper paper, SKPath shape, SKColor color, float width)
    {
        paper.Canvas.Save();
        paper.Canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        var bounds = shape.Bounds;
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2 * width };
        paint.Shader = SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom),
            [color, color.Fade(.45f * color.Alpha / 255)],
            SKShaderTileMode.Clamp);
        paper.Canvas.DrawPath(shape, paint);
        paper.Canvas.Restore();
    }

    /// <summary>Draws something mirrored at a vertical line, by default the middle of the stage.</summary>
    public static void Mirrored(this Paper paper, Action draw, float x = 960)
    {
        paper.Canvas.Save();
        paper.Canvas.Scale(-1, 1, x, 0);
        draw();
        paper.Canvas.Restore();
    }

    /// <summary>Draws something and its mirror image.</summary>
    public static void OnBothSides(this Paper paper, Action draw, float x = 960)
    {
        draw();
        paper.Mirrored(draw, x);
    }

    /// <summary>
    /// Draws the shadow of a shape, moved down by a distance. For floors and water the distance is negative: their shadow falls on what is behind them.
    /// </summary>
    public static void DropShadow(this Paper paper, SKPath shape, float down, float soft, float opacity)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = Tint.Shadow.Fade(opacity), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft),
            BlendMode = paper.ShadowOnPaper ? SKBlendMode.SrcATop : SKBlendMode.SrcOver,
        };
        paper.Canvas.Save();
        paper.Canvas.Translate(0, down);
        paper.Canvas.DrawPath(shape, paint);
        paper.Canvas.Restore();
    }
}
