using System.Diagnostics;

namespace Engine;

/// <summary>An element that isn't built until somebody asks for a copy.</summary>
public sealed class Template
{
    readonly Plan plan;
    readonly SceneObject? parent;
    readonly List<SceneObject> rows = [];

    /// <summary>How much of a frame the rows of a long list may take.</summary>
    static readonly TimeSpan share = TimeSpan.FromMilliseconds(3);

    /// <summary>Lists that were shown so far: what is still to come of an earlier one doesn't.</summary>
    int lists;

    internal Template(Plan plan, SceneObject? parent)
    {
        this.plan = plan;
        this.parent = parent;
    }

    /// <summary>What stood behind the template in its file stays behind its copies.</summary>
    internal SceneObject? Next;

    public string Where => plan.Where;

    /// <summary>Builds the element where it stands, or on top of another parent.</summary>
    public SceneObject Copy(SceneObject? into = null)
    {
        var place = into ?? parent ?? Stage.Scene;
        var index = into == null && Next is { Alive: true } && Next.Parent == place ? Next.Index : int.MaxValue;
        return new ScreenBuilder().Build(plan, place, index);
    }

    public T Copy<T>(SceneObject? into = null) where T : Component =>
        Copy(into).Find<T>() ?? throw new InvalidOperationException($"{plan.Where}: no {typeof(T).Name} in this template");

    /// <summary>
    /// Shows a list: the copies of the last time go, and one comes for each record. What <paramref name="none"/> names is seen only
    /// when there are no records.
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
    /// The same for a long list, whose rows come in the next frames, as many in each as it has time for. What the player was looking at in it
    /// comes at once.
    /// </summary>
    /// <returns>How many there will be.</returns>
    public int Unroll<TRow, TRecord>(IEnumerable<TRecord>? records, Action<TRow, TRecord> show) where TRow : Component
    {
        Clear();
        var (all, list) = (records?.ToArray() ?? [], lists);
        GoOn(0);
        return all.Length;

        void GoOn(int next)
        {
            if (list != lists || parent is { Alive: false }) return;
            do
                for (var start = Stopwatch.GetTimestamp(); next < all.Length && Stopwatch.GetElapsedTime(start) < share; next++) Add(all[next], show, null);
            while (next < all.Length && IsLookedBeyond);
            if (next < all.Length) Frame.Post(() => GoOn(next));
        }
    }

    /// <summary>The list ends before the place to which it was scrolled.</summary>
    bool IsLookedBeyond => parent?.Around<Scroll>() is { } scroll && (scroll.Offset.X > scroll.Reach.X || scroll.Offset.Y > scroll.Reach.Y);

    TRow Add<TRow, TRecord>(TRecord record, Action<TRow, TRecord> show, SceneObject? into) where TRow : Component
    {
        var row = Copy<TRow>(into);
        // The row may be a part of what was copied, but the whole of it goes again.
        rows.Add(Whole(row.Object, into ?? parent ?? Stage.Scene));
        show(row, record);
        return row;
    }

    /// <summary>Takes away what <see cref="Fill"/> showed.</summary>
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
