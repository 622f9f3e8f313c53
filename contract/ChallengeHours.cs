namespace MirelQuorin;

/// <summary>When new challenges come to ミレルロワイヤル, every day. The server counts them, and the game shows how long it takes until then.</summary>
public static class ChallengeHours
{
    public static readonly IReadOnlyList<int> All = [0, 12, 18];

    static IEnumerable<DateTime> Around(DateTime time) =>
        from day in new[] { 0, 1 }
        from hour in All
        select time.Date.AddDays(day).AddHours(hour);

    public static DateTime Next(DateTime time) => Around(time).First(come => come > time);

    /// <summary>The last one, or this time itself if it is one.</summary>
    public static DateTime Last(DateTime time) => Around(time).Last(come => come <= time);
}
