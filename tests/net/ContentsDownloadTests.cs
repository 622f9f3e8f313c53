/*
 * Runs the game's download steps against local servers. The first test lets a ContentHost send
 * wrong bytes for one file and follows the progress and the outcome on screen. The second steps
 * through the characters of the download screen, and the third starts a LocalServer and adds a
 * file while the download screen is open. Names of hosts and folders are unique or belong to the
 * test's player, so leftovers don't count.
 */
using System.Security.Cryptography;
using Engine;
using MirelQuorin.Backend;
using MirelQuorin.Tests.Backend;

namespace MirelQuorin.Tests;

/// <summary>The files that an answer lists are downloaded before its screen continues.</summary>
public class ContentsDownloadTests
{
    /// <summary>
    /// The two differ in length and hash, and the listed size and hash are those of the right one.
    /// </summary>
    static readonly byte[] right = "what was meant"u8.ToArray(), wrong = "what came instead"u8.ToArray();

    [Theory]
    [InlineData(0, "come")]
    [InlineData(2, "come")]
    [InlineData(100, "told")]
    [InlineData(100, "told", true)]
    public void The_player_gets_the_files_or_a_message(int failures, string outcome, bool toTitle = false) => GameScreens.Play(stage =>
    {
        var asked = 0;
        // Only requests for "b" are counted. With 2 failures its third request gets the right
        // bytes; 100 failures outlast the tries.
        using var host = new ContentHost(file => file.StartsWith("b") && ++asked <= failures ? wrong : right);
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var ended = new List<string>();
        var percents = new List<int>();
        var files = new[] { "a", "b", "c" }.Select(name => File(host, name)).ToList();
        // One of the two callbacks is expected, and exactly once: "come" after success, "told"
        // after the player confirms the message.
        stage.Add<ContentsManager>().ContentsDownload(files, () => ended.Add("come"), () => ended.Add("told"), toTitle);
        if (outcome == "told")
        {
            Assert.True(GameScreens.WaitFor(() => ScreenQuery.Find("保存に") != null));
            Assert.Equal(toTitle, ScreenQuery.Find("起動画面に戻ります") != null);
            Simulation.Pass(1);
            // The "told" callback waits for this tap, so without it the loop below would run until
            // its time is over.
            Simulation.Tap(ScreenQuery.Aim("OK"));
        }
        Assert.True(GameScreens.WaitFor(() =>
        {
            // The number stands before the first tag of the text. It is sampled on each check,
            // until a callback has been heard.
            if (ScreenQuery.Find("_ProgressText") is { } progress) percents.Add(int.Parse(ScreenQuery.TextOf(progress)!.Split('<')[0]));
            return ended.Count > 0;
        }));
        // Another second passes, so that a second, unwanted callback would show up in the list.
        Simulation.Pass(1);
        // The comparison covers the count as well as the kind of callback.
        Assert.Equal([outcome], ended);
        // Finished files stay counted when others are tried again.
        Assert.Equal(percents.Order(), percents);
        // A wrong file never replaces the right one.
        Assert.Equal(outcome == "come" ? 3 : 2, Directory.GetFiles(Path.GetDirectoryName(HttpManager.GetLocalPath(files[0]))!).Length);
    });

    /// <summary>The first one is random, and the storyteller is left out, since she is waiting at home.</summary>
    [Fact]
    public void Characters_take_turns_while_files_are_downloaded() => GameScreens.Play(_ =>
    {
        Stage.Load(Scenes.Download);
        string Here() => DownloadView.Exists ? DownloadView.Instance.Object.Find("_Introduction")!.State : "";
        Assert.True(GameScreens.WaitFor(() => Here() != ""));
        var came = new List<string>();
        for (var i = 0; i < 12; i++)
        {
            DownloadView.Instance.OnFeedOutFinish();
            came.Add(Here());
        }
        var first = came.IndexOf("02");
        // The start is random, so the list is turned until "02" leads. If "05" was shown first,
        // the twelve steps give 06 to 0D and then 02 to 05; "02" is at index 8, and the last four
        // move to the front.
        Assert.Equal("02 03 04 05 06 07 08 09 0A 0B 0C 0D", string.Join(' ', came[first..].Concat(came[..first])));
    });

    /// <summary>On a first evening the last file is drawn after the server has listed the others.</summary>
    [Fact]
    public void What_is_made_after_the_list_comes_too() => GameScreens.Play(stage =>
    {
        var contents = Path.Combine(PlayerFolder.Path, "contents");
        using var server = LocalServer.Start(new() { AccountFolder = PlayerFolder.Path + "/accounts", ContentFolder = contents, Seed = 1 });
        foreach (var address in new[] { EnvironmentManager.Domain(), EnvironmentManager.ContentsURI() }) Http.Redirect(new Uri(address).Host, server.Port);
        // The client uses this device's identifier, and its user id is passed to HttpManager
        // below, so both act for the same player.
        using var client = new TestClient(() => server.Port, DeviceHelper.Udid());
        client.Begin().GetAwaiter().GetResult();
        HttpManager._userId = client.UserId;
        stage.Build<SceneObjectManager>("SceneServices").CreateSceneObject();
        // Set before the download screen opens, so that the screen finds the drawing still under
        // way.
        ContentGeneration.Progress = .9f;
        try
        {
            SceneLoadManager.NextSceneRedirect(Scenes.Download, Scenes.Start);
            GameScreens.WaitFor(() => DownloadView.Exists);
            var last = ContentPath.Picture(FileType.Item, "last");
            var drawn = Path.Combine(contents, last.ReadablePath);
            Directory.CreateDirectory(Path.GetDirectoryName(drawn)!);
            // The file is complete before Progress is cleared, so whoever sees the end of the
            // drawing can already find it. The full name is needed because this class has its own
            // File method.
            System.IO.File.WriteAllBytes(drawn, right);
            ContentGeneration.Progress = null;
            GameScreens.WaitFor(() => !HttpManager.IsAddress(last.Find()));
        }
        finally
        {
            // Progress is static, and a value left behind would reach later tests.
            ContentGeneration.Progress = null;
        }
    });

    /// <summary>
    /// The host's unique name is part of the folder, so the count of saved files sees only those of
    /// one test run.
    /// </summary>
    static ContentsEntity.ContentsInfo File(ContentHost host, string name) => new()
    {
        org_name = name, file_name = name, directory = $"22/{host.Name}/", file_path = $"22/{host.Name}/{name}",
        release_id = "1", file_url = host.Address(name),
        file_hash = Convert.ToHexString(MD5.HashData(right)), file_size = $"{right.Length}",
    };
}
