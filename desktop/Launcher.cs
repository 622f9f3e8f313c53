using System.Reflection;
using Engine;
using MirelQuorin.Backend;

namespace MirelQuorin.Desktop;

/// <summary>Sets up the whole game: server, screens, pictures and the window with its first scene.</summary>
public sealed class Launcher : IDisposable
{
    readonly StartOptions options;

    public Launcher(StartOptions options, bool offscreen, params Assembly[] more)
    {
        this.options = options;
        if (options.Seed is { } seed) Chance.Begin(seed);
        // The window takes its time to open: read the letters of the title meanwhile.
        Task.Run(() =>
        {
            Fonts.Prepare(FontWeight.SemiBold);
            Fonts.Prepare(FontWeight.ExtraBold);
        });
        Settings.Player = Settings.Open(Path.Combine(PlayerFolder.Path, "settings.json"));
        var (width, height) = options.Size ?? (offscreen ? (1280, 720) : WindowPlace.Size);
        Host = Host.Open("MIREL QUORIN", offscreen, width, height);
        Host.Opened += Open;
        Screens.Open(House.Screens, [typeof(EnvironmentManager).Assembly, typeof(Launcher).Assembly, .. more]);
    }

    public Host Host { get; }
    public LocalServer? Server { get; private set; }

    public string FirstScene { get; init; } = "SCENE_START";

    /// <summary>The scene that was asked for stands. Steps of a script wait for it.</summary>
    public bool Arrived => shortcut is not { Alive: true };

    Shortcut? shortcut;

    void Open()
    {
        TextInput.Stop();
        WindowPlace.Restore(Host);
        if (House.IsDrawn)
        {
            Begin();
            return;
        }
        Screens.Include(Path.Combine(House.Root, "desktop"));
        ArtistAtWork.Done = () =>
        {
            House.MarkDrawn();
            Begin();
        };
        Stage.Load("ARTIST_AT_WORK");
    }

    void Begin()
    {
        SoundManager.BuiltInFolder = House.Content;
        foreach (var archive in Directory.Exists(Ui) ? Directory.GetFiles(Ui, "*.aba") : []) Pictures.AddTheme(archive);
        if (EnvironmentManager.Environment == EnvType.Development) Screens.Watch();
        if (options.Backend is { } port) UseServer(port);
        else if (BuildSettings.Current.StartBackend) StartServer();
        if (options.Scene.StartsWith("SCENE_")) shortcut = (Shortcut)Stage.Kept.Add("Shortcut").Add(new Shortcut { Scene = options.Scene });
        else Stage.Load(options.Scene == "" ? FirstScene : options.Scene);
    }

    static string Ui => Path.Combine(House.Content, "ui");

    void StartServer()
    {
        Server = LocalServer.Start(new()
        {
            AccountFolder = PlayerFolder.Of("server"),
            ContentFolder = Path.Combine(House.Content, "files"),
            Port = options.Port ?? BuildSettings.Current.BackendPort,
            Seed = options.Seed,
        });
        UseServer(Server.Port);
    }

    static void UseServer(int port)
    {
        Http.Redirect(BuildSettings.Current.Hosts[EnvironmentManager.Environment].Game, port);
        Http.Redirect(new Uri(EnvironmentManager.ContentsURI()).Host, port);
    }

    public void Dispose()
    {
        WindowPlace.Keep(Host);
        Settings.Player.Save();
        // What a scene has started ends with it, the artist's process too.
        Stage.Clear();
        Host.Dispose();
        Server?.Dispose();
        if (options.Fresh) Directory.Delete(PlayerFolder.Path, true);
    }
}
