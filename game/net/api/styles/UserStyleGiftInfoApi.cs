/*
 * Asks for the gift terms of a Style and stores them first, so they are there when the item view
 * opens.
 */
namespace MirelQuorin;

public sealed class UserStyleGiftInfoApi : Endpoint<UserStyleGiftInfoApi, UserStyleDto.UserStyleGiftInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE_GIFT_INFO;

    public void PostData(string styleId) => Post((ApiConstants.STYLE_ID, styleId));

    protected override void OnAnswer(UserStyleDto.UserStyleGiftInfo record)
    {
        ApiCommonDto.userStyleGiftInfo = record;
        StyleSceneManager.Instance.OpenStyleGiftItem();
    }
}
