namespace MirelQuorin.Tests.Backend;

/// <summary>A clock that stands still until a test moves it.</summary>
public sealed class TestClock : TimeProvider
{
    DateTimeOffset now = new(2026, 4, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>The local time zone's offset from UTC in hours.</summary>
    public int Zone { get; set; }

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.CreateCustomTimeZone("here", TimeSpan.FromHours(Zone), null, null);

    /// <summary>Called once when the time is next read: a test can hold up a call there that has just begun.</summary>
    public Action? OnNextRead { get; set; }

    public override DateTimeOffset GetUtcNow()
    {
        var watched = OnNextRead;
        OnNextRead = null;
        watched?.Invoke();
        return now;
    }

    public void Pass(TimeSpan time) => now += time;
}
