/*
 * Lists the layers of the home picture from the sky to the vignette, each with a factor and a
 * lambda that paints it. The shared helpers do the drawing; this class sets positions and colours,
 * and Village groups a few of them so that it can be placed twice.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Stages.Theatre;

namespace MirelQuorin.Artist.Stages;

/// <summary>The stage behind the home screen: moon, hills with a village, boards with a podium, curtains at the sides.</summary>
sealed class Home : PaintedStage
{
    static readonly SKColor Far = Hex("664860"), Middle = Hex("543b51"), Near = Hex("412d42");

    public override IEnumerable<StageLayer> CreateLayers()
    {
        yield return new("sky", 0, paper => Sky(paper, Whole, 640, 468, 300, Hex("7c5a70"), Hex("1d1622")));
        yield return new("hills", .14f, paper =>
        {
            using var far = Hill(Whole, 668, 22, 2.1f);
            paper.Lay(far, Far.Lighter(.04f), Far.Darker(.25f), 1.2f, 1.8f);
        });
        yield return new("village", .26f, paper =>
        {
            // Both villages come before the near hill, so the hill lies over their feet.
            Village(paper, 296, 726);
            Village(paper, 1012, 716);
            using var near = Hill(Whole, 728, 20, 2.5f);
            paper.Lay(near, Near.Lighter(.04f), Near.Darker(.2f), 1.6f, 1.8f);
        });
        // x also forms the layer's name, so two sparks with the same x would share a name.
        foreach (var (x, y, r, time) in new[] { (290f, 268f, 17f, 5.2f), (392, 196, 12, 4.4f), (236, 452, 11, 6.6f), (958, 456, 12, 6.1f),
            (1010, 214, 13, 4.8f), (1216, 628, 16, 5.6f), (1298, 548, 11, 4.9f), (1136, 560, 10, 6.4f) })
            yield return new($"spark_{x}", .5f, paper => HangingSpark(paper, x, y, r), new(x, -10, 2, time));
        yield return new("floor", 1, paper =>
        {
            Boards(paper, 836, Hex("6a4544"));
            Podium(paper, 640, 884, 620, Hex("8a4f4c"));
        });
        yield return new("curtain_left", 1.3f, paper => Curtain(paper, 252, 166, 184, 760, 6, false, .16f));
        // Painted through Mirrored, so these x values are not positions on the unmirrored stage.
        yield return new("curtain_right", 1.3f, paper => paper.Mirrored(() => Curtain(paper, 654, 520, 566, 720, 9, false, .16f)));
        yield return new("vignette", 0, paper => Vignette(paper, .35f, 0), Scale: .25f);
    }

    /// <summary>
    /// x is roughly the middle and y the ground. Parts are painted from left to right, so a later
    /// one lies over its neighbour where they overlap.
    /// </summary>
    static void Village(Paper paper, float x, float y)
    {
        var wall = Hex("6b5068");
        Cypress(paper, x - 94, y + 6, 128, Middle.Darker(.1f));
        House(paper, x - 38, y + 2, 1.14f, wall);
        Tower(paper, x + 12, y + 2, 1.06f, wall);
        House(paper, x + 62, y + 4, 1.04f, wall);
        Cypress(paper, x + 112, y + 8, 122, Near.Darker(.05f));
    }
}
