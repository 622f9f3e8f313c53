/*
 * Strengthens one copy of a Style with counted items and puts the Style from the answer in its
 * place.
 */
namespace MirelQuorin;

public sealed class UserStyleStrengthApi : StyleChange<UserStyleStrengthApi, UserStyleDto.UserStyleUpdateInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE_STRENGTH;
    protected override string ActionName => "強化";

    /// <param name="itemList">The items to use, each with its count.</param>
    public void PostData(string styleId, string userStyleId, List<ItemEntity.ItemInfo> itemList) =>
        Post((ApiConstants.STYLE_ID, styleId), (ApiConstants.USER_STYLE_ID, userStyleId), (ApiConstants.ITEM_LIST, Json.Write(itemList)));

    protected override void OnAnswer(UserStyleDto.UserStyleUpdateInfo record)
    {
        // If the copy isn't in the list, Replace changes no entry, but the view is still told.
        Replace(record.style_info);
        StyleStrengthView.Instance.ResultStrengthApi();
    }
}
