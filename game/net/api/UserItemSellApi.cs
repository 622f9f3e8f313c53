namespace MirelQuorin;

/// <summary>Sells some of one item. A failed call isn't repeated automatically.</summary>
public sealed class UserItemSellApi : ChangeEndpoint<UserItemSellApi, UserHomeDto.UserItemSellInfo>
{
    protected override string ApiName => ApiConstants.API_USER_ITEM_SELL;
    protected override string ActionName => "売却";

    public void PostData(string itemId, string itemCount) => Post((ApiConstants.ITEM_ID, itemId), (ApiConstants.ITEM_COUNT, itemCount));

    protected override void OnAnswer(UserHomeDto.UserItemSellInfo record) => ItemView.Instance.UserSellApiCallBack();
}
