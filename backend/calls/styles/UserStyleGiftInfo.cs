namespace MirelQuorin.Backend;

/// <summary>Returns how much a Style likes each present.</summary>
sealed class UserStyleGiftInfo : StyleQuestion
{
    public override string Name => ApiConstants.API_USER_STYLE_GIFT_INFO;

    protected override UserStyleDto.OfStyle Describe(OwnedStyle style, StyleRoom room, PlayerRecords records) => new UserStyleDto.UserStyleGiftInfo
    {
        gift_item_list =
        [
            .. from item in World.Master.Items
            where item.item_type_id == (int)ItemType.GIFT
            select new ItemEntity.GiftItemInfo { item_id = item.item_id, exp = room.Pleasure(style, item), favorite_flag = Flag(room.Loves(style, item)) },
        ],
    };
}
