namespace Engine;

/// <summary>A component that is moved by dragging.</summary>
public interface IDrag
{
    /// <summary>
    /// Whether the component takes a drag in this direction. If not, its parents are asked: a list scrolls vertically, the pages around it sideways.
    /// </summary>
    bool CanDrag(Vector2 delta) => true;
    /// <summary>Called when the object or something in it is pressed: a movement that is still running must stop.</summary>
    void StopMoving() { }
    void BeginDrag(Vector2 canvas);
    void Drag(Vector2 canvas, Vector2 delta);
    void EndDrag();
}
