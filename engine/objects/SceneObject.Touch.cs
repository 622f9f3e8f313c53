namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>Objects smaller than this also take taps just beside them.</summary>
    const float SmallestTarget = 84;

    [XmlName("tap")] public event Action? Tapped;
    [XmlName("hold")] public event Action? Held;
    [XmlName("drag")] public event Action<Vector2>? Dragged;

    /// <summary>The handler of <c>tap</c> as written in the screen file.</summary>
    public string? Handler { get; internal set; }

    /// <summary>Keys that also tap this object. If several objects have the same key, the topmost one that could be tapped gets it.</summary>
    public Key Key { get; set; }

    /// <summary>Takes taps that would otherwise reach what lies below.</summary>
    public bool Blocks { get; set; }

    // "Quick clicks" in screens/README.md explains which buttons need the next three.

    /// <summary>Whether a double-click, or pressing Escape twice, counts as one tap.</summary>
    public bool Debounce { get; set; }

    /// <summary>Whether this decides something, as the main button of a question always does, and a single quick click isn't enough for it.</summary>
    public bool AwaitsPause { get; set; }

    /// <summary>Whether this answers a question, and this costs money or can't be undone. Then only repeated clicks need no pause.</summary>
    public bool Strict { get; set; }

    public bool TakesTaps => Tapped != null || Held != null || Get<ITouch>() != null;
    internal bool TakesDrags => Dragged != null || Get<IDrag>() != null;
    internal bool TakesDrag(Vector2 delta) => Dragged != null || Get<IDrag>()?.CanDrag(delta) == true;

    internal void Tap() => Tapped?.Invoke();
    internal bool Hold()
    {
        Held?.Invoke();
        return Held != null;
    }
    internal void Drag(Vector2 delta) => Dragged?.Invoke(delta);

    /// <summary>The topmost object that takes a touch at this point.</summary>
    public static SceneObject? HitTest(Vector2 canvas)
    {
        var exact = Stage.Root.Hit(canvas, 0, null, out _);
        if (exact is { TakesTaps: true }) return exact;
        return Stage.Root.Hit(canvas, SmallestTarget, exact, out _) ?? exact;
    }

    /// <summary>Whether the pointer is on this object or on something inside it.</summary>
    public bool IsUnderPointer
    {
        get
        {
            for (var at = Pointer.Over; at != null; at = at.Parent)
                if (at == this) return true;
            return false;
        }
    }

    /// <summary>The topmost object that is bound to a key. If the only possible action is to leave, Enter does that too.</summary>
    internal static SceneObject? FindTopmost(Key key)
    {
        if (Stage.Root.FindKeyTarget(key) is { } thing) return thing;
        var exit = Stage.Root.FindKeyTarget(Key.Escape) ?? Stage.Root.FindKeyTarget(Key.Back);
        return exit != null && (key == Key.Escape || !Stage.Root.HasOtherAction(exit)) ? exit : null;
    }

    /// <summary>The topmost object in this one that is bound to a key.</summary>
    internal SceneObject? FindKeyTarget(Key key)
    {
        if (!shown || alpha <= 0) return null;
        for (var i = children.Count - 1; i >= 0; i--)
            if (children[i].FindKeyTarget(key) is { } found) return found;
        return (Key & key) != 0 && TakesTaps && HitTest(Middle) == this ? this : null;
    }

    /// <summary>Whether anything in this object can be tapped that does something else than <paramref name="than"/>.</summary>
    internal bool HasOtherAction(SceneObject than)
    {
        if (!shown || alpha <= 0) return false;
        if (TakesTaps && this != than && (Handler == null || Handler != than.Handler) && HitTest(Middle) == this) return true;
        for (var i = children.Count - 1; i >= 0; i--)
            if (children[i].HasOtherAction(than)) return true;
        return false;
    }

    SceneObject? Hit(Vector2 above, float smallest, SceneObject? end, out bool ended)
    {
        ended = false;
        if (!shown || alpha <= 0 || !Matrix3x2.Invert(Matrix, out var back)) return null;
        var point = Vector2.Transform(above, back);
        var area = Area;
        var inside = area.Contains(point);
        if (Clips && !inside) return null;
        for (var i = children.Count - 1; i >= 0; i--)
            if (children[i].Hit(point, smallest, end, out ended) is { } hit) return hit;
            else if (ended) return null;
        if (this == end)
        {
            ended = true;
            return null;
        }
        if (smallest > 0) return TakesTaps && area.AtLeast(smallest).Contains(point) ? this : null;
        return inside && (Blocks || TakesTaps || TakesDrags) ? this : null;
    }
}
