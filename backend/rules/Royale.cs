namespace MirelQuorin.Backend;

/// <summary>The ranked fights: challenges that come at fixed hours, opponents of the player's strength, and seasons.</summary>
public sealed class Royale(World world, Account player)
{
    const int Offered = 4;
    static readonly int[] Hours = [0, 12, 18];

    readonly Master master = world.Master;

    public RoyaleRecord State { get; } = player.Royale;

    public BattleRank Rank => master.BattleRanks[State.Rank];

    /// <summary>Points from here to the next rank.</summary>
    public int Need => Rank.battle_need_max_exp - State.Exp;

    public DateTime SeasonEnd => State.SeasonStart.AddDays(master.Rules.season_days);

    public int RefreshesLeft => master.Rules.update_max_count - player.Today["refresh"];

    /// <summary>Brings everything up to now. Gives the place in the season that has ended since the last look, if one has.</summary>
    public int? CatchUp()
    {
        var (now, most) = (world.Now, master.Rules.battle_max_count);
        if (State.SeasonStart == default) (State.SeasonStart, State.Challenges, State.Counted) = (now.Date, most, now);
        // After so many days there are as many as there can be anyway.
        var days = Enumerable.Range(0, Math.Clamp((now.Date - State.Counted.Date).Days, 0, most) + 1);
        var refills = days.SelectMany(day => Hours.Select(hour => State.Counted.Date.AddDays(day).AddHours(hour)))
            .Count(time => time > State.Counted && time <= now);
        State.Challenges = Math.Max(State.Challenges, Math.Min(most, State.Challenges + refills * master.Rules.battle_recovery_count));
        if (now > State.Counted) State.Counted = now;
        if (State.Opponents.Count == 0) FindOpponents();
        return now < SeasonEnd ? null : EndSeason(now);
    }

    public void FindOpponents()
    {
        var power = player.Styles.Select(style => master.Rules.style_need_exp.At(style.Exp).Level).DefaultIfEmpty(1).Max();
        // The nearest in strength, but not always the same ones.
        State.Opponents =
        [
            .. master.Players.OrderBy(other => Math.Abs(other.style_lv - power)).Take(Offered * 2)
                .OrderBy(_ => world.Dice.Next()).Take(Offered).OrderBy(other => other.style_lv).Select(other => other.player_id),
        ];
    }

    /// <summary>The player's place among all, by rank and points.</summary>
    public int Place => 1 + master.Players.Count(other => Standing(other).CompareTo((State.Rank, State.Exp)) > 0);

    /// <summary>Where an invented player stands: the higher the level, the higher the rank.</summary>
    public (int Rank, int Exp) Standing(Player other)
    {
        var rank = Math.Clamp(1 + other.player_lv * (master.BattleRanks.Count - 1) / 80, 1, master.BattleRanks.Count);
        return (rank, other.player_lv * 37 % Math.Max(1, master.BattleRanks[rank].battle_need_max_exp));
    }

    /// <summary>Pays for the player's place. The next season begins a rank lower, and the fight to return is offered at once.</summary>
    int EndSeason(DateTime now)
    {
        var place = Place;
        foreach (var reward in Rewards(place)) player.Send(reward, $"ミレルロワイヤル　{place}位", now);
        if (State.Rank > 1) (State.Rank, State.Moved) = (State.Rank - 1, -1);
        State.Exp = 0;
        // Seasons follow one another without a gap, also those that the player has missed.
        var seasons = (int)((now - State.SeasonStart).TotalDays / master.Rules.season_days);
        State.SeasonStart = State.SeasonStart.AddDays(seasons * master.Rules.season_days);
        return place;
    }

    public List<RewardEntity.RewardInfo> Rewards(int place) =>
        master.Places.First(range => place >= range.First && place <= range.last).rewards.ConvertAll(reward => reward.Shown());
}
