/*
 * Lists the draws kept in the player's account, in their stored order, with the title, time and
 * results of each.
 */
using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>Returns the latest draws and their results.</summary>
sealed class UserGachaLog : Call
{
    public override string Name => ApiConstants.API_USER_GACHA_LOG;

    public override object Answer(Account player, Request request)
    {
        var records = RecordsOf(player);
        return new UserGachaDto.UserGachaLog
        {
            gacha_log_list =
            [
                .. from draw in player.Draws
                select new UserGachaDto.GachaLogInfo
                {
                    // A draw can outlast its group in the tables. If the group isn't found, a
                    // general title stands in, so the rest of the log still opens.
                    gacha_name = Context.Master.GachaGroups.Find(draw.Group)?.gacha_title ?? "召喚",
                    regist_date = draw.Since.ToString("yyyy年M月d日 H:mm", CultureInfo.InvariantCulture),
                    gacha_loto_list = records.Describe(draw),
                },
            ],
        };
    }
}
