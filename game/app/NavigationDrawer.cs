namespace MirelQuorin;

/// <summary>
/// The storefront's drawer at the edge of the screen, with the name of the logged-in player. It outlives the scenes, and is hidden in battles and
/// stories.
/// </summary>
public sealed class NavigationDrawer : Component
{
    Label _UserName;

    public void OnDrawer()
    {
        SoundManager.Tap();
        _UserName.Text = HttpManager.userName;
        Object.State = Object.State == "" ? "open" : "";
    }
}
