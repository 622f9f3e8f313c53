namespace MirelQuorin;

/// <summary>
/// The hours at which new challenges come to ミレルロワイヤル every day. The server counts the challenges, and the game shows the time until the next ones.
/// </summary>
public static class ChallengeHours
{
    public static readonly IReadOnlyList<int> All = [0, 12, 18];

    static IEnumerable<DateTime> Around(DateTime time) =>
        from day in new[] { 0, 1 }
        from hour in All
        select time.Date.AddDays(day).AddHours(hour);

    public static DateTime Next(DateTime time) => Around(time).First(come => come > time);

    /// <summary>Returns the latest of these times that isn't after the given one.</summary>
    public static DateTime Last(DateTime time) => Around(time).Last(come => come <= time);
}
