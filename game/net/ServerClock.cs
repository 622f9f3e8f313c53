namespace MirelQuorin;

/// <summary>The clock by which days, weeks and the hours of challenges begin.</summary>
public static class ServerClock
{
    /// <summary>A server on this machine has its own. One elsewhere is taken to go like this machine's.</summary>
    public static Func<DateTime> Source { get; set; } = () => DateTime.Now;

    public static DateTime Now => Source();
}
