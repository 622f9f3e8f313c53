/*
 * Places the shown children in a fixed number of columns; hidden ones take no cell. Measure gives
 * the length of the grid, Fill the length for a child that fills its cell, and Arrange sets the
 * slots. All three rely on CellLength, so they agree on the size of a cell.
 */
namespace Engine;

/// <summary>Places children in equal cells, row by row from the upper left.</summary>
public sealed class Grid : Component, ILayout, IMeasured
{
    int columns = 1;
    Vector2 gap, padding, cell;

    public int Columns { get => columns; set { columns = Math.Max(1, value); Layout.Invalidate(); } }
    public Vector2 Gap { get => gap; set { gap = value; Layout.Invalidate(); } }
    public Vector2 Padding { get => padding; set { padding = value; Layout.Invalidate(); } }
    /// <summary>Size of a cell; if unset, that of the largest child.</summary>
    public Vector2 Cell { get => cell; set { cell = value; Layout.Invalidate(); } }

    /// <summary>
    /// Children that fill their cell are left out, because their own length comes from this result
    /// through Fill.
    /// </summary>
    float CellLength(bool vertical)
    {
        if (cell != default) return vertical ? cell.Y : cell.X;
        float largest = 0;
        foreach (var child in Object.ChildSpan)
            if (child.Shown && !child.Fills(vertical)) largest = Math.Max(largest, child.Length(vertical));
        return largest;
    }

    int Count
    {
        get
        {
            var count = 0;
            foreach (var child in Object.ChildSpan)
                if (child.Shown) count++;
            return count;
        }
    }

    float IMeasured.Measure(bool vertical)
    {
        // Rounds up, so 7 children in 3 columns need (7 + 2) / 3 = 3 rows. The width counts empty
        // columns too.
        var cells = vertical ? (Count + columns - 1) / columns : columns;
        var (between, around) = vertical ? (gap.Y, padding.Y) : (gap.X, padding.X);
        return cells * CellLength(vertical) + Math.Max(0, cells - 1) * between + 2 * around;
    }

    float ILayout.Fill(SceneObject child, bool vertical) => CellLength(vertical);

    void ILayout.Arrange()
    {
        var room = new Vector2(CellLength(false), CellLength(true));
        var top = Object.Height - padding.Y;
        var number = 0;
        foreach (var child in Object.ChildSpan)
        {
            if (!child.Shown) continue;
            var (line, column) = Math.DivRem(number++, columns);
            // Y grows upwards, so later lines are subtracted from the top. The last term centres
            // the child: one 60 wide in a cell of 100 moves by 20.
            child.Slot = new Vector2(padding.X + column * (room.X + gap.X), top - room.Y - line * (room.Y + gap.Y)) + (room - child.Size) / 2;
        }
    }
}
