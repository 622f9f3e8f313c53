using System.Net;
using System.Text.Json.Nodes;

namespace MirelQuorin.Tests.Backend;

/// <summary>An account survives damage, and changed tables.</summary>
public sealed class SavedAccountTests : ServerFixture
{
    string File => Directory.GetFiles(Path.Combine(Folder, "accounts"), "*.json").Single();

    /// <summary>Changes the saved file, and deletes its copy.</summary>
    void Change(Action<JsonObject> change)
    {
        Server.Dispose();
        var lines = System.IO.File.ReadAllText(File).Split('\n', 2);
        var account = JsonNode.Parse(lines[0])!.AsObject();
        change(account);
        System.IO.File.WriteAllText(File, account.ToJsonString() + "\n" + lines[1]);
        System.IO.File.Delete(File + ".copy");
        Restart();
    }

    [Fact]
    public async Task What_the_tables_lack_is_set_aside_until_they_have_it()
    {
        await Client.Begin();
        var styles = (await Client.Get<UserDownloadDto.DownloadDataInfo>("download_data")).user_style_list.Count;
        Change(account =>
        {
            var lost = account["Styles"]![0]!;
            (lost["Id"], account["Items"]!["999999"]) = ("99000010", 7);
        });
        // The refused calls below must not disturb what is set aside because the tables lack it.
        Assert.Equal(ApiConstants.ERROR_CODE_BAD_STATUS, (await Client.Post("user_game_start_of_nobody")).error_code);
        Assert.NotEqual("0", (await Client.Post("user_quest_start", "quest_id", "1")).error_code);
        var home = await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.Equal("座長", home.user_info.user_name);
        Assert.Equal(styles - 1, (await Client.Get<UserDownloadDto.DownloadDataInfo>("download_data")).user_style_list.Count);
        Change(account =>
        {
            Assert.Equal(7, (int)account["Unknown"]!["Items"]!["999999"]!);
            // The next version's tables have the Style again.
            account["Unknown"]!["Styles"]![0]!["Id"] = "01000010";
            account["Styles"] = new JsonArray([.. account["Styles"]!.AsArray()
                .Where(style => (string)style!["Id"]! != "01000010").Select(style => style!.DeepClone())]);
        });
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Restart();
        Assert.Single((await Client.Get<UserDownloadDto.DownloadDataInfo>("download_data")).user_style_list, style => style.style_id == "01000010");
    }

    [Fact]
    public async Task One_wrong_value_costs_only_that_value_and_is_reported()
    {
        await Client.Begin();
        Change(account => account["Exp"] = "many");
        string[] device = ["uiid", "device-20260101000000", "udid", "device"];
        var answer = await Client.Post("user_device", device);
        Assert.Equal("1000", answer.error_code);
        Assert.Contains("10001.json.damaged-1", answer.error_msg);
        Assert.Equal("座長", (await Client.LogIn()).user_name);
        Assert.Equal("10001", Client.UserId);
    }

    /// <summary>The file is cut off, can't be read, or is gone.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    [InlineData(.3)]
    [InlineData(.999)]
    [InlineData(1)]
    public async Task A_damaged_file_is_brought_back_by_its_copy(double left)
    {
        await Client.Begin();
        Server.Cheats.Give("GOLD×12345");
        var gold = (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).user_info.gold;
        Server.Dispose();
        var (file, content) = (File, System.IO.File.ReadAllBytes(File));
        if (left < 0) System.IO.File.Delete(file);
        else System.IO.File.WriteAllBytes(file, content[..(int)(content.Length * left)]);
        using (left == 1 ? new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None) : null) Restart();
        // A file that is gone can't be kept for inspection.
        if (left >= 0) Assert.Contains("10001.json.damaged-1", (await Client.Post("user_device", "uiid", "device-20260101000000", "udid", "device")).error_msg);
        for (var life = 0; life < 2; life++, Restart())
        {
            Assert.Equal(("座長", "10001"), ((await Client.LogIn()).user_name, Client.UserId));
            Assert.Equal(gold, (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).user_info.gold);
            Assert.Equal(System.IO.File.ReadAllBytes(file), System.IO.File.ReadAllBytes(file + ".copy"));
        }
    }

    /// <summary>Half a character, a missing id, or a wrong name, each followed by something else that can't be read.</summary>
    [Theory]
    [InlineData("\"Name\":\"\\u5EA7", "\"Name\":\"\\uD800")]
    [InlineData("\"UserId\":\"10001\"", "\"UserId\":null")]
    [InlineData("\"Items\":", "\"Itels\":")]
    public async Task Two_wrong_values_cost_nothing_with_a_copy_and_only_themselves_without(string whole, string damaged)
    {
        await Client.Begin();
        var money = (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).user_info.total_money;
        foreach (var hasCopy in new[] { true, false })
        {
            Server.Dispose();
            var text = System.IO.File.ReadAllText(File);
            System.IO.File.WriteAllText(File, text.Replace(whole, damaged).Replace("\"Visits\":", "\"Visits\":[],\"LastVisits\":"));
            if (!hasCopy) System.IO.File.Delete(File + ".copy");
            Restart();
            Assert.Contains(hasCopy ? "控えから" : "読めないところ",
                (await Client.Post("user_device", "uiid", "device-20260101000000", "udid", "device")).error_msg);
            await Client.LogIn();
            Assert.Equal("10001", Client.UserId);
            await Client.Get<UserDeviceDto.GameStartInfo>("user_game_start", "user_name", "座長");
            Assert.Equal(money, (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).user_info.total_money);
        }
    }

    [Fact]
    public async Task A_file_that_cant_be_read_is_kept_under_a_number()
    {
        await Client.Begin();
        for (var number = 1; number < 3; number++)
        {
            Server.Dispose();
            System.IO.File.WriteAllText(File, "{\"device-20260101000000");
            System.IO.File.WriteAllText(File + ".copy", "");
            Restart();
            var answer = await Client.Post("user_device", "uiid", "device-20260101000000", "udid", "device");
            Assert.Contains($".damaged-{number}", answer.error_msg);
            Assert.Equal("", (await Client.LogIn()).user_name);
        }
    }

    int StoriesRead() => (int)JsonNode.Parse(System.IO.File.ReadAllText(File).Split('\n')[0])!["Ever"]!["Counts"]!["story"]!;
    async Task Read() => await Client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", "10001000031");

    /// <summary>A busy disk may take longer than the listener waits, and the next server reads the account at once.</summary>
    [Fact]
    public async Task A_server_that_ends_has_written_its_last_call()
    {
        await Client.Begin();
        await Read();
        var first = StoriesRead();
        var begun = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Clock.OnNextRead = () =>
        {
            begun.SetResult();
            Thread.Sleep(2000);
        };
        var call = Read();
        await begun.Task;
        Restart();
        Assert.Equal(first + 1, StoriesRead());
        // On a slow machine the answer may still arrive.
        await Task.WhenAny(call);
    }

    [Fact]
    public async Task Equal_calls_count_twice_and_a_repeated_one_once()
    {
        await Client.Begin();
        await Read();
        var first = StoriesRead();
        await Read();
        Assert.Equal(first + 1, StoriesRead());
        Client.Repeat();
        await Read();
        Assert.Equal(first + 1, StoriesRead());
    }

    [Theory]
    [InlineData("Origin", "https://elsewhere.example")]
    [InlineData("Host", "elsewhere.example")]
    public async Task Requests_from_other_web_pages_are_refused(string header, string value)
    {
        using var http = new HttpClient();
        var request = new HttpRequestMessage(HttpMethod.Post, $"http://127.0.0.1:{Server.Port}/MirelQuorin/RequestApi")
        {
            Content = new FormUrlEncodedContent([new(ApiConstants.JSON_DATA, Client.Encrypt("user_home"))]),
        };
        request.Headers.TryAddWithoutValidation(header, value);
        Assert.Equal(HttpStatusCode.Forbidden, (await http.SendAsync(request)).StatusCode);
    }
}
