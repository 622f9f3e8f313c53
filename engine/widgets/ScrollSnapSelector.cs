namespace Engine;

public sealed class ScrollSnapSelector : PagedScroll
{
    /// <summary>Counts from the next frame on.</summary>
    public void ScrollTo(int x, int y)
    {
        forcePositionUpdate = true;
        Turn(x, y);
    }

    protected internal override void OnUpdate()
    {
        Settle();
        Force();
    }
}
