namespace MirelQuorin;

/// <summary>The rewards for some places in the ranking of an event.</summary>
public sealed class QuestEventRewardFrame : Component
{
    /// <summary>The name of the reward. Several rewards leave no room for names.</summary>
    Label _Name;
    Label _PlayerRankNo;
    Image _RankIcon;
    Template _RewardIcon;
    SceneObject _RewordGridContent, _Here;

    /// <summary>Whether the player is on one of these places.</summary>
    public bool IsHere { set => _Here.Shown = value; }

    public void Init(UserQuestDto.RankingRewardInfo band)
    {
        RankMedal.Show(_RankIcon, _PlayerRankNo, band.rank_no_start, band.rank_no_end, band.rank_no);
        _Name.Text = band.reward_list is [var only] ? only.reward_name : "";
        _RewardIcon.Fill(band.reward_list, (CommonImage icon, RewardEntity.RewardInfo reward) =>
        {
            icon.SetImage(reward.reward_type_id, reward.reward_id, FileConstants.FILE_OPTION_SS, true);
            icon.SetCount(reward.reward_count);
        }, _RewordGridContent);
    }
}
