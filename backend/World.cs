namespace MirelQuorin.Backend;

/// <summary>What the rules of all calls share: the clock, the dice, the content files and the players' accounts.</summary>
public sealed class World(ServerOptions options, ContentFiles contents)
{
    public ContentFiles Contents { get; } = contents;
    public Master Master { get; } = Master.Load(options.MasterFolder);
    public Accounts Accounts { get; } = new(options.AccountFolder);
    public Random Dice { get; } = options.Seed is { } seed ? new Random(seed) : new Random();
    public DateTime Now => options.Clock.GetLocalNow().DateTime;
}
