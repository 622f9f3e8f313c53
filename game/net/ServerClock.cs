namespace MirelQuorin;

/// <summary>The clock by which days, weeks and the hours of challenges begin.</summary>
public static class ServerClock
{
    /// <summary>A server on this machine has its own. One elsewhere is taken to go like this machine's.</summary>
    public static Func<DateTimeOffset> Source { get; set; } = () => DateTimeOffset.Now;

    public static DateTime Now => Source().DateTime;

    /// <summary>The same moment in universal time, by which hours pass: summer time neither gives nor takes one.</summary>
    public static DateTime Utc => Source().UtcDateTime;
}
