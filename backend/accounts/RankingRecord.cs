namespace MirelQuorin.Backend;

/// <summary>What a player has in the ranking of an event.</summary>
public class RankingRecord
{
    public int Points;
    public DateTime SeasonStart;
}
