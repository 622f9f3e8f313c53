/*
 * Binds the speaker's name, the message, its speed and font size, and the switches for log and
 * voice to a TextAllChangeData, using form.Message for the spoken text and form.Text for the name.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for what a character says.</summary>
public sealed class TextAllChangeConfig : BaseConfig<TextAllChangeData>
{
    Input _characterNameInput, _messageInput, _speed, _fontSize;
    Toggle _addLog, _voicePlay;

    protected override void BindFields(TextAllChangeData data)
    {
        form.Text(_characterNameInput, ref data._changeCharaName);
        form.Message(_messageInput, ref data._message);
        form.Int(_speed, ref data._speed);
        form.Int(_fontSize, ref data._fontSize);
        form.Switch(_addLog, ref data._addLog);
        form.Switch(_voicePlay, ref data._voicePlay);
    }
}
