namespace MirelQuorin;

/// <summary>A view that opens over a scene and leaves it as it was.</summary>
public abstract class Overlay<T> : SingletonComponentFast<T> where T : Overlay<T>
{
    /// <summary>Fills the view when it opens.</summary>
    public virtual void Init() { }

    public virtual void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
