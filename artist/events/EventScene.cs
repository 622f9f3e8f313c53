using System.Text.Json;
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>
/// Somebody alive in a scene: who, where the soles stand on the screen, how large, whether they look to the right, and what they do if they
/// don't just wait.
/// </summary>
readonly record struct Performer(string Image, string Chara, float X, float Y, float Scale = 1, bool Flip = false, string? Clip = null);

/// <summary>
/// The front page of an event: a scene in the left two thirds of the screen, behind a counter that bears its name. The right third
/// belongs to the buttons.
/// </summary>
abstract class EventScene(string title, string words, string cloth)
{
    /// <summary>Where the scene ends at the right, and the upper edge of the counter.</summary>
    public const float Right = 1260, Counter = 793;

    protected static readonly SKColor Gold = Palette.Gold, Wood = Hex("b07a4a");

    /// <summary>Everything behind the players.</summary>
    public abstract void Back(Paper paper);

    /// <summary>What stands on the counter or hangs before them.</summary>
    public virtual void Front(Paper paper) { }

    public virtual IEnumerable<Performer> Performers => [];

    /// <summary>What the poster cries in the second half of the event.</summary>
    public virtual string? LaterWords => null;

    public SKBitmap Scene() => Bitmaps.Draw(PaintedStage.Width, PaintedStage.Height, paper =>
    {
        Back(paper);
        Scenery.Vignette(paper, .3f, 0);
    });

    /// <summary>The same by night, behind lists and cards.</summary>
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

    /// <summary>Who plays, as the game reads it.</summary>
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
        Poster.Rimmed(paper, title, 92, 966, 112, 9, "Black", 1040);
        Poster.Rimmed(paper, words, 98, 1040, 42, 5, "Bold", 900);
    }

    /// <summary>A place of the land, far away and in the dark.</summary>
    protected static void Behind(Paper paper, PaintedStage stage, float night = .5f)
    {
        using var flat = stage.Flat();
        paper.Canvas.DrawBitmap(flat, 0, 0, SKSamplingOptions.Default);
        paper.Canvas.DrawColor(Hex("1d1226").Fade(night), SKBlendMode.SrcOver);
    }

    /// <summary>Sheets of light, the brightest in front.</summary>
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
