namespace MirelQuorin;

/// <summary>Sells some of one item. A failed call isn't repeated automatically.</summary>
public sealed class UserItemSellApi : Order<UserItemSellApi, UserHomeDto.UserItemSellInfo>
{
    protected override string ApiName => ApiConstants.API_USER_ITEM_SELL;
    protected override string Deed => "売却";

    public void PostData(string itemId, int count) => Post((ApiConstants.ITEM_ID, itemId), (ApiConstants.ITEM_COUNT, $"{count}"));

    protected override void Take(UserHomeDto.UserItemSellInfo record) => ItemView.Instance.UserSellApiCallBack();
}
