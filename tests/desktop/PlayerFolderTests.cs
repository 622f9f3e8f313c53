using System.Net;
using System.Net.Sockets;
using Engine;

using File = System.IO.File;

namespace MirelQuorin.Tests;

public sealed class PlayerFolderTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelquorin-player-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Only_one_game_has_a_folder_and_the_second_can_call_it() => Offscreen.Do(_ =>
    {
        var calls = 0;
        using (var first = FolderKey.Take(folder, () => ++calls > 1))
        {
            Assert.NotNull(first);
            Assert.Null(FolderKey.Take(folder, () => true));
            // The first game has no window yet, the second time it has.
            Assert.Equal([false, true], new[] { Knock(), Knock() });
        }
        using var next = FolderKey.Take(folder, () => true);
        Assert.NotNull(next);
    });

    bool Knock()
    {
        var knock = Task.Run(() => FolderKey.Knock(folder));
        Assert.True(GameScreens.Comes(() => knock.IsCompleted));
        return knock.Result;
    }

    [Fact]
    public void What_a_killed_game_left_half_written_goes()
    {
        File.WriteAllText(Path.Combine(folder, "account.json.0123-1~"), "");
        WholeFile.Write(Path.Combine(folder, "kept"), stream =>
        {
            WholeFile.Tidy(folder);
            stream.Write("whole"u8);
        });
        Assert.Equal(["kept"], Directory.GetFiles(folder).Select(Path.GetFileName));
    }

    /// <summary>Never anything else that lies in a folder which somebody names.</summary>
    [Fact]
    public void A_new_player_empties_only_a_folder_of_the_game()
    {
        File.WriteAllText(Path.Combine(folder, "letter"), "");
        Assert.False(FolderKey.MayEmpty(folder));
        Assert.Throws<ArgumentException>(() => Desktop.StartOptions.Read(["--fresh", "--data", folder]));

        Directory.CreateDirectory(Path.Combine(folder, "server"));
        using (var key = FolderKey.Take(folder, () => true))
        {
            Assert.True(FolderKey.MayEmpty(folder));
            key!.Empty();
        }
        Assert.Equal([".open"], Directory.GetFileSystemEntries(folder).Select(Path.GetFileName));
    }

    /// <summary>The game says what is wrong, and goes on once it isn't.</summary>
    [Fact]
    public void A_folder_that_cannot_be_used_is_told_in_the_window()
    {
        var data = Path.Combine(folder, "player");
        File.WriteAllText(data, "no folder");
        var (code, errors) = DrivenGame.Play($"- --data {data}/mine --speed 8",
            ("wait セーブデータを開けません\ntap もう一度\nwait もう一度\nframes\n", () => File.Delete(data)),
            ("tap もう一度\nwait _StartButton\n", null));
        Assert.True(code == 0, errors);
    }

    [Fact]
    public void A_port_that_another_program_has_is_no_damaged_player()
    {
        using var other = new TcpListener(IPAddress.Loopback, 0);
        other.Start();
        var port = ((IPEndPoint)other.LocalEndpoint).Port;
        var (code, errors) = DrivenGame.Play($"- --data {folder} --port {port} --speed 8",
            ($"wait ポート{port}が使えません\ntap もう一度\nwait もう一度\nframes\n", other.Stop), ("tap もう一度\nwait _StartButton\n", null));
        Assert.True(code == 0, errors);
    }
}
