/*
 * Sells pieces in one call. SaveList stores and shows the list from the answer before the sell
 * view is told.
 */
namespace MirelQuorin;

public sealed class UserEqSellApi : EqChange<UserEqSellApi, UserEqDto.UserEqSellInfo>
{
    protected override string ApiName => ApiConstants.API_USER_EQ_SELL;
    protected override string ActionName => "売却";

    public void PostData(List<string> userEqIds) => Post((ApiConstants.USER_EQ_IDS, Json.Write(userEqIds)));

    protected override void OnAnswer(UserEqDto.UserEqSellInfo record)
    {
        SaveList(record.user_eq_list);
        EqSellView.Instance.OnSold();
    }
}
