/*
 * Gathers everything the ranked fight scene shows into one answer: the player's standing, the
 * offered rivals with their parties, the reward tables and, where there is one, the result of an
 * ended season. An open fight is settled first, and then CatchUp brings the royale up to date, so
 * all figures come from the state after both. The Royale object holds that state, and RivalRecords
 * and Describe read from the same object. Opening the scene also changes the account, because the
 * pending news of a rank change or an ended season is taken out of the state here.
 */
using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>Opens the scene of the ranked fights.</summary>
sealed class UserBattle : Call
{
    const string WithPoints = "2";

    public override string Name => ApiConstants.API_USER_BATTLE;

    public override object Answer(Account player, Request request)
    {
        var rules = Context.Master.Rules;
        // This comes before the Royale is made and read, so an unfinished fight can't stay open
        // behind the scene's figures.
        new AbandonedFight(Context, player).End();
        var royale = new Royale(Context, player);
        var rivals = new RivalRecords(Context, royale);
        royale.CatchUp();
        // Both values are news for one popup. They are copied and then cleared in the state, so
        // the next opening doesn't repeat them. Code below must use these local copies, since
        // State.Moved is already 0 and State.Ended already null by then.
        var (moved, ended) = (royale.State.Moved, royale.State.Ended);
        (royale.State.Moved, royale.State.Ended) = (0, null);

        // An id that is no longer in the master data gives null, which OfType drops, so the list
        // can be shorter than State.Opponents.
        var opponents = royale.State.Opponents.Select(id => Context.Master.Players.Find(id)).OfType<Player>().ToList();
        // Season ends are treated as exclusive, so the last day shown is one day earlier. With
        // season_days at 7 and an end on 8 June, the total reward popup reads 1 June to 7 June.
        // The year is put in front only if the season ended in another year than the current one.
        return new UserBattleDto.UserBattleInfo
        {
            user_id = player.UserId,
            battle_version = WithPoints,
            battle_open_flag = "1",
            battle_count = royale.State.Challenges,
            battle_max_count = rules.battle_max_count,
            battle_time = Context.Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture),
            battle_recovery_count = rules.battle_recovery_count,
            battle_rank = Text(royale.State.Rank),
            battle_exp = Text(royale.State.Exp),
            battle_need_rank = "0",
            battle_need_exp = Text(royale.PointsToNextRank),
            battle_need_max_exp = Text(royale.Rank.battle_need_max_exp),
            battle_limit = $"{royale.SeasonEnd.AddDays(-1):M月d日} 23:59まで",
            rank_no = royale.Place,
            item_count = player.Count(CommonConstants.ITEM_GOLD_ID),
            update_count = royale.RefreshesLeft,
            update_max_count = rules.update_max_count,
            rankup_flag = Text(moved),
            battle_user_list = opponents.ConvertAll(rivals.Describe),
            battle_style_list = [.. opponents.SelectMany(other => Context.Records.Party(other).Styles)],
            party_list = RecordsOf(player).Parties(),
            battle_rank_list = [.. Context.Master.BattleRanks.Select(row => Describe(row, royale, moved))],
            battle_rank_reward_list =
            [
                .. Context.Master.BattleRanks.Select(row => new UserBattleDto.BattleRankRewardInfo
                {
                    battle_rank = row.battle_rank, open_date = "", reward_list = [row.reward.Shown()],
                }),
            ],
            ranking_reward_list =
            [
                .. Context.Master.Places.Select(range => new UserBattleDto.RankingRewardInfo
                {
                    rank_no = range.name,
                    rank_no_start = range.First,
                    rank_no_end = range.last,
                    reward_list = range.rewards.ConvertAll(reward => reward.Shown()),
                }),
            ],
            battle_total_reward_info = ended == null ? null! : new()
            {
                battle_rank = Text(ended.Rank),
                rank_no = ended.Place,
                open_date = (ended.End.Year == Context.Now.Year ? "" : $"{ended.End.AddDays(-rules.season_days).Year}年")
                    + $"{ended.End.AddDays(-rules.season_days):M月d日}～{ended.End.AddDays(-1):M月d日}",
                reward_list = royale.Rewards(ended.Place).ConvertAll(reward => reward.Shown()),
            },
        };
    }

    /// <summary>
    /// Builds one row of the rank table. For a player who has just risen to rank 3 (moved is 1),
    /// ranks 1 and 2 are marked and 3 is not, so the popup picks rank 3. With any other value of
    /// moved, rank 3 is marked too.
    /// </summary>
    UserBattleDto.BattleRankInfo Describe(BattleRank row, Royale royale, int moved)
    {
        var rank = int.Parse(row.battle_rank);
        var reward = row.reward.Shown();
        // The player isn't among Master.Players and is added by hand, here and in the total below.
        // With 99 others, of whom 10 hold the player's rank, the row shows 11 of 100.
        var here = Context.Master.Players.Count(other => other.battle_rank == rank) + (royale.State.Rank == rank ? 1 : 0);
        return new()
        {
            battle_rank = rank,
            style_lv = Text(row.style_lv),
            rank_no = Text(Context.Master.Players.Count + 1),
            rank_count = Text(here),
            // After a new rank, a popup shows the reward of the first rank that isn't marked here.
            reward_flag = Flag(rank < royale.State.Rank || rank == royale.State.Rank && moved != 1),
            reward_type_id = reward.reward_type_id,
            reward_id = reward.reward_id,
            reward_count = Text(reward.reward_count),
        };
    }
}
