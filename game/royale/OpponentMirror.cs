namespace MirelQuorin;

/// <summary>An opponent, shown as a figure in a dressing-room mirror.</summary>
public sealed class OpponentMirror : Component
{
    Label _RankNo, _BattleRank, _UserName, _TotalScore;
    Figure _Figure;
    SceneObject _Plate;
    MirrorLamps _Lamps;

    (string? User, string? Style) shown;

    /// <param name="opponent">The opponent; null for a dark mirror.</param>
    public void Init(UserBattleDto.BattleUserInfo? opponent)
    {
        Object.State = opponent == null ? "dark" : "";
        _Plate.Shown = opponent != null;
        if (opponent != null)
        {
            _RankNo.Text = opponent.rank_no == 0 ? "-位" : $"{opponent.rank_no:#,0}位";
            (_BattleRank.Text, _UserName.Text) = (opponent.battle_rank, opponent.user_name);
            _TotalScore.Text = $"{(opponent.party_info?.total_score).ToInt():#,0}";
        }
        // Only a new opponent makes an entrance.
        var wanted = (opponent?.user_id, opponent?.style_id);
        if (shown == wanted) return;
        shown = wanted;
        _Figure.Hide();
        if (opponent == null) return;
        _Lamps.Light();
        if (opponent.style_id is not (null or "" or "0") && opponent.chara_id is not (null or "" or "0"))
            _Figure.Load(opponent.style_id, opponent.chara_id, worn =>
            {
                _Figure.Shown = worn;
                // If the archive couldn't be loaded, the next update tries again.
                if (!worn) shown = default;
            });
    }
}
