/*
 * Describes buttons, tabs, story choices and switches as pictures that the game can stretch. All
 * combines sizes and colours and passes them to States, which yields four pictures for each pair;
 * Tabs and Choices do the same for their own shapes. A button is two sheets of paper, and its
 * states differ in colour and in how much of the lower sheet shows. Flat and Pill are also the
 * building blocks for Cards and Controls.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Buttons, tabs and switches in all their states.</summary>
static class Buttons
{
    readonly record struct Kind(string Name, SKColor Face, SKColor Line);

    static readonly Kind[] kinds =
    [
        new("gold", Palette.Gold, Tint.Hex("fbe3b8")),
        new("wine", Palette.Wine, Tint.Hex("c48f7f")),
        new("tool", Palette.Tool, Tint.Hex("8d7672")),
    ];

    /// <summary>
    /// States takes the disabled look of each button from off, whatever its kind; on is the kind of
    /// a button that is switched on.
    /// </summary>
    static readonly Kind off = new("off", Tint.Hex("6b5f66"), Tint.Hex("857980")), on = new("on", Palette.Gold, Tint.Hex("fbe3b8"));

    // Size of the corners, and height of the visible part of the lower sheet.
    static readonly (string Ending, float Corner, float Depth)[] sizes = [("", 14, 6), ("_large", 14, 8), ("_small", 10, 5)];

    public static IEnumerable<ThemePicture> All()
    {
        // Three sizes, three kinds and four states give 36 names, such as button_gold_large_hover.
        // The state comes last, because States appends it.
        foreach (var (ending, corner, depth) in sizes)
            foreach (var kind in kinds)
                foreach (var picture in States("button_" + kind.Name + ending, corner, depth, kind)) yield return picture;
        foreach (var picture in States("button_on", 14, 6, on)) yield return picture;

        foreach (var picture in Tabs()) yield return picture;
        foreach (var picture in Choices()) yield return picture;
        // The first number is the end that must not stretch: 38 is half of 76, so the round ends
        // keep their shape.
        yield return ThemePicture.Strip("switch", 38, 76, .4f, (paper, width) =>
            Pill(paper, 0, 0, width, 76, new Sheet(Tint.Hex("2c2029")) { Height = .4f, Edge = Palette.Wheat.Fade(.24f) }));
        yield return ThemePicture.Strip("switch_on", 34, 68, .5f, (paper, width) =>
            Pill(paper, 0, 0, width, 68, new Sheet(Palette.Gold) { Height = .5f, Edge = Palette.Gold.Lighter(.42f) }));
    }

    static IEnumerable<ThemePicture> States(string name, float corner, float depth, Kind kind)
    {
        // Here down is how far the upper sheet has sunk, and foot how much of the lower one shows
        // beneath it. The lower sheet ends at the bottom of the picture, so pressing never changes
        // the outer size.
        ThemePicture Button(string state, SKColor face, SKColor line, float thick, float down, float foot, SKColor? lower = null) =>
            ThemePicture.Sliced(name + state, corner + 14, 1.1f, (paper, width, height) =>
            {
                using (var below = Shapes.Ticket(0, down + foot, width, height - down - foot, corner))
                    paper.Cut(below, Flat((lower ?? kind.Face).Darker(.48f), 1.1f, corner + 14, .2f));
                // The upper sheet has to end foot above the bottom. With a depth of 6: at rest it
                // is height - 6 tall; pressed, it starts at 5 and ends at height - 1; disabled,
                // foot is 2, so 4 are added and it ends at height - 2.
                using var sheet = Shapes.Ticket(0, down, width, height - depth + (foot < depth && down == 0 ? depth - foot : 0), corner);
                paper.Cut(sheet, Flat(face, 0, corner + 14, .42f));
                // Measured from the bounds of the upper sheet, so the line stays 8 inside it in
                // each state.
                using var inner = Shapes.Ticket(8, down + 8, width - 16, sheet.Bounds.Height - 16, corner);
                paper.Line(inner, line, thick);
            });

        yield return Button("", kind.Face, kind.Line.Fade(.62f), 1.6f, 0, depth);
        yield return Button("_hover", kind.Face.Lighter(.16f), kind.Line, 2.4f, 0, depth);
        yield return Button("_down", kind.Face.Darker(.14f), kind.Line.Fade(.62f), 1.6f, depth - 1, 1);
        // Passes the grey as lower too, or the sheet beneath would keep the colour of the kind.
        yield return Button("_off", off.Face, off.Line.Fade(.62f), 1.6f, 0, 2, off.Face);
    }

    /// <summary>Returns a sheet of one colour, to which the game adds the gradient.</summary>
    public static Sheet Flat(SKColor color, float height, float run, float edge = .34f, float grain = .55f)
    {
        // Body and edge both derive from the given colour, so the edge still stands out. Callers
        // keep run within the border of the sliced picture, so that the fade stays out of the
        // stretched middle.
        var body = color.Lighter(.035f);
        return new(body, body) { Height = height, Edge = color.Lighter(edge), EdgeFade = run, Grain = grain };
    }

    public static void Pill(Paper paper, float x, float y, float width, float height, in Sheet sheet)
    {
        using var shape = Shapes.Box(x, y, width, height, height / 2);
        paper.Cut(shape, sheet);
    }

    static IEnumerable<ThemePicture> Tabs()
    {
        ThemePicture Tab(string name, SKColor color, float edge) => ThemePicture.Sliced(name, new Sides(28, 28, 28, 14), .8f, (paper, width, height) =>
        {
            // The ticket is 40 taller than the picture and the clip cuts it at height, so the tab
            // has corners at the top only and ends straight below. The clip must be set before the
            // cut.
            using var shape = Shapes.Ticket(0, 0, width, height + 40, 14);
            paper.Canvas.ClipRect(new SKRect(-40, -40, width + 40, height));
            paper.Cut(shape, Flat(color, .8f, 28, edge));
        }, 128, 64);

        yield return Tab("tab", Tint.Hex("4a3a42"), .25f);
        yield return Tab("tab_on", Palette.Gold, .42f);
        yield return Tab("tab_down", Tint.Hex("3d2f37"), .25f);
        yield return ThemePicture.Strip("tab_bar", 8, 8, .4f, (paper, width) =>
        {
            using var bar = Shapes.Box(0, 0, width, 8);
            paper.Cut(bar, new Sheet(Palette.Gold) { Height = .4f, Edge = Palette.Gold.Lighter(.42f), EdgeWidth = 1.4f });
        });
    }

    /// <summary>Cream tickets for the choices in a story, shown between the figures.</summary>
    static IEnumerable<ThemePicture> Choices()
    {
        // The same two sheets with a fixed depth of 8. A pressed choice sinks by 5, so 3 of the
        // wine sheet still show.
        ThemePicture Choice(string state, SKColor face, SKColor line, float thick, float down) =>
            ThemePicture.Sliced("choice" + state, 34, 1.3f, (paper, width, height) =>
            {
                using (var below = Shapes.Ticket(0, 8, width, height - 8, 14))
                    paper.Cut(below, Flat(Palette.Wine.Darker(.1f), 1.3f, 34, .2f));
                using (var sheet = Shapes.Ticket(0, down, width, height - 8, 14)) paper.Cut(sheet, Flat(face, 0, 34, .7f));
                using var inner = Shapes.Ticket(9, down + 9, width - 18, height - 26, 14);
                paper.Line(inner, line, thick);
            });

        yield return Choice("", Tint.Hex("efe6dc"), Palette.Gold.Fade(.7f), 2, 0);
        yield return Choice("_hover", Tint.Hex("fbeccb"), Palette.Gold, 3, 0);
        yield return Choice("_down", Tint.Hex("e6d2ac"), Palette.Gold, 3, 5);
    }
}
