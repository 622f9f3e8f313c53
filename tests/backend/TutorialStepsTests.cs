/*
 * Walks one account through the tutorial while each call first fails, then loses its answer, with
 * a server restart after that. Server, Client and Restart come from the fixture. A second account
 * that goes through Begin undisturbed is the yardstick: in the end both must own the same. The
 * steps have to run in the order of the table, since each continues from what the one before it
 * saved.
 */
namespace MirelQuorin.Tests.Backend;

/// <summary>The steps that lead a new player to the home screen, interrupted at every call.</summary>
public sealed class TutorialStepsTests : ServerFixture
{
    static readonly string[] fight =
        ["quest_id", "9000110000", "total_quest_count", "1", "party_id", "1", "friend_user_id", "0", "friend_style_id", "0", "battle_info", "{}"];

    /// <summary>
    /// Keyed by the tutorial_id reported while the step is open. An empty list means that
    /// user_tutorial alone closes the step. There is no 7, so the test asks only for a greater
    /// number after each step.
    /// </summary>
    static readonly Dictionary<int, (string Call, string[] Keys)[]> steps = new()
    {
        [1] = [], [2] = [("user_story", ["story_id", "10001000011"])], [3] = [], [4] = [("user_quest_start", fight), ("user_quest_end", fight)],
        [5] = [("user_story", ["story_id", "10001000021"])],
        [6] = [("user_gacha", []), ("user_gacha_exec", ["gacha_id", "100001", "gacha_count", "1"])], [8] = [],
    };

    /// <summary>Each call fails once; then its answer is lost, and the server restarts.</summary>
    [Fact]
    public async Task A_player_who_is_interrupted_continues_there_and_gets_nothing_twice()
    {
        // The port is asked for anew through the function, as lucky is needed again after many
        // restarts.
        using var lucky = new TestClient(() => Server.Port, "lucky");
        await lucky.Begin();

        await Client.Get<UserDeviceDto.GameStartInfo>("user_game_start", "user_name", "座長");
        foreach (var (step, calls) in steps)
        {
            for (var i = 0; i < calls.Length; i++)
            {
                await Interrupt(calls[i].Call, calls[i].Keys);
                Assert.Equal(step, (await Client.Get<UserDeviceDto.GameStartInfo>("user_game_start")).tutorial_id);
                // With i = 1 in step 4, both the start and the end of the quest are sent again.
                // They must succeed although they were carried out before.
                foreach (var (call, keys) in calls[..(i + 1)]) Assert.Equal("0", (await Client.Post(call, keys)).error_code);
            }
            await Interrupt("user_tutorial", "tutorial_id", $"{step}");
            // The step was saved, and may be reported once more.
            var next = (await Client.Get<UserDeviceDto.GameStartInfo>("user_game_start")).tutorial_id;
            Assert.True(next > step);
            Assert.Equal(next, (await Client.Get<UserDeviceDto.GameStartInfo>("user_tutorial", "tutorial_id", $"{step}")).tutorial_id);
        }
        Assert.Equal(await Owned(lucky), await Owned(Client));
        // Once the tutorial is over, its draw is refused.
        Assert.Equal("1000", (await Client.Post("user_gacha_exec", "gacha_id", "100001", "gacha_count", "1")).error_code);
    }

    async Task Interrupt(string call, params string[] keys)
    {
        Server.Faults.Fail(call, "1000");
        Assert.Equal("1000", (await Client.Post(call, keys)).error_code);
        Server.Faults.Drop(call);
        await Assert.ThrowsAsync<HttpRequestException>(() => Client.Post(call, keys));
        // The restart comes before the login, so what follows rests on what was saved.
        Restart();
        await Client.LogIn();
    }

    static async Task<string> Owned(TestClient client)
    {
        var data = await client.Get<UserDownloadDto.DownloadDataInfo>("download_data");
        var home = await client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.Equal("1", home.user_info.tutorial_flag);
        var items = home.item_list!.Select(item => $"{item.item_id}×{item.item_count}");
        return $"{data.user_style_list.Count} {data.user_eq_list.Count} {home.user_info.gold} {home.user_info.total_money} {string.Join(' ', items)}";
    }
}
