namespace MirelQuorin.Backend;

/// <summary>
/// The ranking of an event, whose bosses bring points. It begins again after each season, and each place gets a reward. A season can have two
/// halves with rankings of their own.
/// </summary>
public sealed class EventRanking
{
    /// <summary>Points for a boss, and the number of fights that an invented player needs for one: three for the masks, and the boss itself.</summary>
    public const int BossPoints = 100, FightsOfBoss = 4;

    /// <summary>Number of days for which the other players have already played when the player first sees the ranking.</summary>
    const int HeadStart = 3;

    public enum Period { Whole, First, Second }

    readonly ServerContext context;
    readonly Account player;
    readonly RankingRecord state;

    EventRanking(ServerContext context, Account player, RankingRecord state) => (this.context, this.player, this.state) = (context, player, state);

    public EventRanking(ServerContext context, Account player, QuestEvent questEvent) : this(context, player, SeasonOf(questEvent, player, context))
    {
        // Once the player has points, the rewards must stay as they were promised.
        if (state.Points == 0) state.Halves = questEvent.HasHalves;
    }

    /// <summary>
    /// Returns the season of the current date: the one in which the player has the most points, or a new one. After a wrong clock is corrected, the
    /// earlier season is found again.
    /// </summary>
    static RankingRecord SeasonOf(QuestEvent questEvent, Account player, ServerContext context)
    {
        PayAll(context, player);
        var id = questEvent.quest_group_id;
        if (!player.Rankings.TryGetValue(id, out var left)) return player.Rankings[id] = new() { SeasonStart = context.Now.Date.AddDays(-HeadStart) };
        var known = player.OtherRankings.Where(season => season.Event == id).Prepend(left)
            .Where(season => season.SeasonStart <= context.Now && context.Now < new EventRanking(context, player, season).End).MaxBy(season => season.Points);
        if (known == left) return left;
        if (known != null) player.OtherRankings.Remove(known);
        left.Event = id;
        if (left.Points > 0) player.OtherRankings.Add(left);
        if (player.OtherRankings.Count > Account.RememberedPeriods) player.OtherRankings.RemoveAt(0);
        return player.Rankings[id] = known ?? new() { SeasonStart = context.Now.Date };
    }

    /// <summary>Pays the rewards of all seasons that are over, including those of events that were removed.</summary>
    public static void PayAll(ServerContext context, Account player)
    {
        var seasons = player.Rankings.Select(season => (season.Key, season.Value)).Concat(player.OtherRankings.Select(season => (season.Event, season)));
        foreach (var (eventId, state) in seasons)
            if (state.Points > 0) new EventRanking(context, player, state).Pay(context.Master.Events.Find(eventId));
    }

    /// <param name="questEvent">Null if the event was removed.</param>
    void Pay(QuestEvent? questEvent)
    {
        var name = questEvent == null ? "野次" : context.Master.QuestGroups[questEvent.quest_group_id].quest_group_name;
        if (context.Now >= Middle && state.FirstPoints > state.PaidFirstPoints)
        {
            if (state.Halves) state.FirstPlace = Pay(Period.First, state.FirstPlace, "野次の前半");
            state.PaidFirstPoints = state.FirstPoints;
        }
        if (context.Now < End || state.Points == state.PaidPoints) return;
        if (state.Halves) state.SecondPlace = Pay(Period.Second, state.SecondPlace, "野次の後半");
        state.Place = Pay(Period.Whole, state.Place, state.Halves ? "野次の総合" : name);
        state.PaidPoints = state.Points;
    }

    DateTime Middle => state.SeasonStart.AddDays(context.Master.Rules.season_days / 2);
    DateTime End => state.SeasonStart.AddDays(context.Master.Rules.season_days);

    public bool HasHalves => state.Halves;

    /// <param name="before">The best place that was already rewarded, or 0.</param>
    /// <param name="title">Must be short enough for the tag of a present.</param>
    int Pay(Period period, int before, string title) =>
        Points(period) == 0 ? before : new RankingRewards(context, player).Send(Place(period), before, band => Rewards(band, period), title);

    List<Reward> Rewards(RankingReward band, Period period) =>
        !state.Halves ? band.rewards : period switch { Period.First => band.first_half, Period.Second => band.second_half, _ => band.both_halves };

    public int Points(Period period) => ForPeriod(period, state.FirstPoints, state.Points);

    /// <summary>Returns the player's place, or 0 if the player has no points.</summary>
    public int Place(Period period) =>
        Points(period) == 0 ? 0 : 1 + context.Master.Players.Count(other => PointsOf(other, period) > Points(period));

    static int ForPeriod(Period period, int first, int whole) => period switch { Period.First => first, Period.Second => whole - first, _ => whole };

    public void AddWin()
    {
        state.Points += BossPoints;
        if (context.Now < Middle) state.FirstPoints += BossPoints;
    }

    int PointsOf(Player other, Period period) => ForPeriod(period, PointsOf(other, Middle), PointsOf(other, End));

    /// <summary>Invented players gain their points every day at their usual hour.</summary>
    int PointsOf(Player other, DateTime end)
    {
        var now = context.Now < end ? context.Now : end;
        var days = Math.Max(0, (int)Math.Ceiling((now - state.SeasonStart.AddHours(other.hour)).TotalDays));
        return days * other.fights / FightsOfBoss * BossPoints;
    }

    /// <summary>Returns the dates of a half as a text. If the current season has no halves, these are the dates of the next one.</summary>
    public string DatesOf(Period half)
    {
        var wait = state.Halves ? TimeSpan.Zero : End - state.SeasonStart;
        var (from, to) = half == Period.First ? (state.SeasonStart, Middle) : (Middle, End);
        return $"{from + wait:M月d日}から、{to + wait.Subtract(TimeSpan.FromDays(1)):M月d日} 23:59まで";
    }

    public UserQuestDto.UserBattleRankingInfo Describe(UserInfoEntity.UserInfo header, string playerId, Item sign)
    {
        var (whole, first, second) = (Standing(Period.Whole), Standing(Period.First), Standing(Period.Second));
        return new()
        {
            item_type_id = sign.item_type_id,
            item_id = sign.item_id,
            point_name = "野次ポイント",
            my_ranking_info = whole.Me,
            first_my_ranking_info = first.Me,
            second_my_ranking_info = second.Me,
            ranking_list = whole.All,
            first_ranking_list = first.All,
            second_ranking_list = second.All,
            ranking_reward_list = Bands(Period.Whole),
            first_ranking_reward_list = Bands(Period.First),
            second_ranking_reward_list = Bands(Period.Second),
        };

        // Everybody who has points, the best first.
        (UserQuestDto.RankingUserInfo Me, List<UserQuestDto.RankingUserInfo> All) Standing(Period period)
        {
            var me = new UserQuestDto.RankingUserInfo
            {
                user_id = playerId, user_name = header.user_name, chara_id = header.icon_chara_id, style_id = header.icon_style_id,
                rank_no = Place(period), point = Points(period),
            };
            var others = context.Master.Players.Select(other => new UserQuestDto.RankingUserInfo
            {
                user_id = other.player_id,
                user_name = other.user_name,
                chara_id = other.style_ids[0][..2],
                style_id = other.style_ids[0],
                point = PointsOf(other, period),
            });
            // Equal points share a place, and the player is listed first.
            List<UserQuestDto.RankingUserInfo> all = [.. others.Prepend(me).Where(one => one.point > 0).OrderByDescending(one => one.point)];
            for (var i = 0; i < all.Count; i++) all[i].rank_no = i > 0 && all[i].point == all[i - 1].point ? all[i - 1].rank_no : i + 1;
            return (me, all);
        }

        List<UserQuestDto.RankingRewardInfo> Bands(Period period) =>
        [
            .. context.Master.Places.Select(band => new UserQuestDto.RankingRewardInfo
            {
                rank_no = band.name, rank_no_start = band.First, rank_no_end = band.last,
                reward_list = Rewards(band, period).ConvertAll(reward => reward.Shown()),
            }),
        ];
    }
}
