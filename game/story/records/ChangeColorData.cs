using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Changes the colour of an object. By its alpha the object can also appear or vanish.</summary>
public sealed class ChangeColorData : ScriptData<ChangeColorData, ScriptChangeColor>
{
    public string _changeObjectName = "";
    public float _delay, _duration = 1;
    public float _red = 1, _green = 1, _blue = 1, _alpha = 1;
    public float _redTo = 1, _greenTo = 1, _blueTo = 1, _alphaTo = 1;
    /// <summary>True: the change begins with the first colour. False: with the colour that the object has.</summary>
    public bool _nowOrFrom;

    public override SCRIPT_ID Kind => SCRIPT_ID.CHANGE_COLOR;

    protected override void Fields(ScriptForm form)
    {
        form.Name(ref _changeObjectName);
        form.Number(ref _delay);
        form.Number(ref _duration);
        form.Number(ref _red);
        form.Number(ref _green);
        form.Number(ref _blue);
        form.Number(ref _alpha);
        form.Number(ref _redTo);
        form.Number(ref _greenTo);
        form.Number(ref _blueTo);
        form.Number(ref _alphaTo);
        form.Flag(ref _nowOrFrom);
    }
}
