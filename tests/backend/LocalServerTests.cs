/*
 * Exercises the local server over HTTP: error answers, login by device, simulated faults, and the
 * listing and download of content files. Tests prepare files below the fixture's folder or switch
 * faults through Server.Faults, then check what the client receives. Client.Begin comes before the
 * calls that need a session. Where a test calls Restart after changing files, the server starts
 * with them in place; New_content_is_offered_at_once does without, because a running server must
 * notice changes too.
 */
using System.Net;
using System.Text.Json.Nodes;

namespace MirelQuorin.Tests.Backend;

public sealed class LocalServerTests : ServerFixture
{
    /// <summary>
    /// The first three bodies are sent without encryption. The other four are encrypted with the
    /// right key and hold valid JSON, but give no usable api_name: an array, an object where a text
    /// belongs, a missing name and null. So both stages, reading the body and finding the call,
    /// have to fail with the same code.
    /// </summary>
    public static TheoryData<string> Nonsense => new(
        "", "%%%", "AAAA", Encrypted("[1]"), Encrypted("{\"api_name\":{}}"), Encrypted("{}"), Encrypted("{\"api_name\":null}"));

    static string Encrypted(string text) => AES256Cipher.AES_encrypt(text, CommonConstants.AES_KEY);

    [Theory]
    [MemberData(nameof(Nonsense))]
    public async Task Nonsense_is_answered_with_a_text(string body)
    {
        // An answer must come back even for an unreadable body, so reaching the checks already
        // proves that the request didn't end in an exception.
        var answer = await Client.PostText(body);
        Assert.Equal("9999", answer.error_code);
        Assert.NotEqual("", answer.error_msg);
    }

    /// <summary>Another player's id alone doesn't log a device in as that player.</summary>
    [Fact]
    public async Task Only_known_devices_are_accepted()
    {
        // Returns just the code, since user_home serves here only to show whether a session is
        // accepted. Extra keys are pairs of name and value.
        async Task<string> Ask(TestClient client, params string[] keys) => (await client.Post("user_home", keys)).error_code;
        Assert.Equal(ApiConstants.ERROR_CODE_SESSION, await Ask(Client));
        await Client.Begin();
        using var stranger = new TestClient(Server, "stranger");
        // The calls run in this order: the known device is accepted, the same device is refused
        // when it gives a foreign UUID, and an unknown device is refused although it names a user
        // id.
        Assert.Equal([ApiConstants.ERROR_CODE_NONE, ApiConstants.ERROR_CODE_SESSION, ApiConstants.ERROR_CODE_SESSION],
            [await Ask(Client), await Ask(Client, ApiConstants.UUID, "stranger"), await Ask(stranger, ApiConstants.USER_ID, "nobody")]);
    }

    [Fact]
    public async Task Each_message_to_the_operators_is_kept_on_a_line_of_its_own()
    {
        // A raw line break in the first text would split its entry in two, and raw quotes in the
        // second would end its JSON string early. Both must be escaped in the file and come back
        // unchanged, in the order sent.
        string[] messages = ["月は、\nだれのもの？", "月は、\"丸い\"。"];
        foreach (var message in messages)
            await Client.Get<ApiRecords.BaseInfo>("user_inquiry", "inquiry_type_id", "1", "mail_address", "", "device_model", "", "body_text", message);
        Assert.Equal(messages, File.ReadLines(Path.Combine(Folder, "accounts", "inquiries.txt")).Select(line => (string?)JsonNode.Parse(line)!["body"]));
    }

    [Fact]
    public async Task Faults_come_and_go()
    {
        string[] device = ["uiid", "x", "udid", "x"];
        // The fault is used up by one call: the first gets 10001, the same call right after it
        // succeeds.
        Server.Faults.Apply("fail", "user_device", "10001");
        Assert.Equal("10001", (await Client.Post("user_device", device)).error_code);
        Assert.Equal("0", (await Client.Post("user_device", device)).error_code);

        // Unlike "fail", a drop gives the client no answer at all, which shows as an exception
        // instead of an error code.
        Server.Faults.Apply("drop", "user_device");
        await Assert.ThrowsAsync<HttpRequestException>(() => Client.Post("user_device", device));
        // The lost call has changed nothing, and may be repeated.
        Client.Repeat();
        Assert.Equal("0", (await Client.Post("user_device", device)).error_code);
        // The port is noted before the stop, because the server must come back on the same one for
        // clients that hold the old address.
        var port = Server.Port;
        Server.Faults.Apply("stop");
        await Assert.ThrowsAsync<HttpRequestException>(() => Client.Post("user_device", device));
        Server.Faults.Apply("start");
        Assert.Equal(port, Server.Port);
        Assert.Equal("0", (await Client.Post("user_device", device)).error_code);
        // An unknown fault must throw where it is applied. If it were ignored, a mistyped name
        // would leave a test running without its fault.
        Assert.Throws<ArgumentException>(() => Server.Faults.Apply("explode"));
    }

    /// <summary>The stored hashes only save time. With a wrong hash no device would ever accept the file.</summary>
    [Theory]
    [InlineData("\"Hash\":\"", "\"Hash\":\"0")]
    [InlineData("{", "")]
    public async Task Damaged_hashes_of_content_are_calculated_again(string whole, string damaged)
    {
        WriteContent("31/0A/0A_download.png", "picture");
        Restart();
        await Client.Begin();
        async Task<string> Hash() => Assert.Single((await Client.Get<UserDownloadDto.DownloadContentsInfo>("download_contents")).contents_list).file_hash;
        var hash = await Hash();
        var memory = Path.Combine(Folder, "files.hashes.json");
        // The first case puts a 0 before each stored hash, so the file is still valid JSON with
        // wrong values. The second removes each opening brace, so it can't be parsed at all.
        File.WriteAllText(memory, File.ReadAllText(memory).Replace(whole, damaged));
        // Without a restart the answer could come from memory, and the damaged file would prove
        // nothing.
        Restart();
        Assert.Equal(hash, await Hash());
    }

    /// <summary>The opening story is drawn last, and asked for a moment later.</summary>
    [Fact]
    public async Task New_content_is_offered_at_once()
    {
        await Client.Begin();
        // Sorted, so that the checks don't depend on the order in which the server lists files.
        async Task<string[]> Names() =>
            [.. (await Client.Get<UserDownloadDto.DownloadContentsInfo>("download_contents")).contents_list.Select(file => file.org_name).Order()];
        async Task<HttpStatusCode> Fetch(string unit) =>
            (await Client.Download(TestClient.Contents + ContentPath.Picture(FileType.Unit, unit + "_download", unit).Address)).StatusCode;
        WriteContent("31/0A/0A_download.png", "picture");
        Assert.Equal(["0A_download.png"], await Names());
        WriteContent("31/0B/0B_download.png", "picture");
        Assert.Equal(["0A_download.png", "0B_download.png"], await Names());
        // This miss comes first on purpose of the next check: once the file exists, the same
        // address must work, without a new list being asked for in between. A remembered miss
        // would break that.
        Assert.Equal(HttpStatusCode.NotFound, await Fetch("0C"));
        WriteContent("31/0C/0C_download.png", "picture");
        Assert.Equal(HttpStatusCode.OK, await Fetch("0C"));
        // A deleted file is no longer offered.
        File.Delete(Path.Combine(Folder, "files", "31", "0A", "0A_download.png"));
        Assert.Equal(HttpStatusCode.NotFound, await Fetch("0A"));
        // Neither is a file that disappears while the folder is being read.
        File.CreateSymbolicLink(Path.Combine(Folder, "files", "31", "0A", "0A_download.png"), "gone");
        // The link's target doesn't exist, so the folder shows an entry that can't be opened. The
        // list must leave it out and still offer the other two.
        Assert.Equal(["0B_download.png", "0C_download.png"], await Names());
        Assert.Equal(HttpStatusCode.NotFound, await Fetch("0A"));
    }

    /// <summary>All platforms share one set of sounds, but each looks for it in its own folder.</summary>
    [Fact]
    public async Task Each_platform_gets_the_same_sounds()
    {
        // Only folder 90/3 is filled. Players 1 and 2 are still told to look in 90/1/ and 90/2/,
        // and file_url must bring each of them the same bytes.
        WriteContent("90/3/CS-BGM-Gacha.acb", "music");
        Restart();
        await Client.Begin();
        foreach (var player in new[] { "1", "2", "3" })
        {
            var sheet = Assert.Single((await Client.Get<UserDownloadDto.DownloadContentsInfo>("download_contents", "player_type_id", player)).contents_list);
            Assert.Equal($"90/{player}/", sheet.directory);
            Assert.Equal("music", await (await Client.Download(sheet.file_url)).Content.ReadAsStringAsync());
        }
    }

    [Fact]
    public async Task Content_is_served_under_its_stored_name_only()
    {
        WriteContent("31/0A/0A_download.png", "picture");
        // One file lies inside the content folder but at no place that content uses, the other
        // lies one level above it. Neither may be reachable.
        WriteContent("secret.png", "not content");
        File.WriteAllText(Path.Combine(Folder, "beside.png"), "outside");
        Restart();

        // The query must not disturb the search for the file.
        var address = TestClient.Contents + ContentPath.Picture(FileType.Unit, "0A_download", "0A").Address + "?ver=1";
        Assert.Equal("picture", await (await Client.Download(address)).Content.ReadAsStringAsync());
        // In turn: the real path on disk, a bare file name, two escaped forms of "../beside.png"
        // that would lead out of the folder, and no name.
        foreach (var other in new[] { "31/0A/0A_download.png", "secret.png", "..%2Fbeside.png", "%2E%2E%2Fbeside.png", "" })
            Assert.Equal(HttpStatusCode.NotFound, (await Client.Download(other)).StatusCode);
    }
}
