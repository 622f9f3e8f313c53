namespace MirelQuorin.Stories.Editor;

/// <summary>Lets the author drag the object.</summary>
public sealed class DragObject : Component, IDrag
{
    void IDrag.BeginDrag(Vector2 canvas) { }
    void IDrag.Drag(Vector2 canvas, Vector2 delta) => Object.Position += delta;
    void IDrag.EndDrag() { }
}
