using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Puts a picture on the stage; without a file a sheet that can be coloured.</summary>
public sealed class ImageData : ScriptData<ImageData, ScriptImage>
{
    public int _x, _y;
    /// <summary>The factor by which the size of the picture is multiplied.</summary>
    public float _size;
    public int _depth;
    public int _filePathLength;
    public string _fileName = "", _fileTypeID = "", _subFolder = "", _fileOption = "";

    /// <summary>Creates the command for a character or background that is there from the beginning of a scene.</summary>
    public static ImageData SceneStateDataInit(
        SceneStateScriptChara chara, string fileName, string typeID, string subFolder, string fileOption) => new()
        {
            _id = (int)SCRIPT_ID.IMAGE_NORMAL,
            _clickFlag = 0,
            _objectName = chara._charaObjectName,
            _namelength = chara._charaObjectName.Length,
            _size = 1,
            _fileName = fileName,
            _fileTypeID = typeID,
            _subFolder = subFolder,
            _fileOption = fileOption,
        };

    public override SCRIPT_ID Kind => SCRIPT_ID.IMAGE_NORMAL;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Int(ref _x);
        serializer.Int(ref _y);
        serializer.Float(ref _size);
        serializer.Int(ref _depth);
        serializer.Picture(ref _fileName, ref _fileTypeID, ref _subFolder, ref _fileOption);
        _filePathLength = serializer.TextLength;
    }
}
