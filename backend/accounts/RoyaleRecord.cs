namespace MirelQuorin.Backend;

/// <summary>How a player stands in the ranked fights.</summary>
public class RoyaleRecord
{
    public int Rank = 1;
    public int Exp;

    /// <summary>Fights that can be had now.</summary>
    public int Challenges;

    /// <summary>Until when new ones have been added.</summary>
    public DateTime Counted;

    /// <summary>The players who are offered as opponents.</summary>
    public List<string> Opponents = [];

    public DateTime SeasonStart;

    /// <summary>What to tell at the next visit: 1 after a rise, -1 after a fall.</summary>
    public int Moved;

    /// <summary>A season's end has cost a rank: the fight to return can be had without any points.</summary>
    public bool MayReturn;
}
