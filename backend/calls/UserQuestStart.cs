namespace MirelQuorin.Backend;

/// <summary>A fight begins: it is paid for, and remembered until its end is told.</summary>
sealed class UserQuestStart : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_START;

    public override object Answer(Account player, Request request)
    {
        var fights = new FightBook(World, player);
        var quest = fights.Find(request);
        var party = fights.Gather(quest, request);
        var skips = request.Flag(ApiConstants.SKIP_FLAG);
        if (skips) fights.PayForSkip(quest);
        var group = World.Master.QuestGroups[quest.quest_group_id];
        if (quest.IsBoss && World.Master.Events.Find(group.quest_group_id) is { summon_items.Count: > 0 } happening) quest = Call(player, quest, happening, request);
        fights.Begin(quest, party, skips, request);
        var records = Tell(player);
        return new FightRecords(World).Describe(quest, group, records.Party(party), records.Styles(), fights.Helper);
    }

    /// <summary>Three masks are given for the boss that comes. Who it is they only make likely.</summary>
    Quest Call(Account player, Quest quest, QuestEvent happening, Request request)
    {
        var masks = request.Text(ApiConstants.ITEM_IDS, "") == "" ? [] : request.Read<List<string>>(ApiConstants.ITEM_IDS);
        if (masks.Count != 3 || !masks.TrueForAll(happening.summon_items.Contains)) throw new Refusal("面を三つ、そなえてください。");
        foreach (var mask in masks) player.Pay(World.Master, mask, 1);
        var bosses = World.Master.EventBosses.Where(boss => boss.quest_group_id == happening.quest_group_id).ToList();
        var lot = World.Dice.Next(bosses.Sum(boss => boss.RateOf(masks)));
        return quest.Against(bosses.First(boss => (lot -= boss.RateOf(masks)) < 0));
    }
}
