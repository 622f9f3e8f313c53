namespace MirelQuorin.Backend;

// The counters that missions use.
public partial class Account
{
    /// <summary>
    /// Number of days, weeks and seasons that are remembered: enough for a clock that is turned back and forth. Days that were once played with a
    /// wrong clock are forgotten long before they really come.
    /// </summary>
    public const int RememberedPeriods = 14;

    const string Login = "login";

    /// <summary>
    /// Changes to the counters of the current day and week; those of a day that the clock returns to are still known. Unclaimed rewards of the days
    /// before go to the present box.
    /// </summary>
    public void SyncWithClock(ServerContext context)
    {
        var (day, week) = (context.Now.Date, Monday(context.Now));
        if (Today.Since != day)
        {
            var missions = new MissionBook(context.Master, this);
            if (Today[Login] > 0) new Calendars(context, this).Visit();
            // A weekly mission can count completed daily ones, so both are paid before either is replaced.
            missions.SendUnpaid(MissionBook.Daily, context);
            if (ThisWeek.Since != week)
            {
                missions.SendUnpaid(MissionBook.Weekly, context);
                ThisWeek = Open(week, ThisWeek, OtherWeeks);
            }
            Today = Open(day, Today, OtherDays);
        }
        // Playing on past midnight counts as a login on the new day.
        if (TutorialDone && Today[Login] == 0) CountAction(Login);
    }

    static Counters Open(DateTime since, Counters left, List<Counters> others)
    {
        var known = others.Find(other => other.Since == since);
        if (known != null) others.Remove(known);
        if (left.Counts.Count > 0) others.Add(left);
        if (others.Count > RememberedPeriods) others.RemoveAt(0);
        return known ?? new() { Since = since };
    }

    /// <summary>Counts something that was done, for today, for this week and in all.</summary>
    public void CountAction(string what, int times = 1)
    {
        foreach (var counters in new[] { Today, ThisWeek, Ever }) counters.Counts[what] = counters[what] + times;
    }

    /// <summary>Records a value of which only the highest counts.</summary>
    public void RecordHighest(string what, int height) => Ever.Counts[what] = Math.Max(Ever[what], height);

    /// <summary>Returns the Monday of the day's week.</summary>
    public static DateTime Monday(DateTime day) => day.Date.AddDays(-(((int)day.DayOfWeek + 6) % 7));
}
