namespace MirelQuorin;

/// <summary>The rewards for a range of places in the ranking, at most two.</summary>
public sealed class PlaceRewardRow : Component
{
    const int Most = 2;

    Label _RankNo;
    Image _RankIcon;
    Template _Reward;
    SceneObject _Rewards, _Here;

    public void Init(UserBattleDto.RankingRewardInfo band)
    {
        RankMedal.Show(_RankIcon, _RankNo, band.rank_no_start, band.rank_no_end, band.rank_no, "pvp_");
        _Here.Shown = RankMedal.IsInRange(ApiCommonDto.userBattle?.rank_no ?? 0, band.rank_no_start, band.rank_no_end);
        _Reward.Fill(band.reward_list.Take(Most), (RewardIcon cell, RewardEntity.RewardInfo reward) => cell.Init(reward), _Rewards);
    }
}
