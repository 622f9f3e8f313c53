/*
 * Draws single props, each on a bitmap of its own: a barrel, a carrot, a tray of dumplings, a bag,
 * a register and the last page of a book. The methods do not call each other and share only two
 * colours. Each paints from back to front in its callback, and several give Cut a second callback
 * for the lines that belong to the cut sheet, such as seams, bands or folds.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stories;

// Things that occur in only one story.
static partial class Props
{
    static readonly SKColor oak = Hex("a9754a"), iron = Hex("4c4650");

    /// <summary>A barrel labelled as miso, with somebody's boots below it.</summary>
    static SKBitmap Barrel() => Bitmaps.Draw(Size, 480, paper =>
    {
        // The boots come first, and the barrel covers them down to 436, so only their last 30
        // units show.
        foreach (var x in new[] { 140, 236 })
            using (var boot = Closed($"^{x},420 ^{x + 48},420 ^{x + 50},466 ^{x - 26},466 {x - 24},446"))
                paper.Lay(boot, Hex("aab2c4"), Hex("7f889c"), .5f, 1.5f);
        using (var body = Closed("^96,40 ^324,40 362,130 370,240 362,340 ^324,436 ^96,436 58,340 50,240 58,130"))
            paper.Cut(body, new Sheet(oak.Lighter(.1f), oak.Darker(.08f)) { Height = 1.6f, EdgeWidth = 2 }, () =>
            {
                for (var i = 1; i < 6; i++)
                {
                    // bulge bends the seams with the barrel's sides: the first by -32, the middle
                    // one not at all, the last by 32.
                    float x = 96 + i * 38, bulge = (i - 3) * 16;
                    using var gap = Open((x, 30), (x + bulge, 240), (x, 446));
                    paper.Line(gap, oak.Darker(.3f).Fade(.7f), 4);
                }
                foreach (var y in new[] { 96, 374 })
                {
                    using var band = Closed($"^20,{y - 16} 210,{y} ^400,{y - 16} ^400,{y + 16} 210,{y + 32} ^20,{y + 16}");
                    paper.Flat(band, iron);
                }
            });
        using (var lid = Oval(210, 42, 116, 22)) paper.Lay(lid, oak.Lighter(.3f), oak.Lighter(.1f), .6f, 1.6f);
        using (var label = Box(124, 176, 172, 124, 6)) paper.Lay(label, Hex("f3e6cf"), Hex("e2cfa8"), .5f, 1.5f);
        Letters.Write(paper.Canvas, "味噌", 210, 264, 72, Hex("5a3026"), "Bold", .5f);
    });

    static SKBitmap Carrot() => Bitmaps.Draw(280, 460, paper =>
    {
        // The leaves go first, since their lower ends at 140 to 150 have to lie under the root.
        foreach (var line in new[] { "^140,150 ^92,30 124,22 ^146,140", "^140,150 ^136,4 166,6 ^156,140", "^146,150 ^196,26 222,46 ^162,146" })
            using (var leaf = Closed(line)) paper.Lay(leaf, Hex("7fb060"), Hex("5a8a48"), .6f, 1.5f);
        using var root = Closed("^76,152 110,126 170,126 ^206,152 208,220 178,330 ^142,446 104,330 74,220");
        paper.Cut(root, new Sheet(Hex("f0934a"), Hex("d9702e")) { Height = 1.4f, EdgeWidth = 2 }, () =>
        {
            foreach (var (x, y, wide) in new[] { (84, 200, 40), (170, 236, 34), (96, 292, 30), (146, 340, 26) })
            {
                // wide / 2 is an integer division, so only an even width puts the sag exactly in
                // the middle.
                using var ring = Open((x, y), (x + wide / 2, y + 5), (x + wide, y));
                paper.Line(ring, Hex("a8501e").Fade(.7f), 4);
            }
        });
    });

    /// <summary>A tray of dumplings. The top two are as large as letters, and fill a gap of two letters.</summary>
    static SKBitmap Tray() => Bitmaps.Draw(300, 230, paper =>
    {
        using (var board = Closed("^16,146 ^284,146 ^270,170 ^30,170")) paper.Lay(board, oak.Lighter(.2f), oak, 1, 1.6f);
        foreach (var x in new[] { 62, 214 })
            using (var foot = Box(x, 168, 24, 44)) paper.Lay(foot, oak, oak.Darker(.1f), .5f, 1.4f);
        // The rows hold four, three and two balls, the lowest drawn first so that the upper ones
        // lie in front. Dividing by 2f keeps the half steps that centre a row: x runs from 75 to
        // 225 in the lowest, and is 125 and 175 in the top one. Rows are 43 apart, less than the
        // diameter of 50, so the balls nest.
        for (var row = 2; row >= 0; row--)
            for (var i = 0; i < row + 2; i++)
            {
                using var ball = Disc(150 + (i - (row + 1) / 2f) * 50, 28 + row * 43, 25);
                paper.Lay(ball, Hex("fffaf0"), Hex("ece0cc"), .7f, 1.5f);
            }
    });

    /// <summary>A bag with two holes for the eyes, one of them too high.</summary>
    static SKBitmap Bag() => Bitmaps.Draw(360, Size, paper =>
    {
        var brown = Hex("c9a06c");
        using (var bag = Closed("^34,36 ^60,20 ^86,38 ^112,20 ^138,38 ^164,20 ^190,38 ^216,20 ^242,38 ^268,20 ^294,38 ^326,24 ^338,400 ^22,404"))
            paper.Cut(bag, new Sheet(brown.Lighter(.12f), brown.Darker(.06f)) { Height = 1.8f, EdgeWidth = 2 }, () =>
            {
                foreach (var line in new[] { "^78,30 ^70,410", "^284,30 ^292,410", "^30,330 ^180,316 ^334,334" })
                {
                    using var fold = Open(line);
                    paper.Line(fold, brown.Darker(.25f).Fade(.6f), 4);
                }
            });
        // The second hole is 82 units higher. Both pupils are moved by the same 3 and 2, so the
        // eyes look the same way.
        foreach (var (x, y) in new[] { (120, 214), (236, 132) })
        {
            using (var hole = Wavy(x, y, 34, 3, 7)) paper.Flat(hole, Hex("2c2230"));
            using (var eye = Disc(x, y, 15)) paper.Flat(eye, Hex("f6e4b0"));
            using var pupil = Disc(x + 3, y + 2, 7);
            paper.Flat(pupil, Hex("2c2230"));
        }
    });

    /// <summary>A register of all people in the country, crossed out one by one, with room for one more.</summary>
    static SKBitmap Register() => Bitmaps.Draw(760, 250, paper =>
    {
        using (var page = Closed("^10,10 ^380,20 ^750,8 ^746,222 ^380,230 ^14,220"))
            paper.Cut(page, new Sheet(Hex("f6ecd8"), Hex("e2d2b0")) { Height = 1.5f, EdgeWidth = 2 }, () =>
        {
            using var fold = Open((380, 10), (378, 130), (380, 250));
            paper.Line(fold, Hex("b89a6c").Fade(.6f), 4);
        });
        string[] names = ["魚屋", "パン屋", "花火師", "床屋", "飴屋", "花屋", "ティルネ", "カガロ", "ポコト", "ボルダン", "ハウロ"];
        for (var i = 0; i < names.Length; i++)
        {
            // Integer division gives the column and the remainder the row, so names fill each
            // column from the top: i = 4 lands at 288, 142. Eleven names leave the twelfth place
            // at 644, 204 free; a thirteenth would begin a column at 822, outside the bitmap of
            // 760.
            float x = 110 + i / 3 * 178, y = 80 + i % 3 * 62;
            Letters.Write(paper.Canvas, names[i], x, y, 34, Hex("4a3a3c"), "Regular", .5f);
            using var stroke = Open((x - 70, y - 8), (x, y - 16), (x + 70, y - 10));
            paper.Line(stroke, Hex("b8434c"), 5);
        }
    });

    /// <summary>The last page of a book, worn thin by an eraser.</summary>
    static SKBitmap LastPage() => Bitmaps.Draw(760, 400, paper =>
    {
        using (var cover = Box(8, 22, 744, 364, 16)) paper.Lay(cover, Hex("4a5f8a"), Hex("35466b"), 1.6f, 2);
        using (var pages = Closed("^26,36 200,24 ^380,44 560,24 ^734,36 ^734,362 560,350 ^380,370 200,350 ^26,362"))
            paper.Cut(pages, new Sheet(Hex("fbf4e4"), Hex("efe2c8")) { Height = .8f, EdgeWidth = 2 }, () =>
            {
                for (var i = 0; i < 7; i++)
                {
                    float y = 88 + i * 36;
                    // The last line stops at 210 instead of 336, like the end of a paragraph.
                    using var line = Open((66, y), (200, y - 6), (i == 6 ? 210 : 336, y));
                    paper.Line(line, Hex("8d8078").Fade(.55f), 5);
                }
                // The white glow reaches from 390 to 730 and so keeps to the right page, where it
                // makes the rubbed patch.
                paper.Glow(560, 200, 170, SKColors.White, .95f);
                using var middle = Open((380, 40), (376, 200), (380, 372));
                paper.Line(middle, Hex("b89a6c").Fade(.6f), 5);
            });
        // The erased text is still faintly visible.
        foreach (var (x, y) in new[] { (548, 160), (580, 262), (556, 226) })
            Letters.Write(paper.Canvas, "そして、全", x, y, 50, Hex("8a8490").Fade(.16f), "Regular", .5f);
        // Written last and at .85 instead of .16, so these words stand clear of the three faint
        // copies beneath.
        Letters.Write(paper.Canvas, "そして、全", 564, 212, 50, Hex("5c5660").Fade(.85f), "Regular", .5f);
    });
}
