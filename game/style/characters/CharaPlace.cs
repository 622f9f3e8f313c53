using System.Collections;

namespace MirelQuorin;

/// <summary>A place on the stage that shows one member of the troupe and fades over to the next.</summary>
public sealed class CharaPlace : Component
{
    const float Leaving = .25f, Coming = .25f;

    static readonly Vector2 aside = new(20, 10);

    Figure _Figure;
    Timer? change;

    /// <param name="way">1 if the figures move to the left, -1 if they move to the right, 0 if they only fade.</param>
    public void Change(StyleEntity.StyleInfo style, bool atOnce, int way, float delay)
    {
        change?.Stop();
        if (!atOnce) change = Run(Exchange(style, way, delay));
        else
        {
            Place(1, default);
            _Figure.Load(style.image_id, style.chara_id);
        }
    }

    IEnumerator Exchange(StyleEntity.StyleInfo style, int way, float delay)
    {
        if (delay > 0) yield return delay;
        for (var seconds = 0f; seconds < Leaving; seconds += Frame.RealDelta)
        {
            Place(1 - seconds / Leaving, -aside * way * (seconds / Leaving));
            yield return null;
        }
        Place(0, default);
        _Figure.Load(style.image_id, style.chara_id);
        for (var seconds = 0f; seconds < Coming; seconds += Frame.RealDelta)
        {
            Place(seconds / Coming, aside * way * (1 - seconds / Coming));
            yield return null;
        }
        Place(1, default);
    }

    void Place(float alpha, Vector2 from) => (Object.Alpha, _Figure.Object.Position) = (alpha, from);
}
