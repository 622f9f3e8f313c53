/*
 * Fades an object to another colour with its one Tint tween, and shows or hides a side of the
 * face-to-face view when the name is that of a side.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptChangeColor : ScriptControl<ChangeColorData>
{
    public override void Init(ChangeColorData data)
    {
        if (Story.SeachNameObject(data._changeObjectName)?.Get<ScriptBaseControl>() is { } thing)
            if (thing is ScriptUSM) Log.Info("USMに色変更命令は今のところできないです...");
            else if (thing.TintTarget is { } painted) ChangeColor(data, thing, painted);
        // This runs even if no object was found, since a numbered side name is only understood
        // there. A target alpha of 0 hides the side.
        Story.FaceToFaceWindows?.SetActiveFromName(data._changeObjectName, data._alphaTo > 0);
        Done();
    }

    static void ChangeColor(ChangeColorData data, ScriptBaseControl thing, SceneObject painted)
    {
        var to = StoryColor.Of(data._redTo, data._greenTo, data._blueTo, data._alphaTo);
        // ScriptGroupChangeColor takes the last entry as the object's own colour, and ScriptImage
        // leaves the colour alone after loading once there is one.
        thing._changeColorList.Add(to);
        var tint = TweenOf<Tint>(painted, data._delay, data._duration);
        (tint.From, tint.To) = data._nowOrFrom
            ? (StoryColor.Of(data._red, data._green, data._blue, data._alpha), to)
            : (painted.Get<ITinted>()!.Color, to.Times(thing._groupChangeColor));
        tint.Replay();
    }
}
