namespace MirelQuorin;

public sealed class UserStyleAgainApi : AgainApi<UserStyleAgainApi>
{
    protected override string State() => Json.Write(ApiCommonDto.userStyleInfo!.style_list) + Json.Write(ApiCommonDto.userStyleInfo.eq_list)
        + Json.Write(ApiCommonDto.userItemList) + Possessions.Held(CommonConstants.ITEM_GOLD_ID);

    protected override void Renew() => StyleSceneManager.Instance.Renew();
}
