using Microsoft.Xna.Framework;

namespace Engine;

// The window on the screen: its place, and whether it can be seen.
public sealed partial class Host
{
    /// <summary>
    /// Number of frames after which a new place of the window is stored. While a window is being maximised, its new size is reported
    /// before the new state, and a restored window may first appear in another place.
    /// </summary>
    const int Settling = 10;

    /// <summary>Milliseconds between two frames while the window is minimised.</summary>
    const int Doze = 100;

    /// <summary>If there is a longer gap between two frames, the machine was asleep.</summary>
    static readonly TimeSpan Nap = TimeSpan.FromSeconds(5);

    WindowPlace place, passing;
    int settled, returning;
    bool putAway, fills;

    /// <summary>The framework starts with the screen saver off.</summary>
    bool staysLit = true;

    /// <summary>Start of the last frame by the system clock: other clocks may stop while the machine sleeps.</summary>
    DateTime seen = DateTime.MaxValue;

    /// <summary>Place of the window, or the place to which it returns from full screen. Null without a window.</summary>
    public WindowPlace? Place => offscreen ? null : place;

    /// <summary>Whether the window is minimised; the game is paused then.</summary>
    public bool Minimised { get; private set; }

    static List<Rectangle> Screens()
    {
        var screens = new List<Rectangle>();
        for (var i = 0; i < Sdl.GetScreenCount(); i++)
            if (Sdl.GetUsable(i, out var free) == 0) screens.Add(new(free.X, free.Y, free.Width, free.Height));
        return screens;
    }

    /// <summary>Must be called before the window is shown.</summary>
    void Stand()
    {
        Put();
        if (place.Maximised)
        {
            Sdl.MaximiseWindow(Window.Handle);
            // A busy system may have missed the request.
            returning = Settling;
        }
        if (place.Whole) Sdl.SetWholeScreen(Window.Handle, Sdl.WindowState.WholeAsScreen);
    }

    /// <summary>
    /// Moves the window to its stored place. Some systems expect the position of the window's frame instead of its content until the window is shown,
    /// but they also report a frame size of 0 until then, so the sum is always right.
    /// </summary>
    void Put()
    {
        _ = Sdl.GetBorders(Window.Handle, out var top, out var left, out _, out _);
        Sdl.SetWindowPosition(Window.Handle, place.X + left, place.Y + top);
    }

    WindowPlace Stands()
    {
        _ = Sdl.GetBorders(Window.Handle, out var top, out var left, out var bottom, out var right);
        Sdl.GetWindowPosition(Window.Handle, out var x, out var y);
        Sdl.GetWindowSize(Window.Handle, out var width, out var height);
        return new(x - left, y - top, width, height) { Frame = new(left + right, top + bottom) };
    }

    /// <summary>Called once a frame.</summary>
    void LookAtWindow()
    {
        var state = offscreen ? default : Sdl.GetWindowState(Window.Handle);
        Rest(putAway || state.HasFlag(Sdl.WindowState.Minimised));
        if (offscreen || Minimised) return;
        place = place with { Whole = state.HasFlag(Sdl.WindowState.Whole) };
        if (place.Whole) return;
        if (returning > 0)
        {
            ComeBack(state);
            return;
        }
        var now = Stands();
        settled = now == passing ? settled + 1 : 0;
        passing = now;
        if (settled < Settling) return;
        // SDL no longer reports a window as maximised after it was minimised.
        if (settled == Settling) fills = Screens().Exists(now.Fills);
        place = fills || state.HasFlag(Sdl.WindowState.Maximised) ? place with { Maximised = true } : now;
    }

    void ComeBack(Sdl.WindowState state)
    {
        returning--;
        if (place.Maximised)
        {
            if (!state.HasFlag(Sdl.WindowState.Maximised)) Sdl.MaximiseWindow(Window.Handle);
        }
        else if (Stands() is var now && (now.X, now.Y) != (place.X, place.Y)) Put();
    }

    void TurnWhole()
    {
        if (offscreen) return;
        var whole = !Sdl.GetWindowState(Window.Handle).HasFlag(Sdl.WindowState.Whole);
        returning = whole ? 0 : Settling;
        _ = Sdl.SetWholeScreen(Window.Handle, whole ? Sdl.WindowState.WholeAsScreen : default);
    }

    void Rest(bool now)
    {
        if (Minimised == now) return;
        Minimised = now;
        KeepTime();
        Frame.Pause(now);
    }

    /// <summary>There is no event for a machine that was asleep. The game continues as after a minimised window.</summary>
    void LookAtClock()
    {
        var now = DateTime.UtcNow;
        if (now - seen > Nap && !Minimised) Frame.Pause(false);
        seen = now;
    }

    void LightScreen()
    {
        var lit = Stage.KeepScreenOn && !Minimised;
        if (lit == staysLit) return;
        staysLit = lit;
        if (lit) Sdl.KeepScreenLit();
        else Sdl.LetScreenSleep();
    }

    /// <summary>The framework catches up on late frames; frames missed while the window was minimised must be skipped.</summary>
    void KeepTime()
    {
        IsFixedTimeStep = player == null && !Minimised;
        ResetElapsedTime();
    }

    /// <summary>Minimises the window, as its own button does.</summary>
    public void Minimise()
    {
        if (offscreen) putAway = true;
        else Sdl.MinimiseWindow(Window.Handle);
    }

    /// <summary>Simulates that the window loses the keyboard focus or gets it back.</summary>
    internal unsafe void Turn(bool away)
    {
        const int eventSize = 56, windowAt = 8, whatAt = 12;
        const uint window = 0x200;
        const byte focusGained = 12, focusLost = 13;
        var happening = stackalloc byte[eventSize];
        new Span<byte>(happening, eventSize).Clear();
        (*(uint*)happening, *(uint*)(happening + windowAt), happening[whatAt]) = (window, Sdl.GetWindowId(Window.Handle), away ? focusLost : focusGained);
        _ = Sdl.PushEvent(happening);
    }

    /// <summary>Brings the window to the front. Returns false if there is none.</summary>
    public bool ComeToFront()
    {
        putAway = false;
        if (offscreen) return false;
        if (Sdl.GetWindowState(Window.Handle).HasFlag(Sdl.WindowState.Minimised)) Sdl.RestoreWindow(Window.Handle);
        Sdl.RaiseWindow(Window.Handle);
        return true;
    }
}
