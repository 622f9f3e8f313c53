using System.Text.Json.Nodes;
using Engine;
using MirelQuorin.Backend;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary>
/// The whole game is killed at some moment between a payment and its delivery. The purchase is delivered once, at the latest with the next start. KILLS=200
/// sets the number of attempts.
/// </summary>
public sealed class KilledWhilePayingTests : IDisposable
{
    /// <summary>Milliseconds after which the cards lie on the table.</summary>
    const int MaxDelay = 2000;

    /// <summary>The printed line says that the player is being asked to pay.</summary>
    const string Pays = """
        wait お支払い 60
        wait 0.6
        frames
        tap 支払う

        """;

    const string TenRoles = $"""
        link 11 50001
        wait pt 60
        wait 0.6
        tap 10連召喚
        {Pays}
        wait _tapScreenObject 60
        wait 0.6
        tap _tapScreenObject
        wait 0.3
        tap OnFirstSkip
        wait 600

        """;

    const string Gems = $"""
        tap 610
        wait 購入する
        wait 0.6
        tap 購入する
        {Pays}
        wait 600

        """;

    const string Start = "wait GachaLabelObject 60\nwait 0.6\n", Cart = "link 51\nwait ジェム500個 60\nwait 0.6\n";

    static readonly int kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "3");

    readonly Random random = new(11);
    readonly string folder = Directory.CreateTempSubdirectory("mirelquorin-killed-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData("DMM", "draw 500011", TenRoles)]
    [InlineData("Google", "sold 200002", Gems)]
    public void Everything_that_was_paid_for_is_delivered_once(string platform, string counted, string steps)
    {
        var game = $"- --data \"{folder}\" --scene SCENE_GACHA --size 640x360 --speed 8 --platform {platform}";
        var paid = new HashSet<string>();
        for (var kill = 0; kill < kills; kill++)
        {
            var trouble = DrivenGame.Kill(game, Way() + steps, TimeSpan.FromMilliseconds(random.Next(MaxDelay)));
            Assert.True(trouble == null, trouble);
            paid.UnionWith(Open.Select(bill => bill.Id));
            paid.UnionWith(Player.Payments.Select(payment => payment.Id));
            Check();
        }
        // The rest is delivered in the background.
        DrivenGame.Play(game, (Way() + "frames\n", () => SpinWait.SpinUntil(() => Open.Count == 0, TimeSpan.FromMinutes(1))), ("", null));
        Check();
        Assert.Empty(Open);
        Assert.Equal(paid, Player.Payments.Select(payment => payment.Id).ToHashSet());
        Assert.All(Player.Payments, payment => Assert.True(payment.Delivered));

        // A phone's store delivers purchases again that an earlier run has left open. The present box already has them, so no message appears.
        string Way() => Start + News + (platform == "Google" ? Cart : "");

        // Nothing is delivered without a payment, or twice for one.
        void Check() => Assert.Equal(Player.Payments.Count(payment => payment.Delivered), Player.Ever[counted]);
    }

    SavedAccount Saved => new(Directory.GetFiles(Path.Combine(folder, "server"), "*.json").Single());
    Account Player => Saved.Account;

    /// <summary>The steps that close the message about a purchase whose answer the player has missed; "" if there is none.</summary>
    string News
    {
        get
        {
            var settings = Path.Combine(folder, "settings.json");
            var open = File.Exists(settings) ? Json.Read<JsonNode>(Settings.Open(settings).Get(PrefsConstants.OPEN_CALL, "")) : null;
            return (string?)open?["Number"] is { } number && Saved.AnswerTo(number) != null ? "wait 無事に済んでいます\nwait 0.6\ntap OK\nwait 0.6\n" : "";
        }
    }

    /// <summary>Payments that the storefront still has to report to the game server, or to deliver.</summary>
    List<PaymentLedger.Bill> Open
    {
        get
        {
            var file = Path.Combine(folder, "storefront.json");
            return File.Exists(file) ? Json.Read<List<PaymentLedger.Bill>>(Checksum.RemoveFrom(File.ReadAllBytes(file)))! : [];
        }
    }
}
