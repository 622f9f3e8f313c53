/*
 * Shows an event's ranking or its rewards, for the whole event or one half. Init resets the popup,
 * shows it empty and requests the data; UpdateDisplay then reads the result from ApiCommonDto,
 * picks the part for the chosen time and fills one of the two lists. Tab clicks change one stored
 * state and call UpdateDisplay again, without another request. The field shown separates the
 * waiting time from the loaded state.
 */
namespace MirelQuorin;

/// <summary>The ranking of an event and its rewards. The player's own line is below the list and doesn't scroll.</summary>
public sealed class QuestEventRankingPopupPanel : SingletonComponentFast<QuestEventRankingPopupPanel>
{
    /// <summary>
    /// Init and the tab handlers cast plain numbers to these values, so renumbering them would
    /// break the callers.
    /// </summary>
    public enum PANEL_STATE_ID { RANKING = 1, RANKING_REWARD = 2 }

    /// <summary>The whole event, or a half of it.</summary>
    public enum PANEL_TIME_ID { TOTAL = 1, FIRST = 2, SECOND = 3 }

    PANEL_STATE_ID _stateId;
    PANEL_TIME_ID _timeId;
    SceneObject _TabOffRanking, _TabOffRankingReward, _TabGroup, _TabOffTotal, _TabOffFirst, _TabOffSecond;
    SceneObject _PlayerRankingFrame, _RankingCategory, _ListEmptyText;
    Label _TitleText, _RankingTitle, _PlayerRankNo, _PlayerName, _PlayerPoint, _ScoreName;
    CommonImage _PlayerIcon, _ScoreIcon;
    Scroll _RankingScrollView, _RewardListScrollView;
    Template _RankFramePrefab, _RewardFramePrefab;

    /// <summary>The ranking that is shown; null until it is loaded. Until then the tabs do nothing.</summary>
    UserQuestDto.UserBattleRankingInfo? shown;

    public void Init(int panelID, string questGroupId)
    {
        (_stateId, _timeId, shown) = ((PANEL_STATE_ID)panelID, PANEL_TIME_ID.TOTAL, null);
        // Tabs are marked before the data arrives, so the popup already has the right title while
        // it is waiting.
        MarkTabs();
        foreach (var part in new[] { _RankingScrollView.Object, _RewardListScrollView.Object, _PlayerRankingFrame, _ListEmptyText }) part.Hide();
        _ScoreName.Text = "";
        // Events with a single ranking have no tabs for the halves. If the quest info is null, the
        // comparison also holds and the tabs are shown.
        var halves = ApiCommonDto.userQuestInfo?.single_ranking_flag != "1";
        Object.State = halves ? "halves" : "";
        _TabGroup.Shown = halves;
        Show();
        // The request comes last, when the previous event's ranking has been forgotten and its
        // lists are hidden.
        UserQuestEventRankingApi.Instance.PostData(questGroupId);
    }

    void MarkTabs()
    {
        // The objects switched here are the unselected looks of the tabs, so each is hidden for
        // the chosen tab and shown for the others.
        _TitleText.Text = _stateId == PANEL_STATE_ID.RANKING ? "ランキング" : "報酬";
        _TabOffRanking.Shown = _stateId != PANEL_STATE_ID.RANKING;
        _TabOffRankingReward.Shown = _stateId != PANEL_STATE_ID.RANKING_REWARD;
        _TabOffTotal.Shown = _timeId != PANEL_TIME_ID.TOTAL;
        _TabOffFirst.Shown = _timeId != PANEL_TIME_ID.FIRST;
        _TabOffSecond.Shown = _timeId != PANEL_TIME_ID.SECOND;
    }

    /// <summary>Called when the ranking has been loaded, or another tab was chosen.</summary>
    public void UpdateDisplay()
    {
        // Without data nothing is changed, and shown stays null if it was, so the tabs remain
        // locked.
        if (ApiCommonDto.userQuestBattleRankingInfo is not { } info) return;
        shown = info;
        MarkTabs();
        // Title, own result, ranking and rewards are chosen together so that they can't come from
        // different periods. Any value other than FIRST or SECOND gives the whole event.
        var (title, own, ranking, rewards) = _timeId switch
        {
            PANEL_TIME_ID.FIRST => ("前半順位", info.first_my_ranking_info, info.first_ranking_list, info.first_ranking_reward_list),
            PANEL_TIME_ID.SECOND => ("後半順位", info.second_my_ranking_info, info.second_ranking_list, info.second_ranking_reward_list),
            _ => ("総合順位", info.my_ranking_info, info.ranking_list, info.ranking_reward_list),
        };
        ShowPlayer(info, title, own);

        var ranks = _stateId == PANEL_STATE_ID.RANKING;
        (_RankingScrollView.Shown, _RewardListScrollView.Shown) = (ranks, !ranks);
        _ScoreName.Text = ranks ? info.point_name : "";
        if (ranks)
        {
            _RankingScrollView.ToBeginning();
            _RankFramePrefab.Fill(ranking, (QuestEventRankingFrame row, UserQuestDto.RankingUserInfo player) => row.Init(player), none: _ListEmptyText);
        }
        else
        {
            // The rewards don't pass this text to Fill, so one left by an empty ranking has to be
            // hidden by hand.
            _ListEmptyText.Hide();
            _RewardListScrollView.ToBeginning();
            _RewardFramePrefab.Fill(rewards, (QuestEventRewardFrame row, UserQuestDto.RankingRewardInfo band) =>
            {
                row.Init(band);
                // Marks the reward band that holds the player's place in the chosen period.
                // Without an own result, place 0 is compared.
                row.IsHere = RankMedal.IsInRange(own?.rank_no ?? 0, band.rank_no_start, band.rank_no_end);
            });
        }
    }

    void ShowPlayer(UserQuestDto.UserBattleRankingInfo info, string title, UserQuestDto.RankingUserInfo own)
    {
        _RankingTitle.Text = title;
        // Place 0 means unranked and is shown as a dash. Place and points belong to the chosen
        // period.
        _PlayerRankNo.Text = own.rank_no == 0 ? "-" : $"{own.rank_no:#,0}";
        _PlayerPoint.Text = $"{own.point:#,0}";
        _PlayerRankingFrame.Show();
        // Name and icon are taken from the result for the whole event, whichever half is chosen.
        _PlayerName.Text = info.my_ranking_info.user_name;
        _PlayerIcon.SetImage((int)FileType.Unit, info.my_ranking_info.style_id, info.my_ranking_info.chara_id, FileConstants.FILE_OPTION_SS, true);
        _ScoreIcon.SetImage((int)FileType.Item, info.item_id, $"{info.item_type_id}", FileConstants.FILE_OPTION_SS, true);
    }

    public void OnClickTabButton(int panelId)
    {
        SoundManager.Tap();
        // The tap is heard even while loading, but the state stays as Init set it until the
        // ranking is there.
        if (shown == null) return;
        _stateId = (PANEL_STATE_ID)panelId;
        UpdateDisplay();
    }

    public void OnClickTabTimeButton(int timeId)
    {
        SoundManager.Tap();
        if (shown == null) return;
        _timeId = (PANEL_TIME_ID)timeId;
        UpdateDisplay();
    }

    public void OnClickClosePopupButton()
    {
        SoundManager.Tap();
        // Both lists are emptied, as either may have been filled since the popup was opened.
        _RankFramePrefab.Clear();
        _RewardFramePrefab.Clear();
        Hide();
    }
}
