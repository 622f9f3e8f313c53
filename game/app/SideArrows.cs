namespace MirelQuorin;

/// <summary>The arrows at both sides of a row that is wider than its place on the screen.</summary>
static class SideArrows
{
    /// <summary>Shows an arrow on each side where the row goes on. Must be called when the row has moved or changed its size.</summary>
    public static void Update(Scroll row, SceneObject left, SceneObject right)
    {
        var (at, canScroll) = (row.NormalizedPosition.X, row.Reach.X > 0);
        (left.Shown, right.Shown) = (canScroll && at >= .01f, canScroll && at <= .99f);
    }

    /// <summary>Scrolls the row after a tap on an arrow.</summary>
    /// <param name="direction">-1 for the left arrow, 1 for the right one.</param>
    /// <param name="notches">How far the row moves, in notches of a mouse wheel.</param>
    public static void Scroll(Scroll row, int direction, float notches = 12)
    {
        SoundManager.Tap();
        ((IWheel)row).Wheel(-direction * notches);
    }
}
