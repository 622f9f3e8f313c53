using System.Net;
using System.Net.Sockets;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>Talks to a server as the game does: with encrypted forms over real HTTP.</summary>
sealed class TestClient(Func<int> port, string device = "device") : IDisposable
{
    /// <summary>The beginning of all content files' addresses.</summary>
    public static readonly string Contents = SharedSettings.Current.ContentAddress(EnvType.Local);

    /// <summary>More calls than any test needs. A test that waits for a change that never comes fails here.</summary>
    const int MostCalls = 2_000;

    readonly HttpClient http = new();
    int calls;

    public string UserId { get; private set; } = "";

    /// <summary>The number of the last call that had one.</summary>
    public string Number { get; private set; } = "";
    string? repeatedNumber;

    /// <summary>False for calls that only ask: they have no number.</summary>
    public bool SendsNumber { get; set; } = true;

    /// <summary>Makes the next call a repetition of an earlier one, as after a lost answer.</summary>
    public void Repeat(string? number = null) => repeatedNumber = number ?? Number;

    public TestClient(LocalServer server, string device = "device") : this(() => server.Port, device) { }

    /// <summary>Sends a call with alternating keys and values, and returns the answer's envelope.</summary>
    public async Task<ApiRecords.ResultInfo> Post(string call, params string[] keysAndValues) =>
        await PostText(Encrypt(call, keysAndValues));

    public string Encrypt(string call, params string[] keysAndValues)
    {
        var values = new Dictionary<string, string> { [ApiConstants.API_NAME] = call };
        foreach (var pair in keysAndValues.Chunk(2)) values[pair[0]] = pair[1];
        if (UserId != "") values.TryAdd(ApiConstants.USER_ID, UserId);
        values.TryAdd(ApiConstants.UUID, device);
        return AES256Cipher.AES_encrypt(Json.Write(values), CommonConstants.AES_KEY);
    }

    public async Task<ApiRecords.ResultInfo> PostText(string text) => Json.Read<ApiRecords.ResultInfo>(await Send(text))!;

    public async Task<byte[]> Send(string text)
    {
        Assert.True(++calls <= MostCalls, "too many calls: the test seems to wait for a change that never comes");
        var form = new FormUrlEncodedContent([new(ApiConstants.JSON_DATA, text)]);
        if (SendsNumber)
        {
            (Number, repeatedNumber) = (repeatedNumber ?? Guid.NewGuid().ToString("N"), null);
            form.Headers.Add(ApiConstants.CALL_NUMBER, Number);
        }
        try
        {
            var answer = await http.PostAsync($"http://127.0.0.1:{port()}/MirelQuorin/RequestApi", form);
            Assert.Equal(HttpStatusCode.OK, answer.StatusCode);
            return await answer.Content.ReadAsByteArrayAsync();
        }
        catch (SocketException fault)
        {
            // The library reports a connection that breaks while it is being opened in this way.
            throw new HttpRequestException(fault.Message, fault);
        }
    }

    /// <summary>Sends a call that must succeed, and returns its record.</summary>
    public async Task<T> Get<T>(string call, params string[] keysAndValues)
    {
        var answer = await Post(call, keysAndValues);
        Assert.True(answer.error_code == "0", $"{call}: {answer.error_code} {answer.error_msg}");
        return Json.Read<T>(answer.data)!;
    }

    /// <summary>Downloads a content file by its address on the content host.</summary>
    public Task<HttpResponseMessage> Download(string address) =>
        http.GetAsync(new Uri($"http://127.0.0.1:{port()}/" + address.Replace(Contents, "")));

    public async Task<UserDeviceDto.UserDeviceInfo> LogIn()
    {
        UserId = "";
        const string since = "20260101000000";
        var answer = await Get<UserDeviceDto.UserDeviceInfo>(
            "user_device", "uiid", $"{device}-{since}", "udid", device, "device_model", "test:test", "install_date", since);
        UserId = answer.user_id;
        return answer;
    }

    /// <summary>Logs in as a new player, and completes the first evening.</summary>
    public async Task Begin(string name = "座長")
    {
        await LogIn();
        var evening = await Get<UserDeviceDto.GameStartInfo>("user_game_start", "user_name", name);
        while (evening.tutorial_flag != "1") evening = await Get<UserDeviceDto.GameStartInfo>("user_tutorial", "tutorial_id", $"{evening.tutorial_id}");
    }

    public void Dispose() => http.Dispose();
}
