using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace MirelQuorin.Tests;

/// <summary>
/// A window without a display. The cost of a frame is the processor time of all threads until its picture is finished, so other programs on the machine don't
/// count.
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

    /// <summary>Whether it is open: then no other thread draws.</summary>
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
