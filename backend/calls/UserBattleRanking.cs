/*
 * Builds the ranking from all players in the master data plus the player, who isn't one of them
 * and is appended before sorting by rank_no. OrderBy keeps the order of equal rows, so on a tie
 * the player comes after the others.
 */
namespace MirelQuorin.Backend;

/// <summary>Returns the ranking of ミレルロワイヤル, the best first.</summary>
sealed class UserBattleRanking : Call
{
    public override string Name => ApiConstants.API_USER_BATTLE_RANKING;

    public override object Answer(Account player, Request request)
    {
        var royale = new Royale(Context, player);
        royale.CatchUp();
        var rivals = new RivalRecords(Context, royale);
        return new UserBattleDto.UserBattleRankingInfo
        {
            total_ranking_list = [.. Context.Master.Players.Select(rivals.Describe)
                .Append(rivals.Describe(player, RecordsOf(player))).OrderBy(row => row.rank_no)],
        };
    }
}
