/*
 * Paints a full stage picture of 1920 by 1080: a night sky of paper stars round a moon, curtains
 * and podiums, with roles and things in front. Draw starts from the cached result of Empty and
 * adds only what differs between calls. The middle podium belongs to the cached scene and is there
 * even without a star, whereas Side brings a podium along with its role.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The open stage: paper stars rotate round the moon, and possible roles stand in front of it on three podiums.</summary>
static class SummoningStage
{
    /// <summary>Positions of the three podiums. The game adds the animated figure itself.</summary>
    const float Left = 792, Middle = 1150, Right = 1512, MoonY = 432;

    // Cached, since it takes longer to draw than everything in front of it.
    static readonly Lazy<SKImage> empty = new(() =>
    {
        using var picture = Bitmaps.Draw(1920, 1080, Empty);
        return SKImage.FromBitmap(picture);
    });

    /// <summary>
    /// A null star leaves the middle podium free. Of others, the first goes left and the second
    /// right; further entries are ignored.
    /// </summary>
    public static SKBitmap Draw(string? star, string[] others, Thing[] things) => Bitmaps.Draw(1920, 1080, paper =>
    {
        paper.Canvas.DrawImage(empty.Value, 0, 0, new SKSamplingOptions());
        if (others.Length > 0) Side(paper, others[0], Left, false);
        if (others.Length > 1) Side(paper, others[1], Right, true);
        if (star != null)
        {
            paper.FloorShadow(Middle, 804, 250);
            Actors.Stand(paper, star, Middle, 808, 650);
        }
        (float X, float Y, float Size)[] places = [(Right - 40, 400, 250), (Left + 40, 430, 240), (Right - 20, 690, 190)];
        // There are three places, so things may hold at most three entries. The Cutter gets the
        // upper left corner: the first place, centred at 1472, 400 with size 250, starts at 1347,
        // 275.
        for (var i = 0; i < things.Length; i++)
            things[i].Draw(new Cutter(paper, places[i].X - places[i].Size / 2, places[i].Y - places[i].Size / 2, places[i].Size));
    });

    /// <summary>
    /// Podium, shadow, figure: each has to cover the one before, and their heights 772, 779 and 782
    /// belong together.
    /// </summary>
    static void Side(Paper paper, string id, float x, bool left)
    {
        Theatre.Podium(paper, x, 772, 290, Hex("5e4a70"));
        paper.FloorShadow(x, 779, 190);
        Actors.Stand(paper, id, x, 782, 490, null, left);
    }

    static void Empty(Paper paper)
    {
        SKColor night = Hex("251c3c"), dusk = Hex("8c4f70"), warm = Hex("c4785e"), gold = Hex("e0a35c");
        using (var back = Box(-20, -20, 1960, 1120)) paper.Fill(back, night.Lighter(.12f), night);
        for (var i = 0; i < 7; i++)
        {
            var u = i / 6f;
            // Three ranges blend night to dusk, dusk to warm and warm to gold. At i = 3, u is .5
            // and the colour is plain dusk; at i = 6 it is plain gold.
            var color = u < .5f ? night.Lighter(.08f).Mix(dusk, u * 2) : u < .8f ? dusk.Mix(warm, (u - .5f) / .3f) : warm.Mix(gold, (u - .8f) / .2f);
            var outer = 830 - i * 92f;
            // A star with 16 points repeats every 22.5 degrees. Turning every second one by half
            // of that puts its points between those of its neighbours.
            using var star = Star(Middle, MoonY, outer, outer * .86f, 16, i % 2 * 11.25f);
            paper.Lay(star, color.Lighter(.03f), color.Darker(.08f), 2.2f, 1.8f, .2f);
        }
        using (var moon = Disc(Middle, MoonY, 214)) paper.Lay(moon, Hex("f4dfae"), Hex("ecc987"), 1.8f, 2);
        paper.Glow(Middle, MoonY, 620, Hex("ffdca8"), .3f);
        foreach (var (x, y, r) in new[] { (560f, 400f, 14f), (632, 366, 17), (612, 520, 10),
            (1668, 430, 11), (1676, 472, 14), (1650, 690, 10), (1390, 180, 13) })
            Scenery.HangingSpark(paper, x, y, r);
        Theatre.Boards(paper, 800, Hex("634048"));
        Theatre.Curtain(paper, 500, 462, 440, 720, 8, false, .2f);
        paper.Mirrored(() => Theatre.Curtain(paper, 250, 150, 70, 640, 5, false, .2f));
        Theatre.Podium(paper, Middle, 796, 390, Hex("8a4f4c"));
        Scenery.Vignette(paper, .38f, 0);
    }
}
