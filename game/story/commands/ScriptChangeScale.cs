/*
 * Zooms the named object to a new scale, and does nothing if there is none.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptChangeScale : ScriptControl<ChangeScaleData>
{
    public override void Init(ChangeScaleData data)
    {
        if (Story.SeachNameObject(data._changeObjectName) is { } thing)
        {
            // A zoom that interrupts another starts from the scale reached so far.
            var zoom = TweenOf<Zoom>(thing, data._delay, data._duration);
            (zoom.From, zoom.To) = (thing.Scale, new(data._scalex, data._scaley));
            zoom.Replay();
        }
        Done();
    }
}
