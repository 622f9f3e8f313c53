using System.Text.Json;
using SkiaSharp;

namespace MirelQuorin.Artist.Stages;

/// <summary>Hangs from its pivot and swings by so many degrees to each side.</summary>
readonly record struct Swing(float X, float Y, float Degrees, float Seconds);

/// <summary>One picture of a stage. It moves by its factor times the camera's way on the floor.</summary>
/// <param name="Scale">Soft light needs fewer points than paper: .25 stores a quarter of its width and height.</param>
sealed record Layer(string Name, float Factor, Action<Paper> Draw, Swing? Swing = null, float Scale = 1);

/// <summary>A scene in layers, from back to front, on a canvas of 1920 × 1080 with its origin in the upper left corner.</summary>
abstract class PaintedStage
{
    public const int Width = 1920, Height = 1080;

    /// <summary>So much of every layer lies beyond each side of the picture, so that no edge shows when it moves.</summary>
    public const int Beyond = 60;

    /// <summary>Sheets are a little larger still: their own edges and shadows never come into sight.</summary>
    protected static readonly SKRect Whole = new(-Beyond - 20, -20, Width + Beyond + 20, Height + 20);

    /// <summary>In battle the floor is deeper: its edge and all that stands on it lie higher by so much.</summary>
    public bool Battle { get; init; }
    protected float Up => Battle ? 322 : 0;

    /// <summary>Where the floor of a fight begins.</summary>
    const float Floor = 528;

    public abstract IEnumerable<Layer> Layers();

    /// <summary>All layers on each other, as one picture.</summary>
    public SKBitmap Flat()
    {
        var flat = Bitmaps.Clear(Width, Height);
        using var canvas = new SKCanvas(flat);
        foreach (var layer in Layers())
        {
            if (Battle && layer.Name == "vignette") ForFight(new Paper(canvas));
            using var picture = Draw(layer);
            Lay(canvas, picture);
        }
        return flat;
    }

    /// <summary>Light falls on the middle of the floor, the sides step back behind those who stand there, and curtains frame the stage.</summary>
    static void ForFight(Paper paper)
    {
        using (var dusk = new SKPaint { IsDither = true })
        {
            var night = Tint.Hex("18132a");
            // Whatever shines there, moon or window, hangs over the middle.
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
        foreach (var side in new[] { 1, -1 })
        {
            paper.Canvas.Save();
            paper.Canvas.Scale(side, 1, Width / 2, 0);
            Theatre.Curtain(paper, 282, 128, 44, 600, 7, false, .22f);
            paper.Canvas.Restore();
        }
    }

    /// <summary>
    /// Writes the layers as pictures and tells in NAME.stage.json, from back to front, where each lies (its middle, seen from the
    /// middle of the screen, y upwards), how it moves and swings. Returns the whole stage as one picture.
    /// </summary>
    public SKBitmap Save(string file, string name)
    {
        var flat = Bitmaps.Clear(Width, Height);
        using var canvas = new SKCanvas(flat);
        using var archive = new DrawnArchive(file);
        var list = new List<object>();
        foreach (var layer in Layers())
        {
            using var picture = Draw(layer);
            Lay(canvas, picture);
            var used = picture.Used();
            using var part = picture.Part(used);
            if (part.IsOpaque()) archive.AddOpaque($"{name}_{layer.Name}", part);
            else archive.Add($"{name}_{layer.Name}", part);
            var place = new SKRect(used.Left / layer.Scale, used.Top / layer.Scale, used.Right / layer.Scale, used.Bottom / layer.Scale);
            list.Add(new
            {
                picture = $"{name}_{layer.Name}",
                x = place.MidX - Beyond - Width / 2,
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
        canvas.DrawBitmap(picture, SKRect.Create(-Beyond, 0, Width + 2 * Beyond, Height), new SKSamplingOptions(SKFilterMode.Linear));

    static SKBitmap Draw(Layer layer) => Bitmaps.Draw((int)((Width + 2 * Beyond) * layer.Scale), (int)(Height * layer.Scale), paper =>
    {
        paper.Canvas.Translate(Beyond, 0);
        layer.Draw(paper);
    }, layer.Scale, (uint)layer.Name.Length + (uint)(layer.Factor * 100));
}
