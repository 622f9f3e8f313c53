/*
 * Yields a series of named pictures, each made of a name, measurements and a drawing callback. All
 * is an iterator, so an entry comes into being only when the caller steps to it. Small pictures
 * are drawn by lambdas inside All, larger ones by Tape, Cloth, Button and Pattern. Stitches is
 * shared by several of them, while TagSheet and Hanging give the hanging tags one outline, size
 * and margin. The only state is a pair of colours; paths and paints are created and disposed
 * within each drawing.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The costume maker's tools: tape measure, buttons, needle, pattern paper, and the tags of the prop room.</summary>
static class SewingTable
{
    static readonly SKColor brass = Hex("e0b054"), ink = Hex("4a2f20");

    public static IEnumerable<ThemePicture> All()
    {
        yield return ThemePicture.Fixed("tape_measure", 474, 50, .4f, Tape);
        yield return ThemePicture.Fixed("tape_clip", 24, 62, .9f, paper =>
        {
            using var clip = Box(0, 0, 24, 62, 5);
            paper.Lay(clip, Hex("d8d2cc"), Hex("97908f"), .9f, 1.6f);
            using var seam = Box(10, 8, 4, 46, 2);
            paper.Flat(seam, Hex("6a6266").Fade(.6f));
        });
        // The loop variables are new in each round, so every callback keeps its own colour even if
        // it runs after the loop has moved on.
        foreach (var (name, color) in new[] { ("red", Hex("8a2f3a")), ("blue", Hex("35507f")), ("green", Hex("3f6a50")) })
            yield return ThemePicture.Fixed("cloth_" + name, 1248, 250, 1, paper => Cloth(paper, color));
        yield return ThemePicture.Fixed("coat_button_open", 136, 136, 0, paper =>
        {
            // Centre and radius are the same as for the outer disc in Button, so the stitched
            // place and a finished button cover exactly the same circle when one picture replaces
            // the other.
            using var place = Disc(68, 68, 62);
            paper.Flat(place, Hex("2c1018").Fade(.34f));
            Stitches(paper, place, Hex("f0c8b8").Fade(.8f));
        });
        yield return ThemePicture.Fixed("coat_button_ivory", 136, 136, 1.2f, paper => Button(paper, Hex("efe6d6"), Hex("3f8f9c")));
        yield return ThemePicture.Fixed("coat_button_gold", 136, 136, 1.2f, paper => Button(paper, Hex("dca552"), Hex("8c3f2c")));
        yield return ThemePicture.Fixed("needle", 230, 120, .6f, paper =>
        {
            using var thread = Svg("M0 66 C40 10 70 120 116 78 S150 60 146 66");
            paper.Line(thread, Hex("7fd6de"), 3.4f);
            using var needle = Svg("M138 74 L224 6 L228 10 L150 84 Q138 88 138 74 Z");
            using var eye = Svg("M144 74 L160 61 L163 64 L148 77 Z");
            // The eye is cut out of the needle's outline instead of being painted on it, so
            // whatever lies behind shows through the hole. The thread has to be drawn earlier for
            // the needle to pass over it.
            using var open = needle.Without(eye);
            paper.Lay(open, Hex("e6e2ea"), Hex("b0aab8"), .6f, 1.2f);
        });
        yield return ThemePicture.Fixed("pattern_paper", 1700, 924, 2.6f, Pattern);
        yield return ThemePicture.Sliced("panel_light", 28, .5f, (paper, width, height) =>
        {
            // The ticket takes its size from the callback's arguments, so the shape follows
            // whatever width and height it is asked for, with its corners staying at 12.
            using var shape = Ticket(0, 0, width, height, 12);
            paper.Cut(shape, new Sheet(Hex("f9ecca"), Hex("f9ecca")) { Height = .5f, EdgeFade = 20 });
        });
        yield return Tag("prop_tag", Hex("3f5a84"), false);
        yield return Tag("prop_tag_on", Hex("4a70a8"), true);
        yield return Hanging("prop_tag_empty", paper =>
        {
            // Uses the outline of the real tags, so an empty place matches the tag that can hang
            // there.
            using var place = TagSheet();
            paper.Flat(place, Hex("17101b").Fade(.4f));
            Stitches(paper, place, Hex("d8c6b8").Fade(.5f));
        });
    }

    static void Tape(Paper paper)
    {
        using var tape = Box(0, 0, 474, 50, 2);
        paper.Cut(tape, new Sheet(brass.Lighter(.06f), brass.Darker(.1f)) { Height = .4f }, () =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = ink, StrokeWidth = 2 };
            // The tape is 474 long and has 50 steps of 9.48. Marks run from 1 to 49, leaving both
            // ends bare, and each fifth one is 19 long instead of 11.
            for (var i = 1; i < 50; i++)
                paper.Canvas.DrawLine(i * 9.48f, 0, i * 9.48f, i % 5 == 0 ? 19 : 11, paint);
            // A label stands at every fifth mark, as 5 * 9.48 = 47.4. For i = 3 it writes "30" at
            // 142.2, so one small step counts as 2. A new tape length means changing both factors
            // together.
            for (var i = 1; i < 10; i++) Letters.Write(paper.Canvas, $"{i * 10}", i * 47.4f, 42, 22, ink, "Bold", .5f);
        });
    }

    static void Cloth(Paper paper, SKColor color)
    {
        using var cloth = Box(0, 0, 1248, 250, 3);
        paper.Cut(cloth, new Sheet(color.Lighter(.05f), color.Darker(.14f)) { Grain = .7f }, () =>
        {
            // The two hems lie flush with the upper and lower edge, 0 to 24 and 226 to 250. They
            // run from -4 to 1256, so their own ends fall outside the 1248 wide cloth.
            foreach (var (y, high) in new[] { (0f, 24f), (226, 24) })
            {
                using var hem = Box(-4, y, 1260, high);
                paper.Fill(hem, color.Darker(.2f), color.Darker(.28f));
            }
            // Each seam runs 12 inside its hem: 24 + 12 = 36 and 226 - 12 = 214. Moving a hem
            // means moving its seam too.
            foreach (var y in new[] { 36f, 214 })
            {
                using var seam = Svg($"M-4 {y} L1260 {y}");
                Stitches(paper, seam, Hex("f0c8b8").Fade(.75f));
            }
        });
    }

    /// <summary>
    /// Strokes a path with dashes; the path stays the caller's to dispose. The stroke is centred on
    /// the path, so half of its width lies on either side.
    /// </summary>
    static void Stitches(Paper paper, SKPath path, SKColor color)
    {
        // Round caps add half the stroke width at both ends of a dash. With a width of 3, the 14
        // and 9 given here look like dashes of 17 with gaps of 6.
        using var dashes = SKPathEffect.CreateDash([14, 9], 0);
        using var paint = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, StrokeCap = SKStrokeCap.Round, PathEffect = dashes, Color = color,
        };
        paper.Canvas.DrawPath(path, paint);
    }

    static void Button(Paper paper, SKColor color, SKColor thread)
    {
        using var disc = Disc(68, 68, 62);
        paper.Lay(disc, color.Lighter(.08f), color.Darker(.12f), 1.2f, 2);
        using var inner = Disc(68, 68, 46);
        // The darker and lighter shades come in the opposite order to the outer disc, which makes
        // the middle look hollow against the rim.
        paper.Lay(inner, color.Darker(.1f), color.Lighter(.02f), 0, 2.4f);
        // The holes sit 14 from the centre in both directions. Their far edge is about 26.8 from
        // the middle, well inside the inner disc's 46.
        foreach (var (x, y) in new[] { (54f, 54f), (82, 54), (54, 82), (82, 82) })
        {
            using var hole = Disc(x, y, 7);
            paper.Flat(hole, Hex("2a1c20").Fade(.75f));
        }
        // Joins the centres of opposite holes and is drawn last, so the thread runs over the
        // holes.
        using var cross = Svg("M54 54 L82 82 M82 54 L54 82");
        paper.Line(cross, thread, 6);
    }

    static void Pattern(Paper paper)
    {
        using var sheet = Ticket(0, 0, 1700, 924, 26);
        paper.Cut(sheet, new Sheet(Hex("efe4d2"), Hex("e2d4c0")) { Height = 2.6f }, () =>
        {
            using var grid = new SKPaint { IsAntialias = true, Color = Hex("b09a88").Fade(.16f), StrokeWidth = 1.4f };
            // Starts one step in and stops before the edge, so no line falls on the border: the
            // last ones are at x = 1680 and y = 920.
            for (var x = 40f; x < 1700; x += 40) paper.Canvas.DrawLine(x, 0, x, 924, grid);
            for (var y = 40f; y < 924; y += 40) paper.Canvas.DrawLine(0, y, 1700, y, grid);
            // These lines begin and end about 10 outside the sheet, so they seem to run off its
            // edges instead of stopping on the paper.
            foreach (var cut in new[] { "M1180 -10 C1240 130 1420 190 1710 210", "M-10 560 C90 620 110 780 60 934", "M500 934 C520 860 560 850 590 934" })
            {
                using var path = Svg(cut);
                Stitches(paper, path, Hex("b0604a").Fade(.4f));
            }
        });
    }

    /// <summary>A picture with a hook that reaches over the rail above.</summary>
    static ThemePicture Hanging(string name, Action<Paper> draw) => new(name, 446, 730, draw) { Margin = new(24, 76, 24, 30) };

    /// <summary>
    /// Builds a new path on each call, which the caller must dispose. The two upper corners are cut
    /// by 40 in both directions, and the sheet starts at y = 24, leaving room above it for the
    /// hook.
    /// </summary>
    static SKPath TagSheet() => Polygon(new(40, 24), new(406, 24), new(446, 64), new(446, 730), new(0, 730), new(0, 64));

    static ThemePicture Tag(string name, SKColor color, bool chosen) => Hanging(name, paper =>
    {
        // The hook goes first and starts at y = 50, below the sheet's upper edge at 24, so the
        // sheet then hides its lower end. It rises above 0 and therefore needs the upper margin
        // that Hanging sets.
        using var hook = Svg("M223 50 L223 -20 C223 -62 260 -66 262 -34");
        paper.Line(hook, Palette.Gold, 6);
        using var tag = TagSheet();
        // The blurred copy must come before the sheet, which covers its middle and leaves just a
        // glow around the outline.
        if (chosen)
            using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 11))
            using (var light = new SKPaint { IsAntialias = true, Color = Hex("ffd27a").Fade(.75f), MaskFilter = blur })
                paper.Canvas.DrawPath(tag, light);
        paper.Cut(tag, new Sheet(Hex("3d2f38"), Hex("30242d")) { Height = 1.4f }, () =>
        {
            using var head = Box(0, 0, 446, 260);
            paper.Fill(head, color, color.Darker(.14f));
            paper.Canvas.Save();
            // The larger disc reaches from y = 0 to 300, past the head's end at 260, and is cut
            // off there. Restoring right after the discs keeps this clip away from the line at the
            // foot.
            paper.Canvas.ClipPath(head);
            foreach (var r in new[] { 150f, 104 })
            {
                using var disc = Disc(223, 150, r);
                paper.Lay(disc, color.Lighter(r > 120 ? .07f : .15f), .5f, 1.3f);
            }
            paper.Canvas.Restore();
            using var foot = Box(-4, 257, 454, 3);
            paper.Flat(foot, Palette.LightGold.Fade(.7f));
        });
        // Growing by a negative amount pulls the outline inward, so the rim runs 5 inside the
        // edge.
        using var rim = tag.Grown(-5);
        paper.Line(rim, Palette.LightGold.Fade(chosen ? 1 : .45f), chosen ? 4 : 1.6f);
        using var eye = Disc(223, 46, 9);
        paper.Flat(eye, Hex("17101b"));
    });
}
