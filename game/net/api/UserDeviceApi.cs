namespace MirelQuorin;

/// <summary>Identifies this device to the server, which answers with the player's account.</summary>
public sealed class UserDeviceApi : Endpoint<UserDeviceApi, UserDeviceDto.UserDeviceInfo>
{
    /// <summary>When the game was first started on this device.</summary>
    public static string installDate = "";

    bool _isLoad = true;

    protected override string ApiName => ApiConstants.API_USER_DEVICE;

    public void PostData(bool isLoad)
    {
        _isLoad = isLoad;
        HttpManager.Instance.SendUserID(false);
        Post(
            (ApiConstants.UIID, EnvironmentManager.PlatformId switch
            {
                PlatformType.DMM => CommonConstants.DMM_ACCOUNT + HttpManager.viewerId,
                PlatformType.Google => $"{DeviceHelper.Uiid()}-{installDate}",
                PlatformType.Niji => CommonConstants.NIJI_ACCOUNT + HttpManager.viewerId,
                _ => DeviceHelper.Uiid(),
            }),
            (ApiConstants.UDID, DeviceHelper.Udid()),
            (ApiConstants.DEVICE_MODEL, DeviceHelper.Model()),
            (ApiConstants.INSTALL_DATE, installDate));
    }

    protected override void OnAnswer(UserDeviceDto.UserDeviceInfo record)
    {
        ApiCommonDto.userDeviceInfo = record;
        if (record.serial_flag == "0") ApiCommonDto.serialFlag = false;
        // If the last player's account was lost, a new one may have the same number.
        if (record.user_data_flag == "0")
        {
            HttpManager.ForgetLastPlayer();
            PaymentLedger.Forget(record.user_id);
        }
        HttpManager.Instance.SaveUserId(record.user_id);
        if (_isLoad) StartSceneManager.Instance.FirstSceneLoad();
        if (string.IsNullOrEmpty(record.user_name)) StartView.Instance.OnNameInput();
    }

    /// <summary>Repeats the call, since the title can't continue without an answer.</summary>
    protected override void AfterError() => PostData(_isLoad);
}
