/*
 * Shows a reward or a present in the same way: each public Init only unpacks its fields for the
 * private one, which fills the name, the count and the picture.
 */
namespace MirelQuorin;

/// <summary>Shows a reward: its picture, its name and its count.</summary>
public sealed class RewardIcon : Component
{
    /// <summary>The text before the count.</summary>
    public string Times { get; set; } = "×";

    CommonImage _iconImage;
    Label? _nameText, _numberText;

    public void Init(RewardEntity.RewardInfo reward) => Init(reward.reward_type_id, reward.reward_id, reward.reward_name, reward.reward_count);

    public void Init(UserPresentDto.PresentInfo present) => Init(present.reward_type_id, present.reward_id, present.item_name, present.reward_count);

    void Init(int type, string id, string name, int count)
    {
        _nameText.SetText(name);
        // Thousands are grouped, so 1500 becomes ×1,500 with the default text.
        _numberText.SetText($"{Times}{count:#,0}");
        _iconImage.SetImage(type, id, FileConstants.FILE_OPTION_SS, true);
    }
}
