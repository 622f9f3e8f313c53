namespace MirelQuorin.Backend;

/// <summary>A player's points in one season of an event's ranking.</summary>
public class RankingRecord
{
    public string Event = "";

    /// <summary>Points of the whole season, and of its first half.</summary>
    public int Points, FirstPoints;
    public DateTime SeasonStart;

    /// <summary>Whether the halves of this season have rankings of their own, too.</summary>
    public bool Halves;

    /// <summary>The best places that were already rewarded, or 0.</summary>
    public int Place, FirstPlace, SecondPlace;

    /// <summary>
    /// The points for which those rewards were given. Only more points can bring a better place, because those of the other players change with the
    /// tables.
    /// </summary>
    public int PaidPoints, PaidFirstPoints;
}
