using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>A page that explains something: a window with a scene, and two or three lines below it.</summary>
static class Leaflet
{
    const float Wide = 1076, High = 360;

    /// <param name="scene">Draws on Wide × High pixels, clipped to the window.</param>
    public static SKBitmap Draw(string mark, string text, string night, Action<Paper> scene) => Bitmaps.Draw(1160, 640, paper =>
    {
        // Leaves space for a button at the lower edge.
        using (var sheet = Shapes.Ticket(12, 8, 1136, 616, 30))
            paper.Cut(sheet, new Sheet(Palette.Cream) { Height = 2.4f, Edge = Tint.Hex("fffaf0"), EdgeWidth = 2.4f });
        using (var line = Shapes.Ticket(23, 19, 1114, 594, 28)) paper.Line(line, Palette.Gold.Fade(.7f), 2);
        using (var window = Shapes.Ticket(42, 42, Wide, High, 18))
            paper.Cut(window, new Sheet(Tint.Hex(night)) { Height = .4f }, () =>
            {
                paper.Canvas.Translate(42, 42);
                scene(paper);
            });
        using (var disc = Shapes.Wavy(130, 130, 54, 3, 16)) paper.Cut(disc, new Sheet(Palette.Ribbon) { Height = 1 });
        Letters.Write(paper.Canvas, mark, 130, 152, 62, Tint.Hex("fff4dc"), "Black", .5f);
        var lines = text.Split('\n');
        var y = 490f - (lines.Length - 1) * 28;
        foreach (var line in lines)
        {
            Letters.Write(paper.Canvas, line, 580, y + 12, 40, Palette.OnCream, "SemiBold", .5f);
            y += 56;
        }
    });

    /// <summary>Fills the window with a poster without its words.</summary>
    public static void Scene(Paper paper, Poster poster)
    {
        using var picture = (poster with { Title = "", Words = "", Ribbon = "" }).Draw((int)Wide, (int)High, false);
        using var image = SKImage.FromBitmap(picture);
        paper.Canvas.DrawImage(image, 0, 0, new SKSamplingOptions());
    }

    /// <summary>Draws sheets of light and a row of things that lead to the last one. A character at the right points at them.</summary>
    public static void Steps(Paper paper, string light, string night, string who, string mood, params (string Sign, Action<Cutter>? Draw)[] steps)
    {
        const float middle = 420;
        SKColor from = Tint.Hex(night), to = Tint.Hex(light);
        for (var i = 0; i < 3; i++)
        {
            using var disc = Shapes.Wavy(middle + 40, High / 2, 460 - i * 110, 8, 12, i * 12);
            var color = from.Mix(to, .2f + .2f * i);
            paper.Cut(disc, new Sheet(color, color.Darker(.08f)) { Height = 1.8f });
        }
        const float size = 180;
        var step = Math.Min(270, 620f / steps.Length);
        for (var i = 0; i < steps.Length; i++)
        {
            var x = middle + (i - (steps.Length - 1) / 2f) * step;
            if (steps[i].Draw is { } draw) draw(new Cutter(paper, x - size / 2, 85, size));
            else Icons.Draw(paper, steps[i].Sign, x - size / 2, 85, size, new(Tint.Hex("f6e6cc"), Palette.LightGold, from), 1);
            if (i > 0) Icons.Draw(paper, "next", x - step / 2 - 24, 152, 48, new(Palette.LightGold, Palette.Gold), .6f);
        }
        Actors.Explain(paper, who, 898, 190, 610, mood, true);
    }
}
