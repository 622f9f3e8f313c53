namespace MirelQuorin;

/// <summary>
/// The storefront's own corner of the screen: it tells as whom the player is logged in. It outlives the scenes, and leaves battles and
/// stories alone.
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
