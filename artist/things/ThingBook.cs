/*
 * Draws the square picture of each thing into one grid, nine to a row with its id and name below,
 * and saves the sheet to a file.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>A page of things with their names, to judge whether a picture says what the name says.</summary>
static class ThingBook
{
    public static void Page(string file, IEnumerable<Thing> things)
    {
        const int columns = 9, cell = 210;
        var all = things.ToList();
        // Adding columns - 1 rounds the rows up: 10 things give 18 / 9 = 2 rows and a height of
        // 492, and an empty list gives 20.
        using var page = Picture.Draw(columns * cell, (all.Count + columns - 1) / columns * 236 + 20, paper =>
        {
            using (var back = Shapes.Box(0, 0, 4000, 4000)) paper.Fill(back, Palette.Panel);
            for (var i = 0; i < all.Count; i++)
            {
                float x = i % columns * cell + 20, y = i / columns * 236f + 20;
                using var picture = all[i].Square(170);
                using var image = SKImage.FromBitmap(picture);
                paper.Canvas.DrawImage(image, x, y, new SKSamplingOptions());
                Letters.Write(paper.Canvas, $"{all[i].Id} {all[i].Name}", x + 85, y + 192, 15, Palette.Wheat, align: .5f);
            }
        });
        page.Save(file);
    }
}
