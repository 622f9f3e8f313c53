using Manager;

namespace MirelQuorin;

/// <summary>
/// The first evening, from the name to home. The server knows the step; it is played here or in another scene, and then reported.
/// The film stands in TutorialView.Movie.cs.
/// </summary>
public sealed partial class TutorialView : SingletonComponentFast<TutorialView>
{
    enum TutorialID { OP_MOVIE = 1, OP_STORY, OP_BATTLE, BATTLE, EP_STORY, GACHA, ADULT_STORY, MESSAGE, COMPLETE }

    const int LastOfOpening = 6, FirstOfMessage = 15, LastOfMessage = 16;

    /// <summary>A step was left for another scene: whoever comes back from there has done it.</summary>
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
                // On the way back the files are looked through first.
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

    /// <summary>The step is done.</summary>
    public void OnTutorialUpdate()
    {
        Run(SoundManager.Instance.BGMRegistToPlay(SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE));
        UserTutorialApi.Instance.PostData($"{Start.tutorial_id}");
    }

    static void Leave(string scene)
    {
        (_isBackToApi, DownloadSceneManager._tutorialLoad) = (true, true);
        NextSceneManager.Go(scene);
    }

    /// <summary>The scene of a step didn't open: it is still to be played.</summary>
    public void ComeBack()
    {
        _isBackToApi = false;
        TutorialLoad();
    }

    static void Read(string story)
    {
        (ApiCommonDto._storyId, ApiCommonDto._storyToSceneName) = (story, Scenes.Download);
        Leave(Scenes.Story);
    }

    public void OnOpStory() => Read(CommonConstants.OPENING_STORY_ID);
    public void OnEpStory() => Read(CommonConstants.ENDING_STORY_ID);
    public void OnAdultStory() => Read(Start.story_id);

    public void OnBattle()
    {
        (ApiCommonDto._questTypeId, ApiCommonDto._questId) = ((int)QuestType.TUTORIAL, CommonConstants.FIRST_FIGHT_ID);
        Leave(Scenes.Battle);
    }

    public void OnGacha() => Leave(Scenes.Gacha);

    /// <summary>How a fight goes, before the first one.</summary>
    public void OnOpBattle() => Open("harbour", _BattleRig);

    public void OnRig()
    {
        if (seqNo < LastOfOpening) TurnTo(_BattleRig);
        else if (ClickManager.Tapped()) OnTutorialUpdate();
    }

    /// <summary>The last words before home.</summary>
    public void OnMessage()
    {
        seqNo = FirstOfMessage;
        Open("story_100030", _MessageRig);
    }

    /// <summary>The first page, before a picture or, if it doesn't come, without one.</summary>
    void Open(string picture, Rig pages) => new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
        ContentPath.Picture(FileType.Background, picture, "story").Find(), _TutorialBg.Object, true, _ =>
        {
            _TutorialBg.Show();
            ShowPage(pages);
        });

    public void OnNextMessage()
    {
        if (seqNo < LastOfMessage) TurnTo(_MessageRig);
        else if (ClickManager.Tapped()) OnTutorialUpdate();
    }

    void TurnTo(Rig pages)
    {
        SoundManager.Tap();
        seqNo++;
        ShowPage(pages);
    }

    void ShowPage(Rig pages) => pages.Perform($"sequence_{seqNo}");
}
