/*
 * Holds what the other records of a player are built from: the account, the master data and the
 * shared MasterRecords. Header and Items read the account afresh at each call, while the tables
 * are taken once, when the instance is created. Header isn't a pure read: it brings the account's
 * stamina up to date before showing it.
 */
namespace MirelQuorin.Backend;

/// <summary>Converts a player's account into records for the client, with the help of the master data.</summary>
public sealed partial class PlayerRecords(ServerContext context, Account player)
{
    /// <summary>Items that screens look up by id even if the player has none of them.</summary>
    static readonly HashSet<string> AlwaysListed =
    [
        CommonConstants.ITEM_STAMINA_S_ID, CommonConstants.ITEM_STAMINA_M_ID, CommonConstants.ITEM_STAMINA_L_ID,
        CommonConstants.ITEM_QUEST_OPEN_ID, CommonConstants.QUEST_SKIP_ITEM_ID,
    ];

    /// <summary>
    /// Items leaves these out whatever their count, even if they were also in AlwaysListed.
    /// </summary>
    static readonly HashSet<string> OfHeader =
    [
        CommonConstants.ITEM_STAMINA_ID, CommonConstants.ITEM_CHARGE_MONEY_ID, CommonConstants.ITEM_FREE_MONEY_ID,
        CommonConstants.ITEM_GOLD_ID, CommonConstants.ITEM_MONEY_ID,
    ];

    /// <summary>
    /// Kept for the life of the instance, so one set of records is described with one set of
    /// tables.
    /// </summary>
    readonly Master master = context.Master;
    readonly MasterRecords masterRecords = context.Records;

    /// <summary>Returns the data of the header, which nearly every answer contains.</summary>
    public UserInfoEntity.UserInfo Header()
    {
        // The stamina calculations share this one moment, so the points and both waiting times
        // agree with each other. They use UtcNow, while session_time below uses Now.
        var now = context.UtcNow;
        var rank = player.Rank(master);
        var icon = Style(player.IconStyle);
        var support = Style(player.SupportStyle);
        // Both the maximum here and the limits for friends and equipment depend on the rank's
        // level.
        var full = master.Rules.stamina_max.ValueAt(rank.Level);
        var pace = master.Rules.stamina_seconds;
        // Must come before the record is built: points that have come back since the last call are
        // added to the account here, and Points would otherwise show the old number.
        player.Stamina.Refill(full, pace, now);
        // An unknown stamina drink counts as 0, so the list keeps its length and order. The total
        // is the sum of free and charged money: 300 and 200 give 500. Without an icon or support
        // Style, their ids are empty strings.
        return new()
        {
            user_name = player.Name,
            player_lv = Text(rank.Level),
            exp = Text(rank.Exp),
            need_exp = Text(rank.Need),
            stamina = player.Stamina.Points,
            stamina_max = full,
            stamina_time = player.Stamina.SecondsToNextPoint(full, pace, now),
            stamina_full_time = player.Stamina.SecondsUntilFull(full, pace, now),
            stamina_price = master.Rules.stamina_price,
            stamina_drinks = [.. CommonConstants.STAMINA_DRINKS.Select(drink => master.Items.Find(drink)?.exp_default ?? 0)],
            max_friend = master.Rules.max_friend.ValueAt(rank.Level),
            max_eq_count = master.Rules.max_eq_count.ValueAt(rank.Level),
            login_datetime = Timestamp(player.LastVisit),
            login_date = Date(player.LastVisit),
            gold = player.Count(CommonConstants.ITEM_GOLD_ID),
            total_money = player.Count(CommonConstants.ITEM_FREE_MONEY_ID) + player.Count(CommonConstants.ITEM_CHARGE_MONEY_ID),
            free_money = player.Count(CommonConstants.ITEM_FREE_MONEY_ID),
            charge_money = player.Count(CommonConstants.ITEM_CHARGE_MONEY_ID),
            icon_chara_id = icon?.chara_id ?? "",
            icon_style_id = icon?.style_id ?? "",
            icon_image_id = icon?.style_id ?? "",
            friend_chara_id = support?.chara_id ?? "",
            friend_style_id = support?.style_id ?? "",
            friend_image_id = support?.style_id ?? "",
            tutorial_flag = Flag(player.TutorialDone),
            user_code = player.UserCode,
            session_time = Timestamp(context.Now),
        };
    }

    /// <summary>Returns the items in the bag. Gold, money and stamina are left out, because the header shows them.</summary>
    public List<ItemEntity.ItemInfo> Items() =>
    [
        .. from item in master.Items
        let count = player.Count(item.item_id)
        where !OfHeader.Contains(item.item_id)
        where count > 0 || AlwaysListed.Contains(item.item_id) || item.item_type_id == (int)ItemType.STYLE_AWAKE
        select new ItemEntity.ItemInfo
        {
            // A count of 0 gets this far only for items in AlwaysListed and those of type
            // STYLE_AWAKE; the rest need at least one.
            item_id = item.item_id,
            item_type_id = item.item_type_id,
            rarity = item.rarity,
            style_type_id = item.style_type_id,
            item_name = item.item_name,
            max_count = item.max_count,
            item_count = count,
            sell_gold = item.sell_gold,
            description = item.description,
        },
    ];

    /// <summary>
    /// Gives null if the tables have no such Style, which Header turns into empty ids.
    /// </summary>
    Style? Style(string? id) => master.Styles.Find(id);
}
