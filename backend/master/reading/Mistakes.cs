namespace MirelQuorin.Backend;

/// <summary>Mistakes in the master data, each with its location. They are written for people who edit the tables.</summary>
public sealed class Mistakes
{
    readonly OrderedDictionary<(string File, string Field, string What), (RowLocation First, int Rows)> all = [];

    /// <summary>One line for each mistake. The same mistake in many rows is listed only once.</summary>
    public IReadOnlyList<string> All => [.. all.Select(mistake => Sentence(mistake.Key.Field, mistake.Key.What, mistake.Value.First, mistake.Value.Rows))];

    static string Sentence(string name, string what, RowLocation first, int rows) =>
        name == "" ? $"{first.File}: {what}" : $"{first}, {name}: {what}" + (rows > 1 ? $" (so in {rows} rows)" : "");

    public void Add(RowLocation location, string field, string what)
    {
        var key = (location.File, field, what);
        all[key] = all.TryGetValue(key, out var known) ? (known.First, known.Rows + 1) : (location, 1);
    }

    public void Add(string file, string what) => Add(new(file, 0, ""), "", what);
}
