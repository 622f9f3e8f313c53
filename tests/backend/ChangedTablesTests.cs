/*
 * Begins something as a player, such as a payment, a fight, a forest run or a season, then alters
 * the tables or the saved account and checks that it still ends fairly. Each test works on its own
 * copy of the shipped tables, which Change edits row by row. Lose goes the other way: it leaves
 * the tables alone and renames an id in the account, so that the tables no longer know it. Results
 * are mostly read back from the account file through Player, often after a visit to the home
 * screen, where the server settles what is open.
 */
using System.Text.RegularExpressions;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>Tables may change while people play. Players lose nothing that they have begun, won or paid for under the old ones.</summary>
public sealed class ChangedTablesTests : ServerFixture
{
    /// <summary>
    /// The first four also begin the rows that Change looks for: Gems in products.txt, TenDraws in
    /// gacha-buttons.txt, Training in quests.txt, Honey in items.txt and boosts.txt. Wood is a
    /// quest group.
    /// </summary>
    const string Gems = "200001", TenDraws = "500011", Training = "30000302", Honey = "120011", Wood = "500001";

    protected override string Tables
    {
        // Copies the tables at the first read only. Later reads find the folder, so changes
        // outlast a restart.
        get
        {
            var folder = Path.Combine(Folder, "tables");
            if (!Directory.Exists(folder)) ShippedTables.CopyTo(folder);
            return folder;
        }
    }

    /// <param name="to">Null removes the whole row.</param>
    void Change(string table, string row, string? from = null, string? to = null)
    {
        // Takes the first line that starts with the given text, and throws if there is none. The
        // old value is a regular expression; if it doesn't match, the row stays as it was, so the
        // patterns must follow the format of the tables.
        var file = Path.Combine(Tables, table);
        var lines = File.ReadAllLines(file).ToList();
        var place = lines.FindIndex(line => line.StartsWith(row));
        if (to == null) lines.RemoveAt(place);
        else lines[place] = Regex.Replace(lines[place], from!, to);
        File.WriteAllLines(file, lines);
        // Sets the time ahead, so that it differs from that of the copy made just before. Some
        // tests don't restart and need the running server to notice the change.
        File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddSeconds(1));
    }

    /// <summary>
    /// Player loads this file anew at each use. A Player kept in a variable is therefore a snapshot
    /// of that moment, and changing it doesn't reach the server.
    /// </summary>
    string PlayerFile => Path.Combine(Folder, "accounts", Client.UserId + ".json");
    Account Player => new SavedAccount(PlayerFile).Account;

    /// <summary>Restarts with tables that no longer have something of the player: the account knows it under another id.</summary>
    void Lose(string id)
    {
        // Stopped first, so that the server can't write its own state over the edited file. Only
        // whole ids in quotes are replaced: losing 300001 leaves 30000108 alone.
        Server.Dispose();
        // Without the checksum, which would be wrong now.
        File.WriteAllLines(PlayerFile, File.ReadAllLines(PlayerFile)[1..].Select(line => line.Replace($"\"{id}\"", "\"99999999\"")));
        Restart();
    }

    /// <summary>
    /// Either the player fetches both purchases by their payment ids, or a visit to the home screen
    /// delivers them. Both ways must count each once.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_payment_counts_even_if_the_price_has_risen_since(bool fetched)
    {
        await Client.Begin();
        Assert.True(await Pay("gems", Gems, 120) && await Pay("draws", TenDraws, 1000));
        Change("products.txt", Gems, " 120 ", " 121 ");
        Change("gacha-buttons.txt", TenDraws, "×1000", "×5000");
        if (fetched)
        {
            await Client.Get<UserShopDto.UserShopInfo>("user_shop_buy", "buy_type_id", "1", "shop_id", Gems, "buy_count", "1", "payment_id", "gems");
            var drawn = await Client.Get<UserGachaDto.UserGachaExec>("user_gacha_exec",
                "gacha_id", TenDraws, "gacha_count", "1", "payment_id", "draws", "platform_id", "1");
            Assert.Equal(10, drawn.gacha_loto_list.Count);
        }
        else await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.Equal((1, 1), (Player.Ever["sold " + Gems], Player.Ever["draw " + TenDraws]));
        Assert.All(Player.Payments, payment => Assert.True(payment.Delivered));
    }

    /// <summary>
    /// The product was removed from the shop, or its price rose before the storefront reported the payment: the player gets gems for the money.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_payment_for_an_unavailable_product_brings_gems(bool paidBefore)
    {
        await Client.Begin();
        if (paidBefore) Assert.True(await Pay("gems", Gems, 120));
        // Without a new value the row is removed, after the payment. Otherwise the price rises to
        // 121 before 120 is paid.
        Change("products.txt", Gems, " 120 ", paidBefore ? null : " 121 ");
        // Opens the shop under the changed tables before the late payment arrives.
        await Client.Get<UserShopDto.UserShopInfo>("user_shop", "buy_type_id", "1");
        if (!paidBefore) Assert.True(await Pay("gems", Gems, 120));
        Assert.Contains("プレゼントに届きます", (await Client.Post("user_shop_buy",
            "buy_type_id", "1", "shop_id", Gems, "buy_count", "1", "payment_id", "gems")).error_msg);
        // The second visit shows that the present isn't given again. A payment of 120 brings 120
        // gems.
        for (var i = 0; i < 2; i++) await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.Equal(120, Assert.Single(Player.Presents, present => present.RewardId == CommonConstants.ITEM_CHARGE_MONEY_ID).Count);
    }

    /// <summary>
    /// Keys and values alternate, as the client's calls expect. An empty battle log is enough to
    /// report a win.
    /// </summary>
    static string[] EndKeys(string quest, string left = "[]") =>
        ["quest_id", quest, "total_quest_count", "1", "battle_info", Json.Write(new BattleRecords.BattleLog()), "param_list", left];

    /// <summary>How often the player has won the quest, without the win that was added to open the next one.</summary>
    int Wins => Player.Quests[Training].Clears - 1;

    /// <summary>The player's はちみつ湯, including those that are set aside while the tables don't have the item.</summary>
    int HoneyCount => Player.Count(Honey) + Player.Unknown.Items.GetValueOrDefault(Honey);

    async Task<Account> Train()
    {
        await Client.Begin();
        // Opening the next quest adds a win to Training, which Wins subtracts again.
        Server.Cheats.Open("30000303");
        Server.Cheats.Give("はちみつ湯");
        // Taken after the gift but before the start, so it holds the stamina and the item that the
        // fight will use.
        var before = Player;
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start",
            "quest_id", Training, "party_id", "1", "friend_user_id", "0A", "friend_style_id", "0", "item_ids", Json.Write(new[] { Honey }));
        return before;
    }

    [Fact]
    public async Task A_fight_can_be_won_after_its_boost_was_removed_and_the_item_is_returned()
    {
        await Train();
        Change("boosts.txt", Honey);
        // Replaces the boost in the item's row too, so that no table refers to the removed one.
        Change("items.txt", Honey, @"\{boosts.*?\}", "3");
        Restart();
        await Client.LogIn();
        // The item is already back after the login, before the fight ends.
        Assert.Equal(1, HoneyCount);
        var end = await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", EndKeys(Training));
        Assert.Equal(("10", 1), (end.party_exp_list[^1].add_exp, Wins));
    }

    [Fact]
    public async Task A_fight_can_be_won_after_one_of_its_Styles_was_removed()
    {
        await Train();
        // Reads the party from the saved fight, so the Style is surely one that was sent.
        Lose(Player.Fight!.Styles[0]);
        await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", EndKeys(Training));
        Assert.Equal(1, Wins);
    }

    [Fact]
    public async Task A_fight_in_a_quest_that_is_gone_costs_nothing()
    {
        var before = await Train();
        Change("quests.txt", Training);
        Restart();
        // The fight can't be won without its quest, but the visit that follows clears it and
        // returns stamina and item.
        Assert.Equal(ApiConstants.ERROR_CODE_DATA_NOT_FOUND, (await Client.Post("user_quest_end", EndKeys(Training))).error_code);
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.Equal((before.Stamina.Points, 1, null), (Player.Stamina.Points, HoneyCount, Player.Fight));
    }

    /// <summary>An interrupted floor keeps the party that was sent there. If the tables no longer have its members, others finish the floor.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_floor_of_the_forest_can_always_be_finished(bool losesStyle)
    {
        await Client.Begin();
        Server.Cheats.Open("10000201");
        var run = await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon_start", "quest_group_id", Wood);
        // One Style for each character, so that the substitute is a different person from the one
        // who is lost.
        var people = run.quest_style_list.DistinctBy(style => style.chara_id).ToList();
        var (lost, other) = (people[0].style_id, people[1].style_id);
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", Floor(lost));
        Lose(losesStyle ? lost : run.formation_list[0].formation_id);

        // Floor reads the variable run when it is called. It must be fetched again here, or the
        // next start would name the formation that was lost.
        run = await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon");
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", Floor(other));
        await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", EndKeys(run.quest_list[0].quest_id));
        run = await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon");
        // The first floor is done and the second is next, so the interrupted floor counted once.
        Assert.Equal([3, 1, 0, 0, 0], run.quest_list.Select(floor => floor.status));

        string[] Floor(string style) =>
        [
            "quest_id", run.quest_list[0].quest_id, "party_id", "1", "formation_id", run.formation_list[0].formation_id, "friend_user_id", "0",
            "style_ids", Json.Write(new[] { new StyleEntity.QuestStylePosInfo { style_id = style, pos_id = 1 } }), "friend_style_id", "0",
        ];
    }

    [Fact]
    public async Task An_event_that_is_gone_pays_for_its_last_season()
    {
        const string stall = "300001", boss = "30000108";
        await Client.Begin();
        Server.Cheats.Open(boss);
        Server.Cheats.Give("いかりの面×3");
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", "quest_id", boss, "party_id", "1", "friend_user_id", "0",
            "friend_style_id", "0", "item_ids", Json.Write(new[] { "120001", "120001", "120001" }));
        await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", EndKeys(boss));
        // Renamed while the season still runs, so that its end finds points for an event the
        // tables don't have.
        Lose(stall);
        Clock.Pass(TimeSpan.FromDays(Rules.season_days));
        var paid = await Paid();
        Assert.True(paid > 0);
        // A second visit must not pay again.
        Assert.Equal(paid, await Paid());

        async Task<int> Paid()
        {
            await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
            return Player.Presents.Count(present => present.Title.StartsWith("野次の総合"));
        }
    }

    [Fact]
    public async Task A_forest_that_is_gone_gives_back_what_its_run_has_cost()
    {
        await Client.Begin();
        Server.Cheats.Open("10000201");
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        await Enter();
        // One run is entered and left properly before the snapshot, so that it stays counted while
        // the later one is given back.
        await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon_return");
        var before = Player;
        await Enter();
        // Makes sure that the second run really cost stamina, or getting it back would prove
        // nothing.
        Assert.Equal(before.Stamina.Points - Rules.forest_stamina, Player.Stamina.Points);
        Lose(Wood);
        await Client.Get<UserQuestDto.UserQuestMainInfo>("user_quest_event", "quest_type_id", "3");
        var forests = await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon");
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        // The count is of runs still left. Both runs would leave two fewer than forest_count, but
        // only the first may count, hence one fewer.
        Assert.Equal(("0", $"{Rules.forest_count - 1}", before.Stamina.Points), (forests.play_flag, forests.play_count, Player.Stamina.Points));

        Task Enter() => Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon_start", "quest_group_id", Wood);
    }
}
