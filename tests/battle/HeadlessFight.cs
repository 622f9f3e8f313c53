/*
 * Times one complete fight run by FightStage without drawing and sets against it a hundredth of
 * the seconds which that fight says it lasted, so MeasureReference needs a MeasureOurs before it.
 */
using System.Diagnostics;

namespace MirelQuorin.Tests;

/// <summary>Balancing the game takes thousands of fights, so they must be fast without drawing.</summary>
sealed class HeadlessFight : Benchmark, IDisposable
{
    const string Quest = "10000105";
    const double Hundredth = .01;

    FightStage stage;
    double seconds;

    public override string Name => "a whole fight without drawing";
    public override string Reference => "a hundredth of what it takes to watch it";
    public override double Limit => 1;
    public override int Samples => 11;

    public override void Prepare()
    {
        _ = BenchWindow.Canvas;
        stage = new();
    }

    public override double MeasureOurs()
    {
        var clock = Stopwatch.StartNew();
        seconds = stage.Fight(stage.Master.Quests[Quest], stage.Draw(1, 20), 1).Seconds;
        return clock.Elapsed.TotalMilliseconds;
    }

    /// <summary>
    /// A fight of 60 seconds gives 60 * 1000 * .01 = 600 milliseconds.
    /// </summary>
    public override double MeasureReference() => seconds * 1000 * Hundredth;

    public void Dispose() => stage.Dispose();
}
