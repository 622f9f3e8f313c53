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

    protected override void Fields(ScriptForm form)
    {
        form.FileType(ref _fileTypeID);
        form.Name(ref _subfolderID);
        form.Name(ref _imageID);
        form.Name(ref _animationName);
        form.Whole(ref _x);
        form.Whole(ref _y);
        form.Number(ref _size);
        form.Whole(ref _depth);
    }
}
