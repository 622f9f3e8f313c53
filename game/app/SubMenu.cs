namespace MirelQuorin;

/// <summary>The submenu of an entry in a menu.</summary>
public sealed class SubMenu : Component
{
    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
