namespace Engine;

/// <summary>A component that is moved by dragging.</summary>
public interface IDrag
{
    /// <summary>False leaves a drag to what stands around: a list moves up and down, the pages that it lies on to the side.</summary>
    bool Takes(Vector2 way) => true;
    /// <summary>A finger was put on it or on something in it: whatever still runs on stops.</summary>
    void Halt() { }
    void BeginDrag(Vector2 canvas);
    void Drag(Vector2 canvas, Vector2 way);
    void EndDrag();
}
