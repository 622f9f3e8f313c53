namespace MirelQuorin.Backend;

/// <summary>How much a Style likes each present.</summary>
sealed class UserStyleGiftInfo : Call
{
    public override string Name => ApiConstants.API_USER_STYLE_GIFT_INFO;

    public override object Answer(Account player, Request request)
    {
        var room = new StyleRoom(World, player);
        var style = room.Style(request);
        return new UserStyleDto.UserStyleGiftInfo
        {
            rarity = style.Rarity,
            gift_item_list =
            [
                .. from item in World.Master.Items
                where item.item_type_id == (int)ItemType.GIFT
                select new ItemEntity.GiftItemInfo { item_id = item.item_id, exp = room.Pleasure(style, item), favorite_flag = Flag(room.Loves(style, item)) },
            ],
        };
    }
}
