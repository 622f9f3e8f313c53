using System.Diagnostics;

namespace MirelQuorin.Tools;

/// <summary>
/// Waits for something so many seconds, as the program itself feels them: while a busy machine gives it no time, none passes.
/// </summary>
sealed class Patience(double seconds)
{
    /// <summary>A frame that takes longer has waited for the machine.</summary>
    const double LongestFrame = .05;

    /// <summary>And so many frames belong to a second at least: what is waited for often takes its time in frames.</summary>
    const int Frames = 30;

    long last = Stopwatch.GetTimestamp();
    double spent;
    int frames;

    /// <summary>To be asked once a frame.</summary>
    public bool IsOver
    {
        get
        {
            spent += Math.Min(LongestFrame, Stopwatch.GetElapsedTime(last).TotalSeconds);
            last = Stopwatch.GetTimestamp();
            return ++frames > seconds * Frames && spent > seconds;
        }
    }
}
