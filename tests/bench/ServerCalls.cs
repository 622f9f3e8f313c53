/*
 * Times one request to a local server whose saved account holds 1,000 pieces of equipment and 300
 * Styles. Prepare writes that account, starts the server on its folder, logs in and tries each
 * call to find the slowest. MeasureOurs then repeats only that call through Ask, and Dispose ends
 * client and server before it deletes their folder.
 */
using System.Diagnostics;
using Engine;
using MirelQuorin.Backend;
using MirelQuorin.Tests.Backend;

namespace MirelQuorin.Tests;

/// <summary>Asks a server for everything about a player who owns far more than is possible. The slowest call counts.</summary>
sealed class ServerCalls : Benchmark, IDisposable
{
    const int Pieces = 1000, Styles = 300;

    string folder;
    LocalServer server;
    TestClient client;
    string slowest;
    int asked;

    public override string Name => $"the slowest call, with {Pieces:#,0} pieces of equipment and {Styles} Styles";
    public override string Reference => "";
    public override double Limit => 20;

    public override void Prepare()
    {
        folder = Directory.CreateTempSubdirectory("bench").FullName;
        // Most calls are refused, and each refusal is logged.
        Log.Level = LogLevel.Error;
        // Saved before the server starts, so that the account is already in the folder at the
        // login.
        new SavedAccount(folder, Rich(Master.Load())).Save();
        server = LocalServer.Start(new() { AccountFolder = folder, ContentFolder = folder + "/files" });
        client = new(server);
        client.LogIn().Wait();

        // Takes the median of nine tries for each call, the fifth of the sorted times, so that a
        // single delayed answer doesn't decide which call is slowest.
        slowest = Call.All().Select(call => call.Name).MaxBy(call => Enumerable.Range(0, 9).Select(_ => Ask(call)).Order().ElementAt(4))!;
        Console.WriteLine($"    {slowest} takes longest");
    }

    public override double MeasureOurs() => Ask(slowest);

    double Ask(string call)
    {
        // A request that equals the last one would be treated as a repetition.
        var text = client.Encrypt(
            call, "session_time", $"{asked++}", "quest_type_id", "1", "quest_group_id", "100001", "story_id", "10001000011");
        // The clock starts after the request is encrypted, so only Send counts.
        var start = Stopwatch.GetTimestamp();
        client.Send(text).Wait();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static Account Rich(Master master)
    {
        // Both lists are gone through in a circle if they are shorter than what the account shall
        // own. With 200 Styles in the master data, number 200 would have the Id of number 0 again,
        // and its Copy of 200 instead of 0 tells the two apart.
        var (styles, pieces) = (master.Styles.ToList(), master.Equipment.ToList());
        return new()
        {
            UserId = "1",
            Devices = ["device"],
            Name = "座長",
            IconStyle = styles[0].style_id,
            SupportStyle = styles[0].style_id,
            Formations = ["1"],
            Parties =
            [
                .. Enumerable.Range(0, 6).Select(_ => new Party { Formation = "1", Styles = [styles[0].style_id, styles[4].style_id, null, null, null] }),
            ],
            Styles =
            [
                .. Enumerable.Range(0, Styles).Select(i => new OwnedStyle
                {
                    Id = styles[i % styles.Count].style_id, Copy = i < styles.Count ? "0" : $"{i}", Rarity = 4, Exp = 50_000, Awakenings = 2,
                }),
            ],
            Equipment =
            [
                .. Enumerable.Range(0, Pieces).Select(i => new OwnedEquipment { UserEqId = $"{i}", Id = pieces[i % pieces.Count].eq_id, Exp = 3000 }),
            ],
        };
    }

    public void Dispose()
    {
        client.Dispose();
        server.Dispose();
        Directory.Delete(folder, true);
    }
}
