/*
 * Describes the pictures for letters and parcels as a lazy sequence of names, sizes and drawing
 * delegates. All hands out each picture; the private methods either build a whole ThemePicture, as
 * Tag and Fold do for their variants, or are passed as the drawing delegate, as Postcard, Stamp,
 * Postmark and Date are. Those for stretched pictures take the size as arguments and must work out
 * their shapes from it. The order of drawing calls matters throughout, since later shapes lie on
 * earlier ones.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The mail of 迷兎: luggage tags, postcards with stamp and postmark, leaflets with accordion folds.</summary>
static class Mail
{
    static readonly SKColor red = Tint.Hex("b5525a"), blue = Tint.Hex("6a86b4"), stampInk = Tint.Hex("9c4a52");

    public static IEnumerable<ThemePicture> All()
    {
        yield return ThemePicture.Fixed("footing", 150, 30, 0, paper =>
        {
            using var pad = Shapes.Oval(75, 15, 72, 13);
            paper.Flat(pad, Palette.Cream.Fade(.75f));
            paper.Line(pad, Tint.Hex("9a8b7c").Fade(.8f), 1.6f);
        });
        yield return Tag("tag", Palette.Cream, Tint.Hex("b23b40"));
        yield return Tag("tag_off", Tint.Hex("5a4c54"), Tint.Hex("74656c"));
        // The middle sizes are whole repeats of the rim: 440 is four pairs of dashes of 2 x 55,
        // and 80 is one pair of 2 x 40.
        yield return ThemePicture.Sliced("postcard", new Sides(60), 1.2f, Postcard, 440, 80) with { Shaded = false, GrainSize = 440 };
        yield return ThemePicture.Fixed("stamp", 150, 156, .7f, Stamp);
        yield return ThemePicture.Fixed("postmark", 260, 110, 0, Postmark);
        yield return ThemePicture.Sliced("postmark_date", 12, 0, Date, 24) with { Shaded = false };
        // Each colour gets both halves of the zigzag; Fold adds _turned to the name in the second
        // pass, so the names stay distinct.
        foreach (var turned in new[] { false, true })
        {
            yield return Fold("fold_wine", Tint.Hex("7d4646"), 98, turned);
            yield return Fold("fold_gold", Palette.Gold, 98, turned);
            yield return Fold("fold_cream", Palette.Cream, 80, turned);
        }
        yield return ThemePicture.Fixed("seal_done", 104, 104, .8f, paper =>
        {
            using (var disc = Shapes.Wavy(52, 52, 50, 3, 20)) paper.Cut(disc, new Sheet(Tint.Hex("b23b40")) { Height = .8f });
            using (var ring = Shapes.Disc(52, 52, 40)) paper.Line(ring, Tint.Hex("f3c9b4"), 2.4f);
            // Text coordinates are relative to the centre of the seal. Align .5 centres the word
            // on it, and the base line lies 12 below, since letters of size 34 stand above their
            // base line.
            paper.At(52, 52, () => Letters.Write(paper.Canvas, "達成", 0, 12, 34, Tint.Hex("fff4dc"), "ExtraBold", .5f), -9);
        });
    }

    static ThemePicture Tag(string name, SKColor color, SKColor eye) => ThemePicture.Fixed(name, 676, 146, .9f, paper =>
    {
        using (var tag = Shapes.Polygon(new(0, 40), new(38, 0), new(676, 0), new(676, 146), new(38, 146), new(0, 106)))
            paper.Cut(tag, new Sheet(color) { Height = .9f });
        using (var ring = Shapes.Disc(32, 73, 17)) paper.Cut(ring, new Sheet(eye) { Height = .4f, EdgeWidth = 1.2f });
        // The hole is painted in a dark colour and not cut out, so the tag stays opaque here.
        using (var hole = Shapes.Disc(32, 73, 9)) paper.Flat(hole, Tint.Hex("2a1f29"));
        foreach (var y in new[] { 62f, 80 })
        {
            // Both cords start left of the tag, at x -14, and meet in the centre of the eye. They
            // come last so that they lie over ring and hole.
            using var cord = Shapes.Svg($"M-14 {y} Q20 {y - 6} 32 73");
            paper.Line(cord, Palette.Gold, 3);
        }
    });

    /// <summary>
    /// Draws a postcard that can be tiled. The red and blue dashes of its rim stay whole if the width is 120 plus a multiple of 110, and the height 120 plus
    /// a multiple of 80. The corners are free, since the dashes of two sides would meet there.
    /// </summary>
    static void Postcard(Paper paper, float width, float height)
    {
        using var card = Shapes.Box(0, 0, width, height, 5);
        paper.Cut(card, new Sheet(Tint.Hex("e3d9cb"), Tint.Hex("d8ccbc")) { Height = 1.2f, EdgeFade = 60 }, () =>
        {
            const float wide = 55, high = 40, deep = 10;
            // Dashes start one step before 60, so that 60 itself always begins a pair. At width
            // 560 they stand at 5, 60, 115 and so on up to 500; those at 60 and 500 are both red,
            // so the stretch between them can repeat without a break in the colours.
            for (var x = 60 - wide; x < width - 20; x += wide)
                foreach (var y in new[] { 0, height - deep })
                {
                    using var dash = Shapes.Polygon(new(x + 12, y), new(x + 40, y), new(x + 30, y + deep), new(x + 2, y + deep));
                    // The dash at x 5 is drawn on the upper edge and left out on the lower one.
                    // Its step is -1, and -1 % 2 is -1 in C#, so the test against 0 treats
                    // negative odd steps like positive ones.
                    if (x > 20 || x > 0 && y == 0) paper.Flat(dash, (int)MathF.Round((x - 60) / wide) % 2 == 0 ? red : blue);
                }
            for (var y = 60 - high; y < height - 20; y += high)
                foreach (var x in new[] { 0, width - deep })
                {
                    using var dash = Shapes.Polygon(new(x, y + 10), new(x + deep, y), new(x + deep, y + 22), new(x, y + 32));
                    // Colours are swapped against the upper and lower edges: step 0 is blue here
                    // and red there.
                    paper.Flat(dash, (int)MathF.Round((y - 60) / high) % 2 == 0 ? blue : red);
                }
        });
    }

    static void Stamp(Paper paper)
    {
        using var sheet = Shapes.Box(0, 0, 150, 156);
        using var holes = new SKPathBuilder();
        // Ten steps of 15 and of 15.6 give exactly 150 and 156, so a hole sits on each corner. The
        // centres lie on the edge, which makes each bite 4.4 deep. Corner circles are added twice,
        // which the default winding fill still counts as inside.
        for (var i = 0; i <= 10; i++)
        {
            holes.AddCircle(i * 15, 0, 4.4f);
            holes.AddCircle(i * 15, 156, 4.4f);
            holes.AddCircle(0, i * 15.6f, 4.4f);
            holes.AddCircle(150, i * 15.6f, 4.4f);
        }
        using var cut = holes.Detach();
        using var stamp = sheet.Without(cut);
        paper.Cut(stamp, new Sheet(Tint.Hex("f3eadc")) { Height = .7f, EdgeWidth = 1 });
    }

    static void Postmark(Paper paper)
    {
        for (var i = 0; i < 4; i++)
        {
            // Each t mirrors the curve before it, so crests and troughs alternate. Five pieces of
            // 26 run from x 4 to 134 and end before the ring, which begins near 149.
            using var wave = Shapes.Svg($"M4 {30 + i * 17} q13 -12 26 0 t26 0 t26 0 t26 0 t26 0");
            paper.Line(wave, stampInk.Fade(.5f), 2.6f);
        }
        using (var outer = Shapes.Disc(200, 55, 51)) paper.Line(outer, stampInk.Fade(.85f), 3.4f);
        using (var inner = Shapes.Disc(200, 55, 43)) paper.Line(inner, stampInk.Fade(.6f), 1.8f);
        // Both sparks are 30 from the centre at y 55. With radius 9 they leave the band from 34 to
        // 76 free.
        foreach (var y in new[] { 25f, 85 })
        {
            using var spark = Shapes.Spark(200, y, 9);
            paper.Flat(spark, stampInk.Fade(.8f));
        }
    }

    static void Date(Paper paper, float width, float height)
    {
        // The margin of 2 holds the outer half of the line, which is 1.5 wide.
        using var frame = Shapes.Box(2, 2, width - 4, height - 4, 7);
        paper.Flat(frame, Tint.Hex("e3d9cb"));
        paper.Line(frame, stampInk, 3);
    }

    /// <summary>A strip between two folds, narrower at its foot. The next one is upside down and continues it edge to edge.</summary>
    static ThemePicture Fold(string name, SKColor color, float height, bool turned) =>
        ThemePicture.Strip(name + (turned ? "_turned" : ""), 60, height, .7f, (paper, width) =>
        {
            // Head and foot are the insets of the upper and lower edge and add up to 22. At width
            // 300 a plain strip narrows from 300 to 256, and the turned one below starts at 256
            // and widens to 300, so their edges meet.
            float head = turned ? 22 : 0, foot = 22 - head;
            using var fold = Shapes.Polygon(new(head, 0), new(width - head, 0), new(width - foot, height), new(foot, height));
            var color2 = turned ? color.Darker(.05f) : color;
            paper.Cut(fold, new Sheet(color2.Lighter(.05f), color2.Darker(.1f)) { Height = .7f, EdgeWidth = 1.4f });
        });
}
