/*
 * Checks that an action counts once when its answer is lost, and that the game can ask for the
 * outcome later. Lose sends a call whose answer never arrives and returns its number;
 * RequestAnswer asks the server about that number; the tests then compare the account file before
 * and after. Two theories take each entry of the actions table through the same steps, while the
 * other tests look at the summary of rewards, returned costs, outdated fights and moved accounts.
 * Client.Begin, directly or through Prepare, comes first wherever the client needs an account of
 * its own.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>Each tap counts once, and the player learns what it has brought even if the answer was lost.</summary>
public sealed class LostAnswerTests : ServerFixture
{
    /// <summary>
    /// Receipt holds JSON within JSON: the inner text has its own escaped quotes. Both ids in it
    /// read "receipt", the id under which Purchase registers the payment.
    /// </summary>
    const string Quest = "10000105", Masked = "30000108", Mask = "120001", Receipt = """{"transactionID":"receipt","json":"{\"orderId\":\"receipt\"}"}""";

    /// <summary>
    /// This and victory must stay above actions. Static fields are initialised in the order of the
    /// text, so the table would otherwise be built from null.
    /// </summary>
    static readonly string[] run = ["quest_id", Quest, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0"];
    static readonly string victory = Json.Write(new BattleRecords.BattleLog { alive_count = 5, clear_time = 60 });

    /// <summary>Something that a player taps.</summary>
    /// <param name="Count">How often it has counted so far.</param>
    /// <param name="Before">What must be done before it.</param>
    sealed record PlayerAction(string Call, string[] Keys, Func<Account, int> Count, Func<LostAnswerTests, Task>? Before = null);

    /// <summary>
    /// Count must rise by exactly 1 for each success, whatever it reads. Raising uses up an item,
    /// so its stock is negated: from 3 to 2 left means from -3 to -2. The password can only go from
    /// 0 to 1. "quest start" allows for a quest without an entry, while "quest end" and "skip" read
    /// the entry directly and rely on Before to have created it.
    /// </summary>
    static readonly Dictionary<string, PlayerAction> actions = new()
    {
        ["draw"] = new("user_gacha_exec", ["gacha_id", "100022", "gacha_count", "1"], player => player.Ever["draw 100022"]),
        ["paid draw"] = new("user_gacha_exec", ["gacha_id", "500011", "gacha_count", "1", "payment_id", "ten", "platform_id", "1"],
            player => player.Ever["draw 500011"],
            test => test.Pay("ten", "500011", 1000)),
        ["omikuji"] = new("user_gacha_exec", ["gacha_id", "700011", "gacha_count", "1"], player => player.Ever["draw 700011"]),
        ["vote"] = new("user_chara_recomend_post", ["chara_id", "01", "all_flag", "0"], player => player.Ever["vote"]),
        ["exchange"] = new("user_shop_buy", ["buy_type_id", "2", "shop_id", "120001", "buy_count", "1"], player => player.Ever["sold 120001"]),
        ["purchase at DMM"] = Purchase("1", "payment_id", "a"),
        ["purchase at Niji"] = Purchase("6", "payment_id", "a"),
        ["purchase in a phone's store"] = Purchase("3", "receipt", Receipt),
        ["quest start"] = new("user_quest_start", run, player => player.Quests.GetValueOrDefault(Quest)?.Plays ?? 0),
        ["quest end"] = new("user_quest_end", ["quest_id", Quest, "battle_info", victory],
            player => player.Quests[Quest].Clears, test => test.Client.Post("user_quest_start", run)),
        ["skip"] = new("user_quest_skip", [.. run, "last_skip_flag", "1"], player => player.Quests[Quest].Clears, async test =>
        {
            // The quest is played and won once before the skip. This win is already part of the
            // count that a test takes after Prepare, so only the skip itself is measured.
            await test.Client.Post("user_quest_start", run);
            await test.Client.Post("user_quest_end", "quest_id", Quest, "battle_info", victory);
        }),
        ["raising"] = new("user_style_strength",
            ["style_id", "01000010", "user_style_id", "0", "item_list", """[{"item_id":"300012","item_count":1}]"""], player => -player.Count("300012")),
        ["password"] = new("user_data_pass", ["pass", "Abcd1234"], player => player.TransferPass == "" ? 0 : 1),
        ["inquiry"] = new("user_inquiry", ["inquiry_type_id", "1", "body_text", "月は、だれのもの？", "mail_address", "", "device_model", ""],
            player => player.Ever["inquiry"]),
    };

    /// <summary>
    /// Builds a purchase for one platform. The payment is registered in Before, under the bare id,
    /// whereas the call for the phone's store sends the whole receipt around it. The integer
    /// division turns the balance into a number of purchases: 100 to 199 count as one, 200 as two,
    /// so a purchase booked twice would show.
    /// </summary>
    static PlayerAction Purchase(string platform, string key, string proof) => new(
        "user_shop_buy", ["buy_type_id", "1", "shop_id", "200001", "buy_count", "1", "platform_id", platform, key, proof],
        player => player.Count(CommonConstants.ITEM_CHARGE_MONEY_ID) / 100,
            test => test.Pay(key == "receipt" ? "receipt" : proof, "200001", 120, int.Parse(platform)));

    /// <summary>
    /// The theories get names instead of the entries themselves, because an entry holds delegates,
    /// which a test runner can't store or show. Each test looks its entry up again.
    /// </summary>
    public static TheoryData<string> Actions => [.. actions.Keys];

    /// <summary>
    /// Worked out anew at each use, so it follows the client when its UserId changes. The name
    /// hides System.IO.File inside this class, which is why that one is written out in full below.
    /// </summary>
    string File => Path.Combine(Folder, "accounts", Client.UserId + ".json");

    /// <summary>
    /// Reads the file instead of asking the server, so an action counts only once it has been
    /// saved.
    /// </summary>
    int Count(PlayerAction action) => action.Count(new SavedAccount(File).Account);

    /// <summary>
    /// Gives the account what the actions in the table use up. Take the first Count after this
    /// call, since the steps done here may change it.
    /// </summary>
    async Task<PlayerAction> Prepare(string name)
    {
        await Client.Begin();
        Server.Cheats.Open(Quest);
        Server.Cheats.Give("ジェム×1000, GOLD×10000, 屋台の木札×100, 赤の台本×3, 迷兎の懐中時計×3");
        // Comes after the cheats, because the steps of "quest end" and "skip" start a quest that
        // must be open by then.
        if (actions[name].Before is { } before) await before(this);
        return actions[name];
    }

    /// <summary>
    /// Tests that read reward_list, return_list or present_flag from the outcome pass true for
    /// left.
    /// </summary>
    Task<ApiRecords.ResultInfo> RequestAnswer(string number, bool left) =>
        Client.Post(ApiConstants.API_USER_ANSWER, "open_number", number, "left_flag", left ? "1" : "0");

    /// <summary>
    /// Sends the action and expects its answer to be lost. Only the call and its keys are used, so
    /// tests that never count may pass a Count that returns 0.
    /// </summary>
    async Task<string> Lose(PlayerAction action)
    {
        Server.Faults.Drop(action.Call);
        await Assert.ThrowsAsync<HttpRequestException>(() => Client.Post(action.Call, action.Keys));
        // From here on calls carry no number. A later numbered call tells the server that the last
        // answer has arrived, after which the lost one could no longer be asked for.
        Client.SendsNumber = false;
        return Client.Number;
    }

    [Theory]
    [MemberData(nameof(Actions))]
    public async Task A_lost_answer_waits_until_it_is_asked_for(string name)
    {
        var action = await Prepare(name);
        var before = Count(action);
        var number = await Lose(action);
        // After the restart the answer can only come from disk. The login, the reading calls and a
        // payment for another product follow, and none of them may push it out.
        Restart();
        await Client.LogIn();
        await Client.Get<UserDeviceDto.GameStartInfo>("user_game_start");
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        await Client.Get<UserGachaDto.UserGachaLog>("user_gacha_log");
        Assert.True(await Pay("other", "200011", 610));
        Restart();

        // The data is unpacked twice: it holds an outcome, whose answer is itself the text of the
        // complete answer to the lost call.
        var outcome = Json.Read<ApiRecords.CallOutcome>((await RequestAnswer(number, false)).data)!;
        var answer = Json.Read<ApiRecords.ResultInfo>(outcome.answer)!;
        Assert.Equal("0", answer.error_code);
        Assert.Contains($"\"api_name\":\"{action.Call}\"", answer.data);
        Assert.Equal(before + 1, Count(action));

        // The original call arrives late.
        Client.SendsNumber = true;
        // The next call carries the old number again. It must get the stored data word for word
        // and leave the count at before + 1, not before + 2.
        Client.Repeat(number);
        Assert.Equal(answer.data, (await Client.Post(action.Call, action.Keys)).data);
        Assert.Equal(before + 1, Count(action));
    }

    [Theory]
    [MemberData(nameof(Actions))]
    public async Task A_call_that_arrives_after_the_question_about_it_does_nothing(string name)
    {
        var action = await Prepare(name);
        var before = Count(action);
        // Here the question overtakes the call. Having said that it knows nothing of "late", the
        // server must refuse a call with that number from then on; otherwise a player who was told
        // that nothing happened would still pay.
        Assert.Equal(ApiConstants.ERROR_CODE_DATA_NOT_FOUND, (await RequestAnswer("late", false)).error_code);
        Client.Repeat("late");
        Assert.NotEqual("0", (await Client.Post(action.Call, action.Keys)).error_code);
        Assert.Equal(before, Count(action));
        // Another tap is a new call.
        Assert.Equal("0", (await Client.Post(action.Call, action.Keys)).error_code);
        Assert.Equal(before + 1, Count(action));
    }

    /// <summary>A game that was closed has kept the report of a won fight. When it sends the report, a new fight against the same enemies has begun.</summary>
    [Theory]
    [InlineData("user_quest_start", "user_quest_end")]
    [InlineData("user_battle_start", "user_battle_end")]
    public async Task An_old_victory_wins_no_new_fight(string start, string end)
    {
        await Client.Begin();
        Server.Cheats.Open(Quest);
        // The last opponent in the list is used for both fights, so nothing but the number of the
        // start tells them apart.
        var enemy = (await Client.Get<UserBattleDto.UserBattleInfo>("user_battle")).battle_user_list[^1].user_id;
        // Holds the keys of a quest and of a duel together, so that one array serves both cases.
        string[] fight = [.. run, "battle_user_id", enemy];
        var begun = new List<string>();
        // The second start replaces the first, which was never finished. Only begun[1] stands for
        // a running fight.
        for (var i = 0; i < 2; i++)
        {
            Assert.Equal("0", (await Client.Post(start, fight)).error_code);
            begun.Add(Client.Number);
        }
        Restart();
        // The whole text is compared, so a refused report may not change anything in the account,
        // not just its victories.
        var before = System.IO.File.ReadAllText(File);
        Assert.Equal(ApiConstants.ERROR_CODE_DATA_NOT_FOUND, (await Report(begun[0])).error_code);
        Assert.Equal(before, System.IO.File.ReadAllText(File));
        Assert.Equal("0", (await Report(begun[1])).error_code);

        // FIGHT_NUMBER names the start that the report belongs to. It is a key of its own, apart
        // from the number of the reporting call.
        Task<ApiRecords.ResultInfo> Report(string number) =>
            Client.Post(end, [.. fight, "battle_info", victory, "status", "1", ApiConstants.FIGHT_NUMBER, number]);
    }

    /// <summary>The next call tells the server that the last answer has arrived. From then on the last call can't be repeated.</summary>
    [Fact]
    public async Task A_call_that_is_repeated_after_a_later_one_does_nothing()
    {
        var action = await Prepare("draw");
        await Client.Post(action.Call, action.Keys);
        var first = Client.Number;
        await Client.Post(actions["vote"].Call, actions["vote"].Keys);
        // Taken after the first draw, which did count. The repeated one must add nothing to it.
        var before = Count(action);
        Client.Repeat(first);
        Assert.NotEqual("0", (await Client.Post(action.Call, action.Keys)).error_code);
        Assert.Equal(before, Count(action));
    }

    /// <summary>
    /// A ticket goes straight to the player's items (flag 0), a Style into the present box (flag
    /// 1). Where name is null, Names looks it up from the id. Here 120001 is an id in the shop; in
    /// Mask the same digits are the id of an item.
    /// </summary>
    [Theory]
    [InlineData("120001", "召喚チケット", "0")]
    [InlineData("03000010", null, "1")]
    public async Task A_player_who_restarted_the_game_reads_what_came_and_where_it_is(string sold, string? name, string boxed)
    {
        // Used for the things it gives; the entry it returns isn't needed.
        await Prepare("exchange");
        Server.Cheats.Give("召喚の半券×10");
        var number = await Lose(new("user_shop_buy", ["buy_type_id", "2", "shop_id", sold, "buy_count", "1"], _ => 0));
        var result = Json.Read<ApiRecords.CallOutcome>((await RequestAnswer(number, true)).data)!;
        Assert.Equal((name ?? Names(sold), 1, boxed), (Assert.Single(result.reward_list).reward_name, result.reward_list[0].reward_count, result.present_flag));
        // A purchase that went through has nothing to give back.
        Assert.Null(result.return_list);
        // No other player can ask for it.
        using var other = new TestClient(() => Server.Port, "other device");
        await other.LogIn();
        Assert.Equal("10000", (await other.Post(ApiConstants.API_USER_ANSWER, "open_number", number, "left_flag", "1")).error_code);
    }

    [Fact]
    public async Task Pieces_that_were_taken_out_of_a_large_present_are_counted_once()
    {
        await Client.Begin();
        Server.Cheats.Send("金のタクト×1000");
        var present = (await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[2].present_list.Single().present_id;
        var number = await Lose(new("user_present_receive", ["present_ids", Json.Write(new[] { present })], _ => 0));
        // The reward must equal what left the present: if 400 of the 1000 remained, it would read
        // 600. Some have to remain, or Find would return null and the test would fail.
        var result = Json.Read<ApiRecords.CallOutcome>((await RequestAnswer(number, true)).data)!;
        Assert.Equal((1000 - new SavedAccount(File).Account.Presents.Find(left => left.Id == present)!.Count, "0"),
            (Assert.Single(result.reward_list).reward_count, result.present_flag));
    }

    /// <summary>The present box holds one thing of each kind.</summary>
    [Fact]
    public async Task All_presents_that_were_opened_are_listed()
    {
        // The separator is the one that the cheat reads and that Split uses below, so the text can
        // serve as the order and as the expected list.
        const string things = "麦わらの庭師, 段ボールの胸当て, 息をのむ宝珠, 紙ひこうきの陣, 赤の台本";
        await Client.Begin();
        Server.Cheats.Send(things);
        var presents = Json.Write(new SavedAccount(File).Account.Presents.ConvertAll(present => present.Id));
        // The inner Lose runs first, as its result is the number to ask about.
        var result = Json.Read<ApiRecords.CallOutcome>((await RequestAnswer(await Lose(new("user_present_receive", ["present_ids", presents], _ => 0)), true)).data)!;
        // Looks only for names that are missing. Further rewards in the list don't matter.
        Assert.Empty(things.Split(", ").Except(result.reward_list.Select(thing => thing.reward_name)));
    }

    /// <summary>There may be too many things to name them all.</summary>
    [Fact]
    public void The_rewards_of_two_answers_are_added_up_and_the_rarest_comes_first()
    {
        // GOLD is in both answers and adds up to 200 + 200 = 400. The sorting goes by rarity, 5,
        // 3, 1, so the orb leads although it comes from the earlier answer.
        var earlier = Bringing(("月の宝珠", 5, 1), ("GOLD", 1, 200));
        Assert.Equal(["月の宝珠×1", "紅茶×1", "GOLD×400"],
            Bringing(("紅茶", 3, 1), ("GOLD", 1, 200)).MergeGains(earlier).Gains.Select(thing => $"{thing.reward_name}×{thing.reward_count}"));

        // The name also serves as the id, so things with the same name are the same thing when
        // they are merged.
        static SavedAnswer Bringing(params (string Name, int Rarity, int Count)[] things) =>
            new() { Gains = [.. things.Select(thing => new Thing(RewardType.ITEM, thing.Name, thing.Name, thing.Rarity).ToReward(thing.Count))] };
    }

    [Fact]
    public async Task The_rewards_of_a_story_are_listed_once_and_are_in_the_present_box()
    {
        await Prepare("vote");
        Server.Cheats.Open("10000201");
        var number = await Lose(new("user_story", ["story_id", "10002000011"], _ => 0));
        var result = Json.Read<ApiRecords.CallOutcome>((await RequestAnswer(number, true)).data)!;
        // The complete list is compared, so a reward that was listed both as gained and as put
        // into the box would fail the test.
        Assert.Equal(["ジェム×10", "麦わらの庭師×1"], result.reward_list.Select(thing => $"{thing.reward_name}×{thing.reward_count}").Order());
        Assert.Equal("1", result.present_flag);
    }

    /// <summary>The account that moved here has the answer, but the game still asks as the one that was played on this device before.</summary>
    [Fact]
    public async Task The_answer_to_a_move_can_be_requested_before_the_login()
    {
        using var old = new TestClient(() => Server.Port, "old device");
        await old.Begin();
        // The code comes from the login, the password from the next call. The move needs both.
        var code = (await old.LogIn()).trancefar_id;
        await old.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", "Abcd1234");
        var number = await Lose(new("user_data_copy", ["trancefar_id", code, "pass", "Abcd1234"], _ => 0));
        Restart();
        // Client hasn't logged in since the move, yet it must get the answer, which already names
        // the other account.
        var result = Json.Read<ApiRecords.CallOutcome>((await RequestAnswer(number, true)).data)!;
        Assert.Contains(old.UserId, result.answer);
        // Searches every file, the stored answers included: the password may not be written
        // anywhere as plain text.
        Assert.DoesNotContain(Directory.GetFiles(Folder, "*", SearchOption.AllDirectories), file => System.IO.File.ReadAllText(file).Contains("Abcd1234"));
        await Client.LogIn();
        Assert.Equal(old.UserId, Client.UserId);
    }

    [Theory]
    [InlineData("10s")]
    [InlineData("1d")]
    public async Task A_duel_that_never_opened_costs_no_challenge(string later)
    {
        await Client.Begin();
        var before = await Royale();
        var number = await Lose(new("user_battle_start", ["battle_user_id", before.battle_user_list[0].user_id, "party_id", "1"], _ => 0));
        // Ten seconds and a whole day must end the same way. Comparing for equality catches a
        // challenge that stays lost as well as one that is given back on top of a full count.
        Server.Cheats.Pass(later);
        Assert.NotNull(Json.Read<ApiRecords.CallOutcome>((await RequestAnswer(number, true)).data)!.return_list);
        Assert.Equal(before.battle_count, (await Royale()).battle_count);

        Task<UserBattleDto.UserBattleInfo> Royale() => Client.Get<UserBattleDto.UserBattleInfo>("user_battle");
    }

    /// <summary>Also gives back items that the tables no longer have, though it can't name them.</summary>
    [Theory]
    [InlineData(Mask, "いかりの面 3", "スタミナ 6")]
    [InlineData("999999", "スタミナ 6")]
    public async Task A_fight_that_never_opened_returns_its_cost_once(string paid, params string[] named)
    {
        await Client.Begin();
        Server.Cheats.Open(Masked);
        Server.Cheats.Give("いかりの面×3");
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        // Bag adds the known masks to those kept under the id in paid. In the second case three
        // masks turn from 3 + 0 into 0 + 3, so the sum is the same once they have come back as an
        // unknown item.
        var before = Bag();
        var number = await Lose(new("user_quest_start",
            ["quest_id", Masked, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0", "item_ids", Json.Write(new[] { Mask, Mask, Mask })], _ => 0));
        // Proves that the lost call did take its cost; without this the later comparison could
        // pass for a fight that never began.
        Assert.NotEqual(before, Bag());
        // The server must be down while its file is edited, or it could overwrite the change. The
        // edit swaps the mask's id for paid: the first case changes nothing, the second leaves an
        // id that has no name, so only the stamina can be listed.
        Server.Dispose();
        var saved = new SavedAccount(File);
        saved.Account.Fight!.Paid = saved.Account.Fight.Paid.ToDictionary(cost => cost.Key == Mask ? paid : cost.Key, cost => cost.Value);
        saved.Save();
        Restart();
        // The second question must name the same things again but return nothing more. The restart
        // in between means that this has to be remembered on disk.
        for (var i = 0; i < 2; i++)
        {
            var result = Json.Read<ApiRecords.CallOutcome>((await RequestAnswer(number, true)).data)!;
            Assert.Equal(named, result.return_list!.Select(thing => $"{thing.reward_name} {thing.reward_count}").Order());
            Assert.Equal(before, Bag());
            Restart();
        }

        (int, int) Bag() => new SavedAccount(File).Account is var player
            ? (player.Stamina.Points, player.Count(Mask) + player.Unknown.Items.GetValueOrDefault(paid)) : default;
    }
}
