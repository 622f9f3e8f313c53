/*
 * Gives an item to a Style. The Style from the answer is swapped into the shared list and saved
 * before the gift view is told.
 */
namespace MirelQuorin;

public sealed class UserStyleGiftApi : StyleChange<UserStyleGiftApi, UserStyleDto.UserStyleUpdateInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE_GIFT;
    protected override string ActionName => "贈り物";

    public void PostData(string styleId, string itemId) => Post((ApiConstants.STYLE_ID, styleId), (ApiConstants.ITEM_ID, itemId));

    protected override void OnAnswer(UserStyleDto.UserStyleUpdateInfo record)
    {
        Replace(record.style_info);
        StyleGiftView.Instance.ResultApi();
    }
}
