using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// A picture that invites: sheets of light round whoever plays in it, words at the left. Drawn for a height of 450, so that
/// it fits banners of any width.
/// </summary>
sealed record Poster(string Id, string Title, string Words, string Ribbon, string Light, string Night, Action<Paper, float> Play)
{
    const float High = 450;
    static readonly SKColor ivory = Tint.Hex("fff4dc");

    /// <summary>With the cut corners and the gold line of a ticket, or filling its rectangle.</summary>
    public SKBitmap Draw(int width, int height, bool ticket)
    {
        var scale = height / High;
        return Picture.Draw(width, height, paper =>
        {
            var wide = width / scale;
            if (!ticket) Scene(paper, wide);
            else
            {
                using var rim = Shapes.Ticket(0, 0, wide, High, 22);
                paper.Cut(rim, new Sheet(Palette.Gold) { Height = 0 });
                using var inner = Shapes.Ticket(6, 6, wide - 12, High - 12, 22);
                paper.Cut(inner, new Sheet(Tint.Hex(Night)) { Height = 0, EdgeWidth = 0 }, () => Scene(paper, wide));
            }
        }, scale);
    }

    void Scene(Paper paper, float wide)
    {
        SKColor light = Tint.Hex(Light), night = Tint.Hex(Night);
        using (var back = Shapes.Box(-10, -10, wide + 20, High + 20)) paper.Fill(back, new Sheet(night.Lighter(.05f), night.Darker(.2f)));
        var x = wide - 235;
        for (var i = 0; i < 4; i++)
        {
            using var disc = Shapes.Wavy(x, 232, 420 - i * 82, 7, 11, i * 14);
            var color = night.Mix(light, .22f + i * .26f);
            paper.Cut(disc, new Sheet(color, color.Darker(.08f)) { Height = 2, Edge = color.Lighter(.22f) });
        }
        foreach (var (sx, sy, r) in new[] { (wide - 520, 96f, 11f), (wide - 60, 70f, 13f), (wide - 470, 300f, 8f), (40f, 60f, 8f) })
            Hanging(paper, sx, sy, r);
        Play(paper, x);
        Lettering(paper);
    }

    static void Hanging(Paper paper, float x, float y, float r)
    {
        using (var thread = Shapes.Box(x - .6f, -5, 1.2f, y)) paper.Flat(thread, ivory.Fade(.28f));
        using var spark = Shapes.Spark(x, y, r);
        paper.Cut(spark, new Sheet(Tint.Hex("f6e3bd")) { Height = .5f, Grain = .3f, EdgeWidth = 1 });
    }

    void Lettering(Paper paper)
    {
        var lines = Title.Split('\n');
        var y = 240 - lines.Length * 46f;
        if (Ribbon.Length > 0)
        {
            var long1 = Letters.Width(Ribbon, 25) + 36;
            using (var band = Shapes.Ticket(40, y - 58, long1, 42, 7)) paper.Cut(band, new Sheet(Palette.Ribbon) { Height = .8f });
            Letters.Write(paper.Canvas, Ribbon, 58, y - 28, 25, ivory);
        }
        foreach (var line in lines)
        {
            y += 76;
            Rimmed(paper, line, 40, y, 70, 8, "ExtraBold");
        }
        foreach (var line in Words.Split('\n'))
        {
            y += 46;
            Rimmed(paper, line, 42, y, 28, 4.5f, "Bold");
        }
    }

    /// <summary>Words over a busy scene: a dark rim of paper and a soft shadow below.</summary>
    public static void Rimmed(Paper paper, string text, float x, float y, float size, float rim, string weight, float most = 520)
    {
        using var letters = Letters.Outline(text, size, weight, 1);
        var narrow = Math.Min(1, most / Math.Max(1, letters.Bounds.Width));
        paper.Canvas.Save();
        paper.Canvas.Translate(x, y);
        paper.Canvas.Scale(narrow, 1);
        using (var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4))
        using (var shadow = new SKPaint { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 2 * rim,
            StrokeJoin = SKStrokeJoin.Round, Color = Tint.Shadow.Fade(.5f), MaskFilter = soft })
        {
            paper.Canvas.Translate(0, 4);
            paper.Canvas.DrawPath(letters, shadow);
            paper.Canvas.Translate(0, -4);
        }
        paper.Line(letters, Tint.Hex("2d1d30"), 2 * rim);
        paper.Flat(letters, ivory);
        paper.Canvas.Restore();
    }
}
