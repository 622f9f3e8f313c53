namespace MirelQuorin.Backend;

/// <summary>What is wrong in the master data, each with its place: whoever balances the game reads this, not a stack trace.</summary>
public sealed class Mistakes
{
    readonly OrderedDictionary<(string File, string Field, string What), (Place First, int Rows)> all = [];

    /// <summary>One line each. What is wrong with many rows in the same way is told once.</summary>
    public IReadOnlyList<string> All => [.. all.Select(mistake => Sentence(mistake.Key.Field, mistake.Key.What, mistake.Value.First, mistake.Value.Rows))];

    static string Sentence(string name, string what, Place first, int rows) =>
        name == "" ? $"{first.File}: {what}" : $"{first}, {name}: {what}" + (rows > 1 ? $" (so in {rows} rows)" : "");

    public void Add(Place place, string field, string what)
    {
        var key = (place.File, field, what);
        all[key] = all.TryGetValue(key, out var known) ? (known.First, known.Rows + 1) : (place, 1);
    }

    public void Add(string file, string what) => Add(new(file, 0, ""), "", what);
}
