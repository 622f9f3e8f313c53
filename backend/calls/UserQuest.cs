/*
 * Builds the page of one quest group. Answer reads the type and id from the request, and Describe
 * does the work for it and for callers that already know the group. Describe refuses missing or
 * closed groups, fills in what all groups share, and calls AddEvent only if the group belongs to
 * an event. AddEvent then completes the same info object step by step, with later steps reading
 * flags set by earlier ones, and leaves the bonus signs to AddSigns. Opening an event page can
 * also send presents to the player.
 */
namespace MirelQuorin.Backend;

/// <summary>Returns the quests of one group, and what an event shows on its page.</summary>
sealed class UserQuest : Call
{
    /// <summary>The bonus that a sign on a button announces.</summary>
    enum Sign { None, Masks, Medals, Lessons }

    public override string Name => ApiConstants.API_USER_QUEST;

    public override object Answer(Account player, Request request) =>
        Describe(player, (QuestType)request.Number(ApiConstants.QUEST_TYPE_ID, (int)QuestType.STORY, (int)QuestType.DAILY),
            request.Text(ApiConstants.QUEST_GROUP_ID));

    /// <summary>
    /// For the stages of a Style, the id is that of the Style and not of a quest group. That is why
    /// the name is looked up among the Styles first and taken from the group only if none matches.
    /// </summary>
    public UserQuestDto.UserQuestInfo Describe(Account player, QuestType type, string id)
    {
        var records = RecordsOf(player);
        var quests = records.Book.Quests(type, id);
        // This check must come before the list's last element is read, since an empty list has
        // none.
        if (quests.Count == 0) throw new RefusedException("このクエストは見つかりません。");
        // The last quest decides: a character's story comes first in the list, but may open later than the stages.
        var group = records.Book.Group(quests[^1]);
        if (records.Book.WhyClosed(group) is { } why) throw new RefusedException(why);

        var info = new UserQuestDto.UserQuestInfo
        {
            quest_type_id = (int)type,
            quest_group_id = id,
            quest_group_name = Context.Master.Styles.Find(id)?.style_name ?? group.quest_group_name,
            quest_open_flag = "1",
            mode_id = group.mode_id,
            mission_count_info = Aims(player, group, quests),
            max_skip_count = Text(new ShopBook(Context, player).MostSkips),
            image_id = group.image_id,
            image_sub_folder = "1",
            quest_list = [.. quests.Select(records.Describe)],
            party_list = records.Parties(),
            // The client reads the Styles from its file.
            style_list = [],
            event_item_list = [],
            monster_list = [],
            event_monster_rate_list = [],
            event_reward_list = [],
        };
        // The helpers are fetched once, and each party gets the same value.
        var helpers = records.Helpers();
        foreach (var party in info.party_list) party.friend_style_list = helpers;
        if (Context.Master.Events.Find(group.quest_group_id) is { } questEvent) AddEvent(info, questEvent, player, records);
        return info;
    }

    /// <summary>
    /// Counts the aims of the whole group. Only fights have aims, three each: a group of 5 fights
    /// and 2 stories has a maximum of 15. Quests that the player never began have no record and add
    /// 0.
    /// </summary>
    static UserQuestDto.MissionCountInfo Aims(Account player, QuestGroup group, List<Quest> quests) => new()
    {
        point_list = group.mission_points,
        max_count = quests.Count(quest => quest.IsFight) * 3,
        complete_count = quests.Sum(quest => player.Quests.GetValueOrDefault(quest.quest_id)?.Missions.Count ?? 0),
    };

    /// <summary>
    /// Fills the event's part of the page. The order matters: event_time decides how the quests are
    /// grouped and numbered, boss_flag feeds summon_flag, and style_info_grow decides which items
    /// are listed.
    /// </summary>
    void AddEvent(UserQuestDto.UserQuestInfo info, QuestEvent questEvent, Account player, PlayerRecords records)
    {
        var master = Context.Master;
        var bosses = master.EventBosses.Where(boss => boss.quest_group_id == questEvent.quest_group_id).ToList();
        info.event_type_id = questEvent.event_type_id;
        info.gacha_group_id = questEvent.gacha_group_id == "" ? "0" : questEvent.gacha_group_id;
        // The second half needs both a listed quest of that half and a first half that was read.
        // Otherwise the page stays in the first half.
        var secondHalf = info.quest_list.Exists(quest => master.Quests[quest.quest_id].event_half == 2);
        info.event_time = secondHalf && records.Book.IsRead(questEvent.quest_group_id, 1) ? "2" : "1";
        info.story_flag = Flag(info.quest_list.Exists(quest => quest.story_flag == "1"));
        info.boss_flag = Flag(info.quest_list.Exists(quest => quest.IsBoss));
        // 1: items call a boss; 2: bosses wait in a list.
        info.summon_flag = bosses.Count > 0 ? "1" : info.boss_flag == "1" ? "2" : "0";
        // In its first half an event has one list. After that, scenes and fights have a list each, with numbers of their own.
        if (info.event_time == "2")
            foreach (var scene in info.quest_list.Where(quest => quest.story_flag == "1")) scene.event_group_id = (int)EventUse.STORY;
        // Numbers restart at 1 in each list, so this must run after the scenes got their own
        // event_group_id. A quest_no that isn't a whole number is kept and uses up no number: "4",
        // "EX", "7" become "1", "EX", "2".
        foreach (var list in info.quest_list.GroupBy(quest => quest.event_group_id))
            foreach (var (i, quest) in list.Where(quest => int.TryParse(quest.quest_no, out _)).Index()) quest.quest_no = Text(i + 1);
        info.exchange_flag = Flag(questEvent.medals.Count > 0);
        info.exchange_item_id = questEvent.medals.FirstOrDefault() ?? "";
        info.mission_flag = Flag(master.Missions.Any(mission => mission.mission_type_id == MissionBook.Event));
        info.ranking_flag = Flag(questEvent.HasRanking);
        // Without a ranking, the places and points keep their default values.
        if (questEvent.HasRanking)
        {
            var ranking = new EventRanking(Context, player, questEvent);
            info.single_ranking_flag = Flag(!ranking.HasHalves);
            (info.rank_no, info.point) = (ranking.Place(EventRanking.Period.Whole), ranking.Points(EventRanking.Period.Whole));
            (info.first_rank_no, info.first_point) = (ranking.Place(EventRanking.Period.First), ranking.Points(EventRanking.Period.First));
            (info.second_rank_no, info.second_point) = (ranking.Place(EventRanking.Period.Second), ranking.Points(EventRanking.Period.Second));
        }
        // An event shows either a ranking or a medal score, never both. The flag also guarantees
        // that medals[0] exists in the block below.
        info.score_mission_flag = Flag(!questEvent.HasRanking && questEvent.medals.Count > 0);
        if (info.score_mission_flag == "1")
        {
            (info.score, info.total_score) = (player.Count(questEvent.medals[0]), player.Ever["medal"]);
            (info.score_title, info.total_score_title) = ("持っている木札", "これまでの木札");
        }
        AddSigns(info, questEvent, bosses, player);
        (info.style_info_grow, info.style_info_max) = (records.Trainee(questEvent.quest_group_id), records.Trainee(questEvent.quest_group_id, atEnd: true));
        // Each figure may have only one lesson per event, because ToDictionary throws on a
        // repeated key.
        info.lesson_names = master.Lessons.Where(lesson => lesson.quest_group_id == questEvent.quest_group_id)
            .ToDictionary(lesson => lesson.figure, lesson => lesson.name);
        info.event_item_list =
        [
            // If the event trains a character, the list has only the items that help him.
            .. info.style_info_grow != null ? [] : questEvent.medals.Select(id => Item(id, EventUse.QUEST)),
            .. questEvent.summon_items.Select(id => Item(id, EventUse.BOSS)),
            .. master.Boosts.Where(boost => boost.quest_group_id == questEvent.quest_group_id).Select(boost => Item(boost.item_id, EventUse.QUEST)),
        ];
        info.monster_list = bosses.ConvertAll(boss => new UserQuestDto.QuestEventMonsterInfo
        {
            monster_id = boss.monster_id, monster_name = boss.monster_name, lv = boss.lv, item_rate = boss.medals,
        });
        // Rates lists each mix once, by keeping only triples in ordinal order. Two items A and B
        // give AAA, AAB, ABB and BBB instead of eight triples. Bosses that a mix can't call are
        // left out, so a missing entry means a rate of 0.
        info.event_monster_rate_list = [.. Rates(questEvent.summon_items, bosses)];
        // Some players had read the whole event before it had this reward.
        foreach (var reward in records.Book.TakeReaderRewards(master.QuestGroups[questEvent.quest_group_id]))
            player.Send(reward.Draw(Context.Random), questEvent.reward_title, Context.Now);
        // This is asked after the rewards above were sent, so that a reward given during this call
        // can already hide the title.
        info.event_reward_title = records.Book.IsReaderRewarded(questEvent) ? "" : questEvent.reward_title;
        info.event_reward_list = questEvent.rewards.ConvertAll(reward => reward.Shown());

        // Describes one item with the count in the bag. The boost rate is empty for an item that
        // is no boost, and a note that training is complete replaces it once the boost has no
        // effect.
        ItemEntity.EventItemInfo Item(string id, EventUse use) => new()
        {
            event_group_id = (int)use,
            item_id = id,
            item_type_id = master.Items[id].item_type_id,
            item_name = master.Items[id].item_name,
            item_count = player.Count(id),
            boost_rate = master.Boosts.Find(id) is not { } boost ? "" : new TrainingBook(Context, player).HasEffect(boost) ? boost.boost_rate : "けいこ修了",
        };
    }

    /// <summary>Shows a sign where a bonus is available now, through an item in the bag or a rare quest.</summary>
    void AddSigns(UserQuestDto.UserQuestInfo info, QuestEvent questEvent, List<EventBoss> bosses, Account player)
    {
        var training = new TrainingBook(Context, player);
        // Only boosts that are in the bag and still have an effect compete, and the one with the
        // most medals wins. The result is null if there is none.
        var boost = Context.Master.Boosts.Where(boost => boost.quest_group_id == questEvent.quest_group_id)
            .Where(boost => player.Count(boost.item_id) > 0 && training.HasEffect(boost)).MaxBy(boost => boost.medals);
        // Collects the ids of everything that the rare quests on this page could give, with all
        // choices of each reward and not only the one that would be drawn.
        var found = info.quest_list.Where(quest => quest.rare_quest_flag == "1").SelectMany(quest => Context.Master.Quests[quest.quest_id].rewards)
            .SelectMany(reward => reward.Choices).Select(thing => thing.Id).ToList();
        info.chance_item_id = boost?.item_id ?? "";
        // A usable boost hides whatever the rare quests offer. A boost with 1 medal shows Lessons
        // even if a rare quest could give a mask, and one with 2 shows Medals. Without a boost,
        // masks come before medals.
        info.chance_type_quest_id = (int)(
            boost != null ? boost.medals > 1 ? Sign.Medals : Sign.Lessons
            : found.Exists(questEvent.summon_items.Contains) ? Sign.Masks
            : found.Exists(questEvent.medals.Contains) ? Sign.Medals : Sign.None);
        // The items may be mixed, since their counts are added up: two of one mask and one of
        // another count as three. The sign also needs a boss that gives more than one medal,
        // because an ordinary one is no bonus.
        var canCall = questEvent.summon_items.Sum(player.Count) >= Limits.ToSummon;
        info.chance_type_boss_id = (int)(canCall && bosses.Exists(boss => boss.medals > 1) ? Sign.Medals : Sign.None);
    }

    /// <summary>Returns the chances of the bosses for every combination of three items.</summary>
    static IEnumerable<UserQuestDto.QuestEventMonsterRate> Rates(List<string> items, List<EventBoss> bosses) =>
        from a in items
        from b in items
        from c in items
        where string.CompareOrdinal(a, b) <= 0 && string.CompareOrdinal(b, c) <= 0
        from boss in bosses
        let rate = boss.RateOf([a, b, c])
        where rate > 0
        select new UserQuestDto.QuestEventMonsterRate { item_a = a, item_b = b, item_c = c, monster_id = boss.monster_id, rate = rate };
}
