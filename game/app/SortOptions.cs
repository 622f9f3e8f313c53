namespace MirelQuorin;

/// <summary>
/// The sort orders of a list. A button switches to the next one, and the player's choice is saved:
/// <code>static readonly SortOptions&lt;StyleInfo&gt; sorts = new("STYLE_LIST_SORT",
///     order => order.Down(s => s.rarity).Down(s => s.regist_date),
///     order => order.Up(s => s.rarity));</code>
/// Records that are equal in all keys keep their order.
/// </summary>
public sealed class SortOptions<T>(string setting, params Func<SortOptions<T>.Order, SortOptions<T>.Order>[] orders)
{
    /// <summary>The keys of a sort order. Each key only decides between records that are equal in all previous keys.</summary>
    public readonly struct Order(IEnumerable<T> records)
    {
        readonly IOrderedEnumerable<T>? sorted = records as IOrderedEnumerable<T>;

        public IEnumerable<T> Records => sorted ?? records;

        public Order Up<TKey>(Func<T, TKey> key) => new(sorted?.ThenBy(key) ?? records.OrderBy(key));
        public Order Down<TKey>(Func<T, TKey> key) => new(sorted?.ThenByDescending(key) ?? records.OrderByDescending(key));
    }

    /// <summary>The number under which the first sort order is saved. The others follow.</summary>
    public int First { get; init; }

    /// <summary>The selected sort order, counted from 0.</summary>
    public int SelectedIndex
    {
        get => Math.Clamp(Settings.Player.Get(setting, First) - First, 0, orders.Length - 1);
        set
        {
            Settings.Player.Set(setting, First + value);
            Settings.Player.Save();
        }
    }

    /// <summary>Selects the next sort order; after the last one, the first.</summary>
    public int Next() => SelectedIndex = (SelectedIndex + 1) % orders.Length;

    public List<T> Sort(IEnumerable<T> records) => Sort(records, SelectedIndex);

    public List<T> Sort(IEnumerable<T> records, int index) => [.. orders[index](new(records.AsEnumerable())).Records];
}
