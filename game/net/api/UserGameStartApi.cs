/*
 * Leads from the title to the download scene. PostData sends only the keys that apply, and
 * OnAnswer stores the answer, brings the device info up to date and opens Scenes.Download.
 */
namespace MirelQuorin;

/// <summary>Starts the game. The player's name is sent along if it is new or comes from a storefront.</summary>
public sealed class UserGameStartApi : Endpoint<UserGameStartApi, UserDeviceDto.GameStartInfo>
{
    public static string _deviceToken = "";

    protected override string ApiName => ApiConstants.API_USER_GAME_START;
    protected override bool HidesLoading => false;

    public void PostData()
    {
        var keys = new List<(string, string)>();
        var storeKnowsName = EnvironmentManager.PlatformId
            is PlatformType.DMM or PlatformType.Mobage or PlatformType.Hangame or PlatformType.Niji;
        // On the four platforms above the name is sent at each start, elsewhere only while
        // user_data_flag is "0". Missing device info counts as not new.
        if (storeKnowsName || ApiCommonDto.userDeviceInfo?.user_data_flag == "0") keys.Add((ApiConstants.USER_NAME, HttpManager.userName));
        if (_deviceToken != "") keys.Add((ApiConstants.DEVICE_TOKEN, _deviceToken));
        PaymentLedger.ReportAll();
        Post([.. keys]);
    }

    protected override void OnAnswer(UserDeviceDto.GameStartInfo record)
    {
        ApiCommonDto.userGameStartInfo = record;
        if (!string.IsNullOrEmpty(record.message)) HttpManager.Instance.AddMessage(record.message);
        if (ApiCommonDto.userDeviceInfo is { } device)
        {
            (device.user_data_flag, device.tutorial_flag) = ("1", record.tutorial_flag);
            // All three conditions must hold: with apply_flag "1" and tutorial_flag "0",
            // tutorial_id 2 sets the field but 4 doesn't. It is set before the change to the
            // download scene, and nothing here clears it.
            if (device.apply_flag == "1" && record.tutorial_flag != "1" && record.tutorial_id != 4)
                DownloadSceneManager._tutorialLoad = true;
        }
        Settings.Player.Save();
        NextSceneManager.Go(Scenes.Download);
    }

    protected override void AfterError() => SceneLoadManager.ApiToLoadScene(false);
}
