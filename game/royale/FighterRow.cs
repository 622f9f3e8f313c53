/*
 * Fills one line of a ranking, either for any listed player or for the player's own record. Both
 * versions of Init set the place themselves and leave name, rank, points and icon to Fill. Without
 * a user_info in the player's own record, the row hides and nothing else is changed.
 */
namespace MirelQuorin;

/// <summary>A player in the ranking: place, name, rank and points.</summary>
public sealed class FighterRow : Component
{
    Label _RankNo, _Name, _Tag, _Exp;
    Image _RankIcon;
    CommonImage _Icon;

    public void Init(UserBattleDto.BattleUserInfo player)
    {
        // The place is passed as both ends of a range, since RankMedal.Show also serves reward
        // rows that cover several places.
        RankMedal.Show(_RankIcon, _RankNo, player.rank_no, player.rank_no, $"{player.rank_no:#,0}", "pvp_");
        Fill(player.user_name, MessageConstants.PVP_ROYALE_FORMAT40, player.battle_rank, player.battle_exp, player.style_id, player.chara_id);
    }

    /// <summary>Shows the player's own place, without a medal.</summary>
    /// <param name="rankFormat">The format string for the rank.</param>
    public void Init(UserBattleDto.UserBattleInfo? own, string rankFormat)
    {
        Shown = own?.user_info != null;
        if (!Shown) return;
        _RankIcon.Hide();
        _RankNo.Text = own!.rank_no == 0 ? "-位" : $"{own.rank_no:#,0}位";
        Fill(own.user_info.user_name, rankFormat, own.battle_rank, own.battle_exp.ToInt(), own.user_info.icon_style_id, own.user_info.icon_chara_id);
    }

    void Fill(string name, string rankFormat, string rank, int points, string? style, string? chara)
    {
        (_Name.Text, _Tag.Text, _Exp.Text) = (name, string.Format(rankFormat, rank), $"{points:#,0}");
        // Null, empty or "0" in either id means that there is no picture to request.
        if (style is not (null or "" or "0") && chara is not (null or "" or "0"))
            _Icon.SetImage((int)FileType.Unit, style, chara, FileConstants.FILE_OPTION_SS, true);
    }
}
