namespace MirelQuorin.Backend;

/// <summary>
/// The tank of stamina. Below its brim a point comes back every few minutes; drinks may fill it beyond. It goes by universal time, which is
/// the same on a journey and in summer.
/// </summary>
public class Stamina : Returning
{
    public int Points;

    /// <summary>Adds what has come back since the last look.</summary>
    public void Refill(int max, int secondsPerPoint, DateTime now)
    {
        if (Points >= max) return;
        var points = (int)Math.Clamp((now - Since(now)).TotalSeconds / secondsPerPoint, 0, (long)max - Points);
        Points += points;
        Seen = Points < max ? Seen.AddSeconds((long)points * secondsPerPoint) : now;
    }

    public void Spend(int points, int max, DateTime now)
    {
        if (points > Points) throw new Refusal("スタミナが足りません。");
        // A full tank counts no time.
        if (Points >= max && Since(now) < now) Seen = now;
        Points -= points;
    }

    /// <summary>Seconds until the next point; 0 when full.</summary>
    public int Next(int max, int secondsPerPoint, DateTime now) =>
        Points >= max ? 0 : secondsPerPoint - (int)(now - Seen).TotalSeconds;

    /// <summary>Seconds until the tank is full.</summary>
    public int Full(int max, int secondsPerPoint, DateTime now) =>
        Points >= max ? 0 : Next(max, secondsPerPoint, now) + (max - Points - 1) * secondsPerPoint;
}
