using System.Globalization;

namespace MirelQuorin.Backend;

// What missions count.
public partial class Account
{
    const int MostDays = 400;

    /// <summary>Begins a new day and a new week when they have come.</summary>
    public void LookAtClock(DateTime now)
    {
        if (Days.Contains(now.Date)) return;
        (Today, OpenedToday) = (new(), []);
        if (Days.TrueForAll(day => Week(day) != Week(now))) ThisWeek = new();
        Days.Add(now.Date);
        if (Days.Count > MostDays) Days.RemoveAt(0);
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
