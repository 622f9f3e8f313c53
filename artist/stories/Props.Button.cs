/*
 * Draws the pictures for the button stories, each on a bitmap of its own: a coat button, a flower
 * with and without its pot, a door sign, a spoon and a notebook. Bitmaps.Draw takes the size and a
 * callback, which paints on a Paper from back to front. Button is the shared part: CoatButton
 * shows it alone, Pot plants it while there are no petals, and Peony sets it in the middle of the
 * flower.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stories;

// Things in the thirteen stories about a coat button.
static partial class Props
{
    static readonly SKColor thread = Hex("c8413c");

    static SKBitmap CoatButton() => Bitmaps.Draw(Size, Size, paper => Button(paper, 210, 210, 150));

    /// <summary>
    /// The plate has a radius of 100 before scaling, so size is the radius: 150 turns the holes of
    /// 11 into 16.5. The loose thread hangs below the plate, down to 108, and needs room there.
    /// </summary>
    static void Button(Paper paper, float x, float y, float size) => paper.At(x, y, () =>
    {
        using (var plate = Disc(0, 0, 100)) paper.Cut(plate, new Sheet(Hex("e6b450"), Hex("b9822e")) { Height = 1.4f, EdgeWidth = 2 });
        using (var inner = Disc(0, 0, 70)) paper.Lay(inner, Hex("d9a03c"), Hex("e9bd62"), .1f, 1.6f);
        foreach (var (holeX, holeY) in new[] { (-20, -20), (20, -20), (-20, 20), (20, 20) })
        {
            using var hole = Disc(holeX, holeY, 11);
            paper.Flat(hole, Hex("4a3226"));
        }
        foreach (var line in new[] { "^-20,-20 ^20,20", "^20,-20 ^-20,20" })
        {
            using var cross = Open(line);
            paper.Line(cross, thread, 8);
        }
        using var end = Open((20, 20), (46, 44), (40, 78), (62, 108));
        paper.Line(end, thread, 6);
    }, 0, size / 100);

    /// <summary>A potted paper flower with a button in its middle. It gets one more petal at a time.</summary>
    static SKBitmap Pot(int petals) => Bitmaps.Draw(Size, 520, paper =>
    {
        if (petals > 0) Peony(paper, 210, 190, petals);
        if (petals > 0)
        {
            using var stalk = Tube([(210, 250, 12), (206, 330, 14)], true);
            paper.Lay(stalk, Hex("6f9a52"), Hex("55803e"), .4f, 1.2f);
        }
        else Button(paper, 210, 304, 44);
        // The soil comes after the stalk or button and hides its foot. Without petals the button
        // spans y = 260 to 348, so only its upper part sticks out.
        using (var soil = Oval(210, 334, 118, 22)) paper.Lay(soil, Hex("5a4034"), Hex("45302a"), .3f, 1.2f);
        using (var pot = Closed("^92,336 ^328,336 ^298,496 ^122,496")) paper.Cut(pot, new Sheet(Hex("c9744a"), Hex("a5572f")) { Height = 1.4f, EdgeWidth = 2 });
        using (var rim = Box(78, 322, 264, 44, 6)) paper.Lay(rim, Hex("d98a5c"), Hex("bb683c"), .7f, 1.6f);
    });

    /// <summary>
    /// Up to seven petals keep places 360 / 7 = 51.4 degrees apart, so a new one does not move the
    /// others: three stand at 0, 51.4 and 102.9. The second ring is turned by 26 degrees, about
    /// half a gap, to show between the first.
    /// </summary>
    static void Peony(Paper paper, float x, float y, int petals)
    {
        for (var ring = 0; ring < 2; ring++)
            for (var i = 0; i < petals; i++)
                paper.At(x, y, () =>
                {
                    using var petal = Closed("^-14,-20 -62,-84 -34,-136 0,-122 34,-136 62,-84 ^14,-20");
                    paper.Cut(petal, new Sheet(Hex(ring == 0 ? "d9607a" : "f09aac"), Hex(ring == 0 ? "b8445e" : "e07a90")) { Height = .8f, EdgeWidth = 1.6f });
                }, i * 360f / Math.Max(petals, 7) + ring * 26, ring == 0 ? 1 : .7f);
        Button(paper, x, y, 40);
    }

    static SKBitmap PeonyHead() => Bitmaps.Draw(Size, Size, paper => Peony(paper, 210, 210, 7));

    /// <summary>The sign on シオルナ's door.</summary>
    static SKBitmap Plate() => Bitmaps.Draw(620, 200, paper =>
    {
        using (var cord = Open((120, 70), (310, 8), (500, 70))) paper.Line(cord, Hex("e8dcc8"), 5);
        using (var board = Closed("^22,64 ^598,58 ^602,178 ^18,184"))
            paper.Cut(board, new Sheet(Hex("7a5238"), Hex("5f3e2c")) { Height = 1.5f, EdgeWidth = 2 });
        foreach (var side in new[] { -1, 1 })
        {
            using var bow = Closed(PathPoint.Corner(310, 12), (310 + side * 22, -6), (310 + side * 44, 4), (310 + side * 38, 26), (310 + side * 16, 24));
            paper.Lay(bow, Hex("e8dcc8"), Hex("c9b898"), .5f, 1.2f);
        }
    });

    static SKBitmap Spoon() => Bitmaps.Draw(520, 200, paper =>
    {
        // The handle starts at 210, inside the bowl's right edge at 230, so the bowl covers the
        // joint.
        using (var handle = Tube([(210, 100, 26), (350, 92, 16), (500, 84, 26)], true)) paper.Lay(handle, Hex("d5dbe8"), Hex("9aa4b8"), .8f, 1.8f);
        using (var bowl = Oval(122, 104, 108, 76)) paper.Lay(bowl, Hex("e6ebf4"), Hex("aab4c6"), 1.2f, 2);
        // The colours go from dark to light, the reverse of the bowl, which makes the hollow look
        // sunken.
        using (var hollow = Oval(120, 106, 84, 55)) paper.Lay(hollow, Hex("9fa9bd"), Hex("c6cfdd"), .1f, 1.4f);
        // The highlight of the empty spoon.
        using var shine = Open((66, 96), (92, 74), (130, 68));
        paper.Line(shine, SKColors.White.Fade(.9f), 8);
    });

    /// <summary>A page of a notebook, held towards the viewer.</summary>
    static SKBitmap Notebook() => Bitmaps.Draw(860, 190, paper =>
    {
        using (var cover = Box(8, 12, 844, 166, 10)) paper.Lay(cover, Hex("8a3f43"), Hex("6d2f36"), 1.3f, 1.8f);
        using (var sheet = Box(26, 26, 808, 138, 4)) paper.Lay(sheet, Hex("4a4066"), Hex("3b3356"), .5f, 1.4f);
        // The rings run from 70 to 796 and come last, since they cross the upper edges of cover
        // and sheet.
        for (var i = 0; i < 12; i++)
        {
            using var ring = Oval(70 + i * 66, 16, 7, 15);
            paper.Lay(ring, Hex("d5dbe8"), Hex("9aa4b8"), .3f, 1);
        }
    });
}
