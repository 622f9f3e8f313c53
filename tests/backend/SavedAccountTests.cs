/*
 * Tests what is on the disk: the account file, its copy and what a new server makes of them.
 * Server.Dispose and Restart mark the moments when files may be damaged or edited, and the file is
 * read with SavedAccount to see what was really written. The later tests count stories read, which
 * shows whether a call was saved, and saved only once.
 */
using System.Net;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>An account survives damage, and changed tables.</summary>
public sealed class SavedAccountTests : ServerFixture
{
    /// <summary>
    /// Hides System.IO.File in this class, hence the full names below. It searches the folder at
    /// each use and throws unless there is exactly one account, so take the path before deleting
    /// the file. Copies and damaged files end differently and aren't found.
    /// </summary>
    string File => Directory.GetFiles(Path.Combine(Folder, "accounts"), "*.json").Single();

    /// <summary>
    /// Edits the saved account between two servers: the old one has ended before the file is read,
    /// and the new one starts after it is saved.
    /// </summary>
    void Change(Action<Account> change)
    {
        Server.Dispose();
        var saved = new SavedAccount(File);
        change(saved.Account);
        saved.Save();
        Restart();
    }

    [Fact]
    public async Task What_the_tables_lack_is_set_aside_until_they_have_it()
    {
        await Client.Begin();
        var styles = (await Client.Get<UserDownloadDto.DownloadDataInfo>("download_data")).user_style_list.Count;
        // Gives a Style an id that the tables lack and adds seven of an unknown item.
        Change(player => (player.Styles[0].Id, player.Items["999999"]) = ("99000010", 7));
        // The refused calls below must not disturb what is set aside because the tables lack it.
        Assert.Equal(ApiConstants.ERROR_CODE_BAD_STATUS, (await Client.Post("user_game_start_of_nobody")).error_code);
        Assert.NotEqual("0", (await Client.Post("user_quest_start", "quest_id", "1")).error_code);
        var home = await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.Equal("座長", home.user_info.user_name);
        // The unknown Style is hidden from the player, not replaced.
        Assert.Equal(styles - 1, (await Client.Get<UserDownloadDto.DownloadDataInfo>("download_data")).user_style_list.Count);
        Change(player =>
        {
            Assert.Equal(7, player.Unknown.Items["999999"]);
            // The next version's tables have the Style again.
            player.Unknown.Styles[0].Id = "01000010";
            // Removes a Style of the same id that the player may have, so that the one found at
            // the end is the one brought back.
            player.Styles.RemoveAll(style => style.Id == "01000010");
        });
        // The first server takes the Style back, and the restart shows that this was saved too.
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Restart();
        Assert.Single((await Client.Get<UserDownloadDto.DownloadDataInfo>("download_data")).user_style_list, style => style.style_id == "01000010");
    }

    [Theory]
    [InlineData("gone")]
    [InlineData("empty")]
    [InlineData("cut off")]
    [InlineData("changed")]
    [InlineData("locked")]
    public async Task A_damaged_file_is_brought_back_by_its_copy(string damage)
    {
        await Client.Begin();
        Server.Cheats.Give("GOLD×12345");
        var gold = (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).user_info.gold;
        Server.Dispose();
        // Path and content are taken while the file is still whole.
        var (file, content) = (File, System.IO.File.ReadAllBytes(File));
        // Flips a single bit, so the length stays right and only the content is wrong.
        if (damage == "changed") content[content.Length / 2] ^= 1;
        if (damage == "gone") System.IO.File.Delete(file);
        else System.IO.File.WriteAllBytes(file, damage switch { "empty" => [], "cut off" => content[..^1], _ => content });
        // Keeps the undamaged file locked just while the server starts. In the other cases using
        // gets null and does nothing.
        using (damage == "locked" ? new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None) : null) Restart();
        // A file that is gone can't be kept for inspection.
        if (damage != "gone") Assert.Contains("10001.json.damaged-1", (await Client.Post("user_device", "uiid", "device-20260101000000", "udid", "device")).error_msg);
        // The second round runs on a restarted server, which shows that the repaired files can be
        // read themselves.
        for (var life = 0; life < 2; life++, Restart())
        {
            Assert.Equal(("座長", "10001"), ((await Client.LogIn()).user_name, Client.UserId));
            Assert.Equal(gold, (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).user_info.gold);
            // The copy must be whole again too, or the next damage could not be repaired.
            Assert.Equal(System.IO.File.ReadAllBytes(file), System.IO.File.ReadAllBytes(file + ".copy"));
        }
    }

    [Fact]
    public async Task The_first_players_files_have_no_checksum()
    {
        await Client.Begin();
        Server.Dispose();
        // The checksum is the first line. It is cut from both files, as otherwise the copy could
        // stand in for the file.
        foreach (var file in new[] { File, File + ".copy" }) System.IO.File.WriteAllLines(file, System.IO.File.ReadAllLines(file)[1..]);
        Restart();
        Assert.Equal("座長", (await Client.LogIn()).user_name);
    }

    [Fact]
    public async Task If_the_copy_is_damaged_too_both_are_kept_and_a_new_game_begins()
    {
        await Client.Begin();
        // The second round damages the new game's files, which must be kept under number 2 and
        // leave those of number 1 alone.
        for (var number = 1; number < 3; number++)
        {
            Server.Dispose();
            var (file, copy) = (File, File + ".copy");
            System.IO.File.WriteAllText(file, "{\"device-20260101000000");
            System.IO.File.WriteAllText(copy, "half");
            Restart();
            Assert.Equal("half", System.IO.File.ReadAllText($"{copy}.damaged-{number}"));
            var answer = await Client.Post("user_device", "uiid", "device-20260101000000", "udid", "device");
            Assert.Contains($".damaged-{number}", answer.error_msg);
            // An empty name means that the player starts anew.
            Assert.Equal("", (await Client.LogIn()).user_name);
        }
    }

    /// <summary>
    /// Read from the disk and not from the server, so a story counts only once it is saved. Throws
    /// if no story was ever read.
    /// </summary>
    int StoriesRead() => new SavedAccount(File).Account.Ever["story"];
    async Task Read() => await Client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", "10001000031");

    /// <summary>A busy disk may take longer than the listener waits, and the next server reads the account at once.</summary>
    [Fact]
    public async Task A_server_that_ends_has_written_its_last_call()
    {
        await Client.Begin();
        await Read();
        var first = StoriesRead();
        // Without this option the test could go on inside SetResult, on the thread of the very
        // call that it wants to interrupt.
        var begun = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        // Runs when the server next reads the clock, which is in the middle of the call below, and
        // holds that call for two seconds.
        Clock.OnNextRead = () =>
        {
            begun.SetResult();
            Thread.Sleep(2000);
        };
        // Not awaited, because the server has to end while the call is under way. The call may
        // fail, and WhenAny at the end waits for it without throwing.
        var call = Read();
        await begun.Task;
        Restart();
        // The count must be on the disk as soon as Restart returns, with no further waiting.
        Assert.Equal(first + 1, StoriesRead());
        // On a slow machine the answer may still arrive.
        await Task.WhenAny(call);
    }

    [Fact]
    public async Task Equal_calls_count_twice_and_a_repeated_one_once()
    {
        await Client.Begin();
        await Read();
        var first = StoriesRead();
        await Read();
        Assert.Equal(first + 1, StoriesRead());
        // Marks the next call as the last one sent again. Without it an equal call is a new one,
        // as the count above shows.
        Client.Repeat();
        await Read();
        Assert.Equal(first + 1, StoriesRead());
    }

    [Theory]
    [InlineData("Origin", "https://elsewhere.example")]
    [InlineData("Host", "elsewhere.example")]
    public async Task Requests_from_other_web_pages_are_refused(string header, string value)
    {
        using var http = new HttpClient();
        var request = new HttpRequestMessage(HttpMethod.Post, $"http://127.0.0.1:{Server.Port}/MirelQuorin/RequestApi")
        {
            Content = new FormUrlEncodedContent([new(ApiConstants.JSON_DATA, Client.Encrypt("user_home"))]),
        };
        // Only the header names another place. The connection still goes to the local address,
        // even with a different Host.
        request.Headers.TryAddWithoutValidation(header, value);
        Assert.Equal(HttpStatusCode.Forbidden, (await http.SendAsync(request)).StatusCode);
    }
}
