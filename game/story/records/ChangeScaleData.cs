using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Scales an object. A negative scale mirrors it.</summary>
public sealed class ChangeScaleData : ScriptData<ChangeScaleData, ScriptChangeScale>
{
    public string _changeObjectName = "";
    public float _delay, _duration = 1, _scalex, _scaley;

    public override SCRIPT_ID Kind => SCRIPT_ID.CHANGE_SCALE;

    protected override void Fields(ScriptForm form)
    {
        form.Name(ref _changeObjectName);
        form.Number(ref _delay);
        form.Number(ref _duration);
        form.Number(ref _scalex);
        form.Number(ref _scaley);
    }
}
