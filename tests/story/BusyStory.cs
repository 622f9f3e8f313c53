/*
 * Measures the cost of one frame of a story in which figures, a movie, a moving and swaying
 * picture and typed text all run together. Prepare copies the scene's files to where ContentPath
 * places them, starts the scene, waits for its pictures and draws one frame in advance.
 * MeasureOurs then moves the game on by a sixtieth of a second for each measured frame, while
 * MeasureReference draws without moving it on. Both need Prepare to have run, as does Dispose.
 */
using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

/// <summary>The most that ever happens at once in a story.</summary>
sealed class BusyStory : Benchmark, IDisposable
{
    /// <summary>The files that the scene shows, by their readable names.</summary>
    static readonly string[] files =
    [
        "40/story/stage.png", "40/story/lantern.png", "50/gacha/gacha_loop_bg.usm",
        "31/01/01000010_style.aba", "31/02/02000020_style.aba", "31/05/05000030_style.aba",
        "90/3/CS-SE-Stage.acb", "90/3/CS-SE-Stage.awb",
    ];

    const string Scene = """
        place stage
        enter ティルネ left laugh
        enter カガロ right
        enter ポコト center victory
        movie show 50/gacha/gacha_loop_bg y=200 width=900 height=506 loop
        sway lantern lantern x=-900 far=60 seconds=9
        move lantern 900 0 60
        ティルネ　むかしむかし、ついさっき、とても長い話をする人がいました。
        　その話はあまりに長いので、聞く人はみんな眠ってしまいました。
        """;

    StoryStage stage;

    public override string Name => "a story with three figures, a movie, a swaying picture and typing";
    public override string Reference => "the same scene standing still, drawn anew";
    public override double Limit => 2;

    public override void Prepare()
    {
        _ = BenchWindow.Canvas;
        foreach (var file in files)
        {
            ContentPath.TryParse(file, out var content);
            var here = content.OnThisMachine;
            Directory.CreateDirectory(Path.GetDirectoryName(here)!);
            File.Copy(Path.Combine(Installation.Content, "files", file), here, true);
        }
        stage = new();
        StoryStage.Play(Scene);
        while (Pictures.Busy) Pictures.Update();
        // This result is thrown away, so that the one-time costs of a first frame don't count in
        // the measurement.
        MeasureOurs();
    }

    public override double MeasureOurs() => BenchWindow.MeasureEngine(() => Frame.Step(1 / 60f, default));
    public override double MeasureReference() => BenchWindow.MeasureEngine(() => { });

    public void Dispose() => stage.Dispose();
}
