namespace MirelQuorin.Backend;

/// <summary>How a player stands in the ranked fights. New challenges come back at certain hours.</summary>
public class RoyaleRecord : Returning
{
    public int Rank = 1;
    public int Exp;

    /// <summary>Fights that can be had now.</summary>
    public int Challenges;

    /// <summary>The players who are offered as opponents.</summary>
    public List<string> Opponents = [];

    public DateTime SeasonStart;

    /// <summary>The clock has led into this season, and nobody has fought since.</summary>
    public bool IsIdle;

    /// <summary>The last seasons that were left, the latest last. A clock that was wrong leads back into them.</summary>
    public List<SeasonResult> Seasons = [];

    /// <summary>What to tell at the next visit: 1 after a rise, -1 after a fall.</summary>
    public int Moved;

    /// <summary>The same of the season that has ended since the last one.</summary>
    public SeasonResult? Ended;

    /// <summary>A season's end has cost a rank: the fight to return can be had without any points.</summary>
    public bool MayReturn;
}

/// <summary>Where a player stood when a season was left.</summary>
public class SeasonResult
{
    public int Rank, Exp;
    public bool MayReturn;

    internal (int, int) Standing => (Rank, Exp);

    /// <summary>The best place that has been paid, or 0.</summary>
    public int Place;
    public DateTime End;
}
