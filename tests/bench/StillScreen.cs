/*
 * Counts the bytes that the calling thread allocates while the engine steps and draws one frame in
 * which nothing changes. Prepare builds 500 pictures with a text in each, and MeasureOurs returns
 * by how much the thread's counter has grown.
 */
using Engine;

namespace MirelQuorin.Tests;

/// <summary>When nothing moves, a frame must not allocate any memory.</summary>
sealed class StillScreen : Benchmark
{
    public override string Name => "one frame of a still screen with 1,000 objects";
    public override string Reference => "";
    public override double Limit => 0;
    public override string Unit => "bytes";

    public override void Prepare()
    {
        // Pictures need its device.
        _ = BenchWindow.Canvas;
        Stage.Clear();
        for (var i = 0; i < 500; i++)
        {
            var thing = Stage.Scene.Add("picture");
            thing.Size = new(40, 40);
            thing.Position = new(i % 40 * 45 - 900, i / 40 * 45 - 400);
            thing.Add<Image>().Picture = Pictures.White;
            var text = thing.Add("text");
            text.Size = new(40, 40);
            text.Add<Label>().Text = i.ToString();
        }
        // What is allocated only once, in the first frames, is thereby over before the frames that
        // count.
        for (var i = 0; i < 5; i++)
            MeasureOurs();
    }

    public override double MeasureOurs()
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frame.Step(1 / 30f, default);
        BenchWindow.Canvas.Show(Frame.Draw);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
