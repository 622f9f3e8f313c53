using System.Globalization;

namespace Engine;

/// <summary>A long list that needs only a few rows: those that leave one end return at the other with new data.</summary>
public class InfiniteScroll : Component
{
    public enum Direction { Vertical, Horizontal }

    public delegate void OnItemPositionChange(int index, SceneObject row);

    /// <summary>Beyond this many points the rows are placed anew, near the part that is seen.</summary>
    const double Far = 100_000;

    Template? itemTemplate;
    SceneObject? itemPrototype;
    readonly LinkedList<SceneObject> itemList = new();
    double diffPreFramePosition;
    int currentItemNo;
    float _itemScale = -1;
    double origin;

    [Word("count")] public int instantateItemCount = 20;
    public Direction direction;
    public event OnItemPositionChange? onUpdateItem;

    public IReadOnlyList<SceneObject> ItemList => [.. itemList];
    public float itemScale => _itemScale < 0 && itemPrototype != null ? _itemScale = Pitch(itemPrototype) : _itemScale;
    public SceneObject rectTransform => Object;

    Scroll? View => Object.Parent?.Around<Scroll>();

    /// <summary>0 at the start; it falls as later rows come into view.</summary>
    public double anchoredPosition => View is { } view ? -(direction == Direction.Vertical ? view.Offset.Y : view.Offset.X) : 0;

    float Pitch(SceneObject item) => direction == Direction.Vertical ? item.Size.Y : item.Size.X;

    public void SetItemPrototypeObject(SceneObject obj)
    {
        itemPrototype = obj;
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

    /// <summary>The length that this many rows need. Controllers call it when their data is known.</summary>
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

    /// <summary>Tells the rows once more what they show, where they are.</summary>
    public void Refresh()
    {
        var index = currentItemNo;
        foreach (var row in itemList) onUpdateItem?.Invoke(index++, row);
    }

    void Build()
    {
        // A list that was reset before it was first seen has rows already.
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
        Leap(position);
        while (position - diffPreFramePosition > 0)
        {
            diffPreFramePosition += itemScale;
            var row = itemList.Last!.Value;
            itemList.RemoveLast();
            itemList.AddFirst(row);
            Turn(row, --currentItemNo);
        }
        while (position - diffPreFramePosition < -2 * itemScale)
        {
            diffPreFramePosition -= itemScale;
            var row = itemList.First!.Value;
            itemList.RemoveFirst();
            itemList.AddLast(row);
            Turn(row, currentItemNo + instantateItemCount);
            currentItemNo++;
        }
        if (Math.Abs(-position - origin) > Far) Gather();
    }

    /// <summary>After a jump most rows would be turned over again and again: only the last rounds count.</summary>
    void Leap(double position)
    {
        var rows = (int)((diffPreFramePosition - position) / itemScale);
        var rounds = rows / instantateItemCount;
        if (Math.Abs(rounds) <= 2) return;
        var skipped = (rounds - 2 * Math.Sign(rounds)) * instantateItemCount;
        currentItemNo += skipped;
        diffPreFramePosition -= skipped * (double)itemScale;
    }

    void Turn(SceneObject row, int index)
    {
        PlaceAt(row, index);
        onUpdateItem?.Invoke(index, row);
    }

    void Gather()
    {
        if (View is not { } view) return;
        origin = currentItemNo * (double)itemScale;
        view.Origin = direction == Direction.Vertical ? (0, origin) : (origin, 0);
        var index = currentItemNo;
        foreach (var row in itemList) PlaceAt(row, index++);
    }
}
