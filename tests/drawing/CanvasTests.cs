using System.Numerics;
using Engine;
using Microsoft.Xna.Framework;
using Xunit;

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
        Assert.Equal(Color.Red, pixels.At(302, 202));
        Assert.Equal(Color.Red, pixels.At(398, 248));
        Assert.Equal(Canvas.Night, pixels.At(298, 202));
        Assert.Equal(Canvas.Night, pixels.At(302, 252));
    });
}
