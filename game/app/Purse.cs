namespace MirelQuorin;

/// <summary>What a player has to pay with.</summary>
public static class Purse
{
    /// <summary>Free money can be paid with either kind; things are counted by the last list of them.</summary>
    public static int Held(UserInfoEntity.UserInfo player, string item) => item switch
    {
        CommonConstants.ITEM_CHARGE_MONEY_ID => player.charge_money,
        CommonConstants.ITEM_FREE_MONEY_ID => player.total_money,
        CommonConstants.ITEM_GOLD_ID => player.gold,
        _ => Count(item),
    };

    /// <summary>What was spent to nothing isn't in the list of things any more.</summary>
    public static int Count(string item) => ApiCommonDto.userItemList?.Find(owned => owned?.item_id == item)?.item_count ?? 0;
}
