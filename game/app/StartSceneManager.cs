using System.Globalization;

namespace MirelQuorin;

/// <summary>The first scene, to which everything returns that needs a fresh start: it finds out who plays, and shows the title.</summary>
public sealed class StartSceneManager : SceneManager<StartSceneManager>
{
    /// <summary>This run of the program has started up; the next visits only show the title.</summary>
    public static bool firstScene;

    StartView _StartView;

    protected override void Begin()
    {
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        if (ApiCommonDto.userDeviceInfo != null) FirstSceneLoad();
        else StartUp();
    }

    void StartUp()
    {
        UserDeviceApi.installDate = Settings.Player.Get(PrefsConstants.INSTALL_DATE, "");
        if (UserDeviceApi.installDate == "")
        {
            UserDeviceApi.installDate = DateTime.Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
            Settings.Player.Set(PrefsConstants.INSTALL_DATE, UserDeviceApi.installDate);
            Settings.Player.Save();
        }
        if (UserGameStartApi._deviceToken == "") UserGameStartApi._deviceToken = Settings.Player.Get(PrefsConstants.DEVICE_TOKEN, "");
        ApiCommonDto._partyId = Settings.Player.Get(PrefsConstants.QUEST_DECK_ID, "1");
        AppAssetsHelper.downloadPath = DeviceHelper.GetFilesDir();
        UserDeviceApi.Instance.PostData(true);
    }

    public void FirstSceneLoad()
    {
        _StartView.Show();
        _StartView.Init();
    }

    public void StartReset()
    {
        SoundManager.Tap();
        NextSceneManager.Go("SCENE_START");
    }
}
