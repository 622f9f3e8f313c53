using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// A picture that advertises something: sheets of light round the actors, words at the left. Drawn at a height of 450, for banners of any width.
/// </summary>
sealed record Poster(string Id, string Title, string Words, string Ribbon, string Light, string Night, Action<Paper, float> Play)
{
    const float High = 450;

    /// <summary>The smallest readable sizes, in pixels of the screen.</summary>
    const float SmallestTitle = 42, SmallestWords = 22;

    /// <summary>Blur of the shadow, in pixels of the screen.</summary>
    const float Shadow = 4;

    static readonly SKColor ivory = Tint.Hex("fff4dc");

    /// <summary>Draws the poster, either as a ticket with cut corners and a gold line, or filling its rectangle.</summary>
    /// <param name="shown">The height at which players see it. Small posters have larger letters and fewer words.</param>
    public SKBitmap Draw(int width, int height, bool ticket, float shown = High)
    {
        var scale = height / High;
        return Bitmaps.Draw(width, height, paper =>
        {
            var wide = width / scale;
            if (ticket) Ticket(paper, wide, shown);
            else Scene(paper, wide, shown);
        }, scale);
    }

    /// <summary>Leaves space for the shadow, which also keeps the edges smooth when the poster swings.</summary>
    void Ticket(Paper paper, float wide, float shown)
    {
        var soft = Shadow * High / shown;
        var room = soft * 2.4f;
        var part = 1 - 2 * room / High;
        paper.Canvas.Translate(room, room * .8f);
        paper.Canvas.Scale(part);
        wide = (wide - 2 * room) / part;
        using var rim = Shapes.Ticket(0, 0, wide, High, 22);
        paper.Cut(rim, new Sheet(Palette.Gold) { Height = (soft / part - 1.5f) / 2.5f });
        using var inner = Shapes.Ticket(6, 6, wide - 12, High - 12, 22);
        paper.Cut(inner, new Sheet(Tint.Hex(Night)) { Height = 0, EdgeWidth = 0 }, () => Scene(paper, wide, shown));
    }

    void Scene(Paper paper, float wide, float shown)
    {
        SKColor light = Tint.Hex(Light), night = Tint.Hex(Night);
        using (var back = Shapes.Box(-10, -10, wide + 20, High + 20)) paper.Fill(back, new Sheet(night.Lighter(.05f), night.Darker(.2f)));
        // The actors stand beside the words, or in the middle if there are none.
        var x = Title == "" ? wide / 2 : wide - 235;
        for (var i = 0; i < 4; i++)
        {
            using var disc = Shapes.Wavy(x, 232, 420 - i * 82, 7, 11, i * 14);
            var color = night.Mix(light, .22f + i * .26f);
            paper.Cut(disc, new Sheet(color, color.Darker(.08f)) { Height = 2, Edge = color.Lighter(.22f) });
        }
        foreach (var (sx, sy, r) in new[] { (wide - 520, 96f, 11f), (wide - 60, 70f, 13f), (wide - 470, 300f, 8f), (40f, 60f, 8f) })
            Hanging(paper, sx, sy, r);
        Play(paper, x);
        Lettering(paper, shown);
    }

    static void Hanging(Paper paper, float x, float y, float r)
    {
        using (var thread = Shapes.Box(x - .6f, -5, 1.2f, y)) paper.Flat(thread, ivory.Fade(.28f));
        using var spark = Shapes.Spark(x, y, r);
        paper.Cut(spark, new Sheet(Tint.Hex("f6e3bd")) { Height = .5f, Grain = .3f, EdgeWidth = 1 });
    }

    void Lettering(Paper paper, float shown)
    {
        float Readable(float size, float points) => Math.Max(size, points * High / shown);
        float title = Readable(70, SmallestTitle), ribbon = Readable(25, SmallestWords), band = ribbon * 1.68f, step = title * 1.086f;
        var lines = Title.Split('\n');
        var words = Readable(28, SmallestWords) > 28 ? [] : Words.Split('\n');
        // Low banners have no space for a ribbon.
        var ribboned = Ribbon.Length > 0 && band + lines.Length * step < High * .85f;

        var y = 218 - ((ribboned ? band + 16 : 0) + lines.Length * step + words.Length * 46) / 2;
        if (ribboned)
        {
            using (var sheet = Shapes.Ticket(40, y, Letters.Width(Ribbon, ribbon) + ribbon * 1.44f, band, 7))
                paper.Cut(sheet, new Sheet(Palette.Ribbon) { Height = .8f });
            Letters.Write(paper.Canvas, Ribbon, 40 + ribbon * .72f, y + ribbon * 1.2f, ribbon, ivory);
            y += band + 16;
        }
        foreach (var line in lines) WriteRimmed(paper, line, 40, y += step, title, title * .114f, "ExtraBold", title * 7.4f);
        foreach (var line in words) WriteRimmed(paper, line, 42, y += 46, 28, 4.5f, "Bold");
    }

    /// <summary>Writes words over a busy scene, with a dark paper rim and a soft shadow.</summary>
    public static void WriteRimmed(Paper paper, string text, float x, float y, float size, float rim, string weight, float most = 520)
    {
        using var letters = Letters.Outline(text, size, weight, 1);
        var narrow = Math.Min(1, most / Math.Max(1, letters.Bounds.Width));
        paper.Canvas.Save();
        paper.Canvas.Translate(x, y);
        paper.Canvas.Scale(narrow, 1);
        using (var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4))
        using (var shadow = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 2 * rim,
            StrokeJoin = SKStrokeJoin.Round, Color = Tint.Shadow.Fade(.5f), MaskFilter = soft
        })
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
