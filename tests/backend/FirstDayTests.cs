namespace MirelQuorin.Tests.Backend;

/// <summary>A new player's way from the title to the home screen, and back on the next day.</summary>
public sealed class FirstDayTests : ServerFixture
{
    [Theory]
    [InlineData("")]
    [InlineData("あ")]
    [InlineData("あいうえおかきくけこさしす")]
    [InlineData("改\n行")]
    public async Task NameMustFit(string name)
    {
        Assert.Equal("1000", (await Client.Post("user_game_start", "user_name", name)).error_code);
        Assert.Equal("0", (await Client.LogIn()).user_data_flag);
    }

    [Fact]
    public async Task AccountIsThereAfterARestart()
    {
        await Client.Begin("<b>'座長'\"</b>");
        var id = Client.UserId;
        Restart();
        var device = await Client.LogIn();
        Assert.Equal((id, "<b>'座長'\"</b>", "1", "1"), (device.user_id, device.user_name, device.user_data_flag, device.tutorial_flag));

        using var other = new TestClient(() => Server.Port, "another device");
        Assert.NotEqual(id, (await other.LogIn()).user_id);
    }
}
