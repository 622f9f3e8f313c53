/*
 * Damages saved accounts one value at a time and checks that the server still lets their players
 * in. Play builds one rich account through normal calls and returns it as JSON, PathsIn lists the
 * places in it, and Damage changes one of them. The test writes one damaged copy per attempt into
 * the accounts folder, each with its own device and user id, and then restarts the server so that
 * it meets them as saved files. After that it logs in with each device and makes the SceneCalls.
 * The files must be in place before the restart, and Play stops the server itself, so nothing can
 * be asked of it in between.
 */
using System.Text.Json.Nodes;
using Engine;

namespace MirelQuorin.Tests.Backend;

/// <summary>
/// Whichever value of an account is damaged, its player reaches the home screen and every other scene. ATTEMPTS=2500 sets the number of attempts.
/// </summary>
public sealed class DamagedAccountTests : ServerFixture
{
    /// <summary>
    /// Attempt number index gets the file name and user id FirstUserId + index, so attempt 7 is
    /// player 20007.
    /// </summary>
    const int FirstUserId = 20000;
    /// <summary>
    /// Read once, when the class is first used. A value that is not a whole number makes int.Parse
    /// throw, and then the test fails before it starts.
    /// </summary>
    static readonly int Attempts = int.Parse(Environment.GetEnvironmentVariable("ATTEMPTS") ?? "200");

    /// <summary>Null removes the value.</summary>
    static readonly string?[] DamagedValues =
        ["\"0001-01-02T00:00:00\"", "\"9999-12-31T00:00:00\"", "null", "\"x\"", "-1", "99999999999", "2147483647", "[]", "{}", "[null]", null];

    static readonly string[] SceneCalls =
    [
        "download_data", "user_home", "user_party", "user_present", "user_mission", "user_mission_panel", "user_gacha", "user_gacha_log", "user_shop",
        "user_payment_log", "user_friend", "user_battle", "user_news", "user_eq", "user_style", "user_quest_dungeon",
    ];

    /// <summary>
    /// The fixed seed draws the same numbers in each run, so a failure can be repeated as long as
    /// the account and the number of attempts stay the same.
    /// </summary>
    readonly Random random = new(3);

    [Fact]
    public async Task One_damaged_value_costs_only_that_value()
    {
        var whole = await Play();
        // An empty list or record would offer no inner values to damage. This fails with the names
        // of such fields, which tells a maintainer who adds a field to the account that Play must
        // fill it too.
        Assert.Empty(whole.Where(field => field.Value is JsonArray { Count: 0 } or JsonObject { Count: 0 }).Select(field => field.Key));
        // The account as a whole has the empty path. It is left out because Damage needs a last
        // step to work on.
        var paths = PathsIn(whole).Where(path => path.Length > 0).ToList();
        // One number chooses both parts. With eleven damages, 25 means path 25 / 11 = 2 and damage
        // 25 % 11 = 3, which is "x". ToList matters because the changes are walked twice: without
        // it the second walk would draw other numbers and the messages would name the wrong
        // damage.
        var changes = Enumerable.Range(0, Attempts).Select(_ => random.Next(paths.Count * DamagedValues.Length))
            .Select(number => (Path: paths[number / DamagedValues.Length], Damage: DamagedValues[number % DamagedValues.Length])).ToList();
        var device = (string)whole["Devices"]![0]!;
        foreach (var (index, (path, damage)) in changes.Index())
        {
            // The device is replaced in the text of the whole account, so it changes wherever it
            // occurs, and parsing the text again gives each attempt a copy of its own to damage.
            var account = JsonNode.Parse(whole.ToJsonString().Replace(device, Device(index)))!.AsObject();
            Damage(account, path, damage);
            File.WriteAllText(Path.Combine(Folder, "accounts", $"{FirstUserId + index}.json"), account.ToJsonString() + "\n\n");
        }
        Restart();

        foreach (var (index, (path, damage)) in changes.Index())
        {
            using var client = new TestClient(() => Server.Port, Device(index));
            // The first answer may only say what was lost.
            await client.Post("user_device", "uiid", Device(index) + "-20260101000000", "udid", Device(index));
            await client.LogIn();
            var change = $"{string.Join('.', path)} = {damage}";
            // A player whose saved account was not accepted would be given a new one under another
            // id, and the calls below would then succeed without testing anything.
            Assert.True(client.UserId == $"{FirstUserId + index}", $"{change}: the player got a new account");
            Assert.Equal("1", (await client.Get<UserDeviceDto.GameStartInfo>("user_game_start", "user_name", "座長")).tutorial_flag);
            foreach (var call in SceneCalls)
            {
                var answer = await client.Post(call, "buy_type_id", "2");
                Assert.True(answer.error_code == "0",
                    $"{change}: {call}: {answer.error_msg} {Log.RecentLines.LastOrDefault(line => line.Level == LogLevel.Error).Text}");
            }
        }
    }

    /// <summary>
    /// The dash at the end keeps one device from being the beginning of another: device1- is not
    /// the start of device12-.
    /// </summary>
    static string Device(int index) => $"device{index}-";

    /// <summary>Returns the account of a player who has done a little of everything, and is in a fight.</summary>
    async Task<JsonObject> Play()
    {
        await Client.Begin();
        Server.Cheats.Open("10000201");
        Server.Cheats.Open("30000108");
        Server.Cheats.Give("ジェム×5000, くすくす笑いの宝珠×2, 星飾りの杖×2, いかりの面×3, 召喚の半券×50, GOLD×10000");
        Server.Cheats.Send("星飾りの杖, GOLD×100");
        Server.Cheats.SetParty(60, Names("0A000010", "06000020"));
        Server.Cheats.AddFriends(3);
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        await Client.Post("user_serial_entry", "serial_code", "SOUP");
        await Client.Post("user_news", "news_id", "1");
        await Client.Get<UserGachaDto.UserGachaExec>("user_gacha_exec", "gacha_id", "100011", "gacha_count", "1");
        await Client.Get<UserBattleDto.UserBattleInfo>("user_battle");
        Clock.Pass(TimeSpan.FromDays(30));
        await Client.Get<UserBattleDto.UserBattleInfo>("user_battle");
        using var http = new HttpClient();
        await http.PostAsync($"http://127.0.0.1:{Server.Port}/MirelQuorin/DmmApi/payment_callback/{Client.UserId}/200011/1/3/3/1.0/610",
            new FormUrlEncodedContent([new("payment_id", "pass")]));
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", "quest_id", "30000108", "total_quest_count", "1", "party_id", "1",
            "friend_user_id", "0", "friend_style_id", "0", "item_ids", Json.Write(new[] { "120001", "120001", "120001" }));
        await Client.Get<UserQuestDto.UserQuestEndInfo>(
            "user_quest_end", "quest_id", "30000108", "total_quest_count", "1", "battle_info", Json.Write(new BattleRecords.BattleLog()));
        var run = await Client.Get<UserQuestDto.UserDungeonInfo>("user_quest_dungeon_start", "quest_group_id", "500001");
        // No end is sent for this quest, so the account is saved in the middle of a fight. The ids
        // come from the answer to the dungeon's start.
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start",
            "quest_id", run.quest_list[0].quest_id, "total_quest_count", "1", "party_id", "1", "formation_id", run.formation_list[0].formation_id,
            "style_ids", Json.Write(new[] { new StyleEntity.QuestStylePosInfo { style_id = run.quest_style_list[0].style_id, pos_id = 1 } }),
            "friend_user_id", "0", "friend_style_id", "0");
        // The server is stopped before its file is read. The test starts it again with Restart.
        Server.Dispose();
        var account = JsonNode.Parse(File.ReadLines(Path.Combine(Folder, "accounts", Client.UserId + ".json")).First())!.AsObject();
        // These two fields are written by hand, so that they hold inner values for PathsIn
        // whatever the calls above have left there.
        account["Lessons"] = JsonNode.Parse("""{"300003":{"09":12,"04":3}}""");
        account["OtherRankings"] = JsonNode.Parse("""[{"Event":"300001","Points":300,"SeasonStart":"2026-04-01T00:00:00","Halves":true}]""");
        return account;
    }

    /// <summary>Returns the paths to all values; in long lists, to the first ones.</summary>
    static IEnumerable<object[]> PathsIn(JsonNode? node, params object[] path) => (node switch
    {
        JsonObject record => record.Take(path.Length == 0 ? int.MaxValue : 30).SelectMany(field => PathsIn(field.Value, [.. path, field.Key])),
        JsonArray list => list.Take(2).SelectMany((entry, index) => PathsIn(entry, [.. path, index])),
        _ => [],
    }).Prepend(path);

    static void Damage(JsonNode place, object[] path, string? damage)
    {
        // Walks to the container of the last step. An int step is a place in a list, a string step
        // the name of a field.
        foreach (var step in path[..^1]) place = (step is int index ? place[index] : place[(string)step])!;
        // The order of the cases matters: a C# null removes the entry or field, and only after
        // that check may the damage be parsed. The text "null" is different, as it keeps the place
        // and puts a JSON null there.
        if (path[^1] is int at && damage == null) place.AsArray().RemoveAt(at);
        else if (path[^1] is int entry) place[entry] = JsonNode.Parse(damage!);
        else if (damage == null) place.AsObject().Remove((string)path[^1]);
        else place[(string)path[^1]] = JsonNode.Parse(damage);
    }
}
