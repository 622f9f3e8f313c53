/*
 * Describes toggles, grooves, gauges, sliders, inputs, drop-downs, round buttons, pills and
 * badges. All is the catalogue: it names each picture and its states, and the helpers below it
 * turn sizes and colours into a ThemePicture or draw on its paper. Strips stretch in width only
 * and sliced pictures in both directions, so whatever must keep its shape has to lie within their
 * borders. Bodies are mostly made with Buttons.Pill and Buttons.Flat, so changes there reach these
 * pictures too.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Controls that turn, slide, take text or fill up.</summary>
static class Controls
{
    static readonly (string Name, SKColor Color)[] fills =
    [
        ("gold", Palette.Gold), ("exp", Palette.LightGold), ("green", Tint.Hex("78b86a")), ("red", Tint.Hex("e0564f")),
        ("grey", Tint.Hex("8d8088")),
    ];

    public static IEnumerable<ThemePicture> All()
    {
        yield return Toggle("toggle_on", true);
        yield return Toggle("toggle_off", false);

        yield return Groove("groove", 16, Palette.Groove);
        yield return Groove("groove_thin", 12, Palette.Groove);
        // Starts from a lying groove and turns it upright: the borders of 8 move to the top and
        // bottom, and size and drawing are replaced. Height and the length given to Upright must
        // stay equal, here 144.
        yield return Groove("scroll_track", 12, Palette.Groove) with
        {
            Border = new(0, 8, 0, 8),
            Height = 144,
            Width = 12,
            Draw = paper => Upright(paper, 144, Palette.Groove, .14f)
        };
        yield return Groove("scroll_thumb", 12, Palette.Gold) with
        {
            Border = new(0, 8, 0, 8),
            Height = 144,
            Width = 12,
            Draw = paper => Upright(paper, 144, Palette.Gold, .42f)
        };
        // The inner groove is inset by 3 and therefore 12 high, the height of the fills without
        // the ending _thick.
        yield return ThemePicture.Strip("gauge", 11, 18, .4f, (paper, width) =>
        {
            Buttons.Pill(paper, 0, 0, width, 18, new Sheet(Tint.Hex("4c3b42")) { Height = .4f, Grain = .3f, EdgeWidth = 1 });
            Buttons.Pill(paper, 3, 3, width - 6, 12, new Sheet(Palette.Groove) { Height = 0, EdgeWidth = 0 });
        }, 64);
        // Each colour comes in two heights, 12 and 16, the same as those of groove_thin and
        // groove.
        foreach (var (name, color) in fills)
        {
            yield return Fill("fill_" + name, 12, color);
            yield return Fill("fill_" + name + "_thick", 16, color);
        }

        yield return ThemePicture.Fixed("slider_knob", 50, 50, 1, paper =>
        {
            using (var disc = Shapes.Disc(25, 25, 25)) paper.Cut(disc, new Sheet(Tint.Hex("f6ecdc")) { Height = 1, Grain = .3f });
            using var spark = Shapes.Spark(25, 25, 12);
            paper.Flat(spark, Tint.Hex("b57a35"));
        });
        // The state with input shows in the rim alone, which is brighter and grows from 3 to 4.5.
        yield return Input("input", Palette.Gold, 3);
        yield return Input("input_on", Tint.Hex("f0bd70"), 4.5f);
        // The right border is 96 because the dividing line stands 86 from the right edge. Both the
        // line and the space after it thus keep their width when the picture stretches.
        yield return ThemePicture.Sliced("dropdown", new Sides(26, 26, 96, 26), 1, (paper, width, height) =>
            DropDown(paper, width, height, Tint.Hex("4a3a42")), 128, 128);
        yield return ThemePicture.Sliced("dropdown_down", new Sides(26, 26, 96, 26), 1, (paper, width, height) =>
            DropDown(paper, width, height, Tint.Hex("3d2f37")), 128, 128);
        yield return ThemePicture.Fixed("round_button", 106, 106, 1.1f, paper => Round(paper, Tint.Hex("3d2e39"), .24f));
        yield return ThemePicture.Fixed("round_button_hover", 106, 106, 1.1f, paper => Round(paper, Tint.Hex("5a4552"), .4f));
        yield return ThemePicture.Fixed("round_button_down", 106, 106, 1.1f, paper => Round(paper, Tint.Hex("2d212b"), .24f));
        yield return ThemePicture.Fixed("round_gold", 106, 106, 1.1f, paper => Round(paper, Palette.Gold, .5f));
        // As with all round pills here, the end is half the height, 32 of 64, so only the straight
        // part stretches.
        yield return ThemePicture.Strip("pill", 32, 64, 0, (paper, width) =>
            Buttons.Pill(paper, 0, 0, width, 64, new Sheet(Tint.Hex("241a28"))
            {
                Height = 0, Edge = Palette.Wheat.Fade(.3f),
                EdgeWidth = 1.6f
            }));
        yield return ThemePicture.Strip("pill_small", 20, 40, 0, (paper, width) =>
            Buttons.Pill(paper, 0, 0, width, 40, new Sheet(Tint.Hex("241a28"))
            {
                Height = 0, Edge = Palette.Wheat.Fade(.24f),
                EdgeWidth = 1.4f
            }), 64);
        yield return ThemePicture.Strip("pill_gold", 20, 40, 0, (paper, width) =>
            Buttons.Pill(paper, 0, 0, width, 40, new Sheet(Palette.Gold) { Height = 0, Edge = Palette.LightGold, EdgeWidth = 1.4f }), 64);
        yield return ThemePicture.Fixed("pill_plus", 54, 54, .6f, paper => Plus(paper, Palette.Gold));
        yield return ThemePicture.Strip("badge", 21, 42, .7f, (paper, width) =>
        {
            Buttons.Pill(paper, 0, 0, width, 42, new Sheet(Palette.Ivory) { Height = .7f, EdgeWidth = 0, Grain = .3f });
            // Inset by 3 on each side, hence 36 of 42, which leaves an ivory rim.
            Buttons.Pill(paper, 3, 3, width - 6, 36, new Sheet(Palette.Red) { Height = 0, EdgeWidth = 1, Grain = .3f });
        }, 16) with
        { GrainSize = 16 };
    }

    static ThemePicture Toggle(string name, bool on) => ThemePicture.Fixed(name, 116, 56, .5f, paper =>
    {
        Buttons.Pill(paper, 0, 0, 116, 56, on ? new Sheet(Palette.Gold) { Height = .5f, Edge = Palette.Gold.Lighter(.42f) }
            : new Sheet(Tint.Hex("1f1622")) { Height = .3f, Edge = Palette.Wheat.Fade(.3f) });
        // The two places mirror each other, as 88 is 116 - 28. A radius of 24 in a height of 56
        // leaves 4 around the knob.
        using var knob = Shapes.Disc(on ? 88 : 28, 28, 24);
        paper.Cut(knob, new Sheet(Tint.Hex(on ? "f6ecdc" : "9a8f96")) { Height = .7f, Grain = .3f });
        // Drawn on the knob, whose centre at x 88 is also that of the icon from 76 to 100. It
        // tells the states apart without colour.
        if (on) Icons.Flat(paper, "check", 76, 15, 24, Palette.DeepGold);
    });

    /// <summary>
    /// The end is 2 longer than the rounding, to keep the curve clear of the stretched part: 10 for
    /// a height of 16, and 8 for 12.
    /// </summary>
    static ThemePicture Groove(string name, float high, SKColor color) => ThemePicture.Strip(name, high / 2 + 2, high, 0, (paper, width) =>
        Buttons.Pill(paper, 0, 0, width, high, new Sheet(color) { Height = 0, Edge = color.Lighter(.14f), EdgeWidth = 1.2f, Grain = .3f }));

    /// <summary>
    /// The width is fixed at 12, and high is the length. Giving the colour twice makes the body
    /// even, so no gradient is stretched along the bar.
    /// </summary>
    static void Upright(Paper paper, float high, SKColor color, float edge) =>
        Buttons.Pill(paper, 0, 0, 12, high, new Sheet(color, color)
        {
            Height = 0, Edge = color.Lighter(edge), EdgeWidth = 1.2f,
            Grain = .3f
        });

    static ThemePicture Fill(string name, float high, SKColor color) => ThemePicture.Strip(name, high / 2, high, 0, (paper, width) =>
        Buttons.Pill(paper, 0, 0, width, high, new Sheet(color) { Height = 0, Edge = color.Lighter(.5f), EdgeWidth = 1.4f, Grain = .3f }), 64);

    static ThemePicture Input(string name, SKColor gold, float thick) => ThemePicture.Sliced(name, 26, .8f, (paper, width, height) =>
    {
        // The gold ticket is covered by the cream one except for a rim as wide as thick.
        using (var outer = Shapes.Ticket(0, 0, width, height, 12)) paper.Cut(outer, Buttons.Flat(gold, .8f, 26, .3f));
        using var inner = Shapes.Ticket(thick, thick, width - 2 * thick, height - 2 * thick, 12);
        paper.Cut(inner, Buttons.Flat(Tint.Hex("efe6da"), 0, 24, .7f));
    });

    static void DropDown(Paper paper, float width, float height, SKColor color)
    {
        using (var shape = Shapes.Ticket(0, 0, width, height, 12)) paper.Cut(shape, Buttons.Flat(color, 1, 26, .28f));
        // Begins and ends 18 from the edges. With borders of 26 above and below, only its middle
        // part is stretched.
        using var line = Shapes.Box(width - 86, 18, 1.6f, height - 36);
        paper.Flat(line, Palette.Wheat.Fade(.35f));
    }

    static void Round(Paper paper, SKColor color, float edge)
    {
        using (var disc = Shapes.Disc(53, 53, 53)) paper.Cut(disc, new Sheet(color) { Height = 1.1f, Edge = color.Lighter(edge) });
        using var line = Shapes.Disc(53, 53, 46);
        // The sum comes to edge itself, so a single value sets both the light on the rim and the
        // strength of this line; the hovered button, with .4, gets more of both than the one at
        // rest.
        paper.Line(line, Palette.Wheat.Fade(.24f + edge - .24f), 1.6f);
    }

    static void Plus(Paper paper, SKColor color)
    {
        using (var disc = Shapes.Disc(27, 27, 27))
            paper.Cut(disc, new Sheet(color) { Height = .6f, Edge = color.Lighter(.42f), Grain = .3f });
        // A square of 28 placed at 13 has its centre at 27, that of the disc.
        Icons.Flat(paper, "plus", 13, 13, 28, Palette.Ink);
    }
}
