namespace MirelQuorin.Backend;

/// <summary>A fight is won. It is booked once, however often it is reported.</summary>
sealed class UserQuestEnd : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_END;

    public override object Answer(Account player, Request request)
    {
        if (player.Fight is not { } fight || fight.Quest != request.Text(ApiConstants.QUEST_ID)) throw new Refusal("この戦いは、もう終わっています。");
        if (fight.Told == "") fight.Told = Json.Write(Book(player, fight, request));
        var info = Json.Read<UserQuestDto.UserQuestEndInfo>(fight.Told)!;
        var records = Tell(player);
        (info.user_chara_list, info.user_style_list, info.user_eq_list) = (records.Charas(), records.Styles(), records.Equipment());
        return info;
    }

    UserQuestDto.UserQuestEndInfo Book(Account player, Fight fight, Request request)
    {
        var master = World.Master;
        var book = new QuestBook(World, player);
        var quest = master.Quests[fight.Quest];
        var group = book.Group(quest);
        var before = Tell(player);
        var (header, charas, styles, pupil) = (before.Header(), before.Charas(), before.Styles(), before.Trainee(group.quest_group_id));

        var aims = Aims(quest, fight, request);
        var record = player.Quests[quest.quest_id];
        for (var i = 0; i < aims.Count; i++)
            if (aims[i].clear_flag == "1") record.Missions.Add(i);

        player.Exp += group.player_exp;
        foreach (var style in player.Styles.Where(style => style.Copy == "0" && fight.Styles.Contains(style.Id)))
            if (master.Rules.style_need_exp.At(style.Exp, style.LevelCap(master.Rarities[style.Rarity])).Need > 0) style.Exp += group.style_exp;
        foreach (var chara in fight.Styles.Select(id => master.Styles[id].chara_id).Distinct())
            player.Wins[chara] = player.Wins.GetValueOrDefault(chara) + 1;
        var cleared = book.Clear(quest);
        new TrainingBook(World, player).Win(quest, fight, cleared.Rewards);

        var after = Tell(player);
        var (newHeader, newCharas, newStyles) = (after.Header(), after.Charas(), after.Styles());
        StyleEntity.CharaInfo? Grown(string style) =>
            Growth(charas.Find(chara => chara.chara_id == master.Styles[style].chara_id), newCharas.Find(chara => chara.chara_id == master.Styles[style].chara_id));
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
                next_map_flag = Flag(cleared.Opened != null),
                next_map_text = cleared.Opened == null ? "" : $"「{cleared.Opened.quest_group_name}」が\n開きました。",
                friend_apply_flag = Flag(stranger),
                mission_count = aims.Count(aim => aim.clear_flag == "1"),
                mission_type_list = aims,
            },
            quest_reward_list =
            [
                .. cleared.FirstRewards.Select(reward => PlayerRecords.Tell(reward, QuestRewardType.CLEAR)),
                .. cleared.Rewards.Select(reward => PlayerRecords.Tell(reward, QuestRewardType.DROP)),
            ],
            player_info = Rise(header, newHeader),
            party_exp_list =
            [
                .. fight.Styles.Select(id => Rise(styles.Find(style => style.style_id == id)!, newStyles.Find(style => style.style_id == id)!, Grown(id))),
                .. pupil == null ? [] : new[] { Rise(pupil, after.Trainee(group.quest_group_id)!, null) },
            ],
            friend_info = stranger ? World.Records.Describe(master.Players[fight.Helper], FriendStatus.NONE, World.Now) : null,
        };
    }

    /// <summary>A skipped run meets no new aim.</summary>
    List<UserQuestDto.MissionTypeInfo> Aims(Quest quest, Fight fight, Request request)
    {
        var log = fight.Skipped ? null : request.Read<BattleEntity.BattleLog>(ApiConstants.BATTLE_INFO);
        return
        [
            .. World.Master.QuestAims.Select(aim => new UserQuestDto.MissionTypeInfo
            {
                mission_name = string.Format(null, aim.mission_name, quest.seconds),
                clear_flag = Flag(log != null && aim.aim switch
                {
                    "alive" => log.alive_count >= fight.Styles.Count + (fight.Helper == "" ? 0 : 1),
                    "time" => log.clear_time > 0 && log.clear_time <= quest.seconds,
                    _ => !fight.Continued,
                }),
            }),
        ];
    }

    static BattleEntity.ExpInfo Rise(UserInfoEntity.UserInfo before, UserInfoEntity.UserInfo after) => new()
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
            .. after.max_friend > before.max_friend ? [$"フレンドが{after.max_friend}人まで増やせます。"] : Array.Empty<string>(),
            .. after.max_eq_count > before.max_eq_count ? [$"装備を{after.max_eq_count}個まで持てます。"] : Array.Empty<string>(),
        ],
    };

    static BattleEntity.ExpInfo Rise(StyleEntity.StyleInfo before, StyleEntity.StyleInfo after, StyleEntity.CharaInfo? grown) => new()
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

    /// <summary>By how much a character has grown; null if not at all.</summary>
    static StyleEntity.CharaInfo? Growth(StyleEntity.CharaInfo? before, StyleEntity.CharaInfo? after)
    {
        if (before == null || after == null) return null;
        var growth = new StyleEntity.CharaInfo { chara_id = after.chara_id };
        var any = false;
        foreach (var stat in Stat.All)
        {
            var more = stat.Read(after) - stat.Read(before);
            if (more <= 0) continue;
            any = true;
            stat.Write(growth, more);
        }
        return any ? growth : null;
    }
}
