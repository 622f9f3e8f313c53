namespace MirelQuorin.Backend;

/// <summary>The ranking of an event: its bosses bring points. It begins anew after each season, and the places pay.</summary>
public sealed class EventRanking
{
    /// <summary>What a boss brings, and how many fights an invented player has for one: three for the masks, and its own.</summary>
    public const int BossPoints = 100, FightsOfBoss = 4;

    /// <summary>Days that the others have played before the player comes to it.</summary>
    const int HeadStart = 3;

    readonly World world;
    readonly RankingRecord state;

    public EventRanking(World world, Account player, QuestGroup group)
    {
        this.world = world;
        if (!player.Rankings.TryGetValue(group.quest_group_id, out var known))
            known = player.Rankings[group.quest_group_id] = new() { SeasonStart = world.Now.Date.AddDays(-HeadStart) };
        state = known;
        // A clock that was set back: nothing stands still until it has caught up.
        if (state.SeasonStart > world.Now) state.SeasonStart = world.Now.Date;
        if (world.Now < End) return;
        if (Points > 0)
            foreach (var reward in world.Master.Places.First(band => Place <= band.last).rewards)
                player.Send(reward.Draw(world.Dice), $"{group.quest_group_name}　{Place}位", world.Now);
        (state.Points, state.SeasonStart) = (0, world.Now.Date);
    }

    DateTime End => state.SeasonStart.AddDays(world.Master.Rules.season_days);

    public int Points => state.Points;

    /// <summary>0 before the first point.</summary>
    public int Place => Points == 0 ? 0 : 1 + world.Master.Players.Count(other => PointsOf(other) > Points);

    public void Win() => state.Points += BossPoints;

    /// <summary>Invented players go on at the hour at which they always play, until the season ends.</summary>
    public int PointsOf(Player other)
    {
        var now = world.Now < End ? world.Now : End;
        var days = Math.Max(0, (int)Math.Ceiling((now - state.SeasonStart.AddHours(other.hour)).TotalDays));
        return days * other.fights / FightsOfBoss * BossPoints;
    }

    /// <summary>Everybody who has points, the best first.</summary>
    public UserQuestDto.UserBattleRankingInfo Describe(UserInfoEntity.UserInfo header, string playerId, Item sign)
    {
        var me = new UserQuestDto.RankingUserInfo
        {
            user_id = playerId, user_name = header.user_name, chara_id = header.icon_chara_id, style_id = header.icon_style_id, rank_no = Place, point = Points,
        };
        var others = world.Master.Players.Select(other => new UserQuestDto.RankingUserInfo
        {
            user_id = other.player_id,
            user_name = other.user_name,
            chara_id = other.style_ids[0][..2],
            style_id = other.style_ids[0],
            point = PointsOf(other),
        });
        // The player stands before others with as many points.
        List<UserQuestDto.RankingUserInfo> all = [.. others.Prepend(me).Where(one => one.point > 0).OrderByDescending(one => one.point)];
        for (var i = 0; i < all.Count; i++) all[i].rank_no = i + 1;
        List<UserQuestDto.RankingRewardInfo> bands =
        [
            .. world.Master.Places.Select(band => new UserQuestDto.RankingRewardInfo
            {
                rank_no = band.name, rank_no_start = band.First, rank_no_end = band.last, reward_list = band.rewards.ConvertAll(reward => reward.Shown()),
            }),
        ];
        return new()
        {
            item_type_id = sign.item_type_id,
            item_id = sign.item_id,
            point_name = "野次ポイント",
            my_ranking_info = me,
            first_my_ranking_info = me,
            second_my_ranking_info = me,
            ranking_list = all,
            first_ranking_list = [],
            second_ranking_list = [],
            ranking_reward_list = bands,
            first_ranking_reward_list = [],
            second_ranking_reward_list = [],
        };
    }
}
