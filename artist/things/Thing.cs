using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Something that a player can own: its picture in a box of 100 × 100, and the colour of the paper below it.</summary>
/// <param name="Fit">Scale of the picture without its square, for things that extend beyond their box.</param>
sealed record Thing(string Id, string Name, string Ground, Action<Cutter> Draw, int Rarity = 4, float Fit = 1)
{
    /// <summary>Draws the thing on its square, for lists and rewards.</summary>
    public SKBitmap Square(int size) => Bitmaps.Draw(size, size, paper =>
    {
        var (rim, inner) = Rarity switch
        {
            3 => ("b9b3b6", null),
            5 => ("#gold", "f6ecdc"),
            6 => ("b23b40", "#gold_light"),
            _ => ("#gold", (string?)null)
        };
        var k = size * .1f;
        float line = MathF.Max(3, size * .032f), edge = MathF.Max(1, size / 130f);
        using (var outer = Shapes.Ticket(0, 0, size, size, k)) paper.Cut(outer, new Sheet(Tint.Hex(rim)) { Height = 0, EdgeWidth = edge });
        if (inner != null)
        {
            using var band = Shapes.Ticket(line * .7f, line * .7f, size - 1.4f * line, size - 1.4f * line, k);
            paper.Cut(band, new Sheet(Tint.Hex(inner)) { Height = 0, EdgeWidth = 0 });
            line *= 1.5f;
        }
        using var ground = Shapes.Ticket(line, line, size - 2 * line, size - 2 * line, k);
        var color = Tint.Hex(Ground);
        paper.Cut(ground, new Sheet(color) { Height = 0, EdgeWidth = edge, Edge = color.Lighter(.2f) }, () =>
        {
            using var disc = Shapes.Disc(size / 2f, size / 2f, size * .37f);
            paper.Cut(disc, new Sheet(color.Lighter(.09f)) { Height = .4f, EdgeWidth = edge * .8f, Edge = color.Lighter(.22f) });
        });
        Draw(new Cutter(paper, size * .1f, size * .1f, size * .8f));
    }, seed: Seed);

    /// <summary>Draws the thing without its square, for headers and large views.</summary>
    public SKBitmap Bare(int size) => Bitmaps.Draw(size, size, paper => DrawBare(paper, size * .05f, size * .04f, size * .9f), seed: Seed);

    /// <summary>Draws the thing large, in front of three paper discs that become lighter towards the middle.</summary>
    public SKBitmap Large(int size) => Bitmaps.Draw(size, size, paper =>
    {
        var color = Tint.Hex(Ground);
        for (var i = 0; i < 3; i++)
        {
            using var disc = Shapes.Wavy(size / 2f, size / 2f, size * (.455f - .085f * i), size * .008f, 14, i * 9);
            paper.Cut(disc, new Sheet(color.Lighter(.07f + .09f * i)) { Height = 1.1f });
        }
        Draw(new Cutter(paper, size * .15f, size * .14f, size * .7f));
    }, seed: Seed);

    public void DrawBare(Paper paper, float x, float y, float size)
    {
        var room = size * (1 - Fit) / 2;
        Draw(new Cutter(paper, x + room, y + room, size * Fit));
    }

    uint Seed => (uint)Id.Aggregate(7, (sum, c) => sum * 31 + c);
}
