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

    /// <summary>How far the hand may stray while it clicks at one place.</summary>
    const float SmallMove = 60;

    const float HoldSeconds = .5f;

    /// <summary>
    /// Enter, and a second tap at the same place, reach only what has been there for so long. Otherwise a double press could answer a question that nobody has
    /// read yet, or tap what a closed window had covered.
    /// </summary>
    const float ReadingSeconds = .5f;

    /// <summary>Keys reach what has been visible for so long even if the player never pauses. Otherwise they would seem dead.</summary>
    const float SeenSeconds = 2;

    static SceneObject? pressed, dragged;
    static Vector2 from;
    static double since;
    static bool hasMoved, held;

    /// <summary>Whether the press may become a tap. Widgets react only to such a press, because counters and sliders change when they are pressed.</summary>
    static bool counts;

    static int layoutVersion;

    /// <summary>Where the last press was, whether it counted or not; null if the pointer has moved on or has scrolled since, or a key was used.</summary>
    static Vector2? lastPlace;
    static SceneObject? lastTapped;
    static double lastTapTime;

    /// <summary>What was pressed last, if the pointer was moved to it.</summary>
    static SceneObject? aimedAt;

    /// <summary>When the mouse button or a key was last used, except for clicks that are meant for a new button (<see cref="IsMeant"/>).</summary>
    static double lastActive;

    /// <summary>Half a second without clicks and keys followed this time, so the player has seen what was visible by then.</summary>
    static double lastPause;

    /// <summary>The key that was used last, and when.</summary>
    static Key lastKey;
    static double lastKeyTime;

    /// <summary>What Enter would have tapped just before the last tap.</summary>
    static SceneObject? lastEnterTarget;

    public static PointerState Now { get; private set; }
    public static PointerState Before { get; private set; }

    public static bool WentDown => Now.Down && !Before.Down;
    public static bool WentUp => !Now.Down && Before.Down;

    /// <summary>The object under the pointer, for hover effects.</summary>
    public static SceneObject? Over { get; private set; }

    internal static void Update(in PointerState state)
    {
        Before = Now;
        Now = state;
        // The screen may also change under a pointer that doesn't move.
        if (Now.Position != Before.Position || Now.Down != Before.Down || layoutVersion != Layout.Version) Over = SceneObject.HitTest(Now.Position);
        layoutVersion = Layout.Version;
        if (Now.Wheel != 0 || Moved(Now.Position) > SmallMove) lastPlace = null;
        if (pressed is { Alive: false }) pressed = null;
        if (dragged is { Alive: false }) dragged = null;
        // A long press is no pause.
        if (Before.Down && !IsMeant) lastActive = Frame.RealTime;
        else if (Frame.RealTime - lastActive >= ReadingSeconds) lastPause = Frame.RealTime - ReadingSeconds;

        if (WentDown) Press();
        else if (Now.Down) Move();
        else if (WentUp) Release();
        if (Now.Wheel != 0) Wheel();
    }

    static void Press()
    {
        // These depend on the last press, so they come first.
        counts = Accepts(Now.Position);
        if (Over != aimedAt) aimedAt = Vector2.Distance(from, Now.Position) > SmallMove ? Over : null;
        from = Now.Position;
        since = Frame.RealTime;
        hasMoved = held = false;
        pressed = Over;
        dragged = null;
        for (var at = pressed; at != null; at = at.Parent)
            if (at.Get<IDrag>() is { } drag) Frame.Guard(drag, static d => d.StopMoving());
        if (!counts) return;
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
        EndPress(counts && dragged == null && !held && pressed is { } thing && SceneObject.HitTest(Now.Position) == thing);
        lastPlace = from;
        dragged = null;
    }

    /// <summary>Ends a press or drag without a tap. Called when another window gets the focus: the button is released there.</summary>
    internal static void Cancel()
    {
        if (dragged != null) Frame.Guard(dragged, static d => d.Get<IDrag>()?.EndDrag());
        dragged = null;
        EndPress(false);
    }

    /// <summary>How far this place is from the last press.</summary>
    static float Moved(Vector2 place) => lastPlace is { } last ? Vector2.Distance(last, place) : float.PositiveInfinity;

    /// <summary>Whether a tap at this place would count now.</summary>
    public static bool Accepts(Vector2 place) => SceneObject.HitTest(place) is not { } thing
        || !IsEarly(thing) && (Moved(place) > DragBegins || IsRead(thing)) && (Moved(place) > SmallMove || !IsNewQuestion(thing));

    static bool IsEarly(SceneObject thing) => thing.AwaitsPause && thing.VisibleSince > lastPause;

    /// <summary>Whether the player has moved to a button and clicks it, perhaps again and again. If that ended the pause, the button would seem dead.</summary>
    static bool IsMeant => aimedAt is { AwaitsPause: true, Strict: false };

    /// <summary>Whether the last tap was on the same, unchanged thing, or both that tap and the thing's appearance are long enough ago.</summary>
    static bool IsRead(SceneObject thing) =>
        thing == lastTapped && thing.VisibleSince < lastTapTime || !IsNew(thing) && !TappedJustNow;

    /// <summary>Whether the object has been visible for too short a time to be read.</summary>
    static bool IsNew(SceneObject thing) => Frame.RealTime - thing.VisibleSince < ReadingSeconds;

    /// <summary>
    /// Whether this is the main button of a question that the last tap has opened, and the player hasn't paused since. People who click or press Enter again
    /// and again would sell things without having seen the question. A window that covers the tapped button is a question. If the tapped button has gone, a
    /// new page may have opened, on which people go on clicking. Then only strict buttons are protected.
    /// </summary>
    static bool IsNewQuestion(SceneObject yes) => yes.Key == Key.Enter && yes.VisibleSince > lastPause && yes.VisibleSince >= lastTapTime
        && (yes.Strict || lastTapped is { Active: true } opener && SceneObject.HitTest(opener.Middle) != opener);

    /// <summary>Whether the last tap was so short a time ago that the next one may be the second of a double press.</summary>
    static bool TappedJustNow => Frame.RealTime - lastTapTime < ReadingSeconds;

    static void EndPress(bool tapped)
    {
        if (pressed is not { } thing) return;
        pressed = null;
        // A tap on a window's background, or on the cover while the game waits for its server, has no effect.
        if (tapped && thing.TakesTaps)
        {
            RememberTap(thing);
            if (thing.Debounce) thing.MarkAsNew();
        }
        tapped &= (thing.WidgetFlags & WidgetState.Disabled) == 0;
        foreach (var touch in Touches(thing)) Frame.Guard(touch, t => t.Release(tapped));
        if (tapped) Frame.Guard(thing, static t => t.Tap());
    }

    static void RememberTap(SceneObject thing) => (lastTapped, lastTapTime, lastEnterTarget) = (thing, Frame.RealTime, FindTopmost(Key.Enter));

    /// <summary>Must be called if a text field has used Escape.</summary>
    internal static void RememberEscape(SceneObject field)
    {
        RememberTap(field);
        (lastKey, lastKeyTime) = (Key.Escape, Frame.RealTime);
    }

    /// <summary>Whether this is the second of two quick presses of the same key.</summary>
    internal static bool IsSecondPress(Key key) => key == lastKey && Frame.RealTime - lastKeyTime < ReadingSeconds;

    /// <summary>Taps the object that is bound to a key. Returns false if there is none now.</summary>
    public static bool Press(Key key)
    {
        var target = FindKeyTarget(key);
        if (key != Key.None && !Now.Down) lastActive = Frame.RealTime;
        if (target is not { } thing) return false;
        pressed = thing;
        EndPress(true);
        (lastKey, lastKeyTime) = (key, Frame.RealTime);
        // The next click isn't the second one of a double-click: people close a window with a key and click again at once.
        lastPlace = null;
        return true;
    }

    internal static bool HandlesKey(Key key) => FindKeyTarget(key) != null;

    /// <summary>Finds the object that a key taps now.</summary>
    static SceneObject? FindKeyTarget(Key key)
    {
        // None stands for all other keys and for the repeats of a held key.
        if (Now.Down || key == Key.None) return null;
        var thing = FindTopmost(key);
        if (thing == null || (thing.WidgetFlags & WidgetState.Disabled) != 0) return null;
        var isSeen = !thing.Strict && Frame.RealTime - thing.VisibleSince >= SeenSeconds;
        if (!isSeen && (IsEarly(thing) || IsNewQuestion(thing))) return null;
        return key switch
        {
            // The last tap may have uncovered the button that has the Enter key now.
            Key.Enter when IsNew(thing) || TappedJustNow && thing != lastEnterTarget => null,
            Key.Escape when IsSecondPress(key) && UndoesLastEscape(thing) => null,
            _ => thing,
        };
    }

    /// <summary>
    /// Escape closes several windows in a row, as fast as it is pressed. But a second press mustn't close what the first one has opened, open something after
    /// the first one has closed a window, leave the screen behind that window, or close a window after the first one has only ended the typing.
    /// </summary>
    static bool UndoesLastEscape(SceneObject thing) =>
        lastTapped is { } last && last != thing
        && (last.Debounce || thing.Debounce || last.Get<Input>() != null || thing.Key == Key.Back && last.Key != Key.Back);

    /// <summary>Finds the topmost object that is bound to a key. If the only possible action is to leave, Enter does that too.</summary>
    static SceneObject? FindTopmost(Key key)
    {
        if (Stage.Root.FindKeyTarget(key) is { } thing) return thing;
        var exit = Stage.Root.FindKeyTarget(Key.Escape) ?? Stage.Root.FindKeyTarget(Key.Back);
        return exit != null && (key == Key.Escape || !Stage.Root.HasOtherAction(exit)) ? exit : null;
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
