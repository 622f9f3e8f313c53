namespace Engine;

/// <summary>Places what is shown in it one after the other.</summary>
public abstract class Stack : Component, ILayout
{
    float gap;
    Vector2 padding;
    Pivot? align;

    internal abstract bool Upright { get; }

    public float Gap { get => gap; set { gap = value; Layout.Change(); } }
    public Vector2 Padding { get => padding; set { padding = value; Layout.Change(); } }
    /// <summary>The side to which narrower things are moved.</summary>
    public Pivot? Align { get => align; set { align = value; Layout.Change(); } }

    float Along(Vector2 size) => Upright ? size.Y : size.X;
    float Across(Vector2 size) => Upright ? size.X : size.Y;

    static bool Fills(SceneObject child, bool upright) => (upright ? child.Extents.Height : child.Extents.Width) switch
    {
        { By: Extent.Kind.Fill } => true,
        { By: Extent.Kind.Natural } => !child.HoldsSomething,
        _ => false,
    };

    protected internal override Vector2? Measure(float? width)
    {
        float along = 0, across = 0;
        var count = 0;
        foreach (var child in Object.Children)
        {
            if (!child.Shown) continue;
            count++;
            if (!Fills(child, Upright)) along += Along(Upright ? new(0, child.Size.Y) : new(child.Size.X, 0));
            if (!Fills(child, !Upright)) across = Math.Max(across, Across(child.Size));
        }
        along += Math.Max(0, count - 1) * gap;
        return (Upright ? new Vector2(across, along) : new(along, across)) + padding * 2;
    }

    float ILayout.Fill(SceneObject child, bool upright)
    {
        var room = Object.Size - padding * 2;
        if (upright != Upright) return Across(room);
        var left = Along(room);
        var sharing = 0;
        var count = 0;
        foreach (var other in Object.Children)
        {
            if (!other.Shown) continue;
            count++;
            if (Fills(other, Upright)) sharing++;
            else left -= Along(other.Size);
        }
        return Math.Max(0, (left - Math.Max(0, count - 1) * gap) / Math.Max(1, sharing));
    }

    void ILayout.Arrange()
    {
        var room = Object.Size;
        var side = align?.Point ?? new Vector2(.5f);
        var at = Upright ? room.Y - padding.Y : padding.X;
        foreach (var child in Object.Children)
        {
            if (!child.Shown) continue;
            var size = child.Size;
            if (Upright)
            {
                at -= size.Y;
                child.Slot = new(padding.X + (room.X - 2 * padding.X - size.X) * side.X, at);
                at -= gap;
            }
            else
            {
                child.Slot = new(at, padding.Y + (room.Y - 2 * padding.Y - size.Y) * side.Y);
                at += size.X + gap;
            }
        }
    }
}

public sealed class Column : Stack
{
    internal override bool Upright => true;
}

public sealed class Row : Stack
{
    internal override bool Upright => false;
}

/// <summary>Equal cells, filled from the upper left, line by line.</summary>
public sealed class Grid : Component, ILayout
{
    public int Columns { get; set; } = 1;
    public Vector2 Gap { get; set; }
    public Vector2 Padding { get; set; }
    /// <summary>Size of a cell; without it as large as the largest thing.</summary>
    public Vector2 Cell { get; set; }

    Vector2 CellSize
    {
        get
        {
            if (Cell != default) return Cell;
            var largest = Vector2.Zero;
            foreach (var child in Object.Children)
                if (child.Shown) largest = Vector2.Max(largest, child.Size);
            return largest;
        }
    }

    int Count
    {
        get
        {
            var count = 0;
            foreach (var child in Object.Children)
                if (child.Shown) count++;
            return count;
        }
    }

    protected internal override Vector2? Measure(float? width)
    {
        var rows = (Count + Columns - 1) / Columns;
        return CellSize * new Vector2(Columns, rows) + Gap * new Vector2(Columns - 1, Math.Max(0, rows - 1)) + Padding * 2;
    }

    float ILayout.Fill(SceneObject child, bool upright) => upright ? Cell.Y : Cell.X;

    void ILayout.Arrange()
    {
        var cell = CellSize;
        var top = Object.Size.Y - Padding.Y;
        var number = 0;
        foreach (var child in Object.Children)
        {
            if (!child.Shown) continue;
            var (line, column) = Math.DivRem(number++, Columns);
            child.Slot = new Vector2(Padding.X + column * (cell.X + Gap.X), top - cell.Y - line * (cell.Y + Gap.Y)) + (cell - child.Size) / 2;
        }
    }
}
