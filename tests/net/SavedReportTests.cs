using Engine;
using MirelQuorin.Backend;
using MirelQuorin.Tests.Backend;

namespace MirelQuorin.Tests.Server;

/// <summary>
/// A won fight is reported at the next start, before anything else, and the act that it opens is shown on the map. The title opens even
/// if the server refuses the report.
/// </summary>
public class SavedReportTests
{
    const string Act = "100001", LastOfAct = "10000114";

    [Theory]
    [InlineData(LastOfAct, 1)]
    [InlineData("9" + LastOfAct, 0)]
    [InlineData(LastOfAct, 1, true)]
    public void A_saved_report_is_sent_at_the_title(string questId, int wins, bool byFirstVersion = false) => GameScreens.Play(_ =>
    {
        var accounts = PlayerFolder.Path + "/accounts";
        using var server = LocalServer.Start(new() { AccountFolder = accounts, ContentFolder = PlayerFolder.Path + "/contents", Seed = 1 });
        Http.Redirect(new Uri(EnvironmentManager.Domain()).Host, server.Port);
        using var client = new TestClient(() => server.Port, DeviceHelper.Udid());
        client.Begin().GetAwaiter().GetResult();
        server.Cheats.Open(LastOfAct);
        client.Post("user_quest_start", "quest_id", LastOfAct, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0").GetAwaiter().GetResult();

        var before = Clears();
        var report = new Dictionary<string, string>
        {
            ["api_name"] = "user_quest_end", ["quest_id"] = questId, ["total_quest_count"] = "1", ["battle_info"] = Json.Write(new BattleRecords.BattleLog()),
            ["fight_number"] = client.Number, ["user_id"] = client.UserId,
        };
        Settings.Player.Set(PrefsConstants.OPEN_CALL, byFirstVersion ? "1 クエスト\n" + Json.Write(report)
            : Json.Write(new { Number = "1", ActionName = "クエスト", Report = report }));
        Settings.Player.Set(PrefsConstants.QUEST_GROUP_ID, Act);
        // The last game was closed while the player was still looking at something.
        HttpManager.MarkAnswerShown();
        Stage.Kept.Build<SoundManager>("KeptObjects");
        for (var tries = 0; tries < 3 && Settings.Player.Get(PrefsConstants.OPEN_CALL, "") != ""; tries++) Ask();
        Assert.True(Ask());
        Assert.Equal((before + wins, wins == 1 ? "" : Act), (Clears(), Settings.Player.Get(PrefsConstants.QUEST_GROUP_ID, "")));

        int Clears() => new SavedAccount(Path.Combine(accounts, client.UserId + ".json")).Account.Quests[LastOfAct].Clears;
    });

    /// <summary>Makes the title's call, which the title repeats until it succeeds.</summary>
    static bool Ask()
    {
        bool? good = null;
        var http = HttpManager.Instance;
        http.OnLoadComplete += (result, answer) => good = result && answer!.error_code == "0";
        http.SendUserID(false);
        http.SendValue(new()
        {
            [ApiConstants.API_NAME] = ApiConstants.API_USER_DEVICE, [ApiConstants.UIID] = DeviceHelper.Uiid(), [ApiConstants.UDID] = DeviceHelper.Udid(),
        });
        http.SetRetryCount(0);
        http.Request();
        GameScreens.WaitFor(() => good != null);
        return good == true;
    }
}
