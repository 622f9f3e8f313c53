namespace MirelQuorin;

/// <summary>What some places in the ranking of an event bring.</summary>
public sealed class QuestEventRewardFrame : Component
{
    /// <summary>Told only where there is room: of a single reward.</summary>
    Label _Name;
    Label _PlayerRankNo;
    Image _RankIcon;
    Template _RewardIcon;
    SceneObject _RewordGridContent, _Here;

    /// <summary>The player is on one of these places.</summary>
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
