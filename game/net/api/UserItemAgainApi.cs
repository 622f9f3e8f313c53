/*
 * Supplies AgainApi with the item list as JSON and with the rebuilding of ItemView's panel.
 */
namespace MirelQuorin;

public sealed class UserItemAgainApi : AgainApi<UserItemAgainApi>
{
    protected override string State() => Json.Write(ApiCommonDto.userItemList);
    protected override void Renew() => ItemView.Instance.ListPanelInit();
}
