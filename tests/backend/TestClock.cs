namespace MirelQuorin.Tests.Backend;

/// <summary>Stands still until a test moves it.</summary>
public sealed class TestClock : TimeProvider
{
    DateTimeOffset now = new(2026, 4, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Hours between universal time and that of the place where the game is played.</summary>
    public int Zone { get; set; }

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.CreateCustomTimeZone("here", TimeSpan.FromHours(Zone), null, null);

    public override DateTimeOffset GetUtcNow() => now;

    public void Pass(TimeSpan time) => now += time;
}
