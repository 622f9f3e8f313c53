using System.Globalization;

namespace MirelQuorin.Backend;

// What missions count.
public partial class Account
{
    /// <summary>Begins a new day and a new week when they have come.</summary>
    public void LookAtClock(DateTime now)
    {
        if (now.Date != LastCall.Date) (Today, OpenedToday) = (new(), []);
        if (Week(now) != Week(LastCall)) ThisWeek = new();
        LastCall = now.Date;
    }

    /// <summary>Something was done: it counts for today, this week and ever.</summary>
    public void Did(string what, int times = 1)
    {
        foreach (var counters in new[] { Today, ThisWeek, Ever }) counters.Counts[what] = counters[what] + times;
    }

    /// <summary>Something has risen so far: only the highest counts.</summary>
    public void Reached(string what, int height) => Ever.Counts[what] = Math.Max(Ever[what], height);

    static (int, int) Week(DateTime day) => (ISOWeek.GetYear(day), ISOWeek.GetWeekOfYear(day));
}
