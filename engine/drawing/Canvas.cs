using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Vector4 = System.Numerics.Vector4;

namespace Engine;

/// <summary>
/// The stage of 1920 × 1080 points that every screen is arranged on: origin in the centre, y upwards. A window of another shape shows it
/// whole, between its wings. <see cref="Show"/> draws a frame.
/// </summary>
public sealed class Canvas : IDisposable
{
    public const int Width = 1920, Height = 1080;
    public static readonly Area Area = new(-Width / 2, -Height / 2, Width / 2, Height / 2);
    public static readonly Color Night = new(0x1d, 0x16, 0x22);

    /// <summary>Frames until what a window shows has its new size: the first ones would fill only a part of it.</summary>
    const int Growing = 6;

    readonly GraphicsDevice device;
    readonly Batch around = new();
    Wings? wings;
    RenderTarget2D? house;
    bool furnished;
    long drawn;
    int refresh;

    /// <summary>Offscreen windows have no surface of the wanted size, so the canvas brings its own.</summary>
    public Canvas(GraphicsDevice device, bool offscreen, int windowWidth = Width, int windowHeight = Height)
    {
        this.device = device;
        Offscreen = offscreen;
        Resize(windowWidth, windowHeight);
    }

    public bool Offscreen { get; }

    /// <summary>What frames are drawn on when there is no window to see.</summary>
    public RenderTarget2D? Target { get; private set; }
    public Batch Batch { get; } = new();

    /// <summary>
    /// So long nothing is drawn if nothing changes; zero: every frame is drawn. For ever would be wrong in a window, as nobody tells
    /// when another one has wiped over it.
    /// </summary>
    public TimeSpan LongestRest { get; set; } = TimeSpan.FromSeconds(1);

    /// <summary>To be called when a texture got new content, as a movie's does: its corners don't tell.</summary>
    public void Refresh() => refresh = Math.Max(refresh, 1);

    /// <summary>None: the colour of night.</summary>
    public Wings? Wings
    {
        get => wings;
        set
        {
            (wings, furnished) = (value, false);
            Refresh();
        }
    }

    /// <summary>Window pixels for each canvas point.</summary>
    public float Scale { get; private set; }

    public int WindowWidth { get; private set; }
    public int WindowHeight { get; private set; }

    /// <summary>To be told when the window has another size.</summary>
    public void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width, height) == (WindowWidth, WindowHeight))
            return;
        (WindowWidth, WindowHeight) = (width, height);
        Scale = MathF.Min(width / (float)Width, height / (float)Height);
        refresh = Offscreen ? 1 : Growing;
        furnished = false;
        Fonts.Fit(Scale, new(width / 2f, height / 2f));
        if (!Offscreen)
            return;
        Target?.Dispose();
        Target = NewTarget();
    }

    /// <summary>From a pixel of the window, counted from its top left, to canvas points.</summary>
    public Vector2 FromWindow(Vector2 pixel) => new((pixel.X - WindowWidth / 2f) / Scale, (WindowHeight / 2f - pixel.Y) / Scale);

    /// <summary>
    /// Draws a frame. False: it looks like the last one, so nothing was drawn and nothing needs to be presented.
    /// </summary>
    public bool Show(Action<Batch> draw)
    {
        do
            draw(Begin());
        while (PictureQueue.FetchMissed());
        return End();
    }

    /// <summary>For those who draw a frame in several steps. What the theme has to read first is missing from it.</summary>
    public Batch Begin()
    {
        Fonts.Tidy();
        Batch.Begin(Area);
        return Batch;
    }

    public bool End()
    {
        var changed = Batch.End() || refresh > 0;
        if (!changed && Stopwatch.GetElapsedTime(drawn) < LongestRest)
            return false;
        drawn = Stopwatch.GetTimestamp();
        if (refresh > 0) refresh--;
        Draw(Target);
        return true;
    }

    /// <summary>Saves what a player sees now as a PNG file.</summary>
    public void Shot(string path)
    {
        using var own = Target == null ? NewTarget() : null;
        if (own != null)
            Draw(own);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
            Directory.CreateDirectory(folder);
        // Two games may take one at the same moment.
        WholeFile.Write(path, file => (Target ?? own)!.SaveAsPng(file, WindowWidth, WindowHeight));
    }

    public void Dispose()
    {
        Target?.Dispose();
        house?.Dispose();
    }

    RenderTarget2D NewTarget() => new(device, WindowWidth, WindowHeight, false, SurfaceFormat.Color, DepthFormat.None, 0,
        RenderTargetUsage.PreserveContents);

    void Draw(RenderTarget2D? to)
    {
        var canvas = new Vector4(2 * Scale / WindowWidth, 2 * Scale / WindowHeight, 0, 0);
        if (!furnished) Furnish(canvas);
        device.SetRenderTarget(to);
        device.Clear(Night);
        around.Draw(device, canvas, copies: true);
        Batch.Draw(device, canvas);
        device.SetRenderTarget(null);
    }

    /// <summary>The wings change only with the window: they are painted once, and each frame copies them.</summary>
    void Furnish(Vector4 canvas)
    {
        furnished = true;
        house?.Dispose();
        house = null;
        var corner = new Vector2(WindowWidth, WindowHeight) / (2 * Scale);
        var window = new Area(-corner, corner);
        do
        {
            around.Begin(window);
            wings?.Draw(around, window);
        }
        while (PictureQueue.FetchMissed());
        around.End();
        if (around.Cost.Corners == 0) return;
        house = NewTarget();
        device.SetRenderTarget(house);
        device.Clear(Night);
        around.Draw(device, canvas);
        around.Begin(window);
        var inner = Vector2.Min(corner, Area.Max);
        // Those of one direction are empty, but for what rounding leaves.
        Copy(new(-corner.X, -corner.Y, -inner.X, corner.Y));
        Copy(new(inner.X, -corner.Y, corner.X, corner.Y));
        Copy(new(-corner.X, inner.Y, corner.X, corner.Y));
        Copy(new(-corner.X, -corner.Y, corner.X, -inner.Y));
        around.End();

        void Copy(in Area bar) => around.Quads(house,
        [
            Corner(bar.Min.X, bar.Max.Y), Corner(bar.Max.X, bar.Max.Y), Corner(bar.Max.X, bar.Min.Y), Corner(bar.Min.X, bar.Min.Y),
        ]);

        VertexPositionColorTexture Corner(float x, float y) => new(new(x, y, 0), Color.White, new((x / corner.X + 1) / 2, (1 - y / corner.Y) / 2));
    }
}
