using Engine;

namespace MirelQuorin.Tests;

/// <summary>The errors that are logged on this thread. Tests on other threads have their own.</summary>
sealed class Faults : SortedSet<string>, IDisposable
{
    readonly Thread thread = Thread.CurrentThread;

    public Faults()
    {
        // Waits for the requests of earlier tests, so that their errors aren't counted here.
        FrameLoop.RunUntil(() => !Http.Busy);
        Log.Failed += Hear;
    }

    public void Dispose() => Log.Failed -= Hear;

    void Hear(LogLine line)
    {
        if (Thread.CurrentThread == thread) Add(line.Text.Split('\n')[0]);
    }
}
