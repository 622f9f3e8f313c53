/*
 * Awakens one copy of a Style with the given items. The Style from the answer replaces the old one
 * in memory and on disk before the view is told, so the shared list is current by then.
 */
namespace MirelQuorin;

public sealed class UserStyleAwakeApi : StyleChange<UserStyleAwakeApi, UserStyleDto.UserStyleUpdateInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE_AWAKE;
    protected override string ActionName => "覚醒";

    public void PostData(string styleId, string userStyleId, string awake_count, List<ItemEntity.ItemInfo> itemList) => Post(
        (ApiConstants.STYLE_ID, styleId), (ApiConstants.USER_STYLE_ID, userStyleId), (ApiConstants.AWAKE_COUNT, awake_count),
        (ApiConstants.ITEM_LIST, Json.Write(itemList)));

    protected override void OnAnswer(UserStyleDto.UserStyleUpdateInfo record)
    {
        Replace(record.style_info);
        StyleAwakeView.Instance.ResultAwakeApi();
    }
}
