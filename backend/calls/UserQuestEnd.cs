/*
 * Settles a won fight and returns its result. The first report computes the rewards and stores the
 * answer as JSON in fight.Told, and later reports of the same fight read that text again. Told
 * therefore also marks a fight as finished for the calls that continue or retire it.
 */
namespace MirelQuorin.Backend;

/// <summary>Ends a won fight. Repeated reports count only once.</summary>
sealed class UserQuestEnd : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_END;

    public override object Answer(Account player, Request request)
    {
        if (player.Fight is not { } fight || fight.Quest != request.Text(ApiConstants.QUEST_ID) || !fight.IsReportedBy(request))
            throw new RefusedException("この戦いは、もう終わっています。", ApiConstants.ERROR_CODE_DATA_NOT_FOUND);
        if (fight.Told == "")
        {
            // A forest fight is settled by Win first, with the values of the party that the client
            // reports.
            if (fight.Type == BattleType.BATTLE_DUNGEON)
                new ForestFight(Context, player).Win(fight, request.Read<List<BattleRecords.BattleParamLog>>(ApiConstants.PARAM_LIST));
            fight.Told = Json.Write(End(player, fight, request));
        }
        var info = Json.Read<UserQuestDto.UserQuestEndInfo>(fight.Told)!;
        // These lists are built anew for each report, so a repeated one shows the account as it is
        // now and not as it was at the first.
        var records = RecordsOf(player);
        (info.user_chara_list, info.user_style_list, info.user_eq_list) = (records.Charas(), records.Styles(), records.Equipment());
        return info;
    }

    /// <summary>The rewards of the very first fight are given with its step of the tutorial.</summary>
    UserQuestDto.UserQuestEndInfo End(Account player, Fight fight, Request request)
    {
        // A tutorial quest gets an empty result, and FightBook isn't called for it.
        var quest = Context.Master.Quests[fight.Quest];
        if (Context.Master.QuestGroups[quest.quest_group_id].Type == QuestType.TUTORIAL) return new() { quest_result_info = new() };
        return new FightBook(Context, player).End(fight, Aims(quest, fight, request));
    }

    /// <summary>Returns which aims were reached. A skipped run can't reach new ones.</summary>
    List<UserQuestDto.MissionTypeInfo> Aims(Quest quest, Fight fight, Request request)
    {
        // A null log fails every aim. With 3 Styles and a helper, "alive" needs an alive_count of
        // 4. With a limit of 60 seconds, a clear_time of 60 passes, but 61 and 0 don't. The
        // remaining kind of aim only asks that the fight wasn't continued.
        var log = fight.Skipped ? null : request.Read<BattleRecords.BattleLog>(ApiConstants.BATTLE_INFO);
        return
        [
            .. Context.Master.QuestAims.Select(aim => new UserQuestDto.MissionTypeInfo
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
}
