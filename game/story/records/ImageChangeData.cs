using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Another picture in the place of one.</summary>
public sealed class ImageChangeData : ScriptData<ImageChangeData>
{
    public string _changeObjectName = "", _filename = "", _filetypeID = "", _subFolder = "", _fileOption = "";

    public override SCRIPT_ID Kind => SCRIPT_ID.IMAGE_CHANGE;

    protected override void Fields(ScriptForm form)
    {
        form.Name(ref _changeObjectName);
        form.Picture(ref _filename, ref _filetypeID, ref _subFolder, ref _fileOption);
    }
}
