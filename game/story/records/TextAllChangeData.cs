using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Somebody speaks: the name and the words go where the scene has a place for them.</summary>
public sealed class TextAllChangeData : ScriptData<TextAllChangeData, ScriptAllChangeText>
{
    /// <summary>The speaker, as the reader sees the name and as the scene knows it.</summary>
    public string _changeCharaName = "";
    public string _message = "";
    public int _speed, _fontSize, _addLog;
    /// <summary>1: the next of the story's voices is heard.</summary>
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
