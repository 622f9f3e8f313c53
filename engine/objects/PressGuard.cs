namespace Engine;

/// <summary>
/// Ignores clicks and keys that can't be meant for what they hit. "Quick clicks" in screens/README.md explains the rules. The one for double presses is in
/// <see cref="IsNew"/> and, for Escape, in <see cref="RepeatsLastTap"/>; the one for decisions in <see cref="IsUnseenDecision"/> and
/// <see cref="IsUncoveredDecision"/>.
/// </summary>
static class PressGuard
{
    /// <summary>People need so long to see what has appeared.</summary>
    const float ReadingSeconds = .5f;

    /// <summary>Keys and, on a new page, clicks reach a main button that has been visible for so long even if the player never pauses.</summary>
    const float SeenSeconds = 2;

    /// <summary>Nobody sees what has appeared, and stops the hand, in less time.</summary>
    const float ReactionSeconds = .3f;

    /// <summary>How far the hand may stray during a double-click, and while it goes on clicking at one place.</summary>
    const float DoubleClickMove = 14, SmallMove = 60;

    /// <summary>The last tap, the key that was used for it, and what Enter would have tapped just before.</summary>
    static (SceneObject? Thing, double Time, Key Key, SceneObject? EnterTarget) lastTap;

    /// <summary>Where the last click was, whether it counted or not; null if the pointer has moved on or has scrolled since, or a key was used.</summary>
    static Vector2? lastClick;

    /// <summary>What was clicked last, if the pointer was moved to it.</summary>
    static SceneObject? aimedAt;

    /// <summary>Whether the last click hit <see cref="aimedAt"/> again, at the same place and without having been heard there before.</summary>
    static bool isRepeated;

    /// <summary>When the mouse button or a key was last used.</summary>
    static double lastActive;

    /// <summary>The player has seen what was visible at this time, because a pause followed: half a second without clicks and keys.</summary>
    static double seenUntil;

    /// <summary>Whether the last tap was meant for what it hit. Otherwise this had only just appeared, or the hand had strayed there.</summary>
    static bool wasMeant;

    public static SceneObject? LastTapped => lastTap.Thing;

    /// <summary>Whether the last tap was meant for this object. If the object was hidden since, it may have another meaning now.</summary>
    public static bool WasMeantFor(SceneObject thing) => wasMeant && thing == lastTap.Thing && thing.VisibleSince <= lastTap.Time;

    /// <summary>Must be called in each frame, before its clicks and keys.</summary>
    public static void Update()
    {
        if (Pointer.Now.Wheel != 0 || Moved(Pointer.Now.Position) > SmallMove) lastClick = null;
        // A long press is no pause. But a button that awaits one would seem dead if it never heard people who have moved to it and click it again and again.
        // The first click on a strict one may have been aimed at what the question now covers, so the pause begins after it.
        var awaited = aimedAt is { AwaitsPause: true, Strict: false } || isRepeated && aimedAt is { AwaitsPause: false, Strict: true };
        if (Pointer.Before.Down && !awaited) lastActive = Frame.RealTime;
        else if (Frame.RealTime - lastActive >= ReadingSeconds) seenUntil = Frame.RealTime - ReadingSeconds;
    }

    /// <summary>Must be called for every click, even if it doesn't count.</summary>
    public static void RememberClick(SceneObject? thing)
    {
        // A small move is enough to reach a neighbour. But if the last click has closed something, the hand may only have strayed to what lay behind it.
        var isStillThere = lastClick is { } place && aimedAt != null && SceneObject.HitTest(place) == aimedAt;
        // All questions have the same buttons. After an answer, the next click may hit another question.
        isRepeated = isStillThere && thing == aimedAt && thing != lastTap.Thing;
        if (thing != aimedAt) aimedAt = lastClick == null || isStillThere && Moved(Pointer.Now.Position) > DoubleClickMove ? thing : null;
        lastClick = Pointer.Now.Position;
    }

    /// <summary>Must be called for every key, even if it taps nothing.</summary>
    public static void RememberKey() => lastActive = Frame.RealTime;

    /// <summary>Must be called just before a click or key takes effect.</summary>
    public static void RememberTap(SceneObject thing, Key key)
    {
        lastTap = (thing, Frame.RealTime, key, SceneObject.FindTopmost(Key.Enter));
        wasMeant = Frame.RealTime - thing.VisibleSince >= ReactionSeconds && (key != Key.None || thing == aimedAt);
        // The second tap of a double-click then doesn't count.
        if (thing.Debounce) thing.MarkAsNew();
        // The next click isn't the second one of a double-click: people close a window with a key and click again at once.
        if (key != Key.None) lastClick = null;
    }

    /// <summary>Whether a click at this place, where the object is, would count now.</summary>
    public static bool Accepts(SceneObject thing, Vector2 place)
    {
        var moved = Moved(place);
        if (moved <= DoubleClickMove && IsNew(thing, lastTap.Thing)) return false;
        if (moved <= SmallMove && IsUncoveredDecision(thing)) return false;
        if (!IsUnseenDecision(thing)) return true;
        // Somebody who clicks elsewhere without a pause may have aimed at what the question now covers.
        if (thing.Strict) return false;
        // People who click on at one place answer no question. But if a new page has opened, its main button would seem dead to them.
        var isPage = lastTap.Thing is not { Active: true };
        return moved > SmallMove && !thing.AwaitsPause || thing.Key == Key.Enter && isPage && IsLongVisible(thing);
    }

    /// <summary>Whether a key that is bound to the object would count now.</summary>
    public static bool Accepts(SceneObject thing, Key key)
    {
        if (key == Key.Escape ? IsSecondPress(key) && !RepeatsLastTap(thing) : IsNew(thing, lastTap.EnterTarget)) return false;
        return !IsUnseenDecision(thing) || !thing.Strict && IsLongVisible(thing);
    }

    static bool IsLongVisible(SceneObject thing) => Frame.RealTime - thing.VisibleSince >= SeenSeconds;

    /// <summary>Whether this is the second of two quick presses of the same key.</summary>
    public static bool IsSecondPress(Key key) => key == lastTap.Key && Frame.RealTime - lastTap.Time < ReadingSeconds;

    /// <summary>How far this place is from the last click.</summary>
    static float Moved(Vector2 place) => lastClick is { } last ? Vector2.Distance(last, place) : float.PositiveInfinity;

    /// <summary>
    /// Whether this has appeared, or the last tap has uncovered it, less than half a second ago. A double press would answer a question that nobody has read,
    /// or tap what a closed window had covered.
    /// </summary>
    /// <param name="before">What the same press would have hit before the last tap: if that is still there, it isn't new.</param>
    static bool IsNew(SceneObject thing, SceneObject? before) =>
        (thing != before || thing.VisibleSince >= lastTap.Time) && Frame.RealTime - Math.Max(thing.VisibleSince, lastTap.Time) < ReadingSeconds;

    /// <summary>
    /// Whether this does the same as the last tap. Escape closes several windows in a row, as fast as it is pressed. But a second press mustn't close what the
    /// first one has opened, open something after the first one has closed a window, leave the screen behind that window, or close a window after the first one
    /// has only ended the typing.
    /// </summary>
    static bool RepeatsLastTap(SceneObject thing) => thing == lastTap.Thing
        || !thing.Debounce && lastTap.Thing is { Debounce: false } last && (thing.Key & ~Key.Enter) == (last.Key & ~Key.Enter);

    /// <summary>Whether this is a decision, and the player hasn't paused since it appeared.</summary>
    static bool IsUnseenDecision(SceneObject thing) => thing.VisibleSince > seenUntil && (thing.AwaitsPause || AnswersNewQuestion(thing));

    /// <summary>
    /// Whether this is a decision that lay behind what the last tap has closed, and the player hasn't paused since. Areas that only lead on, as in stories, are
    /// no buttons, so people can go on clicking them.
    /// </summary>
    static bool IsUncoveredDecision(SceneObject thing) => (thing.AwaitsPause || thing.Strict || thing.Key == Key.Enter && thing.Get<Button>() != null)
        && lastTap.Thing is not { Active: true } && thing.VisibleSince < lastTap.Time && seenUntil < lastTap.Time;

    /// <summary>
    /// Whether the last tap has opened a question with this as its main button, or with this strict button. A window that covers the tapped button is a
    /// question. If the tapped button has gone, a new page may have opened, on which people go on clicking. Then only strict buttons are protected.
    /// </summary>
    static bool AnswersNewQuestion(SceneObject thing) => thing.VisibleSince >= lastTap.Time
        && (thing.Strict || thing.Key == Key.Enter && lastTap.Thing is { Active: true } opener && SceneObject.HitTest(opener.Middle) != opener);
}
