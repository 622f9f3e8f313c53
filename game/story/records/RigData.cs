using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Puts a figure on the stage.</summary>
public sealed class RigData : ScriptData<RigData, ScriptRig>
{
    public int _x, _y;
    public float _size;
    public int _depth;
    public string _fileTypeID = "", _subfolderID = "";
    /// <summary>The name of the archive and, without the ending that all rigs have, of the rig in it.</summary>
    public string _imageID = "";
    public string _animationName = "";

    public override SCRIPT_ID Kind => SCRIPT_ID.RIG_OBJECT;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.FileType(ref _fileTypeID);
        serializer.Utf16Text(ref _subfolderID);
        serializer.Utf16Text(ref _imageID);
        serializer.Utf16Text(ref _animationName);
        serializer.Int(ref _x);
        serializer.Int(ref _y);
        serializer.Float(ref _size);
        serializer.Int(ref _depth);
    }
}
