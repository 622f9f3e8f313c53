namespace MirelQuorin.Stories;

public sealed class ScriptImageChange : ScriptControl<ImageChangeData>
{
    public override void Init(ImageChangeData data)
    {
        Story.SeachNameObject(data._changeObjectName)?.Get<ScriptImage>()?.ChangeImage(data);
        // In the face-to-face view the character keeps the picture for the next time they speak.
        if (Story.FaceToFaceWindows != null && Story.GetSceneCharacterData(data._changeObjectName) is { } chara)
            chara._textColor = $"{data._filetypeID}/{data._subFolder}/{data._filename}/{data._fileOption}";
        Done();
    }
}
