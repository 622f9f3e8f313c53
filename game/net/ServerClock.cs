namespace MirelQuorin;

/// <summary>The clock that decides when days, weeks and the hours of challenges begin.</summary>
public static class ServerClock
{
    /// <summary>The clock of a server on this machine. A server elsewhere is assumed to have this machine's time.</summary>
    public static Func<DateTimeOffset> Source { get; set; } = () => DateTimeOffset.Now;

    public static DateTime Now => Source().DateTime;

    /// <summary>The same moment in UTC, for measuring durations: daylight saving time doesn't affect it.</summary>
    public static DateTime Utc => Source().UtcDateTime;
}
