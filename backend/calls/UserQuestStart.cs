/*
 * Prepares a fight and stores it in player.Fight, where the calls that continue, retire or end it
 * look for it. Any earlier fight that was left open is closed first. Ordinary quests then go
 * through FightBook, with an optional price for skipping and a boss called with masks, while
 * forest quests branch off to StartForestFight. Both ways return a description made by
 * FightRecords.
 */
namespace MirelQuorin.Backend;

/// <summary>Begins a fight: takes its price, and saves it until its end is reported.</summary>
sealed class UserQuestStart : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_START;

    public override object Answer(Account player, Request request)
    {
        var fights = new FightBook(Context, player);
        var quest = fights.Find(request);
        new AbandonedFight(Context, player).End();
        var group = Context.Master.QuestGroups[quest.quest_group_id];
        if (group.Type == QuestType.DUNGEON) return StartForestFight(player, request, quest, group);
        // The items are copied before the skip and the masks are paid, so that RecordCosts can
        // cover both.
        var (party, before) = (fights.ChooseParty(quest, request), player.Items.ToDictionary());
        var skips = request.Flag(ApiConstants.SKIP_FLAG);
        if (skips) fights.PayForSkip(quest);
        // From here on, quest may be a version with the called boss, and both the saved fight and
        // the answer must use that one.
        if (new QuestBook(Context, player).SummonsBoss(quest)) quest = SummonBoss(player, quest, Context.Master.Events[group.quest_group_id], request);
        fights.Begin(quest, party, skips, request).RecordCosts(before, player);
        var records = RecordsOf(player);
        return new FightRecords(Context, request.PlayerType).Describe(quest, group, records.Party(party), records.Styles(), fights.Helper);
    }

    /// <summary>Begins a fight in the forest. Its party is chosen for this fight, and nobody can lend a Style.</summary>
    UserQuestDto.UserQuestStartInfo StartForestFight(Account player, Request request, Quest floor, QuestGroup group)
    {
        var forest = new ForestFight(Context, player);
        var (formation, styles) = forest.Choose(floor, request);
        // The first try at a floor creates its record. Plays goes up when a fight begins, whether
        // or not it is won.
        if (!player.Quests.TryGetValue(floor.quest_id, out var record)) record = player.Quests[floor.quest_id] = new();
        record.Plays++;
        // Empty places in the party are null, and OfType leaves them out of the saved fight.
        player.Fight = new() { Type = BattleType.BATTLE_DUNGEON, Quest = floor.quest_id, Styles = [.. styles.OfType<string>()] };
        var records = RecordsOf(player);
        var start = new FightRecords(Context, request.PlayerType).Describe(floor, group, records.Party(formation, styles), records.Styles(), null);
        (start.battle_type_id, start.battle_info.continue_flag) = ((int)BattleType.BATTLE_DUNGEON, "0");
        // This changes the finished description, so it must come after Describe.
        forest.ApplyRemainingHp(start);
        return start;
    }

    /// <summary>Calls a boss with three masks. They only influence which one comes.</summary>
    Quest SummonBoss(Account player, Quest quest, QuestEvent questEvent, Request request)
    {
        var masks = request.Text(ApiConstants.ITEM_IDS, "") == "" ? [] : request.Read<List<string>>(ApiConstants.ITEM_IDS);
        // A missing list counts as empty and is refused here. The same mask may appear several
        // times, since only its kind is checked. Nothing is paid before this test.
        if (masks.Count != Limits.ToSummon || !masks.TrueForAll(questEvent.summon_items.Contains)) throw new RefusedException("面を三つ、そなえてください。");
        foreach (var mask in masks) player.Pay(Context.Master, mask, 1);
        var bosses = Context.Master.EventBosses.Where(boss => boss.quest_group_id == questEvent.quest_group_id).ToList();
        // Draws a boss by weight. With rates 5, 0 and 3, the lot is 0 to 7: a lot of 4 falls below
        // zero at the first boss, and a lot of 6 goes to 1, stays 1, then reaches -2 at the third.
        // A rate of 0 is never drawn, and the rates must add up to at least 1.
        var lot = Context.Random.Next(bosses.Sum(boss => boss.RateOf(masks)));
        return quest.WithBoss(bosses.First(boss => (lot -= boss.RateOf(masks)) < 0));
    }
}
