namespace MirelQuorin.Backend;

/// <summary>
/// Something that comes back with time. Each hour brings it once: a clock that is turned to and fro brings nothing twice, and one that was
/// wrong and is right again goes on from there.
/// </summary>
public abstract class Returning
{
    /// <summary>Until when all that came back has been counted.</summary>
    public DateTime Seen;

    /// <summary>The same for the last days from which the clock was turned back.</summary>
    public List<DateTime> SeenBefore = [];

    /// <summary>From when on time is new. That may lie ahead.</summary>
    protected internal DateTime Since(DateTime now)
    {
        if (now < Seen)
        {
            SeenBefore.RemoveAll(moment => moment.Date == Seen.Date);
            SeenBefore.Add(Seen);
            if (SeenBefore.Count > Account.MostRemembered) SeenBefore.RemoveAt(0);
            Seen = now;
        }
        var before = SeenBefore.Where(moment => moment.Date <= now.Date).DefaultIfEmpty().Max();
        return Seen = before > Seen ? before : Seen;
    }
}
