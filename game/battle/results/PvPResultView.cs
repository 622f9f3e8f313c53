/*
 * Fills the reward panel from the battle-end reply with the gained experience and one reward, and
 * hides the reward background for a rank-up battle.
 */
namespace MirelQuorin;

/// <summary>The rewards of a fight against another troupe.</summary>
public sealed class PvPResultView : SingletonComponentFast<PvPResultView>
{
    SceneObject _RewardBg;
    Label _BattleExp, _RewardCount;
    CommonImage _RewardIcon;

    public void Init()
    {
        // A rank-up battle skips the filling even if the reply holds a reward.
        if (ApiCommonDto.userQuestStartInfo!.battle_type_id == (int)BattleType.BATTLE_RANKUP) _RewardBg.Hide();
        else if (ApiCommonDto.userBattleEndInfo is { reward_info: { } reward } ended)
        {
            (_BattleExp.Text, _RewardCount.Text) = ($"{ended.battle_exp:#,0}", $"×{reward.reward_count:#,0}");
            _RewardIcon.SetImage(reward.reward_type_id, reward.reward_id, FileConstants.FILE_OPTION_S, false);
        }
    }
}
