/*
 * Yields stretchable surfaces, built mostly by Panel, which cuts a ticket shape and may add an
 * inner line. Frame cuts a ring with an open middle, and Bubble joins a body and a tail. Each
 * drawing delegate gets the size to fill and must keep corners and other fixed details inside the
 * borders handed to Sliced, because the part between them is what gets stretched or tiled.
 * Variants of one surface differ in colour, height and edge, and share corner and inset so that
 * one can replace another in place.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Panels, dialogs, plates, rows and ribbons.</summary>
static class Panels
{
    public static IEnumerable<ThemePicture> All()
    {
        yield return Panel("panel", Palette.Panel, 18, 2, Palette.Wheat.Fade(.2f), 9, 256, edge: .24f);
        yield return Panel("panel_plain", Palette.Panel, 16, 1.6f, null, 0, 128, edge: .24f);
        yield return Panel("panel_deep", Tint.Hex("281d27"), 14, 0, null, 0, 128, edge: .16f);
        yield return Panel("panel_cream", Palette.Cream, 22, 2.4f, Palette.Gold.Fade(.6f), 10, 256, edge: .7f);
        yield return Panel("panel_wine", Palette.Wine, 14, 1.6f, Palette.Gold.Fade(.6f), 8, 128, edge: .3f);
        yield return Panel("dialog", Palette.Cream, 26, 3.2f, Palette.Gold.Fade(.75f), 11, 256, edge: .7f);
        yield return Panel("title_plate", Tint.Hex("7a4645"), 14, 1.6f, Palette.LightGold.Fade(.75f), 8, 128, edge: .3f);
        yield return Panel("name_plate", Tint.Hex("7a4645"), 14, 1.3f, Palette.LightGold.Fade(.7f), 8, 128, edge: .3f);
        yield return Panel("story_window", Tint.Hex("2f222d"), 22, 2.2f, Palette.Gold.Fade(.65f), 10, 256, edge: .24f, opacity: .96f);
        yield return Panel("list", Palette.Panel, 12, 1.6f, null, 0, 128, edge: .3f);

        // The slips of drawn lots, and the one that offers a draw.
        yield return ThemePicture.Sliced("slip", 44, 2.4f, (paper, width, height) =>
        {
            using var shape = Shapes.Ticket(0, 0, width, height, 12);
            paper.Cut(shape, Buttons.Flat(Tint.Hex("f3ebdd"), 2.4f, 26, .7f));
            // The thick line covers 10.8 to 15.2 from the edge and the thin one 21.2 to 22.8. The
            // corner of the inner line ends at 22 + 14 = 36, within the border of 44.
            foreach (var (inset, thick) in new[] { (13f, 4.4f), (22, 1.6f) })
            {
                using var line = Shapes.Ticket(inset, inset, width - 2 * inset, height - 2 * inset, 14);
                paper.Line(line, Tint.Hex("b2353c"), thick);
            }
        }, 256);

        // The states of a row share corner and tile, so that swapping them moves nothing; the
        // pressed and disabled ones lie lower, at .6 and .5 instead of .8.
        yield return Panel("row", Palette.Row, 12, .8f, null, 0, 256, edge: .26f);
        yield return Panel("row_fresh", Palette.Cream, 12, .8f, null, 0, 256, edge: .7f);
        yield return Panel("row_down", Tint.Hex("392b33"), 12, .6f, null, 0, 256, edge: .22f);
        yield return Panel("row_off", Tint.Hex("352a32"), 12, .5f, null, 0, 256, edge: .14f);
        yield return Panel("row_icon", Tint.Hex("2c2028"), 9, 0, null, 0, 64, edge: .2f);

        // The part that is torn off a used ticket.
        yield return Panel("stub", Tint.Hex("98323a"), 14, 1, Tint.Hex("f0b0a8").Fade(.6f), 9, 64, edge: .3f);
        yield return Panel("stub_down", Tint.Hex("7e2a32"), 14, .5f, Tint.Hex("f0b0a8").Fade(.5f), 9, 64, edge: .24f);
        yield return Panel("stub_wine", Palette.Wine, 14, .8f, Tint.Hex("c48f7f").Fade(.6f), 9, 64, edge: .34f);
        yield return Panel("stub_wine_down", Palette.Wine.Darker(.14f), 14, .5f, Tint.Hex("c48f7f").Fade(.5f), 9, 64, edge: .24f);

        // A run of 5 instead of 14 keeps the borders at 7 + 5 = 12, so that ribbons can be much
        // lower than panels.
        yield return Panel("ribbon", Palette.Ribbon, 7, .7f, null, 0, 64, edge: .34f, run: 5);
        yield return Panel("ribbon_red", Palette.Red, 7, .7f, null, 0, 64, edge: .34f, run: 5);
        yield return Panel("ribbon_wine", Palette.Wine, 7, .7f, null, 0, 64, edge: .34f, run: 5);
        yield return Panel("ribbon_gold", Palette.Gold, 7, .7f, null, 0, 64, edge: .42f, run: 5);
        yield return Panel("ribbon_night", Tint.Hex("2c2029"), 7, .7f, null, 0, 64, edge: .24f, run: 5);

        yield return Frame("window", Palette.Gold, 3, 16, Palette.Panel);
        yield return Frame("window_small", Palette.Gold, 3, 10, Palette.Panel);
        yield return Frame("border_gold", Palette.LightGold, 5, 16, null);
        yield return Bubble();
        // Corner 16 and border 30 equal those of window and border_gold, so the shape fits them;
        // keep them in step.
        yield return ThemePicture.Sliced("mask", 30, 0, (paper, width, height) =>
        {
            using var shape = Shapes.Ticket(0, 0, width, height, 16);
            paper.Flat(shape, SKColors.White);
        }, 16) with
        { Shaded = false };
    }

    /// <summary>
    /// Builds a ticket-shaped panel. The border must hold the corner plus its run, and also the
    /// corner of the inner line plus 4, whichever is larger: for panel that is 18 + 14 = 32 against
    /// 31, for dialog 11 + 26 + 4 = 41 against 40. Without a line the inset is 0 and the first sum
    /// decides.
    /// </summary>
    static ThemePicture Panel(string name, SKColor color, float corner, float height, SKColor? line, float inset, int tile, float edge,
        float opacity = 1, float run = 14) =>
        ThemePicture.Sliced(name, MathF.Max(corner + run, inset + corner + 4), height, (paper, width, high) =>
        {
            using var shape = Shapes.Ticket(0, 0, width, high, corner);
            var sheet = Buttons.Flat(color, height, corner + run, edge);
            // Below full opacity both surface colours are made from the top one. The inner line is
            // not touched and carries its own opacity.
            paper.Cut(shape, opacity < 1 ? sheet with { Top = sheet.Top.Fade(opacity), Bottom = sheet.Top.Fade(opacity) } : sheet);
            // Without a line colour the cut sheet is the whole panel.
            if (line is not { } gold) return;
            using var inner = Shapes.Ticket(inset, inset, width - 2 * inset, high - 2 * inset, corner);
            paper.Line(inner, gold, 1.8f);
        }, tile);

    /// <summary>A line round a picture. The corners are covered in the colour of the panel below, so that any picture looks cut to shape.</summary>
    static ThemePicture Frame(string name, SKColor color, float thick, float corner, SKColor? cover) =>
        ThemePicture.Sliced(name, corner + 14, cover == null ? .8f : 0, (paper, width, height) =>
        {
            using var shape = Shapes.Ticket(0, 0, width, height, corner);
            if (cover is { } below)
            {
                // Box minus ticket leaves just the four corner pieces. They are opaque and must
                // match the surface around the picture, so pass the colour of the panel on which
                // the frame will lie.
                using var all = Shapes.Box(0, 0, width, height);
                using var corners = all.Without(shape);
                paper.Flat(corners, below.Lighter(.035f));
            }
            // The same corner is used again, moved inwards by the thickness. Taking this shape out
            // of the outer one leaves a ring, and the picture shows through its middle.
            using var inner = Shapes.Ticket(thick, thick, width - 2 * thick, height - 2 * thick, corner);
            using var line = shape.Without(inner);
            // The height follows the same rule as the one given to Sliced above: .8 without a
            // cover, 0 with one. Change both together.
            paper.Cut(line, new Sheet(color) { Height = cover == null ? .8f : 0, EdgeWidth = 1, EdgeFade = corner + 14, Grain = .3f });
        }, 64) with
        { Shaded = false };

    /// <summary>A speech bubble on the home stage. It points to the lower left.</summary>
    static ThemePicture Bubble() => ThemePicture.Sliced("bubble", new Sides(90, 26, 30, 62), 1.6f, (paper, width, height) =>
    {
        // The body starts at x 62 to leave room for the tail. Its left corners end at 62 + 22 =
        // 84, within the left border of 90.
        using var body = Shapes.Box(62, 0, width - 62, height, 22);
        using var path = new SKPathBuilder();
        // The tail is measured from the foot and stays left of 78 and below height - 56, so it
        // lies wholly in the lower left corner of 90 by 62 and is not stretched with the bubble.
        // Its two ends lie inside the body.
        path.MoveTo(70, height - 56);
        path.QuadTo(48, height - 24, 0, height - 11);
        path.QuadTo(44, height - 6, 78, height - 14);
        path.Close();
        using var tail = path.Detach();
        // Joined before cutting, so that a single edge runs round both and no seam shows at the
        // root of the tail.
        using var shape = body.Union(tail);
        paper.Cut(shape, Buttons.Flat(Tint.Hex("f1e9de"), 1.6f, 26, .7f));
    }, 128, 16) with
    { GrainSize = 128 };
}
