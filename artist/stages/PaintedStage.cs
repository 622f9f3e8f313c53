using System.Text.Json;
using SkiaSharp;

namespace MirelQuorin.Artist.Stages;

/// <summary>Swings round its pivot by this many degrees to each side.</summary>
readonly record struct Swing(float X, float Y, float Degrees, float Seconds);

/// <summary>One picture of a stage. When the camera moves, it moves Factor times as far as the floor.</summary>
/// <param name="Scale">Resolution. Soft light needs less than paper: .25 stores a quarter of its width and height.</param>
sealed record StageLayer(string Name, float Factor, Action<Paper> Draw, Swing? Swing = null, float Scale = 1);

/// <summary>A scene in layers from back to front, on a canvas of 1920 × 1080 with its origin in the upper left corner.</summary>
abstract class PaintedStage
{
    public const int Width = 1920, Height = 1080;

    /// <summary>How far each layer extends beyond the sides of the picture, so that no edge shows when it moves.</summary>
    public const int SideMargin = 60;

    /// <summary>Sheets that fill the stage are a little larger still, so that their own edges and shadows are never visible.</summary>
    protected static readonly SKRect Whole = new(-SideMargin - 20, -20, Width + SideMargin + 20, Height + 20);

    /// <summary>Whether the stage is used in battle, where the floor is deeper: its edge and everything on it are higher.</summary>
    public bool Battle { get; init; }
    protected float Up => Battle ? 322 : 0;

    /// <summary>Upper edge of the floor in battle.</summary>
    const float Floor = 528;

    public abstract IEnumerable<StageLayer> CreateLayers();

    /// <summary>Returns all layers as one picture.</summary>
    public SKBitmap Flatten()
    {
        var flat = Bitmaps.CreateEmpty(Width, Height);
        using var canvas = new SKCanvas(flat);
        foreach (var layer in CreateLayers())
        {
            if (Battle && layer.Name == "vignette") LightForFight(new Paper(canvas));
            using var picture = Draw(layer);
            Lay(canvas, picture);
        }
        return flat;
    }

    /// <summary>Lights the middle of the floor, darkens the sides behind the fighters, and adds curtains as a frame.</summary>
    static void LightForFight(Paper paper)
    {
        using (var dusk = new SKPaint { IsDither = true })
        {
            var night = Tint.Hex("18132a");
            // Leaves the light high above the middle, where the moon or a window is.
            dusk.Shader = SKShader.CreateRadialGradient(new(Width / 2, 250), 960, [night.Fade(0), night.Fade(.08f), night.Fade(.36f)], [.2f, .34f, .85f],
                SKShaderTileMode.Clamp);
            paper.Canvas.DrawRect(0, 0, Width, Height, dusk);
        }
        paper.Canvas.Save();
        paper.Canvas.ClipRect(new(0, Floor, Width, Height));
        foreach (var (rx, ry, strength) in new[] { (1010f, 236f, .07f), (800, 182, .08f), (560, 126, .08f) })
        {
            using var sheet = Shapes.Oval(Width / 2, 672, rx, ry);
            paper.Flat(sheet, Lighting.Moon.Fade(strength));
        }
        paper.Canvas.Restore();
        paper.OnBothSides(() => Theatre.Curtain(paper, 282, 128, 44, 600, 7, false, .22f));
    }

    /// <summary>
    /// Writes the layers as pictures, and NAME.stage.json, which lists from back to front the position of each (its middle relative to the middle of the
    /// screen, y upwards), how it moves and how it swings. Returns the whole stage as one picture.
    /// </summary>
    public SKBitmap Save(string file, string name)
    {
        var flat = Bitmaps.CreateEmpty(Width, Height);
        using var canvas = new SKCanvas(flat);
        using var archive = new DrawnArchive(file);
        var list = new List<object>();
        foreach (var layer in CreateLayers())
        {
            using var picture = Draw(layer);
            Lay(canvas, picture);
            var used = picture.ContentBounds();
            using var part = picture.Crop(used);
            if (part.IsOpaque()) archive.AddOpaque($"{name}_{layer.Name}", part);
            else archive.Add($"{name}_{layer.Name}", part);
            var place = new SKRect(used.Left / layer.Scale, used.Top / layer.Scale, used.Right / layer.Scale, used.Bottom / layer.Scale);
            list.Add(new
            {
                picture = $"{name}_{layer.Name}",
                x = place.MidX - SideMargin - Width / 2,
                y = Height / 2 - place.MidY,
                width = place.Width,
                height = place.Height,
                factor = layer.Factor,
                swing = layer.Swing is { } s ? new[] { s.X - Width / 2, Height / 2 - s.Y, s.Degrees, s.Seconds } : null,
            });
        }
        archive.Add($"{name}.stage.json", JsonSerializer.Serialize(new { layers = list }));
        return flat;
    }

    static void Lay(SKCanvas canvas, SKBitmap picture) =>
        canvas.DrawBitmap(picture, SKRect.Create(-SideMargin, 0, Width + 2 * SideMargin, Height), new SKSamplingOptions(SKFilterMode.Linear));

    static SKBitmap Draw(StageLayer layer) => Bitmaps.Draw((int)((Width + 2 * SideMargin) * layer.Scale), (int)(Height * layer.Scale), paper =>
    {
        paper.Canvas.Translate(SideMargin, 0);
        layer.Draw(paper);
    }, layer.Scale, (uint)layer.Name.Length + (uint)(layer.Factor * 100));
}
