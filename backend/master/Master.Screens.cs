/*
 * Compares rows with values that are fixed outside the tables, mostly in CommonConstants.
 * CheckRows gets a table, the field to name, the message and the condition that a correct row
 * meets. What the tutorial needs is searched for in Quests directly, because a missing row has no
 * location to report.
 */
namespace MirelQuorin.Backend;

// Checks of values that screens, pictures and stories depend on. Changing them in a table isn't enough: the message names what else must be changed.
public sealed partial class Master
{
    void CheckScreens()
    {
        // Ids are two hexadecimal digits in capitals, counted from 1, so the tenth character is
        // "0A".
        CheckRows(Characters, nameof(Chara.chara_id), "the characters are drawn in artist/figures/cast/, and CommonConstants.CHARA_COUNT is their number",
            chara => Enumerable.Range(1, CommonConstants.CHARA_COUNT).Any(number => $"{number:X2}" == chara.chara_id));
        CheckRows(Items, nameof(Item.item_id), "the screen of presents only shows those in CommonConstants.GIFT_IDS",
            item => item.item_type_id != (int)ItemType.GIFT || CommonConstants.GIFT_IDS.Contains(item.item_id));
        // Products other than these two shop ids must have 0 days.
        CheckRows(Products, nameof(Product.pass_days), "the home screen tells of a pass for 15 days and one for 30: game/net/api/UserShopBuyApi.cs",
            product => product.pass_days == product.shop_id switch
            {
                CommonConstants.LIMITED_BONUS_15_SHOP_ID => 15,
                CommonConstants.LIMITED_BONUS_30_SHOP_ID => 30,
                _ => 0,
            });
        CheckRows(Colours, "on_red, on_blue, on_green", "players are told that red beats green, green blue and blue red: artist/effects/guide.txt",
            colour => colour.FollowsCycle);
        CheckRows(QuestGroups, nameof(QuestGroup.mission_points), "a road has three chests: screens/quest/start/QuestStoryView.xml",
            group => group.mission_points.Count is 0 or 3);
        // Each story must belong to at least one quest.
        foreach (var story in new[] { CommonConstants.OPENING_STORY_ID, CommonConstants.ENDING_STORY_ID })
            if (Quests.All(quest => quest.story_id != story))
                mistakes.Add("quests.txt", $"the tutorial needs the story {story}: contract/CommonConstants.cs");
        // The pattern fails both when the quest is missing and when it isn't a fight.
        if (Quests.Find(CommonConstants.FIRST_FIGHT_ID) is not { IsFight: true })
            mistakes.Add("quests.txt", $"the tutorial needs the fight {CommonConstants.FIRST_FIGHT_ID}: contract/CommonConstants.cs");
    }
}
