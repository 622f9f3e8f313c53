namespace MirelQuorin;

/// <summary>Asks once more for all equipment, which may have changed on another device, without leaving its scene.</summary>
public sealed class UserEqAgainApi : Endpoint<UserEqAgainApi, UserStyleDto.LocalStyleInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE;

    public void PostData() => Post();

    protected override void Take(UserStyleDto.LocalStyleInfo record)
    {
        var before = State();
        UserStyleApi.Store(record);
        (ApiCommonDto.userEqInfo!.eq_list, ApiCommonDto.userEqInfo.user_info) = (record.eq_list, record.user_info);
        // Who chose something keeps the choice, unless it was chosen from what isn't there any more.
        if (State() != before) EqSceneManager.Instance.ViewType();
    }

    static string State() =>
        Json.Write(ApiCommonDto.userEqInfo!.eq_list) + Json.Write(ApiCommonDto.userItemList) + ApiCommonDto.userEqInfo.user_info.gold;
}
