using System.Diagnostics;

namespace Engine;

/// <summary>An element of a screen file that is built only when code asks for a copy.</summary>
public sealed class Template
{
    readonly Plan plan;
    readonly SceneObject? parent;
    readonly List<SceneObject> rows = [];

    /// <summary>Time that the rows of a long list may take in each frame.</summary>
    static readonly TimeSpan share = TimeSpan.FromMilliseconds(3);

    /// <summary>Number of lists shown so far. If it changes, an earlier <see cref="FillGradually"/> adds no more rows.</summary>
    int lists;

    internal Template(Plan plan, SceneObject? parent)
    {
        this.plan = plan;
        this.parent = parent;
    }

    /// <summary>The object that follows the template in its file. Copies are inserted before it.</summary>
    internal SceneObject? Next;

    public string Where => plan.Where;

    /// <summary>Builds a copy at the template's place in the file, or on top of another parent.</summary>
    public SceneObject Copy(SceneObject? into = null)
    {
        var place = into ?? parent ?? Stage.Scene;
        var index = into == null && Next is { Alive: true } && Next.Parent == place ? Next.Index : int.MaxValue;
        return new ScreenBuilder().Build(plan, place, index);
    }

    public T Copy<T>(SceneObject? into = null) where T : Component =>
        Copy(into).Find<T>() ?? throw new InvalidOperationException($"{plan.Where}: no {typeof(T).Name} in this template");

    /// <summary>
    /// Shows a list: removes the previous copies and makes one for each record. <paramref name="none"/> is shown only
    /// if there are no records.
    /// </summary>
    public List<TRow> Fill<TRow, TRecord>(IEnumerable<TRecord>? records, Action<TRow, TRecord> show, SceneObject? into = null, SceneObject? none = null)
        where TRow : Component
    {
        Clear();
        var filled = new List<TRow>();
        foreach (var record in records ?? []) filled.Add(Add(record, show, into));
        if (none) none!.Shown = filled.Count == 0;
        return filled;
    }

    /// <summary>
    /// Like <see cref="Fill"/> for a long list: the rows are added over several frames, as many in each as there is time for. Rows up to the current
    /// scroll position are added at once.
    /// </summary>
    /// <returns>The final number of rows.</returns>
    public int FillGradually<TRow, TRecord>(IEnumerable<TRecord>? records, Action<TRow, TRecord> show) where TRow : Component
    {
        Clear();
        var (all, list) = (records?.ToArray() ?? [], lists);
        AddRows(0);
        return all.Length;

        void AddRows(int next)
        {
            if (list != lists || parent is { Alive: false }) return;
            do
                for (var start = Stopwatch.GetTimestamp(); next < all.Length && Stopwatch.GetElapsedTime(start) < share; next++) Add(all[next], show, null);
            while (next < all.Length && IsScrolledBeyond);
            if (next < all.Length) Frame.Post(() => AddRows(next));
        }
    }

    /// <summary>Whether the list is scrolled beyond the rows added so far.</summary>
    bool IsScrolledBeyond => parent?.FindInParents<Scroll>() is { } scroll && (scroll.Offset.X > scroll.Reach.X || scroll.Offset.Y > scroll.Reach.Y);

    TRow Add<TRow, TRecord>(TRecord record, Action<TRow, TRecord> show, SceneObject? into) where TRow : Component
    {
        var row = Copy<TRow>(into);
        // The row may be only a part of the copy, but the whole copy has to be removed later.
        rows.Add(Whole(row.Object, into ?? parent ?? Stage.Scene));
        show(row, record);
        return row;
    }

    /// <summary>Removes the rows that <see cref="Fill"/> or <see cref="FillGradually"/> added.</summary>
    public void Clear()
    {
        foreach (var row in rows) row.Destroy();
        rows.Clear();
        lists++;
    }

    static SceneObject Whole(SceneObject part, SceneObject place)
    {
        while (part.Parent is { } around && around != place) part = around;
        return part;
    }
}
