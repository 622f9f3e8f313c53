/*
 * Carries a player's fight from request to result screen. Find and ChooseParty check the request,
 * and ChooseParty also leaves the helper in Helper, which Begin copies into player.Fight; both
 * must therefore run on the same instance, in that order. PayForSkip is a separate charge with its
 * own conditions. End works from the Fight it is given, changes the player's progress, and builds
 * its report by comparing records read before and after those changes.
 */
namespace MirelQuorin.Backend;

/// <summary>Begins and ends the fights of a player, with their costs and rewards.</summary>
public sealed class FightBook(ServerContext context, Account player)
{
    readonly Master master = context.Master;
    readonly QuestBook book = new(context, player);

    /// <summary>The player who lends a Style for the fight, or null.</summary>
    public UserInfoEntity.FriendInfo? Helper { get; private set; }

    /// <summary>Returns the fight that was requested, or refuses it if it isn't open.</summary>
    public Quest Find(Request request)
    {
        // An unknown id and a quest that isn't a fight get the same refusal. WhyClosed gives null
        // for an open quest, and otherwise the text that the player sees.
        if (master.Quests.Find(request.Text(ApiConstants.QUEST_ID)) is not { IsFight: true } quest) throw new RefusedException("このクエストは見つかりません。");
        return book.WhyClosed(quest) is { } why ? throw new RefusedException(why) : quest;
    }

    /// <summary>Returns the index of the chosen party, and finds the helper, who must still be available.</summary>
    public int ChooseParty(Quest quest, Request request)
    {
        // Party numbers in requests start at 1, but the returned index starts at 0, as Begin
        // expects.
        var party = request.Number(ApiConstants.PARTY_ID, 1, player.Parties.Count) - 1;
        if (player.Parties[party].Styles.All(style => style == null)) throw new RefusedException("だれも編成されていません。");
        var helper = request.Text(ApiConstants.FRIEND_USER_ID, "0");
        // "0" means that no helper was chosen, which is accepted only if the quest has no lessons.
        // With lessons, even "0" is looked up, and a null result is refused.
        Helper = helper == "0" && quest.lessons == 0 ? null : new PlayerRecords(context, player).Helper(helper, quest)
            ?? throw new RefusedException("このサポートは、もう出かけてしまいました。");
        return party;
    }

    /// <summary>Pays for clearing a quest without its fight.</summary>
    public void PayForSkip(Quest quest)
    {
        if (book.WhyNoSkip(quest) is { } why) throw new RefusedException(why);
        // The negated comparison also refuses a player without a record for this quest: the count
        // is then null, and null >= 3 is false. Written as a plain "<", the test would let that
        // player pass.
        if (!(player.Quests.GetValueOrDefault(quest.quest_id)?.Missions.Count >= master.Rules.skip_open_count))
            throw new RefusedException("時間加速は、まだ使えません。");
        player.Pay(master, CommonConstants.QUEST_SKIP_ITEM_ID, master.Rules.skip_item_cost);
        player.CountAction("skip");
    }

    /// <summary>Pays for a fight, and saves it until its end is reported.</summary>
    public Fight Begin(Quest quest, int party, bool skips, Request request)
    {
        player.SpendStamina(master, book.Group(quest).stamina, context.UtcNow);
        // The record is created on the first play, so End can read it by index.
        if (!player.Quests.TryGetValue(quest.quest_id, out var record)) record = player.Quests[quest.quest_id] = new();
        record.Plays++;
        // OfType leaves out the empty places of the party, so Styles can be shorter than the party
        // but never holds null. Boosts are used up only for quests with lessons.
        return player.Fight = new()
        {
            Quest = quest.quest_id, Styles = [.. player.Parties[party].Styles.OfType<string>()], Helper = Helper?.user_id ?? "", Skipped = skips,
            Boosts = quest.lessons > 0 && request.Has(ApiConstants.ITEM_IDS)
                ? new TrainingBook(context, player).UseBoosts(quest, request.Read<List<string>>(ApiConstants.ITEM_IDS), skips) : [],
            Boss = quest.SummonedBoss?.monster_id ?? "",
            Paid = { [CommonConstants.ITEM_STAMINA_ID] = book.Group(quest).stamina },
        };
    }

    /// <summary>Ends a won fight: gives experience, clears the quest and gives its rewards.</summary>
    public UserQuestDto.UserQuestEndInfo End(Fight fight, List<UserQuestDto.MissionTypeInfo> aims)
    {
        var quest = master.Quests[fight.Quest];
        var group = book.Group(quest);
        var before = new PlayerRecords(context, player);
        // These must be read before anything below changes the player, because the report shows
        // the difference.
        var (header, charas, styles, pupil) = (before.Header(), before.Charas(), before.Styles(), before.Trainee(group.quest_group_id));

        var record = player.Quests[quest.quest_id];
        // Read before the new missions are added, so that OpenChests gets the state from before
        // this fight.
        var reached = book.AimsReached(group);
        // Missions stores positions, not ids: flags 1, 0, 1 add 0 and 2. The order of aims must
        // therefore stay the same between fights of a quest. PayForSkip counts these entries.
        for (var i = 0; i < aims.Count; i++)
            if (aims[i].clear_flag == "1") record.Missions.Add(i);

        player.AddExperience(master, group.player_exp);
        // A Style that needs no more experience under its level cap gains nothing. Otherwise it
        // gets the full amount, even if less is needed.
        foreach (var style in player.Styles.Where(style => style.Copy == "0" && fight.Styles.Contains(style.Id)))
            if (master.Rules.style_need_exp.At(style.Exp, style.LevelCap(master.Rarities[style.Rarity])).Need > 0) style.Exp += group.style_exp;
        // Two Styles of one character in the party still count as one win.
        foreach (var chara in fight.Styles.Select(id => master.Styles[id].chara_id).Distinct())
            player.Wins[chara] = player.Wins.GetValueOrDefault(chara) + 1;
        var cleared = book.Clear(quest);
        book.OpenChests(group, reached, cleared);
        // Changes cleared.Rewards in place, so it has to run after Clear and before the report
        // lists the rewards.
        Multiply(fight, group, cleared.Rewards);
        new TrainingBook(context, player).AddLessons(quest, fight);

        // Must come after the last change to the player, or the report would miss part of the
        // gain.
        var after = new PlayerRecords(context, player);
        var (newHeader, newCharas, newStyles) = (after.Header(), after.Charas(), after.Styles());
        StyleEntity.CharaInfo? Grown(string style) =>
            Growth(charas.Find(chara => chara.chara_id == master.Styles[style].chara_id),
                newCharas.Find(chara => chara.chara_id == master.Styles[style].chara_id));
        // A helper who isn't in master.Players, or with whom the player already has another
        // status, brings neither the offer to apply nor friend_info.
        var stranger = master.Players.Find(fight.Helper) != null && player.Friends.GetValueOrDefault(fight.Helper) == FriendStatus.NONE;
        return new()
        {
            quest_result_info = new()
            {
                battle_name = quest.quest_name,
                player_exp = group.player_exp,
                style_exp = group.style_exp,
                total_quest_count = Text(record.Plays),
                clear_count = Text(record.Clears),
                next_map_flag = Flag(cleared.Opened.Count > 0),
                next_map_text = cleared.News,
                friend_apply_flag = Flag(stranger),
                mission_count = aims.Count(aim => aim.clear_flag == "1"),
                mission_type_list = aims,
            },
            quest_reward_list =
            [
                .. cleared.FirstRewards.Select(reward => PlayerRecords.Describe(reward, QuestRewardType.CLEAR)),
                .. cleared.Rewards.Select(reward => PlayerRecords.Describe(reward, QuestRewardType.DROP)),
            ],
            player_info = ToExpInfo(header, newHeader),
            party_exp_list =
            [
                .. fight.Styles.Select(id => ToExpInfo(styles.Find(style => style.style_id == id)!, newStyles.Find(style => style.style_id == id)!, Grown(id))),
                .. pupil == null ? [] : new[] { ToExpInfo(pupil, after.Trainee(group.quest_group_id)!, null) },
            ],
            friend_info = stranger ? context.Records.Describe(master.Players[fight.Helper], FriendStatus.NONE, context.Now) : null,
        };
    }

    /// <summary>Multiplies the medals of an event, if items were used up for this or the boss gives more.</summary>
    void Multiply(Fight fight, QuestGroup group, List<RewardEntity.RewardInfo> rewards)
    {
        // Factors multiply instead of adding up: a boss with 2 and two boosts with 3 each give 18.
        // Without a boss entry the start is 1.
        var times = fight.Boosts.Aggregate(master.EventBosses.Find(fight.Boss)?.medals ?? 1, (factor, item) => factor * master.Boosts[item].medals);
        if (times == 1) return;
        foreach (var reward in rewards.Where(reward => master.Events.Find(group.quest_group_id)?.medals.Contains(reward.reward_id) == true))
        {
            // Adds only what goes beyond the single amount, and must use the count before it is
            // multiplied: 5 medals at 3 times add 10, and the report shows 15.
            player.Add(reward.reward_id, reward.reward_count * (times - 1));
            reward.reward_count *= times;
        }
    }

    /// <summary>
    /// A message appears only for a limit that rose, so a fight without such a level-up gives an
    /// empty list.
    /// </summary>
    static BattleRecords.ExpInfo ToExpInfo(UserInfoEntity.UserInfo before, UserInfoEntity.UserInfo after) => new()
    {
        before_lv = int.Parse(before.player_lv),
        before_exp = int.Parse(before.exp),
        before_need_exp = int.Parse(before.need_exp),
        before_stamina = before.stamina,
        before_stamina_max = before.stamina_max,
        after_lv = int.Parse(after.player_lv),
        after_exp = int.Parse(after.exp),
        after_need_exp = int.Parse(after.need_exp),
        after_stamina = after.stamina,
        after_stamina_max = after.stamina_max,
        message_list =
        [
            .. after.max_friend > before.max_friend ? [$"フレンドを{after.max_friend}人まで増やせます。"] : Array.Empty<string>(),
            .. after.max_eq_count > before.max_eq_count ? [$"装備を{after.max_eq_count}個まで持てます。"] : Array.Empty<string>(),
        ],
    };

    /// <summary>
    /// The gain is the difference in total experience, not the quest's style_exp, so a Style that
    /// gained nothing shows 0.
    /// </summary>
    static BattleRecords.ExpInfo ToExpInfo(StyleEntity.StyleInfo before, StyleEntity.StyleInfo after, StyleEntity.CharaInfo? grown) => new()
    {
        chara_id = after.chara_id,
        chara_name = after.chara_name,
        style_id = after.style_id,
        style_name = after.style_name,
        image_id = after.image_id,
        add_exp = Text(after.total_exp - before.total_exp),
        before_lv = int.Parse(before.lv),
        before_exp = before.exp,
        before_need_exp = before.need_exp,
        after_lv = int.Parse(after.lv),
        after_exp = after.exp,
        after_need_exp = after.need_exp,
        chara_info = grown,
        message_list = [],
    };

    /// <summary>Returns by how much a character's stats have grown, or null if they haven't.</summary>
    static StyleEntity.CharaInfo? Growth(StyleEntity.CharaInfo? before, StyleEntity.CharaInfo? after)
    {
        // A character missing from either list counts as not grown.
        if (before == null || after == null) return null;
        var growth = new StyleEntity.CharaInfo { chara_id = after.chara_id };
        var any = false;
        foreach (var stat in Stat.All)
        {
            var more = stat.Read(after) - stat.Read(before);
            // Only increases are reported: 100 before and 112 after writes 12, while an equal or
            // lower value is left out.
            if (more <= 0) continue;
            any = true;
            stat.Write(growth, more);
        }
        return any ? growth : null;
    }
}
