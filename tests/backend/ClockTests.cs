using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>Time brings everything once. A clock that is turned to and fro brings no more, and who sets a wrong one right misses nothing.</summary>
public sealed class ClockTests : ServerFixture
{
    const string Stall = "300001", Quest = "10000102";

    Task<UserBattleDto.UserBattleInfo> Royale() => Client.Get<UserBattleDto.UserBattleInfo>("user_battle");

    /// <summary>Uses all challenges and all stamina up.</summary>
    async Task Tire()
    {
        for (var royale = await Royale(); royale.battle_count > 0; royale = await Royale())
        {
            await Client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_start", "battle_user_id", royale.battle_user_list[0].user_id, "party_id", "1");
            await Client.Get<ApiRecords.BaseInfo>("user_battle_retire");
        }
        while ((await Client.Post("user_quest_start", "quest_id", Quest, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0")).error_code == "0") { }
    }

    /// <summary>Challenges and stamina after so many hours.</summary>
    async Task<(int, int)> After(double hours)
    {
        Clock.Pass(TimeSpan.FromHours(hours));
        var royale = await Royale();
        return (royale.battle_count, royale.user_info.stamina);
    }

    [Theory]
    [InlineData(13, 4, 240)]
    [InlineData(31 * 24, 6, 240)]
    [InlineData(-13, 0, 0)]
    public async Task What_comes_back_with_time_comes_once(int hours, int challenges, int stamina)
    {
        await Client.Begin();
        await Tire();
        Assert.Equal((challenges, stamina), await After(hours));
        for (var i = 0; i < 3; i++)
        {
            await Tire();
            Assert.Equal((0, 0), await After(-hours));
            Assert.Equal((0, 0), await After(hours));
        }
        // Set right again: the evening and the next day bring what they always bring.
        await After(-hours);
        await Tire();
        Assert.Equal((2, 140), await After(7));
        await Tire();
        Assert.Equal((6, 240), await After(48));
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
        // Set right again, the seasons that follow are played and paid as ever.
        Clock.Pass(TimeSpan.FromDays(-days));
        await Royale();
        Clock.Pass(TimeSpan.FromDays(29));
        Assert.Null((await Royale()).battle_total_reward_info);
        Clock.Pass(TimeSpan.FromDays(28));
        Assert.NotNull((await Royale()).battle_total_reward_info);
    }

    /// <summary>A clock was a year ahead for a month. When that month really comes, its days begin like all others.</summary>
    [Fact]
    public async Task Days_that_a_wrong_clock_has_shown_come_back()
    {
        await Client.Begin();
        Clock.Pass(TimeSpan.FromDays(365));
        for (var day = 0; day < 30; day++) await NextDay();
        Clock.Pass(TimeSpan.FromDays(-395));
        for (var day = 0; day < 20; day++) Assert.True(await NextDay());
        Clock.Pass(TimeSpan.FromDays(355));
        for (var day = 0; day < 20; day++) Assert.True(await NextDay());

        async Task<bool> NextDay()
        {
            Clock.Pass(TimeSpan.FromDays(1));
            return (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).login_bonus_list.Count > 0;
        }
    }

    /// <summary>The others collect until the season ends, not until the player comes back.</summary>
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
        Server.Trial.Rank(10, 28 * fastest * (master.Rules.battle_win_exp + master.Rules.battle_lose_exp) / 2 / 3 + 1);
        Clock.Pass(TimeSpan.FromDays(days));
        Assert.Equal(1, (await Royale()).battle_total_reward_info!.rank_no);

        var clock = new TestClock();
        var world = new World(new() { AccountFolder = Folder + "/a", ContentFolder = Folder + "/c", Clock = clock });
        var start = world.Now.Date;
        var player = new Account
        {
            UserId = "1",
            Rankings = { [Stall] = new() { SeasonStart = start, Points = 28 * fastest / EventRanking.FightsOfBoss * EventRanking.BossPoints + 100 } }
        };
        clock.Pass(TimeSpan.FromDays(days));
        Assert.Equal(0, new EventRanking(world, player, world.Master.Events[Stall]).Points(EventRanking.Period.Whole));
        Assert.All(player.Presents, present => Assert.EndsWith("　1位", present.Title));
        Assert.NotEmpty(player.Presents);
    }
}
