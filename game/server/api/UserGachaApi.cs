/*
 * Fetches the gacha record without fields of its own and keeps it in ApiCommonDto.userGachaInfo.
 */
namespace MirelQuorin;

public sealed class UserGachaApi : SceneEndpoint<UserGachaApi, UserGachaDto.UserGachaInfo>
{
    protected override string ApiName => ApiConstants.API_USER_GACHA;

    public void PostData() => Post();

    protected override void Keep(UserGachaDto.UserGachaInfo record) => ApiCommonDto.userGachaInfo = record;
}
