using Engine;

namespace MirelQuorin.Tests;

/// <summary>The errors that this thread meets, as the log tells them. Tests on other threads have their own.</summary>
sealed class Faults : SortedSet<string>, IDisposable
{
    readonly Thread thread = Thread.CurrentThread;

    public Faults() => Log.Failed += Hear;
    public void Dispose() => Log.Failed -= Hear;

    void Hear(LogLine line)
    {
        // An answer from the network may come when the test that asked for it is long over.
        if (Thread.CurrentThread == thread && !line.Text.StartsWith("https://")) Add(line.Text.Split('\n')[0]);
    }
}
