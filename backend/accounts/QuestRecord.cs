namespace MirelQuorin.Backend;

/// <summary>A player's progress in one quest.</summary>
public class QuestRecord
{
    public int Plays;
    public int Clears;

    /// <summary>Whether this rare quest has appeared and hasn't been won yet.</summary>
    public bool IsThere;

    /// <summary>The quest's missions that were completed, by their position in its list.</summary>
    public HashSet<int> Missions = [];
}
