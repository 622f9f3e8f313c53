namespace MirelQuorin.Backend;

/// <summary>What is wrong in the master data, each with its place: whoever balances the game reads this, not a stack trace.</summary>
public sealed class Mistakes
{
    readonly List<string> all = [];

    public IReadOnlyList<string> All => all;

    public void Add(Place place, string field, string what) => all.Add($"{place}, {field}: {what}");

    public void Add(string file, string what) => all.Add($"{file}: {what}");

    public void ThrowIfAny()
    {
        if (all.Count > 0) throw new MasterException(all);
    }
}
