using System.Text.Json;
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>
/// An animated figure in a scene: who, where the soles are on the screen, how large, whether it looks to the right, and its clip if it doesn't just wait.
/// </summary>
readonly record struct Performer(string Image, string Chara, float X, float Y, float Scale = 1, bool Flip = false, string? Clip = null);

/// <summary>
/// The front page of an event: a scene in the left two thirds of the screen, behind a counter with the event's name. The buttons are in the right third.
/// </summary>
abstract class EventScene(string title, string words, string cloth)
{
    /// <summary>The upper edge of the counter.</summary>
    public const float Counter = 793;

    protected static readonly SKColor Gold = Palette.Gold, Wood = Hex("b07a4a");

    /// <summary>Draws everything behind the figures.</summary>
    public abstract void Back(Paper paper);

    /// <summary>Draws what stands on the counter or hangs in front of the figures.</summary>
    public virtual void Front(Paper paper) { }

    public virtual IEnumerable<Performer> Performers => [];

    /// <summary>The words of the poster in the second half of the event.</summary>
    public virtual string? LaterWords => null;

    public SKBitmap Scene() => Bitmaps.Draw(PaintedStage.Width, PaintedStage.Height, paper =>
    {
        Back(paper);
        Scenery.Vignette(paper, .3f, 0);
    });

    /// <summary>Draws a dark version of the scene as a background for lists and cards.</summary>
    public SKBitmap Ground() => Bitmaps.Draw(PaintedStage.Width, PaintedStage.Height, paper =>
    {
        Back(paper);
        paper.Canvas.DrawColor(Hex("1a1120").Fade(.62f), SKBlendMode.SrcOver);
        Scenery.Vignette(paper, .5f, 0);
    });

    public SKBitmap Foreground(bool later) => Bitmaps.Draw(PaintedStage.Width, PaintedStage.Height, paper =>
    {
        Front(paper);
        Sign(paper, later && LaterWords != null ? LaterWords : words);
    });

    /// <summary>Returns the figures in the format that the game reads.</summary>
    public string Cast() => JsonSerializer.Serialize(Performers.Select(player => new
    {
        image = player.Image,
        chara = player.Chara,
        x = player.X - PaintedStage.Width / 2,
        y = PaintedStage.Height / 2 - player.Y,
        scale = player.Scale,
        flip = player.Flip,
        clip = player.Clip,
    }));

    void Sign(Paper paper, string words)
    {
        var color = Hex(cloth);
        for (var i = 0; i < 5; i++)
        {
            using var fold = Box(38 + i * 244.4f, Counter + 26, 246, 290);
            var tone = color.Darker(i % 2 * .07f);
            paper.Lay(fold, tone.Lighter(.04f), tone.Darker(.24f), i == 0 ? 1.6f : .5f, 1.4f, .2f);
        }
        using (var hem = Box(38, Counter + 46, 1222, 4)) paper.Flat(hem, Hex("e9bd7a"));
        using (var board = Box(26, Counter, 1248, 34, 3)) paper.Lay(board, Wood.Lighter(.16f), Wood.Darker(.08f), 1.8f, 1.8f);
        foreach (var (x, y, r, tone) in new[] { (1150f, 934f, 68f, .3f), (1222, 882, 20, .22f), (1064, 1030, 24, .22f) })
        {
            using var spark = Spark(x, y, r);
            paper.Flat(spark, color.Lighter(.5f).Fade(tone));
        }
        Poster.WriteRimmed(paper, title, 92, 966, 112, 9, "Black", 1040);
        Poster.WriteRimmed(paper, words, 98, 1040, 42, 5, "Bold", 900);
    }

    /// <summary>Draws a stage in the distance, darkened.</summary>
    protected static void Behind(Paper paper, PaintedStage stage, float night = .5f)
    {
        using var flat = stage.Flatten();
        paper.Canvas.DrawBitmap(flat, 0, 0, SKSamplingOptions.Default);
        paper.Canvas.DrawColor(Hex("1d1226").Fade(night), SKBlendMode.SrcOver);
    }

    /// <summary>Draws sheets of light, the brightest in front.</summary>
    protected static void Light(Paper paper, float x, float y, float r, SKColor light, SKColor night, int sheets = 5)
    {
        for (var i = 0; i < sheets; i++)
        {
            using var disc = Wavy(x, y, r * (1 - i * .74f / sheets), r * .03f, 9, i * 17);
            var color = night.Mix(light, .12f + .88f * i / (sheets - 1));
            paper.Lay(disc, color.Lighter(.03f), color.Darker(.05f), 1.6f, 1.6f, .2f);
        }
    }
}
