namespace MirelQuorin;

/// <summary>Asks once more for all that the Style scene is about, without leaving it.</summary>
public sealed class UserStyleAgainApi : Endpoint<UserStyleAgainApi, UserStyleDto.LocalStyleInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE;

    public void PostData() => Post();

    protected override void Take(UserStyleDto.LocalStyleInfo record)
    {
        var before = State();
        UserStyleApi.Store(record);
        // Whoever chose something keeps the choice, unless it was chosen from what isn't there any more.
        if (State() != before) StyleSceneManager.Instance.Renew();
    }

    static string State() => Json.Write(ApiCommonDto.userStyleInfo!.style_list) + Json.Write(ApiCommonDto.userStyleInfo.eq_list) + Json.Write(ApiCommonDto.userItemList) + ApiCommonDto.userStyleInfo.user_info.gold;
}
