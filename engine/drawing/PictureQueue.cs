using System.Collections.Concurrent;
using System.Diagnostics;

namespace Engine;

/// <summary>
/// Pictures that are being loaded. Background threads decode them; each frame then uploads a few to the graphics card, so that no frame takes long.
/// </summary>
static class PictureQueue
{
    const int Threads = 3;

    // Larger before the first frame, when nobody can notice a delay.
    static TimeSpan budget = TimeSpan.FromMilliseconds(50);

    static readonly BlockingCollection<PictureJob> waiting = [];

    // The number of decoded pictures that wait is limited, since each takes megabytes.
    static readonly BlockingCollection<PictureJob> finished = new(Threads * 2);

    static readonly List<PictureJob> missed = [];

    /// <summary>Bytes of small pictures that a frame may load itself: about two milliseconds.</summary>
    const long MaxBytesPerFrame = 100_000;

    static (long Frame, long Bytes) read;
    static int threads, open;

    /// <summary>Whether any requested picture is still being loaded.</summary>
    public static bool Busy => open > 0;

    public static void Add(PictureJob job)
    {
        if (job.Begun)
            return;
        job.Begun = true;
        if (threads < Threads)
            new Thread(Work) { IsBackground = true, Name = $"pictures {++threads}" }.Start();
        waiting.Add(job);
        open++;
    }

    /// <summary>Loads a picture within this frame, unless the frame has loaded enough. Returns whether the picture is ready.</summary>
    public static bool FinishNow(Picture picture, Func<long> size)
    {
        if (picture.Job is not { } job) return true;
        if (read.Frame != Frame.Count) read = (Frame.Count, 0);
        if (read.Bytes >= MaxBytesPerFrame || size() is var bytes && bytes > MaxBytesPerFrame) return false;
        read.Bytes += bytes;
        job.Finish();
        return true;
    }

    static void Work()
    {
        foreach (var job in waiting.GetConsumingEnumerable())
        {
            _ = job.Pixels;
            finished.Add(job);
        }
    }

    /// <summary>Called once a frame: uploads decoded pictures for as long as the frame has time.</summary>
    public static void Update()
    {
        var start = Stopwatch.GetTimestamp();
        while (finished.TryTake(out var job))
        {
            job.Finish();
            open--;
            foreach (var done in job.Done)
                Frame.Guard(done, done => done(job.Picture));
            if (Stopwatch.GetElapsedTime(start) > budget)
                break;
        }
        budget = TimeSpan.FromMilliseconds(4);
    }

    /// <summary>Notes that the frame needs a picture of the theme that isn't loaded yet.</summary>
    public static void AddMissed(PictureJob job)
    {
        Add(job);
        missed.Add(job);
    }

    /// <summary>Loads the pictures that the frame missed, so that it can be drawn again. Returns false if it missed none.</summary>
    public static bool FetchMissed()
    {
        if (missed.Count == 0)
            return false;
        // From the end of the list, since the background threads begin at the start.
        for (var i = missed.Count - 1; i >= 0; i--)
            missed[i].Finish();
        missed.Clear();
        return true;
    }
}
