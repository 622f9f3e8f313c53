/*
 * Plays scripts that lead from the title to the home screen past failing calls, damaged files and
 * a folder that can't be written. One ReturningPlayer is shared by the tests of the class, so a
 * change to the player's files lasts until the game or the test undoes it. The storefront test
 * goes through DrivenGame with its own options instead.
 */
using System.Text;

namespace MirelQuorin.Tests;

/// <summary>From the start of the program to the home screen. The player reads what goes wrong on the way, and gets home in the end.</summary>
public class StartupTests(ReturningPlayer player) : IClassFixture<ReturningPlayer>
{
    /// <summary>
    /// Last steps of a script, added after the tap on the start button.
    /// </summary>
    const string Home = "wait HomeSceneManager 60\ngone _SceneChnageView\n";

    [Theory]
    [InlineData("first-call")]
    [InlineData("download-cut")]
    public void The_player_gets_home_after_connection_errors(string script) => player.Play($"tests/net/{script}.txt");

    /// <summary>After each of these answers the player is back at the title, and can start again.</summary>
    [Theory]
    [InlineData("user_game_start", "10002", "10004", "1000")]
    [InlineData("download_contents", "10002", "10004", "1000")]
    [InlineData("download_data", "10001", "10002", "10003", "10004", "1000")]
    [InlineData("user_home", "10001", "10002", "10003", "10004", "1000")]
    public void After_each_refusal_the_player_can_start_again(string call, params string[] codes)
    {
        var steps = new StringBuilder("wait ゲームスタート 60\nwait 0.6\n");
        // Each round sets up the failure before the tap that causes the call, and ends at the
        // title, where the next round begins. The empty last line of the text keeps a line break
        // after "wait 0.6"; without it, the next command would be joined to that line.
        foreach (var code in codes)
            steps.Append($"""
                backend fail {call} {code}
                tap OnStartButton
                wait 通信に問題が起きました。 60
                wait 0.6
                tap OK
                gone 通信に問題が起きました。
                wait ゲームスタート
                gone _SceneChnageView
                wait 0.6

                """);
        // No failure is set up for this last tap, so it must lead home.
        player.Play("-", $"{steps}tap OnStartButton\n{Home}");
    }

    /// <summary>The window with the code for moving the account is open over the title, and must close.</summary>
    [Fact]
    public void An_expired_session_closes_the_windows_over_the_title() => player.Play("-", """
        wait ゲームスタート 60
        wait 0.6
        tap OnStartMenu
        wait コード発行
        wait 0.6
        tap コード発行
        wait 引き継ぎコード
        tap _PassInput
        type Abcd1234
        wait 0.6
        backend fail user_data_pass 10004
        tap OnDataPass
        wait 通信に問題が起きました。
        wait 0.6
        tap OK
        gone 引き継ぎコード
        wait ゲームスタート

        """);

    [Fact]
    public void Damaged_files_are_replaced()
    {
        // One file is cut short by 7 bytes and the other holds a web page under the name of a
        // picture. Their bytes are read first, to compare with what the game puts back.
        var (cut, other) = (player.FileOf("34/1/100003_s.png"), player.FileOf("40/common/common_bg.png"));
        var (first, second) = (System.IO.File.ReadAllBytes(cut), System.IO.File.ReadAllBytes(other));
        System.IO.File.WriteAllBytes(cut, first[..^7]);
        System.IO.File.WriteAllText(other, "<html>404</html>");
        player.Play("-", $"wait ゲームスタート 60\nwait 0.6\ntap OnStartButton\n{Home}");
        Assert.Equal(first, System.IO.File.ReadAllBytes(cut));
        Assert.Equal(second, System.IO.File.ReadAllBytes(other));
    }

    [Fact]
    public void A_disk_that_cannot_be_written_is_reported()
    {
        var folder = Path.GetDirectoryName(player.FileOf("36/1_icon.png"))!;
        // A file takes the name of the folder, so nothing can be stored below that path. The
        // folder has to go first, since both can't have the same name.
        Directory.Delete(folder, true);
        System.IO.File.WriteAllText(folder, "");
        player.Play("-", "wait ゲームスタート 60\nwait 0.6\ntap OnStartButton\nwait 保存に 60\nwait 0.6\ntap OK\nwait ゲームスタート\n");
        // With the obstacle gone, the next session must get home.
        System.IO.File.Delete(folder);
        player.Play("-", $"wait ゲームスタート 60\nwait 0.6\ntap OnStartButton\n{Home}");
    }

    /// <summary>
    /// Each row gives the platform and the scripts of its sessions, of which Niji has two.
    /// </summary>
    [Theory]
    [InlineData("DMM", "net/dmm")]
    [InlineData("Niji", "net/niji", "net/niji-again")]
    public void A_storefront_leads_home_too(string platform, params string[] evenings) =>
        DrivenGame.PlaySessions($"--size 640x360 --speed 6 --platform {platform}", evenings);
}
