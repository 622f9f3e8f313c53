using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

/// <summary>Only the visible part of a list may cost anything, however long it is.</summary>
sealed class Scrolling : Benchmark
{
    const int Frames = 10, Step = 45, RowHeight = 102;
    Scroll many, few;

    public override string Name => "scrolling through 100,000 rows";
    public override string Reference => "through 100 rows";
    public override double Limit => 1.1;
    public override int RunsPerSample => 3;
    public override int Samples => 33;

    public override void Prepare()
    {
        _ = BenchWindow.Canvas;
        Stage.Clear();
        Screens.Open(Path.Combine(Installation.Root, "tests", "bench"), typeof(Scrolling).Assembly);
        many = List(100_000);
        few = List(100);
        // At this offset a float is only exact to half a point, which shows if the list relies on floats. Both lists begin at the same part of the same row, so
        // that equally many rows are visible.
        many.Offset = (0, 49_020 * RowHeight);
        few.Offset = (0, 20 * RowHeight);
        MeasureOurs();
    }

    static Scroll List(int rows)
    {
        var list = Screens.Build("BenchList", Stage.Scene)!;
        list.Find<BenchRows>()!.Rows = rows;
        Frame.Step(1 / 30f, default);
        return list.Get<Scroll>()!;
    }

    public override double MeasureOurs() => Measure(many, few);
    public override double MeasureReference() => Measure(few, many);

    /// <summary>Scrolls down and up again, so that both lists stay where they are.</summary>
    static double Measure(Scroll shown, Scroll hidden)
    {
        (shown.Shown, hidden.Shown) = (true, false);
        var time = 0.0;
        for (var i = 0; i < Frames; i++)
        {
            var step = i < Frames / 2 ? Step : -Step;
            time += BenchWindow.MeasureEngine(() =>
            {
                shown.Offset = (0, shown.Offset.Y + step);
                Frame.Step(1 / 30f, default);
            });
        }
        return time / Frames;
    }
}
