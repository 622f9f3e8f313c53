/*
 * Aligns its object with _TargetObject once per call of SetWorldPosition, on creation or at each
 * showing if the flags ask for it, and doesn't follow later movement.
 */
namespace Engine;

/// <summary>Moves its object onto another one, wherever that is in the scene tree.</summary>
public sealed class CanvasToWorldPosition : Component
{
    [XmlName("target")] public SceneObject? _TargetObject;
    public bool onStart, onEnable;

    public void SetTarget(SceneObject obj) => _TargetObject = obj;

    public void SetWorldPosition()
    {
        if (_TargetObject is not { Alive: true } target || Object.Parent is not { } parent) return;
        // Both points are converted to the parent's space, so their difference is a local step:
        // from 50 to 120 adds 70.
        Object.Position += parent.ToLocal(target.CanvasPosition) - parent.ToLocal(Object.CanvasPosition);
    }

    protected internal override void OnCreate()
    {
        if (onStart) SetWorldPosition();
    }

    protected internal override void OnShow()
    {
        if (onEnable) SetWorldPosition();
    }
}
