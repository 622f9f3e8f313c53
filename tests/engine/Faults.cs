using Engine;

namespace MirelQuorin.Tests;

/// <summary>The errors that this thread meets, as the log tells them. Tests on other threads have their own.</summary>
sealed class Faults : SortedSet<string>, IDisposable
{
    readonly Thread thread = Thread.CurrentThread;

    public Faults()
    {
        // What earlier tests have asked for ends before anybody listens: its faults are theirs.
        LaterFrames.Until(() => !Http.Busy);
        Log.Failed += Hear;
    }

    public void Dispose() => Log.Failed -= Hear;

    void Hear(LogLine line)
    {
        if (Thread.CurrentThread == thread) Add(line.Text.Split('\n')[0]);
    }
}
