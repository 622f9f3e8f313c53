namespace Engine;

/// <summary>
/// Ignores clicks and keys that can't be meant for what they hit. What was visible during a pause has been seen, and reacts to all of them. Before that, the
/// second half of a double press hits nothing new, and people must aim at a decision or have had the time to see it. "Quick clicks" in screens/README.md says
/// which buttons are decisions.
/// </summary>
static class PressGuard
{
    /// <summary>People need so long to see what has appeared: if they pause, and if they go on clicking.</summary>
    const float PauseSeconds = .5f, SeenSeconds = 2;

    /// <summary>Nobody sees what has appeared, and stops the hand, in less time.</summary>
    const float ReactionSeconds = .3f;

    /// <summary>How far the hand may stray during a double-click, and while it goes on clicking at one place.</summary>
    const float DoubleClickMove = 14, SmallMove = 60;

    /// <summary>
    /// The last tap, the key that was used for it, and what Enter would have tapped just before. It wasn't meant for what it hit if this had only just
    /// appeared, or if the hand had strayed there.
    /// </summary>
    static (SceneObject? Thing, double Time, Key Key, SceneObject? EnterTarget, bool WasMeant) lastTap;

    /// <summary>Where the player is clicking; null if the pointer has moved on or has scrolled since, or a key was used.</summary>
    static Vector2? place;

    /// <summary>When the clicks at this place began, and when the mouse button or a key was last used.</summary>
    static double firstClick, lastPress;

    /// <summary>The player has seen what was visible at this time, because a pause followed.</summary>
    static double seenUntil;

    public static SceneObject? LastTapped => lastTap.Thing;

    /// <summary>Whether the last tap was meant for this object. If the object was hidden since, it may have another meaning now.</summary>
    public static bool WasMeantFor(SceneObject thing) => lastTap.WasMeant && thing == lastTap.Thing && thing.VisibleSince <= lastTap.Time;

    /// <summary>Must be called in each frame, before its clicks and keys.</summary>
    public static void Update()
    {
        if (Pointer.Now.Wheel != 0 || Moved(Pointer.Now.Position) > SmallMove) place = null;
        // A long press is no pause.
        if (Pointer.Before.Down) lastPress = Frame.RealTime;
        else if (IsOver(PauseSeconds, lastPress)) seenUntil = Frame.RealTime - PauseSeconds;
    }

    /// <summary>Must be called for every click, even if it doesn't count.</summary>
    public static void RememberClick()
    {
        if (place == null) (place, firstClick) = (Pointer.Now.Position, Frame.RealTime);
    }

    /// <summary>Must be called for every key, even if it taps nothing.</summary>
    public static void RememberKey() => lastPress = Frame.RealTime;

    /// <summary>Must be called just before a click or key takes effect.</summary>
    public static void RememberTap(SceneObject thing, Key key)
    {
        var hasStrayed = key == Key.None && firstClick < lastTap.Time && lastTap is not { WasMeant: true, Thing.Active: true };
        lastTap = (thing, Frame.RealTime, key, SceneObject.FindTopmost(Key.Enter), !hasStrayed && IsOver(ReactionSeconds, thing.VisibleSince));
        // The second tap of a double-click then doesn't count.
        if (thing.Debounce) thing.MarkAsNew();
        // After a key, the next click isn't the second one of a double-click: people close a window with a key and click again at once.
        place = key == Key.None ? Pointer.Now.Position : null;
    }

    /// <summary>Whether a click at this place, where the object is, would count now.</summary>
    public static bool Accepts(SceneObject thing, Vector2 at)
    {
        var isSamePlace = Moved(at) <= SmallMove;
        var since = VisibleSince(thing, isSamePlace ? lastTap.Thing : thing);
        if (Moved(at) <= DoubleClickMove && IsSecondHalf(since)) return false;
        if (since <= seenUntil || !IsDecision(thing, since)) return true;
        // A single click may have been aimed at what the decision covers now.
        if (!isSamePlace) return !thing.AwaitsPause && !thing.Strict;
        var isAimed = firstClick > since;
        if (thing.Strict) return isAimed && IsOver(thing.AwaitsPause ? SeenSeconds : PauseSeconds, firstClick);
        // The next message has the same button, and people go on clicking there.
        if (isAimed || thing == lastTap.Thing) return IsOver(PauseSeconds, since);
        // People who click on at one place answer no question. But if a new page has opened, its main button would seem dead to them.
        return thing.Key == Key.Enter && lastTap.Thing is not { Active: true } && IsOver(SeenSeconds, since);
    }

    /// <summary>Whether a key that is bound to the object would count now.</summary>
    public static bool Accepts(SceneObject thing, Key key)
    {
        var since = VisibleSince(thing, key == Key.Escape ? thing : lastTap.EnterTarget);
        if (key == Key.Escape ? IsSecondPress(key) && !RepeatsLastTap(thing) : IsSecondHalf(since)) return false;
        return since <= seenUntil || !IsDecision(thing, since) || !thing.Strict && IsOver(SeenSeconds, since);
    }

    /// <summary>Whether this is the second of two quick presses of the same key.</summary>
    public static bool IsSecondPress(Key key) => key == lastTap.Key && !IsOver(PauseSeconds, lastTap.Time);

    static bool IsOver(float seconds, double since) => Frame.RealTime - since >= seconds;

    /// <summary>How far this is from where the player was clicking.</summary>
    static float Moved(Vector2 to) => place is { } from ? Vector2.Distance(from, to) : float.PositiveInfinity;

    /// <summary>Since when this has been visible. If the same press would have hit something else before the last tap, that tap has uncovered it.</summary>
    static double VisibleSince(SceneObject thing, SceneObject? before) => thing == before ? thing.VisibleSince : Math.Max(thing.VisibleSince, lastTap.Time);

    /// <summary>Whether a double press would answer a question that nobody has read, or tap what a closed window had covered.</summary>
    static bool IsSecondHalf(double since) => since >= lastTap.Time && !IsOver(PauseSeconds, since);

    /// <summary>
    /// Whether this does the same as the last tap. Escape closes several windows in a row, as fast as it is pressed. But a second press mustn't close what the
    /// first one has opened, open something after the first one has closed a window, leave the screen behind that window, or close a window after the first one
    /// has only ended the typing.
    /// </summary>
    static bool RepeatsLastTap(SceneObject thing) => thing == lastTap.Thing
        || !thing.Debounce && lastTap.Thing is { Debounce: false } last && (thing.Key & ~Key.Enter) == (last.Key & ~Key.Enter);

    /// <summary>
    /// Whether this decides something. A main button does so if it answers a question, which covers what was tapped last, or if it lay behind a closed window.
    /// But on a new page and in stories people go on clicking.
    /// </summary>
    static bool IsDecision(SceneObject thing, double since) => thing.AwaitsPause || since >= lastTap.Time && (thing.Strict || thing.Key == Key.Enter
        && (lastTap.Thing is { Active: true } last ? SceneObject.HitTest(last.Middle) != last : since > thing.VisibleSince && thing.Get<Button>() != null));
}
