using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Pages that show the theme as the game does: nine-slices grown, corners untouched.</summary>
static class ThemeBook
{
    public static void Page(string file, IEnumerable<ThemePicture> pictures)
    {
        const int width = 1920;
        var places = new List<(ThemePicture Picture, SKRect Place)>();
        float x = 30, y = 40, row = 0;
        foreach (var picture in pictures)
        {
            float wide = picture.Border.Left > 0 && picture.Width < 260 ? 240 : picture.Width,
                high = picture.Border.Top > 0 ? Math.Max(96, picture.Border.Top + picture.Border.Bottom + 10) : picture.Height;
            if (x + wide > width - 30) (x, y, row) = (30, y + row + 60, 0);
            places.Add((picture, SKRect.Create(x, y, wide, high)));
            x += Math.Max(wide, 110) + 30;
            row = Math.Max(row, high);
        }
        using var page = Picture.Draw(width, (int)(y + row + 60), paper =>
        {
            using var back = Shapes.Box(0, 0, width, y + row + 60);
            paper.Fill(back, Tint.Hex("33262f"));
            foreach (var (picture, place) in places)
            {
                using var bitmap = picture.Picture();
                Lay(paper.Canvas, picture, bitmap, place);
                Letters.Write(paper.Canvas, picture.Name, place.Left, place.Bottom + 26, 17, Palette.Wheat);
            }
        });
        page.Save(file);
    }

    /// <summary>Draws a picture of the theme over a place, by the game's own rule.</summary>
    public static void Lay(SKCanvas canvas, ThemePicture picture, SKBitmap bitmap, SKRect place)
    {
        Sides b = picture.Border, m = picture.Margin;
        float[] fromX = [0, m.Left + b.Left, bitmap.Width - m.Right - b.Right, bitmap.Width];
        float[] fromY = [0, m.Top + b.Top, bitmap.Height - m.Bottom - b.Bottom, bitmap.Height];
        float[] toX = [place.Left - m.Left, place.Left + b.Left, place.Right - b.Right,
            place.Right + bitmap.Width - m.Left - picture.Width];
        float[] toY = [place.Top - m.Top, place.Top + b.Top, place.Bottom - b.Bottom,
            place.Bottom + bitmap.Height - m.Top - picture.Height];
        using var image = SKImage.FromBitmap(bitmap);
        canvas.SaveLayer();
        for (var j = 0; j < 3; j++)
            for (var i = 0; i < 3; i++)
            {
                float tileX = fromX[i + 1] - fromX[i], tileY = fromY[j + 1] - fromY[j];
                if (tileX <= 0 || tileY <= 0 || toX[i + 1] <= toX[i] || toY[j + 1] <= toY[j]) continue;
                canvas.Save();
                canvas.ClipRect(new SKRect(toX[i], toY[j], toX[i + 1], toY[j + 1]));
                for (var y = toY[j]; y < toY[j + 1]; y += tileY)
                    for (var x = toX[i]; x < toX[i + 1]; x += tileX)
                        canvas.DrawImage(image, SKRect.Create(fromX[i], fromY[j], tileX, tileY), SKRect.Create(x, y, tileX, tileY),
                            new SKSamplingOptions());
                canvas.Restore();
            }
        if (picture.Shaded)
        {
            using var shade = SKShader.CreateLinearGradient(new(0, place.Top), new(0, place.Bottom), [SKColors.White, new(230, 230, 230)],
                SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shade, BlendMode = SKBlendMode.Modulate };
            canvas.DrawPaint(paint);
        }
        canvas.Restore();
    }
}
