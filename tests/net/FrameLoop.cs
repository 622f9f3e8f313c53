using Engine;

namespace MirelQuorin.Tests;

/// <summary>Lets frames pass until something on another thread has been reported. All tests share the thread that runs the frames.</summary>
static class FrameLoop
{
    public static void RunUntil(Func<bool> reached, float timeout = 10) => Offscreen.Do(_ =>
    {
        Frame.RunPosted();
        for (var left = new Deadline(timeout); !reached() && !left.IsOver; Frame.RunPosted()) Thread.Sleep(1);
    });

    public static void Run(float seconds) => RunUntil(() => false, seconds);
}
