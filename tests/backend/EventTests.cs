/*
 * Tests the mask event with its bosses and ranking, the story events with their rewards, and the
 * doors that open with a key. Most tests begin with Enter, which opens the boss and gives masks,
 * then start and win fights with Summon or Win and look at the results through Page, Standing,
 * Masks and RankingPresents. Time is moved with Clock.Pass or the Pass cheat, and the ranking's
 * prizes are read from the player's presents. Two tests edit the saved account between server runs
 * to imitate accounts from before a rule existed.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>Masks that summon bosses, the ranking in which these bring points, and keys for doors.</summary>
public sealed class EventTests : ServerFixture
{
    const string Stall = "300001", Boss = "30000108", Anger = "120001", Sorrow = "120002", Laughter = "120003";

    /// <summary>
    /// Supplies expected values such as rewards, places and the length of a season, so that these
    /// tests follow the game's data when it changes.
    /// </summary>
    static readonly Master master = Master.Load();

    /// <summary>
    /// Leaves the player with three masks of anger, one of sorrow and none of laughter, which Masks
    /// shows as "3 1 0". Several tests count from there.
    /// </summary>
    async Task Enter()
    {
        await Client.Begin();
        Server.Cheats.Open(Boss);
        Server.Cheats.Give("いかりの面×3, なきの面");
    }

    /// <summary>
    /// Returns the bare answer, so that a refused summon can be checked as well. A mask that is
    /// used three times is listed three times.
    /// </summary>
    Task<ApiRecords.ResultInfo> Summon(params string[] masks) =>
        Client.Post("user_quest_start", "quest_id", Boss, "total_quest_count", "1", "party_id",
            "1", "friend_user_id", "0", "friend_style_id", "0", "item_ids", Json.Write(masks));

    Task<UserQuestDto.UserQuestInfo> Page() => Client.Get<UserQuestDto.UserQuestInfo>("user_quest", "quest_type_id", "3", "quest_group_id", Stall);

    /// <summary>
    /// Joins the counts of the masks in the order of the page: anger, sorrow, laughter.
    /// </summary>
    async Task<string> Masks() =>
        string.Join(' ', (await Page()).event_item_list.Where(item => item.event_group_id == 2).Select(item => item.item_count));

    [Fact]
    public async Task Three_masks_call_a_boss_and_its_fall_brings_points_once()
    {
        await Enter();
        Assert.Equal((0, 0), ((await Page()).rank_no, (await Page()).point));
        var answer = await Summon(Anger, Anger, Anger);
        Assert.Equal("0", answer.error_code);
        var fight = Json.Read<UserQuestDto.UserQuestStartInfo>(answer.data)!;
        // Three masks of anger can call either of these two, so the test accepts both.
        Assert.Contains(fight.battle_info.battle_name, new[] { "いかりの邪鬼", "三つ顔の邪鬼" });
        Assert.Equal("0 1 0", await Masks());

        // The end of the same fight is reported twice. The points must still be 100 afterwards,
        // not 200.
        for (var i = 0; i < 2; i++)
            await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", Boss,
                "total_quest_count", "1", "battle_info", Json.Write(new BattleRecords.BattleLog()));
        var ranking = await Client.Get<UserQuestDto.UserBattleRankingInfo>("user_quest_event_ranking", "quest_group_id", Stall);
        Assert.Equal(100, ranking.my_ranking_info.point);
        // The place must agree with the row in the list: the first row, index 0, is place 1.
        Assert.Equal(ranking.my_ranking_info.rank_no, 1 + ranking.ranking_list.FindIndex(row => row.user_id == Client.UserId));
        Assert.Equal((ranking.my_ranking_info.rank_no, 100), ((await Page()).rank_no, (await Page()).point));
    }

    /// <summary>Prizes are paid even if the player never opens the page of the ranking. A player who has never fought has no place in it.</summary>
    [Fact]
    public async Task Places_are_paid_at_the_next_login()
    {
        await Enter();
        await Summon(Anger, Anger, Anger);
        await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", Boss,
            "total_quest_count", "1", "battle_info", Json.Write(new BattleRecords.BattleLog()));
        // Makes the player take part in the battles too, whose prize is expected further down.
        await Client.Get<UserBattleDto.UserBattleInfo>("user_battle");
        Assert.Empty(await Home());

        Clock.Pass(TimeSpan.FromDays(Rules.season_days));
        var paid = await Home();
        Assert.Contains("野次の総合", paid);
        // Coming home again in the new season must not pay a second time.
        Assert.Equal(paid, await Home());

        // From rank 4 the player falls to 3 at the end of this season and to 2 in the long absence
        // below. A fall for each of the three missed seasons would go further than the 2 expected
        // at the end.
        Server.Cheats.SetRank(4, 100);
        Clock.Pass(TimeSpan.FromDays(Rules.season_days));
        var more = await Home();
        Assert.Contains("ミレルロワイヤル", more);
        // However long the player stays away after that, they fall by one more rank only.
        Clock.Pass(TimeSpan.FromDays(3 * Rules.season_days));
        Assert.Equal(more, await Home());
        Assert.Equal("2", (await Client.Get<UserBattleDto.UserBattleInfo>("user_battle")).battle_rank);

        // Opens only the home screen and then the presents, not the ranking, so the prizes must
        // have been paid without its page.
        async Task<List<string>> Home()
        {
            await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
            return await RankingPresents();
        }
    }

    [Theory]
    [InlineData]
    [InlineData(Anger, Anger)]
    [InlineData(Anger, Anger, "100003")]
    [InlineData(Anger, Sorrow, Sorrow)]
    public async Task A_refused_summon_costs_no_masks(params string[] masks)
    {
        await Enter();
        Assert.NotEqual("0", (await Summon(masks)).error_code);
        Assert.Equal("3 1 0", await Masks());
        // Full stamina shows that the refused summon has not taken the cost of the quest either.
        Assert.Equal((await Page()).user_info.stamina_max, (await Page()).user_info.stamina);
    }

    /// <summary>A boss takes three masks and a fight each time.</summary>
    [Fact]
    public async Task A_summoned_boss_cannot_be_skipped()
    {
        await Enter();
        await Summon(Anger, Anger, Anger);
        var log = Json.Write(new BattleRecords.BattleLog { alive_count = 5, clear_time = 1 });
        await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", Boss, "total_quest_count", "1", "battle_info", log);
        Server.Cheats.Give("迷兎の懐中時計, いかりの面×3");
        // The fight was won with all the values of a good result and a watch is at hand, yet the
        // page must not offer the skip.
        Assert.Equal("0", (await Page()).quest_list.Find(quest => quest.quest_id == Boss)!.skip_flag);
        string[] run = ["quest_id", Boss, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0"];
        Assert.Contains("時間加速", (await Client.Post("user_quest_skip", [.. run, "last_skip_flag", "1"])).error_msg);
        // The second way to skip is a flag on the normal start. It comes with the three masks it
        // would need, so a lack of masks cannot be the reason for the refusal.
        Assert.Contains("時間加速", (await Client.Post("user_quest_start", [.. run, "skip_flag", "1", "item_ids", Json.Write(new[] { Anger, Anger, Anger })]))
            .error_msg);
        // The masks given after the fight are all still there, and the points are those of the one
        // real win.
        Assert.Equal(("3 1 0", 100), (await Masks(), (await Page()).point));
    }

    [Theory]
    [InlineData("300002", "30000209")]
    [InlineData("300004", "30000407")]
    public async Task Reading_an_event_to_its_end_is_rewarded_once(string group, string lastScene)
    {
        await Client.Begin();
        Server.Cheats.Open(lastScene);
        async Task<UserQuestDto.UserQuestInfo> Look() =>
            await Client.Get<UserQuestDto.UserQuestInfo>("user_quest", "quest_type_id", "3", "quest_group_id", group);
        // Read before the scene, because the page promises the reward only until it is earned; its
        // list is what the presents are compared with.
        var page = await Look();
        Assert.NotEqual("", page.event_reward_title);
        Assert.NotEmpty(page.event_reward_list);

        var scene = master.Quests[lastScene];
        // The scene is read twice. Assert.Single fails both when a promised present is missing and
        // when the second reading has brought it again.
        for (var reading = 0; reading < 2; reading++)
        {
            await Client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", scene.story_id);
            var presents = (await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[0].present_list;
            foreach (var promised in page.event_reward_list)
                Assert.Single(presents, present => (present.reward_id, present.reward_count) == (promised.reward_id, promised.reward_count));
            Assert.Equal("", (await Look()).event_reward_title);
        }
    }

    /// <summary>Some players have read the event before it had a reward.</summary>
    [Fact]
    public async Task An_event_that_was_read_before_it_had_a_reward_is_rewarded_later()
    {
        await Client.Begin();
        Server.Cheats.Open("30000209");
        var saved = new SavedAccount(Directory.GetFiles(Path.Combine(Folder, "accounts"), "*.json").Single());
        // Enters the last scene as played directly in the saved account. No user_story call is
        // made, so the reward has to come from somewhere other than the reading.
        saved.Account.Quests["30000209"] = new() { Plays = 1, Clears = 1 };
        saved.Save();
        Restart();
        // The second round must find the same two presents, as the late reward is paid once only.
        for (var i = 0; i < 2; i++)
        {
            Assert.Equal("", (await Client.Get<UserQuestDto.UserQuestInfo>("user_quest", "quest_type_id", "3", "quest_group_id", "300002")).event_reward_title);
            var presents = await Client.Get<UserPresentDto.UserPresentInfo>("user_present");
            Assert.Equal(2, presents.present_type_list[0].present_list.Count(present => present.title == "物語を読みおえた報酬"));
        }
    }

    [Fact]
    public async Task The_rates_of_any_three_masks_make_a_hundred()
    {
        await Enter();
        var rates = (await Page()).event_monster_rate_list.GroupBy(row => (row.item_a, row.item_b, row.item_c)).ToList();
        // Three masks of three kinds, in any order, can be put together in ten ways: three with
        // all the same, six with two the same, and one with all different.
        Assert.Equal(10, rates.Count);
        Assert.All(rates, row => Assert.Equal(100, row.Sum(boss => boss.rate)));
        Assert.Contains(rates, row => row.Key == (Anger, Sorrow, Laughter));
    }

    /// <summary>Starts a quest and wins it.</summary>
    async Task<UserQuestDto.UserQuestEndInfo> Win(string quest, params string[] masks)
    {
        Server.Cheats.Give("灯り油・大×1");
        var start = await Client.Post("user_quest_start", "quest_id", quest, "total_quest_count", "1", "party_id", "1", "friend_user_id", "0",
            "friend_style_id", "0", "item_ids", masks.Length == 0 ? "" : Json.Write(masks));
        Assert.Equal(("0", ""), (start.error_code, start.error_msg));
        boss = Json.Read<UserQuestDto.UserQuestStartInfo>(start.data)!.battle_info.battle_name;
        var log = Json.Write(new BattleRecords.BattleLog { alive_count = 5, clear_time = 1 });
        return await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", quest, "total_quest_count", "1", "battle_info", log);
    }

    /// <summary>
    /// The battle_name from the latest Win, and empty before the first. It must be read before the
    /// next Win replaces it.
    /// </summary>
    string boss = "";

    async Task<List<string>> RankingPresents() => (await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[0].present_list
        .Where(present => present.title.EndsWith('位')).Select(present => present.title.Split('　')[0]).Order().ToList();

    [Fact]
    public async Task Each_half_has_points_of_its_own_and_pays_at_its_end()
    {
        await Enter();
        // With the three from Enter this makes twelve masks of anger, enough for the three fights
        // below.
        Server.Cheats.Give("いかりの面×9");
        await Win(Boss, Anger, Anger, Anger);
        Assert.Equal(("0", 100, 100, 0), await Standing());
        Server.Cheats.Pass($"{master.Rules.season_days / 2}d");
        await Win(Boss, Anger, Anger, Anger);
        await Win(Boss, Anger, Anger, Anger);
        // One win in the first half and two in the second: 100 + 200 = 300 for the whole.
        Assert.Equal(("0", 300, 100, 200), await Standing());
        Assert.Equal(["野次の前半"], await RankingPresents());
        Server.Cheats.Pass($"{master.Rules.season_days / 2}d");
        Assert.Equal(("0", 0, 0, 0), await Standing());
        // The end of the season pays the second half and the whole together, while the prize of
        // the first half is not repeated.
        Assert.Equal(["野次の前半", "野次の後半", "野次の総合"], await RankingPresents());

        // The prizes of both halves and of the whole add up to those of a ranking without halves.
        Assert.All(master.Places, band =>
            Assert.Equal(band.rewards[0].Count, band.first_half[0].Count + band.second_half[0].Count + band.both_halves[0].Count));
    }

    /// <summary>
    /// The pattern "is var" matches whatever it is given, so it only names the page, and the
    /// default is not reached. This way all four values come from one request.
    /// </summary>
    async Task<(string Single, int Whole, int First, int Second)> Standing() =>
        (await Page()) is var page ? (page.single_ranking_flag, page.point, page.first_point, page.second_point) : default;

    /// <summary>An account that was saved before there were halves is paid as it was promised.</summary>
    [Fact]
    public async Task A_season_ends_by_the_rules_under_which_it_began()
    {
        await Enter();
        await Win(Boss, Anger, Anger, Anger);
        // The server is stopped while the file is edited, so that it does not write its own state
        // over the change, and reads the new one after Restart.
        Server.Dispose();
        var saved = new SavedAccount(Path.Combine(Folder, "accounts", Client.UserId + ".json"));
        foreach (var season in saved.Account.Rankings.Values) season.Halves = false;
        saved.Save();
        Restart();
        Assert.Equal("1", (await Page()).single_ranking_flag);
        // At the middle of the season an account without halves must be paid nothing. Its one
        // prize, under the name of the stall, comes at the end.
        Server.Cheats.Pass($"{master.Rules.season_days / 2}d");
        await Page();
        Assert.Empty(await RankingPresents());
        Server.Cheats.Pass($"{master.Rules.season_days / 2}d");
        // The flag is back to "0": the next season has halves, even though the one before it had
        // none.
        Assert.Equal(("0", 0, 0, 0), await Standing());
        Assert.Equal(["お面屋の三つの面"], await RankingPresents());
    }

    [Fact]
    public async Task The_news_tell_when_the_halves_are()
    {
        await Enter();
        await Page();
        // The season is expected to have begun three days before the present date of the test's
        // clock.
        var start = Clock.GetLocalNow().Date.AddDays(-3);
        var news = (await Client.Get<UserHomeDto.UserNewsInfo>("user_news")).news_list.Find(article => article.detail_text.Contains("前半　"))!;
        // Each half has 14 days, counted with the first. From 1 April the first half lasts until
        // 14 April, and the second goes from 15 April to 28 April.
        Assert.Contains($"前半　{start:M月d日}から、{start.AddDays(13):M月d日} 23:59まで", news.detail_text);
        Assert.Contains($"後半　{start.AddDays(14):M月d日}から、{start.AddDays(27):M月d日} 23:59まで", news.detail_text);
    }

    [Fact]
    public async Task A_rare_quest_turns_up_after_a_win_and_is_gone_once_it_is_won()
    {
        const string rare = "30000109", usual = "30000102";
        await Enter();
        string[] run = ["quest_id", rare, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0"];
        Assert.Equal((false, 0), await Look());
        Assert.Contains("今は出ていません", (await Client.Post("user_quest_start", run)).error_msg);
        // The rare quest turns up by chance, so the usual one is won until it does. The check
        // inside ends the test after 50 wins in vain.
        for (var wins = 0; !(await Look()).There; wins++)
        {
            Assert.True(wins < 50);
            await Win(usual);
        }
        Assert.Equal((true, 1), await Look());
        Server.Cheats.Give("迷兎の懐中時計");
        // The quest is there now and a watch is at hand, so the refusal must come from the quest
        // being a rare one.
        Assert.Contains("時間加速", (await Client.Post("user_quest_skip", [.. run, "last_skip_flag", "1"])).error_msg);
        var found = Assert.Single((await Win(rare)).quest_reward_list);
        Assert.Equal(2, found.reward_count);
        Assert.Equal((false, 0), await Look());
        Assert.Contains("今は出ていません", (await Client.Post("user_quest_start", run)).error_msg);

        // Takes the quest and its sign on the event from the same page, as the two must appear and
        // vanish together.
        async Task<(bool There, int Sign)> Look() =>
            (await Page()) is var page ? (page.quest_list.Exists(quest => quest.rare_quest_flag == "1"), page.chance_type_quest_id) : default;
    }

    [Fact]
    public async Task One_of_the_bosses_pays_double_as_its_balloon_says()
    {
        await Enter();
        // Enough for the loop below, which needs at most 50 × 3 = 150 masks.
        Server.Cheats.Give("いかりの面×150");
        var page = await Page();
        Assert.Equal(2, page.chance_type_boss_id);
        var usual = master.Quests[Boss].rewards[0].Count;
        var met = new HashSet<string>();
        // Which boss comes is left to chance, so the fights go on until both have been met, or
        // fail the last check after 50.
        for (var i = 0; i < 50 && met.Count < 2; i++)
        {
            var before = (await Page()).event_item_list[0].item_count;
            var brought = (await Win(Boss, Anger, Anger, Anger)).quest_reward_list.Single(reward => reward.reward_id == "110101").reward_count;
            // The usual number times the item_rate that the page shows for the boss just beaten.
            // With a rate of 2 the fight must bring twice what the quest's own data says.
            Assert.Equal(usual * page.monster_list.Find(one => one.monster_name == boss)!.item_rate, brought);
            // Compares what the player owns as well, so the multiplied number must really be paid
            // and not only be shown.
            Assert.Equal(before + brought, (await Page()).event_item_list[0].item_count);
            met.Add(boss);
        }
        Assert.Equal(2, met.Count);
    }

    [Fact]
    public async Task Other_players_gain_points_each_day_and_a_season_is_paid()
    {
        await Enter();
        var first = await Top();
        await Summon(Anger, Anger, Anger);
        await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", Boss,
            "total_quest_count", "1", "battle_info", Json.Write(new BattleRecords.BattleLog()));
        Server.Cheats.Pass("2d");
        // The top of the list must have risen in two days.
        Assert.True(await Top() > first);

        Server.Cheats.Pass($"{master.Rules.season_days}d");
        // The points begin at zero again in the new season, and the finished one has sent its
        // prize.
        Assert.Equal(0, (await Page()).point);
        var presents = await Client.Get<UserPresentDto.UserPresentInfo>("user_present");
        Assert.Contains(presents.present_type_list[0].present_list, present => present.title.StartsWith("野次の総合"));

        async Task<int> Top() => (await Client.Get<UserQuestDto.UserBattleRankingInfo>("user_quest_event_ranking", "quest_group_id", Stall))
            .ranking_list[0].point;
    }

    /// <summary>The event begins after a scene of the last act, which some players reach late.</summary>
    [Fact]
    public async Task Nobody_is_told_of_an_event_before_it_begins()
    {
        const string soup = "300002", pages = "10000303";
        await Client.Begin();
        Server.Cheats.Open(pages);
        // Open makes the scene available without reading it, so the event must still be hidden.
        // Reading it below is what begins the event.
        Assert.Equal((false, false, false), await Told());
        await Client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", master.Quests[pages].story_id);
        Assert.Equal((true, true, true), await Told());

        // Asks the three places where a player could hear of the event: the posters at home, the
        // news and the list of events. All must change together.
        async Task<(bool Poster, bool News, bool Listed)> Told() => (
            (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).banner_list.Exists(poster => poster.load_url == soup),
            (await Client.Get<UserHomeDto.UserNewsInfo>("user_news")).news_list.Exists(article => article.link_url == soup),
            (await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_event", "quest_type_id", "3"))
                .quest_group_list.Exists(group => group.quest_group_id == soup));
    }

    [Fact]
    public async Task A_key_opens_a_door_until_midnight_and_is_not_spent_twice()
    {
        await Client.Begin();
        // Two keys, so that one is left after the first opening and a second one could be spent by
        // mistake.
        Server.Cheats.Give("大扉の合鍵×2");
        var doors = await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_event", "quest_type_id", "4");
        // Takes a door that is shut at the moment, as others may be open without a key.
        var shut = doors.quest_group_list.First(door => door.open_flag == "0").quest_group_id;
        var opened = await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_open", "quest_type_id", "4", "quest_group_id", shut);
        Assert.Equal("1", opened.quest_group_list.Find(door => door.quest_group_id == shut)!.open_flag);
        var keys = Keys(opened);
        Assert.NotEqual("0", (await Client.Post("user_quest_open", "quest_type_id", "4", "quest_group_id", shut)).error_code);

        // A key is needed again even after a win behind that door.
        string[] run = ["quest_id", shut + "01", "party_id", "1", "friend_user_id", "0", "friend_style_id", "0"];
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", run);
        var log = Json.Write(new BattleRecords.BattleLog { alive_count = 5, clear_time = 1 });
        await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", shut + "01", "battle_info", log);
        Server.Cheats.Give("迷兎の懐中時計");
        // Seven days later it is the same weekday, so a timetable by weekday would have this door
        // shut again.
        Server.Cheats.Pass("7d");
        // The error must name the key. Neither the earlier win nor the watch given above may
        // replace it, whether the quest is started or skipped.
        Assert.Contains("大扉の合鍵", (await Client.Post("user_quest_start", run)).error_msg);
        Assert.Contains("大扉の合鍵", (await Client.Post("user_quest_skip", [.. run, "last_skip_flag", "1"])).error_msg);
        var later = await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_event", "quest_type_id", "4");
        // The count equals the one after the first opening, so neither the second try nor the
        // refused start and skip has taken a key.
        Assert.Equal(("0", keys), (later.quest_group_list.Find(door => door.quest_group_id == shut)!.open_flag, Keys(later)));

        static int Keys(UserQuestDto.UserQuestMainInfo info) => info.item_list!.Find(item => item.item_id == "100008")!.item_count;
    }
}
