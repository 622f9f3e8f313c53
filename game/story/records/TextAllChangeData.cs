using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Lets a character speak: writes the name and the text into the windows of the scene.</summary>
public sealed class TextAllChangeData : ScriptData<TextAllChangeData, ScriptAllChangeText>
{
    /// <summary>The speaker's name. The reader sees it, and the scene finds the character by it.</summary>
    public string _changeCharaName = "";
    public string _message = "";
    public int _speed, _fontSize, _addLog;
    /// <summary>1: the next of the story's voices is played.</summary>
    public int _voicePlay;

    public override SCRIPT_ID Kind => SCRIPT_ID.TEXT_ALL_CHANGE;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf16Text(ref _changeCharaName);
        serializer.Utf8Text(ref _message, true);
        serializer.Int(ref _speed);
        serializer.Int(ref _fontSize);
        serializer.Int(ref _addLog);
        serializer.Int(ref _voicePlay);
    }
}
