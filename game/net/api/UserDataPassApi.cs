namespace MirelQuorin;

/// <summary>Sets the password that transfers the account to another device.</summary>
public sealed class UserDataPassApi : Endpoint<UserDataPassApi, UserDeviceDto.DataCopyInfo>
{
    protected override string ApiName => ApiConstants.API_USER_DATA_PASS;
    protected override string ActionName => "パスワードの設定";
    protected override int Retries => 1;

    string sent = "";

    public void PostData(string pass)
    {
        sent = TypedText.ToHalfWidth(pass);
        Post((ApiConstants.PASS, sent));
    }

    protected override void OnAnswer(UserDeviceDto.DataCopyInfo record)
    {
        // The view must show the new password when it is opened again.
        if (ApiCommonDto.userDeviceInfo is { } device) device.pass = sent;
        CommonLoading.Instance.SystemPopup("確認", MessageConstants.DATA_COPY_WARNING, CallbackError);
    }
}
