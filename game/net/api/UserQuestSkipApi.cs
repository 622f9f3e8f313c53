namespace MirelQuorin;

/// <summary>Runs a cleared quest once without a fight. The answer to the last run of a series updates all lists.</summary>
public sealed class UserQuestSkipApi : Endpoint<UserQuestSkipApi, UserQuestDto.QuestSkipInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_SKIP;
    protected override string ActionName => $"時間加速の{run}戦";

    /// <summary>The rewards of all runs are shown after the last one.</summary>
    protected override bool ShowsAtOnce => false;
    protected override bool ContinuesSeries => run > 1;

    string _lastSkipFlag = "0";
    int run = 1;

    /// <summary>The answer to the previous run of a series; null if no series is going on.</summary>
    UserQuestDto.QuestSkipInfo? _booked;

    public void PostData(string last_skip_flag)
    {
        _lastSkipFlag = last_skip_flag;
        run = _booked == null ? 1 : run + 1;
        List<(string, string)> keys =
        [
            (ApiConstants.QUEST_ID, ApiCommonDto._questId ?? ""),
            (ApiConstants.PARTY_ID, ApiCommonDto._partyId),
            (ApiConstants.FRIEND_USER_ID, ApiCommonDto._friendUserId),
            (ApiConstants.FRIEND_STYLE_ID, ApiCommonDto._friendStyleId),
            (ApiConstants.LAST_SKIP_FLAG, last_skip_flag),
        ];
        if (UserQuestStartApi.Boosts is { Count: > 0 } items) keys.Add((ApiConstants.ITEM_IDS, Json.Write(items)));
        if (ContinuesSeries) keys.Add((ApiConstants.OPEN_NUMBER, HttpManager.OpenCallNumber));
        Post([.. keys]);
        // The view shows the progress itself.
        CommonLoading.Instance.SetLoadingActive(false, true);
    }

    protected override void OnAnswer(UserQuestDto.QuestSkipInfo record)
    {
        ApiCommonDto.userQuestSkipInfo = record;
        _booked = _lastSkipFlag == "1" ? null : record;
        if (_booked == null) Renew(record);
        QuestSkipView.Instance.SendQuestSkipApiCallBack();
    }

    static void Renew(UserQuestDto.QuestSkipInfo record)
    {
        if (ApiCommonDto.userQuestInfo is { } quests)
        {
            (quests.event_item_list, quests.quest_list) = (record.event_item_list, record.quest_list);
            if (quests.event_type_id == (int)QuestEventType.GROW)
            {
                quests.style_info_grow = record.style_info_grow;
                QuestStoryView.Instance.RefreshGrowFirendSelectView();
            }
        }
        OwnedLists.Save(record.user_chara_list, record.user_style_list, record.user_eq_list);
    }

    /// <summary>Ends the series. The player keeps what the earlier runs have brought.</summary>
    protected override void AfterError()
    {
        if (_booked is { } run) Renew(run);
        _booked = null;
        CommonView.Instance.OnQuest();
    }
}
