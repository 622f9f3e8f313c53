/*
 * Fills a reward cell with its picture and its count, with thousands grouped, so 1500 reads as
 * x1,500.
 */
namespace MirelQuorin;

public sealed class QuestSkipGetRewardIcon : Component
{
    CommonImage _ItemIcon;
    Label _ItemCountText;

    public void Init(UserQuestDto.QuestRewardInfo reward)
    {
        _ItemIcon.SetImage(reward.reward_type_id, reward.reward_id, FileConstants.FILE_OPTION_SS, true);
        _ItemCountText.Text = $"x{reward.reward_count:#,0}";
    }
}
