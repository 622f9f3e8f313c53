namespace MirelQuorin;

/// <summary>Coins that fly from a sold item to the purse in the header.</summary>
public sealed class CoinFlight : Component
{
    /// <summary>The seconds between the starts of two coins, and the points between coins side by side.</summary>
    const float Interval = .04f, Spacing = 22;

    public void Fly(Vector2 from, Vector2 to)
    {
        var coins = Object.FindAll<Move>();
        for (var i = 0; i < coins.Count; i++)
        {
            var side = i - (coins.Count - 1) / 2f;
            (coins[i].From, coins[i].To, coins[i].Delay) =
                (Object.ToLocal(from) + new Vector2(side * Spacing, -Math.Abs(side) * Spacing / 3), Object.ToLocal(to), i * Interval);
            coins[i].Object.Get<Fade>()!.Delay = i * Interval + coins[i].Seconds;
        }
        Object.Play("fly");
    }
}
