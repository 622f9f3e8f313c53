/*
 * Fills a row with a rank and the first of its rewards, hides the icon if there are none, and
 * marks the player's current rank.
 */
namespace MirelQuorin;

/// <summary>The reward for reaching a rank.</summary>
public sealed class RankRewardRow : Component
{
    Label _RankNumText;
    RewardIcon _Reward;

    public void Init(UserBattleDto.BattleRankRewardInfo rank)
    {
        _RankNumText.Text = rank.battle_rank;
        Object.State = rank.battle_rank == ApiCommonDto.userBattle?.battle_rank ? "now" : "";
        _Reward.Shown = rank.reward_list is { Count: > 0 };
        if (_Reward.Shown) _Reward.Init(rank.reward_list[0]);
    }
}
