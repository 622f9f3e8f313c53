namespace MirelQuorin.Backend;

/// <summary>
/// The player's stamina. Below the maximum, a point is restored every few minutes; drinks can raise it above the maximum. The times are in UTC, so
/// travelling and summer time make no difference.
/// </summary>
public class Stamina : RestoredOverTime
{
    public int Points;

    /// <summary>Adds the points that were restored since the last call.</summary>
    public void Refill(int max, int secondsPerPoint, DateTime now)
    {
        if (Points >= max) return;
        var points = (int)Math.Clamp((now - UpdateSeen(now)).TotalSeconds / secondsPerPoint, 0, (long)max - Points);
        Points += points;
        Seen = Points < max ? Seen.AddSeconds((long)points * secondsPerPoint) : now;
    }

    public void Spend(int points, int max, DateTime now)
    {
        if (points > Points) throw new RefusedException("スタミナが足りません。");
        // No time is counted while the stamina is full.
        if (Points >= max && UpdateSeen(now) < now) Seen = now;
        Points -= points;
    }

    /// <summary>Seconds until the next point; 0 when full.</summary>
    public int SecondsToNextPoint(int max, int secondsPerPoint, DateTime now) =>
        Points >= max ? 0 : secondsPerPoint - (int)(now - Seen).TotalSeconds;

    /// <summary>Seconds until the stamina is full.</summary>
    public int SecondsUntilFull(int max, int secondsPerPoint, DateTime now) =>
        Points >= max ? 0 : SecondsToNextPoint(max, secondsPerPoint, now) + (max - Points - 1) * secondsPerPoint;
}
