using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Changes the text and the colour of a text object.</summary>
public sealed class TextAndColorChangeData : ScriptData<TextAndColorChangeData, ScriptChangeTextAndColor>
{
    public string _changeObjectName = "";
    /// <summary>For example "#724241ff".</summary>
    public string _colorChange = "";
    public string _message = "";
    public int _speed, _fontSize, _addLog;

    public override SCRIPT_ID Kind => SCRIPT_ID.TEXT_AND_COLOR_CHANGE;

    protected override void Fields(ScriptForm form)
    {
        form.Name(ref _changeObjectName);
        form.Text(ref _message, true);
        form.Text(ref _colorChange);
        form.Whole(ref _speed);
        form.Whole(ref _fontSize);
        form.Whole(ref _addLog);
    }
}
