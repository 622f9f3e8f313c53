/*
 * Runs Force and then MoveToTarget after each base update, and also directly from ScrollTo,
 * without waiting for a frame.
 */
namespace Engine;

public sealed class SnapScrollRect : PagedScroll
{
    public void ScrollTo(int x, int y)
    {
        forcePositionUpdate = true;
        Turn(x, y);
        UpdatePos();
    }

    public void UpdatePos()
    {
        Force();
        MoveToTarget();
    }

    protected internal override void OnUpdate()
    {
        base.OnUpdate();
        UpdatePos();
    }
}
