namespace MirelQuorin;

/// <summary>One of the ranks, and how many troupes fight there.</summary>
public sealed class RoyalRankItem : Component
{
    Label _RankNumText, _CurrentCountText, _LimitCountText;
    SceneObject _NowRankImage;

    public bool IsCurrent { get; private set; }

    /// <param name="forceGrayoutItem">Its reward was received a moment ago: the row has nothing left to offer.</param>
    public void Init(UserBattleDto.BattleRankInfo battle_rank, bool forceGrayoutItem)
    {
        IsCurrent = ApiCommonDto.userBattle is { } royale && royale.battle_rank.Number() == battle_rank.battle_rank;
        _RankNumText.Text = $"{battle_rank.battle_rank}";
        _NowRankImage.Shown = IsCurrent;
        Object.State = IsCurrent ? "now" : "";
        (_CurrentCountText.Text, _LimitCountText.Text) = (battle_rank.rank_count.Parted(), $"/{battle_rank.rank_no.Parted()}");
    }
}
