namespace MirelQuorin.Desktop;

/// <summary>Stands still at a moment that somebody has chosen: time passes only where it is told to.</summary>
sealed class SetClock(DateTime moment) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => new DateTimeOffset(moment).ToUniversalTime();
}
