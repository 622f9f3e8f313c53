using System.Collections;

namespace Engine;

/// <summary>A delayed or repeated action, or a coroutine.</summary>
public sealed class Timer
{
    internal Component? Owner;
    internal Clock Clock;
    internal double Due;
    internal float Every;
    internal Action? Action;
    internal Stack<IEnumerator>? Routine;
    internal Func<bool>? Until;
    /// <summary>The frame of the coroutine's last step: it takes one step per frame.</summary>
    internal long Stepped = -1;

    public bool Running { get; internal set; } = true;
    public void Stop() => Running = false;

    public override string ToString() => $"a timer of {Owner?.Object}";

    internal bool IsDue => Running && Due <= Frame.Now(Clock) && Stepped != Frame.Count;
}
