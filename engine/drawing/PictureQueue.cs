using System.Collections.Concurrent;
using System.Diagnostics;

namespace Engine;

/// <summary>
/// Pictures that wait to be decoded, by threads of their own, and then to be handed to the graphics card, a few in each frame:
/// so none takes long.
/// </summary>
static class PictureQueue
{
    const int Threads = 3;

    // Before the first frame nobody can see that one takes long.
    static TimeSpan budget = TimeSpan.FromMilliseconds(50);

    static readonly BlockingCollection<PictureJob> waiting = [];

    // Few finished ones may wait: each holds megabytes.
    static readonly BlockingCollection<PictureJob> finished = new(Threads * 2);

    static readonly List<PictureJob> missed = [];

    /// <summary>Bytes of small pictures that a frame may read itself: some two milliseconds.</summary>
    const long AtOnce = 100_000;

    static (long Frame, long Bytes) read;
    static int threads, open;

    /// <summary>Some pictures that were asked for aren't there yet.</summary>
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

    /// <summary>Reads a picture in this frame, unless it has read enough. True: it is ready.</summary>
    public static bool FinishNow(Picture picture, Func<long> size)
    {
        if (picture.Job is not { } job) return true;
        if (read.Frame != Frame.Count) read = (Frame.Count, 0);
        if (read.Bytes >= AtOnce || size() is var bytes && bytes > AtOnce) return false;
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

    /// <summary>Once a frame: hands over what is ready, as much as the frame has time for.</summary>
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

    /// <summary>A picture of the theme should have been drawn, but isn't there yet.</summary>
    public static void Miss(PictureJob job)
    {
        Add(job);
        missed.Add(job);
    }

    /// <summary>Waits for what the frame missed, so that it can be drawn again, complete. False: it missed nothing.</summary>
    public static bool FetchMissed()
    {
        if (missed.Count == 0)
            return false;
        // This thread helps from the other end.
        for (var i = missed.Count - 1; i >= 0; i--)
            missed[i].Finish();
        missed.Clear();
        return true;
    }
}
