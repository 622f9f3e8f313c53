using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;

namespace Engine;

/// <summary>The window that the game lives in, or none: then the same frames are drawn where nobody looks.</summary>
public sealed class Host : Game
{
    readonly GraphicsDeviceManager graphics;
    readonly bool offscreen;
    readonly (int Width, int Height) size;
    const int UnseenFrames = 100;
    int rate, wheel;

    /// <summary>Opens the window, or starts without one.</summary>
    public static Host Open(string title, bool offscreen = false, int width = 1280, int height = 720)
    {
        NativeEnvironment.ReturnMemory();
        // The framework's constructor asks for it, and that runs before any of ours.
        if (offscreen) NativeEnvironment.Set("SDL_VIDEODRIVER", "offscreen");
        return new(title, offscreen, width, height);
    }

    Host(string title, bool offscreen, int width, int height)
    {
        this.offscreen = offscreen;
        size = (width, height);
        // Without a display the library would go on drawing for nobody.
        if (!offscreen && Sdl.VideoDriver is "" or "offscreen" or "dummy") throw new NoDisplayException();
        graphics = new(this)
        {
            PreferredBackBufferWidth = width,
            PreferredBackBufferHeight = height,
            GraphicsProfile = GraphicsProfile.HiDef,
            SynchronizeWithVerticalRetrace = !offscreen,
        };
        Window.Title = title;
        Window.AllowUserResizing = true;
        IsMouseVisible = true;
        InactiveSleepTime = TimeSpan.Zero;
        Activated += (_, _) => Leave(false);
        Deactivated += (_, _) => Leave(Minimised);
    }

    public Canvas Canvas { get; private set; }

    /// <summary>Somebody looks at the frames. Those that nobody sees needn't be drawn.</summary>
    public bool Watched { get; set; } = true;

    /// <summary>The window stands; now the game may fill it.</summary>
    public event Action? Opened;

    /// <summary>Plays in place of a person: says how much time passes in the next frame, and what the hand does.</summary>
    public Func<(float Seconds, Hand Hand)>? Player
    {
        get => player;
        set
        {
            player = value;
            IsFixedTimeStep = value == null;
        }
    }

    Func<(float, Hand)>? player;

    bool left;

    /// <summary>The window's place on the screen and its size; null while it fills the screen, and without a window.</summary>
    public (int X, int Y, int Width, int Height)? Place
    {
        get => offscreen || graphics.IsFullScreen || Minimised ? null
            : (Window.Position.X, Window.Position.Y, Window.ClientBounds.Width, Window.ClientBounds.Height);
        set
        {
            // A screen that it stood on may be gone.
            var screen = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
            if (!offscreen && value is { X: >= 0, Y: >= 0 } place && place.X < screen.Width - 100 && place.Y < screen.Height - 100)
                Window.Position = new(place.X, place.Y);
        }
    }

    /// <summary>Brings the window before all others. False if there is none.</summary>
    public bool ComeToFront()
    {
        const int minimised = 0x40;
        if (offscreen) return false;
        if ((Sdl.GetWindowFlags(Window.Handle) & minimised) != 0) Sdl.RestoreWindow(Window.Handle);
        Sdl.RaiseWindow(Window.Handle);
        return true;
    }

    void TurnWhole()
    {
        if (offscreen) return;
        graphics.HardwareModeSwitch = false;
        graphics.ToggleFullScreen();
    }

    bool Minimised => Window.ClientBounds.Width == 0 || Window.ClientBounds.Height == 0;

    void Leave(bool now)
    {
        if (left == now) return;
        left = now;
        Frame.Pause(now);
    }

    protected override void LoadContent()
    {
        Pictures.Start(GraphicsDevice);
        Canvas = new(GraphicsDevice, offscreen, size.Width, size.Height);
        TextInput.Listen();
        Clicks.Listen();
        TextInput.WholeScreen += TurnWhole;
        Opened?.Invoke();
    }

    protected override void Update(GameTime time)
    {
        if (rate != Frame.Rate)
        {
            rate = Frame.Rate;
            TargetElapsedTime = TimeSpan.FromSeconds(1.0 / rate);
        }
        if (!offscreen) Canvas.Resize(Window.ClientBounds.Width, Window.ClientBounds.Height);
        var (seconds, hand) = Player?.Invoke() ?? ((float)time.ElapsedGameTime.TotalSeconds, Mouse());
        var began = NativeEnvironment.Worked();
        Pictures.Update();
        Sounds.Passed = (float)Stopwatch.GetElapsedTime(last).TotalSeconds;
        last = Stopwatch.GetTimestamp();
        Frame.Step(seconds, hand);
        spent = NativeEnvironment.Worked() - began;
        if (Watched) return;
        longest = TimeSpan.FromTicks(Math.Max(longest.Ticks, spent.Ticks));
        // The framework frees textures only when it presents a frame.
        if (Frame.Count % UnseenFrames == 0) GraphicsDevice.Present();
    }

    TimeSpan spent, longest;
    long last;

    /// <summary>Milliseconds that this thread worked for the longest frame since the last time that somebody asked.</summary>
    public double TakeLongest()
    {
        var taken = longest.TotalMilliseconds;
        longest = default;
        return taken;
    }

    Hand Mouse()
    {
        var mouse = Microsoft.Xna.Framework.Input.Mouse.GetState();
        var notches = (mouse.ScrollWheelValue - wheel) / 120f;
        wheel = mouse.ScrollWheelValue;
        if (!IsActive) Clicks.Forget();
        var (down, pixel) = Clicks.Next(Pressed(mouse.LeftButton), new(mouse.X, mouse.Y));
        return new(Canvas.FromWindow(pixel), down, notches, null, Pressed(mouse.RightButton), Pressed(mouse.MiddleButton));

        bool Pressed(ButtonState button) => IsActive && button == ButtonState.Pressed;
    }

    /// <summary>A frame that looks like the last one is neither drawn nor presented.</summary>
    protected override bool BeginDraw()
    {
        if (!Watched) return false;
        var began = NativeEnvironment.Worked();
        var shows = Canvas.Show(Frame.Draw);
        spent += NativeEnvironment.Worked() - began;
        longest = TimeSpan.FromTicks(Math.Max(longest.Ticks, spent.Ticks));
        return shows && base.BeginDraw();
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            TextInput.WholeScreen -= TurnWhole;
            Canvas?.Dispose();
        }
        base.Dispose(disposing);
    }
}
