using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Vector4 = System.Numerics.Vector4;

namespace Engine;

/// <summary>
/// The area of 1920 × 1080 points on which every screen is arranged: origin in the centre, y upwards. A window with another aspect ratio shows the
/// whole canvas with <see cref="Letterbox"/> around it. <see cref="Show"/> draws a frame.
/// </summary>
public sealed class Canvas : IDisposable
{
    public const int Width = 1920, Height = 1080;
    public static readonly Area Area = new(-Width / 2, -Height / 2, Width / 2, Height / 2);
    public static readonly Color BackgroundColor = new(0x1d, 0x16, 0x22);

    /// <summary>Number of frames that are always drawn after a resize: the first ones may fill only a part of the window.</summary>
    const int FramesAfterResize = 6;

    readonly GraphicsDevice device;
    readonly Batch letterboxBatch = new();
    Letterbox? letterbox;
    RenderTarget2D? letterboxTexture;
    bool letterboxDrawn;
    long drawn;
    int refresh;

    /// <summary>Offscreen windows don't have the requested size, so the canvas creates its own render target.</summary>
    public Canvas(GraphicsDevice device, bool offscreen, int windowWidth = Width, int windowHeight = Height)
    {
        this.device = device;
        Offscreen = offscreen;
        Resize(windowWidth, windowHeight);
    }

    public bool Offscreen { get; }

    /// <summary>The render target if there is no window, otherwise null.</summary>
    public RenderTarget2D? Target { get; private set; }
    public Batch Batch { get; } = new();

    /// <summary>
    /// After this time a frame is drawn even if nothing has changed; zero draws every frame. A window needs a limit, since there is no event when
    /// another window has painted over it.
    /// </summary>
    public TimeSpan RefreshInterval { get; set; } = TimeSpan.FromSeconds(1);

    /// <summary>Must be called when the content of a texture changes, as for a movie: comparing the vertices doesn't show that.</summary>
    public void Refresh() => refresh = Math.Max(refresh, 1);

    /// <summary>Decoration around the canvas; if null, that part of the window has the colour <see cref="BackgroundColor"/>.</summary>
    public Letterbox? Letterbox
    {
        get => letterbox;
        set
        {
            (letterbox, letterboxDrawn) = (value, false);
            Refresh();
        }
    }

    /// <summary>Window pixels for each canvas point.</summary>
    public float Scale { get; private set; }

    public int WindowWidth { get; private set; }
    public int WindowHeight { get; private set; }

    /// <summary>Must be called when the size of the window changes.</summary>
    public void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width, height) == (WindowWidth, WindowHeight))
            return;
        (WindowWidth, WindowHeight) = (width, height);
        Scale = MathF.Min(width / (float)Width, height / (float)Height);
        refresh = Offscreen ? 1 : FramesAfterResize;
        letterboxDrawn = false;
        Fonts.SetScale(Scale, new(width / 2f, height / 2f));
        if (!Offscreen)
            return;
        Target?.Dispose();
        Target = NewTarget();
    }

    /// <summary>Converts a pixel of the window, counted from the top left, to canvas points.</summary>
    public Vector2 FromWindow(Vector2 pixel) => new((pixel.X - WindowWidth / 2f) / Scale, (WindowHeight / 2f - pixel.Y) / Scale);

    /// <summary>Draws a frame. Returns false if it looks like the last one: nothing was drawn then, and nothing needs to be presented.</summary>
    public bool Show(Action<Batch> draw)
    {
        do
            draw(Begin());
        while (PictureQueue.FetchMissed());
        return End();
    }

    /// <summary>Begins a frame that is drawn in several steps. Pictures of the theme that aren't loaded yet are missing from it.</summary>
    public Batch Begin()
    {
        Fonts.Tidy();
        Batch.Begin(Area);
        return Batch;
    }

    public bool End()
    {
        var changed = Batch.End() || refresh > 0;
        if (!changed && Stopwatch.GetElapsedTime(drawn) < RefreshInterval)
            return false;
        drawn = Stopwatch.GetTimestamp();
        if (refresh > 0) refresh--;
        Draw(Target);
        return true;
    }

    /// <summary>Saves the current picture as a PNG file.</summary>
    public void SaveScreenshot(string path)
    {
        using var own = Target == null ? NewTarget() : null;
        if (own != null)
            Draw(own);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
            Directory.CreateDirectory(folder);
        // Two processes may write the same file at the same moment.
        AtomicFile.Write(path, file => (Target ?? own)!.SaveAsPng(file, WindowWidth, WindowHeight));
    }

    public void Dispose()
    {
        Target?.Dispose();
        letterboxTexture?.Dispose();
    }

    RenderTarget2D NewTarget() => new(device, WindowWidth, WindowHeight, false, SurfaceFormat.Color, DepthFormat.None, 0,
        RenderTargetUsage.PreserveContents);

    void Draw(RenderTarget2D? to)
    {
        var canvas = new Vector4(2 * Scale / WindowWidth, 2 * Scale / WindowHeight, 0, 0);
        if (!letterboxDrawn) DrawLetterbox(canvas);
        device.SetRenderTarget(to);
        device.Clear(BackgroundColor);
        letterboxBatch.Draw(device, canvas, copies: true);
        Batch.Draw(device, canvas);
        device.SetRenderTarget(null);
    }

    /// <summary>Draws the letterbox into a texture, so that each frame only has to copy it.</summary>
    void DrawLetterbox(Vector4 canvas)
    {
        letterboxDrawn = true;
        letterboxTexture?.Dispose();
        letterboxTexture = null;
        var corner = new Vector2(WindowWidth, WindowHeight) / (2 * Scale);
        var window = new Area(-corner, corner);
        do
        {
            letterboxBatch.Begin(window);
            letterbox?.Draw(letterboxBatch, window);
        }
        while (PictureQueue.FetchMissed());
        letterboxBatch.End();
        if (letterboxBatch.Cost.Corners == 0) return;
        letterboxTexture = NewTarget();
        device.SetRenderTarget(letterboxTexture);
        device.Clear(BackgroundColor);
        letterboxBatch.Draw(device, canvas);
        letterboxBatch.Begin(window);
        var inner = Vector2.Min(corner, Area.Max);
        // The bars of one direction are empty, except for rounding errors.
        Copy(new(-corner.X, -corner.Y, -inner.X, corner.Y));
        Copy(new(inner.X, -corner.Y, corner.X, corner.Y));
        Copy(new(-corner.X, inner.Y, corner.X, corner.Y));
        Copy(new(-corner.X, -corner.Y, corner.X, -inner.Y));
        letterboxBatch.End();

        void Copy(in Area bar) => letterboxBatch.Quads(letterboxTexture,
        [
            Corner(bar.Min.X, bar.Max.Y), Corner(bar.Max.X, bar.Max.Y), Corner(bar.Max.X, bar.Min.Y), Corner(bar.Min.X, bar.Min.Y),
        ]);

        VertexPositionColorTexture Corner(float x, float y) => new(new(x, y, 0), Color.White, new((x / corner.X + 1) / 2, (1 - y / corner.Y) / 2));
    }
}
