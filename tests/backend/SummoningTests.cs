/*
 * Checks draws in two ways. Most tests order them over HTTP through Draw and compare balances,
 * items and logs before and after. The test of the rates asks the server for what it shows, then
 * rolls on a GachaBook of its own, since so many draws would be too many calls. Begin must come
 * first in each test, and gifts from Server.Cheats must come before the balance is read.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>Draws: the rates that are shown are true, and what is paid for arrives.</summary>
public sealed class SummoningTests : ServerFixture
{
    /// <summary>
    /// Rolls for each group in the test of the rates. The tolerance there is computed from it, so
    /// it may be changed without touching the formula.
    /// </summary>
    const int Draws = 100_000;

    /// <summary>
    /// Orders a draw that must succeed; more takes further keys and values in turn. Tests that
    /// expect a refusal call Client.Post themselves.
    /// </summary>
    Task<UserGachaDto.UserGachaExec> Draw(string id, params string[] more) =>
        Client.Get<UserGachaDto.UserGachaExec>("user_gacha_exec", ["gacha_id", id, "gacha_count", "1", .. more]);

    /// <summary>
    /// An item that isn't in the list counts as 0, so the result can be compared before and after a
    /// draw.
    /// </summary>
    async Task<int> Count(string item) =>
        (await Client.Get<UserGachaDto.UserGachaInfo>("user_gacha")).item_list!.Find(owned => owned.item_id == item)?.item_count ?? 0;

    [Fact]
    public async Task The_free_ten_are_announced_until_they_have_come()
    {
        await Client.Begin();
        // Asks for the home screen anew at each call. Posters carry 10001, while the draw itself
        // is ordered as 100011.
        async Task<IEnumerable<string>> Posters() => (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).banner_list.Select(poster => poster.load_url);
        Assert.Equal(2, (await Posters()).Count(draw => draw == "10001"));
        await Draw("100011");
        Assert.DoesNotContain("10001", await Posters());
    }

    [Fact]
    public async Task The_free_draw_of_each_day_is_counted()
    {
        await Client.Begin();
        // Reads the counter of the last button in the group. Single also fails if the group is
        // missing or listed twice.
        async Task<string> Left() =>
            (await Client.Get<UserGachaDto.UserGachaInfo>("user_gacha")).gacha_group_list.Single(draw => draw.gacha_group_id == "10002").gacha_list[^1].counter;
        Assert.EndsWith("あと1回", await Left());
        await Draw("100021");
        Assert.EndsWith("あと0回", await Left());
        // The day passes through the server's own cheat here, not through the test's clock as in
        // the other tests.
        Server.Cheats.Pass("1d");
        Assert.EndsWith("あと1回", await Left());
    }

    [Fact]
    public async Task A_fortune_slip_that_the_player_cant_pay_shows_its_price()
    {
        await Client.Begin();
        async Task<string> Counter() =>
            (await Client.Get<UserGachaDto.UserGachaInfo>("user_gacha", "gacha_type_id", "7")).gacha_group_list[0].gacha_list[0].counter;
        // After the first evening the player can pay for one slip.
        Assert.EndsWith("あと1回", await Counter());
        // Spends those means in the shop instead of on a slip, so the counter must change from a
        // number of draws to a price.
        await Client.Get<UserShopDto.UserShopInfo>("user_shop_buy", "buy_type_id", "2", "shop_id", "140003", "buy_count", "2");
        Assert.StartsWith("GOLD", await Counter());
    }

    /// <summary>The tolerance is five standard deviations: among all entries of all draws, one in ten thousand runs would fail.</summary>
    [Fact]
    public async Task The_rates_that_are_shown_are_those_that_are_drawn()
    {
        await Client.Begin();
        // A separate context with a fixed seed: the rolls are the same in each run and don't touch
        // the running server's accounts. Its folders lie within Folder, which is deleted at the
        // end.
        var context = new ServerContext(new() { AccountFolder = Folder + "/a", ContentFolder = Folder + "/c", Seed = 3 });
        var book = new GachaBook(context, new Account { UserId = "1" });
        var groups = (await Client.Get<UserGachaDto.UserGachaInfo>("user_gacha", "platform_id", "1")).gacha_group_list;
        groups.AddRange((await Client.Get<UserGachaDto.UserGachaInfo>("user_gacha", "gacha_type_id", "7")).gacha_group_list);
        // Makes sure that no group slips past the check unnoticed. The number has to be changed
        // along with the draws on offer.
        Assert.Equal(11, groups.Count);
        foreach (var group in groups)
        {
            var rolled = Enumerable.Range(0, Draws).Select(_ => book.Roll(context.Master.GachaGroups[group.gacha_group_id])).ToList();
            // Counted by id and rarity together, because a lot is looked up by both below.
            var things = rolled.CountBy(reward => (reward.reward_id, reward.rarity)).ToDictionary();
            var stars = rolled.CountBy(reward => reward.rarity).ToDictionary();
            // A lot that never came counts as 0. For a rare one Near may accept that: at 0.02%, 20
            // are expected and up to 27 may be missing.
            foreach (var lot in group.gacha_loto_list) Near(lot.rate, things.GetValueOrDefault((lot.reward_info.reward_id, lot.reward_info.rarity)), group);
            // Small deviations in one direction could pass lot by lot, yet add up within a rarity.
            foreach (var rate in group.gacha_rarity_list) Near(rate.rate, stars.GetValueOrDefault(rate.rarity), group);
            // Near looks just at what is shown. A thing that is drawn without being listed makes
            // the count too high, and a listed one that never came makes it too low.
            Assert.Equal(group.gacha_loto_list.Count, things.Count);
        }

        static void Near(string shown, int drawn, UserGachaDto.GachaGroupInfo group)
        {
            // The rate comes as a percentage with a point. Without the invariant culture, a
            // computer set to a decimal comma would misread it.
            var rate = double.Parse(shown, System.Globalization.CultureInfo.InvariantCulture) / 100;
            // The rates that are shown are rounded to two places.
            var off = Math.Abs(drawn - rate * Draws) - .00005 * Draws;
            // At 1%, 1000 of 100,000 are expected and the standard deviation is about 31.5. Five
            // of them and 5 for rounding allow 838 to 1162.
            Assert.True(off <= 5 * Math.Sqrt(rate * (1 - rate) * Draws), $"{group.gacha_title}: {shown}% are drawn {drawn} times of {Draws}");
        }
    }

    [Fact]
    public async Task A_draw_is_paid_and_booked_once_also_if_its_answer_is_lost()
    {
        await Client.Begin();
        Server.Cheats.Give("ジェム×1000");
        // Read after the gift, so the price of 1000 can be subtracted from it below.
        var before = (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).user_info.total_money;
        var stubs = await Count("100009");
        Server.Faults.Drop("user_gacha_exec");
        // The client sees a broken connection and can't know whether the draw has been booked.
        await Assert.ThrowsAsync<HttpRequestException>(() => Draw("100023"));
        // The repeated call meets a new server, so what is known about the first one must come
        // from the saved files.
        Restart();
        // Must directly precede the draw: the next call then carries the number of the lost one.
        // With a new number it would be another order.
        Client.Repeat();
        var drawn = await Draw("100023");
        Assert.Equal((10, before - 1000), (drawn.gacha_loto_list.Count, drawn.user_info.total_money));
        Assert.Equal(stubs + 10, await Count("100009"));
        // A new Style is given once; one that the player already has is replaced by a pattern.
        Assert.All(drawn.gacha_loto_list, lot => Assert.Equal(lot.new_flag == "1", lot.change_reward_info == null));
        // Holds also if one Style came several times among the ten: the player has it once.
        Assert.All(drawn.gacha_loto_list, lot => Assert.Single(drawn.user_style_list!, style => style.style_id == lot.reward_info.reward_id));
        var log = (await Client.Get<UserGachaDto.UserGachaLog>("user_gacha_log")).gacha_log_list;
        // One entry is from the first evening, the other from this draw. A second booking would
        // make three.
        Assert.Equal(2, log.Count);
        // The newest entry comes first, and its results stand in the order of the answer.
        Assert.Equal(drawn.gacha_loto_list.Select(lot => lot.reward_info.reward_name), log[0].gacha_loto_list.Select(lot => lot.reward_info.reward_name));
        // As for the second of two taps, or if the gems were spent on another device meanwhile.
        Assert.Contains("足りません", (await Client.Post("user_gacha_exec", "gacha_id", "100023", "gacha_count", "1")).error_msg);
    }

    [Fact]
    public async Task Free_and_cheap_draws_come_once_a_day()
    {
        await Client.Begin();
        Server.Cheats.Give("GOLD×10000");
        await Draw("100021");
        Assert.Contains("明日", (await Client.Post("user_gacha_exec", "gacha_id", "100021", "gacha_count", "1")).error_msg);
        var gold = (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).user_info.gold;
        // Two buttons lie side by side, and each costs what is written on it.
        Assert.Equal(gold - 3000, (await Draw("400011")).user_info.gold);
        // Half of 3000 is 1500, so both draws together have cost 4500.
        Assert.Equal(gold - 4500, (await Draw("400011", "half_price_flag", "1")).user_info.gold);
        Assert.Contains("半額", (await Client.Post("user_gacha_exec", "gacha_id", "400011", "gacha_count", "1", "half_price_flag", "1")).error_msg);
        // This draw has no half price, so the flag is refused instead of being ignored.
        Assert.Contains("半額", (await Client.Post("user_gacha_exec", "gacha_id", "100022", "gacha_count", "1", "half_price_flag", "1")).error_msg);
        Clock.Pass(TimeSpan.FromDays(1));
        await Draw("100021");
        // The half price is back on the next day: another 1500 makes 6000.
        Assert.Equal(gold - 6000, (await Draw("400011", "half_price_flag", "1")).user_info.gold);
        Assert.Equal("1000", (await Client.Post("user_gacha_exec", "gacha_id", "100001", "gacha_count", "1")).error_code);
    }
}
