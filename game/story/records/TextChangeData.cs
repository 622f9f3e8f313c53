using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Changes the text of a text object.</summary>
public sealed class TextChangeData : ScriptData<TextChangeData, ScriptChangeText>
{
    public string _changeObjectName = "", _message = "";
    public int _speed, _fontSize, _addLog;

    public override SCRIPT_ID Kind => SCRIPT_ID.TEXT_CHANGE;

    protected override void Fields(ScriptForm form)
    {
        form.Name(ref _changeObjectName);
        form.Text(ref _message, true);
        form.Whole(ref _speed);
        form.Whole(ref _fontSize);
        form.Whole(ref _addLog);
    }
}
