/*
 * Fills the ranking list and the player's own frame from ApiCommonDto.userBattleRanking, which
 * must be loaded before Init is called. PvpSceneManager requests it and opens the panel from the
 * callback.
 */
namespace MirelQuorin;

/// <summary>The ranking of the season, with higher places in larger print. The player's own place is always visible.</summary>
public sealed class PvpRankingPopupPanel : SingletonComponentFast<PvpRankingPopupPanel>
{
    Template _RankFrameTemplate;
    Scroll _RankListScrollGrid;
    FighterRow _PlayerRankingFrame;
    SceneObject _ListEmptyText;

    public void Init()
    {
        _RankListScrollGrid.ToBeginning();
        _RankFrameTemplate.Fill(ApiCommonDto.userBattleRanking?.total_ranking_list?.Where(player => player != null),
            (FighterRow row, UserBattleDto.BattleUserInfo player) => row.Init(player), none: _ListEmptyText);
        var visit = ApiCommonDto.userBattle;
        // The player's entry in the ranking is copied into userBattle before the frame is filled,
        // so list and frame agree. Other views that read userBattle get these values too.
        if (ApiCommonDto.userBattleRanking?.total_ranking_list?.Find(player => player?.user_id == visit?.user_id) is { } now)
            (visit!.rank_no, visit.battle_rank, visit.battle_exp) = (now.rank_no, now.battle_rank, $"{now.battle_exp}");
        _PlayerRankingFrame.Init(visit, MessageConstants.PVP_ROYALE_FORMAT50);
    }

    public void OnClickClosePopupButton()
    {
        SoundManager.Tap();
        Hide();
    }
}
