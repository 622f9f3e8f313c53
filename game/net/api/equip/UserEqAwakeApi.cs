/*
 * Sends an awakening request and takes the new terms and equipment list from the answer before it
 * starts the animation for success or failure.
 */
namespace MirelQuorin;

public sealed class UserEqAwakeApi : EqChange<UserEqAwakeApi, UserEqDto.UserEqUpdateInfo>
{
    protected override string ApiName => ApiConstants.API_USER_EQ_AWAKE;
    protected override string ActionName => "覚醒";

    /// <param name="appRate">The chance as it was shown; the server works out its own.</param>
    public void PostData(string eqId, string userEqId, List<string> userEqIds, List<string> itemIds, string appRate) =>
        Post((ApiConstants.EQ_ID, eqId), (ApiConstants.USER_EQ_ID, userEqId), (ApiConstants.USER_EQ_IDS, Json.Write(userEqIds)),
            (ApiConstants.ITEM_IDS, Json.Write(itemIds)), (ApiConstants.APP_RATE, appRate));

    protected override void OnAnswer(UserEqDto.UserEqUpdateInfo record)
    {
        // Terms are updated in place only if they were loaded before; otherwise they stay null.
        if (ApiCommonDto.userEqAwakeInfo is { } terms) (terms.eq_awake_info, terms.eq_awake_rate_list) = (record.eq_awake_info, record.eq_awake_rate_list);
        SaveList(record.user_eq_list);
        var view = EqAwakeView.Instance;
        // Just the exact text "1" is a success. The list is saved either way.
        if (record.result == "1") view.StartAwakeOkAnimation();
        else view.StartAwakeNgAnimation();
    }
}
