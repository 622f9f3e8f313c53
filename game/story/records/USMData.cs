using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Plays a movie on the stage.</summary>
public sealed class USMData : ScriptData<USMData, ScriptUSM>
{
    /// <summary>Stored as whole numbers.</summary>
    public float _x, _y;
    public float _sizex, _sizey;
    /// <summary>1 if the movie adds its light to what lies below, if it is repeated, and if it is removed at its end.</summary>
    public int _additivemode, _loop, _movieFinishDestroy;
    public int _depth;
    public int _filePathLength;
    public string _fileName = "", _fileTypeID = "", _subFolder = "", _fileOption = "";

    public override SCRIPT_ID Kind => SCRIPT_ID.USM_OBJECT;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        var (x, y) = ((int)_x, (int)_y);
        serializer.Int(ref x);
        serializer.Int(ref y);
        (_x, _y) = (x, y);
        serializer.WholeFloat(ref _sizex);
        serializer.WholeFloat(ref _sizey);
        serializer.Int(ref _depth);
        serializer.Utf8Text(ref _fileName);
        _filePathLength = serializer.TextLength;
        serializer.FileType(ref _fileTypeID);
        serializer.Utf8Text(ref _subFolder);
        serializer.Utf8Text(ref _fileOption);
        Switch(serializer, ref _additivemode);
        Switch(serializer, ref _loop);
        Switch(serializer, ref _movieFinishDestroy);
    }

    static void Switch(ScriptSerializer serializer, ref int value)
    {
        serializer.Int(ref value);
        value = value == 1 ? 1 : 0;
    }
}
