using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

/// <summary>A list may be as long as it likes: only what is seen of it may cost anything.</summary>
sealed class Scrolling : Row
{
    const int Frames = 10, Step = 45, RowHeight = 102;
    Scroll many, few;

    public override string Name => "scrolling through 100,000 rows";
    public override string Reference => "through 100 rows";
    public override double Most => 1.1;
    public override int Rounds => 3;
    public override int Turns => 33;

    public override void Prepare()
    {
        _ = BenchWindow.Canvas;
        Stage.Clear();
        Screens.Open(Path.Combine(House.Root, "tests", "bench"), typeof(Scrolling).Assembly);
        many = List(100_000);
        few = List(100);
        // Where a float knows only whole points, if the list leaves it to one.
        // Both begin with the same piece of the same row, so that as many rows are seen in each.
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

    /// <summary>Down and up again, so that both stay where they are.</summary>
    static double Measure(Scroll shown, Scroll hidden)
    {
        (shown.Shown, hidden.Shown) = (true, false);
        var time = 0.0;
        for (var i = 0; i < Frames; i++)
        {
            var way = i < Frames / 2 ? Step : -Step;
            time += BenchWindow.Ours(() =>
            {
                shown.Offset = (0, shown.Offset.Y + way);
                Frame.Step(1 / 30f, default);
            });
        }
        return time / Frames;
    }
}
