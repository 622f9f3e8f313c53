namespace MirelQuorin;

/// <summary>What a fight against another troupe has brought.</summary>
public sealed class PvPResultView : SingletonComponentFast<PvPResultView>
{
    SceneObject _RewardBg;
    Label _BattleExp, _RewardCount;
    CommonImage _RewardIcon;

    public void Init()
    {
        var forRank = ApiCommonDto.userQuestStartInfo!.battle_type_id == (int)BattleType.BATTLE_RANKUP;
        _RewardBg.Shown = !forRank;
        if (forRank || ApiCommonDto.userBattleEndInfo is not { reward_info: { } reward } ended) return;
        (_BattleExp.Text, _RewardCount.Text) = ($"+{ended.battle_exp - ApiCommonDto._battleExpBefore:#,0}", $"×{reward.reward_count:#,0}");
        _RewardIcon.SetImage(reward.reward_type_id, reward.reward_id, FileConstants.FILE_OPTION_S, false);
    }
}
