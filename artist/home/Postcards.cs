/*
 * Paints four separate pictures: the rabbit alone, the empty-list scene, his counter, and an
 * opened card with a window and nine boards. The methods keep no state; each paints straight onto
 * the Paper it is given, from back to front, so the order of statements decides what covers what.
 * Only Opened uses the card tone, and it calls Dashes for two striped edges.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>迷兎 behind his counter, and a postcard that opens into a small stage with nine boards.</summary>
static class Postcards
{
    static readonly SKColor card = Hex("e3d9cb");

    public static void Postman(Paper paper) => paper.At(-60, 4, () => Animals.Rabbit(paper), 0, .44f);

    /// <summary>Draws him for empty lists: in front of the wall, with his soles at 400, 748.</summary>
    public static void NoPost(Paper paper)
    {
        // Beam and shadow go down before the rabbit so that he stands over them; the two loose
        // leaves come last.
        paper.Beam(420, -40, 60, 400, 736, 330, 52, Lighting.Lamp, .24f);
        paper.FloorShadow(400, 742, 330, .7f);
        paper.At(42, 26, () => Animals.Rabbit(paper, true), 0, .76f);
        foreach (var (x, y, turn) in new[] { (116f, 736f, -8f), (676, 752, 11) })
            paper.At(x, y, () =>
            {
                using var leaf = Polygon(new(-44, -10), new(36, -16), new(50, 8), new(-34, 14));
                paper.Lay(leaf, Hex("f0e6d8"), Hex("d8c8b8"), .8f, 1.4f);
            }, turn);
    }

    /// <summary>Draws his counter: an awning, the ledge over which he looks, and a plain wall for the letters.</summary>
    public static void Counter(Paper paper)
    {
        Rooms.Wall(paper, Hex("3d2d40"), 1010);
        const float wide = 110;
        for (var x = -50f; x < PaintedStage.Width; x += wide)
        {
            // x takes whole values (-50, 60, 170, ...), so the division yields the flap's index
            // without rounding: 170 gives 220 / 110 = 2, which is even and therefore red.
            var red = (int)((x + 50) / wide) % 2 == 0;
            using var flap = Svg($"M{x} 90 H{x + wide} V134 Q{x + wide} 172 {x + wide / 2} 172 Q{x} 172 {x} 134 Z");
            paper.Lay(flap, Hex(red ? "6d2f3c" : "83747c"), Hex(red ? "56242f" : "6b5e68"), .9f, 1.5f);
        }
        using (var ledge = Box(-20, 214, 1960, 18)) paper.Lay(ledge, Hex("a56c3c"), Hex("8a5a34"), 1.8f, 1.8f);
        Scenery.Vignette(paper, .4f, 0);
    }

    /// <summary>
    /// The shift stays on the canvas after the return, so whatever is drawn next is moved as well.
    /// </summary>
    public static void Opened(Paper paper)
    {
        // The position of the drawing's corner on the screen.
        paper.Canvas.Translate(-20, -140);
        // This panel's lower edge, y 604 from x 148 to 1772, is also the front panel's upper edge.
        // That shared line is the fold, so change both polygons together.
        using (var back = Polygon(new(171, 149), new(1755, 149), new(1772, 604), new(148, 604)))
            paper.Cut(back, new Sheet(card, card.Darker(.05f)) { Height = 2 }, () => Dashes(paper, new(171, 149), new(1755, 149)));
        using (var window = Polygon(new(206, 182), new(1718, 182), new(1734, 604), new(188, 604)))
            paper.Cut(window, new Sheet(Hex("5c4060")) { Height = 0, Edge = Palette.Gold, EdgeWidth = 3 }, () =>
            {
                var whole = new SKRect(120, 100, 1800, 700);
                Theatre.Sky(paper, whole, 1180, 420, 118, Hex("b0707a"), Hex("4a3450"), .4f);
                using (var hill = Scenery.Hill(whole, 582, 8, 2)) paper.Lay(hill, Hex("3f2c46"), 1, 1.6f);
                foreach (var (x, h) in new[] { (690f, 100f), (742, 76), (1600, 110), (1644, 84) }) Theatre.Cypress(paper, x, 606, h, Hex("3a2842"));
            });
        using (var front = Polygon(new(148, 604), new(1772, 604), new(1879, 1052), new(41, 1052)))
            paper.Cut(front, new Sheet(card.Lighter(.05f), card.Darker(.04f)) { Height = 2.4f }, () => Dashes(paper, new(41, 1041), new(1879, 1041)));
        for (var lane = 0; lane < 3; lane++)
            for (var column = 0; column < 3; column++)
            {
                // A board leans 38 to the right over its height of 120. Rows are 130 apart, so
                // each starts 41 further right and the slanted gaps between columns run on in
                // line.
                float x = 636 + column * 341 + lane * 41, y = 638 + lane * 130;
                using var board = Polygon(new(x, y), new(x + 322, y), new(x + 360, y + 120), new(x + 38, y + 120));
                var color = Hex((lane + column) % 2 == 0 ? "6b4646" : "5c3c40");
                paper.Lay(board, color.Lighter(.03f), color.Darker(.05f), .5f, 1.5f, .2f);
            }
    }

    static void Dashes(Paper paper, SKPoint from, SKPoint to)
    {
        // Only X of the end point counts, so the row is level. A length of 1584 gives 27 dashes,
        // the last starting at 1560 and reaching a little past the end.
        for (var i = 0; i * 60 < to.X - from.X; i++)
        {
            var x = from.X + i * 60;
            using var dash = Polygon(new(x + 14, from.Y), new(x + 46, from.Y), new(x + 32, from.Y + 12), new(x, from.Y + 12));
            paper.Flat(dash, Hex(i % 2 == 0 ? "b5525a" : "6a86b4"));
        }
    }
}
