/*
 * Passes the player's gold to the header, or 0 without home data.
 */
namespace MirelQuorin;

/// <summary>The bag.</summary>
public sealed class ItemView : Overlay<ItemView>
{
    public override void Init() =>
        CommonView.Instance.SetHeader(CommonConstants.ITEM_GOLD_ID, 1, ApiCommonDto.userHomeInfo?.user_info.gold ?? 0);
}
