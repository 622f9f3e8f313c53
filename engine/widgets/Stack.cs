/*
 * Sizes and places the shown children along one axis, which the subclass picks through Vertical.
 * Measure gives the length that the content needs, Fill the length of a child that takes up the
 * remaining room, and Arrange sets the slots from the resulting sizes. Hidden children count
 * neither for length nor for gaps. A change of gap, padding or alignment invalidates the layout.
 */
namespace Engine;

/// <summary>Base class of <see cref="Row"/> and <see cref="Column"/>: places the visible children one after the other.</summary>
public abstract class Stack : Component, ILayout, IMeasured
{
    float gap;
    Vector2 padding;
    Pivot? align;

    internal abstract bool Vertical { get; }

    public float Gap { get => gap; set { gap = value; Layout.Invalidate(); } }
    public Vector2 Padding { get => padding; set { padding = value; Layout.Invalidate(); } }
    /// <summary>The side to which narrower children are aligned.</summary>
    public Pivot? Align { get => align; set { align = value; Layout.Invalidate(); } }

    float Padded(bool vertical) => 2 * (vertical ? padding.Y : padding.X);

    float IMeasured.Measure(bool vertical)
    {
        var along = vertical == Vertical;
        float length = 0;
        var count = 0;
        foreach (var child in Object.ChildSpan)
        {
            if (!child.Shown) continue;
            count++;
            // A filling child gets its length from the stack, so it can't contribute to it; it
            // still counts for the gaps.
            if (child.Fills(vertical)) continue;
            length = along ? length + child.Length(vertical) : Math.Max(length, child.Length(vertical));
        }
        return length + (along ? Math.Max(0, count - 1) * gap : 0) + Padded(vertical);
    }

    float ILayout.Fill(SceneObject child, bool vertical)
    {
        var left = Object.Length(vertical) - Padded(vertical);
        if (vertical != Vertical) return left;
        var sharing = 0;
        var count = 0;
        foreach (var other in Object.ChildSpan)
        {
            if (!other.Shown) continue;
            count++;
            if (other.Fills(vertical)) sharing++;
            else left -= other.Length(vertical);
        }
        // With 300 inside the padding, a gap of 10, one child 80 long and two that fill, each of
        // these gets (300 - 80 - 20) / 2 = 100.
        return Math.Max(0, (left - Math.Max(0, count - 1) * gap) / Math.Max(1, sharing));
    }

    void ILayout.Arrange()
    {
        var room = Object.Size;
        var side = align?.Point ?? new Vector2(.5f);
        // Y grows upwards, so a column starts at the top and subtracts each height before placing
        // the child, while a row adds the width afterwards.
        var at = Vertical ? room.Y - padding.Y : padding.X;
        foreach (var child in Object.ChildSpan)
        {
            if (!child.Shown) continue;
            var size = child.Size;
            if (Vertical)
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
