/*
 * Lists the shop pictures as works: one sheet with the places, and one poster for each product
 * that has pass days. All only reads the product table; the drawing waits in the callbacks until a
 * work is run with an output folder. Pass then paints the poster and hands the bitmap to the
 * callback, which saves and disposes it.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The shops: the stall of the exchange, ネジカ's cart with its machine, and the posters of the passes.</summary>
static class ShopWork
{
    public static IEnumerable<Work> All()
    {
        yield return new("shops/places", folder => SheetWork.Write($"{folder}/ui/shops.aba", ExchangeStall.All().Concat(GemCart.All())), 2);

        foreach (var row in Sources.Rows("data/products.txt").Where(row => row["pass_days"] != ""))
        {
            var (id, name, days, skips) = (row["product_id"], row["item_name"], row["pass_days"], row["pass_skips"]);
            yield return new("shops/" + id, folder =>
            {
                // First throws if no goods have this id, but only when this work runs, so the list
                // of works can still be completed.
                using var poster = Pass(Goods.All().First(thing => thing.Id == id), name, days, skips);
                poster.Save($"{folder}/files/35/{id}_bg.png");
            });
        }
    }

    /// <summary>Draws the poster of a pass. It says what the pass gives and for how long, so that players know before they pay.</summary>
    static SKBitmap Pass(Thing pass, string name, string days, string skips) => Bitmaps.Draw(1000, 500, paper =>
    {
        var color = Hex(pass.Ground);
        using var sheet = Shapes.Ticket(0, 0, 1000, 500, 22);
        paper.Cut(sheet, new Sheet(color.Lighter(.05f), color.Darker(.12f)) { Height = 0, Edge = Palette.Gold, EdgeWidth = 4 }, () =>
        {
            // From large to small, or the first would cover the others: radii 318, 248 and 178,
            // each lighter and turned 11 further.
            for (var i = 0; i < 3; i++)
            {
                using var disc = Shapes.Wavy(772, 250, 318 - i * 70, 7, 12, i * 11);
                paper.Cut(disc, new Sheet(color.Lighter(.07f + .08f * i)) { Height = 1.4f });
            }
            // A square of 344 at 600, 78 has its middle at 772, 250, where the discs have theirs,
            // so both must be moved together.
            pass.Draw(new Cutter(paper, 600, 78, 344));
            foreach (var (x, y, r) in new[] { (56f, 58f, 13f), (548, 52, 10), (580, 440, 13), (40, 446, 9) })
            {
                using var spark = Shapes.Spark(x, y, r);
                paper.Flat(spark, Palette.Spark.Fade(.8f));
            }
        });
        var canvas = paper.Canvas;
        Letters.Write(canvas, name, 60, 136, 56, Hex("fff4dc"), "Black");
        Letters.Write(canvas, days, 56, 268, 122, Palette.LightGold, "Black");
        // Placed after the measured width of the number, so that one digit and three both fit.
        // Size and weight must match those with which the number was written.
        Letters.Write(canvas, "日間", 66 + Letters.Width(days, 122, "Black"), 266, 56, Palette.LightGold, "Black");
        using (var line = Shapes.Box(60, 306, 460, 3)) paper.Flat(line, Palette.Gold.Fade(.7f));
        Letters.Write(canvas, "時間加速が一度に", 60, 366, 38, Hex("fff4dc"));
        Letters.Write(canvas, $"{skips}回まで", 60, 430, 54, Hex("fff4dc"), "Black");
    });
}
