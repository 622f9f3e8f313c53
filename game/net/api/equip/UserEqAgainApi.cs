namespace MirelQuorin;

public sealed class UserEqAgainApi : AgainApi<UserEqAgainApi>
{
    protected override void Keep(UserStyleDto.LocalStyleInfo record) =>
        (ApiCommonDto.userEqInfo!.eq_list, ApiCommonDto.userEqInfo.user_info) = (record.eq_list, record.user_info);

    protected override string State() =>
        Json.Write(ApiCommonDto.userEqInfo!.eq_list) + Json.Write(ApiCommonDto.userItemList) + ApiCommonDto.userEqInfo.user_info.gold;

    protected override void Renew() => EqSceneManager.Instance.ViewType();
}
