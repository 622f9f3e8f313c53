/*
 * Plays runs of a dungeon with several floors and checks what the server remembers between calls.
 * Each test opens a run with Enter, sends floors through Fight and Win, and calls Look for the run
 * as the server now sees it. The run a test holds is a snapshot, so it has to be fetched again
 * before HP or floor states are checked. Styles and floors are taken from the answers and not from
 * fixed ids.
 */
namespace MirelQuorin.Tests.Backend;

/// <summary>A run through the forest: what is lost on one floor is missing on the next, whatever happens in between.</summary>
public sealed class ForestTests : ServerFixture
{
    const string Wood = "500001", AfterTheFirstAct = "10000201";

    async Task<UserQuestDto.UserDungeonInfo> Enter()
    {
        // The order matters: the account must exist before the cheat can open quests for it, and
        // the forest is started only after that.
        await Client.Begin();
        Server.Cheats.Open(AfterTheFirstAct);
        return await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon_start", "quest_group_id", Wood);
    }

    /// <summary>
    /// This is more than a reading call: once the last floor is won, the first look delivers the
    /// result and the next one finds no run.
    /// </summary>
    Task<UserQuestDto.UserDungeonInfo> Look() => Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon");

    /// <summary>
    /// Builds alternating names and values for user_quest_start. Floors count from 1 while
    /// quest_list counts from 0, and places in the party count from 1: Floor(run, 2, a, b) takes
    /// quest_list[1] and puts a at 1 and b at 2. Without a party, style_ids is an empty list.
    /// </summary>
    static string[] Floor(UserQuestDto.UserDungeonInfo run, int floor, params string[] party) =>
    [
        "quest_id", run.quest_list[floor - 1].quest_id, "total_quest_count", "1", "party_id", "1", "formation_id", run.formation_list[0].formation_id,
        "style_ids", Json.Write(party.Select((style, place) => new StyleEntity.QuestStylePosInfo { style_id = style, pos_id = place + 1 }).ToList()),
        "friend_user_id", "0", "friend_style_id", "0",
    ];

    Task<UserQuestDto.UserQuestStartInfo> Fight(UserQuestDto.UserDungeonInfo run, int floor, params string[] party) =>
        Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", Floor(run, floor, party));

    /// <summary>
    /// The HP given here is what the server has to carry to the next floor; the battle log itself
    /// stays empty.
    /// </summary>
    Task<UserQuestDto.UserQuestEndInfo> Win(UserQuestDto.UserDungeonInfo run, int floor, params (string Style, int Hp)[] left) =>
        Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", run.quest_list[floor - 1].quest_id, "total_quest_count", "1",
            "battle_info", Json.Write(new BattleRecords.BattleLog()), "param_list", SerializeHp(left));

    /// <summary>
    /// Serves for enemies as well as for the party, as the test of a retreat shows.
    /// </summary>
    static string SerializeHp(IEnumerable<(string Style, int Hp)> left) =>
        Json.Write(left.Select(unit => new BattleRecords.BattleParamLog { style_id = unit.Style, hp = unit.Hp }).ToList());

    static int Hp(UserQuestDto.UserDungeonInfo run, string style) => run.quest_style_list.Single(member => member.style_id == style).hp;

    /// <summary>
    /// As the tests below show, 3 is a floor that was won, 2 one whose fight has begun, 1 the next
    /// to be fought and 0 one that can't be entered yet.
    /// </summary>
    static IEnumerable<int> States(UserQuestDto.UserDungeonInfo run) => run.quest_list.Select(floor => floor.status);

    /// <summary>Two Styles of different characters.</summary>
    static (string, string) Two(UserQuestDto.UserDungeonInfo run)
    {
        // Choosing by chara_id keeps two Styles of one character out of the same party. The run
        // must offer at least two characters, or the second index throws.
        var people = run.quest_style_list.DistinctBy(member => member.chara_id).ToList();
        return (people[0].style_id, people[1].style_id);
    }

    [Fact]
    public async Task HP_carries_over_from_floor_to_floor_and_through_a_restart()
    {
        var run = await Enter();
        var (first, second) = Two(run);
        await Fight(run, 1, first, second);
        await Win(run, 1, (first, 123), (second, 0));
        Restart();

        run = await Look();
        Assert.Equal((123, 0), (Hp(run, first), Hp(run, second)));
        Assert.Equal([3, 1, 0, 0, 0], States(run));
        // Refused because the second member has 0 HP. The line after is refused because floor 3
        // isn't open. Neither attempt may begin a fight, since floor 2 is started properly
        // afterwards.
        Assert.NotEqual("0", (await Client.Post("user_quest_start", Floor(run, 2, first, second))).error_code);
        Assert.NotEqual("0", (await Client.Post("user_quest_start", Floor(run, 3, first))).error_code);
        Assert.Equal(123, (await Fight(run, 2, first)).battle_style_list.Single(unit => unit.style_id == first).hp_now);
    }

    [Fact]
    public async Task An_interrupted_fight_starts_again_with_the_same_party()
    {
        var run = await Enter();
        var (first, second) = Two(run);
        await Fight(run, 1, first);
        await Win(run, 1, (first, 123));
        await Fight(run, 2, first, second);
        Restart();

        run = await Look();
        Assert.Equal([3, 2, 0, 0, 0], States(run));
        // The second fight was never reported, so the HP is still that from the end of floor 1.
        Assert.Equal(123, Hp(run, first));
        // A device that doesn't know this run sends no party.
        var again = await Fight(run, 2);
        Assert.Equal([first, second], again.battle_style_list.Select(unit => unit.style_id));
        Assert.Equal(123, again.battle_style_list[0].hp_now);
        await Win(run, 2, (first, 100), (second, 50));
        Assert.Equal([3, 3, 1, 0, 0], States(await Look()));
    }

    [Fact]
    public async Task After_a_retreat_the_party_has_no_HP_and_the_enemies_keep_their_damage()
    {
        var run = await Enter();
        var (first, second) = Two(run);
        var enemy = (await Fight(run, 1, first)).monster_list[0].style_id;
        // The param_list names the enemy and not the party: 77 is what it has left, and the next
        // fight against it must start from there.
        await Client.Get<ApiRecords.BaseInfo>("user_quest_retire", "quest_id", run.quest_list[0].quest_id, "status", "5", "param_list", SerializeHp([(enemy, 77)]));

        run = await Look();
        Assert.Equal(0, Hp(run, first));
        // The floor returns to 1, so it can be tried again, but only with a Style that wasn't in
        // the lost party.
        Assert.Equal([1, 0, 0, 0, 0], States(run));
        Assert.Equal(77, run.quest_list[0].monster_list.Single(foe => foe.style_id == enemy).hp);
        Assert.Equal(77, (await Fight(run, 1, second)).monster_list.Single(foe => foe.style_id == enemy).hp_now);
    }

    [Fact]
    public async Task Top_is_paid_for_once_and_ends_the_run()
    {
        var run = await Enter();
        var (first, _) = Two(run);
        foreach (var floor in Enumerable.Range(1, run.quest_list.Count))
        {
            await Fight(run, floor, first);
            await Win(run, floor, (first, 10));
        }
        var top = await Look();
        // The result is shown while play_flag is still "1". This very look closes the run, so the
        // rewards can't appear a second time.
        Assert.Equal(("1", "1"), (top.result_flag, top.play_flag));
        Assert.NotEmpty(top.reward_list);
        var after = await Look();
        Assert.Equal(("0", "0"), (after.result_flag, after.play_flag));
        Assert.Empty(after.reward_list);
    }

    [Theory]
    [InlineData(-400)]
    [InlineData(23)]
    public async Task Run_lasts_a_day_whatever_the_clock_does(int hours)
    {
        await Enter();
        Clock.Pass(TimeSpan.FromHours(hours));
        // The time left is in seconds, at most 86400. With the clock set back by 400 hours, plain
        // subtraction would give 1526400, so the server has to limit it; after 23 hours about 3600
        // remain.
        Assert.InRange((await Look()).last_play_time, 1, 24 * 60 * 60);
    }

    /// <summary>Wherever the player was when the time ran out, the run is shown once more, at its end, and left from there.</summary>
    [Theory]
    [InlineData(true, 25)]
    [InlineData(false, 25)]
    [InlineData(false, 400)]
    public async Task An_expired_run_is_shown_until_the_player_leaves_it(bool fights, int hours)
    {
        var run = await Enter();
        var (first, _) = Two(run);
        if (fights) await Fight(run, 1, first);
        Clock.Pass(TimeSpan.FromHours(hours));
        // A fight that began in time may still be reported after the time has run out. Floor 1
        // then counts as won, which is why floor 2 is tried below.
        if (fights) await Win(run, 1, (first, 10));
        // Looks twice because, unlike a run that reached the top, an expired one must survive
        // being looked at. Only user_quest_dungeon_return ends it.
        for (var look = 0; look < 2; look++)
        {
            run = await Look();
            Assert.Equal(("1", 0), (run.play_flag, run.last_play_time));
            Assert.Contains("制限時間", (await Client.Post("user_quest_start", Floor(run, fights ? 2 : 1, first))).error_msg);
        }
        Assert.Equal("0", (await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon_return")).play_flag);
        Assert.Equal("0", (await Look()).play_flag);
    }
}
