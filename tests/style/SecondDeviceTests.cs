/*
 * Runs the game twice over one account, to see how a device copes with changes made on another.
 * The first game opens a port for its server, and a second game or a test client connects to it
 * while the first stands still between two parts of its script. Both work in temporary data
 * folders, which are deleted at the end even after a failure.
 */
using System.Net;
using System.Net.Sockets;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests;

/// <summary>What the player has chosen was used up on another device meanwhile: a message says so, and the screen shows the current state.</summary>
public class SecondDeviceTests
{
    /// <summary>
    /// Like the other three ways, it stops just before the tap that sends the order, so that both
    /// devices can stand at the same point. Waiting for (+39) makes sure that the automatic choice
    /// has been made.
    /// </summary>
    const string ToHerPage = """
        wait ティルネ
        tap CommonView.OnSettingMenu
        wait 0.6
        tap OnStyleMenu
        wait 0.6
        tap OnStyle(3)
        wait OnButtonSelect
        tap OnButtonOpenDetail
        wait 戦闘力
        wait 0.6
        tap OnButtonStrength
        wait 素材
        wait 0.6
        tap OnButtonAutoSelectMaterial
        wait (+39)
        """;
    const string ToTheSale = """
        wait 星飾りの杖
        tap CommonView.OnSettingMenu
        wait 0.6
        tap OnEqMenu
        wait 0.6
        tap 売却
        wait 売値の合計
        wait 1
        tap おまかせ
        wait 0.6
        tap 売る
        wait 0.6
        """;

    /// <summary>
    /// The last tap only brings up the question whether to sell. The sale itself is sent by the
    /// answer はい, which comes from the test's data.
    /// </summary>
    const string ToTheHouse = """
        wait ティルネ
        tap CommonView.OnSettingMenu
        wait 0.6
        tap OnStyleMenu
        wait 0.6
        tap OnStyle(15)
        wait くすくす笑いの宝珠
        wait 0.6
        tap くすくす笑いの宝珠
        wait 0.6
        tap 売る
        wait 売却しますか
        wait 0.6
        """;

    const string ToTheTrunk = """
        wait ティルネ
        tap OnItem
        wait 0.6
        tap 装備育成
        wait 0.6
        tap TapThis
        wait 0.6
        tap _upButton
        wait 0.6
        tap SellButton
        wait 0.6
        """;

    [Theory]
    [InlineData(Scenes.Home, "とぎ砂", ToTheTrunk, "OKButton", "しかありません", "まだなにもありません")]
    [InlineData(Scenes.Style, "赤の台本×30, GOLD×90000", ToHerPage, "OnButtonSubmitStrength", "素材が足りません", "レベル上限です")]
    [InlineData(Scenes.Equipment, "星飾りの杖×3", ToTheSale, "_SendButton", "もう手もとにありません", "選択できる装備品はありません")]
    [InlineData(Scenes.Style, "くすくす笑いの宝珠", ToTheHouse, "はい", "もうありません", "まだ宝珠がありません")]
    public void What_the_other_device_has_used_up_is_gone_here_too(string scene, string given, string steps, string send, string refusal, string truth)
    {
        var (folder, other) = (Directory.CreateTempSubdirectory("mirelquorin-one-").FullName, Directory.CreateTempSubdirectory("mirelquorin-two-").FullName);
        try
        {
            var port = FreePort();
            // If the second game is never played, this value stays and the check below fails.
            var there = (-1, "not played");
            var options = $"--scene {scene} --speed 4";
            // A run of its own gives the goods and saves them, so both devices later start from
            // the same state.
            DrivenGame.Play($"- --data \"{folder}\" {options}", $"backend give \"{given}\"\n");
            // The first device goes up to the last tap and waits there while PlayThere runs. Then
            // it sends the same order too late, must show the refusal, and after OK the state that
            // the second device already shows.
            var (code, errors) = DrivenGame.Run($"- --data \"{folder}\" --port {port} {options}",
                ($"{steps}\nframes\n", PlayThere),
                ($"tap {send}\nwait {refusal}\nwait 0.6\ntap OK\nwait {truth}\n", null));
            // Checked before the first device's result, since a failure there would also upset the
            // first and hide the cause.
            Assert.Equal((0, ""), there);
            Assert.True(code == 0, errors);

            void PlayThere()
            {
                // Takes only files directly in the folder whose names don't begin with a dot. The
                // saved data of the server lies in a subfolder and stays behind, as the second
                // game uses the first one's server.
                foreach (var file in Directory.GetFiles(folder).Where(file => Path.GetFileName(file)[0] != '.'))
                    File.Copy(file, Path.Combine(other, Path.GetFileName(file)));
                var (code, errors) = DrivenGame.Run($"- --data \"{other}\" --backend {port} {options}", $"{steps}\ntap {send}\nwait {truth}\n");
                there = (code, code == 0 ? "" : errors);
            }
        }
        finally
        {
            Directory.Delete(folder, true);
            Directory.Delete(other, true);
        }
    }

    /// <summary>The old device is told once, and can start a new account.</summary>
    [Fact]
    public void The_old_device_is_told_once_that_the_account_has_moved()
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-old-").FullName;
        try
        {
            var port = FreePort();
            var options = $"- --data \"{folder}\" --scene SCENE_HOME --speed 4";
            // Lets the game create and save an account, which is then changed on disk before the
            // next run loads it.
            DrivenGame.Play(options, "frames\n");
            var saved = new SavedAccount(Directory.GetFiles(Path.Combine(folder, "server"), "*.json").Single());
            var code = saved.Account.TransferId;
            var secrets = new SecretBox(Path.Combine(folder, "server", "secrets"));
            // The password is encrypted with the folder's own secrets and the user's id, and must
            // be the one that Move sends.
            saved.Account.TransferPass = Convert.ToBase64String(secrets.Encrypt(saved.Account.UserId, "Abcd1234"));
            saved.Save();

            // The move is waited for, so it is complete before the old device makes its next call.
            // Being asked for the terms of use again shows that a new account can begin.
            DrivenGame.Play($"{options} --port {port}", ("wait ティルネ\nframes\n", () => Move(port, code).Wait()), ("""
                tap ミッション
                wait 別の端末
                wait 0.6
                tap OK
                wait ゲームスタート 60
                wait 0.6
                tap OnStartButton
                wait 利用規約
                """, null));
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    /// <summary>
    /// Logs in as a device of its own and then takes over the account by its transfer code.
    /// </summary>
    static async Task Move(int port, string code)
    {
        using var other = new Backend.TestClient(() => port, "other device");
        await other.LogIn();
        await other.Get<UserDeviceDto.DataCopyInfo>("user_data_copy", "trancefar_id", code, "pass", "Abcd1234");
    }

    /// <summary>
    /// Port 0 lets the system choose a free port. The listener is closed on return, so that the
    /// game can open the port itself.
    /// </summary>
    static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
