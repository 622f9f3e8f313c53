using Microsoft.Xna.Framework;

namespace Engine;

// The window on its screen: where it stands, and whether anybody can see it.
public sealed partial class Host
{
    /// <summary>
    /// Frames in which a place becomes the player's own. While a window grows to its screen its new size is told before the reason, and
    /// one that comes back may be put elsewhere at first.
    /// </summary>
    const int Settling = 10;

    /// <summary>So long this thread sleeps between two looks at a window that nobody sees.</summary>
    const int Doze = 100;

    /// <summary>No frame takes so long: the machine has slept.</summary>
    static readonly TimeSpan Nap = TimeSpan.FromSeconds(5);

    WindowPlace place, passing;
    int settled, returning;
    bool putAway, fills;

    /// <summary>The framework begins so.</summary>
    bool staysLit = true;

    /// <summary>When the last frame began, by the clock on the wall: others may stand still while the machine sleeps.</summary>
    DateTime seen = DateTime.MaxValue;

    /// <summary>Where the window stands, or will stand when it no longer fills the screen. Null without a window.</summary>
    public WindowPlace? Place => offscreen ? null : place;

    /// <summary>Nobody can see the window: the game rests.</summary>
    public bool Minimised { get; private set; }

    static List<Rectangle> Screens()
    {
        var screens = new List<Rectangle>();
        for (var i = 0; i < Sdl.GetScreenCount(); i++)
            if (Sdl.GetUsable(i, out var free) == 0) screens.Add(new(free.X, free.Y, free.Width, free.Height));
        return screens;
    }

    /// <summary>To be called before the window is seen.</summary>
    void Stand()
    {
        Put();
        if (place.Maximised)
        {
            Sdl.MaximiseWindow(Window.Handle);
            // A busy system may have overlooked it.
            returning = Settling;
        }
        if (place.Whole) Sdl.SetWholeScreen(Window.Handle, Sdl.WindowState.WholeAsScreen);
    }

    /// <summary>
    /// Systems place the window itself, but some its frame as long as it isn't seen. Those don't know the frame's size then, so the sum is right.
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

    /// <summary>Once a frame.</summary>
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
        // The library forgets that a window is maximised when it has been minimised.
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

    /// <summary>A machine doesn't tell that it has slept. The player comes back then as to a window that was put away.</summary>
    void LookAtClock()
    {
        var now = DateTime.UtcNow;
        if (now - seen > Nap && !Minimised) Frame.Pause(false);
        seen = now;
    }

    void LightScreen()
    {
        var lit = Stage.StaysLit && !Minimised;
        if (lit == staysLit) return;
        staysLit = lit;
        if (lit) Sdl.KeepScreenLit();
        else Sdl.LetScreenSleep();
    }

    /// <summary>The framework makes up for frames that were late. Nobody wants those that weren't seen.</summary>
    void KeepTime()
    {
        IsFixedTimeStep = player == null && !Minimised;
        ResetElapsedTime();
    }

    /// <summary>As by the window's own button.</summary>
    public void Minimise()
    {
        if (offscreen) putAway = true;
        else Sdl.MinimiseWindow(Window.Handle);
    }

    /// <summary>Another window has the keyboard now, or this one has it back.</summary>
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

    /// <summary>Brings the window before all others. False if there is none.</summary>
    public bool ComeToFront()
    {
        putAway = false;
        if (offscreen) return false;
        if (Sdl.GetWindowState(Window.Handle).HasFlag(Sdl.WindowState.Minimised)) Sdl.RestoreWindow(Window.Handle);
        Sdl.RaiseWindow(Window.Handle);
        return true;
    }
}
