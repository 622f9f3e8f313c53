
/*
 * Tests selling, locking, strengthening and awakening of equipment through the server's calls.
 * Each test gives itself equipment, gold and items with cheats, reads the pieces with Pieces to
 * learn their user_eq_id, and then sends requests that must be refused or must have an exact
 * result. Raise returns the bare answer so that refusals can be checked, and Read turns a
 * successful one into its data. Later expectations build on earlier refusals having cost nothing,
 * so the order of the requests matters.
 */
namespace MirelQuorin.Tests.Backend;

/// <summary>Equipment is sold, protected and strengthened; the server does its own calculations.</summary>
public sealed class EquipmentRaisingTests : ServerFixture
{
    async Task<List<EquipmentEntity.EqInfo>> Pieces() => (await Client.Get<UserDownloadDto.DownloadDataInfo>("download_data")).user_eq_list;

    /// <summary>
    /// The app_rate is 100.0 in each request, whatever the materials are worth, so a server that
    /// believed it would let the weak awakening below succeed. An item that is used twice is listed
    /// twice in items.
    /// </summary>
    async Task<ApiRecords.ResultInfo> Raise(string call, EquipmentEntity.EqInfo target, IEnumerable<EquipmentEntity.EqInfo> pieces, params string[] items) =>
        await Client.Post(call, "eq_id", target.eq_id, "user_eq_id", target.user_eq_id, "app_rate", "100.0",
            "user_eq_ids", Json.Write(pieces.Select(piece => piece.user_eq_id).ToList()), "item_ids", Json.Write(items.ToList()));

    /// <summary>
    /// Requires that the request was accepted. An awakening that fails by chance passes here too,
    /// because it is an accepted request whose result is "0".
    /// </summary>
    static UserEqDto.UserEqUpdateInfo Read(ApiRecords.ResultInfo answer)
    {
        Assert.Equal(("0", ""), (answer.error_code, answer.error_msg));
        return Json.Read<UserEqDto.UserEqUpdateInfo>(answer.data)!;
    }

    [Fact]
    public async Task All_that_was_chosen_is_sold_or_nothing()
    {
        await Client.Begin();
        Server.Cheats.Give("星飾りの杖×2, 金のタクト");
        // Both are read after the gifts and before any sale, so they are the base for the sums at
        // the end.
        var (pieces, gold) = (await Pieces(), (await Client.Get<UserEqDto.LocalEqInfo>("user_eq")).user_info.gold);
        var tact = pieces.Single(piece => piece.eq_id == "1004");
        await Client.Get<ApiRecords.BaseInfo>("user_eq_lock", "eq_id", tact.eq_id, "user_eq_id", tact.user_eq_id, "lock_flag", "1");
        async Task<ApiRecords.ResultInfo> Sell(params string[] ids) => await Client.Post("user_eq_sell", "user_eq_ids", Json.Write(ids.ToList()));

        // Takes in any wand the account owned before the gift, which is why the sums below use
        // wands.Length and not 2.
        var wands = pieces.Where(piece => piece.eq_id == "1001").Select(piece => piece.user_eq_id).ToArray();
        // The list holds wands that could be sold and the locked tact. The whole sale must be
        // refused; the next one does the same with an id that does not exist.
        Assert.NotEqual("0", (await Sell([.. wands, tact.user_eq_id])).error_code);
        Assert.NotEqual("0", (await Sell([.. wands, "none"])).error_code);
        Assert.Equal(pieces.Count, (await Pieces()).Count);
        // Naming a wand twice must not pay for it twice.
        Assert.NotEqual("0", (await Sell([.. wands, wands[0]])).error_code);
        var sold = Json.Read<UserEqDto.UserEqSellInfo>((await Sell(wands)).data)!;
        // A wand brings 200 gold, so two wands bring 400. As both numbers are compared with those
        // from before the refusals, this also shows that the refused sales changed nothing.
        Assert.Equal((gold + wands.Length * 200, pieces.Count - wands.Length), (sold.user_info.gold, sold.user_eq_list.Count));
    }

    [Fact]
    public async Task Materials_become_levels()
    {
        await Client.Begin();
        Server.Cheats.Give("三日月の弓, 星飾りの杖, 竹光「ほんもの」, 段ボールの胸当て, とぎ砂×2, つや出しロウ, GOLD×10000");
        var pieces = await Pieces();
        // Takes the first piece of that kind, as the account may own several.
        EquipmentEntity.EqInfo One(string id) => pieces.First(piece => piece.eq_id == id);
        var bow = One("1007");
        // Refused: another kind of equipment, an item for another kind, more items than there are, the piece itself.
        Assert.NotEqual("0", (await Raise("user_eq_strength", bow, [One("2001")])).error_code);
        Assert.NotEqual("0", (await Raise("user_eq_strength", bow, [], "600002")).error_code);
        Assert.NotEqual("0", (await Raise("user_eq_strength", bow, [], "600001", "600001", "600001")).error_code);
        Assert.NotEqual("0", (await Raise("user_eq_strength", bow, [bow])).error_code);

        // Green for green 150, red for green 100, and 400 for each item.
        var raised = Read(await Raise("user_eq_strength", bow, [One("1001"), One("1002")], "600001", "600001"));
        var after = raised.user_eq_list.Single(piece => piece.user_eq_id == bow.user_eq_id);
        Assert.Equal((1050, pieces.Count - 2), (after.total_exp, raised.user_eq_list.Count));
        // The used-up item may be missing from the list or stay in it with a count of zero.
        Assert.DoesNotContain(raised.item_list, item => item.item_id == "600001" && item.item_count > 0);

        // The table that the screen reads must agree with the result.
        var levels = (await Client.Get<UserEqDto.UserEqStrengthInfo>("user_eq_strength_info", "eq_id", bow.eq_id)).eq_lv_list;
        // The rows must be in rising order of total_exp for this to find the level reached: the
        // last one that 1050 is enough for. What is still needed is that row's total_next_exp less
        // 1050.
        var level = levels.Last(one => one.total_exp <= 1050);
        Assert.Equal((after.lv, after.atk, after.need_exp), (level.lv, level.atk, level.total_next_exp - 1050));
    }

    [Fact]
    public async Task An_awakening_with_all_chances_succeeds_and_one_without_costs_the_materials()
    {
        await Client.Begin();
        Server.Cheats.Give("三日月の弓, 竹光「ほんもの」, 消えない火花, GOLD×100000");
        var pieces = await Pieces();
        var bow = pieces.First(piece => piece.eq_id == "1007");
        var terms = (await Client.Get<UserEqDto.UserEqAwakeInfo>("user_eq_awake_info", "eq_id", bow.eq_id, "user_eq_id", bow.user_eq_id)).eq_awake_info;
        // The terms describe the next step: the limit would become 41 for 4000 gold. After the
        // success the piece has 41 and the terms have moved on to 42 and 8000.
        Assert.Equal(("41", 4000), (terms.max_lv, terms.use_gold));
        var awoke = Read(await Raise("user_eq_awake", bow, [], "700001"));
        Assert.Equal(("1", "41", "42", 8000), (awoke.result, awoke.user_eq_list.Single(piece => piece.user_eq_id == bow.user_eq_id).max_lv,
            awoke.eq_awake_info.max_lv, awoke.eq_awake_info.use_gold));

        // The chance is five in a hundred, whatever the client says, and with this server's random numbers it fails.
        var failed = Read(await Raise("user_eq_awake", bow, [pieces.First(piece => piece.eq_id == "1002")]));
        // The limit stays at 41 while the material is gone, which tells a failed awakening from a
        // refused one.
        Assert.Equal(("0", "41"), (failed.result, failed.user_eq_list.Single(piece => piece.user_eq_id == bow.user_eq_id).max_lv));
        Assert.DoesNotContain(failed.user_eq_list, piece => piece.eq_id == "1002");

        // Each of these has half a chance, so two of them always succeed.
        Server.Cheats.Give("三日月の弓×10, GOLD×100000");
        // The raised bow is of the same kind, so it is left out by its own id; a piece cannot be
        // its own material. The ten new bows make five pairs, each with 50 + 50 = 100 chances.
        foreach (var pair in (await Pieces()).Where(piece => piece.eq_id == "1007" && piece.user_eq_id != bow.user_eq_id).Chunk(2))
            Assert.Equal("1", Read(await Raise("user_eq_awake", bow, pair)).result);
    }
}
