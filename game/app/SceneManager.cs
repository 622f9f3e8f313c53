namespace MirelQuorin;

/// <summary>The root of a scene. Any scene can be the first one, so each of them makes sure that the game's global objects exist.</summary>
public abstract class SceneManager<T> : SingletonComponentFast<T>, IScene where T : SceneManager<T>
{
    /// <summary>Adds the components that every scene needs, such as the server calls, below everything else.</summary>
    protected override void OnCreate() => Screens.Build("SceneServices", Object)!.Index = 0;

    protected sealed override void OnStart()
    {
        SceneObjectManager.Instance.CreateSceneObject();
        if (!CommonView.Exists && Scenes.Of(Stage.SceneName).Frame() is { Header: not Header.None })
            Log.Error($"{Stage.SceneName} has a header in Scenes.cs, but its screen has no <CommonView/> that shows it");
        Begin();
        CommonView.ReopenParty();
    }

    protected virtual void Begin() => ViewType();

    /// <summary>Opens the view that <see cref="ApiCommonDto"/> selects for this scene: at first, and on the way back.</summary>
    public virtual void ViewType()
    {
        if (CommonView.Exists) CommonView.Instance.MenuSetting();
    }

    public virtual bool StepBack() => false;

    bool isOutdated, hasReloadFailed;
    DateTime day = ServerClock.Now.Date;

    /// <summary>Whether the open view shows data of the current day, which is reloaded after midnight.</summary>
    protected virtual bool ShowsDailyData => false;

    public void MarkOutdated() => isOutdated = true;
    public void OnReloadFailed() => hasReloadFailed = true;

    protected override void OnUpdate()
    {
        var today = ServerClock.Now.Date;
        isOutdated |= day != today && ShowsDailyData;
        if (hasReloadFailed && Object.Find<Covers>(hidden: false)) (isOutdated, hasReloadFailed) = (true, false);
        if (!isOutdated || !CommonLoading.Instance.CanTap || Object.Find<Covers>(hidden: false)) return;
        (isOutdated, day) = (false, today);
        ReloadData();
    }

    /// <summary>Reloads the data of the scene and shows it, without leaving the scene.</summary>
    protected virtual void ReloadData() => SceneLoadManager.Reload();

    public virtual void Renew() { }
}

/// <summary>The current scene.</summary>
public interface IScene
{
    void ViewType();

    /// <summary>Called when the player goes back. Returns true if the open view has handled the step itself.</summary>
    bool StepBack();

    /// <summary>Marks the data of the open view as outdated. It is reloaded as soon as the view is visible.</summary>
    void MarkOutdated();

    /// <summary>
    /// Called when reloading has failed. It is tried again after another view has covered the scene: immediate retries would never end while the
    /// server is away.
    /// </summary>
    void OnReloadFailed();

    /// <summary>Shows the new data in the view as the player left it. Must not open, close or select anything.</summary>
    void Renew();
}
