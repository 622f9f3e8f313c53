using System.Collections.Concurrent;
using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace MirelQuorin.Tests;

/// <summary>
/// A window without a display that all tests draw in. The framework only draws on the thread that used it first, so tests hand their work to this thread.
/// </summary>
static class Offscreen
{
    static readonly BlockingCollection<Action> work = [];
    static readonly Lazy<Thread> thread = new(() =>
    {
        var thread = new Thread(RunTests) { IsBackground = true, Name = "offscreen" };
        thread.Start();
        return thread;
    });

    /// <summary>Whether the current thread is that thread.</summary>
    public static bool IsCurrentThread => thread.IsValueCreated && Thread.CurrentThread == thread.Value;

    public static GraphicsDevice Device => game!.GraphicsDevice;

    /// <summary>Runs a test on that thread. Texts must be measured there as well, since resizing the window clears the glyphs.</summary>
    public static void Do(Action<Canvas> test)
    {
        _ = thread.Value;
        if (IsCurrentThread)
        {
            test(canvas!);
            return;
        }
        var done = new TaskCompletionSource();
        work.Add(() =>
        {
            // The last test may have ended in the middle of a fight.
            GameSpeed.Reset();
            try { test(canvas!); done.SetResult(); }
            catch (Exception e) { done.SetException(e); }
        });
        done.Task.GetAwaiter().GetResult();
    }

    /// <summary>Draws one frame and returns its pixels, row by row from the top.</summary>
    public static Pixels Draw(this Canvas canvas, Action<Batch> draw)
    {
        canvas.Show(draw);
        var path = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}.png");
        canvas.SaveScreenshot(path);
        using var texture = Texture2D.FromFile(Device, path);
        File.Delete(path);
        var colors = new Color[texture.Width * texture.Height];
        texture.GetData(colors);
        return new(colors, texture.Width, texture.Height);
    }

    static Game? game;
    static Canvas? canvas;

    static void RunTests()
    {
        Environment.SetEnvironmentVariable("SDL_VIDEODRIVER", "offscreen");
        game = new Game();
        _ = new GraphicsDeviceManager(game) { GraphicsProfile = GraphicsProfile.HiDef };
        game.RunOneFrame();
        Pictures.Start(game.GraphicsDevice);
        canvas = new Canvas(game.GraphicsDevice, true);
        foreach (var test in work.GetConsumingEnumerable())
            test();
    }
}

/// <summary>The pixels of a frame, by canvas points.</summary>
sealed record Pixels(Color[] Colors, int Width, int Height)
{
    public Color At(float x, float y) => Colors[(int)(Height / 2 - y) * Width + (int)(x + Width / 2)];
}
