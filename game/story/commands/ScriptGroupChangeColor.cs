/*
 * Puts a common shade on a group of objects, for instance to darken them together. The shade is
 * stored in each object's control, where ScriptChangeColor and ScriptImage also read it.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptGroupChangeColor : ScriptControl<GroupChangeColorData>
{
    public override void Init(GroupChangeColorData data)
    {
        // If the colour can't be parsed, the objects keep their shades.
        var known = StoryColor.TryParse(data._changeColor, out var shade);
        // An explicit list wins; the search by name is used only when the list is empty.
        var group = data._changeSeachList.Count > 0 ? data._changeSeachList : Story.SearchNameContainsObjectList(data._changeSearchName);
        foreach (var thing in group)
        {
            if (thing.Get<ScriptBaseControl>() is not { } control) continue;
            if (known) control._groupChangeColor = shade;
            // This follows the assignment of the shade, so that the excepted object ends up
            // unshaded.
            if (thing.Name == data._changeSearchExceptName) control._groupChangeColor = Rgba.White;
            if (control is ScriptUSM) Log.Info("USMは現状色変更　できない仕様です");
            else if (control.TintTarget is { } painted) ChangeColor(control, painted);
        }
        Done();
    }

    /// <summary>If the object is just changing its colour, it keeps the duration and only gets another target colour.</summary>
    static void ChangeColor(ScriptBaseControl thing, SceneObject painted)
    {
        var tint = painted.Get<Tint>() ?? painted.Add<Tint>();
        if (!tint.Playing) (tint.Delay, tint.Seconds, tint.Ease) = (0, 0, Ease.Linear);
        tint.From = painted.Get<ITinted>()!.Color;
        // The shade multiplies the last commanded colour, not the one shown, so shades don't add
        // up: halving twice still gives half. An object never coloured counts as white.
        tint.To = (thing._changeColorList.Count > 0 ? thing._changeColorList[^1] : Rgba.White).Times(thing._groupChangeColor);
        tint.Replay();
    }
}
