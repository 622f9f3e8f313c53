namespace MirelQuorin;

/// <summary>The wings, from where roles are called. Whoever does it for the first time is shown how.</summary>
public sealed class GachaSceneManager : SceneManager<GachaSceneManager>
{
    /// <summary>The page on which the player rings the bell, the last one of all editions, and that of the others.</summary>
    const int RingsTheBell = 10, LastPage = 12, LastPageOfAdults = 14;

    GachaView _GachaView;
    SceneObject _GachaCharaShowInfoPanel, _GachaListScrollView, _GachaButton, _GachaResultView, _TutorialView, _BlackBg, _Arrow;
    Rig _GachaTutorial;
    int animationNo = 1;

    /// <summary>Points at the bell.</summary>
    public SceneObject Arrow => _Arrow;

    /// <summary>The player is learning to summon.</summary>
    internal static bool Teaches => ApiCommonDto.userGachaInfo?.user_info.tutorial_flag == "0";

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
        if (!Teaches) return;
        _TutorialView.Show();
        TutorialPlay();
    }

    protected override bool TellsOfToday => !_GachaResultView.Shown && !Teaches;

    public override void Renew() => _GachaView.Renew();

    public void TutorialPlay()
    {
        _GachaTutorial.Enabled = true;
        _GachaTutorial.State.Play(0, $"sequence_{animationNo}");
    }

    public void TutorialNext()
    {
        SoundManager.Tap();
        if (animationNo == RingsTheBell)
        {
            _Arrow.Show();
            _BlackBg.Hide();
            _GachaTutorial.Hide();
            _TutorialView.Hide();
        }
        else if (animationNo == LastPageOfAdults || animationNo == LastPage && !EnvironmentManager.IsAdult()) NextSceneManager.Go(Scenes.Download);
        else
        {
            animationNo++;
            TutorialPlay();
        }
    }

    /// <summary>The first role has come.</summary>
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
