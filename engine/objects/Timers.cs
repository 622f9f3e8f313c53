/*
 * Keeps one list of timers and, in each Update, runs those that are due, earliest first. Plain
 * timers call their action; coroutines take a step, which runs to the next pause and sets the time
 * or condition to wait for. A timer is over once Running is false, and Update drops it from the
 * list only after its loop, so positions stay valid meanwhile.
 */
using System.Collections;

namespace Engine;

/// <summary>Timers and coroutines keep running while their owner is hidden, and stop when it is destroyed.</summary>
public static class Timers
{
    static readonly List<Timer> timers = [];

    public static Timer Add(Component? owner, float seconds, float every, Action action, Clock clock) =>
        Add(new() { Owner = owner, Clock = clock, Due = Frame.Now(clock) + seconds, Every = every, Action = action });

    /// <summary>Runs the coroutine up to its first pause at once.</summary>
    public static Timer Run(Component? owner, IEnumerator routine, Clock clock)
    {
        var timer = new Timer { Owner = owner, Clock = clock, Routine = new([routine]) };
        Step(timer);
        return timer.Running ? Add(timer) : timer;
    }

    static Timer Add(Timer timer)
    {
        timers.Add(timer);
        return timer;
    }

    internal static void Update()
    {
        // Timers added by a timer wait for the next frame.
        for (var count = timers.Count; Next(count) is { } timer;)
            if (timer.Routine != null) Step(timer);
            else
            {
                // Counted from the old due time, so missed runs are caught up: due at 1.0, every
                // .1, now 1.25 runs for 1.0, 1.1 and 1.2 in one frame.
                if (timer.Every > 0) timer.Due += timer.Every;
                else timer.Running = false;
                Frame.Guard(timer, static t => t.Action!());
            }
        timers.RemoveAll(static t => !t.Running);
    }

    /// <summary>Returns the timer that is due first, whatever the order in which they were added.</summary>
    static Timer? Next(int count)
    {
        Timer? next = null;
        for (var i = 0; i < Math.Min(count, timers.Count); i++)
        {
            var timer = timers[i];
            if (timer.Owner is { Alive: false }) timer.Running = false;
            // Of two timers due at the same time, the one added first runs first.
            if (timer.IsDue && (next == null || timer.Due < next.Due)) next = timer;
        }
        return next;
    }

    static void Step(Timer timer)
    {
        var routine = timer.Routine!;
        // Prevents a second step in this frame, even after a wait of 0.
        timer.Stepped = Frame.Count;
        try
        {
            if (timer.Until?.Invoke() == false) return;
            timer.Until = null;
            while (routine.Count > 0)
            {
                if (!routine.Peek().MoveNext())
                {
                    routine.Pop();
                    continue;
                }
                timer.Due = Frame.Now(timer.Clock);
                switch (routine.Peek().Current)
                {
                    // An inner routine starts at once, and when it ends, the outer one goes on in
                    // the same step.
                    case IEnumerator inner: routine.Push(inner); continue;
                    case float seconds: timer.Due += seconds; return;
                    case int seconds: timer.Due += seconds; return;
                    case double seconds: timer.Due += seconds; return;
                    case Func<bool> until: timer.Until = until; return;
                    default: return;
                }
            }
        }
        catch (Exception fault)
        {
            Log.Error($"a routine of {timer.Owner?.Object} ended early: {fault}");
        }
        // Reached only when the whole stack has ended or something has thrown; a pause returns
        // before.
        timer.Running = false;
    }
}
