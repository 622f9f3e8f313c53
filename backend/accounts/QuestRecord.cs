namespace MirelQuorin.Backend;

/// <summary>What a player has done in one quest.</summary>
public class QuestRecord
{
    public int Plays;
    public int Clears;

    /// <summary>A rare quest has turned up, and wasn't won yet.</summary>
    public bool IsThere;

    /// <summary>The quest's missions that have been fulfilled, by their place in its list.</summary>
    public HashSet<int> Missions = [];
}
