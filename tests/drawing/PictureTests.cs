/*
 * Checks that pictures load, report their end and draw correctly, from intact files as well as
 * broken ones. Loading finishes later through a callback, so the tests start it and then let
 * GameScreens.WaitFor wait until the callback has set a variable. Test files are made on the spot
 * by Png and Jpeg, which both go through Save and need the graphics device, so they are called
 * inside Offscreen.Do.
 */
using System.Numerics;
using Engine;
using Microsoft.Xna.Framework.Graphics;
using Color = Microsoft.Xna.Framework.Color;

namespace MirelQuorin.Tests;

public class PictureTests
{
    [Fact]
    public void Damaged_and_hostile_files_are_logged_and_draw_nothing() => Offscreen.Do(canvas =>
    {
        var good = Png(40, 30, (x, y) => new Color(x * 6, y * 8, x * y % 256));
        var jpeg = Jpeg();
        // An empty file, one that is no picture, a PNG cut early and one cut near its end, and
        // half a JPEG.
        List<byte[]> files = [[], "not a picture"u8.ToArray(), good[..60], good[..^30], jpeg[..(jpeg.Length / 2)]];
        // A header that claims two billion pixels, and one whose data would unpack to more than its size.
        files.Add([.. good[..16], 0, 0, 0xff, 0xff, 0, 0, 0x7f, 0xff, .. good[24..]]);
        // The fixed seed gives the same damaged files in each run, so a failure can be repeated.
        var random = new Random(1);
        foreach (var file in new[] { good, jpeg })
            for (var i = 0; i < 300; i++)
            {
                var bad = file.ToArray();
                // Changes one to five bytes. Even rounds stay within the first 60, where the
                // headers are, and odd rounds may hit any place.
                for (var j = 0; j < 1 + i % 5; j++)
                    bad[random.Next(i % 2 == 0 ? 60 : bad.Length)] = (byte)random.Next(256);
                files.Add(bad);
            }

        // Other tests log at the same time, and the log keeps only its last lines.
        var faults = new System.Collections.Concurrent.ConcurrentQueue<string>();
        void AddFault(LogLine line) => faults.Enqueue(line.Text);
        // Must be attached before loading starts, or early faults would be missed.
        Log.Failed += AddFault;
        var loaded = 0;
        var pictures = files.Select((file, i) => Pictures.Load(file, $"test {i}", _ => loaded++)).ToList();
        // The callback has to come for broken files too; a single missing one would keep the count
        // below the number of files.
        GameScreens.WaitFor(() => loaded == files.Count);
        Log.Failed -= AddFault;
        Assert.All(pictures, picture => Assert.True(picture.Ready));
        // The space after the number keeps "test 10" and the like from matching; file 1 is the one
        // that is no picture.
        Assert.Contains(faults, text => text.Contains("test 1 "));
        // Nothing is compared here: drawing the pictures just must not throw.
        canvas.Draw(batch => pictures.ForEach(picture => picture.Draw(batch, Matrix3x2.Identity, new(0, 0, 40, 30), Color.White)));
    });

    [Fact]
    public void A_missing_file_still_reports_its_end() => Offscreen.Do(_ =>
    {
        Picture? got = null;
        var picture = Pictures.Load("/nowhere/at all.png", picture => got = picture);
        GameScreens.WaitFor(() => got != null);
        Assert.Same(picture, got);
        Assert.NotNull(Pictures.LoadNow("/nowhere/at all.png"));
    });

    [Theory]
    [InlineData(60)]
    [InlineData(600)]
    public void Colours_arrive_premultiplied_and_in_place(int side) => Offscreen.Do(canvas =>
    {
        // Premultiplied by 128 / 255, 200 becomes 100 and 100 becomes 50. Over the black square
        // that leaves exactly (100, 50, 0).
        var half = new Color(200, 100, 0, 128);
        var file = Png(side, side, (x, y) => x < side / 2 ? half : y < side / 2 ? Color.Red : Color.Blue);
        Picture? picture = null;
        Pictures.Load(file, "halves", got => picture = got);
        GameScreens.WaitFor(() => picture != null);
        var pixels = canvas.Draw(batch =>
        {
            batch.Fill(Matrix3x2.Identity, new(-310, -310, 310, 310), Color.Black);
            picture!.Draw(batch, Matrix3x2.Identity, new(-side / 2, -side / 2, side / 2, side / 2), Color.White);
        });
        // One point inside the border, 29 for a side of 60, so a picture shifted or scaled by a
        // few points fails. The point at edge + 3 is already outside and must stay black.
        var edge = side / 2 - 1;
        Assert.Equal(new Color(100, 50, 0), pixels.At(-edge, 5));
        Assert.Equal(Color.Red, pixels.At(edge, edge));
        Assert.Equal(Color.Blue, pixels.At(edge, -edge));
        Assert.Equal(Color.Black, pixels.At(edge + 3, 0));
    });

    /// <summary>Every scene opens its background anew. Large pictures are freed with it, but small ones would fill the pages that they share.</summary>
    [Fact]
    public void Small_pictures_of_a_background_are_loaded_only_once() => Offscreen.Do(_ =>
    {
        var path = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}.aba");
        new ArchiveWriter().Add("test_leaf.png", Png(40, 30, (_, _) => Color.Green)).Add("test_sky.png", Png(600, 30, (_, _) => Color.Blue)).Save(path);
        Pictures.AddTheme(path);
        using Archive first = Archive.Open(path)!, second = Archive.Open(path)!;
        // Both archives are open by now, so the pictures have to come from them and not from the
        // path.
        File.Delete(path);
        Assert.Same(Pictures.Get(first, "test_leaf"), Pictures.Get(second, "test_leaf"));
        Assert.NotSame(Pictures.Get(first, "test_sky"), Pictures.Get(second, "test_sky"));
    });

    static byte[] Png(int width, int height, Func<int, int, Color> color) =>
        Save(width, height, color, (texture, file) => texture.SaveAsPng(file, width, height));

    static byte[] Jpeg() => Save(64, 64, (x, y) => new(x * 4, y * 4, 99), (texture, file) => texture.SaveAsJpeg(file, 64, 64));

    static byte[] Save(int width, int height, Func<int, int, Color> color, Action<Texture2D, Stream> save)
    {
        using var texture = new Texture2D(Offscreen.Device, width, height);
        // Pixels go row by row from the top: at a width of 40, index 45 is x 5, y 1.
        texture.SetData([.. Enumerable.Range(0, width * height).Select(i => color(i % width, i / width))]);
        var file = new MemoryStream();
        save(texture, file);
        return file.ToArray();
    }
}
