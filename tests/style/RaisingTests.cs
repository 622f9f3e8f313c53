/*
 * Plays the client's side of raising, teaching and equipping Styles against a server from
 * ServerFixture. Each test begins an account, gets its goods through Server.Cheats and then sends
 * calls. The results are compared with the plans that players see, or with a room that is fetched
 * anew. Client.Get gives the typed answer of a call that should succeed, while Client.Post gives
 * the whole result, in which error_code "0" means success, so refusals are tested with it.
 */
using MirelQuorin.Backend;
using MirelQuorin.Tests.Backend;

namespace MirelQuorin.Tests;

/// <summary>What players see before they pay must match what the server does.</summary>
public sealed class RaisingTests : ServerFixture
{
    static readonly Master master = Master.Load();
    /// <summary>
    /// The fixed seed makes the draws repeat from run to run, so a failure can be played again.
    /// </summary>
    readonly Random random = new(3);

    /// <summary>
    /// A room is a picture of the moment. Tests fetch it again after a change and keep the old one
    /// for comparison.
    /// </summary>
    Task<UserStyleDto.LocalStyleInfo> Room() => Client.Get<UserStyleDto.LocalStyleInfo>("user_style");

    /// <summary>
    /// Raises each Style to its last level in random portions. Read fills the levels up to max_lv
    /// and Sew lifts max_lv, so the two take turns until lv reaches comp_lv.
    /// </summary>
    [Fact]
    public async Task Raising_a_Style_has_the_result_that_was_shown()
    {
        await Client.Begin();
        var owned = (await Room()).style_list.ConvertAll(style => style.style_id);
        // Styles that the new account already owns are left out, so that none is given twice.
        var missing = master.Styles.Where(style => !owned.Contains(style.style_id)).Select(style => style.style_name);
        var materials = master.Items.Where(item => item.item_type_id is (int)ItemType.STYLE_STR or (int)ItemType.STYLE_AWAKE)
            .Select(item => item.item_name + "×9000");
        Server.Cheats.Give(string.Join(", ", missing.Concat(materials).Append("GOLD×9000000").Append("GOLD×9000000")));

        var room = await Room();
        Assert.Equal(39, room.style_list.Count);
        // These two are the test's own account book across all Styles. The gold is only ever
        // reduced by the expected prices, so a wrong charge shows at the very call that made it.
        var (items, gold) = (room.item_list!, room.user_info.gold);
        foreach (var first in room.style_list)
        {
            // A loop variable can't be assigned, but Send must replace the Style with the server's
            // answer. The local functions and the loop condition all see this one variable.
            var style = first;
            while (style.lv != style.comp_lv)
            {
                await Read();
                await Sew();
            }

            async Task Read()
            {
                if (style.lv == style.max_lv) return;
                var table = await Client.Get<UserStyleDto.UserStyleStrengthInfo>("user_style_strength_info", "style_id", style.style_id, "user_style_id", "0");
                // Few or many, and at the end more than necessary.
                var order = table.material_item_list.ToDictionary(book => book, _ => random.Next(3) == 0 ? 0 : random.Next(1, random.Next(2) == 0 ? 4 : 60));
                // Each book is left out in one of three draws; otherwise 1 to 3 or 1 to 59 are
                // taken, as the upper bound of Next is excluded. If nothing was drawn, the loop
                // comes round again with new numbers.
                if (order.Values.Sum() == 0) return;
                // The plan must be made before Send, which replaces the Style. The factor is a
                // long so that many books of high value can't overflow the sum.
                var plan = StrengthPlan.Of(style, table.style_lv_list, order.Sum(one => (long)one.Value * StrengthPlan.ExpOf(one.Key, style.style_type_id)));
                // The price covers every book in the order, also those beyond what the last level
                // needs.
                await Send("user_style_strength", order.ToDictionary(one => one.Key.item_id, one => one.Value), order.Sum(one => one.Value * one.Key.exp_gold));
                Assert.Equal((plan.Level.lv, plan.IsFull), (style.lv, style.lv == style.max_lv));
                // The server tells the points gained within the level and those still missing, so
                // their sum is the size of the level: 30 gained and 70 missing make 100.
                if (!plan.IsFull) Assert.Equal((plan.Exp, plan.ExpOfLevel), (style.exp, style.exp + style.need_exp));
                foreach (var stat in Stat.All) Assert.Equal(stat.Read(plan.Level), stat.Read(style.base_param_info));
                foreach (var skill in plan.Skills) Assert.Equal("1", style.skill_list.Find(own => own.skill_id == skill.skill_id)!.open_flag);
            }

            async Task Sew()
            {
                var table = await Client.Get<UserStyleDto.UserStyleAwakeInfo>("user_style_awake_info", "style_id", style.style_id, "user_style_id", "0");
                Assert.True(table.IsFor(style));
                var open = AwakePlan.StepsLeft(style, table.style_awake_list);
                if (open == 0) return;
                // The upper bound is excluded, so open + 1 lets all open steps be taken at once.
                var steps = random.Next(1, open + 1);
                var plan = AwakePlan.Of(style, table.style_awake_list, steps, random.Next(20));
                // The order of item_ids matters: the first is the exclusive material, the second
                // the normal one. The plan decides how many of each are paid.
                await Send("user_style_awake", new() { [table.item_ids[0]] = plan.NeedExclusiveItemCount, [table.item_ids[1]] = plan.NeedNormalItemCount },
                    plan.UseGold, "awake_count", $"{steps}");
                Assert.Equal($"{plan.PreviewLevel}", style.max_lv);
            }

            // Sends one order, checks that exactly its price and its materials are gone, and then
            // takes over the server's state for the next round.
            async Task Send(string call, Dictionary<string, int> order, int price, params string[] more)
            {
                // Materials with a count of zero aren't put on the bill, though the check below
                // still covers them and expects their number unchanged.
                var bill = order.Where(one => one.Value > 0).Select(one => items.Find(item => item.item_id == one.Key)!.Of(one.Value)).ToList();
                var answer = await Client.Get<UserStyleDto.UserStyleUpdateInfo>(
                    call, ["style_id", style.style_id, "user_style_id", "0", "item_list", Json.Write(bill), .. more]);
                gold -= price;
                Assert.Equal(gold, answer.user_info.gold);
                // Compares with the old list, so it must run before the assignment below. An item
                // that is used up may be missing from the answer and counts as 0; of 9000 with 3
                // used, 8997 must remain.
                foreach (var (id, count) in order)
                    Assert.Equal(items.Find(item => item.item_id == id)!.item_count - count,
                        answer.item_list.Find(item => item.item_id == id)?.item_count ?? 0);
                (style, items) = (answer.style_info, answer.item_list);
            }
        }
    }

    [Fact]
    public async Task A_lost_answer_takes_nothing_twice_and_what_is_gone_is_refused()
    {
        await Client.Begin();
        Server.Cheats.Give("赤の台本×2, GOLD×5000, つづきのある絵本");
        var book = (await Room()).item_list!.Find(item => item.item_name == "赤の台本")!;
        Task<ApiRecords.ResultInfo> Read(int count) => Client.Post(
            "user_style_strength", "style_id", "01000010", "user_style_id", "0", "item_list", Json.Write(new[] { book.Of(count) }));

        // Two books are there. The repeated request must bring the same data again, and one book
        // must be left, not none.
        var first = await Read(1);
        Client.Repeat();
        Assert.Equal(first.data, (await Read(1)).data);
        Assert.Equal(1, (await Room()).item_list!.Find(item => item.item_id == book.item_id)!.item_count);

        // Another device has used them meanwhile.
        Assert.Equal("素材が足りません。", (await Read(2)).error_msg);
        // The refused order for two took nothing, so the last book can still be read. Only after
        // that is an order for one refused as well.
        Assert.Equal("0", (await Read(1)).error_code);
        Assert.Equal("素材が足りません。", (await Read(1)).error_msg);
        Assert.NotEqual("0", (await Read(-1)).error_code);

        Task<ApiRecords.ResultInfo> Give() => Client.Post("user_style_gift", "style_id", "01000010", "item_id", "500001");
        var given = Json.Read<UserStyleDto.UserStyleUpdateInfo>((await Give()).data)!;
        Assert.Equal("1", given.style_info.gift_lv);
        Assert.NotEqual("0", (await Give()).error_code);
    }

    [Fact]
    public async Task A_skill_and_a_weapon_are_handed_on_and_nobody_has_them_twice()
    {
        await Client.Begin();
        Server.Cheats.Give($"{Names("01000020", "06000020")}, 芸の写し, 金のタクト");
        var room = await Room();
        // Reads the variable room, not a copy of it, so after the room is fetched again below it
        // looks into the new one.
        string SkillOf(string style) =>
            room.style_list.Find(one => one.style_id == style)!.skill_list.Find(skill => skill.skill_type_id == (int)SkillType.SKILL)!.skill_id;
        // Gives the message of the answer, which is empty when the skill was taught.
        async Task<string> Teach(string from) => (await Client.Post(
            "user_style_skill", "style_id", "01000010", "set_style_id", from, "user_style_id", "0", "skill_id", SkillOf(from))).error_msg;

        // Only Styles of the same character can learn from each other.
        Assert.Equal("このスキルは、継承できません。", await Teach("06000020"));
        Assert.Equal("", await Teach("01000020"));
        Assert.Equal("このスキルは、もう継承しています。", await Teach("01000020"));
        var baton = room.eq_list.Find(piece => piece.eq_name == "金のタクト")!;
        async Task<StyleEntity.StyleInfo> Wear(string style) => (await Client.Get<UserStyleDto.UserStyleEqInfo>("user_style_eq",
            "style_id", style, "edit_type_id", "1", "slot_id", $"{(int)SlotType.WEAPON_A}", "eq_type_id", "1", "user_eq_id", baton.user_eq_id)).style_info;
        // The same piece is put on one Style and then on the other, without being taken off in
        // between.
        var armed = await Wear("01000010");
        // The room was fetched before anybody wore the baton, so it still holds the attack without
        // it.
        Assert.True((await Wear("01000020")).total_param_info.atk > room.style_list.Find(style => style.style_id == "01000020")!.total_param_info.atk);

        room = await Room();
        var taught = room.style_list.Find(style => style.style_id == "01000010")!;
        // The first Style's attack must have fallen since she wore the baton, which proves that it
        // was taken from her when the second put it on.
        Assert.True(taught.total_param_info.atk < armed.total_param_info.atk);
        // A skill that was handed on keeps its own id and names in skill_org_id the Style it came
        // from.
        Assert.Contains(taught.skill_list, skill => (skill.skill_id, skill.skill_org_id) == (SkillOf("01000020"), "01000020"));
        Assert.DoesNotContain(room.item_list!, item => item is { item_id: "410001", item_count: > 0 });
        // The baton is a weapon, so it must be refused for a protector's slot, even when the call
        // claims the matching type.
        Assert.NotEqual("0", (await Client.Post("user_style_eq", "style_id", "01000010", "edit_type_id", "1", "slot_id", $"{(int)SlotType.PROTECTOR_A}",
            "eq_type_id", "2", "user_eq_id", baton.user_eq_id)).error_code);
    }

    /// <summary>The mirror weakens everyone but the witch, for whom it was made.</summary>
    [Theory]
    [InlineData("01000010", "3001")]
    [InlineData("01000030", "3001 3102")]
    public async Task The_automatic_choice_of_equipment_weakens_nobody(string style, string accessories)
    {
        await Client.Begin();
        Server.Cheats.Give($"{Names("01000030")}, 予備のボタン, さかさ手鏡");
        // With edit_type_id 2 the server chooses the pieces itself; 1 puts on a named one. Both
        // accessories are there in both cases, but only the witch, 01000030, may get the mirror,
        // 3102, beside 3001.
        var dressed = await Client.Get<UserStyleDto.UserStyleEqInfo>("user_style_eq", "style_id", style, "edit_type_id", "2");
        Assert.Equal(accessories, string.Join(' ', dressed.user_eq_list
            .Where(piece => piece.style_id == style && piece.eq_type_id == (int)EqType.ACCESSORY).Select(piece => piece.eq_id).Order()));
    }

    /// <summary>All other uses of a copy would cost something and bring nothing.</summary>
    [Fact]
    public async Task A_copy_of_a_Style_can_only_teach_its_skills()
    {
        const string plain = "01000010", witch = "01000030", lonely = "06000020";
        await Client.Begin();
        Server.Cheats.Give($"{Names(witch, lonely)}, 召喚の半券×100, 緑の台本×9, 緑の型紙×99, つづきのある絵本, GOLD×99000");
        // The shop names the offer of a copy by "again " and the id of the Style.
        Task<ApiRecords.ResultInfo> Buy(string style) => Client.Post("user_shop_buy", "buy_type_id", "2", "shop_id", "again " + style, "buy_count", "1");
        Assert.Equal("この品は、もうありません。", (await Buy(lonely)).error_msg);
        Assert.Equal("0", (await Buy(witch)).error_code);

        var room = await Room();
        // The copy has the same style_id as the witch herself. Calls tell them apart by
        // user_style_id, which is "0" for the Style and the copy's own id for the copy.
        var copy = Assert.Single(room.style_list, style => style.skill_flag == "1");
        string Some(string item) => Json.Write(new[] { room.item_list!.Find(one => one.item_name == item)!.Of(5) });
        // The goods for each call are in the room, so that a refusal can't come from missing
        // material; the message must speak of the copy.
        foreach (var (call, keys) in new (string, string[])[]
        {
            ("user_style_strength", ["item_list", Some("緑の台本")]), ("user_style_awake", ["awake_count", "1", "item_list", Some("緑の型紙")]),
            ("user_style_gift", ["item_id", "500001"]),
        }) Assert.Contains("控え", (await Client.Post(call, ["style_id", witch, "user_style_id", copy.user_style_id, .. keys])).error_msg);

        Task<ApiRecords.ResultInfo> Teach(string pupil) => Client.Post("user_style_skill", "style_id", pupil, "set_style_id", witch,
            "user_style_id", copy.user_style_id, "skill_id", copy.skill_list[0].skill_id);
        // A copy can't teach its own Style. This refusal must leave the copy in place, as the next
        // call still needs it and uses it up.
        Assert.Equal("このスキルは、継承できません。", (await Teach(witch)).error_msg);
        Assert.Equal("0", (await Teach(plain)).error_code);
        var styles = (await Room()).style_list;
        Assert.DoesNotContain(styles, style => style.skill_flag == "1");
        Assert.Contains(styles.Find(style => style.style_id == plain)!.skill_list, skill => skill.skill_org_id == witch);
    }

    [Fact]
    public async Task A_revolution_keeps_the_levels_of_skills_also_for_teaching()
    {
        const string teller = "01000010", other = "01000020";
        await Client.Begin();
        Server.Cheats.Give($"{Names(other)}, 芸の写し");
        Server.Cheats.SetParty(80, Names(teller));
        async Task<StyleEntity.StyleInfo> Find(string id) => (await Room()).style_list.Find(style => style.style_id == id)!;
        // Leaves out skills learned from others, and compares levels and descriptions as the
        // player reads them.
        static List<(string, string)> Skills(StyleEntity.StyleInfo style) =>
            [.. style.skill_list.Where(skill => skill.skill_org_id == style.style_id).Select(skill => (skill.skill_lv, skill.description))];

        var before = await Find(teller);
        // The offer must be fetched before the revolution, as it is the promise that the result is
        // measured against.
        var offer = await Client.Get<UserStyleDto.UserStyleRevolutionInfo>("user_style_revolution_info", "style_id", teller);
        await Client.Get<UserStyleDto.UserStyleRevolution>("user_style_revolution", "style_id", teller);
        var after = await Find(teller);
        // The level falls from 80 to 70, which is also the new limit, and the rarity rises by one.
        Assert.Equal(("80", "70", "70", before.rarity + 1), (before.lv, after.lv, after.max_lv, after.rarity));
        Assert.Equal("5", after.skill_list[0].skill_lv);
        Assert.Equal(Skills(before), Skills(after));
        Assert.Equal(Skills(before), Skills(offer.style_info_defult));

        // The pupil must get the skill at level 5, the level it kept, and not start again at 1.
        await Client.Get<UserStyleDto.UserStyleSkillInfo>("user_style_skill", "style_id", other, "set_style_id", teller, "user_style_id", "0",
            "skill_id", after.skill_list[0].skill_id);
        Assert.Equal("5", (await Find(other)).skill_list.Find(skill => skill.skill_org_id == teller)!.skill_lv);
    }

    [Fact]
    public async Task A_skill_can_be_taught_again_once_its_level_is_higher()
    {
        const string teller = "01000010", other = "01000020";
        await Client.Begin();
        Server.Cheats.Give($"{Names(other)}, 芸の写し×3, くすくす笑いの宝珠");
        async Task<StyleEntity.StyleInfo> Find(string id) => (await Room()).style_list.Find(style => style.style_id == id)!;
        var skill = (await Find(teller)).skill_list[0].skill_id;
        // The parts of the tuple are evaluated from left to right, so the level is read after the
        // call and shows its effect.
        async Task<(string, string?)> Teach() => ((await Client.Post("user_style_skill", "style_id", other, "set_style_id", teller, "user_style_id", "0",
            "skill_id", skill)).error_msg, (await Find(other)).skill_list.Find(one => one.skill_org_id == teller)?.skill_lv);

        Assert.Equal(("", "1"), await Teach());
        var orb = (await Room()).user_orb_list![0].user_orb_id;
        // Sets an orb into the pupil's learned skill. Learning it again at level 5 must raise the
        // level without losing the orb, which orb_flag shows at the end.
        await Client.Get<UserOrbDto.UserOrbSkillInfo>("user_orb_skill", "style_id", other, "skill_id", skill, "user_orb_id", orb);
        Assert.Equal(("このスキルは、もう継承しています。", "1"), await Teach());
        // Raising the teacher to level 80 brings her skill from 1 to 5, and only this difference
        // makes a second lesson possible.
        Server.Cheats.SetParty(80, Names(teller));
        Assert.Equal(("", "5"), await Teach());
        Assert.Equal("1", (await Find(other)).skill_list.Find(one => one.skill_org_id == teller)!.orb_flag);
        Assert.Equal(("このスキルは、もう継承しています。", "5"), await Teach());
    }
}
