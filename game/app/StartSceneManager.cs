using System.Collections;
using System.Globalization;

namespace MirelQuorin;

/// <summary>The first scene, which is also opened whenever the game must start afresh. It finds out who the player is, and shows the title.</summary>
public sealed class StartSceneManager : SceneManager<StartSceneManager>
{
    /// <summary>Whether the program has started up.</summary>
    public static bool firstScene;

    StartView _StartView;
    /// <summary>The dark screen before the first title.</summary>
    SceneObject _SSView;

    protected override void Begin()
    {
        // A step of the tutorial that was interrupted starts again from its beginning.
        (TutorialView._isBackToApi, DownloadSceneManager._tutorialLoad) = (false, false);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        if (ApiCommonDto.userDeviceInfo != null) FirstSceneLoadSplash();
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
        PushTokenManager.Instance.InitializePush();
        if (UserGameStartApi._deviceToken == "") UserGameStartApi._deviceToken = Settings.Player.Get(PrefsConstants.DEVICE_TOKEN, "");
        ApiCommonDto._partyId = $"{Settings.Player.Get(PrefsConstants.QUEST_DECK_ID, 0) + 1}";
        switch (EnvironmentManager.PlatformId)
        {
            case PlatformType.DMM:
                IStorefront.Current.Initialize(((int)EnvironmentManager.AppId).ToString(CultureInfo.InvariantCulture), "", "", "");
                Run(DmmSdkInit());
                break;
            case PlatformType.Niji:
                if (NijiGamesManager.Initialize()) UserDeviceApi.Instance.PostData(true);
                break;
            default:
                AppAssetsHelper.downloadPath = DeviceHelper.GetFilesDir();
                UserDeviceApi.Instance.PostData(true);
                break;
        }
    }

    public IEnumerator DmmSdkInit()
    {
        Log.Info($"DmmSdkInit {IStorefront.Current.IsInitialized}");
        while (!IStorefront.Current.IsInitialized) yield return null;
        Log.Info("初期化完了");
        HttpManager.viewerId = IStorefront.Current.UserId;
        SceneObjectManager.DmmNavi();
        yield return ResetApiPerson();
    }

    /// <summary>Requests the player's name until the storefront knows one.</summary>
    public IEnumerator ResetApiPerson()
    {
        var dmm = DmmApiHelper.Instance;
        do
        {
            dmm.GetPersonId();
            Log.Info("ResetApiPerson");
            while (dmm._apiConnection != DmmApiHelper.ApiStatus.Result) yield return null;
            dmm._apiConnection = DmmApiHelper.ApiStatus.NoConection;
            Log.Info("ResetApiPerson Fin");
            if (!dmm._apiResult)
            {
                CommonLoading.Instance.SystemPopup("確認", StartView.NoNameMessage, StartReset);
                yield break;
            }
            if (!string.IsNullOrEmpty(dmm.person?.nickname)) break;
            Log.Error("取得できていないので再度確認");
            yield return 1f;
        } while (true);
        HttpManager.userName = dmm.person.nickname;
        UserDeviceApi.Instance.PostData(true);
    }

    /// <summary>Called when the server has identified the player. Shows the title, unless the dark screen is still there: then the title follows it.</summary>
    public void FirstSceneLoad()
    {
        if (_SSView.Alive) return;
        _StartView.Show();
        _StartView.Init();
    }

    public void FirstSceneLoadSplash()
    {
        _SSView.Destroy();
        if (ApiCommonDto.userDeviceInfo != null) FirstSceneLoad();
    }

    public void StartReset()
    {
        SoundManager.Tap();
        NextSceneManager.Go(Scenes.Start);
    }
}
