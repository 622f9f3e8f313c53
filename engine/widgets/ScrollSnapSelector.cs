namespace Engine;

public sealed class ScrollSnapSelector : PagedScroll
{
    /// <summary>Turns to a page. Takes effect in the next frame.</summary>
    public void ScrollTo(int x, int y)
    {
        forcePositionUpdate = true;
        Turn(x, y);
    }

    protected internal override void OnUpdate()
    {
        base.OnUpdate();
        MoveToTarget();
        Force();
    }
}
