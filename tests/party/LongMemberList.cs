/*
 * Measures how long the panel for choosing a party member takes for one frame. LongMemberList
 * builds the screens in Prepare and keeps the panel, and each subclass passes one action per
 * sample to Time. Prepare has to run before MeasureOurs, since the panel is null until then. Party
 * info, log and stage are shared with other code, so Dispose resets them.
 */
using System.Diagnostics;
using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

/// <summary>A player who owns 300 Styles chooses a member: neither the list nor a choice may cause a noticeable delay.</summary>
abstract class LongMemberList : Benchmark, IDisposable
{
    /// <summary>
    /// ChoosingAMember and the names of both benchmarks repeat this number, so change them
    /// together.
    /// </summary>
    const int Styles = 300;

    protected PartyMemberSelectPanel panel;

    public override string Reference => "";
    public override double Limit => 10;
    // The slow frames count, since they are the ones that are noticed.
    public override double Quantile => .95;
    public override int Samples => 60;

    public override void Prepare()
    {
        _ = BenchWindow.Canvas;
        foreach (var archive in Directory.GetFiles(Path.Combine(Installation.Content, "ui"), "*.aba")) Pictures.AddTheme(archive);
        SoundManager.BuiltInFolder = Installation.Content;
        Stage.Clear();
        Screens.Open(Installation.Screens, typeof(EnvironmentManager).Assembly);
        Log.Enabled = false;
        // The panel isn't handed any Styles; it finds them through this static field.
        ApiCommonDto.userPartyInfo = new()
        {
            party_list = [new() { party_id = "1", party_style_list = [] }], formation_list = [], chara_list = [], eq_list = [],
            style_list = [.. Enumerable.Range(0, Styles).Select(Style)],
        };
        SceneObjectManager.Reset();
        _ = Screens.Build("SceneServices", Stage.Scene)!;
        SceneObjectManager.Instance.CreateSceneObject();
        _ = Screens.Build("PartyView", Stage.Scene)!;
        panel = Stage.Scene.Find<PartyMemberSelectPanel>()!;
        panel.Show();
        panel.InitByCurrentStyleIdAndPosId("", "1");
        Frame.Step(1 / 30f, default);
        // The result is dropped, so what only a first action costs stays out of the samples.
        MeasureOurs();
    }

    /// <summary>
    /// The number makes each id unique and spreads the other values: 299 gives the id "03002990",
    /// character "03", type 3, rarity 6 and level 60.
    /// </summary>
    protected static StyleEntity.StyleInfo Style(int number) => new()
    {
        style_id = $"{number % 9 + 1:D2}{number:D5}0", chara_id = $"{number % 9 + 1:D2}", image_id = "", style_name = $"{number}番めのイデア",
        style_type_id = number % 3 + 1, rarity = number % 4 + 3, lv = $"{number % 80 + 1}", skill_list = [], base_param_info = new() { hp = number },
        total_param_info = new(),
    };

    /// <summary>Measures the game's own work for a frame. Drawing is the engine's part, which other rows measure.</summary>
    protected static double Time(Action frame)
    {
        var start = Stopwatch.GetTimestamp();
        frame();
        Frame.Step(1 / 30f, default);
        // Taken before MeasureEngine, so that its time isn't counted.
        var spent = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        BenchWindow.MeasureEngine(() => { });
        return spent;
    }

    public void Dispose()
    {
        ApiCommonDto.userPartyInfo = null;
        Log.Enabled = true;
        Stage.Clear();
    }
}

sealed class ScrollingMembers : LongMemberList
{
    int notches = -3;

    public override string Name => "scrolling through 300 Styles that could join the party";

    public override double MeasureOurs() => Time(() =>
    {
        var list = panel.Object.Find<Scroll>()!;
        // Turns round at either end, where further notches would move nothing. If the list stands
        // at an end on the first call, -3 becomes 3 before it moves.
        if (list.NormalizedPosition.Y is <= .01f or >= .99f) notches = -notches;
        ((IWheel)list).Wheel(notches);
    });
}

sealed class ChoosingAMember : LongMemberList
{
    /// <summary>
    /// Moves on with each sample, so that a different Style is chosen each time. Prepare uses up
    /// number 0.
    /// </summary>
    int next;

    public override string Name => "choosing one of 300 Styles, with all that would change";

    public override double MeasureOurs() => Time(() => panel.InitBySelectStyleId(Style(next++ % 300).style_id));
}
