namespace MirelQuorin.Backend;

/// <summary>The ranked fights: challenges that come at fixed hours, opponents of the player's rank, and seasons.</summary>
public sealed class Royale(ServerContext context, Account player)
{
    const int OpponentCount = 4, SeasonsRemembered = 3;

    readonly Master master = context.Master;

    public RoyaleRecord State { get; } = player.Royale;

    public BattleRank Rank => master.BattleRanks[State.Rank];

    /// <summary>Points that are still missing for the next rank.</summary>
    public int PointsToNextRank => Math.Max(0, Rank.battle_need_max_exp - State.Exp);

    public DateTime SeasonEnd => State.SeasonStart.AddDays(master.Rules.season_days);

    public int RefreshesLeft => master.Rules.update_max_count - player.Today["refresh"];

    /// <summary>Updates challenges, season and opponents to the current time.</summary>
    public void CatchUp()
    {
        var (now, most) = (context.Now, master.Rules.battle_max_count);
        if (State.SeasonStart == default) (State.SeasonStart, State.Challenges, State.Seen) = (now.Date, most, now);
        var since = State.UpdateSeen(now);
        // More days can't give more challenges than the maximum.
        var days = Enumerable.Range(0, Math.Clamp((now.Date - since.Date).Days, 0, most) + 1);
        var times = days.SelectMany(day => ChallengeHours.All.Select(hour => since.Date.AddDays(day).AddHours(hour)));
        var refills = times.Count(time => time > since && time <= now);
        State.Challenges = Math.Max(State.Challenges, Math.Min(most, State.Challenges + refills * master.Rules.battle_recovery_count));
        if (since < now) State.Seen = now;
        if (now < State.SeasonStart || now >= SeasonEnd) ChangeSeason();
        if (State.Opponents.Count == 0 || State.Opponents.Exists(id => master.Players.Find(id)?.battle_rank != State.Rank)) FindOpponents();
    }

    /// <summary>
    /// Ends a season that is over, if the player has fought in it, and pays the reward. Otherwise it ends when the player opens the ranked fights
    /// again, so that staying away doesn't cost rank after rank.
    /// </summary>
    public void EndFinishedSeason()
    {
        var hasFought = State.Exp > 0 || State.Rank > 1 && !State.MayReturn;
        if (State.SeasonStart != default && hasFought && context.Now >= SeasonEnd) ChangeSeason();
    }

    /// <summary>Chooses new opponents of the player's rank, preferably others than before. The weakest comes first.</summary>
    public void FindOpponents() => State.Opponents =
    [
        .. master.Players.Where(other => other.battle_rank == State.Rank && !other.guard)
            .OrderBy(other => State.Opponents.Contains(other.player_id)).ThenBy(_ => context.Random.Next())
            .Take(OpponentCount).OrderBy(Power).Select(other => other.player_id),
    ];

    int Power(Player other) => int.Parse(context.Records.Party(other).Party.total_score);

    /// <summary>The troupe that must be beaten for the next rank; null in the last rank.</summary>
    public Player? Guard => master.Players.FirstOrDefault(other => other.guard && other.battle_rank == State.Rank);

    /// <summary>The player's place among all, by rank and points.</summary>
    public int Place => PlaceOf((State.Rank, State.Exp));

    /// <summary>Players with the same rank and points share a place.</summary>
    public int PlaceOf((int Rank, int Exp) standing) =>
        1 + master.Players.Select(Standing).Append((State.Rank, State.Exp)).Count(other => other.CompareTo(standing) > 0);

    /// <summary>
    /// Returns the rank and the points of an invented player, who wins half of the fights, and stops before the one that would bring the next rank.
    /// </summary>
    public (int Rank, int Exp) Standing(Player other)
    {
        var (rules, most, points) = (master.Rules, master.BattleRanks[other.battle_rank].battle_need_max_exp, 0);
        var days = Math.Min((int)(context.Now - State.SeasonStart).TotalDays + 1, rules.season_days);
        for (var fight = 0; fight < days * other.fights / 3; fight++)
        {
            // Two wins, two defeats, and so on. The players begin at different points of this series, so that their points differ.
            var won = (int.Parse(other.player_id) + fight) % 4 < 2;
            var sum = points + (won ? rules.battle_win_exp : rules.battle_lose_exp);
            if (most > 0 && sum >= most) break;
            points = sum;
        }
        return (other.battle_rank, points);
    }

    /// <summary>Whether the player can fight for the next rank: with all points, or after losing a rank at the end of a season.</summary>
    public bool RankupIsDue => Guard != null && (PointsToNextRank <= 0 || State.MayReturn);

    /// <summary>Ends a fight and gives its reward.</summary>
    public UserBattleDto.UserBattleEndInfo End(BattleType type, bool won)
    {
        var rules = master.Rules;
        player.CountAction("pvp");
        State.IsIdle = false;
        FindOpponents();
        if (type == BattleType.BATTLE_RANKUP)
        {
            // The next rank may have been removed from the table during the fight.
            if (won && master.BattleRanks.Find(Text(State.Rank + 1)) != null) RaiseRank();
            // The player keeps most of the points, but must win again before the next try.
            else if (!State.MayReturn) State.Exp = Math.Min(State.Exp, Rank.battle_need_max_exp - rules.battle_win_exp);
            State.MayReturn = false;
            return new() { battle_exp = State.Exp, rankup_flag = "0" };
        }
        State.Exp += won ? rules.battle_win_exp : rules.battle_lose_exp;
        if (Guard != null) State.Exp = Math.Min(State.Exp, Rank.battle_need_max_exp);
        var gold = won ? rules.battle_win_gold : rules.battle_lose_gold;
        player.Add(CommonConstants.ITEM_GOLD_ID, gold);
        return new()
        {
            battle_exp = State.Exp,
            rankup_flag = Flag(won && RankupIsDue),
            reward_info = new() { reward_type_id = (int)RewardType.ITEM, reward_id = CommonConstants.ITEM_GOLD_ID, reward_count = gold },
        };
    }

    void RaiseRank()
    {
        (State.Rank, State.Exp, State.Moved) = (State.Rank + 1, 0, 1);
        player.Give(Rank.reward.Draw(context.Random), $"ミレルロワイヤル　ランク{State.Rank}", context.Now);
        player.RecordHighest("royale", State.Rank);
        FindOpponents();
    }

    /// <summary>
    /// Changes to the season of the current date. If the last one is over, its place is rewarded, and the next one begins a rank lower, but the
    /// player can fight for the lost rank at once. After a wrong clock is corrected, the player's earlier state is restored.
    /// </summary>
    void ChangeSeason()
    {
        var rank = State.Rank;
        // The player hasn't fought in this season, and only a wrong clock had led here: continue with the season before.
        if (State.IsIdle && State.Seasons.LastOrDefault() is { } before && before.End.AddDays(-master.Rules.season_days) is var start
            && (context.Now < State.SeasonStart || State.SeasonStart < start && start <= context.Now))
        {
            State.SeasonStart = start;
            RestoreResult(before);
        }
        if (context.Now < State.SeasonStart || context.Now >= SeasonEnd) LeaveSeason(context.Now >= SeasonEnd);
        if (State.Rank != rank) State.Moved = State.Rank < rank ? -1 : 0;
        if (State.Ended?.End == SeasonEnd) State.Ended = null;
    }

    void LeaveSeason(bool isOver)
    {
        var left = FindResult() ?? new() { End = SeasonEnd };
        (left.Rank, left.Exp, left.MayReturn) = (State.Rank, State.Exp, State.MayReturn);
        if (isOver)
        {
            var paid = left.Place;
            left.Place = new RankingRewards(context, player).Send(Place, paid, band => band.rewards, "ミレルロワイヤル");
            if (left.Place != paid) State.Ended = left;
            if (State.Rank > 1) (State.Rank, State.MayReturn) = (State.Rank - 1, true);
            State.Exp = 0;
        }
        State.SeasonStart = SeasonAt(context.Now);
        var known = FindResult();
        // Moved to the end, because they will be needed next: seasons are removed from the beginning.
        foreach (var season in new[] { known, left }.OfType<SeasonResult>())
        {
            State.Seasons.Remove(season);
            State.Seasons.Add(season);
        }
        if (State.Seasons.Count > SeasonsRemembered) State.Seasons.RemoveAt(0);
        if (known != null && known.Standing.CompareTo((State.Rank, State.Exp)) >= 0) RestoreResult(known);
        State.IsIdle = true;
    }

    void RestoreResult(SeasonResult season) => (State.Rank, State.Exp, State.MayReturn, State.IsIdle)
        = (Math.Clamp(season.Rank, 1, master.BattleRanks.Count), season.Exp, season.MayReturn, false);

    /// <summary>Returns the player's saved result in the current season, or null.</summary>
    SeasonResult? FindResult() => State.Seasons.Find(season => season.End == SeasonEnd);

    /// <summary>Returns the start of the season at a time. Seasons follow one another without a gap, even if the player has missed some.</summary>
    DateTime SeasonAt(DateTime time)
    {
        var seasons = Math.Floor((time - State.SeasonStart).TotalDays / master.Rules.season_days);
        return State.SeasonStart.AddDays(seasons * master.Rules.season_days);
    }

    public List<Reward> Rewards(int place) => new RankingRewards(context, player).RewardFor(place).rewards;
}
