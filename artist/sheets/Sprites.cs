using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Pictures that the game selects by number at run time: ranks, positions, roles, rarities, ailments, playing cards.</summary>
static class Sprites
{
    static readonly SKColor cream = Tint.Hex("fdf4e4");

    public static IEnumerable<ThemePicture> All()
    {
        (string Name, SKColor Main, SKColor Dark)[] metals =
            [("01", Palette.LightGold, Tint.Hex("b57a35")), ("02", Tint.Hex("d6d0d4"), Tint.Hex("8d8088")),
                ("03", Tint.Hex("d9976a"), Tint.Hex("93573a"))];
        for (var i = 0; i < 3; i++)
        {
            var (ending, main, dark) = metals[i];
            var place = (i + 1).ToString();
            yield return ThemePicture.Fixed("rank_icon" + ending, 76, 84, .6f, paper => Medal(paper, main, dark, place, false));
            yield return ThemePicture.Fixed("pvp_rank_icon" + ending, 76, 84, .6f, paper => Medal(paper, main, dark, place, true));
        }
        foreach (var ailment in Ailment.All)
            yield return ThemePicture.Fixed($"quest_{(int)ailment.Type}", 56, 56, .4f, paper => Ailing(paper, 28, 28, 28, ailment.Icon));

        string[] roles = ["weapon", "guard", "heal", "idea"];
        for (var type = 1; type <= 3; type++)
            for (var role = 1; role <= 4; role++)
            {
                var (_, color, second) = Palette.Attributes[type - 1];
                var sign = roles[role - 1];
                yield return ThemePicture.Fixed($"type_role_{type}{role}", 60, 60, .5f, paper =>
                {
                    using (var rim = Shapes.Disc(30, 30, 30)) paper.Cut(rim, new Sheet(cream) { Height = .5f, EdgeWidth = 0, Grain = .3f });
                    using (var disc = Shapes.Disc(30, 30, 27))
                        paper.Cut(disc, new Sheet(color) { Height = 0, EdgeWidth = 1.2f, Grain = .3f });
                    Icons.Draw(paper, sign, 13, 13, 34, new(cream, second, color), .25f);
                });
            }

        for (var rarity = 1; rarity <= 6; rarity++)
        {
            var stars = rarity;
            if (rarity >= 3)
                yield return ThemePicture.Fixed($"rare_{rarity}_l", 34 * rarity + 4, 38, .35f, paper => Stars(paper, stars, 34, 18));
            yield return ThemePicture.Fixed($"gacha_rare_{rarity}", 24 * rarity + 4, 28, .3f, paper => Stars(paper, stars, 24, 13));
        }

        for (var i = 1; i <= 5; i++) yield return Number($"pt_number_{i}", 40, i.ToString(), cream, Palette.Ink);
        for (var i = 1; i <= 20; i++) yield return Number($"select_number_{i:00}", 56, i.ToString(), Palette.Red, cream);

        (string Name, string Icon, string Text)[] filters =
            [("alleq", "gear", "すべて"), ("eq_weapon", "weapon", "武器"), ("eq_armor", "armor", "防具"), ("accessory", "ring", "アクセサリー")];
        foreach (var (name, icon, text) in filters)
            yield return new("btn_filter_" + name, 220, 60, paper =>
            {
                Icons.Flat(paper, icon, 8, 12, 36, cream);
                Letters.Write(paper.Canvas, text, 56, 41, text.Length > 4 ? 25 : 30, cream);
            });

        yield return Draw("gacha_btn_blue_s", Palette.Wine, Tint.Hex("c48f7f"));
        yield return Draw("gacha_btn_red_s", Palette.Gold, Tint.Hex("fbe3b8"));
        yield return Flagged("gacha_btn_blue_s_flags");

        foreach (var card in Pack()) yield return card;
    }

    static ThemePicture Number(string name, float size, string text, SKColor color, SKColor textColor) =>
        ThemePicture.Fixed(name, size, size, .5f, paper =>
    {
        using (var disc = Shapes.Disc(size / 2, size / 2, size / 2))
            paper.Cut(disc, new Sheet(color) { Height = .5f, Grain = .3f, EdgeWidth = 1.2f });
        Middle(paper, text, size / 2, size / 2, size * (text.Length > 1 ? .52f : .66f), textColor);
    });

    static void Middle(Paper paper, string text, float x, float y, float size, SKColor color)
    {
        using var letters = Letters.Outline(text, size, "ExtraBold");
        var bounds = letters.Bounds;
        using var placed = letters.Placed(x - bounds.MidX, y - bounds.MidY);
        paper.Flat(placed, color);
    }

    static void Medal(Paper paper, SKColor main, SKColor dark, string place, bool crowned)
    {
        using (var left = Shapes.Svg("M22 44 L8 80 L21 77 L29 84 L38 56 Z"))
            paper.Cut(left, new Sheet(Palette.Ribbon) { Height = .4f, Grain = .3f });
        using (var right = Shapes.Svg("M54 44 L68 80 L55 77 L47 84 L38 56 Z"))
            paper.Cut(right, new Sheet(Palette.Ribbon) { Height = .4f, Grain = .3f });
        using (var rosette = Shapes.Star(38, 34, 33, 28, 14)) paper.Cut(rosette, new Sheet(main) { Height = .6f, EdgeWidth = 1.4f });
        using (var disc = Shapes.Disc(38, 34, 22)) paper.Cut(disc, new Sheet(dark) { Height = 0, EdgeWidth = 1.2f });
        Middle(paper, place, 38, crowned ? 38 : 34, crowned ? 24 : 30, cream);
        if (crowned) Icons.Draw(paper, "crown", 20, -7, 36, new(main.Lighter(.3f), main, dark), .4f);
    }

    public static void Ailing(Paper paper, float x, float y, float r, string sign)
    {
        using (var disc = Shapes.Disc(x, y, r))
            paper.Cut(disc, new Sheet(Tint.Hex("6b4a86")) { Height = .4f, Grain = .3f, EdgeWidth = 1.2f });
        Icons.Draw(paper, sign, x - r * .64f, y - r * .64f, r * 1.28f, new(cream, Tint.Hex("d9c2ea"), Tint.Hex("6b4a86")), .25f);
    }

    static void Stars(Paper paper, int count, float step, float r)
    {
        for (var i = 0; i < count; i++)
        {
            using var star = Shapes.Star(r + 1 + i * step, r + 1.5f, r, r * .48f, 5);
            paper.Cut(star, new Sheet(Palette.Spark) { Height = .3f, Grain = .3f, EdgeWidth = 1.2f });
        }
    }

    /// <summary>The buttons for one draw and for ten, without text and price.</summary>
    static ThemePicture Draw(string name, SKColor face, SKColor line) => ThemePicture.Sliced(name, 28, 1.1f, (paper, width, height) =>
    {
        using (var below = Shapes.Ticket(0, 8, width, height - 8, 14)) paper.Cut(below, Buttons.Flat(face.Darker(.48f), 1.1f, 28, .2f));
        using (var sheet = Shapes.Ticket(0, 0, width, height - 8, 14)) paper.Cut(sheet, Buttons.Flat(face, 0, 28, .42f));
        using var inner = Shapes.Ticket(8, 8, width - 16, height - 24, 14);
        paper.Line(inner, line.Fade(.62f), 1.6f);
    });

    /// <summary>A celebration button with pennants that hang from its upper corners.</summary>
    static ThemePicture Flagged(string name) => ThemePicture.Fixed(name, 400, 126, 1.1f, paper =>
    {
        var face = Tint.Hex("2f6470");
        using (var below = Shapes.Ticket(0, 8, 400, 118, 14)) paper.Cut(below, new Sheet(face.Darker(.48f)) { Height = 1.1f });
        using var sheet = Shapes.Ticket(0, 0, 400, 118, 14);
        paper.Cut(sheet, new Sheet(face) { Height = 0, Edge = face.Lighter(.42f) }, () =>
        {
            foreach (var x in new[] { 12f, 314 })
                paper.At(x, 14, () => Scenery.Flags(paper, new(0, 0), new(110, 60), new(220, 0), 1), 0, .34f);
        });
        using var inner = Shapes.Ticket(8, 8, 384, 102, 14);
        paper.Line(inner, Palette.LightGold.Fade(.7f), 1.6f);
    });

    /// <summary>The playing cards for the waiting time: sparks, crescents, hearts and leaves.</summary>
    static IEnumerable<ThemePicture> Pack()
    {
        (string Suit, string Sign, SKColor Color)[] suits =
            [("s_", "star", Palette.Gold), ("c_", "moon", Palette.Blue), ("h_", "heart", Palette.Red), ("d_", "green", Palette.Green)];
        (float X, float Y)[][] places =
        [
            [(75, 100)], [(75, 58), (75, 142)], [(75, 48), (75, 100), (75, 152)], [(48, 60), (102, 60), (48, 140), (102, 140)],
            [(46, 52), (104, 52), (75, 100), (46, 148), (104, 148)],
        ];
        foreach (var (suit, sign, color) in suits)
            for (var rank = 1; rank <= 5; rank++)
            {
                var spots = places[rank - 1];
                var text = rank.ToString();
                yield return ThemePicture.Fixed(suit + rank, 150, 200, .8f, paper =>
                {
                    Sheet(paper, cream, color);
                    var size = spots.Length == 1 ? 76 : 42;
                    foreach (var (x, y) in spots)
                        Icons.Draw(paper, sign, x - size / 2, y - size / 2, size, new(color, color.Lighter(.35f), cream), .35f);
                    Middle(paper, text, 23, 26, 22, color.Darker(.2f));
                    Middle(paper, text, 127, 174, 22, color.Darker(.2f));
                });
            }
        yield return ThemePicture.Fixed("close", 150, 200, .8f, paper =>
        {
            Sheet(paper, Palette.Wine, Palette.LightGold);
            for (var i = 0; i < 3; i++)
            {
                using var ring = Shapes.Star(75, 100, 52 - 13 * i, 44 - 11 * i, 12, i * 15);
                paper.Cut(ring, new Sheet(Palette.Wine.Mix(Palette.Gold, .25f + .3f * i)) { Height = .5f, Grain = .4f });
            }
            using var spark = Shapes.Spark(75, 100, 20);
            paper.Cut(spark, new Sheet(cream) { Height = .4f, Grain = .3f });
        });
    }

    static void Sheet(Paper paper, SKColor color, SKColor line)
    {
        using (var sheet = Shapes.Ticket(0, 0, 150, 200, 12)) paper.Cut(sheet, new Sheet(color) { Height = .8f });
        using var inner = Shapes.Ticket(7, 7, 136, 186, 12);
        paper.Line(inner, line.Fade(.6f), 1.6f);
    }
}
