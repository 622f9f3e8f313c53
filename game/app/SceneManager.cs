namespace MirelQuorin;

/// <summary>The root of a scene. Any scene can be the first one that plays, so each sees to it that the game's own objects exist.</summary>
public abstract class SceneManager<T> : SingletonComponentFast<T> where T : SceneManager<T>
{
    protected sealed override void OnStart()
    {
        SceneObjectManager.Instance.CreateSceneObject();
        Begin();
    }

    protected virtual void Begin() { }
}
