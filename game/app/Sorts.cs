namespace MirelQuorin;

/// <summary>
/// The ways in which a list can be ordered. A button steps through them, and the player's choice is kept:
/// <code>static readonly Sorts&lt;StyleInfo&gt; sorts = new("STYLE_LIST_SORT",
///     order => order.Down(s => s.rarity).Down(s => s.regist_date),
///     order => order.Up(s => s.rarity));</code>
/// Records that are equal in all keys keep their order.
/// </summary>
public sealed class Sorts<T>(string setting, params Func<Sorts<T>.Order, Sorts<T>.Order>[] ways)
{
    /// <summary>The keys of an order. Each one only decides between records that are equal in all previous keys.</summary>
    public readonly struct Order(IEnumerable<T> records)
    {
        readonly IOrderedEnumerable<T>? sorted = records as IOrderedEnumerable<T>;

        public IEnumerable<T> Records => sorted ?? records;

        public Order Up<TKey>(Func<T, TKey> key) => new(sorted?.ThenBy(key) ?? records.OrderBy(key));
        public Order Down<TKey>(Func<T, TKey> key) => new(sorted?.ThenByDescending(key) ?? records.OrderByDescending(key));
    }

    /// <summary>The number that is stored for the first way.</summary>
    public int First { get; init; }

    /// <summary>The chosen way, counted from 0.</summary>
    public int SelectedIndex
    {
        get => Math.Clamp(Settings.Player.Get(setting, First) - First, 0, ways.Length - 1);
        set
        {
            Settings.Player.Set(setting, First + value);
            Settings.Player.Save();
        }
    }

    /// <summary>Chooses the next way; after the last one, the first.</summary>
    public int Next() => SelectedIndex = (SelectedIndex + 1) % ways.Length;

    public List<T> Sort(IEnumerable<T> records) => Sort(records, SelectedIndex);

    public List<T> Sort(IEnumerable<T> records, int way) => [.. ways[way](new(records.AsEnumerable())).Records];
}
