using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>
/// What players get as time passes is given once: turning the clock back and forth brings no more, and correcting a wrong clock loses nothing.
/// </summary>
public sealed class ClockTests : ServerFixture
{
    const string Stall = "300001", Quest = "10000102";

    Task<UserBattleDto.UserBattleInfo> Royale() => Client.Get<UserBattleDto.UserBattleInfo>("user_battle");

    /// <summary>Uses up all challenges and all stamina.</summary>
    async Task SpendAll()
    {
        for (var royale = await Royale(); royale.battle_count > 0; royale = await Royale())
        {
            await Client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_start", "battle_user_id", royale.battle_user_list[0].user_id, "party_id", "1");
            await Client.Get<ApiRecords.BaseInfo>("user_battle_retire");
        }
        while ((await Client.Post("user_quest_start", "quest_id", Quest, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0")).error_code == "0") { }
    }

    /// <summary>Returns the challenges and the stamina after so many hours.</summary>
    async Task<(int, int)> PassHours(double hours)
    {
        Clock.Pass(TimeSpan.FromHours(hours));
        var royale = await Royale();
        return (royale.battle_count, royale.user_info.stamina);
    }

    [Theory]
    [InlineData(13, 4, 240)]
    [InlineData(31 * 24, 6, 240)]
    [InlineData(-13, 0, 0)]
    public async Task Challenges_and_stamina_are_refilled_once(int hours, int challenges, int stamina)
    {
        await Client.Begin();
        await SpendAll();
        Assert.Equal((challenges, stamina), await PassHours(hours));
        for (var i = 0; i < 3; i++)
        {
            await SpendAll();
            Assert.Equal((0, 0), await PassHours(-hours));
            Assert.Equal((0, 0), await PassHours(hours));
        }
        // The clock is right again: the evening and the next day bring what they always bring.
        await PassHours(-hours);
        await SpendAll();
        Assert.Equal((2, 140), await PassHours(7));
        await SpendAll();
        Assert.Equal((6, 240), await PassHours(48));
    }

    /// <summary>Holds for the forest and for stamina.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(-5)]
    public async Task Hours_pass_alike_in_all_time_zones(int zone)
    {
        await Client.Begin();
        Server.Cheats.Open("50000101");
        await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon_start", "quest_group_id", "500001");
        await SpendAll();
        Clock.Pass(TimeSpan.FromHours(1));
        var left = await Left();
        Clock.Zone = zone;
        Assert.Equal(left, await Left());

        async Task<(int, int)> Left()
        {
            var forest = await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon");
            return (forest.last_play_time, forest.user_info.stamina_full_time);
        }
    }

    /// <summary>The clock was set back, and is right again the next day.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(400)]
    public async Task Setting_the_clock_back_refills_nothing(int days)
    {
        await Client.Begin();
        await SpendAll();
        Assert.Equal((0, 0), await PassHours(-24 * days));
        Assert.Equal((4, 240), await PassHours(24 * days + 13));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(400)]
    public async Task A_season_is_paid_once(int days)
    {
        await Client.Begin();
        var end = (await Royale()).battle_limit;
        Clock.Pass(TimeSpan.FromDays(days));
        Assert.NotNull((await Royale()).battle_total_reward_info);
        for (var i = 0; i < 3; i++)
        {
            Clock.Pass(TimeSpan.FromDays(-days));
            Assert.Equal(end, (await Royale()).battle_limit);
            Clock.Pass(TimeSpan.FromDays(days));
            Assert.Null((await Royale()).battle_total_reward_info);
        }
        // Once the clock is right again, the following seasons are played and paid as usual.
        Clock.Pass(TimeSpan.FromDays(-days));
        await Royale();
        Clock.Pass(TimeSpan.FromDays(29));
        Assert.Null((await Royale()).battle_total_reward_info);
        Clock.Pass(TimeSpan.FromDays(28));
        Assert.NotNull((await Royale()).battle_total_reward_info);
    }

    /// <summary>The clock is wrong by so many days for one visit. Whatever the player opens then, all is as before once it is right again.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(-6)]
    [InlineData(-40)]
    [InlineData(-2400)]
    [InlineData(-20_000)]
    [InlineData(1)]
    [InlineData(12)]
    [InlineData(29)]
    [InlineData(400)]
    [InlineData(80_000)]
    public async Task One_look_under_a_wrong_clock_changes_nothing(int days)
    {
        await Client.Begin();
        Server.Cheats.Open("30000108");
        Server.Cheats.Open("50000101");
        Server.Cheats.SetRank(5, 300);
        Server.Cheats.Give("大扉の合鍵");
        await Look();
        var file = Directory.GetFiles(Path.Combine(Folder, "accounts"), "*.json").Single();
        var saved = new SavedAccount(file);
        (saved.Account.Rankings[Stall].Points, saved.Account.Rankings[Stall].FirstPoints) = (7200, 7200);
        saved.Save();
        Restart();
        await Client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", "10001000011");
        var doors = await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_event", "quest_type_id", "4");
        var shut = doors.quest_group_list.First(door => door.open_flag == "0").quest_group_id;
        await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_open", "quest_type_id", "4", "quest_group_id", shut);
        await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon_start", "quest_group_id", "500001");

        var whole = File.ReadAllText(file);

        var paid = await PaidAfter(0);
        Server.Dispose();
        File.WriteAllText(file, whole);
        File.WriteAllText(file + ".copy", whole);
        Clock.Pass(TimeSpan.FromDays(-Rules.season_days));
        Restart();
        Assert.Equal(paid, await PaidAfter(days));

        async Task<string> PaidAfter(int days)
        {
            var before = await Look();
            Clock.Pass(TimeSpan.FromDays(days));
            await Look();
            Clock.Pass(TimeSpan.FromDays(-days));
            Assert.Equal(before, await Look());
            Clock.Pass(TimeSpan.FromDays(Rules.season_days));
            await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
            var places = new SavedAccount(file).Account.Presents.FindAll(present => present.Title.EndsWith('位'));
            return $"{places.Sum(present => present.Count)} {(await Royale()).battle_rank}";
        }
    }

    [Theory]
    [InlineData(-2400)]
    [InlineData(-6)]
    [InlineData(400)]
    public async Task Seasons_also_end_while_the_clock_stays_wrong(int days)
    {
        await Client.Begin();
        Server.Cheats.SetRank(5, 300);
        await Royale();
        Clock.Pass(TimeSpan.FromDays(days));
        await Royale();
        for (var season = 0; season < 3; season++)
        {
            Server.Cheats.SetRank(5, 400);
            Clock.Pass(TimeSpan.FromDays(Rules.season_days));
            Assert.NotNull((await Royale()).battle_total_reward_info);
        }
    }

    /// <summary>The clock is ahead by so many days at each visit. What is reached afterwards counts as if the player had never looked.</summary>
    [Theory]
    [InlineData(28)]
    [InlineData(56)]
    [InlineData(28, 56, 84)]
    public async Task Seasons_are_paid_after_a_look_at_later_ones(params int[] looks)
    {
        await Client.Begin();
        Server.Cheats.SetRank(5, 300);
        await Royale();
        foreach (var days in looks)
        {
            Clock.Pass(TimeSpan.FromDays(days));
            await Royale();
            Clock.Pass(TimeSpan.FromDays(-days));
        }
        var back = await Royale();
        Assert.Equal(("5", "300"), (back.battle_rank, back.battle_exp));
        // A player who has just risen to a rank has no points yet.
        Server.Cheats.SetRank(10, 0);
        for (var season = 0; season < 2; season++)
        {
            Clock.Pass(TimeSpan.FromDays(Rules.season_days));
            Assert.NotNull((await Royale()).battle_total_reward_info);
        }
    }

    /// <summary>The clock is wrong by so many days at each visit. The player doesn't fight until it is right again and the season is over.</summary>
    [Theory]
    [InlineData(-28)]
    [InlineData(-28, 28, 0)]
    [InlineData(-2800, 28, 0)]
    public async Task A_season_is_paid_though_the_clock_led_back_into_an_earlier_one(params int[] looks)
    {
        await Client.Begin();
        var paid = new List<int>();
        for (var season = 0; season < 2; season++)
        {
            Server.Cheats.SetRank(5, 300);
            await Royale();
            foreach (var days in season == 0 ? [] : looks)
            {
                Clock.Pass(TimeSpan.FromDays(days));
                await Royale();
                Clock.Pass(TimeSpan.FromDays(-days));
            }
            Clock.Pass(TimeSpan.FromDays(Rules.season_days));
            await Royale();
            var file = Directory.GetFiles(Path.Combine(Folder, "accounts"), "*.json").Single();
            paid.Add(new SavedAccount(file).Account.Presents.Count(present => present.Title.EndsWith('位')));
        }
        Assert.Equal((true, 2 * paid[0]), (paid[0] > 0, paid[1]));
    }

    /// <summary>
    /// The clock is wrong by so many days at each visit, in each season after the player's fights. The player returns once it is right again, or only in the
    /// next season.
    /// </summary>
    [Theory]
    [InlineData(-28)]
    [InlineData(-100)]
    [InlineData(28)]
    [InlineData(100)]
    [InlineData(60, -60)]
    [InlineData(-30, -60, 60)]
    public void Ranks_and_prizes_are_those_of_the_right_clock(params int[] looks)
    {
        Assert.Equal(After([], false), After(looks, false));
        Assert.Equal(After([], true), After(looks, true));

        (int Rank, int Exp, int Prizes) After(int[] looks, bool staysAway)
        {
            var context = new ServerContext(new() { AccountFolder = Folder + "/a", ContentFolder = Folder + "/c", Clock = Clock, Seed = 1 });
            var player = new Account { UserId = "1", Royale = { Rank = 10 } };
            var royale = new Royale(context, player);
            for (var season = 0; season < 6; season++)
            {
                royale.CatchUp();
                for (var fight = 0; fight < 4; fight++) royale.End(BattleType.BATTLE_PVP, true);
                var now = context.ClockOffset;
                foreach (var days in looks)
                {
                    context.ClockOffset = now + TimeSpan.FromDays(days);
                    royale.CatchUp();
                }
                context.ClockOffset = now;
                if (!staysAway) royale.CatchUp();
                context.ClockOffset += TimeSpan.FromDays(Rules.season_days);
            }
            royale.CatchUp();
            return (player.Royale.Rank, player.Royale.Exp, player.Presents.Sum(present => present.Count));
        }
    }

    /// <summary>A day counts without a visit to the home screen. The presents of its calendar arrive at the end of the day.</summary>
    [Fact]
    public async Task Playing_past_midnight_counts_as_a_login_on_the_new_day()
    {
        await Client.Begin();
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        for (var day = 2; day < 4; day++)
        {
            Clock.Pass(TimeSpan.FromDays(1));
            var daily = (await Client.Get<UserMissionDto.UserMissionInfo>("user_mission")).mission_type_list[0].mission_list;
            Assert.Equal(1, daily.Find(mission => mission.mission_name == "ログインする")!.mission_count);
        }
        var calendar = (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).login_bonus_list[0];
        Assert.Equal([2, 2, 1, 3, 3, 3, 3], calendar.bonus_list.ConvertAll(bonus => bonus.status));
        var box = (await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[0].present_list;
        for (var day = 1; day < 4; day++) Assert.Contains(box, present => present.title == $"{calendar.login_bonus_name}　{day}日め");
    }

    async Task<string> Look()
    {
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        var royale = await Royale();
        var stall = await Client.Get<UserQuestDto.UserQuestInfo>("user_quest", "quest_type_id", "3", "quest_group_id", Stall);
        var missions = await Client.Get<UserMissionDto.UserMissionInfo>("user_mission");
        var doors = await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_event", "quest_type_id", "4");
        var forest = await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon");
        return $"""
            {royale.battle_rank} {royale.battle_exp} {royale.rank_no} {royale.battle_limit} {royale.rankup_flag} {royale.battle_total_reward_info?.rank_no}
            {stall.point} {stall.first_point} {stall.rank_no} {stall.first_rank_no}
            {string.Join(' ', missions.mission_type_list[0].mission_list.Select(mission => mission.mission_count))}
            {string.Join(' ', doors.quest_group_list.Select(door => door.open_flag))}
            {forest.play_flag} {forest.last_play_time} {forest.play_count}
            """;
    }

    /// <summary>The clock was a year ahead for a month. When that month really comes, its days count like all others.</summary>
    [Fact]
    public async Task Days_that_were_played_under_a_wrong_clock_count_again()
    {
        await Client.Begin();
        Clock.Pass(TimeSpan.FromDays(365));
        for (var day = 0; day < 30; day++) await NextDay();
        Clock.Pass(TimeSpan.FromDays(-395));
        for (var day = 0; day < 20; day++) Assert.True(await NextDay());
        Clock.Pass(TimeSpan.FromDays(355));
        for (var day = 0; day < 20; day++) Assert.True(await NextDay());
        // The oldest day that is still remembered.
        Clock.Pass(TimeSpan.FromDays(-Account.RememberedPeriods - 1));
        Assert.False(await NextDay());

        async Task<bool> NextDay()
        {
            Clock.Pass(TimeSpan.FromDays(1));
            return (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).login_bonus_list.Count > 0;
        }
    }

    /// <summary>The other players collect points until the season ends, not until the player comes back.</summary>
    [Theory]
    [InlineData(28)]
    [InlineData(45)]
    [InlineData(300)]
    public async Task Who_led_at_the_end_of_a_season_is_paid_as_the_first(int days)
    {
        await Client.Begin();
        var master = Master.Load();
        var fastest = master.Players.Max(rival => rival.fights);
        await Royale();
        // One point more than the busiest of the others has by then.
        Server.Cheats.SetRank(10, 28 * fastest * (master.Rules.battle_win_exp + master.Rules.battle_lose_exp) / 2 / 3 + 1);
        Clock.Pass(TimeSpan.FromDays(days));
        Assert.Equal(1, (await Royale()).battle_total_reward_info!.rank_no);

        var clock = new TestClock();
        var context = new ServerContext(new() { AccountFolder = Folder + "/a", ContentFolder = Folder + "/c", Clock = clock });
        int AfterAll(int days) => days * fastest / EventRanking.FightsOfBoss * EventRanking.BossPoints + 100;
        var season = new RankingRecord { SeasonStart = context.Now.Date, Halves = true, Points = AfterAll(28), FirstPoints = AfterAll(14) };
        var player = new Account { UserId = "1", Rankings = { [Stall] = season } };
        clock.Pass(TimeSpan.FromDays(days));
        Assert.Equal(0, new EventRanking(context, player, context.Master.Events[Stall]).Points(EventRanking.Period.Whole));
        Assert.All(player.Presents, present => Assert.EndsWith("　1位", present.Title));
        Assert.NotEmpty(player.Presents);

        // The others' points follow from the tables, which may change: what was paid isn't paid again.
        var paid = player.Presents.Count;
        (season.Place, season.FirstPlace, season.SecondPlace) = (50, 50, 50);
        EventRanking.PayAll(context, player);
        Assert.Equal(paid, player.Presents.Count);
    }

    /// <summary>A wrong clock ended the season while the player was among the last. After it is corrected, the player still wins the season.</summary>
    [Fact]
    public void Who_was_already_paid_for_a_place_gets_only_the_rest_for_a_better_one()
    {
        var clock = new TestClock();
        var context = new ServerContext(new() { AccountFolder = Folder + "/a", ContentFolder = Folder + "/c", Clock = clock });
        var season = new RankingRecord { SeasonStart = context.Now.Date };
        var player = new Account { UserId = "1", Rankings = { [Stall] = season } };
        clock.Pass(TimeSpan.FromDays(Rules.season_days));
        foreach (var points in new[] { 1, 1_000_000 })
        {
            season.Points = points;
            EventRanking.PayAll(context, player);
        }
        Assert.Equal(2, player.Presents.Count);
        Assert.Equal(context.Master.Places["1"].rewards.Sum(reward => reward.Count), player.Presents.Sum(present => present.Count));
    }
}
