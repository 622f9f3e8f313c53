namespace MirelQuorin.Backend;

/// <summary>What missions count, by name, over one stretch of time, and which missions of that time have been paid.</summary>
public class Counters
{
    public Dictionary<string, int> Counts = [];
    public HashSet<string> Paid = [];

    public int this[string name] => Counts.GetValueOrDefault(name);
}
