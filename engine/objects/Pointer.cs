namespace Engine;

/// <summary>State of the mouse or finger in one frame, in canvas points.</summary>
/// <param name="Right">The right mouse button. Only developer tools use it and the middle one.</param>
/// <param name="Shift">Whether Shift is held: a tap then extends the selection of a text field.</param>
public readonly record struct PointerState(
    Vector2 Position, bool Down, float Wheel = 0, Vector2? Second = null, bool Right = false, bool Middle = false, bool Shift = false);

/// <summary>
/// Turns pointer input into taps, holds and drags of the topmost object under the pointer. <see cref="PressGuard"/> decides which presses count.
/// </summary>
public static class Pointer
{
    const float DragBegins = 14, HoldSeconds = .5f;

    static SceneObject? pressed, dragged;
    static Vector2 from;
    static double since;
    static bool hasMoved, held;
    static int layoutVersion;

    public static PointerState Now { get; private set; }
    public static PointerState Before { get; private set; }

    public static bool WentDown => Now.Down && !Before.Down;
    public static bool WentUp => !Now.Down && Before.Down;

    /// <summary>The object under the pointer, for hover effects.</summary>
    public static SceneObject? Over { get; private set; }

    /// <summary>Whether the press may become a tap. Widgets react only to such a press, because counters and sliders change when they are pressed.</summary>
    internal static bool PressCounts { get; private set; }

    internal static void Update(in PointerState state)
    {
        Before = Now;
        Now = state;
        // The screen may also change under a pointer that doesn't move.
        if (Now.Position != Before.Position || Now.Down != Before.Down || layoutVersion != Layout.Version) Over = SceneObject.HitTest(Now.Position);
        layoutVersion = Layout.Version;
        if (pressed is { Alive: false }) pressed = null;
        if (dragged is { Alive: false }) dragged = null;
        PressGuard.Update();

        if (WentDown) Press();
        else if (Now.Down) Move();
        else if (WentUp)
        {
            // If frames take long, a quick swipe may be over in the next one.
            if (!hasMoved && Now.Position != Before.Position) Move();
            Release();
        }
        if (Now.Wheel != 0) Wheel();
    }

    static void Press()
    {
        PressCounts = Accepts(Now.Position);
        PressGuard.RememberClick();
        from = Now.Position;
        since = Frame.RealTime;
        hasMoved = held = false;
        pressed = Over;
        dragged = null;
        for (var at = pressed; at != null; at = at.Parent)
            if (at.Get<IDrag>() is { } drag) Frame.Guard(drag, static d => d.StopMoving());
        if (!PressCounts) return;
        foreach (var touch in Touches(pressed)) Frame.Guard(touch, static t => t.Press(Now.Position));
    }

    static void Move()
    {
        var delta = Now.Position - Before.Position;
        if (!hasMoved && Vector2.Distance(from, Now.Position) > DragBegins)
        {
            hasMoved = true;
            delta = Now.Position - from;
            BeginDrag(delta);
        }
        if (dragged is { } thing && delta != Vector2.Zero)
        {
            Frame.Guard(thing, t => t.Get<IDrag>()?.Drag(Now.Position, delta));
            Frame.Guard(thing, t => t.Drag(delta));
        }
        if (!hasMoved && !held && pressed is { } resting && Frame.RealTime - since >= HoldSeconds) Frame.Guard(resting, static r => held = r.Hold());
    }

    /// <summary>
    /// The nearest object that moves in this direction takes the drag; failing that, one that moves in the other direction; failing that, any that can be
    /// dragged. A pressed object inside it is no longer tapped.
    /// </summary>
    static void BeginDrag(Vector2 delta)
    {
        dragged = Nearest(thing => thing.TakesDrag(delta)) ?? Nearest(thing => thing.TakesDrag(new(delta.Y, delta.X)))
            ?? Nearest(static thing => thing.TakesDrags);
        if (dragged == null) return;
        if (pressed != dragged) EndPress(false);
        Frame.Guard(dragged, static d => d.Get<IDrag>()?.BeginDrag(from));
    }

    static SceneObject? Nearest(Func<SceneObject, bool> takes)
    {
        var thing = pressed;
        while (thing != null && !takes(thing)) thing = thing.Parent;
        return thing;
    }

    static void Release()
    {
        if (dragged != null) Frame.Guard(dragged, static d => d.Get<IDrag>()?.EndDrag());
        EndPress(PressCounts && dragged == null && !held && pressed is { } thing && SceneObject.HitTest(Now.Position) == thing);
        dragged = null;
    }

    /// <summary>Ends a press or drag without a tap. Called when another window gets the focus: the button is released there.</summary>
    internal static void Cancel()
    {
        if (dragged != null) Frame.Guard(dragged, static d => d.Get<IDrag>()?.EndDrag());
        dragged = null;
        EndPress(false);
    }

    /// <summary>Whether a tap at this place would count now.</summary>
    public static bool Accepts(Vector2 place) => SceneObject.HitTest(place) is not { } thing || PressGuard.Accepts(thing, place);

    static void EndPress(bool tapped, Key key = Key.None)
    {
        if (pressed is not { } thing) return;
        pressed = null;
        // A tap on a window's background, or on the cover while the game waits for its server, has no effect.
        if (tapped && thing.TakesTaps) PressGuard.RememberTap(thing, key);
        tapped &= (thing.WidgetFlags & WidgetState.Disabled) == 0;
        foreach (var touch in Touches(thing)) Frame.Guard(touch, t => t.Release(tapped));
        if (tapped) Frame.Guard(thing, static t => t.Tap());
    }

    /// <summary>Taps the object that is bound to a key. Returns false if there is none now.</summary>
    public static bool Press(Key key)
    {
        var target = FindKeyTarget(key);
        if (key != Key.None && !Now.Down) PressGuard.RememberKey();
        if (target == null) return false;
        pressed = target;
        EndPress(true, key);
        return true;
    }

    /// <summary>What was tapped last, with the pointer or a key.</summary>
    public static SceneObject? LastTapped => PressGuard.LastTapped;

    /// <summary>Repeats the last tap if it was meant for this object and would still hit it.</summary>
    public static void Repeat(SceneObject? thing)
    {
        if (thing is { Active: true } && PressGuard.WasMeantFor(thing) && SceneObject.HitTest(thing.Middle) == thing
            && (thing.WidgetFlags & WidgetState.Disabled) == 0) thing.Tap();
    }

    internal static bool HandlesKey(Key key) => FindKeyTarget(key) != null;

    /// <summary>Finds the object that a key taps now.</summary>
    static SceneObject? FindKeyTarget(Key key)
    {
        // None stands for all other keys and for the repeats of a held key.
        if (Now.Down || key == Key.None || SceneObject.FindTopmost(key) is not { } thing) return null;
        return (thing.WidgetFlags & WidgetState.Disabled) == 0 && PressGuard.Accepts(thing, key) ? thing : null;
    }

    static ITouch[] Touches(SceneObject? thing) => thing?.Components.OfType<ITouch>().ToArray() ?? [];

    static void Wheel()
    {
        for (var at = SceneObject.HitTest(Now.Position); at != null; at = at.Parent)
            if (at.Get<IWheel>() is { CanScroll: true } wheel)
            {
                Frame.Guard(wheel, static w => w.Wheel(Now.Wheel));
                return;
            }
    }
}
