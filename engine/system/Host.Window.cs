using Microsoft.Xna.Framework;

namespace Engine;

// The window on the screen: its place, and whether it can be seen.
public sealed partial class Host
{
    /// <summary>
    /// Number of frames after which a new place of the window is stored. While a window is being maximised, its new size is reported
    /// before the new state, and a restored window may first appear in another place.
    /// </summary>
    const int StableFrames = 10;

    /// <summary>Milliseconds between two frames while the window is minimised.</summary>
    const int MinimisedDelay = 100;

    /// <summary>If there is a longer gap between two frames, the machine was asleep.</summary>
    static readonly TimeSpan SleepGap = TimeSpan.FromSeconds(5);

    WindowPlace place, lastPlace;
    int unchangedFrames, restoringFrames;
    bool simulatesMinimised, fillsScreen;

    /// <summary>The framework starts with the screen saver off.</summary>
    bool keepsScreenOn = true;

    /// <summary>Start of the last frame by the system clock: other clocks may stop while the machine sleeps.</summary>
    DateTime lastFrameTime = DateTime.MaxValue;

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
    void RestorePlace()
    {
        ApplyPlace();
        if (place.Maximised)
        {
            Sdl.MaximiseWindow(Window.Handle);
            // A busy system may have missed the request.
            restoringFrames = StableFrames;
        }
        if (place.FullScreen) Sdl.SetFullScreen(Window.Handle, Sdl.WindowState.FullScreenDesktop);
    }

    /// <summary>
    /// Moves the window to its stored place. Some systems expect the position of the window's frame instead of its content until the window is shown,
    /// but they also report a frame size of 0 until then, so the sum is always right.
    /// </summary>
    void ApplyPlace()
    {
        _ = Sdl.GetBorders(Window.Handle, out var top, out var left, out _, out _);
        Sdl.SetWindowPosition(Window.Handle, place.X + left, place.Y + top);
    }

    WindowPlace ReadPlace()
    {
        _ = Sdl.GetBorders(Window.Handle, out var top, out var left, out var bottom, out var right);
        Sdl.GetWindowPosition(Window.Handle, out var x, out var y);
        Sdl.GetWindowSize(Window.Handle, out var width, out var height);
        return new(x - left, y - top, width, height) { Frame = new(left + right, top + bottom) };
    }

    /// <summary>Called once a frame.</summary>
    void CheckWindow()
    {
        var state = offscreen ? default : Sdl.GetWindowState(Window.Handle);
        SetMinimised(simulatesMinimised || state.HasFlag(Sdl.WindowState.Minimised));
        if (offscreen || Minimised) return;
        place = place with { FullScreen = state.HasFlag(Sdl.WindowState.FullScreen) };
        if (place.FullScreen) return;
        if (restoringFrames > 0)
        {
            ContinueRestore(state);
            return;
        }
        var now = ReadPlace();
        unchangedFrames = now == lastPlace ? unchangedFrames + 1 : 0;
        lastPlace = now;
        if (unchangedFrames < StableFrames) return;
        // SDL no longer reports a window as maximised after it was minimised.
        if (unchangedFrames == StableFrames) fillsScreen = Screens().Exists(now.Fills);
        place = fillsScreen || state.HasFlag(Sdl.WindowState.Maximised) ? place with { Maximised = true } : now;
    }

    void ContinueRestore(Sdl.WindowState state)
    {
        restoringFrames--;
        if (place.Maximised)
        {
            if (!state.HasFlag(Sdl.WindowState.Maximised)) Sdl.MaximiseWindow(Window.Handle);
        }
        else if (ReadPlace() is var now && (now.X, now.Y) != (place.X, place.Y)) ApplyPlace();
    }

    void ToggleFullScreen()
    {
        if (offscreen) return;
        var whole = !Sdl.GetWindowState(Window.Handle).HasFlag(Sdl.WindowState.FullScreen);
        restoringFrames = whole ? 0 : StableFrames;
        _ = Sdl.SetFullScreen(Window.Handle, whole ? Sdl.WindowState.FullScreenDesktop : default);
    }

    void SetMinimised(bool now)
    {
        if (Minimised == now) return;
        Minimised = now;
        ResetTiming();
        Frame.Pause(now);
    }

    /// <summary>There is no event for a machine that was asleep. The game continues as after a minimised window.</summary>
    void CheckForSleep()
    {
        var now = DateTime.UtcNow;
        if (now - lastFrameTime > SleepGap && !Minimised) Frame.Pause(false);
        lastFrameTime = now;
    }

    void UpdateScreenSaver()
    {
        var lit = Stage.KeepScreenOn && !Minimised;
        if (lit == keepsScreenOn) return;
        keepsScreenOn = lit;
        if (lit) Sdl.DisableScreenSaver();
        else Sdl.EnableScreenSaver();
    }

    /// <summary>The framework catches up on late frames; frames missed while the window was minimised must be skipped.</summary>
    void ResetTiming()
    {
        IsFixedTimeStep = inputSource == null && !Minimised;
        ResetElapsedTime();
    }

    /// <summary>Minimises the window, as its own button does.</summary>
    public void Minimise()
    {
        if (offscreen) simulatesMinimised = true;
        else Sdl.MinimiseWindow(Window.Handle);
    }

    /// <summary>Simulates that the window loses the keyboard focus or gets it back.</summary>
    internal unsafe void SimulateFocusChange(bool lost)
    {
        const int eventSize = 56, windowAt = 8, whatAt = 12;
        const uint window = 0x200;
        const byte focusGained = 12, focusLost = 13;
        var sdlEvent = stackalloc byte[eventSize];
        new Span<byte>(sdlEvent, eventSize).Clear();
        (*(uint*)sdlEvent, *(uint*)(sdlEvent + windowAt), sdlEvent[whatAt]) = (window, Sdl.GetWindowId(Window.Handle), lost ? focusLost : focusGained);
        _ = Sdl.PushEvent(sdlEvent);
    }

    /// <summary>Brings the window to the front. Returns false if there is none.</summary>
    public bool ComeToFront()
    {
        simulatesMinimised = false;
        if (offscreen) return false;
        if (Sdl.GetWindowState(Window.Handle).HasFlag(Sdl.WindowState.Minimised)) Sdl.RestoreWindow(Window.Handle);
        Sdl.RaiseWindow(Window.Handle);
        return true;
    }
}
