/*
 * Paints two separate pictures, a pile of three tied parcels and an open parcel that fills the
 * screen. Both rely on the order of drawing, with nearer things later; Parcel and Flap draw the
 * repeated pieces.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>Presents: a pile to stand on, and an opened parcel seen from above.</summary>
static class Parcels
{
    static readonly SKColor cream = Hex("eadcc4"), kraft = Hex("a5705a");

    public static void Pile(Paper paper)
    {
        Parcel(paper, 20, 70, 176, 160, Hex("9c3038"), cream);
        Parcel(paper, 226, 96, 150, 134, Hex("3f6aa5"), Hex("e0b25e"));
        // Drawn last and 6 lower than the other two, which both end at y 230, so it stands in
        // front of them.
        Parcel(paper, 76, 136, 236, 100, Hex("3f7c58"), cream);
    }

    static void Parcel(Paper paper, float x, float y, float width, float height, SKColor color, SKColor ribbon)
    {
        using (var box = Box(x, y, width, height, 3)) paper.Lay(box, color, 1.6f, 1.8f);
        using (var lid = Box(x - 5, y, width + 10, 26, 3)) paper.Lay(lid, color.Lighter(.06f), .9f, 1.6f);
        using (var band = Box(x + width / 2 - 13, y, 26, height)) paper.Lay(band, ribbon, .4f, 1.4f);
        using (var across = Box(x, y + height * .46f, width, 22)) paper.Lay(across, ribbon, .4f, 1.4f);
        // Mirrors one loop of the bow to both sides and darkens the right one slightly; the knot
        // then covers where they meet.
        foreach (var side in new[] { -1, 1 })
            paper.Leaf(x + width / 2, y + 2, x + width / 2 + side * 50, y - 14, 30, ribbon.Darker(side > 0 ? .06f : 0), .7f);
        using var knot = Disc(x + width / 2, y - 1, 11);
        paper.Lay(knot, ribbon.Lighter(.1f), .6f, 1.4f);
    }

    /// <summary>Draws an opened parcel with its flaps, torn paper inside, and コルン, who packed it.</summary>
    public static void Open(Paper paper)
    {
        Actors.Face(paper, "0C000020", 1250, 150, 640, "smile", arms: false);
        Flap(paper, new(350, 188), new(1562, 188), new(1646, 282), new(276, 282), .03f);
        // The fingers start at y 170 and the edge of the flap lies at 188. Drawn after the flap,
        // they seem to hold it from behind.
        foreach (var x in new[] { 1092f, 1338 })
            for (var i = 0; i < 3; i++)
            {
                using var finger = Box(x + i * 20, 170, 20, 46, 10);
                paper.Lay(finger, Hex("f3ead9"), .5f, 1.4f);
            }
        Flap(paper, new(140, 352), new(276, 298), new(276, 878), new(140, 826), -.03f);
        Flap(paper, new(1782, 352), new(1646, 298), new(1646, 878), new(1782, 826), -.05f);
        using (var inside = Box(276, 280, 1370, 620, 4))
            paper.Cut(inside, new Sheet(Hex("d8c6a8"), Hex("c4af92")) { Height = 1, Edge = Hex("f2dfb8") }, () =>
            {
                var dice = new Dice(12);
                for (var i = 0; i < 26; i++)
                {
                    float x = dice.Between(290, 1630), y = dice.Between(300, 880), turn = dice.Between(0, 360);
                    // Five corners 72 degrees apart with a random distance each make a ragged
                    // scrap. The spread runs the query at once, so the dice give the five
                    // distances before the tone.
                    using var scrap = Polygon([.. Enumerable.Range(0, 5).Select(k => Polar(x, y, dice.Between(90, 190), turn + k * 72))]);
                    var tone = Hex("e2d2b6").Mix(Hex("cfbc9e"), dice.Next());
                    paper.Lay(scrap, tone.Lighter(.04f), tone.Darker(.05f), .7f, 1.2f, .3f);
                }
                // Repeats the box of the opening and comes after the scraps, so the cardboard edge
                // covers their outer ends.
                using var rim = Box(276, 280, 1370, 620, 4);
                paper.Line(rim, kraft.Darker(.1f), 26, false);
            });
        Flap(paper, new(276, 900), new(1646, 900), new(1584, 1058), new(340, 1058), 0);
    }

    static void Flap(Paper paper, SKPoint a, SKPoint b, SKPoint c, SKPoint d, float tone)
    {
        using var flap = Polygon(a, b, c, d);
        // The sign of tone picks the direction: -.03 darkens the cardboard by .03, while .03
        // lightens it and 0 leaves it to the shading below.
        var color = tone < 0 ? kraft.Darker(-tone) : kraft.Lighter(tone);
        paper.Lay(flap, color.Lighter(.03f), color.Darker(.07f), 1.8f, 2, .3f);
    }
}
