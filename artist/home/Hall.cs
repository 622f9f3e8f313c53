using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>For once one looks from the boards into the house: guests in the circle and in the stalls, who will hold up fans.</summary>
static class Hall
{
    static readonly string[] coats = ["b08a5c", "a98fb0", "c0a070", "bdb0a8", "a5785c", "8f86b0", "c98a52"];

    public static void Draw(Paper paper)
    {
        using (var back = Box(-10, -10, 1940, 1100)) paper.Fill(back, new Sheet(Hex("6b4a62"), Hex("3f2c46")));
        for (var i = 0; i < 8; i++)
        {
            using var box = Disc(40 + i * 264, 300, 180);
            paper.Lay(box, Hex("5c3f58"), Hex("4c344c"), 1, 1.8f, .2f);
        }
        Row(paper, 470, 142, 46, 0, .5f);
        using (var rail = Svg("M-20 512 Q960 540 1940 506 V600 Q960 632 -20 604 Z"))
            paper.Cut(rail, new Sheet(Hex("84444a"), Hex("6b353c")) { Height = 2 }, () =>
            {
                for (var i = 0; i < 22; i++)
                {
                    using var spark = Spark(44 + i * 88, 562 + MathF.Sin(i / 21f * MathF.PI) * 12, i % 2 == 0 ? 16 : 10);
                    paper.Flat(spark, Hex("e9b878"));
                }
            });
        foreach (var y in new[] { 524f, 592 })
        {
            using var line = Svg(FormattableString.Invariant($"M-20 {y} Q960 {y + 26} 1940 {y - 2}"));
            paper.Line(line, Hex("d99f54").Fade(.8f), 3);
        }
        using (var dark = Svg("M-20 606 Q960 634 1940 602 V1100 H-20 Z")) paper.Fill(dark, new Sheet(Hex("39283f"), Hex("241a2b")));
        Row(paper, 976, 162, 62, 3, .42f);
        Row(paper, 1086, 174, 70, 6, .3f);
        Vignette(paper, .42f, 0);
    }

    /// <summary>Guests stay half in the dark: one looks at what they hold.</summary>
    static void Row(Paper paper, float y, float step, float r, int first, float light)
    {
        for (var i = 0; i * step < 1980; i++)
        {
            var x = 30 + i * step;
            var coat = Hex("2a1d30").Mix(Hex(coats[(i + first) % coats.Length]), light);
            using (var body = Oval(x, y + r * 1.9f, r * 1.1f, r * 1.3f)) paper.Lay(body, coat.Darker(.16f), 1, 1.5f);
            foreach (var side in new[] { -1, 1 })
            {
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
                using var eye = Svg(FormattableString.Invariant($"M{x + side * r * .4f - r * .16f} {y - r * .04f} q{r * .16f} {-r * .22f} {r * .32f} 0"));
                paper.Line(eye, ink, r * .07f);
            }
            using var mouth = Svg(FormattableString.Invariant($"M{x - r * .2f} {y + r * .22f} h{r * .4f} q{-r * .03f} {r * .32f} {-r * .2f} {r * .32f} q{-r * .17f} 0 {-r * .2f} {-r * .32f} Z"));
            paper.Flat(mouth, Hex("7a2c34").Fade(.8f));
        }
    }

    /// <summary>Whoever leads wears it, and can't look anybody in the eye.</summary>
    public static void Ruff(Paper paper)
    {
        using var outer = Star(180, 180, 172, 152, 28);
        paper.Lay(outer, Hex("e0ae62"), Hex("b9823e"), 1.4f, 1.8f);
        using var inner = Star(180, 180, 150, 134, 28, 6.4f);
        paper.Lay(inner, Hex("f2d193"), Hex("d9a45a"), .9f, 1.6f);
    }

    /// <summary>A fan with somebody's head, cut out with an ivory edge, in 300 × 380; its disc lies round 150,170.</summary>
    public static void Fan(Paper paper, string style)
    {
        var color = Palette.Attributes[style[6] - '1'].Color;
        using (var handle = Box(141, 260, 18, 116, 5)) paper.Lay(handle, Hex("e0b25e"), Hex("b98440"), .8f, 1.4f);
        using (var rim = Disc(150, 170, 118)) paper.Lay(rim, color, 1.2f, 1.8f);
        using (var disc = Disc(150, 170, 108))
            paper.Cut(disc, new Sheet(Hex("f4ead8").Mix(color, .16f)) { Height = 0, EdgeWidth = 0 }, () =>
            {
                for (var i = -6; i < 14; i++)
                {
                    using var stripe = Polygon(new(i * 30, 300), new(i * 30 + 15, 300), new(i * 30 + 175, 40), new(i * 30 + 160, 40));
                    paper.Flat(stripe, color.Fade(.16f));
                }
            });
        // Hair and hats may stand over the rim, shoulders and what hands hold not.
        using var head = Svg("M0 0 H300 V108 H236 L150 200 L20 214 A150 150 0 0 1 0 170 Z");
        using var inner = Disc(150, 170, 110);
        using var room = head.With(inner);
        paper.Canvas.Save();
        paper.Canvas.ClipPath(room, SKClipOperation.Intersect, true);
        using (var edge = SKImageFilter.CreateDilate(4, 4))
        using (var ivory = SKColorFilter.CreateBlendMode(Hex("fff6e6"), SKBlendMode.SrcIn))
        using (var filter = SKImageFilter.CreateColorFilter(ivory, edge))
        using (var paint = new SKPaint { ImageFilter = filter })
        {
            paper.Canvas.SaveLayer(paint);
            Actors.Face(paper, style, 150, 176, 560, "smile");
            paper.Canvas.Restore();
        }
        Actors.Face(paper, style, 150, 176, 560, "smile");
        paper.Canvas.Restore();
    }
}
