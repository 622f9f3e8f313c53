/*
 * Requests the news, stores it in ApiCommonDto.userNewsInfo and then tells NewsView through its
 * callback.
 */
namespace MirelQuorin;

public sealed class UserNewsApi : Endpoint<UserNewsApi, UserHomeDto.UserNewsInfo>
{
    protected override string ApiName => ApiConstants.API_USER_NEWS;

    public void PostData() => Post();

    protected override void OnAnswer(UserHomeDto.UserNewsInfo record)
    {
        ApiCommonDto.userNewsInfo = record;
        NewsView.Instance.ApiCallBack();
    }
}
