namespace MirelQuorin.Tests.Backend;

/// <summary>A full disk, a damaged key, a device without an id: each call succeeds or fails as a whole, and the player is told.</summary>
[Collection(InvalidInputTests.ErrorCollection)]
public sealed class ServerFailureTests : ServerFixture
{
    string FileOf(TestClient client) => Path.Combine(Folder, "accounts", client.UserId + ".json");

    /// <summary>Makes a call while a folder stands in place of the file, so that writing fails as on a full disk.</summary>
    static async Task<T> WithFullDisk<T>(string file, Func<Task<T>> call)
    {
        File.Move(file, file + ".aside");
        Directory.CreateDirectory(file);
        var answer = await call();
        Directory.Delete(file);
        File.Move(file + ".aside", file);
        return answer;
    }

    /// <summary>The disk is full for one or the other account: the move succeeds or fails as a whole.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_move_that_cannot_be_saved_has_not_happened(bool goes)
    {
        await Client.Begin("引っ越す人");
        var code = (await Client.LogIn()).trancefar_id;
        await Client.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", "Abcd1234");
        using var other = new TestClient(() => Server.Port, "other device");
        await other.LogIn();
        Clock.Pass(TimeSpan.FromDays(1));

        var answer = await WithFullDisk(FileOf(goes ? Client : other), () => other.Post("user_data_copy", "trancefar_id", code, "pass", "Abcd1234"));
        for (var life = 0; life < 2; life++, Restart())
        {
            Assert.Equal(answer.error_code == "0", (await other.LogIn()).user_name == "引っ越す人");
            Assert.Equal(answer.error_code != "0", (await Client.LogIn()).user_name == "引っ越す人");
        }
    }

    /// <summary>The storefront reports the payment again. If the server forgot that it wasn't saved, it could be delivered and then lost.</summary>
    [Fact]
    public async Task A_payment_that_cannot_be_saved_is_not_recorded()
    {
        await Client.Begin();
        Assert.False(await WithFullDisk(FileOf(Client), () => Pay("a", "200001", 120)));
        await Client.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", "Abcd1234");
        Assert.DoesNotContain("\"Sold\"", File.ReadAllText(FileOf(Client)));
        Assert.True(await Pay("a", "200001", 120));
        Assert.Contains("\"Sold\"", File.ReadAllText(FileOf(Client)));
    }

    [Fact]
    public async Task A_player_who_cannot_be_saved_at_first_is_created_only_once()
    {
        using var late = new TestClient(() => Server.Port, "late");
        var file = Path.Combine(Folder, "accounts", "10002.json");
        Directory.CreateDirectory(file);
        for (var i = 0; i < 3; i++) Assert.Contains("空き容量", (await late.Post("user_device", "uiid", "late-20260101000000", "udid", "late")).error_msg);
        Directory.Delete(file);
        await late.LogIn();
        Assert.Equal("10002", late.UserId);
    }

    /// <summary>Only what was encrypted with the old key is lost.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    [InlineData(32)]
    public async Task After_a_damaged_key_a_new_password_counts(int left)
    {
        await Client.Begin();
        var code = (await Client.LogIn()).trancefar_id;
        await Client.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", "Abcd1234");
        File.WriteAllBytes(Path.Combine(Folder, "accounts", "secrets", "key"), new byte[left]);
        Assert.Contains("もう一度", (await Client.Post("user_device", "uiid", "device-20260101000000", "udid", "device")).error_msg);
        await Client.LogIn();
        await Client.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", "Efgh5678");
        Restart();
        Assert.Equal("Efgh5678", (await Client.LogIn()).pass);
        using var other = new TestClient(() => Server.Port, "other device");
        await other.LogIn();
        Assert.Equal(Client.UserId, (await other.Get<UserDeviceDto.DataCopyInfo>("user_data_copy", "trancefar_id", code, "pass", "Efgh5678")).user_id);
    }

    [Theory]
    [InlineData("-20260101000000", "")]
    [InlineData("d41d8cd98f00b204e9800998ecf8427e-20260101000000", "d41d8cd98f00b204e9800998ecf8427e")]
    [InlineData("DMM-", "device")]
    [InlineData("NIJI-", "device")]
    public async Task A_device_without_an_id_is_refused(string installation, string device) =>
        Assert.Contains("見分けられません", (await Client.Post("user_device", "uiid", installation, "udid", device)).error_msg);
}
