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
    public void Only_one_game_can_use_a_folder_and_a_second_one_can_notify_it()
    {
        var calls = 0;
        using (var first = FolderLock.Take(folder, answer => answer(++calls > 1)))
        {
            Assert.NotNull(first);
            Assert.Null(FolderLock.Take(folder, answer => answer(true)));
            // The first game has no window at the first call, and has one at the second.
            Assert.Equal([false, true], new[] { FolderLock.RequestWindow(folder), FolderLock.RequestWindow(folder) });
        }
        using var next = FolderLock.Take(folder, answer => answer(true));
        Assert.NotNull(next);
    }

    [Fact]
    public void Half_written_files_of_a_killed_game_are_deleted()
    {
        File.WriteAllText(Path.Combine(folder, "account.json.0123456789ab-1~"), "");
        // A file of the user's own.
        File.WriteAllText(Path.Combine(folder, "letter~"), "");
        AtomicFile.Write(Path.Combine(folder, "kept"), stream =>
        {
            AtomicFile.DeleteTempFiles(folder);
            stream.Write("whole"u8);
        });
        Assert.Equal(["kept", "letter~"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
    }

    /// <summary>The folder also contains the id by which the server recognises the player.</summary>
    [Fact]
    public void Only_the_user_can_read_the_players_folder()
    {
        File.SetUnixFileMode(folder, (UnixFileMode)0b111_101_101);
        using (FolderLock.Take(folder, answer => answer(true))) Assert.Equal((UnixFileMode)0b111_000_000, File.GetUnixFileMode(folder));
        var mine = Path.Combine(folder, "new", "player");
        using (FolderLock.Take(mine, answer => answer(true))) Assert.Equal((UnixFileMode)0b111_000_000, File.GetUnixFileMode(mine));
        // A folder that all users share, like /tmp, keeps its rights.
        File.SetUnixFileMode(folder, (UnixFileMode)0b1_111_111_111);
        using (FolderLock.Take(folder, answer => answer(true))) Assert.Equal((UnixFileMode)0b1_111_111_111, File.GetUnixFileMode(folder));
    }

    const string WrongDigit = "a wrong digit";

    [Theory]
    [InlineData("android_id", null)]
    [InlineData("android_id", "")]
    [InlineData("android_id", "0123")]
    [InlineData("android_id", "\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0")]
    [InlineData("android_id", WrongDigit)]
    [InlineData("android_id.copy", null)]
    [InlineData("android_id.copy", "")]
    public void A_device_keeps_its_number(string lost, string? left) => Offscreen.Do(_ =>
    {
        using var player = new AnotherPlayer();
        string file = Path.Combine(player.Folder, "android_id"), copy = file + ".copy", damaged = Path.Combine(player.Folder, lost);
        var number = Start();
        Assert.NotEqual("", number);
        if (left == null) File.Delete(damaged);
        else File.WriteAllText(damaged, left == WrongDigit ? File.ReadAllText(damaged)[..^1] + (number[^1] == '0' ? '1' : '0') : left);
        // While the other file can't be read, there is no new number.
        using (new FileStream(damaged == file ? copy : file, FileMode.Open, FileAccess.Read, FileShare.None)) Assert.Throws<IOException>(Start);
        Assert.Equal(number, Start());
        // By now both files are complete again.
        var complete = File.ReadAllText(file);
        Assert.Equal(complete, File.ReadAllText(copy));
        // The first players' files contain only the number, once or twice. The last one is damaged.
        foreach (var old in new[] { number, number + number, number + number[1..] + "0" })
        {
            File.WriteAllText(file, old);
            Assert.Equal(number, Start());
            Assert.Equal(complete, File.ReadAllText(file));
        }

        static string Start() => new AndroidBridge().getString("android_id");
    });

    /// <summary>Other files in a folder that the user names are never deleted.</summary>
    [Fact]
    public void A_new_player_empties_only_a_folder_of_the_game()
    {
        File.WriteAllText(Path.Combine(folder, "letter"), "");
        for (var start = 0; start < 2; start++)
        {
            Assert.False(FolderLock.MayEmpty(folder));
            Assert.Throws<ArgumentException>(() => Desktop.StartOptions.Read(["--fresh", "--data", folder]));
            // After a game was played there, it still doesn't count as a folder of the game.
            using (FolderLock.Take(folder, answer => answer(true))) Assert.False(FolderLock.MayEmpty(folder));
        }

        var player = Path.Combine(folder, "player");
        using (var folderLock = FolderLock.Take(player, answer => answer(true)))
        {
            Directory.CreateDirectory(Path.Combine(player, "server"));
            Assert.True(FolderLock.MayEmpty(player));
            folderLock!.Empty();
        }
        Assert.Equal([".open"], Directory.GetFileSystemEntries(player).Select(Path.GetFileName));
    }

    /// <summary>The game says what is wrong, and continues once it is corrected.</summary>
    [Fact]
    public void A_folder_that_cannot_be_used_is_told_in_the_window()
    {
        var data = Path.Combine(folder, "player");
        File.WriteAllText(data, "no folder");
        DrivenGame.Play($"- --data \"{data}/mine\" --speed 8",
            ("wait セーブデータを開けません\ntap もう一度\nwait もう一度\nframes\n", () => File.Delete(data)),
            ("tap もう一度\nwait _StartButton\n", null));
    }

    [Fact]
    public void A_port_in_use_is_reported_as_such()
    {
        using var other = new TcpListener(IPAddress.Loopback, 0);
        other.Start();
        var port = ((IPEndPoint)other.LocalEndpoint).Port;
        DrivenGame.Play($"- --data \"{folder}\" --port {port} --speed 8",
            ($"wait ポート{port}が使えません\ntap もう一度\nwait もう一度\nframes\n", other.Stop), ("key enter\nwait _StartButton\n", null));
    }
}
