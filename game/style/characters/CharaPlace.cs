using System.Collections;

namespace MirelQuorin;

/// <summary>A place on the stage that shows one member of the troupe and fades over to the next.</summary>
public sealed class CharaPlace : Component
{
    const float FadeOutSeconds = .25f, FadeInSeconds = .25f, SlideInSeconds = .3f;

    static readonly Vector2 slideOffset = new(20, 10);

    Figure _Figure;
    Timer? change;

    /// <param name="direction">1 if the figures move to the left, -1 if they move to the right, 0 if they only fade.</param>
    public void Change(StyleEntity.StyleInfo style, bool atOnce, int direction, float delay)
    {
        change?.Stop();
        if (!atOnce) change = Run(FadeOver(style, direction, delay));
        else
        {
            Place(1, default);
            _Figure.Load(style.image_id, style.chara_id);
        }
    }

    IEnumerator FadeOver(StyleEntity.StyleInfo style, int direction, float delay)
    {
        if (delay > 0) yield return delay;
        // If the last change was interrupted, the figure is half faded. It mustn't flash up again.
        var alpha = Object.Alpha;
        for (var seconds = 0f; seconds < FadeOutSeconds; seconds += Frame.RealDelta)
        {
            Place(alpha * (1 - seconds / FadeOutSeconds), -slideOffset * direction * (seconds / FadeOutSeconds));
            yield return null;
        }
        Place(0, default);
        _Figure.Load(style.image_id, style.chara_id);
        for (var seconds = 0f; seconds < SlideInSeconds; seconds += Frame.RealDelta)
        {
            Place(Math.Min(1, seconds / FadeInSeconds), slideOffset * direction * (1 - seconds / SlideInSeconds));
            yield return null;
        }
        Place(1, default);
    }

    void Place(float alpha, Vector2 from) => (Object.Alpha, _Figure.Object.Position) = (alpha, from);
}
