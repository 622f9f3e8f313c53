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

    protected override void Fields(ScriptForm form)
    {
        var (x, y) = ((int)_x, (int)_y);
        form.Whole(ref x);
        form.Whole(ref y);
        (_x, _y) = (x, y);
        form.Round(ref _sizex);
        form.Round(ref _sizey);
        form.Whole(ref _depth);
        form.Text(ref _fileName);
        _filePathLength = form.TextLength;
        form.FileType(ref _fileTypeID);
        form.Text(ref _subFolder);
        form.Text(ref _fileOption);
        Switch(form, ref _additivemode);
        Switch(form, ref _loop);
        Switch(form, ref _movieFinishDestroy);
    }

    static void Switch(ScriptForm form, ref int value)
    {
        form.Whole(ref value);
        value = value == 1 ? 1 : 0;
    }
}
