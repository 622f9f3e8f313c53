/*
 * Describes a free-standing text by its place, size, colour and speed, and lets one sequence of
 * serializer calls both fill and store these fields.
 */
using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Puts a text anywhere on the stage, without a window.</summary>
public sealed class TextData : ScriptData<TextData, ScriptText>
{
    public string _message = "";
    public int _x, _y, _sizex, _sizey, _fontsize;
    /// <summary>Letters a second.</summary>
    public int _speed;
    public float _red, _green, _blue, _alpha;
    public int _depth;
    /// <summary>1: the text also goes into the backlog.</summary>
    public int _addLog;

    public override SCRIPT_ID Kind => SCRIPT_ID.TEXT_NORMAL;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Int(ref _x);
        serializer.Int(ref _y);
        serializer.Int(ref _sizex);
        serializer.Int(ref _sizey);
        serializer.Int(ref _fontsize);
        serializer.Int(ref _speed);
        // The colour parts are floats in a file, but a table accepts only whole numbers: "255" is
        // read, "0.5" is a fault.
        serializer.WholeFloat(ref _red);
        serializer.WholeFloat(ref _green);
        serializer.WholeFloat(ref _blue);
        serializer.WholeFloat(ref _alpha);
        serializer.Int(ref _depth);
        // The message is the twelfth field, though it is declared first.
        serializer.Utf8Text(ref _message, true);
        serializer.Int(ref _addLog);
    }
}
