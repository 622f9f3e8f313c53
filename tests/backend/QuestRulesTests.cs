/*
 * Plays quests and scenes against a running server: a typical test begins an account, puts it in
 * position with Server.Cheats, sends requests and compares the answers. Client.Get is used where
 * the answer's data matters and Client.Post where its error_code or error_msg is the result, "0"
 * meaning accepted and "1000" refused. The account lives in the server, so the order of calls
 * within a test matters: values to compare are read just before the step under test. A fight is
 * always a user_quest_start followed by a user_quest_end, while scenes are read with user_story.
 * Only the test that opens every quest works on the backend's classes directly.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>What the server allows a player on the way to a quest.</summary>
public sealed class QuestRulesTests : ServerFixture
{
    const string Quest = "10000105", Chapter = "100001", Clocks = "110003";

    /// <summary>
    /// Keys and values alternate, and the quest comes first, so that run[2..] is everything but the
    /// quest and can follow another quest's id.
    /// </summary>
    static readonly string[] run = ["quest_id", Quest, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0"];

    /// <summary>
    /// The answer also carries the player's stamina, money and items, so tests use it to read those
    /// as well.
    /// </summary>
    Task<UserQuestDto.UserQuestInfo> LoadQuests() => Client.Get<UserQuestDto.UserQuestInfo>("user_quest", "quest_type_id", "1", "quest_group_id", Chapter);

    /// <summary>
    /// First throws if the item isn't in the list, so a missing entry fails the test instead of
    /// counting as zero.
    /// </summary>
    static int Count(IEnumerable<ItemEntity.ItemInfo> items, string id) => items.First(item => item.item_id == id).item_count;

    /// <summary>
    /// Fights a quest from start to end, with five members alive at the end and the given clear
    /// time. The quest must already be open.
    /// </summary>
    async Task<UserQuestDto.UserQuestEndInfo> Win(string quest, int seconds)
    {
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", ["quest_id", quest, .. run[2..]]);
        var log = new BattleRecords.BattleLog { alive_count = 5, clear_time = seconds };
        return await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", quest, "total_quest_count", "0", "battle_info", Json.Write(log));
    }

    [Fact]
    public async Task A_quest_can_be_skipped_once_it_was_won_if_the_player_can_pay()
    {
        await Client.Begin();
        // Opening a quest fulfils what it requires, so Quest counts as cleared here without a
        // fight.
        Server.Cheats.Open("10000106");
        // Enough for the two skips that succeed: the first leaves one clock, and the third attempt
        // is refused.
        Server.Cheats.Give("迷兎の懐中時計×2");
        // Cleared, but without any of its aims.
        Assert.Equal("1000", (await Client.Post("user_quest_skip", [.. run, "last_skip_flag", "1"])).error_code);
        // This win is what the refused skip lacked. The flag didn't decide it, since the same
        // request with last_skip_flag "1" is accepted further down.
        await Win(Quest, 60);

        // Read after the win, so that the differences below come from the skip alone.
        var before = await LoadQuests();
        var skipped = await Client.Get<UserQuestDto.QuestSkipInfo>("user_quest_skip", [.. run, "last_skip_flag", "0"]);
        var quest = skipped.quest_list.Find(quest => quest.quest_id == Quest)!;
        Assert.Equal((before.user_info.stamina - int.Parse(quest.stamina), 1), (skipped.user_info.stamina, Count(skipped.item_list, Clocks)));
        Assert.Equal(before.quest_list.Find(other => other.quest_id == Quest)!.clear_count + 1, quest.clear_count);
        Assert.NotEmpty(skipped.quest_reward_list);

        await Client.Get<UserQuestDto.QuestSkipInfo>("user_quest_skip", [.. run, "last_skip_flag", "1"]);
        // Read after the second skip, to show that the refused third one takes no stamina.
        var left = (await LoadQuests()).user_info.stamina;
        Assert.Equal("1000", (await Client.Post("user_quest_skip", [.. run, "last_skip_flag", "1"])).error_code);
        Assert.Equal(left, (await LoadQuests()).user_info.stamina);
    }

    /// <summary>The test tools can open any quest, and then the player has done exactly what that quest requires.</summary>
    [Fact]
    public void Every_quest_can_be_opened()
    {
        var context = new ServerContext(new() { AccountFolder = Folder + "/a", ContentFolder = Folder + "/c", Clock = Clock });
        // Each quest gets a new player, because opening one changes the account and would help the
        // quests after it.
        Assert.All(context.Master.Quests, quest =>
        {
            var player = new Account { UserId = "1", Name = "ミオ" };
            player.AdaptToTables(context.Master);
            var book = new QuestBook(context, player);
            book.Open(quest);
            // Null means that nothing keeps the quest closed any more. False means that opening
            // stopped short of clearing the quest itself.
            Assert.Equal((null, false), (book.WhyClosed(quest), book.IsCleared(quest.quest_id)));
        });
    }

    /// <summary>A refusal says what is missing.</summary>
    [Theory]
    [InlineData("30000306", "300003000021", "アケボノがLv.20になると")]
    [InlineData("30000306", "300003000031", "アケボノがLv.50になると")]
    [InlineData("30000201", "300002000021", "「塩か、味噌か」を読みおえると")]
    [InlineData("30000203", "300002000041", "前半の物語を読みおえると")]
    public async Task A_locked_scene_tells_what_it_waits_for(string opened, string story, string reason)
    {
        await Client.Begin();
        Server.Cheats.Open(opened);
        // Two rows open the same quest and differ only in the scene, so the level in the reason
        // must come from the scene. Only the beginning is compared, as the message may go on.
        Assert.StartsWith(reason, (await Client.Post("user_story", "story_id", story)).error_msg);
    }

    /// <summary>The game offers the story at the third heart.</summary>
    [Fact]
    public async Task A_Style_tells_its_story_at_the_third_heart()
    {
        const string teller = "01000010", story = "20000100021";
        await Client.Begin();
        Server.Cheats.Give("つづきのある絵本×20");
        // The loop has no step of its own: the server's answer to each gift moves it on. Before
        // each gift the story must still be refused, and the loop ends with the first gift that
        // reaches the level, so the last request tests the threshold itself.
        for (var hearts = 0; hearts < CommonConstants.GIFT_STORY_LV;)
        {
            Assert.Contains("なじみ度3で", (await Client.Post("user_story", "story_id", story)).error_msg);
            var given = await Client.Get<UserStyleDto.UserStyleUpdateInfo>("user_style_gift", "style_id", teller, "item_id", "500001");
            hearts = int.Parse(given.style_info.gift_lv);
        }
        Assert.Equal("0", (await Client.Post("user_story", "story_id", story)).error_code);
    }

    /// <summary>The card of a quest shows the rewards that are given, including their colours. ハウロ's stages are open before his own story is.</summary>
    [Theory]
    [InlineData("01000010")]
    [InlineData("01000020")]
    [InlineData("01000030")]
    [InlineData("07000010")]
    public async Task The_stages_of_a_Style_bring_what_their_cards_show(string style)
    {
        await Client.Begin();
        Server.Cheats.SetParty(80, Names(style));
        var road = await Client.Get<UserQuestDto.UserQuestInfo>("user_quest", "quest_type_id", "2", "quest_group_id", style);
        // Scenes, with story_flag "1", are read and not fought, so the first new stage without one
        // is taken.
        var quest = road.quest_list.First(quest => quest.story_flag == "0" && quest.status == (int)QuestStatus.NEW);
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", ["quest_id", quest.quest_id, .. run[2..]]);
        // An empty log reports nothing about the fight, and the stage still counts as cleared.
        var end = await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", "quest_id", quest.quest_id, "total_quest_count", "0", "battle_info", "{}");
        Assert.Equal(Once(quest.quest_reward_list), Once(end.quest_reward_list));

        // Keeps only the rewards for clearing, as pairs of id and count. Their order counts too,
        // since neither list is sorted.
        static IEnumerable<(string, int)> Once(List<UserQuestDto.QuestRewardInfo> rewards) =>
            rewards.Where(reward => reward.quest_reward_type_id == (int)QuestRewardType.CLEAR).Select(reward => (reward.reward_id, reward.reward_count));
    }

    /// <summary>A Style that the player already has isn't given again, and the card shows what comes instead.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_scene_brings_what_its_card_shows(bool isKnown)
    {
        const string scene = "10000104";
        await Client.Begin();
        Server.Cheats.Open(scene);
        if (isKnown) Server.Cheats.SetParty(1, "市場の呼び売り");
        // The card is read before the scene, as it must show beforehand what will come.
        var quest = (await LoadQuests()).quest_list.Find(quest => quest.quest_id == scene)!;
        await Client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", quest.story_id);
        // A scene's rewards arrive as presents, not in its own answer.
        var presents = (await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[0].present_list;
        // For a known Style no reward may be a Style; otherwise at least one must be.
        Assert.Equal(isKnown, quest.quest_reward_list.TrueForAll(reward => reward.reward_type_id != (int)RewardType.STYLE));
        // Both sides are sorted, so only the contents count. A present from anywhere else would
        // fail the test.
        Assert.Equal(quest.quest_reward_list.Select(reward => (reward.reward_id, reward.reward_count)).Order(),
            presents.Select(present => (present.reward_id, present.reward_count)).Order());
    }

    /// <summary>The last wave has the music of bosses, unless its boss has music of its own.</summary>
    [Theory]
    [InlineData("10000112", "01 01 02")]
    [InlineData("10000214", "01 01 03")]
    public async Task Each_wave_has_its_music(string quest, string music)
    {
        await Client.Begin();
        Server.Cheats.Open(quest);
        var fight = await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", ["quest_id", quest, .. run[2..]]);
        // One number for each wave in order, so "01 01 02" also checks that there are three waves.
        Assert.Equal(music, string.Join(' ', fight.battle_step_list.Select(wave => wave.bgm_no)));
    }

    /// <summary>A chest opens when its number of aims is reached, and not before.</summary>
    [Fact]
    public async Task Chests_of_a_chapter_are_given_once()
    {
        await Client.Begin();
        Server.Cheats.Open("10000108");
        // Noted once before the fights: the third value in each row is the total gained since
        // then, not the gain of that fight. The totals are 0, 0, 10 and again 10, because
        // repeating the last quest must not open the chest twice.
        var clocks = Count((await LoadQuests()).item_list!, Clocks);
        foreach (var (quest, seconds, chest) in new[] { ("10000102", 10, 0), ("10000105", 10, 0), ("10000106", 10, 10), ("10000106", 10, 10) })
        {
            await Win(quest, seconds);
            Assert.Equal(clocks + chest, Count((await LoadQuests()).item_list!, Clocks));
        }
    }

    /// <summary>A chapter that only opens on a later evening isn't announced.</summary>
    [Theory]
    [InlineData(false, "100001", "「第2幕　星を編む森」が\n開きました。")]
    [InlineData(true, "100001", "「第2幕　星を編む森」と\n「第1幕　くしゃみの途中の港」のハードが\n開きました。")]
    [InlineData(true, "100003", "「第3幕　おやすみ、クオリン」のハードが\n開きました。")]
    public async Task The_end_of_an_act_tells_what_it_has_opened(bool manyEvenings, string act, string news)
    {
        await Client.Begin();
        // Without this the whole act is played on the first evening, and the text leaves out the
        // hard mode.
        if (manyEvenings) Server.Cheats.Open(act == Chapter ? "10000114" : "10000313");
        Server.Cheats.Give("灯り油・大×9");
        var road = await Client.Get<UserQuestDto.UserQuestInfo>("user_quest", "quest_type_id", "1", "quest_group_id", act);
        var texts = new List<string>();
        // The statuses are those from before the loop. Quests that were still locked then are open
        // when their turn comes, because each one played opens the next, so the list must be in
        // playing order.
        foreach (var quest in road.quest_list.Where(quest => quest.status != (int)QuestStatus.CLEAR))
            texts.Add(quest.story_flag == "1"
                ? (await Client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", quest.story_id)).next_map_text
                : (await Win(quest.quest_id, 60)).quest_result_info.next_map_text);
        // The first text that isn't empty must also be the last of all: with five quests its index
        // must be 4. If all are empty, FindIndex gives -1 and the check fails.
        Assert.True(texts.FindIndex(text => text != "") == texts.Count - 1,
            $"The text about what an act opens belongs to its last quest. quest-groups.txt names that one under \"after\":\n{string.Join('\n', texts)}");
        Assert.Equal(news, texts[^1]);
    }

    /// <summary>The game was closed in the middle of the fight.</summary>
    [Fact]
    public async Task An_interrupted_fight_is_reported_once()
    {
        await Client.Begin();
        Server.Cheats.Open(Quest);
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", ["quest_id", Quest, .. run[2..]]);
        // The calls run from left to right, so the first start gets the message and the second
        // finds it already told.
        var (first, again) = (await Start(), await Start());
        Assert.Contains("「止まった花火」", first);
        Assert.Contains("スタミナ×", first);
        Assert.Equal("", again);

        async Task<string?> Start() => (await Client.Get<UserDeviceDto.GameStartInfo>("user_game_start")).message;
    }

    /// <summary>A refused start costs nothing.</summary>
    [Theory]
    [InlineData("party_id", "2")]
    [InlineData("friend_user_id", "nobody")]
    [InlineData("quest_id", "10000114")]
    public async Task A_start_with_an_empty_party_an_unknown_friend_or_a_locked_quest_is_refused(string key, string value)
    {
        await Client.Begin();
        Server.Cheats.Open(Quest);
        Server.Cheats.Give("灯り油・小×1");
        var before = (await LoadQuests()).user_info.stamina;
        // A copy, because run is shared by all tests of this class and a changed value would reach
        // the others.
        string[] keys = [.. run];
        // A value stands right after its key: "party_id" has index 2, so entry 3 becomes "2". The
        // other pairs stay valid, which leaves this one as the reason for the refusal.
        keys[Array.IndexOf(keys, key) + 1] = value;
        Assert.Equal("1000", (await Client.Post("user_quest_start", keys)).error_code);
        Assert.Equal(before, (await LoadQuests()).user_info.stamina);
    }

    [Fact]
    public async Task Gems_refill_stamina_up_to_its_maximum_and_lamp_oil_beyond_it()
    {
        await Client.Begin();
        Server.Cheats.Open(Quest);
        Server.Cheats.Give("ジェム×100, 灯り油・中×1");
        async Task<string> Fill(string item) => (await Client.Post("user_stamina", "item_id", item, "item_count", "1")).error_code;

        // Refused while stamina is still full. The quest started next makes room.
        Assert.Equal("1000", await Fill(CommonConstants.ITEM_FREE_MONEY_ID));
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", run);
        var before = (await LoadQuests()).user_info;
        Assert.Equal("0", await Fill(CommonConstants.ITEM_FREE_MONEY_ID));
        var full = (await LoadQuests()).user_info;
        // The gems fill up to the maximum exactly, and their price is taken once.
        Assert.Equal((full.stamina_max, before.total_money - full.stamina_price), (full.stamina, full.total_money));

        // There is one bottle, so the second attempt finds none, and gold isn't accepted for
        // stamina at all.
        Assert.Equal("0", await Fill(CommonConstants.ITEM_STAMINA_M_ID));
        Assert.Equal("1000", await Fill(CommonConstants.ITEM_STAMINA_M_ID));
        Assert.Equal("1000", await Fill(CommonConstants.ITEM_GOLD_ID));
        // Stamina was at its maximum, so the bottle's 60 points lie wholly above it, and the
        // refused attempts added nothing.
        Assert.Equal(full.stamina + 60, (await LoadQuests()).user_info.stamina);
    }

    [Fact]
    public async Task Every_kind_of_quest_has_its_place_and_a_door_takes_one_key()
    {
        await Client.Begin();
        var kinds = await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_event", "quest_type_id", "3");
        Assert.Equal([1, 2, 4, 5], kinds.quest_group_list.Select(group => group.quest_type_id));
        // A locked entry can be opened, and says there what it waits for.
        Assert.All(kinds.quest_group_list, kind => Assert.Equal("1", kind.open_flag));
        Server.Cheats.Open(Quest);
        kinds = await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_event", "quest_type_id", "3");
        // The fourth event waits for a scene of the last act.
        Assert.Equal([1, 2, 3, 3, 3, 4, 5], kinds.quest_group_list.Select(group => group.quest_type_id));

        // The first scenes have brought one key.
        var events = await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_event", "quest_type_id", "4");
        Assert.Equal(1, Count(events.item_list!, CommonConstants.ITEM_QUEST_OPEN_ID));
        var doors = events.quest_group_list;
        // Fails unless exactly one door is open without a key.
        var today = Assert.Single(doors, door => door.open_flag == "1");
        var locked = doors.FindAll(door => door != today);
        async Task<string> Open(UserQuestDto.QuestGroupInfo door) =>
            (await Client.Post("user_quest_open", "quest_type_id", "4", "quest_group_id", door.quest_group_id)).error_code;
        // The four calls run in this order and share one key. The door that is open already is
        // refused without taking it, the first locked one takes it, the same door is then refused
        // as open, and no key is left for the next.
        Assert.Equal(["1000", "0", "1000", "1000"], [await Open(today), await Open(locked[0]), await Open(locked[0]), await Open(locked[1])]);
        // A week later it is the same weekday again, and the door that the key had opened is
        // closed.
        Clock.Pass(TimeSpan.FromDays(7));
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.Equal("1000", (await Client.Post("user_quest", "quest_type_id", "4", "quest_group_id", locked[0].quest_group_id)).error_code);
    }
}
