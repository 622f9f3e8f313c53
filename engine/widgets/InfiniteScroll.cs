using System.Globalization;

namespace Engine;

/// <summary>A long list with only a few row objects: a row that leaves one end of the view is reused at the other end with new data.</summary>
public class InfiniteScroll : Component
{
    public enum Direction { Vertical, Horizontal }

    public delegate void OnItemPositionChange(int index, SceneObject row);

    /// <summary>After this many points the rows are placed relative to a new origin near the visible part, to keep float precision.</summary>
    const double Far = 100_000;

    Template? itemTemplate;
    SceneObject? itemPrototype;
    readonly LinkedList<SceneObject> itemList = new();
    double diffPreFramePosition;
    int currentItemNo;
    float _itemScale = -1;
    double origin;

    [XmlName("count")] public int instantateItemCount = 20;
    public Direction direction;
    public event OnItemPositionChange? onUpdateItem;

    public IReadOnlyList<SceneObject> ItemList => [.. itemList];
    public float itemScale => _itemScale < 0 && itemPrototype != null ? _itemScale = Pitch(itemPrototype) : _itemScale;
    public SceneObject rectTransform => Object;

    Scroll? View => Object.Parent?.FindInParents<Scroll>();

    /// <summary>0 at the start; it decreases when the list is scrolled towards later rows.</summary>
    public double anchoredPosition => View is { } view ? -(direction == Direction.Vertical ? view.Offset.Y : view.Offset.X) : 0;

    float Pitch(SceneObject item) => direction == Direction.Vertical ? item.Size.Y : item.Size.X;

    /// <summary>Makes the rows look like another object of a screen file, from the next <see cref="Reset"/> on.</summary>
    public void SetItemPrototypeObject(SceneObject obj)
    {
        itemPrototype = obj;
        if (obj.Plan is { } plan) itemTemplate = new(plan, Object);
        SetItemTypeSize(obj);
    }

    public void SetItemTypeSize(SceneObject item) => _itemScale = Pitch(item);
    public void SetInstantiate(int count) => instantateItemCount = count;
    public void Reset() => After(.0001f, ResetStartAfter);

    public void ResetPostion()
    {
        diffPreFramePosition = 0;
        currentItemNo = 0;
    }

    /// <summary>Sets the length of the list. Must be called when the number of rows is known.</summary>
    public void SetRows(int rows)
    {
        var length = itemScale * rows;
        Object.Extents = direction == Direction.Vertical
            ? Object.Extents with { Height = new(Extent.Kind.Points, length) }
            : Object.Extents with { Width = new(Extent.Kind.Points, length) };
    }

    protected internal override void OnStart()
    {
        if (View is not { } view)
        {
            Log.Error($"{Object}: a list needs a scroll view around it");
            return;
        }
        view.Horizontal = direction == Direction.Horizontal;
        view.Vertical = direction == Direction.Vertical;
        view.Content = Object;
        Build();
    }

    public void ResetStartAfter()
    {
        ResetPostion();
        Build();
    }

    /// <summary>Updates the data of all rows without moving them.</summary>
    public void Refresh()
    {
        var index = currentItemNo;
        foreach (var row in itemList) onUpdateItem?.Invoke(index++, row);
    }

    void Build()
    {
        // A list that was reset before it was first shown already has rows.
        foreach (var child in Object.Children.ToArray())
            if (child != itemPrototype) child.Destroy();
        itemPrototype ??= itemTemplate?.Copy();
        if (itemPrototype == null) return;
        _ = itemScale;
        itemPrototype.Hide();
        itemList.Clear();
        var controllers = Object.Components.OfType<IInfiniteScrollSetup>().ToList();
        for (var i = 0; i < instantateItemCount; i++)
        {
            if (itemTemplate?.Copy(Object) is not { } row) break;
            row.Name = i.ToString(CultureInfo.InvariantCulture);
            row.Show();
            row.Anchor = row.Pivot = direction == Direction.Vertical ? new(.5f, 1) : new(0, .5f);
            itemList.AddLast(row);
            PlaceAt(row, i);
            foreach (var controller in controllers) controller.OnUpdateItem(i, row);
        }
        foreach (var controller in controllers) controller.OnPostSetupItems();
    }

    void PlaceAt(SceneObject row, int index)
    {
        var along = (float)(index * (double)itemScale - origin);
        row.Position = direction == Direction.Vertical ? new(0, -along) : new(along, 0);
    }

    protected internal override void OnUpdate()
    {
        if (itemList.First == null || itemScale <= 0) return;
        var position = anchoredPosition;
        SkipRows(position);
        while (position - diffPreFramePosition > 0)
        {
            diffPreFramePosition += itemScale;
            var row = itemList.Last!.Value;
            itemList.RemoveLast();
            itemList.AddFirst(row);
            ReuseRow(row, --currentItemNo);
        }
        while (position - diffPreFramePosition < -2 * itemScale)
        {
            diffPreFramePosition -= itemScale;
            var row = itemList.First!.Value;
            itemList.RemoveFirst();
            itemList.AddLast(row);
            ReuseRow(row, currentItemNo + itemList.Count);
            currentItemNo++;
        }
        if (Math.Abs(-position - origin) > Far) MoveOrigin();
    }

    /// <summary>After a long jump, skips rows that would be reused several times before they are seen.</summary>
    void SkipRows(double position)
    {
        var rows = (int)((diffPreFramePosition - position) / itemScale);
        var rounds = rows / itemList.Count;
        if (Math.Abs(rounds) <= 2) return;
        var skipped = (rounds - 2 * Math.Sign(rounds)) * itemList.Count;
        currentItemNo += skipped;
        diffPreFramePosition -= skipped * (double)itemScale;
    }

    void ReuseRow(SceneObject row, int index)
    {
        PlaceAt(row, index);
        onUpdateItem?.Invoke(index, row);
    }

    void MoveOrigin()
    {
        if (View is not { } view) return;
        origin = currentItemNo * (double)itemScale;
        view.Origin = direction == Direction.Vertical ? (0, origin) : (origin, 0);
        var index = currentItemNo;
        foreach (var row in itemList) PlaceAt(row, index++);
    }
}
