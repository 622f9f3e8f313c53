namespace MirelQuorin;

/// <summary>Asks the server for what a scene needs, and opens the scene when it has come.</summary>
public static class SceneLoadManager
{
    public static string _sceneName = "";
    public static string _beforeSceneName = "";

    /// <summary>The answer is for the scene that plays: it stays, and is shown anew. One call at a time is on its way, so this speaks of that one.</summary>
    static bool asksAgain;

    /// <summary>Asks once more for what the scene was opened with, without leaving it.</summary>
    public static void AskAgain() => AskAgain(Scenes.Of(Stage.SceneName).Call(Stage.SceneName));

    /// <param name="post">The call that brings what is shown, if there is one.</param>
    public static void AskAgain(Action? post)
    {
        if (post == null) return;
        asksAgain = true;
        post();
    }

    /// <summary>Goes on after a call, whether its answer has come or not. A scene that has asked again stays, and only shows what has come.</summary>
    public static void GoOn(bool hasCome, Action next)
    {
        if (asksAgain) ApiToLoadScene(hasCome);
        else next();
    }

    /// <summary>However a scene draws its lists anew: the player finds them where they had scrolled them.</summary>
    static void Renew()
    {
        if (Stage.Find<IScene>() is not { } scene) return;
        var places = Stage.Scene.FindAll<Scroll>(hidden: false).ConvertAll(list => (list, list.Offset));
        scene.Renew();
        foreach (var (list, offset) in places) list.Offset = offset;
    }

    public static void NextSceneRedirect(string sceneName, string nowScene)
    {
        asksAgain = false;
        Log.Info("NextSceneRedirect : " + sceneName);
        CommonLoading.Instance.SetLoadingActive(true, true);
        if (HttpManager._DmmNavi is { Alive: true, Shown: false } hidden) hidden.Show();
        _beforeSceneName = nowScene;
        _sceneName = sceneName;
        if (sceneName is Scenes.Battle or Scenes.Story && HttpManager._DmmNavi is { Alive: true } drawer) drawer.Hide();
        if (Scenes.Of(sceneName).Call(nowScene) is { } post) post();
        else ApiToLoadScene(true);
    }

    /// <summary>A fight for a rank follows a won one, or is asked for by name.</summary>
    internal static Action FightCall(string from)
    {
        var forRank = from == Scenes.Battle || from == Scenes.Royale && ApiCommonDto._directRankupBattle;
        ApiCommonDto._directRankupBattle = false;
        return forRank ? UserBattleRankupStartApi.Instance.PostData
            : from == Scenes.Royale ? UserBattleStartApi.Instance.PostData
            : from == Scenes.Dungeon ? UserQuestDungeonPlayApi.Instance.PostData
            : UserQuestStartApi.Instance.PostData;
    }

    /// <summary>A fight or a story that was left is over: nothing in it leads anywhere else.</summary>
    static bool IsOver => Stage.SceneName is Scenes.Battle or Scenes.Story && CommonLoading.Instance._isFeeder && _sceneName != Scenes.Home;

    public static void ApiToLoadScene(bool isNextScene)
    {
        if (asksAgain)
        {
            asksAgain = false;
            CommonLoading.Instance.SetLoadingActive(false, true);
            if (isNextScene) Renew();
            else Stage.Find<IScene>()?.Miss();
            return;
        }
        if (!isNextScene && IsOver)
        {
            NextSceneManager.Go(Scenes.Home);
            return;
        }
        NextSceneManager.Arrive(isNextScene);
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
        // Behind the curtain there is nothing but the step that was to be played.
        if (!isNextScene && Stage.SceneName == Scenes.Download && TutorialView._isBackToApi) TutorialView.Instance.ComeBack();
    }
}
