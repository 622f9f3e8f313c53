namespace Engine;

/// <summary>
/// Fills an <see cref="InfiniteScroll"/> with records. Each row shows as many of them as it has cells:
/// <code>&lt;InfiniteScroll&gt;&lt;cellRows/&gt;&lt;Row template="itemTemplate"&gt;&lt;StyleCard repeat="1..5"/&gt;&lt;/Row&gt;&lt;/InfiniteScroll&gt;</code>
/// </summary>
public class CellRows : Component, IInfiniteScrollSetup
{
    InfiniteScroll? list;
    Action<SceneObject, int>? show;
    int gridCount = 1;

    /// <summary>Number of cells that have content.</summary>
    public int Count { get; private set; }

    /// <summary>
    /// Minimum number of rows, even if there are too few records to fill them: as many as can be seen at once. Their cells, such as shelves, then stay
    /// visible, and only the component that shows a record is hidden. The empty rows can't be scrolled to.
    /// </summary>
    public int Least { get; set; }

    /// <summary>Shows a list in place of the previous one. <paramref name="none"/> is shown only if the list is empty.</summary>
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

    /// <summary>Shows a list whose cells are filled by index.</summary>
    public void Fill(int count, Action<SceneObject, int> show)
    {
        (Count, this.show) = (count, show);
        if (list == null) return;
        Measure();
        list.Refresh();
    }

    /// <summary>Updates the visible cells after the content of some records has changed.</summary>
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

    /// <summary>Distance of a cell from the beginning of the list.</summary>
    public float DepthOf(int index) => list == null ? 0 : index / gridCount * list.itemScale;

    int Filled => (Count + gridCount - 1) / gridCount;

    void Measure() => list!.SetRows(Filled);

    public void OnUpdateItem(int itemCount, SceneObject obj)
    {
        // The number of cells in a row isn't known before all rows are built.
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
