using MirelQuorin.Artist.Stages;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>
/// The area round the stage if the window has another aspect ratio: the wings at the sides, the swags
/// above, the front below. They are dark, so that they don't distract.
/// </summary>
static class Surroundings
{
    const int Tile = 256;

    static readonly SkiaSharp.SKColor cloth = Hex("5c2a36");

    public static IEnumerable<ThemePicture> All()
    {
        // For the left side. The right one is mirrored.
        yield return new("wing_side", Tile + 92, PaintedStage.Height, paper =>
        {
            Theatre.Drape(paper, new(0, 0, Tile, PaintedStage.Height), 3, cloth, 46, 7);
            Theatre.Drape(paper, new(Tile, 0, Tile + 70, PaintedStage.Height), 1, cloth.Darker(.2f), 46, 9);
            using (var post = Box(Tile + 48, -20, 80, PaintedStage.Height + 40)) paper.Lay(post, Hex("6d4438"), Hex("43292c"), 3, 2);
            using (var line = Box(Tile + 60, -20, 5, PaintedStage.Height + 40)) paper.Flat(line, Palette.Gold.Fade(.7f));
            using var veil = Box(0, 0, Tile + 92, PaintedStage.Height);
            paper.Flat(veil, Hex("1d1622").Fade(.34f));
        })
        { Border = new(0, 0, 92, 0), GrainSize = Tile };
        yield return new("wing_top", PaintedStage.Width, Tile + 150, paper =>
        {
            using (var back = Box(-20, -20, PaintedStage.Width + 40, Tile + 190)) paper.Fill(back, cloth.Darker(.42f), cloth.Darker(.42f));
            using (var shade = Box(0, Tile + 60, PaintedStage.Width, 120)) paper.Flat(shade, Hex("1d1622").Fade(.4f));
            paper.Canvas.Save();
            paper.Canvas.ClipRect(new(0, Tile, PaintedStage.Width, Tile + 150));
            paper.Canvas.Translate(0, Tile);
            Theatre.Swags(paper, 112);
            paper.Canvas.Restore();
            using (var rod = Box(-20, Tile - 6, PaintedStage.Width + 40, 16, 6)) paper.Lay(rod, Palette.Gold.Darker(.2f), Palette.Gold.Darker(.44f), 1, 1.6f);
            using var veil = Box(0, Tile - 8, PaintedStage.Width, 160);
            paper.Flat(veil, Hex("1d1622").Fade(.26f));
        })
        { Border = new(0, 0, 0, 162), GrainSize = Tile };
        yield return new("wing_foot", PaintedStage.Width, Tile + 120, paper =>
        {
            using (var front = Box(-20, -20, PaintedStage.Width + 40, Tile + 160)) paper.Fill(front, Hex("3a2429"), Hex("3a2429"));
            using (var lip = Box(-20, 0, PaintedStage.Width + 40, 34)) paper.Lay(lip, Hex("7c5046"), Hex("5a3836"), 1.6f, 1.8f);
            for (var i = 0; i < 12; i++)
            {
                using var panel = Ticket(14 + i * 160, 50, 132, 56, 9);
                paper.Lay(panel, Hex("4c2f32"), Hex("42282d"), .5f, 1.4f, .2f);
            }
            using var line = Box(-20, 38, PaintedStage.Width + 40, 3);
            paper.Flat(line, Palette.Gold.Fade(.6f));
        })
        { Border = new(0, 120, 0, 0), GrainSize = Tile };
    }
}
