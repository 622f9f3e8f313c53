using Engine;

namespace MirelQuorin.Backend;

/// <summary>What the rules of all calls share: the clock, the dice, the content files and the players' accounts.</summary>
public sealed class World
{
    readonly TimeProvider clock;
    readonly string tables;
    DateTime read;

    public World(ServerOptions options)
    {
        clock = options.Clock;
        Contents = new(options.ContentFolder, options.ContentAddress);
        tables = options.MasterFolder ?? GameFolder.Tables;
        read = Written();
        Master = Master.Load(tables);
        foreach (var mistake in Master.Mistakes) Log.Error(mistake);
        Records = new MasterRecords(Master);
        Accounts = new Accounts(options.AccountFolder, Master);
        Secrets = new(Path.Combine(options.AccountFolder, "secrets"));
        Dice = options.Seed is { } seed ? new Random(seed) : new Random();
    }

    public ContentFiles Contents { get; }
    public Master Master { get; private set; }
    public MasterRecords Records { get; private set; }
    public Accounts Accounts { get; }
    public SecretBox Secrets { get; }
    public Random Dice { get; }
    public Guesses Guesses { get; } = new();
    public SpentNumbers SpentNumbers { get; } = new();

    /// <summary>Whoever starts the game has the first evening behind them.</summary>
    public bool SkipsFirstEvening { get; set; }

    /// <summary>Time that went by for this server only.</summary>
    public TimeSpan Passed { get; set; }
    public DateTimeOffset Moment => clock.GetLocalNow() + Passed;
    public DateTime Now => Moment.DateTime;

    /// <summary>The same moment in universal time.</summary>
    public DateTime Utc => Moment.UtcDateTime;

    /// <summary>A moment in universal time. One that was kept without a zone is local.</summary>
    public DateTime ToUtc(DateTime kept) => kept.Kind == DateTimeKind.Utc || kept == default ? kept
        : new DateTimeOffset(kept, clock.LocalTimeZone.GetUtcOffset(kept)).UtcDateTime;

    /// <summary>
    /// Goes on by tables that were changed while the game runs. One with a mistake, or half written, isn't taken over: players would lose
    /// what it lacks.
    /// </summary>
    public void LookAtTables()
    {
        if (Written() is var written && written == read) return;
        read = written;
        try
        {
            var changed = Master.Load(tables);
            foreach (var mistake in changed.Mistakes) Log.Error(mistake);
            if (changed.Mistakes.Count > 0) return;
            (Master, Records) = (changed, new MasterRecords(changed));
            Accounts.Settle(changed);
            Log.Info("the tables have changed");
        }
        catch (MasterException fault)
        {
            Log.Error(fault.Message);
        }
        catch (IOException fault)
        {
            // Somebody is writing it just now.
            Log.Warn(fault.Message);
            read = default;
        }
    }

    DateTime Written() => new DirectoryInfo(tables).EnumerateFiles("*.txt", SearchOption.AllDirectories).Max(file => file.LastWriteTimeUtc);
}
