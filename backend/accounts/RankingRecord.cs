namespace MirelQuorin.Backend;

/// <summary>What a player has in a season of an event's ranking.</summary>
public class RankingRecord
{
    public string Event = "";

    /// <summary>Of the whole season, and those of its first half.</summary>
    public int Points, FirstPoints;
    public DateTime SeasonStart;

    /// <summary>Whether this season has a ranking for each of its halves, too.</summary>
    public bool Halves;

    /// <summary>The best places that have been paid, or 0.</summary>
    public int Place, FirstPlace, SecondPlace;

    /// <summary>The points for which they were paid. Only more of them bring a better place: what the others have had changes with the tables.</summary>
    public int PaidPoints, PaidFirstPoints;

    /// <summary>The same in older accounts, which don't say for which place.</summary>
    public bool FirstPaid;
}
