using System.Globalization;

namespace MirelQuorin.Backend;

// What missions count.
public partial class Account
{
    /// <summary>
    /// So many days are remembered. Who turns a clock to and fro meets them again; who once played by a wrong clock has long forgotten them
    /// when they come.
    /// </summary>
    public const int MostDays = 14;

    /// <summary>Begins a new day and a new week when they have come. What the last ones still had for the player is in the present box.</summary>
    public void LookAtClock(World world)
    {
        var now = world.Now;
        if (Days.Contains(now.Date)) return;
        var missions = new MissionBook(world.Master, this);
        var newWeek = Days.TrueForAll(day => Week(day) != Week(now));
        // Some of the week's count days: both are looked at before either begins anew.
        missions.SendRest(MissionBook.Daily, world);
        if (newWeek) missions.SendRest(MissionBook.Weekly, world);
        (Today, OpenedToday) = (new(), []);
        if (newWeek) ThisWeek = new();
        Days.Add(now.Date);
        if (Days.Count > MostDays) Days.RemoveRange(0, Days.Count - MostDays);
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
