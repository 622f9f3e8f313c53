namespace MirelQuorin.Tests.Backend;

/// <summary>Stands still until a test moves it.</summary>
public sealed class TestClock : TimeProvider
{
    DateTimeOffset now = new(2026, 4, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Hours between universal time and that of the place where the game is played.</summary>
    public int Zone { get; set; }

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.CreateCustomTimeZone("here", TimeSpan.FromHours(Zone), null, null);

    /// <summary>Called by whoever looks at it next: a test can keep a call there that has just begun.</summary>
    public Action? Watched { get; set; }

    public override DateTimeOffset GetUtcNow()
    {
        var watched = Watched;
        Watched = null;
        watched?.Invoke();
        return now;
    }

    public void Pass(TimeSpan time) => now += time;
}
