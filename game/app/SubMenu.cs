namespace MirelQuorin;

/// <summary>A few ways to go on from one entry of a menu.</summary>
public sealed class SubMenu : Component
{
    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
