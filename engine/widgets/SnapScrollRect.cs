namespace Engine;

public sealed class SnapScrollRect : PagedScroll
{
    public void ScrollTo(int x, int y)
    {
        (hIndex, vIndex) = (x, y);
        forcePositionUpdate = true;
        UpdatePos();
    }

    public void UpdatePos()
    {
        Force();
        Settle();
    }

    protected internal override void OnUpdate() => UpdatePos();
}
