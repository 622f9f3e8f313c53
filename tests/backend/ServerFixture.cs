using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>A server in a folder of its own, and a client that has logged in.</summary>
public abstract class ServerFixture : IAsyncLifetime
{
    protected readonly string Folder = Directory.CreateTempSubdirectory("mirelquorin-server-").FullName;
    protected readonly TestClock Clock = new();
    protected LocalServer Server = null!;
    internal TestClient Client = null!;

    /// <summary>The folder of the test's own tables, or null.</summary>
    protected virtual string? Tables => null;

    static readonly Master shipped = Master.Load();

    /// <summary>The rules that the server plays by.</summary>
    protected static Rules Rules => shipped.Rules;

    /// <summary>Returns the names of Styles by their ids, in the form in which rewards are written.</summary>
    protected static string Names(params string[] styles) => string.Join(", ", styles.Select(style => shipped.Styles[style].style_name));

    public async Task InitializeAsync()
    {
        Start();
        Client = new TestClient(() => Server.Port);
        await Client.LogIn();
    }

    public Task DisposeAsync()
    {
        Client.Dispose();
        Server.Dispose();
        Directory.Delete(Folder, true);
        return Task.CompletedTask;
    }

    /// <summary>Ends the server, as a closed game does, and starts another on the same folders.</summary>
    protected void Restart()
    {
        Server.Dispose();
        Start();
    }

    /// <summary>Tells the server, as a storefront does, that the player has paid.</summary>
    protected async Task<bool> Pay(string id, string sold, int price, int platform = 1)
    {
        using var http = new HttpClient();
        var form = new FormUrlEncodedContent([new("payment_id", id)]);
        var address = $"http://127.0.0.1:{Server.Port}/MirelQuorin/DmmApi/payment_callback/{Client.UserId}/{sold}/{platform}/3/3/1.0/{price}";
        return (await http.PostAsync(address, form)).IsSuccessStatusCode;
    }

    protected void WriteContent(string plain, string text)
    {
        var file = Path.Combine(Folder, "files", plain);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    void Start() => Server = LocalServer.Start(new ServerOptions
    {
        AccountFolder = Path.Combine(Folder, "accounts"),
        ContentFolder = Path.Combine(Folder, "files"),
        Clock = Clock,
        Seed = 1,
        MasterFolder = Tables,
    });
}
