/*
 * Paints the dim auditorium, and separately the ruff and the fans that are saved as pictures of
 * their own. Draw goes from back to front, and Row fills the circle and then two rows of the
 * stalls, larger and darker as they come nearer. Fan takes its colour and mood from a table that
 * must keep the order of Cast.DefaultStyles, and draws the head twice to get the ivory edge.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The auditorium as seen from the stage: guests in the circle and in the stalls, who hold up fans.</summary>
static class Hall
{
    /// <summary>
    /// Row starts at a different place in this list for each of its three calls (0, 3 and 6), so
    /// guests behind one another don't share a column of equal coats.
    /// </summary>
    static readonly string[] coats = ["b08a5c", "a98fb0", "c0a070", "bdb0a8", "a5785c", "8f86b0", "c98a52"];

    public static void Draw(Paper paper)
    {
        using (var back = Box(-10, -10, 1940, 1100)) paper.Fill(back, new Sheet(Hex("6b4a62"), Hex("3f2c46")));
        for (var i = 0; i < 8; i++)
        {
            using var box = Disc(40 + i * 264, 300, 180);
            paper.Lay(box, Hex("5c3f58"), Hex("4c344c"), 1, 1.8f, .2f);
        }
        // The bodies of this row reach down to about 470 + 46 * 3.2 = 617. The rail and the dark
        // area, drawn afterwards, hide them below the chest.
        Row(paper, 470, 142, 46, 0, .5f);
        using (var rail = Svg("M-20 512 Q960 540 1940 506 V600 Q960 632 -20 604 Z"))
            paper.Cut(rail, new Sheet(Hex("84444a"), Hex("6b353c")) { Height = 2 }, () =>
            {
                for (var i = 0; i < 22; i++)
                {
                    // The sine is 0 at both ends and 1 in the middle, so the sparks sink by up to
                    // 12 and follow the sagging rail.
                    using var spark = Spark(44 + i * 88, 562 + MathF.Sin(i / 21f * MathF.PI) * 12, i % 2 == 0 ? 16 : 10);
                    paper.Flat(spark, Hex("e9b878"));
                }
            });
        foreach (var y in new[] { 524f, 592 })
        {
            using var line = Svg($"M-20 {y} Q960 {y + 26} 1940 {y - 2}");
            paper.Line(line, Palette.Gold.Fade(.8f), 3);
        }
        using (var dark = Svg("M-20 606 Q960 634 1940 602 V1100 H-20 Z")) paper.Fill(dark, new Sheet(Hex("39283f"), Hex("241a2b")));
        Row(paper, 976, 162, 62, 3, .42f);
        Row(paper, 1086, 174, 70, 6, .3f);
        Vignette(paper, .42f, 0);
    }

    /// <summary>Draws a row of guests, half in the dark so that their fans stand out.</summary>
    static void Row(Paper paper, float y, float step, float r, int first, float light)
    {
        // Fills the width whatever the step: 142 gives 14 guests, the last at x 1876.
        for (var i = 0; i * step < 1980; i++)
        {
            var x = 30 + i * step;
            var coat = Hex("2a1d30").Mix(Hex(coats[(i + first) % coats.Length]), light);
            using (var body = Oval(x, y + r * 1.9f, r * 1.1f, r * 1.3f)) paper.Lay(body, coat.Darker(.16f), 1, 1.5f);
            foreach (var side in new[] { -1, 1 })
            {
                // Ears come in three kinds, pointed, round and long, against seven coats, so a
                // pairing returns only after 21 guests, more than a row holds.
                using var ear = ((i + first) % 3) switch
                {
                    0 => Polygon(new(x + side * r * .9f, y - r * 1.35f), new(x + side * r * .98f, y - r * .2f), new(x + side * r * .2f, y - r * .85f)),
                    1 => Disc(x + side * r * .72f, y - r * .74f, r * .36f),
                    _ => Oval(x + side * r * .42f, y - r * 1.5f, r * .22f, r * .8f),
                };
                paper.Lay(ear, coat.Lighter(.03f), .7f, 1.4f);
            }
            using (var head = Disc(x, y, r)) paper.Lay(head, coat.Lighter(.05f), 1.1f, 1.6f);
            var ink = Hex("2a1a26").Fade(.75f);
            foreach (var side in new[] { -1, 1 })
            {
                // A single arc that rises from and returns to the same height, so the guests look
                // on with eyes closed in a smile.
                using var eye = Svg($"M{x + side * r * .4f - r * .16f} {y - r * .04f} q{r * .16f} {-r * .22f} {r * .32f} 0");
                paper.Line(eye, ink, r * .07f);
            }
            using var mouth = Svg($"M{x - r * .2f} {y + r * .22f} h{r * .4f} q{-r * .03f} {r * .32f} {-r * .2f} {r * .32f} q{-r * .17f} 0 {-r * .2f} {-r * .32f} Z");
            paper.Flat(mouth, Hex("7a2c34").Fade(.8f));
        }
    }

    /// <summary>Draws the pleated ruff that marks the leader of the vote.</summary>
    public static void Ruff(Paper paper)
    {
        using var outer = Star(180, 180, 172, 152, 28);
        paper.Lay(outer, Hex("e0ae62"), Hex("b9823e"), 1.4f, 1.8f);
        // A turn of 6.4 is about half of 360 / 28 = 12.9, which sets the inner points between the
        // outer ones.
        using var inner = Star(180, 180, 150, 134, 28, 6.4f);
        paper.Lay(inner, Hex("f2d193"), Hex("d9a45a"), .9f, 1.6f);
    }

    public const int FanWidth = 360, FanHeight = 440;

    /// <summary>The colour of the rim of each character's fan and name, and the mood on the fan, in the order of the thirteen.</summary>
    static readonly (string Color, string Mood)[] fans =
    [
        ("b23b40", "smile"), ("2c7f86", "closed"), ("4f9459", "smile"), ("b5353f", "smile"), ("cf962a", "laugh"), ("3f5fb4", "smile"), ("74893a", "smile"),
        ("2f9a88", "smile"), ("6a7592", "smile"), ("3a7dc0", "laugh"), ("bd6a36", "smile"), ("7850b0", "smile"), ("466c9e", "smile"),
    ];

    /// <summary>Draws a fan with a character's head, cut out with an ivory edge. Its disc is centred on 180,210. The leader has closed eyes.</summary>
    public static void Fan(Paper paper, string style, string name, bool leads)
    {
        const float x = 180, y = 210;
        // A style that isn't in DefaultStyles gives the index -1, and the access then throws.
        // HomeWork passes only styles from that list.
        var (hex, mood) = fans[Array.IndexOf(Cast.DefaultStyles, style)];
        var color = Hex(hex);
        using (var handle = Box(x - 9, y + 90, 18, 136, 5)) paper.Lay(handle, Hex("e0b25e"), Hex("b98440"), .8f, 1.4f);
        using (var rim = Disc(x, y, 118)) paper.Lay(rim, color.Lighter(.05f), color.Darker(.08f), 1.2f, 1.8f);
        using (var disc = Disc(x, y, 105))
            paper.Cut(disc, new Sheet(Hex("f4ead8").Mix(color, .16f)) { Height = 0, EdgeWidth = 0 }, () =>
            {
                // Stripes lean 175 to the right on their way up, so they must start far to the
                // left, at i = -6, to fill the upper left of the disc.
                for (var i = -6; i < 14; i++)
                {
                    using var stripe = Polygon(new(i * 30 + 30, 340), new(i * 30 + 45, 340), new(i * 30 + 205, 80), new(i * 30 + 190, 80));
                    paper.Flat(stripe, color.Fade(.16f));
                }
            });
        // Hair and hats may extend over the rim, but the shoulders are cut off in a curve.
        using var above = Box(0, 0, FanWidth, y + 6);
        using var below = Oval(x, y + 6, 176, 84);
        using var inner = Disc(x, y, 108);
        using var hair = above.Union(below);
        // A point needs to lie in only one of the three shapes: the box above, the curve of the
        // shoulders or the disc.
        using var room = hair.Union(inner);
        void Head()
        {
            paper.Canvas.Save();
            paper.Canvas.ClipPath(room, SKClipOperation.Intersect, true);
            Actors.Face(paper, style, x, y + 6, 560, leads ? "closed" : mood, arms: false);
            paper.Canvas.Restore();
        }
        // The dilation is the input of the colour filter, so the head first grows by 4 and then
        // turns ivory while it keeps its alpha. Restore applies this to the whole layer, and the
        // plain head drawn afterwards leaves just the edge visible.
        using (var edge = SKImageFilter.CreateDilate(4, 4))
        using (var ivory = SKColorFilter.CreateBlendMode(Hex("fff6e6"), SKBlendMode.SrcIn))
        using (var filter = SKImageFilter.CreateColorFilter(ivory, edge))
        using (var paint = new SKPaint { ImageFilter = filter })
        {
            paper.Canvas.SaveLayer(paint);
            Head();
            paper.Canvas.Restore();
        }
        Head();
        paper.At(x, y + 108, () =>
        {
            using var letters = Letters.Outline(name, 40, "Black");
            paper.Canvas.Translate(-Letters.Width(name, 40, "Black") / 2, 0);
            // Half of this line of 15 lies inside the letters and is covered by the fill that
            // follows, so about 7.5 remains around them. The fill must come second.
            paper.Line(letters, color.Darker(.16f), 15, false);
            paper.Flat(letters, Hex("fffaf0"));
        }, -2);
    }
}
