namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    public QuestBook Book { get; } = new(context, player);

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
        if (group.Type == QuestType.DAILY) (info.header_type_id, info.header_text) = DoorSign(group);
        else if (Book.LoginsTo(group) is > 0 and var logins)
            info.header_text = (group.after == "" || Book.IsCleared(group.after) ? "" : $"{group.open_name}クリアと、") + $"あと{logins}日のログインで開放";
        return info;
    }

    /// <summary>Returns the sign above a door, which names what can be found behind it and marks today's door.</summary>
    (int Type, string Text) DoorSign(QuestGroup door)
    {
        var found = Book.Quests(QuestType.DAILY, door.quest_group_id)[^1].rewards[^1].Name;
        return Book.IsOpen(door) ? (1, "本日　" + found) : (2, found);
    }

    /// <summary>Returns the entry that leads to all quests of a kind. The lists of doors and forests can always be opened.</summary>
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

    /// <summary>Returns the group that consists of a Style's stages.</summary>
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
        // The picture of the fight is its last boss, or its last enemy if it has no boss.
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
            total_score = quest.IsFight ? Text(masterRecords.PartyScore(quest.party_lv)) : "0",
            quest_reward_list = Rewards(quest, group, record?.Clears > 0),
            monster_info = face == null ? null! : Book.SummonsBoss(quest)
                ? new() { style_id = "", image_id = "", chara_id = "" } : masterRecords.Describe(face.Value, quest.enemy_lv, quest.enemy_atk),
            monster_list =
                [.. foes.DistinctBy(foe => foe.StyleId).Select(foe => masterRecords.Describe(foe, quest.enemy_lv, quest.enemy_atk))],
            // A quest that isn't open shows what opens it.
            story_text = Book.WhyClosed(quest)?.Replace("\n", "") ?? master.Stories.Find(quest.story_id)?.story_text ?? "",
            friend_style_list = quest.lessons > 0 ? Teachers(quest.quest_group_id) : [],
        };
    }

    /// <summary>Returns the rewards of a quest: those for the first clear, if it wasn't cleared yet, and those for every clear.</summary>
    List<UserQuestDto.QuestRewardInfo> Rewards(Quest quest, QuestGroup group, bool cleared)
    {
        List<Reward> once = cleared ? [] : [.. quest.IsFight ? group.first_rewards : [], .. quest.first_rewards];
        List<Reward> always = quest.IsFight ? [.. group.rewards, .. quest.rewards] : [];
        var colour = Book.Colour(quest);
        return
        [
            // If the player already has a Style, the list shows what is given instead.
            .. once.Select(reward => Describe(player.ReplaceOwnedStyle(reward.Shown(colour), master), QuestRewardType.CLEAR)),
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
    /// Returns players who can lend a Style: friends first, then strangers of similar strength, who change every day. The strongest come first,
    /// because new players choose the first one.
    /// </summary>
    public List<UserInfoEntity.FriendInfo> Helpers()
    {
        var power = player.Styles.Select(style => master.Rules.style_need_exp.At(style.Exp).Level).DefaultIfEmpty(1).Max();
        var strangers = master.Players.Where(other => !IsFriend(other)).OrderBy(other => Math.Abs(other.style_lv - power)).Take(2 * Strangers)
            .OrderBy(other => (int.Parse(other.player_id) * 31 + context.Now.DayOfYear * 17) % 101).Take(Strangers);
        return [.. Strongest(master.Players.Where(IsFriend)), .. Strongest(strangers)];
    }

    IEnumerable<UserInfoEntity.FriendInfo> Strongest(IEnumerable<Player> others) =>
        others.Select(Describe).OrderByDescending(other => int.Parse(other.style_info.total_score)).Take(Strangers);

    /// <summary>Returns the chosen helper, even if the player's list was made before the last fight.</summary>
    public UserInfoEntity.FriendInfo? Helper(string id, Quest quest) =>
        quest.lessons > 0 ? Teachers(quest.quest_group_id).Find(teacher => teacher.user_id == id || id == "0")
        : master.Players.Find(id) is { } other ? Describe(other) : null;

    public UserInfoEntity.FriendInfo Describe(Player other) => masterRecords.Describe(other, player.Friends.GetValueOrDefault(other.player_id), context.Now);

    bool IsFriend(Player other) => player.Friends.GetValueOrDefault(other.player_id) == FriendStatus.EACH;

    const int Strangers = 6;
}
