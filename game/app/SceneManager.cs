namespace MirelQuorin;

/// <summary>The root of a scene. Any scene can be the first one that plays, so each sees to it that the game's own objects exist.</summary>
public abstract class SceneManager<T> : SingletonComponentFast<T>, IScene where T : SceneManager<T>
{
    protected sealed override void OnStart()
    {
        SceneObjectManager.Instance.CreateSceneObject();
        Begin();
        CommonView.Return();
    }

    protected virtual void Begin() { }

    /// <summary>Opens the view that <see cref="ApiCommonDto"/> names for this scene: at first, and on the way back.</summary>
    public virtual void ViewType() { }

    public virtual bool StepBack() => false;
}

/// <summary>The scene that plays, whichever it is.</summary>
public interface IScene
{
    void ViewType();

    /// <summary>The open view takes the step back that the player asks for, if it has one of its own.</summary>
    bool StepBack();
}
