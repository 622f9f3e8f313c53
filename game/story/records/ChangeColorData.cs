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

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf16Text(ref _changeObjectName);
        serializer.Float(ref _delay);
        serializer.Float(ref _duration);
        serializer.Float(ref _red);
        serializer.Float(ref _green);
        serializer.Float(ref _blue);
        serializer.Float(ref _alpha);
        serializer.Float(ref _redTo);
        serializer.Float(ref _greenTo);
        serializer.Float(ref _blueTo);
        serializer.Float(ref _alphaTo);
        serializer.Flag(ref _nowOrFrom);
    }
}
