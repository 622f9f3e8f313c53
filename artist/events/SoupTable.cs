/*
 * Paints a scene in two halves, salt to the left and miso to the right of one vertical line, which
 * the wall, window, chalk and pot share as a constant. Back tints the halves of the wall and adds
 * window, lights and flags before the chalk line, which runs across the window.
 * EventScene.Foreground calls Front and then paints the counter, whose upper edge at 793 covers
 * the foot of the pot, which reaches down to 640 + 172 = 812.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>スープ戦争: a chalk line divides the wagon, the table and the pot.</summary>
sealed class SoupTable() : EventScene("スープ戦争", "マズハ、塩", "a5603a")
{
    const float Border = 640;
    static readonly SKColor salt = Hex("5c7c92"), miso = Hex("9a5f3c");

    public override string LaterWords => "ソシテ、味噌";

    public override IEnumerable<Performer> Performers => [new("0D000020", "0D", 262, 1030, .95f, true), new("03000030", "03", 1022, 1030, .95f)];

    public override void Back(Paper paper)
    {
        Rooms.Wall(paper, Hex("6d4450"), 850, 122);
        foreach (var (side, from, to) in new[] { (salt, -20f, Border), (miso, Border, 1276f) })
        {
            using var half = Box(from, -20, to - from, 862);
            paper.Flat(half, side.Fade(.62f));
        }
        Window(paper);
        // Three sheets take .12, .56 and 1 of the light colour. Light divides by sheets - 1, so at
        // least two are needed.
        Light(paper, 250, 520, 330, salt.Lighter(.5f), salt.Darker(.1f), 3);
        Light(paper, 1030, 520, 330, miso.Lighter(.48f), miso.Darker(.1f), 3);
        Flag(paper, 250, "塩", salt);
        Flag(paper, 1030, "味噌", miso);
        using (var chalk = Open((Border, 120), (Border + 5, 300), (Border - 6, 520), (Border, 800))) paper.Line(chalk, Hex("f6efe4").Fade(.85f), 9);
        paper.Mirrored(() => Theatre.Curtain(paper, 560, 500, 570, 660, 8, true, .26f));
    }

    static void Window(Paper paper)
    {
        using (var frame = Disc(Border, 336, 176)) paper.Lay(frame, Wood.Lighter(.06f), Wood.Darker(.2f), 1.8f, 2);
        using (var sky = Disc(Border, 336, 150))
            paper.Cut(sky, new Sheet(Hex("51486e"), Hex("8a6480")) { Height = 0 }, () =>
            {
                paper.Glow(Border, 320, 230, Hex("ffdca8"), .5f);
                Scenery.Moon(paper, Border, 320, 80);
                Theatre.Cypress(paper, Border - 100, 500, 120, Hex("3f2d48"));
                Theatre.Cypress(paper, Border + 96, 500, 92, Hex("3f2d48"));
            });
    }

    /// <summary>
    /// The cord sags to 128 in the middle but is drawn first, so the flag, which begins at 118,
    /// hides that part.
    /// </summary>
    static void Flag(Paper paper, float x, string word, SKColor color)
    {
        using (var cord = Open((x - 130, 100), (x, 128), (x + 130, 100))) paper.Line(cord, Gold, 4);
        using var flag = Closed($"^{x - 92},118 ^{x + 92},118 ^{x + 92},236 ^{x},206 ^{x - 92},236");
        paper.Lay(flag, color.Darker(.2f), color.Darker(.4f), 1.4f, 1.8f);
        Letters.Write(paper.Canvas, word, x, 192, 62, Hex("fff4dc"), "Black", .5f, 4);
    }

    /// <summary>Draws the pot on the border, half of which belongs to each side.</summary>
    public override void Front(Paper paper)
    {
        const float x = Border, y = 640;
        foreach (var (dx, high) in new[] { (-66f, 150f), (0, 200), (66, 140) })
        {
            // Two curves swing to opposite sides and rise by half of high each: with 200 the steam
            // starts at 600, passes 500 and ends at 400.
            using var steam = Svg($"M{x + dx} {y - 40} q-34 {-high * .25f} 0 {-high * .5f} q34 {-high * .25f} 0 {-high * .5f}");
            paper.Line(steam, Hex("fff4e4").Fade(.34f), 15);
        }
        // One outline serves both sides because side changes the sign of the horizontal distances.
        // The inner ends, 178 and 176 from the middle, lie behind the pot, which is drawn
        // afterwards to hide them.
        foreach (var side in new[] { -1, 1 })
        {
            using var handle = Tube($"{x + side * 178},{y + 48},22 {x + side * 222},{y + 40},22 {x + side * 222},{y + 84},22 {x + side * 176},{y + 92},22", true);
            paper.Lay(handle, Hex("3b3444"), 1, 1.6f);
        }
        using (var pot = Svg($"M{x - 190} {y} L{x + 190} {y} Q{x + 186} {y + 168} {x + 128} {y + 172} L{x - 128} {y + 172} Q{x - 186} {y + 168} {x - 190} {y} Z"))
            paper.Cut(pot, new Sheet(salt, salt.Darker(.28f)) { Height = 2, EdgeWidth = 2 }, () =>
            {
                // The whole pot is filled with the salt colour and its right half painted over.
                // The box of 220 is wider than the pot's 190 and relies on Cut to keep the
                // callback's drawing within the shape.
                using var half = Box(x, y - 20, 220, 220);
                paper.Fill(half, miso, miso.Darker(.28f));
                using var line = Open((x, y), (x - 4, y + 90), (x + 3, y + 180));
                paper.Line(line, Hex("f6efe4").Fade(.85f), 8);
                Letters.Write(paper.Canvas, "塩", x - 92, y + 122, 84, Hex("fff4dc").Fade(.92f), "Black", .5f);
                Letters.Write(paper.Canvas, "味噌", x + 94, y + 116, 64, Hex("fff4dc").Fade(.92f), "Black", .5f);
            });
        // Covers the pot's straight upper edge. The smaller oval of soup on top leaves 198 - 176 =
        // 22 of it visible at the sides.
        using (var rim = Oval(x, y, 198, 38)) paper.Lay(rim, Hex("575064"), Hex("3b3444"), 1.2f, 1.8f);
        using var soup = Oval(x, y + 2, 176, 27);
        paper.Cut(soup, new Sheet(Hex("f0dfb0"), Hex("e4c98c")) { Height = 0, EdgeWidth = 1 }, () =>
        {
            using var half = Box(x, y - 40, 200, 80);
            paper.Fill(half, Hex("c98a4a"), Hex("b0713a"));
            // Two pieces float in each half; dx counts from the border, so its sign tells the
            // side.
            foreach (var (dx, dy, color) in new[] { (-110f, -4f, "e8884a"), (-52, 10, "8fb86a"), (58, 9, "f2e8d4"), (116, -3, "e8884a") })
            {
                using var piece = Oval(x + dx, y + dy, 17, 7);
                paper.Lay(piece, Hex(color), .4f, 1);
            }
        });
    }
}
