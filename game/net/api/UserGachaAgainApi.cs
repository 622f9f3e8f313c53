namespace MirelQuorin;

/// <summary>Asks what can be drawn on a new day, without leaving the scene.</summary>
public sealed class UserGachaAgainApi : Endpoint<UserGachaAgainApi, UserGachaDto.UserGachaInfo>
{
    protected override string ApiName => ApiConstants.API_USER_GACHA;

    public void PostData() => Post();

    protected override void Take(UserGachaDto.UserGachaInfo record)
    {
        UserGachaApi.Keep(record);
        GachaView.Instance.Renew();
    }
}
