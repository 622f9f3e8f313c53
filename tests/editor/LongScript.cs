using Engine;
using MirelQuorin.Artist;
using MirelQuorin.Artist.Stories;

namespace MirelQuorin.Tests;

/// <summary>A script of 10,000 commands in the editor: no frame may take so long that the writer notices it.</summary>
abstract class LongScript : Benchmark, IDisposable
{
    const int Commands = 10_000;

    protected EditorStage stage;

    public override string Reference => "";
    public override double Limit => 20;
    // The slow frames count, since they are the ones that are noticed.
    public override double Quantile => .95;
    public override int Samples => 40;

    public override void Prepare()
    {
        _ = BenchWindow.Canvas;
        stage = new();
        var some = StoryText.Read("test", Sources.Text("stories/demonstration.txt")).Commands;
        for (var i = 0; i < Commands; i++) stage.List.AddScriptDataList(some[i % some.Count], false);
        stage.List.ResetList();
        Log.Enabled = false;
        MeasureOurs();
    }

    /// <summary>Measures the work of the game's own thread for a frame; the picture is finished on others.</summary>
    protected static double Time(Action frame)
    {
        var before = NativeEnvironment.GetThreadTime();
        frame();
        BenchWindow.Canvas.Show(Frame.Draw);
        var spent = (NativeEnvironment.GetThreadTime() - before).TotalMilliseconds;
        BenchWindow.MeasureEngine(() => { });
        return spent;
    }

    public void Dispose()
    {
        stage.Dispose();
        Log.Enabled = true;
    }
}

sealed class ScrollingAScript : LongScript
{
    public override string Name => "scrolling a script of 10,000 commands in the editor";

    public override double MeasureOurs() => Time(() =>
        Frame.Step(1 / 30f, new(stage.List.Find<Scroll>()!.Object.Middle, false, -8)));
}

sealed class SavingAScript : LongScript
{
    public override string Name => "saving a script of 10,000 commands in the editor";

    public override double MeasureOurs() => Time(() =>
    {
        EditorStage.Field("_saveFilePath").Text = "long";
        stage.Editor.SaveFileButton();
        Frame.Step(1 / 30f, default);
    });
}
