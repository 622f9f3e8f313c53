using Engine;

namespace MirelQuorin.Backend;

/// <summary>What the rules of all calls share: the clock, the random numbers, the content files and the players' accounts.</summary>
public sealed class ServerContext
{
    readonly TimeProvider clock;
    readonly string tableFolder;
    DateTime lastChange;

    public ServerContext(ServerOptions options)
    {
        clock = options.Clock;
        Contents = new(options.ContentFolder, options.ContentAddress);
        tableFolder = options.MasterFolder ?? GameFolder.Tables;
        lastChange = FindLastChange();
        Master = Master.Load(tableFolder);
        Records = new MasterRecords(Master);
        Accounts = new Accounts(options.AccountFolder, Master);
        Secrets = new(Path.Combine(options.AccountFolder, "secrets"));
        Random = options.Seed is { } seed ? new Random(seed) : new Random();
    }

    public ContentFiles Contents { get; }
    public Master Master { get; private set; }
    public MasterRecords Records { get; private set; }
    public Accounts Accounts { get; }
    public SecretBox Secrets { get; }
    public Random Random { get; }
    public GuessLimiter GuessLimiter { get; } = new();
    public UsedCallNumbers UsedCallNumbers { get; } = new();

    /// <summary>Whether players who start the game skip the first evening (the tutorial).</summary>
    public bool SkipsTutorial { get; set; }

    /// <summary>Time by which this server's clock was advanced.</summary>
    public TimeSpan ClockOffset { get; set; }
    public DateTimeOffset LocalNow => clock.GetLocalNow() + ClockOffset;
    public DateTime Now => LocalNow.DateTime;

    /// <summary>The same moment in UTC.</summary>
    public DateTime UtcNow => LocalNow.UtcDateTime;

    /// <summary>
    /// Reloads the tables if they were changed while the game runs. Tables with a mistake, or half written, aren't used.
    /// </summary>
    public void ReloadTables()
    {
        if (FindLastChange() is var written && written == lastChange) return;
        lastChange = written;
        try
        {
            var changed = Master.Load(tableFolder);
            (Master, Records) = (changed, new MasterRecords(changed));
            Accounts.AdaptToTables(changed);
            Log.Info("the tables have changed");
        }
        catch (MasterException fault)
        {
            Log.Error(fault.Message);
        }
        catch (IOException fault)
        {
            // The file is being written at the moment. Try again with the next call.
            Log.Warn(fault.Message);
            lastChange = default;
        }
    }

    DateTime FindLastChange() => new DirectoryInfo(tableFolder).EnumerateFiles("*.txt", SearchOption.AllDirectories).Max(file => file.LastWriteTimeUtc);
}
