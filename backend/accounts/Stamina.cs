namespace MirelQuorin.Backend;

/// <summary>The tank of stamina. Below its brim a point comes back every few minutes; drinks may fill it beyond.</summary>
public class Stamina
{
    public int Points;

    /// <summary>When <see cref="Points"/> was true. It means nothing while the tank is full.</summary>
    public DateTime Counted;

    /// <summary>Adds what has come back since the last look.</summary>
    public void Refill(int max, int secondsPerPoint, DateTime now)
    {
        if (Points >= max) return;
        // A clock that was set back takes nothing away, and doesn't stop the tank until it has caught up.
        if (now < Counted) Counted = now;
        var points = (int)Math.Min((now - Counted).TotalSeconds / secondsPerPoint, max - Points);
        Points += points;
        Counted += TimeSpan.FromSeconds((long)points * secondsPerPoint);
    }

    public void Spend(int points, int max, DateTime now)
    {
        if (points > Points) throw new Refusal("スタミナが足りません。");
        if (Points >= max) Counted = now;
        Points -= points;
    }

    /// <summary>Seconds until the next point; 0 when full.</summary>
    public int Next(int max, int secondsPerPoint, DateTime now) =>
        Points >= max ? 0 : secondsPerPoint - (int)(now - Counted).TotalSeconds;

    /// <summary>Seconds until the tank is full.</summary>
    public int Full(int max, int secondsPerPoint, DateTime now) =>
        Points >= max ? 0 : Next(max, secondsPerPoint, now) + (max - Points - 1) * secondsPerPoint;
}
