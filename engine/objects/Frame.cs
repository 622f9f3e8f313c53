using System.Collections.Concurrent;

namespace Engine;

/// <summary>One frame after the other, all on one thread.</summary>
public static class Frame
{
    static readonly ConcurrentQueue<Action> posted = new();

    /// <summary>For other threads: the action runs within one of the next frames.</summary>
    public static void Post(Action action) => posted.Enqueue(action);

    internal static void RunPosted()
    {
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var action); count--)
        {
            try
            {
                action();
            }
            catch (Exception fault)
            {
                Log.Error(fault.ToString());
            }
        }
    }
}
