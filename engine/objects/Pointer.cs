namespace Engine;

/// <summary>What the player's hand does in one frame, in points of the canvas.</summary>
public readonly record struct Hand(Vector2 Position, bool Down, float Wheel = 0, Vector2? Second = null);

/// <summary>Turns the hand's movement into taps, holds and drags of the topmost thing below it.</summary>
public static class Pointer
{
    const float DragBegins = 14;
    const float HoldSeconds = .5f;

    static SceneObject? pressed, dragged;
    static Vector2 from;
    static double since;
    static bool dragging, spent;

    public static Hand Now { get; private set; }
    public static Hand Before { get; private set; }

    public static bool WentDown => Now.Down && !Before.Down;
    public static bool WentUp => !Now.Down && Before.Down;

    /// <summary>What the hand rests on, for looks that answer to it.</summary>
    public static SceneObject? Over { get; private set; }

    internal static void Update(in Hand hand)
    {
        Before = Now;
        Now = hand;
        if (Now.Position != Before.Position || WentDown) Over = SceneObject.Under(Now.Position);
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
        dragging = spent = false;
        pressed = Over;
        dragged = null;
        for (var at = pressed; at != null && dragged == null; at = at.Parent)
            if (at.TakesDrags) dragged = at;
        if (pressed?.Get<ITouch>() is { } touch) Frame.Guard(touch, static t => t.Press(Now.Position));
    }

    static void Move()
    {
        var way = Now.Position - Before.Position;
        if (!dragging && dragged != null && Vector2.Distance(from, Now.Position) > DragBegins)
        {
            dragging = true;
            if (pressed != dragged) Let(false);
            Frame.Guard(dragged, static d => d.Get<IDrag>()?.BeginDrag(from));
            way = Now.Position - from;
        }
        if (dragging && dragged is { } thing && way != Vector2.Zero)
        {
            Frame.Guard(thing, t => t.Get<IDrag>()?.Drag(Now.Position, way));
            Frame.Guard(thing, t => t.Drag(way));
        }
        if (!dragging && !spent && pressed is { } held && Frame.RealTime - since >= HoldSeconds)
        {
            spent = true;
            Frame.Guard(held, static h => spent = h.Hold());
        }
    }

    static void Release()
    {
        if (dragging && dragged != null) Frame.Guard(dragged, static d => d.Get<IDrag>()?.EndDrag());
        Let(!dragging && !spent && pressed is { } thing && SceneObject.Under(Now.Position) == thing);
        dragged = null;
        dragging = false;
    }

    static void Let(bool tapped)
    {
        if (pressed is not { } thing) return;
        pressed = null;
        if (thing.Get<ITouch>() is { } touch) Frame.Guard(touch, t => t.Release(tapped));
        else if (tapped) Frame.Guard(thing, static t => t.Tap());
    }

    static void Wheel()
    {
        for (var at = SceneObject.Under(Now.Position); at != null; at = at.Parent)
            if (at.Get<IWheel>() is { } wheel)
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
