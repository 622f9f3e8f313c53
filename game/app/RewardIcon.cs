namespace MirelQuorin;

/// <summary>What somebody gets: its picture, its name, how many.</summary>
public sealed class RewardIcon : Component
{
    CommonImage _iconImage;
    Label? _nameText, _numberText;

    public void Init(RewardEntity.RewardInfo rewardInfo)
    {
        if (_nameText) _nameText!.Text = rewardInfo.reward_name;
        if (_numberText) _numberText!.Text = $"×{rewardInfo.reward_count:#,0}";
        _iconImage.SetImage(rewardInfo.reward_type_id, rewardInfo.reward_id, FileConstants.FILE_OPTION_SS, true);
    }
}
