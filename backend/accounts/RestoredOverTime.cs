namespace MirelQuorin.Backend;

/// <summary>
/// Something that is restored over time. Each hour restores it only once: turning the clock back and forth gains nothing, and after a wrong clock
/// is corrected, it continues normally.
/// </summary>
public abstract class RestoredOverTime
{
    /// <summary>The time until which everything restored has been counted.</summary>
    public DateTime Seen;

    /// <summary>Earlier values of <see cref="Seen"/>, from before the clock was turned back.</summary>
    public List<DateTime> SeenBefore = [];

    /// <summary>Returns the time until which everything has been counted. It may be in the future.</summary>
    protected internal DateTime UpdateSeen(DateTime now)
    {
        if (now < Seen)
        {
            SeenBefore.RemoveAll(moment => moment.Date == Seen.Date);
            SeenBefore.Add(Seen);
            if (SeenBefore.Count > Account.RememberedPeriods) SeenBefore.RemoveAt(0);
            Seen = now;
        }
        var before = SeenBefore.Where(moment => moment.Date <= now.Date).DefaultIfEmpty().Max();
        return Seen = before > Seen ? before : Seen;
    }
}
