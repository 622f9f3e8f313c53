using Engine;

namespace MirelQuorin.Tests;

public class FriendTests
{
    /// <summary>The tabs and the search can't be seen then.</summary>
    [Fact]
    public void An_opened_card_lets_no_tap_through_to_the_lists() => GameScreens.Play(_ =>
    {
        SceneObjectManager.Forget();
        Http.Redirect(new Uri(EnvironmentManager.ContentsURI()).Host, 1);
        Stage.Load(Scenes.Friend);
        Assert.True(GameScreens.Comes(() => FriendDetailPanel.Exists));
        Playing.Pass();
        var tab = Below(Stage.Scene).First(thing => thing.Handler == "OnSelectTab(2)");
        Assert.Same(tab, SceneObject.Under(tab.Middle));
        FriendDetailPanel.Instance.Show();
        Playing.Pass();
        Assert.Same(FriendDetailPanel.Instance.Object, SceneObject.Under(tab.Middle));

        static IEnumerable<SceneObject> Below(SceneObject thing) => thing.Children.SelectMany(child => Below(child).Prepend(child));
    });
}
