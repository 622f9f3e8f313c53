using Engine;

namespace MirelQuorin.Tests;

public class FriendTests
{
    /// <summary>The card covers the tabs and the search.</summary>
    [Fact]
    public void An_opened_card_lets_no_tap_through_to_the_lists() => GameScreens.Play(_ =>
    {
        SceneObjectManager.Reset();
        Http.Redirect(new Uri(EnvironmentManager.ContentsURI()).Host, 1);
        Stage.Load(Scenes.Friend);
        Assert.True(GameScreens.WaitFor(() => FriendDetailPanel.Exists));
        Simulation.Pass();
        var tab = Stage.Scene.VisibleDescendants().First(thing => thing.Handler == "OnSelectTab(2)");
        Assert.Same(tab, SceneObject.HitTest(tab.Middle));
        FriendDetailPanel.Instance.Show();
        Simulation.Pass();
        Assert.NotSame(tab, SceneObject.HitTest(tab.Middle));
    });
}
