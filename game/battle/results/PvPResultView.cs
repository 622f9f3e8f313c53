namespace MirelQuorin;

/// <summary>What a fight against another troupe has brought.</summary>
public sealed class PvPResultView : SingletonComponentFast<PvPResultView>
{
    SceneObject _RewardBg, _LossBg;
    Label _BattleExp, _RewardCount, _LostExp;
    CommonImage _RewardIcon;

    public void Init()
    {
        var forRank = ApiCommonDto.userQuestStartInfo!.battle_type_id == (int)BattleType.BATTLE_RANKUP;
        _RewardBg.Shown = !forRank;
        _LossBg.Hide();
        if (ApiCommonDto.userBattleEndInfo is not { } ended) return;
        var gained = ended.battle_exp - ApiCommonDto._battleExpBefore;
        if (forRank)
        {
            // A new rank begins without points, and nobody has lost them.
            _LossBg.Shown = gained < 0 && ended.battle_exp > 0;
            _LostExp.Text = $"{gained:#,0}";
            return;
        }
        if (ended.reward_info is not { } reward) return;
        (_BattleExp.Text, _RewardCount.Text) = ($"+{gained:#,0}", $"×{reward.reward_count:#,0}");
        _RewardIcon.SetImage(reward.reward_type_id, reward.reward_id, FileConstants.FILE_OPTION_S, false);
    }
}
