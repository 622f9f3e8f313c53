using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Scales an object. A negative scale mirrors it.</summary>
public sealed class ChangeScaleData : ScriptData<ChangeScaleData, ScriptChangeScale>
{
    public string _changeObjectName = "";
    public float _delay, _duration = 1, _scalex, _scaley;

    public override SCRIPT_ID Kind => SCRIPT_ID.CHANGE_SCALE;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf16Text(ref _changeObjectName);
        serializer.Float(ref _delay);
        serializer.Float(ref _duration);
        serializer.Float(ref _scalex);
        serializer.Float(ref _scaley);
    }
}
