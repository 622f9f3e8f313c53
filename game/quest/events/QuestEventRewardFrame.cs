namespace MirelQuorin;

/// <summary>What some places in the ranking of an event bring.</summary>
public sealed class QuestEventRewardFrame : Component
{
    Label _PlayerRankNo;
    Image _RankIcon;
    Template _RewardIcon;
    SceneObject _RewordGridContent;

    public void Init(UserQuestDto.RankingRewardInfo band)
    {
        RankMedal.Show(_RankIcon, _PlayerRankNo, band.rank_no_start, band.rank_no_end, band.rank_no);
        _RewardIcon.Fill(band.reward_list, (CommonImage icon, RewardEntity.RewardInfo reward) =>
        {
            icon.SetImage(reward.reward_type_id, reward.reward_id, FileConstants.FILE_OPTION_SS, true);
            icon.SetCount(reward.reward_count);
        }, _RewordGridContent);
    }
}
