/*
 * Draws shapes much larger than a clip window and compares sampled pixels with the window's area.
 * Check pushes the clips, runs the test's drawing and reads the frame back. The quad test uses the
 * batch directly, because it needs the batch's cost and not a picture.
 */
using System.Numerics;
using Engine;
using Color = Microsoft.Xna.Framework.Color;

namespace MirelQuorin.Tests;

public class ClipTests
{
    static readonly Area window = new(-100, -50, 100, 50);

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    [InlineData(45)]
    public void Pictures_are_cut_at_the_edges(float degrees) => Offscreen.Do(canvas =>
    {
        // The square reaches at least 400 from its centre at any angle and the farthest sample is
        // 170 away, so only the clip can leave background there.
        var place = Matrix3x2.CreateRotation(degrees * MathF.PI / 180);
        Check(canvas, batch => batch.Fill(place, new(-400, -400, 400, 400), Color.Red));
    });

    [Fact]
    public void Meshes_are_cut_triangle_by_triangle() => Offscreen.Do(canvas => Check(canvas, batch =>
    {
        var corners = batch.Mesh(Pictures.White.Texture, 4, [0, 1, 2, 0, 2, 3], out var slot);
        var (u, v) = (Pictures.White.U0, Pictures.White.V0);
        for (var i = 0; i < 4; i++)
            corners[i] = new(new(i is 0 or 3 ? -400 : 400, i < 2 ? 300 : -300, slot), Color.Red, new(u, v));
        // A mesh that is completely outside is dropped, with its corners.
        batch.Mesh(Pictures.White.Texture, 3, [0, 1, 2], out slot).Fill(new(new(500, 500, slot), Color.Blue, new(u, v)));
    }));

    [Fact]
    public void Quads_outside_the_clip_are_not_drawn() => Offscreen.Do(canvas =>
    {
        var batch = canvas.Begin();
        batch.PushClip(window);
        // The first quad spans 50 to 130, so it merely touches the window's upper edge, which must
        // count as outside.
        for (var i = 0; i < 100; i++)
            batch.Fill(Matrix3x2.Identity, new(-100, 50 + i * 90, 100, 130 + i * 90), Color.Red);
        batch.PopClip();
        canvas.End();
        Assert.Equal((0, 0), batch.Cost);
    });

    static void Check(Canvas canvas, Action<Batch> draw)
    {
        var pixels = canvas.Draw(batch =>
        {
            // The two clips overlap in exactly the window, so this passes only if a nested clip is
            // intersected with the one around it.
            batch.PushClip(new(-300, -50, 100, 300));
            batch.PushClip(new(-100, -300, 300, 50));
            draw(batch);
            batch.PopClip();
            batch.PopClip();
            // Lies outside the window, so it shows only when both clips are gone again.
            batch.Fill(Matrix3x2.Identity, new(200, 200, 210, 210), Color.White);
        });
        // At(x, y) reads the pixel whose centre is half a point right of x and half a point below
        // y.
        for (var x = -150; x < 150; x += 7)
            for (var y = -80; y < 80; y += 7)
                Assert.Equal(window.Contains(new(x + .5f, y - .5f)) ? Color.Red : Canvas.BackgroundColor, pixels.At(x, y));
        Assert.Equal(Color.White, pixels.At(205, 205));
    }
}
