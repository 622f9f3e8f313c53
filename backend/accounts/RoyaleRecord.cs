namespace MirelQuorin.Backend;

/// <summary>A player's state in the ranked fights. New challenges come at certain hours.</summary>
public class RoyaleRecord : RestoredOverTime
{
    public int Rank = 1;
    public int Exp;

    /// <summary>Number of fights that the player can begin now.</summary>
    public int Challenges;

    /// <summary>The players who are offered as opponents.</summary>
    public List<string> Opponents = [];

    public DateTime SeasonStart;

    /// <summary>Whether the player hasn't fought since the clock led into this season.</summary>
    public bool IsIdle;

    /// <summary>The last seasons that were left, the latest last. If a wrong clock leads back into one, its state is restored.</summary>
    public List<SeasonResult> Seasons = [];

    /// <summary>What the next visit shows: 1 for a higher rank, -1 for a lower one.</summary>
    public int Moved;

    /// <summary>The result of a season that has ended since the last visit, also to be shown.</summary>
    public SeasonResult? Ended;

    /// <summary>Whether a season's end has cost the player a rank. The fight for that rank then needs no points.</summary>
    public bool MayReturn;
}

/// <summary>A player's result when a season was left.</summary>
public class SeasonResult
{
    public int Rank, Exp;
    public bool MayReturn;

    internal (int, int) Standing => (Rank, Exp);

    /// <summary>The best place that was already rewarded, or 0.</summary>
    public int Place;
    public DateTime End;
}
