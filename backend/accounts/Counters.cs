namespace MirelQuorin.Backend;

/// <summary>Counters for missions, by name, over a period, and what was paid in it: missions, the login calendar, doors that were opened with a key.</summary>
public class Counters
{
    /// <summary>The first day of the period.</summary>
    public DateTime Since;

    public Dictionary<string, int> Counts = [];
    public HashSet<string> Paid = [];

    public int this[string name] => Counts.GetValueOrDefault(name);
}
