namespace MirelQuorin;

/// <summary>A reward at the end of a season.</summary>
public sealed class RoyalRewardItem : Component
{
    CommonImage _RewardIcon;
    Label _RewardCountText;

    public void Init(RewardEntity.RewardInfo rewardInfo)
    {
        _RewardIcon.SetImage(rewardInfo.reward_type_id, rewardInfo.reward_id, FileConstants.FILE_OPTION_SS, true);
        _RewardCountText.Text = $"{rewardInfo.reward_count:#,0}";
    }
}
