namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    public QuestBook Book { get; } = new(world, player);

    public UserQuestDto.QuestGroupInfo Describe(QuestGroup group)
    {
        var info = new UserQuestDto.QuestGroupInfo
        {
            quest_type_id = group.quest_type_id,
            quest_group_id = group.quest_group_id,
            quest_group_name = group.quest_group_name,
            open_flag = Flag(Book.IsOpen(group)),
            open_schedule = group.open_schedule == "" ? "" : $"{group.open_schedule}曜日",
            mode_id = group.mode_id,
            style_id = "",
            header_text = "",
            open_name = group.open_name,
            complete_flag = Flag(Book.Quests(group.Type, group.quest_group_id).All(quest => Book.IsCleared(quest.quest_id))),
            play_flag = "0",
            result_flag = "0",
        };
        if (group.Type == QuestType.DAILY) (info.header_type_id, info.header_text) = Sign(group);
        else if (Book.LoginsTo(group) is > 0 and var logins)
            info.header_text = (group.after == "" || Book.IsCleared(group.after) ? "" : $"{group.open_name}クリアと、") + $"あと{logins}日のログインで開放";
        return info;
    }

    /// <summary>Over a door stands what is to be found behind it; today's door says so.</summary>
    (int Type, string Text) Sign(QuestGroup door)
    {
        var found = Book.Quests(QuestType.DAILY, door.quest_group_id)[^1].rewards[^1].Name;
        return Book.IsOpen(door) ? (1, "本日　" + found) : (2, found);
    }

    /// <summary>The way to all quests of a kind. Doors and forests say by themselves what opens them.</summary>
    public UserQuestDto.QuestGroupInfo Describe(QuestPoster poster) => new()
    {
        quest_type_id = poster.quest_type_id,
        quest_group_id = poster.banner_id,
        quest_group_name = QuestNames.Of(poster.Type),
        open_flag = Flag(poster.Type is QuestType.DAILY or QuestType.DUNGEON || Book.IsOpen(poster.Type)),
        open_schedule = "",
        style_id = "",
        header_text = "",
        open_name = Book.OpenerOf(poster.Type),
    };

    /// <summary>The stages of a Style are a group of their own.</summary>
    public UserQuestDto.QuestGroupInfo StagesOf(Style style) => new()
    {
        quest_type_id = (int)QuestType.CHARA,
        quest_group_id = style.style_id,
        quest_group_name = style.style_name,
        open_flag = "1",
        open_schedule = "",
        style_id = style.style_id,
        header_text = "",
        open_name = "",
        new_flag = Book.Quests(QuestType.CHARA, style.style_id).Exists(quest => Book.Status(quest) == QuestStatus.NEW) ? 1 : 0,
    };

    public UserQuestDto.QuestInfo Describe(Quest quest)
    {
        var group = Book.Group(quest);
        var record = player.Quests.GetValueOrDefault(quest.quest_id);
        var foes = quest.waves.SelectMany(wave => wave.Foes).ToList();
        // The last wave's boss stands for the fight, or else its last enemy.
        var face = foes.Count == 0 ? (EnemyWave.Foe?)null : foes.Exists(foe => foe.Boss) ? foes.Last(foe => foe.Boss) : foes[^1];
        return new()
        {
            quest_id = quest.quest_id,
            quest_no = quest.quest_no,
            quest_name = quest.quest_name,
            stage_file_option = quest.stage_file_option,
            boss_monster_id = face is { Boss: true } boss ? boss.ImageId : "0",
            stamina = Text(quest.IsFight ? group.stamina : 0),
            stamina_item_id = CommonConstants.ITEM_STAMINA_ID,
            max_count = "0",
            quest_count = "0",
            total_quest_count = record?.Plays ?? 0,
            story_flag = Flag(!quest.IsFight),
            story_id = quest.story_id,
            rare_quest_flag = Flag(quest.rare > 0),
            skip_flag = Flag(quest.IsFight && group.Type != QuestType.DUNGEON && Book.WhyNoSkip(quest) == null),
            skip_open_count = master.Rules.skip_open_count,
            skip_item_cost = master.Rules.skip_item_cost,
            clear_count = record?.Clears ?? 0,
            continue_flag = "1",
            friend_flag = "1",
            status = (int)Book.Status(quest),
            quest_mission_count = record?.Missions.Count ?? 0,
            event_group_id = quest.event_group_id,
            total_score = quest.IsFight ? Text(all.PartyScore(quest.party_lv)) : "0",
            quest_reward_list = Rewards(quest, group, record?.Clears > 0),
            monster_info = face == null ? null! : Book.IsCalled(quest)
                ? new() { style_id = "", image_id = "", chara_id = "" } : all.Describe(face.Value, quest.enemy_lv, quest.enemy_atk),
            monster_list =
                [.. foes.DistinctBy(foe => foe.StyleId).Select(foe => all.Describe(foe, quest.enemy_lv, quest.enemy_atk))],
            // Before it is open, it tells when it will be.
            story_text = Book.Why(quest)?.Replace("\n", "") ?? master.Stories.Find(quest.story_id)?.story_text ?? "",
            friend_style_list = quest.lessons > 0 ? Teachers(quest.quest_group_id) : [],
        };
    }

    /// <summary>What clearing a quest brings: what comes only once, until it has come, and what comes every time.</summary>
    List<UserQuestDto.QuestRewardInfo> Rewards(Quest quest, QuestGroup group, bool cleared)
    {
        List<Reward> once = cleared ? [] : [.. quest.IsFight ? group.first_rewards : [], .. quest.first_rewards];
        List<Reward> always = quest.IsFight ? [.. group.rewards, .. quest.rewards] : [];
        var colour = Book.Colour(quest);
        return
        [
            // Whoever is with us already doesn't come a second time: what comes instead is promised.
            .. once.Select(reward => Describe(player.UnlessKnown(reward.Shown(colour), master), QuestRewardType.CLEAR)),
            .. always.Select(reward => Describe(reward.Shown(colour), QuestRewardType.DROP)),
        ];
    }

    public static UserQuestDto.QuestRewardInfo Describe(RewardEntity.RewardInfo reward, QuestRewardType type) => new()
    {
        quest_reward_type_id = (int)type,
        reward_type_id = reward.reward_type_id,
        reward_id = reward.reward_id,
        reward_count = reward.reward_count,
    };

    /// <summary>
    /// Players who would lend a Style: friends first, then strangers of about the same strength, other ones each day. The strongest lead, for who is
    /// new takes the first.
    /// </summary>
    public List<UserInfoEntity.FriendInfo> Helpers()
    {
        var power = player.Styles.Select(style => master.Rules.style_need_exp.At(style.Exp).Level).DefaultIfEmpty(1).Max();
        var strangers = master.Players.Where(other => !IsFriend(other)).OrderBy(other => Math.Abs(other.style_lv - power)).Take(2 * Strangers)
            .OrderBy(other => (int.Parse(other.player_id) * 31 + world.Now.DayOfYear * 17) % 101).Take(Strangers);
        return [.. Strongest(master.Players.Where(IsFriend)), .. Strongest(strangers)];
    }

    IEnumerable<UserInfoEntity.FriendInfo> Strongest(IEnumerable<Player> others) =>
        others.Select(Describe).OrderByDescending(other => int.Parse(other.style_info.total_score)).Take(Strangers);

    /// <summary>Whoever is asked lends it, also when the list was made before the last fight.</summary>
    public UserInfoEntity.FriendInfo? Helper(string id, Quest quest) =>
        quest.lessons > 0 ? Teachers(quest.quest_group_id).Find(teacher => teacher.user_id == id || id == "0")
        : master.Players.Find(id) is { } other ? Describe(other) : null;

    public UserInfoEntity.FriendInfo Describe(Player other) => all.Describe(other, player.Friends.GetValueOrDefault(other.player_id), world.Now);

    bool IsFriend(Player other) => player.Friends.GetValueOrDefault(other.player_id) == FriendStatus.EACH;

    const int Strangers = 6;
}
