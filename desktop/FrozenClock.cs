namespace MirelQuorin.Desktop;

/// <summary>A clock that stands still at a chosen time.</summary>
sealed class FrozenClock(DateTime moment) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => new DateTimeOffset(moment).ToUniversalTime();
}
