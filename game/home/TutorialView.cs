using Manager;

namespace MirelQuorin;

/// <summary>
/// The tutorial, from the player's name to the home screen. The server stores the current step. Each step is played here or in another scene, and
/// then reported to the server. The opening movie is in TutorialView.Movie.cs.
/// </summary>
public sealed partial class TutorialView : SingletonComponentFast<TutorialView>
{
    public enum TutorialID { OP_MOVIE = 1, OP_STORY, OP_BATTLE, BATTLE, EP_STORY, GACHA, ADULT_STORY, MESSAGE, COMPLETE }

    const int LastBattlePage = 6, FirstMessagePage = 15, LastMessagePage = 16;

    /// <summary>Whether a step was left for another scene. The step is done when the player comes back from there.</summary>
    public static bool _isBackToApi;

    Image _TutorialBg;
    Rig _BattleRig, _MessageRig;
    int seqNo = 1;

    static UserDeviceDto.GameStartInfo Start => ApiCommonDto.userGameStartInfo!;

    public void TutorialLoad()
    {
        if (_isBackToApi)
        {
            _isBackToApi = false;
            OnTutorialUpdate();
            return;
        }
        switch ((TutorialID)Start.tutorial_id)
        {
            case TutorialID.OP_MOVIE: OnMovieConfirm(); break;
            case TutorialID.OP_STORY:
                OnOpStory();
                // If this flag is set, the download scene checks the files after the story, before the next step.
                if (ApiCommonDto.userDeviceInfo?.apply_flag == "1") DownloadSceneManager._tutorialLoad = false;
                break;
            case TutorialID.OP_BATTLE: OnOpBattle(); break;
            case TutorialID.BATTLE: OnBattle(); break;
            case TutorialID.EP_STORY: OnEpStory(); break;
            case TutorialID.GACHA: OnGacha(); break;
            case TutorialID.ADULT_STORY: OnAdultStory(); break;
            case TutorialID.MESSAGE: OnMessage(); break;
            case TutorialID.COMPLETE:
                Start.tutorial_flag = "1";
                DownloadSceneManager._tutorialLoad = false;
                NextSceneManager.Go(Scenes.Download);
                break;
        }
    }

    /// <summary>Reports that the step is done.</summary>
    public void OnTutorialUpdate()
    {
        Run(SoundManager.Instance.BGMRegistToPlay(SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE));
        UserTutorialApi.Instance.PostData($"{Start.tutorial_id}");
    }

    static void OpenStepScene(string scene)
    {
        (_isBackToApi, DownloadSceneManager._tutorialLoad) = (true, true);
        NextSceneManager.Go(scene);
    }

    /// <summary>Called if the scene of a step could not be opened. The step starts again.</summary>
    public void RestartStep()
    {
        _isBackToApi = false;
        TutorialLoad();
    }

    static void PlayStory(string story)
    {
        (ApiCommonDto._storyId, ApiCommonDto._storyToSceneName) = (story, Scenes.Download);
        OpenStepScene(Scenes.Story);
    }

    public void OnOpStory() => PlayStory(CommonConstants.OPENING_STORY_ID);
    public void OnEpStory() => PlayStory(CommonConstants.ENDING_STORY_ID);
    public void OnAdultStory() => PlayStory(Start.story_id);

    public void OnBattle()
    {
        (ApiCommonDto._questTypeId, ApiCommonDto._questId) = ((int)QuestType.TUTORIAL, CommonConstants.FIRST_FIGHT_ID);
        OpenStepScene(Scenes.Battle);
    }

    public void OnGacha() => OpenStepScene(Scenes.Gacha);

    /// <summary>Explains how to fight, before the first fight.</summary>
    public void OnOpBattle() => Open("harbour", _BattleRig);

    public void OnRig()
    {
        if (seqNo < LastBattlePage) ShowNextPage(_BattleRig);
        else if (ClickManager.TryTap()) OnTutorialUpdate();
    }

    /// <summary>Shows the last messages before the home screen.</summary>
    public void OnMessage()
    {
        seqNo = FirstMessagePage;
        Open("story_100030", _MessageRig);
    }

    /// <summary>Shows the first page, even if its background can't be loaded.</summary>
    void Open(string picture, Rig pages) => new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
        ContentPath.Picture(FileType.Background, picture, "story").Find(), _TutorialBg.Object, true, _ =>
        {
            _TutorialBg.Show();
            ShowPage(pages);
        });

    public void OnNextMessage()
    {
        if (seqNo < LastMessagePage) ShowNextPage(_MessageRig);
        else if (ClickManager.TryTap()) OnTutorialUpdate();
    }

    void ShowNextPage(Rig pages)
    {
        SoundManager.Tap();
        seqNo++;
        ShowPage(pages);
    }

    void ShowPage(Rig pages) => pages.Perform($"sequence_{seqNo}");
}
