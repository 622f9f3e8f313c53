/*
 * Carries a new text and colour for an object that is found by name, with one sequence of
 * serializer calls for both reading and writing.
 */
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

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf16Text(ref _changeObjectName);
        serializer.Utf8Text(ref _message, true);
        // The colour is stored after the message, though it is declared before it. Swapping the
        // calls would make existing files and tables unreadable.
        serializer.Utf8Text(ref _colorChange);
        serializer.Int(ref _speed);
        serializer.Int(ref _fontSize);
        serializer.Int(ref _addLog);
    }
}
