namespace MirelQuorin;

/// <summary>A rank, with the number of players in it.</summary>
public sealed class RoyalRankItem : Component
{
    Label _RankNumText, _CurrentCountText, _LimitCountText;
    SceneObject _NowRankImage;

    public bool IsCurrent { get; private set; }

    /// <param name="forceGrayoutItem">Ignored: the row doesn't show whether its reward was received.</param>
    public void Init(UserBattleDto.BattleRankInfo battle_rank, bool forceGrayoutItem)
    {
        IsCurrent = ApiCommonDto.userBattle is { } royale && royale.battle_rank.ToInt() == battle_rank.battle_rank;
        _RankNumText.Text = $"{battle_rank.battle_rank}";
        _NowRankImage.Shown = IsCurrent;
        Object.State = IsCurrent ? "now" : "";
        (_CurrentCountText.Text, _LimitCountText.Text) = (battle_rank.rank_count.WithCommas(), $"/{battle_rank.rank_no.WithCommas()}");
    }
}
