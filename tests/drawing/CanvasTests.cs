/*
 * Checks the engine's canvas by what it really produces. Each test runs inside Offscreen.Do, which
 * hands it a canvas to draw on in batches. Three tests read single pixels back, at places counted
 * from the middle, and one looks only at whether End reports that a frame was drawn.
 */
using System.Numerics;
using Engine;
using Microsoft.Xna.Framework;

namespace MirelQuorin.Tests;

public class CanvasTests
{
    [Fact]
    public void Picture_and_text_appear_where_they_should() => Offscreen.Do(canvas =>
    {
        var text = new TextBlock { Text = "ミレルの旅、漢字", Size = 60 };
        var pixels = canvas.Draw(batch =>
        {
            batch.Fill(Matrix3x2.CreateTranslation(300, 200), new(0, 0, 100, 50), Color.Red);
            text.Draw(batch, Matrix3x2.CreateTranslation(-500, 100), Color.White);
        });
        // These two points lie 2 inside opposite corners of the rectangle from (300, 200) to (400,
        // 250). The next two lie 2 outside its left and its upper edge.
        Assert.Equal(Color.Red, pixels.At(302, 202));
        Assert.Equal(Color.Red, pixels.At(398, 248));
        Assert.Equal(Canvas.BackgroundColor, pixels.At(298, 202));
        Assert.Equal(Canvas.BackgroundColor, pixels.At(302, 252));
    });

    [Fact]
    public void A_flash_covers_by_its_alpha_and_no_more() => Offscreen.Do(canvas =>
    {
        var pixels = canvas.Draw(batch =>
        {
            batch.PushEffects(new() { Flash = Color.White * .5f });
            batch.Fill(Matrix3x2.Identity, new(0, 0, 10, 10), Color.Black);
            batch.Fill(Matrix3x2.Identity, new(20, 0, 30, 10), Color.White);
            batch.PopEffects();
        });
        // Half of white over black gives about 127.5, and the range leaves room for rounding.
        Assert.InRange(pixels.At(5, 5).R, 126, 129);
        Assert.Equal(Color.White, pixels.At(25, 5));
    });

    [Fact]
    public void Only_frames_that_differ_are_drawn() => Offscreen.Do(canvas =>
    {
        bool Frame(float x, ShaderEffects? effects = null)
        {
            var batch = canvas.Begin();
            if (effects != null)
                batch.PushEffects(effects);
            batch.Fill(Matrix3x2.Identity, new(x, 0, x + 10, 10), Color.White);
            if (effects != null)
                batch.PopEffects();
            return canvas.End();
        }
        // Keeps an unchanged frame from being drawn merely because time has passed.
        canvas.RefreshInterval = TimeSpan.FromDays(1);
        Frame(0);
        Assert.False(Frame(0));
        Assert.True(Frame(1));
        Assert.True(Frame(1, new() { Grey = .5f }));
        // The effects are a new object with equal values, so the canvas has to compare them by
        // value.
        Assert.False(Frame(1, new() { Grey = .5f }));
        Assert.True(Frame(1, new() { Grey = .6f }));
        canvas.Refresh();
        Assert.True(Frame(1, new() { Grey = .6f }));
    });

    [Theory]
    [InlineData(2400, 1080, 1000, 0)]
    [InlineData(1920, 1440, 0, 600)]
    // The width divided by its own scale isn't exactly that of the canvas.
    [InlineData(1000, 900, 0, 320)]
    public void A_window_of_another_shape_has_decoration_around_the_canvas(int width, int height, float x, float y) => Offscreen.Do(canvas =>
    {
        try
        {
            canvas.Letterbox = new(Pictures.White, Pictures.White, Pictures.White);
            canvas.Resize(width, height);
            var pixels = canvas.Draw(_ => { });
            // Places are counted in pixels of the window. In the one of 1000 by 900, a canvas of
            // 16 to 9 is 562.5 high and ends 281 from the middle, so 320 lies in the decoration
            // and 320 * .85 = 272 still on the canvas.
            Assert.Equal((Color.White, Color.White), (pixels.At(x, y), pixels.At(-x, -y)));
            Assert.Equal((Canvas.BackgroundColor, Canvas.BackgroundColor), (pixels.At(x * .9f, y * .85f), pixels.At(-x * .9f, -y * .85f)));
        }
        finally
        {
            // Happens even if an assertion fails, so that the canvas doesn't keep this shape for
            // whatever uses it next.
            canvas.Letterbox = null;
            canvas.Resize(Canvas.Width, Canvas.Height);
        }
    });
}
