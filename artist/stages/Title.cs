/*
 * Paints the title screen as a stack of named layers, yielded from the sky at the back to the
 * swags and the vignette in front. CreateLayers hands out delegates that paint one layer each, so
 * the order of the yields is the order of depth. Scenery and theatre parts come from the shared
 * helpers, while Troupe, Meadow and Flower paint what only this stage needs. Positions on the hill
 * are written out by hand in several layers, so the hill, the figures and the light must be moved
 * together.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Stages.Theatre;

namespace MirelQuorin.Artist.Stages;

/// <summary>The stage of the title screen. Troupe, lettering and buttons are drawn in front of the layer "hill".</summary>
sealed class Title : PaintedStage
{
    static readonly SKColor Far = Hex("664860"), Near = Hex("33243f");

    public override IEnumerable<StageLayer> CreateLayers()
    {
        yield return new("sky", 0, paper => Sky(paper, Whole, 960, 393, 236, Hex("7c5a70"), Hex("1d1622")));
        yield return new("clouds", .08f, paper =>
        {
            Cloud(paper, 716, 296, 236, Hex("8a6d87"));
            Cloud(paper, 1196, 248, 190, Hex("7f6280"));
        });
        yield return new("hills", .14f, paper =>
        {
            using var far = Hill(Whole, 598, 20, 4.4f);
            paper.Lay(far, Far.Lighter(.02f), Far.Darker(.3f), 1.2f, 1.8f);
        });
        // Only the left half of the village is written out; OnBothSides supplies the other one.
        yield return new("village", .26f, paper => paper.OnBothSides(() =>
        {
            Cypress(paper, 466, 618, 100, Far.Darker(.2f));
            Cypress(paper, 390, 624, 128, Near.Lighter(.03f));
            Cypress(paper, 438, 622, 124, Near.Lighter(.06f));
            House(paper, 520, 612, 1, Far.Darker(.2f));
            Tower(paper, 566, 608, .92f, Far.Darker(.2f));
            House(paper, 612, 606, 1, Far.Darker(.2f));
            Cypress(paper, 664, 606, 96, Far.Darker(.24f));
        }, 966));
        // The layer name is built from x, so each spark needs an x of its own to keep the names
        // distinct.
        foreach (var (x, y, r, time) in new[] { (470f, 352f, 10f, 5.2f), (560, 232, 19, 4.4f), (668, 330, 12, 6.1f),
            (1264, 300, 13, 5.6f), (1376, 214, 20, 4.8f), (1470, 356, 11, 5f) })
            yield return new($"spark_{x}", .3f, paper => HangingSpark(paper, x, y, r), new(x, -10, 2, time));
        yield return new("hill", .5f, paper =>
        {
            var points = new List<SKPoint>();
            // The crest is a parabola, highest at 594 in the middle and 46 lower at a distance of
            // 820, so y is 640 at x = 140 and x = 1780. The feet in Troupe follow this curve: at x
            // = 748 it gives about 597, and the figure stands at 598.
            for (float x = -140; x <= 2060; x += 20) points.Add(new(x, 594 + 46 * MathF.Pow((x - 960) / 820, 2)));
            points.Add(new(2060, 1100)); points.Add(new(-140, 1100));
            using var hill = Polygon(points.ToArray());
            paper.Lay(hill, Hex("36263f"), Hex("261b31"), 1.8f, 2);
        });
        yield return new("troupe", .5f, Troupe);
        yield return new("lettering", .5f, paper => Lettering.Lay(paper, 291, 655, 122));
        yield return new("grass", .8f, paper =>
        {
            Meadow(paper, false);
            Meadow(paper, true);
        });
        yield return new("floor", 1, paper =>
        {
            Boards(paper, 990, Hex("6a4c48"));
            Footlights(paper, 1052);
            Front(paper, 1052);
        });
        yield return new("curtain_left", 1.2f, paper => Curtain(paper, 420, 118, 214, 655, 8, true));
        // Repeats the numbers of the left curtain; change both calls, or the sides no longer
        // match.
        yield return new("curtain_right", 1.2f, paper => paper.Mirrored(() => Curtain(paper, 420, 118, 214, 655, 8, true)));
        yield return new("swags", 1.4f, paper => Swags(paper));
        yield return new("vignette", 0, paper => Vignette(paper, .35f, 0), Scale: .25f);
    }

    /// <summary>Draws five of the troupe on the hill, dark against the moon. One carries a light.</summary>
    static void Troupe(Paper paper)
    {
        foreach (var (id, x, y, direction) in new[]
        {
            ("02000020", 748f, 598f, 1), ("05000030", 854f, 595f, 1), ("01000010", 960f, 594f, 1), ("07000030", 1066f, 595f, -1),
            ("06000020", 1172f, 598f, -1),
        })
        {
            // SrcIn keeps the alpha of what was drawn and replaces its colour, which turns a
            // coloured figure into an even silhouette.
            using var dark = SKColorFilter.CreateBlendMode(Hex("2d1d30"), SKBlendMode.SrcIn);
            using var silhouette = new SKPaint { ColorFilter = dark };
            // The filter works on the finished layer at Restore, so overlapping parts of a figure
            // merge into one shape. Restore also undoes the three transforms below, and the next
            // figure starts from a clean matrix.
            paper.Canvas.SaveLayer(silhouette);
            paper.Canvas.Translate(x, y);
            paper.Canvas.Scale(.2f * direction, .2f);
            // The last transform acts on the drawing first: the doll's floor point moves to the
            // origin, is scaled to a fifth, flipped if direction is -1, and then lands on x, y.
            paper.Canvas.Translate(-Doll.MiddleX, -Doll.Floor);
            Cast.Styles[id]().Draw(new Paper(paper.Canvas) { ShadowOnPaper = true });
            paper.Canvas.Restore();
        }
        // Comes after the loop so that the silhouette filter does not darken it. Its place is
        // fixed, 58 to the left of the figure at 748.
        paper.Glow(690, 505, 46, Hex("ffc46a"), .8f);
        using var flame = Oval(690, 505, 5, 9);
        paper.Flat(flame, Hex("ffdf9c"));
    }

    static void Meadow(Paper paper, bool right)
    {
        paper.Canvas.Save();
        // Mirrors about x = 960, so a blade at 180 appears at 1740. The seeds differ per side and
        // vary the grass, but the flowers are exact mirror images.
        if (right) paper.Canvas.Scale(-1, 1, 960, 0);
        var dice = new Dice(right ? 5u : 4u);
        for (float x = 180; x < 700; x += 5 + dice.Next() * 5)
        {
            // Grass is tall at the edge and low towards the middle. With both rolls at .5, a blade
            // is 111 high at x = 180 and about 27 at x = 700. The rolls are taken in a fixed
            // sequence, so an added roll changes all blades after it.
            float fade = 1 - (x - 180) / 540, h = 14 + 105 * fade * fade * (.5f + dice.Next() * .6f) + dice.Next() * 26;
            float lean = (dice.Next() - .55f) * h * .36f, w = 4 + h * .07f;
            using var blade = Svg($"M{x - w} 996 Q{x - w * .6f + lean * .2f} {994 - h * .6f} {x + lean} {992 - h} " +
                $"Q{x + w * .9f + lean * .2f} {994 - h * .5f} {x + w} 996 Z");
            var color = Hex("4a3750").Mix(Hex("6b516c"), dice.Next());
            paper.Fill(blade, color.Lighter(.08f), color.Darker(.3f));
            paper.Rim(blade, color.Lighter(.25f), 1);
        }
        ReadOnlySpan<(float X, float Y, string Color)> flowers =
            [(212, 858, "d98a84"), (302, 932, "f6ecdc"), (385, 934, "eebb62"), (427, 958, "e59a94"), (541, 956, "f0c878")];
        foreach (var (x, y, color) in flowers)
        {
            paper.Glow(x, y, 44, Hex(color), .3f);
            Flower(paper, x, y, 13, Hex(color));
        }
        paper.Canvas.Restore();
    }

    static void Flower(Paper paper, float x, float y, float r, SKColor color)
    {
        var points = new SKPoint[12];
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12 + .2f);
            // Even points are tips and odd ones notches, which makes six petals from twelve
            // points; for r = 13 the notches lie at 6.76.
            var d = (i & 1) == 0 ? r : r * .52f;
            points[i] = new(x + d * cos, y + d * sin);
        }
        using var star = Polygon(points);
        paper.Lay(star, color, .5f, 1.2f);
        using var heart = Oval(x, y, r * .26f, r * .26f);
        paper.Lay(heart, Hex("8a4f2c"), .2f, 0);
    }
}
