namespace MirelQuorin.Backend;

/// <summary>
/// The ranking of an event: its bosses bring points. It begins anew after each season, and the places pay. It can have two halves, each
/// with places of its own.
/// </summary>
public sealed class EventRanking
{
    /// <summary>What a boss brings, and how many fights an invented player has for one: three for the masks, and its own.</summary>
    public const int BossPoints = 100, FightsOfBoss = 4;

    /// <summary>Days that the others have played before the player comes to it.</summary>
    const int HeadStart = 3;

    public enum Period { Whole, First, Second }

    readonly World world;
    readonly Account player;
    readonly RankingRecord state;

    EventRanking(World world, Account player, RankingRecord state) => (this.world, this.player, this.state) = (world, player, state);

    public EventRanking(World world, Account player, QuestEvent happening) : this(world, player, StateOf(happening, player, world.Now)) =>
        CatchUp(happening);

    static RankingRecord StateOf(QuestEvent happening, Account player, DateTime now) =>
        player.Rankings.TryGetValue(happening.quest_group_id, out var known) ? known
            : player.Rankings[happening.quest_group_id] = new() { SeasonStart = now.Date.AddDays(-HeadStart) };

    /// <summary>Whoever has points is paid once their season is over, wherever they are then. Events that were taken down pay, too.</summary>
    public static void PayAll(World world, Account player)
    {
        foreach (var (happening, state) in player.Rankings)
            if (state.Points > 0) new EventRanking(world, player, state).CatchUp(world.Master.Events.Find(happening));
    }

    /// <param name="happening">Null: it was taken down.</param>
    void CatchUp(QuestEvent? happening)
    {
        var hasHalves = happening?.HasHalves == true;
        var name = happening == null ? "野次" : world.Master.QuestGroups[happening.quest_group_id].quest_group_name;
        // A clock that was set back: nothing stands still until it has caught up.
        if (state.SeasonStart > world.Now) state.SeasonStart = world.Now.Date;
        // Whoever has points is paid for them as it was promised.
        if (state.Points == 0) state.Halves = hasHalves;
        if (state.Halves && !state.FirstPaid && world.Now >= Middle)
        {
            Pay(Period.First, "野次の前半");
            state.FirstPaid = true;
        }
        if (world.Now < End) return;
        if (state.Halves) Pay(Period.Second, "野次の後半");
        Pay(Period.Whole, state.Halves ? "野次の総合" : name);
        (state.Points, state.FirstPoints, state.FirstPaid, state.SeasonStart, state.Halves) = (0, 0, false, world.Now.Date, hasHalves);
    }

    DateTime Middle => state.SeasonStart.AddDays(world.Master.Rules.season_days / 2);
    DateTime End => state.SeasonStart.AddDays(world.Master.Rules.season_days);

    public bool HasHalves => state.Halves;

    /// <param name="title">Short enough for the tag of a present.</param>
    void Pay(Period period, string title)
    {
        if (Points(period) == 0) return;
        var place = Place(period);
        foreach (var reward in Rewards(world.Master.Places.First(band => place <= band.last), period))
            player.Send(reward.Draw(world.Dice), $"{title}　{place}位", world.Now);
    }

    List<Reward> Rewards(PlaceReward band, Period period) =>
        !state.Halves ? band.rewards : period switch { Period.First => band.first_half, Period.Second => band.second_half, _ => band.both_halves };

    public int Points(Period period) => Of(period, state.FirstPoints, state.Points);

    /// <summary>0 before the first point.</summary>
    public int Place(Period period) =>
        Points(period) == 0 ? 0 : 1 + world.Master.Players.Count(other => PointsOf(other, period) > Points(period));

    static int Of(Period period, int first, int whole) => period switch { Period.First => first, Period.Second => whole - first, _ => whole };

    public void Win()
    {
        state.Points += BossPoints;
        if (world.Now < Middle) state.FirstPoints += BossPoints;
    }

    int PointsOf(Player other, Period period) => Of(period, PointsOf(other, Middle), PointsOf(other, End));

    /// <summary>Invented players go on at the hour at which they always play.</summary>
    int PointsOf(Player other, DateTime end)
    {
        var now = world.Now < end ? world.Now : end;
        var days = Math.Max(0, (int)Math.Ceiling((now - state.SeasonStart.AddHours(other.hour)).TotalDays));
        return days * other.fights / FightsOfBoss * BossPoints;
    }

    /// <summary>When a half takes place, in words. A season that goes on without halves is followed by one that has them.</summary>
    public string Time(Period half)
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
            var others = world.Master.Players.Select(other => new UserQuestDto.RankingUserInfo
            {
                user_id = other.player_id,
                user_name = other.user_name,
                chara_id = other.style_ids[0][..2],
                style_id = other.style_ids[0],
                point = PointsOf(other, period),
            });
            // The player stands before others with as many points.
            List<UserQuestDto.RankingUserInfo> all = [.. others.Prepend(me).Where(one => one.point > 0).OrderByDescending(one => one.point)];
            for (var i = 0; i < all.Count; i++) all[i].rank_no = i + 1;
            return (me, all);
        }

        List<UserQuestDto.RankingRewardInfo> Bands(Period period) =>
        [
            .. world.Master.Places.Select(band => new UserQuestDto.RankingRewardInfo
            {
                rank_no = band.name, rank_no_start = band.First, rank_no_end = band.last,
                reward_list = Rewards(band, period).ConvertAll(reward => reward.Shown()),
            }),
        ];
    }
}
