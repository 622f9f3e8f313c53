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

    protected override void Fields(ScriptForm form)
    {
        form.Name(ref _changeCharaName);
        form.Text(ref _message, true);
        form.Whole(ref _speed);
        form.Whole(ref _fontSize);
        form.Whole(ref _addLog);
        form.Whole(ref _voicePlay);
    }
}
