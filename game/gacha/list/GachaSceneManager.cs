namespace MirelQuorin;

/// <summary>The scene in which the player draws new Styles. The first visit is a tutorial.</summary>
public sealed class GachaSceneManager : SceneManager<GachaSceneManager>
{
    /// <summary>Pages of the tutorial: the one on which the player draws, the last one, and the last one of the adult edition.</summary>
    const int DrawPage = 10, LastPage = 12, LastAdultPage = 14;

    GachaView _GachaView;
    SceneObject _GachaCharaShowInfoPanel, _GachaListScrollView, _GachaButton, _GachaResultView, _TutorialView, _BlackBg, _Arrow;
    Rig _GachaTutorial;
    int animationNo = 1;

    /// <summary>The arrow that points at the button to draw.</summary>
    public SceneObject Arrow => _Arrow;

    /// <summary>Whether the tutorial is running.</summary>
    internal static bool IsTutorial => ApiCommonDto.userGachaInfo?.user_info.tutorial_flag == "0";

    protected override void Begin()
    {
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BGM_GACHA);
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_GACHA);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        if (ApiCommonDto.userGachaInfo == null)
        {
            CommonLoading.Instance.SystemPopup("通信確認", UserGachaApi.Failure, ApiCommonDto.DataLoadError);
            return;
        }
        CommonView.Instance.MenuSetting();
        _GachaView.Init();
        if (!IsTutorial) return;
        _TutorialView.Show();
        TutorialPlay();
    }

    protected override bool ShowsDailyData => !_GachaResultView.Shown && !IsTutorial;

    public override void Renew() => _GachaView.Renew();

    public void TutorialPlay()
    {
        _GachaTutorial.Enabled = true;
        _GachaTutorial.State.Play(0, $"sequence_{animationNo}");
    }

    public void TutorialNext()
    {
        SoundManager.Tap();
        if (animationNo == DrawPage)
        {
            _Arrow.Show();
            _BlackBg.Hide();
            _GachaTutorial.Hide();
            _TutorialView.Hide();
        }
        else if (animationNo == LastAdultPage || animationNo == LastPage && !EnvironmentManager.IsAdult()) NextSceneManager.Go(Scenes.Download);
        else
        {
            animationNo++;
            TutorialPlay();
        }
    }

    /// <summary>Goes on with the tutorial after the first draw.</summary>
    public void TutorialGachaFinish()
    {
        _GachaCharaShowInfoPanel.Show();
        _GachaListScrollView.Show();
        _GachaButton.Show();
        _GachaResultView.Hide();
        _TutorialView.Show();
        _BlackBg.Show();
        _GachaTutorial.Show();
        animationNo++;
        TutorialPlay();
    }
}
