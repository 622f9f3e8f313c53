using System.Diagnostics;

namespace MirelQuorin.Tools;

/// <summary>A timeout that counts only the time in which the program really runs, so that a busy machine doesn't cause it.</summary>
sealed class Deadline(double seconds)
{
    /// <summary>A longer frame means that the program had to wait for the machine.</summary>
    const double LongestFrame = .05;

    /// <summary>The lowest number of frames that count as a second, because many things take a fixed number of frames.</summary>
    const int Frames = 30;

    long last = Stopwatch.GetTimestamp();
    double spent;
    int frames;

    /// <summary>Must be read once per frame.</summary>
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
