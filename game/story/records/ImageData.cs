using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>A picture comes onto the stage; without a file a sheet that can be coloured.</summary>
public sealed class ImageData : ScriptData<ImageData>
{
    public int _x, _y;
    /// <summary>By what the size of the picture is multiplied.</summary>
    public float _size;
    public int _depth;
    public int _filePathLength;
    public string _fileName = "", _fileTypeID = "", _subFolder = "", _fileOption = "";

    public override SCRIPT_ID Kind => SCRIPT_ID.IMAGE_NORMAL;

    protected override void Fields(ScriptForm form)
    {
        form.Whole(ref _x);
        form.Whole(ref _y);
        form.Number(ref _size);
        form.Whole(ref _depth);
        form.Picture(ref _fileName, ref _fileTypeID, ref _subFolder, ref _fileOption);
        _filePathLength = form.TextLength;
    }
}
