using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The four entrances of the home screen: tickets with a stub to tear off.</summary>
static class Tickets
{
    const float Stub = 146;

    public static IEnumerable<ThemePicture> All()
    {
        var below = Tint.Hex("8a2f35");
        (string Name, string Icon, float Height, SKColor Color, IconPapers Papers)[] kinds =
        [
            ("ticket_quest", "quest", 216, Palette.Gold, new(Tint.Hex("b23b40"), Tint.Hex("6d4238"), Tint.Hex("fbe8c4"))),
            ("ticket_summon", "summon", 164, Tint.Hex("6a4a7c"), new(Tint.Hex("fbf0d8"), Palette.LightGold)),
            ("ticket_royal", "crown", 164, Tint.Hex("984144"), new(Palette.LightGold, Palette.Gold, below)),
            ("ticket_shop", "shop", 164, Palette.Wheat, new(Tint.Hex("8a4446"), Tint.Hex("6b3639"), Tint.Hex("fbe8c4"))),
        ];
        foreach (var (name, icon, height, color, papers) in kinds)
        {
            yield return ThemePicture.Fixed(name, 560, height, 1.3f, paper => Ticket(paper, height, color, icon, papers, 0));
            yield return ThemePicture.Fixed(name + "_hover", 560, height, 1.3f, paper =>
                Ticket(paper, height, color.Lighter(.16f), icon, papers, 0));
            yield return ThemePicture.Fixed(name + "_down", 560, height, 1.3f, paper =>
                Ticket(paper, height, color.Darker(.14f), icon, papers, 6));
        }
    }

    static void Ticket(Paper paper, float height, SKColor color, string icon, IconPapers papers, float down)
    {
        const float depth = 8;
        var face = height - depth;
        using var shape = Notched(560, face, 16);
        using (var below = shape.Placed(0, depth)) paper.Cut(below, new Sheet(color.Darker(.48f)) { Height = 1.3f });
        paper.Canvas.Translate(0, down);
        paper.Cut(shape, new Sheet(color) { Height = 0, Edge = color.Lighter(.42f) }, () =>
        {
            foreach (var (x, y, r) in new[] { (494f, .52f, face * .46f), (410f, .24f, 25f), (537f, .17f, 20f) })
            {
                using var spark = Shapes.Spark(x, y * face, r);
                paper.Flat(spark, color.Lighter(.6f).Fade(.17f));
            }
            for (var y = 22f; y < face - 14; y += 12.8f)
            {
                using var dot = Shapes.Disc(Stub, y, 2.4f);
                paper.Flat(dot, color.Darker(.6f).Fade(.75f));
            }
        });
        var size = height > 200 ? 118 : 104;
        Icons.Draw(paper, icon, Stub / 2 + 3 - size / 2, (face - size) / 2, size, papers, .7f);
    }

    static SKPath Notched(float width, float height, float corner)
    {
        using var ticket = Shapes.Ticket(0, 0, width, height, corner);
        using var top = Shapes.Disc(Stub, 0, 11);
        using var foot = Shapes.Disc(Stub, height, 11);
        using var open = ticket.Without(top);
        return open.Without(foot);
    }
}
