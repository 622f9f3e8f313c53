/*
 * Checks the server's shop from outside: the inherited client buys over HTTP, and Pay reports a
 * payment as the storefront would. What costs money takes two steps: Pay announces it under a
 * payment id, then Fetch claims it with the same id. Exchanges for items take one step, without a
 * payment. Time stands still unless a test moves Clock, so stock and passes change at known
 * moments. The tests call Client.Begin first, because the fixture has merely logged in.
 */
namespace MirelQuorin.Tests.Backend;

/// <summary>Whatever is paid for arrives, exactly once.</summary>
public sealed class ShopTests : ServerFixture
{
    /// <summary>
    /// The id of TenDraws is used twice: as the ware that is paid for, and as the gacha_id with
    /// which the draw is claimed.
    /// </summary>
    const string Gems = "200001", Pass = "200011", TenDraws = "500011";

    /// <summary>
    /// Claims a payment that was reported before. A refusal fails the test right here, because
    /// Client.Get insists on error code 0.
    /// </summary>
    Task<UserShopDto.UserShopInfo> Fetch(string sold, string payment) =>
        Client.Get<UserShopDto.UserShopInfo>("user_shop_buy", "buy_type_id", "1", "shop_id", sold, "buy_count", "1", "payment_id", payment);

    /// <summary>
    /// Goes through Post instead of Get, so that a refusal comes back as text and doesn't fail the
    /// test.
    /// </summary>
    async Task<string?> Refused(params string[] keys) => (await Client.Post("user_shop_buy", keys)).error_msg;

    async Task<List<UserPresentDto.PresentInfo>> Presents() =>
        (await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[0].present_list;

    [Fact]
    public async Task A_payment_is_worth_what_it_was_made_for_and_only_once()
    {
        await Client.Begin();
        // Nobody has reported this payment id, so a claim from the client alone must not be
        // believed.
        Assert.Contains("確認できません", await Refused("buy_type_id", "1", "shop_id", Gems, "buy_count", "1", "payment_id", "nobody's"));
        // The report for "a" comes twice and must be accepted twice, or the storefront would see a
        // failure. "cheap" pays 120 for a dearer pack: the report is accepted, but the claim below
        // is refused.
        Assert.True(await Pay("a", Gems, 120) && await Pay("a", Gems, 120) && await Pay("cheap", "200004", 120));
        Assert.False(await Pay("b", Gems, 0));
        Assert.Contains("確認できません", await Refused("buy_type_id", "1", "shop_id", "200004", "buy_count", "1", "payment_id", "cheap"));
        // The same claim is made twice. Both answers show 100, where a second credit would show
        // 200.
        Assert.Equal((100, 100), ((await Fetch(Gems, "a")).user_info.charge_money, (await Fetch(Gems, "a")).user_info.charge_money));
        // Two entries, not three: the repeated report of "a" adds none. The underpaid pack is
        // listed too, and the later payment comes first.
        Assert.Equal(["ジェム2,500個", "ジェム100個"], (await Client.Get<ApiRecords.UserPaymentLog>("user_payment_log")).payment_list.Select(one => one.item_name));
    }

    [Fact]
    public async Task The_larger_a_pack_the_more_gems_it_brings_for_the_money()
    {
        await Client.Begin();
        var shop = await Client.Get<UserShopDto.UserShopInfo>("user_shop", "buy_type_id", "1");
        var (held, worth) = (shop.user_info.total_money, new List<double>());
        foreach (var pack in shop.shop_group_list[0].shop_list)
        {
            var price = int.Parse(pack.price);
            // The pack's id also serves as its payment id, which keeps the payments of this loop
            // apart.
            Assert.True(await Pay(pack.shop_id, pack.shop_id, price));
            var now = (await Fetch(pack.shop_id, pack.shop_id)).user_info.total_money;
            // The gems that this pack added, divided by its price. The balance before it is
            // carried along in held, so earlier packs don't count.
            worth.Add((now - held) / (double)price);
            held = now;
        }
        // Holds if the values strictly rise in the order of the list. Two equal ones fail as well:
        // 1, 2, 2 would become 1, 2 on the left.
        Assert.Equal(worth.Distinct().Order(), worth);
        // A single pack would pass the check above without proving anything.
        Assert.True(worth.Count > 1);
    }

    /// <summary>
    /// The game was killed at some point after the payment: the next start brings what was paid for, and a late request for it brings nothing more.
    /// </summary>
    [Fact]
    public async Task What_was_paid_and_never_fetched_comes_with_the_next_visit()
    {
        await Client.Begin();
        // Whatever the first visit brings must be in the count before the payments are made, or it
        // would be taken for paid goods.
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        var waiting = (await Presents()).Count;
        Assert.True(await Pay("gems", Gems, 120) && await Pay("pass", Pass, 610) && await Pay("draws", TenDraws, 1000));
        // Nothing has been claimed yet, so the payments must have been saved to outlast this.
        Restart();
        var home = await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.Equal(("1", "あと15日"), (home.limited_15_flag, home.limited_15_time));
        // A second visit must not deliver again: the three payments together stand for 11 more
        // presents, not 22.
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.Equal(waiting + 11, (await Presents()).Count);
        // The late claim succeeds, but credits nothing, since the gems have already come another
        // way.
        Assert.Equal(0, (await Fetch(Gems, "gems")).user_info.charge_money);
        // The late draw still shows its ten results, yet the number of presents stays the same.
        var draw = await Client.Get<UserGachaDto.UserGachaExec>("user_gacha_exec", "gacha_id",
            TenDraws, "gacha_count", "1", "payment_id", "draws", "platform_id", "1");
        Assert.Equal((10, waiting + 11), (draw.gacha_loto_list.Count, (await Presents()).Count));
    }

    /// <summary>The shorter pass also skips less, so it would add nothing while the longer one is valid.</summary>
    [Fact]
    public async Task A_pass_is_sold_only_if_it_adds_something()
    {
        const string longPass = "200012";
        await Client.Begin();
        // Pays for a pass, claims it and returns the buy flags of the second group as one string,
        // a digit for each pass: "01" means that just the second can be bought.
        async Task<string> Sold(string pass, int price)
        {
            Assert.True(await Pay(pass, pass, price));
            return string.Concat((await Fetch(pass, pass)).shop_group_list[1].shop_list.Select(one => one.buy_flag));
        }
        Assert.Equal("01", await Sold(Pass, 610));
        // The first pass lasts 15 days. After 16 it has run out, so "00" below is due to the
        // longer pass alone.
        Clock.Pass(TimeSpan.FromDays(16));
        Assert.Equal("00", await Sold(longPass, 1220));
    }

    [Fact]
    public async Task Things_are_exchanged_as_long_as_there_are_any_and_they_can_be_paid()
    {
        await Client.Begin();
        Server.Cheats.Give("屋台の木札×1000, 召喚の半券×100");
        Task<UserShopDto.UserShopInfo> Exchange(string id, int count) =>
            Client.Get<UserShopDto.UserShopInfo>("user_shop_buy", "buy_type_id", "2", "shop_id", id, "buy_count", $"{count}");

        // One piece costs 60 of the 1000 tags, which leaves 940, and one more piece is in stock.
        var stall = (await Exchange("120001", 1)).shop_group_list[1];
        Assert.Equal(("940", "1"), (stall.item_count, stall.shop_list[0].limit_count));
        Assert.Contains("あと1個", await Refused("buy_type_id", "2", "shop_id", "120001", "buy_count", "2"));
        // Succeeds because the refused order for two has left the last piece in stock.
        await Exchange("120001", 1);
        Assert.Contains("売り切れ", await Refused("buy_type_id", "2", "shop_id", "120001", "buy_count", "1"));
        Assert.Contains("足りません", await Refused("buy_type_id", "2", "shop_id", "120006", "buy_count", "9999"));
        Assert.NotEqual("", await Refused("buy_type_id", "2", "shop_id", "120006", "buy_count", "-1"));
        // The remaining stock stays, and new stock is added.
        Clock.Pass(TimeSpan.FromDays(14));
        // Both pieces were sold, so these 4 have come within the 14 days.
        Assert.Equal("4", (await Client.Get<UserShopDto.UserShopInfo>("user_shop", "buy_type_id", "2")).shop_group_list[1].shop_list[0].limit_count);

        // This can be bought only once, ever.
        Server.Cheats.Give("dezaの絵の具×300");
        var paints = await Exchange("130031", 1);
        Assert.Equal("0", paints.shop_group_list[2].shop_list.Find(one => one.shop_id == "130031")!.limit_count);
        // Far longer than the 14 days that refilled the stall above.
        Clock.Pass(TimeSpan.FromDays(400));
        Assert.Contains("売り切れ", await Refused("buy_type_id", "2", "shop_id", "130031", "buy_count", "1"));

        // Takes whichever ware costs 80 in the first group, so the test doesn't depend on its id.
        // Once bought, it leaves the list and arrives as a present under that id.
        var wish = (await Client.Get<UserShopDto.UserShopInfo>("user_shop", "buy_type_id", "2"))
            .shop_group_list[0].shop_list.First(one => one.price == "80").shop_id;
        Assert.DoesNotContain((await Exchange(wish, 1)).shop_group_list[0].shop_list, one => one.shop_id == wish);
        Assert.Contains(await Presents(), present => present.reward_id == wish);
    }

    /// <summary>Players must be able to read before they pay that さかさ手鏡 weakens all Styles but one.</summary>
    [Theory]
    [InlineData("くすくす笑いの宝珠", "消費MP-4")]
    [InlineData("もらい泣きの宝珠", "味方1人のHPを8%回復")]
    [InlineData("芯切りばさみ", "Lv.1　ATK+330", "300%のダメージ")]
    [InlineData("さかさ手鏡", "ATK-250", "どんでん返しの魔女が着けると、逆になる")]
    [InlineData("濃いめの紅茶", "なじみ度")]
    public async Task What_is_sold_tells_what_it_does(string ware, params string[] words)
    {
        await Client.Begin();
        // Asks for the list without buying, so the words must be readable beforehand.
        var shop = await Client.Get<UserShopDto.UserShopInfo>("user_shop", "buy_type_id", "2");
        var description = shop.shop_group_list.SelectMany(group => group.shop_list).First(one => one.item_name == ware).description;
        Assert.All(words, word => Assert.Contains(word, description));
    }

    [Fact]
    public async Task A_code_counts_once_however_it_is_typed()
    {
        await Client.Begin();
        // Ten wrong codes in a row must not lock the player out: the right one still counts
        // afterwards.
        for (var i = 0; i < 10; i++) Assert.Contains("見つかりません", (await Client.Post("user_serial_entry", "serial_code", "KONBANWO")).error_msg);
        // Spaces around it, a full-width first letter and small letters: it must still be read as
        // KONBANWA, which is then refused as used.
        await Client.Get<ApiRecords.BaseInfo>("user_serial_entry", "serial_code", " ｋonbanwa ");
        Assert.Contains("もう使いました", (await Client.Post("user_serial_entry", "serial_code", "KONBANWA")).error_msg);
        Assert.Contains(await Presents(), present => present.title == "こんばんは、の贈り物");
    }
}
