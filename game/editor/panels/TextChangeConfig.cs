/*
 * Binds a text object's name, new message, speed, font size and log switch to a TextChangeData,
 * leaving the colour out.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for changing a text.</summary>
public sealed class TextChangeConfig : BaseConfig<TextChangeData>
{
    Input _objectNameInput, _messageInput, _speed, _fontSize;
    Toggle _addLog;

    protected override void BindFields(TextChangeData data)
    {
        form.Text(_objectNameInput, ref data._changeObjectName);
        form.Message(_messageInput, ref data._message);
        form.Int(_speed, ref data._speed);
        form.Int(_fontSize, ref data._fontSize);
        form.Switch(_addLog, ref data._addLog);
    }
}
