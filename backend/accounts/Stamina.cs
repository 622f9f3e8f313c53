namespace MirelQuorin.Backend;

/// <summary>The tank of stamina. Below its brim one point comes back every three minutes; drinks may fill it beyond.</summary>
public class Stamina
{
    public const int SecondsPerPoint = 180;

    public int Points;

    /// <summary>When <see cref="Points"/> was true.</summary>
    public DateTime Counted;

    public void Refill(int max, DateTime now)
    {
        // A clock that was set back must not take anything away, nor stop the tank until it has caught up.
        var points = now < Counted ? 0 : (int)Math.Min((now - Counted).TotalSeconds / SecondsPerPoint, max);
        if (Points + points >= max || now < Counted) Counted = now;
        else Counted += TimeSpan.FromSeconds(points * SecondsPerPoint);
        if (Points < max) Points = Math.Min(max, Points + points);
    }

    /// <summary>Seconds until the next point, 0 when full.</summary>
    public int Next(int max, DateTime now) => Points >= max ? 0 : SecondsPerPoint - (int)(now - Counted).TotalSeconds;

    /// <summary>Seconds until the tank is full.</summary>
    public int Full(int max, DateTime now) => Points >= max ? 0 : Next(max, now) + (max - Points - 1) * SecondsPerPoint;
}
