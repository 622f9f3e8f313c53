using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The buttons of the home screen, as tickets with a stub.</summary>
static class Tickets
{
    const float Wide = 560, Narrow = 270;

    public static IEnumerable<ThemePicture> All()
    {
        var below = Tint.Hex("8a2f35");
        (string Name, string Icon, float Width, float Height, SKColor Color, IconColors Colors)[] kinds =
        [
            ("ticket_quest", "quest", Wide, 216, Palette.Gold, new(Tint.Hex("b23b40"), Tint.Hex("6d4238"), Tint.Hex("fbe8c4"))),
            ("ticket_summon", "summon", Wide, 164, Tint.Hex("6a4a7c"), new(Tint.Hex("fbf0d8"), Palette.LightGold)),
            ("ticket_royal", "crown", Wide, 164, Tint.Hex("984144"), new(Palette.LightGold, Palette.Gold, below)),
            ("ticket_forest", "tree", Narrow, 164, Tint.Hex("4f7a68"), new(Tint.Hex("cfe0b8"), Tint.Hex("93b58c"), Tint.Hex("35564c"))),
            ("ticket_shop", "shop", Narrow, 164, Palette.Wheat, new(Tint.Hex("8a4446"), Tint.Hex("6b3639"), Tint.Hex("fbe8c4"))),
        ];
        foreach (var (name, icon, width, height, color, colors) in kinds)
        {
            yield return ThemePicture.Fixed(name, width, height, 1.3f, paper => Ticket(paper, width, height, color, icon, colors, 0));
            yield return ThemePicture.Fixed(name + "_hover", width, height, 1.3f, paper =>
                Ticket(paper, width, height, color.Lighter(.16f), icon, colors, 0));
            yield return ThemePicture.Fixed(name + "_down", width, height, 1.3f, paper =>
                Ticket(paper, width, height, color.Darker(.14f), icon, colors, 6));
        }
        yield return ThemePicture.Fixed("ticket_royal_off", Wide, 164, 1.3f, paper =>
            Ticket(paper, Wide, 164, Tint.Hex("6b5f66"), "crown", new(Tint.Hex("a99da3"), Tint.Hex("857980"), Tint.Hex("5a4f56")), 0));
        yield return ThemePicture.Fixed("poster", 480, 270, .7f, paper => Poster(paper, 480, 270));
        yield return ThemePicture.Fixed("poster_wide", 480, 180, .7f, paper => Poster(paper, 480, 180));
    }

    /// <summary>Draws a ticket with its icon. <paramref name="down"/>: how far it is pressed.</summary>
    public static void Ticket(Paper paper, float width, float height, SKColor color, string icon, IconColors colors, float down)
    {
        const float depth = 8;
        float face = height - depth, stub = width < Wide ? 104 : 146;
        using var shape = Notched(width, face, stub);
        using (var below = shape.Placed(0, depth)) paper.Cut(below, new Sheet(color.Darker(.48f)) { Height = 1.3f });
        paper.Canvas.Translate(0, down);
        paper.Cut(shape, new Sheet(color) { Height = 0, Edge = color.Lighter(.42f) }, () =>
        {
            foreach (var (x, y, r) in new[] { (66f, .52f, face * .46f), (150f, .24f, 25f), (23f, .17f, 20f) })
            {
                using var spark = Shapes.Spark(width - x, y * face, r);
                paper.Flat(spark, color.Lighter(.6f).Fade(.17f));
            }
            for (var y = 22f; y < face - 14; y += 12.8f)
            {
                using var dot = Shapes.Disc(stub, y, 2.4f);
                paper.Flat(dot, color.Darker(.6f).Fade(.75f));
            }
        });
        var size = height > 200 ? 118 : width < Wide ? 78 : 104;
        Icons.Draw(paper, icon, stub / 2 + 3 - size / 2, (face - size) / 2, size, colors, .7f);
    }

    /// <summary>Draws a poster for when nothing is announced: the moon over the hills.</summary>
    static void Poster(Paper paper, float width, float height)
    {
        using var ticket = Shapes.Ticket(0, 0, width, height, 16);
        paper.Cut(ticket, new Sheet(Tint.Hex("4a3652")) { Height = .7f }, () =>
        {
            for (var i = 0; i < 3; i++)
            {
                using var ring = Shapes.Disc(width / 2, height * .55f, height * (.8f - i * .18f));
                paper.Cut(ring, new Sheet(Tint.Hex(i == 2 ? "f0d9ae" : "4a3652").Lighter(i * .09f)) { Height = .7f });
            }
            using var hill = Shapes.Disc(width / 2, height + width * .9f - height * .22f, width * .9f);
            paper.Cut(hill, new Sheet(Tint.Hex("33243a")) { Height = .7f });
            using var spark = Shapes.Spark(width / 2, height * .55f, height * .16f);
            paper.Cut(spark, new Sheet(Palette.Gold) { Height = .3f });
        });
        using var line = Shapes.Ticket(9, 9, width - 18, height - 18, 14);
        paper.Line(line, Palette.LightGold.Fade(.6f), 2);
    }

    static SKPath Notched(float width, float height, float stub)
    {
        using var ticket = Shapes.Ticket(0, 0, width, height, 16);
        using var top = Shapes.Disc(stub, 0, 11);
        using var foot = Shapes.Disc(stub, height, 11);
        using var open = ticket.Without(top);
        return open.Without(foot);
    }
}
