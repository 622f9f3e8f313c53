using Engine;

namespace MirelQuorin.Backend;

/// <summary>What the rules of all calls share: the clock, the dice, the content files and the players' accounts.</summary>
public sealed class World
{
    readonly TimeProvider clock;

    public World(ServerOptions options, ContentFiles contents)
    {
        clock = options.Clock;
        Contents = contents;
        Master = Master.Load(options.MasterFolder);
        foreach (var mistake in Master.Mistakes) Log.Error(mistake);
        Records = new MasterRecords(Master);
        Accounts = new Accounts(options.AccountFolder, Master);
        Dice = options.Seed is { } seed ? new Random(seed) : new Random();
    }

    public ContentFiles Contents { get; }
    public Master Master { get; }
    public MasterRecords Records { get; }
    public Accounts Accounts { get; }
    public Random Dice { get; }
    public Guesses Guesses { get; } = new();

    /// <summary>Time that went by for this server only.</summary>
    public TimeSpan Passed { get; set; }
    public DateTime Now => clock.GetLocalNow().DateTime + Passed;
}
