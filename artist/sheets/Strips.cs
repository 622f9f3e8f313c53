using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The header and the menu of every screen.</summary>
static class Strips
{
    static readonly Sheet night = new(Tint.Hex("33262f"), Tint.Hex("2c2029")) { Height = 2, Edge = Tint.Hex("33262f").Lighter(.22f) };
    static readonly Sheet wine = new(Tint.Hex("7a4645"), Tint.Hex("653a3d")) { Height = 1.2f, Edge = Tint.Hex("7a4645").Lighter(.3f) };

    public static IEnumerable<ThemePicture> All()
    {
        yield return Header("header_home", 104, 97);
        yield return Header("header", 112, 105);
        yield return Plate("header_name", 104, 36, 52);
        yield return Plate("header_plate", 112, 40, 58);
        yield return ThemePicture.Strip("menu", 8, 130, 2, (paper, width) =>
        {
            // The part beyond the screen's edge is cut off with the picture.
            using (var shape = Shapes.Box(-40, 0, width + 80, 150)) paper.Cut(shape, night);
            Line(paper, width, 7);
        }, 512) with
        { Margin = new(0, 20, 0, 0) };
        yield return ThemePicture.Fixed("menu_tab", 296, 148, 1.4f, paper =>
        {
            using var path = new SKPathBuilder();
            path.MoveTo(0, 170);
            path.LineTo(11, 18);
            path.QuadTo(12, 0, 30, 0);
            path.LineTo(266, 0);
            path.QuadTo(284, 0, 285, 18);
            path.LineTo(296, 170);
            path.Close();
            using var shape = path.Detach();
            paper.Cut(shape, new Sheet(Palette.Gold) { Height = 1.4f, Edge = Palette.Gold.Lighter(.42f), EdgeWidth = 2.2f });
        }) with
        { Margin = new(16, 12, 16, 0) };
        yield return ThemePicture.Fixed("rank_badge", 116, 116, 1, paper =>
        {
            using (var rosette = Shapes.Star(58, 58, 56, 49, 12))
                paper.Cut(rosette, new Sheet(Palette.Gold) { Height = 1, Edge = Palette.Gold.Lighter(.42f) });
            using var disc = Shapes.Disc(58, 58, 41);
            paper.Cut(disc, new Sheet(Tint.Hex("3a2b35")) { Height = .3f });
        });
    }

    static ThemePicture Header(string name, float high, float line) => ThemePicture.Strip(name, 8, high, 2, (paper, width) =>
    {
        using (var shape = Shapes.Box(-40, -10, width + 80, high + 10)) paper.Cut(shape, night);
        Line(paper, width, line);
    }, 512) with
    { Margin = new(0, 0, 0, 28) };

    /// <summary>The wine-red sheet at the left of a header, with its lower right corner cut off.</summary>
    static ThemePicture Plate(string name, float high, float cutX, float cutY)
    {
        const float tile = 256;
        var width = 8 + tile + cutX + 12;
        return new(name, width, high, paper =>
        {
            using var shape = Shapes.Polygon(new(-20, -20), new(width, -20), new(width, high - cutY + 6), new(width - cutX, high), new(-20, high));
            paper.Cut(shape, wine);
        })
        { Margin = new(0, 0, 16, 20), Border = new(8, 0, cutX + 12, 0), GrainSize = (int)tile };
    }

    static void Line(Paper paper, float width, float y)
    {
        using var line = Shapes.Box(0, y, width, 2);
        paper.Flat(line, Palette.Gold.Fade(.6f));
    }
}
