/*
 * Lists the layers of the travel picture from the sky to the lit town, and separately saves the
 * wagon that belongs to it. The hills use shades of Land that get darker towards the front, while
 * the town's walls use the lighter Lit. SaveWagon does not depend on the layers and can be called
 * without a stage.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Stages.Theatre;

namespace MirelQuorin.Artist.Stages;

/// <summary>The road to the next stage, which the game shows during the download.</summary>
sealed class Journey : PaintedStage
{
    static readonly SKColor Land = Hex("575072"), Lit = Hex("66597a");

    public override IEnumerable<StageLayer> CreateLayers()
    {
        yield return new("sky", 0, paper => Sky(paper, Whole, 560, 430, 290, Hex("6f6488"), Hex("1c1a2b")));
        yield return new("clouds", .06f, paper =>
        {
            Cloud(paper, 196, 300, 230, Hex("54496e"));
            Cloud(paper, 1010, 196, 250, Hex("4f4568"));
            Cloud(paper, 1660, 150, 220, Hex("3a3350"));
        });
        yield return new("hills", .14f, paper =>
        {
            using var far = Hill(Whole, 700, 26, 1.6f);
            paper.Lay(far, Land.Lighter(.05f), Land.Darker(.2f), 1.2f, 1.8f);
        });
        // Each spark is a layer of its own, named after its x, which must therefore differ between
        // sparks.
        foreach (var (x, y, r, time) in new[] { (1180f, 250f, 13f, 5.2f), (1800, 330, 15, 4.4f),
            (70, 420, 12, 6.1f), (930, 130, 10, 5.6f) })
            yield return new($"spark_{x}", .3f, paper => HangingSpark(paper, x, y, r), new(x, -10, 2, time));
        yield return new("wood", .3f, paper =>
        {
            // The trees stand with their feet at 820 to 830 and come before the middle hill, which
            // then lies over them.
            foreach (var (x, y, height) in new[] { (90f, 822f, 210f), (176, 830, 160), (1010, 820, 150),
                (1086, 826, 196), (1170, 824, 130) })
                Cypress(paper, x, y, height, Land.Darker(.42f));
            using var middle = Hill(Whole, 792, 22, 3.4f);
            paper.Lay(middle, Land.Darker(.22f), Land.Darker(.4f), 1.4f, 1.8f);
        });
        yield return new("town", .6f, paper =>
        {
            // The lit town where the troupe will play.
            paper.Glow(1690, 800, 330, Hex("ffc46a"), .24f);
            // The glow is already down, so the buildings stand in front of it, and the near hill
            // follows to cover their feet at 880 to 884.
            House(paper, 1528, 884, 1.5f, Lit);
            Tower(paper, 1604, 880, 1.5f, Lit);
            House(paper, 1676, 882, 1.7f, Lit);
            Tower(paper, 1764, 880, 1.9f, Lit);
            House(paper, 1846, 884, 1.6f, Lit);
            using var near = Hill(Whole, 876, 14, 5.2f);
            paper.Lay(near, Land.Darker(.5f), Land.Darker(.66f), 1.6f, 2);
        });
        yield return new("vignette", 0, paper => Vignette(paper, .35f, 0), Scale: .25f);
    }

    /// <summary>Saves the wagon and one of its wheels, which rotate separately.</summary>
    public static void SaveWagon(string file)
    {
        // Opened first and therefore closed last, after both bitmaps have been released.
        using var archive = new DrawnArchive(file);
        using var wagon = Bitmaps.Draw(420, 420, paper => Wagon.Draw(paper, 210, 290, 250, false));
        archive.Add("wagon", wagon);
        // The wheel gets a small picture of its own, so it can turn without the wagon being
        // redrawn.
        using var wheel = Bitmaps.Draw(72, 72, paper => Wagon.Wheel(paper, 36, 35, 31));
        archive.Add("wagon_wheel", wheel);
    }
}
