namespace MirelQuorin;

/// <summary>The scene that checks at every start of the game whether all files are there and up to date.</summary>
public sealed class DownloadSceneManager : SceneManager<DownloadSceneManager>
{
    /// <summary>Whether the scene is entered for a step of the tutorial, not for the download.</summary>
    public static bool _tutorialLoad;

    DownloadView _DownloadView;
    TutorialView _TutorialView;

    protected override void Begin()
    {
        Run(SoundManager.Instance.BGMRegistToPlay(SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE));
        if (HttpManager._DmmNavi is { Alive: true } drawer) drawer.Hide();
        Screens.Preload(Scenes.Home);
        var finished = ApiCommonDto.userDeviceInfo?.apply_flag == "1" && ApiCommonDto.userGameStartInfo?.tutorial_flag == "1";
        if (_tutorialLoad && !finished) TutorialStart();
        else
        {
            _DownloadView.Show();
            _DownloadView.Init();
        }
    }

    public void TutorialStart()
    {
        Log.Info("TutorialStart");
        _DownloadView.Hide();
        _TutorialView.Show();
        _TutorialView.TutorialLoad();
    }
}
