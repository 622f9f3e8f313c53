namespace MirelQuorin.Backend;

// What missions count.
public partial class Account
{
    /// <summary>
    /// So many days, weeks and seasons are remembered. Who turns a clock to and fro meets them again; who once played by a wrong clock has long
    /// forgotten them when they come.
    /// </summary>
    public const int MostRemembered = 14;

    const string Login = "login";

    /// <summary>
    /// Opens the day and the week that the clock shows, as the player left them. What the last ones still had for the player is in the present box.
    /// </summary>
    public void LookAtClock(World world)
    {
        FindHours(world);
        var (day, week) = (world.Now.Date, Monday(world.Now));
        if (Today.Since == default) FindDay();
        if (ThisWeek.Since == default) ThisWeek.Since = Monday(Today.Since);
        if (Today.Since != day)
        {
            var missions = new MissionBook(world.Master, this);
            if (Today[Login] > 0) new Calendars(world, this).Visit();
            // Some of the week's count days: both are looked at before either is left.
            missions.SendRest(MissionBook.Daily, world);
            if (ThisWeek.Since != week)
            {
                missions.SendRest(MissionBook.Weekly, world);
                ThisWeek = Open(week, ThisWeek, OtherWeeks);
            }
            Today = Open(day, Today, OtherDays);
        }
        // Whoever plays on past midnight has come on that day, too.
        if (TutorialDone && Today[Login] == 0) Did(Login);
    }

    /// <summary>Older accounts kept by the local clock what passes in hours.</summary>
    void FindHours(World world)
    {
        Stamina.Seen = world.ToUtc(Stamina.Seen);
        Stamina.SeenBefore = Stamina.SeenBefore.ConvertAll(world.ToUtc);
        if (Forest != null) Forest.Started = world.ToUtc(Forest.Started);
    }

    /// <summary>Older accounts don't say when their day and their week have begun.</summary>
    void FindDay()
    {
        Today.Since = Days.LastOrDefault(LastVisit.Date);
        if (LastVisit.Date == Today.Since) Today.Paid.Add(Calendars.Seen);
        Today.Paid.UnionWith(OpenedToday.Select(QuestBook.Key));
        Days.Clear();
        OpenedToday.Clear();
    }

    static Counters Open(DateTime since, Counters left, List<Counters> others)
    {
        var known = others.Find(other => other.Since == since);
        if (known != null) others.Remove(known);
        if (left.Counts.Count > 0) others.Add(left);
        if (others.Count > MostRemembered) others.RemoveAt(0);
        return known ?? new() { Since = since };
    }

    /// <summary>Something was done: it counts for today, this week and ever.</summary>
    public void Did(string what, int times = 1)
    {
        foreach (var counters in new[] { Today, ThisWeek, Ever }) counters.Counts[what] = counters[what] + times;
    }

    /// <summary>Something has risen so far: only the highest counts.</summary>
    public void Reached(string what, int height) => Ever.Counts[what] = Math.Max(Ever[what], height);

    /// <summary>The day with which a week begins.</summary>
    public static DateTime Monday(DateTime day) => day.Date.AddDays(-(((int)day.DayOfWeek + 6) % 7));
}
