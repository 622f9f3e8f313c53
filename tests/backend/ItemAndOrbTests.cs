
/*
 * Sells items and moves orbs on a running server and checks the numbers in its answers. Each test
 * stocks a new account through Server.Cheats, reads a first state, acts through Client and
 * compares the outcome with that state. Post gives the raw answer with its error code, for calls
 * that may be refused; Get gives the typed data.
 */
namespace MirelQuorin.Tests.Backend;

/// <summary>Items and orbs are sold for what they are worth, and an orb changes the skill that holds it.</summary>
public sealed class ItemAndOrbTests : ServerFixture
{
    async Task<UserStyleDto.LocalStyleInfo> Styles() => await Client.Get<UserStyleDto.LocalStyleInfo>("user_style");

    [Fact]
    public async Task Only_what_is_there_and_has_a_price_is_sold()
    {
        await Client.Begin();
        Server.Cheats.Give("赤の台本×3, 大扉の合鍵");
        var home = await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        ItemEntity.ItemInfo One(string name) => home.item_list!.Find(item => item.item_name == name)!;
        var book = One("赤の台本");
        async Task<ApiRecords.ResultInfo> Sell(string id, int count) => await Client.Post("user_item_sell", "item_id", id, "item_count", $"{count}");
        // One more than there are, none, a negative count, an item without a price and an unknown
        // id. They come before the real sale, so whatever a refused one took or paid would show in
        // the sums below, which start from the first reading.
        foreach (var (id, count) in new[] { (book.item_id, book.item_count + 1),
            (book.item_id, 0), (book.item_id, -1), (One("大扉の合鍵").item_id, 1), ("none", 1) })
            Assert.NotEqual("0", (await Sell(id, count)).error_code);
        var sold = Json.Read<UserHomeDto.UserItemSellInfo>((await Sell(book.item_id, 2)).data)!;
        Assert.Equal(home.user_info.gold + 2 * book.sell_gold, sold.user_info.gold);
        Assert.Equal(book.item_count - 2, sold.item_list.Find(item => item.item_id == book.item_id)!.item_count);
    }

    [Fact]
    public async Task Matching_equipment_and_the_orb_on_a_skill_count_in_the_fight()
    {
        const string guard = "09000020";
        await Client.Begin();
        Server.Cheats.Give("百年目の門番, 門番のドアノッカー, くすくす笑いの宝珠");
        // Fight looks for this style among those of party 1, so it has to stand there before the
        // first fight starts.
        await Client.Get<UserPartyDto.PartyInfo>("user_party_update", "party_id", "1", "auto_type_id", "0", "pos_id", "5", "style_id", guard);
        async Task<StyleEntity.BattleStyleInfo> Fight() => (await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start",
            "quest_id", "10000102", "party_id", "1", "friend_user_id", "0", "friend_style_id", "0")).battle_style_list.Single(style => style.style_id == guard);

        Server.Cheats.Open("10000102");
        var before = await Fight();
        var room = await Styles();
        await Client.Get<UserStyleDto.UserStyleEqInfo>("user_style_eq", "style_id", guard, "edit_type_id", "1", "slot_id", "31", "eq_type_id", "3",
            "user_eq_id", room.eq_list.Single(piece => piece.eq_id == "3101").user_eq_id);
        await Client.Get<UserOrbDto.UserOrbSkillInfo>("user_orb_skill", "style_id", guard, "skill_id", before.skill_list[0].skill_id,
            "user_orb_id", room.user_orb_list.Single().user_orb_id);
        var after = await Fight();
        // 400, doubled for the Style that it was made for, and times 1.2 in its colour.
        Assert.Equal((before.hp + 960, before.skill_list[0].cost_mp - 4), (after.hp, after.skill_list[0].cost_mp));
    }

    [Fact]
    public async Task An_orb_is_on_one_skill_at_a_time_and_a_skill_has_one_orb()
    {
        await Client.Begin();
        Server.Cheats.Give("くすくす笑いの宝珠, 手拍子の宝珠×2");
        var before = await Styles();
        // Two orbs of a kind are two entries with ids of their own. The last one is used here; the
        // other has to be left over at the end.
        var (laugh, clap) = (before.user_orb_list.Single(orb => orb.orb_id == "2"), before.user_orb_list.Last(orb => orb.orb_id == "4"));
        var style = before.style_list[0];
        var skill = style.skill_list.First(skill => skill.orb_display_flag == "1");
        async Task<UserOrbDto.UserOrbSkillInfo> Put(string holder, string on, UserOrbDto.UserOrbInfo orb) =>
            await Client.Get<UserOrbDto.UserOrbSkillInfo>("user_orb_skill", "style_id", holder, "skill_id", on, "user_orb_id", orb.user_orb_id);
        int Cost(List<StyleEntity.StyleInfo> styles) =>
            styles.Find(one => one.style_id == style.style_id)!.skill_list.Find(one => one.skill_id == skill.skill_id)!.cost_mp;

        Assert.Equal(skill.cost_mp - 4, Cost((await Put(style.style_id, skill.skill_id, laugh)).style_list));
        // The first orb took 4 MP off the skill, this one leaves the cost alone. So the full cost
        // after the swap shows that the first no longer counts. A style_id of "0" marks an orb
        // that is on no skill.
        var swapped = await Put(style.style_id, skill.skill_id, clap);
        Assert.Equal(skill.cost_mp, Cost(swapped.style_list));
        Assert.Equal(clap.user_orb_id, Assert.Single(swapped.user_orb_list, orb => orb.style_id != "0").user_orb_id);
        // The first orb is free again by now, so the refusal is due to the skill, whose flag is
        // not "1".
        var ability = style.skill_list.First(skill => skill.orb_display_flag != "1");
        Assert.NotEqual("0", (await Client.Post("user_orb_skill", "style_id", style.style_id, "skill_id", ability.skill_id, "user_orb_id", laugh.user_orb_id))
            .error_code);

        // Orbs that are in use can't be sold, and nothing is sold together with them.
        var both = Json.Write(new List<string> { laugh.user_orb_id, clap.user_orb_id });
        Assert.NotEqual("0", (await Client.Post("user_orb_sell", "user_orb_ids", both)).error_code);
        // Style and skill "0" take the orb off. That the same pair can then be sold also shows
        // that the refused sale had left the free orb alone.
        Assert.DoesNotContain((await Put("0", "0", clap)).user_orb_list, orb => orb.style_id != "0");
        var sold = await Client.Get<UserOrbDto.UserOrbSellInfo>("user_orb_sell", "user_orb_ids", both);
        // The other orb of the same kind is still there.
        Assert.Equal(("4", before.user_info.gold + 1000), (Assert.Single(sold.user_orb_list).orb_id, sold.user_info.gold));
    }
}
