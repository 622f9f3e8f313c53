namespace MirelQuorin;

/// <summary>Requests the data that a scene needs, and opens the scene when it has arrived.</summary>
public static class SceneLoadManager
{
    public static string _sceneName = "";
    public static string _beforeSceneName = "";

    /// <summary>Whether the current call reloads the data of the open scene, which then stays open. There is only one call at a time.</summary>
    static bool isReloading;

    /// <summary>Reloads the data with which the current scene was opened, without leaving it.</summary>
    public static void Reload() => Reload(Scenes.Of(Stage.SceneName).Call(Stage.SceneName));

    /// <param name="post">The call that loads the data, or null if there is none.</param>
    public static void Reload(Action? post)
    {
        if (post == null) return;
        isReloading = true;
        post();
    }

    /// <summary>Continues after a call, successful or not. If the call has only reloaded the open scene, that is updated instead.</summary>
    public static void ContinueAfterCall(bool succeeded, Action next)
    {
        if (isReloading) ApiToLoadScene(succeeded);
        else next();
    }

    /// <summary>Makes the scene show its new data, and keeps the scroll positions of its lists.</summary>
    static void Renew()
    {
        if (Stage.Find<IScene>() is not { } scene) return;
        var places = Stage.Scene.FindAll<Scroll>(hidden: false).ConvertAll(list => (list, list.Offset));
        scene.Renew();
        foreach (var (list, offset) in places) list.Offset = offset;
    }

    public static void NextSceneRedirect(string sceneName, string nowScene)
    {
        isReloading = false;
        Log.Info("NextSceneRedirect : " + sceneName);
        CommonLoading.Instance.SetLoadingActive(true, true);
        if (HttpManager._DmmNavi is { Alive: true, Shown: false } hidden) hidden.Show();
        _beforeSceneName = nowScene;
        _sceneName = sceneName;
        if (sceneName is Scenes.Battle or Scenes.Story && HttpManager._DmmNavi is { Alive: true } drawer) drawer.Hide();
        if (Scenes.Of(sceneName).Call(nowScene) is { } post) post();
        else ApiToLoadScene(true);
    }

    /// <summary>Returns the call that starts a fight. A fight for a new rank follows a won fight, or was chosen directly.</summary>
    internal static Action FightCall(string from)
    {
        var forRank = from == Scenes.Battle || from == Scenes.Royale && ApiCommonDto._directRankupBattle;
        ApiCommonDto._directRankupBattle = false;
        return forRank ? UserBattleRankupStartApi.Instance.PostData
            : from == Scenes.Royale ? UserBattleStartApi.Instance.PostData
            : from == Scenes.Dungeon ? UserQuestDungeonPlayApi.Instance.PostData
            : UserQuestStartApi.Instance.PostData;
    }

    /// <summary>Whether a fight, a story or the result of a draw is being left. If the next scene can't be opened, home opens instead.</summary>
    static bool IsLeavingForGood => CommonLoading.Instance._isFeeder && _sceneName != Scenes.Home
        && (Stage.SceneName is Scenes.Battle or Scenes.Story || Stage.SceneName == Scenes.Gacha && GachaResultView.Instance.Shown);

    public static void ApiToLoadScene(bool isNextScene)
    {
        if (isReloading)
        {
            isReloading = false;
            CommonLoading.Instance.SetLoadingActive(false, true);
            if (isNextScene) Renew();
            else Stage.Find<IScene>()?.OnReloadFailed();
            return;
        }
        if (!isNextScene && IsLeavingForGood)
        {
            NextSceneManager.Go(Scenes.Home);
            return;
        }
        NextSceneManager.EndTransition(isNextScene);
        if (isNextScene)
        {
            if (_beforeSceneName != _sceneName)
            {
                Log.Info("キャッシュ削除");
                ApiCommonDto.DeleteJsonData(_sceneName);
                if (_sceneName == Scenes.Battle) ContentsSaveManager.CleanCacheTexture();
                Resources.CacheDelete();
            }
            SoundManager.Instance.VoiceStopAll();
            if (_sceneName == "") _sceneName = Scenes.Start;
            Log.Info(_sceneName);
            Stage.Load(_sceneName);
        }
        if (_sceneName != Scenes.Battle || ApiCommonDto._questSkipCount == 0) CommonLoading.Instance.SetLoadingActive(false, true);
        CommonLoading.Instance.BlackoutToScreen();
        // A step of the tutorial has no screen to return to, so it starts again.
        if (!isNextScene && Stage.SceneName == Scenes.Download && TutorialView._isBackToApi) TutorialView.Instance.RestartStep();
    }
}
