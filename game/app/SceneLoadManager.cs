namespace MirelQuorin;

/// <summary>Asks the server for what a scene needs, and opens the scene when it has come.</summary>
public static class SceneLoadManager
{
    public static string _sceneName = "";
    public static string _beforeSceneName = "";

    public static void NextSceneRedirect(string sceneName, string nowScene)
    {
        Log.Info("NextSceneRedirect : " + sceneName);
        CommonLoading.Instance.SetLoadingActive(true, true);
        if (HttpManager._DmmNavi is { Alive: true, Shown: false } hidden) hidden.Show();
        _beforeSceneName = nowScene;
        _sceneName = sceneName;
        if (sceneName is "SCENE_BATTLE" or "SCENE_STORY" && HttpManager._DmmNavi is { Alive: true } drawer) drawer.Hide();
        if (EntryCall(sceneName, nowScene) is { } post) post();
        else ApiToLoadScene(true);
    }

    /// <summary>The call whose answer a scene opens with; without one it opens at once.</summary>
    static Action? EntryCall(string scene, string from) => scene switch
    {
        "SCENE_DOWNLOAD" when !DownloadSceneManager._tutorialLoad => UserDownloadContentsApi.Instance.PostData,
        "SCENE_HOME" => UserHomeApi.Instance.PostData,
        "SCENE_FRIEND" => UserFriendApi.Instance.PostData,
        "SCENE_MISSION" => UserMissionApi.Instance.PostData,
        "SCENE_STYLE" => UserStyleApi.Instance.PostData,
        "SCENE_EQ" => UserEqApi.Instance.PostData,
        "SCENE_GACHA" => UserGachaApi.Instance.PostData,
        "SCENE_PVP" => UserBattleApi.Instance.PostData,
        "SCENE_DUNGEON" => UserQuestDungeonApi.Instance.PostData,
        "SCENE_BATTLE" => FightCall(from),
        "SCENE_STORY" => () =>
        {
            SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BGM_STORY);
            UserStoryApi.Instance.PostData();
        }
        ,
        _ => null,
    };

    /// <summary>A fight for a rank follows a won one, or is asked for by name.</summary>
    static Action FightCall(string from)
    {
        var forRank = from == "SCENE_BATTLE" || from == "SCENE_PVP" && ApiCommonDto._directRankupBattle;
        ApiCommonDto._directRankupBattle = false;
        return forRank ? UserBattleRankupStartApi.Instance.PostData
            : from == "SCENE_PVP" ? UserBattleStartApi.Instance.PostData
            : from == "SCENE_DUNGEON" ? UserQuestDungeonPlayApi.Instance.PostData
            : UserQuestStartApi.Instance.PostData;
    }

    /// <summary>A fight or a story that was left is over: nothing in it can be tapped any more.</summary>
    static bool IsOver => Stage.SceneName is "SCENE_BATTLE" or "SCENE_STORY" && _sceneName is not ("SCENE_BATTLE" or "SCENE_STORY" or "SCENE_HOME");

    public static void ApiToLoadScene(bool isNextScene)
    {
        if (!isNextScene && IsOver)
        {
            NextSceneManager.Go("SCENE_HOME");
            return;
        }
        if (isNextScene)
        {
            if (_beforeSceneName != _sceneName)
            {
                Log.Info("キャッシュ削除");
                ApiCommonDto.DeleteJsonData(_sceneName);
                if (_sceneName == "SCENE_BATTLE") ContentsSaveManager.CleanCacheTexture();
                Resources.CacheDelete();
            }
            SoundManager.Instance.VoiceStopAll();
            if (_sceneName == "") _sceneName = "SCENE_START";
            Log.Info(_sceneName);
            Stage.Load(_sceneName);
        }
        if (_sceneName != "SCENE_BATTLE" || ApiCommonDto._questSkipCount == 0) CommonLoading.Instance.SetLoadingActive(false, true);
        CommonLoading.Instance.BlackoutToScreen();
        // Behind the curtain there is nothing but the step that was to be played.
        if (!isNextScene && Stage.SceneName == "SCENE_DOWNLOAD" && TutorialView._isBackToApi) TutorialView.Instance.ComeBack();
    }
}
