namespace MirelQuorin.Backend;

/// <summary>A fight begins: it is paid for, and remembered until its end is told.</summary>
sealed class UserQuestStart : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_START;

    public override object Answer(Account player, Request request)
    {
        var (master, rules) = (World.Master, World.Master.Rules);
        var book = new QuestBook(World, player);
        if (master.Quests.Find(request.Text(ApiConstants.QUEST_ID)) is not { IsFight: true } quest || book.Status(quest) == QuestStatus.NO_OPEN)
            throw new Refusal("このクエストは、まだ開いていません。");
        var group = book.Group(quest);
        var number = request.Number(ApiConstants.PARTY_ID, 1, player.Parties.Count);
        var members = player.Parties[number - 1].Styles.OfType<string>().ToList();
        if (members.Count == 0) throw new Refusal("だれも編成されていません。");

        var helper = request.Text(ApiConstants.FRIEND_USER_ID, "0");
        var lent = helper == "0" && quest.lessons == 0 ? null : Tell(player).Helper(helper, quest)
            ?? throw new Refusal("この助っ人は、もう出かけてしまいました。");

        var skips = request.Flag(ApiConstants.SKIP_FLAG);
        if (skips)
        {
            if (!(player.Quests.GetValueOrDefault(quest.quest_id)?.Missions.Count >= rules.skip_open_count))
                throw new Refusal("このクエストは、まだスキップできません。");
            player.Pay(master, CommonConstants.QUEST_SKIP_ITEM_ID, rules.skip_item_cost);
        }
        var full = rules.stamina_max.Of(player.Rank(master).Level);
        player.Stamina.Refill(full, rules.stamina_seconds, World.Now);
        player.Stamina.Spend(group.stamina, full, World.Now);

        if (quest.IsBoss && master.Events.Find(group.quest_group_id) is { summon_items.Count: > 0 } happening) quest = Call(player, quest, happening, request);
        if (!player.Quests.TryGetValue(quest.quest_id, out var record)) record = player.Quests[quest.quest_id] = new();
        record.Plays++;
        player.Fight = new() { Quest = quest.quest_id, Styles = members, Helper = lent?.user_id ?? "", Skipped = skips };
        if (quest.lessons > 0 && request.Has(ApiConstants.ITEM_IDS))
            player.Fight.Boosts = new TrainingBook(World, player).Boost(quest, request.Read<List<string>>(ApiConstants.ITEM_IDS));
        var records = Tell(player);
        return new FightRecords(World).Describe(quest, group, records.Party(number - 1), records.Styles(), lent);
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
