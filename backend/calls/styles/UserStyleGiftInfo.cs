/*
 * Lists the master's items of type GIFT, whether or not the player owns any, with the experience
 * and the favourite flag that StyleRaising works out for this Style. StyleQuery then adds the
 * Style's identity.
 */
namespace MirelQuorin.Backend;

/// <summary>Returns how much a Style likes each present.</summary>
sealed class UserStyleGiftInfo : StyleQuery
{
    public override string Name => ApiConstants.API_USER_STYLE_GIFT_INFO;

    protected override UserStyleDto.StyleAnswer Describe(OwnedStyle style, StyleRaising raising, PlayerRecords records) => new UserStyleDto.UserStyleGiftInfo
    {
        gift_item_list =
        [
            .. from item in Context.Master.Items
            where item.item_type_id == (int)ItemType.GIFT
            select
                new ItemEntity.GiftItemInfo { item_id = item.item_id, exp = raising.ExpOfGift(style, item), favorite_flag = Flag(raising.Loves(style, item)) },
        ],
    };
}
