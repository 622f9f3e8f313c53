namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for changing a text.</summary>
public sealed class TextChangeConfig : BaseConfig<TextChangeData>
{
    Input _objectNameInput, _messageInput, _speed, _fontSize;
    Toggle _addLog;

    protected override void Fields(TextChangeData data)
    {
        form.Text(_objectNameInput, ref data._changeObjectName);
        form.Message(_messageInput, ref data._message);
        form.Whole(_speed, ref data._speed);
        form.Whole(_fontSize, ref data._fontSize);
        form.Switch(_addLog, ref data._addLog);
    }
}
