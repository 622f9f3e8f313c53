/*
 * Requests the log of past draws, stores it in ApiCommonDto.userGachaLog and then tells GachaView
 * through its history callback.
 */
namespace MirelQuorin;

public sealed class UserGachaLogApi : Endpoint<UserGachaLogApi, UserGachaDto.UserGachaLog>
{
    protected override string ApiName => ApiConstants.API_USER_GACHA_LOG;

    public void PostData() => Post();

    protected override void OnAnswer(UserGachaDto.UserGachaLog record)
    {
        ApiCommonDto.userGachaLog = record;
        GachaView.Instance.GachaHistoryApiCallback();
    }
}
