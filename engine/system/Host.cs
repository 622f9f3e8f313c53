using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;

namespace Engine;

/// <summary>The window that the game lives in, or none: then the same frames are drawn where nobody looks.</summary>
public sealed partial class Host : Game
{
    readonly GraphicsDeviceManager graphics;
    readonly bool offscreen;
    const int UnseenFrames = 100;
    int rate, wheel;

    /// <summary>Opens the window, or starts without one.</summary>
    /// <param name="size">Without it the window stands where the last one stood, and a first one where it looks good.</param>
    public static Host Open(string title, bool offscreen = false, (int Width, int Height)? size = null, WindowPlace? last = null)
    {
        NativeEnvironment.ReturnMemory();
        // The framework's constructor asks for it, and that runs before any of ours.
        if (offscreen) NativeEnvironment.Set("SDL_VIDEODRIVER", "offscreen");
        return new(title, offscreen, size, last);
    }

    Host(string title, bool offscreen, (int Width, int Height)? size, WindowPlace? last)
    {
        this.offscreen = offscreen;
        // Without a display the library would go on drawing for nobody.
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
    }

    public Canvas Canvas { get; private set; } = null!;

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
            KeepTime();
        }
    }

    Func<(float, Hand)>? player;

    protected override void LoadContent()
    {
        Pictures.Start(GraphicsDevice);
        Canvas = new(GraphicsDevice, offscreen, place.Width, place.Height);
        if (!offscreen) Stand();
        // What the window shows has the framework's own size until a frame was presented.
        GraphicsDevice.Present();
        TextInput.Listen();
        Clicks.Listen();
        TextInput.WholeScreen += TurnWhole;
        Opened?.Invoke();
    }

    protected override void Update(GameTime time)
    {
        LookAtWindow();
        LookAtClock();
        LightScreen();
        if (rate != Frame.Rate)
        {
            rate = Frame.Rate;
            TargetElapsedTime = TimeSpan.FromSeconds(1.0 / rate);
        }
        if (!offscreen) Canvas.Resize(Window.ClientBounds.Width, Window.ClientBounds.Height);
        var (seconds, hand) = Player?.Invoke() ?? ((float)time.ElapsedGameTime.TotalSeconds, Mouse());
        if (Minimised)
        {
            // What is fetched or drawn for the game goes on, and whoever starts it again finds it.
            Frame.RunPosted();
            if (Player == null) Thread.Sleep(Doze);
            return;
        }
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
        var shift = Keyboard.GetState() is var keys && (keys.IsKeyDown(Keys.LeftShift) || keys.IsKeyDown(Keys.RightShift));
        return new(Canvas.FromWindow(pixel), down, notches, null, Pressed(mouse.RightButton), Pressed(mouse.MiddleButton), shift);

        bool Pressed(ButtonState button) => IsActive && button == ButtonState.Pressed;
    }

    /// <summary>A frame that looks like the last one is neither drawn nor presented.</summary>
    protected override bool BeginDraw()
    {
        if (!Watched || Minimised) return false;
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
