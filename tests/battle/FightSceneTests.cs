using Engine;

namespace MirelQuorin.Tests;

public sealed class FightSceneTests
{
    const string Quest = "10000105";

    /// <summary>Also on ways that no red curtain belongs to, as the one to the first fight.</summary>
    [Fact]
    public void The_curtain_rises_when_everybody_is_in_place() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        ApiCommonDto.userQuestStartInfo = stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, 20));
        Stage.Scene.Add<SceneObjectManager>().CreateSceneObject();
        FightStage.Pass();
        var curtain = CommonLoading.Instance;
        curtain.OnBeforeLoadComplete += () => SceneLoadManager.ApiToLoadScene(true);
        SceneLoadManager._sceneName = NextSceneManager._nextSceneName = Scenes.Battle;
        curtain.ScreenToBlackout();
        while (curtain._isFeeder) FightStage.Pass();
        Assert.NotEmpty(BattleView.Instance._battleMemberLeftList);
    });

    /// <summary>The key arrives in mid-frame, when somebody's action may just come to its end, a boss falls or the troupe does.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(1)]
    public void Whoever_wants_to_leave_stops_the_fight_in_every_frame(int level) => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        FightStage.Open(stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, level)), 1);
        var hud = BattleUIView.Instance;
        var stops = 0;
        while (!hud.Shown) FightStage.Pass();
        while (BattleSceneManager.Instance.finishTime == 0 && hud.Shown)
        {
            var before = "";
            Frame.Post(() =>
            {
                Pointer.Press(Key.Escape);
                before = Figures();
            });
            FightStage.Pass();
            if (Frame.TimeScale > 0) continue;
            stops++;
            for (var i = 0; i < 15; i++) FightStage.Pass();
            Assert.Equal(before, Figures());
            Assert.True(hud.Shown);
            hud.OnRetireCancel();
            FightStage.Pass();
        }
        Assert.True(stops > 200, $"{stops}");
    });

    [Fact]
    public void No_edge_of_the_stage_is_seen_while_the_view_goes_near_and_comes_back() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        FightStage.Open(stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, 20)), 1);
        var view = BattleView.Instance;
        while (!BattleUIView.Instance.Shown) FightStage.Pass();
        view.GoNear(new(-900, 0));
        for (var frame = 0; frame < 40; frame++)
        {
            if (frame == 15) view.ComeBack();
            FightStage.Pass();
            Assert.True(view.Background.Object.Size.X * view.Object.Scale.X / 2 - Math.Abs(view.Object.Position.X) >= 960, $"frame {frame}");
        }
        Assert.Equal(1, view.Object.Scale.X);
    });

    static string Figures() => $"{Frame.GameTime}: {string.Join(' ', BattleView.Instance._battleMemberList.Select(member => member.Hp))}";
}
