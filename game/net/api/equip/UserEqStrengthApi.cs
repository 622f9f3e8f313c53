namespace MirelQuorin;

public sealed class UserEqStrengthApi : EqChange<UserEqStrengthApi, UserEqDto.UserEqUpdateInfo>
{
    protected override string ApiName => ApiConstants.API_USER_EQ_STRENGTH;
    protected override string ActionName => "強化";

    /// <param name="itemIds">The items to use. An item that is used three times is listed three times.</param>
    public void PostData(string eqId, string userEqId, List<string> userEqIds, List<string> itemIds) =>
        Post((ApiConstants.EQ_ID, eqId), (ApiConstants.USER_EQ_ID, userEqId),
            (ApiConstants.USER_EQ_IDS, Json.Write(userEqIds)), (ApiConstants.ITEM_IDS, Json.Write(itemIds)));

    protected override void OnAnswer(UserEqDto.UserEqUpdateInfo record)
    {
        SaveList(record.user_eq_list);
        EqStrengthView.Instance.StartStrengthAnimation();
    }
}
