/*
 * Sends requests that can't be understood to a server of its own, with empty account and content
 * folders, and expects an error answer to each.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

public sealed class FrameTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("mirelquorin-server-").FullName;
    readonly LocalServer _server;
    readonly TestClient _client;

    public FrameTests()
    {
        _server = LocalServer.Start(new ServerOptions { AccountFolder = _folder + "/accounts", ContentFolder = _folder + "/files" });
        _client = new TestClient(_server);
    }

    public void Dispose()
    {
        // The server is stopped before the folder it works in is deleted.
        _client.Dispose();
        _server.Dispose();
        Directory.Delete(_folder, true);
    }

    [Fact]
    public async Task AnswersWithoutCrashing()
    {
        await _client.LogIn();
        Assert.Equal("1", _client.UserId);
        // The last two are encrypted properly and fail only later: one holds a list instead of an
        // object, the other an object as api_name.
        foreach (var nonsense in new[] { "", "%%%", "AAAA", AES256Cipher.AES_encrypt("[1]", CommonConstants.AES_KEY), AES256Cipher.AES_encrypt("{\"api_name\":{}}", CommonConstants.AES_KEY) })
        {
            var answer = await _client.PostText(nonsense);
            Assert.Equal("9999", answer.error_code);
            Assert.NotEqual("", answer.error_msg);
        }
        // A readable request with an unknown name gets a code of its own.
        Assert.Equal("1000", (await _client.Post("user_nothing")).error_code);
    }
}
