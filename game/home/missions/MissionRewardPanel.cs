/*
 * Fills one reward entry with picture, name and count, where a count of 3 is written as x3.
 */
namespace MirelQuorin;

/// <summary>Something that a mission brought.</summary>
public sealed class MissionRewardPanel : Component
{
    Label _ItemNameText, _ItemCountText;
    CommonImage _ItemIcon;

    public void Init(RewardEntity.RewardInfo reward)
    {
        _ItemIcon.SetImage(reward.reward_type_id, reward.reward_id, FileConstants.FILE_OPTION_SS, true);
        (_ItemNameText.Text, _ItemCountText.Text) = (reward.reward_name, $"x{reward.reward_count}");
    }
}
