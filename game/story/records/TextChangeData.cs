/*
 * Carries a new text for a named object, and its serializer calls fix the order in which the
 * fields are stored.
 */
using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Changes the text of a text object.</summary>
public sealed class TextChangeData : ScriptData<TextChangeData, ScriptChangeText>
{
    public string _changeObjectName = "", _message = "";
    public int _speed, _fontSize, _addLog;

    public override SCRIPT_ID Kind => SCRIPT_ID.TEXT_CHANGE;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf16Text(ref _changeObjectName);
        // With true, a table cell "a|b" becomes two lines; files keep the line break itself.
        serializer.Utf8Text(ref _message, true);
        serializer.Int(ref _speed);
        serializer.Int(ref _fontSize);
        serializer.Int(ref _addLog);
    }
}
