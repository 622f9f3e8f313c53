namespace MirelQuorin.Backend;

/// <summary>What a player has in the ranking of an event.</summary>
public class RankingRecord
{
    /// <summary>Of the whole season, and those of its first half.</summary>
    public int Points, FirstPoints;
    public DateTime SeasonStart;

    /// <summary>Whether this season has a ranking for each of its halves, too, and whether the first one has paid.</summary>
    public bool Halves, FirstPaid;
}
