using MirelQuorin.Backend;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary>
/// The whole game is killed at any moment between a payment and its cards. Each payment brings its ten roles once, and the next start has
/// them. KILLS=200 tries it that often.
/// </summary>
public sealed class KilledWhilePayingTests : IDisposable
{
    const string TenDraws = "500011";

    /// <summary>By then the cards lie on the table.</summary>
    const int Longest = 2000;

    /// <summary>The line that it prints says that the player is asked to pay.</summary>
    const string Steps = """
        wait GachaLabelObject 60
        link 11 50001
        wait pt 60
        wait 0.6
        tap 10連召喚
        wait お支払い 60
        wait 0.6
        frames
        tap 支払う
        wait _tapScreenObject 60
        wait 0.6
        tap _tapScreenObject
        wait 0.3
        tap OnFirstSkip
        wait 600

        """;

    static readonly int kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "3");

    readonly Random dice = new(11);
    readonly string folder = Directory.CreateTempSubdirectory("mirelquorin-killed-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    string Game => $"- --data \"{folder}\" --scene SCENE_GACHA --size 640x360 --speed 8 --platform DMM";

    [Fact]
    public void Whatever_was_paid_has_come_once()
    {
        var paid = new HashSet<string>();
        for (var kill = 0; kill < kills; kill++)
        {
            var trouble = DrivenGame.Kill(Game, Steps, TimeSpan.FromMilliseconds(dice.Next(Longest)));
            Assert.True(trouble == null, trouble);
            paid.UnionWith(Untold());
            paid.UnionWith(Player.Payments.Select(payment => payment.Id));
            Check();
        }
        var (code, errors) = DrivenGame.Play(Game, "wait GachaLabelObject 60\nwait 2\n");
        Assert.True(code == 0, errors);
        Check();
        Assert.Empty(Untold());
        Assert.Equal(paid, Player.Payments.Select(payment => payment.Id).ToHashSet());
        Assert.All(Player.Payments, payment => Assert.True(payment.Delivered));

        // Never a draw without its payment, and never two of one.
        void Check() => Assert.Equal(Player.Payments.Count(payment => payment.Delivered), Player.Ever["draw " + TenDraws]);
    }

    Account Player => new SavedAccount(Directory.GetFiles(Path.Combine(folder, "server"), "*.json").Single()).Account;

    /// <summary>Payments of which the storefront couldn't tell the game server yet.</summary>
    IEnumerable<string> Untold()
    {
        var file = Path.Combine(folder, "storefront.json");
        return File.Exists(file) ? Json.Read<List<Till.Bill>>(File.ReadAllText(file))!.Select(bill => bill.Id) : [];
    }
}
