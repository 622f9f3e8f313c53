namespace MirelQuorin.Backend;

/// <summary>What missions count, by name, over one stretch of time, and what was paid in it: missions, the calendar, doors that a key has opened.</summary>
public class Counters
{
    /// <summary>The day with which that time began.</summary>
    public DateTime Since;

    public Dictionary<string, int> Counts = [];
    public HashSet<string> Paid = [];

    public int this[string name] => Counts.GetValueOrDefault(name);
}
