using System.Collections;

namespace Engine;

public enum Clock { Real, Game }

public sealed class Timer
{
    internal Component? Owner;
    internal Clock Clock;
    internal double Due;
    internal float Every;
    internal Action? Action;
    internal Stack<IEnumerator>? Routine;
    internal Func<bool>? Until;

    public bool Running { get; internal set; } = true;
    public void Stop() => Running = false;
}

/// <summary>Timers and routines go on while their owner is hidden, and end with it.</summary>
public static class Timers
{
    static readonly List<Timer> timers = [];

    public static Timer Add(Component? owner, float seconds, float every, Action action, Clock clock) =>
        Add(new() { Owner = owner, Clock = clock, Due = Frame.Now(clock) + seconds, Every = every, Action = action });

    /// <summary>The routine runs to its first pause at once.</summary>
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
        var count = timers.Count;
        for (var i = 0; i < count; i++)
        {
            var timer = timers[i];
            if (timer.Owner is { Alive: false }) timer.Running = false;
            while (timer.Running && timer.Due <= Frame.Now(timer.Clock) && timer.Until?.Invoke() != false)
            {
                timer.Until = null;
                if (timer.Routine != null)
                {
                    Step(timer);
                    break;
                }
                if (timer.Every > 0) timer.Due += timer.Every;
                else timer.Running = false;
                Frame.Guard(timer, static t => t.Action!());
                if (timer.Owner is { Alive: false }) timer.Running = false;
            }
        }
        timers.RemoveAll(static t => !t.Running);
    }

    static void Step(Timer timer)
    {
        var routine = timer.Routine!;
        try
        {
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
        timer.Running = false;
    }

    internal static void Clear() => timers.Clear();
}
