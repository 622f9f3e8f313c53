namespace Engine;

/// <summary>
/// Fills a recycling list with records. Each of its rows shows as many of them as it has cells side by side:
/// <code>&lt;InfiniteScroll&gt;&lt;cellRows/&gt;&lt;Row template="itemTemplate"&gt;&lt;StyleCard repeat="1..5"/&gt;&lt;/Row&gt;&lt;/InfiniteScroll&gt;</code>
/// </summary>
public class CellRows : Component, IInfiniteScrollSetup
{
    InfiniteScroll? list;
    Action<SceneObject, int>? show;
    int gridCount = 1;

    /// <summary>How many cells there is something for.</summary>
    public int Count { get; private set; }

    /// <summary>
    /// Rows that are there even if little fills them, as many as can be seen at once. Their cells are places, such as shelves, on which the
    /// components that show a record stand or don't. Nobody scrolls to those that are empty.
    /// </summary>
    public int Least { get; set; }

    /// <summary>Shows a list in place of the last one. What <paramref name="none"/> names is seen only when it is empty.</summary>
    public void Fill<TCell, TRecord>(IReadOnlyList<TRecord> records, Action<TCell, TRecord> show, SceneObject? none = null)
        where TCell : Component
    {
        Fill(records.Count, (cell, index) =>
        {
            var shown = cell.Find<TCell>()!;
            shown.Shown = index < records.Count;
            if (shown.Shown) show(shown, records[index]);
        });
        if (none) none!.Shown = records.Count == 0;
    }

    /// <summary>The same for whoever works out what a cell shows from its number.</summary>
    public void Fill(int count, Action<SceneObject, int> show)
    {
        (Count, this.show) = (count, show);
        if (list == null) return;
        Measure();
        list.Refresh();
    }

    /// <summary>The records are the same, but not all that is told of them.</summary>
    public void Refresh() => list?.Refresh();

    public void OnPostSetupItems()
    {
        var first = list == null;
        list = Get<InfiniteScroll>()!;
        if (first) list.onUpdateItem += OnUpdateItem;
        gridCount = Math.Max(1, list.ItemList.FirstOrDefault()?.Children.Count ?? 1);
        Measure();
        list.Refresh();
    }

    /// <summary>How far below the beginning a cell lies.</summary>
    public float DepthOf(int index) => list == null ? 0 : index / gridCount * list.itemScale;

    int Filled => (Count + gridCount - 1) / gridCount;

    void Measure() => list!.SetRows(Filled);

    public void OnUpdateItem(int itemCount, SceneObject obj)
    {
        // Until all rows stand nobody knows how many cells there are to one.
        if (list == null) return;
        obj.Shown = itemCount >= 0 && itemCount < Math.Max(Least, Filled);
        if (!obj.Shown) return;
        for (var i = 0; i < gridCount; i++)
        {
            var (cell, index) = (obj.Children[i], itemCount * gridCount + i);
            cell.Shown = index < Count || Least > 0;
            if (cell.Shown) show?.Invoke(cell, index);
        }
    }
}
