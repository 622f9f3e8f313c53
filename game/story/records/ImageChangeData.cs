/*
 * Describes which object gets which picture, for ScriptImageChange to carry out. The data is read
 * from a story or built by SceneStateDataInit for a character, whose name then serves both as the
 * command's own name and as the target.
 */
using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Replaces the picture of an object.</summary>
public sealed class ImageChangeData : ScriptData<ImageChangeData, ScriptImageChange>
{
    public string _changeObjectName = "", _filename = "", _filetypeID = "", _subFolder = "", _fileOption = "";

    /// <summary>Creates a command that replaces the picture of a character of the scene.</summary>
    public static ImageChangeData SceneStateDataInit(
        SceneStateScriptChara chara, string filename, string typeID, string subfolder, string fileoption) => new()
        {
            _id = (int)SCRIPT_ID.IMAGE_CHANGE,
            _clickFlag = 0,
            _objectName = chara._charaObjectName,
            _namelength = chara._charaObjectName.Length,
            _changeObjectName = chara._charaObjectName,
            _filename = filename,
            _filetypeID = typeID,
            _subFolder = subfolder,
            _fileOption = fileoption,
        };

    public override SCRIPT_ID Kind => SCRIPT_ID.IMAGE_CHANGE;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf16Text(ref _changeObjectName);
        // The four parts of the picture's path go through one call, as in ImageData, so both kinds
        // store them in the same way. The target's name has to come before them.
        serializer.Picture(ref _filename, ref _filetypeID, ref _subFolder, ref _fileOption);
    }
}
