namespace MirelQuorin.Backend;

/// <summary>What is wrong in the master data, each with its place: whoever balances the game reads this, not a stack trace.</summary>
public sealed class Mistakes
{
    readonly List<string> _all = [];

    public IReadOnlyList<string> All => _all;

    public void Add(Place place, string field, string what) => _all.Add($"{place}, {field}: {what}");

    public void Add(string file, string what) => _all.Add($"{file}: {what}");

    public void ThrowIfAny()
    {
        if (_all.Count > 0) throw new MasterException(_all);
    }
}
