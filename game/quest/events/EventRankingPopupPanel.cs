/*
 * Shows the Royale's ranking or its rewards under two rows of tabs, with the player's own row
 * beside them. Entering requests the ranking, and ApiCallBack then draws the first state through
 * Init. Each tab click calls Init again with one of the two stored states changed, so Init redraws
 * everything from ApiCommonDto without a new request.
 */
namespace MirelQuorin;

/// <summary>The ranking of the Royale in the layout of an event's ranking. Only developers see it; players see the one in the Royale.</summary>
public sealed class EventRankingPopupPanel : DeveloperPage<EventRankingPopupPanel>
{
    /// <summary>
    /// The tab handlers receive these values as plain numbers and cast them, so the numbers must
    /// match what the buttons pass.
    /// </summary>
    public enum PANEL_STATE_ID { RANKING = 1, RANKING_REWARD = 2 }

    public enum PANEL_SUB_STATE_ID { All = 1, FIRST = 2, LATTER = 3 }

    SceneObject _RankingTabButton, _RewardTabButton, _RankAllTabButton, _RankFirstTabButton, _RankLatterTabButton, _ListEmptyText;
    Template _RankFramePrefab, _RewardFramePrefab;
    Scroll _RankingScroll, _RewardScroll;
    FighterRow _PlayerRow;
    PANEL_STATE_ID _stateID;
    PANEL_SUB_STATE_ID _subStateID;

    protected override void Enter()
    {
        Show();
        UserBattleRankingApi.Instance.PostData();
    }

    public void ApiCallBack() => Init((int)PANEL_STATE_ID.RANKING, (int)PANEL_SUB_STATE_ID.All);

    /// <param name="subStateID">Only moves the mark: all three tabs have the same lists.</param>
    public void Init(int stateID, int subStateID)
    {
        (_stateID, _subStateID) = ((PANEL_STATE_ID)stateID, (PANEL_SUB_STATE_ID)subStateID);
        var ranks = _stateID == PANEL_STATE_ID.RANKING;
        (_RankingTabButton.Shown, _RewardTabButton.Shown) = (ranks, !ranks);
        _RankFirstTabButton.Shown = _subStateID == PANEL_SUB_STATE_ID.FIRST;
        _RankLatterTabButton.Shown = _subStateID == PANEL_SUB_STATE_ID.LATTER;
        // The mark for all places is the fallback: it shows for any value that is neither FIRST
        // nor LATTER.
        _RankAllTabButton.Shown = !_RankFirstTabButton.Shown && !_RankLatterTabButton.Shown;

        (_RankingScroll.Shown, _RewardScroll.Shown) = (ranks, !ranks);
        (ranks ? _RankingScroll : _RewardScroll).ToBeginning();
        if (ranks)
            _RankFramePrefab.Fill(ApiCommonDto.userBattleRanking?.total_ranking_list?.Where(player => player != null),
                (FighterRow row, UserBattleDto.BattleUserInfo player) => row.Init(player), none: _ListEmptyText);
        else
        {
            // The ranking hands this text to Fill as its notice for an empty list, but the rewards
            // don't, so it must be hidden here or it would remain from an empty ranking.
            _ListEmptyText.Hide();
            _RewardFramePrefab.Fill(ApiCommonDto.userBattle?.ranking_reward_list?.Where(band => band != null),
                (PlaceRewardRow row, UserBattleDto.RankingRewardInfo band) => row.Init(band));
        }
        // The player's row is drawn in both states; only its message format differs.
        _PlayerRow.Init(ApiCommonDto.userBattle, ranks ? MessageConstants.PVP_ROYALE_FORMAT50 : MessageConstants.PVP_ROYALE_FORMAT40);
    }

    public void OnClickUpperTabButton(int stateID)
    {
        SoundManager.Tap();
        // The lower tab is passed on unchanged, so switching between ranking and rewards keeps it.
        Init(stateID, (int)_subStateID);
    }

    public void OnClickSubTabButton(int subStateID)
    {
        SoundManager.Tap();
        Init((int)_stateID, subStateID);
    }

    public void OnClickClosePopupButton()
    {
        SoundManager.Tap();
        Hide();
    }
}
