namespace MirelQuorin;

/// <summary>Every start of the game passes here: are all files there, and as they should be?</summary>
public sealed class DownloadSceneManager : SceneManager<DownloadSceneManager>
{
    /// <summary>The scene is entered for a step of the tutorial, not for the download.</summary>
    public static bool _tutorialLoad;

    DownloadView _DownloadView;

    protected override void Begin()
    {
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        _DownloadView.Init();
    }
}
