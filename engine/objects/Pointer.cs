namespace Engine;

/// <summary>State of the mouse or finger in one frame, in canvas points.</summary>
/// <param name="Right">The right mouse button. Only developer tools use it and the middle one.</param>
/// <param name="Shift">Whether Shift is held: a tap then extends the selection of a text field.</param>
public readonly record struct PointerState(
    Vector2 Position, bool Down, float Wheel = 0, Vector2? Second = null, bool Right = false, bool Middle = false, bool Shift = false);

/// <summary>Turns pointer input into taps, holds and drags of the topmost object under the pointer.</summary>
public static class Pointer
{
    const float DragBegins = 14;
    const float HoldSeconds = .5f;

    static SceneObject? pressed, dragged;
    static Vector2 from;
    static double since;
    static bool far, held;
    static int seen;

    public static PointerState Now { get; private set; }
    public static PointerState Before { get; private set; }

    public static bool WentDown => Now.Down && !Before.Down;
    public static bool WentUp => !Now.Down && Before.Down;

    /// <summary>The object under the pointer, for hover effects.</summary>
    public static SceneObject? Over { get; private set; }

    internal static void Update(in PointerState hand)
    {
        Before = Now;
        Now = hand;
        // The screen may also change under a pointer that doesn't move.
        if (Now.Position != Before.Position || Now.Down != Before.Down || seen != Layout.Version) Over = SceneObject.Under(Now.Position);
        seen = Layout.Version;
        if (pressed is { Alive: false }) pressed = null;
        if (dragged is { Alive: false }) dragged = null;

        if (WentDown) Press();
        else if (Now.Down) Move();
        else if (WentUp) Release();
        if (Now.Wheel != 0) Wheel();
    }

    static void Press()
    {
        from = Now.Position;
        since = Frame.RealTime;
        far = held = false;
        pressed = Over;
        dragged = null;
        for (var at = pressed; at != null; at = at.Parent)
            if (at.Get<IDrag>() is { } drag) Frame.Guard(drag, static d => d.Halt());
        foreach (var touch in Touches(pressed)) Frame.Guard(touch, static t => t.Press(Now.Position));
    }

    static void Move()
    {
        var way = Now.Position - Before.Position;
        if (!far && Vector2.Distance(from, Now.Position) > DragBegins)
        {
            far = true;
            way = Now.Position - from;
            BeginDrag(way);
        }
        if (dragged is { } thing && way != Vector2.Zero)
        {
            Frame.Guard(thing, t => t.Get<IDrag>()?.Drag(Now.Position, way));
            Frame.Guard(thing, t => t.Drag(way));
        }
        if (!far && !held && pressed is { } resting && Frame.RealTime - since >= HoldSeconds) Frame.Guard(resting, static r => held = r.Hold());
    }

    /// <summary>
    /// The nearest object that moves in this direction takes the drag; failing that, one that moves in the other direction; failing that, any that can be
    /// dragged. A pressed object inside it is no longer tapped.
    /// </summary>
    static void BeginDrag(Vector2 way)
    {
        dragged = Nearest(thing => thing.TakesDrag(way)) ?? Nearest(thing => thing.TakesDrag(new(way.Y, way.X)))
            ?? Nearest(static thing => thing.TakesDrags);
        if (dragged == null) return;
        if (pressed != dragged) Let(false);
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
        Let(dragged == null && !held && pressed is { } thing && SceneObject.Under(Now.Position) == thing);
        dragged = null;
    }

    static void Let(bool tapped)
    {
        if (pressed is not { } thing) return;
        pressed = null;
        tapped &= (thing.Widget & WidgetState.Disabled) == 0;
        foreach (var touch in Touches(thing)) Frame.Guard(touch, t => t.Release(tapped));
        if (tapped) Frame.Guard(thing, static t => t.Tap());
    }

    /// <summary>Taps the object that is bound to a key. Returns false if there is none now.</summary>
    public static bool Press(Key key)
    {
        if (Answering(key) is not { } thing) return false;
        pressed = thing;
        Let(true);
        return true;
    }

    internal static bool Answers(Key key) => Answering(key) != null;

    /// <summary>Finds the object that a key taps. If the only possible action is to leave, Enter does that too.</summary>
    static SceneObject? Answering(Key key)
    {
        // None stands for all other keys and for the repeats of a held key.
        if (Now.Down || key == Key.None) return null;
        var thing = Stage.Root.Answering(key);
        if (thing == null && (Stage.Root.Answering(Key.Escape) ?? Stage.Root.Answering(Key.Back)) is { } way
            && (key == Key.Escape || !Stage.Root.OffersMore(way))) thing = way;
        return thing != null && (thing.Widget & WidgetState.Disabled) == 0 ? thing : null;
    }

    static ITouch[] Touches(SceneObject? thing) => thing?.Components.OfType<ITouch>().ToArray() ?? [];

    static void Wheel()
    {
        for (var at = SceneObject.Under(Now.Position); at != null; at = at.Parent)
            if (at.Get<IWheel>() is { Turns: true } wheel)
            {
                Frame.Guard(wheel, static w => w.Wheel(Now.Wheel));
                return;
            }
    }

    internal static void Clear()
    {
        pressed = dragged = Over = null;
        Now = Before = default;
    }
}
