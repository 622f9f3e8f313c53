/*
 * Shows two pages of rewards, one for ranks and one for places, with the player's own standing.
 * Each tab tap runs Init again, which switches tabs and lists, scrolls both to the beginning and
 * refills them from ApiCommonDto.userBattle.
 */
namespace MirelQuorin;

/// <summary>The rewards for reaching each rank, and for each place at the end of a season.</summary>
public sealed class PvpRewardPopupPanel : SingletonComponentFast<PvpRewardPopupPanel>
{
    /// <summary>
    /// Init and the tab buttons pass these numbers as plain integers, so they must match: 1 opens
    /// the ranks and 2 the places.
    /// </summary>
    public enum PANEL_STATE_ID { ROYALRANK_REWARD = 1, RANKING_REWARD = 2 }

    /// <summary>The pictures of the tabs that aren't open.</summary>
    SceneObject _LeftTabButton, _RightTabButton;
    Template _RewardFrameTemplate, _RoyalRewardFrameTemplate;
    Scroll _RewardListScrollGrid, _RoyalRewardListScrollGrid;
    FighterRow _PlayerRankingFrame;

    public void Init(int panelID)
    {
        var page = (PANEL_STATE_ID)panelID;
        // At most one of the two is true. For panelID 2, ranks is false and places is true, so the
        // left tab's closed picture and the list of places appear.
        var (ranks, places) = (page == PANEL_STATE_ID.ROYALRANK_REWARD, page == PANEL_STATE_ID.RANKING_REWARD);
        (_LeftTabButton.Shown, _RightTabButton.Shown) = (!ranks, !places);
        (_RoyalRewardListScrollGrid.Shown, _RewardListScrollGrid.Shown) = (ranks, places);
        _RoyalRewardListScrollGrid.ToBeginning();
        _RewardListScrollGrid.ToBeginning();
        var royale = ApiCommonDto.userBattle;
        // Only the open page passes its rows; the other one passes null.
        _RoyalRewardFrameTemplate.Fill(ranks ? royale?.battle_rank_reward_list?.Where(row => row != null) : null,
            (RankRewardRow row, UserBattleDto.BattleRankRewardInfo rank) => row.Init(rank));
        _RewardFrameTemplate.Fill(places ? royale?.ranking_reward_list?.Where(row => row != null) : null,
            (PlaceRewardRow row, UserBattleDto.RankingRewardInfo band) => row.Init(band));
        _PlayerRankingFrame.Init(royale, MessageConstants.PVP_ROYALE_FORMAT40);
    }

    public void OnClickTabButton(int panelID)
    {
        SoundManager.Tap();
        Init(panelID);
    }

    public void OnClickClosePopupButton()
    {
        SoundManager.Tap();
        Hide();
    }
}
