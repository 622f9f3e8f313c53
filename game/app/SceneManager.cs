namespace MirelQuorin;

/// <summary>The root of a scene. Any scene can be the first one that plays, so each sees to it that the game's own objects exist.</summary>
public abstract class SceneManager<T> : SingletonComponentFast<T>, IScene where T : SceneManager<T>
{
    /// <summary>Below all that the scene shows.</summary>
    protected override void OnCreate() => Screens.Build("SceneServices", Object)!.Index = 0;

    protected sealed override void OnStart()
    {
        SceneObjectManager.Instance.CreateSceneObject();
        if (!CommonView.Exists && Scenes.Of(Stage.SceneName).Frame() is { Header: not Header.None })
            Log.Error($"{Stage.SceneName} has a header in Scenes.cs, but its screen has no <CommonView/> that shows it");
        Begin();
        CommonView.Return();
    }

    protected virtual void Begin() => ViewType();

    /// <summary>Opens the view that <see cref="ApiCommonDto"/> names for this scene: at first, and on the way back.</summary>
    public virtual void ViewType()
    {
        if (CommonView.Exists) CommonView.Instance.MenuSetting();
    }

    public virtual bool StepBack() => false;

    bool isOutdated, hasMissed;
    DateTime day = ServerClock.Now.Date;

    /// <summary>What is seen now counts by the day. After midnight it is asked for anew, so that nobody has to open it again.</summary>
    protected virtual bool TellsOfToday => false;

    public void Outdate() => isOutdated = true;
    public void Miss() => hasMissed = true;

    protected override void OnUpdate()
    {
        var today = ServerClock.Now.Date;
        isOutdated |= day != today && TellsOfToday;
        if (hasMissed && Object.Find<Covers>(hidden: false)) (isOutdated, hasMissed) = (true, false);
        if (!isOutdated || !CommonLoading.Instance.IsFree || Object.Find<Covers>(hidden: false)) return;
        (isOutdated, day) = (false, today);
        AskAgain();
    }

    /// <summary>Asks how things stand, and shows them, without leaving the scene.</summary>
    protected virtual void AskAgain() => SceneLoadManager.AskAgain();

    public virtual void Renew() { }
}

/// <summary>The scene that plays, whichever it is.</summary>
public interface IScene
{
    void ViewType();

    /// <summary>The open view takes the step back that the player asks for, if it has one of its own.</summary>
    bool StepBack();

    /// <summary>What the open view shows may not be so any more: it asks how things stand as soon as it is seen.</summary>
    void Outdate();

    /// <summary>It has asked in vain. It does so once more after something has lain over it: at once, it would ask a server that is away for ever.</summary>
    void Miss();

    /// <summary>Shows everything as it is now, where the player left it. Nothing opens, closes or is chosen here.</summary>
    void Renew();
}
