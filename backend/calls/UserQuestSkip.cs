/*
 * Runs a whole fight within one call: it finds the quest, chooses the party, takes the price, then
 * begins and ends the fight at once. The answer joins the result with the refreshed quest page,
 * which it borrows from UserQuest.
 */
namespace MirelQuorin.Backend;

/// <summary>Clears a quest once without its fight.</summary>
sealed class UserQuestSkip : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_SKIP;

    public override object Answer(Account player, Request request)
    {
        var fights = new FightBook(Context, player);
        var quest = fights.Find(request);
        // The party is chosen before the payment, so a refusal at this step costs nothing.
        var party = fights.ChooseParty(quest, request);
        fights.PayForSkip(quest);
        // The empty list means that no aims are reported as reached.
        var run = fights.End(fights.Begin(quest, party, true, request), []);
        // No report will follow for this fight, so it must not stay open.
        player.Fight = null;
        var records = RecordsOf(player);
        var group = Context.Master.QuestGroups[quest.quest_group_id];
        // Describe runs after the fight has ended, so its lists include the new state. The new
        // call object needs its Context set by hand.
        var quests = new UserQuest { Context = Context }.Describe(player, group.Type, quest.style_id == "" ? group.quest_group_id : quest.style_id);
        return new UserQuestDto.QuestSkipInfo
        {
            quest_result_info = run.quest_result_info,
            quest_reward_list = run.quest_reward_list,
            player_info = run.player_info,
            party_exp_list = run.party_exp_list,
            // Players who lent a Style are thanked only after real fights.
            friend_info = null,
            user_chara_list = records.Charas(),
            user_style_list = records.Styles(),
            user_eq_list = records.Equipment(),
            event_item_list = quests.event_item_list,
            style_info_grow = quests.style_info_grow,
            quest_list = quests.quest_list,
        };
    }
}
