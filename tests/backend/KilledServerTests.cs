/*
 * Runs the server as a process of its own on a temporary folder, kills it after a short random
 * time, starts it again there and compares what it has saved with what its clients were told.
 * Start launches the process and reads its port, which can differ each time. The tests of saving,
 * of calls that count once and of moving accounts each keep their own record of confirmed answers
 * over the kills. The last test checks that a locked folder is refused.
 */
using System.Diagnostics;
using Engine;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>A server that was killed at any moment still has everything that it has confirmed. KILLS=1000 sets the number of attempts.</summary>
public sealed class KilledServerTests
{
    static readonly int Kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "12");

    readonly Random random = new(7);
    /// <summary>
    /// By device name. Play writes it after an answer and Check reads it after the next start,
    /// never both at once, because each round waits for Play to end.
    /// </summary>
    readonly Dictionary<string, Confirmed> confirmed = [];

    /// <summary>What the server has confirmed to a player so far.</summary>
    sealed record Confirmed(string UserId, string Name = "", int Presents = 0);

    [Fact]
    public async Task Everything_that_was_confirmed_is_saved()
    {
        for (var kill = 0; kill < Kills; kill++)
        {
            var folder = Directory.CreateTempSubdirectory("mirelquorin-killed-").FullName;
            confirmed.Clear();
            // A folder serves up to ten server lives, so accounts have to outlast several kills;
            // then a new folder and an empty record begin.
            for (var life = 0; life < 10 && kill < Kills; life++, kill++)
            {
                using var server = Start(folder, out var port);
                foreach (var (device, expected) in confirmed) await Check(port, device, expected);
                var playing = Play(port, $"{kill}");
                await Task.Delay(random.Next(250));
                server.Kill();
                await server.WaitForExitAsync();
                // Play ends when its calls fail, so it is awaited after the kill. Any other
                // exception in it comes out here.
                await playing;
            }
            Directory.Delete(folder, true);
        }
    }

    /// <summary>Players log in and act until the server no longer answers.</summary>
    async Task Play(int port, string life)
    {
        for (var i = 0; ; i++)
        {
            var device = $"{life}-{i}";
            using var client = new TestClient(() => port, device);
            try
            {
                await client.LogIn();
                // Noted when the answer is there, not when the call is made: the record may lag
                // behind the server but never runs ahead of it.
                confirmed[device] = new(client.UserId);
                await client.Get<UserDeviceDto.GameStartInfo>("user_game_start", "user_name", "座長" + i);
                confirmed[device] = new(client.UserId, "座長" + i);
                await client.Get<UserHomeDto.UserHomeInfo>("user_home");
                var presents = await CountPresents(client);
                // This story sends presents.
                await client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", "10001000011");
                confirmed[device] = new(client.UserId, "座長" + i, presents + 1);
            }
            catch (Exception e) when (e is HttpRequestException or TaskCanceledException)
            {
                return;
            }
        }
    }

    static async Task Check(int port, string device, Confirmed expected)
    {
        using var client = new TestClient(() => port, device);
        var answer = await client.LogIn();
        Assert.Equal(expected.UserId, answer.user_id);
        // A server that was killed between saving and answering may have saved more than it has confirmed.
        if (expected.Name == "") return;
        Assert.Equal(expected.Name, answer.user_name);
        // If the kill came after the story was saved but before its answer, the record still says
        // 0 presents while the account has more.
        Assert.True(await CountPresents(client) >= expected.Presents);
    }

    static async Task<int> CountPresents(TestClient client) =>
        (await client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[0].present_list.Count;

    /// <summary>
    /// Draws, exchanges, fights and presents: each call is repeated until it is answered, or its outcome is asked for, as the game does. Whenever the server
    /// was killed, each must have happened once.
    /// </summary>
    [Fact]
    public async Task Every_call_counts_once()
    {
        const string button = "100022", wares = "120006", quest = "10000105", medal = "110101", mask = "120002";
        var folder = Directory.CreateTempSubdirectory("mirelquorin-killed-").FullName;
        var port = 0;
        // The client gets a function instead of a number, so that it can follow port, which each
        // start sets anew.
        using var client = new TestClient(() => port);
        // The account is prepared by a server inside the test, where the cheats can be reached. It
        // is closed before the file is changed by hand and before another server starts in the
        // folder.
        using (var server = LocalServer.Start(new() { AccountFolder = ServerOptions.AccountsOf(folder), ContentFolder = folder + "/files" }))
        {
            port = server.Port;
            await client.Begin();
            server.Cheats.Open(quest);
            server.Cheats.Give("ジェム×1000000, 屋台の木札×1000000");
            for (var i = 0; i < 200; i++) server.Cheats.Send("なきの面");
        }
        // Enough stamina for all these fights.
        var rested = new SavedAccount(Saved());
        rested.Account.Stamina.Points = 1_000_000_000;
        rested.Save();
        var (before, done) = (Read(), new Dictionary<string, int>());
        var presents = new Queue<string>(before.Presents.Where(present => present.RewardId == mask).Select(present => present.Id));

        (string Name, string[] Keys) open = ("", []);
        // This number and the call in open outlive a kill. An empty name in open means that no
        // call is waiting for its outcome.
        var number = "";
        for (var kill = 0; kill <= Kills; kill++)
        {
            using var server = Start(folder, out port);
            await client.LogIn();
            // The clock starts after the login, which stands outside the try. The last round has
            // no clock: its loop runs once and settles a call that the last kill left open.
            var end = kill < Kills ? Task.Delay(random.Next(300)).ContinueWith(_ => server.Kill()) : Task.CompletedTask;
            try
            {
                do
                {
                    var (isNew, asks) = (open.Name == "", kill % 2 == 0);
                    // The sum of finished calls picks the next one: after 7 it is 7 % 5 = 2, the
                    // start of a fight, and its end follows at 8. A call that was cut off adds
                    // nothing, so this order holds over kills.
                    if (isNew) open = Next();
                    // In even rounds an open call is asked about, and made again under a new
                    // number if it has not happened. In odd rounds it is sent again at once under
                    // its old number, by which the server has to know it. Either way it is counted
                    // once below.
                    if (isNew || !asks || !await HasHappened())
                    {
                        // A call that never arrived is made once more, as by another tap.
                        if (isNew || asks) number = $"{Guid.NewGuid():N}";
                        client.Repeat(number);
                        var answer = await client.Post(open.Name, open.Keys);
                        Assert.True(answer.error_code == "0", $"{open.Name}: {answer.error_msg}");
                    }
                    done[open.Name] = done.GetValueOrDefault(open.Name) + 1;
                    open = ("", []);
                }
                while (kill < Kills);
            }
            catch (Exception fault) when (fault is HttpRequestException or TaskCanceledException)
            {
                // Asks again after the next start.
            }
            await end;
            server.Kill();
            await server.WaitForExitAsync();
        }
        var after = Read();
        int Done(string call) => done.GetValueOrDefault(call);
        // Three draws, for instance, have to stand as 3 in Ever and have cost 300, whichever of
        // the two kinds of money paid.
        Assert.Equal((Done("user_gacha_exec"), Done("user_gacha_exec") * 100), (after.Ever["draw " + button], Money(before) - Money(after)));
        Assert.Equal((Done("user_shop_buy"), Done("user_shop_buy") * 10), (after.Ever["sold " + wares], before.Count(medal) - after.Count(medal)));
        Assert.Equal(Done("user_quest_end"), after.Quests.GetValueOrDefault(quest)?.Clears ?? 0);
        Assert.Equal(Done("user_present_receive"), after.Count(mask) - before.Count(mask));
        Directory.Delete(folder, true);

        async Task<bool> HasHappened()
        {
            // The question itself goes without a number. If the server dies meanwhile, finally
            // sets this back and the exception reaches the catch of the round, so the call stays
            // open.
            client.SendsNumber = false;
            try
            {
                var code = (await client.Post(ApiConstants.API_USER_ANSWER, "open_number", number, "left_flag", "0")).error_code;
                Assert.Contains(code, new[] { "0", ApiConstants.ERROR_CODE_DATA_NOT_FOUND });
                return code == "0";
            }
            finally
            {
                client.SendsNumber = true;
            }
        }

        string Saved() => Directory.GetFiles(ServerOptions.AccountsOf(folder), "*.json").Single();
        Account Read() => new SavedAccount(Saved()).Account;
        static int Money(Account player) => player.Count(CommonConstants.ITEM_FREE_MONEY_ID) + player.Count(CommonConstants.ITEM_CHARGE_MONEY_ID);

        (string, string[]) Next() => (done.Values.Sum() % 5) switch
        {
            0 => ("user_gacha_exec", ["gacha_id", button, "gacha_count", "1"]),
            1 => ("user_shop_buy", ["buy_type_id", "2", "shop_id", wares, "buy_count", "1"]),
            2 => ("user_quest_start", ["quest_id", quest, "total_quest_count", "1", "party_id", "1", "friend_user_id", "0", "friend_style_id", "0"]),
            3 => ("user_quest_end", ["quest_id", quest, "total_quest_count", "1", "battle_info", Json.Write(new BattleRecords.BattleLog())]),
            _ => presents.TryDequeue(out var present) ? ("user_present_receive", ["present_ids", Json.Write(new[] { present })]) : ("user_home", []),
        };
    }

    /// <summary>If the server is killed while an account moves, the account is on one of the two devices, and on the new one if that was confirmed.</summary>
    [Fact]
    public async Task A_moving_account_is_on_one_device()
    {
        const string name = "引っ越す人", pass = "Abcd1234";
        var folder = Directory.CreateTempSubdirectory("mirelquorin-killed-").FullName;
        var (port, code, confirmedMove) = (0, "", false);
        using TestClient one = new(() => port, "one"), other = new(() => port, "other");
        // The first has the account, the second is where it moves next; they swap after each move
        // that went through.
        var (here, there) = (one, other);
        for (var kill = 0; kill <= Kills; kill++)
        {
            using var server = Start(folder, out port);
            if (kill == 0)
            {
                await here.Begin(name);
                code = (await here.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", pass)).trancefar_id;
            }
            var (left, moved) = ((await here.LogIn()).user_name == name, (await there.LogIn()).user_name == name);
            // Exactly one device may have it. A move that was saved but not answered gives moved
            // without confirmed, which is allowed; confirmed without moved is not.
            Assert.True(left != moved && (moved || !confirmedMove), $"kill {kill}: left {left}, moved {moved}, confirmed {confirmedMove}");
            if (moved) (here, there) = (there, here);
            var end = Task.Delay(random.Next(30)).ContinueWith(_ => server.Kill());
            try
            {
                confirmedMove = (await there.Post("user_data_copy", "trancefar_id", code, "pass", pass)).error_code == "0";
            }
            catch (Exception fault) when (fault is HttpRequestException or TaskCanceledException)
            {
                confirmedMove = false;
            }
            await end;
            await server.WaitForExitAsync();
        }
        Directory.Delete(folder, true);
    }

    /// <summary>Two servers would overwrite each other's accounts.</summary>
    [Fact]
    public void No_server_starts_in_a_folder_that_a_game_uses()
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-killed-").FullName;
        using (FolderLock.Take(folder, answer => answer(false)))
        {
            using var server = Start(folder);
            server.StandardInput.Close();
            Assert.Contains($"Another game is using {folder}.", server.StandardError.ReadToEnd());
        }
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// The port is the first line that the server prints; if it ends before that, parsing fails.
    /// Its error output is read in the background, as a full pipe would block it. The folder test
    /// reads that output itself and so uses the other Start.
    /// </summary>
    static Process Start(string folder, out int port)
    {
        var process = Start(folder);
        process.BeginErrorReadLine();
        port = int.Parse(process.StandardOutput.ReadLine()!);
        return process;
    }

    static Process Start(string folder) =>
        Process.Start(new ProcessStartInfo("dotnet", ["exec", typeof(LocalServer).Assembly.Location, folder, folder + "/files"])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
}
