namespace MirelQuorin;

public sealed class UserStyleAgainApi : AgainApi<UserStyleAgainApi>
{
    protected override string State() => Json.Write(ApiCommonDto.userStyleInfo!.style_list) + Json.Write(ApiCommonDto.userStyleInfo.eq_list)
        + Json.Write(ApiCommonDto.userItemList) + ApiCommonDto.userStyleInfo.user_info.gold;

    protected override void Renew() => StyleSceneManager.Instance.Renew();
}
