/*
 * Sends the code as it was given. The reward goes to the present box, so the answer holds nothing
 * to store here.
 */
namespace MirelQuorin;

/// <summary>Redeems the code of a campaign.</summary>
public sealed class UserSerialEntryApi : Endpoint<UserSerialEntryApi, ApiCommonDto.BaseInfo>
{
    protected override string ApiName => ApiConstants.API_USER_SERIAL_ENTRY;
    protected override string ActionName => "コードの入力";

    public void PostData(string serialCode) => Post((ApiConstants.SERIAL_CODE, serialCode));

    protected override void OnAnswer(ApiCommonDto.BaseInfo record)
    {
        // No new request is needed for the mark: the box has just received a present.
        if (HomeView.Exists) HomeView.Instance.UpdatePresentNotify(true);
        CommonLoading.Instance.SystemPopup("確認", "プレゼントに特典を配布しました。", SoundManager.Tap);
    }
}
