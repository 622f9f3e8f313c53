using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The text on the poster of a Style's first appearance.</summary>
sealed record FirstNight(string Role, string Name, int Stars)
{
    const string Small = "ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ", Lying = "ー～…―";

    /// <summary>The middle of the moon, relative to the middle of the canvas.</summary>
    public const float X = 166, Y = -54;

    static readonly SKColor cream = Hex("efe2cc"), ink = Hex("3b1d2f");

    /// <summary>Draws the sheet of the poster: rays of one colour in a cream border, pinned to the boards behind the stage.</summary>
    public static SKBitmap Sheet(SKColor color) => Bitmaps.Draw(1920, 1080, paper =>
    {
        for (var i = 0; i < 14; i++)
        {
            using var board = Box(-10 + i * 139, -10, 139, 1100);
            paper.Lay(board, Hex("382838").Darker(i * 5 % 3 * .06f), Hex("2a1d2c"), .3f, 1.2f, .12f);
        }
        using (var sheet = Ticket(44, 30, 1832, 1020, 30)) paper.Lay(sheet, cream, cream.Darker(.06f), 3, 2.2f);
        using var inside = Ticket(64, 50, 1792, 980, 24);
        var deep = color.Mix(Hex("5c1830"), .38f);
        paper.Cut(inside, new Sheet(deep) { Height = 0 }, () =>
        {
            for (var i = 0; i < 20; i += 2)
            {
                using var ray = Fan(960 + X, 540 + Y, 0, 1500, i * 18, i * 18 + 18, 1, 0);
                paper.Cut(ray, new Sheet(deep.Lighter(.1f)) { Height = .5f, EdgeWidth = 1 });
            }
        });
        using var line = Ticket(75, 61, 1770, 958, 22);
        paper.Line(line, Hex("f0cf92"), 2.4f);
    });

    /// <summary>Draws a board that hangs on two cords. Its upper edge is at 0.</summary>
    public void Board(Paper paper, bool large, SKColor color)
    {
        float width = large ? 244 : 150, height = large ? 884 : 604;
        foreach (var side in new[] { -1, 1 })
        {
            using var cord = Box(side * (width / 2 - 34) - 1.5f, -110, 3, 124);
            paper.Flat(cord, Hex("e0b877"));
        }
        var sheet = large ? cream : color.Mix(Hex("5c1830"), .45f);
        using (var board = Ticket(-width / 2, 0, width, height, 20)) paper.Cut(board, new Sheet(sheet) { Height = 1.6f });
        using (var line = Ticket(-width / 2 + 11, 11, width - 22, height - 22, 16)) paper.Line(line, Palette.Gold.Fade(.9f), 2);
        foreach (var side in new[] { -1, 1 })
        {
            using var pin = Disc(side * (width / 2 - 34), 24, 8);
            paper.Lay(pin, Hex("c98f4a"), Palette.DeepGold, .5f, 1.2f);
        }
        var top = large ? 44f : 152;
        Upright(paper, large ? Role : Name, top, height - top - 34, large ? 132 : 92, large ? ink : Hex("fff4dc"));
    }

    /// <summary>Writes text from top to bottom, as on the boards in front of a theatre.</summary>
    static void Upright(Paper paper, string text, float top, float room, float size, SKColor color)
    {
        size = MathF.Min(size, room / text.Length);
        var step = MathF.Min(size * 1.06f, room / text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            using var letter = Letters.Outline($"{text[i]}", size, "Black");
            var lies = Lying.Contains(text[i]);
            var aside = Small.Contains(text[i]) ? size * .1f : 0;
            var place = SKMatrix.CreateTranslation(aside, top + (i + .5f) * step - aside);
            if (lies) place = place.PreConcat(SKMatrix.CreateRotationDegrees(90));
            // The square of a letter: as wide as its size, with a little less below the base line than above.
            place = place.PreConcat(SKMatrix.CreateTranslation(-size / 2, size * .38f));
            using var placed = new SKPath();
            letter.Transform(place, placed);
            paper.Flat(placed, color);
        }
    }

    /// <summary>Draws the stamp of a first night.</summary>
    public static void Seal(Paper paper, SKColor color)
    {
        var red = color.Mix(Hex("8a1f30"), .4f);
        using (var edge = Star(0, 0, 112, 100, 36)) paper.Cut(edge, new Sheet(cream) { Height = 1.2f });
        using (var ring = Disc(0, 0, 82)) paper.Line(ring, red, 4);
        Letters.Write(paper.Canvas, "初日", 0, 24, 68, red, "Black", .5f);
    }
}
