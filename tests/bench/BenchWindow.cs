using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace MirelQuorin.Tests;

/// <summary>
/// An offscreen window for benchmarks. They measure the processor time that all threads of this process use until a frame is finished, so other programs
/// don't affect the result.
/// </summary>
static class BenchWindow
{
    static readonly Color[] pixel = new Color[1];
    static readonly Lazy<Host> host = new(() =>
    {
        var host = Host.Open("bench", offscreen: true, (Canvas.Width, Canvas.Height));
        host.RunOneFrame();
        host.Canvas.RefreshInterval = TimeSpan.Zero;
        return host;
    });
    static readonly Lazy<RenderTarget2D> target = new(() =>
        new(Device, Canvas.Width, Canvas.Height, false, SurfaceFormat.Color, DepthFormat.None));

    /// <summary>Whether benchmarks are running. They draw on their own thread, not on that of <see cref="Offscreen"/>.</summary>
    public static bool IsOpen => host.IsValueCreated;

    public static Canvas Canvas => host.Value.Canvas;
    public static GraphicsDevice Device => host.Value.GraphicsDevice;

    /// <summary>Measures a frame of the engine.</summary>
    public static double MeasureEngine(Action change) => Cost(Canvas.Target!, () =>
    {
        change();
        Canvas.Show(Frame.Draw);
    });

    /// <summary>Measures a frame that is drawn by the framework alone.</summary>
    public static double MeasureFramework(Action draw) => Cost(target.Value, () =>
    {
        Device.SetRenderTarget(target.Value);
        Device.Clear(Canvas.BackgroundColor);
        draw();
        Device.SetRenderTarget(null);
    });

    static double Cost(RenderTarget2D drawn, Action frame)
    {
        var before = Environment.CpuUsage.TotalTime;
        frame();
        // A software renderer draws only when the pixels are read.
        drawn.GetData(0, new Rectangle(0, 0, 1, 1), pixel, 0, 1);
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
    }
}
