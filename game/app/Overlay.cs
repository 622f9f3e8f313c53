namespace MirelQuorin;

/// <summary>A view that opens over a scene and leaves it as it was.</summary>
public abstract class Overlay<T> : SingletonComponentFast<T> where T : Overlay<T>
{
    /// <summary>Fills the view when it opens.</summary>
    public virtual void Init() { }

    /// <summary>For a button on any screen: <c>tap="SerialView.OnOpen"</c>.</summary>
    public void OnOpen()
    {
        SoundManager.Tap();
        if (CommonView.Exists) CommonView.Instance.OnCloseSettingMenu();
        Show();
        Init();
    }

    public virtual void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
