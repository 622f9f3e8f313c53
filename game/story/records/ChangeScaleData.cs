/*
 * Describes a change of scale over time, run by ScriptChangeScale. It is read from a story or
 * built by SceneStateDataInit, whose duration of 0 leaves no time for a transition.
 */
using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Scales an object. A negative scale mirrors it.</summary>
public sealed class ChangeScaleData : ScriptData<ChangeScaleData, ScriptChangeScale>
{
    public string _changeObjectName = "";
    public float _delay, _duration = 1, _scalex, _scaley;

    /// <summary>Creates a command that scales a character of the scene.</summary>
    public static ChangeScaleData SceneStateDataInit(SceneStateScriptChara chara, int x, int y) => new()
    {
        _id = (int)SCRIPT_ID.CHANGE_SCALE, _clickFlag = 0, _objectName = chara._charaObjectName,
        _changeObjectName = chara._charaObjectName, _duration = 0, _scalex = x, _scaley = y,
    };

    public override SCRIPT_ID Kind => SCRIPT_ID.CHANGE_SCALE;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        // This order is the stored format. Swapping two of the floats would raise no error, as
        // each takes 4 bytes, but would mix up their values.
        serializer.Utf16Text(ref _changeObjectName);
        serializer.Float(ref _delay);
        serializer.Float(ref _duration);
        serializer.Float(ref _scalex);
        serializer.Float(ref _scaley);
    }
}
