namespace MirelQuorin.Backend;

/// <summary>The quests of a player: which ones are open, and what clearing them brings.</summary>
public sealed class QuestBook(ServerContext context, Account player)
{
    readonly Master master = context.Master;

    public IEnumerable<QuestGroup> Groups(QuestType type) => master.QuestGroups.Where(group => group.Type == type);

    public bool IsOpen(QuestGroup group) =>
        group.visit <= player.Visits && (group.after == "" || IsCleared(group.after))
        && (group.OpensOn(context.Now) || player.Today.Paid.Contains(Key(group.quest_group_id)));

    /// <summary>Whether any group of this kind is open.</summary>
    public bool IsOpen(QuestType type) => Groups(type).Any(IsOpen);

    /// <summary>Returns the text that tells players what opens quests of this kind.</summary>
    public string OpenerOf(QuestType type) => Groups(type).FirstOrDefault()?.open_name ?? "";

    /// <summary>Returns the entry in <see cref="Counters.Paid"/> that marks a door that was opened with a key.</summary>
    public static string Key(string group) => "door " + group;

    /// <summary>Whether an event is open to this player, so that posters and news can mention it.</summary>
    public bool HasBegun(string eventId) => master.QuestGroups.Find(eventId) is { } group && IsOpen(group);

    public bool IsCleared(string quest) => player.Quests.GetValueOrDefault(quest)?.Clears > 0;

    /// <summary>Returns the quests of a group. Each Style has a group of its own: the first story of its character, and its own stages.</summary>
    public List<Quest> Quests(QuestType type, string group)
    {
        if (type != QuestType.CHARA) return [.. master.Quests.Where(quest => quest.quest_group_id == group && Type(quest) == type && HasAppeared(quest))];
        if (master.Styles.Find(group) is not { } style) return [];
        return [.. master.Quests.Where(quest => quest.style_id == style.style_id || quest.chara_id == style.chara_id)];
    }

    public QuestStatus Status(Quest quest) =>
        IsCleared(quest.quest_id) && quest.rare == 0 ? QuestStatus.CLEAR : WhyClosed(quest) == null ? QuestStatus.NEW : QuestStatus.NO_OPEN;

    /// <summary>Returns how many more days a player must log in before a group can open, apart from its other conditions.</summary>
    public int LoginsTo(QuestGroup group) => Math.Max(0, group.visit - player.Visits);

    /// <summary>Returns the text that tells players why a group isn't open; null if it is open.</summary>
    public string? WhyClosed(QuestGroup group) => NextCondition(group)?.Words;

    /// <summary>The same for a quest.</summary>
    public string? WhyClosed(Quest quest) => NextCondition(quest)?.Words;

    /// <summary>A condition that isn't met yet: its text for players, and an action that meets it at once, for tests.</summary>
    public sealed record Condition(string Words, Action Meet);

    Condition? NextCondition(QuestGroup group) =>
        IsOpen(group) ? null
        : VisitCondition(group.visit) ?? (group.after != "" && !IsCleared(group.after) ? ClearCondition(master.Quests[group.after])
        : new($"「{group.quest_group_name}」は、今日は閉まっています。\n大扉の合鍵で開けられます。", () => player.Today.Paid.Add(Key(group.quest_group_id))));

    /// <summary>Returns the first condition that isn't met. A quest that was cleared stays open, except behind the door of another weekday.</summary>
    Condition? NextCondition(Quest quest) =>
        !HasAppeared(quest) ? new($"「{quest.quest_name}」は、\n今は出ていません。", () => Record(quest).IsThere = true)
        : IsCleared(quest.quest_id) ? Type(quest) == QuestType.DAILY ? NextCondition(Group(quest)) : null
        : NextCondition(Group(quest)) ?? VisitCondition(quest.visit)
        ?? (quest.style_id != "" && !player.Styles.Exists(style => style.Id == quest.style_id)
            ? new Condition($"「{master.Styles[quest.style_id].style_name}」が一座に来ると、\n開きます。", () => player.AddStyle(master.Styles[quest.style_id], context)) : null)
        ?? (quest.event_half > 1 && Unread(quest.quest_group_id, 1).ToList() is { Count: > 0 } scenes
            ? new Condition("前半の物語を読みおえると、\n開きます。", () => scenes.ForEach(MarkCleared)) : null)
        ?? new TrainingBook(context, player).NextCondition(quest)
        ?? (FindPredecessor(quest) is { } before ? ClearCondition(before) : null);

    Condition? VisitCondition(int visit) =>
        visit <= player.Visits ? null : new($"あと{visit - player.Visits}日ログインすると、\n開きます。", () => player.Visits = visit);

    Condition ClearCondition(Quest quest) => new($"「{quest.quest_name}」を{(quest.IsFight ? "クリアする" : "読みおえる")}と、\n開きます。", () => MarkCleared(quest));

    /// <summary>Meets all conditions of a quest, without giving any rewards.</summary>
    public void Open(Quest quest)
    {
        while (NextCondition(quest) is { } condition) condition.Meet();
    }

    void MarkCleared(Quest quest)
    {
        Open(quest);
        var record = Record(quest);
        (record.Plays, record.Clears) = (Math.Max(1, record.Plays), Math.Max(1, record.Clears));
    }

    IEnumerable<Quest> Unread(string group, int half) =>
        master.Quests.Where(quest => quest.quest_group_id == group && quest.event_half == half && !quest.IsFight && !IsCleared(quest.quest_id));

    /// <summary>Whether all scenes of one half of an event have been read.</summary>
    public bool IsRead(string group, int half) => !Unread(group, half).Any();

    /// <summary>Returns the scenes of a type that are open and unread.</summary>
    public IEnumerable<Quest> Unread(QuestType type) => master.Quests.Where(quest => !quest.IsFight && Type(quest) == type && Status(quest) == QuestStatus.NEW);

    public QuestGroup Group(Quest quest) => master.QuestGroups[quest.quest_group_id];

    /// <summary>Returns the colour of the Style whose stage this is, which its rewards have if there is a choice; 0 for a random choice.</summary>
    public int Colour(Quest quest) => master.Styles.Find(quest.style_id)?.style_type_id ?? 0;

    /// <summary>Whether masks call the boss of this quest. It isn't known which boss will come, and each fight needs new masks.</summary>
    public bool SummonsBoss(Quest quest) => quest.IsBoss && master.Events.Find(quest.quest_group_id) is { summon_items.Count: > 0 };

    /// <summary>Whether the quest is there at the moment: rare ones appear and disappear.</summary>
    public bool HasAppeared(Quest quest) => quest.rare == 0 || player.Quests.GetValueOrDefault(quest.quest_id) is { IsThere: true };

    /// <summary>Returns why a fight can never be skipped; null if it can, once enough of its aims are reached.</summary>
    public string? WhyNoSkip(Quest quest) =>
        SummonsBoss(quest) ? "面で呼ぶ相手には、\n時間加速を使えません。"
        : quest.rare > 0 ? "レアクエストには、\n時間加速を使えません。" : null;

    QuestType Type(Quest quest) => Group(quest).Type;

    /// <summary>Returns the earlier quest that must be cleared before this one, or null.</summary>
    Quest? FindPredecessor(Quest quest)
    {
        // In an event, the scenes continue even if its fights aren't won.
        bool SameRoad(Quest other) =>
            other.quest_group_id == quest.quest_group_id && other.style_id == quest.style_id && other.chara_id == quest.chara_id
            && other.event_group_id == quest.event_group_id && other.rare > 0 == quest.rare > 0
            && (Type(quest) != QuestType.EVENT || other.IsFight == quest.IsFight);

        return master.Quests.Where(SameRoad).TakeWhile(other => other != quest).LastOrDefault(other => !IsCleared(other.quest_id));
    }

    /// <summary>Clears a quest: gives its rewards to the player and opens what follows.</summary>
    public ClearResult Clear(Quest quest)
    {
        var (group, colour) = (Group(quest), Colour(quest));
        var first = !IsCleared(quest.quest_id);
        Record(quest).Clears++;
        if (quest.IsFight) UpdateRareQuests(quest);

        var cleared = new ClearResult();
        if (first) Give([.. quest.IsFight ? group.first_rewards : [], .. quest.first_rewards], cleared.FirstRewards);
        if (quest.IsFight) Give([.. group.rewards, .. quest.rewards], cleared.Rewards);
        // Some chapters open only after further visits.
        if (first) cleared.Opened = [.. Groups(QuestType.STORY).Where(next => next.after == quest.quest_id && IsOpen(next))];
        Give(TakeReaderRewards(group), cleared.FirstRewards);
        CountActions(quest, group, first);
        return cleared;

        void Give(List<Reward> rewards, List<RewardEntity.RewardInfo> given)
        {
            foreach (var reward in rewards)
            {
                var drawn = player.ReplaceOwnedStyle(reward.Draw(context.Random, colour), master);
                // No list of rewards is shown after a story, so they go to the present box.
                if (quest.IsFight) player.Give(drawn, quest.quest_name, context.Now);
                else player.Send(drawn, quest.quest_name, context.Now);
                given.Add(drawn);
            }
        }
    }

    QuestRecord Record(Quest quest) => player.Quests.TryGetValue(quest.quest_id, out var known) ? known : player.Quests[quest.quest_id] = new();

    /// <summary>Ends a rare quest that was won. After any win, other rare quests may appear.</summary>
    void UpdateRareQuests(Quest won)
    {
        foreach (var rare in master.Quests.Where(quest => quest.rare > 0 && quest.quest_group_id == won.quest_group_id))
            if (rare == won) Record(rare).IsThere = false;
            else if (!HasAppeared(rare) && context.Random.Next(100) < rare.rare) Record(rare).IsThere = true;
    }

    /// <summary>Returns the rewards for reading an event to its end. They are returned only once, so the caller must give them to the player.</summary>
    public List<Reward> TakeReaderRewards(QuestGroup group) =>
        master.Events.Find(group.quest_group_id) is { rewards.Count: > 0 } questEvent
            && IsRead(questEvent.quest_group_id, 1) && IsRead(questEvent.quest_group_id, 2)
            && player.Ever.Paid.Add(ReaderKey(questEvent)) ? questEvent.rewards : [];

    public bool IsReaderRewarded(QuestEvent questEvent) => player.Ever.Paid.Contains(ReaderKey(questEvent));

    static string ReaderKey(QuestEvent questEvent) => "read " + questEvent.quest_group_id;

    /// <summary>Returns how many aims were reached in all fights of a group.</summary>
    public int AimsReached(QuestGroup group) =>
        master.Quests.Where(quest => quest.quest_group_id == group.quest_group_id)
            .Sum(quest => player.Quests.GetValueOrDefault(quest.quest_id)?.Missions.Count ?? 0);

    /// <summary>Gives the rewards of the chests that were opened by aims beyond the number reached before.</summary>
    public void OpenChests(QuestGroup group, int before, ClearResult cleared)
    {
        var now = AimsReached(group);
        foreach (var (points, reward) in group.mission_points.Zip(group.mission_rewards))
        {
            if (points <= before || points > now) continue;
            var given = player.ReplaceOwnedStyle(reward.Draw(context.Random), master);
            player.Give(given, group.quest_group_name, context.Now);
            cleared.FirstRewards.Add(given);
        }
    }

    void CountActions(Quest quest, QuestGroup group, bool first)
    {
        player.CountAction(quest.IsFight ? "win" : "story");
        if (quest.IsBoss && master.Events.Find(group.quest_group_id) is { HasRanking: true } questEvent) new EventRanking(context, player, questEvent).AddWin();
        if (group.Type == QuestType.DAILY) player.CountAction("door");
        if (group.Type == QuestType.DUNGEON) player.CountAction("floor");
        if (first && quest.chara_id != "") player.CountAction("intro");
        if (group.Type != QuestType.STORY) return;
        var act = Groups(QuestType.STORY).Where(other => other.mode_id == group.mode_id).TakeWhile(other => other != group).Count() + 1;
        // An act is finished when all its scenes are read, even if fights are left.
        var done = Quests(QuestType.STORY, group.quest_group_id).All(other => !group.IsHard && other.IsFight || IsCleared(other.quest_id));
        if (done) player.RecordHighest(group.IsHard ? "hard" : "act", act);
    }

    /// <summary>The results of clearing a quest.</summary>
    public sealed class ClearResult
    {
        public List<RewardEntity.RewardInfo> FirstRewards = [], Rewards = [];

        /// <summary>The chapters that it opened.</summary>
        public List<QuestGroup> Opened = [];

        /// <summary>The message about these chapters; empty if there are none.</summary>
        public string News => Opened.Count == 0 ? ""
            : string.Join("と\n", Opened.Select(group => $"「{group.quest_group_name}」{(group.IsHard ? "のハード" : "")}")) + "が\n開きました。";
    }
}
