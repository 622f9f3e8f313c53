/*
 * Asks for the strengthening terms of one copy of a Style, named by both IDs, and stores them
 * before the item view opens.
 */
namespace MirelQuorin;

public sealed class UserStyleStrengthInfoApi : Endpoint<UserStyleStrengthInfoApi, UserStyleDto.UserStyleStrengthInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE_STRENGTH_INFO;

    public void PostData(string styleId, string userStyleId) => Post((ApiConstants.STYLE_ID, styleId), (ApiConstants.USER_STYLE_ID, userStyleId));

    protected override void OnAnswer(UserStyleDto.UserStyleStrengthInfo record)
    {
        ApiCommonDto.userStyleStrengthInfo = record;
        StyleSceneManager.Instance.OpenStyleStrengthItem();
    }
}
