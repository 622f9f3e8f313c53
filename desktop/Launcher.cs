using System.Reflection;
using System.Runtime.InteropServices;
using Engine;
using MirelQuorin.Backend;
using MirelQuorin.Stories.Editor;

namespace MirelQuorin.Desktop;

/// <summary>Sets up the whole game: server, screens, pictures and the window with its first scene.</summary>
public sealed class Launcher : IDisposable
{
    public const string WithoutDisplay = " Without one, ./drive FILE plays it from a script.";

    readonly StartOptions options;

    public Launcher(StartOptions options, bool offscreen, params Assembly[] more)
    {
        this.options = options;
        if (IsTemporary)
        {
            // Before the folder is made: a signal in between would leave it behind.
            signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(end => PosixSignalRegistration.Create(end, Stop))];
            PlayerFolder.Path = MakeFolder();
        }
        else if (!offscreen)
        {
            // Ctrl+C and logging out close the game as its window does. Otherwise settings and an unsaved script would be lost.
            signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM }.Select(end => PosixSignalRegistration.Create(end, Stop))];
            // The game keeps running when the terminal that started it is closed.
            signals.Add(PosixSignalRegistration.Create(PosixSignal.SIGHUP, static signal => signal.Cancel = true));
        }
        folderError = LockPlayerFolder();
        if (options.Seed is { } seed) GameRandom.Seed(seed);
        // Load the fonts of the title while the window opens.
        Task.Run(() =>
        {
            Fonts.Prepare(FontWeight.SemiBold);
            Fonts.Prepare(FontWeight.ExtraBold);
        });
        try
        {
            Host = Host.Open("MIREL QUORIN", offscreen, options.Size ?? (offscreen ? (1280, 720) : null), LastWindow.Place);
        }
        catch
        {
            ReleasePlayerFolder();
            throw;
        }
        artist = new(Host, options.Scene != "", StartGame, AddTheme);
        Host.Opened += Open;
        Screens.Open(Installation.Screens, [typeof(EnvironmentManager).Assembly, typeof(Launcher).Assembly, .. more]);
    }

    public Host Host { get; }
    public LocalServer? Server { get; private set; }

    /// <summary>Whether the first or the requested scene is open. The steps of a script wait for this.</summary>
    public bool IsReady => open && Stage.SceneName != ArtistAtWork.Scene && shortcut is not { Alive: true } || Stage.SceneName == StartTrouble.Scene;

    /// <summary>True once the first scene has been loaded or the <see cref="shortcut"/> has started.</summary>
    bool open;

    /// <summary>Whether another program uses this player's folder.</summary>
    public bool IsTaken => folderLock == null && folderError == null;

    /// <summary>Whether the player's folder is temporary and deleted at the end.</summary>
    bool IsTemporary => options is { Fresh: true, Data: null };

    readonly List<PosixSignalRegistration> signals = [];

    readonly ArtistSupervisor artist;
    Shortcut? shortcut;
    FolderLock? folderLock;
    Exception? folderError;

    static string MakeFolder()
    {
        try
        {
            return Directory.CreateTempSubdirectory("mirelquorin-").FullName;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new ArgumentException($"Nothing can be written in {Path.GetTempPath()}: please name a folder for the new player after --data.");
        }
    }

    /// <summary>Locks the player's folder for this program. Returns the error if that fails; null if it succeeds or another program has the folder.</summary>
    Exception? LockPlayerFolder()
    {
        try
        {
            if (folderLock == null)
            {
                folderLock = FolderLock.Take(PlayerFolder.Path, answer => Frame.Post(() => answer(Host.ComeToFront())));
                if (folderLock == null) return null;
                if (options.Fresh) folderLock.Empty();
                Task.Run(() => AtomicFile.DeleteTempFiles(PlayerFolder.Path));
            }
            // First, because the window needs its last place even if the disk is full.
            Settings.Player = Settings.Open(Path.Combine(PlayerFolder.Path, "settings.json"));
            if (StartTrouble.FindWriteError(PlayerFolder.Path) is { } trouble) return trouble;
            // Without the device's number a new player would begin, and without the payments a purchase would be lost.
            DeviceHelper.Udid();
            PaymentLedger.Read();
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return fault;
        }
    }

    void Open()
    {
        TextInput.Stop();
        Screens.AddFolder(Path.Combine(Installation.Root, "desktop"));
        // The game that had the folder may have closed in the meantime.
        if (IsTaken) folderError = LockPlayerFolder();
        Enter();
    }

    void EnterAgain()
    {
        folderError = LockPlayerFolder();
        Enter();
    }

    void Enter()
    {
        if (IsTaken) StartTrouble.ShowFolderInUse(EnterAgain);
        else if (folderError != null) StartTrouble.Show(folderError, EnterAgain);
        else artist.GenerateMissing();
    }

    void StartGame()
    {
        SoundManager.BuiltInFolder = Installation.Content;
        AddTheme();
        if (EnvironmentManager.Environment == EnvType.Development) Screens.Watch();
        try
        {
            if (options.Backend is { } port) UseServer(port);
            else if (BuildSettings.Current.StartBackend) StartServer();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            StartTrouble.Show(fault, StartGame);
            return;
        }
        catch (PortException fault)
        {
            StartTrouble.ShowPortError(fault, StartGame);
            return;
        }
        catch (MasterException fault)
        {
            StartTrouble.ShowTableErrors(fault, StartGame);
            return;
        }
        if (options.Scene.StartsWith("SCENE_")) shortcut = (Shortcut)Stage.Kept.Add("Shortcut").Add(new Shortcut { Scene = options.Scene });
        else
        {
            if (options.Scene == EditorToolsManager.SceneName) Shortcut.LinkContent();
            Stage.Load(options.Scene == "" ? Scenes.Start : options.Scene);
        }
        open = true;
    }

    /// <summary>The archives that were added to the theme, with their times.</summary>
    readonly HashSet<(string Archive, DateTime Written)> theme = [];

    /// <summary>Adds the archives that are new or changed. An archive that was added twice would keep its pictures in memory twice.</summary>
    void AddTheme()
    {
        var folder = Path.Combine(Installation.Content, "ui");
        foreach (var archive in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.aba") : [])
            if (theme.Add((archive, File.GetLastWriteTimeUtc(archive)))) Pictures.AddTheme(archive);
        Host.Canvas.Letterbox = new(Pictures.Get("wing_side"), Pictures.Get("wing_top"), Pictures.Get("wing_foot"));
    }

    void StartServer()
    {
        Server = LocalServer.Start(new()
        {
            AccountFolder = ServerOptions.AccountsOf(PlayerFolder.Path),
            ContentFolder = Path.Combine(Installation.Content, "files"),
            ContentAddress = EnvironmentManager.ContentsURI(),
            Port = options.Port ?? BuildSettings.Current.BackendPort,
            Seed = options.Seed,
            Clock = options.Clock is { } evening ? new FrozenClock(evening) : TimeProvider.System,
        });
        ServerClock.Source = () => Server.Now;
        if (options.Scene != "") Server.Cheats.SkipTutorial();
        UseServer(Server.Port);
    }

    static void UseServer(int port)
    {
        Http.Redirect(BuildSettings.Current.Hosts[EnvironmentManager.Environment].Game, port);
        Http.Redirect(new Uri(EnvironmentManager.ContentsURI()).Host, port);
    }

    public void Dispose()
    {
        if (Host.Place is { } place) LastWindow.Save(place);
        Settings.Player.Save();
        artist.Dispose();
        Stage.Clear();
        Host.Dispose();
        Server?.Dispose();
        ReleasePlayerFolder();
    }

    /// <summary>Time after which a game that hangs is ended anyway. It is long, because closing takes time on a busy machine.</summary>
    static readonly TimeSpan exitTimeout = TimeSpan.FromSeconds(30);

    /// <summary>Handles a signal that ends the game. The process ends when this returns, so the game must be closed first.</summary>
    void Stop(PosixSignalContext signal)
    {
        var closed = new ManualResetEventSlim();
        Frame.Post(() =>
        {
            Dispose();
            closed.Set();
            Thread.Sleep(Timeout.Infinite);
        });
        closed.Wait(exitTimeout);
    }

    void ReleasePlayerFolder()
    {
        folderLock?.Dispose();
        if (IsTemporary) Directory.Delete(PlayerFolder.Path, true);
    }
}
