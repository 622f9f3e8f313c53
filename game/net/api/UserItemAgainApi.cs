namespace MirelQuorin;

public sealed class UserItemAgainApi : AgainApi<UserItemAgainApi>
{
    protected override void Keep(UserStyleDto.LocalStyleInfo record)
    {
        CommonView.Instance.SetHeader(record.user_info);
        CommonView.Instance.SetHeader(CommonConstants.ITEM_GOLD_ID, 1, record.user_info.gold);
    }

    protected override string State() => Json.Write(ApiCommonDto.userItemList);
    protected override void Renew() => ItemView.Instance.ListPanelInit();
}
