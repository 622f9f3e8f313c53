/*
 * Binds a text object's name, new message, colour, speed, font size and log switch to a
 * TextAndColorChangeData; the colour is a single text here, not four numbers.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for changing a text and its colour.</summary>
public sealed class TextAndColorChangeConfig : BaseConfig<TextAndColorChangeData>
{
    Input _objectNameInput, _messageInput, _colorChangeInput, _speed, _fontSize;
    Toggle _addLog;

    protected override void BindFields(TextAndColorChangeData data)
    {
        form.Text(_objectNameInput, ref data._changeObjectName);
        form.Message(_messageInput, ref data._message);
        form.Text(_colorChangeInput, ref data._colorChange);
        form.Int(_speed, ref data._speed);
        form.Int(_fontSize, ref data._fontSize);
        form.Switch(_addLog, ref data._addLog);
    }
}
