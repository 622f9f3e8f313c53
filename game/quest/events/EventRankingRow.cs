/*
 * Fills one ranking line, either for a listed fighter with a medal or for the player's own result
 * without one. Both Init overloads end in Tell, which writes the shared texts and sets the icon.
 */
namespace MirelQuorin;

/// <summary>A fighter's line: place, name, rank and points.</summary>
public sealed class EventRankingRow : Component
{
    Label _RankNo, _Name, _Tag, _Exp;
    Image _RankIcon;
    CommonImage _Icon;

    public void Init(UserBattleDto.BattleUserInfo player)
    {
        RankMedal.Show(_RankIcon, _RankNo, player.rank_no, player.rank_no, $"{player.rank_no:#,0}", "pvp_");
        Tell(player.user_name, player.battle_rank, player.battle_exp, player.style_id, player.chara_id);
    }

    /// <summary>The player's own.</summary>
    public void Init(UserBattleDto.UserBattleInfo own)
    {
        _RankIcon.Hide();
        // Place 0 means no place and becomes a dash, while 1234 becomes "1,234位".
        _RankNo.Text = own.rank_no == 0 ? "-位" : $"{own.rank_no:#,0}位";
        // The player's points arrive as text; text that isn't a whole number counts as 0.
        Tell(own.user_info.user_name, own.battle_rank, int.TryParse(own.battle_exp, out var points) ? points : 0, own.user_info.icon_style_id, own.user_info.icon_chara_id);
    }

    void Tell(string name, string rank, int points, string style, string chara)
    {
        (_Name.Text, _Tag.Text, _Exp.Text) = (name, $"ROYALE <size='40'>{rank}</size>", $"{points:#,0}");
        // Both ids are needed to pick a picture, so SetImage is skipped if either is null, empty
        // or "0".
        if (style is not (null or "" or "0") && chara is not (null or "" or "0"))
            _Icon.SetImage((int)FileType.Unit, style, chara, FileConstants.FILE_OPTION_SS, true);
    }
}
