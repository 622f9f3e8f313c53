namespace MirelQuorin;

/// <summary>Creates the objects that live as long as the program. It is part of every scene, so that any scene can be the first.</summary>
public sealed class SceneObjectManager : SingletonComponentFast<SceneObjectManager>
{
    static bool isCreate;

    /// <summary>Only for tests, which start the game several times in one process.</summary>
    public static void Reset() => isCreate = StartSceneManager.firstScene = false;

    public void CreateSceneObject()
    {
        if (isCreate) return;
        isCreate = true;
        StartSceneManager.firstScene = true;
        if (EnvironmentManager.Environment == EnvType.Production) Log.Enabled = false;
        Screens.Build("KeptObjects", Stage.Kept);
        if (EnvironmentManager.PlatformId == PlatformType.Google) Stage.Kept.Add("StoreIapHelper").Add<StoreIapHelper>();
        PaymentLedger.ReportAll();
        Frame.Rate = 30;
    }

    public static void DmmNavi()
    {
        if (EnvironmentManager.PlatformId != PlatformType.DMM || HttpManager._DmmNavi is { Alive: true }
            || Screens.Build("NavigationDrawer", Stage.Kept) is not { } drawer) return;
        // Curtains and popups cover it.
        drawer.Index = 0;
        HttpManager._DmmNavi = drawer;
    }
}
