using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;

namespace Engine;

/// <summary>The game's window. Without one, the same frames are drawn offscreen.</summary>
public sealed partial class Host : Game
{
    readonly GraphicsDeviceManager graphics;
    readonly bool offscreen;
    const int UnseenFrames = 100;
    int rate, wheel;

    /// <summary>Opens the window, or starts without one.</summary>
    /// <param name="size">If null, the window opens at its last place, or at a suitable one the first time.</param>
    public static Host Open(string title, bool offscreen = false, (int Width, int Height)? size = null, WindowPlace? last = null)
    {
        NativeEnvironment.ReleaseFreedMemory();
        // Must be set here: the framework's constructor reads it and runs before ours.
        if (offscreen) NativeEnvironment.Set("SDL_VIDEODRIVER", "offscreen");
        return new(title, offscreen, size, last);
    }

    Host(string title, bool offscreen, (int Width, int Height)? size, WindowPlace? last)
    {
        this.offscreen = offscreen;
        // Without a display SDL would draw to nothing and report no error.
        if (!offscreen && Sdl.VideoDriver is "" or "offscreen" or "dummy") throw new NoDisplayException();
        var screens = Screens();
        place = size == null && last != null ? last.Value.Fit(screens) : WindowPlace.First(screens[0], size);
        graphics = new(this)
        {
            PreferredBackBufferWidth = place.Width,
            PreferredBackBufferHeight = place.Height,
            GraphicsProfile = GraphicsProfile.HiDef,
            SynchronizeWithVerticalRetrace = !offscreen,
        };
        Window.Title = title;
        Window.AllowUserResizing = true;
        IsMouseVisible = true;
        InactiveSleepTime = TimeSpan.Zero;
        // After a long frame the framework runs the missed ones at once. Half a second of them would count as a pause between quick clicks. With this
        // limit, the game runs in slow motion only on machines that draw fewer than seven frames a second.
        MaxElapsedTime = TimeSpan.FromSeconds(.15);
    }

    public Canvas Canvas { get; private set; } = null!;

    /// <summary>Whether anyone sees the frames. If not, they aren't drawn.</summary>
    public bool DrawsFrames { get; set; } = true;

    /// <summary>
    /// Whether another program needs the processor. Then drawing takes at most a third of the time: without a graphics card it would take nearly all, and
    /// with one this hardly shows.
    /// </summary>
    public bool SharesProcessor { get; set; }

    /// <summary>When the last frame was drawn, and how long the next one has to wait if the processor is shared.</summary>
    long drawn;
    TimeSpan pause;

    /// <summary>Otherwise one slow frame, such as the first one of a scene, would stop the picture for twice as long again.</summary>
    static readonly TimeSpan longestPause = TimeSpan.FromSeconds(.5);

    /// <summary>Raised when the window is ready and the game can start.</summary>
    public event Action? Opened;

    /// <summary>Replaces the player's input: returns the length of the next frame in seconds and the pointer's state.</summary>
    public Func<(float Seconds, PointerState Pointer)>? InputSource
    {
        get => inputSource;
        set
        {
            inputSource = value;
            ResetTiming();
        }
    }

    Func<(float, PointerState)>? inputSource;

    protected override void LoadContent()
    {
        Pictures.Start(GraphicsDevice);
        Canvas = new(GraphicsDevice, offscreen, place.Width, place.Height);
        if (!offscreen) RestorePlace();
        // Until a frame has been presented, the window's content has the framework's default size.
        GraphicsDevice.Present();
        TextInput.Listen();
        Clicks.Listen();
        TextInput.FullScreenToggled += ToggleFullScreen;
        Opened?.Invoke();
    }

    protected override void Update(GameTime time)
    {
        CheckWindow();
        CheckForSleep();
        UpdateScreenSaver();
        if (rate != Frame.Rate)
        {
            rate = Frame.Rate;
            TargetElapsedTime = TimeSpan.FromSeconds(1.0 / rate);
        }
        if (!offscreen) Canvas.Resize(Window.ClientBounds.Width, Window.ClientBounds.Height);
        // Read even if its state is replaced, because keys wait for the clicks before them.
        var mouse = Mouse();
        var (seconds, pointer) = InputSource?.Invoke() ?? ((float)time.ElapsedGameTime.TotalSeconds, mouse);
        if (Minimised)
        {
            // Posted actions still run, so that downloads continue and a second start of the game can bring this window back.
            Frame.RunPosted();
            if (InputSource == null) Thread.Sleep(MinimisedDelay);
            return;
        }
        var began = NativeEnvironment.GetThreadTime();
        Pictures.Update();
        Sounds.FrameSeconds = (float)Stopwatch.GetElapsedTime(last).TotalSeconds;
        last = Stopwatch.GetTimestamp();
        Frame.Step(seconds, pointer);
        spent = NativeEnvironment.GetThreadTime() - began;
        if (DrawsFrames) return;
        longest = TimeSpan.FromTicks(Math.Max(longest.Ticks, spent.Ticks));
        // The framework frees textures only when it presents a frame.
        if (Frame.Count % UnseenFrames == 0) GraphicsDevice.Present();
    }

    TimeSpan spent, longest;
    long last;

    /// <summary>Returns the processor time in milliseconds that this thread needed for the longest frame since the last call.</summary>
    public double TakeLongest()
    {
        var taken = longest.TotalMilliseconds;
        longest = default;
        return taken;
    }

    protected override void OnDeactivated(object sender, EventArgs args)
    {
        Pointer.Cancel();
        base.OnDeactivated(sender, args);
    }

    PointerState Mouse()
    {
        var mouse = Microsoft.Xna.Framework.Input.Mouse.GetState();
        var notches = (mouse.ScrollWheelValue - wheel) / 120f;
        wheel = mouse.ScrollWheelValue;
        if (!IsActive) Clicks.Forget();
        var (down, pixel) = Clicks.Next(Pressed(mouse.LeftButton), new(mouse.X, mouse.Y));
        var shift = Keyboard.GetState() is var keys && (keys.IsKeyDown(Keys.LeftShift) || keys.IsKeyDown(Keys.RightShift));
        return new(Canvas.FromWindow(pixel), down, notches, null, Pressed(mouse.RightButton), Pressed(mouse.MiddleButton), shift);

        bool Pressed(ButtonState button) => IsActive && button == ButtonState.Pressed;
    }

    /// <summary>Skips drawing and presenting if the frame looks like the last one.</summary>
    protected override bool BeginDraw()
    {
        if (!DrawsFrames || Minimised) return false;
        if (SharesProcessor && Stopwatch.GetElapsedTime(drawn) < pause) return false;
        drawn = Stopwatch.GetTimestamp();
        var began = NativeEnvironment.GetThreadTime();
        var shows = Canvas.Show(Frame.Draw);
        spent += NativeEnvironment.GetThreadTime() - began;
        longest = TimeSpan.FromTicks(Math.Max(longest.Ticks, spent.Ticks));
        return shows && base.BeginDraw();
    }

    protected override void EndDraw()
    {
        base.EndDraw();
        pause = 2 * Stopwatch.GetElapsedTime(drawn);
        if (pause > longestPause) pause = longestPause;
        drawn = Stopwatch.GetTimestamp();
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            TextInput.FullScreenToggled -= ToggleFullScreen;
            Canvas?.Dispose();
        }
        base.Dispose(disposing);
    }
}
