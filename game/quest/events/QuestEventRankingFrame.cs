/*
 * Fills one line of an event's ranking from a single entry: medal or place through RankMedal, then
 * name, points with thousands separators, and the icon of the entry's Style.
 */
namespace MirelQuorin;

/// <summary>A player's line in the ranking of an event.</summary>
public sealed class QuestEventRankingFrame : Component
{
    Label _PlayerRankNo, _PlayerName, _PlayerPoint;
    Image _RankIcon;
    CommonImage _PlayerIcon;

    public void Init(UserQuestDto.RankingUserInfo row)
    {
        RankMedal.Show(_RankIcon, _PlayerRankNo, row.rank_no, row.rank_no, $"{row.rank_no:#,0}");
        (_PlayerName.Text, _PlayerPoint.Text) = (row.user_name, $"{row.point:#,0}");
        _PlayerIcon.SetImage((int)FileType.Unit, row.style_id, row.chara_id, FileConstants.FILE_OPTION_SS, true);
    }
}
