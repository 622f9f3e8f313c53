/*
 * Checks that Master.Load accepts the shipped tables, names the place of a mistake in damaged
 * ones, and carries changed values into texts and answers. Most tests copy the shipped tables to a
 * temporary folder, alter the text there and load that folder. The two theories share
 * AssertMistake, which looks through the Mistakes of the MasterException. The last two tests also
 * start a server on the folder, one after the tables were changed and one before, to see what a
 * client receives.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

public sealed class MasterTests : IDisposable
{
    /// <summary>
    /// xUnit creates an instance for each test case, so each has a folder of its own and can damage
    /// its tables without disturbing another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("mirelquorin-master-").FullName;

    /// <summary>
    /// Runs after the test method, when its using declarations have already closed the server and
    /// client that work in this folder.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// Without a folder, Load reads the shipped tables. It throws when there is a mistake, so
    /// returning is all this test needs.
    /// </summary>
    [Fact]
    public void The_shipped_tables_have_no_mistake() => Master.Load();

    /// <summary>One typing error in otherwise correct tables, as may happen while balancing the game.</summary>
    [Theory]
    [InlineData("styles.txt", "01000010", "hp", "968O", "\"968O\" is not a whole number")]
    [InlineData("styles.txt", "01000010", "skill_ids", "01000010, 99, a01", "there is no Skill 99")]
    [InlineData("styles.txt", "01000010", "skill_ids", "01000010, 11", "are not two skills and an ability")]
    [InlineData("styles.txt", "01000010", "style_name", "", "is missing")]
    [InlineData("styles.txt", "0D000020", "chara_id", "0E", "there is no Chara 0E")]
    [InlineData("skills.txt", "01000010", "skill_effect_list", "ParamDamge 360 > enemy", "\"ParamDamge\" is none of")]
    [InlineData("skills.txt", "01000010", "skill_effect_list", "SktUp 20 x3 > friends", "\"friends\" aren't targets")]
    [InlineData("quests.txt", "10000105", "waves", "99@2 2@5", "there is no Enemy 99")]
    [InlineData("quests.txt", "10000105", "waves", "1@2 2@2", "two stand on one cell")]
    [InlineData("quest-groups.txt", "100001", "first_rewards", "GOLDD×2000", "nothing is called GOLDD")]
    [InlineData("quest-groups.txt", "100001", "mission_points", "7, 14", "three chests")]
    [InlineData("gacha-groups.txt", "10001", "star3", "101", "must make 100")]
    [InlineData("gacha-groups.txt", "50001", "half_price", "yes", "has no half price")]
    [InlineData("rules.txt", "player_need_exp", "value", "30 + 10", "isn't written like \"30 +10\"")]
    [InlineData("rules.txt", "player_need_exp", "value", "", "is missing")]
    [InlineData("lines.txt", "01-1", "voice_text", "ねえ、聞いてほしいことがあるの。", "room for 2 lines of 12 letters")]
    [InlineData("missions.txt", "1001", "counted", "wim", "\"wim\" is none of win, login")]
    [InlineData("products.txt", "200011", "pass_days", "10", "UserShopBuyApi.cs")]
    [InlineData("colours.txt", "1", "on_blue", "20", "red beats green")]
    public void A_wrong_cell_is_reported_with_its_file_row_and_field(string file, string id, string field, string wrong, string reason)
    {
        ShippedTables.CopyTo(folder);
        var lines = System.IO.File.ReadAllLines($"{folder}/{file}");
        // The first line that isn't a comment names the fields, and a field's position there is
        // its position in each row. An unknown field gives -1, and the assignment to cells below
        // then throws.
        var cell = Array.IndexOf(Cells(lines.First(line => !line.StartsWith('#'))), field);
        var row = Array.FindIndex(lines, line => Cells(line)[0] == id);
        var cells = Cells(lines[row]);
        cells[cell] = wrong;
        // Padding is lost here, which does no harm as cells are trimmed when read. For hp of
        // 01000010, only 9680 turns into 968O, with a letter at the end.
        lines[row] = string.Join(" | ", cells);
        System.IO.File.WriteAllLines($"{folder}/{file}", lines);

        // The id in brackets and the field must both be named, so a message about another row or
        // cell doesn't count.
        AssertMistake(file, $"({id}), ", field, reason);

        static string[] Cells(string line) => line.Split('|', StringSplitOptions.TrimEntries);
    }

    /// <summary>
    /// These mistakes don't fit the replacement of one cell: a renamed field, missing cells, an id
    /// used twice, or a text outside the tables. So a piece of the file is replaced instead. A
    /// leading line break in the piece ties it to the beginning of a row.
    /// </summary>
    [Theory]
    [InlineData("styles.txt", "total_mp", "total_pm", "(01000010), total_pm", "there is no such field")]
    [InlineData("styles.txt", "\n01000020 ", "\n01000010 ", "(01000010), style_id", "the id is already taken by line")]
    [InlineData("styles.txt", "| 01000010, 11, a01", "", "(01000010), skill_ids", "cells, the first line names")]
    [InlineData("texts/news.txt", "--- news_type_id: 2", "--- news_type_id: 4", "(1001), news_type_id", "must be between 1 and 3")]
    [InlineData("texts/news.txt", "ID 912749595", "ID 912749596", "(1005), detail_text", "nobody has this ID")]
    [InlineData("stories.txt", "10001000021 ", "10001000022 | 22 | 1\n10001000021 ", "(10001000022), story_text", "is missing in texts/stories.txt")]
    [InlineData("texts/styles.txt", "=== 01000010", "=== 01000011", "(01000011), style_id", "the table has no row 01000011")]
    [InlineData("texts/help.txt", "{vote_count}", "{vote_cuont}", "(1006), description", "{vote_cuont} is neither a field of this row nor a rule")]
    [InlineData("players.txt", "\n90019 ", "\n9001x ", "(9001x), player_id", "must match")]
    [InlineData("places.txt", "\n11 ", "\n1l ", "(1l), first", "must match")]
    [InlineData("item-tabs.txt", "\n5 ", "\nV ", "(V), tab_id", "must match")]
    [InlineData("rules.txt", "\neq_comp_lv ", "\ngift_max_lv | 12 | more hearts\neq_comp_lv ", "(gift_max_lv), rule", "it stands in contract/CommonConstants.cs")]
    [InlineData("rules.txt", "\nrule ", "\nrulf ", "(player_need_exp), rulf", "there is no such field")]
    [InlineData("items.txt", "\n500015 ", "\n500016 ", "(500016), item_id", "CommonConstants.GIFT_IDS")]
    public void A_mistake_is_reported_with_its_file_row_and_field(string file, string right, string wrong, string place, string reason)
    {
        ShippedTables.CopyTo(folder);
        var text = System.IO.File.ReadAllText($"{folder}/{file}");
        var at = text.IndexOf(right, StringComparison.Ordinal);
        // If the tables have moved on, this says which example needs a new text, before the slices
        // below fail on -1.
        Assert.True(at >= 0, $"{file} no longer has \"{right}\"");
        // Only the first occurrence is replaced, so the piece must be long enough to hit the
        // intended place first.
        System.IO.File.WriteAllText($"{folder}/{file}", text[..at] + wrong + text[(at + right.Length)..]);

        AssertMistake(file, place, reason);
    }

    /// <summary>
    /// One mistake must satisfy everything at once: it begins with the file and a line, and
    /// contains all the words. Others may stand beside it, since a single error can lead to more.
    /// </summary>
    void AssertMistake(string file, params string[] words) =>
        Assert.Contains(Assert.Throws<MasterException>(() => Master.Load(folder)).Mistakes,
            mistake => mistake.StartsWith($"{file}, line ") && Array.TrueForAll(words, mistake.Contains));

    [Fact]
    public void A_missing_file_is_named()
    {
        ShippedTables.CopyTo(folder);
        System.IO.File.Delete($"{folder}/enemies.txt");
        Assert.Contains("enemies.txt: the file is missing or empty", Assert.Throws<MasterException>(() => Master.Load(folder)).Mistakes);
    }

    /// <summary>A value is changed in its table alone, and all texts that mention it show the new one.</summary>
    [Fact]
    public async Task Texts_show_changed_values()
    {
        ShippedTables.CopyTo(folder);
        (string File, string Before, string After, string Told)[] changes =
        [
            ("rules.txt", "stamina_seconds       | 180 ", "stamina_seconds       | 90 ", "90秒で1ずつ"),
            ("rules.txt", "battle_recovery_count | 2 ", "battle_recovery_count | 3 ", "18時に3回ずつ"),
            ("rules.txt", "vote_count            | 3 ", "vote_count            | 5 ", "1日に5票"),
            ("items.txt", "|          30 |", "|          40 |", "スタミナを40回復"),
            ("quest-groups.txt", "| 第1幕     |     5 |", "| 第1幕     |     3 |", "第1幕は3日め"),
            ("rarities.txt", "|    80 |           1500", "|  1234 |           1500", "★6　1,234枚"),
            ("gacha-groups.txt", "|     0 |    70 |    20 |    10 |", "|     0 |     0 |    90 |    10 |", "★5以上のイデアが来ます"),
            ("trainee-levels.txt", "| 20 | 30000307", "| 21 | 30000307", "Lv.21とLv.50"),
        ];
        // The spaces belong to the search text, so realigning a column breaks an example. The
        // check before each replacement makes that visible, where Replace would silently change
        // nothing.
        foreach (var (file, before, after, _) in changes)
        {
            var text = System.IO.File.ReadAllText($"{folder}/{file}");
            Assert.Contains(before, text);
            System.IO.File.WriteAllText($"{folder}/{file}", text.Replace(before, after));
        }

        var master = Master.Load(folder);
        string[] texts = [.. master.Help.Select(page => page.description), .. master.News.Select(article => article.detail_text),
            .. master.Items.Select(item => item.description), .. master.GachaGroups.Select(draw => draw.description)];
        // Each new wording has to appear in at least one of the texts, whichever kind it belongs
        // to.
        Assert.All(changes, change => Assert.Contains(texts, text => text.Contains(change.Told)));

        using var server = LocalServer.Start(new() { AccountFolder = folder + "/accounts", ContentFolder = folder + "/files", MasterFolder = folder });
        using var client = new TestClient(server);
        await client.Begin();
        // The first amount is the 40 that replaced 30 in items.txt, so the change reaches the
        // answers as well as the texts.
        Assert.Equal([40, 60, 90], (await client.Get<UserHomeDto.UserHomeInfo>("user_home")).user_info.stamina_drinks);
    }

    /// <summary>Changed tables apply without a restart, and a mistake in them takes nothing from players.</summary>
    [Fact]
    public async Task A_changed_table_applies_at_once()
    {
        ShippedTables.CopyTo(folder);
        using var server = LocalServer.Start(new() { AccountFolder = folder + "/accounts", ContentFolder = folder + "/files", MasterFolder = folder });
        using var client = new TestClient(server);
        await client.Begin();
        // Replacing 9680 by itself leaves the table as it is and gives the values to compare with.
        var (first, own) = await Hp("9680", "9680");
        var (raised, ownRaised) = await Hp("9680", "19360");
        // One point either way leaves room for rounding.
        Assert.InRange(raised, first * 2 - 1, first * 2 + 1);
        // Without what the Style wears, which isn't doubled.
        Assert.InRange(ownRaised, own * 1.9, own * 2);
        // The new value ends in the letter O and is no number. The table is rejected, and the
        // values from before must still be served.
        Assert.Equal((raised, ownRaised), await Hp("19360", "1936O"));

        // Of the Style in general, and of the player's own.
        async Task<(double, double)> Hp(string before, string after)
        {
            var file = folder + "/styles.txt";
            System.IO.File.WriteAllText(file, System.IO.File.ReadAllText(file).Replace(before, after));
            // Sets the time clearly past that of the copy, so a comparison of write times sees a
            // change even if both were written almost together.
            System.IO.File.SetLastWriteTimeUtc(file, System.IO.File.GetLastWriteTimeUtc(file).AddSeconds(1));
            var data = await client.Get<UserDownloadDto.DownloadDataInfo>("download_data");
            return (HpOf(data.style_list), HpOf(data.user_style_list));
        }
    }

    /// <summary>
    /// The Style must be in the list, both in general and among the player's own after Begin;
    /// otherwise Find returns null and this throws.
    /// </summary>
    static double HpOf(List<StyleEntity.StyleInfo> styles) => styles.Find(style => style.style_id == "01000010")!.total_param_info.hp;
}
