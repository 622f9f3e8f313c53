/*
 * Checks that an opened friend card keeps taps from the tabs behind it, and that players who were
 * asked leave the suggestions. The list tests put players into ApiCommonDto.userFriendSearch and
 * fill the view with ListInit. They then name a row in _RemoveAfterRequestFromRecommendObject and
 * call OnFriendsChanged, which takes it out.
 */
using Engine;

namespace MirelQuorin.Tests;

public class FriendTests
{
    /// <summary>The card covers the tabs and the search.</summary>
    [Fact]
    public void An_opened_card_lets_no_tap_through_to_the_lists() => GameScreens.Play(_ =>
    {
        Stage.Load(Scenes.Friend);
        Assert.True(GameScreens.WaitFor(() => FriendDetailPanel.Exists));
        Simulation.Pass();
        var tab = Stage.Scene.VisibleDescendants().First(thing => thing.Handler == "OnSelectTab(2)");
        // Proves that the tab can be hit without the card; otherwise the last check would also
        // pass for a tab that was never within reach.
        Assert.Same(tab, SceneObject.HitTest(tab.Middle));
        FriendDetailPanel.Instance.Show();
        Simulation.Pass();
        Assert.NotSame(tab, SceneObject.HitTest(tab.Middle));
    });

    [Fact]
    public void A_player_who_was_found_and_asked_is_no_longer_suggested() => GameScreens.Play(stage =>
    {
        var view = stage.Build<FriendRecommendAndSearchView>("FriendRecommendAndSearchView");
        ApiCommonDto.userFriendSearch = new() { friend_list = [Player("1"), Player("2"), Player("3")] };
        view.ListInit();
        var found = view.Object.Build<FriendIconPanel>("FriendIconPanel");
        found.Init(Player("2"));
        // This is the row from the search, not the suggestion with the same id, so the suggestion
        // has to be found by its player. Both rows lie below the view, and neither may remain.
        view._RemoveAfterRequestFromRecommendObject = found.Object;
        view.OnFriendsChanged();
        Assert.Equal(["1", "3"], view.Object.FindAll<FriendIconPanel>().Select(row => row.PlayerId));
    });

    [Fact]
    public void When_everybody_suggested_was_asked_the_list_says_that_it_is_empty() => GameScreens.Play(stage =>
    {
        var view = stage.Build<FriendRecommendAndSearchView>("FriendRecommendAndSearchView");
        ApiCommonDto.userFriendSearch = new() { friend_list = [Player("1"), Player("2")] };
        view.ListInit();
        var rows = view.Object.FindAll<FriendIconPanel>();
        // The rows go one after the other: after the first the notice must still be hidden, and
        // only after the second is it shown.
        Assert.Equal([false, true], rows.Select(row =>
        {
            view._RemoveAfterRequestFromRecommendObject = row.Object;
            view.OnFriendsChanged();
            return view.Object.Find("_NobodyText")!.Shown;
        }));
    });

    static UserInfoEntity.FriendInfo Player(string id) => new() { user_id = id };
}
