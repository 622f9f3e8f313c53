/*
 * Checks rules that depend on time or on repeated calls: stories, visits, seasons, stamina and the
 * records of a player. The first three run through the server, with Clock.Pass moving its time and
 * Missions reading the counters that result. Stamina and PlayerRecords are tested directly on
 * their classes, without any request.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

public sealed class RulesTests : ServerFixture
{
    /// <summary>
    /// After Begin the first story can be read and the second is still refused. Met is the id of a
    /// reward that the first one brings.
    /// </summary>
    const string NextStory = "10001000031", LockedStory = "10001000041", Met = "0A000030";

    [Fact]
    public async Task Story_counts_once_however_often_its_answer_is_lost()
    {
        await Client.Begin();
        Assert.Equal("1000", (await Client.Post("user_story", "story_id", LockedStory)).error_code);

        // The server does the work but its answer is lost, so the client sees a failed request
        // although the story has been counted.
        Server.Faults.Drop("user_story");
        await Assert.ThrowsAsync<HttpRequestException>(() => Client.Post("user_story", "story_id", NextStory));
        // After a restart the server can only recognise the call by what it had saved. Repeat
        // makes the next call count as the same one again.
        Restart();
        Client.Repeat();
        await Client.Post("user_story", "story_id", NextStory);
        var read = await Missions();
        Assert.Equal(1, read("1004").mission_count);

        // Reading it again counts as reading, but isn't rewarded again.
        await Client.Post("user_story", "story_id", NextStory);
        var presents = (await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[0].present_list;
        // Sorted by id, so that the order of arrival doesn't matter. Both rewards are there once,
        // although the story was read twice.
        Assert.Equal([(Met, 1), (CommonConstants.ITEM_FREE_MONEY_ID, 10)], presents.Select(present => (present.reward_id, present.reward_count)).Order());
        var quests = await Client.Get<UserQuestDto.UserQuestInfo>("user_quest", "quest_type_id", "1", "quest_group_id", "100001");
        Assert.Equal([3, 3, 3, 3, 1, 0], quests.quest_list.Take(6).Select(quest => quest.status));
    }

    [Fact]
    public async Task Visits_are_counted_not_dates()
    {
        await Client.Begin();
        // The last ones turn the clock back and forward again.
        foreach (var (absence, day) in new[] { (0, 1), (1, 2), (40, 3), (.1, 0), (-1, 4), (1, 0), (-1, 0), (2, 5) })
        {
            // In each row the first number is the days that pass before the visit, the second the
            // expected place in the calendar, with 0 for none. Forty days away cost nothing, so
            // the third visit is still place 3. Going back one day reaches an unvisited date and
            // gives place 4, but the next two visits fall on known dates and give nothing.
            Clock.Pass(TimeSpan.FromDays(absence));
            var home = await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
            // The long calendar begins on the second evening.
            Assert.All(home.login_bonus_list, bonus => Assert.Equal(
                day - (bonus.login_bonus_type_id == "2" ? 1 : 0), 1 + bonus.bonus_list.FindIndex(info => info.status == 1)));
            // A repeated visit shows no calendar, the first visit shows one and later ones show
            // both.
            Assert.Equal(day switch { 0 => 0, 1 => 1, _ => 2 }, home.login_bonus_list.Count);
            Assert.Equal(day == 0, home.login_bonus_list.Count == 0);
        }
        // Of the five visits that counted, the last three lie within about two days of each other.
        // The second mission has all three and the first only the latest.
        Assert.Equal((1, 3), ((await Missions())("1003").mission_count, (await Missions())("2001").mission_count));
    }

    [Fact]
    public async Task Season_ends_once_and_challenges_return()
    {
        await Client.Begin();
        Assert.Null((await Client.Get<UserBattleDto.UserBattleInfo>("user_battle")).battle_total_reward_info);
        // Long enough for a season to end, so the next request brings its reward, and the one five
        // minutes later must not.
        Clock.Pass(TimeSpan.FromDays(60));
        var season = await Client.Get<UserBattleDto.UserBattleInfo>("user_battle");
        Assert.NotEmpty(season.battle_total_reward_info!.reward_list);
        Clock.Pass(TimeSpan.FromMinutes(5));
        Assert.Null((await Client.Get<UserBattleDto.UserBattleInfo>("user_battle")).battle_total_reward_info);
    }

    [Theory]
    [InlineData(100, 0, 100)]
    [InlineData(100, 179, 100)]
    [InlineData(100, 361, 102)]
    [InlineData(100, 1_000_000_000, 240)]
    [InlineData(300, 1000, 300)]
    [InlineData(100, -5000, 100)]
    public void Stamina_refills_up_to_its_maximum(int points, int seconds, int expected)
    {
        var start = new DateTime(2026, 4, 1);
        var stamina = new Stamina { Points = points, Seen = start };
        // The maximum is 240 and a point takes 180 seconds: 361 seconds give two points, 179 none.
        // Points above the maximum are kept, and a clock that went back takes nothing away.
        stamina.Refill(240, 180, start.AddSeconds(seconds));
        Assert.Equal(expected, stamina.Points);
        // A second refill at the same moment adds nothing.
        stamina.Refill(240, 180, start.AddSeconds(seconds));
        Assert.Equal(expected, stamina.Points);
    }

    [Fact]
    public void Records_follow_every_change()
    {
        var context = new ServerContext(new() { AccountFolder = Folder + "/a", ContentFolder = Folder + "/c" });
        var style = new OwnedStyle { Id = "01000010", Rarity = 3 };
        var weapon = new OwnedEquipment { UserEqId = "1", Id = "1001" };
        var player = new Account { UserId = "1", Styles = [style], Equipment = [weapon] };
        // Add returns false for a text that is already there, so it tells whether the records
        // differ from those of all earlier steps.
        var seen = new HashSet<string>();

        // The changes add up on one player. The first does nothing and records the starting state.
        foreach (var change in new Action[]
        {
            () => { },
            () => style.Exp += 1000,
            () => style.Awakenings++,
            () => weapon.Wearer = style.Id,
            () => weapon.Exp += 500,
            () => player.Wins["01"] = 100,
            () => player.Orbs.Add(new() { Id = "1", UserOrbId = "1", Style = style.Id, Skill = "01000010" }),
        })
        {
            // After a change the records must be new, and built again without a change they must
            // be exactly the same.
            change();
            Assert.True(seen.Add(Json.Write(new PlayerRecords(context, player).Styles())));
            Assert.False(seen.Add(Json.Write(new PlayerRecords(context, player).Styles())));
        }
    }

    /// <summary>
    /// Loads the missions once and returns a lookup by id over all types. The counts are those of
    /// that moment, so call it again after further requests.
    /// </summary>
    async Task<Func<string, UserMissionDto.MissionInfo>> Missions()
    {
        var info = await Client.Get<UserMissionDto.UserMissionInfo>("user_mission");
        // The first two types have a time limit and the third has none.
        Assert.Equal([true, true, false], info.mission_type_list.Take(3).Select(type => type.mission_list[0].limit_date != ""));
        return id => info.mission_type_list.SelectMany(type => type.mission_list).Single(mission => mission.mission_id == id);
    }
}
