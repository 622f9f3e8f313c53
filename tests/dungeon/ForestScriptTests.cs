/*
 * Tests a run through the forest: one test plays two scripts in a driven game, the others show the
 * quest view on a stage. Those put a sample run into ApiCommonDto.userDungeonInfo, since the view
 * is given no run directly, and call Init after changing it. Then they let frames pass and measure
 * the scene or read its labels.
 */
using Engine;

namespace MirelQuorin.Tests;

public class ForestScriptTests
{
    [Fact]
    public void A_run_through_the_forest_continues_after_a_restart() =>
        DrivenGame.PlaySessions("--scene SCENE_HOME --speed 8", "dungeon/floors", "dungeon/next-day");

    /// <summary>The paint rises when the player returns from a won floor. It ends at the same floor wherever they scroll.</summary>
    [Fact]
    public void The_forest_is_painted_up_to_the_current_floor() => GameScreens.Play(stage =>
    {
        var climb = (UserQuestDto.UserDungeonInfo)new SampleRecords(false).Create(typeof(UserQuestDto.UserDungeonInfo), "")!;
        climb.result_flag = "0";
        climb.quest_list = [.. Enumerable.Range(1, 5).Select(floor => new UserQuestDto.QuestInfo { quest_id = $"{floor}", quest_no = $"{floor}階" })];
        ApiCommonDto.userDungeonInfo = climb;
        stage.Build<SceneObjectManager>("SceneServices").CreateSceneObject();
        var view = stage.Build<DungeonQuestView>(Scenes.Dungeon);
        view.Show();
        Reach(1);
        var above = Above(1);
        Reach(2);
        // Floor 2 is current already, but the paint still stands at floor 1, where its rise
        // begins.
        Assert.Equal(above, Above(1), 5f);
        Simulation.Pass(1);
        // The bottom, the middle and the top of the scroll range.
        foreach (var place in new[] { 0, .5f, 1 })
        {
            view.Object.Find("_QuestScrollView")!.Get<Scroll>()!.NormalizedPosition = new(0, place);
            Simulation.Pass();
            Assert.Equal(above, Above(2), 5f);
        }

        void Reach(int current)
        {
            // For current 3, floors 1 and 2 are CLEAR, 3 is NEW, and 4 and 5 are NO_OPEN.
            foreach (var (i, quest) in climb.quest_list.Index())
                quest.status = (int)(i + 1 < current ? QuestStatus.CLEAR : i + 1 == current ? QuestStatus.NEW : QuestStatus.NO_OPEN);
            view.Init();
            Simulation.Pass();
        }

        // Measured from the middle of the floor's own row, not from the screen, so that scrolling
        // leaves the result alone.
        float Above(int floor) => view.Object.Find("_WetEdge")!.Middle.Y - view.Object.FindAll<DungeonQuestContent>().ElementAt(floor - 1).Object.Middle.Y;
    });

    /// <summary>When a run is over, the player reads why, and can only leave the forest.</summary>
    /// <param name="away">Seconds for which the machine has slept.</param>
    [Theory]
    [InlineData("0", 500, 60, 0, "")]
    [InlineData("0", 500, 60, 60, "制限時間が切れました。「帰還」で森を出ましょう。")]
    [InlineData("0", 0, 60, 0, "みんな、力をつかいはたしました。「帰還」で森を出ましょう。")]
    [InlineData("0", 500, 0, 0, "制限時間が切れました。「帰還」で森を出ましょう。")]
    [InlineData("1", 500, 0, 0, "{quest_group_name}をクリアしました。")]
    public void The_end_of_a_run_is_reported(string done, int hp, int seconds, int away, string expected) => GameScreens.Play(stage =>
    {
        // The picture of a cleared forest isn't on this player's machine, so a text replaces it.
        var climb = (UserQuestDto.UserDungeonInfo)new SampleRecords(false).Create(typeof(UserQuestDto.UserDungeonInfo), "")!;
        (climb.result_flag, climb.last_play_time, climb.quest_style_list[0].hp) = (done, seconds, hp);
        stage.Build<SceneObjectManager>("SceneServices").CreateSceneObject();
        var view = stage.Build<DungeonQuestView>(Scenes.Dungeon);
        view.Show();
        ApiCommonDto.userDungeonInfo = climb;
        view.Init();
        var clock = ServerClock.Source;
        // The lambda calls the saved source; calling ServerClock.Source would recurse without end.
        // The clock is ahead only during the unpausing: 60 seconds away use up the 60 that were
        // left.
        ServerClock.Source = () => clock().AddSeconds(away);
        Frame.Pause(false);
        ServerClock.Source = clock;
        string Shown(SceneObject around, string label) => around.VisibleDescendants().FirstOrDefault(thing => thing.Name == label)?.Get<Label>()!.Text ?? "";
        // The reason may stand in the view or in the popup, so both texts are joined. A label that
        // isn't visible counts as empty.
        Assert.True(GameScreens.WaitFor(() => Shown(view.Object, "_End") + Shown(SystemPopup.Instance.Object, "_BodyText") == expected));
    });
}
