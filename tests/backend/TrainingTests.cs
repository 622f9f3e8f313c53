/*
 * Checks how a trainee learns from teachers, and how boosts are used up on the way. Two tests work
 * directly on Training and TrainingBook with tables and accounts in memory, where single lessons
 * can be given. The others go through the server: they start a fight with a teacher and boosts,
 * end or skip it, and read the quest list for what has changed. Boosts are taken at the start of a
 * fight, rewards come at its end.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>アケボノ, whom an event raises. The choice of teachers decides what he learns first, but not what he can do in the end.</summary>
public sealed class TrainingTests : ServerFixture
{
    /// <summary>
    /// Event is both the id of the quest group and the trainee's key. Honey and FullHouse are
    /// boosts; Medal is a reward and serves as an item that can't be used as one.
    /// </summary>
    const string Event = "300003", FirstFight = "30000302", Boldan = "09", Canarie = "0A", Honey = "120011", FullHouse = "120012", Medal = "110101";

    static readonly Master master = Master.Load();

    [Fact]
    public void The_order_of_teachers_makes_no_difference_in_the_end()
    {
        // Empty: nobody has taught him yet, so the first figures below are those he starts with.
        var had = new Dictionary<string, int>();
        var training = new Training(master, master.Trainees[Event], had);
        Assert.Equal((1, 3, 3200, 0f), (training.Level.Level, training.Rarity, Now().hp, Now().avd));

        // Stops midway, far below the 2745 that he can learn in total.
        training.Teach(Boldan, 457);
        Assert.InRange(Now().hp, 7700, 7900);
        Assert.Equal(1500, Now().skt);

        // These are more lessons than one teacher can give: the other teachers give the rest.
        for (var i = 0; i < 30; i++) training.Teach(Boldan, 100);
        // 457 and 30 times 100 would be 3457, but the total stops at 2745.
        Assert.Equal((50, 6, 2745), (training.Level.Level, training.Rarity, training.Total));
        Assert.Equal((12400, 5000, 5200, 0f), (Now().hp, Now().atk, Now().skt, Now().avd));

        // Fills a new record at each call, so no figures are left over from an earlier state.
        StyleEntity.BaseParamInfo Now()
        {
            var figures = new StyleEntity.BaseParamInfo();
            training.Fill(figures, false);
            return figures;
        }
    }

    [Fact]
    public async Task A_fight_teaches_him_once_and_boosts_are_used_up()
    {
        await Client.Begin();
        Server.Cheats.Open("30000303");
        Server.Cheats.Give("はちみつ湯, 大入り袋");

        var quests = await Client.Get<UserQuestDto.UserQuestInfo>("user_quest", "quest_type_id", "3", "quest_group_id", Event);
        Assert.Equal([Honey, FullHouse], quests.event_item_list.Select(item => item.item_id));
        // The teachers take the place of friends in the quest list, with their ids as user ids.
        Assert.Equal([Boldan, "04", Canarie],
            quests.quest_list.Find(quest => quest.quest_id == FirstFight)!.friend_style_list.Select(teacher => teacher.user_id));

        // 0D isn't among the teachers listed above. This start and the next are refused without
        // using a boost, since the third still finds both.
        Assert.Equal("1000", (await Start("0D")).error_code);
        Assert.Equal("1000", (await Start(Canarie, Medal)).error_code);
        Assert.Equal("0", (await Start(Canarie, Honey, FullHouse)).error_code);
        // A won fight may bring another boost.
        quests = await Client.Get<UserQuestDto.UserQuestInfo>("user_quest", "quest_type_id", "3", "quest_group_id", Event);
        Assert.All(quests.event_item_list, item => Assert.Equal(0, item.item_count));
        // The same fight is ended twice, each time as a call with a number of its own. Both
        // answers name the same rewards, but the sums below are 20 and 10, not 40 and 20.
        for (var i = 0; i < 2; i++)
        {
            var end = await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", FirstFight, "battle_info", "{}");
            Assert.Equal(("アケボノ", "20"), (end.party_exp_list[^1].chara_name, end.party_exp_list[^1].add_exp));
            Assert.Contains(end.quest_reward_list, reward => (reward.reward_id, reward.reward_count) == (Medal, 10));
        }
        quests = await Client.Get<UserQuestDto.UserQuestInfo>("user_quest", "quest_type_id", "3", "quest_group_id", Event);
        Assert.Equal((20, 10, 10), (quests.style_info_grow!.total_exp, quests.score, quests.total_score));
    }

    [Fact]
    public void No_boost_is_used_for_lessons_once_everything_is_learned()
    {
        var context = new ServerContext(new() { AccountFolder = Folder + "/a", ContentFolder = Folder + "/c" });
        // Two of each, so that both could be used again in the second fight.
        var player = new Account { Items = { [Honey] = 2, [FullHouse] = 2 } };
        var book = new TrainingBook(context, player);
        Assert.Equal([Honey, FullHouse], book.UseBoosts(master.Quests[FirstFight], [Honey, FullHouse], skips: false));
        // More than he can learn, so nothing is left for lessons afterwards.
        book.Find(Event)!.Teach(Boldan, 9999);
        // Honey is left out although the player asks for it, because it helps with lessons.
        // FullHouse still counts, so 1 and 0 remain of two each.
        Assert.Equal([FullHouse], book.UseBoosts(master.Quests[FirstFight], [Honey, FullHouse], skips: false));
        Assert.Equal((1, 0), (player.Count(Honey), player.Count(FullHouse)));
    }

    /// <summary>Ten runs were ordered with one boost. They use it and any that they find on the way, then go on without.</summary>
    [Fact]
    public async Task Runs_go_on_when_the_boosts_are_used_up()
    {
        await Client.Begin();
        Server.Cheats.Open("30000303");
        // Wins the fight once in the ordinary way, and without boosts, before it is skipped.
        await Start(Canarie);
        var log = Json.Write(new BattleRecords.BattleLog { alive_count = 5, clear_time = 1 });
        await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", FirstFight, "battle_info", log);
        Server.Cheats.Give("迷兎の懐中時計×10, 大入り袋");
        var runs = new List<int>();
        // The number of boosts before the run that comes next; one has just been given.
        var left = 1;
        for (var run = 1; run <= 10; run++)
        {
            // FullHouse is ordered in all ten runs, also when none is left: the run must then
            // succeed without it.
            var skipped = await Client.Get<UserQuestDto.QuestSkipInfo>("user_quest_skip", "quest_id", FirstFight, "party_id", "1", "friend_user_id", Canarie,
                "friend_style_id", "0", "item_ids", Json.Write(new[] { FullHouse }), "last_skip_flag", run == 10 ? "1" : "0");
            runs.Add(skipped.quest_reward_list.Find(reward => reward.reward_id == Medal)!.reward_count);
            // Compared before left is renewed, because what counts is whether there was a boost
            // when the run began: 10 medals with it, 5 without.
            Assert.Equal(left > 0 ? 10 : 5, runs[^1]);
            // May also rise, if the run has brought another boost.
            left = skipped.event_item_list!.Find(item => item.item_id == FullHouse)!.item_count;
        }
        // Proves that the boosts did run out; otherwise the loop would have checked the doubled
        // reward alone.
        Assert.Contains(5, runs);
        // Other items can't be used as boosts.
        Assert.Equal("1000", (await Client.Post("user_quest_skip", "quest_id", FirstFight, "party_id", "1", "friend_user_id", Canarie, "friend_style_id", "0",
            "item_ids", Json.Write(new[] { Medal }), "last_skip_flag", "1")).error_code);
    }

    /// <summary>
    /// Returns the envelope unchecked, so that callers can expect a refusal. Without boosts, an
    /// empty list is sent.
    /// </summary>
    Task<ApiRecords.ResultInfo> Start(string teacher, params string[] boosts) => Client.Post(
        "user_quest_start", "quest_id", FirstFight, "total_quest_count", "1", "party_id", "1", "friend_user_id", teacher, "friend_style_id", "0",
        "item_ids", Json.Write(boosts));
}
