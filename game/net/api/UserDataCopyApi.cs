/*
 * Sends the transfer id and password, then switches this device to the account in the answer:
 * first the device info in memory, then the saved user id, and finally the transfer view and the
 * start menu.
 */
namespace MirelQuorin;

/// <summary>Transfers an account from another device to this one.</summary>
public sealed class UserDataCopyApi : Endpoint<UserDataCopyApi, UserDeviceDto.DataCopyInfo>
{
    protected override string ApiName => ApiConstants.API_USER_DATA_COPY;
    protected override string ActionName => "引き継ぎ";
    protected override int Retries => 1;

    public void PostData(string trancefarId, string pass) => Post((ApiConstants.TRANCEFAR_ID, trancefarId), (ApiConstants.PASS, pass));

    protected override void OnAnswer(UserDeviceDto.DataCopyInfo record)
    {
        // Without device info in memory the copy is skipped, but the user id is still saved.
        // Otherwise five fields are overwritten and the others keep their values.
        if (ApiCommonDto.userDeviceInfo is { } device)
            (device.user_id, device.user_data_flag, device.tutorial_flag, device.trancefar_id, device.pass) =
                (record.user_id, record.user_data_flag, record.tutorial_flag, record.trancefar_id, record.pass);
        HttpManager.Instance.SaveUserId(record.user_id);
        DataTrancefarView.Instance.OnClose();
        StartMenuView.Instance.ButtonSetting();
    }
}
